import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { BonesAni, NBonesActNameGroup } from '../../core/anim/BonesAni';
import { group, image, label } from '../../core/kit/elements';
import type { Point } from '../../engine/display/Node';
import { ease } from '../../engine/time/ease';
import { removeTweens, tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import type { HeroRecord } from '../../player/heroes/HeroRecord';

const SIZE = 0.78;
const FLIGHT = 300;
const VANISHING = { time: 600, height: 100 };

/** Its origin is where the hero's feet are. */
const ResolvePlaceSkin = group({ width: 0, height: 0 }, [
  image({ source: 'altar_place', x: -66, y: -22 }),
  label({ id: 'hintLabel', styleName: 'smallOnDark', size: 18, text: '放入武将', align: 'center', x: -60, y: -12, width: 120 }),
  image({ id: 'lightImg', source: 'altar_light', x: -74, y: -26, visible: false }),
  group({ id: 'modelGroup', width: 0, height: 0 }),
  label({ id: 'nameLabel', styleName: 'nameOnPicture', size: 19, align: 'center', wraps: false, x: -70, y: 8, width: 140 }),
]);

/** One of the altar's places, and the hero that stands there. */
export class ResolvePlace extends skinned(Group, ResolvePlaceSkin) {
  private figure: BonesAni | undefined;
  /** Whose place it is; the hero comes a moment later. */
  heroId: number | undefined;

  get isFilled(): boolean {
    return this.figure !== undefined;
  }

  /** The hero flies in from a point of the screen. */
  show({ base_id, star, name }: HeroRecord, from: Point): void {
    this.figure?.destroy();
    this.mark(name);
    const files = GlobalCtrl.getInstance().getModelResPathGroup(base_id, star);
    if (!files) return;
    const figure = (this.figure = this.modelGroup.addChild(new BonesAni()));
    figure.scale = SIZE;
    const start = this.modelGroup.globalToLocal(from.x, from.y);
    figure.moveTo(start.x, start.y);
    figure.playAni(NBonesActNameGroup.idle);
    figure.bonesLoadedCb = () => tween<BonesAni>(figure).to({ x: 0, y: 0 }, FLIGHT);
    figure.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(base_id));
  }

  private mark(name: string): void {
    this.nameLabel.text = name;
    this.lightImg.visible = name !== '';
    this.hintLabel.visible = name === '';
  }

  private leave(): BonesAni | undefined {
    const { figure } = this;
    this.figure = this.heroId = undefined;
    this.mark('');
    return figure;
  }

  clear(): void {
    this.leave()?.destroy();
  }

  /** The hero shrinks into the light that its body becomes. */
  dissolve(): void {
    const figure = this.leave();
    if (!figure) return;
    removeTweens(figure);
    tween<BonesAni>(figure)
      .to({ scaleX: 0, scaleY: 0, y: -VANISHING.height }, VANISHING.time, ease.quintIn)
      .call(() => figure.destroy());
  }
}

export const resolvePlace = element(ResolvePlace);
