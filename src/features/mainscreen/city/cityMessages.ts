import { messages, type RecvOf, type SendOf } from '../../../net/schema';

/** The daily gift for players who start the game from the app store. */
export const cityMessages = messages({
  take: {
    /** What the player does about it, as in `EWQSOperateType`; 1 only asks how it stands. */
    31005: { type: 'int8' },
  },
  recv: {
    /** `status` as in `EWQSAwardState`, also in a refusal. */
    31005: { res: 'int8', msg: 'string', status: 'int8' },
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof cityMessages> {}
  interface RecvSchemas extends RecvOf<typeof cityMessages> {}
}
