import { beforeEach, describe, expect, it } from 'vitest';
import '../../../test/doors';
import { catalogue, messageWith, receive, useGame } from '../../../test/game';
import { defineTextStyles } from '../../../test/pictures';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { Label } from '../../engine/ui/Label';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { EFuncType, NCityConst } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ShopBatchBuyUi } from './ShopBatchBuyUi';
import type { ShopRow } from './ShopCell';
import { refreshShopType, tabType } from './ShopConst';
import { ShopCtrl } from './ShopCtrl';
import { shopMessages } from './shopMessages';
import { ShopTabBtnUi } from './ShopTabBtnUi';
import { ShopUi } from './ShopUi';

const LIMITED = 101001;
const UNLIMITED = 101002;
const FOR_COINS = 101003;
const FOR_VIPS = 101004;
const TOO_HIGH = 101005;

const tier = (key: number, min_count: number, max_count: number, label: string, num: number) => ({
  [key]: { key, min_count, max_count, loss: { 0: { type: 'loss', label, num } }, discount: key === 2 ? 8 : 0 },
});
const row = (id: number, values: object = {}) => ({
  id,
  base_id: 1000070,
  num: 1,
  shop_type: 101,
  tab: 1,
  page: 1,
  lv_limit: 1,
  vip_limit: 0,
  shop_desc: 'not yet',
  today_buy_loss: tier(1, 0, 999, 'gold', 60),
  ...values,
});
const rows = [
  row(LIMITED, { today_buy_loss: { ...tier(2, 6, 999, 'gold', 90), ...tier(1, 0, 5, 'gold', 60) } }),
  row(UNLIMITED),
  row(FOR_COINS, { today_buy_loss: tier(1, 0, 999, 'coin', 5) }),
  row(FOR_VIPS, { vip_limit: 2 }),
  row(TOO_HIGH, { lv_limit: 50, today_buy_loss: tier(1, 0, 999, 'coin', 5) }),
  row(701001, { shop_type: 701, tab: 7 }),
];

const shops = ShopCtrl.getInstance();
const tables = {
  shop_data: {
    1: Object.fromEntries(rows.map((one) => [one.id, one])),
    refresh_shop: {
      1: { shop_type: 1, refresh_loss_1: { 0: { type: 'loss', label: 'hero_soul', num: 5000 } }, refresh_loss_2: '' },
    },
  },
  item_data: catalogue({ 2: {}, 5: {}, 1000070: {}, 1000080: {} }),
};
const log = useGame(tables, shops, BackpackCtrl.getInstance());
const views = useViews();
const pass = useTime();

const sent = (id: number) => log.sent.flatMap(([one, data]) => (one === id ? [Object.values(data as object)] : []));
const count = (id: number, counts: object) => messageWith(shopMessages.recv[12100].goods[0], { id, check_cond: 1, ...counts });
const told = (...goods: ReturnType<typeof count>[]) => receive(12100, { type: 101, goods });

beforeEach(() => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 20, gold: 100, coin: 3, hero_soul: 6000 });
});

const cell = (view: ShopUi, place: number) => {
  view.stage!.validateNow();
  const { item1, item2, item3 } = view.goodsList.getRenderer(Math.floor(place / 3)) as InstanceType<typeof ShopRow>;
  return [item1, item2, item3][place % 3];
};
const shown = (view: ShopUi, place: number) => {
  const { limitLabel, priceLabel, stampImg, buyGroup, discountGroup, discountLabel } = cell(view, place);
  const discount = discountGroup.visible ? discountLabel.text : '';
  return [limitLabel.text, priceLabel.text, discount, stampImg.visible, buyGroup.touchEnabled];
};

const isTownRed = () => RedCtrl.getInstance().getRedDotIsShow(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.shop);

describe('goods with a fixed price', () => {
  it.each([
    ['any number', {}, ['', '90', '8折', false, true]],
    ['a daily limit', { today_buy_count: 2, today_buy_count_max: 5 }, ['每日限购：2/5个', '60', '', false, true]],
    ['a higher price by now', { today_buy_count: 6, today_buy_count_max: 9 }, ['每日限购：6/9个', '90', '8折', false, true]],
    ['nothing left', { total_buy_count: 1, total_buy_count_max: 1 }, ['限购1/1个', '60', '', true, false]],
    [
      'nothing left today, though there is this week',
      { today_buy_count: 5, today_buy_count_max: 5, week_buy_count: 5, week_buy_count_max: 10 },
      ['每周限购：5/10个', '60', '', true, false],
    ],
    ['a condition', { check_cond: 0, today_buy_count_max: 5 }, ['not yet', '60', '', false, true]],
  ])('show %s', (_, counts, expected) => {
    const view = views.show(ShopUi, ViewConst.shopUi);
    told(count(LIMITED, counts), count(7, counts));
    expect(shown(view, 0)).toEqual(expected);
  });

  it('are bought in the dialog, and counted even when the page is closed', () => {
    told(count(LIMITED, { today_buy_count_max: 5, today_buy_count: 2, week_buy_count_max: 3, week_buy_count: 1 }));
    const view = views.show(ShopUi, ViewConst.shopUi);
    const dialog = views.show(ShopBatchBuyUi, ViewConst.shopBatchBuyUi);
    tap(cell(view, 0).buyGroup);
    tap(dialog.numberBar.btn4);
    const { limitLabel, countLabel, totalLabel } = dialog;
    expect([limitLabel, countLabel, totalLabel].map(({ text }) => text)).toEqual(['限购2个', '购买数量：2', '120']);
    expect(totalLabel.isShort).toBe(true);
    tap(dialog.numberBar.btn2);
    expect(totalLabel.isShort).toBe(false);
    tap(dialog.okBtn);
    expect(sent(12101)).toEqual([[101, LIMITED, 1, 0]]);
    view.removeAllDataListener();
    const counts = { today_buy_count: 3, week_buy_count: 2, total_buy_count: 9 };
    receive(12101, { type: 101, id: LIMITED, num: 1, use_type: 0, ...counts });
    expect(shown(views.show(ShopUi, ViewConst.shopUi), 0)[0]).toBe('每周限购：2/3个');
  });

  it('can be asked for again once the last purchase was answered', () => {
    const dialog = views.show(ShopBatchBuyUi, ViewConst.shopBatchBuyUi);
    shops.openQuickBuyView(701001);
    tap(dialog.numberBar.btn4);
    expect([dialog.limitLabel.text, dialog.totalLabel.text]).toEqual(['', '660']);
    shops.quickBuy(701001, 3);
    shops.quickBuy(7);
    tap(dialog.okBtn);
    expect([sent(12101), log.tips, log.closed]).toEqual([[[701, 701001, 3, 0]], ['不存在此商品！', '操作太快'], []]);
    receive(12199, { code: 1002004 });
    tap(dialog.okBtn);
    expect(sent(12101).at(-1)).toEqual([701, 701001, 11, 0]);
  });

  it('lead whoever has too little to more, and tell who may not buy them', () => {
    const view = views.show(ShopUi, ViewConst.shopUi);
    const buy = (place: number) => {
      tap(cell(view, place).buyGroup);
      return [log.opened.splice(0), log.tips.splice(0)];
    };
    expect(buy(1)).toEqual([[ViewConst.shopBatchBuyUi], []]);
    RoleCtrl.getInstance().roleData!.gold = 59;
    expect(buy(1)).toEqual([[ViewConst.backpackNormalItemTips], ['元宝不足']]);
    expect(buy(3)).toEqual([[], ['VIP2以上可购买']]);
  });

  it.each([
    [true, { today_buy_count_max: 1 }],
    [true, { today_buy_count: 1, today_buy_count_max: 1, total_buy_count_max: 3 }],
    [false, { today_buy_count: 1, today_buy_count_max: 1 }],
    [false, { week_buy_count_max: 5 }],
  ])('that coins can buy make the town red: %s with %j', (isRed, counts) => {
    told(count(LIMITED, { today_buy_count_max: 9 }), count(TOO_HIGH, { today_buy_count_max: 9 }), count(FOR_COINS, counts));
    expect(isTownRed()).toBe(isRed);
  });

  it('are counted before the player sees them: his next level opens them with their limits', () => {
    told(count(TOO_HIGH, { today_buy_count: 1, today_buy_count_max: 2 }));
    const isRed = [isTownRed()];
    RoleCtrl.getInstance().SetRoleAttribute('lev', 50);
    expect(shown(views.show(ShopUi, ViewConst.shopUi), 4)[0]).toBe('每日限购：1/2个');
    isRed.push(isTownRed());
    const counts = { today_buy_count: 2, total_buy_count: 2, week_buy_count: 2 };
    receive(12101, { type: 101, id: TOO_HIGH, num: 1, use_type: 0, ...counts });
    expect([...isRed, isTownRed()]).toEqual([false, true, false]);
  });
});

describe('goods laid out for the player', () => {
  const slot = (pos: number, values: object = {}) =>
    messageWith(shopMessages.recv[12110].list[0], { pos, base_id: 1000070, num: 50, lable: 'hero_soul', price: 4000, ...values });
  const laid = (type: refreshShopType, values: object = {}, ...list: ReturnType<typeof slot>[]) =>
    receive(12110, messageWith(shopMessages.recv[12110], { type, list: list.length ? list : [slot(2), slot(1)], ...values }));
  const open = (tab: tabType) => {
    shops.openShopUi(tab);
    return views.show(ShopUi, ViewConst.shopUi);
  };

  it('are changed once for two taps, and again when the others lie there', () => {
    laid(refreshShopType.Hero);
    const { refreshBtn } = open(tabType.Hero);
    expect(refreshBtn.priceLabel.text + refreshBtn.wordLabel.text).toBe('5000重置');
    const asked = () => {
      tap(refreshBtn);
      tap(refreshBtn);
      pass(400);
      return sent(12112).length;
    };
    // Whoever taps twice on the way into the shop means the way.
    const counts = [asked()];
    pass(200);
    counts.push(asked());
    receive(12112, { res: 0, code: 1 });
    counts.push(asked());
    receive(12112, { res: 1, code: 0 });
    counts.push(asked());
    laid(refreshShopType.Treasure);
    counts.push(asked());
    laid(refreshShopType.Hero);
    // The second of two taps may come when nobody has seen them yet.
    counts.push(asked(), asked());
    // Some servers lay them out before they answer.
    laid(refreshShopType.Hero);
    receive(12112, { res: 1, code: 0 });
    counts.push(asked(), asked());
    expect(counts).toEqual([0, 1, 2, 2, 2, 2, 3, 3, 4]);
  });

  it('are bought as they were seen, or not at all', () => {
    laid(refreshShopType.Hero);
    const view = open(tabType.Hero);
    const dialog = views.show(ShopBatchBuyUi, ViewConst.shopBatchBuyUi);
    tap(cell(view, 1).buyGroup);
    expect([dialog.limitLabel.text, dialog.totalLabel.text]).toEqual(['', '4000']);
    laid(refreshShopType.Hero, {}, slot(1), slot(2, { price: 9000 }));
    tap(dialog.okBtn);
    expect([sent(12111), log.tips]).toEqual([[], ['商品已更新，请重新选择']]);
    tap(cell(view, 0).buyGroup);
    tap(dialog.okBtn);
    expect(sent(12111)).toEqual([[refreshShopType.Hero, 1]]);
  });

  it('show what was sold; the hero shop asks for others after the last', () => {
    laid(refreshShopType.Hero);
    laid(refreshShopType.Treasure);
    const view = open(tabType.Hero);
    log.sent.length = 0;
    const sell = (type: number, pos: number) => receive(12111, { res: 1, code: 0, type, pos });
    sell(refreshShopType.Hero, 2);
    expect([shown(view, 0)[0], shown(view, 1)]).toEqual(['限购0/1个', ['限购1/1个', '4000', '', true, false]]);
    for (const pos of [1, 2]) sell(refreshShopType.Treasure, pos);
    expect(log.sent).toEqual([]);
    sell(refreshShopType.Hero, 1);
    expect(sent(12110)).toEqual([[refreshShopType.Hero]]);
  });

  it('say in full how many free changes are left', () => {
    defineTextStyles();
    laid(refreshShopType.Treasure, { free__count_left: 14, total_free_refresh: 14, free_refresh_time: 0 });
    const words = open(tabType.Treasure).refreshBtn.children.find((part) => part instanceof Label && part.text !== '');
    const { block } = words as unknown as { block: { lines: { fragments: { text: string }[] }[] } };
    expect(block.lines[0].fragments.map(({ text }) => text).join('')).toBe('免费刷新(14/14)');
  });

  it('count down to the next free change, and ask for it', () => {
    const free = (free__count_left: number, free_refresh_time: number) =>
      laid(refreshShopType.Treasure, { free__count_left, total_free_refresh: 3, free_refresh_time });
    free(2, 5);
    const { timeLabel, refreshBtn } = open(tabType.Treasure);
    expect([timeLabel.text, refreshBtn.label]).toEqual(['00:00:05', '免费刷新(2/3)']);
    log.sent.length = 0;
    pass(3000);
    expect([timeLabel.text, sent(12110)]).toEqual(['00:00:02', []]);
    pass(2000);
    expect(sent(12110)).toEqual([[refreshShopType.Treasure]]);
    free(3, 0);
    pass(9000);
    expect([timeLabel.text, sent(12110).length]).toEqual(['', 1]);
  });

  it('never count down where heroes are sold', () => {
    laid(refreshShopType.Hero, { total_free_refresh: 3, free_refresh_time: 5 });
    expect(open(tabType.Hero).timeLabel.text).toBe('');
  });
});

it('a pictured tab answers taps until it is chosen', () => {
  const tab = new ShopTabBtnUi();
  const chosen: boolean[] = [];
  for (const isSelect of [false, true]) {
    const clickCb = () => void chosen.push(isSelect);
    tab.data = { tabName: 'gold', tabResourceImg: 'gold_', isSelect, isVisible: true, isRedVisible: false, clickCb };
    expect([tab.tabBtn.background.source, tab.tabBtn.enabled]).toEqual(isSelect ? ['gold_1', false] : ['gold_2', true]);
    if (tab.tabBtn.enabled) tap(tab.tabBtn);
  }
  expect(chosen).toEqual([false]);
});
