import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { briefHeroSchema } from '../../net/sharedSchemas';

const placeSchema = { pos: 'int8', id: 'int32' } as const;

/** A hero that somebody lends. */
export const assistSchema = { role_id: 'int64', role_name: 'string', ...briefHeroSchema } as const;

export type LentHero = Payload<typeof assistSchema>;

/** Teams are asked for, and saved. */
export const formationMessages = messages({
  ask: { 14012: { type: 'uint8', sign: 'uint8' } },
  do: { 14010: { type: 'uint8', sign: 'uint8', list: [placeSchema] } },
  recv: {
    14010: { res: 'int8', msg: 'string', sign: 'uint8' },
    14012: {
      type: 'uint8',
      sign: 'uint8',
      pos_list: [placeSchema],
      assist_list: [assistSchema],
      hp_list: [{ rid: 'int64', id: 'int32', hp: 'uint32' }],
    },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof formationMessages> {}
  interface RecvSchemas extends RecvOf<typeof formationMessages> {}
}
