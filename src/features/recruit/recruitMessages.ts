import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** What the tavern offers right now, and drawing heroes there. */
export const recruitMessages = messages({
  ask: { 30401: {} },
  do: { 30402: { type: 'uint8', times: 'uint8' } },
  recv: {
    30401: {
      war_item_count: 'int32',
      famous_item_count: 'int32',
      free_war: 'uint8',
      free_famous: 'uint8',
      next_war_time: 'int32',
      next_famous_time: 'int32',
      flag: 'uint8',
    },
    30402: {
      type: 'uint8',
      res: 'uint8',
      msg: 'string',
      change_list: [{ base_id: 'int32' }],
      next_war_time: 'int32',
      next_famous_time: 'int32',
      flag: 'uint8',
    },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof recruitMessages> {}
  interface RecvSchemas extends RecvOf<typeof recruitMessages> {}
}
