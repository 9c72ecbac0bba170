/*
 * Decides which goods get a red dot and on which page, and tells RedCtrl just the differences.
 * `dottedPage` judges by catalogue row and quantity; `update` compares its answer with the page
 * remembered in `shown`. That map must match what RedCtrl was told, because a dot is destroyed
 * under the page on which it was set.
 */
import { RedCtrl } from '../../core/RedCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import { BackpackConst } from './BackpackConst';
import { BackpackCtrl } from './BackpackCtrl';
import type { ItemShowData } from './ItemShowData';

const ITEM_PAGE = BackpackConst.BACKPACK_SYSTEM_RED_ITEM_PAGE;
const PAGES: readonly (readonly [groups: readonly number[], page: string])[] = [
  [BackpackConst.equipGroup, BackpackConst.BACKPACK_SYSTEM_RED_EQUIP_PAGE],
  [BackpackConst.debrisGroup, BackpackConst.BACKPACK_SYSTEM_RED_DEBRIS_PAGE],
  [BackpackConst.shenBingGroup, BackpackConst.BACKPACK_SYSTEM_RED_SB_PAGE],
  [BackpackConst.silkbagGroup, BackpackConst.BACKPACK_SYSTEM_RED_SILK_PAGE],
];

/** The page on which the goods have a red dot; nothing when they have none. */
function dottedPage(goods: ItemShowData): string | undefined {
  const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(goods.base_id);
  if (!row) return undefined;
  const page = PAGES.find(([groups]) => groups.includes(row.group))?.[1] ?? ITEM_PAGE;
  if (row.isredpoint === 1) return page;
  if (!BackpackConst.debrisGroup.includes(row.group)) return undefined;
  const composed = BackpackCtrl.getInstance().getHeroCombDataByBaseId(goods.base_id);
  // One stack must hold the full number: with `num` 50, a quantity of 50 gives the dot and 49
  // doesn't.
  return composed && goods.quantity >= composed.num ? page : undefined;
}

/** The red dots of the bag. Only dots that show exist, so that a change costs the same in a bag of any size. */
export class BagRedDots {
  private readonly shown = new Map<number, string>();

  rebuild(bag: readonly ItemShowData[]): void {
    // `update` sees just the goods of the new bag, so dots of goods that have left it must go
    // here.
    for (const id of [...this.shown.keys()]) this.remove(id);
    for (const goods of bag) this.update(goods);
  }

  update(goods: ItemShowData): void {
    const page = dottedPage(goods);
    // Also equal when both are undefined: plain goods without a dot end here.
    if (page === this.shown.get(goods.id)) return;
    this.remove(goods.id);
    if (!page) return;
    this.shown.set(goods.id, page);
    RedCtrl.getInstance().setRedDotState(BackpackConst.BACKPACK_SYSTEM_RED_ITEM_ + goods.id, page, true);
  }

  remove(id: number): void {
    const page = this.shown.get(id);
    if (!page) return;
    this.shown.delete(id);
    RedCtrl.getInstance().destroyRedDot(BackpackConst.BACKPACK_SYSTEM_RED_ITEM_ + id, page);
  }
}
