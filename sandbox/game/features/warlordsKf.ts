/*
 * Connects client requests about a contest between servers, and votes on it, to the shared
 * warlordsKf object and the vote functions. Requests 14285 to 14287 read the tallies of three
 * questions and 14289 to 14291 cast a vote on the same three. The remaining replies send past
 * ranks, a stored fight or scores. At start three weekly tasks go onto the world clock: the status
 * on Thursday, then the announcement and the beginning on Saturday. No state is kept here.
 */
import { int64 } from '../../../src/net/int64';
import { VETERANS_ZONE } from '../../world/servers';
import { answerTo } from '../answers';
import { nextWeekday } from '../Clock';
import type { Profile } from '../people';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import type { World } from '../World';
import { recordOf } from './fights/records';
import { storedFights } from './fights/stored';
import { warlordsKf } from './warlords/allServers';
import { SATURDAY } from './warlords/saturday';
import { type Question, vote, votes } from './warlords/votes';

const THURSDAY = 4;

const shown = ({ rid: role_id, name, lev, fc, looks }: Profile) => ({ role_id, name, lev, fc, looks });

function tellChampions(player: Player): void {
  const { has_vote, list } = votes(player, 'champion');
  // Only the first member of each team is used, because here a candidate is one player.
  const people = list.map(({ team: [one], vote: count, is_vote }) => {
    return { ...shown(one), zone_id: one.zone_id, vote: count, is_vote };
  });
  player.send(14285, { has_vote, list: people });
}

function tellServers(player: Player, id: 14286 | 14287, question: Question): void {
  const { has_vote, list } = votes(player, question);
  // The id becomes both zone_id and zone_aid, and the team goes out as roles; all other fields of
  // the entry pass through unchanged.
  const servers = list.map(({ id: zone_id, team, ...one }) => ({ ...one, zone_id, zone_aid: zone_id, roles: team.map(shown) }));
  player.send(id, { has_vote, list: servers });
}

const tellVotes = (player: Player): void => {
  tellChampions(player);
  tellServers(player, 14286, 'first');
  tellServers(player, 14287, 'last');
};

const tellStatus = (player: Player): void => player.send(14271, warlordsKf.status(player));

/** On Saturdays the best of several servers meet, and before it everybody guesses who will win. */
export const feature: ServerFeature = {
  replies: {
    ...warlordsKf.replies,
    14285: tellChampions,
    14286: (player) => tellServers(player, 14286, 'first'),
    14287: (player) => tellServers(player, 14287, 'last'),
    14288(player) {
      const ranks = warlordsKf.lastOf(player.world, player.role.zone_id)?.tournament.ranks ?? [];
      // Places come from the position in the array, so ranks must already be in order: index 0
      // becomes pos 1.
      const list = ranks.map(({ team }, i) => ({ ...shown(team), zone_id: team.zone_id, pos: i + 1 }));
      player.send(14288, { list });
    },
    14289: (player, { role_id }) =>
      player.send(14289, { ...answerTo(vote(player, 'champion', role_id.dataNum)), role_id: int64.from(role_id.dataNum) }),
    14290: (player, { zone_aid }) => player.send(14290, { ...answerTo(vote(player, 'first', zone_aid)), zone_aid }),
    14291: (player, { zone_aid }) => player.send(14291, { ...answerTo(vote(player, 'last', zone_aid)), zone_aid }),
    14292(player, { record_id }) {
      // An unknown record gets only the refusal; a found one is confirmed first, and then its
      // fight follows as 14002.
      const start = storedFights(player.world).find(record_id.dataNum);
      player.send(14292, answerTo(start ? undefined : '录像已过期'));
      if (start) player.send(14002, recordOf(start, 1));
    },
    14293: (player) => player.send(14293, { list: warlordsKf.scores(player) }),
  },
  start(world: World) {
    const { clock } = world;
    // Looked up anew at each run. While the clock is behind nobody is told, yet announce and begin
    // still run.
    const listeners = () => (clock.isBehind ? [] : warlordsKf.listeners(world, VETERANS_ZONE));
    clock.repeat(
      (now) => nextWeekday(now, THURSDAY, 22),
      () => listeners().forEach(tellStatus),
    );
    clock.repeat(
      (now) => nextWeekday(now, SATURDAY, 20, 59),
      () => warlordsKf.announce(world, VETERANS_ZONE),
    );
    clock.repeat(
      (now) => nextWeekday(now, SATURDAY, 21),
      () => {
        warlordsKf.begin(world, VETERANS_ZONE);
        // Nothing else tells the client that the votes are over.
        listeners().forEach(tellVotes);
      },
    );
  },
  dayBegins: tellStatus,
};
