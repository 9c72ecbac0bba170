import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema, woundedHeroSchema } from '../../net/sharedSchemas';

/** How often a blessing lies on the next fight: 20001 attack, 20101 defence, 20201 life. */
const blessingSchema = { id: 'int32', num: 'uint8' } as const;

/** The expedition: fifteen ships a day, from 1 on, chests behind every third, and prayers for wounded heroes. */
export const expeditionMessages = messages({
  ask: {
    /** How the day stands. */
    11041: {},
    /** For which heroes can the player pray so (`EPrayer`): the dead ones, or the wounded ones. */
    11046: { type: 'uint8' },
  },
  do: {
    /** Chooses the day's difficulty, from 1 to 3. */
    11042: { diff: 'int8' },
    /**
     * Attacks the next ship with the saved team. A friend's hero may help: his owner, and his place in the team from 1;
     * zeros for nobody. The fight itself follows the answer as a 14002.
     */
    11043: { assist_role_id: 'int64', assist_pos: 'int8', id: 'int8' },
    /** Prays for a blessing, for incense: the server draws one, and tells all that lie on the next fight in an 11045. */
    11048: {},
  },
  take: {
    /** Opens the chest behind this ship. */
    11044: { id: 'int8' },
    /** Prays for a hero (`EPrayer`), for incense. What is left of it comes in an 11045. */
    11047: { type: 'uint8', id: 'int32' },
  },
  recv: {
    /** Also comes when a new day begins. */
    11041: {
      /** The ship to be attacked next; after all of them still the last one. */
      cur_id: 'int8',
      /** The day's difficulty, 0 until it was chosen. */
      cur_diff: 'int8',
      /** Ships whose chests have been opened. */
      reward_guard_ids: [{ id: 'int8' }],
      /** Difficulties that were ever sailed to the end: each opens the next one. */
      pass_diff_list: [{ diff: 'int8' }],
      /** Not read: the `hp_list` of 14012 tells who of the player's heroes isn't whole. */
      self_hero_list: [{ rid: 'int64', id: 'int32', hp: 'uint32' }],
      /** Who holds the ships; nobody until the difficulty was chosen. */
      guard_list: [
        {
          id: 'int8',
          diff: 'int8',
          /** 1 once the ship burns. */
          is_fin: 'int8',
          role_id: 'int64',
          role_name: 'string',
          role_fc: 'uint32',
          role_lev: 'int16',
          role_looks: [lookSchema],
          enemy_hero_list: [woundedHeroSchema],
        },
      ],
      bless_buffs: [blessingSchema],
      /** What prayers are paid with: one for each ship that burns. */
      incense: 'uint8',
      /** 1 while ships bring twice the merits. */
      is_activity_open: 'uint8',
    },
    11042: { res: 'uint8', msg: 'string' },
    11043: { res: 'uint8', msg: 'string', is_win: 'uint8', id: 'int8' },
    11044: { res: 'uint8', msg: 'string', id: 'int8' },
    /** Comes after each prayer. */
    11045: { bless_buffs: [blessingSchema], incense: 'uint8' },
    11046: { type: 'uint8', hero_list: [woundedHeroSchema] },
    11047: { res: 'uint8', msg: 'string', type: 'uint8', id: 'int32' },
    /** `buff_id` is the blessing that was drawn. */
    11048: { res: 'uint8', msg: 'string', buff_id: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof expeditionMessages> {}
  interface RecvSchemas extends RecvOf<typeof expeditionMessages> {}
}
