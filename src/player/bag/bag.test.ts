/*
 * Tests the bag through BackpackCtrl as the game uses it: messages go in through `receive`, and
 * the tests look at events, sent messages, tips and views opened or closed. `useGame` supplies a
 * small catalogue and the `log` that collects these effects. The groups cover the copied storages,
 * pages, red dots, using goods, bulk sale and rewards. Most expected numbers come from the
 * catalogue below, so a change to a row there can touch several groups.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import '../../../test/doors';
import { catalogue, goods, heard, receive, useGame } from '../../../test/game';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { type AwardPopupRequest, BackpackConst, EItemType, type GiftSelectData } from './BackpackConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { BackpackCtrl } from './BackpackCtrl';

const bag = BackpackCtrl.getInstance();
/**
 * The sale reads the first entry's `num`, whatever its key.
 */
const prize = (num: number) => ({ 0: { type: 'gain', label: 'coin', num } as const });
/**
 * Some gaps are deliberate: 999 and 9 have no row at all, 403 has a row but no `comb_data`, and
 * 5003010 has no `sell_prize`. Tests below depend on each of them.
 */
const log = useGame(
  {
    error_code_data: { 1001002: '物品数量不足' },
    comb_data: {
      2: { 401: { num: 50, hero_id: 401 }, 402: { num: 50, hero_id: 402 } },
      6: { 141: { num: 20, god_animal_id: 131 } },
    },
    item_data: catalogue({
      100: {},
      101: { isredpoint: 1 },
      190: { group: 19 },
      5001010: { group: 3, color: 1, star: 1, sell_prize: prize(100), attr: { 13: '60' } },
      5002010: { group: 3, color: 1, star: 2, sell_prize: prize(200) },
      5003010: { group: 3, color: 4, star: 1 },
      220: { group: 22 },
      111: { group: 11 },
      51: { group: 5 },
      52: { group: 5 },
      401: { group: 4 },
      402: { group: 4 },
      403: { group: 4 },
      404: { group: 4, isredpoint: 1 },
      141: { group: 14, isredpoint: 1 },
      131: { group: 13 },
      21: { group: 2, type: 3, select_items: { 1: { item_id: 100, bind: 1, num: 5 }, 2: { item_id: 9, bind: 1, num: 1 } } },
      22: { group: 1, type: 4, select_items: { 1: { item_id: 401, bind: 1, num: 50 } } },
    }),
  },
  bag,
);

/**
 * Storage type 2 is the bag. This message replaces its whole content, so `fill()` without goods
 * empties it.
 */
const fill = (...items: ReturnType<typeof goods>[]) => receive(17000, { storagetype: 2, items });
/**
 * Unlike `fill`, this leaves all other goods where they are, and adds those whose id is new.
 */
const change = (...items: ReturnType<typeof goods>[]) => receive(17001, { storagetype: 2, items });
const remove = (...ids: number[]) => receive(17002, { storagetype: 2, items: ids.map((id) => ({ id })) });
const ids = (list: readonly { id: number }[]) => list.map(({ id }) => id);

describe('the copy of the storages', () => {
  it('keeps the records that views hold, and leaves out what no catalogue knows', () => {
    const { BACKPACK_UPDATE, BACKPACK_UPDATE_ITEM, GOD_ANIMAL_BAG_DELETE_ITEM } = BackpackConst;
    const events = heard(bag, BACKPACK_UPDATE, BACKPACK_UPDATE_ITEM, GOD_ANIMAL_BAG_DELETE_ITEM);
    fill(goods(1, 100, 9, { old_id: 7 }), goods(2, 999), goods(3, 5001010));
    const held = bag.GetItemById(1);
    // One message with three cases: goods 1 are known, goods 4 are new, and goods 5 have no
    // catalogue row and must not appear.
    change(goods(1, 100, 4), goods(4, 101), goods(5, 999));
    // The identity check matters most: the record taken before the change must still be the bag's
    // own, now with quantity 4 and the `old_id` from the first message.
    expect([held!.quantity, held!.old_id, bag.GetItemById(1) === held]).toEqual([4, 7, true]);
    // The power of 60 comes from the row's `attr`, as the server's item doesn't bring it.
    expect([ids(bag.getBackpackData()), bag.GetItemById(3)!.power]).toEqual([[1, 3, 4], 60]);
    // Removing an id that the bag doesn't hold, here 99, must pass quietly.
    remove(3, 99);
    // Type 4 is the god animals' storage. The bag has goods 1 as well, and they have to stay.
    receive(17002, { storagetype: 4, items: [{ id: 1 }] });
    expect(ids(bag.getBackpackData())).toEqual([1, 4]);
    // The removal from the bag sends an event that isn't listened for here, so three types are
    // left.
    expect(events.map(([type]) => type)).toEqual([BACKPACK_UPDATE, BACKPACK_UPDATE_ITEM, GOD_ANIMAL_BAG_DELETE_ITEM]);
  });

  it('counts what has become something else as that alone, in its old place', () => {
    fill(goods(1, 401, 3), goods(2, 402, 4));
    // Only the base id changes. The piece has to leave the shelf of 401 and join that of 402,
    // which then counts 3 + 4 = 7.
    change(goods(1, 402, 3));
    const counted = [401, 402].map((baseId) => PropsCtrl.getInstance().findGoodsNum(baseId));
    // Both base ids are of group 4, so the piece never leaves the group's shelf. Were it taken off
    // and put back, the order would be [2, 1].
    expect([counted, ids(PropsCtrl.getInstance().findGoodsByGroupAndType(4))]).toEqual([
      [0, 7],
      [1, 2],
    ]);
  });

  it('reads the last extra attribute of a kind', () => {
    // The values are 10, 11 and 12 for the types 3, 3 and 4, so the last of type 3 is 11 and that
    // of type 4 is 12.
    const exattr = [3, 3, 4].map((type, i) => ({ type, target: 0, value: 10 + i, desc: '' }));
    expect([bag.getSealStrengLev(exattr), bag.getSealRefineLev(exattr)]).toEqual([11, 12]);
    // A list without the wanted type gives 0, and so does an empty one.
    expect([bag.getShenBingStrengLev({ exattr }), bag.getSealStrengLev([])]).toEqual([0, 0]);
  });
});

describe('pages', () => {
  it.each([
    [EItemType.item, [1, 8]],
    [EItemType.equip, [4, 3, 2, 5]],
    [EItemType.debris, [10, 12, 9]],
    [EItemType.shenbing, [6]],
    [EItemType.silkbag, [14, 7]],
    [9, []],
  ])('page %i', (page, expected) => {
    // Goods 9 and 12 are two stacks of 401, which needs 50: the one with 60 comes before the one
    // with 30. Goods 11 can't be composed, as 403 has no `comb_data`, and goods 13 are god animal
    // fragments; neither appears on a page tested here.
    fill(
      goods(1, 100),
      goods(2, 5001010),
      goods(3, 5002010),
      goods(4, 5003010),
      goods(5, 220),
      goods(6, 111),
      goods(7, 51),
      goods(8, 101),
      goods(9, 401, 30),
      goods(10, 402, 50),
      goods(11, 403, 90),
      goods(12, 401, 60),
      goods(13, 141, 5),
      goods(14, 52),
    );
    expect(ids(bag.getGoodsByType(page))).toEqual(expected);
  });

  it('are filled up to 25 cells, and longer ones stay whole', () => {
    const shown = heard(bag, BackpackConst.SHOW_GOODS_ITEM);
    // Selected while the bag is still empty, so the first event brings 25 empty cells.
    bag.selectBagType(EItemType.item);
    fill(...Array.from({ length: 30 }, (_, i) => goods(i + 1, 100)));
    bag.selectBagType(EItemType.item);
    expect(shown.map(([, cells, page]) => [(cells as unknown[]).length, page])).toEqual([
      [25, 0],
      [30, 0],
    ]);
    // An empty cell is an empty list, not undefined or null; see `BagCell`.
    expect((shown[0][1] as unknown[])[24]).toEqual([]);
  });
});

describe('red dots', () => {
  const PAGES = ['ITEM', 'EQUIP', 'DEBRIS', 'SB', 'SILK'] as const;
  const isLit = (page: (typeof PAGES)[number]) =>
    RedCtrl.getInstance().getRedDotIsShow(BackpackConst[`BACKPACK_SYSTEM_RED_${page}_PAGE`]);
  const lit = () => PAGES.filter(isLit);

  it.each<[string, ReturnType<typeof goods>, string[]]>([
    ['goods that ask for it', goods(1, 101), ['ITEM']],
    ['enough fragments', goods(1, 401, 50), ['DEBRIS']],
    ['too few fragments', goods(1, 401, 49), []],
    ['fragments that ask for it, however few', goods(1, 404, 1), ['DEBRIS']],
    ['fragments of a god animal, which no page lists', goods(1, 141), ['ITEM']],
    ['plain goods', goods(1, 100), []],
  ])('%s', (_, item, pages) => {
    // The same goods arrive once in a full list and once as a single change, because the first
    // path rebuilds all dots and the second updates one. Both must end alike.
    for (const arrive of [fill, change]) {
      // Without this the second round would find goods 1 already there and already dotted.
      fill();
      arrive(item);
      expect(lit()).toEqual(pages);
      // The main dot and the item's own dot are checked too: they have to follow the page's dot in
      // both directions.
      expect(RedCtrl.getInstance().getRedDotIsShow(BackpackConst.BACKPACK_SYSTEM_RED_MAIN)).toBe(pages.length > 0);
      expect(RedCtrl.getInstance().getRedDotIsShow(`${BackpackConst.BACKPACK_SYSTEM_RED_ITEM_}1`)).toBe(pages.length > 0);
    }
  });

  it('follow every change of one item', () => {
    fill(goods(1, 401, 60), goods(2, 101));
    // The quantity falls from 60 to 10, below the 50 needed, so the dot on the fragments' page
    // goes and that of goods 2 stays.
    change(goods(1, 401, 10));
    expect(lit()).toEqual(['ITEM']);
    change(goods(1, 401, 50));
    remove(2);
    expect(lit()).toEqual(['DEBRIS']);
    // The piece has become another one.
    change(goods(1, 101));
    // The same id now belongs to another page. If the old dot weren't destroyed first, DEBRIS
    // would stay lit beside ITEM.
    expect(lit()).toEqual(['ITEM']);
    remove(1);
    expect(lit()).toEqual([]);
  });
});

describe('using goods', () => {
  // Goods 1 are of a silent group, goods 2 and 3 are gifts with a choice, and goods 4 are plain.
  beforeEach(() => fill(goods(1, 190, 3), goods(2, 21, 4), goods(3, 22, 1), goods(4, 100, 2)));

  it('says that it worked only when the server has taken them', () => {
    bag.useGoods(190, 1, 1);
    expect([log.sent, log.tips]).toEqual([[[17008, { id: 1, quantity: 1 }]], []]);
    // This update names goods 1 with their old quantity of 3, while the use should leave 2, so it
    // doesn't confirm anything.
    change(goods(4, 100, 1), goods(1, 190, 3));
    expect(log.tips).toEqual([]);
    change(goods(1, 190, 2));
    // Uses up the remaining 2. The server then tells of a removal instead of a quantity, which has
    // to count as success too.
    bag.useGoods(190, 1, 2);
    remove(1);
    expect(log.tips).toEqual(['使用成功', '使用成功']);
  });

  it('says so of each use, also when the next one is begun before the answer', () => {
    bag.useGoods(190, 1, 1);
    bag.useGoods(190, 1, 1);
    // The open uses should leave 2 and 1. A quantity of 2 confirms only the first; counting both
    // from the bag's 3 would report two successes here.
    change(goods(1, 190, 2));
    expect(log.tips).toEqual(['使用成功']);
    change(goods(1, 190, 1));
    expect(log.tips).toEqual(['使用成功', '使用成功']);
  });

  it('says nothing of a use that was lost with the connection', () => {
    bag.useGoods(190, 1, 1);
    // A full list is what arrives after a reconnection, and it drops the open uses. The removal
    // below would otherwise count as a success.
    fill(goods(1, 190, 3));
    remove(1);
    expect(log.tips).toEqual([]);
  });

  it('says why it failed, and nothing of success after it', () => {
    bag.useGoods(190, 1, 1);
    receive(17099, { code: 1001002 });
    // The quantity does fall below the expected 2, but the error has already closed the use.
    change(goods(1, 190, 1));
    expect(log.tips).toEqual(['物品数量不足']);
  });

  it.each([
    [21, 2, false, [100, 9]],
    [22, 3, true, [401]],
  ])('gift %i opens its choice and sends nothing', (base, id, isRealm, choices) => {
    const shown = heard(bag, BackpackConst.SHOW_GIFT_SELECT_UI_DATA);
    bag.useGoods(base, id, 1);
    const gift = shown[0][1] as GiftSelectData;
    // `num` is how many of the gift the player owns, 4 and 1 here, not how much a choice contains.
    expect([gift.is_show_realm, gift.num]).toEqual([isRealm, bag.GetItemById(id)!.quantity]);
    // Content 9 is offered although the catalogue has no row for it.
    expect([gift.goods_list.map(({ base_id }) => base_id), log.sent]).toEqual([choices, []]);
  });

  it('a choice that the server refuses leaves the gift open; a second tap opens no second gift', () => {
    const choose = () => bag.send17037(2, 100, 1);
    choose();
    choose();
    receive(17037, { res: 0, code: 1001002 });
    // The second tap came before the answer, so one message was sent. The refusal shows its text
    // and closes nothing.
    expect([log.tips, log.closed, log.sent.length]).toEqual([['物品数量不足'], [], 1]);
    // The refusal was an answer, so the same gift can be sent again.
    choose();
    receive(17037, { res: 1, code: 0 });
    expect([log.closed, log.sent.length]).toEqual([[ViewConst.backpackGiftSelectUi], 2]);
  });
});

describe('selling equipment by colour and star', () => {
  // The pieces' own colours differ from their rows' colours on purpose: picking goes by the piece,
  // the warning by the catalogue.
  beforeEach(() =>
    fill(
      goods(1, 5002010, 2, { color: 1 }),
      goods(2, 5001010, 1, { color: 3 }),
      goods(3, 5001010, 4, { color: 2 }),
      goods(4, 5003010, 1, { color: 5 }),
    ),
  );

  it('picks star by star, and sells once what was shown, whatever happens to the bag meanwhile', () => {
    const shown = heard(bag, BackpackConst.SHOW_EQUIP_SELL_ALERT_UI_DATA);
    bag.openSellAlertUi([1, 2], [1, 2]);
    // Colours 1 and 2 leave goods 1 and 3, and goods 3 come first because star 1 is asked first.
    // That makes 4 + 2 = 6 pieces for 4 × 100 + 2 × 200 = 800.
    expect(shown[0][1]).toEqual({ num: 6, price: 800, showTips: false });
    // The stack grows to 9 after the offer, yet the sale below must still name 4.
    change(goods(3, 5001010, 9, { color: 2 }));
    bag.clickSellEquipOkBtn();
    bag.clickSellEquipOkBtn();
    expect(log.sent).toEqual([
      [
        17017,
        {
          type: 2,
          list: [
            { id: 3, quantity: 4 },
            { id: 1, quantity: 2 },
          ],
        },
      ],
    ]);
    // Sending alone doesn't close the question; the server's answer does.
    expect(log.closed).not.toContain(ViewConst.backpackSellAlertUi);
    receive(17017, { type: 2 });
    expect(log.closed).toContain(ViewConst.backpackSellAlertUi);
  });

  it('warns of precious pieces, which may be worth nothing', () => {
    const shown = heard(bag, BackpackConst.SHOW_EQUIP_SELL_ALERT_UI_DATA);
    bag.openSellAlertUi([5], [1]);
    // The piece has colour 5 and its row colour 4, which is enough for the warning. Without a
    // `sell_prize` the price is 0.
    expect(shown[0][1]).toEqual({ num: 1, price: 0, showTips: true });
  });

  it('says when nothing fits, and then sells nothing', () => {
    // The only piece of colour 1 has star 2, so the offer is empty and the OK button has nothing
    // to send.
    bag.openSellAlertUi([1], [1]);
    bag.clickSellEquipOkBtn();
    expect([log.tips, log.opened, log.closed, log.sent]).toEqual([['没有符合要求的装备'], [], [], []]);
  });
});

describe('rewards', () => {
  const notice = (notice_type: number, ...list: [base: number, num: number][]) =>
    receive(17021, { notice_type, list: list.map(([base_id, num]) => ({ base_id, num })) });
  const popups = () => {
    // Recording begins when `popups` is called; the function it returns reads what has come in up
    // to that moment. Notices sent earlier aren't seen.
    const shown = heard(bag, BackpackConst.SHOW_ARWARD_GOODS_UI);
    return () => shown.map(([, request]) => (request as AwardPopupRequest).goodsList.map(({ base_id }) => base_id));
  };

  it.each([
    [0, 0, 0],
    [1, 0, 1],
    [2, 2, 0],
    [3, 2, 1],
    [9, 0, 1],
    [4, 0, 0],
    [99, 0, 0],
  ])('notice %i: %i drops, %i popups', (type, drops, shown) => {
    const lists = popups();
    // 999 has no catalogue row, so at most two drops are told for three entries. Kind 4 is held
    // for its feature and kind 99 is unknown, so neither shows at once.
    notice(type, [100, 3], [999, 1], [101, 1]);
    expect([log.tips.length, lists().length]).toEqual([drops, shown]);
  });

  it('claimed one after the other are read in one popup, as long as it is open', () => {
    const lists = popups();
    // The view's visibility is set by hand, since it decides whether a new notice joins the popup
    // or starts another.
    const isOpen = vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(false);
    notice(1, [100, 1]);
    isOpen.mockReturnValue(true);
    notice(1, [101, 1]);
    isOpen.mockReturnValue(false);
    notice(1, [102, 1]);
    expect(lists()).toEqual([[100], [100, 101], [102]]);
  });

  it('wait for the feature that shows them, once; the last notice counts', () => {
    const lists = popups();
    notice(4, [100, 1]);
    notice(4, [101, 1]);
    // Reading the reward leaves it in place; showing it takes it away, so the second call below
    // has nothing to show.
    expect(bag.getRealFightReward()).toEqual([{ base_id: 101, num: 1 }]);
    bag.showFightEndReward();
    bag.showFightEndReward();
    expect([lists(), bag.getRealFightReward()]).toEqual([[[101]], null]);
  });

  it('told after an outage are shown at once: the answer for which they wait was lost', () => {
    const lists = popups();
    bag.finishAutoConnect();
    notice(11, [100, 1]);
    // The full list ends the state after the outage, so the next notice of kind 11 is held again
    // until its feature asks.
    fill();
    notice(11, [101, 1]);
    expect(lists()).toEqual([[100]]);
    bag.showMidAutumnEndReward();
    expect(lists()).toEqual([[100], [101]]);
  });

  it('of the endless trial add up', () => {
    notice(10, [7, 10]);
    // Entries with the same base id add up, 10 + 5 = 15, and a new one goes to the end.
    notice(10, [7, 5], [8, 1]);
    expect(bag.getEndlessFightReward()).toEqual([
      { base_id: 7, num: 15 },
      { base_id: 8, num: 1 },
    ]);
  });

  it('of a summons show the jades last', () => {
    const lists = popups();
    notice(5, [18, 1], [1000130, 1], [30001, 1], [30002, 1]);
    bag.showGenerEffectEndReward();
    // 18 and 1000130 move behind the others, and within both parts the order of the notice is
    // kept.
    expect(lists()).toEqual([[30001, 30002, 18, 1000130]]);
  });

  it('composed heroes come without a count; a refusal says why', () => {
    const shown = heard(bag, BackpackConst.SHOW_ARWARD_GOODS_UI);
    receive(17051, { res: 0, err_code: 1001002, ids: [] });
    receive(17051, { res: 1, err_code: 0, ids: [{ base_id: 401 }, { base_id: 401 }] });
    const hero = { base_id: 401, is_hero: true };
    // The two equal heroes stay two entries, and the refusal brings a tip but no popup.
    expect([log.tips, shown.length, (shown[0][1] as { goodsList: unknown }).goodsList]).toEqual([
      ['物品数量不足'],
      1,
      [hero, hero],
    ]);
  });

  it('are forgotten with the player', () => {
    notice(8, [100, 1]);
    bag.clearCtrlState();
    const lists = popups();
    // The reward was held before the player's state was cleared, so the feature finds nothing to
    // show.
    bag.showTreasureEndReward();
    expect(lists()).toEqual([]);
  });
});
