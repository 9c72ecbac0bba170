import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** What the tavern offers right now, and drawing heroes there. */
export const recruitMessages = messages({
  ask: {
    /** What the player has for draws, and when they are free. */
    30401: {},
  },
  do: {
    /**
     * Draws one hero or ten. `type` is one of the first four of `ERecruitType`; a single draw that is due costs nothing. Without
     * enough tokens a famous one costs 220 gold, and ten 2000; all prices stand in `RecruitConst`.
     */
    30402: { type: 'uint8', times: 'uint8' },
  },
  recv: {
    30401: {
      /** Tokens in the bag for draws of each kind. */
      war_item_count: 'int32',
      famous_item_count: 'int32',
      /** 1 while the next draw is free. */
      free_war: 'uint8',
      free_famous: 'uint8',
      /** Seconds until it is; 0 when it is already. */
      next_war_time: 'int32',
      next_famous_time: 'int32',
      /** 0 while the first ten famous heroes at once, one of five stars among them, are still to come. */
      flag: 'uint8',
    },
    /** The rest is as in 30401. */
    30402: {
      type: 'uint8',
      res: 'uint8',
      msg: 'string',
      /** An entry for each draw, as they are shown. */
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
