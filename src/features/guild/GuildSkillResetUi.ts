import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, jadeButton, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { GuildConst } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import { resetPrice } from './guildRules';
import { CAREER_NAMES } from './GuildSkillUi';

const GuildSkillResetSkin = group({}, [
  group({ id: 'group', width: 580, height: 540, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('技能重置'),
    label({ id: 'descLab', lineSpacing: 8, x: 44, y: 108, width: 492 }),
    rewardStrip({ id: 'refund', horizontalCenter: 0, y: 284, layout: row({ gap: 36 }) }),
    jadeButton({ id: 'cancelBtn', label: '取消', x: 60, bottom: 36 }),
    goldButton({ id: 'okBtn', label: '重置', right: 60, bottom: 36 }),
  ]),
]);

/** Asks whether all skills of a career are to begin anew, and tells what comes back. */
export class GuildSkillResetUi extends skinned(dialog(GuildCtrl), GuildSkillResetSkin) {
  private career = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.cancelBtn, this.onHide);
    this.addClick(this.okBtn, () => this.agree(this.showAgain, () => GuildCtrl.getInstance().skills.send18032Msg(this.career)));
    this.addDataEventListener(GuildConst.INIT_GUILD_SKILL_RESET_INFO, this.setCareer, this);
  }

  /** As the player's skills are by now. */
  private showAgain(): void {
    const { career } = this;
    this.setCareer({ career, level: GuildCtrl.getInstance().skills.getTotalLevByCareer(career) ?? 0 });
  }

  private setCareer({ career, level }: { career: number; level: number }): void {
    this.career = career;
    const { skills } = GuildCtrl.getInstance();
    const { resetCount } = skills;
    const { coin, contribution } = skills.refundOf(level);
    this.refund.show([
      { base_id: PropsConst.BASE_ID_CONTRIBUTION, num: contribution },
      { base_id: PropsConst.BASE_ID_ICON, num: coin },
    ]);
    this.descLab.runs = HtmlUtil.parser(
      `${resetCount ? '重置需要消耗' : '首次重置只需要消耗'}<font color=#177a06>${resetPrice(resetCount, level)}元宝</font> 重置后` +
        `<font color=#ad3e34>${CAREER_NAMES[career - 1]}职业</font>所有技能将被清空等级(变为未激活状态)，请慎重考虑！` +
        '同时将返回所消耗的<font color=#e4580b>100%军团贡献和50%金币</font>',
    );
  }
}
