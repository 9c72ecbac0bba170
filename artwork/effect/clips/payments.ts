import { MOTIFS } from '../../icons/motifs';
import {
  breath,
  type EffectClip,
  effects,
  light,
  loop,
  notched,
  place,
  rays,
  ring,
  runner,
  TURN,
  twinkle,
  wayRound,
} from '../drawing';

/** Boxes that wait, and what nobody should miss among rewards. */

const GLINTS = [
  [-34, -30, 0],
  [36, -22, 0.35],
  [-26, 26, 0.7],
] as const;

/** A box that wants to be opened: it rocks in front of its light. */
export const waitingBox = (tier: number, dye: string) => (): EffectClip => ({
  width: 132,
  height: 132,
  frameRate: 14,
  moments: loop(
    14,
    (time) =>
      light(60, '#ffd97a', 0.5 + breath(time) * 0.4) +
      rays({ count: 12, from: 34, to: 58, width: 5, colour: '#ffe9a8', seed: 4, wild: 0.2, turn: time * (360 / 12) }) +
      place(0, 4, MOTIFS.chest(tier, dye), { scale: 0.94, rotate: Math.sin(time * TURN * 2) * 5 * (time < 0.5 ? 1 : 0) }) +
      GLINTS.map(([x, y, start]) => twinkle(x, y, 13 * Math.max(0, Math.sin(((time + start) % 1) * TURN)))).join(''),
  ),
});

const CELL = wayRound(notched, 112, 112, 10);

/** Fire runs round the best of all rewards. */
const bestReward = (): EffectClip => ({
  width: 140,
  height: 140,
  frameRate: 14,
  moments: loop(
    14,
    (time) =>
      ring(62, 2 + breath(time) * 3, '#ffb84a') +
      runner(CELL, time, { colour: '#ff8a3a', width: 7, tail: 0.34 }) +
      runner(CELL, time + 0.5, { colour: '#ffe27a', width: 7, tail: 0.34 }),
  ),
});

export const jobs = effects({
  'welfare/box-of-three-days': waitingBox(4, '#2f6a8a'),
  'welfare/box-of-seven-days': waitingBox(5, '#7a3ab0'),
  'welfare/box-of-goals': waitingBox(6, '#b3261e'),
  'welfare/best-reward': bestReward,
});
