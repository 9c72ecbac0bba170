import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema } from '../../net/sharedSchemas';

const answer = { res: 'uint8', msg: 'string' } as const;
/** Somebody has tried to take points from somebody else. */
const plunderSchema = { result: 'uint8', name: 'string', name2: 'string', score: 'int64' } as const;
const damageSchema = { name: 'string', damage: 'int64' } as const;

/** The boss that comes every day: its phases, fights and rankings, and what players take from each other. */
export const guildBossMessages = messages({
  ask: { 31201: {}, 31202: {}, 31203: {}, 31205: {}, 31207: {}, 31208: {}, 31210: {}, 31211: {}, 31213: {} },
  do: { 31204: {}, 31206: { id: 'int64' } },
  recv: {
    31201: {
      figure_id: 'int32',
      challenge_stime: 'int32',
      challenge_etime: 'int32',
      snatch_stime: 'int32',
      snatch_etime: 'int32',
      boss_times: 'uint8',
      snatch_times: 'uint8',
      next_boss_time: 'int32',
      next_snatch_time: 'int32',
    },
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
          pos_list: [{ pos: 'int8', id: 'int32' }],
          hero_list: [heroSchema],
        },
      ],
      self_nth: 'uint16',
      self_boss_score: 'int64',
      self_snatch_score: 'int64',
    },
    31206: { ...answer, get_snatch_score: 'int64' },
    31207: { world_lv: 'uint16', unit_id: 'uint32', self_guild_nth: 'uint16' },
    31208: { self_nth: 'uint16' },
    31209: plunderSchema,
    31210: { list: [plunderSchema] },
    31211: { list: [damageSchema] },
    31212: damageSchema,
    31213: {
      log_list: [
        {
          month: 'uint8',
          day: 'uint8',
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
