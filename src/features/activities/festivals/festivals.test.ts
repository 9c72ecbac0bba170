import { beforeEach, expect, it, vi } from 'vitest';
import { messageWith, receive, useGame } from '../../../../test/game';
import { tap, useViews } from '../../../../test/views';
import type { TabData } from '../../../core/views/TabData';
import type { ViewUiBase } from '../../../core/views/ViewUiBase';
import type { List } from '../../../engine/ui/List';
import { ETaskState, type Goal } from '../../../player/goals/Goal';
import { MainCtrl } from '../../../player/main/MainCtrl';
import { EActivityId } from '../../../player/main/NCityConst';
import { RechargeCtrl } from '../../../player/payments/RechargeCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import type { Offer } from '../../../player/widgets/OfferRow';
import type { BannerPage } from '../ActivityPage';
import { activityIds, activityStatus } from '../DesenoActivityConst';
import { DesenoActivityCtrl } from '../DesenoActivityCtrl';
import { feature } from '../feature';
import { MidAutumnActivityPage7 } from './calendarPages';
import { festivalMessages } from './festivalMessages';
import { SwingGiftMainUi } from './festivalWindows';
import {
  lengthOfDays,
  MidAutumnActivityPage1,
  MidAutumnActivityPage4,
  MidAutumnActivityPage6,
  SwingGiftAmassChargeDaysUi,
  SwingGiftRisingStarUi,
} from './goalPages';
import { LimitDiscountUi } from './LimitDiscountUi';
import { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl';
import { PropitiousActivityPage5, SwingGiftLimitTimeMarketUi } from './offerPages';
import { PropitiousActivityCtrl } from './PropitiousActivityCtrl';
import { SwingGiftCtrl } from './SwingGiftCtrl';

const { singDrinking, zhongqiuActivity, propitiousActivity, jingShop } = EActivityId;
const { recv } = festivalMessages;
const list = DesenoActivityCtrl.getInstance();
const offers = SwingGiftCtrl.getInstance();
const deeds = MidAutumnActivityCtrl.getInstance();
const log = useGame(
  { activity_active_task_data: { 1: { 5: { task_id: 5, title: '', desc: '', award: '', link: 0 } } } },
  list,
  offers,
  deeds,
  PropitiousActivityCtrl.getInstance(),
);
const views = useViews();

/** What the town shows: whether each icon has a red dot. */
let town: Map<EActivityId, boolean>;
let lev = 80;
beforeEach(() => {
  town = new Map();
  lev = 80;
  vi.spyOn(MainCtrl.getInstance(), 'setTownIcon').mockImplementation((id, isRed, isShown) => {
    if (isShown === false) town.delete(id);
    else town.set(id, isRed);
  });
  vi.spyOn(RoleCtrl.getInstance(), 'getRoleInfo').mockImplementation(() => ({ lev }) as ReturnType<RoleCtrl['getRoleInfo']>);
});

const opened = (...ids: activityIds[]) =>
  receive(19002, {
    activity_list: ids.map((activity_id) => ({
      activity_id,
      status: activityStatus.open,
      start_time: 0,
      end_time: 0,
      close_time: 0,
    })),
  });

it('each activity lights the icon of the festival that keeps it, until all is claimed and over', () => {
  const task = { id: 9001, value: 0, target_value: 2, status: ETaskState.doing, end_time: 0 };
  const tasks = { activity_id: activityIds.activity_id1901, status: 1, end_time: 0, list: [task] };
  receive(19155, structuredClone(tasks));
  expect([...town]).toEqual([[singDrinking, false]]);
  receive(19157, { list: [{ id: 9001, value: 2, target_value: 2, status: ETaskState.finish }] });
  expect([...town]).toEqual([[singDrinking, true]]);
  receive(19156, { res: 0, msg: 'no', id: 9001 });
  expect([...town]).toEqual([[singDrinking, true]]);
  receive(19156, { res: 1, msg: '', id: 9001 });
  expect([...town]).toEqual([[singDrinking, false]]);
  receive(19155, { ...tasks, status: 0, list: [] });
  receive(19155, { ...structuredClone(tasks), activity_id: activityIds.activity_id1902 });
  expect([...town]).toEqual([[zhongqiuActivity, false]]);

  const day = { day: 1, status: ETaskState.finish, items: [] };
  const days = messageWith(recv[19150], { activity_id: activityIds.activity_id1602, status: 1, tar_list: [day] });
  receive(19150, days);
  expect(town.get(propitiousActivity)).toBe(true);
  receive(19152, { res: 1, msg: '', day: 1 });
  expect(town.get(propitiousActivity)).toBe(false);
});

it('a festival that has ended while the line was broken stays away, whatever is still told of its tasks', () => {
  const { activity_id1901 } = activityIds;
  const task = { id: 9001, value: 0, target_value: 2, status: ETaskState.doing, end_time: 0 };
  opened(activity_id1901);
  receive(19155, { activity_id: activity_id1901, status: 1, end_time: 0, list: [task] });
  expect([...town.keys()]).toEqual([singDrinking]);
  opened();
  receive(19157, { list: [{ id: 9001, value: 2, target_value: 2, status: ETaskState.finish }] });
  expect([...town]).toEqual([]);
});

it('a payment opens every sum that it reaches, in its own ladder only', () => {
  const tier = (money: number, status = ETaskState.doing) => ({ money, status, items: [] });
  const sums = { activity_id: activityIds.activity_id1201, status: 1, acc_charge: 6, end_time: 0 };
  receive(19040, { ...sums, acc_list: [tier(6, ETaskState.gain), tier(30), tier(68), tier(128)] });
  receive(19041, { activity_id: activityIds.activity_id1202, acc_charge: 500 });
  receive(19041, { activity_id: activityIds.activity_id1201, acc_charge: 70 });
  const states = offers.getCurlModel().sums?.acc_list.map(({ status }) => status);
  expect([states, town.get(singDrinking)]).toEqual([[2, 1, 1, 0], true]);
});

it('the pack for kings is not for lower levels', () => {
  const pack = messageWith(recv[19076], { activity_id: activityIds.activity_id2601, status: 1 });
  lev = 79;
  receive(19076, pack);
  expect([...town]).toEqual([]);
  lev = 80;
  receive(19076, pack);
  expect([...town]).toEqual([[zhongqiuActivity, false]]);
});

it('the bar of days reaches each milestone with its day', () => {
  expect([0, 1, 2, 3, 4, 5, 6, 7, 8].map(lengthOfDays)).toEqual([0, 185, 289, 393, 445, 497, 553, 610, 610]);
});

it('the merchants leave the town with their last pack, and sell nothing once they are gone', () => {
  const pay = vi.spyOn(RechargeCtrl.getInstance(), 'rechargeMoney').mockImplementation(() => {});
  const pack = { charge_id: 1601, gift_name: '', price: 1, limit: 1, buy_times: 0, items: [{ base_id: 2, quantity: 5 }] };
  const soldOut = { ...pack, charge_id: 1600, buy_times: 1 };
  const merchants = { activity_id: activityIds.activity_id2701, status: 1, end_time: 0, slogan: '', list: [soldOut, pack] };
  opened(activityIds.activity_id2701);
  receive(19074, merchants);
  expect(town.has(jingShop)).toBe(true);
  const view = views.show(LimitDiscountUi, 'limitDiscountUi');
  const [, { buyBtn }] = view.packs;
  tap(buyBtn);
  expect(pay).toHaveBeenCalledWith(1601);
  opened();
  tap(buyBtn);
  expect([pay.mock.calls.length, log.tips]).toEqual([1, ['活动已结束']]);
  receive(19075, { res: 1, msg: '', charge_id: 1601, buy_times: 1 });
  expect([town.has(jingShop), buyBtn.label, buyBtn.enabled]).toEqual([false, '已购买', false]);
});

it('a market hands over what stands beside the button', () => {
  const pay = vi.spyOn(RechargeCtrl.getInstance(), 'rechargeMoney').mockImplementation(() => {});
  const { activity_id801 } = activityIds;
  const { list: goods } = views.show(SwingGiftLimitTimeMarketUi, 'page');
  opened(activity_id801);
  const good_list = [1701, 1702].map((charge_id) => ({ charge_id, left_times: 1, items: [] }));
  receive(19031, { activity_id: activity_id801, status: 1, end_time: 0, good_list });
  (goods.shown as Offer[])[1].take();
  expect(pay.mock.calls).toEqual([[1702]]);
});

const due = { status: ETaskState.finish, items: [] };
const { activity_id1201, activity_id1602, activity_id1701, activity_id1801, activity_id1901, activity_id2901 } = activityIds;
it.each<[string, new () => ViewUiBase & { list: List }, () => void, request: [number, object]]>([
  [
    'tasks',
    MidAutumnActivityPage1,
    () => {
      const task = { id: 5, value: 1, target_value: 1, status: ETaskState.finish, end_time: 0 };
      receive(19155, messageWith(recv[19155], { activity_id: activity_id1901, status: 1, list: [task] }));
    },
    [19156, { id: 5 }],
  ],
  [
    'sums of payments',
    SwingGiftAmassChargeDaysUi,
    () => receive(19040, messageWith(recv[19040], { activity_id: activity_id1201, status: 1, acc_list: [{ money: 5, ...due }] })),
    [19042, { activity_id: activity_id1201, money: 5 }],
  ],
  [
    'days with a payment',
    MidAutumnActivityPage4,
    () => receive(19150, messageWith(recv[19150], { activity_id: activity_id1602, status: 1, list: [{ day: 5, ...due }] })),
    [19151, { day: 5 }],
  ],
  [
    'stars of any hero',
    MidAutumnActivityPage6,
    () =>
      receive(19140, messageWith(recv[19140], { activity_id: activity_id1701, status: 1, list: [{ id: 5, star: 6, ...due }] })),
    [19141, { id: 5 }],
  ],
  [
    'stars of the new hero',
    SwingGiftRisingStarUi,
    () =>
      receive(19081, messageWith(recv[19081], { activity_id: activity_id2901, status: 1, list: [{ id: 5, star: 6, ...due }] })),
    [19082, { id: 5 }],
  ],
])('what %s give is claimed there', (_, type, tell, request) => {
  const page = views.show(type, 'page');
  opened(activity_id1201, activity_id1602, activity_id1701, activity_id1901, activity_id2901);
  tell();
  log.sent.length = 0;
  (page.list.shown as Goal[])[0].claim();
  expect(log.sent).toEqual([request]);
});

it('a day is signed by a tap on it, and what days with a payment bring on top by one on its chest', () => {
  const calendar = views.show(MidAutumnActivityPage7, 'calendar');
  const payments = views.show(MidAutumnActivityPage4, 'payments');
  opened(activity_id1602, activity_id1801);
  const days = [1, 2, 3].map((day) => ({ day, ...due }));
  receive(19145, messageWith(recv[19145], { activity_id: activity_id1801, status: 1, list: days }));
  receive(19150, messageWith(recv[19150], { activity_id: activity_id1602, status: 1, tar_list: days }));
  log.sent.length = 0;
  tap(calendar.dayGroup.getChildByName('day2')!);
  tap(payments.getChildByName('box2')!);
  expect(log.sent).toEqual([
    [19146, { day: 2 }],
    [19152, { day: 3 }],
  ]);
});

it('a link to the silk bags opens those that run, in a window that has them', () => {
  const follow = feature.doors!.links![12];
  follow();
  expect([log.opened, log.tips.splice(0)]).toEqual([[], ['活动已结束']]);
  opened(activityIds.activity_id2001);
  follow();
  opened(activityIds.activity_id2002);
  follow();
  expect(log.opened).toEqual(['swingGiftMainUi', 'midAutumnActivityUi']);
  expect([offers, deeds].map((ctrl) => ctrl.getCurlModel().cur_select_index)).toEqual([3, 3]);
});

it('where goods come from leads to their draw while it runs, and nowhere else', () => {
  const { activity_id1102, activity_id1801, activity_id1902, activity_id2501, activity_id2801 } = activityIds;
  const { 50: famous, 55: artifact, 57: newcomer } = feature.doors!.ways!;
  const follow = () => {
    for (const way of [famous, artifact, newcomer]) way();
    return [log.opened.splice(0), log.tips.splice(0).length];
  };
  opened(activity_id1801, activity_id1902);
  expect(follow()).toEqual([[], 3]);
  opened(activity_id1102, activity_id1902, activity_id2801);
  expect(follow()).toEqual([['midAutumnActivityUi', 'swingGiftMainUi'], 1]);
  expect([offers, deeds].map((ctrl) => ctrl.getCurlModel().cur_select_index)).toEqual([2, 2]);
  opened(activity_id2501);
  expect([follow(), deeds.getCurlModel().cur_select_index]).toEqual([[['midAutumnActivityUi'], 2], 4]);
});

it('a page of packs asks for the one that runs, whichever was told last, and sells that', () => {
  const pay = vi.spyOn(RechargeCtrl.getInstance(), 'rechargeMoney').mockImplementation(() => {});
  const { activity_id1003, activity_id1004 } = activityIds;
  const tell = (activity_id: number, charge_id: number) => {
    const pack = { charge_id, price: 1, origin: 2, limit: 1, buy_times: 0, items: [] };
    receive(19035, messageWith(recv[19035], { activity_id, status: 1, list: [pack] }));
  };
  opened(activity_id1003, activity_id1004);
  tell(activity_id1004, 1804);
  log.sent.length = 0;
  const page = views.show(PropitiousActivityPage5, 'page');
  page.setCtrl(deeds);
  page.onShow();
  expect(log.sent).toEqual([[19035, { activity_id: activity_id1003 }]]);
  // The second takes the place of the first while the page is open.
  for (const pack of [1803, 1805]) {
    tell(activity_id1003, pack);
    tap(page.buyBtn);
  }
  expect(pay.mock.calls).toEqual([[1803], [1805]]);
});

it('sums of payments stand in their order, and say all that was paid', () => {
  const { activity_id1201 } = activityIds;
  const tier = (money: number, status: ETaskState) => ({ money, status, items: [] });
  const { doing, finish, gain } = ETaskState;
  const page = views.show(SwingGiftAmassChargeDaysUi, 'page');
  opened(activity_id1201);
  const acc_list = [tier(648, doing), tier(100, finish), tier(328, doing), tier(30, finish), tier(6, gain)];
  receive(19040, { activity_id: activity_id1201, status: 1, acc_charge: 150, end_time: 0, acc_list });
  const goals = page.list.shown as Goal[];
  expect([goals.map(({ target }) => target), goals[1].progress]).toEqual([[30, 100, 328, 648, 6], 150]);
});

it('a page that is first asked for when the festival is over says so, and one that was seen stays', () => {
  const { activity_id1201, activity_id1901, activity_id2901 } = activityIds;
  opened(activity_id1201, activity_id1901, activity_id2901);
  const view = views.show(SwingGiftMainUi, 'swingGiftMainUi');
  const choose = (position: number) => (view.tabList.dataProvider!.getItemAt(position) as TabData).clickCb!();
  const titles = () =>
    view.contentGroup.children.filter(({ visible }) => visible).map((page) => (page as BannerPage).titleLab.text);
  choose(1);
  opened();
  choose(2);
  expect([titles(), log.tips.splice(0)]).toEqual([['名将升星'], ['活动已结束']]);
  choose(0);
  expect([titles(), log.tips]).toEqual([['对酒任务'], []]);
});
