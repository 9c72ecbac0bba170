import type { Dyes } from './strokes';

/** How the loose end of a headdress moves. */
export type Sway = 'feather' | 'cloth' | 'hair';

/** What sits on a head: drawn in the space of the face, over its hair. */
export interface Headdress {
  crown(dyes: Dyes): string;
  /** The loose end, drawn around the point that it hangs from; it lies under the crown. */
  tail?: { x: number; y: number; sway: Sway; art(dyes: Dyes): string };
  /** How far it rises above the neck. */
  height: number;
}
