/*
 * Binds one icon of the town's skin to the data of one activity for as long as it is shown. The
 * constructor places and wires the icon, `showCaption` takes over the caption whenever the data
 * changes, and `timerHandler` refreshes a countdown from outside ticks. The icon belongs to the
 * skin and is used again by later items, so `release` must undo what the constructor attached.
 */
import type { AnimationNode } from '../../../core/anim/AnimationNode';
import { EResHttpItemType } from '../../../core/resources/NResMgrConst';
import { CommonUtils, EBtnSoundType } from '../../../core/utils/CommonUtils';
import type { PosData } from '../../../core/utils/geometry';
import { Touch } from '../../../engine/events/TouchEvent';
import { NetMgr } from '../../../net/NetMgr';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { NCityConst } from '../../../player/main/NCityConst';
import type { ActivityBtnData } from '../../../player/main/ActivityBtnData';
import { CityCtrl } from './CityCtrl';
import type { TownIcon } from './TownIcon';

const PRESSED_SCALE = 1.1;

/** How the time that is left is put into words, by the caption's type. */
const WORDINGS: Readonly<Record<string, (time: string) => string>> = {
  // Keyed by `timeType`; a type without an entry shows the bare time.
  guildWarbdjd: (time) => `编队阶段\n${time}`,
  guildWarxjjd: (time) => `行军阶段\n${time}`,
  warlords: (time) => `${time}后开启`,
};

const STYLE = { plain: 'newfontStyle29', striking: 'newfontStyle81' };
/** Captions that must not be overlooked. */
const STRIKING = { times: ['guildWarbdjd', 'guildWarxjjd'], texts: ['guildWarzdz', 'guildWarzdjs', 'warlords'] };

/** Drives one activity icon of the town while it is shown: caption and countdown, red dot, animation, tap. */
export class ActivityBtnItem {
  /** Server seconds; 0 without a countdown. */
  private time = 0;
  private effect: AnimationNode | null = null;

  constructor(
    private readonly icon: TownIcon,
    private readonly btnData: ActivityBtnData,
    private readonly pos: PosData,
  ) {
    icon.moveTo(pos.x, pos.y);
    icon.visible = true;
    icon.touchEnabled = true;
    icon.addEventListener(Touch.tap, this.tapped, this);
    CommonUtils.regUiClickEffect(icon, PRESSED_SCALE, EBtnSoundType.voice2);
    if (btnData.effect) this.playEff(btnData.effect);
    icon.red.follows = NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + btnData.id;
    this.showCaption();
  }

  getBtnData(): ActivityBtnData {
    return this.btnData;
  }

  getPos(): PosData {
    return this.pos;
  }

  private tapped(): void {
    CityCtrl.getInstance().clickActivityBtn(this.btnData.id);
  }

  private playEff(id: number): void {
    const { icon } = this;
    this.effect = GlobalCtrl.getInstance().getAnimation(id, EResHttpItemType.uiEft);
    if (!this.effect) return;
    // Directly above the picture, so that children following the picture still lie over the
    // animation.
    icon.addChildAt(this.effect, icon.getChildIndex(icon.picture) + 1);
    this.effect.moveTo(icon.width / 2, icon.height / 2);
    this.effect.playAni(-1);
  }

  /** What the icon's feature has last said of it: a time, a text or nothing. */
  showCaption(): void {
    const { timeData } = this.btnData;
    const { timeTxt } = this.icon;
    this.time = timeData?.is_showTime ? timeData.time : 0;
    // Only a text is made visible here. A countdown starts hidden and `timerHandler` shows it if
    // time is left; without data the caption stays hidden.
    timeTxt.visible = timeData?.is_showTime === false;
    if (!timeData) return;
    const striking = timeData.is_showTime ? STRIKING.times : STRIKING.texts;
    timeTxt.styleName = striking.includes(timeData.timeType) ? STYLE.striking : STYLE.plain;
    if (timeData.is_showTime) this.timerHandler();
    else timeTxt.text = timeData.desc;
  }

  /** Once a second. */
  timerHandler(): void {
    if (this.time <= 0) return;
    const { timeTxt } = this.icon;
    // Rounded up, so the last part of a second still counts: with an end at 1000 and a server time
    // of 998.4, 1.6 becomes 2. From 1000 on the result is 0 or less and the caption disappears.
    const remaining = Math.ceil(this.time - NetMgr.getInstance().getTime());
    timeTxt.visible = remaining > 0;
    if (remaining <= 0) return;
    const words = CommonUtils.convertActivityTime(remaining);
    // `timeData` is there because a time above 0 was read from it in `showCaption`.
    timeTxt.text = WORDINGS[this.btnData.timeData!.timeType]?.(words) ?? words;
  }

  /**
   * Must run before another item takes the same icon; a tap listener left behind would open the
   * activity a second time.
   */
  release(): void {
    const { icon } = this;
    icon.visible = false;
    icon.removeEventListener(Touch.tap, this.tapped, this);
    CommonUtils.unRegUiClickEffect(icon);
    // The icon may be released while it is pressed and enlarged, and the next item would inherit
    // that size.
    icon.scale = 1;
    this.effect?.destroy();
  }
}
