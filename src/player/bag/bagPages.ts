import { PropsCtrl } from '../items/PropsCtrl';
import { BackpackConst, EItemType } from './BackpackConst';
import { BackpackCtrl } from './BackpackCtrl';
import type { ItemShowData } from './ItemShowData';

/** What lies on another page, or on none. */
const NOT_ON_ITEM_PAGE = [
  ...BackpackConst.equipGroup,
  ...BackpackConst.debrisGroup,
  ...BackpackConst.shenBingGroup,
  ...BackpackConst.silkbagGroup,
  ...BackpackConst.otherGroup,
];

export const byBaseId = (list: ItemShowData[]): ItemShowData[] => list.sort((a, b) => b.base_id - a.base_id);

/** Those that can be composed first; what can't ever be composed is left out. */
export function composableFirst(list: readonly ItemShowData[]): ItemShowData[] {
  const backpack = BackpackCtrl.getInstance();
  const fragments = list.flatMap((goods) => {
    const composed = backpack.getHeroCombDataByBaseId(goods.base_id);
    return composed ? [{ goods, isEnough: goods.quantity >= composed.num }] : [];
  });
  return fragments.sort((a, b) => Number(b.isEnough) - Number(a.isEnough)).map(({ goods }) => goods);
}

/** The goods of one page of the bag in the order in which it shows them. */
export function pageGoods(page: EItemType): ItemShowData[] {
  const props = PropsCtrl.getInstance();
  const ofGroups = (groups: readonly number[]) => groups.flatMap((group) => props.findGoodsByGroupAndType(group));
  switch (page) {
    case EItemType.item:
      return props.filterGoodsByGroupList(NOT_ON_ITEM_PAGE);
    case EItemType.equip:
      return byBaseId(ofGroups(BackpackConst.equipGroup));
    case EItemType.debris:
      return composableFirst(ofGroups(BackpackConst.debrisGroup));
    case EItemType.shenbing:
      return ofGroups(BackpackConst.shenBingGroup);
    case EItemType.silkbag:
      return byBaseId(ofGroups(BackpackConst.silkbagGroup));
    default:
      return [];
  }
}
