import { messages, type RecvOf, type SendOf } from '../../net/schema';

const reply = { res: 'uint8', msg: 'string' } as const;

/** The general's office: summoning by kingdom, and exchanging a hero for another. */
export const officeMessages = messages({
  ask: {
    /** Which exchange the player hasn't decided on yet. */
    30302: {},
  },
  do: {
    /** Summons somebody of a kingdom (1 to 4). What comes is told before the answer. */
    30301: { realm_id: 'uint8' },
    /** Pays for an exchange of this hero: the server proposes another one, whom the player takes or not. */
    30303: { id: 'int32' },
    /** Takes him: the hero with this id becomes the proposed one, which a 20002 tells before the answer. */
    30304: { id: 'int32' },
    /** Keeps the old one. */
    30305: { id: 'int32' },
  },
  recv: {
    30301: reply,
    /** The player's hero, and who is proposed for him; nobody when nothing is open. */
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
