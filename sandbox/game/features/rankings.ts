import { int64 } from '../../../src/net/int64';
import { peopleOn, profileOf } from '../people';
import type { Player } from '../Player';
import type { Ranking, ServerFeature, Standing } from '../ServerFeature';

/** Everybody of the player's server who has a place, the best first. */
export function ranked({ world, role }: Player, ranking: Ranking, time = world.now()): ({ id: number } & Standing)[] {
  const players = world.players.filter(({ role: { zone_id } }) => zone_id === role.zone_id).map(({ id }) => id);
  return [...players, ...peopleOn(role.zone_id)]
    .flatMap((id) => {
      const standing = ranking(id, world, time);
      return standing ? [{ id, ...standing }] : [];
    })
    .sort((a, b) => b.val1 - a.val1 || (b.val2 ?? 0) - (a.val2 ?? 0));
}

/** Rankings of all features, page by page. */
export const feature: ServerFeature = {
  replies: {
    15001(player, { type, page, num }) {
      const ranking = player.world.features.rankings.get(String(type));
      const all = ranking ? ranked(player, ranking) : [];
      // The number has one byte, with a sign.
      const count = num & 0xff;
      const first = (page - 1) * count;
      const own = all.findIndex(({ id }) => id === player.id);
      player.send(
        15001,
        {
          type,
          list: all.slice(first, first + count).map(({ id, val1, val2 = 0, val3 = 0, val4 = 0, desc = '' }, i) => {
            const { rid: role_id, name, lev, vip, looks, zone_id } = profileOf(id, player.world)!;
            const values = { val1: int64.from(val1), val2, val3, val4, desc };
            return { rank: first + i + 1, role_id, name, lev, vip, looks, ...values, zone_id, extra: [] };
          }),
          self_rank: own + 1,
          self_val1: int64.from(all[own]?.val1 ?? 0),
          self_val2: all[own]?.val2 ?? 0,
          desc: all[own]?.desc ?? '',
          is_worship: 0,
        },
        type,
      );
    },
  },
};
