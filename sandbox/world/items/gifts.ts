import type { IconLook } from '../../../artwork/icons/look';
import { WEAPON_HEROES, weaponId } from '../divineWeapons';
import { HEROES } from '../heroes';
import { COLOUR, GROUP, type Goods, holds, USABLE } from './goods';

const { green, blue, purple, orange, red, gold } = COLOUR;

/** Kinds of gifts: all that is inside is given, one thing is drawn by lot, or the player chooses one; heroes by kingdom. */
const KIND = { fixed: 1, random: 2, choice: 3, heroChoice: 4 };

const choices = (entries: [itemId: number, num: number][]) =>
  Object.fromEntries(entries.map(([item_id, num], i) => [i + 1, { item_id, bind: 1, num }]));

const gift = (
  id: number, type: number, name: string, color: number, desc: string, look: IconLook, columns: Partial<Goods> = {},
): Goods => ({ id, name, group: GROUP.gift, type, color, desc, look, ...USABLE, ...columns });

/** The player picks one hero of these stars and gets the fragments for it. */
const heroChoice = (id: number, star: number, fragments: number, name: string, color: number, desc: string): Goods =>
  gift(id, KIND.heroChoice, name, color, desc, { motif: 'chest', tier: color + 1, dye: color === orange ? '#7a1f3a' : '#2a3a7a' },
    { select_items: choices(HEROES.filter((hero) => hero.star === star).map((hero) => [hero.id, fragments])) });

export const GIFTS: Goods[] = [
  gift(1001010, KIND.fixed, '入伍礼包', green, '新兵三件套：铜币、经验、好心情。', { motif: 'bag', tier: 2 },
    holds({ 4: 50000, 13: 50000, 1000070: 5 })),
  gift(1001020, KIND.fixed, '犒军礼包', blue, '在线即是操练，操练就有犒赏。', { motif: 'bag', tier: 3, dye: '#2f6a8a', sign: '赏' },
    holds({ 4: 150000, 13: 150000, 1000050: 50 })),
  gift(1001030, KIND.fixed, '签到红包', green, '金额不大，图个吉利。', { motif: 'envelope', tier: 3 }, holds({ 2: 20, 4: 10000 })),
  gift(1001040, KIND.fixed, '军团红包', orange, '手快有，手慢——还能领到团长的祝福。', { motif: 'envelope', tier: 5, sign: '团' }, holds({ 2: 100 })),
  gift(2000001, KIND.random, '青铜宝箱', green, '锁锈了，里面的东西没锈。', { motif: 'chest', tier: 2, dye: '#6a4a2c' },
    holds({ 4: 20000, 13: 20000, 1002030: 3, 5003010: 1, 5003020: 1 })),
  gift(2000002, KIND.random, '白银宝箱', blue, '晃一晃，听声音像是好东西。', { motif: 'chest', tier: 3, dye: '#3a4a6a' },
    holds({ 4: 60000, 13: 60000, 1000050: 20, 5005010: 1, 5005030: 1 })),
  gift(2000003, KIND.random, '黄金宝箱', purple, '沉，很沉，非常沉。', { motif: 'chest', tier: 4 },
    holds({ 2: 50, 1000080: 1, 100070: 10, 5007010: 1, 5007040: 1 })),
  gift(2000004, KIND.choice, '神兵自选箱', orange, '名将的神兵任选其一。拿得动才算数。', { motif: 'chest', tier: 5, dye: '#2a3a7a' },
    { select_items: choices(WEAPON_HEROES.map(({ id }) => [weaponId(id), 1])) }),
  heroChoice(2000005, 5, 50, '五星武将自选箱', orange, '天下名将任选其一，可直接合成。慢慢挑，别手抖。'),
  gift(2000006, KIND.choice, '橙装自选箱', orange, '龙骧套装，任选一件。', { motif: 'chest', tier: 5, dye: '#2a3a4a' },
    { select_items: choices([[5011010, 1], [5011020, 1], [5011030, 1], [5011040, 1]]) }),
  gift(2000007, KIND.choice, '锦囊自选匣', red, '妙计任选其一。选错了也不退。', { motif: 'chest', tier: 6, dye: '#5a1f6a' },
    { select_items: choices([[9050010, 1], [9050020, 1], [9050030, 1], [9050040, 1], [9050050, 1]]) }),
  gift(2000008, KIND.choice, '丹药自选囊', blue, '三种丹药任选其一。', { motif: 'bag', tier: 3, dye: '#3f7a4a', sign: '丹' },
    { select_items: choices([[1000050, 20], [1003020, 5], [1003030, 1]]) }),
  gift(2000009, KIND.fixed, '首充大礼', orange, '感谢支持！良将一名，随礼附上。', { motif: 'gift', tier: 5 }, holds({ 205010: 50, 1000080: 1 })),
  gift(2000010, KIND.fixed, '月度军饷', purple, '领饷啦！排好队，不许插队。', { motif: 'bag', tier: 4, dye: '#7a3ab0', sign: '饷' },
    holds({ 2: 300, 4: 300000 })),
  gift(2000011, KIND.fixed, '端午香粽', green, '糯米、红枣、一点思念。', { motif: 'bun', tier: 3, dye: '#7ab05a' },
    holds({ 1003020: 3, 10: 50 })),
  gift(2000012, KIND.fixed, '新春大吉', red, '拆开是福，不拆也是福。', { motif: 'envelope', tier: 6, sign: '春' }, holds({ 2: 888, 4: 888888 })),
  gift(2000013, KIND.random, '元宵花灯', purple, '灯谜猜中有奖，猜不中也有奖。', { motif: 'lantern', tier: 4, sign: '灯' },
    holds({ 1000160: 5, 1000100: 2, 2: 66 })),
  gift(2000014, KIND.fixed, '迁城礼包', blue, '搬家辛苦了。', { motif: 'gift', tier: 3, dye: '#2f62a8' }, holds({ 2: 200, 1000020: 2 })),
  gift(2000020, KIND.random, '宝器箱', purple, '四国宝器，随缘。', { motif: 'chest', tier: 4, dye: '#2f6a5a', sign: '印' },
    holds({ 6003010: 1, 6003030: 1, 6003050: 1, 6003070: 1 })),
  gift(2000021, KIND.random, '战鼓箱', purple, '四国战鼓，随缘。夜里请勿试敲。', { motif: 'chest', tier: 4, dye: '#a8701c', sign: '鼓' },
    holds({ 6003020: 1, 6003040: 1, 6003060: 1, 6003080: 1 })),
  gift(2000022, KIND.random, '锦囊盒', orange, '里面至少有一条妙计。', { motif: 'silkBag', tier: 5, dye: '#c8641e', sign: '匣' },
    holds({ 9040010: 1, 9040020: 1, 9040030: 1, 9040040: 1, 9030010: 1 })),
  gift(2000023, KIND.random, '神兵匣', red, '匣未开，剑先鸣。', { motif: 'chest', tier: 6, dye: '#3a1a1a' },
    holds({ 11105010: 1, 11205010: 1, 11305010: 1, 11405020: 1 })),
  gift(2000024, KIND.random, '讨逆战利品', orange, '军团合力击退强敌所得，见者有份。', { motif: 'bag', tier: 5, dye: '#8a2a1c', sign: '功' },
    holds({ 16: 5000, 1000150: 1, 1000080: 1, 9: 500 })),
  gift(2000025, KIND.random, '天命宝匣', gold, '天命所归，开出什么都是命。', { motif: 'chest', tier: 6, dye: '#1f4a7a' },
    holds({ 13040030: 1, 100020: 50, 1000150: 5, 9050010: 1 })),
];
