import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { ResolveRewardDialog } from '../../../player/altar/ResolveRewardDialog';

const PROMISE =
  '献祭武将可获得材料，若武将有进行升级、进阶、升星培 养，也会' +
  "<font color='#448822'>100%返还</font>所消耗的<font color='#448822'>进阶丹、铜钱和武将经验</font>。本 次献祭所得如下";

/** Asks whether the chosen heroes are to go. */
export class HeroResolveRewardUi extends ResolveRewardDialog {
  constructor() {
    super(HeroCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.ask('献祭武将', PROMISE, '献祭', () => HeroCtrl.getInstance().resolve.send20012());
    this.addDataEventListener(HeroConst.SET_HERO_RESOLVE_REWARD_UI_DATA, this.show, this);
  }
}
