import { ERoundFightType } from '../../../src/battle/FightConst';
import { RankType } from '../../../src/features/rank/RankConst';
import { warlordsIds } from '../../../src/features/warlords/warlordsMessages';
import { type ContestTable, warlordsData } from '../../../src/features/warlords/warlordsTables';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { SERVER_LIST } from '../../world/servers';
import { contentOf } from '../../world/tables';
import { dayOf, nextWeekday } from '../Clock';
import { rewardsOf } from '../goodsRules';
import { zoneOf } from '../people';
import type { Ranking, ServerFeature } from '../ServerFeature';
import type { World } from '../World';
import { byPoints } from './arena/ladder';
import { ranked } from './rankings';
import { Contest } from './warlords/Contest';
import { shuffled } from './warlords/Tournament';

const { '2': BANDS } = contentOf(warlordsData) as ContestTable;
const ENTRANTS = 128;
const [TUESDAY, THURSDAY] = [2, 4];
const HOUR = 21;
const NOTICE = { hour: 20, minute: 59 };
/** Of the server: before it nobody has had the time to grow. */
const FIRST_DAY = 3;
const DAY = 86_400;
const POINTS_OF_A_STAGE = 10;

const nextEvening = (now: number, hour = HOUR, minute = 0): number =>
  Math.min(nextWeekday(now, TUESDAY, hour, minute), nextWeekday(now, THURSDAY, hour, minute));
const isOpen = (world: World, zone: number, time = world.now()): boolean =>
  dayOf(time) - dayOf(world.openedAt(zone)) + 1 >= FIRST_DAY;

const warlords = new Contest({
  ids: warlordsIds,
  mode: { type: ERoundFightType.warlords, rounds: 7, draw: shuffled },
  entrantsOf: (world, zone_id) =>
    ranked({ world, role: { zone_id } }, byPoints)
      .slice(0, ENTRANTS)
      .map(({ id }) => id),
  nextStart(world, zone) {
    let start = nextEvening(world.now());
    while (!isOpen(world, zone, start)) start = nextEvening(start);
    return start;
  },
  lastStart(world, zone) {
    let start = nextEvening(world.startedAt - 7 * DAY);
    for (let next = start; next <= world.startedAt; next = nextEvening(next)) start = next;
    return start >= world.openedAt(zone) ? start : undefined;
  },
  rewardsOf(rank) {
    const { award, designation_id: title } = Object.values(BANDS).find(({ low, up }) => low <= rank && rank <= up)!;
    return [...(title ? [{ base_id: title, num: 1 }] : []), ...rewardsOf(award!)];
  },
  letter: { subject: '群雄逐鹿排名奖励', text: (rank) => `本届群雄逐鹿已经落幕，主公获得第${rank}名，奖励请查收。` },
  coin: { base_id: PropsConst.BASE_ID_PRESTIGE, num: 5 },
});

const byContest: Ranking = (id, world) => {
  const last = warlords.lastOf(world, world.findById(id)?.role.zone_id ?? zoneOf(id));
  const entrant = last?.tournament.ranks.find((one) => one.id === id);
  return entrant && { val1: (entrant.stage - 1) * POINTS_OF_A_STAGE + entrant.wins, val2: entrant.team.fc };
};

/** On Tuesdays and Thursdays the best of the ladder fight for the title. */
export const feature: ServerFeature = {
  replies: {
    14241: (player) => player.send(14241, warlords.status(player)),
    14242: (player) => player.send(14242, warlords.match(player)),
    14243: (player) => player.send(14243, warlords.guess(player)),
    14244: (player) => player.send(14244, warlords.bracket(player)),
    14245: (player, { id, num }) => player.send(14245, warlords.bet(player, id.dataNum, num)),
    14246: (player) => player.send(14246, warlords.top(player)),
    14247: (player, { pos }) => player.send(14247, warlords.like(player, pos)),
    14248: (player, { stage, role_id }) => player.send(14248, warlords.games(player, stage, role_id.dataNum)),
    14249: (player) => player.send(14249, warlords.result(player)),
    14253: (player, { list }) => warlords.order(player, list),
  },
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
  /** Phases pass while a line is cut, and at midnight the wait for the next evening begins. */
  welcome: (player) => player.send(14241, warlords.status(player)),
  dayBegins: (player) => player.send(14241, warlords.status(player)),
  rankings: { [RankType.warlords]: byContest },
  words: {
    /** Ends the phase of the tournament that runs. */
    下一段(player) {
      const end = warlords.phaseEnd(player);
      if (end === undefined) return undefined;
      player.world.moveTo(end);
      return '下一阶段';
    },
  },
};
