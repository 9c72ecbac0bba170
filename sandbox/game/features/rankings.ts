import { RankType } from '../../../src/features/rank/RankConst';
import { int64 } from '../../../src/net/int64';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { SERVER_LIST } from '../../world/servers';
import { answerTo, type Refusal } from '../answers';
import { dayOf, nextHour } from '../Clock';
import { nameOf, peopleOn, profileOf } from '../people';
import { partOf, type Player } from '../Player';
import type { Ranking, ServerFeature, Standing } from '../ServerFeature';
import type { World } from '../World';
import { give } from '../wealth';
import { guildOf } from './guild/guilds';
import { byArtifacts, byGuild, byHeroes, byPower, byStage } from './rankings/standings';

const { fc, campagin, runningMan, warlords, endlessTrial, guild, kfHeroTop, kfGodAnimal } = RankType;

const REWARD = [{ base_id: PropsConst.BASE_ID_ICON, num: 20_000 }];
/** Rankings whose first one can be worshipped. */
const WORSHIPPED: readonly number[] = [fc, campagin, runningMan, endlessTrial, guild, kfHeroTop, kfGodAnimal];
/** Rankings of all servers together, and how many have a place there. */
const SHARED: readonly number[] = [kfHeroTop, kfGodAnimal];
const SHARED_PLACES = 50;
const HOUR = 3600;

const ALL_ZONES = SERVER_LIST.message.server_list.map(({ zone_id }) => zone_id);

type Ranked = { id: number } & Standing;

/** The better one comes first. */
export const compare = (a: Standing, b: Standing): number => b.val1 - a.val1 || (b.val2 ?? 0) - (a.val2 ?? 0);

/** Everybody of the player's server who has a place, the best first; with `zones`, of all these. */
export function ranked(
  { world, role }: Pick<Player, 'world'> & { role: Pick<Player['role'], 'zone_id'> },
  ranking: Ranking,
  time = world.now(),
  zones = [role.zone_id],
): Ranked[] {
  const players = world.players.filter(({ role: { zone_id } }) => zones.includes(zone_id)).map(({ id }) => id);
  return [...players, ...zones.flatMap(peopleOn)]
    .flatMap((id) => {
      const standing = ranking(id, world, time);
      return standing ? [{ id, ...standing }] : [];
    })
    .sort(compare);
}

/** The whole ranking of a type as the player sees it; empty where no feature knows it. */
function rankingFor(player: Player, type: number): Ranked[] {
  const ranking = player.world.features.rankings.get(String(type));
  if (!ranking) return [];
  return SHARED.includes(type) ? ranked(player, ranking, undefined, ALL_ZONES).slice(0, SHARED_PLACES) : ranked(player, ranking);
}

/** Whom the player has worshipped today, by ranking. */
const worshipsOf = partOf(() => new Set<number>(), dayOf);

function worshipRefusal(player: Player, type: number, first: Ranked | undefined): Refusal {
  if (!WORSHIPPED.includes(type) || !first) return '暂时无人可以膜拜';
  return worshipsOf(player).has(type) ? '今天已经膜拜过了' : undefined;
}

const tellWorship = ({ session }: Player, from_name: string) => session?.send(15007, { from_name });

/** Whoever leads a ranking has admirers. */
function somebodyWorships(player: Player): void {
  if (!WORSHIPPED.some((type) => rankingFor(player, type)[0]?.id === player.id)) return;
  tellWorship(player, nameOf(player.pick('worship', peopleOn(player.role.zone_id))));
}

const standsFor = (player: Player, type: number, world: World): number | undefined =>
  type === guild ? guildOf(player.id, world)?.leader : player.id;

/** Rankings of all features, page by page, and the worship of those who lead them. */
export const feature: ServerFeature = {
  replies: {
    15001(player, { type, page, num }) {
      const { world } = player;
      const all = rankingFor(player, type);
      // The number has one byte, with a sign.
      const count = num & 0xff;
      const first = (page - 1) * count;
      const ownId = standsFor(player, type, world);
      const own = all.findIndex(({ id }) => id === ownId);
      // Who has no place knows what he has reached all the same.
      const reached = all[own] ?? (ownId ? world.features.rankings.get(String(type))?.(ownId, world, world.now()) : undefined);
      player.send(
        15001,
        {
          type,
          list: all.slice(first, first + count).map(({ id, val1, val2 = 0, val3 = 0, val4 = 0, desc = '', extra = [] }, i) => {
            const { rid: role_id, name, lev, vip, looks, zone_id } = profileOf(id, world)!;
            const values = { val1: int64.from(val1), val2, val3, val4, desc };
            return { rank: first + i + 1, role_id, name, lev, vip, looks, ...values, zone_id, extra };
          }),
          self_rank: own + 1,
          self_val1: int64.from(reached?.val1 ?? 0),
          self_val2: reached?.val2 ?? (type === warlords ? player.role.fc : 0),
          desc: reached?.desc ?? '',
          is_worship: worshipRefusal(player, type, all[0]) ? 1 : 0,
        },
        type,
      );
    },

    15006(player, { type }) {
      const first = rankingFor(player, type)[0];
      const refusal = worshipRefusal(player, type, first);
      if (!refusal) {
        worshipsOf(player).add(type);
        give(player, REWARD, ENoticeKind.popup);
        const leader = player.world.findById(first.id);
        if (leader && leader !== player) tellWorship(leader, player.role.name);
      }
      player.send(15006, { ...answerTo(refusal), type }, type);
    },
  },
  rankings: { [fc]: byPower, [campagin]: byStage, [guild]: byGuild, [kfHeroTop]: byHeroes, [kfGodAnimal]: byArtifacts },
  start({ clock, players }) {
    clock.repeat(
      (now) =>
        nextHour(
          now,
          Array.from({ length: 24 }, (_, hour) => hour),
        ),
      () => {
        // Nobody hears what has happened long ago.
        for (const player of clock.isBehind ? [] : players.filter(({ session }) => session)) {
          clock.at(clock.now() + Math.floor(player.chance('worship') * HOUR), () => somebodyWorships(player));
        }
      },
    );
  },
};
