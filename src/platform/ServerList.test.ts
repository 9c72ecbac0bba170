/*
 * Checks how ServerList groups, picks, describes and finds servers, and which entries hasAddress
 * accepts. One helper makes a complete entry whose columns a case can override, and another wraps
 * entries in a message with grouping rules, so each case states only what matters to it.
 */
import { expect, it } from 'vitest';
import { EServerType } from './LoginConst';
import { hasAddress, type ServerData, ServerList } from './ServerList';

const server = (zone_id: number, columns: Partial<ServerData> = {}): ServerData => ({
  platform: 'release',
  zone_id,
  zone_name: `zone ${zone_id}`,
  host: '',
  ip: 'game.test',
  port2: '1',
  is_maintain: '0',
  roles: [],
  ...columns,
});
const rules = { bigItemCount: 100, bigNameCount: 1, names: ['first', 'second', 'third'] };
const listOf = (servers: unknown[], own = {}) => new ServerList({ server_list: servers as ServerData[] }, { ...rules, ...own });
const many = (count: number) => Array.from({ length: count }, (_, i) => server(i));

// With 250 servers there are ceil(250 / 100) = 3 groups, and the newest holds the 250 - 200 = 50
// in front. Names count from the oldest, so it is 'third'. In the last case the fourth group finds
// no fourth name and falls back to 'first'.
it.each<[number, object, [string, number, number][]]>([
  [
    250,
    {},
    [
      ['third', 0, 49],
      ['second', 50, 149],
      ['first', 150, 249],
    ],
  ],
  [
    200,
    {},
    [
      ['second', 0, 99],
      ['first', 100, 199],
    ],
  ],
  [30, {}, [['first', 0, 29]]],
  [
    400,
    { bigNameCount: 2 },
    [
      ['second', 0, 99],
      ['second', 100, 199],
      ['first', 200, 299],
      ['first', 300, 399],
    ],
  ],
  [
    400,
    {},
    [
      ['first', 0, 99],
      ['third', 100, 199],
      ['second', 200, 299],
      ['first', 300, 399],
    ],
  ],
])('cuts %i servers into named groups, the newest in front', (count, own, groups) => {
  const list = listOf(many(count), own);
  // Skips the two fixed tabs. The row indexes are positions in the whole list, so the first and
  // last of them show where each group was cut.
  const found = list.tabs.slice(2).map(({ name, index }) => {
    const rows = list.rowsOf(index)!;
    return [name, rows[0].index, rows.at(-1)!.index];
  });
  expect(found).toEqual(groups);
  // No server here has a role or a recommendation, so the first group is the default, and the
  // fixed tabs give empty arrays, not undefined.
  expect([list.defaultTab, list.rowsOf(0), list.rowsOf(1)]).toEqual([2, [], []]);
});

/**
 * visited(5, 9) makes a role of level 10 last used at 5 and one of level 20 last used at 9.
 */
const visited = (...times: number[]) => ({
  roles: Object.fromEntries(times.map((login_time, i) => [i, { lv: 10 * (i + 1), login_time }])),
});

// In the first case servers 2 and 3 tie at 9, and the earlier one stays because only a strictly
// later visit replaces it. A time of 0 never beats the starting 0. Picking at random changes
// nothing in the third case, as no server is recommended.
it.each<[string, ServerData[], boolean, number | undefined]>([
  ['where the player was last', [server(1, { recomed: 1 }), server(2, visited(5, 9)), server(3, visited(9))], false, 2],
  ['recommended when no visit has a time', [server(1), server(2, { recomed: 1 }), server(3, visited(0))], false, 2],
  ['the first of all', [server(1), server(2)], true, 1],
  ['none of none', [], false, undefined],
])('chooses the server %s', (_, servers, picksAtRandom, zone) => {
  expect(listOf(servers).defaultServer(() => picksAtRandom)?.zone_id).toBe(zone);
});

it('shows roles, recommendations and maintenance, and leaves out what is no server', () => {
  const roles = { ...visited(1, 2).roles, 3: null } as unknown as ServerData['roles'];
  // The null and 'x' are dropped before positions are given out, so server 2 ends up at index 1 of
  // the whole list.
  const list = listOf([null, server(1, { isnew: 1, roles }), 'x', server(2, { recomed: 1, is_maintain: undefined })]);
  expect(list.rowsOf(1)).toMatchObject([{ serverType: EServerType.self, index: 0, roleLv: 20, isNew: true, isMaintain: false }]);
  expect(list.rowsOf(0)).toMatchObject([{ isRecomed: true, preServerName: 'zone 2', isMaintain: true }]);
  expect([list.defaultTab, list.isNewPlayer, list.serverAt(EServerType.all, 1)?.zone_id]).toEqual([1, false, 2]);
});

it('finds a server again by platform and zone, else by zone', () => {
  // Both entries share zone 1, so the platform decides; for the unknown platform 'gone' the first
  // entry of that zone is taken.
  const list = listOf([server(1, { platform: 'other' }), server(1)]);
  const found = [server(1), server(1, { platform: 'gone' }), server(9)].map((one) => list.find(one)?.platform);
  expect(found).toEqual(['release', 'other', undefined]);
});

it('trusts only zones that are numbers: they become part of the address to pay at', () => {
  // A zone that is a string of digits passes as well, because the check looks at its text, and
  // that text must be digits from start to end.
  const usable = [server(1), server('1' as unknown as number), server('1.evil.test/' as unknown as number)].map(hasAddress);
  expect(usable).toEqual([true, true, false]);
});
