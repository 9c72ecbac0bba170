import type { Payload } from '../../src/net/schema';
import { IEquipAttrType, storageTypeGroup } from '../../src/player/bag/BackpackConst';
import type { itemSchema } from '../../src/net/sharedSchemas';
import { ITEMS } from '../world/items';
import { NEWCOMERS_GOODS, STARTING_GOODS, STARTING_PIECES } from './startingGoods';

export type Item = Payload<typeof itemSchema>;

const FIRST_ITEM = 10_001;
/** A god animal starts at level 1 without a star. */
const NEW_GOD_ANIMAL = [
  [IEquipAttrType.ex_god_animal_streng, 1],
  [IEquipAttrType.ex_god_animal_star, 0],
];

/** A player's goods: equal ones lie on stacks as high as the catalogue allows, god animals each by itself. */
export class Storages {
  private nextId = FIRST_ITEM;
  private readonly lists = new Map<number, Item[]>([
    [storageTypeGroup.backpack, []],
    [storageTypeGroup.godAnimal, []],
  ]);

  constructor(isNewcomer: boolean) {
    if (isNewcomer) {
      for (const [baseId, quantity] of NEWCOMERS_GOODS) this.add(baseId, quantity);
      return;
    }
    for (const [baseId, quantity] of STARTING_GOODS) this.add(baseId, quantity);
    for (const { base_id, exattr } of STARTING_PIECES) this.add(base_id, 1, exattr);
  }

  list(type: number): Item[] {
    return this.lists.get(type) ?? [];
  }

  get bag(): Item[] {
    return this.list(storageTypeGroup.backpack);
  }

  find(id: number): Item | undefined {
    return this.bag.find((item) => item.id === id);
  }

  /** The pieces of the bag that a request names; nothing unless all are there, and each is named once. */
  named(list: readonly { id: number; quantity: number }[]): { item: Item; quantity: number }[] | undefined {
    const named = list.flatMap(({ id, quantity }) => {
      const item = this.find(id);
      return item && quantity > 0 && quantity <= item.quantity ? [{ item, quantity }] : [];
    });
    const isSound = list.length > 0 && new Set(named.map(({ item }) => item)).size === list.length;
    return isSound ? named : undefined;
  }

  /** Pieces of this kind that nothing was spent on, stack by stack: what was made better never pays for anything. */
  plain(baseId: number): Item[] {
    return this.bag.filter((item) => item.base_id === baseId && !item.exattr.length);
  }

  count(baseId: number): number {
    return this.plain(baseId).reduce((sum, { quantity }) => sum + quantity, 0);
  }

  /** The number of a piece that lies in no storage. */
  newId(): number {
    return this.nextId++;
  }

  private create(type: number, baseId: number, quantity: number, exattr: Item['exattr'] = []): Item {
    const list = this.list(type);
    const { color } = ITEMS[baseId];
    const item = { id: this.newId(), old_id: 0, pos: list.length + 1, base_id: baseId, bind: 1, quantity, lev: 1, color, exattr };
    list.push(item);
    return item;
  }

  /** Gives the stacks that have grown, or are new. What was made better lies by itself. */
  add(baseId: number, quantity: number, exattr: Item['exattr'] = []): Item[] {
    const { overlap } = ITEMS[baseId];
    const stacks: Item[] = [];
    for (let left = quantity; left > 0;) {
      const begun = exattr.length ? undefined : this.plain(baseId).find((stack) => stack.quantity < overlap);
      const stack = begun ?? this.create(storageTypeGroup.backpack, baseId, 0, exattr);
      const added = Math.min(left, overlap - stack.quantity);
      stack.quantity += added;
      left -= added;
      stacks.push(stack);
    }
    return stacks;
  }

  addGodAnimal(baseId: number): Item {
    const exattr = NEW_GOD_ANIMAL.map(([type, value]) => ({ type, target: 0, value, desc: '' }));
    return this.create(storageTypeGroup.godAnimal, baseId, 1, exattr);
  }

  /** What is used up has quantity 0 and lies in no storage any more. */
  take(item: Item, quantity: number): void {
    item.quantity -= quantity;
    const list = item.quantity ? undefined : [...this.lists.values()].find((one) => one.includes(item));
    list?.splice(list.indexOf(item), 1);
  }
}
