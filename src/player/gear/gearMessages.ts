import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
const raised = { ...answer, hero_id: 'int32' } as const;
const place = { hero_id: 'int32', pos: 'int32' } as const;
const piece = { hero_id: 'int32', item_id: 'int32' } as const;

/** What heroes put on and take off, and how it gets better: equipment, divine weapons, silk bags, seals. */
export const gearMessages = messages({
  ask: { 20033: { hero_id: 'int32' } },
  do: {
    20010: piece,
    20011: { hero_id: 'int32', eqm_id: 'int32' },
    20020: piece,
    20021: place,
    20022: place,
    20023: { list: [{ id: 'int32', num: 'int16' }] },
    20030: { ...place, item_id: 'int32' },
    20031: place,
    20032: { src_hero_id: 'int32', src_pos: 'int32', tar_hero_id: 'int32', tar_pos: 'int32' },
    20040: piece,
    20041: place,
    20042: place,
    20043: place,
    20044: { list: [{ id: 'int32', num: 'int16' }] },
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
