import { messages, type RecvOf, type SendOf } from '../../../net/schema';
import { lookSchema } from '../../../net/sharedSchemas';

const answer = { res: 'uint8', msg: 'string' } as const;

/** The guild's dungeon: its bosses, and what the player may still do to them today. */
export const guildDungeonMessages = messages({
  ask: {
    /** How far the guild has come. */
    18050: {},
    /** The boss of a chapter, and who has hurt it most. */
    18051: { id: 'uint32' },
    /** What the player has left today, and what strengthens all members. */
    18052: {},
  },
  do: {
    /** Fights the boss of a chapter. */
    18053: { id: 'uint32' },
    /** Takes as much from the boss of a chapter as the last fight did, without a fight. Answered with 18052. */
    18054: { id: 'uint32' },
    /** Pays for more attack for all members. */
    18055: {},
    /** Calls all members to the dungeon. */
    18056: {},
    /** Buys one more attempt; `type` comes back and tells the client what it is for: 0 nothing yet, 1 a fight, 2 a sweep. */
    18057: { type: 'uint8' },
  },
  agreeWith1: 'all',
  recv: {
    /** Also comes to all members when a boss falls. Chapters above `cur_id` are locked; `is_fin` is 1 where it has. */
    18050: { cur_id: 'uint16', list: [{ id: 'uint16', is_fin: 'uint8' }] },
    /** Also comes whenever the boss that the player has asked for last loses life. */
    18051: {
      id: 'uint32',
      /** 1 when it has fallen. */
      is_fin: 'uint8',
      hp: 'int64',
      hp_max: 'int64',
      /** Whoever has hurt it most comes first. */
      rank_list: [
        {
          role_id: 'int64',
          role_name: 'string',
          role_lev: 'uint16',
          role_vip: 'uint8',
          role_looks: [lookSchema],
          total_hurt: 'int64',
        },
      ],
    },
    /** Also comes after every fight and sweep, and on a new day. */
    18052: {
      /** Today's attempts with those bought, how many are used, and how many were bought. */
      max_count: 'uint8',
      fight_count: 'uint8',
      buy_count: 'uint8',
      /** What a sweep takes from a boss; 0 before the first fight. */
      max_hurt: 'int64',
      /** How often members have paid for more attack, and when that ends, in Unix seconds. */
      gw_count: 'uint8',
      gw_end_time: 'int32',
      /** From when on members can be called again, in Unix seconds. */
      next_mass_time: 'int32',
    },
    /** What the fight took from the boss; the fight itself follows (14002). 18099 tells why it was refused. */
    18053: { res: 'uint8', hurt: 'int64' },
    18055: answer,
    18056: answer,
    18057: { ...answer, type: 'uint8' },
    /** A member has paid for more attack: fields as in 18052, and 0 where nothing has changed. */
    18058: { gw_end_time: 'int32', gw_count: 'uint8' },
    /** A member has called all others: as in 18052. */
    18059: { next_mass_time: 'int32' },
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof guildDungeonMessages> {}
  interface RecvSchemas extends RecvOf<typeof guildDungeonMessages> {}
}
