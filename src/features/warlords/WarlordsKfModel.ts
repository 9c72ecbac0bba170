import { RedCtrl } from '../../core/RedCtrl';
import type { int64 } from '../../net/int64';
import type { Received } from '../../net/received';
import { NCityConst } from '../../player/main/NCityConst';
import { ContestModel } from './ContestModel';
import { EContestStatus } from './WarlordsConst';
import { warlordsKfContest } from './warlordsKfContest';
import { EVote, WarlordsKfConst } from './WarlordsKfConst';

/** What is known of the tournament of several servers, and of the votes before it. */
export class WarlordsKfModel extends ContestModel {
  champions: Received<14285> | undefined;
  firstServers: Received<14286> | undefined;
  lastServers: Received<14287> | undefined;

  constructor() {
    super(warlordsKfContest);
  }

  /** By what is guessed: the vote is open, and the player hasn't voted. */
  get support_red_status(): readonly boolean[] {
    return [EVote.champion, EVote.firstServer, EVote.lastServer].map(
      (vote) => this.takesVotes && this.listOf(vote)?.has_vote === 0,
    );
  }

  getActivityBtnRed(): boolean {
    return this.red_status || this.support_red_status.includes(true);
  }

  private listOf(vote: EVote) {
    return [this.champions, this.firstServers, this.lastServers][vote];
  }

  /** Until the tournament begins. */
  get takesVotes(): boolean {
    return this.status?.status === EContestStatus.waiting;
  }

  hasVoted(vote: EVote): boolean {
    return this.listOf(vote)?.has_vote === 1;
  }

  /** Whoever has stored a list calls this. */
  votesChanged(vote: EVote): void {
    this.sendEvent(WarlordsKfConst.UPDATE_VOTES_EVT, vote);
    this.updateActivityBtnRed();
  }

  voteFor(champion: int64): void {
    this.count(this.champions, EVote.champion, ({ role_id }) => role_id.isEqual(champion));
  }

  voteServer(vote: EVote.firstServer | EVote.lastServer, id: number): void {
    const list = vote === EVote.firstServer ? this.firstServers : this.lastServers;
    this.count(list, vote, ({ zone_aid }) => zone_aid === id);
  }

  private count<Entry extends { vote: number; is_vote: number }>(
    votes: { has_vote: number; list: Entry[] } | undefined,
    vote: EVote,
    isChosen: (entry: Entry) => boolean,
  ): void {
    if (!votes) return;
    votes.has_vote = 1;
    for (const entry of votes.list.filter(isChosen)) {
      entry.is_vote = 1;
      entry.vote++;
    }
    this.votesChanged(vote);
  }

  protected override showRed(): void {
    this.updateActivityBtnRed();
  }

  updateActivityBtnRed(): void {
    const isRed = this.getActivityBtnRed();
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + warlordsKfContest.icon, isRed);
    this.sendEvent(WarlordsKfConst.UPDATE_WARLORDS_KF_RED_EVT, isRed);
  }
}
