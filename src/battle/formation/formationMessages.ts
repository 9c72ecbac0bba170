import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { briefHeroSchema } from '../../net/sharedSchemas';

/** `pos` is 1 to 3 in front, 4 to 6 behind; `id` is the hero's own. */
const placeSchema = { pos: 'int8', id: 'int32' } as const;

/** A hero that somebody lends. */
export const assistSchema = { role_id: 'int64', role_name: 'string', ...briefHeroSchema } as const;

export type LentHero = Payload<typeof assistSchema>;

/**
 * The player's teams: `type` is an `embattleType`, and `sign`, an `embattleSecType`, says what the player is about to do with it.
 * Most modes ask for their fight as soon as the team has been saved.
 */
export const formationMessages = messages({
  ask: {
    /** How a team stands. The main one is also asked for at the login. */
    14012: { type: 'uint8', sign: 'uint8' },
  },
  take: {
    /** Saves a team. Heroes whom others lend aren't in the list: they come with the request for the fight. */
    14010: { type: 'uint8', sign: 'uint8', list: [placeSchema] },
  },
  recv: {
    14010: { res: 'int8', msg: 'string', sign: 'uint8' },
    14012: {
      type: 'uint8',
      sign: 'uint8',
      pos_list: [placeSchema],
      /** Not read: 14020 tells who lends heroes. */
      assist_list: [assistSchema],
      /** The expedition's wounded, in ten-thousandths of their life, 0 for the fallen; `rid` is the owner's id. Others are well. */
      hp_list: [{ rid: 'int64', id: 'int32', hp: 'uint32' }],
    },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof formationMessages> {}
  interface RecvSchemas extends RecvOf<typeof formationMessages> {}
}
