import { BUILD, type Look } from './look';
import type { Pose } from './motion/pose';
import { STANCE } from './motion/stances';
import { layers, partsOf } from './parts';
import { hipsOf, joints, place, turns, type BoneName } from './rig';
import { headdress } from './shapes/hats';

/**
 * A whole puppet as a still picture, standing on 0,0 and facing right, about 320 tall. `loose` turns what would
 * swing by itself.
 */
export function figure(look: Look, pose: Partial<Pose> = {}, loose: Partial<Record<BoneName, number>> = {}): string {
  const build = BUILD[look.build];
  const rest = joints(build, headdress(look.hat));
  const held: Pose = { ...STANCE[look.stance], ...pose };
  const angles = { ...turns(held) };
  for (const [bone, turn] of Object.entries(loose)) angles[bone as BoneName] += turn;
  const placed = place(rest, angles, hipsOf(rest, angles, build, held));
  const parts = partsOf(look);
  const drawn = layers(look).filter(({ hidden }) => !hidden).map(({ bone, part }) => {
    const art = parts.get(part);
    return art ? `<g transform="matrix(${placed[bone].map((value) => +value.toFixed(4)).join(' ')})">${art}</g>` : '';
  });
  return build.size === 1 ? drawn.join('') : `<g transform="scale(${build.size})">${drawn.join('')}</g>`;
}
