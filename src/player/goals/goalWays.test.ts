import { afterEach, expect, it, vi } from 'vitest';
import { useGame } from '../../../test/game';
import { doors } from '../main/doors';
import { EAchieveType } from './EAchieveType';
import { achieveGoFunc } from './goalWays';

const log = useGame({});
const way = vi.fn<(place: string) => void>();
const to = (place: string) => () => way(place);

afterEach(() => {
  way.mockClear();
  for (const table of [doors.ways, doors.links, doors.goals, doors.mainFuncs])
    for (const key in table) Reflect.deleteProperty(table, key);
});

it('a goal leads to the place where the player gets on with it', () => {
  doors.ways[22] = to('tavern');
  doors.mainFuncs[0] = { open: to('town') };
  doors.links[2] = to('month cards');
  doors.goals[EAchieveType.quicklyFight] = to('quick fights');
  const { haveStarHero1, activeMonthCard, quicklyFight, market, arenaPoint } = EAchieveType;
  const unknown = 99 as EAchieveType;
  for (const kind of [haveStarHero1, activeMonthCard, quicklyFight, market, unknown]) achieveGoFunc(kind);
  expect([way.mock.calls.flat(), log.tips]).toEqual([['town', 'tavern', 'month cards', 'quick fights'], []]);
  achieveGoFunc(arenaPoint);
  expect(log.tips).toEqual(['暂未开放']);
});
