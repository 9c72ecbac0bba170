import { casket } from '../../scene/casket';
import { LUCKY_BAG } from '../../ui/windows/festivalDraws';
import {
  breath,
  type EffectClip,
  effects,
  EMBER,
  faded,
  light,
  loop,
  once,
  place,
  rays,
  ring,
  SPARK,
  splash,
  TURN,
  twinkle,
} from '../drawing';

/** The chest of silk bags opens in four steps, each a clip. All are shown twice as large. */
const CHEST = { width: 260, height: 230, frameRate: 15 };
const standing = (isOpen: boolean) => place(0, 48, casket(isOpen), { scale: 0.5 });
const closed = standing(false);
const open = standing(true);
const shine = (strength: number, reach: number) =>
  rays({ count: 20, from: 10, to: reach, width: 9, colour: '#ffd97a', seed: 6, wild: 0.5 }) +
  light(reach * 0.8, '#ffc95a', strength);

/** It hops, higher each time. */
const shakes = (): EffectClip => ({
  ...CHEST,
  moments: Array.from({ length: 14 }, (_, i) => ({
    drawing: closed,
    x: Math.sin(i * 2.1) * (1 + i * 0.25),
    y: -Math.abs(Math.sin((i / 14) * TURN * 1.5)) * (3 + i * 0.5),
  })),
});

const opens = (): EffectClip => ({ ...CHEST, moments: once(3, (time) => shine(0.3 + time * 0.4, 40 + time * 40) + open) });
const shines = (): EffectClip => ({
  ...CHEST,
  moments: once(2, (time) => shine(0.9, 90 + time * 16) + open + light(40 + time * 20, SPARK, 0.8, 0, -18)),
});
const bursts = (): EffectClip => ({
  ...CHEST,
  moments: once(
    2,
    (time) =>
      open +
      faded(
        1 - time * 0.3,
        light(100, '#fff0b8', 0.95) +
          ring(70 + time * 30, 12 - time * 6, SPARK) +
          splash(24, 60, 112, 5, [SPARK, '#ffd97a', EMBER], 4),
      ),
  ),
});

/** The lucky bag can hardly wait. */
const bagDances = (): EffectClip => ({
  width: 150,
  height: 150,
  frameRate: 12,
  moments: loop(
    12,
    (time) =>
      light(66, '#ffd97a', 0.4 + breath(time) * 0.4) +
      place(0, 2 - Math.abs(Math.sin(time * TURN)) * 8, LUCKY_BAG, { scale: 1.15, rotate: Math.sin(time * TURN) * 9 }) +
      [
        [-44, -34, 0],
        [46, -20, 0.4],
        [-36, 34, 0.7],
      ]
        .map(([x, y, start]) => twinkle(x, y, 12 * Math.max(0, Math.sin(((time + start) % 1) * TURN))))
        .join(''),
  ),
});

export const jobs = effects({
  'festivals/chest-shakes': shakes,
  'festivals/chest-opens': opens,
  'festivals/chest-shines': shines,
  'festivals/chest-bursts': bursts,
  'festivals/bag-dances': bagDances,
});
