import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { ResolveRewardDialog } from '../../../player/altar/ResolveRewardDialog';

const PROMISE =
  '分解宝器可获得器魂，若宝器有进行强化、精炼培养，也会<font color=#448822>100%返还</font>所消耗的' +
  '<font color=#448822>器魂、夜明珠和宝器</font>。本次分解所得如下：';

/** Asks whether the chosen seals are to go. */
export class SealResolveRewardUi extends ResolveRewardDialog {
  constructor() {
    super(HeroCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.ask('分解宝器', PROMISE, '分解', () => HeroCtrl.getInstance().sealResolve.send20044());
    this.addDataEventListener(HeroConst.SET_SEAL_RESOLVE_REWARD_UI_DATA, this.show, this);
  }
}
