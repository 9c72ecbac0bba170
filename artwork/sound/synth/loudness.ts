import { filter, type Filter } from './filter';
import { seconds, type Sound } from './sound';

/** How the ear weighs frequencies: the head lifts the high ones, the lowest hardly count. */
const EAR: Filter[] = [
  { in: [1.53512485958697, -2.69169619938638, 1.19839281085285], out: [-1.69065929318241, 0.73248077421585] },
  { in: [1, -2, 1], out: [-1.99004745483398, 0.99007225036621] },
];

/** Where the curve of a peak begins to bend, and the value that none goes over. */
const BEND = 0.6;
const CEILING = 0.84;

/** Loudness in LUFS of each stretch of 0.4 s, every 0.1 s; what is shorter counts as if silence followed. */
function stretches(sound: Sound): number[] {
  const heard = sound.map((channel) => EAR.reduce(filter, channel));
  const size = seconds(0.4);
  const step = seconds(0.1);
  const result: number[] = [];
  for (let start = 0; start === 0 || start + size <= sound[0].length; start += step) {
    let power = 0;
    for (const channel of heard) for (const value of channel.subarray(start, start + size)) power += value * value;
    result.push(power / size);
  }
  // A single channel comes out of both speakers.
  return result.map((power) => -0.691 + 10 * Math.log10(power * (sound.length === 1 ? 2 : 1) + 1e-12));
}

/** Loudness of a whole piece; pauses don't count. */
export function loudness(sound: Sound): number {
  const mean = (levels: number[]) => 10 * Math.log10(levels.reduce((sum, level) => sum + 10 ** (level / 10), 0) / levels.length);
  const heard = stretches(sound).filter((level) => level > -70);
  const gate = mean(heard) - 10;
  return mean(heard.filter((level) => level > gate));
}

/** Loudness of the loudest moment. */
export const loudest = (sound: Sound) => Math.max(...stretches(sound));

/** Brings a sound to a loudness in LUFS, as `measure` hears it, and rounds off the peaks that would be too high. */
export function level(sound: Sound, target: number, measure: (sound: Sound) => number): Sound {
  const gain = 10 ** ((target - measure(sound)) / 20);
  return sound.map((channel) =>
    channel.map((value) => {
      const size = Math.abs(value * gain);
      if (size <= BEND) return value * gain;
      return Math.sign(value) * (BEND + (CEILING - BEND) * Math.tanh((size - BEND) / (CEILING - BEND)));
    }),
  );
}
