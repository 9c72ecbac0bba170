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

export const EntityConst = {
  /** How far actors run in a frame of the game. */
  ACTOR_MOVE_SPEED: 5,
  /** The names of great skills are pictures: this, the skill's id, and "skill.png". */
  SKILL_NAME_PRE_PATH: 'assets/unpack/skillname/',
} as const;
