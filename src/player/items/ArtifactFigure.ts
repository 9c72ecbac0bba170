import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { BonesAni, NBonesActNameGroup } from '../../core/anim/BonesAni';
import { Group } from '../../engine/ui/Group';
import { element } from '../../engine/ui/skin';

/** An artifact that hovers over its origin. It is loaded only when it becomes one of another kind. */
export class ArtifactFigure extends Group {
  private shownId = 0;

  /** 0 for none. */
  show(baseId: number): void {
    if (baseId === this.shownId) return;
    this.shownId = baseId;
    this.destroyChildren();
    const files = GlobalCtrl.getInstance().getArtifactModelInfo(baseId);
    if (!files) return;
    const figure = this.addChild(new BonesAni(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(baseId)));
    figure.playAni(NBonesActNameGroup.idle);
  }
}

export const artifactFigure = element(ArtifactFigure, { width: 0, height: 0, touchEnabled: false, touchChildren: false });
