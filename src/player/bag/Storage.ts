import type { ItemShowData } from './ItemShowData';

/** The client's copy of one storage of the server. A change costs the same however much lies in it. */
export class Storage {
  /** In the order in which the goods came. */
  private readonly byId = new Map<number, ItemShowData>();
  private readonly goods: ItemShowData[] = [];
  /** Goods have gone; whoever next reads the list has it closed up. */
  private hasGaps = false;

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

  add(goods: ItemShowData): void {
    this.byId.set(goods.id, goods);
    if (!this.hasGaps) this.goods.push(goods);
  }

  remove(id: number): void {
    if (this.byId.delete(id)) this.hasGaps = true;
  }

  clear(): void {
    this.byId.clear();
    this.goods.length = 0;
    this.hasGaps = false;
  }
}
