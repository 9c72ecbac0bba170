import { Positions } from './GuildConst';

const { Member, Elder, ScoutLeader, Leader } = Positions;

/** What an officer can do with a member, in the order in which it is offered. */
export enum EManage {
  transfer = 1,
  dismissVice = 2,
  dismissElder = 3,
  appointVice = 4,
  appointElder = 5,
  expel = 6,
}

/** The post that an operation gives. */
export const POST_AFTER: Partial<Record<EManage, Positions>> = {
  [EManage.dismissVice]: Member,
  [EManage.dismissElder]: Member,
  [EManage.appointVice]: ScoutLeader,
  [EManage.appointElder]: Elder,
};

const { transfer, dismissVice, dismissElder, appointVice, appointElder, expel } = EManage;

/** By the officer's post, then by the member's. */
const MATRIX: Readonly<Record<number, Readonly<Record<number, readonly EManage[]>>>> = {
  [Leader]: {
    [ScoutLeader]: [transfer, dismissVice, expel],
    [Elder]: [transfer, dismissElder, expel],
    [Member]: [transfer, appointVice, appointElder, expel],
  },
  [ScoutLeader]: { [Elder]: [dismissElder, expel], [Member]: [appointElder, expel] },
  [Elder]: { [Member]: [expel] },
};

export const operationsOn = (officer: number, member: number): readonly EManage[] => MATRIX[officer]?.[member] ?? [];

/** Everybody above a plain member handles applications, recruits, and says who may join. */
export const isOfficer = (post: number): boolean => post > Member;
export const mayEditNotice = (post: number): boolean => post >= ScoutLeader;

export const CAREERS = [1, 2, 3, 4] as const;
export const SKILLS_EACH = 6;
export const HIGHEST_SKILL = 40;

/** Skills rise round by round: the first that is behind the one before it comes next. Positions count from 1. */
export const nextSkill = (levels: readonly number[]): number =>
  Math.max(
    levels.findIndex((level, i) => level < levels[i - 1]),
    0,
  ) + 1;

export const skillRow = (position: number, level: number): number => (position - 1) * HIGHEST_SKILL + level;
export const sumOf = (levels: readonly number[]): number => levels.reduce((sum, level) => sum + level, 0);

const RESET = { first: 300, least: 500, perLevel: 15 };

/** In ingots; `resets` are those made so far. */
export const resetPrice = (resets: number, level: number): number =>
  resets ? Math.max(RESET.least, RESET.perLevel * level) : RESET.first;

/** Rewards in a table's cell: "[{4,1,50000},{9,1,200}]", each with its base id, whether it is bound, and how many. */
export const rewardsIn = (text: string): { base_id: number; num: number }[] =>
  (text.match(/\{[^}]*\}/g) ?? []).map((triple) => {
    const [base_id, , num] = idsIn(triple);
    return { base_id, num };
  });

/** A list in a table's cell: "[1,2,3]". */
export const idsIn = (text: string | number | undefined): number[] =>
  String(text ?? '')
    .match(/\d+/g)
    ?.map(Number) ?? [];
