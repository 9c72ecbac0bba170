import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
const activity = { activity_id: 'int32' } as const;
const activities = [{ ...activity, status: 'uint8', start_time: 'int32', end_time: 'int32', close_time: 'int32' }] as const;
const task = { ...activity, task_id: 'int32' } as const;
const tasks = [{ task_id: 'int32' }] as const;
const goods = { shop_id: 'int32', num: 'int32' } as const;

const target = { ...activity, times: 'int32' } as const;
const targets = [{ times: 'int32', status: 'uint8', items: [{ base_id: 'int32', quantity: 'int32' }] }] as const;
const race = { ...activity, unique_id: 'int32', times: 'int32', list: targets, end_time: 'int32' } as const;
const progress = { ...target, list: targets } as const;
const claimed = { ...answer, ...target } as const;

/** Activities for a time: which there are, and how far the player is with each. */
export const activityMessages = messages({
  ask: {
    19002: {},
    19011: {},
    19021: activity,
    19024: activity,
    19026: activity,
    19028: activity,
    19043: activity,
    19046: activity,
    19049: activity,
    19068: activity,
    19101: {},
  },
  do: {
    19012: { lev: 'int16' },
    19023: task,
    19025: { ...activity, ...goods },
    19030: task,
    19045: target,
    19048: target,
    19051: target,
    19070: target,
    19103: { id: 'int32' },
  },
  agreeWith1: 'all',
  recv: {
    19002: { activity_list: activities },
    19003: { activity_list: activities },
    19011: { end_time: 'int32', list: [{ lev: 'int16', status: 'uint8', left: 'int32' }] },
    19012: { ...answer, lev: 'int16' },
    19021: { ...activity, tax_times: 'int32', task_list: tasks, end_time: 'int32' },
    19022: { ...activity, tax_times: 'int32' },
    19023: { ...answer, ...task },
    19024: { ...activity, status: 'uint8', item_num: 'int32', buy_list: [goods], end_time: 'int32' },
    19025: { ...answer, ...activity, ...goods, item_num: 'int32' },
    19026: { ...activity, buy_list: [goods], end_time: 'int32' },
    19027: { ...activity, ...goods },
    19028: { ...activity, acc_charge: 'int32', task_list: tasks, end_time: 'int32' },
    19029: { ...activity, acc_charge: 'int32' },
    19030: { ...answer, ...task },
    19043: race,
    19044: progress,
    19045: claimed,
    19046: race,
    19047: progress,
    19048: claimed,
    19049: race,
    19050: progress,
    19051: claimed,
    19068: race,
    19069: progress,
    19070: claimed,
    19101: { cycle: 'int32', days: 'int16', reward_his: [{ id: 'int32' }] },
    19102: { days: 'int16' },
    19103: { ...answer, id: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof activityMessages> {}
  interface RecvSchemas extends RecvOf<typeof activityMessages> {}
}
