import { beforeEach, expect, it, vi } from 'vitest';
import { catalogue, messageWith, receive, useGame } from '../../../../../test/game';
import { useTime } from '../../../../../test/time';
import { tap, useViews } from '../../../../../test/views';
import { festivalMessages } from '../festivalMessages';
import { ViewConst } from '../../../../core/views/ViewConst';
import { ViewMgr } from '../../../../core/views/ViewMgr';
import { int64 } from '../../../../net/int64';
import { storageTypeGroup } from '../../../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../../../player/bag/BackpackCtrl';
import { ETaskState } from '../../../../player/goals/Goal';
import { PropsCtrl } from '../../../../player/items/PropsCtrl';
import { RecruitCtrl } from '../../../recruit/RecruitCtrl';
import { activityIds, activityStatus } from '../../DesenoActivityConst';
import { DesenoActivityCtrl } from '../../DesenoActivityCtrl';
import { MidAutumnActivityCtrl } from '../MidAutumnActivityCtrl';
import { PropitiousActivityCtrl } from '../PropitiousActivityCtrl';
import { PropitiousActivityPage1 } from '../beast/PropitiousActivityPage1';
import { MidAutumnActivityShopBatchBuyUi, MidAutumnActivityShopUi } from '../pointShops';
import { SwingGiftCtrl } from '../SwingGiftCtrl';
import { SwingGiftHeroRecruitNewUi } from './heroPages';
import { MidAutumnActivityPage3 } from './kitPages';
import { stageWidth } from './stageWidth';

const { activity_id2001: KITS, activity_id2002: OTHER_KITS, activity_id2201: BEAST, activity_id2801: NEW_HERO } = activityIds;
const { recv } = festivalMessages;
const [TOKEN, KIT_TOKEN] = [1_000_290, 1_000_190];

const loss = (base_id: number, num: number) => ({ 0: { type: 'loss', label: 'item', base_id, num } });
const row = (activity_id: number, token: number) => ({
  activity_id,
  unique_id: 1,
  normal_group: 1,
  single_item_loss: loss(token, 1),
  multi_item_loss: loss(token, 10),
  single_gold_loss: loss(2, 220),
  multi_gold_loss: loss(2, 2000),
  desc: '',
  show_item: '',
});
const prize = (id: number, type: number, is_up: number) => ({ id, unique_id: 1, type, is_up, prob: '' });
const log = useGame(
  {
    activity_new_hero_call_data: { 1: { 1: row(NEW_HERO, TOKEN) }, 2: {}, 5: { 1: prize(1, 1, 0), 2: prize(2, 2, 0) } },
    activity_east_han_data: {
      1: { 1: row(KITS, KIT_TOKEN), 2: { ...row(OTHER_KITS, KIT_TOKEN), single_gold_loss: loss(2, 999), show_item: '1,2' } },
      2: {},
      5: { 1: prize(1, 1, 0), 2: prize(2, 1, 1) },
      6: { 5: { id: 5, unique_id: 1, award: loss(7, 1), price: loss(8, 100), purchase_times: 0, value: 0, level: 0 } },
    },
    item_data: catalogue({ 7: {} }),
    activity_luck_beast_data: { 1: { 2201: { unique_id: 7, copper_upper: 200, sliver_upper: 200, desc: '' } }, 2: {}, 5: {} },
  },
  DesenoActivityCtrl.getInstance(),
  SwingGiftCtrl.getInstance(),
  MidAutumnActivityCtrl.getInstance(),
  PropitiousActivityCtrl.getInstance(),
  BackpackCtrl.getInstance(),
);
const pass = useTime();
const views = useViews();

let owned: number;
let asked: unknown[][];
let rewards: number;
beforeEach(() => {
  owned = rewards = 0;
  asked = [];
  vi.spyOn(PropsCtrl.getInstance(), 'findGoodsNum').mockImplementation(() => owned);
  vi.spyOn(RecruitCtrl.getInstance(), 'showTips').mockImplementation((...question) => void asked.push(question));
  vi.spyOn(BackpackCtrl.getInstance(), 'showMidAutumnEndReward').mockImplementation(() => void rewards++);
  const open = [NEW_HERO, KITS].map((activity_id) => ({
    activity_id,
    status: activityStatus.open,
    start_time: 0,
    end_time: 0,
    close_time: 0,
  }));
  receive(19002, { activity_list: open });
});

const sent = (id: number) => log.sent.splice(0).flatMap(([one, data]) => (one === id ? [data] : []));
/** Nothing is free for a day. */
const later = () => Math.floor(Date.now() / 1000) + 86_400;
const state = (activity_id: number) => ({
  activity_id,
  unique_id: 1,
  status: 1,
  next_free_time: later(),
  end_time: later(),
  record_id: new int64(),
});

it('each kind of draw has its own way to mark what is featured', () => {
  receive(19078, messageWith(recv[19078], state(NEW_HERO)));
  receive(19055, messageWith(recv[19055], state(KITS)));
  const { newHeroes } = SwingGiftCtrl.getInstance().getCurlModel();
  const { kits } = MidAutumnActivityCtrl.getInstance().getCurlModel();
  expect([newHeroes, kits].map(({ featured }) => featured.map(({ id }) => id))).toEqual([[1], [2]]);
});

it('only free draws light the dot of silk bags, which stay in the town until they are closed', () => {
  const stage = { stage: 10, status: ETaskState.finish, items: [] };
  const town = SwingGiftCtrl.getInstance().getCurlModel();
  const shown = [
    { status: 1, stage_list: [stage] },
    { status: 1, left_free_times: 1 },
    { status: 2, left_free_times: 0 },
    { status: 0, left_free_times: 1 },
  ].map((values) => {
    receive(19055, messageWith(recv[19055], { ...state(KITS), ...values }));
    return [town.getStatusById(KITS), town.getRedById(KITS)];
  });
  expect(shown).toEqual([
    [true, false],
    [true, true],
    [true, false],
    [false, false],
  ]);
});

it.each([
  ['tokens for one draw, gold for ten, which is asked for first', 9, [{ times: 1 }], [[10, 5]]],
  ['tokens for both, one draw after the other', 10, [{ times: 1 }], []],
  [
    'gold for both',
    0,
    [],
    [
      [1, 5],
      [10, 5],
    ],
  ],
])('a draw costs %s', (_, tokens, draws, questions) => {
  owned = tokens;
  const page = views.show(SwingGiftHeroRecruitNewUi, 'page');
  receive(19078, messageWith(recv[19078], state(NEW_HERO)));
  log.sent.length = 0;
  tap(page.onceBtn1);
  tap(page.onceBtn2);
  expect([sent(19079), asked]).toEqual([draws, questions]);
});

it.each([
  ['as a show where they were asked for', true, ViewConst.swingGiftEffectNewUi],
  ['plainly to a player who has left', false, ViewConst.backpackGetAwardTipsUi],
])('heroes come %s', (_, isThere, opened) => {
  receive(19078, messageWith(recv[19078], state(NEW_HERO)));
  vi.spyOn(ViewMgr.getInstance(), 'fromHere').mockReturnValue((show) => {
    if (isThere) show();
    return isThere;
  });
  SwingGiftCtrl.getInstance().send19079(1);
  receive(19079, messageWith(recv[19079], { res: 1, times: 1, hero_list: [{ base_id: 1 }] }));
  expect(log.opened).toEqual([opened]);
});

it('the stage that so many draws have reached is claimed on their page', () => {
  const page = views.show(SwingGiftHeroRecruitNewUi, 'page');
  const stage = (count: number, status: ETaskState) => ({ stage: count, status, items: [] });
  const stage_list = [stage(10, ETaskState.gain), stage(20, ETaskState.finish)];
  receive(19078, messageWith(recv[19078], { ...state(NEW_HERO), stage_list }));
  tap(page.stageGroup);
  expect(sent(19080)).toEqual([{ stage: 20 }]);
});

it('a free draw that is known to be due is offered before the page has its answer', () => {
  receive(19078, messageWith(recv[19078], { ...state(NEW_HERO), left_free_times: 1 }));
  const page = views.show(SwingGiftHeroRecruitNewUi, 'page');
  page.onShow();
  expect([page.freeBtn1.visible, page.onceBtn1.visible, page.onceRecruit2.text]).toEqual([true, false, '2000']);
});

it('a page keeps its own prices and goods when another chest of silk bags is told of', () => {
  const page = views.show(MidAutumnActivityPage3, 'page');
  receive(19055, messageWith(recv[19055], state(KITS)));
  const shown = () => [page.onceRecruit1.text, page.kitStrip.slots.length];
  const before = shown();
  receive(19055, messageWith(recv[19055], state(OTHER_KITS)));
  expect([before, shown()]).toEqual([
    ['220', 1],
    ['220', 1],
  ]);
});

it('prices follow the tokens that come and go while the page is open', () => {
  const page = views.show(SwingGiftHeroRecruitNewUi, 'page');
  receive(19078, messageWith(recv[19078], state(NEW_HERO)));
  const shown = () => [page.assetLab.text, page.onceRecruit1.text, page.onceRecruit2.text];
  const prices = [shown()];
  owned = 10;
  receive(17001, { storagetype: storageTypeGroup.backpack, items: [] });
  prices.push(shown());
  owned = 0;
  receive(17002, { storagetype: storageTypeGroup.backpack, items: [] });
  prices.push(shown());
  const [none, ten] = [
    ['0', '220', '2000'],
    ['10', '1', '10'],
  ];
  expect(prices).toEqual([none, ten, none]);
});

it('who leaves while the chest opens sees his reward all the same, once', () => {
  const page = views.show(MidAutumnActivityPage3, 'page');
  receive(19055, messageWith(recv[19055], state(KITS)));
  const draw = () => receive(19056, messageWith(recv[19056], { res: 1, next_free_time: later() }));
  draw();
  pass(700);
  expect([rewards, page.maskGroup.visible]).toEqual([0, true]);
  pass(700, 16);
  expect([rewards, page.maskGroup.visible]).toEqual([1, false]);
  draw();
  page.visible = false;
  page.onHide();
  pass(2000);
  expect(rewards).toBe(2);
  draw();
  expect(rewards).toBe(3);
});

it('the beast takes copper and silver up to a limit, and gold without one', () => {
  const page = views.show(PropitiousActivityPage1, 'page');
  page.onShow();
  const beast = { activity_id: BEAST, unique_id: 7, activity_status: 1, devote_copper_num: 200, devote_silver_num: 199 };
  receive(19060, messageWith(recv[19060], beast));
  log.sent.length = 0;
  const [copper, silver, gold] = page.cupGroup.children;
  tap(copper);
  tap(silver);
  receive(19062, messageWith(recv[19062], { res: 1, devote_copper_num: 200, devote_silver_num: 200 }));
  tap(silver);
  tap(gold);
  const fed = [2, 1].map((type) => ({ type, num: 1 }));
  expect([sent(19062), log.tips.length]).toEqual([fed, 2]);
});

it('a shop shows what is left of the points after a purchase whose answer was lost', () => {
  const points = vi.spyOn(PropsCtrl.getInstance(), 'ownedNum').mockReturnValue(900);
  const page = views.show(MidAutumnActivityShopUi, 'page');
  points.mockReturnValue(300);
  receive(19058, { buy_list: [] });
  expect(page.roleAssetLab.text).toBe('300');
});

it('points buy as many goods as the player has chosen', () => {
  vi.spyOn(PropsCtrl.getInstance(), 'ownedNum').mockReturnValue(900);
  receive(19055, messageWith(recv[19055], state(KITS)));
  const dialog = views.show(MidAutumnActivityShopBatchBuyUi, 'dialog');
  MidAutumnActivityCtrl.getInstance().openShopBatchBuyView(5);
  dialog.numberBar.setCurNum(3);
  tap(dialog.okBtn);
  expect(sent(19059)).toEqual([{ shop_id: 5, num: 3 }]);
});

it.each([
  [[10, 30, 60, 100, 150], [76, 56, 56, 56, 76], 36, { 0: 0, 5: 38, 10: 112, 30: 204, 45: 232, 149: 462, 150: 500, 200: 500 }],
  [[10, 20, 30, 40, 60], [36, 125, 125, 125, 125], 0, { 0: 0, 5: 18, 25: 223, 60: 536, 70: 536 }],
])('a bar of stages %j is filled as far as the player has come', (stages, widths, gap, expected) => {
  const filled = Object.keys(expected).map((value) => [value, stageWidth(Number(value), stages, widths, gap)]);
  expect(Object.fromEntries(filled)).toEqual(expected);
});
