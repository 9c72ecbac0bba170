import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

export const memberSchema = {
  role_id: 'int64',
  name: 'string',
  lev: 'uint16',
  vip: 'uint8',
  looks: [lookSchema],
  post: 'uint8',
  value: 'uint32',
  daily_value: 'uint32',
  active_lev: 'uint8',
  status: 'uint8',
  last_login: 'int32',
} as const;

/** Somebody who wants to join. */
export const applicantSchema = {
  role_id: 'int64',
  name: 'string',
  lev: 'uint16',
  vip: 'uint8',
  looks: [lookSchema],
  status: 'uint8',
} as const;

/** As those see a guild who are in none. */
export const listedGuildSchema = {
  guild_id: 'int64',
  name: 'string',
  lev: 'uint8',
  board: 'string',
  leader_name: 'string',
  leader_id: 'int64',
  leader_lev: 'uint16',
  mem_num: 'uint8',
  max_mem_num: 'uint8',
  in_apply: 'uint8',
  fc: 'uint32',
  join_lev: 'uint16',
  join_type: 'uint8',
  flag_id: 'uint8',
  banner: 'string',
} as const;

const answer = { res: 'uint8', msg: 'string' } as const;

/** The guild: its members and posts, the daily fete, skills, activity, and help with fragments. */
export const guildMessages = messages({
  ask: { 18000: {}, 18001: {}, 18006: {}, 18014: {}, 18025: {}, 18030: {}, 18035: {}, 18040: {} },
  do: {
    18003: { name: 'string', board: 'string', join_type: 'uint8', need_lev: 'uint8', flag_id: 'uint8', banner: 'string' },
    18004: { id: 'int64' },
    18005: {},
    18008: { role_id: 'int64', post: 'uint8' },
    18009: { role_id: 'int64' },
    18012: { content: 'string' },
    18013: { type: 'uint8', lev: 'uint16' },
    18015: { role_id: 'int64', type: 'uint8' },
    18019: { name: 'string' },
    18020: {},
    18021: { role_id: 'int64' },
    18026: {},
    18031: { career: 'uint8' },
    18032: { career: 'uint8' },
    18036: { type: 'uint8' },
    18037: { num: 'uint32' },
    18041: { pos: 'uint8', base_id: 'uint32' },
    18042: { id: 'int64', pos: 'uint8' },
    18043: { pos: 'uint8' },
    18044: {},
    18046: {},
  },
  agreeWith1: 'all',
  recv: {
    18000: {
      post: 'uint8',
      name: 'string',
      leader_name: 'string',
      lev: 'uint8',
      exp: 'uint32',
      mem_num: 'uint8',
      max_mem_num: 'uint8',
      board: 'string',
      flag_id: 'uint8',
      fc: 'uint32',
      join_type: 'uint8',
      join_lev: 'uint16',
      recruit_count: 'uint8',
    },
    18001: { members: [memberSchema] },
    18003: answer,
    18004: answer,
    18005: answer,
    18006: { guild_list: [listedGuildSchema] },
    18008: answer,
    18009: answer,
    18010: { flag: 'uint8', members: [memberSchema] },
    18012: { ...answer, content: 'string' },
    18013: { res: 'uint8', type: 'uint8', lev: 'uint16' },
    18014: { list: [applicantSchema] },
    18015: answer,
    18019: answer,
    18020: answer,
    18021: answer,
    18022: { count: 'uint8' },
    18024: { add_exp: 'uint16' },
    18025: { lev: 'uint8', exp: 'uint32', daily_exp: 'uint32', week_exp: 'uint32', events: [{ type: 'uint8', count: 'uint8' }] },
    18026: answer,
    18027: { lev: 'uint8', exp: 'uint32' },
    18030: { list: [{ career: 'uint8', pos_lev_list: [{ pos: 'uint8', lev: 'uint8' }] }], reset_count: 'uint16' },
    18031: answer,
    18032: answer,
    18035: { fate_type: 'uint8', fate_num: 'uint32', raward_list: [{ num: 'uint32' }] },
    18036: answer,
    18037: answer,
    18040: {
      count: 'uint8',
      max_count: 'uint8',
      vip_count: 'uint8',
      max_vip_count: 'uint8',
      list: [{ id: 'int64', pos: 'uint8', base_id: 'uint32', name: 'string', be_count: 'uint8', max_count: 'uint8' }],
      my_list: [{ pos: 'uint8', base_id: 'uint32', be_count: 'uint8', max_count: 'uint8', reward_count: 'uint8' }],
      is_final_reward: 'uint8',
    },
    18041: { ...answer, pos: 'uint8', base_id: 'uint32' },
    18042: { ...answer, id: 'int64', pos: 'uint8', be_count: 'uint8' },
    18043: { ...answer, pos: 'uint8' },
    18044: answer,
    18045: {},
    18046: { msg: 'string' },
    18099: { msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof guildMessages> {}
  interface RecvSchemas extends RecvOf<typeof guildMessages> {}
}
