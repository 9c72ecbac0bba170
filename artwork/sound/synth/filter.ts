import { RATE } from './sound';

/** A second-order filter: three weights for what comes in, two for what went out. */
export interface Filter {
  in: [number, number, number];
  out: [number, number];
}

/** Lets a band through, at its centre unchanged; the higher `q`, the narrower and the longer it rings. */
export function bandpass(frequency: number, q: number): Filter {
  const { cos, alpha } = shape(frequency, q);
  return normal([alpha, 0, -alpha], [1 + alpha, -2 * cos, 1 - alpha]);
}

export function lowpass(frequency: number, q = Math.SQRT1_2): Filter {
  const { cos, alpha } = shape(frequency, q);
  return normal([(1 - cos) / 2, 1 - cos, (1 - cos) / 2], [1 + alpha, -2 * cos, 1 - alpha]);
}

export function highpass(frequency: number, q = Math.SQRT1_2): Filter {
  const { cos, alpha } = shape(frequency, q);
  return normal([(1 + cos) / 2, -1 - cos, (1 + cos) / 2], [1 + alpha, -2 * cos, 1 - alpha]);
}

function shape(frequency: number, q: number) {
  const angle = (2 * Math.PI * frequency) / RATE;
  return { cos: Math.cos(angle), alpha: Math.sin(angle) / (2 * q) };
}

function normal(input: [number, number, number], output: [number, number, number]): Filter {
  const [scale] = output;
  return { in: [input[0] / scale, input[1] / scale, input[2] / scale], out: [output[1] / scale, output[2] / scale] };
}

/** Gives a filtered copy. */
export function filter(samples: Float32Array, { in: [b0, b1, b2], out: [a1, a2] }: Filter): Float32Array {
  const result = new Float32Array(samples.length);
  let first = 0;
  let second = 0;
  for (let i = 0; i < samples.length; i++) {
    const x = samples[i];
    const y = b0 * x + first;
    first = b1 * x - a1 * y + second;
    second = b2 * x - a2 * y;
    result[i] = y;
  }
  return result;
}
