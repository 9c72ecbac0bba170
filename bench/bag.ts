/*
 * Compares changing one good in a bag of 2,000 with the same in a bag of 100. A step makes a good
 * grow, shrink, vanish and return by calling the bag's message handlers directly, then asks for a
 * red dot. Both steps share one bag, and a step leaves it as full as it found it.
 */
import './navigator';
import { RedCtrl } from '../src/core/RedCtrl';
import { loader } from '../src/engine/resources/Loader';
import { BackpackConst } from '../src/player/bag/BackpackConst';
import { BackpackCtrl } from '../src/player/bag/BackpackCtrl';
import { COMPOSITIONS, ITEMS } from '../sandbox/world/items';
import { ratio } from './ratio';

const bag = BackpackCtrl.getInstance();
/** Of these there is one pile at most; of gear there are many pieces. */
const PILES = Object.keys(ITEMS)
  .map(Number)
  .filter((id) => ITEMS[id].overlap > 1);
const PIECES = Object.keys(ITEMS)
  .map(Number)
  .filter((id) => ITEMS[id].overlap <= 1);
const storagetype = 2;
/** How many goods the bag holds now. */
let filled = 0;

const goods = (id: number, base_id: number, quantity: number) => ({
  id,
  old_id: 0,
  pos: id,
  base_id,
  bind: 1,
  quantity,
  lev: 1,
  color: 1,
  exattr: [],
});

/** Fragments become a hero and get a red dot. */
const ENOUGH = 50;

/** One good after another grows and shrinks, goes and comes back. */
function changes(size: number): () => void {
  // Of 2,000 goods 250 are piles and 1,750 gear; of 100, i < 12.5 makes 13 piles.
  const piles = size / 8;
  // Piles are spread evenly over PILES and stay distinct as long as it has at least as many kinds
  // as are asked for. Gear may repeat, so it goes round by remainder.
  const kindOf = (i: number) => (i < piles ? PILES[Math.floor((i * PILES.length) / piles)] : PIECES[i % PIECES.length]);
  const items = Array.from({ length: size }, (_, i) => goods(i, kindOf(i), 1));
  const full = { storagetype, items };
  const turns = items.map((few) => ({
    more: { storagetype, items: [{ ...few, quantity: ENOUGH }] },
    fewer: { storagetype, items: [few] },
    gone: { storagetype, items: [{ id: few.id }] },
  }));
  let turn = 0;
  return () => {
    // The whole list is sent when the other step ran last and left its own size.
    if (filled !== size) bag.storages.scmd17000Handler(full);
    filled = size;
    const { more, fewer, gone } = turns[turn++ % size];
    for (const message of [more, fewer]) bag.storages.scmd17001Handler(message);
    bag.storages.scmd17002Handler(gone);
    bag.storages.scmd17001Handler(fewer);
    RedCtrl.getInstance().getRedDotIsShow(BackpackConst.BACKPACK_SYSTEM_RED_DEBRIS_PAGE);
  };
}

export function bagOfManyGoods() {
  const tables: Record<string, unknown> = { item_data_json: { get_data: ITEMS }, comb_data_json: COMPOSITIONS };
  const { getRes } = loader;
  loader.getRes = (name) => tables[name];
  const result = ratio('change a good of 2,000, against one of 100', 1.5, changes(2000), changes(100));
  loader.getRes = getRes;
  return [result];
}
