import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema, lookSchema } from '../../net/sharedSchemas';

/** The player's role and its changes, the state of the world, other players' profiles, renames. */
export const roleMessages = messages({
  ask: {
    /** How another player looks to others: his heroes, his guild, his artifacts. */
    12064: { role_id: 'int64' },
  },
  do: {
    /** How the world stands; the answer is a 12067. */
    12066: {},
    /** Takes another name; the server knows what it costs. */
    12072: { name: 'string' },
  },
  agreeWith1: [12072],
  recv: {
    /** Some values of the role have changed; `key` as in `AttrNameConst`. Texts come with 12002, large numbers with 12003. */
    12001: { attrs: [{ key: 'int16', val: 'uint32' }] },
    /** See 12001. */
    12002: { attrs: [{ key: 'int16', val: 'string' }] },
    /** See 12001. */
    12003: { attrs: [{ key: 'int16', val: 'int64' }] },
    /** Changes nothing in this client. */
    12010: {},
    /** The whole role: with every answer to 10006 and 10007, before or behind it. Nothing asks for it. */
    12011: {
      rid: 'int64',
      name: 'string',
      zone_aid: 'int32',
      zone_id: 'int32',
      reg_pf: 'string',
      /** Not read; nor are `realm`, `sex`, the map and the place there, `gold_bind`, `coin_bind` and `guild_iden_name`. */
      career: 'int8',
      realm: 'int8',
      lev: 'int16',
      sex: 'int8',
      map_id: 'int64',
      map_base_id: 'int32',
      xpos: 'int32',
      ypos: 'int32',
      gold: 'uint32',
      gold_bind: 'uint32',
      coin: 'uint32',
      coin_bind: 'uint32',
      charge: 'uint32',
      /** Yuan that he has paid in all. */
      money: 'uint32',
      /** Of this level, and what the next one takes. */
      exp: 'int64',
      exp_max: 'int64',
      vip_lev: 'int8',
      vip_exp: 'uint32',
      /** Empty without a guild. */
      guild_name: 'string',
      guild_id: 'int64',
      guild_job: 'int16',
      guild_iden_name: 'string',
      /** Yuan that he has paid today; a new day begins with a 12001 that says 0. */
      every_day_charge: 'uint32',
      /** Friendship points. `CURRENCIES` names this and what else the player pays with. */
      energy: 'uint32',
      hero_soul: 'uint32',
      prestige: 'uint32',
      exploit: 'uint32',
      explore: 'uint32',
      contribution: 'uint32',
      hero_exp: 'uint32',
      travel: 'uint32',
      artifact_soul: 'uint32',
      strategy: 'uint32',
      jade: 'uint32',
      call_score: 'uint32',
      call_score_max: 'uint32',
      /** Combat power. */
      fc: 'uint32',
      /** Without a head the frame beside his name stays empty. */
      looks: [lookSchema],
      /** Names that he has chosen; with 0 the client asks for his first. */
      rename_cnt: 'uint16',
      province: 'string',
      city: 'string',
      secret: 'uint32',
      devote_score: 'uint32',
      zl_score: 'uint32',
      ware_soul: 'uint32',
      ancient_iron: 'uint32',
      knife_stone: 'uint32',
      zone_name: 'string',
      account: 'string',
    },
    12064: {
      rid: 'int64',
      zone_id: 'int32',
      name: 'string',
      sex: 'int8',
      classes: 'int8',
      platform: 'string',
      lev: 'int16',
      fc: 'uint32',
      guild_name: 'string',
      vip: 'int16',
      hero_list: [heroSchema],
      looks: [lookSchema],
      /** Where they stand, counted from 1. */
      pos_list: [{ pos: 'int8', id: 'int32' }],
      /** What his guild has taught each career. */
      guild_skill_list: [{ career: 'int8', lev: 'int16' }],
      /** Artifacts. */
      ga_list: [{ base_id: 'int32', lev: 'int16', star: 'int8' }],
    },
    /** The answer to 12066: the world's level, and 1 where this server takes part in the tournament and the rankings of all servers. */
    12067: { world_lv: 'int16', kfwarlords_status: 'int8', kfrank_status: 'int8' },
    12072: { res: 'int8', msg: 'string' },
    /** A text for the player. It may be all that answers a question, but not a deed: the client waits for its own answer. */
    12096: { msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof roleMessages> {}
  interface RecvSchemas extends RecvOf<typeof roleMessages> {}
}
