/*
 * Sets up the tournament that each server holds on Tuesdays and Thursdays at 21, and works out
 * when its evenings fall. The best 128 by points go through seven rounds of selection, and 32 of
 * them into the bracket. The cross-server contest takes its own entrants from the last of these
 * evenings.
 */
import { ERoundFightType } from '../../../../src/battle/FightConst';
import { warlordsIds } from '../../../../src/features/warlords/warlordsMessages';
import { type ContestTable, warlordsData } from '../../../../src/features/warlords/warlordsTables';
import { PropsConst } from '../../../../src/player/items/PropsConst';
import { contentOf } from '../../../world/tables';
import { dayOf, nextWeekday } from '../../Clock';
import { rewardsOf } from '../../goodsRules';
import type { World } from '../../World';
import { byPoints } from '../arena/ladder';
import { ranked } from '../rankings';
import { Contest, EContestStatus } from './Contest';
import { shuffled } from './Tournament';

const { '2': BANDS } = contentOf(warlordsData) as ContestTable;
/**
 * With 128 entrants and seven rounds, those with equally many wins are an even number each time,
 * before the last round 2, 12, 30, 40, 30, 12 and 2. So everybody meets somebody with the same
 * score.
 */
const ENTRANTS = 128;
const [TUESDAY, THURSDAY] = [2, 4];
const HOUR = 21;
export const NOTICE = { hour: 20, minute: 59 };
/** Of the server: before it nobody has had the time to grow. */
const FIRST_DAY = 3;
const DAY = 86_400;

/**
 * From a Wednesday this gives Thursday, from a Friday Tuesday. The loops below feed the result
 * back in, so it must lie after `now`.
 */
export const nextEvening = (now: number, hour = HOUR, minute = 0): number =>
  Math.min(nextWeekday(now, TUESDAY, hour, minute), nextWeekday(now, THURSDAY, hour, minute));
export const isOpen = (world: World, zone: number, time?: number): boolean => world.dayOn(zone, time) >= FIRST_DAY;

/** The tournament of each server's own people. */
export const warlords = new Contest({
  ids: warlordsIds,
  mode: { type: ERoundFightType.warlords, rounds: 7, draw: shuffled },
  // Players were in none that was before the world began.
  entrantsOf: (world, zone_id, start) =>
    ranked({ world, role: { zone_id } }, byPoints)
      .map(({ id }) => id)
      .filter((id) => start >= world.startedAt || !world.findById(id))
      .slice(0, ENTRANTS),
  nextStart(world, zone) {
    let start = nextEvening(world.now());
    while (!isOpen(world, zone, start)) start = nextEvening(start);
    return start;
  },
  lastStart(world, zone) {
    // Seven days back there is at least one evening before the world began. If it began on a
    // Wednesday noon, the loop goes from Thursday to Tuesday and stops, as the next Thursday is
    // too late.
    let start = nextEvening(world.startedAt - 7 * DAY);
    for (let next = start; next <= world.startedAt; next = nextEvening(next)) start = next;
    return start >= world.openedAt(zone) ? start : undefined;
  },
  statusAt: (world, _zone, last) =>
    last !== undefined && dayOf(last) === dayOf(world.now()) ? EContestStatus.ended : EContestStatus.waiting,
  rewardsOf(rank) {
    const { award, designation_id: title } = Object.values(BANDS).find(({ low, up }) => low <= rank && rank <= up)!;
    return [...(title ? [{ base_id: title, num: 1 }] : []), ...rewardsOf(award!)];
  },
  letter: { subject: '群雄逐鹿排名奖励', text: (rank) => `本届群雄逐鹿已经落幕，主公获得第${rank}名，奖励请查收。` },
  coin: { base_id: PropsConst.BASE_ID_PRESTIGE, num: 5 },
});
