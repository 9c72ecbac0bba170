import { beforeEach, expect, it, vi } from 'vitest';
import { receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { RedCtrl } from '../../core/RedCtrl';
import type { TabData } from '../../core/views/TabData';
import type { Node } from '../../engine/display/Node';
import { NetMgr } from '../../net/NetMgr';
import { CreateGiftCtrl } from '../../player/goals/CreateGiftCtrl';
import { ETaskState } from '../../player/goals/Goal';
import { EActivityId, NCityConst } from '../../player/main/NCityConst';
import type { Offer } from '../../player/widgets/OfferRow';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { CreateGiftUi } from './CreateGiftUi';
import { SevenLoginCtrl } from './SevenLoginCtrl';
import { SevenLoginUi } from './SevenLoginUi';
import { SevenTargetCtrl } from './SevenTargetCtrl';
import { SevenTargetUi } from './SevenTargetUi';

const NOW = 1_000_000;
const online = CreateGiftCtrl.getInstance();
const login = SevenLoginCtrl.getInstance();
const goals = SevenTargetCtrl.getInstance();

const gold = (num: number) => ({ 0: { type: 'loss', label: 'item', base_id: 2, num } });
const gift = (gift_id: number, day: number) => ({
  gift_id,
  day,
  name: `gift ${gift_id}`,
  current_price: gold(0),
  origin_price: gold(0),
});
const onlineGift = (id: number, ol_time: number) => ({ id, ol_time, award: gold(1) });
const log = useGame(
  {
    welfare_data: { 4: { 1: onlineGift(1, 60), 2: onlineGift(2, 60), 3: onlineGift(3, 240) } },
    seven_day_login_data: { 1: {} },
    seven_day_goal_data: {
      1: Object.fromEntries([1, 2, 7].map((day) => [day, { day, tab_id: `10${day},${day}`, tab_name: 'goals,gifts' }])),
      2: { 1: { task_id: 1, goal_type: 101, client_value: 5 }, 2: { task_id: 2, goal_type: 102, client_value: 5 } },
      3: Object.fromEntries([gift(1, 1), gift(2, 2), gift(3, 7), gift(4, 7)].map((row) => [row.gift_id, row])),
      4: { 1: { id: 1, num: 5, award: gold(1) } },
    },
  },
  online,
  login,
  goals,
);

const views = useViews();
const pass = useTime();

const { sevenDays, sevenDayTarget } = EActivityId;
const icons = { caption: '', isShown: false };
const isRed = (icon: EActivityId) => RedCtrl.getInstance().getRedDotIsShow(NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + icon);
beforeEach(() => {
  Object.assign(icons, { caption: '', isShown: false });
  vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(NOW);
  const city = CityCtrl.getInstance();
  vi.spyOn(city, 'addAcivityBtn').mockImplementation(() => void (icons.isShown = true));
  vi.spyOn(city, 'delAcivityBtn').mockImplementation(() => void (icons.isShown = false));
  vi.spyOn(city, 'setAcivityBtnTime').mockImplementation(() => {});
  vi.spyOn(city, 'setActivyBtnDesc').mockImplementation((_, text) => void (icons.caption = text));
});

it('gifts for time online fall due one after another, by all visits together', () => {
  const gifts = online.getCurlModel();
  expect([gifts.next, gifts.secondsUntil(1)]).toEqual([undefined, undefined]);
  receive(30110, { reward_id_list: [{ id: 2 }], ol_gift_id: 3, login_time: NOW - 30, online_time: 100 });
  expect([1, 2, 3].map((id) => gifts.secondsUntil(id))).toEqual([0, 0, 230]);
  expect(gifts.next?.id).toBe(1);
  receive(30111, { res: 1, msg: '', ol_gift_id: 1 });
  expect([gifts.next?.id, gifts.isDue(3)]).toEqual([3, false]);
});

it('a gift whose time has come waits until the server has counted as much', () => {
  receive(30110, { reward_id_list: [], ol_gift_id: 1, login_time: NOW - 58, online_time: 0 });
  views.show(CreateGiftUi, 'createGiftUi');
  log.sent.length = 0;
  pass(3000, 100);
  expect(log.sent).toEqual([[30110, {}]]);
});

it('a tap on a day that was claimed says so, and leads the tutorial on', () => {
  receive(30801, { day: 7, day_list: [{ day: 7 }] });
  const { getBtn } = views.show(SevenLoginUi, 'sevenLoginUi');
  log.sent.length = 0;
  tap(getBtn);
  expect([getBtn.enabled, log.sent, log.tips]).toEqual([true, [], ['该奖励已领取']]);
});

it('who looks at another day before his claim is answered stays there', () => {
  receive(30801, { day: 3, day_list: [] });
  const { cardGroup, getBtn } = views.show(SevenLoginUi, 'sevenLoginUi');
  const seen = () =>
    cardGroup.children.findIndex((card) => (card as SevenLoginUi['cardGroup'] & { selectImg: Node }).selectImg.visible) + 1;
  const claim = (day: number, look?: number) => {
    tap(getBtn);
    pass(100);
    if (look) tap(cardGroup.children[look - 1]);
    receive(30802, { res: 1, msg: '', day });
    return seen();
  };
  expect([seen(), claim(1), claim(2, 6)]).toEqual([1, 2, 6]);
  receive(30801, { day: 4, day_list: [1, 2].map((day) => ({ day })) });
  expect(seen()).toBe(3);
});

it.each([
  [1, [], '领取元宝', true, 1],
  [3, [1, 2, 3], '明日领神兵', false, 4],
  [5, [1, 2, 3], '领取神兵', true, 4],
  [7, [1, 2, 3, 4, 5, 6, 7], '', false, 7],
  [9, [1, 2, 3, 4, 5, 6], '领取招贤令', true, 7],
])('on day %i with %j claimed the icon says "%s"', (day, claimed, caption, isDue, selected) => {
  receive(30801, { day, day_list: claimed.map((one) => ({ day: one })) });
  expect([icons, isRed(sevenDays), login.getCurlModel().selectDay]).toEqual([{ caption, isShown: true }, isDue, selected]);
});

it('the icon leaves once all seven days are claimed', () => {
  receive(30801, { day: 9, day_list: [1, 2, 3, 4, 5, 6].map((day) => ({ day })) });
  receive(30802, { res: 1, msg: '', day: 7 });
  expect(icons.isShown).toBe(false);
});

it('goals and free bargains light the days that have begun, until all is claimed', () => {
  const day = (number: number, status: ETaskState) => ({
    day: number,
    task_list: [{ task_id: number, progress: 0, status }],
    gift_list: [{ gift_id: number, remain_num: 1 }],
  });
  const { doing, finish } = ETaskState;
  const week = { end_time: NOW + 9, day: 1, finish_num: 0, day_list: [day(1, doing), day(2, finish)], treasure_list: [] };
  const model = goals.getCurlModel();
  receive(30901, week);
  receive(30906, { res: 1, msg: '', gift_id: 1, remain_num: 0 });
  expect([isRed(sevenDayTarget), model.remaining(2)]).toEqual([false, 1]);
  receive(30903, { task_id: 1, progress: 5 });
  expect([isRed(sevenDayTarget), model.getTabRedStatusByDay(1), model.getTabRedStatusByDay(2)]).toEqual([true, true, false]);
  receive(30904, { res: 1, msg: '', task_id: 1 });
  expect([isRed(sevenDayTarget), model.getTaskDataByTaskId(1)]).toEqual([false, undefined]);
  receive(30901, { ...week, end_time: NOW });
  expect([icons.isShown, model.state?.day_list[0].task_list]).toEqual([false, []]);
});

it('after the week its last day is shown, with what is sold out behind the rest once a tab is chosen', () => {
  const gift_list = [
    { gift_id: 3, remain_num: 0 },
    { gift_id: 4, remain_num: 1 },
  ];
  receive(30901, {
    end_time: NOW + 9,
    day: 8,
    finish_num: 5,
    day_list: [{ day: 7, task_list: [], gift_list }],
    treasure_list: [],
  });
  const view = views.show(SevenTargetUi, 'sevenTargetUi');
  const choose = () => (view.tabList.shown[1] as TabData).clickCb?.();
  const offers = () => view.itemList.shown.map((offer: unknown) => (offer as Offer).title);
  choose();
  const before = offers();
  (view.itemList.shown[0] as Offer).take();
  tap(view.getChildByName('box1')!);
  expect(log.sent).toEqual([
    [30906, { gift_id: 4 }],
    [30905, { treasure_id: 1 }],
  ]);
  receive(30906, { res: 1, msg: '', gift_id: 4, remain_num: 0 });
  const bought = offers();
  choose();
  expect([before, bought, offers()]).toEqual([
    ['gift 4', 'gift 3'],
    ['gift 4', 'gift 3'],
    ['gift 3', 'gift 4'],
  ]);
});
