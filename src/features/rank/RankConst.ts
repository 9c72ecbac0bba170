import { eventOf } from '../../core/event';
import type { RankData } from './rankMessages';

/** The rankings, as the server numbers them. */
export enum RankType {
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

export const RankConst = {
  RankType,

  /** A page of any ranking has come. */
  SCMD_15001_HANDLER: eventOf<[page: RankData]>('SCMD_15001_HANDLER'),
} as const;
