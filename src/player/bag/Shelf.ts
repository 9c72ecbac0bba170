import type { ItemShowData } from './ItemShowData';

/** Goods of one kind. What has been worked out about them holds until they change, however large the bag is. */
export class Shelf {
  /** In the order in which they came. */
  private readonly goods = new Map<number, ItemShowData>();
  private readonly answers = new Map<unknown, unknown>();

  put(goods: ItemShowData): void {
    this.goods.set(goods.id, goods);
    this.answers.clear();
  }

  remove(id: number): void {
    this.goods.delete(id);
    this.answers.clear();
  }

  /** A list of the caller's own. */
  get list(): ItemShowData[] {
    return [...this.goods.values()];
  }

  /** What this function finds out about the goods. It must be the same function each time, and look at nothing else. */
  ask<Answer>(question: (goods: readonly ItemShowData[]) => Answer): Answer {
    if (!this.answers.has(question)) this.answers.set(question, question(this.list));
    return this.answers.get(question) as Answer;
  }
}
