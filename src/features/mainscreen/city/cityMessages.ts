import { messages, type RecvOf, type SendOf } from '../../../net/schema';

/** The daily gift for players who start the game from the app store. */
export const cityMessages = messages({
  do: { 31005: { type: 'int8' } },
  recv: { 31005: { res: 'int8', msg: 'string', status: 'int8' } },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof cityMessages> {}
  interface RecvSchemas extends RecvOf<typeof cityMessages> {}
}
