/*
 * Checks PropsCtrl against a small made-up catalogue: how reward notations are read, how names and
 * pictures fall back to defaults, and how goods in the bag are counted. The counting test first
 * fills the bag through received messages, and its expectations rest on them.
 */
import { describe, expect, it } from 'vitest';
import { catalogue, goods, receive, useGame } from '../../../test/game';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import type { AwardEntry } from '../../common/tables/playerTables';
import { PropsConst } from './PropsConst';
import { PropsCtrl } from './PropsCtrl';

const props = PropsCtrl.getInstance();
// Seal 20 and the strengthening and refining rows feed the power check at the end: 1600 life and
// 100 attack give 340, which fits 0.15 per life and 1 per attack, so refining adds 30 + 5.
useGame(
  {
    item_data: catalogue({
      1: { group: 17 },
      10: { group: 2, type: 1 },
      11: { group: 2, type: 3 },
      12: { group: 2, type: 4 },
      13: { group: 3, type: 4 },
      40: { group: 13 },
      41: { group: 13 },
      20: { group: 22, type: 1, realm: 2, color: 3, attr: { 11: '1600', 13: '100' } },
      21: { group: 22, type: 2, realm: 3 },
      30: { group: 11 },
    }),
    hero_seal_data: { 2: { 13002: { attr: { 13: '40', 51: '900' } } }, 3: { 13001: { attr: { 11: '200', 13: '5' } } } },
  },
  BackpackCtrl.getInstance(),
);

describe('rewards', () => {
  const entry = (type: AwardEntry['type'], label: string, columns: Partial<AwardEntry> = {}): AwardEntry => ({
    type,
    label,
    ...columns,
  });
  // An unbound label takes its amount from the second part, so "contribution,50,1" gives 50 and
  // the last 1 is ignored. An item entry without base_id falls back to its icon, and an unknown
  // label such as "lev" gives base id 0, not null.
  it.each<[AwardEntry | string | undefined, [base: number, bind: number, quantity: number] | null]>([
    ['contribution,50,1', [9, 0, 50]],
    ['405020,1,50', [405020, 1, 50]],
    ['2,1,100', [2, 1, 100]],
    [entry('gain', 'item', { base_id: 405020, bind: 1, num: 50 }), [405020, 1, 50]],
    [entry('gain', 'item', { icon: 405020, bind: 0, num: 2 }), [405020, 0, 2]],
    [entry('gain', 'coin', { num: 10000 }), [4, 0, 10000]],
    [entry('loss', 'gold', { num: 14 }), [2, 1, 14]],
    [entry('cond', 'lev', { target_value: '30' }), [0, 1, 0]],
    [entry('gain', ''), null],
    ['', null],
    [undefined, null],
  ])('%j', (reward, expected) => {
    const [base_id, bind, quantity] = expected ?? [];
    expect(props.getRewardVo(reward)).toEqual(expected && { base_id, bind, quantity });
  });
});

it('the lists of currencies run parallel', () => {
  const at = PropsConst.moneyTypeBaseIdList.indexOf(PropsConst.BASE_ID_ANCIENT_ICRON);
  expect(PropsConst.moneyTypeKeyList[at]).toBe('ancient_iron');
  // The currency ware_soul has no name and "nothing" is not in the list; both must give an empty
  // text.
  const names = ['coin', 'guild_exp', 'ware_soul', 'nothing'].map((label) => props.getMoneyNameByKey(label));
  expect(names).toEqual(['铜币', '军团经验', '', '']);
});

it('pictures and colours of a quality, with a default for all others', () => {
  expect([0, 1, 6, 7].map((color) => props.getQualityByColor(color))).toEqual([
    'sys_icon_djbg7',
    'sys_icon_djbg2',
    'sys_icon_djbg8',
    'sys_icon_djbg7',
  ]);
  expect([-1, 0, 7, 8].map((color) => props.getHeroQualityByColor(color))).toEqual([
    'sz_bg_kkp',
    'sys_bg_wujiang1',
    'sys_bg_wujiang7',
    'sys_bg_wujiang1',
  ]);
  // The picture number is the colour plus one, so 5 gives 6; colours outside 1 to 5 give picture
  // 1.
  expect([0, 1, 5, 6].map((color) => props.getHeroSilkQualityByColor(color))).toEqual([
    'wj_bg_jntb1',
    'wj_bg_jntb2',
    'wj_bg_jntb6',
    'wj_bg_jntb1',
  ]);
});

it('gifts that leave a choice', () => {
  // Type 3 counts only within group 2, type 4 in any group, hence 13 passes; 999 has no row.
  expect([10, 11, 12, 13, 999].map((id) => props.getIsChoiceGift(id))).toEqual([false, true, true, true, false]);
});

it('counts the bag by base id, bind and what was spent on a piece', () => {
  const level = (type: number, value: number) => [{ type, target: 0, value, desc: '' }];
  receive(17000, {
    storagetype: 2,
    items: [
      goods(1, 10, 5),
      goods(2, 10, 3, { bind: 0 }),
      goods(3, 20, 2),
      goods(4, 20, 1, { exattr: level(3, 2) }),
      goods(5, 20, 1, { exattr: level(4, 1) }),
      goods(6, 30, 2),
      goods(7, 30, 1, { exattr: level(2, 4) }),
      goods(8, 21, 1),
    ],
  });
  expect([props.findGoodsNum(10), props.findGoodsNum(10, 0), props.findGoodsNum(999)]).toEqual([8, 3, 0]);
  expect([props.findGoodsId(20), props.findGoodsId(999)]).toEqual([3, 0]);
  // Of four seals 20, the two in stack 3 are plain; pieces 4 and 5 carry a level and drop out.
  expect([props.findSealGoodsNum(20), props.findShenBingGoodsNum(30)]).toEqual([2, 2]);
  receive(17000, {
    storagetype: 4,
    items: [goods(1, 40), goods(2, 40), goods(3, 40), goods(4, 40), goods(5, 41)].map((animal, i) => ({
      ...animal,
      exattr: [...level(5, i === 2 ? 2 : 1), ...level(6, i === 3 ? 1 : 0)],
    })),
  });
  // Animals 3 and 4 are raised and drop out. Excluding 1 leaves animal 2, excluding the absent 9
  // leaves both, and 41 has just the excluded one.
  expect([props.findGodAnimalNum(40, 1), props.findGodAnimalNum(40, 9), props.findGodAnimalNum(41, 5)]).toEqual([1, 2, 0]);
  expect(props.findGoodsByGroupAndType(22, 2).map(({ id }) => id)).toEqual([8]);
  // Life 1600 and attack 100 by themselves; strengthened 40 attack, refined 200 life and 5 attack more.
  expect(props.findSealGoodsByGroupAndTypeAndRealm(22, 1, 2).map(({ power }) => power)).toEqual([340, 380, 375]);
  expect([1, 2].map((type) => props.findSealGoodsByGroupAndTypeAndRealm2(22, type, 2))).toEqual([true, false]);
});
