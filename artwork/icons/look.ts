import type { Motif } from './motifs';

/** Draws a motif in a 100 x 100 box around 0,0. */
export type Drawing = (tier?: number, dye?: string, sign?: string) => string;

/** A motif and how it is dressed. What is left out is the motif's own. */
export interface MotifLook {
  motif: Motif;
  /** How well it is made: 1 plain to 6 splendid. */
  tier?: number;
  /** Colour of its main surface, "#rrggbb". */
  dye?: string;
  /** The brush letter on it; a book takes two. */
  sign?: string;
  /** A brush letter on a small seal in the corner: whose it is. */
  owner?: string;
  /** Only a piece of it. */
  isShard?: boolean;
}

/** What an icon shows: a thing, or the hero that fragments belong to. */
export type IconLook = MotifLook | { hero: number };
