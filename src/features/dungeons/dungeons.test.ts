import { beforeEach, describe, expect, it, vi } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import '../../../test/doors';
import { messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { FightCtrl } from '../../battle/FightCtrl';
import { embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { NetMgr } from '../../net/NetMgr';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { FairyLandSelectUi } from './areas/FairyLandSelectUi';
import { buyType, dailyDungeonPage, dailyDungeonType, IFairylandCopyType } from './DailyDungeonConst';
import { DailyDungeonSystemUi } from './daily/DailyDungeonSystemUi';
import { DailyDungeonCtrl } from './DailyDungeonCtrl';
import { dungeonMessages } from './dungeonMessages';
import { type RunningManPassAwardItemUi, RunningManPassAwardUi } from './tower/RunningManPassAwardUi';
import { RunningManUi } from './tower/RunningManUi';

const { runningMan, coin, exp, fairyland } = dailyDungeonType;
const dungeons = DailyDungeonCtrl.getInstance();
const TABLES = ['dungeon_data', 'fairyland_data', 'unit_data', 'hero_data', 'item_data', 'skill_data'];
const log = useGame(Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])), dungeons);
const views = useViews();
const pass = useTime();

const COIN = 1_020_001;
const FLOOR = 1_010_001;
const AREA = 1_071_001;

const role = (lev: number, fc: number) => (RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev, fc }));
const asked = () => log.sent.splice(0).map(([id, data]) => [id, ...Object.values(data as object)]);

/** So many stages from the first one on are won; the awards of the last ones wait. */
function told(
  type: dailyDungeonType,
  first: number,
  won: number,
  counts: [entered?: number, bought?: number] = [],
  waiting = 0,
): void {
  const [enter_count = 0, buy_count = 0] = counts;
  const his_list = Array.from({ length: won }, (_, i) => ({
    dungeon_id: first + i,
    count: 1,
    first_time: 0,
    is_pass_award: i < won - waiting ? 1 : 0,
  }));
  const dungeon_list = type === fairyland ? Array.from({ length: 10 }, (_, i) => ({ dungeon_id: first + i })) : [];
  receive(11004, { type, dungeon_list, his_list, enter_count, buy_count, total_buy_count: 3 });
}

beforeEach(() => void role(40, 10_000_000));

describe('what is left of a kind', () => {
  it.each([
    { entered: 0, bought: 0, left: 2, free: 2, leftToBuy: 3, cost: 0 },
    { entered: 2, bought: 0, left: 0, free: 0, leftToBuy: 3, cost: 20 },
    { entered: 2, bought: 1, left: 1, free: 0, leftToBuy: 2, cost: 0 },
    { entered: 3, bought: 1, left: 0, free: -1, leftToBuy: 2, cost: 40 },
  ])('after $entered tries and $bought purchases', ({ entered, bought, ...expected }) => {
    told(coin, COIN, 0, [entered, bought]);
    told(exp, COIN + 10_000, 0);
    expect(dungeons.stateOf(coin)).toMatchObject(expected);
    expect([coin, exp].map((kind) => dungeons.getRedStatusByType(kind))).toEqual([expected.free > 0, true]);
  });

  it.each([
    { won: 0, lev: 40, recommended: 0 },
    { won: 3, lev: 40, recommended: 3 },
    // The next one asks for a higher level.
    { won: 3, lev: 15, recommended: 2 },
    { won: 18, lev: 200, recommended: 17 },
  ])('leads on from $won stages at level $lev', ({ won, lev, recommended }) => {
    role(lev, 10_000_000);
    told(coin, COIN, won);
    expect(dungeons.stateOf(coin)).toMatchObject({ recommended, current: won < 18 ? COIN + won : 0 });
  });
});

describe('a try', () => {
  const [first, second] = [0, 1].map((place) => () => dungeons.stateOf(coin)!.entries[place]);

  it('is paid for where none is left, and what it was bought for follows', () => {
    told(coin, COIN, 1);
    dungeons.play(first());
    dungeons.play(second());
    dungeons.play(second());
    expect(asked()).toEqual([
      [11005, COIN],
      [11001, COIN + 1],
    ]);
    NetMgr.getInstance().forgetRequests();
    told(coin, COIN, 1, [2]);
    dungeons.play(first());
    dungeons.play(second());
    expect(asked()).toEqual([[11007, coin, COIN, buyType.saodang]]);
    for (const res of [0, 1])
      receive(11007, { res, msg: '元宝不足', dungeon_type: coin, dungeon_id: COIN, type: buyType.saodang });
    // Had the sweep been refused, the try would still be there.
    expect(asked()).toEqual([
      [11005, COIN],
      [11004, coin],
    ]);
  });

  it('is neither bought nor lost while another fight is on', () => {
    const isReady = vi.spyOn(FightCtrl.getInstance(), 'isReadyOrSaysSo').mockReturnValue(false);
    told(coin, COIN, 1, [2]);
    dungeons.play(second());
    expect(asked()).toEqual([]);
    isReady.mockReturnValue(true);
    dungeons.play(second());
    isReady.mockReturnValue(false);
    receive(11007, { res: 1, msg: '', dungeon_type: coin, dungeon_id: COIN + 1, type: buyType.tiaozhan });
    expect(asked()).toEqual([
      [11007, coin, COIN + 1, buyType.tiaozhan],
      [11004, coin],
    ]);
  });

  it.each([
    { why: '请先通关前置关卡', stage: 2 },
    { why: '等级达到43级开启', stage: 5, lev: 39 },
    { why: '本日挑战次数已达上限', stage: 1, counts: [5, 3] as [number, number] },
  ])('that can not be had costs nothing: $why', ({ why, stage, lev = 40, counts = [2] }) => {
    role(lev, 10_000_000);
    told(coin, COIN, 1, counts);
    dungeons.play(dungeons.stateOf(coin)!.entries[stage]);
    expect([asked(), log.tips]).toEqual([[], [why]]);
  });

  it('whose fight never came because the connection broke leaves the way to the stages open', () => {
    told(coin, COIN, 0);
    dungeons.play(first());
    receive(11001, { res: 1, msg: '' });
    dungeons.openDailyDungeon();
    expect([dungeons.getDungeonFightStatus(), log.opened.includes(ViewConst.dailyDungeonSysUi)]).toEqual([true, false]);
    dungeons.finishAutoConnect();
    dungeons.openDailyDungeon();
    expect([dungeons.getDungeonFightStatus(), log.opened.includes(ViewConst.dailyDungeonSysUi)]).toEqual([false, true]);
  });
});

it('the list of stages moves on to where the player goes on', () => {
  const window = views.show(DailyDungeonSystemUi, ViewConst.dailyDungeonSysUi);
  dungeons.dungeons.exeAfterDailyDungeon();
  const places = [3, 4, 4].map((won, entered) => {
    told(coin, COIN, won, [entered]);
    window.stage!.validateNow();
    pass(...Array<number>(60).fill(50));
    const place = window.itemScroll.scrollV;
    window.itemScroll.scrollV = 0;
    return place;
  });
  expect(places).toEqual([3 * 152, 4 * 152, 0]);
});

it('pages and the tower are closed to low levels', () => {
  role(17, 0);
  dungeons.openDailyDungeon(dailyDungeonPage.hero);
  dungeons.openDailyDungeon(dailyDungeonPage.exp);
  role(15, 0);
  dungeons.openRunningManUiWithOut();
  expect([log.tips, log.opened]).toEqual([['角色18级开启', '角色16级开启'], [ViewConst.dailyDungeonSysUi]]);
});

describe('the tower', () => {
  it('shows the floors around the next one, also from the very top', () => {
    const floors = [0, 300, 600].map((won) => {
      told(runningMan, FLOOR, won);
      const shown = views.show(RunningManUi, ViewConst.runningManUi).itemList.shown as { row: { pass: number } }[];
      return [shown[0].row.pass, shown.at(-1)!.row.pass];
    });
    expect(floors).toEqual([
      [11, 1],
      [311, 291],
      [600, 590],
    ]);
  });

  it('follows the player, wherever he finds himself while it is open', () => {
    told(runningMan, FLOOR, 300);
    const { itemList } = views.show(RunningManUi, ViewConst.runningManUi);
    told(runningMan, FLOOR, 30);
    expect((itemList.shown as { row: { pass: number } }[])[0].row.pass).toBe(41);
  });

  it('has a red dot until its last award is claimed', () => {
    told(runningMan, FLOOR, 20, [2], 1);
    const isRed = () => dungeons.getRedStatusByType(runningMan);
    const before = isRed();
    const { itemList } = views.show(RunningManPassAwardUi, ViewConst.runningManPassAwardUi);
    tap((itemList.getRenderer(0) as RunningManPassAwardItemUi).getBtn);
    expect(asked()).toEqual([[11006, FLOOR + 19]]);
    receive(11006, { res: 1, msg: '', dungeon_id: FLOOR + 19 });
    expect([before, isRed(), dungeons.stateOf(runningMan)!.canClaim(FLOOR + 19)]).toEqual([true, false, false]);
  });

  it('asks before it takes gold', () => {
    told(runningMan, FLOOR, 5, [2]);
    dungeons.tower.sweep(FLOOR + 4);
    receive(11004, {
      ...messageWith(dungeonMessages.recv[11004], { type: runningMan, enter_count: 5, buy_count: 3 }),
      total_buy_count: 3,
    });
    dungeons.tower.buy();
    expect([asked(), log.opened, log.tips]).toEqual([[], [ViewConst.aletNormalUi], ['当前购买次数已达本日上限']]);
  });
});

it.each([
  {
    where: 'a floor',
    kind: runningMan,
    id: FLOOR,
    choose: () => dungeons.tower.climb(FLOOR),
    go: () => dungeons.tower.intoRunningManFight(),
  },
  {
    where: "an area's stage",
    kind: fairyland,
    id: AREA,
    choose: () => dungeons.areas.play(AREA),
    go: () => dungeons.areas.intoFairylandFight(),
  },
])('$where that was won while the connection broke is not fought for again', ({ kind, id, choose, go }) => {
  told(kind, id, 0);
  choose();
  go();
  const fight = [11001, id];
  expect(asked()).toContainEqual(fight);
  NetMgr.getInstance().forgetRequests();
  told(kind, id, 1);
  go();
  expect(asked()).not.toContainEqual(fight);
});

it.each([
  { what: 'to sweep a floor', kind: runningMan, first: FLOOR, stage: 0, type: buyType.saodang },
  { what: "to sweep an area's stage", kind: fairyland, first: AREA, stage: 0, type: buyType.saodang },
  // Its team is arranged before it fights.
  { what: 'to go on in an area', kind: fairyland, first: AREA, stage: 1, type: buyType.nothing },
])('who agrees to pay for a try $what gets that', ({ kind, first, stage, type }) => {
  const ask = vi.spyOn(AlertCtrl.getInstance(), 'showAlert').mockReturnValue();
  receive(11008, { is_active: 0 });
  told(kind, first, 1, [2]);
  if (kind === runningMan) dungeons.tower.sweep(first);
  else dungeons.areas.play(first + stage);
  expect(asked()).toEqual([]);
  ask.mock.calls[0][0].backFun!();
  expect(asked()).toEqual([[11007, kind, first + stage, type]]);
});

describe('the secret areas', () => {
  it.each([
    { privilege: 0, counts: [1], text: '今日免费次数:  1', isRed: true },
    { privilege: 0, counts: [2], text: '今日可购买次数:  3', isRed: true },
    { privilege: 0, counts: [2, 1], text: '今日可购买次数:  3', isRed: true },
    { privilege: 1, counts: [2], text: '今日免费次数:  1', isRed: true },
    { privilege: 1, counts: [3, 1], text: '今日免费次数:  1', isRed: false },
    { privilege: 1, counts: [4, 1], text: '今日可购买次数:  2', isRed: false },
  ])('with privilege $privilege after $counts: $text', ({ privilege, counts, text, isRed }) => {
    receive(11008, { is_active: privilege });
    told(fairyland, AREA, 0, counts as [number]);
    expect([dungeons.areas.countText, dungeons.getFairylandRedPoint()]).toEqual([text, isRed]);
  });

  it.each([
    [0, 6],
    [5, 7],
    [6, 8],
    [10, 10],
  ])('after %i stages %i are shown', (won, shown) => {
    told(fairyland, AREA, won);
    dungeons.areas.openArea(IFairylandCopyType.wei);
    expect(views.show(FairyLandSelectUi, ViewConst.fairyLandSelectUi).itemList.shown).toHaveLength(shown);
  });

  it('are others after midnight: whoever still fights in one hears of it', () => {
    told(fairyland, AREA, 0);
    receive(12031, {});
    expect(asked()).toEqual([[11004, fairyland]]);
  });

  it('take the team that was to go there with them at midnight, and what the player was asked', () => {
    const ask = vi.spyOn(AlertCtrl.getInstance(), 'showAlert').mockReturnValue();
    receive(11008, { is_active: 0 });
    told(fairyland, AREA, 1, [2]);
    dungeons.areas.play(AREA);
    dungeons.areas.prepareFight(AREA + 1);
    told(fairyland, AREA + 1000, 0);
    receive(12031, {});
    asked();
    AlertCtrl.getInstance().agree(ask.mock.calls[0][0]);
    expect([asked(), log.closed.includes(ViewConst.embattleUi)]).toEqual([[], true]);
    EmbattleCtrl.getInstance().openEmbattle(embattleType.runningMan);
    log.closed.length = 0;
    receive(12031, {});
    expect(log.closed).not.toContain(ViewConst.embattleUi);
  });

  it('ask for heroes of their kingdom, more of them from stage to stage', () => {
    const [wei, shu] = [105020, 205040];
    dungeons.areas.prepareFight(AREA);
    const easy = dungeons.areas.demand!;
    dungeons.areas.prepareFight(AREA + 3);
    const hard = dungeons.areas.demand!;
    expect([easy.text, hard.text]).toEqual(['需要上阵1个魏国武将', '需要上阵2个魏国武将']);
    const teams = [[shu], [wei, shu], [wei, wei]];
    expect(teams.map((team) => [easy.isMet(team), hard.isMet(team)])).toEqual([
      [false, false],
      [true, false],
      [true, true],
    ]);
  });
});

it('what a lost fight has brought is shown as well', () => {
  const shown = vi.spyOn(BackpackCtrl.getInstance(), 'showFightEndReward').mockReturnValue();
  dungeons.dungeons.endFight();
  expect([log.opened.at(-1), shown.mock.calls.length]).toEqual([ViewConst.fightFailUi, 1]);
});
