import { KINGDOM, mix, type Kingdom } from '../kit/colours';
import type { PatternName } from '../kit/svg';
import type { BeardName } from './shapes/beards';
import { HAIR, SKIN, type FaceMark, type FaceName } from './shapes/faces';
import type { HatName } from './shapes/hats';
import type { BackName, CapeName } from './shapes/back';
import type { ChestName, GarbName } from './shapes/torso';
import type { WeaponName } from './shapes/weapons';
import type { Dyes } from './shapes/strokes';
import type { StanceName } from './motion/stances';

/** How one puppet differs from all others. */
export interface Look {
  kingdom: Kingdom;
  sex: 'm' | 'f';
  build: BuildName;
  stance: StanceName;
  /** The kingdom's dye, thinned or darkened. */
  tone: 'pale' | 'plain' | 'deep';
  /** The second dye: cape, collar, tassels. */
  accent: string;
  skin: keyof typeof SKIN;
  face: FaceName;
  mark: FaceMark;
  hair: keyof typeof HAIR;
  beard: BeardName;
  hat: HatName;
  garb: GarbName;
  /** The pattern cut into the armour, and what it carries on the breast. */
  cut: PatternName;
  chest: ChestName;
  cape: CapeName;
  back: BackName;
  weapon: WeaponName;
  offhand: WeaponName;
}

/** Proportions, each against a grown man of middle height. */
export interface Build {
  size: number;
  /** Width of trunk and limbs. */
  bulk: number;
  legs: number;
  head: number;
}

export const BUILD = {
  middle: { size: 1, bulk: 1, legs: 1, head: 1 },
  tall: { size: 1.08, bulk: 0.94, legs: 1.08, head: 0.94 },
  giant: { size: 1.14, bulk: 1.2, legs: 0.98, head: 0.92 },
  stout: { size: 0.98, bulk: 1.28, legs: 0.86, head: 1.02 },
  stocky: { size: 0.93, bulk: 1.16, legs: 0.88, head: 1.06 },
  short: { size: 0.86, bulk: 1, legs: 0.9, head: 1.12 },
  lean: { size: 1.02, bulk: 0.84, legs: 1.04, head: 0.98 },
  old: { size: 0.94, bulk: 0.9, legs: 0.92, head: 1.02 },
  slender: { size: 0.96, bulk: 0.84, legs: 1.04, head: 0.96 },
  petite: { size: 0.86, bulk: 0.84, legs: 0.94, head: 1.08 },
  child: { size: 0.92, bulk: 0.92, legs: 0.7, head: 1.42 },
} satisfies Record<string, Build>;

export type BuildName = keyof typeof BUILD;

export function dyesOf({ kingdom, tone, accent, hair, skin }: Look): Dyes {
  const { base } = KINGDOM[kingdom];
  const cloth = { pale: mix(base, '#f3ead2', 0.52), plain: base, deep: mix(base, '#1a1210', 0.38) }[tone];
  return { cloth, accent, hair: HAIR[hair], skin: SKIN[skin] };
}
