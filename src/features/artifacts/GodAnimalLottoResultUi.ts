/*
 * Announces one artifact in a popup that unrolls from a flat line. childrenCreated hides the
 * pictures, starts the unrolling and the turning of the light, and listens for the event whose
 * base id lets show fill in the name, the attribute line and the figure. Closing it passes on to
 * the bag's own display of rewards.
 */
import { closeHint } from '../../core/kit/closeHint';
import { group, image, label } from '../../core/kit/elements';
import { SoundMgr } from '../../core/SoundMgr';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { popup } from '../../core/views/DialogUi';
import { tween } from '../../engine/time/Tween';
import type { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { artifactFigure } from '../../player/items/ArtifactFigure';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const UNROLL = 200;
/** Degrees in a frame. */
const TURN = 0.5;
/**
 * The light's middle lies at (360, 250) in the group: its x is 360 - 490 = -130 and its y is 250 -
 * 490 = -240.
 */
const RAYS = 980;
/** Half the figure's height above its origin, at its size here. */
const FIGURE = { y: 440, scale: 1.7 };

const GodAnimalLottoResultSkin = group({}, [
  group({ id: 'group', width: 720, height: 700, horizontalCenter: 0, verticalCenter: -20, centred: true, touchEnabled: true }, [
    image({ id: 'lightImage', source: 'rays', width: RAYS, height: RAYS, x: 360 - RAYS / 2, y: 250 - RAYS / 2, centred: true }),
    image({ id: 'img1', source: 'ss_glow', x: 110, y: 70, width: 500, height: 360 }),
    artifactFigure({ id: 'modelGroup', x: 360, y: FIGURE.y, scale: FIGURE.scale }),
    image({ id: 'img2', source: 'ribbon_title', horizontalCenter: 0, y: 456 }),
    label({ id: 'nameLab', styleName: 'title', size: 48, horizontalCenter: 0, y: 470 }),
    image({ id: 'img3', source: 'input_lacquer', horizontalCenter: 0, y: 570, width: 240, height: 48 }),
    label({ id: 'attrLab', styleName: 'nameOnDark', horizontalCenter: 0, y: 579 }),
    closeHint(),
  ]),
]);

/** A whole artifact was found: it unrolls in turning light. The search's other gains follow. */
export class GodAnimalLottoResultUi extends skinned(popup(GodAnimalCtrl), GodAnimalLottoResultSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const parts = [this.img1, this.img2, this.img3, this.lightImage];
    for (const part of parts) part.visible = false;
    // The tween names only the scale it ends at, so the group has to be flat before it starts.
    this.group.scaleY = 0;
    tween<Group>(this.group)
      .to({ scaleY: 1 }, UNROLL)
      .call(() => {
        for (const part of parts) part.visible = true;
        // The loop has just shown all the pictures, so the strip behind the attribute line is
        // taken back here if that line is empty.
        this.img3.visible = this.attrLab.text !== '';
        SoundMgr.getInstance().playSound('ui/gainsound1');
      });
    // With TURN at 0.5, a full turn takes 360 / 0.5 = 720 calls.
    this.every(0, this.spin);
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_LOTTO_RESULT_DATA, this.show, this);
  }

  private spin(): void {
    this.lightImage.rotation += TURN;
  }

  /**
   * An id without a row leaves the name and the attribute line empty instead of failing.
   */
  private show(baseId: number): void {
    const row = GodAnimalCtrl.getInstance().getCurlModel().getGodAnimalBaseInfo(baseId);
    this.nameLab.text = row?.name ?? '';
    this.attrLab.text = row?.position ?? '';
    this.modelGroup.show(baseId);
  }

  /**
   * The base class's close isn't called, so the view has to be closed here by its own name.
   */
  protected override close(): void {
    BackpackCtrl.getInstance().showMidAutumnEndReward();
    ViewMgr.getInstance().closeView(ViewConst.godAnimalLottoResultUi);
  }
}
