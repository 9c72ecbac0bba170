import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { BonesAni, NBonesActNameGroup } from '../../core/anim/BonesAni';
import { group, image, label } from '../../core/kit/elements';
import { RemoteIcon } from '../../core/kit/RemoteIcon';
import type { Node, Point } from '../../engine/display/Node';
import { ease } from '../../engine/time/ease';
import { removeTweens, tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import type { ItemShowData } from '../bag/ItemShowData';
import type { HeroRecord } from '../heroes/HeroRecord';
import { PropsCtrl } from '../items/PropsCtrl';

const HERO_SIZE = 0.78;
const GOODS_SIZE = 96;
const FLIGHT = 300;
const VANISHING = { time: 600, quiet: 1500 };

/** Its origin is where the feet of what stands there are. */
const ResolvePlaceSkin = group({ width: 0, height: 0 }, [
  group({ id: 'hintGroup', x: -66, y: -22, width: 132, height: 44 }, [
    image({ source: 'altar_place' }),
    label({ id: 'hintLabel', styleName: 'smallOnDark', size: 18, horizontalCenter: 0, verticalCenter: -1 }),
  ]),
  image({ id: 'lightImg', source: 'altar_light', x: -78, y: -28, visible: false }),
  group({ id: 'modelGroup', width: 0, height: 0 }),
  label({ id: 'nameLabel', styleName: 'nameOnPicture', size: 19, align: 'center', wraps: false, x: -70, y: 8, width: 140 }),
]);

/** One of the altar's places, and the hero or seal that stands there. */
export class ResolvePlace extends skinned(Group, ResolvePlaceSkin) {
  private figure: Node | undefined;
  /** Half the figure's height. */
  private middle = 0;
  /** Whose place it is; the figure comes a moment later. */
  heldId: number | undefined;

  get isFilled(): boolean {
    return this.figure !== undefined;
  }

  /** They fly in from a point of the screen. */
  showHero({ base_id, star, name }: HeroRecord, from: Point): void {
    this.mark(name);
    const files = GlobalCtrl.getInstance().getModelResPathGroup(base_id, star);
    if (!files) return;
    const figure = new BonesAni();
    figure.scale = HERO_SIZE;
    this.put(figure, 100, from);
    figure.playAni(NBonesActNameGroup.idle);
    figure.bonesLoadedCb = () => this.fly(figure);
    figure.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(base_id));
  }

  showGoods({ base_id }: ItemShowData, from: Point): void {
    this.mark(PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id)?.name ?? '');
    const size = GOODS_SIZE;
    const picture = Object.assign(new RemoteIcon(), { width: size, height: size, anchorOffsetX: size / 2, anchorOffsetY: size });
    picture.icon = `item/${base_id}.png`;
    this.put(picture, size / 2, from);
    this.fly(picture);
  }

  private put(figure: Node, middle: number, from: Point): void {
    this.figure?.destroy();
    this.figure = this.modelGroup.addChild(figure);
    this.middle = middle;
    const start = this.modelGroup.globalToLocal(from.x, from.y);
    figure.moveTo(start.x, start.y);
  }

  private fly(figure: Node): void {
    tween(figure).to({ x: 0, y: 0 }, FLIGHT);
  }

  private mark(name: string): void {
    this.nameLabel.text = name;
    this.lightImg.visible = name !== '';
    this.hintGroup.visible = name === '';
  }

  private leave(): Node | undefined {
    const { figure } = this;
    removeTweens(this);
    this.figure = this.heldId = undefined;
    this.mark('');
    return figure;
  }

  clear(): void {
    this.leave()?.destroy();
  }

  /** The figure shrinks into the light that it becomes. Until that has drawn away, the place asks for nobody else. */
  dissolve(): void {
    const figure = this.leave();
    if (!figure) return;
    removeTweens(figure);
    tween(figure)
      .to({ scaleX: 0, scaleY: 0, y: -this.middle }, VANISHING.time, ease.quintIn)
      .call(() => figure.destroy());
    const { hintGroup } = this;
    removeTweens(hintGroup);
    hintGroup.alpha = 0;
    tween<Group>(hintGroup).wait(VANISHING.quiet).to({ alpha: 1 }, VANISHING.time);
  }
}

export const resolvePlace = element(ResolvePlace);
