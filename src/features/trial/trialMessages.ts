import { assistSchema } from '../../battle/formation/formationMessages';
import { woundedHeroSchema } from '../../net/sharedSchemas';
import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Stages are numbered from 1 on. */
const stage = { id: 'int32' } as const;
const buff = { id: 'int32' } as const;
const reply = { res: 'uint8', msg: 'string' } as const;
/** Whose hero helps, and at which place of the team he stands, from 1; zeros for nobody. */
const helper = { assist_role_id: 'int64', assist_pos: 'int8' } as const;
/** For which mode (`embattleHelpType`), and which friend's hero. */
const lending = { type: 'uint8', role_id: 'int64' } as const;
const lent = { res: 'int8', msg: 'string' } as const;

/** The endless trial, and heroes lent for it and for the expedition. */
export const trialMessages = messages({
  ask: {
    /** How far the player is, today and ever. `sign` comes back in the answer. */
    11030: { sign: 'int8' },
    /** Who lends heroes for a mode (`embattleHelpType`), and whom the player has chosen of them. */
    14020: { type: 'uint8' },
  },
  do: {
    /**
     * Chooses one of the buffs that 11033 has offered. With it the server fights stage after stage until one is lost or the
     * next choice is due, after every fifth. The helper is told with a run's first choice only.
     */
    11031: { ...helper, buff_id: 'int32' },
    /** Begins a run with the saved team and the helper; one that has begun goes on, and the helper is 0. */
    11033: helper,
    /** Wants to watch a stage of the last choice. Its fight follows the answer as a 14002. */
    11034: stage,
    /** Ends the run. */
    11035: {},
    /** Lends friends one of the player's own heroes, in the place of the one he has lent before. */
    14021: { type: 'uint8', hero_id: 'int32' },
  },
  take: {
    /** Claims what the first victory at a stage brings. */
    11032: stage,
    /** Borrows a friend's hero. For the expedition that uses up one of the day's three, for good. */
    14022: lending,
    /** Gives a friend's hero back; in the endless trial only. */
    14023: lending,
  },
  recv: {
    /** Also comes, with `sign` 1, when a run begins and when a new day does. */
    11030: {
      /** As in the question: 0 opens the window that fits, 1 is only news. */
      sign: 'int8',
      /** The best stage ever won. */
      max_id: 'int32',
      /** Where today's runs begin. */
      start_id: 'int32',
      /** As in `statusType`. */
      status: 'int8',
      /** How many stages were won today. */
      today_max_count: 'int16',
      /** Stages whose first victory has been paid. */
      first_award_ids: [stage],
      /** Stages won today. */
      today_pass_ids: [stage],
    },
    11031: {
      ...reply,
      /** 1 when all were won and the run goes on; 0 when the last one was lost. */
      is_win: 'uint8',
      buff_id: 'int32',
      /** The stages that were fought, in their order. */
      ids: [stage],
    },
    11032: { ...reply, ...stage },
    11033: {
      /** The stage that comes next; 0 when there is no run. */
      enter_id: 'int32',
      /** What can be chosen now: rows of `skill_buff_data`. */
      buff_list: [buff],
      /** The team with the life that it has left. */
      hero_list: [woundedHeroSchema],
    },
    11034: { ...reply, ...stage },
    11035: reply,
    14020: {
      type: 'uint8',
      /** Friends' heroes whom the player has borrowed. */
      select_list: [assistSchema],
      /** Those whom he could borrow. */
      friend_list: [assistSchema],
      /** His own hero whom he lends. */
      public_list: [assistSchema],
    },
    14021: { ...lent, type: 'uint8', hero_id: 'int32' },
    14022: { ...lent, ...lending },
    14023: { ...lent, ...lending },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof trialMessages> {}
  interface RecvSchemas extends RecvOf<typeof trialMessages> {}
}
