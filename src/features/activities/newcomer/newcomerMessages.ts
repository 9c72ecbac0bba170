import { messages, type RecvOf, type SendOf } from '../../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
const task = { id: 'int32', progress: 'int32', status: 'uint8' } as const;

/** Three tasks for a new player's first days. */
export const newcomerMessages = messages({
  ask: { 31101: {} },
  do: { 31104: { id: 'int32' }, 31105: {} },
  agreeWith1: 'all',
  recv: {
    31101: { end_time: 'int32', finish_num: 'uint8', reward_extra: 'uint8', task_list: [task] },
    31102: task,
    31103: { finish_num: 'uint8' },
    31104: { ...answer, id: 'int32' },
    31105: answer,
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof newcomerMessages> {}
  interface RecvSchemas extends RecvOf<typeof newcomerMessages> {}
}
