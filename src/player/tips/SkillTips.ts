/*
 * Shows a single skill, its slot at the left and its name and description in a column beside it.
 * The data event replaces the slot and both texts together, so nothing of the skill before
 * remains.
 */
import { group, label, panel } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { HeroSkillSlot } from '../heroes/HeroSkillSlot';
import { TIP_WIDTH } from './tipFrame';
import type { SkillTipsData } from './tipRecords';
import { TipsConst } from './TipsConst';
import { JointTipView } from './TipView';

/**
 * The column starts at 128 and pads by 34, so the text begins at 162. With 200 taken off the tip's
 * width, 38 are left free at the right.
 */
const TEXT_WIDTH = TIP_WIDTH - 200;

const SkillTipsSkin = group({}, [
  group({ width: TIP_WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ id: 'itemGroup', x: 34, y: 34, width: 108, height: 108 }),
    group({ left: 128, top: 0, layout: column({ gap: 10, padding: 34 }) }, [
      label({ id: 'nameLabel', styleName: 'nameOnDark', size: 28, colour: '#ffe08e', width: TEXT_WIDTH }),
      label({ id: 'descLabel', styleName: 'bodyOnDark', lineSpacing: 8, width: TEXT_WIDTH }),
    ]),
  ]),
]);

/** What a skill does. */
export class SkillTips extends skinned(JointTipView, SkillTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(TipsConst.SHOW_SKILL_TIPS, this.setSkill, this);
  }

  private setSkill({ skill_id, skill_base }: SkillTipsData): void {
    // Slots aren't reused here: the old one is destroyed before a new one is added, or both would
    // lie in the same place.
    this.itemGroup.destroyChildren();
    this.itemGroup.addChild(new HeroSkillSlot(true)).setData(skill_id);
    this.nameLabel.text = `【${skill_base.name}】`;
    // Only the description is parsed for markup; the name is put between its brackets as it is.
    this.descLabel.runs = HtmlUtil.parser(skill_base.desc);
  }
}
