import { expect, it, vi } from 'vitest';
import { travelTable } from '../../../sandbox/world/travel';
import { messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { NetMgr } from '../../net/NetMgr';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { roleMessages } from '../../player/role/roleMessages';
import { TravelCtrl } from './TravelCtrl';
import { TravelDispatchUi } from './TravelDispatchUi';
import type { TravelItem } from './TravelItem';
import { pickTravellers, speedUpPrice } from './travelRules';
import { TravelUi } from './TravelUi';

const travel = TravelCtrl.getInstance();
const log = useGame({ travel_data: travelTable() }, travel, RoleCtrl.getInstance());
const views = useViews();
const pass = useTime();

const hero = (id: number, realm: number, star: number) => ({ id, base_id: id, realm, star });
const stars = (star: number) => ({ realm: 0, star });
const kingdom = (realm: number) => ({ realm, star: 0 });

const NOTHING = { exe_id_list: [], left_ref_times: 0, is_activity_open: 0 };
const event = (id: number, base_id: number, finish_time: number, conditions: number[] = []) => ({
  id,
  base_id,
  finish_time,
  item_list: [{ base_id: 4, num: 1 }],
  cond_list: conditions.map((condition) => ({ id: condition })),
});

it.each([
  ['who meets both at once goes before the others', [hero(1, 2, 2), hero(2, 1, 3)], [stars(2), kingdom(1), kingdom(2)], [2, 1]],
  ['stars from anywhere, and a beginner for the kingdom', [hero(1, 4, 3), hero(2, 3, 1)], [stars(3), kingdom(3)], [1, 2]],
  ['nobody has the stars', [hero(1, 1, 1)], [stars(5), kingdom(1), kingdom(2)], [1]],
  ['the least of those who will do', [hero(1, 1, 6), hero(3, 1, 4), hero(2, 1, 4)], [stars(4), kingdom(1)], [2]],
  ['nobody is at home', [], [stars(2), kingdom(1)], []],
])('%s', (_, heroes, conditions, team) => {
  expect(pickTravellers(heroes, conditions).map(({ id }) => id)).toEqual(team);
});

it('the last hour is free, and a longer way home costs more', () => {
  const rows = Object.values(travelTable()['3']);
  const prices = [1, 3600, 3601, 57_600, 57_601].map((seconds) => speedUpPrice(rows, seconds));
  expect(prices).toEqual([0, 0, 20, 60, 0]);
});

it('a trip that has just begun costs what its length says, though the clock here is a second behind', () => {
  const now = 1_000_000;
  vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(now - 1);
  const model = travel.getCurlModel();
  const priceOf = (base_id: number, hours: number) =>
    model.getCostByTime(model.secondsLeft(event(1, base_id, now + hours * 3600)));
  expect([priceOf(100_001, 2), priceOf(100_007, 4), priceOf(100_031, 16)]).toEqual([20, 30, 60]);
});

it('a trip costs less while the server has its travel days', () => {
  const prices = [0, 1].map((is_activity_open) => {
    receive(30201, { ...NOTHING, is_activity_open, event_list: [] });
    return travel.priceOf(event(1, 100_001, 0));
  });
  expect(prices).toEqual([2000, 1800]);
});

it.each([
  ['a precious one would be lost', 100_019, 0, [ViewConst.aletNormalUi], []],
  ['heroes have left for the precious one', 100_019, 2000, [], [30204]],
  ['none is precious', 100_018, 0, [], [30204]],
])('whoever wants other events is asked first or not: %s', (_, base_id, end, opened, sent) => {
  NetMgr.getInstance().setTime(1000);
  receive(30201, { ...NOTHING, event_list: [event(1, base_id, end)] });
  const { refreshGroup } = views.show(TravelUi, ViewConst.travelUi);
  tap(refreshGroup);
  expect([log.opened, log.sent.map(([id]) => id)]).toEqual([opened, sent]);
});

it('whoever is back or has too much travel is worth a red dot', () => {
  const now = 1_000_000;
  vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(now);
  const isRed = (owned: number, end: number) => {
    RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { travel: owned });
    receive(30201, { ...NOTHING, event_list: [event(1, 100_001, end)] });
    return travel.getCurlModel().travepl_red_flag;
  };
  expect([isRed(21_999, 0), isRed(22_000, 0), isRed(0, now + 1), isRed(0, now)]).toEqual([false, true, false, true]);
});

it('the dot comes when somebody is back, though the clock here is behind the one by which the server tells of it', () => {
  NetMgr.getInstance().setTime(1000);
  receive(30201, { ...NOTHING, event_list: [event(1, 100_001, 1001), event(2, 100_001, 0)] });
  const { travepl_red_flag: before } = travel.getCurlModel();
  pass(1000);
  expect([before, travel.getCurlModel().travepl_red_flag]).toEqual([false, true]);
});

it('a double tap throws away only what the player has seen, and an early end gets cheaper on the way', () => {
  NetMgr.getInstance().setTime(1000);
  const letters = (left_ref_times: number) =>
    receive(30201, { ...NOTHING, left_ref_times, event_list: [event(1, 100_001, 1000 + 3601)] });
  letters(1);
  const window = views.show(TravelUi, ViewConst.travelUi);
  const { excuteBtn } = window.travelList.getRenderer(0) as TravelItem;
  const before = [window.refreshGroup.label, excuteBtn.priceLabel.text];
  for (let taps = 0; taps < 2; taps++) {
    tap(window.refreshGroup);
    receive(30204, { res: 1, msg: '' });
    letters(0);
    pass(140);
  }
  expect(log.sent.filter(([id]) => id === 30204)).toHaveLength(1);
  pass(1000);
  expect([before, window.refreshGroup.priceLabel.text, excuteBtn.label]).toEqual([['免费刷新', '20'], '30', '免费加速']);
  tap(excuteBtn);
  expect(log.sent.at(-1)).toEqual([30203, { id: 1 }]);
});

it('what a trip has cost is shown also when its answer was lost with the connection', () => {
  const enter = (travel: number) => receive(12011, messageWith(roleMessages.recv[12011], { travel }));
  enter(22_000);
  const window = views.show(TravelUi, ViewConst.travelUi);
  enter(20_200);
  expect(window.travelProgress.value).toBe(20_200);
});

it('a request waits for its answer, and a reward that has come already is no news', () => {
  travel.send30203(1);
  travel.send30203(1);
  receive(30203, { res: 0, msg: '事件不存在' });
  travel.send30204();
  pass(1500);
  travel.send30204();
  receive(30204, { res: 0, msg: '元宝不足' });
  expect(log.sent.map(([id]) => id)).toEqual([30203, 30204]);
  expect(log.tips).toEqual(['元宝不足']);
});

it('a hero who stays at home after all leaves his place to the next one', () => {
  const heroes = [hero(1, 1, 3), hero(2, 2, 3), hero(3, 3, 3), hero(4, 4, 3)] as HeroRecord[];
  vi.spyOn(HeroCtrl.getInstance(), 'getHeroDataByRealm').mockReturnValue(heroes);
  const trip = event(7, 100_001, 0, [1, 6]);
  receive(30201, { ...NOTHING, event_list: [trip], exe_id_list: [{ id: 4 }] });
  const popup = views.show(TravelDispatchUi, ViewConst.travelDispatchUi);
  travel.openDispatch(trip);
  for (const one of [heroes[3], heroes[0], heroes[1], heroes[2]]) travel.clickHeroItem(one);
  travel.cancelSelectHeroItem(heroes[0]);
  travel.clickHeroItem(heroes[2]);
  tap(popup.excuteBtn);
  expect(log.sent.at(-1)).toEqual([30202, { id: 7, hero_id_list: [{ id: 3 }, { id: 2 }] }]);
});
