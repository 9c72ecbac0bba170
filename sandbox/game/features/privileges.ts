import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';

const privileges = partOf(() => new Set<number>());

/** What players pay for by the month, by its number. */
export const hasPrivilege = (player: Player, id: number): boolean => privileges(player).has(id);

/** Until they can be paid for, operators give and take them. */
export const feature: ServerFeature = {
  words: {
    特权(player, id) {
      const own = privileges(player);
      if (!own.delete(id)) own.add(id);
      return own.has(id) ? `特权${id}已激活` : `特权${id}已取消`;
    },
  },
};
