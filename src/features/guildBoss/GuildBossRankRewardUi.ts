/*
 * Shows the rewards by place on two pages, guilds and players, with the player's own reward below.
 * Changing the page asks the server through the controller, and the answer comes back as an event
 * that fills the list. Both pages share that event, so its `isSingle` has to be checked against
 * the page.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { tabBar } from '../../player/widgets/ComTabBarUi';
import { places, rankReward, rewardRow } from '../../player/widgets/RankReward';
import { GuildBossConst, type GuildBossRewardBand } from './GuildBossConst';
import { GuildBossCtrl } from './GuildBossCtrl';

const GuildBossRankRewardRenderer = rewardRow<GuildBossRewardBand>(({ minRank, maxRank, goods_list }) => ({
  rank: places(minRank, maxRank),
  rewards: goods_list,
}));

const GuildBossRankRewardSkin = group({}, [
  group({ id: 'uiGroup', width: 680, height: 960, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('排名奖励'),
    tabBar({ id: 'tabs', x: 24, y: 88, width: 632 }),
    scroller({ id: 'itemScroll', x: 24, width: 632, top: 168, bottom: 190 }, [
      list({ id: 'itemList', itemRenderer: GuildBossRankRewardRenderer, layout: { gap: 4 } }),
    ]),
    label({ id: 'titleTxt', styleName: 'name', size: 21, x: 30, bottom: 152 }),
    label({ styleName: 'bodySmall', text: '每天20:00按排名通过邮件发放', right: 30, bottom: 154 }),
    rankReward({ id: 'own', isOwn: true, x: 24, bottom: 30 }),
  ]),
]);

/** What places bring to guilds and to players, and what the player's own would. */
export class GuildBossRankRewardUi extends skinned(dialog(GuildBossCtrl, { grows: false }), GuildBossRankRewardSkin) {
  /**
   * 0 is guilds, 1 is players, in the order of the tabs. It outlives closing, so the window opens
   * again on the page chosen last.
   */
  private page = 0;

  constructor() {
    super();
    this.setTweenObject(this.uiGroup);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The page is set before asking, since `ask` picks its message by it and `show` drops answers
    // for the other one.
    this.tabs.backFun = (page) => {
      this.page = page;
      this.ask();
    };
    this.tabs.addTabGroup(['军团排名', '个人排名']);
    this.addDataEventListener(GuildBossConst.SET_GUILD_BOSS_REWARD_DATA, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    this.tabs.selectTab(this.page);
  }

  private ask(): void {
    if (this.page === 0) GuildBossCtrl.getInstance().send31207();
    else GuildBossCtrl.getInstance().send31208();
  }

  private show(bands: readonly GuildBossRewardBand[], rank: number, isSingle: boolean): void {
    // The player may have gone on to the other ones.
    if (isSingle !== (this.page === 1)) return;
    // Both ends count: a band from 4 to 10 holds place 4 and place 10.
    const own = bands.find(({ minRank, maxRank }) => rank >= minRank && rank <= maxRank);
    this.titleTxt.text = own ? (this.page === 0 ? '军团排名：' : '我的排名：') : '';
    this.itemList.show(bands);
    // A place outside the bands is passed on as 0 with no rewards, and the title above stays
    // empty.
    this.own.show({ rank: own ? rank : 0, rewards: own?.goods_list ?? [] });
  }
}
