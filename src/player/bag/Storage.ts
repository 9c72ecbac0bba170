import type { ItemShowData } from './ItemShowData';

/** The client's copy of one storage of the server. */
export class Storage {
  /** In the order in which the goods came; the same list for the whole run. */
  readonly list: ItemShowData[] = [];
  private readonly byId = new Map<number, ItemShowData>();

  find(id: number): ItemShowData | undefined {
    return this.byId.get(id);
  }

  add(goods: ItemShowData): void {
    this.list.push(goods);
    this.byId.set(goods.id, goods);
  }

  remove(id: number): ItemShowData | undefined {
    const goods = this.byId.get(id);
    if (!goods) return undefined;
    this.byId.delete(id);
    this.list.splice(this.list.indexOf(goods), 1);
    return goods;
  }

  clear(): void {
    this.list.length = 0;
    this.byId.clear();
  }
}
