import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema } from '../../net/sharedSchemas';

export const memberSchema = {
  role_id: 'int64',
  name: 'string',
  lev: 'uint16',
  vip: 'uint8',
  looks: [lookSchema],
  /** As in `Positions`. */
  post: 'uint8',
  /** Contribution to the guild, in all and today. */
  value: 'uint32',
  daily_value: 'uint32',
  /** The level of his activity. */
  active_lev: 'uint8',
  /** 1 while he is in the game. */
  status: 'uint8',
  /** When he was last here, in Unix seconds. */
  last_login: 'int32',
} as const;

/** Somebody who wants to join. */
export const applicantSchema = {
  role_id: 'int64',
  name: 'string',
  lev: 'uint16',
  vip: 'uint8',
  looks: [lookSchema],
  /** 1 while he is in the game. */
  status: 'uint8',
} as const;

/** As those see a guild who are in none. */
export const listedGuildSchema = {
  guild_id: 'int64',
  name: 'string',
  lev: 'uint8',
  /** The manifesto. */
  board: 'string',
  leader_name: 'string',
  leader_id: 'int64',
  leader_lev: 'uint16',
  mem_num: 'uint8',
  max_mem_num: 'uint8',
  /** 1 when the player has applied already. */
  in_apply: 'uint8',
  /** Combat power of all members. */
  fc: 'uint32',
  /** The least level of a newcomer, and how he comes in, as in `EJoinType`. */
  join_lev: 'uint16',
  join_type: 'uint8',
  /** Which flag, from 1, and what is written on it: up to two letters. */
  flag_id: 'uint8',
  banner: 'string',
} as const;

const answer = { res: 'uint8', msg: 'string' } as const;

/** The guild: its members and posts, the daily fete, skills, activity, and help with fragments. */
export const guildMessages = messages({
  ask: {
    /** The player's own guild. */
    18000: {},
    /** Its members. */
    18001: {},
    /** All guilds that the player could join. */
    18006: {},
    /** Who wants to join the player's guild. */
    18014: {},
    /** The player's activity for the guild. */
    18025: {},
    /** The player's guild skills. */
    18030: {},
    /** How far today's fete is. */
    18035: {},
    /** Requests for fragments: the player's own, and those of others. */
    18040: {},
  },
  do: {
    /** Founds a guild; its price is the server's. `join_type` as in `EJoinType`; flag and banner as in the list of guilds. */
    18003: { name: 'string', board: 'string', join_type: 'uint8', need_lev: 'uint8', flag_id: 'uint8', banner: 'string' },
    /** Leaves the guild; with its leader the guild itself ends. */
    18005: {},
    /** Writes another manifesto. */
    18012: { content: 'string' },
    /** Says how newcomers get in, as in `EJoinType`, and from which level on. */
    18013: { type: 'uint8', lev: 'uint16' },
    /** Renames the guild, for gold. */
    18019: { name: 'string' },
    /** Tells everybody on the server that the guild looks for members: free once a day, then for gold. */
    18020: {},
    /** Hands the leadership over to a member. */
    18021: { role_id: 'int64' },
    /** Takes all skills of a career back for gold, and returns part of what they cost. */
    18032: { career: 'uint8' },
    /** Makes today's offering: 1 is the humblest, 3 the greatest. */
    18036: { type: 'uint8' },
    /** Asks the others for a kind of fragments; `pos` is one of the player's places for requests, from 1. */
    18041: { pos: 'uint8', base_id: 'uint32' },
    /** Calls for help in the guild's chat. */
    18046: {},
  },
  take: {
    /** Applies to a guild; one that takes everybody has the player at once. */
    18004: { id: 'int64' },
    /** Gives a member another post, as in `Positions`. */
    18008: { role_id: 'int64', post: 'uint8' },
    /** Sends a member away. */
    18009: { role_id: 'int64' },
    /** Answers somebody who wants to join: 1 takes him in, 0 refuses him. */
    18015: { role_id: 'int64', type: 'uint8' },
    /** Rises to the next activity level, whose reward comes with it. */
    18026: {},
    /** Raises a career's next skill: 1 to 4, as heroes have them. */
    18031: { career: 'uint8' },
    /** Opens a box of the fete, told by the progress that it asks for. */
    18037: { num: 'uint32' },
    /** Gives a fragment to the request that stands in a member's place `pos`: some a day are free, further ones cost gold. */
    18042: { id: 'int64', pos: 'uint8' },
    /** Takes the fragments that others have given for one of the player's own requests. */
    18043: { pos: 'uint8' },
    /** Opens the last box, once all of the player's requests are full and collected. */
    18044: {},
  },
  agreeWith1: 'all',
  recv: {
    /** Also comes when members have come, left or got another post. All of it is 0 and empty for who is in no guild. */
    18000: {
      /** The player's own, as in `Positions`. */
      post: 'uint8',
      name: 'string',
      leader_name: 'string',
      lev: 'uint8',
      /** Gained since the last level. */
      exp: 'uint32',
      mem_num: 'uint8',
      max_mem_num: 'uint8',
      /** The manifesto. */
      board: 'string',
      /** From 1. */
      flag_id: 'uint8',
      /** Combat power of all members. */
      fc: 'uint32',
      /** As in `EJoinType`. */
      join_type: 'uint8',
      join_lev: 'uint16',
      /** Today's calls for new members; the first one is free. */
      recruit_count: 'uint8',
    },
    18001: { members: [memberSchema] },
    /** What follows a success is the role's new guild, among the role's attributes. */
    18003: answer,
    18004: answer,
    18005: answer,
    18006: { guild_list: [listedGuildSchema] },
    18008: answer,
    18009: answer,
    /** Some members have come or changed (`flag` 1), or left (2). */
    18010: { flag: 'uint8', members: [memberSchema] },
    /** `content` is the new manifesto. */
    18012: { ...answer, content: 'string' },
    /** What holds from now on; 18099 tells why something was refused. */
    18013: { res: 'uint8', type: 'uint8', lev: 'uint16' },
    /** Also comes to officers when somebody applies; empty for plain members. */
    18014: { list: [applicantSchema] },
    18015: answer,
    18019: answer,
    18020: answer,
    18021: answer,
    /** Somebody has called for new members; `count` as `recruit_count` in 18000. */
    18022: { count: 'uint8' },
    /** The player has done something that counts for his activity, and so much. */
    18024: { add_exp: 'uint16' },
    /** Also comes after every deed that counts. */
    18025: {
      lev: 'uint8',
      /** Gained towards the next level; then today's gain and the week's. */
      exp: 'uint32',
      daily_exp: 'uint32',
      week_exp: 'uint32',
      /** Kinds of deeds by their rows in `guild_active_data`, and how often each has counted today. */
      events: [{ type: 'uint8', count: 'uint8' }],
    },
    18026: answer,
    /** The guild has gained experience: its level, and what it has since then. */
    18027: { lev: 'uint8', exp: 'uint32' },
    /** Skills by career (1 to 4) and position (1 to 6); those that are missing have level 0. Each reset makes the next dearer. */
    18030: { list: [{ career: 'uint8', pos_lev_list: [{ pos: 'uint8', lev: 'uint8' }] }], reset_count: 'uint16' },
    18031: answer,
    18032: answer,
    /** Also comes when a day begins. */
    18035: {
      /** What the player has offered today, from 1; 0 while he hasn't. */
      fate_type: 'uint8',
      /** Today's progress of all members together. */
      fate_num: 'uint32',
      /** Boxes that the player has opened today, by the progress that they ask for. */
      raward_list: [{ num: 'uint32' }],
    },
    18036: answer,
    18037: answer,
    /** Also comes when somebody has given the player something, and when a day begins. */
    18040: {
      /** Free aids that the player has given today, and how many there are. */
      count: 'uint8',
      max_count: 'uint8',
      /** The same of those for gold. */
      vip_count: 'uint8',
      max_vip_count: 'uint8',
      /** Open requests of others: who asks (`id`), in which of his places, and how much of it has come. */
      list: [{ id: 'int64', pos: 'uint8', base_id: 'uint32', name: 'string', be_count: 'uint8', max_count: 'uint8' }],
      /** The player's own of today; `reward_count` of what has come he has collected. */
      my_list: [{ pos: 'uint8', base_id: 'uint32', be_count: 'uint8', max_count: 'uint8', reward_count: 'uint8' }],
      /** 1 once the last box was opened. */
      is_final_reward: 'uint8',
    },
    18041: { ...answer, pos: 'uint8', base_id: 'uint32' },
    /** `be_count` is what the request has got by now. */
    18042: { ...answer, id: 'int64', pos: 'uint8', be_count: 'uint8' },
    18043: { ...answer, pos: 'uint8' },
    18044: answer,
    /** Another member has begun to ask for something. */
    18045: {},
    /** What the player is told, whether or not his call went out. */
    18046: { msg: 'string' },
    /** Something of the guild has ended or failed without an answer of its own: the player was sent away or refused, say. */
    18099: { msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof guildMessages> {}
  interface RecvSchemas extends RecvOf<typeof guildMessages> {}
}
