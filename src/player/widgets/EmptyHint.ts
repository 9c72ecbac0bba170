import { GlobalConst } from '../../common/global/GlobalConst';
import { BonesAni } from '../../core/anim/BonesAni';
import { group, label } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

const FIGURE = `${GlobalConst.RES_PRE_PATH}ui/900010`;
const WIDTH = 520;

const EmptyHintSkin = group({ width: WIDTH, height: 290, touchEnabled: false, visible: false }, [
  group({ id: 'modelGroup', x: WIDTH / 2, y: 200 }),
  label({ id: 'tishiLabel', align: 'center', y: 226, width: WIDTH }),
]);

/** Stands where a list has nothing to show and says why: `hint.showWhen(!friends.length)`. */
export class EmptyHint extends skinned(Group, EmptyHintSkin) {
  /** Told once the figure is there. */
  figureCame: (() => void) | undefined;
  private figure: BonesAni | undefined;

  get text(): string {
    return this.tishiLabel.text;
  }

  set text(text: string) {
    this.tishiLabel.text = text;
  }

  showWhen(isEmpty: boolean): void {
    this.visible = isEmpty;
    if (!isEmpty || this.figure) return;
    const { BONES_POST_PATH: bones, DATA_POST_PATH: data, TEX_POST_PATH: texture } = GlobalConst;
    this.figure = this.modelGroup.addChild(new BonesAni());
    this.figure.bonesLoadedCb = () => this.figureCame?.();
    this.figure.loadBones(FIGURE + bones, FIGURE + data, FIGURE + texture, 'Armature');
    this.figure.playAni('stand1');
  }
}

export const emptyHint = element(EmptyHint);
