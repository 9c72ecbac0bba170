/*
 * Sets an artifact's present star beside the next one: stars, bonus, skill and the items it costs.
 * An event brings the figures; `show` keeps them and fills the parts, and the button sends the
 * kept id with request 31304. The button is refused while either cost cell is short, whereas the
 * red dot is worked out separately by `canSpend`.
 */
import { goldButton, group, image, label, redDot } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { costCell } from '../../player/widgets/CostCell';
import { canSpend, spareNum } from './artifactNeeds';
import type { GodAnimalStarUpInfo } from './artifactRecords';
import { fiveStars } from './FiveStars';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { PAGE, skillSlot } from './GodAnimalCultivateUi';

const GodAnimalStarUpSkin = group({}, [
  group({ id: 'group', ...PAGE }, [
    group({ x: 0, y: 4, height: 36, layout: row({ gap: 12, align: 'middle' }) }, [
      fiveStars({ id: 'curStarGroup' }),
      image({ source: 'arrow_right', width: 24, height: 24 }),
      fiveStars({ id: 'nextStarGroup' }),
    ]),
    group({ right: 0, y: 4, height: 36, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ styleName: 'bodySmall', text: '属性' }),
      label({ id: 'addTxt1', styleName: 'numberOnPaper', size: 22 }),
      image({ source: 'arrow_right', width: 20, height: 20 }),
      label({ id: 'addTxt2', styleName: 'numberOnPaper', size: 22, colour: '#2f7a2a' }),
    ]),
    image({ source: 'line_paper', left: 0, right: 0, y: 46 }),
    skillSlot({ id: 'skillSlot1', x: 0, y: 58 }),
    label({ id: 'skillLevLabel1', styleName: 'count', size: 20, align: 'right', x: 20, y: 140, width: 84 }),
    image({ source: 'arrow_right', x: 116, y: 98, width: 28, height: 28 }),
    skillSlot({ id: 'skillSlot2', x: 152, y: 58 }),
    label({ id: 'skillLevLabel2', styleName: 'count', size: 20, align: 'right', x: 172, y: 140, width: 84 }),
    label({ id: 'descLabel', styleName: 'bodySmall', x: 278, y: 60, width: 386 }),
    costCell({ id: 'itemCom1', x: 62, y: 206 }),
    costCell({ id: 'itemCom2', x: 232, y: 206 }),
    goldButton({ id: 'starUpBtn', label: '升 星', right: 0, y: 280, width: 220, height: 76 }),
    redDot({ id: 'redImg', right: -4, y: 274 }),
  ]),
]);

/** What an artifact's next star costs and brings. */
export class GodAnimalStarUpUi extends skinned(ViewUiBase, GodAnimalStarUpSkin) {
  /**
   * What is on display, undefined until the first event. The button takes its id from here, so the
   * request matches what the player sees.
   */
  private info: GodAnimalStarUpInfo | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Before the first event there is no `info`, and the tap sends nothing.
    this.addClick(this.starUpBtn, () => this.info && GodAnimalCtrl.getInstance().send31304(this.info.id));
    this.starUpBtn.refusedWhen = () => this.itemCom1.isShort || this.itemCom2.isShort;
    this.addDataEventListener(GodAnimalConst.UPDATE_GOD_ANIMAL_STAR_UP_DATA, this.show, this);
  }

  private show(info: GodAnimalStarUpInfo): void {
    this.info = info;
    const { id, star, shares, skills, costList } = info;
    this.curStarGroup.lit = star;
    this.nextStarGroup.lit = star + 1;
    // `shares` holds the present share and the next one, in that order, already written as
    // percentages.
    [this.addTxt1.text, this.addTxt2.text] = shares;
    // `skills` must hold two entries, the present step and the next; an absent one would fail at
    // `skill_id`. `ShownArtifact` sends the event only when it has both.
    [this.skillSlot1, this.skillSlot2].forEach((slot, i) => slot.setData(skills[i].skill_id));
    // Skill levels run one ahead of stars: at star 2 the slots read level 3 and level 4, while 2
    // and 3 stars are lit above.
    this.skillLevLabel1.text = `Lv.${star + 1}`;
    this.skillLevLabel2.text = `Lv.${star + 2}`;
    this.descLabel.text = `提升预览：${skills[1].skill_desc}`;
    // There are two cells, but the list may be shorter or empty. A cell without a cost is given
    // undefined in place of stale figures.
    [this.itemCom1, this.itemCom2].forEach((cell, i) => {
      const cost = costList[i];
      cell.show(cost && { base_id: cost.base_id, needNum: cost.quantity, curNum: spareNum(cost.base_id, id) });
    });
    // Worked out with the same costs and artifact id as the cells, and only when an event comes,
    // so a later change in the bag needs a new event to show here.
    this.redImg.visible = canSpend(costList, id);
  }
}
