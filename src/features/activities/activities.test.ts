import { beforeEach, expect, it, vi } from 'vitest';
import { catalogue, messageWith, receive, useGame } from '../../../test/game';
import { partOf, tap, useViews, within } from '../../../test/views';
import { RedCtrl } from '../../core/RedCtrl';
import { NetMgr } from '../../net/NetMgr';
import { ETaskState, type Goal } from '../../player/goals/Goal';
import { EActivityId, NCityConst } from '../../player/main/NCityConst';
import { LimitedTimeGiftCtrl } from '../../player/payments/LimitedTimeGiftCtrl';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import type { Offer } from '../../player/widgets/OfferRow';
import { activityMessages } from './activityMessages';
import { AmassChargeUi } from './contestPages';
import { CycleExchangeShopBatchBuyUi } from './CycleExchangeShopBatchBuyUi';
import { CycleExchangeShopMainUi } from './CycleExchangeShopMainUi';
import { activityIds, activityStatus } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { DesenoActivityUi } from './DesenoActivityUi';
import { GiftBagSnapUpUi, UplevelGiftUi } from './giftPages';
import { LimitedTimeGiftMainView } from './growth/LimitedTimeGiftMainView';

const { activity_id3: LEVIES, activity_id6: PAYMENTS, activity_id1301: FIGHTS } = activityIds;
const { open, end, close2 } = activityStatus;
const ctrl = DesenoActivityCtrl.getInstance();
const model = ctrl.getCurlModel();

const award = { 0: { type: 'gain', label: 'item', base_id: 7, num: 2 } };
const log = useGame(
  {
    activity_tax_data: { 2: { 1: { id: 1, activity_id: 3, name: 'five', client_value: 5, award } } },
    activity_acc_charge_data: { 1: { 1: { lower: 1, upper: 7, task_id_list: '11' } }, 2: { 11: { id: 11, value: 100, award } } },
    activity_exchange_data: { 1: {}, 2: { 1: { id: 1, price: 10, purchase_times: 10, award } } },
    op_lev_award_data: { 1: { 30: { lev: 30, award } } },
    item_data: catalogue({ 7: {} }),
    activity_data: { 2: { 1001007: { rules2: '[{1,1,5},{2,10,6}]' } }, 3: { 5: { id: 5, award } } },
    activity_gift_snap_up_data: {
      1: { 1: { lower: 1, upper: 7, gift_id_list: '1,2' } },
      2: {
        1: { id: 1, gift_id: 1501, lev: 0, purchase_time: 1, award },
        2: { id: 2, gift_id: 1502, lev: 0, purchase_time: 1, award },
      },
    },
    charge_time_limit_gift_data: { 1: { 4: { gift_id: 4, type: 2, active: 6, name: '', charge_id: 1204, price: 6, award } } },
  },
  ctrl,
  LimitedTimeGiftCtrl.getInstance(),
);

const views = useViews();

const isTownRed = () =>
  RedCtrl.getInstance().getRedDotIsShow(NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.LimitedTimeActivities);
let day = 1;
beforeEach(() => {
  day = 1;
  vi.spyOn(NetMgr.getInstance(), 'getTheServerDay').mockImplementation(() => day);
});

const activity = (activity_id: number, status: activityStatus) => ({
  activity_id,
  status,
  start_time: 0,
  end_time: 0,
  close_time: 0,
});
const list = (...activity_list: ReturnType<typeof activity>[]) => receive(19002, { activity_list });
const change = (activity_id: number, status: activityStatus) =>
  receive(19003, { activity_list: [activity(activity_id, status)] });
const asked = () => log.sent.splice(0).map(([id]) => id);

it('asks for the state of what is new to its list, once', () => {
  list(activity(LEVIES, open), activity(9999, open));
  expect(asked()).toEqual([19021]);
  change(FIGHTS, end);
  change(FIGHTS, open);
  expect([asked(), model.getActivityStatus(FIGHTS)]).toEqual([[19043], open]);
  change(FIGHTS, activityStatus.close);
  change(PAYMENTS, close2);
  expect([asked(), model.getActivityStatus(FIGHTS)]).toEqual([[], close2]);
});

it('whoever is quicker than the first list sees all pages once it has come; later ones move nothing', () => {
  const window = views.show(DesenoActivityUi, 'activities');
  const has = (tab: string) => within(window).some((node) => Reflect.get(node, 'text') === tab);
  expect(has('兵贵神速')).toBe(false);
  list(activity(FIGHTS, open));
  window.stage!.validateNow();
  expect(has('兵贵神速')).toBe(true);
  list(activity(FIGHTS, open), activity(PAYMENTS, open));
  window.stage!.validateNow();
  expect(has('累计充值')).toBe(false);
});

it('a target that is reached lights the town until it is claimed or its activity has gone', () => {
  list(activity(LEVIES, open));
  receive(19021, { activity_id: LEVIES, tax_times: 4, task_list: [], end_time: 0 });
  expect(isTownRed()).toBe(false);
  receive(19022, { activity_id: LEVIES, tax_times: 5 });
  expect([isTownRed(), model.getTargets(LEVIES)[0].status]).toEqual([true, ETaskState.finish]);
  receive(19023, { res: 1, msg: '', activity_id: LEVIES, task_id: 1 });
  expect([isTownRed(), model.getTargets(LEVIES)[0].status]).toEqual([false, ETaskState.gain]);
  const target = { times: 1, status: ETaskState.finish, items: [] };
  const race = messageWith(activityMessages.recv[19043], { activity_id: FIGHTS, list: [target] });
  receive(19043, race);
  expect(isTownRed()).toBe(false);
  change(FIGHTS, open);
  receive(19043, race);
  expect(isTownRed()).toBe(true);
  receive(19044, { activity_id: FIGHTS, times: 2, list: [] });
  expect([isTownRed(), model.getCount(FIGHTS), model.getTargets(FIGHTS).length]).toEqual([true, 2, 1]);
});

it('a payment lights the town only with the next answer, and later days have no tiers', () => {
  list(activity(PAYMENTS, open));
  const state = { activity_id: PAYMENTS, acc_charge: 0, task_list: [], end_time: 0 };
  receive(19028, state);
  receive(19029, { activity_id: PAYMENTS, acc_charge: 100 });
  expect([isTownRed(), model.isRed(PAYMENTS)]).toEqual([false, true]);
  receive(19028, { ...state, acc_charge: 100 });
  expect(isTownRed()).toBe(true);
  day = 8;
  expect(model.getTargets(PAYMENTS)).toEqual([]);
});

it('on a day without tiers a page says that it is over only when it is', () => {
  const page = views.show(AmassChargeUi, 'page');
  const state = { activity_id: PAYMENTS, acc_charge: 150, task_list: [], end_time: NetMgr.getInstance().getTime() + 100 };
  list(activity(PAYMENTS, open));
  receive(19028, state);
  const [{ progress, target, claim }] = page.list.shown as Goal[];
  claim();
  expect([progress, target, log.sent.at(-1)]).toEqual([150, 100, [19030, { activity_id: PAYMENTS, task_id: 11 }]]);
  day = 8;
  receive(19028, state);
  expect([page.list.shown, page.noneHint.visible]).toEqual([[], false]);
  list();
  receive(19028, state);
  expect(page.noneHint.visible).toBe(true);
});

it('a market that is closed can still be seen, and none is called by another one’s name', () => {
  list(activity(activityIds.activity_id7, open), activity(activityIds.activity_id104, open));
  ctrl.firstMarket = activityIds.activity_id103;
  const window = views.show(CycleExchangeShopMainUi, 'market');
  const names = [0, 1, 2].map((position) => {
    window.selectTab(position);
    return window.titleLabel.text;
  });
  expect(names).toEqual(['庆典集市', '流马集市', '木牛集市']);
});

it('who asks for more before his purchase is answered reads then what is left', () => {
  const activity_id = activityIds.activity_id7;
  const market = (num: number, item_num: number) =>
    receive(19024, { activity_id, status: open, item_num, buy_list: [{ shop_id: 1, num }], end_time: 0 });
  market(2, 30);
  const dialog = views.show(CycleExchangeShopBatchBuyUi, 'dialog');
  ctrl.openShopBatchBuyView({ activity_id, shop_id: 1 });
  const shown = () => [dialog.limitLabel.text, dialog.numberBar.getCurNumber()];
  dialog.numberBar.setCurNum(3);
  const before = shown();
  // His tokens are enough for two.
  market(6, 20);
  expect([before, shown()]).toEqual([
    ['限购8个', 3],
    ['限购4个', 2],
  ]);
  receive(19025, { res: 1, msg: '', activity_id, shop_id: 1, num: 9, item_num: 20 });
  expect(shown()).toEqual(['限购1个', 1]);
  market(10, 10);
  expect(dialog.isClosing).toBe(true);
});

it('a gift for a level is claimed by that level', () => {
  const page = views.show(UplevelGiftUi, 'page');
  receive(19011, messageWith(activityMessages.recv[19011], { list: [{ lev: 30, status: 2, left: 5 }] }));
  (page.list.shown as Offer[])[0].take();
  expect(log.sent).toEqual([[19012, { lev: 30 }]]);
});

it.each([activityIds.activity_id1301, activityIds.activity_id1401, activityIds.activity_id1501, activityIds.activity_id2401])(
  'race %i is claimed with the third of its own messages',
  (race) => {
    ctrl.askFor(race);
    ctrl.claim(race, 5);
    const [[state], [claim, target]] = log.sent;
    expect([claim - state, target]).toEqual([2, { activity_id: race, times: 5 }]);
  },
);

it('reads what places bring, and nothing of a round that it doesn’t know', () => {
  const reward = { base_id: 7, bind: 1, quantity: 2 };
  expect(model.getRankRewardData('1001007')).toEqual([
    { from: 1, to: 1, rewards: [reward] },
    { from: 2, to: 10, rewards: [] },
  ]);
  expect(model.getRankRewardData(7)).toBeUndefined();
});

it('a pack of the week is paid for by its own button', () => {
  const pay = vi.spyOn(RechargeCtrl.getInstance(), 'rechargeMoney').mockImplementation(() => {});
  const { activity_id5: PACKS } = activityIds;
  const page = views.show(GiftBagSnapUpUi, 'page');
  list(activity(PACKS, open));
  receive(19026, { activity_id: PACKS, buy_list: [{ shop_id: 1501, num: 1 }], end_time: 0 });
  const [{ take, isOver }] = page.list.shown as Offer[];
  take();
  expect([pay.mock.calls, isOver]).toEqual([[[1502]], false]);
});

it('a pack for a new star is sold as long as it lasts', () => {
  const pay = vi.spyOn(RechargeCtrl.getInstance(), 'rechargeMoney').mockImplementation(() => {});
  const window = views.show(LimitedTimeGiftMainView, 'packs');
  const now = vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(800);
  receive(12305, { gift_list: [{ gift_id: 4, left_num: 1, expire_time: 900 }] });
  const buyBtn = partOf(window, 'buyBtn')!;
  tap(buyBtn);
  now.mockReturnValue(900);
  tap(buyBtn);
  expect([pay.mock.calls, log.tips]).toEqual([[[1204]], ['活动已结束']]);
});
