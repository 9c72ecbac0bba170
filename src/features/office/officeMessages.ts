import { messages, type RecvOf, type SendOf } from '../../net/schema';

const reply = { res: 'uint8', msg: 'string' } as const;

/** The general's office: summoning by kingdom, and exchanging a hero for another. */
export const officeMessages = messages({
  do: { 30301: { realm_id: 'uint8' }, 30302: {}, 30303: { id: 'int32' }, 30304: { id: 'int32' }, 30305: { id: 'int32' } },
  recv: {
    30301: reply,
    30302: { ...reply, change_list: [{ id: 'int32', base_id: 'int32' }] },
    30303: { ...reply, id: 'int32', base_id: 'int32' },
    30304: { ...reply, id: 'int32' },
    30305: { ...reply, id: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof officeMessages> {}
  interface RecvSchemas extends RecvOf<typeof officeMessages> {}
}
