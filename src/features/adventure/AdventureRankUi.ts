import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import type { Received } from '../../net/received';
import { rankedPlayer, rankRow } from '../../player/widgets/RankedPlayer';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';

const value = (layer: number, slabs: number): string => `层数：${layer}\n探索：${slabs}`;

const AdventureRankItemRenderer = rankRow<Received<15001>['list'][number]>((player) => ({
  ...player,
  value: value(player.val1.dataNum, player.val2),
}));

const AdventureRankUiSkin = group({}, [
  group({ id: 'group', width: 680, height: 940, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('皇陵排行'),
    scroller({ id: 'itemScroll', x: 24, width: 632, top: 100, bottom: 158 }, [
      list({ id: 'itemArrayList', itemRenderer: AdventureRankItemRenderer, layout: { gap: 8 } }),
    ]),
    label({ id: 'noneLab', styleName: 'body', text: '本轮还没有人进入皇陵', horizontalCenter: 0, y: 400, visible: false }),
    rankedPlayer({ id: 'myItem', isOwn: true, x: 24, bottom: 30 }),
  ]),
]);

/** Who has come deepest in this round. */
export class AdventureRankUi extends skinned(DialogUi, AdventureRankUiSkin) {
  constructor() {
    super(AdventureCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.myItem.showOwn(0, value(0, 0));
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_RANK_DATA, this.show, this);
  }

  private show({ list: ranked, self_rank, self_val1, self_val2 }: Received<15001>): void {
    this.itemArrayList.show([...ranked].sort((a, b) => a.rank - b.rank));
    this.noneLab.visible = !ranked.length;
    this.myItem.showOwn(self_rank, value(self_val1.dataNum, self_val2));
  }
}
