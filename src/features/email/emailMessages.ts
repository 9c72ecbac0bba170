import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { exattrSchema } from '../../net/sharedSchemas';

export const mailSchema = {
  id: 'int64',
  /** 1: read. */
  status: 'uint8',
  /** 1: what lay in it was taken. */
  attach_status: 'uint8',
  /** Money: the currency's id among the goods, and how much. */
  assets: [{ type: 'int32', val: 'int32' }],
  items: [{ base_id: 'int32', bind: 'uint8', quantity: 'int32', exattr: [exattrSchema] }],
  subject: 'string',
  /** May hold markup, such as `<font color=#b32a1e>…</font>`. */
  content: 'string',
  /** In Unix seconds; letters are kept for 15 days. */
  send_time: 'int32',
  from_name: 'string',
} as const;

const idsSchema = [{ id: 'int64' }] as const;

/** Letters: the list and its changes, reading, deleting, and taking what lies in them. */
export const emailMessages = messages({
  ask: {
    /** All letters. */
    16000: {},
  },
  take: {
    /** Deletes letters: 16003 says which are gone. */
    16001: { ids: idsSchema },
    /** The player has read them: 16006 confirms it. */
    16002: { ids: idsSchema },
    /** Takes what lies in a letter: 16005 confirms it. */
    16004: { id: 'int64' },
    /** Takes what lies in all letters; the client asks for them anew. */
    16007: {},
  },
  recv: {
    /** Also comes when letters have come: with `sign` 0 these are all, otherwise they follow those that are known. */
    16000: { sign: 'uint8', mails: [mailSchema] },
    // Nobody reads the codes of 16001, 16002 and 16004: what was refused is told by 16099.
    16001: { code: 'int32' },
    16002: { code: 'int32' },
    /** These letters are gone. */
    16003: { ids: idsSchema },
    16004: { code: 'int32' },
    /** What lay in this letter was taken; that makes it a read one. */
    16005: { id: 'int64' },
    /** These letters were read. */
    16006: { ids: idsSchema },
    /** 1: taken; otherwise the number of the error's text. */
    16007: { error_code: 'int32' },
    /** Something was refused: the number of the error's text. */
    16099: { code: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof emailMessages> {}
  interface RecvSchemas extends RecvOf<typeof emailMessages> {}
}
