import { EmbattleModelItem, PLACE } from '../../battle/formation/EmbattleModelItem';
import { Group } from '../../engine/ui/Group';
import { group } from '../../core/kit/elements';
import { element, skinned } from '../../engine/ui/skin';
import type { HeroRecord } from '../../player/heroes/HeroRecord';

/** Heroes are some 180 high. */
const SIZE = 1.42;
/** From one hero to the next, and how much lower the rear stands. */
const STEP = 184;
const REAR = { x: 176, y: 50 };

/** A place of a team in a match; the rival's heroes face the player's. */
export class WarlordsModelItem extends EmbattleModelItem {
  constructor() {
    super();
    this.isMirrored = false;
  }

  set isMirrored(isMirrored: boolean) {
    this.modelGroup.scaleX = isMirrored ? -SIZE : SIZE;
    this.modelGroup.scaleY = SIZE;
  }

  show(hero: HeroRecord | undefined): void {
    this.setModel(hero?.base_id);
    if (hero) this.heroNameLab.text = `${hero.name} ${hero.lev}级`;
  }
}

const place = element(WarlordsModelItem);

const TeamFieldSkin = group({}, [
  place({ id: 'item1' }),
  place({ id: 'item4' }),
  place({ id: 'item2' }),
  place({ id: 'item5' }),
  place({ id: 'item3' }),
  place({ id: 'item6' }),
]);

/** A team's six places: the front towards the middle, the rear behind it. */
class TeamField extends skinned(Group, TeamFieldSkin) {
  readonly places: readonly WarlordsModelItem[] = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6];
  private isRival = false;
  /** Names lie over all heroes, whose heads reach up to them. */
  private readonly names = this.places.map(({ nameBg }) => {
    const over = this.addChild(new Group());
    Object.assign(over, { width: PLACE.width, height: PLACE.height, touchEnabled: false });
    over.addChild(nameBg);
    return over;
  });

  constructor() {
    super();
    this.spread(0);
  }

  set isMirrored(isMirrored: boolean) {
    this.isRival = isMirrored;
    for (const one of this.places) one.isMirrored = isMirrored;
    this.spread(0);
  }

  /** Taller phones have more room between the heroes. */
  spread(rest: number): void {
    this.places.forEach((one, i) => {
      const isRear = i > 2;
      one.x = isRear === this.isRival ? REAR.x : 0;
      one.y = (i % 3) * (STEP + rest / 3) + (isRear ? REAR.y : 0);
      this.names[i].moveTo(one.x, one.y);
    });
  }

  show(heroes: readonly (HeroRecord | undefined)[]): void {
    this.places.forEach((one, i) => one.show(heroes[i]));
  }
}

export const teamField = element(TeamField);
