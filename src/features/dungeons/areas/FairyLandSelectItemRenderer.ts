import { buttonLooks } from '../../../core/kit/buttonLooks';
import { group, image, label } from '../../../core/kit/elements';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { type RewardVo, rewardsIn } from '../../../player/items/RewardVo';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { priceButton } from '../../../player/widgets/PriceButton';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { DungeonEntry } from '../DungeonState';
import type { DungeonBaseConfig } from '../dungeonTables';
import { demandText } from '../SecretAreas';
import { refusing, showCost } from '../showCost';

export const ROW = { width: 692, height: 179 };
const CELL = { x: 22, y: 66, step: 100, scale: 0.82 };
const cell = (i: number) => ({ x: CELL.x + i * CELL.step, y: CELL.y, scale: CELL.scale });
const STYLES = { won: 'newfontStyle45', open: 'newfontStyle80', closed: 'newfontStyle41' };

const FairyLandSelectItemRendererSkin = group(ROW, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'nameLab', styleName: 'name', x: 24, y: 18 }),
  label({ id: 'bossLab', styleName: 'bodySmall', x: 236, y: 22 }),
  goodsCell({ id: 'item0', ...cell(0) }),
  goodsCell({ id: 'item1', ...cell(1) }),
  goodsCell({ id: 'item2', ...cell(2) }),
  goodsCell({ id: 'item3', ...cell(3) }),
  image({ id: 'tagImg0', source: 'jz_tag_chance', ...cell(0) }),
  image({ id: 'tagImg1', source: 'jz_tag_chance', ...cell(1) }),
  image({ id: 'tagImg2', source: 'sash_first', ...cell(2) }),
  image({ id: 'tagImg3', source: 'sash_first', ...cell(3) }),
  label({ id: 'descLab', align: 'center', right: 12, y: 44, width: 220 }),
  priceButton({ id: 'btn', right: 22, y: 78, width: 196 }),
]);

/** What the first clear brings altogether. */
function firstRewards({ first_award, award }: DungeonBaseConfig): RewardVo[] {
  const always = rewardsIn(award);
  return rewardsIn(first_award).flatMap((first) => {
    const more = always.find(({ base_id }) => base_id === first.base_id);
    return more ? { ...first, quantity: first.quantity + more.quantity } : [];
  });
}

/** A stage of a secret area: what it asks of the team, what it brings, and the one thing to be done there now. */
export class FairyLandSelectItemRenderer extends skinned(ItemRenderer<DungeonEntry>, FairyLandSelectItemRendererSkin) {
  private readonly slots = [this.item0, this.item1, this.item2, this.item3].map((one) => new ItemSlot(one));
  private readonly tags = [this.tagImg0, this.tagImg1, this.tagImg2, this.tagImg3];

  constructor() {
    super();
    this.btn.addEventListener(Touch.tap, () => this.data && DailyDungeonCtrl.getInstance().areas.play(this.data.row.id));
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { row: stage, dungeon, isPassed, isNext } = data;
    const isClosed = !isPassed && !isNext;
    this.nameLab.text = stage.name;
    this.bossLab.text = `推荐战力:  ${stage.fc}`;
    this.descLab.text = isPassed ? '已通关' : isClosed ? '未开启' : demandText(stage);
    this.descLab.styleName = STYLES[isPassed ? 'won' : isClosed ? 'closed' : 'open'];
    this.btn.enabled = !isClosed;
    const look = isPassed ? buttonLooks.jade : buttonLooks.gold;
    this.btn.look = isClosed || dungeon.isUsedUp ? refusing(look) : look;
    if (isClosed) this.btn.showWords('未开启');
    else showCost(this.btn, dungeon.cost, isPassed ? '扫荡' : '挑战');

    const rare = rewardsIn(isPassed ? stage.show_award : stage.first_show_award);
    const shown = [...rare, ...(isPassed ? rewardsIn(stage.award) : firstRewards(stage))];
    this.slots.forEach((slot, i) => slot.updateData(shown[i]));
    this.tags.forEach((tag, i) => (tag.visible = i < shown.length && (i < 2 || !isPassed)));
  }
}
