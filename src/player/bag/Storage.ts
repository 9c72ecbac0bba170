import type { ItemShowData } from './ItemShowData';
import { Shelf } from './Shelf';

const NOTHING = new Shelf();

/** The client's copy of one storage of the server. A change costs the same however much lies in it. */
export class Storage {
  /** In the order in which the goods came. */
  private readonly byId = new Map<number, ItemShowData>();
  private readonly goods: ItemShowData[] = [];
  /** Goods have gone; whoever next reads the list has it closed up. */
  private hasGaps = false;
  private readonly shelves = new Map<string, Shelf>();

  /** `kindsOf` names the shelves on which goods can be looked for. */
  constructor(private readonly kindsOf: (goods: ItemShowData) => readonly string[] = () => []) {}

  /** The same list for the whole run. */
  get list(): readonly ItemShowData[] {
    if (this.hasGaps) {
      this.hasGaps = false;
      this.goods.length = 0;
      for (const goods of this.byId.values()) this.goods.push(goods);
    }
    return this.goods;
  }

  find(id: number): ItemShowData | undefined {
    return this.byId.get(id);
  }

  shelf(kind: string): Shelf {
    return this.shelves.get(kind) ?? NOTHING;
  }

  add(goods: ItemShowData): void {
    this.byId.set(goods.id, goods);
    if (!this.hasGaps) this.goods.push(goods);
    this.shelve(goods);
  }

  /** The record itself becomes another: views may hold it. */
  change(goods: ItemShowData, now: ItemShowData): void {
    const before = now.base_id === goods.base_id ? [] : this.kindsOf(goods);
    Object.assign(goods, now);
    const kinds = this.kindsOf(goods);
    for (const kind of before) if (!kinds.includes(kind)) this.shelves.get(kind)?.remove(goods.id);
    this.shelve(goods, kinds);
  }

  private shelve(goods: ItemShowData, kinds = this.kindsOf(goods)): void {
    for (const kind of kinds) {
      let shelf = this.shelves.get(kind);
      if (!shelf) this.shelves.set(kind, (shelf = new Shelf()));
      shelf.put(goods);
    }
  }

  remove(id: number): void {
    const goods = this.byId.get(id);
    if (!goods) return;
    this.byId.delete(id);
    this.hasGaps = true;
    for (const kind of this.kindsOf(goods)) this.shelves.get(kind)?.remove(id);
  }

  clear(): void {
    this.byId.clear();
    this.goods.length = 0;
    this.hasGaps = false;
    this.shelves.clear();
  }
}
