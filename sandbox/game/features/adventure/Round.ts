import { ERoundFightType } from '../../../../src/battle/FightConst';
import type { AttrName } from '../../../world/awards';
import { TOMB_SCENE } from '../../../world/fightScenes';
import { adventureTable, carriedBy } from '../../../world/tomb';
import { TOMB_KEY } from '../../../world/tombEvents';
import type { Reward } from '../../goodsRules';
import type { Profile } from '../../people';
import { aftermath, type FightStart, fullLivesOf, seedFrom } from '../fights/records';
import { strengthenedTeam } from '../fights/teams';
import { type Guard, Layer, type Slab } from './Layer';
import type { Ware } from './merchants';

/** Who hasn't won by then has lost. */
const MOST_ROUNDS = 10;
const USES = { life: 5, soul: 2 };
const HEALED = 0.5;
/** What one of the tomb's buffs is worth, in parts of a whole. */
const STACK = 0.005;
const RAISES: Readonly<Record<number, { times?: AttrName[]; plus?: AttrName }>> = {
  21101: { plus: 'damageUp' },
  21201: { times: ['attack'] },
  21301: { plus: 'evasion' },
  21401: { plus: 'crit' },
  21501: { plus: 'damageDown' },
  21601: { times: ['physicalDefence', 'spellDefence'] },
};

export const CHESTS = Object.values(adventureTable().target);

/** Two days in the tomb with five heroes: their wounds stay. */
export class Round {
  layer: Layer;
  /** The share of his life that each of the team has left. */
  readonly lives = new Map<number, number>();
  /** Who fights next. */
  fighter = 0;
  readonly buffs = new Map<number, number>();
  readonly claimed = new Set<number>();
  kills = 0;
  uncovered = 0;
  readonly usesLeft = { ...USES };
  /** A duel has been fought, and the player hasn't seen its end. */
  isWatching = false;
  /** What fallen guards carried; it is told with what lies around them. */
  carried: Reward[] = [];
  /** What merchants have shown. */
  readonly wares: Ware[] = [];
  /** Finds are being picked up. */
  isPicking = false;

  constructor(
    depth: number,
    private readonly chance: () => number,
  ) {
    this.layer = new Layer(depth, chance);
  }

  goTo(depth: number): void {
    this.layer = new Layer(depth, this.chance);
  }

  begin(heroes: readonly number[]): void {
    for (const id of heroes) this.lives.set(id, 1);
    [this.fighter] = heroes;
  }

  setLife(id: number, life: number): void {
    this.lives.set(id, life);
    if (this.lives.get(this.fighter)) return;
    this.fighter = [...this.lives].find(([, left]) => left > 0)?.[0] ?? this.fighter;
  }

  heal(id: number): void {
    this.setLife(id, Math.min(this.lives.get(id)! + HEALED, 1));
  }

  private withBuffs(team: Profile): Profile {
    const times: Partial<Record<AttrName, number>> = {};
    const plus: Partial<Record<AttrName, number>> = {};
    for (const [id, stacks] of this.buffs) {
      for (const name of RAISES[id].times ?? []) times[name] = 1 + stacks * STACK;
      if (RAISES[id].plus) plus[RAISES[id].plus] = Math.round(stacks * STACK * 10_000);
    }
    return strengthenedTeam(team, { times, plus });
  }

  /** `hero` is a team of one. */
  duel(slab: Slab, hero: Profile, startTime: number): FightStart {
    const guard = slab.guard!;
    const [{ id }] = hero.hero_list;
    const start: FightStart = {
      type: ERoundFightType.adventure,
      scene: TOMB_SCENE,
      attacker: this.withBuffs(hero),
      defender: guard.team,
      seed: seedFrom(this.chance()),
      startTime,
      rounds: MOST_ROUNDS,
      lives: { attacker: new Map([[id, this.lives.get(id)!]]), defender: guard.lives },
    };
    const { isWon, attacker, defender } = aftermath(start);
    guard.lives = defender;
    this.setLife(id, attacker.get(id)!);
    if (isWon) this.fell(slab.id, guard);
    return start;
  }

  fell(slab: number, { level, hasKey }: Guard): void {
    this.uncovered += this.layer.fell(slab);
    this.kills++;
    this.carried.push(carriedBy(this.layer.depth, level));
    if (hasKey) this.carried.push({ base_id: TOMB_KEY, num: 1 });
  }

  /** 0 before so many have fallen, 1 when the chest waits, 2 when it has been opened. */
  statusOf = (kills: number): number => (this.claimed.has(kills) ? 2 : Number(this.kills >= kills));
}

/** A team of one, and all the life that he has. */
export const alone = (profile: Profile, hero: Profile['hero_list'][number]): Profile => ({
  ...profile,
  hero_list: [hero],
  pos_list: [{ pos: 2, id: hero.id }],
  ga_list: [],
});
export const fullLifeOf = (team: Profile): number => fullLivesOf(team).get(team.hero_list[0].id)!;
