import { beforeEach, describe, expect, it, type Mock, vi } from 'vitest';
import { arenaTable } from '../../../sandbox/world/arena';
import { catalogue, heard, messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { FightCtrl } from '../../battle/FightCtrl';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import type { Payload, RecvSchemas } from '../../net/schema';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EFuncType, NCityConst } from '../../player/main/NCityConst';
import { lookType } from '../../player/looks/SettingConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { roleMessages } from '../../player/role/roleMessages';
import { ArenaAwardUi } from './ArenaAwardUi';
import { ArenaConst, EAwardStatus, EFightResultType, ERecordStatus } from './ArenaConst';
import { ArenaCtrl } from './ArenaCtrl';
import { arenaMessages, fightLogSchema, rivalSchema } from './arenaMessages';
import { recordRow } from './ArenaRecords';
import { ArenaUi } from './ArenaUi';
import { filledBy } from './chestBar';

const arena = ArenaCtrl.getInstance();
const log = useGame(
  { arena_data: arenaTable(), item_data: catalogue({ 2: {}, 6: {}, 1000080: {} }) },
  RoleCtrl.getInstance(),
  arena,
);
const views = useViews();
const pass = useTime();

const { doing, have, canGain } = EAwardStatus;
const rival = (order: number, values = {}) =>
  messageWith(rivalSchema, { order, id: int64.from(order * 10), name: `r${order}`, ...values });
const FIVE = [1, 2, 3, 4, 5].map((order) => rival(order));

const enter = (lev: number) => receive(12011, messageWith(roleMessages.recv[12011], { lev, name: '我', rid: int64.from(7) }));
const news = (values: Partial<Payload<RecvSchemas[14201]>> = {}) =>
  receive(
    14201,
    messageWith(arenaMessages.recv[14201], { pos: 5, point: 1800, enemy_list: FIVE, log_read_st: ERecordStatus.see, ...values }),
  );
const sent = (id: number) => log.sent.filter(([message]) => message === id).map(([, data]) => data);

beforeEach(() => enter(8));

it.each([
  [0, 0],
  [10, 30],
  [27, 160],
  [120, 584],
  [150, 584],
])('%i challenges fill %i of the bar', (challenges, width) => {
  expect(filledBy(challenges)).toBe(width);
});

it('opens at level 8', () => {
  enter(7);
  arena.showArenaUi();
  arena.reqDataBeforeEnter();
  expect([log.tips, log.sent, log.opened]).toEqual([['角色8级开启'], [], []]);
  enter(8);
  arena.showArenaUi();
  expect([sent(14201).length, log.opened]).toEqual([1, [ViewConst.arenaUi]]);
});

it('a challenge goes out once, until it has been refused or fought', () => {
  news();
  for (const index of [2, 2, 4]) arena.chanllageEnemy(index);
  expect(sent(14202)).toEqual([{ order: 3, id: int64.from(30) }]);
  receive(14202, { res: 0, msg: '挑战书不足' });
  arena.chanllageEnemy(0);
  receive(14206, messageWith(arenaMessages.recv[14206], {}));
  arena.chanllageEnemy(1);
  expect([sent(14202).length, log.tips]).toEqual([3, ['挑战书不足']]);
});

it('a place tells what it brings', () => {
  const shown = heard(arena, ArenaConst.UPDATE_SELF_VIEW_EVT);
  news();
  const green = (count: number) => `<font color='#448822' bold=true>+${count}</font>   `;
  expect(shown.at(-1)![1]).toMatchObject({
    queue: 5,
    dailyAward: `goods 2${green(100)}goods 6${green(250)}`,
    queueAward: `goods 2${green(260)}goods 6${green(2500)}`,
  });
});

it('the rewards of both pages come once for each opening', () => {
  const lists = heard(arena, ArenaConst.UPDATE_AWARD_LIST_EVT);
  arena.showPreAwardUi();
  for (const isDaily of [false, true, false]) arena.selectAwardPage(isDaily);
  expect(lists.map(([, isDaily, rows]) => [isDaily, (rows as unknown[] | null)?.length])).toEqual([
    [true, 12],
    [false, 12],
    [true, undefined],
    [false, undefined],
  ]);
  expect(lists[0][2]).toMatchObject([
    { queueIndex: 1 },
    { queueIndex: 2 },
    { queueIndex: 3 },
    { title: '4-5' },
    ...Array(8).fill({}),
  ]);
});

it('chests are claimed or looked into', () => {
  news({ target_awards: [canGain, doing].map((status, i) => ({ num: 10 * (i + 1), status })) });
  const told = heard(arena, ArenaConst.UPDATE_AWARD_STATUS_EVT);
  for (const index of [0, 1, 6]) arena.awardBoxClick(index);
  expect([sent(14205), log.opened]).toEqual([[{ num: 10 }], [ViewConst.comAwardPreUi]]);
  receive(14205, { res: 0, msg: '不行', num: 10, status: canGain });
  receive(14205, { res: 1, msg: '', num: 10, status: have });
  const dot = NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.arena;
  expect([log.tips, told.length, RedCtrl.getInstance().getRedDotIsShow(dot)]).toEqual([['不行'], 1, false]);
});

it.each([
  ['a free challenge', { free_count: 1 }, true],
  ['a record that has not been seen', { log_read_st: ERecordStatus.wait }, true],
  ['a chest', { target_awards: [{ num: 10, status: canGain }] }, true],
  ['nothing', {}, false],
])('%s gives the town a dot: %o %s', (_, values, isRed) => {
  news(values);
  expect(arena.isArenaRedShow()).toBe(isRed);
  enter(7);
  expect(arena.isArenaRedShow()).toBe(false);
});

it('who has tapped two rivals challenges the one whose window is open', () => {
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(true);
  news();
  for (const index of [0, 1]) arena.showEnemyDetail(index);
  receive(12090, messageWith(arenaMessages.recv[12090], { rid: int64.from(10) }));
  arena.chanllageEnemyFormDetail();
  expect(sent(14202)).toEqual([{ order: 1, id: int64.from(10) }]);
});

it('the window of a rival closes when others have come', () => {
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(true);
  news();
  receive(12090, messageWith(arenaMessages.recv[12090], { rid: int64.from(20) }));
  news({ enemy_list: FIVE.slice(1) });
  expect(log.closed).toEqual([]);
  news({ enemy_list: FIVE.slice(2) });
  expect(log.closed).toEqual([ViewConst.arenaInfoUi]);
});

it('tickets are counted again when the whole bag comes', () => {
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(true);
  const counts = heard(arena, ArenaConst.UPDATE_ITEM_VIEW_EVT);
  BackpackCtrl.getInstance().sendEvent(BackpackConst.BACKPACK_CHANGED);
  expect(counts.length).toBe(1);
});

it('other rivals come every three seconds', () => {
  const buttons = heard(arena, ArenaConst.UPDATE_FRESH_BTN_EVT);
  arena.freshEnemyList();
  arena.freshEnemyList();
  pass(...Array<number>(32).fill(100));
  expect(buttons.map(([, ...values]) => values)).toEqual([[false, '冷却 3秒'], [false, '冷却 2秒'], [false, '冷却 1秒'], [true]]);
  expect(sent(14203).length).toBe(1);
});

it('the fights’ button is met down to its foot, where the finger is near the plus below', () => {
  const { recordBtn, stage } = views.show(ArenaUi, ViewConst.arenaUi);
  const { x, y } = recordBtn.localToGlobal(60, recordBtn.height - 4);
  expect(stage!.findTouched(x, y)).toHaveProperty('name', 'recordBtn');
});

it('the season counts down to its end', () => {
  const [window, rewards] = [views.show(ArenaUi, ViewConst.arenaUi), views.show(ArenaAwardUi, ViewConst.arenaAwardUi)];
  const shown = () => [window.remainTime.text, rewards.queueTips.text];
  NetMgr.getInstance().setTime(1000);
  news({ end_time: 1000 + 86_401 });
  expect(shown()).toEqual(['24:00:01', '赛季剩余时间：24:00:01']);
  pass(1100);
  expect(shown()).toEqual(['24:00:00', '赛季剩余时间：24:00:00']);
  news({ end_time: 999 });
  expect(shown()).toEqual(['00:00:00', '赛季剩余时间：00:00:00']);
});

const { atkSuccess, atkFail, defSuccess, defFail } = EFightResultType;
it.each([
  [atkSuccess, { selfName: '攻', selfLev: 35, isWin: true, differPoint: 15, isUp: true }],
  [atkFail, { selfName: '攻', isWin: false, isChange: false }],
  [defSuccess, { selfName: '守', isWin: true, isChange: false }],
  [defFail, { selfName: '守', selfLev: 40, isWin: false, differPoint: -12, isUp: false }],
])('a fight of kind %i is told from the player’s side', (result, row) => {
  const sides = { s_name: '攻', s_lev: '35', t_name: '守', t_lev: 40 };
  const told = recordRow(messageWith(fightLogSchema, { result, ...sides, s_point_change: 15, t_point_change: -12 }));
  expect(told).toMatchObject(row);
  expect('differPoint' in told).toBe('differPoint' in row);
});

describe('after a fight', () => {
  const fights = FightCtrl.getInstance();
  const fought = (isWon: boolean, isRecord = false) => {
    vi.spyOn(fights, 'getIsFightSuccess').mockReturnValue(isWon);
    vi.spyOn(fights, 'getIsRecord').mockReturnValue(isRecord);
    arena.results.endFight();
  };
  let select: Mock;
  beforeEach(() => {
    select = vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockImplementation(() => {});
    news();
    receive(
      14206,
      messageWith(arenaMessages.recv[14206], { s_point_change: 18, t_point_change: -18, award: [{ base_id: 6, num: 20 }] }),
    );
  });

  it('who has watched it is led back to the arena, and the result lies over it', () => {
    const results = heard(arena, ArenaConst.UPDATE_FIGHT_RESULT_EVT);
    arena.isBackArena = true;
    fought(true);
    expect([select.mock.calls, log.opened]).toEqual([[[funcGroup.city]], [ViewConst.arenaUi, ViewConst.arenaFightSuccessUi]]);
    expect(results[0].slice(1)).toMatchObject([
      { differPoint: 18, isUp: true },
      { differPoint: -18, isUp: false },
      [{ itemId: 6, data: { num: 20 } }],
    ]);
  });

  it('who has gone elsewhere stays there', () => {
    fought(false);
    expect([select.mock.calls, log.opened]).toEqual([[], [ViewConst.arenaFightFailUi]]);
  });

  it('a record that was opened from the list leads back to it', () => {
    vi.spyOn(fights, 'send14009').mockImplementation(() => {});
    const leave = vi.spyOn(fights, 'leaveFightScreen').mockImplementation(() => {});
    arena.records.showFightRecord(int64.from(3));
    fought(true, true);
    expect(log.opened).toEqual([ViewConst.arenaUi, ViewConst.arenaRecordUi]);
    arena.resetRecordStatus();
    fought(true, true);
    expect(leave).toHaveBeenCalledOnce();
  });
});

it('the window shows three rivals, what a challenge costs, and the chests', () => {
  const vip = { looks: [{ key: lookType.vip, val: 3, str: '' }] };
  news({
    enemy_list: [rival(1, vip), ...FIVE.slice(1)],
    free_count: 1,
    target_awards: [have, canGain, doing].map((status, i) => ({ num: i, status })),
  });
  const window = views.show(ArenaUi, ViewConst.arenaUi);
  arena.exeAfterArenaUi();
  expect([window.roleName0.styleName, window.roleName1.styleName, window.roleName2.text]).toEqual([
    'newfontStyle165',
    'newfontStyle162',
    'r3',
  ]);
  expect(
    [0, 1, 2].map((i) => [window[`awardBox${i as 0 | 1 | 2}`].visible, window[`boxGroup${i as 0 | 1 | 2}`].visible]),
  ).toEqual([
    [true, true],
    [false, true],
    [true, false],
  ]);
  const { freeBtn, costGroup } = window.chanllageBtn0;
  expect([freeBtn.label, costGroup.visible]).toEqual(['免费挑战', false]);
  news();
  expect([freeBtn.label, costGroup.visible]).toEqual(['', true]);
  tap(window.chanllageBtn1);
  expect(sent(14202)).toEqual([{ order: 2, id: int64.from(20) }]);
});
