import type { HeroSheet, Role } from './heroes';

const RANKS: readonly Role[] = ['tank', 'damage', 'control', 'support'];

/** As a team stands best: who takes the blows in the first places, who helps the others in the last. */
export const fromFrontToBack = (team: readonly HeroSheet[]): HeroSheet[] =>
  team.toSorted((a, b) => RANKS.indexOf(a.role) - RANKS.indexOf(b.role));
