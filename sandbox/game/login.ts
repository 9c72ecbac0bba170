import { int64 } from '../../src/net/int64';
import type { Replies, Session } from './Session';

const OK = 1;
const accounts = new WeakMap<Session, string>();

function enter(session: Session, id: 10006 | 10007): void {
  session.send(id, { code: session.player ? OK : 0, msg: session.player ? '' : '角色不存在', timestamp: session.world.now(), world_lev: 62 });
}

/** In-house login: any typed name is an account, and its first role is made on the way into the game. */
export const login: Replies = {
  10000(session, { account }) {
    accounts.set(session, account);
    const player = session.world.find(account);
    session.player = player;
    session.send(10000, {
      code: OK, msg: '', version: '',
      roles: player ? [{ rid: int64.from(player.id), name: player.name, career: 0, sex: player.sex, lev: player.level, reg_time: player.createdAt }] : [],
    });
  },
  10004(session, { name, sex, reg_pf, zone_id }) {
    const player = session.world.create(accounts.get(session) ?? '', name, sex);
    session.player = player;
    session.send(10004, {
      code: OK, id: int64.from(player.id), msg: '', name, pf: reg_pf, zone_id, sex, lev: player.level, vip_lev: player.vipLevel, gold: 0, time: player.createdAt,
    });
  },
  10006: (session) => enter(session, 10006),
  10007: (session) => enter(session, 10007),
};
