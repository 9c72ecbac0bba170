import { FAMOUS_HEROES, NEW_HERO } from '../../../world/festivalDraws';
import { Kept } from '../../Kept';
import type { Profile } from '../../people';
import { partOfWorld } from '../../World';
import type { FightStart } from './records';

/** What festivals' draws can bring is seen in these fights. */
export const LIKENESS = { newHero: 3, famous: 4, kits: 5, artifact: 6 };

/** Fights that everybody can see at any time have these ids: a great hero against a whole team, or like teams and an artifact. */
export const SHOWPIECES: Readonly<Record<number, number>> = {
  1: 405_020,
  2: 205_010,
  [LIKENESS.newHero]: NEW_HERO,
  [LIKENESS.famous]: FAMOUS_HEROES[0],
  // Nobody knows more of plans.
  [LIKENESS.kits]: 205_020,
  [LIKENESS.artifact]: 13_040_040,
};
const LAST_SHOWPIECE = 6;

/** Heroes grow: a fight is seen again with those who fought it. */
export const asNow = (profile: Profile): Profile => ({ ...profile, hero_list: profile.hero_list.map((hero) => ({ ...hero })) });

/** Fights that can be seen again: what they began with is enough. */
class StoredFights extends Kept<FightStart> {
  override store(start: FightStart, stays = false): number {
    return super.store({ ...start, attacker: asNow(start.attacker), defender: asNow(start.defender) }, stays);
  }
}

export const storedFights = partOfWorld(() => new StoredFights(LAST_SHOWPIECE));
