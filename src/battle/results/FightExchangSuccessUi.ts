import { closeHint } from '../../core/kit/closeHint';
import { group, image, jadeButton, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { EFinghtExchangType, FightConst } from '../FightConst';
import { FightCtrl } from '../FightCtrl';
import { showVictory, victoryWord } from './victoryShow';

const TEXTS = {
  [EFinghtExchangType.qiecuo]: '您成功击溃了对方！',
  [EFinghtExchangType.guildJg]: '您挑战了军团BOSS',
  [EFinghtExchangType.guildQd]: '您成功击溃了对方！',
};

const hurt = (value = 0) => `造成伤害：<font color=#ce4848>${value}</font>`;
const score = (value = 0) => `获得积分：<font color=#448822>${value}</font>`;

const FightExchangSuccessUiSkin = group({}, [
  group({ id: 'bgGroup', width: 720, height: 700, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ source: 'panel_paper', left: 30, right: 30, top: 380, bottom: 0 }),
    victoryWord,
    label({ id: 'descLab', styleName: 'heading', size: 30, horizontalCenter: 0, y: 460 }),
    group({ id: 'guildBossGroup', left: 0, right: 0, y: 510, height: 70, visible: false }, [
      label({ id: 'txtLabel1', styleName: 'body', horizontalCenter: 0, y: 0 }),
      label({ id: 'txtLabel2', styleName: 'body', horizontalCenter: 0, y: 34 }),
    ]),
    jadeButton({ id: 'countBtn', label: '统计', horizontalCenter: -120, bottom: 34 }),
    jadeButton({ id: 'replayBtn', label: '回放', horizontalCenter: 120, bottom: 34 }),
    closeHint(),
  ]),
]);

/** A won spar, or a fight with a guild's boss, which always ends well. A tap beside its buttons closes it. */
export class FightExchangSuccessUi extends skinned(ViewUiBase, FightExchangSuccessUiSkin) {
  constructor() {
    super();
    this.follow(FightCtrl.getInstance());
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskClickFunc(() => FightCtrl.getInstance().closeExchangSuccessUi());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const fights = FightCtrl.getInstance();
    this.addClick(this.countBtn, () => fights.showFightCountUi());
    this.addClick(this.replayBtn, () => fights.replayCurRoundFight());
    this.addDataEventListener(FightConst.SET_FIGHT_EXCHANG_TYPE, this.showKind, this);
    showVictory(this.bgGroup, this.winBg);
  }

  private showKind(kind: EFinghtExchangType, values?: { value1: number; value2?: number }): void {
    const isBoss = kind === EFinghtExchangType.guildJg;
    this.descLab.text = TEXTS[kind];
    this.guildBossGroup.visible = kind !== EFinghtExchangType.qiecuo;
    this.txtLabel1.runs = HtmlUtil.parser(isBoss ? hurt(values?.value1) : score(values?.value1));
    this.txtLabel2.runs = HtmlUtil.parser(isBoss ? score(values?.value2) : '');
  }
}
