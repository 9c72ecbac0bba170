import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
const raised = { ...answer, hero_id: 'int32' } as const;
/** A place of a hero, counted from 1 for each kind of gear. */
const place = { hero_id: 'int32', pos: 'int32' } as const;
/** A piece of the bag, by its own id. */
const piece = { hero_id: 'int32', item_id: 'int32' } as const;

/**
 * What heroes put on and take off, and how it gets better: equipment, divine weapons, silk bags, seals. The hero as he is then
 * comes before the answer, in a 20002, and so does what has changed in the bag.
 */
export const gearMessages = messages({
  ask: {
    /** The silk bags that all other heroes wear, to take one of them. */
    20033: { hero_id: 'int32' },
  },
  do: {
    /** Puts on equipment, in place of what was there. */
    20010: piece,
    /** Takes it off. */
    20011: { hero_id: 'int32', eqm_id: 'int32' },
    /** Gives a hero a divine weapon. */
    20020: piece,
    /** Takes it from him. */
    20021: place,
    /** Raises it by a level. */
    20022: place,
    /** Takes divine weapons of the bag apart. */
    20023: { list: [{ id: 'int32', num: 'int16' }] },
    /** Puts a silk bag into a place. */
    20030: { ...place, item_id: 'int32' },
    /** Moves one from another hero (`src_…`) to this one (`tar_…`). */
    20032: { src_hero_id: 'int32', src_pos: 'int32', tar_hero_id: 'int32', tar_pos: 'int32' },
    /** Puts on a seal: what it is tells its place. */
    20040: piece,
    /** Takes it off. */
    20041: place,
    /** Strengthens it by a level. */
    20042: place,
    /** Refines it by a level. */
    20043: place,
    /** Takes seals of the bag apart. */
    20044: { list: [{ id: 'int32', num: 'int16' }] },
  },
  take: {
    /** Takes a silk bag out of its place. */
    20031: place,
  },
  recv: {
    20010: answer,
    20011: answer,
    20020: answer,
    20021: answer,
    20022: raised,
    20023: answer,
    20030: answer,
    20031: answer,
    20032: answer,
    20033: { list: [{ pos: 'int32', base_id: 'int32', hero_id: 'int32', hero_name: 'string' }] },
    20040: answer,
    20041: answer,
    20042: raised,
    20043: raised,
    20044: answer,
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof gearMessages> {}
  interface RecvSchemas extends RecvOf<typeof gearMessages> {}
}
