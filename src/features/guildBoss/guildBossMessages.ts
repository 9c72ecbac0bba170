import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema } from '../../net/sharedSchemas';

const answer = { res: 'uint8', msg: 'string' } as const;
/** Somebody (`name`) has tried to take points from somebody else (`name2`): `result` is 1 when he has won. */
const plunderSchema = { result: 'uint8', name: 'string', name2: 'string', score: 'int64' } as const;
const damageSchema = { name: 'string', damage: 'int64' } as const;

/**
 * The boss that comes every day: its phases, fights and rankings, and what players take from each other.
 * Points for blows are `boss_score`, those taken from others `snatch_score`; places (`nth`) count from 1, 0 is none.
 */
export const guildBossMessages = messages({
  ask: {
    /** Today's boss and phases, and what the player has used of them. */
    31201: {},
    /** The ranking of guilds. */
    31202: {},
    /** The ranking of players. */
    31203: {},
    /** Whose points the player could take: members of other guilds who stand near him. */
    31205: {},
    /** What decides over the rewards of guilds today. */
    31207: {},
    /** The player's own place, for the rewards of players. */
    31208: {},
    /** The latest attempts to take points. */
    31210: {},
    /** The latest blows against the boss. */
    31211: {},
    /** All that the player has taken and lost in the last days. */
    31213: {},
  },
  do: {
    /** Fights the boss. */
    31204: {},
    /** Fights another player for his points. */
    31206: { id: 'int64' },
  },
  recv: {
    /** Also comes when a phase begins or ends, and after each of the player's fights. All times are in Unix seconds. */
    31201: {
      /** What the boss looks like, by its row in `figure_data`. */
      figure_id: 'int32',
      /** While the boss can be fought, and while players can take points. */
      challenge_stime: 'int32',
      challenge_etime: 'int32',
      snatch_stime: 'int32',
      snatch_etime: 'int32',
      /** How often the player has done either today, and when he can again. */
      boss_times: 'uint8',
      snatch_times: 'uint8',
      next_boss_time: 'int32',
      next_snatch_time: 'int32',
    },
    /** `num` is how many members a guild has; the last two fields are the player's own guild, 0 and empty without one. */
    31202: {
      rank_list: [{ name: 'string', num: 'uint8', nth: 'uint16', score: 'int64' }],
      self_guild_nth: 'uint16',
      self_guild_score: 'int64',
      num: 'uint8',
      name: 'string',
    },
    31203: {
      rank_list: [{ name: 'string', nth: 'uint16', vip_lev: 'uint8', boss_score: 'int64', snatch_score: 'int64' }],
      self_nth: 'uint16',
      self_boss_score: 'int64',
      self_snatch_score: 'int64',
    },
    /** What the fight took from the boss, and the points for it; the fight itself follows (14002). */
    31204: { ...answer, damage: 'int64', get_boss_score: 'int64' },
    31205: {
      snatch_list: [
        {
          id: 'int64',
          vip_lev: 'uint8',
          name: 'string',
          boss_score: 'int64',
          snatch_score: 'int64',
          nth: 'uint16',
          fc: 'uint32',
          guild_name: 'string',
          /** Who defends him: places from 1 to 6, with the ids of heroes in the next list. */
          pos_list: [{ pos: 'int8', id: 'int32' }],
          hero_list: [heroSchema],
        },
      ],
      self_nth: 'uint16',
      self_boss_score: 'int64',
      self_snatch_score: 'int64',
    },
    /** The points that were taken, 0 after a defeat; the fight itself follows (14002). */
    31206: { ...answer, get_snatch_score: 'int64' },
    /** The level of the server's world and the boss of the day choose the rows of `guild_boss_data`. */
    31207: { world_lv: 'uint16', unit_id: 'uint32', self_guild_nth: 'uint16' },
    31208: { self_nth: 'uint16' },
    /** Somebody has just tried to take points: for those who look on. */
    31209: plunderSchema,
    31210: { list: [plunderSchema] },
    31211: { list: [damageSchema] },
    /** Somebody has just struck the boss: for those who look on. */
    31212: damageSchema,
    31213: {
      log_list: [
        {
          month: 'uint8',
          day: 'uint8',
          /**
           * `log_type` 1: the player has taken points from `name`, 2: he has failed to; 3: `name` has taken his, 4: has failed
           * to. `time` in Unix seconds.
           */
          day_log_list: [{ log_type: 'uint8', name: 'string', vip: 'uint8', score: 'int64', time: 'int32' }],
        },
      ],
    },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof guildBossMessages> {}
  interface RecvSchemas extends RecvOf<typeof guildBossMessages> {}
}
