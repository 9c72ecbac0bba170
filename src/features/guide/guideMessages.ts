import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The guides that lead a new player on, the name that the role gets on the way, and its next levels. */
export const guideMessages = messages({
  ask: { 11201: {} },
  do: { 11202: { id: 'int32' }, 12071: { name: 'string', sex: 'int8' } },
  recv: {
    11201: { id: 'int32' },
    11202: { res: 'int8', msg: 'string', id: 'int32' },
    12071: { res: 'int8', msg: 'string' },
    12075: { old_lev: 'int16', new_lev: 'int16' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof guideMessages> {}
  interface RecvSchemas extends RecvOf<typeof guideMessages> {}
}
