import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
const chests = [{ status: 'uint8' }] as const;
const levels = [{ lev: 'int16', is_reward: 'uint8', is_adv_reward: 'uint8' }] as const;
const trials = [{ id: 'int32', value: 'int32', target_value: 'int32', status: 'uint8' }] as const;

/** Daily tasks, achievements, and the battle pass. */
export const taskMessages = messages({
  ask: { 12501: {}, 30501: {}, 19121: {}, 19122: {} },
  do: { 19126: { num: 'uint16' }, 19127: {}, 19128: {} },
  take: {
    12503: { id: 'int32' },
    30503: { task_id: 'int32' },
    30504: { index: 'uint8' },
    19129: { lev: 'int16' },
    19130: { id: 'int32' },
    19131: { id: 'int32' },
  },
  recv: {
    12501: { achieve_list: [{ id: 'int32', progress: 'int32', status: 'uint8' }] },
    12502: { id: 'int32', progress: 'int32' },
    12503: { res: 'int8', msg: 'string', id: 'int32' },
    30501: {
      task_list: [{ task_id: 'int32', progress: 'int32', status: 'uint8' }],
      active_list: chests,
      max_active: 'uint16',
      active: 'uint16',
    },
    30502: { task_id: 'int32', progress: 'int32' },
    30503: { ...answer, task_id: 'int32' },
    30504: { ...answer, index: 'uint8' },
    30505: { max_active: 'uint16', active: 'uint16', active_list: chests },
    19121: {
      id: 'uint8',
      is_adv: 'uint8',
      start_time: 'int32',
      end_time: 'int32',
      is_reward_week: 'uint8',
      lev: 'int16',
      exp: 'int32',
      status: 'uint8',
      week_end_time: 'int32',
    },
    19122: {
      id: 'uint8',
      status: 'uint8',
      lev: 'int16',
      is_adv: 'uint8',
      lev_award: levels,
      week_tasks: trials,
      month_tasks: trials,
    },
    19123: { lev_award: levels },
    19124: { week_tasks: trials },
    19125: { month_tasks: trials },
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
