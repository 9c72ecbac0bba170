/*
 * Shows a guild's beast with its level, the cups it can be fed, the best of the ranking and the
 * state of the lucky bag. Showing the page asks for all of these, and the events that follow each
 * redraw their own part. Feeding runs from a tap or a held cup through feed to the server and
 * returns to fed, which adds the points won. Each answer of the ranking sets the player's score
 * anew and starts the timer that asks for beast and ranking again. Without a guild the ranking and
 * cups give way to a button for joining one.
 */
import { GlobalConst } from '../../../../common/global/GlobalConst';
import { buttonLooks } from '../../../../core/kit/buttonLooks';
import { countdown, group, image, jadeButton, label, panel, progressBar, redDot } from '../../../../core/kit/elements';
import { ViewMgr } from '../../../../core/views/ViewMgr';
import { ViewUiBase } from '../../../../core/views/ViewUiBase';
import { Touch } from '../../../../engine/events/TouchEvent';
import { row } from '../../../../engine/ui/layouts';
import { skinned } from '../../../../engine/ui/skin';
import { NetMgr } from '../../../../net/NetMgr';
import type { Received } from '../../../../net/received';
import { isRefusal } from '../../../../net/schema';
import { PropsConst } from '../../../../player/items/PropsConst';
import { PropsCtrl } from '../../../../player/items/PropsCtrl';
import { RoleCtrl } from '../../../../player/role/RoleCtrl';
import { TipsCtrl } from '../../../../player/tips/TipsCtrl';
import { goodsCell } from '../../../../player/widgets/goodsCell';
import { HeldButton } from '../../../../player/widgets/HeldButton';
import { ItemSlot } from '../../../../player/widgets/ItemSlot';
import { OFFERS } from '../../../../player/widgets/OfferWindow';
import { timeLeft } from '../../../../player/widgets/timeLeft';
import { GuildCtrl } from '../../../guild/GuildCtrl';
import { RankConst, RankType } from '../../../rank/RankConst';
import { RankCtrl } from '../../../rank/RankCtrl';
import { PropitiousActivityConst } from '../PropitiousActivityConst';
import { PropitiousActivityCtrl } from '../PropitiousActivityCtrl';
import { EBag } from '../PropitiousActivityModel';

/** What the beast takes: copper and silver up to a limit, gold without one. */
const CUPS = [
  { goods: 1_000_200, kind: 3, given: 'devote_copper_num', most: 'copper_upper' },
  { goods: 1_000_210, kind: 2, given: 'devote_silver_num', most: 'sliver_upper' },
  { goods: 1_000_220, kind: 1 },
] as const;

/** Where the other pages are to which this one leads. */
const DRAWS_TAB = 2;
const CALENDAR_TAB = 8;
/**
 * Also the number of labels that open infoGroup. showRanking takes its first children as the
 * places, so another child put before them would be overwritten with a name.
 */
const BEST = 3;
/** Others feed it, too. */
const ASK_AGAIN = 60_000;
/**
 * The guild id is turned into a string before the comparison, so 0, '0' and a missing role or id
 * all mean that there is no guild.
 */
const NO_GUILD = '0';

const LINE = { left: OFFERS.left, right: OFFERS.right };
/**
 * The const type parameter keeps the id as a literal type. The buttons are 126 wide and placed 136
 * apart, from 24 to 568, which leaves gaps of 10.
 */
const side = <const Id extends string>(id: Id, words: string, x: number) =>
  jadeButton({ id, look: buttonLooks.jadeSmall, label: words, x, top: OFFERS.top + 196, width: 126, height: 60 });

/**
 * Count and button share the same place; showCups empties the one or hides the other.
 */
const CupSkin = group({ width: 140, height: 190 }, [
  goodsCell({ id: 'cell', x: 13, y: 0 }),
  label({ id: 'countLab', styleName: 'numberOnPaper', align: 'center', x: 0, y: 126, width: 140 }),
  jadeButton({ id: 'addBtn', look: buttonLooks.jadeSmall, label: '获取', x: 15, y: 126, width: 110, height: 56 }),
]);

/** A kind of cup for the beast: one for each tap, more while it is held. */
class Cup extends skinned(HeldButton, CupSkin) {
  readonly slot = new ItemSlot(this.cell);
}

/**
 * infoGroup and joinGroup cover the same area, and refresh makes exactly one of them visible.
 */
const BeastPageSkin = group({}, [
  panel({ source: 'panel_inset', ...LINE, top: OFFERS.top, height: 184 }),
  label({ id: 'nameLab', styleName: 'heading', x: 44, top: OFFERS.top + 16 }),
  label({ id: 'levelLab', styleName: 'name', x: 44, top: OFFERS.top + 64 }),
  progressBar({ id: 'levProgress', x: 110, top: OFFERS.top + 64, width: 330, height: 28 }),
  label({ id: 'timeLab', styleName: 'body', size: 20, x: 44, top: OFFERS.top + 108 }),
  label({ id: 'assetLab', styleName: 'numberOnPaper', x: 90, top: OFFERS.top + 138 }),
  image({ source: 'tubiao_29', x: 44, top: OFFERS.top + 136, width: 38, height: 38 }),
  jadeButton({ id: 'boxBtn', label: '等级奖励', right: 44, top: OFFERS.top + 54, width: 190, height: 72 }),
  redDot({ id: 'redImg', right: 36, top: OFFERS.top + 46 }),
  side('tipsBtn', '规则', 24),
  side('rankAwardBtn', '排行奖励', 160),
  side('shopBtn', '商城', 296),
  side('loginAwardBtn', '签到', 432),
  side('activityBtn', '福袋', 568),
  redDot({ id: 'redImg2', x: 680, top: OFFERS.top + 188 }),
  countdown({ id: 'activityTimeLab', styleName: 'bodySmall', align: 'center', x: 560, top: OFFERS.top + 258, width: 142 }),
  group({ id: 'infoGroup', ...LINE, top: OFFERS.top + 284, height: 190 }, [
    ...Array.from({ length: BEST }, (_, i) => label({ styleName: 'name', x: 20, y: 6 + i * 36, width: 620 })),
    label({ id: 'myScoreLab', styleName: 'name', x: 20, y: 118 }),
    jadeButton({ id: 'lookLab', look: buttonLooks.jadeSmall, label: '点击查看详情', right: 20, y: 106, width: 220, height: 60 }),
  ]),
  group({ id: 'joinGroup', ...LINE, top: OFFERS.top + 284, height: 190 }, [
    jadeButton({ id: 'joinLab', label: '加入军团', horizontalCenter: 0, y: 50 }),
  ]),
  group({ id: 'cupGroup', horizontalCenter: 0, bottom: OFFERS.bottom + 16, height: 190, layout: row({ gap: 60 }) }),
]);

/** A guild's beast: who feeds it gets points, and all get more the higher its level. No window shows it. */
export class PropitiousActivityPage1 extends skinned(ViewUiBase, BeastPageSkin) {
  private readonly ctrl = PropitiousActivityCtrl.getInstance();
  private readonly model = this.ctrl.getCurlModel();
  /**
   * Joins every entry of CUPS with its own box. This works as a field because the base constructor
   * has finished before fields are set, and it needs cupGroup from there.
   */
  private readonly cups = CUPS.map((cup) => ({ ...cup, box: this.cupGroup.addChild(new Cup()) }));
  /**
   * The last total shown, kept as a number so that fed can add to it.
   */
  private score = 0;
  private timer = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const select = (tab: number) => this.ctrl.sendEvent(PropitiousActivityConst.CHANGE_SELECT_TAB_INDEX, tab);
    for (const cup of this.cups) {
      cup.box.slot.updateData([], PropsCtrl.getInstance().getItemDataConfigByBaseId(cup.goods));
      // Holding and tapping both end in feed, whose result tells whileHeld whether a cup was sent.
      cup.box.whileHeld(() => this.feed(cup));
      this.addObjEvtListener(cup.box, Touch.tap, () => this.feed(cup));
      this.addClick(cup.box.addBtn, () => select(DRAWS_TAB));
    }
    this.addClick(this.loginAwardBtn, () => select(CALENDAR_TAB));
    this.addClick(this.boxBtn, () => this.ctrl.openPropitiousActivityLevelAwardUi());
    this.addClick(this.rankAwardBtn, () => this.ctrl.openPropitiousActivityRankAwardUi());
    this.addClick(this.activityBtn, () => this.ctrl.openPropitiousActivityLuckyBagUi());
    this.addClick(this.shopBtn, () => this.ctrl.openPropitiousActivityShopMainUi());
    this.addClick(this.tipsBtn, () =>
      TipsCtrl.getInstance().showStringTips({ str: this.model.getActivityConfigById()?.desc ?? '' }),
    );
    this.addClick(this.joinLab, () => GuildCtrl.getInstance().openGuildMainFunc());
    this.addClick(this.lookLab, () => {
      if (this.hasGuild) RankCtrl.getInstance().showRankView(RankType.propitious);
      else ViewMgr.getInstance().showTips('请先加入军团');
    });

    this.addDataEventListener(PropitiousActivityConst.SCMD_19060, this.refresh, this);
    this.addDataEventListener(PropitiousActivityConst.SCMD_19062, this.fed, this);
    this.addDataEventListener(PropitiousActivityConst.SCMD_19063, this.showBag, this);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.showPoints);
    this.hear(RankCtrl.getInstance(), RankConst.SCMD_15001_HANDLER, this.showRanking);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.send19063();
    this.ask();
  }

  /**
   * What the timer repeats. The bag is not part of it and is asked for only in onShow.
   */
  private ask(): void {
    this.ctrl.send19060();
    RankCtrl.getInstance().send15001(RankType.propitious);
  }

  private get hasGuild(): boolean {
    return String(RoleCtrl.getInstance().getRoleInfo()?.guild_id ?? NO_GUILD) !== NO_GUILD;
  }

  private refresh(): void {
    const { beast } = this.model;
    // Until a beast is known everything stays as it is, the choice between the two groups
    // included.
    if (!beast) return;
    const { hasGuild } = this;
    this.infoGroup.visible = this.cupGroup.visible = hasGuild;
    this.joinGroup.visible = !hasGuild;
    this.nameLab.text = hasGuild ? `${RoleCtrl.getInstance().getRoleInfo()?.guild_name} 的瑞兽` : '';
    this.levelLab.text = `${beast.beast_lev}级`;
    const needed = this.model.getlevConfigByLev(beast.beast_lev)?.contribution ?? 0;
    this.levProgress.labelFunction = (value) => (needed ? `${value}/${needed}` : String(value));
    // With 100 needed and 40 reached the bar shows 40/100. Without a configured need the maximum
    // is the experience itself, so the bar is full and shows the plain number. The 1 keeps the
    // range above zero when both are 0.
    this.levProgress.maximum = Math.max(needed, beast.beast_exp, 1);
    this.levProgress.value = beast.beast_exp;
    this.redImg.visible = this.model.isAwardDue;
    const left = beast.end_time - NetMgr.getInstance().getTime();
    this.timeLab.text = timeLeft(left);
    this.showPoints();
    this.showCups();
  }

  private showPoints(): void {
    this.assetLab.text = PropsCtrl.getInstance().ownedNum(PropsConst.BASE_ID_DEVOTE_SCORE);
  }

  private showCups(): void {
    for (const { goods, box } of this.cups) {
      const owned = PropsCtrl.getInstance().findGoodsNum(goods);
      // A count of 0 becomes an empty text, which leaves the place to the button.
      box.countLab.text = owned || '';
      box.addBtn.visible = !owned;
    }
  }

  // ---- Feeding

  /** One cup; false when it takes no more of these. */
  private feed({ goods, kind, ...limit }: (typeof CUPS)[number]): boolean {
    const { beast } = this.model;
    if (!beast) return false;
    // The limit is checked against the beast's last known state: at 10 given of 10 the cup is
    // refused. A missing configuration counts as limit 0 and refuses as well. Gold has no 'most'
    // in its entry and skips the check.
    if ('most' in limit && beast[limit.given] >= (this.model.getActivityConfigById()?.[limit.most] ?? 0)) {
      ViewMgr.getInstance().showTips(`${PropsCtrl.getInstance().getItemDataConfigByBaseId(goods)?.name}已达捐献上限`);
      return false;
    }
    // One cup goes out for each call, named by its kind and not by its goods id. The count on the
    // page is not lowered here; showCups reads it again after the answer.
    this.ctrl.send19062(kind, 1);
    return true;
  }

  private fed({ res, score }: Received<19062>): void {
    // A refusal releases every cup, since the answer is not matched to the one being held.
    // Otherwise score is what this feeding won: 120 shown and 10 received gives 130.
    if (isRefusal(19062, res)) for (const { box } of this.cups) box.letGo();
    else this.showScore(this.score + score);
    this.showCups();
  }

  private showScore(score: number): void {
    this.score = score;
    this.myScoreLab.text = `我的积分：${score}`;
  }

  private showRanking({ type, list, self_val1 }: Received<15001>): void {
    // The event is raised for other rankings too, so those are passed over before the score or the
    // timer is touched.
    if (type !== RankType.propitious) return;
    // The ranking brings the total itself and replaces the sum that fed has kept up since the last
    // answer.
    this.showScore(Number(self_val1));
    const places = this.infoGroup.children.slice(0, BEST);
    places.forEach((place, i) => {
      // Places are found by rank and not by position in the list, so its order does not matter. A
      // rank nobody holds gets an empty text, which also wipes an earlier name.
      const best = list.find(({ rank }) => rank === i + 1);
      Object.assign(place, { text: best ? `${i + 1}  ${best.name}  ${best.val1}` : '' });
    });
    // The previous timer is stopped before a new one is started; otherwise every answer would add
    // another and the requests would multiply.
    this.stop(this.timer);
    this.timer = this.every(ASK_AGAIN, this.ask);
  }

  // ---- Its lucky bag

  private showBag(): void {
    // With no bag known the status is undefined and both times are 0: no dot, no text and no
    // countdown.
    const { gift_status, gift_next_time = 0, gift_end_time = 0 } = this.model.bag ?? {};
    const isOpen = gift_status === EBag.open;
    // Runs when the countdown ends and turns the display round without waiting for a message: a
    // closed bag then reads as open and gets its dot, an open one loses both.
    const opened = () => {
      this.activityTimeLab.text = isOpen ? '' : '开启中';
      this.redImg2.visible = !isOpen;
    };
    this.redImg2.visible = isOpen;
    this.activityTimeLab.text = isOpen ? '开启中' : '';
    // A closed bag counts to its next opening. An open one counts to its end only when no next
    // time is given; with one, the value is 0 and no countdown starts.
    const until = isOpen ? (gift_next_time ? 0 : gift_end_time) : gift_next_time;
    // Halted even when no new run follows, so that a countdown from an earlier state does not go
    // on.
    this.activityTimeLab.halt();
    if (until) this.activityTimeLab.run(until - NetMgr.getInstance().getTime(), opened);
  }
}
