import { type DescSection, lines, lit } from '../../player/tips/rules';

export const GUILD_BOSS_RULES: readonly DescSection[] = [
  {
    title: '一、挑战阶段',
    desc: lines(
      `每天${lit('08:00-14:00')}可挑战军团BOSS`,
      `每名成员每天可挑战${lit('3次')}，每次挑战后冷却${lit('2分钟')}`,
      '挑战造成的伤害按固定比例转化为积分',
    ),
  },
  {
    title: '二、抢夺阶段',
    desc: lines(
      `每天${lit('14:00-20:00')}可抢夺其他军团成员的积分`,
      `每名成员每天可抢夺${lit('3次')}，每次抢夺后冷却${lit('2分钟')}`,
      `抢夺成功可获得对方当前积分的${lit('25%')}`,
    ),
  },
  {
    title: '三、奖励发放',
    desc: lines('活动结束后，按个人总积分排名发放个人奖励', '按军团成员的总积分排名发放军团奖励', '奖励均通过邮件发放'),
  },
];
