import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Operator commands. */
export const gmMessages = messages({
  take: {
    /** A command as it was typed. The server decides who may give it and what it means; the client shows no answer. */
    10110: { cmd: 'string' },
  },
  recv: { 10110: { msg: 'string' } },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof gmMessages> {}
  interface RecvSchemas extends RecvOf<typeof gmMessages> {}
}
