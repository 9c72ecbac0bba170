import { buttonLooks } from '../../../core/kit/buttonLooks';
import { group, image, jadeButton, label } from '../../../core/kit/elements';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { column, row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { rewardsIn } from '../../../player/items/RewardVo';
import { priceButton } from '../../../player/widgets/PriceButton';
import { rewardStrip } from '../../../player/widgets/RewardStrip';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import { type DungeonEntry, lackOf, refusalOf } from '../DungeonState';
import { refusing, showCost } from '../showCost';

const ROW = { width: 692, height: 146 };
/** Grades from this one on have steps. */
const WITH_STEPS = 4;
const button = { x: 494, y: 32, width: 186 };

const DungeonItemRendererSkin = group(ROW, [
  group({ id: 'itemGroup', ...ROW }, [
    image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ id: 'nanduImg', x: 18, y: 20 }),
    image({ id: 'nanduValue', x: 54, y: 94 }),
    rewardStrip({ id: 'rewardGroup', x: 92, y: 24, scale: 0.82, layout: row({ gap: 14 }) }),
    group({ x: 304, y: 0, width: 186, height: ROW.height - 6, layout: column({ gap: 4, align: 'middle', justify: 'middle' }) }, [
      image({ id: 'tuijianGroup', source: 'badge_recommended' }),
      label({ id: 'kaiqiLabel' }),
    ]),
    group({ id: 'guideGroup', ...ROW }, [
      priceButton({ id: 'tiaozhanBtn', ...button }),
      priceButton({ id: 'saodangBtn', ...button }),
      jadeButton({ id: 'weikaiqi', look: refusing(buttonLooks.jade), label: '未开启', ...button }),
    ]),
  ]),
]);

/** A stage of a daily dungeon: what it pays, how hard it is, and what the player can do there. */
export class DungeonItemRendererUi extends skinned(ItemRenderer<DungeonEntry>, DungeonItemRendererSkin) {
  constructor() {
    super();
    for (const one of [this.tiaozhanBtn, this.saodangBtn, this.weikaiqi]) {
      one.addEventListener(Touch.tap, () => this.data && DailyDungeonCtrl.getInstance().play(this.data));
    }
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { row: stage, dungeon, isPassed, isNext, isRecommended } = data;
    this.rewardGroup.show(rewardsIn(stage.award));
    this.nanduImg.source = `fb_artf_nd${stage.diff}`;
    this.nanduValue.source = stage.diff >= WITH_STEPS ? `fb_step${stage.diff_lv}` : undefined;
    this.tuijianGroup.visible = this.tuijianGroup.includeInLayout = isRecommended;
    const lack = lackOf(data);
    const isRefused = refusalOf(data) !== undefined;
    this.saodangBtn.visible = isPassed;
    this.tiaozhanBtn.visible = !isPassed && !lack;
    this.tiaozhanBtn.look = isRefused ? refusing(buttonLooks.gold) : buttonLooks.gold;
    this.saodangBtn.look = isRefused ? refusing(buttonLooks.jade) : buttonLooks.jade;
    this.weikaiqi.visible = lack !== undefined;
    this.kaiqiLabel.text = isPassed ? '已通关' : lack ? `需要${lack.level ? `${lack.level}级` : `${lack.power}战力`}` : '';
    this.kaiqiLabel.styleName = lack ? 'newfontStyle41' : 'newfontStyle14';
    showCost(this.tiaozhanBtn, isNext ? dungeon.cost : 0, '挑战');
    showCost(this.saodangBtn, dungeon.cost, '扫荡');
  }
}
