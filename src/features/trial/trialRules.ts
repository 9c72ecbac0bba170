import type { DescSection } from './EndlessTrialConst';

const lit = (text: string): string => `<font color='#448822'>${text}</font>`;
const lines = (...texts: string[]): string => texts.map((text, i) => `${i + 1}.${text}`).join('\n');

export const TRIAL_RULES: readonly DescSection[] = [
  {
    title: '玩法说明',
    desc: lines(
      '派出一支至多六名武将的队伍连续守关，敌军一关强过一关。',
      '每天可挑战的次数不限。',
      `${lit('每天0点')}按历史最高纪录重新确定起点：从最高通关层数${lit('往前10关')}开始。`,
      '出战前可以借用一名好友派出的武将，其战力不能超过【自身最高战力武将*120%】。',
      `派出的武将被好友借用后，会通过系统邮件收到${lit('友情点')}。`,
      `挑战途中不能更换武将，${lit('武将血量的消耗')}会带到下一关，直到全军覆没。`,
      `中途可以退出，按已通过的关卡结算奖励；若迟迟不选增益，系统会随机代选。进入时选择一种${lit('增益效果')}，此后${lit('每5关')}再选一次。`,
    ),
  },
  {
    title: '奖励说明',
    desc: lines(
      `日常奖励：从起点开始每通过一关即可获得${lit('铜钱、武将经验')}，每关每天一次，0点重置。`,
      '首通奖励：每击退五波敌军可领取一份，需手动领取，仅限一次。',
      '排行奖励：每天0点按当日排名结算。',
    ),
  },
];
