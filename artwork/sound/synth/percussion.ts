import { randomFrom } from '../../kit/random';
import { bandpass, filter } from './filter';
import { together, type Instrument } from './note';
import { add, RATE, seconds } from './sound';

/** Something that is hit and left to ring. */
interface Struck {
  /** What rings: frequency, seconds until it has faded, strength. */
  partials: [number, number, number][];
  /** A skin is tightened by the blow and starts higher by this share; a small gong starts lower. */
  bend?: number;
  /** The noise of the blow: frequency, sharpness, seconds, strength. */
  noise?: [number, number, number, number];
  /** Seconds until the highest partials are at their fullest; big metal wakes slowly. */
  bloom?: number;
}

const KIT: Record<string, Struck> = {
  /** The war drum: centre and, softer, edge of the skin. */
  D: {
    partials: [
      [66, 0.9, 1],
      [104, 0.55, 0.6],
      [151, 0.4, 0.45],
      [212, 0.25, 0.3],
      [318, 0.14, 0.2],
    ],
    bend: 0.35,
    noise: [620, 0.6, 0.06, 1.6],
  },
  d: {
    partials: [
      [72, 0.6, 0.5],
      [126, 0.4, 0.5],
      [188, 0.26, 0.35],
      [290, 0.14, 0.2],
    ],
    bend: 0.2,
    noise: [800, 0.6, 0.04, 0.9],
  },
  /** The hall drum, hand high: answers the war drum. */
  T: {
    partials: [
      [148, 0.4, 0.9],
      [236, 0.24, 0.5],
      [335, 0.16, 0.35],
      [470, 0.09, 0.2],
    ],
    bend: 0.22,
    noise: [1200, 0.6, 0.035, 1.2],
  },
  t: {
    partials: [
      [156, 0.28, 0.5],
      [249, 0.18, 0.35],
      [352, 0.11, 0.25],
    ],
    bend: 0.14,
    noise: [1400, 0.6, 0.026, 0.7],
  },
  /** The drum's wooden rim. */
  k: {
    partials: [
      [610, 0.05, 0.5],
      [1130, 0.04, 0.4],
      [1890, 0.025, 0.2],
    ],
    noise: [2100, 0.8, 0.012, 0.5],
  },
  /** Wood blocks, high and low. */
  W: {
    partials: [
      [1046, 0.085, 0.7],
      [2510, 0.035, 0.2],
    ],
    noise: [1800, 1, 0.006, 0.4],
  },
  w: {
    partials: [
      [784, 0.1, 0.7],
      [1880, 0.04, 0.2],
    ],
    noise: [1400, 1, 0.007, 0.4],
  },
  /** A pair of finger bells, a hair apart. */
  b: {
    partials: [
      [2349, 2.2, 0.3],
      [2356, 2.1, 0.26],
      [6190, 0.6, 0.05],
    ],
  },
  /** Hand cymbals. */
  c: { partials: metal(11, 1900, 9200, 30, 0.9), noise: [5600, 0.6, 0.35, 0.6], bloom: 0.01 },
  /** The small gong of the stage, whose tone rises. */
  g: {
    partials: [
      [524, 0.9, 0.6],
      [1010, 0.5, 0.35],
      [1432, 0.4, 0.25],
      [2260, 0.25, 0.12],
    ],
    bend: -0.12,
    noise: [2400, 0.8, 0.02, 0.3],
  },
  /** Iron on the anvil. */
  i: {
    partials: [
      [1180, 0.5, 0.5],
      [2630, 0.34, 0.35],
      [4170, 0.2, 0.16],
      [5900, 0.1, 0.08],
    ],
    noise: [2600, 0.8, 0.02, 0.6],
  },
  /** The great gong. */
  G: {
    partials: [[98, 5, 0.55], [147, 4.4, 0.45], [196.6, 4, 0.4], ...metal(5, 240, 2300, 24, 2.8)],
    noise: [400, 0.7, 0.05, 0.2],
    bloom: 0.24,
  },
};

/** Many partials that fit no scale, the higher the shorter and weaker. */
function metal(seed: number, from: number, to: number, count: number, duration: number): [number, number, number][] {
  const random = randomFrom(seed);
  return Array.from({ length: count }, (_, index) => {
    const place = (index + random() * 0.9) / count;
    const fades = duration * (1.1 - 0.75 * place) * (0.7 + 0.6 * random());
    return [from * (to / from) ** place, fades, (0.3 - 0.2 * place) * (0.5 + random())];
  });
}

/** The drums, woods and metals of the stage; each has its letter. */
export const percussion: Instrument = (notes, random) => {
  return together(notes, ({ key, loud }) => {
    if (!KIT[key]) throw new Error(`no drum is called ${key}`);
    return strike(KIT[key], loud, random);
  });
};

/** Bronze chimes, tuned to the notes of the score. */
export const chimes: Instrument = (notes, random) => together(notes, ({ pitch, loud }) => strike(CHIME, loud, random, pitch));

const CHIME: Struck = {
  partials: [
    [1, 1.5, 0.6],
    [1.003, 1.4, 0.3],
    [2.01, 0.7, 0.16],
    [2.76, 0.5, 0.14],
    [5.4, 0.16, 0.05],
  ],
};

/** One blow; a soft one is also darker. All frequencies are multiplied by `tune`. */
function strike({ partials, bend = 0, noise, bloom = 0 }: Struck, loud: number, random: () => number, tune = 1): Float32Array {
  const sound = new Float32Array(seconds(Math.max(...partials.map(([, duration]) => duration))));
  const lowest = partials[0][0];
  for (const [frequency, duration, strength] of partials) {
    const level = strength * loud * (frequency / lowest) ** (loud - 1) * 0.6;
    const wake = bloom * Math.min(1, (frequency * tune) / 2000) + 0.0008;
    const count = seconds(duration);
    let angle = random() * 0.5;
    for (let i = 0; i < count; i++) {
      const time = i / RATE;
      const tension = bend ? 1 + bend * Math.exp(-time / 0.035) : 1;
      angle += (2 * Math.PI * frequency * tune * tension) / RATE;
      const fade = Math.exp((-6.9 * time) / duration) * (1 - i / count);
      sound[i] += level * fade * Math.min(1, time / wake) * Math.sin(angle);
    }
  }
  if (noise) {
    const [frequency, q, duration, strength] = noise;
    const fade = 3.5 / seconds(duration);
    const burst = Float32Array.from({ length: seconds(duration * 2) }, (_, i) => (random() * 2 - 1) * Math.exp(-fade * i));
    add(sound, filter(burst, bandpass(frequency * tune, q)), 0, strength * loud * loud);
  }
  return sound;
}
