import type { Squads } from './Squads';

const POSITIONS = [1, 2, 3, 4, 5, 6];

/** Keeps the squad on the idle map as the player's main team is saved. */
export class IdleTeam {
  /** Heroes by their places, as the squad was last told. */
  private readonly m_hangupHeroData = new Map<number, number>();

  constructor(private readonly squads: Squads) {}

  follow(heroes: ReadonlyMap<number, number>): void {
    for (const [position, baseId] of heroes) {
      if (this.m_hangupHeroData.get(position) === baseId) continue;
      this.m_hangupHeroData.set(position, baseId);
      this.squads.addMajorHangupHero(position, baseId);
    }
    const empty = POSITIONS.filter((position) => !heroes.has(position));
    for (const position of empty) this.m_hangupHeroData.delete(position);
    this.squads.hideHgMajorSurplusPlayer(empty);
  }

  /** The squad has only now come to the map. */
  changeHangupHero(): void {
    for (const position of POSITIONS) {
      const baseId = this.m_hangupHeroData.get(position);
      if (baseId) this.squads.addMajorHangupHero(position, baseId);
    }
  }

  clear(): void {
    this.m_hangupHeroData.clear();
  }
}
