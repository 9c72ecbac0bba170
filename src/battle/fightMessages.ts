import { messages, type Payload, type RecvOf, type SendOf } from '../net/schema';

const changeSchema = { key: 'uint8', val: 'int32' } as const;

const heroSchema = {
  id: 'uint32',
  base_id: 'uint32',
  name: 'string',
  lev: 'int16',
  star: 'uint8',
  /** 1 to 3 in front, 4 to 6 behind them. */
  pos: 'uint8',
  anger: 'uint8',
  hp: 'int64',
  hp_max: 'int64',
  sworn: 'uint8',
  /** 0: as in the catalogue. */
  realm: 'uint8',
} as const;

const roleSchema = {
  id: 'int64',
  group: 'uint8',
  zone_id: 'int32',
  name: 'string',
  sex: 'uint8',
  type: 'uint8',
  halo_id: 'uint8',
  hero_list: [heroSchema],
  ga_list: [{ id: 'uint32', base_id: 'uint32' }],
} as const;

/** One skill on one target. All plays of a step with the same `sub_order` are seen together. */
const skillPlaySchema = {
  order: 'int32',
  sub_order: 'uint8',
  action_type: 'uint8',
  /** 0: only the changes count. */
  skill_id: 'uint32',
  self_type: 'uint8',
  self_id: 'uint32',
  self_group: 'uint8',
  self_change_effs: [changeSchema],
  target_id: 'uint32',
  target_group: 'uint8',
  target_change_effs: [changeSchema],
} as const;

const buffPlaySchema = {
  order: 'int32',
  sub_order: 'uint8',
  action_type: 'uint8',
  auto_id: 'uint32',
  buff_id: 'uint32',
  stack: 'uint8',
  duration: 'uint32',
  duration_left: 'uint32',
  caster_id: 'uint32',
  caster_group: 'uint8',
  target_id: 'uint32',
  target_group: 'uint8',
  target_change_effs: [changeSchema],
} as const;

const roundSchema = {
  round: 'uint8',
  skill_action_list: [{ order: 'int32', skill_play_list: [skillPlaySchema] }],
  buff_action_list: [{ order: 'int32', buff_play_list: [buffPlaySchema] }],
} as const;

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
  color: 'int8',
  ...deeds,
} as const;

/** The whole course of a fight, as the server has computed it. */
const recordSchema = {
  type: 'int8',
  /** 1: the left side has won. */
  result: 'int8',
  /** 0 a fight just fought; others are seen again. */
  record_type: 'uint8',
  start_time: 'int32',
  round: 'uint8',
  max_round: 'uint8',
  scene_id: 'int32',
  role_list: [roleSchema],
  round_list: [roundSchema],
  hero_stat: [heroStatSchema],
  ga_stat: [artifactStatSchema],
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
  ask: { 14009: { record_id: 'int64' } },
  recv: { 14002: recordSchema, 14009: { res: 'uint8', msg: 'string' } },
});

declare module '../net/schema' {
  interface SendSchemas extends SendOf<typeof fightMessages> {}
  interface RecvSchemas extends RecvOf<typeof fightMessages> {}
}
