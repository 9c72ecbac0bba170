/*
 * Shows a hero's head with a bar for his life, and finds the one who fights next in a row of such
 * slots. `updateData` keeps the record in `itemData`, which both the tap and `markFighter` read
 * afterwards.
 */
import { group, progressBar } from '../../core/kit/elements';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { ComHeroHeadSlot } from '../../player/widgets/ComHeroHeadSlot';
import { heroHeadCell } from '../../player/widgets/heroHeadCell';
import { AdventureCtrl } from './AdventureCtrl';
import type { AdventureHeroData } from './adventureRecords';

const FALLEN = 1;

const AdventureHeroItemSkin = group({ width: 114, height: 140 }, [
  group({ id: 'itemGroup', width: 114, height: 140, touchEnabled: true }, [
    heroHeadCell({ id: 'item' }),
    progressBar({ id: 'bar', x: 0, y: 118, width: 114, height: 22 }),
  ]),
]);

/** One of the team, or whom he meets, with the life that he has left. */
export class AdventureHeroItemSlot extends skinned(Group, AdventureHeroItemSkin) {
  private readonly head = new ComHeroHeadSlot(this.item);
  itemData: AdventureHeroData | undefined;
  /** What a tap does: he fights next. */
  whenTapped = (hero: AdventureHeroData): void => AdventureCtrl.getInstance().duels.clickHeroFightItem(hero);

  constructor() {
    super();
    this.bar.labelFunction = undefined;
    // `whenTapped` is looked up at the tap and not now, so an owner may replace it later. An empty
    // slot ignores taps.
    this.itemGroup.addEventListener(Touch.tap, () => this.itemData && this.whenTapped(this.itemData));
  }

  /** Without a hero its place stays free. */
  updateData(hero: AdventureHeroData | undefined): void {
    this.itemData = hero;
    this.visible = hero !== undefined;
    // The head and the bar keep the former hero's values, which can't be seen while the slot is
    // hidden.
    if (!hero) return;
    const { curHp, maxHp, hero_data } = hero;
    this.head.updateData(hero_data);
    Object.assign(this.bar, { maximum: maxHp, value: curHp });
    // Exactly 0 life gives the status FALLEN; any other value gives 0.
    this.head.setStatusType(curHp ? 0 : FALLEN);
  }

  set select(isChosen: boolean) {
    this.head.setSelect(isChosen);
  }
}

export const adventureHeroItem = element(AdventureHeroItemSlot);

/** Marks who fights next; the dead have no mark. */
export function markFighter(slots: readonly AdventureHeroItemSlot[], id: number): AdventureHeroData | undefined {
  // Both conditions must hold: a hero with the right id but curHp 0 isn't found.
  const chosen = slots.find(({ itemData }) => itemData?.hero_data.id === id && itemData.curHp > 0);
  // One pass sets the new mark and removes the old one. If nobody was found, `chosen` is
  // undefined, no slot equals it, and the whole row loses its marks.
  for (const slot of slots) slot.select = slot === chosen;
  return chosen?.itemData;
}
