import { FightCtrl } from '../../battle/FightCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { daysUntilDay, eveningIn } from './contest';
import { ContestCtrl } from './ContestCtrl';
import { EContestStatus } from './WarlordsConst';
import { warlordsKfContest } from './warlordsKfContest';
import { EVote, WarlordsKfConst } from './WarlordsKfConst';
import { WarlordsKfModel } from './WarlordsKfModel';
import type { ContestStatusData } from './warlordsMessages';

const CAPTIONS: Readonly<Record<number, string>> = {
  [EContestStatus.running]: '逐鹿中',
  [EContestStatus.ended]: '冠军之路',
  [EContestStatus.waiting]: '可竞猜',
};
const LISTS = [14285, 14286, 14287] as const;

/** The tournament of several servers: as the server's own, and before it everybody votes. */
export class WarlordsKfCtrl extends ContestCtrl {
  constructor() {
    super(warlordsKfContest, new WarlordsKfModel());
  }

  override getCurlModel(): WarlordsKfModel {
    return this.m_curModel as WarlordsKfModel;
  }

  override registerNetListener(): void {
    super.registerNetListener();
    const model = this.getCurlModel();
    this.onMessage(14285, (votes) => {
      model.champions = votes;
      model.votesChanged(EVote.champion);
    });
    this.onMessage(14286, (votes) => {
      model.firstServers = votes;
      model.votesChanged(EVote.firstServer);
    });
    this.onMessage(14287, (votes) => {
      model.lastServers = votes;
      model.votesChanged(EVote.lastServer);
    });
    this.onMessage(14288, ({ list }) => this.sendEvent(WarlordsKfConst.UPDATE_RANKS_EVT, list));
    this.onReply(14289, ({ role_id }) => model.voteFor(role_id));
    this.onReply(14290, ({ zone_aid }) => model.voteServer(EVote.firstServer, zone_aid));
    this.onReply(14291, ({ zone_aid }) => model.voteServer(EVote.lastServer, zone_aid));
    // A fight that can be shown comes by itself.
    this.onReply(14292);
    this.onMessage(14293, ({ list }) => this.sendEvent(WarlordsKfConst.UPDATE_SCORES_EVT, list));
  }

  protected override showIcon({ status }: ContestStatusData): void {
    const town = CityCtrl.getInstance();
    const { icon } = this.contest;
    if (status === EContestStatus.none) town.delAcivityBtn(icon);
    else if (status in CAPTIONS) {
      town.addAcivityBtn(icon);
      town.setActivyBtnDesc(icon, CAPTIONS[status], 'warlords');
      if (status === EContestStatus.waiting) for (const vote of LISTS.keys()) this.askVotes(vote);
    } else if (status === EContestStatus.far) {
      const now = NetMgr.getInstance().getTime();
      town.addAcivityBtn(icon);
      town.setAcivityBtnTime(icon, eveningIn(now, daysUntilDay(this.contest, now)));
    }
  }

  // ---- Questions and wishes

  askVotes(vote: EVote): void {
    NetMgr.getInstance().sendMsg(LISTS[vote], {});
  }

  askRanks(): void {
    NetMgr.getInstance().sendMsg(14288, {});
  }

  askScores(): void {
    NetMgr.getInstance().sendMsg(14293, {});
  }

  voteFor(champion: int64): void {
    NetMgr.getInstance().sendOnce(14289, { role_id: champion });
  }

  voteServer(vote: EVote.firstServer | EVote.lastServer, zone_aid: number): void {
    NetMgr.getInstance().sendOnce(vote === EVote.firstServer ? 14290 : 14291, { zone_aid });
  }

  override lookGame(record_id: int64): void {
    if (!FightCtrl.getInstance().isReadyOrSaysSo('战斗中无法查看录像')) return;
    MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    NetMgr.getInstance().sendMsg(14292, { record_id });
  }

  // ---- Windows

  openWarlordsGuessMainUi(): void {
    this.openUnasked(ViewConst.warlordsKfGuessMainUi);
  }

  openWarlordsKfRankView(): void {
    this.openUnasked(ViewConst.rankWarlordsKfUi);
  }
}
