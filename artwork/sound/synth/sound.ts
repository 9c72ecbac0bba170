/** Samples per second of everything here: what phones and browsers play at, so a loop isn't resampled. */
export const RATE = 48000;

/** One array of samples (-1 to 1) for each channel, all of one length. */
export type Sound = Float32Array[];

export const seconds = (duration: number) => Math.round(duration * RATE);

/** Adds samples to a longer sound; what runs over the end is cut off, or in a loop comes in again at the start. */
export function add(target: Float32Array, source: Float32Array, start: number, gain = 1, loop = false): void {
  const { length } = target;
  for (let from = 0, to = loop ? ((start % length) + length) % length : start; from < source.length; to = 0) {
    const count = Math.min(source.length - from, length - to);
    for (let i = 0; i < count; i++) target[to + i] += source[from + i] * gain;
    from += count;
    if (!loop) break;
  }
}

/** Fades the last part of a sound so that a cut isn't heard as a click. */
export function fadeOut(samples: Float32Array, duration: number): Float32Array {
  const count = Math.min(samples.length, seconds(duration));
  for (let i = 1; i <= count; i++) samples[samples.length - i] *= 0.5 - 0.5 * Math.cos((Math.PI * (i - 1)) / count);
  return samples;
}
