import { messages, type RecvOf, type SendOf } from './schema';

/** The connection's own messages: heartbeat, and the server's opening time. */
export const connectionMessages = messages({
  ask: { 10010: {}, 10012: {} },
  recv: { 10010: { now: 'int32' }, 10012: { now: 'int32', open_time: 'int32' } },
});

declare module './schema' {
  interface SendSchemas extends SendOf<typeof connectionMessages> {}
  interface RecvSchemas extends RecvOf<typeof connectionMessages> {}
}
