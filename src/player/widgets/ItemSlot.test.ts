/*
 * Checks `ItemSlot` on a real `GoodsCell` against a small catalogue set up by `useGame`. Each test
 * gets a new cell and slot, fills the slot, and reads the result from the cell's parts or, for
 * taps, from the views opened and the events sent. The first group covers what is drawn, the
 * second what a tap does, and the last test a slot that outlives its cell.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { catalogue, heard, useGame } from '../../../test/game';
import { TouchEvent, Touch } from '../../engine/events/TouchEvent';
import { MsgEumn } from '../chat/MsgEumn';
import { BackpackConst, IEquipAttrType } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import { EWayType } from '../tips/TipsConst';
import { GoodsCell } from './goodsCell';
import type { CellGoods, GoodsRecord } from './goodsTap';
import { ItemSlot } from './ItemSlot';

/**
 * Each number except `UNKNOWN` serves as both the id and the group of its goods, so one constant
 * picks the row and tells which branch it takes. `UNKNOWN` has no row.
 */
const FRAGMENT = 4,
  EQUIPMENT = 3,
  SILK = 5,
  WEAPON = 11,
  SEAL = 22,
  ORDINARY = 1,
  UNKNOWN = 99;

const log = useGame(
  {
    item_data: catalogue({
      [FRAGMENT]: { group: 4, star: 6, realm: 2, color: 4 },
      [EQUIPMENT]: { group: 3, star: 5, color: 6 },
      [SILK]: { group: 5 },
      [WEAPON]: { group: 11, realm: 3 },
      [SEAL]: { group: 22, realm: 1 },
      [ORDINARY]: { group: 1 },
    }),
    hero_seal_data: { 1: { [SEAL]: { max_lev: 30, max_refine_lev: 18 } }, 2: {}, 3: {}, 4: {}, 5: {} },
  },
  BackpackCtrl.getInstance(),
);

/**
 * The same lookup that `updateData` makes by itself when it is given a record without a row.
 */
const rowOf = (id: number) => PropsCtrl.getInstance().getItemDataConfigByBaseId(id);

let cell: GoodsCell;
let slot: ItemSlot;
// Vitest runs the returned function after each test. It does no harm where the test has already
// destroyed the slot, since a second `destroy` returns at once.
beforeEach(() => {
  cell = new GoodsCell();
  slot = new ItemSlot(cell);
  return () => slot.destroy();
});

/**
 * Emptying the cell hides the group but leaves the old text in it, so the text counts only while
 * the group is visible.
 */
const count = () => (cell.numGroup.visible ? cell.goodNum.text : '');
const stars = () => cell.starGroup.children.map((star) => (star as typeof cell.bgImg).source).join(' ');
/**
 * Parts that `resetView` hides. Their order here is the order in which the expectations below must
 * list them.
 */
const MARKS = ['realmImg', 'spImg', 'jlLabel', 'levLabel', 'starGroup', 'gouGroup', 'redImg'] as const;
const marks = () => MARKS.filter((part) => cell[part].visible);

describe('what a cell shows', () => {
  // Counts below 10,000 stay whole. Above that at most two decimals are kept, and they are cut
  // rather than rounded: 123,456,789 is 12345.6789 ten thousands and reads 12345.67.
  it.each([
    [1, ''],
    [2, '2'],
    [9999, '9999'],
    [10_000, '1万'],
    [12_345, '1.23万'],
    [15_000, '1.5万'],
    [123_456_789, '12345.67万'],
  ])('%i pieces as "%s"', (quantity, text) => {
    slot.updateData({ base_id: ORDINARY, quantity }, rowOf(ORDINARY));
    expect(count()).toBe(text);
  });

  // `isShowNum` is asked only in `updateData`; `setNum` shows any count above 1.
  it('a count when it is asked for, whatever `isShowNum` says of its own', () => {
    slot.isShowNum = false;
    slot.updateData({ base_id: ORDINARY, quantity: 5 }, rowOf(ORDINARY));
    expect(count()).toBe('');
    slot.setNum(5);
    expect(count()).toBe('5');
  });

  const gold = (n: number) => Array(n).fill('sys_icon_star1').join(' ');
  // Red stars need a kept row that is not equipment. With `keep` false the slot has no row to ask,
  // so the same fragment gets six plain stars. In the third case the row's 5 stars are drawn first
  // and then replaced by the record's 3.
  it.each<[string, CellGoods, number, boolean, string]>([
    ['six of a fragment as a red one', [], FRAGMENT, true, 'sys_icon_star2'],
    ['plain ones in a cell that keeps nothing', [], FRAGMENT, false, gold(6)],
    ['those of the very piece', { base_id: EQUIPMENT, star: 3 }, EQUIPMENT, true, gold(3)],
    ['only plain ones of equipment', { base_id: EQUIPMENT, star: 7 }, EQUIPMENT, true, gold(7)],
  ])('stars: %s', (_, goods, id, keep, expected) => {
    slot.updateData(goods, rowOf(id), keep);
    expect(stars()).toBe(expected);
  });

  it('the kingdom and the mark of fragments, and how far a seal has come', () => {
    // An empty list still counts as goods, so the row alone is drawn; `undefined` would empty the
    // cell.
    slot.updateData([], rowOf(FRAGMENT));
    expect(marks()).toEqual(['realmImg', 'spImg', 'starGroup']);
    // This row has a realm, but group 11 never shows one. The empty result also proves that the
    // fragment's marks are gone.
    slot.updateData([], rowOf(WEAPON));
    expect(marks()).toEqual([]);
    // Strengthened to 120 and refined to 0: a level of 0 hides its label, so only `levLabel` is
    // expected beside the realm.
    const levels = [
      [IEquipAttrType.ex_hero_seal_stren, 120],
      [IEquipAttrType.ex_hero_seal_refine, 0],
    ];
    const exattr = levels.map(([type, value]) => ({ type, value, target: 0, desc: '' }));
    slot.updateData({ base_id: SEAL, exattr }, rowOf(SEAL));
    expect([marks(), cell.levLabel.text]).toEqual([['realmImg', 'levLabel'], '120']);
  });

  // `setIsHero` takes the picture's id from the kept row, so it has to come after `updateData`.
  it('the hero in place of its fragment, when it stands for the whole one', () => {
    slot.updateData({ base_id: FRAGMENT }, rowOf(FRAGMENT));
    slot.setIsHero(true);
    expect([cell.iconImg.icon, cell.spImg.visible]).toEqual([`hero/${FRAGMENT}.png`, false]);
  });

  // The double mark is expected to survive, because `resetView` leaves it alone. Where the cell is
  // decides whether it stays visible when emptied, so `wayType` is set before the second call.
  it('nothing of what it held before; in the bag its frame stays', () => {
    slot.updateData({ base_id: FRAGMENT, quantity: 7 }, rowOf(FRAGMENT));
    slot.setSelectStatus(true);
    slot.setRed(true);
    slot.setDoubleFlag(true);
    slot.updateData();
    expect([cell.visible, marks(), count(), cell.doubleGroup.visible]).toEqual([false, [], '', true]);
    slot.wayType = EWayType.backpack;
    slot.updateData(undefined);
    expect([cell.visible, cell.bgImg.source]).toEqual([true, 'sys_icon_djbg7']);
  });
});

describe('a tap on a cell', () => {
  // Sent straight to the group the slot listens on.
  const tap = () => cell.upGroup.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));

  it.each([
    [EQUIPMENT, 'equipTips'],
    [FRAGMENT, 'backpackDebrisTipsUi'],
    [SILK, 'silkTips'],
    [WEAPON, 'shenBingTips'],
    [SEAL, 'sealTips'],
    [ORDINARY, 'backpackNormalItemTips'],
  ])('opens the tip of goods of group %i', (id, view) => {
    slot.updateData({ base_id: id, id: 77 }, rowOf(id));
    tap();
    expect(log.opened).toEqual([view]);
  });

  // The tap must write the place into the record itself, and `piece` comes twice so that its
  // second place has to replace the first.
  it('gives the tip the goods themselves, which go on changing, and tells where they are: each place offers something else', () => {
    const { BACKPACK_SET_ITEM_NORMAL_TIPS: ordinary, BACKPACK_SET_DEBRIS_TIPS: fragment } = BackpackConst;
    const tips = heard(BackpackCtrl.getInstance(), ordinary, fragment);
    const [piece, part] = [ORDINARY, FRAGMENT].map((base_id): GoodsRecord => ({ base_id, id: 77 }));
    // The order counts: the first tip heard belongs to `piece` and the second to `part`, and they
    // are read by position below.
    for (const [goods, wayType] of [
      [piece, EWayType.backpack],
      [part, EWayType.backpack],
      [piece, EWayType.normal],
    ] as const) {
      slot.wayType = wayType;
      slot.updateData(goods);
      tap();
      expect(goods.wayType).toBe(wayType);
    }
    // Compared by identity, since an equal copy would not follow later changes. Ordinary goods
    // arrive inside `itemdata`, a fragment as the argument itself.
    expect([(tips[0][1] as { itemdata: unknown }).itemdata, tips[1][1]].map((goods, i) => goods === [piece, part][i])).toEqual([
      true,
      true,
    ]);
  });

  // In this place a tap sends the group and the goods as an event, and no tip may open besides.
  it('puts goods into the message that is being written', () => {
    const sent = heard(GlobalCtrl.getInstance(), MsgEumn.CHAT_SEND_ITEM);
    slot.wayType = EWayType.facePanel;
    for (const id of [EQUIPMENT, ORDINARY]) {
      slot.updateData({ base_id: id, id: 77 }, rowOf(id));
      tap();
    }
    expect(sent.map(([, group, goods]) => [group, (goods as { id: number }).id])).toEqual([
      [3, 77],
      [1, 77],
    ]);
    expect(log.opened).toEqual([]);
  });

  // The first three cases leave the slot without kept goods or without a row, and `itemClick`
  // needs both.
  it.each<[string, () => void]>([
    ['that keeps nothing', () => slot.updateData({ base_id: ORDINARY }, rowOf(ORDINARY), false)],
    ['of which the catalogue knows nothing', () => slot.updateData({ base_id: UNKNOWN })],
    ['that is empty', () => slot.updateData()],
    [
      'that takes no taps',
      () => {
        // The list and the row are both kept here, so only the switch can stop the tap.
        slot.updateData([], rowOf(ORDINARY));
        slot.isUseClick = false;
      },
    ],
    [
      'that stands for a whole hero',
      () => {
        // Here `itemClick` still hands the tap on, and `tapGoods` is told that the goods stand for
        // a hero.
        slot.updateData({ base_id: FRAGMENT }, rowOf(FRAGMENT));
        slot.setIsHero(true);
      },
    ],
    [
      'that was given up',
      () => {
        // `destroy` takes the listener off the cell, so the tap no longer reaches the slot.
        slot.updateData([], rowOf(ORDINARY));
        slot.destroy();
      },
    ],
  ])('opens nothing on one %s', (_, prepare) => {
    prepare();
    tap();
    expect(log.opened).toEqual([]);
  });
});

// Only the cell is destroyed here, not the slot. Later calls on the slot must neither throw nor
// put anything back into the cell.
it('takes no more goods once its cell is gone, whoever still holds it', () => {
  cell.destroy();
  slot.updateData([], rowOf(ORDINARY));
  slot.playEff();
  expect(cell.children).toEqual([]);
});
