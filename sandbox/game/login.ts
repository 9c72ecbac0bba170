/*
 * Leads a session into the game. 10000 ties it to an account and to that account's role if there
 * is one, 10004 makes a role, and 10006 or 10007 enters with it. 10000 has to come first, since
 * 10004 reads the account name it stored.
 */
import { pushStorages } from './bag';
import { pushRole } from './role';
import type { Replies, Session } from './Session';

const OK = 1;
const accounts = new WeakMap<Session, string>();

function enter(session: Session, id: 10006 | 10007): void {
  session.send(id, { code: session.player ? OK : 0, msg: session.player ? '' : '角色不存在', timestamp: session.world.now(), world_lev: 62 });
}

/** In-house login: any typed name is an account, and its first role is made on the way into the game. */
export const login: Replies = {
  10000(session, { account, ticket, sign }) {
    const { accounts: service } = session.server;
    // Returning here keeps a refused name out of the map and leaves the session's player as it
    // was.
    if (service && !service.admits({ account, ticket, sign })) {
      session.send(10000, { code: 0, msg: '账号验证失败，请重新登录', version: '', roles: [] });
      return;
    }
    accounts.set(session, account);
    const player = session.world.find(account);
    session.player = player;
    session.send(10000, {
      code: OK, msg: '', version: '',
      roles: player ? [{ rid: player.role.rid, name: player.role.name, career: 0, sex: player.role.sex, lev: player.role.lev, reg_time: player.createdAt }] : [],
    });
  },
  10004(session, { name, sex, reg_pf, zone_id }) {
    const player = session.world.create({ account: accounts.get(session) ?? '', name, sex, zoneId: zone_id });
    session.player = player;
    const { rid, lev, vip_lev, gold } = player.role;
    session.send(10004, { code: OK, id: rid, msg: '', name, pf: reg_pf, zone_id, sex, lev, vip_lev, gold, time: player.createdAt });
  },
  10006(session) {
    // The role goes out before the answer here, but after it in 10007.
    pushRole(session);
    enter(session, 10006);
  },
  10007(session) {
    enter(session, 10007);
    // Without a player, enter has already answered with code 0.
    if (!session.player) return;
    pushRole(session);
    pushStorages(session);
  },
};
