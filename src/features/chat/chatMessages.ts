import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** What players and the server say. */
export const chatMessages = messages({
  send: {},
  recv: { 10410: { type: 'uint8', msg: 'string', limit: [{ type: 'uint8', value: 'uint32' }] } },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof chatMessages> {}
  interface RecvSchemas extends RecvOf<typeof chatMessages> {}
}
