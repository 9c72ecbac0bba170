import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { group, image, label } from './elements';

const CloseHintSkin = group({ width: 212, height: 40 }, [
  image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'words', styleName: 'smallOnDark', text: '点击空白处关闭', horizontalCenter: 0, verticalCenter: -1 }),
]);

class CloseHint extends skinned(Group, CloseHintSkin) {
  set text(text: string) {
    this.words.text = text;
  }
}

/** Stands below a popup that has no button to close it. A tap on it is one beside the popup. */
export const closeHint = element(CloseHint, { horizontalCenter: 0, bottom: -56, touchEnabled: false, touchChildren: false });

/** Over those words: there the tutorial points, and only then it is there. Its tap closes the window. */
export const guideClose = element(Group, { width: 212, height: 40, horizontalCenter: 0, touchEnabled: true, visible: false });
