import { embattleHelpType, embattleType } from '../../../../src/battle/formation/EmbattleConst';
import { ERoundFightType } from '../../../../src/battle/FightConst';
import { int64 } from '../../../../src/net/int64';
import { sceneFor } from '../../../world/fightScenes';
import { LAST_SHIP, SHIPS_FOR_A_CHEST } from '../../../world/expedition';
import { type Profile, profileOf } from '../../people';
import { partOf, type Player } from '../../Player';
import { aftermath, type FightStart, fullLivesOf, type Lives, seedFrom } from '../fights/records';
import { strengthenedTeam } from '../fights/teams';
import { type Hero, rosterOf } from '../heroes/roster';
import { helperFrom } from '../trial/lending';
import { type Guard, guardsFor } from './guards';

export enum EBlessing {
  attack = 20001,
  defence = 20101,
  life = 20201,
}
export const BLESSINGS = [EBlessing.attack, EBlessing.defence, EBlessing.life];
/** What each stack of them is worth. */
const GAIN = 0.2;
/** The smallest share of its life that the client is told of a hero who lives. */
const LEAST = 1 / 10_000;

/** One day of a player: everything begins anew at midnight. */
export class Day {
  /** 0 until one is chosen. */
  difficulty = 0;
  guards: readonly Guard[] = [];
  readonly claimed = new Set<number>();
  incense = 0;
  readonly blessings = new Map<EBlessing, number>();
  /** The share of its life that each own hero has left; the dead have none, and whoever isn't named all of it. */
  readonly lives = new Map<number, number>();
  /** Whose heroes have won with the player. */
  readonly helped = new Set<number>();

  constructor(private readonly player: Player) {}

  choose(difficulty: number): void {
    this.difficulty = difficulty;
    this.guards = guardsFor(this.player, difficulty);
  }

  /** The ship that is fought for next; the last one when all have burnt. */
  get current(): number {
    return this.guards.find(({ isBeaten }) => !isBeaten)?.id ?? LAST_SHIP;
  }

  isBeaten(ship: number): boolean {
    return this.guards[ship - 1]?.isBeaten ?? false;
  }

  /** Behind which ships chests wait. */
  get waitingChests(): number[] {
    const isWaiting = (id: number) => id % SHIPS_FOR_A_CHEST === 0 && !this.claimed.has(id);
    return this.guards.flatMap(({ id, isBeaten }) => (isBeaten && isWaiting(id) ? [id] : []));
  }

  lifeOf(heroId: number): number {
    return this.lives.get(heroId) ?? 1;
  }

  /** The player's own heroes who have fallen, or those who are only wounded. */
  hurt(isDead: boolean): Hero[] {
    return rosterOf(this.player).heroes.filter(({ id }) => this.lifeOf(id) < 1 && (this.lifeOf(id) === 0) === isDead);
  }

  /** Wounds stay on both sides, and blessings are used up, whoever wins. */
  fight(team: Profile, owner: number): { start: FightStart; isWon: boolean } {
    const guard = this.guards[this.current - 1];
    const stacks = (blessing: EBlessing) => GAIN * (this.blessings.get(blessing) ?? 0);
    const defence = 1 + stacks(EBlessing.defence);
    const times = { attack: 1 + stacks(EBlessing.attack), physicalDefence: defence, spellDefence: defence };
    const healed = (life: number) => (life ? Math.min(life + stacks(EBlessing.life), 1) : 0);
    const lives: Lives = new Map(team.hero_list.map(({ id }) => [id, healed(this.lifeOf(id))]));
    const start: FightStart = {
      type: ERoundFightType.expedition,
      scene: sceneFor(guard.id),
      attacker: strengthenedTeam(team, { times }),
      defender: guard.team,
      seed: seedFrom(this.player.chance('expedition')),
      startTime: this.player.world.now(),
      lives: { attacker: lives, defender: guard.lives },
    };
    const { isWon, attacker, defender } = aftermath(start);
    const kept = (life: number) => (life ? Math.max(life, LEAST) : 0);
    for (const [id, life] of attacker) if (rosterOf(this.player).find(id)) this.lives.set(id, kept(life));
    guard.lives = new Map([...defender].map(([id, life]) => [id, kept(life)]));
    guard.isBeaten = isWon;
    this.blessings.clear();
    if (isWon && owner) this.helped.add(owner);
    return { start, isWon };
  }
}

/** Begins anew when `dayBegins` says so: what is left of the old day is paid first. */
export const expeditionOf = partOf((player) => ({ day: new Day(player), passed: new Set(player.isNewcomer ? [] : [1]) }));

export const inTenThousandths = (life: number): number => Math.round(life * 10_000);

/** What a hero has left and could have, when nobody stands by it. */
export function lifeOfHero(player: Player, hero: Hero): { hp: number; hp_max: number } {
  const alone = { ...profileOf(player.id, player.world)!, hero_list: [hero], pos_list: [{ pos: 1, id: hero.id }] };
  const hp_max = fullLivesOf(alone).get(hero.id)!;
  const life = expeditionOf(player).day.lifeOf(hero.id);
  return { hp: Math.ceil(hp_max * life), hp_max };
}

/** For the screen where the team is arranged: own heroes who are hurt, and others' who have helped to win. */
export function woundsOf(player: Player): { rid: int64; id: number; hp: number }[] {
  const { day } = expeditionOf(player);
  const rid = int64.from(player.id);
  const own = [...day.hurt(false), ...day.hurt(true)].map(({ id }) => ({ rid, id, hp: inTenThousandths(day.lifeOf(id)) }));
  const others = [...day.helped].flatMap((owner) => {
    const hero = helperFrom(player, embattleHelpType.expedition, owner);
    return hero ? [{ rid: int64.from(owner), id: hero.id, hp: 10_000 }] : [];
  });
  return [...own, ...others];
}

export const LINE_UP = embattleType.expedition;
