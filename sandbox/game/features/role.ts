import type { ServerFeature } from '../ServerFeature';
import type { Session } from '../Session';
import { profileOf } from '../strangers';
import { setRole, spend } from '../wealth';

const RENAME_CARD = 1000010;
const WORLD_LEVEL = 62;
const NAME = /^[\p{L}\p{N}]{2,7}$/u;

export const pushRole = (session: Session) => {
  if (session.player) session.send(12011, session.player.role);
};

/** The role, the state of the world, renames, and the profiles of other players. */
export const feature: ServerFeature = {
  replies: {
    12064: (session, { role_id }) => session.send(12064, profileOf(role_id, session.world)),

    12066: (session) => session.send(12067, { world_lv: WORLD_LEVEL, kfwarlords_status: 0, kfrank_status: 0 }),

    12072(session, { name }) {
      const refusal = refusalOf(session, name);
      if (refusal) {
        session.send(12072, { res: 0, msg: refusal });
        return;
      }
      setRole(session, { name, rename_cnt: session.player!.role.rename_cnt + 1 });
      session.send(12072, { res: 1, msg: '改名成功' });
    },
  },
};

function refusalOf(session: Session, name: string): string | undefined {
  if (!NAME.test(name)) return '名字应为二至七个字';
  if (session.world.hasName(name)) return '角色名已被使用';
  return spend(session, RENAME_CARD, 1) ? undefined : '改名帖不足';
}
