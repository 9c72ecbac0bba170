import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { BonesAni, NBonesActNameGroup } from '../../core/anim/BonesAni';
import { Picture } from '../../engine/ui/Picture';

/** Stands in the place of a hero that is still on its way, as large as heroes are, with its feet where theirs will be. */
export const heroShadow = (): Picture =>
  Object.assign(new Picture('figure_waits'), { anchorOffsetX: 50, anchorOffsetY: 186, touchEnabled: false });

/** A hero that stands at rest in a window, and its shadow until it has come: `place.addChild(new StandingHero(baseId, 0.8))`. */
export class StandingHero extends BonesAni {
  constructor(heroId: number, scale: number) {
    super();
    this.scale = scale;
    const files = GlobalCtrl.getInstance().getModelResPathGroup(heroId);
    if (!files) return;
    this.playAni(NBonesActNameGroup.idle);
    this.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(heroId));
    if (this.isFinishLoaded) return;
    const shadow = this.addChild(heroShadow());
    this.bonesLoadedCb = () => shadow.destroy();
  }
}
