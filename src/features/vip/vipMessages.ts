import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The tasks that lead to the next VIP level. */
export const vipMessages = messages({
  ask: { 12401: {} },
  do: { 12403: { task_id: 'int32' }, 12405: { vip_lev: 'uint8' } },
  recv: {
    12401: {
      vip_lv: 'uint8',
      task_list: [{ task_id: 'int32', progress: 'int32', status: 'uint8' }],
      buy_list: [{ gift_id: 'int32' }],
    },
    12402: { task_id: 'int32', progress: 'uint16' },
    12403: { res: 'int8', msg: 'string', task_id: 'int32' },
    12405: { res: 'int8', msg: 'string', vip_lev: 'uint8' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof vipMessages> {}
  interface RecvSchemas extends RecvOf<typeof vipMessages> {}
}
