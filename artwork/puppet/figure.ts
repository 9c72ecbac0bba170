/*
 * Draws puppets as still SVG and measures how much room they take in battle. A Look is resolved to
 * a body, its pose or motion frame to joint angles and a place for the hips, and `compose` sets
 * the parts on the bones by matrices. `standingRect` goes the same way but needs only the head's
 * matrix.
 */
import { BUILD, type Look } from './look';
import { angledAt, courseOf, type Body } from './motion/course';
import type { Motion } from './motion/motion';
import type { Pose } from './motion/pose';
import { STANCE } from './motion/stances';
import { layers, layersFromBehind, partsFromBehind, partsOf } from './parts';
import { apply, BATTLE_SCALE, headScale, hipsOf, joints, place, turns, type BoneName, type Joint } from './rig';
import { headdress } from './shapes/hats';

/** Whole puppets as still pictures, standing on 0,0 and facing right, about 320 tall. */

export const bodyOf = (look: Look): Body => ({ build: BUILD[look.build], hat: headdress(look.hat), stance: STANCE[look.stance] });

export function figure(look: Look, pose: Partial<Pose> = {}, isFromBehind = false): string {
  const { build, hat, stance } = bodyOf(look);
  // The given pose replaces single entries of the stance; what it leaves out stays as the hero
  // stands.
  const held: Pose = { ...stance, ...pose };
  const angles = turns(held);
  return compose(look, angles, hipsOf(joints(build, hat), angles, build, held), isFromBehind);
}

/** The figure at each of the given shares of a motion. */
export function stills(look: Look, motion: Motion, shares: number[], isFromBehind = false): string[] {
  const course = courseOf(bodyOf(look), motion);
  return shares.map((share) => {
    // A share runs from 0 to 1. With 61 frames, 0.25 picks frame 15 and 1 the last; shares beyond
    // that range would miss the course.
    const frame = Math.round(share * (course.times.length - 1));
    return compose(look, angledAt(course, frame), course.hips[frame], isFromBehind);
  });
}

function compose(look: Look, angles: Record<BoneName, number>, hips: Joint, isFromBehind: boolean): string {
  const { build, hat } = bodyOf(look);
  const placed = place(joints(build, hat), angles, hips);
  const parts = isFromBehind ? partsFromBehind(look) : partsOf(look);
  const drawn = (isFromBehind ? layersFromBehind : layers)(look)
    .filter(({ hidden }) => !hidden)
    .map(({ bone, part }) => {
      const art = parts.get(part);
      return art ? `<g transform="matrix(${placed[bone].map((value) => +value.toFixed(4)).join(' ')})">${art}</g>` : '';
    });
  // Scaled last and around 0,0, so that the ground point stays put for every build.
  return build.size === 1 ? drawn.join('') : `<g transform="scale(${build.size})">${drawn.join('')}</g>`;
}

/** Where a hero stands in its skeleton's space, for bars and effects: left, foot line, width, height, as tables code it. */
export function standingRect(look: Look): string {
  const { build, hat, stance } = bodyOf(look);
  const angles = turns(stance);
  const rest = joints(build, hat);
  const head = place(rest, angles, hipsOf(rest, angles, build, stance)).head;
  // Up is negative here, hence the sign before `top` in the result.
  const top = apply(head, 0, -hat.height * headScale(build)).y;
  const scale = build.size * BATTLE_SCALE;
  const width = Math.round(140 * build.bulk * scale);
  // The left edge is half the width, rounded: a width of 191 gives -96.
  return [-Math.round(width / 2), 0, width, Math.round(-top * scale)].join(';');
}
