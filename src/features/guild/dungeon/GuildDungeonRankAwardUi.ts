import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, list, scroller } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { skinned } from '../../../engine/ui/skin';
import { rewardsIn } from '../../../player/items/RewardVo';
import { places, rewardRow } from '../../../player/widgets/RankReward';
import { GuildConst } from '../GuildConst';
import { GuildCtrl } from '../GuildCtrl';
import type { GuildDungeonRankAwardRow } from './guildDungeonTables';

const GuildDungeonRankAwardItemUi = rewardRow<GuildDungeonRankAwardRow>(({ min, max, award }) => ({
  rank: places(min, max, '~'),
  rewards: rewardsIn(award),
}));

const GuildDungeonRankAwardSkin = group({}, [
  group({ id: 'group', width: 680, height: 970, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('排名奖励'),
    scroller({ id: 'content', x: 24, width: 632, top: 100, bottom: 30 }, [
      list({ id: 'guildList', itemRenderer: GuildDungeonRankAwardItemUi, layout: { gap: 4 } }),
    ]),
  ]),
]);

/** What the places in a chapter's ranking bring once its boss has fallen. */
export class GuildDungeonRankAwardUi extends skinned(dialog(GuildCtrl), GuildDungeonRankAwardSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GuildConst.INIT_GUILD_DUNGEON_AWARD_INFO, (chapter) =>
      this.guildList.show(GuildCtrl.getInstance().dungeon.getDungeonRankAwardConfig(chapter)),
    );
  }
}
