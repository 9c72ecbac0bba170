import { BonesAni, NBonesActNameGroup } from '../../core/anim/BonesAni';
import type { Node } from '../../engine/display/Node';
import type { Figure } from '../looks/figures';
import { heroShadow } from './StandingHero';

const SCALE = 1.5;

/** Another player as he stands in a window; until his figure has come, a shadow. */
export class PlayerFigure extends BonesAni {
  private shown: string | undefined;
  private shadow: Node | undefined;

  constructor() {
    super();
    this.scale = SCALE;
    this.bonesLoadedCb = () => this.dropShadow();
  }

  /** Who stands there already doesn't begin anew; whoever has no figure leaves the place empty. */
  show({ modelInfo: files, baseId }: Figure): void {
    if (files?.bonesDataUrl === this.shown) return;
    this.shown = files?.bonesDataUrl;
    if (!files) {
      this.dropShadow();
      this.reset();
      return;
    }
    this.shadow ??= this.addChild(heroShadow());
    this.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(baseId));
    this.playAni(NBonesActNameGroup.idle);
  }

  private dropShadow(): void {
    this.shadow?.destroy();
    this.shadow = undefined;
  }
}
