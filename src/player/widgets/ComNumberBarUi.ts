import { button, group, image, label } from '../../core/kit/elements';
import { NotifyViewEvent } from '../../core/NotifyViewEvent';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { GlobalConst } from '../../common/global/GlobalConst';

const BOX = { wide: 130, narrow: 96 };
const square = { width: 72, height: 72 };
const stepButton = { ...square, look: { up: 'tab_off' } };
const stepLabel = {
  styleName: 'name',
  size: 22,
  align: 'center',
  wraps: false,
  fits: true,
  x: 4,
  width: 64,
  height: 30,
  verticalCenter: 0,
} as const;

const ComNumberBar = group({ height: 72, layout: row({ gap: 10, align: 'middle' }) }, [
  button({ id: 'btn1', ...stepButton }, [label({ id: 'num1', ...stepLabel })]),
  button({ id: 'btn2', ...square, look: { up: 'btn_minus' } }),
  group({ id: 'numBox', width: BOX.wide, height: 64 }, [
    image({ source: 'input_box', left: 0, right: 0, top: 0, bottom: 0 }),
    label({
      id: 'numtxt',
      styleName: 'numberOnPaper',
      align: 'center',
      wraps: false,
      fits: true,
      left: 8,
      right: 8,
      height: 36,
      verticalCenter: 0,
    }),
  ]),
  button({ id: 'btn3', ...square, look: { up: 'btn_plus' } }),
  button({ id: 'btn4', ...stepButton }, [label({ id: 'num2', ...stepLabel })]),
]);

/** Picks a number between two bounds by single steps and by large ones. Tells of every change by an event and a callback. */
export class ComNumberBarUi extends skinned(Group, ComNumberBar) {
  private backFun: ((count: number) => void) | undefined;

  /** The second look, 1, is narrower. */
  constructor(
    private curNum = 1,
    private maxNum = 1,
    private minNum = 1,
    private readonly numGap = 10,
    skinType = 0,
  ) {
    super();
    this.numBox.width = skinType === 1 ? BOX.narrow : BOX.wide;
    this.num1.text = `-${numGap}`;
    this.num2.text = `+${numGap}`;
    this.numtxt.text = curNum;
    const buttons = [
      [this.btn1, this.clickBtn1],
      [this.btn2, this.clickBtn2],
      [this.btn3, this.clickBtn3],
      [this.btn4, this.clickBtn4],
    ] as const;
    for (const [part, handler] of buttons) {
      CommonUtils.regUiClickEffect(part);
      part.addEventListener(Touch.tap, handler, this);
    }
  }

  private change(by: number): void {
    const { curNum, minNum, maxNum } = this;
    const next = curNum + by;
    this.curNum = by < 0 ? Math.max(next, minNum) : Math.min(next, maxNum);
    this.updateNumLabel();
  }

  clickBtn1(): void {
    this.change(-this.numGap);
  }

  clickBtn2(): void {
    this.change(-1);
  }

  clickBtn3(): void {
    this.change(1);
  }

  clickBtn4(): void {
    this.change(this.numGap);
  }

  updateNumLabel(): void {
    const { curNum } = this;
    this.numtxt.text = curNum;
    this.dispatchEvent(new NotifyViewEvent(GlobalConst.COMMON_NUMBER_BAR_CHANGE));
    this.backFun?.(curNum);
    CommonUtils.setComponentGray(this.btn3, curNum < this.maxNum);
    CommonUtils.setComponentGray(this.btn2, curNum > this.minNum);
  }

  /** The bounds count from the next change on. */
  setMaxNum(most: number): void {
    this.maxNum = most;
  }

  setMinNum(least: number): void {
    this.minNum = least;
  }

  /** More than the maximum changes nothing. */
  setCurNum(count: number): void {
    if (count > this.maxNum) return;
    this.curNum = count;
    this.updateNumLabel();
  }

  getCurNumber(): number {
    return this.curNum;
  }

  /** Leaves only the single steps. */
  hideTenBtn(): void {
    for (const step of [this.btn1, this.btn4]) step.visible = step.includeInLayout = false;
  }

  setPos(x: number, y: number): void {
    this.moveTo(x, y);
  }

  setBackFun(backFun: ((count: number) => void) | undefined): void {
    this.backFun = backFun;
  }
}

export const numberBar = element(ComNumberBarUi);
