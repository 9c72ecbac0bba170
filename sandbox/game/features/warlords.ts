import { RankType } from '../../../src/features/rank/RankConst';
import { SERVER_LIST } from '../../world/servers';
import { zoneOf } from '../people';
import type { Ranking, ServerFeature } from '../ServerFeature';
import { warlordsKf } from './warlords/allServers';
import { isOpen, nextEvening, NOTICE, warlords } from './warlords/ownServer';
import { BEST } from './warlords/saturday';

const POINTS_OF_A_STAGE = 10;

const byContest: Ranking = (id, world) => {
  const last = warlords.lastOf(world, world.findById(id)?.role.zone_id ?? zoneOf(id));
  const entrant = last?.tournament.ranks.find((one) => one.id === id);
  return entrant && { val1: (entrant.stage - 1) * POINTS_OF_A_STAGE + entrant.wins, val2: entrant.team.fc };
};

/** On Tuesdays and Thursdays the best of the ladder fight for the title. */
export const feature: ServerFeature = {
  replies: warlords.replies,
  start(world) {
    const everywhere = (act: (zone: number) => void) => () => {
      for (const { zone_id } of SERVER_LIST.message.server_list) if (isOpen(world, zone_id)) act(zone_id);
    };
    world.clock.repeat(
      (now) => nextEvening(now, NOTICE.hour, NOTICE.minute),
      everywhere((zone) => warlords.announce(world, zone)),
    );
    world.clock.repeat(
      (now) => nextEvening(now),
      everywhere((zone) => warlords.begin(world, zone)),
    );
  },
  /** At midnight the wait for the next evening begins. */
  dayBegins: (player) => player.send(14241, warlords.status(player)),
  rankings: { [RankType.warlords]: byContest },
  words: {
    /** Somebody has that rank in the last tournament: the best four meet those of other servers. */
    四强(player, rank) {
      const last = warlords.lastOf(player.world, player.role.zone_id);
      if (!last || !(rank >= 1 && rank <= BEST)) return undefined;
      last.tournament.give(player.id, rank);
      return `群雄逐鹿第${rank}名`;
    },
    /** Ends the phase of the tournament that runs. */
    下一段(player) {
      const end = warlords.phaseEnd(player) ?? warlordsKf.phaseEnd(player);
      if (end === undefined) return undefined;
      player.world.moveTo(end);
      return '下一阶段';
    },
  },
};
