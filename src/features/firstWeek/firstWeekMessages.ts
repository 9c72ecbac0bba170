import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;

/** A package for each of the first days, and the goals of the first week. */
export const firstWeekMessages = messages({
  ask: { 30801: {}, 30901: {} },
  do: { 30802: { day: 'uint8' }, 30904: { task_id: 'int32' }, 30905: { treasure_id: 'int32' }, 30906: { gift_id: 'int32' } },
  recv: {
    30801: { day: 'uint16', day_list: [{ day: 'uint8' }] },
    30802: { ...answer, day: 'uint8' },
    30901: {
      end_time: 'int32',
      day: 'uint8',
      finish_num: 'uint8',
      day_list: [
        {
          day: 'uint8',
          task_list: [{ task_id: 'int32', progress: 'int32', status: 'uint8' }],
          gift_list: [{ gift_id: 'int32', remain_num: 'uint8' }],
        },
      ],
      treasure_list: [{ treasure_id: 'int32' }],
    },
    30902: { finish_num: 'uint8' },
    30903: { task_id: 'int32', progress: 'int32' },
    30904: { ...answer, task_id: 'int32' },
    30905: { ...answer, treasure_id: 'int32' },
    30906: { ...answer, gift_id: 'int32', remain_num: 'uint8' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof firstWeekMessages> {}
  interface RecvSchemas extends RecvOf<typeof firstWeekMessages> {}
}
