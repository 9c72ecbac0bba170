import { messages, type RecvOf, type SendOf } from '../../../net/schema';

const answered = { res: 'int8', msg: 'string' } as const;

/** Questionnaires that the server opens for a while. */
export const surveyMessages = messages({
  ask: { 11141: {}, 11142: {} },
  do: { 11143: { list: [{ option_id: 'int32', type: 'int8', option: 'string' }] }, 11144: {} },
  recv: {
    11141: { open: 'int8', start_time: 'int32', end_time: 'int32', status: 'int8' },
    11142: {
      id: 'int32',
      title: 'string',
      memo: 'string',
      start_time: 'int32',
      end_time: 'int32',
      rewards: [{ base_id: 'int32', bind: 'int8', num: 'int16' }],
      answer_list: [
        {
          id: 'int16',
          title: 'string',
          sort: 'int16',
          topic_type: 'int16',
          specific_type: 'int16',
          must: 'int8',
          option: 'string',
          jump: 'int8',
          topic: 'int16',
          option_list: 'string',
        },
      ],
    },
    11143: answered,
    11144: answered,
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof surveyMessages> {}
  interface RecvSchemas extends RecvOf<typeof surveyMessages> {}
}
