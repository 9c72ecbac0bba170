import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import type { Received } from '../../net/received';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type {
  GodAnimalDebrisEntry,
  GodAnimalHandbookEntry,
  GodAnimalListData,
  GodAnimalListEntry,
  GodAnimalPosEntry,
} from './artifactRecords';
import type { GodAnimalCtrl } from './GodAnimalCtrl';
import { EGodAnimalListUiType, GodAnimalConst } from './GodAnimalConst';
import type { GodAnimalModel } from './GodAnimalModel';

/** The open places, then the next that opens. While nobody knows what stands there, none of them looks empty. */
export function posList(artifacts: GodAnimalCtrl): GodAnimalPosEntry[] {
  if (!artifacts.knowsPlaces) return [];
  const model = artifacts.getCurlModel();
  const open = model.getGodAnimalPosConfig(RoleCtrl.getInstance().level);
  const places = Array.from({ length: open }, (_, i) => i + 1).flatMap((pos): GodAnimalPosEntry[] => {
    const place = { pos, is_open: true, red: artifacts.dots.red_data.pos_red[pos] };
    const id = artifacts.getIdByPos(pos);
    if (id === undefined) return [place];
    const goods = artifacts.find(id);
    const row = goods && PropsCtrl.getInstance().getItemDataConfigByBaseId(goods.base_id);
    return row ? [{ ...place, artifact: { id, name: row.name, ...artifacts.growthOf(goods) } }] : [];
  });
  if (open < GodAnimalConst.MAX_POS_NUM) {
    places.push({ pos: open + 1, is_open: false, red: false, open_lev: model.getGodAnimalPosLev(open + 1) ?? 0 });
  }
  return places;
}

/** All of the player's, those in their places first; or those that could take a place, whatever improves it first. */
export function animalList(artifacts: GodAnimalCtrl, type: EGodAnimalListUiType, pos?: number): GodAnimalListData {
  const isForPlace = type === EGodAnimalListUiType.animalList;
  const data_list = BackpackCtrl.getInstance()
    .getGodAnimalData()
    .flatMap((item_data): GodAnimalListEntry[] => {
      const { id, base_id } = item_data;
      const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
      const isPlaced = artifacts.isShangZhen(id);
      const { lev, star } = artifacts.growthOf(item_data);
      if (row?.group !== PropsConst.ITEM_GROUP_13 || star > GodAnimalConst.MAX_STAR_LEV || (isForPlace && isPlaced)) return [];
      const red = isForPlace && pos !== undefined && artifacts.dots.checkPosRedcomparison(pos, id);
      const { name, color } = row;
      return [{ type, id, base_id, name, color, strengLev: lev, starLev: star, item_data, red, is_sz: isPlaced }];
    })
    .sort(
      (a, b) =>
        Number(b.is_sz) - Number(a.is_sz) || Number(b.red) - Number(a.red) || b.starLev - a.starLev || b.base_id - a.base_id,
    );
  return { type, data_list };
}

/** Fragments of artifacts; what makes a whole one comes first. */
export function debrisList(): GodAnimalDebrisEntry[] {
  const isWhole = ({ num, needNum }: GodAnimalDebrisEntry) => Number(num >= needNum);
  return PropsCtrl.getInstance()
    .findGoodsByGroupAndType(PropsConst.ITEM_GROUP_14)
    .flatMap((itemData) => {
      const { base_id, quantity: num } = itemData;
      const needNum = BackpackCtrl.getInstance().getHeroCombDataByBaseId(base_id)?.num;
      return needNum ? [{ base_id, num, needNum, itemData }] : [];
    })
    .sort((a, b) => isWhole(b) - isWhole(a) || b.base_id - a.base_id || b.num - a.num);
}

/** Stands for combat power in lists of attributes. */
export const POWER = 999;
/** The whole line-up gains a pair's power. */
const HEROES = 6;
/** What can be activated comes first, what is active last. */
const RANK: Readonly<Record<number, number>> = { 1: 0, 0: 1 };
const rankOf = ({ status }: GodAnimalHandbookEntry) => RANK[status] ?? 2;

export function handbookList(model: GodAnimalModel, told: Received<31302>['handbook_list']): GodAnimalHandbookEntry[] {
  return told
    .map(({ handbood_id: id, status, god_animal_1, god_animal_2 }) => {
      const row = model.getGodAnimalHandBookInfo(id);
      if (!row) return { id, status, titleName: '', kinds: [], attrList: [] };
      const attrList: AttrEntry[] = AttrNameConst.GETATTRLISTBYATTR(row.attr, true);
      return {
        id,
        status,
        titleName: row.title,
        kinds: [
          { base_id: row.god_animal_id1, isKnown: row.god_animal_id1 === god_animal_1 },
          { base_id: row.god_animal_id2, isKnown: row.god_animal_id2 === god_animal_2 },
        ],
        attrList: [...attrList, { index: POWER, key: POWER, value: HEROES * row.power }],
      };
    })
    .sort((a, b) => rankOf(a) - rankOf(b) || a.id - b.id);
}
