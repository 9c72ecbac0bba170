import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The idle campaign: its stages, the chest that fills, and the fights for the cities. A stage's id is its number, from 1. */
export const hangupMessages = messages({
  ask: {
    /** How the campaign stands. It also comes unasked: when a day begins, and when a privilege or a double income changes it. */
    14101: {},
  },
  do: {
    /** Attacks the city of the current stage with the main team. The fight itself comes as a 14002, after the answer. */
    14102: {},
    /** A quick fight: two hours' income at once, free or for gold. It comes as a 14106. */
    14105: {},
    /** Goes on to the chapter that waits in `need_to_active`. */
    14108: { chapter_id: 'uint16' },
  },
  take: {
    /** Empties the chest. What was in it comes as a 14106. */
    14103: {},
    /** Claims what taking a stage's city is worth; some are worth something, once. */
    14104: { id: 'int16' },
  },
  agreeWith1: 'all',
  recv: {
    14101: {
      /** The current stage: its city is the next to be attacked. */
      cur_id: 'int16',
      /** The stages whose award has been claimed. */
      reward_ids: [{ id: 'int16' }],
      /** Since when the chest has been filling, in Unix seconds; after `max_minute` minutes it is full. */
      last_time: 'int32',
      max_minute: 'int16',
      /** Today's quick fights, free ones and those for gold; the next of these costs `next_cost`. */
      left_free_count: 'int8',
      left_buy_count: 'int8',
      /** 1: the player has the privilege of more quick fights. */
      is_active: 'int8',
      next_cost: 'uint16',
      /** Not read. */
      chapter_ids: [{ chapter_id: 'int16' }],
      /** All cities of a chapter are taken, and the player hasn't gone on to this one yet; 0: he needn't. */
      need_to_active: 'int16',
      /** 1: no city is left. */
      pass_all: 'int8',
      /** 1: quick fights bring twice as much. */
      is_activity_open: 'uint8',
    },
    /**
     * `res` is 1 for a victory, 0 for a defeat, and more where there was no fight, which `msg` explains. `next_id` is the current
     * stage from now on: the same one after a victory over a chapter's last city.
     */
    14102: { res: 'uint8', msg: 'string', next_id: 'int16', pass_all: 'int8' },
    /** `last_time` as above. */
    14103: { res: 'uint8', msg: 'string', last_time: 'int32' },
    14104: { res: 'uint8', msg: 'string', id: 'int16' },
    /** What is left of today's quick fights. */
    14105: { res: 'uint8', msg: 'string', left_free_count: 'int8', left_buy_count: 'int8', next_cost: 'uint16' },
    /** What the chest (`type` 1) or a quick fight (2) has brought, and the income of how many seconds that was (`res`). */
    14106: { list: [{ base_id: 'int32', bind: 'int8', num: 'int32' }], res: 'uint32', type: 'uint8' },
    /** After a victory (14102): stages whose award can be claimed from now on. */
    14107: { guard_ids: [{ id: 'int16' }] },
    /** `next_id` is the first stage of the new chapter. */
    14108: { res: 'uint8', msg: 'string', chapter_id: 'int16', next_id: 'int16' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof hangupMessages> {}
  interface RecvSchemas extends RecvOf<typeof hangupMessages> {}
}
