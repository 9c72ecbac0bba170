/** Heads that players may choose, and the borders around them. */
import { type HeadBorderTable, type HeadTable, imageData, imageFrameData } from '../../src/player/looks/lookTables';
import { attrs, byKey } from './awards';
import { HEROES } from './heroes';
import { sample } from './sample';

const FIRST_BORDER = 10000000;

/** Yuan recharged in total that unlock a border, and its name. */
const BORDERS: [money: number, name: string][] = [
  [0, '布衣'], [6, '青竹'], [100, '流云'], [500, '碧波'], [1000, '赤焰'], [3000, '麒麟'],
  [6000, '朱雀'], [10000, '玄武'], [20000, '白虎'], [50000, '青龙'], [100000, '九州至尊'],
];

export const HEAD_BORDER_IDS: number[] = BORDERS.map((_, i) => FIRST_BORDER + i);

const headTable = (): HeadTable => ({
  '1': byKey(HEROES, ({ id }) => id, ({ id, name }) => ({
    id, name, icon: id, sort: id,
    cond1: { '0': { type: 'cond', label: 'active_hero', target: '', target_value: String(id) } },
    cond2: '',
  })),
});

const headBorderTable = (): HeadBorderTable => ({
  '1': Object.fromEntries(BORDERS.map(([money, name], i) => {
    const id = FIRST_BORDER + i;
    const desc = money ? `累计充值<font color='#da720d'>${money}元</font>获得` : '初始头像框';
    const attr = i ? attrs({ life: 400 * i ** 2, attack: 60 * i ** 2 }) : '';
    return [id, { id, show: money, name, desc, sort: i + 1, time: 0, attr }];
  })),
});

export const tables = [sample(imageData, headTable), sample(imageFrameData, headBorderTable)];
