/**
 * Number codes for the hero's actions. MajorActor compares priorities by value, so EAPriority has
 * to rise with importance.
 */
export enum EAPriority {
  low = 0,
  middle = 1,
  high = 2,
}

export enum EAStatus {
  ready = 0,
  doing = 1,
  finish = 2,
  fail = 3,
}

export enum EActionType {
  move = 0,
  dir = 1,
  spell = 2,
  normalSpell = 3,
}

/** Where a player's thumb points. */
export enum EWheelDir {
  up = 0,
  rightUp = 1,
  right = 2,
  rightDown = 3,
  down = 4,
  leftDown = 5,
  left = 6,
  leftUp = 7,
}
