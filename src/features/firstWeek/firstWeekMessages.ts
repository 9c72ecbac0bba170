import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;

/** A package for each of the first days, and the goals of the first week. */
export const firstWeekMessages = messages({
  ask: {
    /** On how many days the player has come, and which packages he has had. */
    30801: {},
    /** How far he is with the goals of the first week. */
    30901: {},
  },
  take: {
    /** Buys one of the week's bargains; some cost nothing. */
    30906: { gift_id: 'int32' },
    /** Claims the package of a day, from 1. */
    30802: { day: 'uint8' },
    /** Claims a goal that is reached. */
    30904: { task_id: 'int32' },
    /** Opens a box for which the week's points suffice. */
    30905: { treasure_id: 'int32' },
  },
  recv: {
    /** Also comes when a day begins. `day` goes on counting after the seventh; `day_list` holds the claimed ones. */
    30801: { day: 'uint16', day_list: [{ day: 'uint8' }] },
    30802: { ...answer, day: 'uint8' },
    /** Also comes when a day begins. */
    30901: {
      /** From when on nothing can be claimed, in Unix seconds. */
      end_time: 'int32',
      /** The player's day, from 1; goals of later ones are locked. */
      day: 'uint8',
      /** The points of the week, up to 100. */
      finish_num: 'uint8',
      /** Days of which everything is claimed and bought are left out. */
      day_list: [
        {
          day: 'uint8',
          /** Goals that aren't claimed; `status` as in `ETaskState`. */
          task_list: [{ task_id: 'int32', progress: 'int32', status: 'uint8' }],
          /** How often each bargain can still be bought. */
          gift_list: [{ gift_id: 'int32', remain_num: 'uint8' }],
        },
      ],
      /** Boxes that are open. */
      treasure_list: [{ treasure_id: 'int32' }],
    },
    /** The week's points have changed. */
    30902: { finish_num: 'uint8' },
    /** A goal has got on; the client knows from its table when it is reached. */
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
