import { CAPS } from './caps';
import { COIFFURES } from './coiffures';
import type { Headdress } from './headdress';
import { HELMETS } from './helmets';

/** Everything that can sit on a head, by name. */
export const HATS = { ...HELMETS, ...CAPS, ...COIFFURES } satisfies Record<string, Headdress>;

export type HatName = keyof typeof HATS;

export const headdress = (name: HatName): Headdress => HATS[name];
