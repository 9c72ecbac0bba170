import { AttrNameConst } from '../../../src/common/global/AttrNameConst';
import { designationData, type TitleTable } from '../../../src/player/looks/lookTables';
import { attrs } from '../awards';
import { sample } from '../sample';
import { COLOUR, GROUP, type Goods } from './goods';

const { blue, purple, orange, red, gold } = COLOUR;

/** Titles, by running number: name, quality, how one earns it, and the days after which somebody else may. */
const EARNED: [name: string, color: number, desc: string, days?: number][] = [
  ['初出茅庐', blue, '完成新手历练'],
  ['崭露头角', blue, '擂台胜利50场'],
  ['百战老兵', purple, '战斗胜利1000场'],
  ['富甲一方', purple, '累计获得一亿铜币'],
  ['天下无双', red, '群雄逐鹿第一名', 7],
  ['运筹帷幄', purple, '集齐十种锦囊'],
  ['一方诸侯', orange, '军团达到10级'],
  ['名动九州', orange, '威望达到十万'],
  ['王者之师', orange, '军团战冠军成员', 7],
  ['王者军帅', red, '军团战冠军团长', 7],
  ['盖世英豪', orange, '群雄逐鹿第二名', 7],
  ['万人之敌', orange, '群雄逐鹿第三名', 7],
  ['万人之敌', orange, '群雄逐鹿第四名', 7],
  ['桃园知己', purple, '好友达到50人'],
  ['酒中豪杰', purple, '酒肆招募500次'],
  ['九州霸主', gold, '跨服逐鹿第一名', 7],
  ['威震八方', red, '跨服逐鹿第二名', 7],
  ['所向披靡', red, '跨服逐鹿第三、四名', 7],
  ['神机妙算', orange, '竞猜连中十场'],
  ['登峰造极', red, '过关斩将通关600层'],
  ['寻宝奇人', purple, '寻宝1000次'],
  ['皇陵探险家', purple, '大汉皇陵通关'],
  ['鉴宝名士', orange, '拥有全部神器'],
  ['麾下如云', orange, '收集100名武将'],
  ['战力滔天', red, '全服战力第一', 1],
  ['祥瑞之主', orange, '祥瑞活动第一名', 30],
  ['开国元勋', gold, '开服首周战力前十'],
  ['祥瑞护佑', orange, '购买祥瑞战令进阶', 30],
  ['青龙在天', orange, '购买青龙战令进阶', 30],
];
const FIRST_TITLE = 3000001;
/** Those that come with the advanced pass: of auspicious beasts, and of the azure dragon. */
export const PASS_TITLES: readonly number[] = EARNED.flatMap(([, , desc], i) => (desc.includes('战令') ? [FIRST_TITLE + i] : []));
const TITLE_DYES = ['#7a7268', '#3f7a3a', '#2f62a8', '#7a3ab0', '#c8641e', '#b3261e', '#8d1d16'];

export const TITLES: Goods[] = EARNED.map(([name, color, desc], i) => ({
  id: FIRST_TITLE + i,
  name,
  group: GROUP.title,
  color,
  desc: `称号。${desc}可得。`,
  use_type: 1,
  look: { motif: 'token', tier: Math.min(6, color + 1), dye: TITLE_DYES[color], sign: [...name][0] },
}));

const DAY = 86_400;

/** The same as the player wears them. */
export const titleTable = (): TitleTable => ({
  '1': Object.fromEntries(
    EARNED.map(([name, color, desc, days = 0], i) => {
      const id = FIRST_TITLE + i;
      const attr = attrs({ attack: 60 * color ** 2, life: 400 * color ** 2 });
      const attr_txt = Object.entries(attr)
        .map(([key, value]) => `${AttrNameConst.GETATTRNAME(Number(key))}+${value}`)
        .join('  ');
      const is_unique = color >= red ? 1 : 0;
      return [id, { id, name, desc: `${desc}可得`, type: '', sort: i + 1, is_unique, time: days * DAY, attr, attr_txt }];
    }),
  ),
});

export const tables = [sample(designationData, titleTable)];
