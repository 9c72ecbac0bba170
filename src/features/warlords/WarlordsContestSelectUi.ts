import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, remoteIcon } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { sliderBar } from '../../player/widgets/ComHSliderBar';
import type { int64 } from '../../net/int64';
import type { ContestCtrl } from './ContestCtrl';
import { WarlordsConst } from './WarlordsConst';
import { WarlordsCtrl } from './WarlordsCtrl';

/** What a right bet brings for each coin. */
const GAIN = 1.5;
const COIN = 'item/1000170.png';

const line = <const Id extends string>(id: Id, words: string, x: number) =>
  group({ x, y: 336, height: 44, layout: row({ gap: 6, align: 'middle' }) }, [
    label({ styleName: 'name', size: 22, text: words }),
    remoteIcon({ icon: COIN, width: 40, height: 40 }),
    label({ id, styleName: 'numberOnPaper' }),
  ]);

const WarlordsContestSelectSkin = group({}, [
  group({ id: 'group', width: 620, height: 520, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('竞猜'),
    image({ source: 'panel_inset', left: 28, right: 28, y: 96, height: 112 }),
    group({ x: 52, y: 112, height: 34, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ styleName: 'name', size: 22, text: '支持' }),
      label({ id: 'nameLab', styleName: 'warning', size: 24 }),
    ]),
    group({ x: 52, y: 154, height: 42, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ styleName: 'name', size: 22, text: '持有金币' }),
      remoteIcon({ icon: COIN, width: 40, height: 40 }),
      label({ id: 'assetLab', styleName: 'numberOnPaper' }),
    ]),
    group({ id: 'group2', left: 0, right: 0, y: 232, height: 72 }, [sliderBar({ id: 'bar', horizontalCenter: 0 })]),
    line('numLab', '投入', 66),
    line('awardLab', '猜中获得', 336),
    jadeButton({ id: 'cancelBtn', label: '取消', x: 80, bottom: 40 }),
    goldButton({ id: 'sureBtn', label: '确定', right: 80, bottom: 40 }),
  ]),
]);

/** How many coins the player bets on somebody. */
export class WarlordsContestSelectUi extends skinned(DialogUi, WarlordsContestSelectSkin) {
  private side: 0 | 1 = 0;
  private chosen: int64 | undefined;

  constructor(private readonly ctrl: ContestCtrl = WarlordsCtrl.getInstance()) {
    super(ctrl);
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bar.setBackFun((coins) => this.showAmount(coins));
    this.addClick(this.cancelBtn, this.onHide);
    this.addClick(this.sureBtn, this.bet);
    this.sureBtn.refusedWhen = () => !this.ctrl.getCurlModel().takesBets;
    this.addDataEventListener(WarlordsConst.INIT_GUESS_SELECT_EVT, this.show, this);
    for (const news of [WarlordsConst.UPDATE_GUESS_EVT, WarlordsConst.UPDATE_STATUS_EVT]) {
      this.addDataEventListener(news, this.checkChoice, this);
    }
    this.showAmount(1);
  }

  private get guess() {
    return this.ctrl.getCurlModel().guess;
  }

  private show(side: 0 | 1): void {
    this.side = side;
    const { guess } = this;
    if (!guess) return;
    this.chosen = guess.list[side]?.role_id;
    this.nameLab.text = guess.list[side]?.name ?? '';
    this.assetLab.text = guess.guess_coin;
    this.bar.setMaxNum(guess.guess_coin);
    this.bar.setCurNum(1);
  }

  private showAmount(coins: number): void {
    this.numLab.text = coins;
    this.awardLab.text = Math.ceil(GAIN * coins);
  }

  /** After a cut line the bet may stand already, others may fight, or nobody any more. */
  private checkChoice(): void {
    const { chosen, guess } = this;
    // The match has been asked for, and is on its way or here at last.
    if (!guess && this.ctrl.getCurlModel().takesBets) return;
    if (!chosen && guess?.list.length) {
      this.show(this.side);
      return;
    }
    const canChoose = guess?.guess_tar_id.dataNum === 0 && guess.list.some(({ role_id }) => chosen && role_id.isEqual(chosen));
    if (!canChoose) this.onHide();
  }

  private bet(): void {
    if (this.chosen && this.guess) this.ctrl.bet(this.chosen, this.bar.getCurNumber());
  }
}
