import type { AttrEntry } from '../../common/global/AttrNameConst';
import type { HeroStrategyRow } from '../../common/tables/heroTables';
import { eventOf } from '../../core/event';
import type { HeroPreviewData } from './HeroPreviews';
import type { ItemShowData } from '../bag/ItemShowData';
import type { ShenBingTipsData } from '../tips/tipRecords';
import type { GearChoice, SealCultivateUiData, SealDsLevUpData, SealDsUiData, WeaponShortage } from '../gear/gearRecords';
import type { AttrResultData, AttrShowData, HandBookEntry, HandBookHero, HeroGearEntry, HeroRecord } from './HeroRecord';
import type { ResolveRewardEntry } from './resolveRewards';
import type { ESilkPage, SilkChoiceEntry } from '../gear/silkRecords';

/** What a step of growth was: a stage or a star. */
export enum attrResultUiType {
  tupo = 0,
  shengxing = 1,
}

/** Where the next star is asked for: on the hero's own page, or in town. */
export enum starUpViewType {
  heroStarUp = 0,
  heroFuse = 1,
}

/** Where a hero wears something: the last two are the places of its seals. */
export enum equipTypeList {
  wuqi = 1,
  yifu = 2,
  maozi = 3,
  xiezi = 4,
  shenbing = 5,
  seal1 = 6,
  seal2 = 7,
}

/** Events, red dots and limits of heroes and their gear, and the pictures that stand for kingdoms, careers and kinds of skills. */
export const HeroConst = {
  attrResultUiType,
  starUpViewType,
  equipTypeList,

  // The roster.
  SET_HERO_BAG_UI_DATA: eventOf<[heroes: readonly HeroRecord[]]>('SET_HERO_BAG_UI_DATA'),
  SET_HERO_BAG_GRID_NUM: eventOf<[max_num: number, buy_count: number]>('SET_HERO_BAG_GRID_NUM'),
  /** The roster's page asks for the heroes of a kingdom, 0 for all. */
  GET_HERO_BAG_UI_DATA_BY_CAMP: eventOf<[realm: number]>('GET_HERO_BAG_UI_DATA_BY_CAMP'),
  SET_HERO_BUY_GIRD_UI_DATA: eventOf<[buy_count: number]>('SET_HERO_BUY_GIRD_UI_DATA'),
  /** What can be done with heroes, and what there is to pay for it, may have changed. */
  HERO_RED_CHANGE_EVENT: eventOf('HERO_RED_CHANGE_EVENT'),
  // The window of one hero. The pages hear which hero is shown each time that they are chosen.
  SET_HERO_DATA_INFO: eventOf<[hero: HeroRecord]>('SET_HERO_DATA_INFO'),
  SET_HERO_INFO_UI_DATA: eventOf<[hero: HeroRecord]>('SET_HERO_INFO_UI_DATA'),
  SHOW_HERO_UP_ATTR_GROUP: eventOf<[gains: readonly AttrEntry[]]>('SHOW_HERO_UP_ATTR_GROUP'),
  CLICK_HERO_MAIN_LEFT_BTN: eventOf('CLICK_HERO_MAIN_LEFT_BTN'),
  CLICK_HERO_MAIN_RIGHT_BTN: eventOf('CLICK_HERO_MAIN_RIGHT_BTN'),
  /** Whether the shown hero is the first, and the last, that can be paged to. */
  CLICK_HERO_MAIN_LEFT_BTN_BACK: eventOf<[isFirst: boolean]>('CLICK_HERO_MAIN_LEFT_BTN_BACK'),
  CLICK_HERO_MAIN_RIGHT_BTN_BACK: eventOf<[isLast: boolean]>('CLICK_HERO_MAIN_RIGHT_BTN_BACK'),
  BACK_20014_DATA: eventOf<[reply: { hero_id: number; status: number }]>('BACK_20014_DATA'),
  // A new star: which page shows it, what it would bring, and who is given for it.
  SET_HERO_STAR_UP_UI_DATA: eventOf<[hero: HeroRecord]>('SET_HERO_STAR_UP_UI_DATA'),
  BACK_20009_DATA: eventOf<[next: readonly AttrEntry[]]>('BACK_20009_DATA'),
  BACK_20006_DATA: eventOf<[star: number]>('BACK_20006_DATA'),
  SET_HERO_CHOICE_UI_DATA: eventOf<[candidates: readonly HeroRecord[]]>('SET_HERO_CHOICE_UI_DATA'),
  UPDATE_HERO_CHOICE_UI_DATA: eventOf('UPDATE_HERO_CHOICE_UI_DATA'),
  UPDATE_HERO_STAR_UP_ITEM_NUM_DATA: eventOf<[chosen: { nodeIndex: number; num: number }]>('UPDATE_HERO_STAR_UP_ITEM_NUM_DATA'),
  // Gear: the page that shows it, the choice of another piece, and how it gets better.
  SET_HERO_INFO_EQUIP_UI_DATA: eventOf<[hero: HeroRecord]>('SET_HERO_INFO_EQUIP_UI_DATA'),
  SET_HERO_CHOICE_EQUIP_UI_DATA: eventOf<[choice: GearChoice]>('SET_HERO_CHOICE_EQUIP_UI_DATA'),
  SET_SHENBING_STRENGTHEN_UI_DATA: eventOf<[record: ShenBingTipsData]>('SET_SHENBING_STRENGTHEN_UI_DATA'),
  SET_SHENBING_COST_ALERT_UI_DATA: eventOf<[shortage: WeaponShortage]>('SET_SHENBING_COST_ALERT_UI_DATA'),
  SET_SHENBING_RESOLVE_UI_DATA: eventOf<[weapon: ItemShowData]>('SET_SHENBING_RESOLVE_UI_DATA'),
  BACK_20022_DATA: eventOf<[level: number, heroId: number]>('BACK_20022_DATA'),
  SHOW_SEAL_CULTIVATE_UI_TYPE: eventOf<[tab: number]>('SHOW_SEAL_CULTIVATE_UI_TYPE'),
  SHOW_SEAL_CULTIVATE_UI_DATA: eventOf<[data: SealCultivateUiData]>('SHOW_SEAL_CULTIVATE_UI_DATA'),
  SHOW_SEAL_DS_UI_TYPE: eventOf<[tab: number]>('SHOW_SEAL_DS_UI_TYPE'),
  SHOW_SEAL_DS_UI_DATA: eventOf<[data: SealDsUiData]>('SHOW_SEAL_DS_UI_DATA'),
  SHOW_SEAL_DS_LEV_UP_DATA: eventOf<[data: SealDsLevUpData]>('SHOW_SEAL_DS_LEV_UP_DATA'),
  // Silk bags: the page that shows them, the choice of another one, and a list of what a hero wears.
  SET_HERO_SILK_UI_DATA: eventOf<[hero: HeroRecord]>('SET_HERO_SILK_UI_DATA'),
  GET_HERO_CHOICE_SILK_UI_DATA: eventOf<[page: ESilkPage]>('GET_HERO_CHOICE_SILK_UI_DATA'),
  SET_HERO_CHOICE_SILK_UI_DATA: eventOf<[entries: readonly SilkChoiceEntry[]]>('SET_HERO_CHOICE_SILK_UI_DATA'),
  SET_HERO_SILK_INFO_UI_DATA: eventOf<[worn: readonly HeroGearEntry[]]>('SET_HERO_SILK_INFO_UI_DATA'),
  // The handbook.
  SET_HERO_HAND_BOOK_UI_DATA: eventOf<[heroes: readonly HandBookEntry[]]>('SET_HERO_HAND_BOOK_UI_DATA'),
  GET_HERO_HAND_BOOK_UI_DATA_BY_CAMP: eventOf<[realm: number]>('GET_HERO_HAND_BOOK_UI_DATA_BY_CAMP'),
  SET_HERO_HAND_BOOK_DATA_INFO: eventOf<[hero: HandBookHero, isPaged: boolean]>('SET_HERO_HAND_BOOK_DATA_INFO'),
  SET_HERO_HAND_BOOK_INFO_UI_DATA: eventOf<[hero: HandBookHero]>('SET_HERO_HAND_BOOK_INFO_UI_DATA'),
  CLICK_HERO_HAND_BOOK_MAIN_LEFT_BTN: eventOf('CLICK_HERO_HAND_BOOK_MAIN_LEFT_BTN'),
  CLICK_HERO_HAND_BOOK_MAIN_RIGHT_BTN: eventOf('CLICK_HERO_HAND_BOOK_MAIN_RIGHT_BTN'),
  // Heroes who step forward one by one.
  SET_HERO_PREVIEW_UI_DATA: eventOf<[hero: HeroPreviewData]>('SET_HERO_PREVIEW_UI_DATA'),
  /** The last one has been seen. */
  PREVIEW_LIST_END: eventOf('PREVIEW_LIST_END'),
  // The sacrifice: who can be given, who was chosen or not any more, and what would come back.
  GET_HERO_RESOLVE_UI_DATA_BY_REALM: eventOf<[realm: number]>('GET_HERO_RESOLVE_UI_DATA_BY_REALM'),
  SET_HERO_RESOLVE_UI_DATA: eventOf<[heroes: readonly HeroRecord[]]>('SET_HERO_RESOLVE_UI_DATA'),
  /** Of several heroes that were chosen at once each has its number, from 0. */
  ADD_RESOLVE_HERO_DATA: eventOf<[hero: HeroRecord, order?: number]>('ADD_RESOLVE_HERO_DATA'),
  DEL_RESOLVE_HERO_DATA: eventOf<[hero: { id: number }]>('DEL_RESOLVE_HERO_DATA'),
  SET_HERO_RESOLVE_REWARD_DATA: eventOf<[entries: readonly ResolveRewardEntry[]]>('SET_HERO_RESOLVE_REWARD_DATA'),
  SET_HERO_RESOLVE_REWARD_UI_DATA: eventOf<[entries: readonly ResolveRewardEntry[]]>('SET_HERO_RESOLVE_REWARD_UI_DATA'),
  /** The server has taken the chosen heroes. */
  HERO_RESOLVE_BACK_MSG: eventOf('HERO_RESOLVE_BACK_MSG'),
  // The same for seals.
  GET_HERO_RESOLVE_SEAL_UI_DATA: eventOf('GET_HERO_RESOLVE_SEAL_UI_DATA'),
  SET_HERO_RESOLVE_SEAL_UI_DATA: eventOf<[seals: readonly ItemShowData[]]>('SET_HERO_RESOLVE_SEAL_UI_DATA'),
  ADD_RESOLVE_SEAL_DATA: eventOf<[seal: ItemShowData, order?: number]>('ADD_RESOLVE_SEAL_DATA'),
  DEL_RESOLVE_SEAL_DATA: eventOf<[seal: { id: number }]>('DEL_RESOLVE_SEAL_DATA'),
  SET_SEAL_RESOLVE_REWARD_DATA: eventOf<[entries: readonly ResolveRewardEntry[]]>('SET_SEAL_RESOLVE_REWARD_DATA'),
  SET_SEAL_RESOLVE_REWARD_UI_DATA: eventOf<[entries: readonly ResolveRewardEntry[]]>('SET_SEAL_RESOLVE_REWARD_UI_DATA'),
  SEAL_RESOLVE_BACK_MSG: eventOf('SEAL_RESOLVE_BACK_MSG'),
  // What popups show.
  SET_HERO_PROMOTION_UI_DATA:
    eventOf<[step: { data: HeroRecord; next_attr: readonly AttrEntry[] }]>('SET_HERO_PROMOTION_UI_DATA'),
  SET_HERO_ATTR_RESULT_UI_DATA: eventOf<[result: AttrResultData]>('SET_HERO_ATTR_RESULT_UI_DATA'),
  SET_HERO_ATTR_SHOW_DATA: eventOf<[attrs: AttrShowData]>('SET_HERO_ATTR_SHOW_DATA'),
  SET_HERO_STRATEGY_DATA: eventOf<[guide: HeroStrategyRow]>('SET_HERO_STRATEGY_DATA'),

  // Red dots: the heroes' function, all heroes, and with the hero's id behind the name one hero and what it can do.
  HERO_SYSTEM_RED_HERO_MAIN: 'HERO_SYSTEM_RED_HERO_MAIN',
  HERO_SYSTEM_RED_HERO_PAGE: 'HERO_SYSTEM_RED_HERO_PAGE',
  HERO_SYSTEM_RED_HERO_ITEM_: 'HERO_SYSTEM_RED_HERO_ITEM_',
  HERO_SYSTEM_RED_HERO_MAIN_INFO_PAGE_: 'HERO_SYSTEM_RED_HERO_MAIN_INFO_PAGE_',
  HERO_SYSTEM_RED_HERO_MAIN_LEVUP_PAGE_: 'HERO_SYSTEM_RED_HERO_MAIN_LEVUP_PAGE_',
  HERO_SYSTEM_RED_HERO_MAIN_STAGEUP_PAGE_: 'HERO_SYSTEM_RED_HERO_MAIN_STAGEUP_PAGE_',
  HERO_SYSTEM_RED_HERO_MAIN_STARUP_PAGE_: 'HERO_SYSTEM_RED_HERO_MAIN_STARUP_PAGE_',
  HERO_SYSTEM_RED_HERO_MAIN_EQUIP_PAGE_: 'HERO_SYSTEM_RED_HERO_MAIN_EQUIP_PAGE_',
  HERO_SYSTEM_RED_HERO_MAIN_EQUIP_ITEM_: 'HERO_SYSTEM_RED_HERO_MAIN_EQUIP_ITEM_',
  HERO_SYSTEM_RED_HERO_MAIN_SB_PAGE_: 'HERO_SYSTEM_RED_HERO_MAIN_SB_PAGE_',
  HERO_SYSTEM_RED_HERO_MAIN_SEAL_ITEM_: 'HERO_SYSTEM_RED_HERO_MAIN_SEAL_ITEM_',
  HERO_SYSTEM_RED_HERO_MAIN_SILK_PAGE_: 'HERO_SYSTEM_RED_HERO_MAIN_SILK_PAGE_',

  /** Cards in a row of the heroes' lists. */
  COLUMN_MAX_COUNT: 4,
  /** Seals in a row of theirs. */
  GUAN_COLUMN_MAX_COUNT: 5,
  /** So many heroes, or seals, can be given up at once. */
  SET_HERO_RESOLVE_MAX_NUM: 8,
  /** Up to so many stars talents come with the stages alone. */
  TALENT_STAGE_MAX: 5,
  /** The pill that stages ask for. */
  HERO_JIN_JIE_DAN: 1_000_050,
  /** What the next places for heroes cost, by how often some were bought. */
  HERO_BUY_GIRD_MONEY_LIST: [100, 150, 200, 250, 300],
  HERO_MAX_TALENT_LEV: 10,
  HERO_STAGE_MAX: 6,
  HERO_STAR_MAX: 10,
  HERO_SHEN_BING_MAX_LEV: 75,
  /** A weapon that stands for a copy of any. */
  HERO_SHEN_BING_OMNIPOTENT: 1_000_150,
  /** Silk bags: places of a hero, the stars it needs for them, and the role level that opens them. */
  HERO_SILK_MAX_NUM: 10,
  HERO_SILK_NEED_STAR: 6,
  HERO_SILK_OPEN_LEV: 56,
  HERO_SEAL_OPEN_LEV: 75,

  /** By kind of skill, 1 to 3. */
  HERO_SKILL_TYPE_LIST: ['', 'sys_art_pu', 'sys_art_ji', 'sys_art_he'],
  /** By career, 1 to 4. */
  HERO_CAREER_ICON_LIST: ['', 'wj_icon_sxsc', 'wj_icon_sxkz', 'wj_icon_sxrd', 'wj_icon_sxfz'],
  HERO_CAREER_ICON_LIST2: ['', 'sys_art_1jtsc1', 'sys_art_2jtkz2', 'sys_art_3jtrd3', 'sys_art_4jtfz4'],
  /** By kingdom, 1 to 4; 0 stands for all. The first ones are buttons, the others marks on cards and goods. */
  HERO_BAR_TYPE_ICON_LIST: [
    'sys_icon_zhenying0',
    'sys_icon_zhenying1',
    'sys_icon_zhenying2',
    'sys_icon_zhenying3',
    'sys_icon_zhenying4',
  ],
  HERO_REALM_ICON_LIST: ['sys_icon_zhenying0', 'sys_icon_zy1', 'sys_icon_zy2', 'sys_icon_zy3', 'sys_icon_zy4'],
} as const;
