import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { boxGoods } from '../../player/rewards/boxGoods';
import { EHgRedType, HangupConst } from './HangupConst';
import type { HangupCtrl } from './HangupCtrl';
import type { HgBossAwardEntry } from './hangupRecords';

/** What the player is given once for certain cities. */
export class BossAwards {
  private readonly m_gainStageIdGroup = new Set<number>();
  private readonly m_ungainStageIdGroup = new Set<number>();

  constructor(private readonly campaign: HangupCtrl) {}

  clear(): void {
    this.m_gainStageIdGroup.clear();
    this.m_ungainStageIdGroup.clear();
  }

  private get rows() {
    return this.campaign.getCurlModel().getBossAwardData();
  }

  /** The server has told which awards were claimed. */
  update({ reward_ids, cur_id, need_to_active, pass_all }: Received<14101>): void {
    // The answer to a claim may have been lost with the connection.
    for (const { id } of reward_ids) this.claimed(id);
    const passed = need_to_active || pass_all ? cur_id : cur_id - 1;
    for (const { stage_id } of this.rows) {
      if (stage_id <= passed && !this.m_gainStageIdGroup.has(stage_id)) this.m_ungainStageIdGroup.add(stage_id);
    }
    this.refresh();
  }

  private claimed(id: number): void {
    this.m_gainStageIdGroup.add(id);
    if (this.m_ungainStageIdGroup.delete(id)) this.campaign.sendEvent(HangupConst.UPDATE_BOSS_ITEM_STATUS_EVT, id);
  }

  private refresh(): void {
    this.updateBossAwardRedpoint();
    this.updateStageAward();
  }

  recvStageAwardList({ guard_ids }: Received<14107>): void {
    for (const { id } of guard_ids) this.m_ungainStageIdGroup.add(id);
    if (guard_ids.length) this.refresh();
  }

  updateBossAwardRedpoint(): void {
    const isRed = this.m_ungainStageIdGroup.size > 0;
    this.campaign.sendEvent(HangupConst.UPDATE_BOSS_RED_POINT_EVT, isRed);
    this.campaign.setHgRedVisible(EHgRedType.bossAward, isRed);
  }

  /** The next one, on the idle screen. */
  updateStageAward(): void {
    const { campaign } = this;
    if (!campaign.record) return;
    if (campaign.record.pass_all) {
      campaign.sendEvent(HangupConst.STAGE_AWARD_VISIBLE_EVT, false);
      return;
    }
    const canClaim = (stageId: number) => this.m_ungainStageIdGroup.has(stageId);
    const next = this.rows.find(
      ({ stage_id, show_sign }) => show_sign === 1 && (canClaim(stage_id) || stage_id > campaign.passedCount),
    );
    const [first] = next ? boxGoods(next.reward) : [];
    if (!next || !first?.data) return;
    const isReady = canClaim(next.stage_id);
    const progress = `${isReady ? next.stage_id : campaign.passedCount}/${next.stage_id}`;
    campaign.sendEvent(HangupConst.STAGE_AWARD_VISIBLE_EVT, true);
    campaign.sendEvent(HangupConst.UPDATE_STAGE_AWARD_EVT, first.data, first.count, progress, isReady);
  }

  // ---- The list

  openBossAwardView(): void {
    ViewMgr.getInstance().showView(ViewConst.hgBossUi, ['newhangup.json'], () => this.updateBossView());
  }

  closeBossAwardView(): void {
    ViewMgr.getInstance().closeView(ViewConst.hgBossUi);
  }

  /** Those that have been claimed come last. */
  getAllBossAwards(): HgBossAwardEntry[] {
    const model = this.campaign.getCurlModel();
    const entries = this.rows.map(({ stage_id: stageId, reward }): HgBossAwardEntry => {
      const isGain = this.m_gainStageIdGroup.has(stageId);
      return {
        stageId,
        stageName: model.getStageName(stageId),
        stageContent: `（${this.campaign.passedCount}/${stageId}）`,
        itemData: boxGoods(reward),
        isPass: isGain || this.m_ungainStageIdGroup.has(stageId),
        isGain,
      };
    });
    return [...entries.filter(({ isGain }) => !isGain), ...entries.filter(({ isGain }) => isGain)];
  }

  updateBossView(): void {
    this.campaign.sendEvent(HangupConst.UPDATE_BOSS_VIEW_EVT, this.getAllBossAwards());
  }

  reqGetStageAwards(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S14104, { id });
  }

  recvGetStageAwards({ id }: Received<14104>): void {
    this.claimed(id);
    this.refresh();
  }
}
