/** What players may show themselves with: heads and borders, figures, and the grounds of their lines in the chat. */
import {
  bubbleData,
  type BubbleTable,
  figureData,
  type FigureTable,
  type HeadBorderTable,
  type HeadTable,
  imageData,
  imageFrameData,
} from '../../src/player/looks/lookTables';
import type { AwardList } from '../../src/common/tables/playerTables';
import { attrs, byKey } from './awards';
import { HEROES } from './heroes';
import { sample } from './sample';

const FIRST_BORDER = 10000000;

/** Yuan recharged in total that unlock a border, and its name. */
const BORDERS: [money: number, name: string][] = [
  [0, '布衣'],
  [6, '青竹'],
  [100, '流云'],
  [500, '碧波'],
  [1000, '赤焰'],
  [3000, '麒麟'],
  [6000, '朱雀'],
  [10000, '玄武'],
  [20000, '白虎'],
  [50000, '青龙'],
  [100000, '九州至尊'],
];

export const HEAD_BORDER_IDS: number[] = BORDERS.map((_, i) => FIRST_BORDER + i);

/** Those that so much recharged in total brings. */
export const bordersFor = (money: number): number[] => HEAD_BORDER_IDS.filter((_, i) => BORDERS[i][0] <= money);

const condition = (label: string, value: number): AwardList => ({
  '0': { type: 'cond', label, target: '', target_value: String(value) },
});

const headTable = (): HeadTable => ({
  '1': byKey(
    HEROES,
    ({ id }) => id,
    ({ id, name }) => ({ id, name, icon: id, sort: id, cond1: condition('active_hero', id), cond2: '' }),
  ),
});

const headBorderTable = (): HeadBorderTable => ({
  '1': Object.fromEntries(
    BORDERS.map(([money, name], i) => {
      const id = FIRST_BORDER + i;
      const desc = money ? `累计充值<font color='#da720d'>${money}元</font>获得` : '初始头像框';
      const attr = i ? attrs({ life: 400 * i ** 2, attack: 60 * i ** 2 }) : '';
      // The next one is in sight already.
      const show = BORDERS[i - 1]?.[0] ?? 0;
      return [id, { id, show, name, desc, sort: i + 1, time: 0, attr }];
    }),
  ),
});

/** The player's level that a figure asks for, by the hero's first stars. */
const FIGURE_LEVELS = [0, 1, 1, 10, 20, 30];
/** What stands for the hero himself, not for his later looks. */
export const figureOf = (heroId: number): number => heroId * 100 + 1;

export const figureTable = (): FigureTable => ({
  '1': byKey(
    HEROES,
    ({ id }) => figureOf(id),
    ({ id: base_id, name, star, intro }) => ({
      id: figureOf(base_id),
      base_id,
      name,
      icon: base_id,
      desc: intro,
      sort: base_id,
      cond1: condition('hero_guide', base_id),
      cond1_txt: `拥有武将${name}`,
      cond2: condition('lev', FIGURE_LEVELS[star]),
      cond2_txt: `主公达到${FIGURE_LEVELS[star]}级`,
    }),
  ),
});

const DAY = 86_400;
const FIRST_BUBBLE = 20000001;

/** Name, days that it lasts, and how one comes by it. */
const BUBBLES: [name: string, days: number, desc: string][] = [
  ['素笺', 0, '人人都有的一张白纸，写什么全看主公。'],
  ['清荷', 7, '参加节日活动获得。话从荷塘上飘来，自带清香。'],
  ['云龙', 30, '跨服逐鹿前十名获得。一开口，便有龙吟。'],
  ['祥云', 30, '购买祥瑞战令进阶获得。话未到，彩云先到。'],
  ['青鳞', 30, '购买青龙战令进阶获得。字字带着水汽。'],
];
export const BUBBLE_IDS: number[] = BUBBLES.map((_, i) => FIRST_BUBBLE + i);

/** For how long one stays, in seconds; 0 for ever. */
export const bubbleTime = (id: number): number => (BUBBLES[id - FIRST_BUBBLE]?.[1] ?? 0) * DAY;

const bubbleTable = (): BubbleTable => ({
  '1': Object.fromEntries(
    BUBBLES.map(([name, days, desc], i) => {
      const id = FIRST_BUBBLE + i;
      return [id, { id, name, time: days * DAY, act: '', desc, attr: '' }];
    }),
  ),
});

export const tables = [
  sample(imageData, headTable),
  sample(imageFrameData, headBorderTable),
  sample(figureData, figureTable),
  sample(bubbleData, bubbleTable),
];
