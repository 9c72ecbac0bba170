import { heroesByPlace } from '../../battle/formation/heroesByPlace';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import type { int64 } from '../../net/int64';
import type { Received } from '../../net/received';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { EActivityId } from '../../player/main/NCityConst';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import type { Contest } from './contest';
import { type ContestSideData, EBattleStatus, EContestStatus, tabType, WarlordsConst } from './WarlordsConst';
import type { ContestSideEntry, ContestStatusData } from './warlordsMessages';
import type { ContestAwardRow } from './warlordsTables';

export const playerName = ({ name, zone_id }: { name: string; zone_id?: number }): string =>
  zone_id ? `【S${zone_id}】${name}` : name;

function sideOf(side: ContestSideEntry): ContestSideData {
  const { role_id, lev, fc, win, looks, pos_list, hero_list } = side;
  const heroes = heroesByPlace(pos_list, hero_list).map((hero) => hero && HeroCtrl.getInstance().get20001Data(hero));
  return { role_id, name: playerName(side), lev, fc, win, looks, heroes };
}

/** What is known of a tournament. */
export class ContestModel extends ModelBase {
  /** The page on which its window opens. */
  select_tab_index = tabType.tabIndex_1;
  /** Bets are taken, and the player hasn't bet yet. */
  red_status = false;
  status: ContestStatusData | undefined;
  match: Received<14242 | 14272> | undefined;
  guess: Received<14243 | 14273> | undefined;
  top: Received<14246 | 14276> | undefined;
  end: Received<14251 | 14281> | undefined;

  constructor(private readonly contest: Pick<Contest, 'table'> & { icon: EActivityId }) {
    super();
  }

  clear(): void {
    this.select_tab_index = tabType.tabIndex_1;
    this.status = this.match = this.guess = this.top = this.end = undefined;
  }

  get isRunning(): boolean {
    return this.status?.status === EContestStatus.running;
  }

  /** Today's; the next one is days away. */
  get isOver(): boolean {
    return this.status?.status === EContestStatus.ended;
  }

  /** Only before a match's first game. */
  get takesBets(): boolean {
    return this.isRunning && this.status!.battle_status === EBattleStatus.before && this.status!.battle_loop === 1;
  }

  // ---- What the ranks bring

  getRankAwardList(): readonly ContestAwardRow[] {
    const rows = ResMgr.getInstance().getTable(this.contest.table)?.['2'] ?? {};
    return Object.values(rows).sort((a, b) => a.id - b.id);
  }

  getRankAawardConfigByRank(rank: number): ContestAwardRow | undefined {
    return this.getRankAwardList().find(({ low, up }) => low <= rank && rank <= up);
  }

  // ---- What the server has said

  setStatus(status: ContestStatusData): void {
    this.status = status;
    if (this.isOver) this.match = this.guess = undefined;
    this.checkRed();
    this.sendEvent(WarlordsConst.UPDATE_STATUS_EVT);
  }

  /** One that comes unasked while another is known may bring a new game to watch. */
  setMatch(match: Received<14242 | 14272>): void {
    this.play(WarlordsConst.PLAY_MY_CONTEST_RECORD, this.match?.record_id, match.record_id);
    this.match = match;
    this.sendEvent(WarlordsConst.UPDATE_MATCH_EVT, match.list.map(sideOf));
  }

  setGuess(guess: Received<14243 | 14273>): void {
    this.play(WarlordsConst.PLAY_GUESS_RECORD, this.guess?.record_id, guess.record_id);
    this.guess = guess;
    this.checkRed();
    this.sendEvent(WarlordsConst.UPDATE_GUESS_EVT, guess.list.map(sideOf));
  }

  setGuessSides(list: ContestSideEntry[]): void {
    if (this.guess) this.setGuess({ ...this.guess, list });
  }

  private play(event: typeof WarlordsConst.PLAY_GUESS_RECORD, known: int64 | undefined, record: int64): void {
    if (known && record.dataNum && !known.isEqual(record)) this.sendEvent(event, record);
  }

  setBet(coins: number, on: int64): void {
    if (!this.guess) return;
    Object.assign(this.guess, { guess_coin: coins, guess_tar_id: on });
    this.checkRed();
    this.sendEvent(WarlordsConst.UPDATE_BET_EVT);
  }

  setTop(top: Received<14246 | 14276>): void {
    this.top = top;
    this.sendEvent(WarlordsConst.UPDATE_TOP_EVT);
  }

  like(place: number): void {
    const liked = this.top?.top_list.find(({ pos }) => pos === place);
    if (!liked) return;
    liked.worship++;
    liked.is_worship = 1;
    this.sendEvent(WarlordsConst.UPDATE_LIKES_EVT);
  }

  // ---- The red dot

  private checkRed(): void {
    const { list, guess_tar_id } = this.guess ?? {};
    this.updateRedStatus(this.takesBets && list?.length === 2 && guess_tar_id?.dataNum === 0);
  }

  updateRedStatus(isRed: boolean): void {
    this.red_status = isRed;
    this.showRed(isRed);
  }

  /** On the town's icon, and in the window. */
  protected showRed(isRed: boolean): void {
    CityCtrl.getInstance().setAcivityBtnRed(this.contest.icon, isRed);
    this.sendEvent(WarlordsConst.UPDATE_WARLORDS_RED_EVT);
  }
}
