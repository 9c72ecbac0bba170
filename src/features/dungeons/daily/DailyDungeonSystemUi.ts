import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { backButton, group, helpButton, label, list, scroller } from '../../../core/kit/elements';
import { getTarget, type GuideStep } from '../../../core/views/GuideStep';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import type { Node } from '../../../engine/display/Node';
import type { TouchEvent } from '../../../engine/events/TouchEvent';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { DailyDungeonConst, type dailyDungeonPage, dailyDungeonType } from '../DailyDungeonConst';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { DungeonEntry, DungeonState } from '../DungeonState';
import { sharedGround, showSharedGround } from '../../../core/kit/scenery';
import { lines } from '../../../player/tips/rules';
import { dailyTab } from './DailyTabBtnItem';
import { DungeonItemRendererUi } from './DungeonItemRendererUi';

/** By page. */
const ICONS = ['fb_icon_gntb', 'fb_icon_gnjy', 'fb_icon_gnwj', 'fb_icon_gnsq', 'fb_icon_gnjn'];
const STEP = 152;
/** Where the rules begin. */
const BELOW_THE_FINGER = 70;
const RULES = lines('每个副本每天有2次免费挑战次数', '提升vip可购买额外次数');

const kindOf = (page: dailyDungeonPage): dailyDungeonType => page + dailyDungeonType.coin;

const DailyDungeonSystemSkin = group({}, [
  ...sharedGround,
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  label({ id: 'countLabel', styleName: 'nameOnPicture', horizontalCenter: 0, y: 148 }),
  helpButton({ id: 'wenHaoBtn', right: 22, y: 140 }),
  group({ id: 'tabGroup', horizontalCenter: 0, y: 206, layout: row({ gap: 28 }) }, [
    dailyTab({ id: 'item0' }),
    dailyTab({ id: 'item1' }),
    dailyTab({ id: 'item2' }),
    dailyTab({ id: 'item3' }),
    dailyTab({ id: 'item4' }),
  ]),
  scroller({ id: 'itemScroll', horizontalCenter: 0, width: 692, top: 352, bottom: 172 }, [
    list({ id: 'itemList', itemRenderer: DungeonItemRendererUi, layout: { gap: 6 } }),
  ]),
]);

/** Five dungeons, a tab each, with their stages from the easiest to the hardest. */
export class DailyDungeonSystemUi extends skinned(ViewUiBase, DailyDungeonSystemSkin) {
  private readonly tabs = [this.item0, this.item1, this.item2, this.item3, this.item4];
  private page: dailyDungeonPage | undefined;
  /** The kind whose stages are shown, and where the player goes on there. */
  private shown: dailyDungeonType | undefined;
  private recommended = -1;

  constructor() {
    super();
    this.follow(DailyDungeonCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showSharedGround(this);
    const { dungeons } = DailyDungeonCtrl.getInstance();
    this.tabs.forEach((tab, page) => {
      tab.icon.source = ICONS[page];
      tab.red.follows = DailyDungeonConst.DAILY_DUNGEON_SYSTEM_RED_TYPE_ + kindOf(page);
      tab.setLock(dungeons.isClosed(page));
      tab.whenTapped(() => this.choose(page));
    });
    this.addClick(this.closeBtn, () => dungeons.close());
    this.addClick(this.wenHaoBtn, (event) => {
      TipsCtrl.getInstance().showStringTips({ str: RULES, y: (event as TouchEvent).stageY + BELOW_THE_FINGER });
    });
    this.addDataEventListener(DailyDungeonConst.DAILY_DUNGEON_PAGE_EVT, this.turnTo, this);
    this.addDataEventListener(DailyDungeonConst.SET_DUNGEON_DATA, this.show, this);
  }

  /** The fight's end leads back to the chosen page. */
  private choose(page: dailyDungeonPage): void {
    const ctrl = DailyDungeonCtrl.getInstance();
    if (ctrl.dungeons.isClosed(page)) {
      GlobalCtrl.getInstance().showErrorMsg(`角色达到${DailyDungeonConst.dailyDungeonOpenLev[page]}级开启`);
      return;
    }
    ctrl.dailyDungeonPage = page;
    this.turnTo(page);
  }

  private turnTo(page: dailyDungeonPage): void {
    this.page = page;
    this.tabs.forEach((tab, i) => tab.setSelect(i === page));
    const known = DailyDungeonCtrl.getInstance().stateOf(kindOf(page));
    if (known) this.show(known);
    DailyDungeonCtrl.getInstance().send11004(kindOf(page));
  }

  private show(dungeon: DungeonState): void {
    this.tabs.forEach((tab, page) => tab.setLock(DailyDungeonCtrl.getInstance().dungeons.isClosed(page)));
    if (this.page === undefined || dungeon.type !== kindOf(this.page)) return;
    const { free, left, leftToBuy, entries, recommended, type } = dungeon;
    this.countLabel.text = free > 0 ? `今日免费次数：${free}` : `今日剩余次数：${left + leftToBuy}`;
    if (type === this.shown) this.itemList.refresh(entries);
    else this.itemList.show(entries);
    if (type === this.shown && recommended === this.recommended) return;
    this.shown = type;
    this.recommended = recommended;
    this.itemScroll.glideTo(STEP * recommended);
  }

  /** Where the player goes on. */
  override guideTarget(step: GuideStep): Node | undefined {
    const place = this.itemList.shown.findLastIndex((entry) => (entry as DungeonEntry).isRecommended);
    const stage = this.itemList.getRenderer(Math.max(place, 0));
    const target = getTarget(step, stage);
    return target?.visible ? target : getTarget('itemGroup_guideGroup_saodangBtn', stage);
  }
}
