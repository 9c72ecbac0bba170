import { FightCtrl } from '../../battle/FightCtrl';
import { embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { clientTables } from '../../core/clientTables';
import { CtrlBase } from '../../core/CtrlBase';
import { ARENA } from '../../core/kit/scenery';
import { ETurn } from '../../core/views/Turns';
import { ViewMgr } from '../../core/views/ViewMgr';
import { escapeMarkup } from '../../engine/text/markup';
import { clock } from '../../engine/time/clock';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { EPlayerType } from '../../world/EntityConst';
import type { Contest } from './contest';
import type { ContestModel } from './ContestModel';
import { EContestStatus, tabType, WarlordsConst } from './WarlordsConst';
import type { ContestBracketEntry, ContestStatusData } from './warlordsMessages';

const PICTURES = [
  'warlords.json',
  'formation.json',
  ...ARENA,
  'warlords/zy_bg_wzdt.jpg',
  'warlords/zy_bg_wzdt_shang.png',
  'warlords/zy_bg_wzdt_xia.png',
];
const GUESS_COIN = 1_000_170;
/** A tournament is announced so many milliseconds before it begins. */
const MINUTE = 60_000;

/** A tournament: asks how it stands, places bets and orders, and opens its windows. */
export abstract class ContestCtrl extends CtrlBase<ContestModel> {
  /** When the player has moved his heroes last. */
  private orderedAt = -Infinity;

  constructor(
    readonly contest: Contest,
    protected override m_curModel: ContestModel,
  ) {
    super();
  }

  override registerNetListener(): void {
    const { ids } = this.contest;
    const model = this.getCurlModel();
    this.onMessage(ids.soon, this.openWarlordsStartTipsUi);
    this.onMessage(ids.status, (status) => {
      this.showIcon(status);
      model.setStatus(status);
    });
    // An answer to what was asked before the heroes have moved shows them as they stood.
    this.onMessage(ids.match, (match) => {
      if (NetMgr.getInstance().askedAt < this.orderedAt) this.askMatch();
      else model.setMatch(match);
    });
    this.onMessage(ids.guess, (guess) => model.setGuess(guess));
    this.onMessage(ids.guessSides, ({ list }) => model.setGuessSides(list));
    this.onMessage(ids.bracket, ({ list }) => this.sendEvent(WarlordsConst.UPDATE_BRACKET_EVT, list));
    this.onReply(ids.bet, ({ guess_coin, id }) => {
      // Also one that was opened since: there is one bet on each match.
      ViewMgr.getInstance().closeView(this.contest.views.bet);
      model.setBet(guess_coin, id);
    });
    this.onMessage(ids.top, (top) => model.setTop(top));
    this.onReply(ids.like, ({ pos }) => model.like(pos));
    // The last question is about the match that is shown.
    this.onMessage(ids.games, ({ his_list }) => {
      if (!NetMgr.getInstance().isAsked(ids.games)) this.sendEvent(WarlordsConst.UPDATE_GAMES_EVT, his_list);
    });
    this.onMessage(ids.result, ({ rank, join, win }) => this.sendEvent(WarlordsConst.UPDATE_RESULT_EVT, rank, join, win));
    this.onMessage(ids.end, (end) => {
      model.end = end;
      this.openWarlordsEndTipsUi();
    });
    this.onMessage(ids.coins, ({ coin }) => BackpackCtrl.getInstance().tellOfRewards([{ base_id: GUESS_COIN, num: coin }]));
    this.onMessage(ids.order, ({ msg }) => ViewMgr.getInstance().showTips(msg));
  }

  override reqDataBeforeEnter(): void {
    this.askStatus();
  }

  override clearCtrlState(): void {
    this.getCurlModel().clear();
  }

  protected showIcon({ status, end_time }: ContestStatusData): void {
    const town = CityCtrl.getInstance();
    const { icon } = this.contest;
    if (status !== EContestStatus.running && status !== EContestStatus.waiting) {
      town.delAcivityBtn(icon);
      return;
    }
    town.addAcivityBtn(icon);
    if (status === EContestStatus.running) town.setActivyBtnDesc(icon, '开启中', 'warlords');
    else town.setAcivityBtnTime(icon, end_time, 'warlords');
  }

  // ---- Questions and wishes

  askStatus(): void {
    NetMgr.getInstance().sendMsg(this.contest.ids.status, {});
  }

  /** The answer is no news: nothing is played by itself. */
  askMatch(): void {
    this.getCurlModel().match = undefined;
    NetMgr.getInstance().sendMsg(this.contest.ids.match, {});
  }

  askGuess(): void {
    this.getCurlModel().guess = undefined;
    NetMgr.getInstance().sendMsg(this.contest.ids.guess, {});
  }

  askBracket(): void {
    NetMgr.getInstance().sendMsg(this.contest.ids.bracket, {});
  }

  askTop(): void {
    NetMgr.getInstance().sendMsg(this.contest.ids.top, {});
  }

  askResult(): void {
    NetMgr.getInstance().sendMsg(this.contest.ids.result, {});
  }

  bet(id: int64, num: number): void {
    NetMgr.getInstance().sendOnce(this.contest.ids.bet, { id, num });
  }

  like(pos: number): void {
    NetMgr.getInstance().sendOnce(this.contest.ids.like, { pos });
  }

  /** Of the player's heroes in his match. */
  order(list: { pos: number; id: number }[]): void {
    this.orderedAt = clock();
    NetMgr.getInstance().sendMsg(this.contest.ids.order, { list });
  }

  /** Shows a game of the tournament again. */
  lookGame(record: int64): void {
    FightCtrl.getInstance().lookRecord(record);
  }

  // ---- Windows

  /** Whoever comes while it runs sees his own match first. */
  openWarlordsMainUi(tab = tabType.tabIndex_1): void {
    const model = this.getCurlModel();
    model.select_tab_index = tab === tabType.tabIndex_1 && model.isRunning ? tabType.tabIndex_2 : tab;
    ViewMgr.getInstance().showView(this.contest.views.main, PICTURES);
  }

  openWarlordsContestSelectUi(side: 0 | 1): void {
    this.openWith(this.contest.views.bet, WarlordsConst.INIT_GUESS_SELECT_EVT, side);
  }

  openWarlordsAwardRankUi(): void {
    ViewMgr.getInstance().showView(this.contest.views.awards);
  }

  /** The games of a match, by the places of both players in the bracket. */
  openWarlordsContestVedioUi(pair: readonly ContestBracketEntry[]): void {
    const [{ stage, id: role_id }] = pair;
    this.openWith(this.contest.views.games, WarlordsConst.INIT_VEDIO_INFO_EVT, pair);
    NetMgr.getInstance().sendMsg(this.contest.ids.games, { stage, role_id });
  }

  openWarlordsLatelyInfoUi(): void {
    this.openUnasked(this.contest.views.result);
  }

  openWarlordsStartTipsUi(): void {
    const begins = clock() + MINUTE;
    this.tellInTurn(() => clock() < begins && this.openUnasked(this.contest.views.start));
  }

  openWarlordsEndTipsUi(): void {
    this.tellInTurn(() => this.openUnasked(this.contest.views.end));
  }

  /** Who is being led hears nothing of it, not even later. */
  private tellInTurn(tell: () => void): void {
    if (!clientTables().isGuiding()) ViewMgr.getInstance().turns.take(ETurn.news, this, tell);
  }

  /** A tutorial isn't disturbed. */
  protected openUnasked(view: string): void {
    if (!clientTables().isGuiding()) ViewMgr.getInstance().showView(view);
  }

  showRules(): void {
    TipsCtrl.getInstance().showRules(this.contest.rules);
  }

  openTeam(): void {
    if (this.getCurlModel().isRunning) ViewMgr.getInstance().showTips('活动期间无法布阵');
    else EmbattleCtrl.getInstance().openEmbattle(embattleType.warlords);
  }

  /** From a notice, or from a fight back to the page on which it began. */
  enterFromTown(tab?: tabType): void {
    MainCtrl.getInstance().selectMainFunc(funcGroup.city);
    this.openWarlordsMainUi(tab);
  }

  /** A game has been shown. The page to which the player comes back may have the next match already. */
  endFight(): void {
    const { record } = FightCtrl.getInstance();
    const winner = record?.role_list.find(({ group }) => (group === EPlayerType.attack) === (record.result === 1));
    if (winner) ViewMgr.getInstance().showTips(`${escapeMarkup(winner.name)}获胜`);
    if (MainCtrl.getInstance().isCurFunc(funcGroup.fight)) this.enterFromTown(this.getCurlModel().select_tab_index);
    MainCtrl.getInstance().setMainUpVisible(true);
  }
}
