import { ViewMgr } from '../../core/views/ViewMgr';
import { MsgEumn } from '../chat/MsgEumn';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import type { ItemExattr } from '../bag/ItemShowData';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { doors } from '../main/doors';
import { PropsConst } from '../items/PropsConst';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import type { SealEntry, ShenBingTipsData } from '../tips/tipRecords';
import { EWayType } from '../tips/TipsConst';
import { TipsCtrl } from '../tips/TipsCtrl';

/** What a cell reads of the goods it is given: the player's own, a reward, a piece that a hero wears. */
export interface GoodsRecord {
  base_id: number;
  id?: number;
  quantity?: number;
  star?: number;
  exattr?: readonly ItemExattr[];
  sealData?: SealEntry;
  /** Where it was tapped last: its tip offers what can be done there. */
  wayType?: EWayType;
}

/** The empty list shows the catalogue's row alone. */
export type CellGoods = GoodsRecord | [];

interface TappedCell {
  goods: CellGoods;
  row: ItemDataConfig;
  wayType: EWayType;
  weapon: ShenBingTipsData | undefined;
  /** A whole hero, who only has the row in common with its fragments. */
  isHero: boolean;
}

/** Opens what a cell's goods are, or puts them into the message that the player writes. */
export function tapGoods({ goods, row, wayType, weapon, isHero }: TappedCell): void {
  const tips = TipsCtrl.getInstance();
  const owned = Array.isArray(goods) ? undefined : goods;
  const base_id = row.base_id!;
  const gearWay = Number(wayType);
  const door = doors.goods[wayType];
  if (door && owned) {
    door(owned);
    return;
  }
  // The tip holds the record itself, which goes on telling how many are left.
  if (owned) owned.wayType = wayType;
  switch (row.group) {
    case PropsConst.ITEM_GROUP_3: {
      const record = tips.getEquipTipsDataByData(owned ?? { base_id });
      if (record && owned) record.wayType = wayType;
      if (wayType === EWayType.facePanel) GlobalCtrl.getInstance().sendEvent(MsgEumn.CHAT_SEND_ITEM, row.group, record);
      else tips.showEquipTips(record);
      return;
    }
    case PropsConst.ITEM_GROUP_4:
      if (!owned) break;
      if (isHero) doors.heroPopup?.({ base_id, star: Number(row.star), stage: 0, lev: 1 });
      else BackpackCtrl.getInstance().showBackpackDebrisTips(owned);
      return;
    case PropsConst.ITEM_GROUP_5:
      tips.showSilkTips(tips.getSilkTipsData(base_id, owned?.id ?? 0, 0, 0, gearWay));
      return;
    case PropsConst.ITEM_GROUP_11:
      tips.showShenBingTips(weapon ?? tips.getShenBingTipsData(base_id, 0, gearWay));
      return;
    case PropsConst.ITEM_GROUP_13:
      if (wayType === EWayType.facePanel) break;
      ViewMgr.getInstance().followWay(() => doors.artifactPopup?.({ base_id, id: owned?.id }));
      return;
    case PropsConst.ITEM_GROUP_22:
      tips.showSealTips(tips.getSealTipsData(owned?.sealData ?? owned ?? { base_id }));
      return;
  }
  if (wayType === EWayType.facePanel) GlobalCtrl.getInstance().sendEvent(MsgEumn.CHAT_SEND_ITEM, row.group, goods, row);
  else BackpackCtrl.getInstance().showItemTips(goods, row);
}
