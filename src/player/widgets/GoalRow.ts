/*
 * Draws one goal as a row and passes taps on to that goal. The constructor wires the bar and both
 * buttons once; after that `dataChanged` rewrites the row from the current goal. The goal's state
 * picks what stands at the right: a button to go there, a text to wait for, a button to claim, or
 * the stamp.
 */
import { buttonLooks } from '../../core/kit/buttonLooks';
import { goldButton, group, image, jadeButton, label, progressBar, redDot } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { StringUtil } from '../../core/utils/StringUtil';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { rewardStrip } from './RewardStrip';
import { ETaskState, type Goal } from '../goals/Goal';

const WIDTH = 672;
/**
 * Both buttons share this place, because no state shows them together. It ends at 494 + 158 = 652,
 * which leaves 20 free at the right edge of the row.
 */
const button = { x: 494, y: 66, width: 158, height: 64 };

/**
 * The panel is 144 high in a row of 152, so 8 stay free below it.
 */
const GoalRowSkin = group({ width: WIDTH, height: 152 }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, height: 144 }),
  label({ id: 'nameLabel', styleName: 'name', size: 22, fits: true, wraps: false, x: 18, y: 12, width: 452, height: 30 }),
  rewardStrip({ id: 'awards', x: 16, y: 46, scale: 0.78, layout: row({ gap: 12 }) }),
  label({ id: 'noteLab', styleName: 'bodySmall', lineSpacing: 8, x: 122, y: 64, width: 356 }),
  progressBar({ id: 'bar', x: 494, y: 20, width: 158, height: 28 }),
  jadeButton({ id: 'goBtn', look: buttonLooks.jadeSmall, label: '前往', ...button }),
  goldButton({ id: 'gainBtn', look: buttonLooks.goldSmall, label: '领取', ...button }),
  label({ id: 'waitLab', styleName: 'bodySmall', align: 'center', x: button.x, y: 86, width: button.width }),
  redDot({ id: 'redImg', x: 634, y: 58 }),
  image({ id: 'completeImg', source: 'stamp_claimed', x: 530, y: 54 }),
]);

/** A goal of a page: what it gives, how far it is, and the one thing to do with it now. */
export class GoalRow extends skinned(ItemRenderer<Goal>, GoalRowSkin) {
  constructor() {
    super();
    // Shortens each number by itself and then joins them with a slash.
    this.bar.labelFunction = (...progress) => progress.map((count) => StringUtil.shortNumber(count, 5)).join('/');
    this.bar.labelDisplay.styleName = 'count';
    this.bar.labelDisplay.size = 18;
    for (const one of [this.goBtn, this.gainBtn]) CommonUtils.regUiClickEffect(one);
    // The goal is looked up at the moment of the tap, so a row that has been given another goal
    // acts on the new one without new listeners.
    this.goBtn.addEventListener(Touch.tap, () => this.data?.go());
    this.gainBtn.addEventListener(Touch.tap, () => this.data?.claim());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // The defaults matter when a row is given another goal: a missing note or waiting text must
    // overwrite what the previous one left.
    const { name, note = '', waitsFor = '', progress, target, rewards, state, keepsProgress = false } = this.data;
    this.nameLabel.runs = HtmlUtil.parser(name);
    this.noteLab.text = note;
    this.awards.show(rewards);
    this.bar.maximum = target;
    this.bar.value = progress;
    // A claimed goal loses its bar unless it asks to keep it; the other states show it.
    this.bar.visible = state !== ETaskState.gain || keepsProgress;
    // While a goal is under way, a non-empty `waitsFor` takes the button away and its text appears
    // in the same place.
    this.goBtn.visible = state === ETaskState.doing && !waitsFor;
    this.waitLab.text = state === ETaskState.doing ? waitsFor : '';
    this.gainBtn.visible = this.redImg.visible = state === ETaskState.finish;
    this.completeImg.visible = state === ETaskState.gain;
  }
}
