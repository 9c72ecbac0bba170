import { int64 } from '../../../src/net/int64';
import type { Payload } from '../../../src/net/schema';
import { friendRelationType, friendType } from '../../../src/social/friends/FriendConst';
import type { friendSchema } from '../../../src/social/friends/friendMessages';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { isOnline, profileOf } from '../people';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import type { World } from '../World';

type Friend = Payload<typeof friendSchema>;

/** Codes of the error texts. */
const NOBODY = 18;

/** Friends and blacklisted players by their ids. */
export const relations = partOf(() => new Map<number, friendRelationType>());

function entry(world: World, id: number, type: friendRelationType): Friend {
  const { rid, platform, zone_id, name, sex, classes, lev, fc, guild_name, looks } = profileOf(id, world)!;
  const player = world.findById(id);
  const isHere = player ? player.session !== undefined : isOnline(id, world.now());
  return {
    id: rid,
    platform,
    zone_id,
    type,
    intimacy: 0,
    name,
    online: isHere ? 1 : 0,
    sex,
    classes,
    lev,
    fc,
    total_fc: fc,
    face: 0,
    glamor: 0,
    signature: '',
    city: '',
    online_time: player?.lastLogin ?? world.now(),
    guild: guild_name,
    looks,
    offline_push: 0,
    tx_figure: 0,
    energy_give_status: 0,
    energy_accept_status: 0,
  };
}

function forget(player: Player, id: number): void {
  const before = relations(player).get(id);
  if (before === undefined) return;
  relations(player).delete(id);
  player.send(11802, { type: friendType.delete, attrs: [entry(player.world, id, before)] });
}

function relate(player: Player, id: number, type: friendRelationType): void {
  forget(player, id);
  relations(player).set(id, type);
  player.send(11802, { type: friendType.add, attrs: [entry(player.world, id, type)] });
}

const isOther = (player: Player, { dataNum: id }: int64) => id !== player.id && profileOf(id, player.world) !== undefined;

/** Friends and blacklisted players. Everyone who is asked becomes a friend, other players for their part, too. */
export const feature: ServerFeature = {
  replies: {
    11801(player) {
      const list = [...relations(player)].map(([id, type]) => entry(player.world, id, type));
      player.send(11801, { list, energy_give_count: 0, energy_accept_count: 0 });
    },

    11804(player, { id }) {
      if (!isOther(player, id)) {
        player.send(11804, { res: 0, code: NOBODY, id });
        return;
      }
      player.send(11804, { res: 1, code: 0, id });
      if (relations(player).get(id.dataNum) === friendRelationType.friend) return;
      relate(player, id.dataNum, friendRelationType.friend);
      player.did(EAchieveType.haveFriend);
      const other = player.world.findById(id.dataNum);
      if (other) relate(other, player.id, friendRelationType.friend);
    },

    11806(player, { id }) {
      if (!isOther(player, id)) return;
      relate(player, id.dataNum, friendRelationType.black);
      player.send(11806, { flag: 1 });
    },

    11807(player, { id }) {
      forget(player, id.dataNum);
      player.send(11807, { flag: 1, msg: '' });
    },

    14030: (player) => player.send(14030, { res: 0, msg: '对方正在歇息，改日再来切磋吧', record_id: new int64() }),
  },
};
