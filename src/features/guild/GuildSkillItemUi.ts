import { playEffect } from '../../common/global/playEffect';
import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

export const SKILL = { width: 104, height: 130 };
const RISES = 1_000_049;

const GuildSkillItemSkin = group({ ...SKILL, touchEnabled: false }, [
  image({ id: 'selectImg', source: 'glow', x: -28, y: -28, width: 160, height: 160, visible: false }),
  remoteIcon({ id: 'iconImg', width: 104, height: 104 }),
  label({ id: 'levLab', styleName: 'count', align: 'center', y: 100, width: 104 }),
  group({ id: 'effects', x: 52, y: 52 }),
]);

/** One skill of the guild: its picture and its level. */
export class GuildSkillItemUi extends skinned(Group, GuildSkillItemSkin) {
  private shown = { career: 0, level: 0 };

  show(career: number, position: number, level: number): void {
    const { shown } = this;
    if (shown.career === career && shown.level !== level) playEffect(this.effects, RISES);
    this.shown = { career, level };
    this.iconImg.icon = `guildSkill/${career}_${position}.png`;
    this.levLab.text = `Lv.${level}`;
  }

  /** Which one rises next, and which have risen in this round. */
  mark(isNext: boolean, isGrey: boolean): void {
    this.selectImg.visible = isNext;
    CommonUtils.setComponentGray(this.iconImg, !isGrey);
  }
}

export const skillItem = element(GuildSkillItemUi);
