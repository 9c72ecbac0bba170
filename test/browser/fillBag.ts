import { pushStorage } from '../../sandbox/game/features/bag';
import type { Sandbox } from '../../sandbox/server';
import { ITEMS } from '../../sandbox/world/items';
import { storageTypeGroup } from '../../src/player/bag/BackpackConst';

/** Beyond the ids that the sandbox gives. */
const FIRST_ID = 1_000_001;

/** Puts these stacks into the bag of everybody who is in the game, in place of what was there. */
export function fillBag({ game }: Sandbox, stacks: readonly (readonly [baseId: number, quantity: number])[]): void {
  const items = stacks.map(([base_id, quantity], i) => ({
    id: FIRST_ID + i,
    old_id: 0,
    pos: i + 1,
    base_id,
    bind: 1,
    quantity,
    lev: 1,
    color: ITEMS[base_id].color,
    exattr: [],
  }));
  for (const { player } of game.sessions) {
    if (!player) continue;
    const { bag } = player.storages;
    bag.splice(0, bag.length, ...items.map((item) => ({ ...item })));
    pushStorage(player, storageTypeGroup.backpack);
  }
}
