import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
/** The day's four, from the left; as in `ETaskState`. */
const chests = [{ status: 'uint8' }] as const;
/** Levels of which the player has had something: 1 for the free reward (or where there is none), 1 for that of the advanced pass. */
const levels = [{ lev: 'int16', is_reward: 'uint8', is_adv_reward: 'uint8' }] as const;
/** `status` as in `ETaskState`. */
const trials = [{ id: 'int32', value: 'int32', target_value: 'int32', status: 'uint8' }] as const;

/** Daily tasks, achievements, and the battle pass. */
export const taskMessages = messages({
  ask: {
    /** Achievements: of each series the goal that the player hasn't claimed yet. */
    12501: {},
    /** Today's tasks and chests. */
    30501: {},
    /** The season of the battle pass. */
    19121: {},
    /** How far the player is with it: rewards and trials. */
    19122: {},
  },
  do: {
    /** Buys levels of the pass for gold. */
    19126: { num: 'uint16' },
  },
  take: {
    /** Claims an achievement. */
    12503: { id: 'int32' },
    /** Claims a daily task. */
    30503: { task_id: 'int32' },
    /** Opens one of the day's chests, from 1. */
    30504: { index: 'uint8' },
    /** Claims whatever waits at the levels of the pass. */
    19127: {},
    /** Claims the weekly gift of the advanced pass. */
    19128: {},
    /** Claims what waits at one level. */
    19129: { lev: 'int16' },
    /** Claims a trial of the week. */
    19130: { id: 'int32' },
    /** Claims a trial of the season. */
    19131: { id: 'int32' },
  },
  recv: {
    /** `status` as in `ETaskState`. */
    12501: { achieve_list: [{ id: 'int32', progress: 'int32', status: 'uint8' }] },
    /** An achievement has got on, or the next one of a series follows the claimed one. */
    12502: { id: 'int32', progress: 'int32' },
    12503: { res: 'int8', msg: 'string', id: 'int32' },
    /** Also comes when a day begins, and when a new level brings more tasks. */
    30501: {
      /** `status` as in `ETaskState`; claimed tasks stay in the list. */
      task_list: [{ task_id: 'int32', progress: 'int32', status: 'uint8' }],
      active_list: chests,
      /** The points that open the last chest, and those that the player has. */
      max_active: 'uint16',
      active: 'uint16',
    },
    /** A daily task has got on. */
    30502: { task_id: 'int32', progress: 'int32' },
    30503: { ...answer, task_id: 'int32' },
    30504: { ...answer, index: 'uint8' },
    /** Points have come in, and may have filled a chest; fields as in 30501. */
    30505: { max_active: 'uint16', active: 'uint16', active_list: chests },
    /**
     * Also comes when something of it has changed: a purchase, the weekly gift, experience, a new week. All times are in Unix
     * seconds.
     */
    19121: {
      /** The kind of pass, as in `PASS_LOOKS`. */
      id: 'uint8',
      /** 1 with the advanced pass. */
      is_adv: 'uint8',
      start_time: 'int32',
      end_time: 'int32',
      /** 1 once this week's gift was claimed. */
      is_reward_week: 'uint8',
      lev: 'int16',
      /** Gained since the last level. */
      exp: 'int32',
      /** 1 while the season runs. */
      status: 'uint8',
      /** When the next week's trials come. */
      week_end_time: 'int32',
    },
    /** Also comes with the advanced pass, and when a new week brings other trials. The first fields are those of 19121. */
    19122: {
      id: 'uint8',
      status: 'uint8',
      lev: 'int16',
      is_adv: 'uint8',
      lev_award: levels,
      week_tasks: trials,
      month_tasks: trials,
    },
    /** Rewards were claimed: how their levels stand now. */
    19123: { lev_award: levels },
    /** Trials of the week have got on or were claimed. */
    19124: { week_tasks: trials },
    /** The same of the season's. */
    19125: { month_tasks: trials },
    /** What these six have changed comes before them: 19121, 19123, 19124, 19125. */
    19126: answer,
    19127: answer,
    19128: answer,
    19129: answer,
    19130: answer,
    19131: answer,
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof taskMessages> {}
  interface RecvSchemas extends RecvOf<typeof taskMessages> {}
}
