import type { int64 } from '../../../src/net/int64';
import type { Payload } from '../../../src/net/schema';
import { friendRelationType, friendType } from '../../../src/features/friends/FriendConst';
import type { friendSchema } from '../../../src/features/friends/friendMessages';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { answerTo, codeOf } from '../answers';
import { lastSeen, profileOf } from '../people';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import type { World } from '../World';

type Friend = Payload<typeof friendSchema>;

const NOBODY = '角色不存在';
const FRIEND = friendRelationType.friend;

/** Friends and blacklisted players by their ids. */
export const relations = partOf(() => new Map<number, friendRelationType>());

function entry(world: World, id: number, type: friendRelationType): Friend {
  const { rid, platform, zone_id, name, sex, classes, lev, fc, guild_name, looks } = profileOf(id, world)!;
  const online_time = lastSeen(id, world);
  return {
    id: rid,
    platform,
    zone_id,
    type,
    intimacy: 0,
    name,
    online: online_time === world.now() ? 1 : 0,
    sex,
    classes,
    lev,
    fc,
    total_fc: fc,
    face: 0,
    glamor: 0,
    signature: '',
    city: '',
    online_time,
    guild: guild_name,
    looks,
    offline_push: 0,
    tx_figure: 0,
    energy_give_status: 0,
    energy_accept_status: 0,
  };
}

/** What somebody is to the player from now on; nothing for a stranger. */
function relate(player: Player, id: number, type?: friendRelationType): void {
  const known = relations(player);
  const before = known.get(id);
  if (type === before) return;
  if (type === undefined) known.delete(id);
  else known.set(id, type);
  const change = type === undefined ? friendType.delete : before === undefined ? friendType.add : friendType.update;
  player.send(11802, { type: change, attrs: [entry(player.world, id, type ?? before!)] }, id);
  if (type === FRIEND) player.did(EAchieveType.haveFriend, [...known.values()].filter((other) => other === FRIEND).length);
}

/** Friendship ends for both. */
function part(player: Player, id: number, type?: friendRelationType): void {
  relate(player, id, type);
  const other = player.world.findById(id);
  if (other && relations(other).get(player.id) === FRIEND) relate(other, player.id);
}

const isOther = (player: Player, { dataNum: id }: int64) => id !== player.id && profileOf(id, player.world) !== undefined;

/** Friends and blacklisted players. Everyone who is asked becomes a friend, unless he has blacklisted the player. */
export const feature: ServerFeature = {
  replies: {
    11801(player) {
      const list = [...relations(player)].map(([id, type]) => entry(player.world, id, type));
      player.send(11801, { list, energy_give_count: 0, energy_accept_count: 0 });
    },

    11804(player, { id }) {
      const other = player.world.findById(id.dataNum);
      const refuses = other && relations(other).get(player.id) === friendRelationType.black;
      const refusal = refuses ? '对方拒绝添加好友' : isOther(player, id) ? undefined : NOBODY;
      player.send(11804, { ...answerTo(refusal), code: codeOf(refusal), id });
      if (refusal) return;
      relate(player, id.dataNum, FRIEND);
      if (other) relate(other, player.id, FRIEND);
    },

    11806(player, { id }) {
      if (!isOther(player, id)) {
        player.send(11899, { code: codeOf(NOBODY) });
        return;
      }
      part(player, id.dataNum, friendRelationType.black);
      player.send(11806, { flag: 1 });
    },

    11807(player, { id }) {
      if (!relations(player).has(id.dataNum)) {
        player.send(11899, { code: codeOf('对方不在好友列表中') });
        return;
      }
      part(player, id.dataNum);
      player.send(11807, { flag: 1, msg: '' });
    },
  },
};
