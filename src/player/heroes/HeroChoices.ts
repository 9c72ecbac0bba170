import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { HeroRecord } from './HeroRecord';
import { isMaterial, type StarUpNode } from './starUp';

/** The heroes that the player gives for a new star. What he ticks in the window for one kind counts once he confirms it. */
export class HeroChoices {
  private saved: number[][] = [];
  /** What they were chosen for. */
  private readonly kinds: StarUpNode[] = [];
  private ticked: number[] = [];
  private node: StarUpNode | undefined;

  /** Hears each time how many are chosen of a kind. */
  constructor(private readonly changed: (nodeIndex: number, num: number) => void) {}

  /** The ids that are chosen of each kind, in order. */
  get lists(): readonly (readonly number[])[] {
    return this.saved;
  }

  /** The heroes that are chosen of a kind. */
  heroesOf(nodeIndex: number, roster: readonly HeroRecord[]): HeroRecord[] {
    return (this.saved[nodeIndex] ?? []).flatMap((id) => roster.find((hero) => hero.id === id) ?? []);
  }

  numOf(nodeIndex: number): number {
    return this.saved[nodeIndex]?.length ?? 0;
  }

  // ---- One kind

  open(node: StarUpNode): void {
    this.node = node;
    this.ticked = [...(this.saved[node.listIndex] ?? [])];
  }

  /** Who can be given for the open kind: nobody twice. */
  candidates(roster: readonly HeroRecord[], raisedId: number): HeroRecord[] {
    const { node } = this;
    if (!node) return [];
    const elsewhere = new Set(this.saved.flatMap((ids, i) => (i === node.listIndex ? [] : ids)));
    return roster
      .filter((hero) => hero.id !== raisedId && isMaterial(hero, node) && !elsewhere.has(hero.id))
      .sort((a, b) => b.base_id - a.base_id);
  }

  get countText(): string {
    return `已选择：${this.ticked.length}/${this.node?.num ?? 0}`;
  }

  isTicked(id: number): boolean {
    return this.ticked.includes(id);
  }

  toggle(id: number): void {
    if (this.isTicked(id)) this.ticked = this.ticked.filter((one) => one !== id);
    else if (this.ticked.length < (this.node?.num ?? 0)) this.ticked.push(id);
    else GlobalCtrl.getInstance().showErrorMsg('选择数量已满');
  }

  confirm(): void {
    if (!this.node) return;
    this.kinds[this.node.listIndex] = this.node;
    this.save(this.node.listIndex, this.ticked);
  }

  // ---- All of them

  clear(): void {
    this.ticked = [];
    this.saved.forEach((_, i) => this.save(i, []));
  }

  /** Who has left the player can't be given any more, nor who has gained a star. */
  keep(roster: readonly HeroRecord[]): void {
    const left = (ids: readonly number[], kind: StarUpNode | undefined) =>
      ids.filter((id) => roster.some((hero) => hero.id === id && kind && isMaterial(hero, kind)));
    this.ticked = left(this.ticked, this.node);
    this.saved.forEach((ids, i) => {
      const those = left(ids, this.kinds[i]);
      if (those.length < ids.length) this.save(i, those);
    });
  }

  private save(nodeIndex: number, ids: readonly number[]): void {
    this.saved[nodeIndex] = [...ids];
    this.changed(nodeIndex, ids.length);
  }
}
