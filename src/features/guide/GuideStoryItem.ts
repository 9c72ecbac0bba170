import { group, image, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import type { GuideStoryLine } from './guideTables';

export const LINE_WIDTH = 470;
const HEIGHT = { current: 214, passed: 176 };

const plate = { left: 0, right: 0, top: 0, bottom: 0, source: 'guide_story' };
const words = { verticalAlign: 'middle', fits: true, x: 34, y: 26, width: LINE_WIDTH - 68 } as const;

const GuideStoryItemSkin = group({ width: LINE_WIDTH }, [
  group({ id: 'group1', width: LINE_WIDTH, height: HEIGHT.current }, [
    image(plate),
    label({ id: 'descLabel1', styleName: 'bodyOnDark', size: 27, lineSpacing: 12, ...words, height: HEIGHT.current - 58 }),
  ]),
  group({ id: 'group2', width: LINE_WIDTH, height: HEIGHT.passed }, [
    image({ ...plate, alpha: 0.85 }),
    label({ id: 'descLabel2', styleName: 'smallOnDark', size: 22, lineSpacing: 10, ...words, height: HEIGHT.passed - 58 }),
  ]),
]);

/** One line of a story: the one that is being told, or one before it. */
export class GuideStoryItem extends skinned(Group, GuideStoryItemSkin) {
  readonly itemH: number;

  constructor(m_data: GuideStoryLine, isCurStep: boolean) {
    super();
    this.group1.visible = isCurStep;
    this.group2.visible = !isCurStep;
    this.itemH = isCurStep ? HEIGHT.current : HEIGHT.passed;
    this.height = this.itemH;
    const shown = isCurStep ? this.descLabel1 : this.descLabel2;
    shown.runs = HtmlUtil.parser(isCurStep ? m_data.start_txt : m_data.end_txt);
  }
}
