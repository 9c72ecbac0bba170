/*
 * Builds the moving parts of the town in two ways. Smoke, fire, water, petals and flags are loops
 * computed afresh from the time. Cranes, walkers and the boat travel: a small set of pictures is
 * drawn first, and a long list of moments then refers to them with changing x and y. Walkers get
 * their positions from along, which spaces them evenly whatever the corners of the way.
 */
import { figure } from '../../puppet/figure';
import type { Look } from '../../puppet/look';
import { OUTFIT } from '../../puppet/outfits';
import { flag } from '../../scene/architecture';
import { crane } from '../../scene/crane';
import { FLAGS } from '../../scene/flags';
import { boat } from '../../scene/water';
import {
  breath,
  type EffectClip,
  effects,
  faded,
  flame,
  loop,
  mixed,
  type Moment,
  path,
  place,
  randomFrom,
  swell,
  TURN,
} from '../drawing';

/** What makes the town live: it plays without end over the panorama. */

const smoke = (): EffectClip => ({
  width: 80,
  height: 130,
  originX: 30,
  originY: 122,
  frameRate: 10,
  moments: loop(20, (time) =>
    Array.from({ length: 5 }, (_, i) => {
      // Five puffs a fifth of a loop apart. Each rises 104, drifts 26 to the right and swells from
      // radius 5 to 17; i shifts the sway so they do not move in step.
      const age = (time + i / 5) % 1;
      return faded(
        swell(age, 0.2, 0.35) * 0.8,
        path`<circle cx="${age * 26 + Math.sin(age * TURN + i) * 5}" cy="${-age * 104}" r="${5 + age * 12}" fill="#fff6e0" ` +
          path`stroke="#d9b678" stroke-width="1.4"/>`,
      );
    })
      .reverse()
      .join(''),
  ),
});

/**
 * The middle flame is 34 high and the outer ones 23. Their pulses run at one, two and three times
 * the pace of the loop, so they do not rise together.
 */
const fire = (): EffectClip => ({
  width: 70,
  height: 60,
  originY: 52,
  frameRate: 12,
  moments: loop(12, (time) =>
    [-13, 0, 12]
      .map((x, i) =>
        flame(
          x,
          0,
          17,
          (i === 1 ? 34 : 23) * (0.75 + 0.4 * breath(time * (i + 1) + i * 0.3)),
          Math.sin((time + i * 0.3) * TURN) * 4,
        ),
      )
      .join(''),
  ),
});

/**
 * A dash and its gap measure 13 + 19 = 32, and the offset runs over the same 32, so its wrap is
 * not seen. Change them together. The negative offset moves the dashes down the line.
 */
const waterfall = (): EffectClip => ({
  width: 40,
  height: 130,
  originY: 0,
  frameRate: 14,
  moments: loop(8, (time) =>
    [-9, -4, 1, 6, 10]
      .map(
        (x, i) =>
          path`<path d="M${x},4V112" stroke="#ffffff" stroke-width="2.2" stroke-linecap="round" stroke-dasharray="13 19" ` +
          path`stroke-dashoffset="${-((time + i * 0.37) % 1) * 32}" opacity=".75"/>`,
      )
      .join(''),
  ),
});

const glints = (): EffectClip => {
  const random = randomFrom(41);
  const lights = Array.from({ length: 12 }, () => ({
    x: mixed(-72, 72, random()),
    y: mixed(-14, 16, random()),
    start: random(),
    length: 8 + random() * 16,
  }));
  return {
    width: 190,
    height: 50,
    frameRate: 9,
    moments: loop(18, (time) =>
      lights
        .map(({ x, y, start, length }) => {
          // Half of each round is dark, and faint remainders below 0.1 are left out. Shine scales
          // both opacity and width: length 16 at shine 0.5 reaches from x - 8 to x + 8.
          const shine = Math.max(0, Math.sin(((time + start) % 1) * TURN));
          return shine < 0.1
            ? ''
            : path`<path d="M${x - length * shine},${y}q${length * shine},${-2.6} ` +
                path`${length * 2 * shine},0q${-length * shine},${2.6} ${-length * 2 * shine},0Z" fill="#fffbe0" ` +
                path`opacity="${shine * 0.9}"/>`;
        })
        .join(''),
    ),
  };
};

const petals = (): EffectClip => {
  const random = randomFrom(47);
  // The colour index relies on random staying below 1; a full 1 would pick a fourth colour that
  // does not exist.
  const leaves = Array.from({ length: 7 }, () => ({
    x: mixed(-30, 26, random()),
    start: random(),
    drift: 14 + random() * 22,
    colour: ['#f08a8a', '#f7b5b0', '#fbd3cf'][Math.floor(random() * 3)],
  }));
  return {
    width: 110,
    height: 90,
    originX: 44,
    originY: 14,
    frameRate: 10,
    moments: loop(24, (time) =>
      leaves
        .map(({ x, start, drift, colour }) => {
          // During one age a petal falls 64, is carried sideways by its own drift and turns by 500
          // degrees.
          const age = (time + start) % 1;
          return faded(
            swell(age, 0.12, 0.85),
            place(
              x + age * drift + Math.sin(age * 12) * 5,
              age * 64,
              `<path d="M0,-4C4,-3 4,3 0,4C-3,2 -3,-2 0,-4Z" fill="${colour}" stroke="#a8584f" stroke-width=".7"/>`,
              { rotate: age * 500 },
            ),
          );
        })
        .join(''),
    ),
  };
};

const flagInWind = (name: keyof typeof FLAGS) => (): EffectClip => ({
  width: 40,
  height: 44,
  originX: 3,
  originY: 6,
  frameRate: 10,
  resolution: 1.5,
  moments: loop(12, (time) => flag(FLAGS[name].colour, FLAGS[name].sign, time)),
});

// ---- what travels: few pictures, many places ----

/** Three cranes fly over the whole town; then the sky is empty for a while. */
const cranes = (): EffectClip => {
  // One wingbeat in ten pictures, each with all three birds. The lags keep the birds from beating
  // in step, and raised runs between -0.48 and 0.96.
  const beats = Array.from({ length: 10 }, (_, i) => {
    const wings = (lag: number) => Math.cos((i / 10 + lag) * TURN) * 0.72 + 0.24;
    return (
      crane(0, 0, { scale: 0.8, raised: wings(0) }) +
      crane(-66, 30, { scale: 0.62, raised: wings(0.3) }) +
      crane(52, 40, { scale: 0.54, raised: wings(0.65) })
    );
  });
  // Each picture is held for two moments, so a wingbeat takes 20 of them. With 4 per moment the
  // flight goes from x -130 to 1786.
  const flight: Moment[] = Array.from({ length: 480 }, (_, i) => ({
    drawing: beats[Math.floor(i / 2) % 10],
    x: -130 + i * 4,
    y: Math.sin(i / 70) * 22,
  }));
  // The pause is 160 empty moments, a third of the flight's length. fill puts the same object in
  // all of them, so changing one would change all.
  return {
    width: 220,
    height: 120,
    originX: 120,
    originY: 50,
    frameRate: 15,
    moments: [...flight, ...Array<Moment>(160).fill({ drawing: '' })],
  };
};

interface Point {
  x: number;
  y: number;
}

/** Places at even distances along a line of points. */
function along(points: Point[], step: number): Point[] {
  const places: Point[] = [points[0]];
  // Distance from the start of the current stretch to the next place. It stays above 0, so a
  // stretch of length 0 adds nothing and is not divided by.
  let left = step;
  for (let i = 1; i < points.length; i++) {
    const from = points[i - 1];
    const to = points[i];
    const length = Math.hypot(to.x - from.x, to.y - from.y);
    for (; left <= length; left += step)
      places.push({ x: mixed(from.x, to.x, left / length), y: mixed(from.y, to.y, left / length) });
    // Carries the remainder round the corner: with step 4 and a stretch of 10, places fall at 0, 4
    // and 8, and the next lies 2 into the following stretch.
    left -= length;
  }
  return places;
}

const there = (x: number, y: number): Point => ({ x, y });
const PERSON_SCALE = 0.165;

/** One step of a calm walk; the legs meet where it starts again. */
const walking = (look: Look, time: number) => {
  // Swing and lag are a quarter step apart. At time 0 the legs pass each other, the body is at its
  // highest lift of 5, and the far knee is bent by 42 against 8 for the near one. Half a step
  // later the knees have changed roles.
  const swing = Math.sin(time * TURN);
  const lag = Math.cos(time * TURN);
  const bend = (forwards: number) => 8 + Math.max(0, forwards) * 34;
  return figure(look, {
    lean: 4,
    nod: -3,
    nearLeg: [swing * 26, bend(-lag)],
    farLeg: [-swing * 26, bend(lag)],
    lift: Math.abs(lag) * 5,
  });
};

/** People who walk a way, stand for a while, and walk back. */
function walk(people: { look: Look; behind: number }[], way: Point[], rest: number): EffectClip {
  const steps = 8;
  const shadow = '<ellipse cy="2" rx="62" ry="12" fill="#2a1810" opacity=".35"/>';
  // On the way back both the figure and its offset are mirrored, so a follower stays behind:
  // behind 30 stands at -30 going out and at 30 coming home.
  const drawn = (draw: (look: Look) => string, mirrored: boolean) =>
    people
      .map(({ look, behind }) =>
        place(mirrored ? behind : -behind, 0, shadow + draw(look), {
          scale: mirrored ? -PERSON_SCALE : PERSON_SCALE,
          scaleY: PERSON_SCALE,
        }),
      )
      .join('');
  // Index 0 faces out and 1 faces home, which is the number go and pause take as back. Eight
  // walking pictures and one standing picture for each direction serve a way of any length.
  const walks = [false, true].map((mirrored) =>
    Array.from({ length: steps }, (_, i) => drawn((look) => walking(look, i / steps), mirrored)),
  );
  const stands = [false, true].map((mirrored) => drawn((look) => figure(look), mirrored));
  const places = along(way, 2.6);
  const go = (route: Point[], back: number): Moment[] => route.map(({ x, y }, i) => ({ drawing: walks[back][i % steps], x, y }));
  const pause = ({ x, y }: Point, back: number): Moment[] => Array<Moment>(rest).fill({ drawing: stands[back], x, y });
  // The last place reached, which may lie just short of the way's last point.
  const end = places[places.length - 1];
  // The route is copied before it is reversed, because reverse works in place and places[0] in the
  // final pause would otherwise be the far end. The closing pause stands at the start, still
  // facing home, and the next round begins there.
  return {
    width: 130,
    height: 84,
    originX: 65,
    originY: 76,
    frameRate: 12,
    resolution: 1.2,
    moments: [...go(places, 0), ...pause(end, 0), ...go([...places].reverse(), 1), ...pause(places[0], 1)],
  };
}

const lady: Look = { ...OUTFIT.lady, kingdom: 'wu', sex: 'f' };
const scholar: Look = { ...OUTFIT.scholar, kingdom: 'wei', sex: 'm' };
const general: Look = { ...OUTFIT.general, kingdom: 'shu', sex: 'm' };

const strollers = () =>
  walk(
    [
      { look: scholar, behind: 30 },
      { look: lady, behind: 0 },
    ],
    [there(0, 0), there(44, -8), there(62, -16), there(78, -19), there(94, -14), there(112, 0)],
    60,
  );
const porter = () =>
  walk([{ look: general, behind: 0 }], [there(0, -2), there(36, 6), there(68, 16), there(102, 31), there(138, 48)], 90);

/** A junk that sails out and home again. */
const sailing = (): EffectClip => {
  const places = 300;
  // Twelve pictures for each direction tilt the boat by at most 2 degrees, rounded to tenths.
  const rocking = [false, true].map((mirrored) =>
    Array.from({ length: 12 }, (_, i) =>
      place(0, 0, boat(0, 0, { mirrored }), { rotate: Math.round(Math.sin((i / 12) * TURN) * 20) / 10 }),
    ),
  );
  // Each picture is held for three moments, so the rocking takes 36, the same as the rise and fall
  // in y. Going out x runs from 0 to 149.5 and coming back from 150 to 0.5, so no end is shown
  // twice.
  const sail = (back: boolean): Moment[] =>
    Array.from({ length: places }, (_, i) => ({
      drawing: rocking[back ? 1 : 0][Math.floor(i / 3) % 12],
      x: (back ? places - i : i) * 0.5,
      y: Math.sin((i / 36) * TURN) * 1.6,
    }));
  return { width: 124, height: 104, originX: 62, originY: 88, frameRate: 12, moments: [...sail(false), ...sail(true)] };
};

/**
 * Each entry of FLAGS gets its own clip, so a new flag needs no line here.
 */
export const jobs = effects({
  'town/smoke': smoke,
  'town/cranes': cranes,
  'town/glints': glints,
  'town/petals': petals,
  'town/fire': fire,
  'town/waterfall': waterfall,
  'town/boat': sailing,
  'town/strollers': strollers,
  'town/porter': porter,
  ...Object.fromEntries((Object.keys(FLAGS) as (keyof typeof FLAGS)[]).map((name) => [`town/flag-${name}`, flagInWind(name)])),
});
