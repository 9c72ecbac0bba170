import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The guides that lead a new player on, the name that the role gets on the way, and its next levels. */
export const guideMessages = messages({
  ask: {
    /** The guide that is due. */
    11201: {},
  },
  do: {
    /** A guide has come so far that it needn't be shown again. */
    11202: { id: 'int32' },
    /** The player names the role for the first time; `sex` 1 is a man, 0 a woman. The name comes before the answer, in a 12002. */
    12071: { name: 'string', sex: 'int8' },
  },
  recv: {
    /** As in the table of guides, 0 for none. Also comes as soon as the next one is due. */
    11201: { id: 'int32' },
    11202: { res: 'int8', msg: 'string', id: 'int32' },
    12071: { res: 'int8', msg: 'string' },
    /** The role has risen: the client tells the player what that brings. The server gives the gold that `exp_data` has for it. */
    12075: { old_lev: 'int16', new_lev: 'int16' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof guideMessages> {}
  interface RecvSchemas extends RecvOf<typeof guideMessages> {}
}
