/*
 * Shows a fight that ended well in one of three kinds: a spar, a guild boss or a guild fight for
 * points. The kind arrives by event, and `showKind` sets the text, the result lines and whether
 * sharing is offered. The two sides arrive by an event of their own and are kept until a share
 * button is tapped. Clicks and closing go to `FightCtrl`.
 */
import { closeHint } from '../../core/kit/closeHint';
import { group, image, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { EFinghtExchangType, FightConst } from '../FightConst';
import { FightCtrl } from '../FightCtrl';
import type { FightRoleEntry } from '../fightMessages';
import { offerShares, resultButtons, shareSpar } from './sparShares';
import { showVictory, victoryWord } from './victoryShow';

/**
 * Has to have an entry for each kind that `showKind` may be given, since the text is looked up
 * without a fallback.
 */
const TEXTS = {
  [EFinghtExchangType.qiecuo]: '您成功击溃了对方！',
  [EFinghtExchangType.guildJg]: '您挑战了军团BOSS',
  [EFinghtExchangType.guildQd]: '您成功击溃了对方！',
};

/**
 * The default steps in when the event brings no value, so the line reads 0 rather than
 * `undefined`.
 */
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
    group({ horizontalCenter: 0, bottom: 34, layout: row({ gap: 8 }) }, resultButtons),
    closeHint(),
  ]),
]);

/** A won spar, or a fight with a guild's boss, which always ends well. A tap beside its buttons closes it. */
export class FightExchangSuccessUi extends skinned(ViewUiBase, FightExchangSuccessUiSkin) {
  override readonly holdsUp = ETurn.reward;
  /**
   * Empty until the event has come. The share clicks read it at the moment of the tap, so it may
   * be set after they are registered.
   */
  private sides: readonly FightRoleEntry[] = [];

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
    this.addClick(this.wordBtn, () => shareSpar('world', this.sides));
    this.addClick(this.guideBtn, () => shareSpar('guild', this.sides));
    this.addDataEventListener(FightConst.SET_FIGHT_EXCHANG_END_EVT, (sides) => (this.sides = sides), this);
    this.addDataEventListener(FightConst.SET_FIGHT_EXCHANG_TYPE, this.showKind, this);
    // No kind is known yet, so sharing stays off until `showKind` turns it on for a spar.
    offerShares(this, false);
    showVictory(this.bgGroup, this.winBg);
  }

  private showKind(kind: EFinghtExchangType, values?: { value1: number; value2?: number }): void {
    const isBoss = kind === EFinghtExchangType.guildJg;
    this.descLab.text = TEXTS[kind];
    const isSpar = kind === EFinghtExchangType.qiecuo;
    // Despite its name, the group serves both guild kinds; a spar has no figures to show.
    this.guildBossGroup.visible = !isSpar;
    offerShares(this, isSpar);
    // A boss puts damage first and points second: 5200 and 30 give a line of 5200 damage and one
    // of 30 points. In the other guild kind `value1` is already the points, and `value2` is not
    // used.
    this.txtLabel1.runs = HtmlUtil.parser(isBoss ? hurt(values?.value1) : score(values?.value1));
    this.txtLabel2.runs = HtmlUtil.parser(isBoss ? score(values?.value2) : '');
  }
}
