import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The tasks that lead to the next VIP level. */
export const vipMessages = messages({
  ask: {
    /** The player's VIP level, and the tasks to the next one whose rewards he hasn't claimed. */
    12401: {},
  },
  do: {
    /** Goes up to this level, the next one: all its tasks have been claimed. */
    12405: { vip_lev: 'uint8' },
  },
  take: {
    /** Claims the reward of a task. */
    12403: { task_id: 'int32' },
  },
  recv: {
    12401: {
      vip_lv: 'uint8',
      /** `status` 1: reached. */
      task_list: [{ task_id: 'int32', progress: 'int32', status: 'uint8' }],
      /** Not read. */
      buy_list: [{ gift_id: 'int32' }],
    },
    /** The player has got on with a task. */
    12402: { task_id: 'int32', progress: 'uint16' },
    12403: { res: 'int8', msg: 'string', task_id: 'int32' },
    12405: { res: 'int8', msg: 'string', vip_lev: 'uint8' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof vipMessages> {}
  interface RecvSchemas extends RecvOf<typeof vipMessages> {}
}
