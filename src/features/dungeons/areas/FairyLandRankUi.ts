import type { Received } from '../../../net/received';
import { rankingDialog } from '../../../player/widgets/rankingDialog';
import { RankConst, RankType } from '../../rank/RankConst';
import { RankCtrl } from '../../rank/RankCtrl';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';

const wins = (count: number): string => `通关次数：${count}`;

/** Who has won most stages of the secret areas this week. */
export class FairyLandRankUi extends rankingDialog('秘境排行', '本周还没有人通关秘境') {
  constructor() {
    super(DailyDungeonCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.own.showOwn(0, wins(0));
    this.hear(RankCtrl.getInstance(), RankConst.SCMD_15001_HANDLER, this.show);
  }

  private show({ type, list, self_rank, self_val1 }: Received<15001>): void {
    if (type !== RankType.fairyland) return;
    const players = list.map((player) => ({ ...player, value: wins(player.val1.dataNum) }));
    this.showRanking(players, self_rank, wins(self_val1.dataNum));
  }
}
