import { int64 } from '../../../src/net/int64';
import { nameRefusal } from '../people';
import type { ServerFeature } from '../ServerFeature';
import type { Session } from '../Session';

const OK = 1;
const REFUSED = 0;

/** Why the player may not enter the game; empty when he may. */
const refusalOf = ({ server, player }: Session, id: 10006 | 10007): string =>
  server.faults.refusals[id] ?? (player ? '' : '角色不存在');

const answer = (session: Session, id: 10006 | 10007, msg: string): void =>
  session.send(id, {
    code: msg ? REFUSED : OK,
    msg,
    timestamp: session.world.now(),
    world_lev: session.world.levelOf(session.login?.zoneId ?? 0),
  });

/** The client fetches the rest by itself. */
function tellRole(session: Session): void {
  const { outbox, role } = session.player!;
  outbox.startAnew();
  session.send(12011, role);
}

/** In-house login: any typed name but none is an account, and its role on a server is made on the first way into the game. */
export const feature: ServerFeature = {
  wayIn: {
    10000(session, { account, ticket, sign, zoneid: zoneId }) {
      const { accounts, faults } = session.server;
      const isFalse = !account || accounts?.admits({ account, ticket, sign }) === false;
      const msg = faults.refusals[10000] ?? (isFalse ? '账号验证失败，请重新登录' : '');
      session.leave();
      session.login = msg ? undefined : { account, zoneId };
      const player = msg ? undefined : session.world.find(account, zoneId);
      if (player) session.play(player);
      const roles = player ? [{ ...player.role, reg_time: player.createdAt }] : [];
      session.send(10000, { code: msg ? REFUSED : OK, msg, version: '', roles });
    },

    10004(session, { name, sex, reg_pf: pf, zone_id }) {
      const { login, world, server } = session;
      const request = { name, sex, pf, zone_id };
      const isDue = login && !session.player;
      const refusal = server.faults.refusals[10004] ?? (isDue ? nameRefusal(name, world) : '创建角色失败，请重试');
      if (refusal || !login) {
        session.send(10004, { ...request, code: REFUSED, msg: refusal!, id: new int64(), lev: 0, vip_lev: 0, gold: 0, time: 0 });
        return;
      }
      const player = world.create({ ...login, name, sex });
      session.play(player);
      const { rid: id, lev, vip_lev, gold } = player.role;
      session.send(10004, { ...request, code: OK, msg: '', id, lev, vip_lev, gold, time: player.createdAt });
    },

    10006(session) {
      const refusal = refusalOf(session, 10006);
      if (!refusal) tellRole(session);
      answer(session, 10006, refusal);
    },

    10007(session) {
      // An open page has outlived its world, and made a role in this one by itself.
      if (session.player && !session.player.asked.has(10006)) {
        session.kick('世界已经重新开始，请重新登录');
        return;
      }
      const refusal = refusalOf(session, 10007);
      answer(session, 10007, refusal);
      if (refusal) return;
      tellRole(session);
      session.isInGame = true;
      const player = session.player!;
      for (const { welcome } of session.world.features.list) welcome?.(player);
      player.outbox.flush();
    },
  },
};
