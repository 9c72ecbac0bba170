import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema, lookSchema } from '../../net/sharedSchemas';

const placeSchema = { id: 'int32', pos: 'uint8' } as const;

/** One of the two guilds that meet. */
const matchedGuildSchema = {
  board: 'string',
  guild_id: 'int64',
  guild_lev: 'uint8',
  guild_name: 'string',
  mem_num: 'uint8',
  guild_fc: 'uint32',
  leader_name: 'string',
} as const;

/** A team that stands on a road. */
export const fieldedTeamSchema = {
  name: 'string',
  role_id: 'int64',
  type: 'uint8',
  fc: 'uint32',
  lev: 'uint16',
  zone_id: 'int32',
  looks: [lookSchema],
  hero_list: [heroSchema],
  pos_list: [placeSchema],
} as const;

/** Somebody in a fight of the war. */
export const fighterSchema = {
  role_id: 'int64',
  zone_id: 'int32',
  name: 'string',
  lev: 'uint16',
  result: 'int8',
  fc: 'uint32',
  hero_list: [heroSchema],
  looks: [lookSchema],
  pos_list: [placeSchema],
  guild_id: 'int64',
} as const;

const fightSchema = { record_id: 'int64', role_list: [fighterSchema] } as const;
const roadSchema = { left_num: 'uint8', line_id: 'uint8', result: 'int8', total_num: 'uint8' } as const;
const frontSchema = { guild_id: 'int64', win_line_num: 'uint8', line_list: [roadSchema] } as const;

const peakGuildSchema = {
  group: 'uint8',
  guild_id: 'int64',
  guild_name: 'string',
  result: 'int8',
  stage: 'uint8',
  zone: 'uint8',
  zone_id: 'int32',
} as const;

const boxSchema = { item_id: 'int32', item_num: 'int32', id: 'uint8', role_id: 'int64', role_name: 'string' } as const;

const reply = { res: 'uint8', msg: 'string' } as const;

/** The guild war: its phases, teams on the roads, fights and boxes, and the peak war with its champion. */
export const guildWarMessages = messages({
  ask: {
    18101: {},
    18102: {},
    18103: {},
    18104: { line_id: 'uint8' },
    18105: {},
    18106: {},
    18107: {},
    18110: {},
    18115: {},
    18120: {},
  },
  do: {
    18111: { list: [{ type: 'int8', pos_list: [{ pos: 'int8', id: 'int32' }], line_id: 'uint8' }] },
    18112: { role_id: 'int64', type: 'uint8', old_line_id: 'uint8', new_line_id: 'uint16' },
    18116: { id: 'int8' },
    18118: { id: 'int64' },
    18119: {},
    18121: { board: 'string' },
  },
  recv: {
    18101: { status: 'uint8', start_time: 'int32', end_time: 'int32', is_cls: 'uint8', stage: 'uint8', is_join: 'uint8' },
    18102: { list: [matchedGuildSchema] },
    18103: { line_list: [{ line_id: 'uint8', field_list: [fieldedTeamSchema] }] },
    18104: {
      line_id: 'uint8',
      guild_list: [{ guild_id: 'int64', guild_name: 'string', left_num: 'uint8', total_num: 'uint8', result: 'int8' }],
      fight_list: [fightSchema],
      wait_list: [{ role_list: [fighterSchema] }],
      his_list: [fightSchema],
    },
    18105: { list: [frontSchema] },
    18106: {
      list: [peakGuildSchema],
      champion_zone_id: 'int32',
      champion_guild_id: 'int64',
      champion_guild_name: 'string',
      champion_leader_name: 'string',
      champion_leader_looks: [lookSchema],
      worship_times: 'uint32',
    },
    18107: { line_list: [{ line_id: 'uint8', total_num: 'uint8' }] },
    18110: { list: [{ type: 'uint8', line_id: 'uint8', pos_list: [placeSchema] }] },
    18111: reply,
    18112: reply,
    18115: { type: 'uint8', is_reward: 'uint8', list: [boxSchema] },
    18116: { ...reply, id: 'uint8', item_id: 'int32', item_num: 'int32', role_id: 'int64', role_name: 'string' },
    18118: reply,
    18119: reply,
    18120: { worship_status: 'uint8', worship_times: 'uint32' },
    18121: reply,
  },
});

export type MatchedGuild = Payload<typeof matchedGuildSchema>;
export type FieldedTeam = Payload<typeof fieldedTeamSchema>;
export type WarFighter = Payload<typeof fighterSchema>;
export type Front = Payload<typeof frontSchema>;
export type PeakGuild = Payload<typeof peakGuildSchema>;
export type WarBox = Payload<typeof boxSchema>;

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof guildWarMessages> {}
  interface RecvSchemas extends RecvOf<typeof guildWarMessages> {}
}
