import { messages, type RecvOf, type SendOf } from '../../../net/schema';

const answered = { res: 'int8', msg: 'string' } as const;

/** Questionnaires that the server opens for a while. */
export const surveyMessages = messages({
  ask: {
    /** Whether there is one, and how far the player is with it. */
    11141: {},
    /** Its questions. */
    11142: {},
  },
  do: {
    /**
     * All answers: `option_id` is the question's id and `type` its `specific_type`; `option` holds the typed text, or the ids
     * of the chosen options joined by commas.
     */
    11143: { list: [{ option_id: 'int32', type: 'int8', option: 'string' }] },
  },
  take: {
    /** The reward for having answered. */
    11144: {},
  },
  recv: {
    /** Also comes when one begins or ends. `open` 1 while there is one; `status` as in `ESurveyStatus`. No times are read here. */
    11141: { open: 'int8', start_time: 'int32', end_time: 'int32', status: 'int8' },
    /** Of the questionnaire itself the client shows the rewards alone. */
    11142: {
      id: 'int32',
      title: 'string',
      memo: 'string',
      start_time: 'int32',
      end_time: 'int32',
      rewards: [{ base_id: 'int32', bind: 'int8', num: 'int16' }],
      /** The questions, in the order in which they are asked. */
      answer_list: [
        {
          id: 'int16',
          title: 'string',
          /** Not read, nor are `jump`, `topic` and `option_list`. */
          sort: 'int16',
          /** As in `ETopicType`, and for choices as in `ESpecificType`. */
          topic_type: 'int16',
          specific_type: 'int16',
          /** 1: has to be answered. */
          must: 'int8',
          /** The options of a choice by id: `{1,First},{2,Second}`. */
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
