import type { DescSection } from '../trial/EndlessTrialConst';

const lit = (text: string): string => `<font color='#448822'>${text}</font>`;

export const GUILD_BOSS_RULES: readonly DescSection[] = [
  {
    title: '一、挑战阶段',
    desc: [
      `1.每天${lit('08:00-14:00')}可挑战军团BOSS`,
      `2.每名成员每天可挑战${lit('3次')}，每次挑战后冷却${lit('2分钟')}`,
      '3.挑战造成的伤害按固定比例转化为积分',
    ].join('\n'),
  },
  {
    title: '二、抢夺阶段',
    desc: [
      `1.每天${lit('14:00-20:00')}可抢夺其他军团成员的积分`,
      `2.每名成员每天可抢夺${lit('3次')}，每次抢夺后冷却${lit('2分钟')}`,
      `3.抢夺成功可获得对方当前积分的${lit('25%')}`,
    ].join('\n'),
  },
  {
    title: '三、奖励发放',
    desc: '1.活动结束后，按个人总积分排名发放个人奖励\n2.按军团成员的总积分排名发放军团奖励\n3.奖励均通过邮件发放',
  },
];
