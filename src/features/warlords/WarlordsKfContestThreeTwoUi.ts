import { group, image, label, list } from '../../core/kit/elements';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { WarlordsContestThreeTwoUi } from './WarlordsContestThreeTwoUi';
import { WarlordsKfConst } from './WarlordsKfConst';
import { WarlordsKfCtrl } from './WarlordsKfCtrl';
import type { KfServerScoreEntry } from './warlordsKfMessages';

const LINE = { styleName: 'nameOnDark', size: 19, wraps: false } as const;

const WarlordsRankTextItemSkin = group({ width: 190, height: 26 }, [
  label({ id: 'nameLab', ...LINE, x: 0 }),
  label({ id: 'scoreLab', ...LINE, colour: '#ffd25a', right: 0 }),
]);

class WarlordsRankTextItem extends skinned(ItemRenderer<KfServerScoreEntry>, WarlordsRankTextItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.nameLab.text = `【S${this.data.zone_id}】服`;
    this.scoreLab.text = `${this.data.score}分`;
  }
}

/** Eight servers, below the way of the group's winner. */
const WarlordsKfContestThreeTwoSkin = group({}, [
  group(
    { id: 'rankGroup', horizontalCenter: 0, verticalCenter: 262, width: 230, height: 226, touchEnabled: false, visible: false },
    [
      image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      list({ id: 'scoreList', x: 20, y: 9, virtual: false, itemRenderer: WarlordsRankTextItem, layout: { gap: 0 } }),
    ],
  ),
]);

/** The last 32 of several servers, and what each server has won so far. */
export class WarlordsKfContestThreeTwoUi extends skinned(WarlordsContestThreeTwoUi, WarlordsKfContestThreeTwoSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(
      WarlordsKfConst.UPDATE_SCORES_EVT,
      (servers) => {
        this.rankGroup.visible = servers.length > 0;
        this.scoreList.show(servers);
      },
      this,
    );
  }

  protected override ask(): void {
    super.ask();
    WarlordsKfCtrl.getInstance().askScores();
  }
}
