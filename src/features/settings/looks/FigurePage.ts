import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { BonesAni, NBonesActNameGroup } from '../../../core/anim/BonesAni';
import { group, image, label } from '../../../core/kit/elements';
import type { Label } from '../../../engine/ui/Label';
import { skinned } from '../../../engine/ui/skin';
import type { FigureRow } from '../../../player/looks/lookTables';
import { lookType } from '../../../player/looks/SettingConst';
import { SettingCtrl } from '../../../player/looks/SettingCtrl';
import { headCell } from '../../../player/widgets/headCell';
import { HeadSlot } from '../../../player/widgets/HeadSlot';
import { ownedFirst } from './HeadPage';
import { type Choice, LookPage, LookRow, STAGE } from './LookPage';

interface FigureChoice extends Choice {
  row: FigureRow;
  /** 1 for each that is met. */
  conditions: readonly (number | undefined)[];
}

const SCALE = 1.5;

const ChangeFigureItemSkin = group({ width: 128, height: 142 }, [
  headCell({ id: 'item', x: 14, y: 8 }),
  image({ id: 'selectImg', source: 'frame_select', x: 10, y: 4, width: 108, height: 108, visible: false }),
  label({ id: 'nameLab', styleName: 'bodySmall', align: 'center', wraps: false, fits: true, width: 128, height: 26, y: 112 }),
]);

class ChangeFigureItem extends skinned(LookRow<FigureChoice>, ChangeFigureItemSkin) {
  private readonly slot = new HeadSlot(this.item, true);

  protected show({ row, isOwned, isWorn }: FigureChoice): void {
    this.slot.updateData({ icon: row.icon });
    this.slot.setGray(isOwned);
    this.slot.setUseStatus(isWorn);
    this.nameLab.text = GlobalCtrl.getInstance().getCurlModel().getHeroBaseData(row.base_id)?.name ?? '';
  }
}

const half = (x: number) => ({ x, y: STAGE.below, width: 240, height: 30, wraps: false, fits: true }) as const;

const FigurePageSkin = group({}, [
  group({ id: 'modelGroup', x: STAGE.middle, y: STAGE.floor }),
  label({ id: 'figureConLab1', ...half(STAGE.x + 8) }),
  label({ id: 'figureConStatusLab1', x: STAGE.x + 250, y: STAGE.below + 1 }),
  label({ id: 'figureConLab2', ...half(STAGE.middle + 8) }),
  label({ id: 'figureConStatusLab2', x: STAGE.middle + 250, y: STAGE.below + 1 }),
]);

/** The hero who stands for the player. */
export class FigurePage extends skinned(LookPage<FigureChoice>, FigurePageSkin) {
  override name = 'FigurePage';
  protected readonly kind = lookType.figure;
  protected readonly rowRenderer = ChangeFigureItem;
  protected readonly listLayout = { abreast: 5, gap: 4, gapAbreast: 8 };
  protected readonly question = '请选择要更换的形象';
  protected override readonly listTop = STAGE.below + 40;
  protected override readonly beginsWithWorn = false;
  private readonly hero_bones = this.modelGroup.addChild(new BonesAni());
  private show_figure_id = 0;

  protected looks(): FigureChoice[] {
    const model = SettingCtrl.getInstance().getCurlModel();
    return [...(model.getLooks(this.kind) ?? [])].sort(ownedFirst).flatMap(({ id, isWorn, cond1, cond2 }) => {
      const row = model.getFigureConfigById(id);
      return row ? { id, row, isWorn, isOwned: cond1 === 1 || cond1 === 2, conditions: [cond1, cond2] } : [];
    });
  }

  protected override get canUse(): boolean {
    return super.canUse && this.chosen!.conditions.every(Boolean);
  }

  protected override show(figure: FigureChoice | undefined): void {
    if (!figure) return;
    const { id, row, conditions } = figure;
    this.figureConLab1.text = row.cond1_txt;
    this.figureConLab2.text = row.cond2_txt;
    this.showCondition(this.figureConStatusLab1, conditions[0]);
    this.showCondition(this.figureConStatusLab2, conditions[1]);
    if (id === this.show_figure_id) return;
    this.show_figure_id = id;
    const files = GlobalCtrl.getInstance().getModelResByHeroSkinId(id);
    if (!files) return;
    this.hero_bones.scaleX = this.hero_bones.scaleY = SCALE;
    this.hero_bones.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(row.base_id));
    this.hero_bones.playAni(NBonesActNameGroup.idle);
  }

  private showCondition(status: Label, condition: number | undefined): void {
    status.styleName = condition === 1 ? 'newfontStyle45' : 'newfontStyle41';
    status.text = condition === 1 ? '已达成' : '未完成';
  }
}
