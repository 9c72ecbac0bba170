/** The two sides of a fight: who attacked stands on the left. */
export enum EPlayerType {
  attack = 1,
  defend = 2,
}

export enum ERoundObjType {
  none = 0,
  hero = 1,
  artifact = 2,
}

/** What a hero does in its turn; the last two come on top of it. */
export enum ERoundAtkType {
  none = 0,
  attack = 1,
  addAtk = 2,
  addSkill = 3,
}

export enum EBuffExeType {
  clear = 0,
  add = 1,
  timeEffect = 2,
  addFail = 3,
}

/** Where a hero goes to strike. */
export enum EFightAtkType {
  none = 0,
  self = 1,
  middle = 2,
  single = 3,
  /** Before the row of its target. */
  horizontal = 4,
  vertical = 5,
  local = 6,
  random = 7,
}

/** What a change of a record is about. */
export enum EFightAttrType {
  avoid = 1,
  /** Life that goes or comes with the blows themselves. */
  hp = 2,
  crit = 3,
  anger = 4,
  /** Life that changes once the skill is over. */
  otherHp = 5,
  passive = 6,
  setMaxHp = 7,
  beHunt = 8,
  /** Rage that changes without a word. */
  hideAnger = 9,
  invincible = 10,
  revive = 11,
  setAnger = 12,
  setCurHp = 13,
  /** Strikes once more before it falls. */
  deadUseSkill = 14,
  taoHp = 15,
  /** A shield that has gone stays in sight until the next blow. */
  clearInvincible = 16,
  untreat = 17,
  unInvincible = 18,
  immunity = 19,
}

export enum EEffectBindType {
  hero = 1,
  scene = 2,
}

export enum EEffectFloor {
  up = 1,
  down = 2,
}

/** Where an effect stands: on an actor, or from 101 on a place of the scene. */
export enum EEffectNodeType {
  head = 1,
  middle = 2,
  foot = 3,
  scOrder = 101,
  scHoriz = 102,
  scVert = 103,
  scSelf = 104,
  scVertOrder = 105,
}

export enum EBonesActorDir {
  left = -1,
  right = 1,
}

/** What the motions of the heroes tell while they play. */
export const NBoneFrameName = {
  atkHurt: 'atk',
  treat: 'treat',
  hitEffect: 'hit',
  shock: 'sho',
  back: 'back',
  hitUp: 'up',
  treatEffect: 'tre',
} as const;

// ---- the figures of the idle map

/** Whether a figure is seen from behind or from the front. */
export enum EMovieClipDir {
  none = 0,
  up = 1,
  down = 2,
}

/** What a way of the squad leads to. */
export enum EMajorMoveExeType {
  normal = 0,
  beforeAtk = 1,
  attack = 2,
}

export enum EEntityDir {
  left = -1,
  right = 1,
}

export enum EActorType {
  base = 0,
  mc = 1,
  monster = 2,
  move = 3,
  player = 4,
  major = 5,
  atkBase = 6,
  atkPlayer = 7,
  ghost = 8,
}

export enum EMonsterAiStatus {
  none = 0,
  attacking = 1,
  idle = 2,
  skill = 3,
  attacked = 4,
  freeRun = 5,
  interval = 6,
  dead = 7,
}

/** How the soldiers of a hero fight. */
export enum ELittleAtkType {
  none = 0,
  close = 1,
  far = 2,
}

/** What a clip of a figure shows, in the order of `HANGUP_MODEL_ACT_GROUP`. */
export enum EUpateMcBodyType {
  idle = 0,
  run = 1,
  skill = 2,
  dead = 3,
}

export const EntityConst = {
  /** How far actors run in a frame of the game. */
  ACTOR_MOVE_SPEED: 5,
  /** The names of great skills are pictures: this, the skill's id, and "skill.png". */
  SKILL_NAME_PRE_PATH: 'assets/unpack/skillname/',
  /** The clips of a figure of the idle map. */
  HANGUP_MODEL_ACT_GROUP: ['stand', 'move', 'attack', 'dead'],
  /** The blows that follow one another when a hero strikes again and again. */
  MIN_NORMAL_SKILL_INDEX: 1,
  MAX_NORMAL_SKILL_INDEX: 3,
  /** A struck monster shakes: so often, in milliseconds, and so far each time. */
  SHOCK_INTERVAL_TIMER: 66,
  SHOCK_ADD_Y: [-2, -5, 0, -6, 0, -5, -1, -4],
} as const;
