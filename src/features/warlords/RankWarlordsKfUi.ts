import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { rankedPlayer, rankRow } from '../../player/widgets/RankedPlayer';
import { playerName } from './ContestModel';
import { WarlordsKfConst } from './WarlordsKfConst';
import { WarlordsKfCtrl } from './WarlordsKfCtrl';
import type { WarlordsKfRankEntry } from './warlordsKfMessages';

const powerWords = (power: number): string => `战力：${power}`;

const RankWarlordsKfItemUi = rankRow<WarlordsKfRankEntry>((player) => ({
  ...player,
  rank: player.pos,
  name: playerName(player),
  value: powerWords(player.fc),
}));

const RankWarlordsKfViewSkin = group({}, [
  group({ id: 'group', width: 680, height: 940, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('跨服排行'),
    scroller({ id: 'content', x: 24, width: 632, top: 100, bottom: 158 }, [
      list({ id: 'list', itemRenderer: RankWarlordsKfItemUi, layout: { gap: 8 } }),
    ]),
    label({ id: 'noneLab', styleName: 'body', text: '暂时无人上榜', horizontalCenter: 0, y: 400, visible: false }),
    rankedPlayer({ id: 'own', isOwn: true, x: 24, bottom: 30 }),
  ]),
]);

/** How everybody did who came from the servers. */
export class RankWarlordsKfUi extends skinned(DialogUi, RankWarlordsKfViewSkin) {
  private readonly ctrl = WarlordsKfCtrl.getInstance();

  constructor() {
    super(WarlordsKfCtrl.getInstance());
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showOwn(0);
    this.addDataEventListener(WarlordsKfConst.UPDATE_RANKS_EVT, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askRanks();
  }

  private showOwn(rank: number): void {
    this.own.showOwn(rank, powerWords(RoleCtrl.getInstance().getRoleInfo()?.fc ?? 0));
  }

  private show(ranked: readonly WarlordsKfRankEntry[]): void {
    const own = RoleCtrl.getInstance().getRoleInfo()?.rid;
    this.showOwn(ranked.find(({ role_id }) => own?.isEqual(role_id))?.pos ?? 0);
    this.list.show([...ranked].sort((a, b) => a.pos - b.pos));
    this.noneLab.visible = !ranked.length;
  }
}
