/*
 * Shows a skill that two heroes share: a hero card at either side, the skill's slot between them,
 * and its name and description below. The skin builds the fixed tree and gives ids to the parts
 * that change, and the class reaches them as fields of the same names. One data event brings the
 * whole record, and its handler refills all of those parts in one go.
 */
import { group, image, label, panel } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { column } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { heroCard } from '../heroes/heroCard';
import { HeroItemSlot } from '../heroes/HeroItemSlot';
import { HeroSkillSlot } from '../heroes/HeroSkillSlot';
import { TIP_WIDTH } from './tipFrame';
import type { SkillTipsData } from './tipRecords';
import { TipsConst } from './TipsConst';
import { JointTipView } from './TipView';

const PADDING = 36;
/**
 * The width left between the two paddings, 72 less than the tip's own. The row of cards, the gold
 * line and the description share it, so that their edges line up.
 */
const ROOM = TIP_WIDTH - PADDING * 2;

const CombinationSkillTipsSkin = group({}, [
  group({ width: TIP_WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    panel({ source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ left: 0, top: 0, layout: column({ gap: 18, padding: PADDING }) }, [
      group({ width: ROOM, height: 224 }, [
        heroCard({ id: 'leftItem', left: 0 }),
        heroCard({ id: 'rightItem', right: 0 }),
        group({ id: 'itemGroup', horizontalCenter: 0, y: 30, width: 108, height: 108 }),
        label({
          id: 'skillNameLabel',
          styleName: 'nameOnDark',
          size: 28,
          colour: '#ffe08e',
          align: 'center',
          fits: true,
          horizontalCenter: 0,
          y: 156,
          width: 188,
          height: 40,
        }),
      ]),
      image({ source: 'line_gold', width: ROOM }),
      label({ id: 'descLabel', styleName: 'bodyOnDark', lineSpacing: 8, width: ROOM }),
    ]),
  ]),
]);

/** What a skill does that two heroes share, and who they are. */
export class CombinationSkillTips extends skinned(JointTipView, CombinationSkillTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(TipsConst.SHOW_COMBINATION_SKILL_TIPS, this.setSkill, this);
  }

  private setSkill({ skill_id, skill_base, leftHero, rightHero }: SkillTipsData): void {
    // The slot made for the last skill has to go first, or the slots would pile up in the group
    // with each event.
    this.itemGroup.destroyChildren();
    this.itemGroup.addChild(new HeroSkillSlot(true)).setData(skill_id);
    this.skillNameLabel.text = skill_base.name;
    // The description can carry markup, so it is parsed into runs, while the name goes in as plain
    // text.
    this.descLabel.runs = HtmlUtil.parser(skill_base.desc);
    for (const [view, hero] of [
      [this.leftItem, leftHero],
      [this.rightItem, rightHero],
    ] as const) {
      // Unlike the skill's slot, the card belongs to the skin and stays; only the HeroItemSlot
      // that fills it is made anew for each event.
      const card = new HeroItemSlot(view, true);
      card.isShowStar = false;
      card.updateData(hero);
    }
  }
}
