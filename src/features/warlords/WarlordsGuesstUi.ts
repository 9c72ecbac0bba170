import { group, image, jadeButton, label, remoteIcon } from '../../core/kit/elements';
import { ViewMgr } from '../../core/views/ViewMgr';
import { skinned } from '../../engine/ui/skin';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { FLOOR } from './ground';
import { MatchPage } from './MatchPage';
import { type ContestSideData, WarlordsConst } from './WarlordsConst';

const BUTTONS = { bottom: FLOOR, width: 170 };

const WarlordsGuessSkin = group({}, [
  jadeButton({ id: 'guessBtn1', label: '支持', left: 50, ...BUTTONS, visible: false }),
  jadeButton({ id: 'guessBtn2', label: '支持', right: 50, ...BUTTONS, visible: false }),
  image({ id: 'guessImg1', source: 'zl_bet', left: 96, bottom: FLOOR, visible: false }),
  image({ id: 'guessImg2', source: 'zl_bet', right: 96, bottom: FLOOR, visible: false }),
  // On a plate: long weapons reach behind it.
  group({ id: 'assetGroup', horizontalCenter: 0, y: 336, width: 124, height: 46, visible: false }, [
    image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    remoteIcon({ icon: 'item/1000170.png', x: 6, y: 3, width: 40, height: 40 }),
    label({ id: 'assetLab', styleName: 'number', align: 'center', fits: true, wraps: false, x: 46, y: 8, width: 72, height: 30 }),
  ]),
]);

/** The match on which everybody may bet. */
export class WarlordsGuesstUi extends skinned(MatchPage, WarlordsGuessSkin) {
  protected override readonly last32 = '32进16赛制（3局2胜）';
  private readonly heads = [new HeadSlot(this.item1, true), new HeadSlot(this.item2, true)];

  protected override childrenCreated(): void {
    this.addDataEventListener(WarlordsConst.UPDATE_GUESS_EVT, this.showMatch, this);
    this.addDataEventListener(WarlordsConst.PLAY_GUESS_RECORD, this.play, this);
    super.childrenCreated();
    this.addClick(this.guessBtn1, () => this.openBet(0));
    this.addClick(this.guessBtn2, () => this.openBet(1));
    for (const button of [this.guessBtn1, this.guessBtn2]) button.refusedWhen = () => !this.model.takesBets;
    this.addDataEventListener(WarlordsConst.UPDATE_BET_EVT, this.updateBet, this);
  }

  protected ask(): void {
    this.ctrl.askGuess();
  }

  protected get reason(): string {
    const { isRunning, isOver } = this.model;
    return isRunning ? '本轮没有竞猜' : isOver ? '本届比赛已经结束' : '比赛开始后方可竞猜';
  }

  private openBet(side: 0 | 1): void {
    if (this.model.takesBets) this.ctrl.openWarlordsContestSelectUi(side);
    else ViewMgr.getInstance().showTips('此阶段不能竞猜');
  }

  private showMatch(sides: readonly ContestSideData[]): void {
    const { isRunning, guess } = this.model;
    // Where there is nothing to bet on, the last match stays while the tournament runs.
    if (sides.length || !isRunning) {
      this.infoGroup.visible = this.assetGroup.visible = sides.length > 0;
      this.showSides(sides);
      sides.forEach(({ role_id: id, lev, looks }, i) => this.heads[i].updateData({ id, lev, looks }));
      this.updateBet();
      this.record = guess!.record_id;
      this.lookGroup.visible = sides.length > 0 && this.record.dataNum > 0;
    }
    this.failLab.text = this.reason;
    this.failLab.showWhen(!this.infoGroup.visible);
  }

  private updateBet(): void {
    const { guess, status } = this.model;
    const on = guess?.guess_tar_id;
    const isOpen = on?.dataNum === 0 && status?.battle_loop === 1;
    [this.guessImg1, this.guessImg2].forEach((mark, i) => {
      mark.visible = on !== undefined && (this.sides[i]?.role_id.isEqual(on) ?? false);
    });
    for (const button of [this.guessBtn1, this.guessBtn2]) button.visible = isOpen && this.sides.length > 1;
    this.assetLab.text = guess?.guess_coin ?? 0;
  }
}
