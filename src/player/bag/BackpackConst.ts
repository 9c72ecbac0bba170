import type { Payload, RecvSchemas } from '../../net/schema';
import { eventOf } from '../../core/event';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { PropsConst } from '../items/PropsConst';
import type { BagCell, ItemShowData } from './ItemShowData';

export enum storageTypeGroup {
  equip = 1,
  backpack = 2,
  warehouse = 3,
  godAnimal = 4,
}

export enum sellGoodsType {
  mingjiang = 1,
  backpack = 2,
}

/** What an extra attribute of a piece means. */
export enum IEquipAttrType {
  ex_end_time = 1,
  ex_hero_weapon_stren = 2,
  ex_hero_seal_stren = 3,
  ex_hero_seal_refine = 4,
  ex_god_animal_streng = 5,
  ex_god_animal_star = 6,
}

/** The pages of the bag. */
export enum EItemType {
  item = 0,
  equip = 1,
  debris = 2,
  shenbing = 3,
  silkbag = 4,
}

/** How a notice of rewards is shown. Notices of other kinds are held for the feature that gave them. */
export enum ENoticeKind {
  popup = 1,
  drops = 2,
  dropsAndPopup = 3,
  popupToo = 9,
}

export enum getAwardTipsType {
  normal = 0,
  /** With two buttons: done, and once more. */
  general = 1,
}

/** One entry of a shown list of rewards. Lists of the server count by `num`, others by `quantity`. */
export interface AwardGoods {
  base_id: number;
  num?: number;
  quantity?: number;
  /** A whole hero, not its fragments. */
  is_hero?: boolean;
  is_show_double?: boolean;
  /** Where it is shown, an `EWayType`. */
  wayType?: number;
  /** 1 marks the reward of a first victory. */
  is_special_goods?: number;
}

export interface AwardPopupRequest {
  goodsList: readonly AwardGoods[];
  type: getAwardTipsType;
  /** The popup was open already. */
  is_again: boolean;
}

export interface GiftChoice {
  base_id: number;
  base_data: ItemDataConfig | undefined;
  bind: number;
  num: number;
  is_choice?: boolean;
}

/** A gift of which the player chooses one thing. */
export interface GiftSelectData {
  id: number;
  base_id: number;
  goods_list: GiftChoice[];
  /** How many of these gifts the player has. */
  num: number;
  base_data: ItemDataConfig;
  /** The choices are heroes and can be sifted by kingdom. */
  is_show_realm: boolean;
}

/** What a sale of picked equipment comes to. */
export interface EquipSellSummary {
  num: number;
  price: number;
  /** Something precious is among it. */
  showTips: boolean;
}

export interface ItemTipRequest {
  /** An empty list when only the catalogue's row is shown. */
  itemdata: ItemShowData | AwardGoods | [];
  base_data: ItemDataConfig | undefined;
  is_open_getWay: boolean;
}

/** What the bag's window needs before it opens. */
export const BAG_PICTURES = ['backpack/bb_bg_di0.jpg'];

const { ITEM_GROUP_3, ITEM_GROUP_4, ITEM_GROUP_5, ITEM_GROUP_11, ITEM_GROUP_14, ITEM_GROUP_22 } = PropsConst;

export const BackpackConst = {
  storageTypeGroup,
  sellGoodsType,
  IEquipAttrType,
  EItemType,
  getAwardTipsType,

  /** The catalogue's groups on the pages of the bag; the page `item` has all others but `otherGroup`. */
  equipGroup: [ITEM_GROUP_3, ITEM_GROUP_22] as readonly number[],
  debrisGroup: [ITEM_GROUP_4] as readonly number[],
  shenBingGroup: [ITEM_GROUP_11] as readonly number[],
  silkbagGroup: [ITEM_GROUP_5] as readonly number[],
  otherGroup: [ITEM_GROUP_14] as readonly number[],

  /** A page shows at least this many cells. */
  MAX_GRID_NUM: 25,
  COLUMN_MAX_COUNT: 5,
  ICON_PATH_NAME: { 1: 'item', 2: 'item', 3: 'equip', 7: 'skill' } as Readonly<Record<number, string>>,

  // Storages. Changes carry the server's message.
  BACKPACK_UPDATE: eventOf('BACKPACK_UPDATE'),
  BACKPACK_UPDATE_ITEM: eventOf<[changes: Payload<RecvSchemas[17001]>]>('BACKPACK_UPDATE_ITEM'),
  BACKPACK_DELETE_ITEM: eventOf<[deleted: Payload<RecvSchemas[17002]>]>('BACKPACK_DELETE_ITEM'),
  /** Follows each of them: for who shows what the player has. */
  BACKPACK_CHANGED: eventOf('BACKPACK_CHANGED'),
  GOD_ANIMAL_BAG_UPDATE: eventOf('GOD_ANIMAL_BAG_UPDATE'),
  GOD_ANIMAL_BAG_UPDATE_ITEM: eventOf<[changes: Payload<RecvSchemas[17001]>]>('GOD_ANIMAL_BAG_UPDATE_ITEM'),
  GOD_ANIMAL_BAG_DELETE_ITEM: eventOf<[deleted: Payload<RecvSchemas[17002]>]>('GOD_ANIMAL_BAG_DELETE_ITEM'),
  /** The cells of a page, an empty one as an empty list; the page. */
  SHOW_GOODS_ITEM: eventOf<[cells: BagCell[], page: EItemType]>('SHOW_GOODS_ITEM'),
  BACKPACK_SYSTEM_RED_CHANGE: eventOf('BACKPACK_SYSTEM_RED_CHANGE'),

  // What a dialog shows.
  BACKPACK_SET_ITEM_NORMAL_TIPS: eventOf<[request: ItemTipRequest]>('BACKPACK_SET_ITEM_NORMAL_TIPS'),
  BACKPACK_BATCH_USE_SET_DATA: eventOf<[goods: ItemShowData]>('BACKPACK_BATCH_USE_SET_DATA'),
  BACKPACK_SET_SELL_DATA: eventOf<[goods: ItemShowData]>('BACKPACK_SET_SELL_DATA'),
  BACKPACK_SET_DEBRIS_TIPS: eventOf<[fragment: ItemShowData | AwardGoods]>('BACKPACK_SET_DEBRIS_TIPS'),
  BACKPACK_SET_DEBRIS_COMPOUND_TIPS: eventOf<[fragment: ItemShowData | AwardGoods]>('BACKPACK_SET_DEBRIS_COMPOUND_TIPS'),
  SHOW_EQUIP_SELL_ALERT_UI_DATA: eventOf<[sale: EquipSellSummary]>('SHOW_EQUIP_SELL_ALERT_UI_DATA'),
  SHOW_GIFT_SELECT_UI_DATA: eventOf<[gift: GiftSelectData]>('SHOW_GIFT_SELECT_UI_DATA'),
  SELECT_GIFT_CHANGE_HANDLER: eventOf<[choice: GiftChoice]>('SELECT_GIFT_CHANGE_HANDLER'),
  /** The popup with rewards has opened. */
  GET_AWARD_UI_OPENED: eventOf('GET_AWARD_UI_OPENED'),
  SHOW_ARWARD_GOODS_UI: eventOf<[request: AwardPopupRequest]>('SHOW_ARWARD_GOODS_UI'),

  // Red dots: the bag, its pages, and each item with its id behind the name.
  BACKPACK_SYSTEM_RED_MAIN: 'BACKPACK_SYSTEM_RED_MAIN',
  BACKPACK_SYSTEM_RED_ITEM_PAGE: 'BACKPACK_SYSTEM_RED_ITEM_PAGE',
  BACKPACK_SYSTEM_RED_EQUIP_PAGE: 'BACKPACK_SYSTEM_RED_EQUIP_PAGE',
  BACKPACK_SYSTEM_RED_DEBRIS_PAGE: 'BACKPACK_SYSTEM_RED_DEBRIS_PAGE',
  BACKPACK_SYSTEM_RED_SB_PAGE: 'BACKPACK_SYSTEM_RED_SB_PAGE',
  BACKPACK_SYSTEM_RED_SILK_PAGE: 'BACKPACK_SYSTEM_RED_SILK_PAGE',
  BACKPACK_SYSTEM_RED_ITEM_: 'BACKPACK_SYSTEM_RED_ITEM_',
} as const;
