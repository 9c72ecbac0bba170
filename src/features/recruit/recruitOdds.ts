import { ERecruitType } from './RecruitConst';

/** Of a hundred heroes of a draw, how many have so many stars. */
export type StarOdds = Readonly<Record<number, number>>;

/** The tavern's description shows this list, and the server draws from it. */
export const RECRUIT_ODDS = {
  [ERecruitType.war]: { 5: 1, 4: 9, 3: 40, 2: 30, 1: 20 },
  [ERecruitType.friend]: { 4: 5, 3: 35, 2: 35, 1: 25 },
  [ERecruitType.famous]: { 5: 10, 4: 45, 3: 45 },
  [ERecruitType.point]: { 5: 100 },
} satisfies Partial<Record<ERecruitType, StarOdds>>;

export type DrawKind = keyof typeof RECRUIT_ODDS;
