/*
 * Holds what windows for a lost fight have in common: the clicks that lead to the statistics, the
 * replay and the ways to grow stronger, the effect above them, and a countdown that ends in
 * `close`. A subclass brings the skin with the parts named here, says how to close, and has to
 * start the countdown by calling `closeSoon`.
 */
import { playEffect } from '../../common/global/playEffect';
import type { CtrlBase } from '../../core/CtrlBase';
import type { Countdown } from '../../core/kit/Countdown';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Button } from '../../engine/ui/Button';
import type { Group } from '../../engine/ui/Group';
import { FightCtrl } from '../FightCtrl';

const DEFEAT = { id: 1000038, y: 348 };
/** Where nobody taps, the window closes after so many seconds. */
const PATIENCE = 10;

/** A fight has been lost: shows it once more, or ways to grow stronger. A tap beside its buttons closes it. */
export abstract class DefeatUi extends ViewUiBase {
  override readonly holdsUp = ETurn.reward;
  /**
   * `declare` only gives the types and creates no fields, so these lines cannot overwrite the
   * parts that a skin sets. The names must match the ids in the subclass's skin.
   */
  declare readonly wordGroup: Group;
  declare readonly countBtn: Button;
  declare readonly replayBtn: Button;
  declare readonly recruitBtn: Button;
  declare readonly trainBtn: Button;
  declare readonly equipBtn: Button;
  declare readonly remainLabel: Countdown;

  constructor(ctrl: CtrlBase) {
    super();
    this.follow(ctrl);
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskClickFunc(this.close);
  }

  protected abstract close(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const fights = FightCtrl.getInstance();
    this.addClick(this.countBtn, () => fights.showFightCountUi());
    this.addClick(this.replayBtn, () => fights.replayCurRoundFight());
    this.addClick(this.recruitBtn, () => fights.showRecruitView());
    this.addClick(this.trainBtn, () => fights.showHeroView());
    this.addClick(this.equipBtn, () => fights.showCombView());
    this.remainLabel.words = (left) => `${left}秒后关闭`;
    playEffect(this.wordGroup, DEFEAT.id, { count: -1, y: DEFEAT.y });
  }

  /**
   * While the statistics are open at the end of the countdown, it starts afresh instead of
   * closing. The check comes just once a run: if they are open after 10 seconds and shut at 12,
   * the window closes at 20.
   */
  protected closeSoon(): void {
    const isReading = () => ViewMgr.getInstance().viewIsVisible(ViewConst.fightCountUi);
    this.remainLabel.run(PATIENCE, () => (isReading() ? this.closeSoon() : this.close()));
  }
}
