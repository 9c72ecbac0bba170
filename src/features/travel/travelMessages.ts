import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Trips: events on a table, and heroes who are sent out for them. */
export const travelMessages = messages({
  ask: {
    /** What lies on the table, and who is away. */
    30201: {},
  },
  do: {
    /** Puts other events in the place of those for which nobody has left: free, then for a ticket, then for gold. */
    30204: {},
  },
  take: {
    /** Sends heroes out for an event. That costs travel. */
    30202: { id: 'uint16', hero_id_list: [{ id: 'uint32' }] },
    /**
     * While the heroes are away: ends their trip at once, for gold. When they are back: takes what it has brought, and puts
     * another event in its place. The refusal "事件不存在" isn't shown: the player has it already.
     */
    30203: { id: 'uint16' },
  },
  agreeWith1: [30204],
  recv: {
    /** Also comes when heroes are back, and when a new day begins. */
    30201: {
      event_list: [
        {
          /** Names this event in 30202 and 30203. */
          id: 'uint16',
          /** Its row in table 2 of `travel_data`. */
          base_id: 'int32',
          /** When the heroes are back, in Unix seconds; 0 until some have left. */
          finish_time: 'int32',
          /** What it brings; the client shows the first. */
          item_list: [{ base_id: 'int32', num: 'int32' }],
          /** What it asks of the heroes: rows of table 4, the stars first. */
          cond_list: [{ id: 'uint8' }],
        },
      ],
      /** Heroes who are away. */
      exe_id_list: [{ id: 'uint32' }],
      /** How often 30204 is still free today. */
      left_ref_times: 'uint8',
      /** 1 while trips cost a tenth less. */
      is_activity_open: 'uint8',
    },
    30202: {
      res: 'uint8',
      msg: 'string',
      id: 'uint16',
      finish_time: 'int32',
      hero_id_list: [{ id: 'uint32' }],
      /** When they have left, in Unix seconds; not read. */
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
