import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';

const placeSchema = { pos: 'int8', id: 'int32' } as const;

/** A hero that somebody lends. */
export const assistSchema = {
  role_id: 'int64',
  role_name: 'string',
  id: 'int32',
  base_id: 'int32',
  realm: 'uint8',
  career: 'uint8',
  name: 'string',
  lev: 'int16',
  stage: 'uint8',
  star: 'uint8',
  fc: 'uint32',
} as const;

export type LentHero = Payload<typeof assistSchema>;

/** Teams are asked for, and saved. */
export const formationMessages = messages({
  send: { 14010: { type: 'uint8', sign: 'uint8', list: [placeSchema] }, 14012: { type: 'uint8', sign: 'uint8' } },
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
