import { CITIES } from '../../world/cities';
import { VETERANS_ZONE } from '../../world/servers';
import { answerTo } from '../answers';
import { gold } from '../goodsRules';
import type { ServerFeature } from '../ServerFeature';
import { nameRefusal, profileOf } from '../people';
import { charge, setRole } from '../wealth';

/** A new name in gold. The first change is free; the name that a newcomer chose is none. */
const NAME_PRICE = 200;
const FREE_NAMES = 1;

/** The role, the state of the world, renames, and the profiles of other players. */
export const feature: ServerFeature = {
  replies: {
    12064(player, { role_id }) {
      const profile = profileOf(role_id.dataNum, player.world);
      if (profile) player.send(12064, profile);
      else player.send(12096, { msg: '角色不存在' });
    },

    12066(player) {
      const { world, role } = player;
      const isCross = role.zone_id === VETERANS_ZONE;
      player.send(12067, { world_lv: world.levelOf(role.zone_id), kfwarlords_status: isCross ? 1 : 0, kfrank_status: 1 });
    },

    /** The first name; whoever has lost the answer sends it again. */
    12071(player, { name, sex }) {
      const refusal = name === player.role.name ? undefined : nameRefusal(name, player.world);
      if (!refusal) {
        player.role.sex = sex === 1 ? 1 : 0;
        setRole(player, { name, rename_cnt: Math.max(player.role.rename_cnt, 1) });
      }
      player.send(12071, answerTo(refusal));
    },

    12072(player, { name }) {
      const { rename_cnt } = player.role;
      const refusal = nameRefusal(name, player.world) ?? charge(player, gold(rename_cnt > FREE_NAMES ? NAME_PRICE : 0));
      if (!refusal) setRole(player, { name, rename_cnt: rename_cnt + 1 });
      player.send(12072, answerTo(refusal, '改名成功'));
    },

    12076(player, { cid }) {
      const place = CITIES.find((city) => city.cid === cid);
      if (place) setRole(player, { attr_role_province: place.province, attr_role_city: place.city });
      player.send(12076, answerTo(place ? undefined : '城市不存在'));
    },
  },
};
