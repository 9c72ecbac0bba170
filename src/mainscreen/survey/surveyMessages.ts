import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Questionnaires that the server opens for a while. */
export const surveyMessages = messages({
  send: {
    11141: {},
  },
  recv: {
    11141: { open: 'int8', start_time: 'int32', end_time: 'int32', status: 'int8' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof surveyMessages> {}
  interface RecvSchemas extends RecvOf<typeof surveyMessages> {}
}
