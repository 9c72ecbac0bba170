/*
 * Paints a night river as one string of markup, from the sky down to the cliffs on both banks.
 * Whatever is drawn before the water and reaches below SHORE is covered by it, so mountains and
 * clouds need no clean lower edge. The stars and the ripples use separate generators with fixed
 * seeds, so changing one leaves the other as it is.
 */
import { randomFrom } from '../kit/random';
import { linear, pattern, radial } from '../kit/svg';
import { mountains } from './mountains';
import { path } from './path';
import { cloud, sun } from './sky';

/** The great river below the red cliffs, by night: calm in the middle, where ships lie. */
const [WIDTH, HEIGHT] = [720, 1600];
/**
 * The waterline, from which mountains, clouds, water and ripples take their height. The moon, the
 * band of stars and the gradient stops have fixed numbers and do not follow when it moves.
 */
const SHORE = 520;

/**
 * Stars stay above y = 420, which leaves 100 free over the waterline.
 */
function stars(): string {
  const random = randomFrom(31);
  return Array.from(
    { length: 60 },
    () =>
      path`<circle cx="${random() * WIDTH}" cy="${random() * 420}" r="${0.8 + random() * 1.4}" fill="#fff4c8" opacity="${0.35 + random() * 0.6}"/>`,
  ).join('');
}

/** The moon lies on the water in short ripples, the nearer the wider apart. */
function moonlight(): string {
  const random = randomFrom(7);
  // Squaring near packs the far ripples together: the gaps grow from about 0.3 at the top to about
  // 27 at the end, between y = 536 and 1156. Ripples also become longer, stray further sideways
  // and fade. The path template rounds the opacity to tenths as well, so the nearest ones come out
  // at 0.1.
  const ripples = Array.from({ length: 46 }, (_, i) => {
    const near = i / 45;
    const y = SHORE + 16 + near * near * 620;
    const half = 8 + near * 16 + random() * 10;
    const x = 360 + (random() - 0.5) * (70 + near * 190);
    return path`<path d="M${x - half},${y}Q${x},${y - 4} ${x + half},${y}" opacity="${(0.5 - near * 0.38) * (0.6 + random() * 0.4)}"/>`;
  });
  return `<g fill="none" stroke="#ffe9b0" stroke-width="2.6" stroke-linecap="round">${ripples.join('')}</g>`;
}

/**
 * The side picks an anchor 10 outside the left or right edge, which keeps the middle of the river
 * open.
 */
const cliff = (side: 1 | -1, y: number, seed: number) => {
  const x = side > 0 ? WIDTH + 10 : -10;
  return mountains(x, y, 300, 210, seed, {
    colours: ['#5a2420', '#6e2c24', '#4a1e1e'],
    mist: '#16283e',
    mistOpacity: 0,
    count: 4,
  });
};

export const river = (): string =>
  path`<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#0a1228', '#1c2c50@.2', '#3a4468@.33', '#1f3a58@.34', '#14283f@.6', '#0b1626'])}"/>` +
  stars() +
  `<circle cx="360" cy="300" r="150" fill="${radial(['#fff2c4@0@.35', '#fff2c4@1@0'])}"/>` +
  sun(360, 300, 44, '#ffe9a8') +
  mountains(360, SHORE + 20, 900, 170, 12, { colours: ['#2a3050', '#34305a', '#2a2c4c'], mist: '#3a4468' }) +
  cloud(130, SHORE - 60, { scale: 1, colour: '#4a5474' }) +
  cloud(610, SHORE - 36, { scale: 1.1, colour: '#4a5474', mirrored: true }) +
  path`<rect y="${SHORE}" width="${WIDTH}" height="${HEIGHT - SHORE}" fill="${linear(['#2a4a6a', '#17304a@.4', '#0c1828'])}"/>` +
  path`<rect y="${SHORE}" width="${WIDTH}" height="${HEIGHT - SHORE}" fill="${pattern('wave', { colour: '#9fc0d0', width: 1.2, opacity: 0.08, scale: 2.4 })}"/>` +
  moonlight() +
  cliff(-1, 900, 5) +
  cliff(1, 1120, 9) +
  cliff(-1, 1430, 14);
