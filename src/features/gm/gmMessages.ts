import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Operator commands. */
export const gmMessages = messages({ do: { 10110: { cmd: 'string' } }, recv: { 10110: { msg: 'string' } } });

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof gmMessages> {}
  interface RecvSchemas extends RecvOf<typeof gmMessages> {}
}
