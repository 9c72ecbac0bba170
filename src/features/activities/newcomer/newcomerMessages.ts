import { messages, type RecvOf, type SendOf } from '../../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
/** Its `status` as in `ENewcomerTask`. */
const task = { id: 'int32', progress: 'int32', status: 'uint8' } as const;

/** Three tasks for a new player's first days. */
export const newcomerMessages = messages({
  ask: {
    /** How far the player is with the three. */
    31101: {},
  },
  take: {
    /** Claims a task that is done. */
    31104: { id: 'int32' },
    /** Claims what waits for who has done all three. */
    31105: {},
  },
  agreeWith1: 'all',
  recv: {
    /**
     * Also comes when the days are over. `end_time` is when they are, in Unix seconds, `finish_num` the number of tasks that
     * are done, claimed or not, and `reward_extra` 1 once the reward for all three was claimed. `task_list` has the order of
     * the table.
     */
    31101: { end_time: 'int32', finish_num: 'uint8', reward_extra: 'uint8', task_list: [task] },
    /** A task has got on. */
    31102: task,
    /** One more is done. */
    31103: { finish_num: 'uint8' },
    31104: { ...answer, id: 'int32' },
    31105: answer,
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof newcomerMessages> {}
  interface RecvSchemas extends RecvOf<typeof newcomerMessages> {}
}
