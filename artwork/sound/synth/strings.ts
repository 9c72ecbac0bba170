import { bandpass, filter } from './filter';
import type { Instrument, Note } from './note';
import { add, fadeOut, RATE, seconds } from './sound';

/** What makes one plucked instrument sound unlike another. */
interface Strings {
  /** Seconds until a string at 440 Hz has faded away. */
  sustain: number;
  /** How much sooner the high partials die than the low ones. */
  dullness: number;
  /** Where the string is plucked, as a part of its length; near the end is thin and sharp. */
  position: number;
  /** Milliseconds that the finger or pick takes to leave the string; short is bright. */
  softness: number;
  /** The share of scratch in the pluck. */
  scratch: number;
  /** Seconds that a string rings on after its note, before the hand stops it. */
  ring: number;
  /** Plucks a second in a roll. */
  roll: number;
  /** How far the left hand bends a long note to and fro, in cents. */
  vibrato: number;
  /** The resonances of the wood: frequency, sharpness, strength. */
  body: [number, number, number][];
}

/** The long zither: silvery and ringing on. */
export const zheng = plucked({
  sustain: 7.5,
  dullness: 34,
  position: 0.13,
  softness: 0.13,
  scratch: 0.1,
  ring: 2.6,
  roll: 11,
  vibrato: 9,
  body: [
    [128, 5, 0.5],
    [236, 6, 0.7],
    [405, 7, 0.6],
    [690, 6, 0.4],
    [1180, 5, 0.3],
  ],
});

/** The lute played with nails: dry, quick and clear. */
export const pipa = plucked({
  sustain: 2.4,
  dullness: 46,
  position: 0.09,
  softness: 0.1,
  scratch: 0.22,
  ring: 0.12,
  roll: 13,
  vibrato: 7,
  body: [
    [310, 5, 0.6],
    [520, 6, 0.9],
    [880, 5, 0.8],
    [1500, 4, 0.4],
  ],
});

/** The round lute of the low voices: warm and short. */
export const ruan = plucked({
  sustain: 4,
  dullness: 110,
  position: 0.24,
  softness: 0.42,
  scratch: 0.06,
  ring: 0.35,
  roll: 9,
  vibrato: 4,
  body: [
    [105, 4, 0.9],
    [196, 5, 0.9],
    [330, 5, 0.5],
  ],
});

function plucked(kind: Strings): Instrument {
  return (notes, random) => {
    const plucks = notes.flatMap((note) => (note.ornament === 'roll' ? rolled(note, kind, random) : [note]));
    const ends = plucks.map(({ at, length }) => at + length + kind.ring);
    const dry = new Float32Array(seconds(Math.max(...ends) + 0.3));
    plucks.forEach((note, index) => {
      if (note.ornament === 'grace') {
        const short = { ...note, pitch: note.above, length: 0.07, loud: note.loud * 0.7 };
        add(dry, pluck(short, kind, random, 0.05), seconds(note.at));
        add(dry, pluck(note, kind, random, kind.ring), seconds(note.at + 0.07));
        return;
      }
      const again = plucks.slice(index + 1, index + 8).find(({ pitch }) => Math.abs(pitch - note.pitch) < 1);
      const ring = again ? Math.min(kind.ring, Math.max(0, again.at - note.at - note.length)) : kind.ring;
      add(dry, pluck(note, kind, random, ring), seconds(note.at));
    });
    const sound = dry.slice();
    for (const [frequency, q, strength] of kind.body) add(sound, filter(dry, bandpass(frequency, q)), 0, strength);
    return sound;
  };
}

/** A roll swells a little and ends on its beat. */
function rolled(note: Note, { roll }: Strings, random: () => number): Note[] {
  const count = Math.max(2, Math.round(note.length * roll));
  const step = note.length / count;
  return Array.from({ length: count }, (_, index) => ({
    ...note,
    ornament: undefined,
    at: note.at + step * (index + (index ? (random() - 0.5) * 0.16 : 0)),
    length: step,
    loud: note.loud * (index ? 0.5 + 0.22 * Math.sin((Math.PI * index) / count) + 0.08 * random() : 0.85),
  }));
}

/**
 * A string is a delay as long as one swing: what was plucked runs round and round, and each time a filter takes a
 * little of it away, most from the top.
 */
function pluck({ pitch, below, length, loud, ornament }: Note, kind: Strings, random: () => number, ring: number): Float32Array {
  const period = RATE / pitch;
  const sustain = kind.sustain * Math.min(1.5, Math.sqrt(440 / pitch));
  const sound = new Float32Array(seconds(Math.min(length + ring, sustain)));
  const blunt = Math.min(0.5, kind.dullness / pitch);
  const keep = 10 ** (-3 / (pitch * sustain));

  excite(sound, period, kind, loud, random);
  const start = ornament === 'slide' ? 12 * Math.log2(below / pitch) : 0;
  const line = new Float32Array(4096);
  const mask = line.length - 1;
  let last = 0;
  let delay = period - blunt;
  for (let i = 0; i < sound.length; i++) {
    if (i % 32 === 0) {
      const time = i / RATE;
      const slide = start * Math.max(0, 1 - Math.max(0, time - 0.09) / 0.13);
      const sway = Math.min(1, Math.max(0, time - 0.35) * 2.5) * Math.sin(time * 33) * (kind.vibrato / 100);
      delay = period / 2 ** ((slide + sway) / 12) - blunt;
    }
    const whole = Math.floor(delay);
    const part = delay - whole;
    // Four neighbours give the value between two samples without dulling it.
    const a = line[(i - whole + 1) & mask];
    const b = line[(i - whole) & mask];
    const c = line[(i - whole - 1) & mask];
    const d = line[(i - whole - 2) & mask];
    const value =
      (-a * part * (part - 1) * (part - 2)) / 6 +
      (b * (part + 1) * (part - 1) * (part - 2)) / 2 -
      (c * (part + 1) * part * (part - 2)) / 2 +
      (d * (part + 1) * part * (part - 1)) / 6;
    sound[i] += keep * ((1 - blunt) * value + blunt * last);
    last = value;
    line[i & mask] = sound[i];
  }
  return fadeOut(sound, Math.min(0.12, sound.length / RATE / 3));
}

/**
 * Writes the pluck itself: a push, its echo from the near end of the string, and some scratch. What the string hands
 * on to the wood gets weaker with each partial, less so after a hard pluck.
 */
function excite(sound: Float32Array, period: number, kind: Strings, loud: number, random: () => number): void {
  const width = Math.max(2, (kind.softness * (1.7 - loud) * RATE) / 1000);
  const echo = Math.round(period * kind.position);
  const speed = 1 - Math.exp((-2 * Math.PI * (0.6 + 1.6 * loud)) / period);
  const strength = (loud * 1.1) / Math.sqrt(speed);
  const pushes = new Float32Array(Math.min(sound.length, Math.ceil(period * 2)));
  let scratch = 0;
  for (let i = 0; i < Math.min(period, pushes.length); i++) {
    const push = i < 2 * width ? (0.5 - 0.5 * Math.cos((Math.PI * i) / width)) * (6 / width) : 0;
    scratch += ((random() - 0.5) * 2 - scratch) * Math.min(1, 3 / width);
    const value = push + scratch * kind.scratch * (1 - i / period);
    pushes[i] += value;
    if (i + echo < pushes.length) pushes[i + echo] -= value;
  }
  let tone = 0;
  for (let i = 0; i < pushes.length; i++) {
    tone += (pushes[i] - tone) * speed;
    sound[i] = tone * strength;
  }
}
