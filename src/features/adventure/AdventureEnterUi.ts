/*
 * Invites the player to a quiz with a picture and a single start button. The start button passes
 * on to `encounters` of the shared AdventureCtrl, while the close button calls the inherited
 * `onHide`; nothing about the quiz itself is kept here.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { AdventureCtrl } from './AdventureCtrl';
import { QUIZ_PICTURE, SCENE } from './Encounters';

const AdventureEnterUiSkin = group({}, [
  group({ id: 'group', width: 660, height: 590, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('守陵人的考题'),
    image({ id: 'img', ...SCENE }),
    label({
      styleName: 'body',
      text: '“想往前走，先答老夫三问。答对越多，谢礼越厚。”',
      align: 'center',
      horizontalCenter: 0,
      y: 432,
      width: 580,
    }),
    goldButton({ id: 'btn', label: '开始答题', horizontalCenter: 0, bottom: 38, width: 240 }),
  ]),
]);

/** The keeper of the tomb wants to ask three riddles. */
export class AdventureEnterUi extends skinned(ViewUiBase, AdventureEnterUiSkin) {
  constructor() {
    super();
    this.follow(AdventureCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.img.source = loadedPicture(QUIZ_PICTURE);
    // The click only asks `encounters` to open the questions. This dialog isn't hidden here, so
    // whatever takes it off the screen has to happen elsewhere.
    this.addClick(this.btn, () => AdventureCtrl.getInstance().encounters.openAnswerQuestionUi());
    this.addClick(this.closeBtn, this.onHide);
  }
}
