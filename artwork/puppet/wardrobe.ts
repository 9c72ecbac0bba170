/*
 * Turns a person into the full look that a puppet is drawn from. An entry under the person's name
 * wins; otherwise a rule picks an outfit by sex, role and reach and draws the details from that
 * outfit's lists. Either result is laid over the outfit's defaults, and kingdom and sex are set
 * last. The draws start from the person's id and are used up in order, so reordering picks or
 * changing a list's length alters the looks of people who have no entry.
 */
import type { Kingdom } from '../kit/colours';
import { randomFrom } from '../kit/random';
import type { BuildName, Look } from './look';
import type { StanceName } from './motion/stances';
import { CHOSEN } from './heroOutfits';
import { OUTFIT, type Outfit } from './outfits';
import type { BeardName } from './shapes/beards';
import type { FaceName } from './shapes/faces';
import type { HatName } from './shapes/hats';
import type { WeaponName } from './shapes/weapons';

/** What the wardrobe needs to know of a person. */
export interface Person {
  id: number;
  /**
   * The key into `CHOSEN`, matched exactly: a renamed person falls back to the rule.
   */
  name: string;
  kingdom: Kingdom;
  sex: 'm' | 'f';
  /**
   * 'damage' and 'tank' count as fighting; the other two lead to 'scholar' or 'lady'.
   */
  role: 'damage' | 'control' | 'tank' | 'support';
  /**
   * Matters only for those who fight; a 'far' support gets no bow.
   */
  reach: 'near' | 'far';
}

/** Everyone's look: chosen by hand where there is a choice, by rule for all others. */
export function lookOf(person: Person): Look {
  // `from` is split off because it only names the outfit and is no part of a look.
  const { from, ...chosen } = CHOSEN[person.name] ?? byRule(person);
  return { ...OUTFIT[from], ...chosen, kingdom: person.kingdom, sex: person.sex };
}

const ACCENTS = ['#d8a23a', '#c8402f', '#f2efe6', '#2f8f9a', '#8a6ac0', '#e8902a', '#58a868', '#e58a94', '#5a7ac8', '#c9b58a'];

interface Choices {
  builds: BuildName[];
  stances: StanceName[];
  hats: HatName[];
  weapons: WeaponName[];
  faces: FaceName[];
  beards: BeardName[];
}

const BEARDS: BeardName[] = ['none', 'moustache', 'goatee', 'short', 'full', 'long', 'forked', 'walrus', 'whiskers', 'three'];

/**
 * The `Record` type demands an entry for each outfit. No list may be empty, or `pick` would return
 * undefined.
 */
const CHOICES: Record<keyof typeof OUTFIT, Choices> = {
  general: {
    builds: ['middle', 'tall', 'stocky', 'lean', 'giant', 'stout', 'short'],
    stances: ['upright', 'ready', 'planted', 'trailing', 'proud', 'shouldered', 'stalking'],
    hats: ['crested', 'iron', 'winged', 'pheasant', 'horned', 'fur', 'tiger', 'turban', 'ponytail', 'knot'],
    weapons: ['spear', 'glaive', 'lance', 'daggeraxe', 'trident', 'battleaxe', 'snake', 'cleaver', 'sabre', 'mace'],
    faces: ['noble', 'square', 'hawk', 'bold', 'young', 'fierce'],
    beards: BEARDS,
  },
  ruffian: {
    builds: ['stocky', 'giant', 'stout', 'short'],
    stances: ['broad', 'shouldered', 'trailing', 'ready'],
    hats: ['bare', 'loose', 'turban', 'horned', 'fur', 'knot'],
    weapons: ['sabre', 'mace', 'hammer', 'battleaxe', 'flail', 'cleaver', 'hatchet'],
    faces: ['fierce', 'square', 'bold', 'plump'],
    beards: ['bush', 'whiskers', 'short', 'walrus', 'full'],
  },
  scholar: {
    builds: ['middle', 'lean', 'tall', 'old', 'stout', 'short'],
    stances: ['scholar', 'courtly', 'speaking', 'bent'],
    hats: ['square', 'scarf', 'official', 'lofty', 'kerchief', 'knot', 'lotus', 'hood'],
    weapons: ['fan', 'scroll', 'crane', 'tablet', 'whisk', 'charm', 'staff', 'flute'],
    faces: ['calm', 'noble', 'gaunt', 'sage', 'hawk', 'young', 'plump'],
    beards: BEARDS,
  },
  lady: {
    builds: ['slender', 'petite', 'middle'],
    stances: ['gentle', 'dancer', 'courtly', 'speaking'],
    hats: ['cloud', 'buns', 'loops', 'veil', 'phoenix'],
    weapons: ['flute', 'silkfan', 'lute', 'lantern', 'ribbon', 'jade', 'zither'],
    faces: ['lady', 'girl'],
    beards: ['none'],
  },
  amazon: {
    builds: ['slender', 'petite', 'middle'],
    stances: ['ready', 'spread', 'stalking', 'proud'],
    hats: ['butterfly', 'ponytail', 'tribal', 'buns'],
    weapons: ['sword', 'spear', 'dagger', 'sabre', 'lance', 'crescent'],
    faces: ['heroine', 'girl'],
    beards: ['none'],
  },
};

/** Whoever speaks with a spread fan in the hand hides the face behind it. */
const FANS: WeaponName[] = ['fan', 'crane'];
const BOWS: WeaponName[] = ['bow', 'hornbow', 'crossbow'];

function byRule({ id, sex, role, reach }: Person): Partial<Outfit> & { from: keyof typeof OUTFIT } {
  const random = randomFrom(id);
  // Spends one draw: 0.37 on a list of ten gives index 3. An entry listed twice is twice as
  // likely, as 'plain' is among the tones.
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];
  const fights = role === 'damage' || role === 'tank';
  // Only a male tank spends a draw here: 0.3 makes him a 'ruffian', 0.7 a 'general'.
  const from =
    sex === 'f' ? (fights ? 'amazon' : 'lady') : !fights ? 'scholar' : role === 'tank' && random() < 0.5 ? 'ruffian' : 'general';
  const { builds, stances, hats, weapons, faces, beards } = CHOICES[from];
  const shoots = fights && reach === 'far';
  const build = pick(builds);
  const weapon = shoots ? pick(BOWS) : pick(weapons);
  // Properties are evaluated from top to bottom, so this order is the order of the draws. Archers
  // and fan holders have a fixed stance and skip that draw. Hair comes last, and so its extra draw
  // for the old shifts nothing else.
  return {
    from,
    build,
    stance: shoots ? 'archer' : FANS.includes(weapon) ? 'scholar' : pick(stances),
    hat: pick(hats),
    weapon,
    face: pick(faces),
    beard: pick(beards),
    accent: pick(ACCENTS),
    tone: pick(['pale', 'plain', 'plain', 'deep'] as const),
    ...(shoots && { back: 'quiver' as const, cape: 'none' as const }),
    ...(build === 'old' && { hair: pick(['grey', 'silver', 'white'] as const) }),
  };
}
