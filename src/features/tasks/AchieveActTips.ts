/*
 * Shows a short banner that slides in from above, rests and then has itself closed. `AchieveCtrl`
 * opens the view and then sends the news as an event, which fills in the title, icon and name and
 * starts the movement. The end of the movement or a tap hands control back to the controller,
 * which closes the banner and, after a tap, opens the window.
 */
import { group, image, label, panel } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { removeTweens, tween } from '../../engine/time/Tween';
import { skinned } from '../../engine/ui/skin';
import { AchieveConst } from './AchieveConst';
import { AchieveCtrl } from './AchieveCtrl';

const SIZE = { width: 360, height: 64 };
/** It rests below the top bar and above the windows' heads. */
const SLIDE = { from: -SIZE.height, to: 50, time: 300, stay: 3000 };

const AchieveActTipsSkin = group({}, [
  group({ id: 'tipGroup', horizontalCenter: 0, ...SIZE }, [
    panel({ id: 'ground', source: 'panel_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ id: 'iconImg', x: 18, y: 8, width: 48, height: 48 }),
    label({ id: 'titleLabel', styleName: 'nameOnDark', size: 21, colour: '#f2c56a', x: 82, y: 4 }),
    label({ id: 'nameLabel', styleName: 'smallOnDark', fits: true, wraps: false, x: 82, y: 30, width: 262, height: 26 }),
  ]),
]);

/** Slides in for a moment when something has been reached; a tap leads to where it is claimed. */
export class AchieveActTips extends skinned(ViewUiBase, AchieveActTipsSkin) {
  constructor() {
    super();
    this.follow(AchieveCtrl.getInstance());
    this.touchEnabled = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.ground, () => AchieveCtrl.getInstance().tipsJumpAchieveAct(), 1);
    // `AchieveCtrl` sends this event from the callback of `showUpView`. The listener must stand by
    // then: without `showNews` the banner stays empty, and nothing starts the tween that closes
    // it.
    this.addDataEventListener(AchieveConst.UPDATE_TIPS_VIEW_EVT, this.showNews, this);
  }

  private showNews(isTask: boolean, name: string): void {
    this.titleLabel.text = isTask ? '任务达成' : '成就达成';
    this.iconImg.source = isTask ? 'taskicon' : 'achieveicon';
    this.nameLabel.runs = HtmlUtil.parser(name);
    // Further news can come while the banner still moves or rests. Unless the old tween is
    // removed, its closing call takes the new text away too early.
    removeTweens(this.tipGroup);
    this.tipGroup.y = SLIDE.from;
    // 300 to slide from -64 to 50, then 3000 at rest: the closing call comes 3300 after the start.
    // It doesn't slide back.
    tween<Node>(this.tipGroup)
      .to({ y: SLIDE.to }, SLIDE.time)
      .wait(SLIDE.stay)
      .call(() => AchieveCtrl.getInstance().closeAchieveActTips());
  }
}
