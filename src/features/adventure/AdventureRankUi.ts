import type { Received } from '../../net/received';
import { rankingDialog } from '../../player/widgets/rankingDialog';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';

const value = (layer: number, slabs: number): string => `层数：${layer}\n探索度：${slabs}`;

/** Who has come deepest in this round. */
export class AdventureRankUi extends rankingDialog('皇陵排行', '本轮还没有人进入皇陵') {
  constructor() {
    super(AdventureCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.own.showOwn(0, value(0, 0));
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_RANK_DATA, this.show, this);
  }

  private show({ list, self_rank, self_val1, self_val2 }: Received<15001>): void {
    const players = list.map((player) => ({ ...player, value: value(player.val1.dataNum, player.val2) }));
    this.showRanking(players, self_rank, value(self_val1.dataNum, self_val2));
  }
}
