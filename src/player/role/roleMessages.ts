import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema, lookSchema } from '../sharedSchemas';

/** The player's role and its changes, the state of the world, other players' profiles, renames. */
export const roleMessages = messages({
  send: {
    12064: { role_id: 'int64' },
    12066: {},
    12072: { name: 'string' },
  },
  recv: {
    12001: { attrs: [{ key: 'int16', val: 'uint32' }] },
    12002: { attrs: [{ key: 'int16', val: 'string' }] },
    12003: { attrs: [{ key: 'int16', val: 'int64' }] },
    12010: {},
    12011: {
      rid: 'int64', name: 'string', zone_aid: 'int32', zone_id: 'int32', reg_pf: 'string', career: 'int8', realm: 'int8',
      lev: 'int16', sex: 'int8', map_id: 'int64', map_base_id: 'int32', xpos: 'int32', ypos: 'int32', gold: 'uint32',
      gold_bind: 'uint32', coin: 'uint32', coin_bind: 'uint32', charge: 'uint32', money: 'uint32', exp: 'int64', exp_max: 'int64',
      vip_lev: 'int8', vip_exp: 'uint32', guild_name: 'string', guild_id: 'int64', guild_job: 'int16', guild_iden_name: 'string',
      every_day_charge: 'uint32', energy: 'uint32', hero_soul: 'uint32', prestige: 'uint32', exploit: 'uint32', explore: 'uint32',
      contribution: 'uint32', hero_exp: 'uint32', travel: 'uint32', artifact_soul: 'uint32', strategy: 'uint32', jade: 'uint32',
      call_score: 'uint32', call_score_max: 'uint32', fc: 'uint32', looks: [lookSchema], rename_cnt: 'uint16', province: 'string',
      city: 'string', secret: 'uint32', devote_score: 'uint32', zl_score: 'uint32', ware_soul: 'uint32', ancient_iron: 'uint32',
      knife_stone: 'uint32', zone_name: 'string', account: 'string',
    },
    12064: {
      rid: 'int64', zone_id: 'int32', name: 'string', sex: 'int8', classes: 'int8', platform: 'string', lev: 'int16',
      fc: 'uint32', guild_name: 'string', vip: 'int16', hero_list: [heroSchema], looks: [lookSchema],
      pos_list: [{ pos: 'int8', id: 'int32' }], guild_skill_list: [{ career: 'int8', lev: 'int16' }],
      ga_list: [{ base_id: 'int32', lev: 'int16', star: 'int8' }],
    },
    12067: { world_lv: 'int16', kfwarlords_status: 'int8', kfrank_status: 'int8' },
    12072: { res: 'int8', msg: 'string' },
    12096: { msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof roleMessages> {}
  interface RecvSchemas extends RecvOf<typeof roleMessages> {}
}
