import { heroesByPlace } from '../../battle/formation/heroesByPlace';
import { group } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { heroCard } from '../../player/heroes/heroCard';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { WarFighter } from './guildWarMessages';

const CARD = { across: 168, down: 232 };
/** An empty place. */
const NOBODY = { base_id: 0, star: -1 };

const card = <const N extends 0 | 1 | 2 | 3 | 4 | 5>(n: N) =>
  heroCard({ id: `item${n}`, x: (n % 3) * CARD.across, y: Math.floor(n / 3) * CARD.down });

const TeamCardsSkin = group({ width: CARD.across * 3, height: CARD.down * 2 }, [
  card(0),
  card(1),
  card(2),
  card(3),
  card(4),
  card(5),
]);

/** Six heroes as they stand: the front rank above the back. */
export class TeamCards extends skinned(Group, TeamCardsSkin) {
  private readonly slots = [this.item0, this.item1, this.item2, this.item3, this.item4, this.item5].map((view) => {
    const slot = new HeroItemSlot(view, true);
    slot.nullVisible = false;
    return slot;
  });

  show(team: Pick<WarFighter, 'hero_list' | 'pos_list'> | undefined): void {
    const heroes = team ? heroesByPlace(team.pos_list, team.hero_list) : [];
    this.slots.forEach((slot, i) => {
      const hero = heroes[i];
      slot.updateData(hero ? { base_id: hero.base_id, star: hero.star, lev: hero.lev } : NOBODY);
    });
  }
}

export const teamCards = element(TeamCards);
