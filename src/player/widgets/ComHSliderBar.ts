import { button, group, jadeButton, slider } from '../../core/kit/elements';
import { NotifyViewEvent } from '../../core/NotifyViewEvent';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { CHANGE } from '../../engine/ui/Toggle';
import { GlobalConst } from '../../common/global/GlobalConst';

const square = { width: 72, height: 72 };

const ComHSliderBarSkin = group({ height: 72, layout: row({ gap: 10, align: 'middle' }) }, [
  button({ id: 'btn2', ...square, look: { up: 'btn_minus' } }),
  slider({ id: 'slider', width: 260, height: 72, minimum: 1, maximum: 1 }),
  button({ id: 'btn3', ...square, look: { up: 'btn_plus' } }),
  jadeButton({ id: 'btn4', label: '最大', width: 110 }),
]);

/**
 * Picks a number by dragging; single steps and the maximum have buttons. Tells of the player's changes by an event and a
 * callback.
 */
export class ComHSliderBar extends skinned(Group, ComHSliderBarSkin) {
  private backFun: ((count: number) => void) | undefined;

  constructor(
    private curNum = 1,
    private maxNum = 1,
    private minNum = 1,
  ) {
    super();
    Object.assign(this.slider, { minimum: minNum, maximum: maxNum, value: curNum });
    this.slider.addEventListener(CHANGE, this.changeHandler, this);
    const buttons = [
      [this.btn2, this.clickBtn2],
      [this.btn3, this.clickBtn3],
      [this.btn4, this.clickBtn4],
    ] as const;
    for (const [part, handler] of buttons) {
      CommonUtils.regUiClickEffect(part);
      part.addEventListener(Touch.tap, handler, this);
    }
  }

  changeHandler(): void {
    this.curNum = this.slider.value;
    this.updateNumLabel();
  }

  private choose(count: number): void {
    this.curNum = this.slider.value = count;
    this.updateNumLabel();
  }

  clickBtn2(): void {
    this.choose(Math.max(this.curNum - 1, this.minNum));
  }

  clickBtn3(): void {
    this.choose(Math.min(this.curNum + 1, this.maxNum));
  }

  clickBtn4(): void {
    this.choose(this.maxNum);
  }

  updateNumLabel(): void {
    this.dispatchEvent(new NotifyViewEvent(GlobalConst.COMMON_HSLIDER_BAR_CHANGE));
    this.backFun?.(this.curNum);
    CommonUtils.setComponentGray(this.btn3, this.curNum < this.maxNum);
    CommonUtils.setComponentGray(this.btn2, this.curNum > this.minNum);
  }

  setMaxNum(most: number): void {
    this.maxNum = this.slider.maximum = most;
  }

  setMinNum(least: number): void {
    this.minNum = this.slider.minimum = least;
  }

  /** Tells nobody; more than the maximum changes nothing. */
  setCurNum(count: number): void {
    if (count > this.maxNum) return;
    this.curNum = this.slider.value = count;
  }

  getCurNumber(): number {
    return this.curNum;
  }

  /** Hides the button for the maximum. */
  hideTenBtn(): void {
    this.btn4.visible = this.btn4.includeInLayout = false;
  }

  setPos(x: number, y: number): void {
    this.moveTo(x, y);
  }

  setBackFun(backFun: ((count: number) => void) | undefined): void {
    this.backFun = backFun;
  }
}

export const sliderBar = element(ComHSliderBar);
