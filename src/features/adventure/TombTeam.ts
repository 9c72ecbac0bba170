import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { AdventureConst } from './AdventureConst';

const PLACES = 5;
const { NOT_FIGHT_HERO_LIST: HEALERS } = AdventureConst;
const refuse = (text: string) => GlobalCtrl.getInstance().showErrorMsg(text);

/** The five who shall go into the tomb, while the player picks them. */
export class TombTeam {
  private slots: (HeroRecord | null)[] = [];

  /** `changed` hears the slots, and of whom it is about. */
  constructor(private readonly changed: (slots: readonly (HeroRecord | null)[], hero: HeroRecord) => void) {
    this.clear();
  }

  clear(): void {
    this.slots = Array.from({ length: PLACES }, () => null);
  }

  get heroes(): HeroRecord[] {
    return this.slots.filter((hero) => hero !== null);
  }

  private get isFull(): boolean {
    return this.heroes.length === PLACES;
  }

  has({ id }: HeroRecord): boolean {
    return this.heroes.some((hero) => hero.id === id);
  }

  hasSame({ base_id }: HeroRecord): boolean {
    return this.heroes.some((hero) => hero.base_id === base_id);
  }

  /** Picks a hero, or leaves him at home after all. */
  toggle(hero: HeroRecord): void {
    const at = this.slots.findIndex((one) => one?.id === hero.id);
    if (at >= 0) this.slots[at] = null;
    if (this.isFull) return refuse('上阵人数已满');
    if (this.hasSame(hero)) return refuse('不能同时上阵2个相同武将');
    if (at < 0 && HEALERS.includes(hero.base_id)) refuse('不能上阵治疗武将');
    else if (at < 0) this.slots[this.slots.indexOf(null)] = hero;
    this.changed(this.slots, hero);
  }

  /** Fills the free places with the strongest of a kingdom, 0 for all. */
  fill(realm: number): void {
    if (this.isFull) return refuse('上阵人数已满');
    const heroes = this.listOf(realm);
    this.slots.forEach((slot, i) => {
      const next = slot ? undefined : heroes.find((hero) => !this.hasSame(hero) && !HEALERS.includes(hero.base_id));
      if (!next) return;
      this.slots[i] = next;
      this.changed(this.slots, next);
    });
  }

  listOf(realm: number): HeroRecord[] {
    const roster = HeroCtrl.getInstance();
    return roster.sortHeroList(roster.getHeroDataByRealm(realm));
  }
}
