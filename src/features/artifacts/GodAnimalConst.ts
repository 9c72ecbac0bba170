import { eventOf } from '../../core/event';
import type { AttrEntry } from '../../common/global/AttrNameConst';
import type { RewardVo } from '../../player/items/RewardVo';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import type { ResolveRewardEntry } from '../../player/heroes/resolveRewards';
import type {
  GodAnimalCultivateInfo,
  GodAnimalDebrisEntry,
  GodAnimalHandbookEntry,
  GodAnimalListData,
  GodAnimalListEntry,
  GodAnimalMainInfo,
  GodAnimalPosEntry,
  GodAnimalSkillEntry,
  GodAnimalStarResultInfo,
  GodAnimalStarUpInfo,
} from './artifactRecords';

/** The buttons of the main screen. */
export enum EBtnIndex {
  myAnimal = 1,
  handBook = 2,
  jiacheng = 3,
  huishou = 4,
  shop = 5,
}

export enum EGodAnimalListUiType {
  /** All that the player has. */
  myAnimal = 0,
  /** Those that can take a place. */
  animalList = 1,
}
export const NGodAnimalListUi = { EGodAnimalListUiType } as const;

/** The pages of an artifact's window. */
export enum EArtifactPage {
  levels = 1,
  stars = 2,
}

export const GodAnimalConst = {
  EBtnIndex,
  MAX_STAR_LEV: 5,
  MAX_POS_NUM: 6,
  SET_GODANIMAL_RESOLVE_MAX_NUM: 8,
  GODANIMAL_RESOLVE_COLUMN_MAX_COUNT: 5,

  SET_GOD_ANIMAL_UI_DATA: eventOf<[places: readonly GodAnimalPosEntry[]]>('SET_GOD_ANIMAL_UI_DATA'),
  SET_GOD_ANIMAL_RED_DATA: eventOf('SET_GOD_ANIMAL_RED_DATA'),
  SET_GOD_ANIMAL_LIST_UI_DATA: eventOf<[list: GodAnimalListData]>('SET_GOD_ANIMAL_LIST_UI_DATA'),
  SET_GOD_ANIMAL_MY_LIST_UI_DATA: eventOf<[list: GodAnimalListData]>('SET_GOD_ANIMAL_MY_LIST_UI_DATA'),
  SET_GOD_ANIMAL_DEBRIS_LIST_UI_DATA: eventOf<[fragments: readonly GodAnimalDebrisEntry[]]>('SET_GOD_ANIMAL_DEBRIS_LIST_UI_DATA'),

  // One artifact, and how it grows.
  UPDATE_GOD_ANIMAL_MAIN_UI_DATA: eventOf<[artifact: GodAnimalMainInfo]>('UPDATE_GOD_ANIMAL_MAIN_UI_DATA'),
  SET_GOD_ANIMAL_SELECT_MAIN_UI_INDEX: eventOf<[page: EArtifactPage]>('SET_GOD_ANIMAL_SELECT_MAIN_UI_INDEX'),
  UPDATE_GOD_ANIMAL_CULTIVATE_DATA: eventOf<[artifact: GodAnimalCultivateInfo]>('UPDATE_GOD_ANIMAL_CULTIVATE_DATA'),
  UPDATE_GOD_ANIMAL_STAR_UP_DATA: eventOf<[artifact: GodAnimalStarUpInfo]>('UPDATE_GOD_ANIMAL_STAR_UP_DATA'),
  SET_GOD_ANIMAL_STAR_RESULT_UI_DATA: eventOf<[result: GodAnimalStarResultInfo]>('SET_GOD_ANIMAL_STAR_RESULT_UI_DATA'),
  SET_GOD_ANIMAL_SKILL_DATA: eventOf<[skills: readonly GodAnimalSkillEntry[]]>('SET_GOD_ANIMAL_SKILL_DATA'),
  SET_GOD_ANIMAL_ADDITION_UI_DATA: eventOf<[attrs: readonly AttrEntry[]]>('SET_GOD_ANIMAL_ADDITION_UI_DATA'),
  SET_GOD_ANIMAL_HANDBOOK_UI_DATA: eventOf<[pairs: readonly GodAnimalHandbookEntry[]]>('SET_GOD_ANIMAL_HANDBOOK_UI_DATA'),
  /** The player has other artifacts, fragments or materials. */
  UPDATE_GOD_ANIMAL_BAG_NUM: eventOf('UPDATE_GOD_ANIMAL_BAG_NUM'),

  // What is given up.
  SET_GOD_ANIMAL_RESET_UI_DATA: eventOf<[refund: readonly RewardVo[], id: number]>('SET_GOD_ANIMAL_RESET_UI_DATA'),
  SET_GOD_ANIMAL_RESOLVE_DATA: eventOf<[artifacts: readonly GodAnimalListEntry[]]>('SET_GOD_ANIMAL_RESOLVE_DATA'),
  SET_GOD_ANIMAL_PIECES_DATA: eventOf<[fragments: readonly ItemShowData[]]>('SET_GOD_ANIMAL_PIECES_DATA'),
  SET_GOD_ANIMAL_RESOLVE_PIECE_DATA: eventOf<[fragment: ItemShowData]>('SET_GOD_ANIMAL_RESOLVE_PIECE_DATA'),
  ADD_RESOLVE_GOD_DATA: eventOf<[artifact: GodAnimalListEntry, order?: number]>('ADD_RESOLVE_GOD_DATA'),
  DEL_RESOLVE_GOD_DATA: eventOf<[artifact: { id: number }]>('DEL_RESOLVE_GOD_DATA'),
  GOD_RESOLVE_BACK_MSG: eventOf('GOD_RESOLVE_BACK_MSG'),
  /** Fragments were sold. */
  GOD_PIECES_BACK_MSG: eventOf('GOD_PIECES_BACK_MSG'),
  SET_GOD_RESOLVE_REWARD_DATA: eventOf<[reward: readonly ResolveRewardEntry[]]>('SET_GOD_RESOLVE_REWARD_DATA'),
  SET_GOD_RESOLVE_REWARD_UI_DATA:
    eventOf<[reward: readonly ResolveRewardEntry[], fragment?: { name: string; count: number }]>(
      'SET_GOD_RESOLVE_REWARD_UI_DATA',
    ),

  // The search.
  SCMD_31401: eventOf('SCMD_31401'),
  /** Something was found. */
  SCMD_31402: eventOf('SCMD_31402'),
  SET_GOD_ANIMAL_LOTTO_RESULT_DATA: eventOf<[baseId: number]>('SET_GOD_ANIMAL_LOTTO_RESULT_DATA'),
} as const;
