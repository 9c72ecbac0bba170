import { eventOf } from '../../core/event';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { SoldGoods } from '../../player/widgets/SoldGoods';
import type { ExchangeViewData, GeneralBuyGoodsData, HeroTipsData, ProbabilityGroup } from './officeRecords';

/** From where goods are bought or sold. */
export enum wayType {
  normal = 0,
  backpack = 1,
  generalShop = 2,
}

/** Prices, pictures and events of the general's office. */
export const GeneraloConst = {
  wayType,

  /** Spent by every summon. */
  ZHAO_XIAN_LING_ID: 1_000_120,
  /** Spent by an exchange: so much of it by the hero's stars. */
  ZHI_HUAN_YU_ID: 1_000_130,
  ZHI_HUAN_COST: [0, 0, 0, 0, 20, 100],

  /** By kingdom, 1 to 4. */
  GENERAL_REALM_IMG: ['', 'jjf_icon_zywei', 'jjf_icon_zyshu', 'jjf_icon_zywu', 'jjf_icon_zyqun'],
  GENERAL_REALM_EFFECT: [0, 1_000_030, 1_000_030, 1_000_030, 1_000_030],

  /** The tab that the window shows. */
  SET_GENERAL_PAGE_INDEX: eventOf<[page: number]>('SET_GENERAL_PAGE_INDEX'),
  GENERALO_ZHAO_HUAN_SUCCEED: eventOf('GENERALO_ZHAO_HUAN_SUCCEED'),
  SET_GENERAL_PROBABILITY_DATA: eventOf<[groups: readonly ProbabilityGroup[]]>('SET_GENERAL_PROBABILITY_DATA'),
  // Pages ask for what a kingdom has, 0 for all; the answer follows at once.
  GET_GENERALO_HERO_DATA_BY_REALM: eventOf<[realm: number]>('GET_GENERALO_HERO_DATA_BY_REALM'),
  SET_GENERALO_HERO_DATA_BY_REALM: eventOf<[heroes: readonly HeroRecord[]]>('SET_GENERALO_HERO_DATA_BY_REALM'),
  GET_GENERALO_SHOP_DATA_BY_REALM: eventOf<[realm: number]>('GET_GENERALO_SHOP_DATA_BY_REALM'),
  SET_GENERALO_SHOP_DATA_BY_REALM: eventOf<[goods: readonly SoldGoods[]]>('SET_GENERALO_SHOP_DATA_BY_REALM'),
  // The exchange: a hero was picked, or the server has spoken.
  CLICK_GENERAL_HERO_ITEM_SLOT: eventOf<[exchange: ExchangeViewData]>('CLICK_GENERAL_HERO_ITEM_SLOT'),
  UPDATE_ZHI_HUAN_DATA: eventOf<[exchange: ExchangeViewData]>('UPDATE_ZHI_HUAN_DATA'),
  SET_GENERALO_BUY_UI_DATA: eventOf<[purchase: GeneralBuyGoodsData]>('SET_GENERALO_BUY_UI_DATA'),
  SET_HERO_INFO_TIPS_DATA: eventOf<[hero: HeroTipsData]>('SET_HERO_INFO_TIPS_DATA'),
} as const;
