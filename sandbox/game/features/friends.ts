import { int64 } from '../../../src/net/int64';
import type { Payload } from '../../../src/net/schema';
import { friendRelationType, friendType } from '../../../src/social/friends/FriendConst';
import type { friendSchema } from '../../../src/social/friends/friendMessages';
import type { ServerFeature } from '../ServerFeature';
import type { Session } from '../Session';
import { profileOf } from '../strangers';

type Friend = Payload<typeof friendSchema>;

function entry(session: Session, id: int64, type: friendRelationType): Friend {
  const { platform, zone_id, name, sex, classes, lev, fc, guild_name, looks } = profileOf(id, session.world);
  return {
    id,
    platform,
    zone_id,
    type,
    intimacy: 0,
    name,
    online: 1,
    sex,
    classes,
    lev,
    fc,
    total_fc: fc,
    face: 0,
    glamor: 0,
    signature: '',
    city: '',
    online_time: session.world.now(),
    guild: guild_name,
    looks,
    offline_push: 0,
    tx_figure: 0,
    energy_give_status: 0,
    energy_accept_status: 0,
  };
}

function relate(session: Session, id: int64, type: friendRelationType): void {
  if (!session.player) return;
  forget(session, id);
  session.player.relations.set(id.dataNum, type);
  session.send(11802, { type: friendType.add, attrs: [entry(session, id, type)] });
}

function forget(session: Session, id: int64): void {
  const before = session.player?.relations.get(id.dataNum);
  if (before === undefined) return;
  session.player!.relations.delete(id.dataNum);
  session.send(11802, { type: friendType.delete, attrs: [entry(session, id, before)] });
}

/** Friends and blacklisted players. Everyone who is asked becomes a friend. */
export const feature: ServerFeature = {
  replies: {
    11801(session) {
      const list = [...(session.player?.relations ?? [])].map(([id, type]) => entry(session, int64.from(id), type));
      session.send(11801, { list, energy_give_count: 0, energy_accept_count: 0 });
    },

    11804(session, { id }) {
      session.send(11804, { res: 1, code: 0, id });
      relate(session, id, friendRelationType.friend);
    },

    11806(session, { id }) {
      relate(session, id, friendRelationType.black);
      session.send(11806, { flag: 1 });
    },

    11807(session, { id }) {
      forget(session, id);
      session.send(11807, { flag: 1, msg: '' });
    },

    14030: (session) => session.send(14030, { res: 0, msg: '对方正在歇息，改日再来切磋吧', record_id: new int64() }),
  },
};
