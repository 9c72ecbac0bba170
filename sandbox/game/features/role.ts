import type { ServerFeature } from '../ServerFeature';
import type { Player } from '../Player';
import { profileOf } from '../people';
import { setRole, spend } from '../wealth';

const RENAME_CARD = 1000010;
const WORLD_LEVEL = 62;
const NAME = /^[\p{L}\p{N}]{2,7}$/u;

/** The role, the state of the world, renames, and the profiles of other players. */
export const feature: ServerFeature = {
  replies: {
    12064(player, { role_id }) {
      const profile = profileOf(role_id.dataNum, player.world);
      if (profile) player.send(12064, profile);
    },

    12066: (player) => player.send(12067, { world_lv: WORLD_LEVEL, kfwarlords_status: 0, kfrank_status: 0 }),

    12072(player, { name }) {
      const refusal = refusalOf(player, name);
      if (refusal) {
        player.send(12072, { res: 0, msg: refusal });
        return;
      }
      setRole(player, { name, rename_cnt: player.role.rename_cnt + 1 });
      player.send(12072, { res: 1, msg: '改名成功' });
    },
  },
};

function refusalOf(player: Player, name: string): string | undefined {
  if (!NAME.test(name)) return '名字应为二至七个字';
  if (player.world.hasName(name)) return '角色名已被使用';
  return spend(player, RENAME_CARD, 1) ? undefined : '改名帖不足';
}
