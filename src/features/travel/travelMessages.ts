import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The events on the table, sending heroes, finishing a trip, and other events. */
export const travelMessages = messages({
  ask: { 30201: {} },
  do: { 30202: { id: 'uint16', hero_id_list: [{ id: 'uint32' }] }, 30203: { id: 'uint16' }, 30204: {} },
  recv: {
    30201: {
      event_list: [
        {
          id: 'uint16',
          base_id: 'int32',
          finish_time: 'int32',
          item_list: [{ base_id: 'int32', num: 'int32' }],
          cond_list: [{ id: 'uint8' }],
        },
      ],
      exe_id_list: [{ id: 'uint32' }],
      left_ref_times: 'uint8',
      is_activity_open: 'uint8',
    },
    30202: {
      res: 'uint8',
      msg: 'string',
      id: 'uint16',
      finish_time: 'int32',
      hero_id_list: [{ id: 'uint32' }],
      accept_time: 'int32',
    },
    30203: { res: 'uint8', msg: 'string' },
    30204: { res: 'uint8', msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof travelMessages> {}
  interface RecvSchemas extends RecvOf<typeof travelMessages> {}
}
