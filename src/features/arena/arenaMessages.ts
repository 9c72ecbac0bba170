import { messages, type Payload, type RecvOf, type SendOf } from '../../net/schema';
import { heroSchema, lookSchema } from '../../net/sharedSchemas';

/** Somebody whom the player may challenge. */
export const rivalSchema = {
  /** From 1: with it the client names him. */
  order: 'int8',
  id: 'int64',
  /** Not read, here and below; nor are `image` and `classes`. */
  is_robot: 'int8',
  name: 'string',
  image: 'int32',
  lev: 'int16',
  /** On the ladder. */
  point: 'int16',
  fc: 'uint32',
  looks: [lookSchema],
} as const;

/**
 * A fight in the player's list: `s_` is who attacked, `t_` who was attacked. Points are those after it, with what it has
 * changed; an attacker's level comes as text.
 */
export const fightLogSchema = {
  /** As the player sees it: `EFightResultType`. */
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
  /** Asks for the fight itself (14009). */
  record_id: 'int64',
  /** When they fought, in Unix seconds. */
  time: 'int32',
} as const;

/** A chest by the challenges that open it; its state as in `EAwardStatus`. */
const chestSchema = { num: 'int8', status: 'int8' } as const;
const reply = { res: 'uint8', msg: 'string' } as const;

/** The ladder: the player's standing, rivals and records, and what became of a challenge. */
export const arenaMessages = messages({
  ask: {
    /** One of the rivals, with his team. */
    12090: { order: 'int8' },
    /** How the player stands, and all that his arena shows. */
    14201: {},
  },
  do: {
    /** Challenges a rival: free some times a day, then for a ticket. The answer is 14206 and the fight (14002). */
    14202: { order: 'int8', id: 'int64' },
    /** Other rivals, please: 14204 brings them. */
    14203: {},
    /** The player has seen his records. Nothing answers. */
    14208: {},
  },
  take: {
    /** Opens the chest of so many challenges. */
    14205: { num: 'int16' },
  },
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
      /** Where his heroes stand, from 1 to 6. */
      pos_list: [{ pos: 'int8', id: 'int32' }],
      looks: [lookSchema],
    },
    /** Also comes when any of it changes, and when the role's level opens the arena to him. */
    14201: {
      point: 'int16',
      /** The player's place on the ladder, 0 for none. */
      pos: 'int16',
      enemy_list: [rivalSchema],
      log_list: [fightLogSchema],
      /** Challenges in this season, which open the chests. */
      total_count: 'int16',
      /** When the season ends, in Unix seconds. */
      end_time: 'uint32',
      target_awards: [chestSchema],
      /** Free challenges that are left today. */
      free_count: 'int8',
      /** Whether the records have been seen, as in `ERecordStatus`. */
      log_read_st: 'int8',
    },
    /** Only when he can't be challenged. */
    14202: reply,
    /** New rivals instead of the last ones. */
    14204: { enemy_list: [rivalSchema] },
    14205: { ...reply, ...chestSchema },
    /** How the player's challenge ended and what it gave, before the fight that shows it; `s_` is he himself. */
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
    /** There is a new record: somebody has challenged the player. */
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
