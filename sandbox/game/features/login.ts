import { int64 } from '../../../src/net/int64';
import type { ServerFeature } from '../ServerFeature';
import type { Session } from '../Session';

const OK = 1;
const REFUSED = 0;
const accounts = new WeakMap<Session, string>();

function enter(session: Session, id: 10006 | 10007): void {
  const refusal = session.server.faults.refusals[id] ?? (session.player ? '' : '角色不存在');
  session.send(id, { code: refusal ? REFUSED : OK, msg: refusal, timestamp: session.world.now(), world_lev: 62 });
}

/** In-house login: any typed name is an account, and its role on a server is made on the first way into the game. */
export const feature: ServerFeature = {
  wayIn: {
    10000(session, { account, ticket, sign, zoneid }) {
      const { accounts: service, faults } = session.server;
      const refusal =
        faults.refusals[10000] ?? (service?.admits({ account, ticket, sign }) === false ? '账号验证失败，请重新登录' : '');
      if (refusal) {
        session.send(10000, { code: REFUSED, msg: refusal, version: '', roles: [] });
        return;
      }
      accounts.set(session, account);
      const player = session.world.find(account, zoneid);
      if (player) player.lastLogin = session.world.now();
      if (player) session.play(player);
      const roles = player
        ? [player].map(({ role, createdAt }) => ({
            rid: role.rid,
            name: role.name,
            career: 0,
            sex: role.sex,
            lev: role.lev,
            reg_time: createdAt,
          }))
        : [];
      session.send(10000, { code: OK, msg: '', version: '', roles });
    },
    10004(session, { name, sex, reg_pf, zone_id }) {
      const refusal = session.server.faults.refusals[10004] ?? (session.world.hasName(name) ? '角色名已被使用' : '');
      if (refusal) {
        const nobody = { id: new int64(), name, pf: reg_pf, zone_id, sex, lev: 0, vip_lev: 0, gold: 0, time: 0 };
        session.send(10004, { code: REFUSED, msg: refusal, ...nobody });
        return;
      }
      const player = session.world.create({ account: accounts.get(session) ?? '', name, sex, zoneId: zone_id });
      session.play(player);
      const { rid, lev, vip_lev, gold } = player.role;
      const { createdAt: time } = player;
      session.send(10004, { code: OK, id: rid, msg: '', name, pf: reg_pf, zone_id, sex, lev, vip_lev, gold, time });
    },
    10006(session) {
      if (session.player) session.send(12011, session.player.role);
      enter(session, 10006);
    },
    10007(session) {
      enter(session, 10007);
      const { player } = session;
      if (!player || session.server.faults.refusals[10007]) return;
      session.send(12011, player.role);
      player.isInGame = true;
      for (const { welcome } of session.server.features.list) welcome?.(player);
      player.outbox.flush();
    },
  },
};
