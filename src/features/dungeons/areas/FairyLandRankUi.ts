import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../../core/kit/elements';
import { DialogUi } from '../../../core/views/DialogUi';
import { skinned } from '../../../engine/ui/skin';
import type { Received } from '../../../net/received';
import { rankedPlayer, rankRow } from '../../../player/widgets/RankedPlayer';
import { RankConst, RankType } from '../../rank/RankConst';
import { RankCtrl } from '../../rank/RankCtrl';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';

const wins = (count: number): string => `通关次数：${count}`;

const FairyLandRankItemRenderer = rankRow<Received<15001>['list'][number]>((player) => ({
  ...player,
  value: wins(player.val1.dataNum),
}));

const FairyLandRankSkin = group({}, [
  group({ id: 'group', width: 680, height: 940, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('秘境排行'),
    scroller({ id: 'itemScroll', x: 24, width: 632, top: 100, bottom: 158 }, [
      list({ id: 'itemList', itemRenderer: FairyLandRankItemRenderer, layout: { gap: 8 } }),
    ]),
    label({ id: 'noneLab', styleName: 'body', text: '本周还没有人通关秘境', horizontalCenter: 0, y: 400, visible: false }),
    rankedPlayer({ id: 'own', isOwn: true, x: 24, bottom: 30 }),
  ]),
]);

/** Who has won most stages of the secret areas this week. */
export class FairyLandRankUi extends skinned(DialogUi, FairyLandRankSkin) {
  constructor() {
    super(DailyDungeonCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.own.showOwn(0, wins(0));
    this.hear(RankCtrl.getInstance(), RankConst.SCMD_15001_HANDLER, this.show);
  }

  private show({ type, list: ranked, self_rank: rank, self_val1 }: Received<15001>): void {
    if (type !== RankType.fairyland) return;
    this.itemList.show([...ranked].sort((a, b) => a.rank - b.rank));
    this.noneLab.visible = !ranked.length;
    this.own.showOwn(rank, wins(self_val1.dataNum));
  }
}
