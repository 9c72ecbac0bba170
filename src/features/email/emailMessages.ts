import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { exattrSchema } from '../../net/sharedSchemas';

export const mailSchema = {
  id: 'int64',
  status: 'uint8',
  attach_status: 'uint8',
  assets: [{ type: 'int32', val: 'int32' }],
  items: [{ base_id: 'int32', bind: 'uint8', quantity: 'int32', exattr: [exattrSchema] }],
  subject: 'string',
  content: 'string',
  send_time: 'int32',
  from_name: 'string',
} as const;

const idsSchema = [{ id: 'int64' }] as const;

/** Letters: the list and its changes, reading, deleting, and taking what lies in them. */
export const emailMessages = messages({
  ask: { 16000: {} },
  do: { 16001: { ids: idsSchema }, 16002: { ids: idsSchema }, 16004: { id: 'int64' }, 16007: {} },
  recv: {
    16000: { sign: 'uint8', mails: [mailSchema] },
    16001: { code: 'int32' },
    16002: { code: 'int32' },
    16003: { ids: idsSchema },
    16004: { code: 'int32' },
    16005: { id: 'int64' },
    16006: { ids: idsSchema },
    16007: { error_code: 'int32' },
    16099: { code: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof emailMessages> {}
  interface RecvSchemas extends RecvOf<typeof emailMessages> {}
}
