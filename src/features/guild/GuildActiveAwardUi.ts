import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, list, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { rewardsIn } from '../../player/items/RewardVo';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import type { GuildActivity } from './GuildActivity';
import { GuildCtrl } from './GuildCtrl';

const WIDTH = 640;

const GuildActiveAwardItemSkin = group({ width: WIDTH - 56, height: 124 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  label({ id: 'descLab', x: 30, y: 44 }),
  rewardStrip({ id: 'rewards', right: 24, y: 14, scale: 0.8, layout: row({ gap: 14 }) }),
]);

/** What an activity level brings. */
export class GuildActiveAwardItemUi extends skinned(ItemRenderer<GuildActivity['awards'][number]>, GuildActiveAwardItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.descLab.runs = HtmlUtil.parser(`活跃达到<font color=#b32a1e> ${this.data.lev} </font>级领取`);
    this.rewards.show(rewardsIn(this.data.award));
  }
}

const GuildActiveAwardSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 860, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('奖励预览'),
    scroller({ id: 'content', x: 28, width: WIDTH - 56, top: 100, bottom: 34 }, [
      list({ id: 'guildList', itemRenderer: GuildActiveAwardItemUi, layout: { gap: 4 } }),
    ]),
  ]),
]);

/** The rewards of all activity levels. */
export class GuildActiveAwardUi extends skinned(dialog(GuildCtrl), GuildActiveAwardSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.guildList.show(GuildCtrl.getInstance().activity.awards);
  }
}
