import type { Profile } from '../../people';
import type { World } from '../../World';
import type { FightStart } from './records';

const MOST_PASSING = 200;

/** Heroes grow: a fight is seen again with those who fought it. */
const asNow = (profile: Profile): Profile => ({ ...profile, hero_list: profile.hero_list.map((hero) => ({ ...hero })) });

/** Fights that can be seen again, by their ids: what they began with is enough. */
class StoredFights {
  private readonly fights = new Map<number, FightStart>();
  /** Those that make room for later ones. */
  private readonly passing: number[] = [];
  private last = 0;

  /** One that `stays` is there until it is dropped. */
  store(start: FightStart, stays = false): number {
    const id = ++this.last;
    this.fights.set(id, { ...start, attacker: asNow(start.attacker), defender: asNow(start.defender) });
    if (!stays && this.passing.push(id) > MOST_PASSING) this.drop(this.passing.shift()!);
    return id;
  }

  find(id: number): FightStart | undefined {
    return this.fights.get(id);
  }

  drop(id: number): void {
    this.fights.delete(id);
  }
}

const worlds = new WeakMap<World, StoredFights>();

export function storedFights(world: World): StoredFights {
  let fights = worlds.get(world);
  if (!fights) worlds.set(world, (fights = new StoredFights()));
  return fights;
}
