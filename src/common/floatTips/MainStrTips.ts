import { group, image, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';

const PADDING = { x: 36, y: 11 };
const WIDTH = { least: 326, most: 660 };
/** Between a line and the one above it. */
const GAP = 6;

const MainStrTipsSkin = group({}, [
  group({ id: 'tweenGroup' }, [
    image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    label({
      id: 'lblTips',
      styleName: 'bodyOnDark',
      align: 'center',
      maxWidth: WIDTH.most - PADDING.x * 2,
      horizontalCenter: 0,
      y: PADDING.y,
    }),
  ]),
]);

/** One floating line of text. */
export class MainStrTips extends skinned(Group, MainStrTipsSkin) {
  constructor(strTips: string) {
    super();
    const { lblTips, tweenGroup } = this;
    lblTips.runs = HtmlUtil.parser(strTips);
    const width = Math.max(lblTips.width + PADDING.x * 2, WIDTH.least);
    tweenGroup.setSize(width, lblTips.height + PADDING.y * 2);
    this.setSize(width, tweenGroup.height + GAP);
  }
}
