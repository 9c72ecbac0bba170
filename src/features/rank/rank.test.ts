/*
 * Tests the rankings from the outside: server messages are fed in, and the checks read the
 * requests sent, the tips shown and the state of the windows. `enter` sets the player's level,
 * `page` delivers one page of a ranking, and `asked` returns the page requests so far. The
 * controller is one instance shared by all tests.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { messageWith, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { ViewUiBase } from '../../core/views/ViewUiBase';
import { int64 } from '../../net/int64';
import { lookType } from '../../player/looks/SettingConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { roleMessages } from '../../player/role/roleMessages';
import { RankType } from './RankConst';
import { RankCrossGodAnimalViewUi } from './RankCrossUi';
import { RankCtrl } from './RankCtrl';
import { RankFcViewUi, RankMaoXianUi, RankQuickUi } from './rankLists';
import type { RankListUi } from './RankListUi';
import { type RankItemData, rankMessages } from './rankMessages';
import { RankViewUi } from './RankViewUi';
import { formatStarCounts } from './starCounts';

const ranks = RankCtrl.getInstance();
const log = useGame({ item_data: {} }, RoleCtrl.getInstance(), ranks);
const views = useViews();

/**
 * The power of 55 matters: the last test expects it as the player's own value.
 */
const enter = (lev: number) =>
  receive(12011, messageWith(roleMessages.recv[12011], { lev, name: '我', rid: int64.from(7), fc: 55 }));
/**
 * The id follows from the rank, so the same rank twice means the same player twice.
 */
const person = (rank: number, values: Partial<RankItemData> = {}) =>
  messageWith(rankMessages.recv[15001].list[0], { rank, role_id: int64.from(rank), name: `r${rank}`, ...values });
/**
 * One leader by default; `values` comes last, so a test can replace the list, also with an empty
 * one.
 */
const page = (type: RankType, values: object = {}) =>
  receive(15001, messageWith(rankMessages.recv[15001], { type, list: [person(1)], ...values }));
/**
 * Keeps the order of sending, which some tests compare.
 */
const asked = () => log.sent.filter(([id]) => id === 15001).map(([, data]) => data as { type: RankType; num: number });

beforeEach(() => enter(80));

// Each sum spells out the packed counts: 2e14 is two with five stars, 3e12 three with four, 10e9
// ten with three. Levels with a count of zero are skipped, and in the second row the 9 without a
// star drop out because three levels are already shown.
it.each([
  [2e14 + 3e12 + 10e9, '五星 : 2   四星 : 3   三星 : 10   '],
  [1e14 + 1e9 + 4e6 + 9, '五星 : 1   三星 : 1   二星 : 4   '],
  [12e12 + 345e3, '四星 : 12   一星 : 345   '],
  [5e6 + 7, '二星 : 5   零星 : 7   '],
  [0, ''],
])('%d artifacts read "%s"', (packed, text) => expect(formatStarCounts(packed)).toBe(text));

// Level 3 sends nothing, level 4 asks for thirteen rankings, and level 5 adds none, so the count
// stays at 13.
it('the first places are asked for once, from level 4 on', () => {
  enter(3);
  ranks.clearCtrlState();
  ranks.reqDataBeforeEnter();
  expect(asked()).toEqual([]);
  enter(4);
  enter(5);
  expect([asked().length, asked()[0]]).toEqual([13, { type: RankType.campagin, page: 1, num: 1 }]);
});

it('after a reconnect windows keep the places they show', () => {
  // Only the power list counts as open; for any other window the lookup finds nothing.
  const isOpen = vi.spyOn(ViewMgr.getInstance(), 'getViewByName');
  isOpen.mockImplementation((id) => (id === ViewConst.rankFcUi ? ({} as ViewUiBase) : undefined));
  ranks.startAutoConnect();
  // The hall, the list over it, and the tower.
  ranks.send15001(RankType.fc, 1, 1);
  ranks.send15001(RankType.fc);
  ranks.send15001(RankType.runningMan, 1, 3);
  ranks.reqDataBeforeEnter();
  // One request for each ranking is expected: 100 places for the open power list, the 3 asked for
  // in the tower, and 1 for the guilds, which were not asked for above.
  const nums = (wanted: RankType) => asked().flatMap(({ type, num }) => (type === wanted ? [num] : []));
  expect([RankType.fc, RankType.runningMan, RankType.guild].map(nums)).toEqual([[100], [3], [1]]);
});

describe('worship', () => {
  it('waits where somebody leads and was not worshipped today, and never where only points are compared', () => {
    // Three pages with nothing to worship, each for its own reason: the arena never offers it, the
    // guilds have no leader, and the power ranking was worshipped today.
    const model = ranks.getCurlModel();
    page(RankType.arena);
    page(RankType.guild, { list: [] });
    page(RankType.fc, { is_worship: 1 });
    expect(model.getRedStatus()).toBe(false);
    page(RankType.kfHeroTop);
    expect([model.getThisServerRed(), model.getCrossServerRed(), model.getRedStatus(RankType.fc)]).toEqual([false, true, false]);
  });

  it('a refusal leaves the button, success a stamp', () => {
    const hall = views.show(RankViewUi, ViewConst.rankUi);
    page(RankType.campagin);
    // A function, so that the button, the stamp and the dot on the tab are read afresh after each
    // answer.
    const shown = () => [hall.woshipBtn1.visible, hall.rankGroup1.woshipImg.visible, hall.red1.visible];
    tap(hall.woshipBtn1);
    expect(log.sent.at(-1)).toEqual([15006, { type: RankType.campagin }]);
    receive(15006, { res: 0, msg: '今天已经膜拜过了', type: RankType.campagin });
    expect([shown(), log.tips]).toEqual([[true, false, true], ['今天已经膜拜过了']]);
    // No new page follows: the success alone has to change the card.
    receive(15006, { res: 1, msg: '', type: RankType.campagin });
    expect(shown()).toEqual([false, true, false]);
  });

  it('waits again after midnight, in windows that keep their places, also where nobody had one', () => {
    page(RankType.runningMan, { list: [1, 2].map((rank) => person(rank)), is_worship: 1 });
    page(RankType.fc, { list: [], is_worship: 1 });
    page(RankType.guild, { is_worship: 0 });
    page(RankType.arena, { is_worship: 1 });
    receive(12031, {});
    // Guilds are left out because their worship was still open, the arena because it has none. The
    // two known places are asked for again as 2, and the empty power ranking asks for 3.
    expect(asked()).toEqual([
      { type: RankType.runningMan, page: 1, num: 2 },
      { type: RankType.fc, page: 1, num: 3 },
    ]);
  });

  it('is told with the letters of the name, not with its markup', () => {
    receive(15007, { from_name: '<b>' });
    expect(log.tips).toEqual(['&lt;b&gt;膜拜了您！']);
  });
});

it('a list opens only when somebody is known to have a place, but the tournament’s always', () => {
  ranks.showRankView(RankType.fc);
  expect(log.tips).toEqual(['排行榜数据为空']);
  ranks.showRankView(RankType.warlords);
  // Still the one tip from the power ranking, so the tournament's list added none.
  expect(log.tips.length).toBe(1);
  // Somebody may have one by now: whoever taps again sees it.
  expect(asked()).toEqual([{ type: RankType.fc, page: 1, num: 1 }]);
});

it('each count of artifacts has its full size, and each caption a smaller one', () => {
  const list = views.show(RankCrossGodAnimalViewUi, ViewConst.rankCrossGodAnimalViewUi);
  page(RankType.kfGodAnimal, { self_val1: int64.from(2e14 + 3e12) });
  // Runs of mere spaces are dropped. A run without a size of its own takes the label's full size.
  const runs = list.own.valueLab.runs.filter(({ text }) => text.trim());
  expect(runs.map(({ text, size }) => [text.trim(), size !== undefined])).toEqual([
    ['五星 :', true],
    ['2', false],
    ['四星 :', true],
    ['3', false],
  ]);
});

it('all places of a race are asked for that bring something', () => {
  const lists: (new () => RankListUi)[] = [RankFcViewUi, RankQuickUi, RankMaoXianUi];
  for (const list of lists) views.show(list, 'list').onShow();
  // The power list keeps the 100 of the base class, while the other two set 200 themselves.
  expect(asked().map(({ num }) => num)).toEqual([100, 200, 200]);
});

it('the first one stands apart, and nobody twice, however often the page comes', () => {
  const list = views.show(RankFcViewUi, ViewConst.rankFcUi);
  const looks = [{ key: lookType.vip, val: 3, str: '' }];
  // The ranks arrive out of order and twice; the list has to show 2 and 3 once each, with 1 on the
  // stage.
  for (let i = 0; i < 2; i++) page(RankType.fc, { list: [person(3), person(1, { looks }), person(2)], self_val1: int64.from(1) });
  // A page of another ranking must leave this window as it is.
  page(RankType.campagin);
  const places = list.list.shown.map((player: unknown) => (player as RankItemData).rank);
  expect([places, list.nameLab.text, list.nameLab.styleName, list.officeImg.icon]).toEqual([
    [2, 3],
    'r1',
    'newfontStyle165',
    'office/3.png',
  ]);
  // `self_val1` was 1, so 55 shows that the power comes from the player's role and not from the
  // page.
  expect([list.own.rankLab.text, list.own.valueLab.text]).toEqual(['未上榜', '55']);
});
