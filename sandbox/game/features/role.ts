import type { ServerFeature } from '../ServerFeature';
import { nameRefusal, profileOf } from '../people';
import { setRole, spend } from '../wealth';

const RENAME_CARD = 1000010;

/** The role, the state of the world, renames, and the profiles of other players. */
export const feature: ServerFeature = {
  replies: {
    12064(player, { role_id }) {
      const profile = profileOf(role_id.dataNum, player.world);
      if (profile) player.send(12064, profile);
      else player.send(12096, { msg: '角色不存在' });
    },

    12066: (player) => player.send(12067, { world_lv: player.world.level, kfwarlords_status: 0, kfrank_status: 0 }),

    /** The first name; whoever has lost the answer sends it again. */
    12071(player, { name, sex }) {
      const refusal = name === player.role.name ? undefined : nameRefusal(name, player.world);
      if (!refusal) {
        player.role.sex = sex === 1 ? 1 : 0;
        setRole(player, { name, rename_cnt: Math.max(player.role.rename_cnt, 1) });
      }
      player.send(12071, { res: refusal ? 0 : 1, msg: refusal ?? '' });
    },

    12072(player, { name }) {
      const refusal = nameRefusal(name, player.world);
      if (refusal || !spend(player, RENAME_CARD, 1)) {
        player.send(12072, { res: 0, msg: refusal ?? '改名帖不足' });
        return;
      }
      setRole(player, { name, rename_cnt: player.role.rename_cnt + 1 });
      player.send(12072, { res: 1, msg: '改名成功' });
    },
  },
};
