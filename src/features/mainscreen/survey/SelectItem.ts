import { checkBox, group, image, label, toggle } from '../../../core/kit/elements';
import { Touch } from '../../../engine/events/TouchEvent';
import { Group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import type { Picture } from '../../../engine/ui/Picture';
import { skinned, type Skin } from '../../../engine/ui/skin';
import type { Toggle } from '../../../engine/ui/Toggle';
import { SurveyConst } from './SurveyConst';
import { SurveyCtrl } from './SurveyCtrl';

const WIDTH = 552;

/** The whole row is the button; its mark only shows the state. */
const optionRow = <Mark extends Skin>(height: number, mark: Mark) =>
  group({ width: WIDTH, height }, [
    group({ id: 'group', width: WIDTH, height, touchEnabled: true, touchChildren: false, visible: false }, [
      image({ id: 'ground', source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
      mark,
      label({
        id: 'contentLab',
        verticalAlign: 'middle',
        wraps: false,
        fits: true,
        x: 70,
        y: 0,
        width: WIDTH - 90,
        height: height - 4,
      }),
    ]),
  ]);

const SingleSelectItemSkin = optionRow(
  56,
  toggle({ id: 'radioBtn', look: { up: 'radio_off', selected: 'radio_on' }, x: 18, y: 8, width: 36, height: 36 }),
);
const ManySelectItemSkin = optionRow(72, checkBox({ id: 'check', x: 14, y: 11 }));

const NOT_TEXT = /[{}"]|\\r/g;

/** One option of a question, which the server writes as {3,"text"}. */
export abstract class SelectItem extends Group {
  declare readonly group: Group;
  declare readonly ground: Picture;
  declare readonly contentLab: Label;
  protected abstract readonly mark: Toggle;
  protected abstract readonly tapped: typeof SurveyConst.SELECT_SINGLE_CHANGE;
  /** Its id and its text. */
  list: [id: string, text: string] = ['', ''];

  show(option: string): void {
    const [id, text = ''] = option.replace(NOT_TEXT, '').split(',');
    this.list = [id, text];
    this.contentLab.text = text;
    this.group.visible = true;
    this.group.addEventListener(Touch.tap, () => SurveyCtrl.getInstance().sendEvent(this.tapped, id));
  }

  get selected(): boolean {
    return this.mark.selected;
  }

  set selected(value: boolean) {
    this.mark.selected = value;
    this.ground.source = value ? 'row_paper_on' : 'row_paper';
  }
}

/** An option that excludes the others. */
export class SingleSelectItem extends skinned(SelectItem, SingleSelectItemSkin) {
  protected readonly mark = this.radioBtn;
  protected readonly tapped = SurveyConst.SELECT_SINGLE_CHANGE;
}

/** An option beside others. */
export class ManySelectItem extends skinned(SelectItem, ManySelectItemSkin) {
  protected readonly mark = this.check;
  protected readonly tapped = SurveyConst.SELECT_MANY_CHANGE;
}
