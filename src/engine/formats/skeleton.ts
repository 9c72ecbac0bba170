/**
 * A skeleton document ("_ske.json"). Its pictures come from a sheet ("_tex.json", "_tex.png") in which every
 * slot's picture is found by name. Angles are degrees, clockwise; lengths are design units, y down.
 */
export interface SkeletonData {
  armatures: Record<string, ArmatureData>;
}

export interface ArmatureData {
  /** Parents stand before their children. */
  bones: BoneData[];
  /** Back to front. */
  slots: SlotData[];
  animations: Record<string, AnimationData>;
}

/** A joint at rest, in its parent's space. */
export interface BoneData {
  name: string;
  parent?: string;
  x: number;
  y: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

/** A picture fixed to a bone: `x`, `y` are the uncut picture's top-left corner in the bone's space. */
export interface SlotData {
  name: string;
  bone: string;
  picture: string;
  x: number;
  y: number;
  /** Design units per unit of the sheet's picture; 1 when absent. */
  scale?: number;
  /** Hidden until an animation shows it. */
  hidden?: boolean;
}

export interface AnimationData {
  /** Milliseconds of one play. */
  duration: number;
  /** How often it plays when nobody says: 0 without end. */
  playTimes: number;
  /** Keys by bone; a bone or value without keys stays at rest. */
  bones: Record<string, BoneKey[]>;
  /** Opacity keys by slot. */
  slots?: Record<string, { time: number; alpha: number }[]>;
  events?: FrameEvent[];
}

/** Values replace those at rest. Between two keys they run by the first key's easing. */
export interface BoneKey {
  time: number;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  ease?: KeyEase;
}

/** How a value runs from one key to the next, by the share of the time between them. */
export const KEY_EASES = {
  linear: (t: number) => t,
  in: (t: number) => t * t,
  out: (t: number) => t * (2 - t),
  inOut: (t: number) => t * t * (3 - 2 * t),
  hold: () => 0,
};
export type KeyEase = keyof typeof KEY_EASES;

/** Told when the play head passes it: the blow of an attack, a healing, a pause. */
export interface FrameEvent {
  time: number;
  name: string;
  ints?: number[];
  strings?: string[];
}
