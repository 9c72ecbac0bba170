import type { HangupHeroActor } from './HangupHeroActor';

/** Who is struck first, by places in the squad; its enemies also strike in this order. */
const FRONT_FIRST = [2, 1, 0, 5, 4, 3];
const ROW = 3;

/** Whose turn it is in a fight that goes turn by turn, and who is struck. */
export class TurnOrder {
  private waiting: number[] = [];

  constructor(private readonly squad: { getHgChildByStand(slot: number): HangupHeroActor | undefined }) {}

  resetAtkIndex(isMine: boolean): void {
    this.waiting = isMine ? [0, 1, 2, 3, 4, 5] : [...FRONT_FIRST];
  }

  /** Nobody when everybody has had a turn. */
  getAtkPlayer(): { hero: HangupHeroActor; slot: number } | undefined {
    for (let slot = this.waiting.shift(); slot !== undefined; slot = this.waiting.shift()) {
      const hero = this.squad.getHgChildByStand(slot);
      if (hero) return { hero, slot };
    }
    return undefined;
  }

  /** Whoever stands opposite the attacker, or else the first in front. */
  getHitPlayer(attackerSlot: number): HangupHeroActor | undefined {
    const opposite = this.squad.getHgChildByStand(FRONT_FIRST[attackerSlot % ROW]);
    return opposite ?? FRONT_FIRST.map((slot) => this.squad.getHgChildByStand(slot)).find((hero) => hero !== undefined);
  }
}
