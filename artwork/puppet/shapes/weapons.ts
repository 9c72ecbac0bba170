/*
 * Merges three tables of drawing functions into one; where names clash, the later spread wins.
 */
import { SIDEARMS, TOOLS } from './arms';
import { POLEARMS } from './polearms';

/** Whatever a hand can hold, by name. */
export const WEAPONS = { none: () => '', ...POLEARMS, ...SIDEARMS, ...TOOLS } satisfies Record<
  string,
  (accent: string) => string
>;

export type WeaponName = keyof typeof WEAPONS;

/**
 * The cast gives every entry one signature, whatever parameters it declares.
 */
export const weapon = (name: WeaponName, accent: string): string => (WEAPONS[name] as (accent: string) => string)(accent);
