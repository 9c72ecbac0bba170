import { messages, type Payload, type RecvOf, type SendOf } from '../net/schema';

/** `key` is an `EFightAttrType`; `val` is what comes (above 0) or goes (below), or the new value where the key sets one. */
const changeSchema = { key: 'uint8', val: 'int32' } as const;

/** A hero as he begins the fight. */
const heroSchema = {
  /** Names him within his side in all that follows. */
  id: 'uint32',
  base_id: 'uint32',
  name: 'string',
  lev: 'int16',
  star: 'uint8',
  /** 1 to 3 in front, 4 to 6 behind them. */
  pos: 'uint8',
  /** Rage. */
  anger: 'uint8',
  hp: 'int64',
  hp_max: 'int64',
  /** 1: he carries the sign of the sworn brothers. */
  sworn: 'uint8',
  /** His kingdom, 1 to 4; 0: as in the catalogue. */
  realm: 'uint8',
} as const;

/** A side. */
const roleSchema = {
  /** The player's, or anything where nobody plays it: who finds himself on the right sees the left as his foes. */
  id: 'int64',
  /** As in `EPlayerType`: 1 has attacked and stands on the left. */
  group: 'uint8',
  zone_id: 'int32',
  name: 'string',
  sex: 'uint8',
  /** Not read. */
  type: 'uint8',
  /** As in `EEmbattleHaloType`; 0: none. */
  halo_id: 'uint8',
  hero_list: [heroSchema],
  /** Artifacts; their ids are their own, apart from the heroes'. */
  ga_list: [{ id: 'uint32', base_id: 'uint32' }],
} as const;

/** One skill on one target. All plays of a step with the same `sub_order` are seen together. */
const skillPlaySchema = {
  /** The step's, once more. */
  order: 'int32',
  /** From 1, without a gap. */
  sub_order: 'uint8',
  /** As in `ERoundAtkType`. */
  action_type: 'uint8',
  /** 0: only the changes count. */
  skill_id: 'uint32',
  /** Who acts: a hero or an artifact, as in `ERoundObjType`. */
  self_type: 'uint8',
  self_id: 'uint32',
  self_group: 'uint8',
  /** What a hero's skill does to himself; of an artifact they are not read. */
  self_change_effs: [changeSchema],
  target_id: 'uint32',
  target_group: 'uint8',
  target_change_effs: [changeSchema],
} as const;

/** A buff begins, works or ends on a hero, after the skills of the same `sub_order`. */
const buffPlaySchema = {
  order: 'int32',
  sub_order: 'uint8',
  /** As in `EBuffExeType`. */
  action_type: 'uint8',
  /** This very buff, from its beginning to its end. */
  auto_id: 'uint32',
  /** Its kind, in the table of buffs. */
  buff_id: 'uint32',
  /** This and both durations are not read: the server says when it ends. */
  stack: 'uint8',
  duration: 'uint32',
  duration_left: 'uint32',
  caster_id: 'uint32',
  caster_group: 'uint8',
  target_id: 'uint32',
  target_group: 'uint8',
  target_change_effs: [changeSchema],
} as const;

/** Steps of both lists with the same `order` belong together. They count from 1; the first number that is missing ends the round. */
const roundSchema = {
  round: 'uint8',
  skill_action_list: [{ order: 'int32', skill_play_list: [skillPlaySchema] }],
  buff_action_list: [{ order: 'int32', buff_play_list: [buffPlaySchema] }],
} as const;

/** What the statistics after the fight tell. */
const deeds = {
  total_dmg: 'uint32',
  total_heal: 'uint32',
  add_anger: 'uint16',
  dec_anger: 'uint16',
  palsy_count: 'uint16',
  stun_count: 'uint16',
  silence_count: 'uint16',
} as const;

const heroStatSchema = {
  id: 'uint32',
  group: 'uint8',
  base_id: 'uint32',
  name: 'string',
  lev: 'int16',
  star: 'uint8',
  ...deeds,
  is_die: 'uint8',
} as const;

const artifactStatSchema = {
  id: 'uint32',
  group: 'uint8',
  base_id: 'uint32',
  name: 'string',
  lev: 'int16',
  star: 'int8',
  /** One below its quality. */
  color: 'int8',
  ...deeds,
} as const;

/** The whole course of a fight, as the server has computed it. */
const recordSchema = {
  /** Whose fight it is, as in `ERoundFightType`: that decides what follows it. */
  type: 'int8',
  /** 1: the left side has won. */
  result: 'int8',
  /** 0 a fight just fought; others are seen again. */
  record_type: 'uint8',
  /** When it began, in Unix seconds; this and `round` are not read. */
  start_time: 'int32',
  round: 'uint8',
  max_round: 'uint8',
  /** Its ground: a picture, and a row of the table of fight scenes. */
  scene_id: 'int32',
  /** Both sides; without them there is nothing to show. */
  role_list: [roleSchema],
  round_list: [roundSchema],
  hero_stat: [heroStatSchema],
  ga_stat: [artifactStatSchema],
  /** 1: a duel of the adventures or a fight in a secret area may be skipped from its beginning, if it was won. */
  is_skip: 'int8',
} as const;

export type FightRecord = Payload<typeof recordSchema>;
export type FightRoleEntry = Payload<typeof roleSchema>;
export type FightHeroEntry = Payload<typeof heroSchema>;
export type FightRound = Payload<typeof roundSchema>;
export type SkillPlay = Payload<typeof skillPlaySchema>;
export type BuffPlay = Payload<typeof buffPlaySchema>;
export type AttrChange = Payload<typeof changeSchema>;
export type FightHeroStat = Payload<typeof heroStatSchema>;
export type FightArtifactStat = Payload<typeof artifactStatSchema>;

/** Fights and their records. */
export const fightMessages = messages({
  ask: {
    /** Asks for a fight that the server has kept, to see it again: it comes as a 14002. */
    14009: { record_id: 'int64' },
  },
  recv: {
    /**
     * A fight to be shown: one that a mode has asked for with a request of its own, or that a 14009 has. What it brings has come
     * before it, as a 17021. While another fight is shown it is dropped.
     */
    14002: recordSchema,
    14009: { res: 'uint8', msg: 'string' },
  },
});

declare module '../net/schema' {
  interface SendSchemas extends SendOf<typeof fightMessages> {}
  interface RecvSchemas extends RecvOf<typeof fightMessages> {}
}
