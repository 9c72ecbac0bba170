/*
 * Holds five complete sets of clothing and features from which a look can be built. One base set
 * is spelled out in full; the other four spread it and override what differs, so a field they
 * leave alone follows the base. Kingdom and sex are absent and must be added before a set is a
 * whole look, as portrait.ts does for its unknown hero.
 */
import type { Look } from './look';

/** What a person wears; the kingdom gives the dye. */
export type Outfit = Omit<Look, 'kingdom' | 'sex'>;

/**
 * A change here reaches each set that does not override the field: the lady, for one, still takes
 * her mirrors and black hair from it.
 */
const general: Outfit = {
  build: 'middle',
  stance: 'upright',
  tone: 'plain',
  accent: '#d8a23a',
  skin: 'fair',
  face: 'noble',
  mark: 'none',
  hair: 'black',
  beard: 'none',
  hat: 'crested',
  garb: 'armour',
  cut: 'scale',
  chest: 'mirrors',
  cape: 'long',
  back: 'none',
  weapon: 'spear',
  offhand: 'none',
};

/** Whole outfits to start from. */
export const OUTFIT = {
  general,
  scholar: {
    ...general,
    stance: 'scholar',
    face: 'calm',
    hat: 'square',
    garb: 'robe',
    chest: 'sash',
    cape: 'none',
    weapon: 'fan',
    beard: 'moustache',
  },
  lady: {
    ...general,
    build: 'slender',
    stance: 'gentle',
    skin: 'rose',
    face: 'lady',
    hat: 'cloud',
    garb: 'dress',
    cape: 'none',
    weapon: 'flute',
  },
  amazon: {
    ...general,
    build: 'slender',
    stance: 'ready',
    skin: 'rose',
    face: 'heroine',
    hat: 'butterfly',
    garb: 'amazon',
    cape: 'short',
    weapon: 'sword',
  },
  ruffian: {
    ...general,
    build: 'stocky',
    stance: 'broad',
    skin: 'tan',
    face: 'fierce',
    hat: 'bare',
    beard: 'bush',
    garb: 'jerkin',
    cape: 'none',
    weapon: 'sabre',
  },
} satisfies Record<string, Outfit>;
