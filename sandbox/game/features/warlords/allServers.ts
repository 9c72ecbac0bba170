/*
 * Runs the contest in which people of several servers meet: a draw that keeps neighbours apart, a
 * contest that shows its groups beforehand, and the settings for both. While the status is
 * waiting, `shownTo` builds an evening that only expects its first game; in any other status it
 * shows what `nowOf` gives. Its entrants come from the own server's last tournament and the
 * strongest strangers. When the evening ends, the votes about it are settled.
 */
import { ERoundFightType } from '../../../../src/battle/FightConst';
import { warlordsKfIds } from '../../../../src/features/warlords/warlordsKfMessages';
import { type ContestTable, kfwarlordsData } from '../../../../src/features/warlords/warlordsTables';
import { PropsConst } from '../../../../src/player/items/PropsConst';
import { VETERANS_ZONE } from '../../../world/servers';
import { contentOf } from '../../../world/tables';
import { dayOf, nextWeekday } from '../../Clock';
import { rewardsOf } from '../../goodsRules';
import type { Player } from '../../Player';
import { partOfWorld } from '../../World';
import { Contest, EContestStatus } from './Contest';
import { Evening } from './Evening';
import { entrantsOf, groupsKnown, SATURDAY, scoresOf, startOf, takesPart, votesOpen, ZONES } from './saturday';
import { type Entrant, type Mode, shuffled } from './Tournament';
import { settleVotes } from './votes';
import { warlords } from './ownServer';

const { '2': BANDS } = contentOf(kfwarlordsData) as ContestTable;
const GROUPS = 4;
const WEEK = 7 * 86_400;

/** No two of a server in one group, whatever order they came in. */
function drawApart(all: readonly Entrant[], random: () => number): Entrant[] {
  // A server may send at most GROUPS people, because its i-th one goes into `groups[i]`.
  const groups: Entrant[][] = Array.from({ length: GROUPS }, () => []);
  for (const zone of ZONES) {
    // The list arrives sorted by power, and `shuffled` picks by position. Sorting by id first
    // makes the same people and the same seed give the same draw.
    const own = all.filter(({ team }) => team.zone_id === zone).sort((a, b) => a.id - b.id);
    shuffled(own, random).forEach((one, i) => groups[i].push(one));
  }
  // The position in this list becomes the place: 0 to 7 are the first group, 8 to 15 the second.
  return groups.flatMap((group) => shuffled(group, random));
}

const MODE: Mode = { type: ERoundFightType.warlordsKf, isCounted: true, rounds: 0, draw: drawApart };

/** Where several servers meet; the groups are known before anything begins. */
class CrossContest extends Contest {
  private readonly expected = partOfWorld(() => ({ key: '', evening: undefined as Evening | undefined }));

  protected override shownTo(player: Player): Evening | undefined {
    const { world, role } = player;
    const { status } = this.status(player);
    if (status !== EContestStatus.waiting) return this.nowOf(player);
    const now = world.now();
    if (now < groupsKnown(now)) return undefined;
    const ids = entrantsOf(world);
    const known = this.expected(world);
    const key = [startOf(now), ...ids].join();
    // Asking again gives the same evening until the week or an entrant changes. Without `expect()`
    // there would be no phase, and `told()` would count every step as already known.
    if (known.key !== key) Object.assign(known, { key, evening: this.make(world, role.zone_id, startOf(now)).expect() });
    return known.evening;
  }

  override ends(evening: Evening): void {
    super.ends(evening);
    settleVotes(evening);
  }

  protected override tellResults(player: Player): void {
    super.tellResults(player);
    player.send(14293, { list: this.scores(player) });
  }

  /** What each server's people have won so far, the best first. */
  scores(player: Player): { zone_id: number; score: number }[] {
    const evening = this.shownTo(player);
    return evening ? scoresOf(evening) : [];
  }
}

/** On Saturdays the best of eight servers meet. */
export const warlordsKf = new CrossContest({
  ids: warlordsKfIds,
  mode: MODE,
  entrantsOf: (world, _zone, start) => entrantsOf(world, start),
  // Reads only who took part. Asking `entrantsOf` would need the ranks, and so fight that whole
  // tournament.
  candidatesOf: (world) => warlords.lastOf(world, VETERANS_ZONE)?.tournament.ids ?? [],
  nextStart: (world) => nextWeekday(world.now(), SATURDAY, 21),
  lastStart: (world, zone) => (takesPart(zone) ? nextWeekday(world.startedAt - WEEK, SATURDAY, 21) : undefined),
  statusAt(world, zone, last) {
    const now = world.now();
    if (!takesPart(zone)) return EContestStatus.none;
    // This must come before the last line, which would call the rest of Saturday waiting.
    if (last !== undefined && dayOf(last) === dayOf(now)) return EContestStatus.ended;
    return now < votesOpen(now) ? EContestStatus.far : EContestStatus.waiting;
  },
  rewardsOf: (rank) => rewardsOf(Object.values(BANDS).find(({ low, up }) => low <= rank && rank <= up)!.show_award),
  letter: { subject: '跨服逐鹿排名奖励', text: (rank) => `本届跨服逐鹿已经落幕，主公获得第${rank}名，奖励请查收。` },
  coin: { base_id: PropsConst.BASE_ID_ZL_SCORE, num: 5 },
});
