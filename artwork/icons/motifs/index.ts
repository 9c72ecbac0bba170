/*
 * Merges the motif tables into one lookup; names must differ between tables, because a later
 * spread silently replaces an earlier entry.
 */
import type { Drawing } from '../look';
import { ARMOUR } from './armour';
import { BOXES } from './boxes';
import { HALLS } from './halls';
import { PAPERS } from './papers';
import { PROVISIONS } from './provisions';
import { RELICS } from './relics';
import { TOKENS } from './tokens';
import { TREASURES } from './treasures';
import { WEAPONS } from './weapons';

/** Everything that an icon can show, by name. */
export const MOTIFS = {
  ...TREASURES,
  ...PAPERS,
  ...TOKENS,
  ...PROVISIONS,
  ...BOXES,
  ...RELICS,
  ...WEAPONS,
  ...ARMOUR,
  ...HALLS,
} satisfies Record<string, Drawing>;

/**
 * Follows from the table, so a motif added there becomes a valid name here without further change.
 */
export type Motif = keyof typeof MOTIFS;
