/*
 * Receives a story through the data event and adds one line at each tap, or after five seconds
 * without one. Each time, the whole stack is built anew, with the newest line in the large look
 * and the earlier ones below it. When no line is left, the next tap or timeout closes the page
 * through GuideCtrl.
 */
import { BonesAni } from '../../core/anim/BonesAni';
import { closeHint } from '../../core/kit/closeHint';
import { button, group, scroller } from '../../core/kit/elements';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { tween } from '../../engine/time/Tween';
import { skinned } from '../../engine/ui/skin';
import { GuideConst } from './GuideConst';
import { GuideCtrl } from './GuideCtrl';
import { GuideStoryItem, LINE_WIDTH } from './GuideStoryItem';
import type { GuideStoryLine } from './guideTables';

const MODEL = 'assets/model/ui/yindao';
/** A line that nobody taps away stays this long. */
const READING_TIME = 5000;
const GAP = 20;
const GO_ON = { alpha: 0.45, time: 700 };
/**
 * New items start half transparent and this far above their places, then sink into them; passed
 * lines come from further up than the current one.
 */
const ARRIVAL = { time: 200, alpha: 0.5, current: 30, passed: 100 };

const GuideStoryUiSkin = group({}, [
  group({ horizontalCenter: 0, verticalCenter: 0, width: 720, height: 880 }, [
    group({ id: 'grilGroup', x: 122, y: 400, touchChildren: false }),
    // Below her feet: further down it would lie on buttons.
    closeHint({ id: 'goOn', text: '点击屏幕继续', horizontalCenter: -238, bottom: undefined, y: 420 }),
    scroller({ id: 'itemScroller', x: 234, y: 30, width: LINE_WIDTH, height: 850, touchEnabled: false, clips: false }, [
      group({ id: 'itemGroup', width: LINE_WIDTH }),
    ]),
  ]),
  group({ id: 'guideGroup', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true }),
  button({ id: 'tiaoGuoBtn', look: { up: 'guide_skip' }, right: 16, top: 124, visible: false }),
]);

/** The page tells a story, a line at a time; the newest stands on top. */
export class GuideStoryUi extends skinned(ViewUiBase, GuideStoryUiSkin) {
  override readonly holdsUp = ETurn.reward;
  private m_storyData: readonly GuideStoryLine[] = [];
  /**
   * The lines told so far, in story order. Its length is also the index of the next line.
   */
  private m_finish_list: GuideStoryLine[] = [];
  private nextLine = 0;
  private readonly figure = new BonesAni(`${MODEL}_ske.json`, `${MODEL}_tex.json`, `${MODEL}_tex.png`, 'yindao');

  constructor() {
    super();
    this.follow(GuideCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.grilGroup.addChild(this.figure);
    this.figure.playAni('animation', -1);
    // This group covers the whole window, so a tap on the figure or the text goes on as well.
    this.addObjEvtListener(this.guideGroup, Touch.tap, this.showNext, this);
    tween<Node>(this.goOn).to({ alpha: GO_ON.alpha }, GO_ON.time).to({ alpha: 1 }, GO_ON.time).loop();
    this.addDataEventListener(GuideConst.SHOW_GUIDE_STORY_DATA, this.tell, this);
  }

  private tell(lines: readonly GuideStoryLine[]): void {
    this.m_storyData = lines;
    // A fresh list makes a second story start at its first line. An empty story closes the page at
    // once, as 0 told equals 0 lines.
    this.m_finish_list = [];
    this.showNext();
  }

  private showNext(): void {
    const { m_storyData: lines, m_finish_list: told } = this;
    // Without this, the timer of a line that was tapped away would cut the next one short.
    this.stop(this.nextLine);
    this.nextLine = this.after(READING_TIME, this.showNext);
    this.itemGroup.destroyChildren();
    // Checked before a line is added, so the last one gets its reading time, too: of three lines,
    // the fourth call closes the page.
    if (told.length === lines.length) {
      GuideCtrl.getInstance().closeGuideStoryUi();
      return;
    }
    told.push(lines[told.length]);
    let place = 0;
    // Copied first, because reverse works in place and would upset the order that the next index
    // relies on.
    [...told].reverse().forEach((line, i) => {
      const item = this.itemGroup.addChild(new GuideStoryItem(line, i === 0));
      // If the newest item is 156 high, it sinks from -30 to 0, and the one below it from 76 to
      // 156 + 20 = 176.
      Object.assign(item, { y: place - (i ? ARRIVAL.passed : ARRIVAL.current), alpha: ARRIVAL.alpha });
      tween<Node>(item).to({ y: place, alpha: 1 }, ARRIVAL.time);
      place += item.itemH + GAP;
    });
  }
}
