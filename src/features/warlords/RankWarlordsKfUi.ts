import { RoleCtrl } from '../../player/role/RoleCtrl';
import { rankingDialog } from '../../player/widgets/rankingDialog';
import { playerName } from './ContestModel';
import { WarlordsKfConst } from './WarlordsKfConst';
import { WarlordsKfCtrl } from './WarlordsKfCtrl';
import type { WarlordsKfRankEntry } from './warlordsKfMessages';

const powerWords = (power = 0): string => `战力：${power}`;

/** How everybody did who came from the servers. */
export class RankWarlordsKfUi extends rankingDialog('跨服排行', '暂时无人上榜') {
  private readonly ctrl = WarlordsKfCtrl.getInstance();

  constructor() {
    super(WarlordsKfCtrl.getInstance());
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.own.showOwn(0, powerWords(RoleCtrl.getInstance().getRoleInfo()?.fc));
    this.addDataEventListener(WarlordsKfConst.UPDATE_RANKS_EVT, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askRanks();
  }

  private show(ranked: readonly WarlordsKfRankEntry[]): void {
    const { rid, fc } = RoleCtrl.getInstance().getRoleInfo() ?? {};
    const players = ranked.map((player) => ({
      ...player,
      rank: player.pos,
      name: playerName(player),
      value: powerWords(player.fc),
    }));
    this.showRanking(players, players.find(({ role_id }) => rid?.isEqual(role_id))?.rank ?? 0, powerWords(fc));
  }
}
