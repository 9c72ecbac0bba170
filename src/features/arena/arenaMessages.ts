import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema, lookSchema } from '../../net/sharedSchemas';

export const rivalSchema = {
  order: 'int8',
  id: 'int64',
  is_robot: 'int8',
  name: 'string',
  image: 'int32',
  lev: 'int16',
  point: 'int16',
  fc: 'uint32',
  looks: [lookSchema],
} as const;

/** A fight in the player's list: `s_` is who attacked, `t_` who was attacked. */
export const fightLogSchema = {
  result: 'int8',
  s_role_id: 'int64',
  s_name: 'string',
  s_image: 'int32',
  s_lev: 'string',
  s_point: 'int16',
  s_point_change: 'int8',
  s_looks: [lookSchema],
  t_is_robot: 'int8',
  t_role_id: 'int64',
  t_name: 'string',
  t_image: 'int32',
  t_lev: 'int16',
  t_point: 'int16',
  t_point_change: 'int8',
  t_looks: [lookSchema],
  record_id: 'int64',
  time: 'int32',
} as const;

const chestSchema = { num: 'int8', status: 'int8' } as const;
const reply = { res: 'uint8', msg: 'string' } as const;

/** The ladder: the player's standing, rivals and records, and what became of a challenge. */
export const arenaMessages = messages({
  ask: { 12090: { order: 'int8' }, 14201: {} },
  do: { 14202: { order: 'int8', id: 'int64' }, 14203: {}, 14205: { num: 'int16' }, 14208: {} },
  recv: {
    12090: {
      rid: 'int64',
      zone_id: 'int32',
      name: 'string',
      sex: 'int8',
      classes: 'int8',
      image: 'int32',
      platform: 'string',
      lev: 'int16',
      fc: 'uint32',
      guild_name: 'string',
      vip: 'int16',
      point: 'int16',
      hero_list: [heroSchema],
      pos_list: [{ pos: 'int8', id: 'int32' }],
      looks: [lookSchema],
    },
    14201: {
      point: 'int16',
      pos: 'int16',
      enemy_list: [rivalSchema],
      log_list: [fightLogSchema],
      total_count: 'int16',
      end_time: 'uint32',
      target_awards: [chestSchema],
      free_count: 'int8',
      log_read_st: 'int8',
    },
    14202: reply,
    14204: { enemy_list: [rivalSchema] },
    14205: { ...reply, ...chestSchema },
    14206: {
      award: [{ base_id: 'int32', num: 'int32' }],
      s_role_id: 'int64',
      s_name: 'string',
      s_lev: 'string',
      s_point: 'int16',
      s_point_change: 'int8',
      s_looks: [lookSchema],
      t_role_id: 'int64',
      t_name: 'string',
      t_lev: 'int16',
      t_point: 'int16',
      t_point_change: 'int8',
      t_looks: [lookSchema],
    },
    14207: {},
  },
});

export type ArenaEnemyEntry = Payload<typeof rivalSchema>;
export type ArenaLogEntry = Payload<typeof fightLogSchema>;
export type ArenaTargetAward = Payload<typeof chestSchema>;

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof arenaMessages> {}
  interface RecvSchemas extends RecvOf<typeof arenaMessages> {}
}
