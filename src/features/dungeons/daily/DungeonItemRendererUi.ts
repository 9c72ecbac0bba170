import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { buttonLooks } from '../../../core/kit/buttonLooks';
import { group, image, jadeButton, label } from '../../../core/kit/elements';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { column, row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { rewardsIn } from '../../../player/items/RewardVo';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { priceButton } from '../../../player/widgets/PriceButton';
import { rewardStrip } from '../../../player/widgets/RewardStrip';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import { type DungeonEntry, needsOf } from '../DungeonState';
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

/** What is still missing for a stage; the level comes first. */
function missing(entry: DungeonEntry): string | undefined {
  const { level, power } = needsOf(entry.row);
  const { lev = 0, fc = 0 } = RoleCtrl.getInstance().getRoleInfo() ?? {};
  if (entry.isRecommended) return undefined;
  return lev < level ? `需要${level}等级` : fc < power ? `需要${power}战力` : undefined;
}

/** A stage of a daily dungeon: what it pays, how hard it is, and what the player can do there. */
export class DungeonItemRendererUi extends skinned(ItemRenderer<DungeonEntry>, DungeonItemRendererSkin) {
  constructor() {
    super();
    for (const one of [this.tiaozhanBtn, this.saodangBtn]) {
      one.addEventListener(Touch.tap, () => this.data && DailyDungeonCtrl.getInstance().play(this.data));
    }
    this.weikaiqi.addEventListener(Touch.tap, () => {
      if (this.data) GlobalCtrl.getInstance().showErrorMsg(`等级达到${needsOf(this.data.row).level}级开启`);
    });
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { row: stage, dungeon, isPassed, isNext, isRecommended } = data;
    this.rewardGroup.show(rewardsIn(stage.award));
    this.nanduImg.source = `fb_artf_nd${stage.diff}`;
    this.nanduValue.source = stage.diff >= WITH_STEPS ? `fb_step${stage.diff_lv}` : undefined;
    this.tuijianGroup.visible = this.tuijianGroup.includeInLayout = isRecommended;
    const lack = isPassed ? undefined : missing(data);
    this.saodangBtn.visible = isPassed;
    this.tiaozhanBtn.visible = !isPassed && !lack;
    // The stage before it has to be won first: the server says so.
    this.tiaozhanBtn.look = isNext && !dungeon.isUsedUp ? buttonLooks.gold : refusing(buttonLooks.gold);
    this.saodangBtn.look = dungeon.isUsedUp ? refusing(buttonLooks.jade) : buttonLooks.jade;
    this.weikaiqi.visible = lack !== undefined;
    this.kaiqiLabel.text = isPassed ? '已通关' : (lack ?? '');
    this.kaiqiLabel.styleName = lack ? 'newfontStyle41' : 'newfontStyle14';
    showCost(this.tiaozhanBtn, isNext ? dungeon.cost : 0, '挑战');
    showCost(this.saodangBtn, dungeon.cost, '扫荡');
  }
}
