/*
 * Names the rankings by number, says which window lists each in full, and declares the event that
 * carries a page. RankModel sends the event once it has stored the page, and the list windows pick
 * out their own by its type. RankCtrl reads the table both to open a window and to see whether it
 * is already open.
 */
import { eventOf } from '../../core/event';
import { ViewConst } from '../../core/views/ViewConst';
import type { RankData } from './rankMessages';

/** The rankings, as the server numbers them. */
export enum RankType {
  /**
   * Requests carry these numbers as their type and pages come back with them, so a value cannot
   * change on this side alone.
   */
  fc = 2,
  campagin = 3,
  runningMan = 4,
  endlessTrial = 5,
  guild = 6,
  arena = 7,
  taxes = 8,
  warlords = 9,
  quick = 10,
  travel = 11,
  expedition = 12,
  adventure = 13,
  propitious = 14,
  maoxian = 15,
  fairyland = 16,
  heroTop = 17,
  kfHeroTop = 18,
  godAnimal = 19,
  kfGodAnimal = 20,
}

/** The whole list of a ranking; those of other features are shown there. */
export const RANK_LISTS: Partial<Record<RankType, string>> = {
  [RankType.fc]: ViewConst.rankFcUi,
  [RankType.campagin]: ViewConst.rankCampaginUi,
  [RankType.runningMan]: ViewConst.rankRunningManUi,
  [RankType.endlessTrial]: ViewConst.rankEndlessTrailUi,
  [RankType.guild]: ViewConst.rankGuildUi,
  [RankType.arena]: ViewConst.rankArenaUi,
  [RankType.taxes]: ViewConst.rankTaxesUi,
  [RankType.warlords]: ViewConst.rankWarlordsUi,
  [RankType.quick]: ViewConst.rankQuickUi,
  [RankType.travel]: ViewConst.rankTravelUi,
  [RankType.expedition]: ViewConst.rankFireUi,
  [RankType.propitious]: ViewConst.rankPropitious,
  [RankType.maoxian]: ViewConst.rankMaoXianUi,
  [RankType.kfHeroTop]: ViewConst.rankCrossHeroViewUi,
  [RankType.kfGodAnimal]: ViewConst.rankCrossGodAnimalViewUi,
};

export const RankConst = {
  RankType,

  /** A page of any ranking has come. */
  SCMD_15001_HANDLER: eventOf<[page: RankData]>('SCMD_15001_HANDLER'),
} as const;
