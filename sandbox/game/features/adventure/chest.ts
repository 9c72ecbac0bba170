/*
 * Opens a chest slab for one key, marks it done and gives goods drawn from the chest's kinds.
 */
import { ENoticeKind } from '../../../../src/player/bag/BackpackConst';
import { CHEST_GOODS, TOMB_KEY } from '../../../world/tombEvents';
import type { Refusal } from '../../answers';
import type { Player } from '../../Player';
import { charge, give } from '../../wealth';
import type { Slab } from './Layer';
import { finish } from './Tomb';

export function openChest(player: Player, slab: Slab): Refusal {
  const shortage = charge(player, [{ base_id: TOMB_KEY, num: 1 }]);
  // Without a key the slab stays as it is and can be tried again.
  if (shortage) return shortage;
  finish(player, slab);
  give(player, [{ base_id: player.pick('tomb chests', CHEST_GOODS.kinds), num: CHEST_GOODS.num }], ENoticeKind.popup);
  return undefined;
}
