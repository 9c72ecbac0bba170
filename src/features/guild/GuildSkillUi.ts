import { AttrNameConst } from '../../common/global/AttrNameConst';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, list } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import type { TabData } from '../../core/views/TabData';
import { UiTabRenderer4 } from '../../core/views/UiTabRenderers';
import { ViewConst } from '../../core/views/ViewConst';
import type { Button } from '../../engine/ui/Button';
import { Group } from '../../engine/ui/Group';
import { row, tiles } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { price } from '../../player/widgets/Price';
import { GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import { CAREERS, nextSkill, SKILLS_EACH, sumOf } from './guildRules';
import { SKILL, skillItem } from './GuildSkillItemUi';

export const CAREER_NAMES = ['输出', '控制', '肉盾', '辅助'];
const TAB_ICONS = ['wj_icon_sxsc', 'wj_icon_sxkz', 'wj_icon_sxrd', 'wj_icon_sxfz'];
const EMBLEMS = ['jt_icon_jnsc', 'jt_icon_jnkz', 'jt_icon_jnrd', 'jt_icon_jnfz'];
/** Room for the picture in front of a tab's name. */
const TAB = { icon: -38, text: 56, size: 40 };

/** A career: its picture and its name. */
class GuildSkillTabRenderer extends UiTabRenderer4 {
  protected override showButton(tab: Button, data: TabData): void {
    super.showButton(tab, data);
    tab.icon = data.extraData as string;
    Object.assign(tab.iconDisplay, { horizontalCenter: TAB.icon, width: TAB.size, height: TAB.size });
    tab.labelDisplay.left = TAB.text;
  }
}

const percent = (hundredths: number) => `${Math.floor(hundredths) / 100}%`;

const SkillLineSkin = group({ width: 300, height: 44 }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ id: 'nameLab', styleName: 'bodySmall', size: 20, x: 14, y: 10 }),
  label({ id: 'valueLab', styleName: 'name', size: 21, x: 112, y: 8 }),
  label({ id: 'addLab', styleName: 'newfontStyle45', align: 'right', right: 34, y: 10 }),
  image({ id: 'upImg', source: 'arrow_up', right: 8, y: 10, width: 22, height: 24 }),
]);

/** What a skill gives, and what its next level would add. */
class SkillLine extends skinned(Group, SkillLineSkin) {
  show({ key, value }: { key: number; value: number }, level: number, isNext: boolean): void {
    this.nameLab.text = AttrNameConst.GETATTRNAME(key);
    this.valueLab.text = percent(value * level);
    this.addLab.text = isNext ? `+${percent(value)}` : '';
    this.upImg.visible = isNext;
  }
}

const skillLine = element(SkillLine);

const WIDTH = 680;
const EMBLEM = { x: WIDTH / 2, y: 390, size: 220 };
/** The first three stand left of the emblem, the others right of it. */
const COLUMN = { x: 216, pitch: 140 };
const at = (i: number) => ({
  x: EMBLEM.x + (i < 3 ? -COLUMN.x : COLUMN.x) - SKILL.width / 2,
  y: EMBLEM.y + ((i % 3) - 1) * COLUMN.pitch - SKILL.height / 2,
});

const GuildSkillSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 970, horizontalCenter: 0, verticalCenter: -20 }, [
    ...dialogFrame('军团技能'),
    list({ id: 'tabList', itemRenderer: GuildSkillTabRenderer, virtual: false, layout: { direction: 'across' }, x: 60, y: 88 }),
    image({ id: 'curAttrImg', x: EMBLEM.x - 110, y: EMBLEM.y - 110, width: EMBLEM.size, height: EMBLEM.size }),
    skillItem({ id: 'item1', ...at(0) }),
    skillItem({ id: 'item2', ...at(1) }),
    skillItem({ id: 'item3', ...at(2) }),
    skillItem({ id: 'item4', ...at(3) }),
    skillItem({ id: 'item5', ...at(4) }),
    skillItem({ id: 'item6', ...at(5) }),
    label({ id: 'levLab', styleName: 'name', x: 36, y: 604 }),
    group({ id: 'lines', x: 34, y: 648, width: 612, layout: tiles({ columns: 2, gapX: 12, gapY: 6 }) }, [
      skillLine(),
      skillLine(),
      skillLine(),
      skillLine(),
      skillLine(),
      skillLine(),
    ]),
    label({ id: 'fullLevLab', styleName: 'warning', horizontalCenter: 0, y: 846 }),
    group({ id: 'lossGroup', horizontalCenter: 0, y: 812, height: 48, layout: row({ gap: 6, align: 'middle' }) }, [
      image({ source: 'tubiao_9', width: 42, height: 42 }),
      price({ id: 'awardLab1', styleName: 'numberOnPaper', size: 23, showsOwned: true }),
      image({ source: 'tubiao_4', width: 42, height: 42, x: 0 }),
      price({ id: 'awardLab2', styleName: 'numberOnPaper', size: 23, showsOwned: true }),
    ]),
    jadeButton({ id: 'resetBtn', label: '重置', x: 40, bottom: 34, width: 150 }),
    goldButton({ id: 'lightBtn', label: '升级', horizontalCenter: 0, bottom: 34, width: 240 }),
  ]),
]);

/** Skills that strengthen all heroes of a career; they rise one after another, round by round. */
export class GuildSkillUi extends skinned(dialog(GuildCtrl), GuildSkillSkin) {
  private readonly items = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6];
  private readonly rows = this.lines.children as readonly SkillLine[];
  private career: number = CAREERS[0];

  private get skills() {
    return GuildCtrl.getInstance().skills;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lightBtn.refusedWhen = () => this.awardLab1.isShort || this.awardLab2.isShort;
    this.addClick(this.lightBtn, () => this.skills.send18031Msg(this.career));
    this.addClick(this.resetBtn, () => {
      const about = { career: this.career, level: this.skills.getTotalLevByCareer(this.career) ?? 0 };
      GuildCtrl.getInstance().openWith(ViewConst.guildSkillResetUi, GuildConst.INIT_GUILD_SKILL_RESET_INFO, about);
    });
    this.addDataEventListener(GuildConst.SCMD_18030, this.update, this);
    this.update();
  }

  override onShow(): void {
    super.onShow();
    this.skills.send18030Msg();
  }

  private showTabs(): void {
    this.tabList.refresh(
      CAREERS.map((career, i): TabData => ({
        tabName: CAREER_NAMES[i],
        extraData: TAB_ICONS[i],
        isSelect: career === this.career,
        isVisible: true,
        isRedVisible: this.skills.isRed(career),
        clickCb: () => {
          this.career = career;
          this.update();
        },
      })),
    );
  }

  private update(): void {
    const { career, skills } = this;
    // Its dot goes with the look at it, which tells this window again.
    skills.see(career);
    this.showTabs();
    const levels = skills.levelsOf(career);
    if (!levels) return;
    const next = nextSkill(levels);
    const cost = skills.costOf(next, levels[next - 1] + 1);
    const isRoundOver = levels.every((level) => level === levels[0]);
    this.curAttrImg.source = EMBLEMS[career - 1];
    for (let i = 0; i < SKILLS_EACH; i++) {
      const position = i + 1;
      const isNext = position === next;
      this.items[i].show(career, position, levels[i]);
      this.items[i].mark(isNext, cost !== undefined && (isRoundOver || position >= next));
      this.rows[i].show(skills.attributeOf(career, position), levels[i], isNext && cost !== undefined);
    }
    this.fullLevLab.text = cost ? '' : '该技能已满级';
    this.lossGroup.visible = this.lightBtn.visible = cost !== undefined;
    if (cost) {
      this.awardLab1.ask(cost.contribution, PropsConst.BASE_ID_CONTRIBUTION);
      this.awardLab2.ask(cost.coin, PropsConst.BASE_ID_ICON);
    }
    const total = sumOf(levels);
    this.levLab.text = `加成总览(${total}级)`;
    this.resetBtn.visible = total > 0;
  }
}
