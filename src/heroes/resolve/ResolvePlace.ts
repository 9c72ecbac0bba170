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
const VANISHING = { time: 600, height: 100, quiet: 1500 };

/** Its origin is where the hero's feet are. */
const ResolvePlaceSkin = group({ width: 0, height: 0 }, [
  group({ id: 'hintGroup', x: -66, y: -22, width: 132, height: 44 }, [
    image({ source: 'altar_place' }),
    label({ styleName: 'smallOnDark', size: 18, text: '放入武将', horizontalCenter: 0, verticalCenter: -1 }),
  ]),
  image({ id: 'lightImg', source: 'altar_light', x: -78, y: -28, visible: false }),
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
    this.hintGroup.visible = name === '';
  }

  private leave(): BonesAni | undefined {
    const { figure } = this;
    removeTweens(this);
    this.figure = this.heroId = undefined;
    this.mark('');
    return figure;
  }

  clear(): void {
    this.leave()?.destroy();
  }

  /** The hero shrinks into the light that its body becomes. Until that has drawn away, the place asks for nobody else. */
  dissolve(): void {
    const figure = this.leave();
    if (!figure) return;
    removeTweens(figure);
    tween<BonesAni>(figure)
      .to({ scaleX: 0, scaleY: 0, y: -VANISHING.height }, VANISHING.time, ease.quintIn)
      .call(() => figure.destroy());
    const { hintGroup } = this;
    removeTweens(hintGroup);
    hintGroup.alpha = 0;
    tween<Group>(hintGroup).wait(VANISHING.quiet).to({ alpha: 1 }, VANISHING.time);
  }
}

export const resolvePlace = element(ResolvePlace);
