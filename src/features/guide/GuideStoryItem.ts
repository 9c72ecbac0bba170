/*
 * Shows a story line in one of two looks: large with start_txt while it is being told, smaller
 * with end_txt on a fainter plate afterwards. The look is settled in the constructor, so a line
 * that has passed needs a new item. GuideStoryUi stacks the items by itemH.
 */
import { group, image, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import type { GuideStoryLine } from './guideTables';

export const LINE_WIDTH = 470;
/** From the plate's edge to the words. */
const MARGIN = { x: 34, y: 28 };

const plate = { left: 0, right: 0, top: 0, bottom: 0, source: 'guide_story' };
const words = { ...MARGIN, width: LINE_WIDTH - MARGIN.x * 2 };

const GuideStoryItemSkin = group({ width: LINE_WIDTH }, [
  group({ id: 'group1', left: 0, right: 0, top: 0, bottom: 0 }, [
    image(plate),
    label({ id: 'descLabel1', styleName: 'bodyOnDark', size: 27, lineSpacing: 12, ...words }),
  ]),
  group({ id: 'group2', left: 0, right: 0, top: 0, bottom: 0 }, [
    image({ ...plate, alpha: 0.85 }),
    label({ id: 'descLabel2', styleName: 'smallOnDark', size: 22, lineSpacing: 10, ...words }),
  ]),
]);

/** One line of a story: the one that is being told, or one before it. */
export class GuideStoryItem extends skinned(Group, GuideStoryItemSkin) {
  readonly itemH: number;

  constructor(m_data: GuideStoryLine, isCurStep: boolean) {
    super();
    this.group1.visible = isCurStep;
    this.group2.visible = !isCurStep;
    const shown = isCurStep ? this.descLabel1 : this.descLabel2;
    shown.runs = HtmlUtil.parser(isCurStep ? m_data.start_txt : m_data.end_txt);
    // Measured after the words are set, since the height depends on them: text 100 high gives 100
    // + 2 * 28 = 156. Only the visible label counts.
    this.itemH = shown.height + MARGIN.y * 2;
    this.height = this.itemH;
  }
}
