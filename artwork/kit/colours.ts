/** The palette, and how its colours are mixed. */
export const COLOUR = {
  ink: '#17100d',
  lacquer: '#2a120e',
  lacquerLight: '#4a2119',
  lacquerDeep: '#1c0c09',
  cinnabar: '#b32a1e',
  cinnabarLight: '#e0503a',
  cinnabarDeep: '#6e1510',
  gold: '#e3b15a',
  goldLight: '#ffe6a6',
  goldDeep: '#8d5b1f',
  paper: '#f4e6c6',
  paperLight: '#fbf1d8',
  paperDeep: '#e8d3a4',
  jade: '#2f8a76',
  jadeLight: '#7cc4ac',
  jadeDeep: '#175246',
  textOnPaper: '#3b2417',
  textOnLacquer: '#fff1cc',
  azurite: '#2a6a8a',
  malachite: '#3f9078',
  silk: '#f3dfa8',
  sun: '#d8402c',
} as const;

/** A dye with its light and its deep neighbour. */
export interface Dye {
  base: string;
  light: string;
  deep: string;
}

export type Kingdom = 'wei' | 'shu' | 'wu' | 'qun';

/**
 * `sign` is the kingdom's written character; the three colours serve wherever a `Dye` is expected.
 */
export const KINGDOM: Record<Kingdom, Dye & { sign: string }> = {
  wei: { sign: '魏', base: '#2f62a8', light: '#7fb0e6', deep: '#15305c' },
  shu: { sign: '蜀', base: '#2f8a4e', light: '#86cf8c', deep: '#123f26' },
  wu: { sign: '吴', base: '#c23a2a', light: '#f0907a', deep: '#5e130e' },
  qun: { sign: '群', base: '#a97a26', light: '#eac877', deep: '#4d340d' },
};

export type Quality = 'white' | 'green' | 'blue' | 'purple' | 'orange' | 'red';

/** In the order of the colour codes, which count from 1. */
export const QUALITIES: Quality[] = ['white', 'green', 'blue', 'purple', 'orange', 'red'];

/**
 * Keyed by name, so the order here means nothing; whoever starts from a colour code goes through
 * `QUALITIES` first.
 */
export const QUALITY: Record<Quality, Dye> = {
  white: { base: '#cfcabd', light: '#ffffff', deep: '#77726a' },
  green: { base: '#4fae45', light: '#b5f09a', deep: '#1d5a20' },
  blue: { base: '#3987e0', light: '#a6d6ff', deep: '#143f86' },
  purple: { base: '#a24fe0', light: '#e6b8ff', deep: '#4b1a80' },
  orange: { base: '#f08a1e', light: '#ffdb8a', deep: '#8a3f06' },
  red: { base: '#e2322c', light: '#ffab8f', deep: '#7a0c10' },
};

/**
 * Red, green and blue as numbers: "#c08a34" gives 192, 138, 52. It needs all six digits; a short
 * form such as "#fff" leaves the last channel NaN.
 */
const channels = (hex: string) => [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16));

/** The colour `share` of the way from `from` to `to`, both "#rrggbb". */
export function mix(from: string, to: string, share: number): string {
  // Each channel moves on its own and is rounded, then padded to two digits, so that the result is
  // again "#rrggbb" and can be mixed further. The share is not clamped: keep it from 0 to 1, or a
  // channel may leave 0 to 255.
  const target = channels(to);
  return (
    '#' +
    channels(from)
      .map((value, i) =>
        Math.round(value + (target[i] - value) * share)
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')
  );
}

/**
 * Goes towards a warm near-black instead of pure black: "#c08a34" at 0.4 becomes "#7a5722".
 */
export const darker = (colour: string, share = 0.4) => mix(colour, '#120a08', share);
/**
 * Goes towards cream instead of white: "#2f62a8" at 0.25 becomes "#6386b2".
 */
export const lighter = (colour: string, share = 0.4) => mix(colour, '#fff3d0', share);
