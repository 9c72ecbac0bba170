import type { DescSection } from '../trial/EndlessTrialConst';

const lit = (text: string | number): string => `<font color='#448822'>${text}</font>`;
const lines = (...texts: string[]): string => texts.map((text, i) => `${i + 1}.${text}`).join('\n');

export const TOMB_RULES: readonly DescSection[] = [
  {
    title: '规则说明',
    desc: lines(
      `皇陵${lit('每2天')}开启一轮，入陵前挑选${lit(5)}名武将，探索途中不能更换。`,
      '每名守陵卫看守一片石板，将其击败即可解锁附近的石板；无人看守的石板会自动探索。',
      '守陵卫全部倒下后首领现身，击败首领即可进入下一层。',
      `每轮从历史最深层数往上${lit(7)}层开始。`,
    ),
  },
  {
    title: '挑战说明',
    desc: lines(
      `每场战斗都是${lit('1v1')}的较量，一方生命耗尽或回合用完即结束。`,
      '双方剩余的生命都会保留到下一场，生命为0的武将不能再出战。',
    ),
  },
  {
    title: '事件说明',
    desc: `石板下可能藏着：\n${lines(
      '守卫：击败后可探索周围的石板。',
      '采集：点击获得奖励，散落的财物会自动拾取。',
      '答题：答对越多，奖励越丰厚。',
      '对话：神秘人物也许会有所馈赠。',
      '猜拳：押上赌注，一决胜负。',
      '皇陵增益：自动拾取，本轮对所有武将生效。',
    )}`,
  },
  {
    title: '皇陵宝库',
    desc: lines('与神秘商人交谈后，他的货物会出现在宝库中。', '使用商贩令也能请来商人。', '皇陵重置时，宝库中的货物随之消失。'),
  },
];
