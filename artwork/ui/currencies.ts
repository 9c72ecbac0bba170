import { CURRENCIES } from '../../sandbox/world/items/currencies';
import { MATERIALS } from '../../sandbox/world/items/materials';
import type { IconLook } from '../icons/look';
import { MOTIFS } from '../icons/motifs';
import type { Picture } from '../kit/sheet';
import { place } from '../kit/svg';
import { centred } from './picture';

const SIZE = 48;

/** Small icons beside amounts. A currency's icon has the number of its item, but for these. */
const OTHER_NUMBER: Record<number, number> = { 21: 30, 53: 22, 54: 27, 55: 28, 56: 29, 61: 31, 62: 32, 63: 36 };

const lookOf = (baseId: number): IconLook => MATERIALS.find(({ id }) => id === baseId)!.look;

/** Tokens that are counted in the bag and shown beside a price. */
const TOKENS: Record<number, IconLook> = {
  19: lookOf(1000070),
  20: lookOf(1000080),
  25: { motif: 'letter', dye: '#8d1d16', sign: '将' },
  26: lookOf(1000190),
  33: { motif: 'compass', dye: '#3a2a8a' },
  34: lookOf(1000270),
  37: { motif: 'wineJar', dye: '#3f7a4a', sign: '梅' },
};

/** Beside numbers there is no room for a precious thing's light. */
const PLAIN_TIER = 3;

function small(number: number, look: IconLook): Picture[] {
  if ('hero' in look) return [];
  const drawing = MOTIFS[look.motif](Math.min(look.tier ?? PLAIN_TIER, PLAIN_TIER), look.dye, look.sign);
  return [centred(`tubiao_${number}`, SIZE, SIZE, place(0, 0, drawing, { scale: 0.44 }))];
}

const RANGE = [1, 2, 4, 5, 6, 7, 8, 9, 10, 13, 14, 16, 17, 18, 21, 53, 54, 55, 56, 61, 62, 63];

export const currencies: Picture[] = [
  ...CURRENCIES.filter(({ id }) => RANGE.includes(id)).flatMap(({ id, look }) => small(OTHER_NUMBER[id] ?? id, look)),
  ...Object.entries(TOKENS).flatMap(([number, look]) => small(Number(number), look)),
];
