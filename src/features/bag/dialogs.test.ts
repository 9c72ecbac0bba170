import { describe, expect, it, vi } from 'vitest';
import '../../../test/doors';
import { catalogue, goods, receive, useGame } from '../../../test/game';
import { press, tap, useViews } from '../../../test/views';
import { ViewConst } from '../../core/views/ViewConst';
import type { Node } from '../../engine/display/Node';
import { GetWayCtrl } from '../../player/getway/GetWayCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { EWayType } from '../../player/tips/TipsConst';
import { BackpackConst, type GiftChoice } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { BackpackBatchUseUi } from './BackpackBatchUseUi';
import { BackpackDebrisCompoundUi } from './BackpackDebrisCompoundUi';
import { BackpackDebrisTipsUi } from './BackpackDebrisTipsUi';
import { BackpackGiftSelectUi } from './BackpackGiftSelectUi';
import { BackpackNormalItemTips } from './BackpackNormalItemTips';
import { BackpackSellGoodsUi } from './BackpackSellGoodsUi';
import { BackpackSellSettingUi } from './BackpackSellSettingUi';
import { rowOf } from '../../player/bag/bagCells';

const bag = BackpackCtrl.getInstance();
const prize = { 0: { type: 'gain', label: 'coin', num: 30 } } as const;
const choices = Object.fromEntries([401, 402, 403, 9].map((item_id, i) => [i + 1, { item_id, bind: 1, num: 50 }]));
const ROWS: Record<string, [id: number, row: Partial<ItemDataConfig>]> = {
  plain: [100, {}],
  'for sale': [101, { can_sell: 1, sell_prize: prize }],
  'worth nothing': [102, { can_sell: 1 }],
  'used one by one': [103, { use_type: 1, can_sell: 1, sell_prize: prize }],
  'used many at a time': [104, { isuseall: 1, use_type: 1 }],
  'used elsewhere': [105, { openview: 500, isuseall: 1 }],
  'found elsewhere': [107, { link: '500' }],
  'a gift to choose from': [106, { isuseall: 1, type: 4, select_items: choices }],
};
const log = useGame(
  {
    client_data: { 1: { 500: { value: 34, name: 'the bag', is_recommend: 0 } } },
    comb_data: { 2: { 401: { num: 50, hero_id: 401 } }, 6: { 141: { num: 20, god_animal_id: 131 } } },
    item_data: catalogue({
      ...Object.fromEntries(Object.values(ROWS)),
      141: { group: 14 },
      401: { group: 4, type: 1, realm: 1 },
      402: { group: 4, type: 2, realm: 1 },
      403: { group: 4, realm: 2 },
    }),
  },
  bag,
);

const views = useViews();

function hold(baseId: number, quantity: number, wayType?: EWayType): ItemShowData {
  receive(17000, { storagetype: 2, items: [goods(7, baseId, quantity)] });
  return Object.assign(bag.GetItemById(7)!, { wayType });
}

const shown = (buttons: Record<string, Node>) => Object.keys(buttons).filter((name) => buttons[name].visible);

describe('the tip of goods', () => {
  it.each([
    ['plain', 1, EWayType.backpack, ['btn']],
    ['for sale', 1, EWayType.backpack, ['sellBtn']],
    ['for sale', 1, EWayType.normal, ['btn']],
    ['for sale', 1, undefined, ['btn']],
    ['worth nothing', 1, EWayType.backpack, ['btn']],
    ['used one by one', 9, EWayType.backpack, ['sellBtn', 'useBtn']],
    ['used many at a time', 9, EWayType.normal, ['btn']],
  ])('%s, %i of them, opened from %s', (name, quantity, wayType, buttons) => {
    const { btn, sellBtn, useBtn } = openTip(name, quantity, wayType);
    expect(shown({ btn, sellBtn, useBtn })).toEqual(buttons);
  });

  it.each([
    ['used one by one', 9, [[17008, { id: 7, quantity: 1 }]], []],
    ['used many at a time', 1, [[17008, { id: 7, quantity: 1 }]], []],
    ['used many at a time', 9, [], [ViewConst.backpackBatchUseUi]],
    ['a gift to choose from', 1, [], [ViewConst.backpackGiftSelectUi]],
    ['a gift to choose from', 9, [], [ViewConst.backpackGiftSelectUi]],
    ['used elsewhere', 9, [], [ViewConst.backpackSystemUi]],
  ])('using what is %s, of %i', (name, quantity, sent, opened) => {
    tap(openTip(name, quantity, EWayType.backpack).useBtn);
    expect([log.sent, log.opened.slice(1)]).toEqual([sent, opened]);
    expect(log.closed).toContain(ViewConst.backpackNormalItemTips);
  });

  it('counts on while it is open, for a use may still be under way', () => {
    const tip = openTip('used many at a time', 7, EWayType.backpack);
    receive(17001, { storagetype: 2, items: [goods(7, ROWS['used many at a time'][0], 2)] });
    expect(tip.numLabel.text).toBe('2');
  });

  it('unfolds the places where there are more, if there are any', () => {
    const tip = views.show(BackpackNormalItemTips, ViewConst.backpackNormalItemTips);
    const unfolded = ['plain', 'found elsewhere', 'plain'].map((name) => {
      GetWayCtrl.getInstance().showGetWayUi(ROWS[name][0]);
      return [tip.getWayBtn.visible, tip.getWayGroup.visible];
    });
    expect(unfolded).toEqual([
      [false, false],
      [true, true],
      [false, false],
    ]);
  });

  function openTip(name: string, quantity: number, wayType: EWayType | undefined): BackpackNormalItemTips {
    const tip = views.show(BackpackNormalItemTips, ViewConst.backpackNormalItemTips);
    const item = hold(ROWS[name][0], quantity, wayType);
    bag.showItemTips(item, rowOf(item));
    return tip;
  }
});

describe('the tip of fragments', () => {
  it.each([
    [401, 120, [], [], [ViewConst.backpackDebrisCompoundUi]],
    [401, 60, [], [[17051, { id: 401, num: 1 }]], []],
    [401, 40, ['数量不足'], [], []],
    [402, 400, ['数量不足'], [], []],
  ])('composing %i, of which there are %i', (baseId, quantity, tips, sent, opened) => {
    const tip = views.show(BackpackDebrisTipsUi, ViewConst.backpackDebrisTipsUi);
    bag.showBackpackDebrisTips(hold(baseId, quantity, EWayType.backpack));
    expect(tip.hechengBtn.visible).toBe(true);
    tap(tip.hechengBtn);
    expect([log.tips, log.sent, log.opened.slice(1)]).toEqual([tips, sent, opened]);
    expect(log.closed).toEqual(tips.length ? [] : [ViewConst.backpackDebrisTipsUi]);
  });

  it.each([
    { what: 'a hero in the bag', piece: { base_id: 401, wayType: EWayType.backpack }, buttons: ['xiangqingBtn', 'hechengBtn'] },
    { what: 'a hero elsewhere', piece: { base_id: 401 }, buttons: ['xiangqingBtn'] },
    { what: 'any hero in the bag', piece: { base_id: 402, wayType: EWayType.backpack }, buttons: ['hechengBtn'] },
  ])('of $what offers $buttons', ({ piece, buttons }) => {
    const tip = views.show(BackpackDebrisTipsUi, ViewConst.backpackDebrisTipsUi);
    bag.showBackpackDebrisTips(piece);
    const { xiangqingBtn, hechengBtn } = tip;
    expect(shown({ xiangqingBtn, hechengBtn })).toEqual(buttons);
  });
});

describe('dialogs that ask how many', () => {
  it.each([
    [401, 120, 17051, { id: 401, num: 2 }],
    [141, 61, 17055, { pieces_bid: 141, num: 3 }],
  ])('compose all of %i at first', (baseId, quantity, message, data) => {
    const dialog = views.show(BackpackDebrisCompoundUi, ViewConst.backpackDebrisCompoundUi);
    bag.showDebrisCompoundUi(hold(baseId, quantity));
    tap(dialog.hechengBtn);
    expect(log.sent).toEqual([[message, data]]);
  });

  it('sell the whole stack at first, and tell what it brings', () => {
    const dialog = views.show(BackpackSellGoodsUi, ViewConst.backpackSellGoodsUi);
    bag.openSellGoodsUi(hold(ROWS['for sale'][0], 30));
    expect([dialog.sellNumLabel.text, dialog.allPriceLabel.text]).toEqual(['30', '900']);
    dialog.numberBar.setCurNum(4);
    expect(dialog.allPriceLabel.text).toBe('120');
    tap(dialog.sellBtn);
    expect(log.sent).toEqual([[17017, { type: 2, list: [{ id: 7, quantity: 4 }] }]]);
  });

  it('use as many as the player wants', () => {
    const dialog = views.show(BackpackBatchUseUi, ViewConst.backpackBatchUseUi);
    bag.showBatchUseUi(hold(ROWS['used many at a time'][0], 9));
    tap(dialog.numberBar.btn2);
    tap(dialog.okBtn);
    expect(log.sent).toEqual([[17008, { id: 7, quantity: 8 }]]);
  });

  it('offer what is left when the last deed is answered only now', () => {
    const fragments = views.show(BackpackDebrisCompoundUi, ViewConst.backpackDebrisCompoundUi);
    bag.showDebrisCompoundUi(hold(401, 160));
    const offered = () => [fragments.progress.value, fragments.numberBar.getCurNumber()];
    const before = offered();
    receive(17001, { storagetype: 2, items: [goods(7, 401, 60)] });
    expect([before, offered(), log.closed]).toEqual([[160, 3], [60, 1], []]);

    const sale = views.show(BackpackSellGoodsUi, ViewConst.backpackSellGoodsUi);
    bag.openSellGoodsUi(hold(ROWS['for sale'][0], 30));
    sale.numberBar.setCurNum(4);
    for (const quantity of [20, 3]) receive(17001, { storagetype: 2, items: [goods(7, ROWS['for sale'][0], quantity)] });
    expect(sale.allPriceLabel.text).toBe('90');
    log.closed.length = 0;
    receive(17002, { storagetype: 2, items: [{ id: 7 }] });
    expect(log.closed).toContain(ViewConst.backpackSellGoodsUi);
  });
});

it('a gift gives one kind of things: another one, or another kingdom, unticks the first', () => {
  const dialog = views.show(BackpackGiftSelectUi, ViewConst.backpackGiftSelectUi);
  const gift = hold(ROWS['a gift to choose from'][0], 3);
  bag.useGoods(gift.base_id, gift.id, 3);
  const listed = () => dialog.goodsList.dataProvider!.source.map((choice) => choice as GiftChoice);
  const choose = (choice: GiftChoice) => {
    choice.is_choice = true;
    bag.sendEvent(BackpackConst.SELECT_GIFT_CHANGE_HANDLER, choice);
  };
  expect(listed().map(({ base_id }) => base_id)).toEqual([401, 402]);
  for (const choice of listed()) choose(choice);
  expect(listed().map(({ is_choice }) => is_choice)).toEqual([false, true]);
  tap(dialog.typeGroup.item2.btnGroup);
  tap(dialog.okBtn);
  expect([log.tips, log.sent]).toEqual([['请选择一个要换的道具'], []]);
  choose(listed()[0]);
  tap(dialog.numberBar.btn3);
  tap(dialog.okBtn);
  expect(log.sent).toEqual([[17037, { id: 7, select_id: 403, num: 2 }]]);
});

it('a sale by colours and stars starts with the plainest', () => {
  const picked = vi.spyOn(bag, 'openSellAlertUi').mockImplementation(() => {});
  const dialog = views.show(BackpackSellSettingUi, ViewConst.backpackSellSettingUi);
  tap(dialog.sellBtn);
  tap(dialog.allSelectCom.cxBox);
  tap(dialog.sellBtn);
  tap(dialog.checkColor3.cxBox);
  tap(dialog.checkstar1.cxBox);
  tap(dialog.sellBtn);
  expect(picked.mock.calls).toEqual([
    [
      [1, 2],
      [1, 2],
    ],
    [
      [1, 2, 3, 4, 5],
      [1, 2, 3, 4, 5, 6],
    ],
    [
      [1, 2, 4, 5],
      [2, 3, 4, 5, 6],
    ],
  ]);
});

it('a tap on a colour’s name means that colour', () => {
  const { checkColor1, checkColor2 } = views.show(BackpackSellSettingUi, ViewConst.backpackSellSettingUi);
  press(checkColor1.label1);
  expect([checkColor1, checkColor2].map(({ cxBox }) => cxBox.selected)).toEqual([false, true]);
});
