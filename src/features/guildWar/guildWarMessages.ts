import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema, lookSchema } from '../../net/sharedSchemas';

/** A hero by his id, and where he stands: from 1 to 6. */
const placeSchema = { id: 'int32', pos: 'uint8' } as const;

/** One of the two guilds that meet. */
const matchedGuildSchema = {
  /** What its leader calls to the rivals. */
  board: 'string',
  guild_id: 'int64',
  guild_lev: 'uint8',
  guild_name: 'string',
  mem_num: 'uint8',
  /** Combat power of all members. */
  guild_fc: 'uint32',
  leader_name: 'string',
} as const;

/** A team that stands on a road. */
export const fieldedTeamSchema = {
  name: 'string',
  role_id: 'int64',
  /** Which of his teams, as in `EGuildWarTeamType`. */
  type: 'uint8',
  fc: 'uint32',
  lev: 'uint16',
  /** The server he comes from. */
  zone_id: 'int32',
  looks: [lookSchema],
  hero_list: [heroSchema],
  pos_list: [placeSchema],
} as const;

/** Somebody in a fight of the war. */
export const fighterSchema = {
  role_id: 'int64',
  /** The server he comes from. */
  zone_id: 'int32',
  name: 'string',
  lev: 'uint16',
  /** 1 he has won, -1 he has lost, 0 before the end. */
  result: 'int8',
  fc: 'uint32',
  hero_list: [heroSchema],
  looks: [lookSchema],
  pos_list: [placeSchema],
  guild_id: 'int64',
} as const;

/** `record_id` asks for the fight itself (18118). */
const fightSchema = { record_id: 'int64', role_list: [fighterSchema] } as const;
/** How a guild stands on a road: teams left and sent there; `result` 1 won, -1 lost, 0 still fought for. */
const roadSchema = { left_num: 'uint8', line_id: 'uint8', result: 'int8', total_num: 'uint8' } as const;
const frontSchema = { guild_id: 'int64', win_line_num: 'uint8', line_list: [roadSchema] } as const;

/** A place in the bracket, and the guild that has reached it: one that wins stands in it once for each stage. */
const peakGuildSchema = {
  /** In the first stage 1 or 2: the two guilds of a quarter. */
  group: 'uint8',
  guild_id: 'int64',
  guild_name: 'string',
  /** Of this stage: 1 won, -1 lost, 0 not fought yet. */
  result: 'int8',
  /** 1 the eight, 2 the four, 3 the last two. */
  stage: 'uint8',
  /** The quarter of the bracket, 1 to 4. */
  zone: 'uint8',
  /** The guild's server. */
  zone_id: 'int32',
} as const;

/** While a box is closed, all but its `id` is 0 and empty; then it tells what lay in it, and who has opened it. */
const boxSchema = { item_id: 'int32', item_num: 'int32', id: 'uint8', role_id: 'int64', role_name: 'string' } as const;

const reply = { res: 'uint8', msg: 'string' } as const;

/**
 * The guild war: its phases, teams on the roads, fights and boxes, and the peak war with its champion.
 * Roads (`line_id`) are 1 left, 2 in the middle, 3 right.
 */
export const guildWarMessages = messages({
  ask: {
    /** How far today's war is. */
    18101: {},
    /** The two guilds that meet. */
    18102: {},
    /** All teams of the player's guild, road by road, in the order in which they will fight. */
    18103: {},
    /** The fights on a road. */
    18104: { line_id: 'uint8' },
    /** How both guilds stand on the roads, from the battle on. */
    18105: {},
    /** The week's bracket of the strongest guilds, and its champion. */
    18106: {},
    /** How many teams of the player's guild stand on each road before the battle. */
    18107: {},
    /** The teams that the player has saved. */
    18110: {},
    /** The boxes after a war. */
    18115: {},
    /** Whether the player can worship the champion. */
    18120: {},
  },
  do: {
    /** Saves the player's teams and sends them to their roads: `type` as in `EGuildWarTeamType`, places from 1 to 6. */
    18111: { list: [{ type: 'int8', pos_list: [{ pos: 'int8', id: 'int32' }], line_id: 'uint8' }] },
    /** Opens one of the boxes that all who took part share; each of them opens one. */
    18116: { id: 'int8' },
    /** Watches a fight, by its `record_id`: it comes as a 14002, after the answer. */
    18118: { id: 'int64' },
    /** Changes what the player's guild calls to its rivals. */
    18121: { board: 'string' },
  },
  take: {
    /** Worships the champion, once a day. */
    18119: {},
    /** Moves a team to another road: everybody his own while teams are placed, then the leader all of them. */
    18112: { role_id: 'int64', type: 'uint8', old_line_id: 'uint8', new_line_id: 'uint16' },
  },
  recv: {
    /** Also comes when a phase begins. */
    18101: {
      /** As in `EGuildWarType`. */
      status: 'uint8',
      /** Of this phase, in Unix seconds. */
      start_time: 'int32',
      end_time: 'int32',
      /** 1 when guilds of all servers meet: then everybody has two teams. */
      is_cls: 'uint8',
      /** Of the peak war, as in its bracket; 0 in any other war. */
      stage: 'uint8',
      /** 0 when the player's guild takes no part. */
      is_join: 'uint8',
    },
    /** The player's guild alone when nobody has come to meet it. */
    18102: { list: [matchedGuildSchema] },
    18103: { line_list: [{ line_id: 'uint8', field_list: [fieldedTeamSchema] }] },
    18104: {
      line_id: 'uint8',
      /** Counts and `result` as in 18105. */
      guild_list: [{ guild_id: 'int64', guild_name: 'string', left_num: 'uint8', total_num: 'uint8', result: 'int8' }],
      /** What is fought right now, who comes next, and what is over. */
      fight_list: [fightSchema],
      wait_list: [{ role_list: [fighterSchema] }],
      his_list: [fightSchema],
    },
    /** Also comes when a fight has been decided. */
    18105: { list: [frontSchema] },
    18106: {
      list: [peakGuildSchema],
      /** The champion's server; all that follows is 0 and empty before the last fight. */
      champion_zone_id: 'int32',
      champion_guild_id: 'int64',
      champion_guild_name: 'string',
      champion_leader_name: 'string',
      champion_leader_looks: [lookSchema],
      /** How often players have worshipped it. */
      worship_times: 'uint32',
    },
    18107: { line_list: [{ line_id: 'uint8', total_num: 'uint8' }] },
    /** `type` as in `EGuildWarTeamType`; `line_id` 0 before a road was chosen. */
    18110: { list: [{ type: 'uint8', line_id: 'uint8', pos_list: [placeSchema] }] },
    18111: reply,
    18112: reply,
    18115: {
      /** As in `EBoxType`. */
      type: 'uint8',
      /** 1 while the player may open one. */
      is_reward: 'uint8',
      list: [boxSchema],
    },
    /** The box as it is now. */
    18116: { ...reply, id: 'uint8', item_id: 'int32', item_num: 'int32', role_id: 'int64', role_name: 'string' },
    18118: reply,
    18119: reply,
    /** As in `EWorship`, and how often players have worshipped the champion. Also comes when there is a new one, and each day. */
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
