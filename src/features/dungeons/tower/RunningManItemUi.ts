import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { BonesAni, NBonesActNameGroup } from '../../../core/anim/BonesAni';
import { buttonLooks } from '../../../core/kit/buttonLooks';
import { goldButton, group, image, label, shape } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import type { Node } from '../../../engine/display/Node';
import { Touch } from '../../../engine/events/TouchEvent';
import { removeTweens, tween } from '../../../engine/time/Tween';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { priceButton } from '../../../player/widgets/PriceButton';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { DungeonEntry } from '../DungeonState';
import { showCost } from '../showCost';
import { STOREY_PICTURE } from '../Tower';

export const STOREY = { width: 720, height: 360 };
/** The open hall between the pillars, and where its guardian stands. */
const HALL = { x: 98, y: 88, width: 524, height: 236 };
const FEET = { x: 360, y: 312 };
const SIZE = 1.1;
const button = { x: 452, y: 232, width: 150, height: 56 };
const NIGHT = 0x0a1430;
/** How dark it is: where a guardian has fallen, and where he can't be reached yet. */
const SHADE = { fallen: 0.62, far: 0.4 };
const DUSK = 900;
/** So quickly a fall is over before anybody sees it. */
const AT_ONCE = 1000;

const RunningManItemSkin = group(STOREY, [
  image({ id: 'storey', ...STOREY }),
  image({ id: 'light', source: 'gg_light', x: 130, y: 92, width: 460, height: 240, alpha: 0 }),
  group({ id: 'modelGroup', ...FEET, width: 0, height: 0 }),
  shape({ id: 'shade', ...HALL, colour: NIGHT, alpha: 0 }),
  // The tutorial points at the whole floor.
  group({ id: 'guideClose', ...HALL, touchEnabled: true }),
  image({ source: 'gg_board', horizontalCenter: 0, y: 38 }),
  label({ id: 'layerLab', styleName: 'nameOnDark', horizontalCenter: 0, y: 46 }),
  group({ id: 'shoutongGroup', x: 132, y: 216 }, [goodsCell({ id: 'item', scale: 0.78 })]),
  group(
    { id: 'fightGroup', x: 440, y: 186, width: 174, height: 36, layout: row({ gap: 4, align: 'middle', justify: 'middle' }) },
    [image({ source: 'icon_power', width: 32, height: 32 }), label({ id: 'numBmLab', styleName: 'count', size: 24 })],
  ),
  goldButton({ id: 'challengeBtn', look: buttonLooks.goldSmall, label: '挑战', ...button }),
  priceButton({ id: 'sweepBtn', look: buttonLooks.jadeSmall, ...button }),
  image({ id: 'hasPassImg', source: 'gg_stamp', x: 474, y: 226 }),
  image({ source: 'panel_dark', horizontalCenter: 0, y: 324, width: 210, height: 34 }),
  group({ horizontalCenter: 0, y: 324, height: 32, layout: row({ gap: 6, align: 'middle' }) }, [
    image({ id: 'campImg', width: 26, height: 26 }),
    label({ id: 'nameLab', styleName: 'nameOnDark', size: 21 }),
  ]),
]);

/** A floor of the tower with its guardian: he waits in the light, has fallen in the shade, or stands further up in the dark. */
export class RunningManItemUi extends skinned(ItemRenderer<DungeonEntry>, RunningManItemSkin) {
  private readonly slot = new ItemSlot(this.item);
  private figure: BonesAni | undefined;
  private guardian = 0;
  private hasFallen = false;
  private floor = 0;

  constructor() {
    super();
    this.storey.source = loadedPicture(STOREY_PICTURE);
    for (const part of [this.guideClose, this.challengeBtn, this.sweepBtn]) {
      part.addEventListener(Touch.tap, () => this.data && DailyDungeonCtrl.getInstance().tower.openFloor(this.data.row));
    }
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { row: stage, dungeon } = data;
    const isSame = this.floor === stage.id;
    this.floor = stage.id;
    // Until the player sees him fall, a beaten guardian stands.
    const { fallen } = DailyDungeonCtrl.getInstance().tower;
    const isPassed = data.isPassed && stage.id !== fallen;
    const isCurrent = stage.id === dungeon.current && !fallen;
    this.layerLab.text = `第${stage.pass}层`;
    this.numBmLab.text = stage.fc;
    this.showGuardian(stage.unit_id, isPassed, isSame);
    this.dim(this.light, isCurrent || stage.id === fallen ? 1 : 0, isSame);
    this.dim(this.shade, isPassed ? SHADE.fallen : isCurrent || stage.id === fallen ? 0 : SHADE.far, isSame);

    const canSweep = isPassed && stage.id === dungeon.last && !dungeon.isUsedUp;
    this.sweepBtn.visible = canSweep;
    showCost(this.sweepBtn, dungeon.cost, dungeon.cost ? '扫荡' : '可扫荡');
    this.hasPassImg.visible = isPassed && !canSweep;
    this.challengeBtn.visible = isCurrent;
    this.fightGroup.visible = !canSweep;
    this.shoutongGroup.visible = !isPassed;
    const [first] = Object.values(stage.first_award || {});
    const reward = PropsCtrl.getInstance().getRewardVo(first);
    this.slot.updateData(reward ?? undefined);
    this.slot.setFirstPassFlag(true);
  }

  private showGuardian(unitId: number, isFallen: boolean, isWatched: boolean): void {
    const heroId = RoleCtrl.getInstance().getCurlModel().getUnitConfig(unitId)?.hero_base_id ?? 0;
    const hero = GlobalCtrl.getInstance().getCurlModel().getHeroBaseData(heroId);
    this.nameLab.text = hero?.name ?? '';
    this.campImg.source = HeroConst.HERO_REALM_ICON_LIST[hero?.realm ?? 0];
    const isNew = heroId !== this.guardian;
    if (isNew) {
      this.guardian = heroId;
      const files = GlobalCtrl.getInstance().getModelResPathGroup(heroId);
      this.figure ??= this.addFigure();
      if (files) this.figure.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(heroId));
    }
    if (!isNew && isFallen === this.hasFallen) return;
    this.hasFallen = isFallen;
    if (!this.figure) return;
    if (!isFallen) CommonUtils.setComponentGray(this.figure, true);
    this.figure.bonesPlayScale = isFallen && !isWatched ? AT_ONCE : 1;
    if (isFallen) this.figure.playAni(NBonesActNameGroup.dead, 1);
    else this.figure.playAni(NBonesActNameGroup.idle);
  }

  private addFigure(): BonesAni {
    const figure = this.modelGroup.addChild(new BonesAni());
    figure.scale = SIZE;
    figure.bonesCompleteCb = () => CommonUtils.setComponentGray(figure, !this.hasFallen);
    return figure;
  }

  /** Light and shade come slowly where the player looks on. */
  private dim(part: Node, alpha: number, isWatched: boolean): void {
    removeTweens(part);
    if (isWatched) tween(part).to({ alpha }, DUSK);
    else part.alpha = alpha;
  }
}
