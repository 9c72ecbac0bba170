import { backButton, button, countdown, group, helpButton, image, label, list, redDot, scroller } from '../../core/kit/elements';
import { type TabPage, TabbedWin } from '../../core/views/TabbedWin';
import { UiTabRenderer4 } from '../../core/views/UiTabRenderers';
import type { ButtonLook } from '../../engine/ui/Button';
import type { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { RankType } from '../rank/RankConst';
import { RankCtrl } from '../rank/RankCtrl';
import { tabType as shopTab } from '../shops/ShopConst';
import { ShopCtrl } from '../shops/ShopCtrl';
import { daysUntil, eveningIn, isContestDay, isEvening, monthAndDay } from './contest';
import type { ContestCtrl } from './ContestCtrl';
import type { ContestModel } from './ContestModel';
import { FLOOR, TABS } from './ground';
import { tabType, WarlordsConst } from './WarlordsConst';
import { WarlordsContestFirstUi } from './WarlordsContestFirstUi';
import { WarlordsContestThreeTwoUi } from './WarlordsContestThreeTwoUi';
import { WarlordsCtrl } from './WarlordsCtrl';
import { WarlordsGuesstUi } from './WarlordsGuesstUi';
import { WarlordsMyContestUi } from './WarlordsMyContestUi';
import { WarlordsTopUi } from './WarlordsTopUi';

const SIDE: ButtonLook = { up: 'btn_lacquer', down: 'btn_lacquer_on', labelStyle: 'nameOnDark', labelY: -1 };
const SIDE_WIDTH = 76;
const sideButton = <const Id extends string>(id: Id, words: string) =>
  button({ id, look: SIDE, label: words, width: SIDE_WIDTH, height: 58, touchMargin: 7 });

const LINE = { wraps: false, align: 'center', fits: true, x: 100, width: 236, height: 28 } as const;

const WarlordsMainSkin = group({}, [
  group({ id: 'contentGroup', left: 0, right: 0, top: 0, bottom: 0 }),
  backButton({ id: 'backBtn', x: 16, y: 134 }),
  group({ id: 'group', x: 0, y: 0, touchEnabled: false }, [
    label({ id: 'nextActDayLab', styleName: 'nameOnPicture', size: 22, ...LINE, y: 134 }),
    countdown({ id: 'nextActSecondLab', styleName: 'nameOnPicture', size: 20, ...LINE, y: 166 }),
  ]),
  group({ right: 10, y: 134, height: 58, layout: row({ gap: 4, align: 'middle' }) }, [
    helpButton({ id: 'tipsBtn', touchMargin: 10 }),
    group({ id: 'guessGroup', width: SIDE_WIDTH, height: 58, visible: false, includeInLayout: false }, [
      sideButton('guessBtn', '投票'),
      redDot({ id: 'guessRedImg', right: -4, top: -8 }),
    ]),
    sideButton('awardBtn', '奖励'),
    sideButton('rankBtn', '排行'),
    sideButton('shopBtn', '商店'),
  ]),
  image({ source: 'panel_lacquer', left: -8, right: -8, bottom: 80, height: FLOOR - 80 }),
  scroller({ id: 'tabScroll', left: 10, right: 10, ...TABS, horizontal: true, vertical: false }, [
    list({ id: 'tabList', virtual: false, itemRenderer: UiTabRenderer4, layout: { direction: 'across' } }),
  ]),
]);

export const PAGES = [
  { name: '竞赛王者', page: WarlordsTopUi },
  { name: '我的竞赛', page: WarlordsMyContestUi },
  { name: '竞猜', page: WarlordsGuesstUi },
  { name: '32强赛', page: WarlordsContestThreeTwoUi },
  { name: '冠军赛', page: WarlordsContestFirstUi },
];

/** A tournament: its champions, the player's match, bets, and the way to the final. */
export class WarlordsMainUi extends skinned(TabbedWin, WarlordsMainSkin) {
  protected readonly pages: readonly TabPage[] = PAGES;

  constructor(protected readonly ctrl: ContestCtrl = WarlordsCtrl.getInstance()) {
    super();
    this.follow(ctrl);
  }

  protected get model(): ContestModel {
    return this.ctrl.getCurlModel();
  }

  protected override get pageHolder(): Group {
    return this.contentGroup;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.nextActSecondLab.words = (left) => `距离开始：${CommonUtils.getTimeFormat(left)}`;
    this.addClick(this.backBtn, this.onHide);
    this.addClick(this.awardBtn, () => this.ctrl.openWarlordsAwardRankUi());
    this.addClick(this.rankBtn, this.openRanking);
    this.addClick(this.shopBtn, this.openShop);
    this.addClick(this.tipsBtn, () => this.ctrl.showRules());
    this.addDataEventListener(WarlordsConst.UPDATE_STATUS_EVT, this.showNext, this);
    this.addDataEventListener(WarlordsConst.UPDATE_TOP_EVT, this.showNews, this);
    this.addDataEventListener(WarlordsConst.UPDATE_WARLORDS_RED_EVT, this.updateGuessRed, this);
    this.openTabs(this.pages, this.model.select_tab_index);
    this.updateGuessRed();
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askStatus();
    this.ctrl.askTop();
  }

  protected openRanking(): void {
    RankCtrl.getInstance().showRankView(RankType.warlords);
  }

  protected openShop(): void {
    ShopCtrl.getInstance().openShopUi(shopTab.Arena);
  }

  protected updateGuessRed(): void {
    this.setTagRedIsVisible(tabType.tabIndex_3, this.model.red_status);
  }

  override selectTab(position: number): void {
    super.selectTab(position);
    this.model.select_tab_index = position;
    this.showNext();
  }

  /** How the player did in the tournament that is just over. */
  private showNews(): void {
    const isNews = this.model.top?.is_recent_record === 0 && !NetMgr.getInstance().isRepeating;
    if (isNews) this.ctrl.openWarlordsLatelyInfoUi();
  }

  /** When the next one begins; the first page says it in its own words. */
  private showNext(): void {
    const { contest } = this.ctrl;
    const { nextActDayLab: day, nextActSecondLab: left } = this;
    day.text = left.text = '';
    left.halt();
    if (this.cur_select_index === tabType.tabIndex_1) return;
    if (NetMgr.getInstance().getTheServerDay() < contest.firstDay) {
      day.text = contest.schedule;
      return;
    }
    if (!this.model.status || this.model.isRunning) return;
    const now = NetMgr.getInstance().getTime();
    const isToday = isContestDay(contest, now);
    if (isToday && isEvening(now)) {
      day.text = '活动已结束';
      return;
    }
    const start = eveningIn(now, daysUntil(contest, now));
    day.text = `${isToday ? '下次活动' : contest.nextWords} ${monthAndDay(contest, start)}`;
    left.run(start - now, () => (left.text = ''));
  }
}
