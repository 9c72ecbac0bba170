import { RATE, seconds, type Sound } from './sound';

/** Lengths of the eight echo paths, in samples; no two share a rhythm. */
const PATHS = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];
const SPREAD = [142, 379, 107, 277];
const PRE_DELAY = 0.012;
/** Below this frequency nothing is sent round: an echoing bass only booms. */
const LOW_CUT = 170;

/**
 * The echo of a wooden hall for what is sent into it: eight paths whose ends are mixed and sent round again.
 * `fade` is the time in seconds until it is silent. In a loop the echo of the end sounds on at the start.
 */
export function room([left, right]: Sound, fade: number, loop: boolean): Sound {
  const { length } = left;
  const result = [new Float32Array(length), new Float32Array(length)];
  const inputs = [entrance(left), entrance(right)];
  const lines = PATHS.map((path) => new Float32Array(path));
  const keep = PATHS.map((path) => 10 ** ((-3 * path) / RATE / fade));
  const dull = new Float32Array(PATHS.length);
  const ends = new Float32Array(PATHS.length);
  const late = seconds(PRE_DELAY);

  for (let i = loop ? -Math.min(length, seconds(fade)) : 0; i < length; i++) {
    const from = loop ? (i - late + length) % length : i - late;
    const sentLeft = inputs[0](from);
    const sentRight = inputs[1](from);
    let sum = 0;
    for (let path = 0; path < PATHS.length; path++) {
      const place = (i + length) % PATHS[path];
      // Wood and cloth swallow the high tones first.
      dull[path] += (lines[path][place] - dull[path]) * 0.55;
      ends[path] = dull[path] * keep[path];
      sum += ends[path];
    }
    for (let path = 0; path < PATHS.length; path++) {
      lines[path][(i + length) % PATHS[path]] = ends[path] - sum / 4 + (path % 2 ? sentRight : sentLeft);
    }
    if (i < 0) continue;
    result[0][i] = 0.35 * (ends[0] - ends[2] + ends[4] - ends[6] + 0.4 * (ends[1] + ends[5]));
    result[1][i] = 0.35 * (ends[1] - ends[3] + ends[5] - ends[7] + 0.4 * (ends[2] + ends[6]));
  }
  return result;
}

/** Takes the bass out of a channel and smears its sharp sounds over some milliseconds, so that echoes don't rattle. */
function entrance(channel: Float32Array): (index: number) => number {
  const lines = SPREAD.map((length) => new Float32Array(length));
  const speed = 1 - Math.exp((-2 * Math.PI * LOW_CUT) / RATE);
  let bass = 0;
  let time = 0;
  return (index) => {
    let value = index < 0 ? 0 : channel[index];
    bass += (value - bass) * speed;
    value -= bass;
    for (const line of lines) {
      const place = time % line.length;
      const old = line[place];
      const fresh = value + 0.6 * old;
      line[place] = fresh;
      value = old - 0.6 * fresh;
    }
    time++;
    return value;
  };
}
