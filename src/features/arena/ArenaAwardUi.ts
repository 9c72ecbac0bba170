/*
 * Shows the arena's rewards on two pages, daily and seasonal, with the player's own row beneath.
 * The window decides nothing itself: a tab calls `selectAwardPage` on ArenaCtrl, which answers
 * with events for the own row, the page and the time left. Both pages have their own list, so a
 * page keeps its rows while the other one is shown.
 */
import { buttonLooks } from '../../core/kit/buttonLooks';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { button, countdown, group, label, list, scroller } from '../../core/kit/elements';
import type { BoxAwardItem } from '../../common/global/GlobalCtrl';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { rankReward, rewardRow } from '../../player/widgets/RankReward';
import { type ArenaAwardBand, ArenaConst } from './ArenaConst';
import { ArenaCtrl } from './ArenaCtrl';

/**
 * A band for one place gives its number as the rank; a band for several has no `queueIndex` and
 * gives its title instead.
 */
const ArenaAwardItemRender = rewardRow<ArenaAwardBand>(({ queueIndex, title = '', itemDataGroup }) => ({
  rank: queueIndex ?? title,
  rewards: itemDataGroup,
}));

/**
 * Both scrollers take this same area, and only one is visible at a time. The bottom margin leaves
 * room for the player's own row.
 */
const PAGE = { x: 24, width: 632, top: 206, bottom: 158 };
const TAB = { look: buttonLooks.tab, y: 100, width: 190, height: 60 };
const TIPS = { styleName: 'body', horizontalCenter: 0, y: 168 };
const bands = { itemRenderer: ArenaAwardItemRender, layout: { gap: 8 } };

const ArenaAwardUiSkin = group({}, [
  group({ id: 'group', width: 680, height: 940, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('奖励预览'),
    button({ id: 'dailyBtn', ...TAB, x: 140, label: '每日奖励' }),
    button({ id: 'queueBtn', ...TAB, x: 350, label: '赛季奖励' }),
    label({ id: 'dailyTips', ...TIPS, text: '每日21:00按当前排名发放' }),
    countdown({ id: 'queueTips', ...TIPS }),
    scroller({ id: 'dailyScroller', ...PAGE }, [list({ id: 'dailyListView', ...bands })]),
    scroller({ id: 'queueScroller', ...PAGE }, [list({ id: 'queueListView', ...bands })]),
    rankReward({ id: 'own', isOwn: true, x: 24, bottom: 30 }),
  ]),
]);

/** What places bring each evening and at the end of a season, and what the player's own would. */
export class ArenaAwardUi extends skinned(dialog(ArenaCtrl, { grows: false }), ArenaAwardUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const arena = ArenaCtrl.getInstance();
    this.queueTips.words = (left) => `赛季剩余时间：${CommonUtils.getTimeFormat(left)}`;
    this.addClick(this.dailyBtn, () => arena.selectAwardPage(true));
    this.addClick(this.queueBtn, () => arena.selectAwardPage(false));
    this.addDataEventListener(ArenaConst.UPDATE_AWARD_LIST_EVT, this.showPage, this);
    this.addDataEventListener(ArenaConst.UPDATE_AWARD_SELF_EVT, this.showOwn, this);
    this.addDataEventListener(ArenaConst.UPDATE_REMAIN_TIME_EVT, (left) => this.queueTips.run(left), this);
  }

  /**
   * `rows` is null when the page has been filled since the window opened; its list then keeps what
   * it has. The button of the page on show is disabled, so it can't be chosen twice in a row.
   */
  private showPage(isDaily: boolean, rows: readonly ArenaAwardBand[] | null): void {
    this.dailyTips.visible = this.dailyScroller.visible = isDaily;
    this.queueTips.visible = this.queueScroller.visible = !isDaily;
    this.dailyBtn.enabled = !isDaily;
    this.queueBtn.enabled = isDaily;
    for (const page of [this.dailyScroller, this.queueScroller]) page.scrollToTop();
    if (rows) (isDaily ? this.dailyListView : this.queueListView).show(rows);
  }

  /**
   * Rewards are left out while the player's standing is unknown, which gives a row without goods.
   */
  private showOwn(rank: number, rewards: readonly BoxAwardItem[] = []): void {
    this.own.show({ rank, rewards });
  }
}
