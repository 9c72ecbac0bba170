import { BaseEvent } from '../events/BaseEvent';
import { Touch, type TouchEvent } from '../events/TouchEvent';
import { contained } from '../errors';
import { Collection, CollectionEvent, RELEASE } from './Collection';
import { Component, RESIZE } from './Component';
import type { ItemRenderer } from './ItemRenderer';
import { type ScrollContent, Scroller } from './Scroller';

export type RendererClass<T> = new () => ItemRenderer<T>;

export class ItemTapEvent<T = unknown> extends BaseEvent {
  static readonly TYPE = 'itemTap';

  constructor(
    readonly item: T,
    readonly itemIndex: number,
    readonly renderer: ItemRenderer<T>,
  ) {
    super(ItemTapEvent.TYPE);
  }
}

/** How rows follow each other: downwards or sideways, one or several abreast. */
export interface ListLayout {
  direction?: 'down' | 'across';
  /** Rows side by side (or, sideways, one below the other) before the next line begins. */
  abreast?: number;
  gap?: number;
  /** Between neighbours of one line; the same as `gap` when absent. */
  gapAbreast?: number;
  padding?: number;
  /** Rows have heights (or widths) of their own, as messages do. Only one abreast. */
  unequal?: boolean;
}

/** Rows built beyond the window's edge, so that a slow finger never sees one missing. */
const SPARE_LINES = 1;

/**
 * Shows the records of a collection, one renderer a row. Inside a scroller it builds renderers only for the rows in
 * sight and uses them again; otherwise for all. A renderer stays with its record while others come and go around it.
 */
export class List<T = unknown> extends Component implements ScrollContent {
  private records: Collection<T> | undefined;
  private rendererClass: RendererClass<T> | undefined;
  private choose: ((item: T) => RendererClass<T>) | undefined;
  private rule: ListLayout = {};
  private readonly live = new Map<number, ItemRenderer<T>>();
  private readonly spare: ItemRenderer<T>[] = [];
  /** The part of the content that is in sight; absent outside of scrollers. */
  private sight: { from: number; length: number } | undefined;
  private cell: { width: number; height: number } | undefined;
  /** Unequal rows: the known lengths, and where each row begins. */
  private lengths: (number | undefined)[] = [];
  private starts: number[] = [0];
  private chosen = -1;
  private isVirtual = true;
  private shownRange: [first: number, last: number] = [0, -1];
  private grownAbove = 0;

  constructor() {
    super();
    this.addEventListener(Touch.tap, this.tapped, this);
  }

  // ---- What it shows

  get dataProvider(): Collection<T> | undefined {
    return this.records;
  }

  set dataProvider(records: Collection<T> | undefined) {
    if (this.records === records) return;
    this.records?.removeEventListener(CollectionEvent.TYPE, this.collectionChanged, this);
    this.records = records;
    records?.addEventListener(CollectionEvent.TYPE, this.collectionChanged, this);
    this.reset();
  }

  /** Shows these records from their beginning. */
  show(records: readonly T[]): void {
    if (this.parent instanceof Scroller) this.parent.scrollToTop();
    this.refresh(records);
  }

  /**
   * Other records where the list stands, or the same ones, which have changed inside. Told which are the `same`, those that
   * are gone take their rows along: the second half of a double tap then meets none of the others.
   */
  refresh<Row extends T>(records?: readonly Row[], same?: (one: Row, other: Row) => boolean): void {
    const shown = this.shown as readonly Row[];
    const gone = records && same ? shown.filter((old) => !records.some((one) => same(one, old))) : [];
    for (const record of gone) this.records!.removeItemAt(this.shown.indexOf(record));
    if (!this.records) this.dataProvider = new Collection<T>(records);
    else if (records) this.records.source = records;
    else this.records.refresh();
  }

  get shown(): readonly T[] {
    return this.records?.source ?? [];
  }

  get itemRenderer(): RendererClass<T> | undefined {
    return this.rendererClass;
  }

  set itemRenderer(type: RendererClass<T> | undefined) {
    if (this.rendererClass === type) return;
    this.rendererClass = type;
    this.cell = undefined;
    this.reset();
  }

  /** Picks a renderer class by record, for lists of mixed rows. */
  get itemRendererFunction(): ((item: T) => RendererClass<T>) | undefined {
    return this.choose;
  }

  set itemRendererFunction(choose: ((item: T) => RendererClass<T>) | undefined) {
    this.choose = choose;
    this.reset();
  }

  get layout(): ListLayout {
    return this.rule;
  }

  set layout(layout: ListLayout) {
    this.rule = layout;
    this.reset();
  }

  /** False builds a renderer for every row, for short lists whose renderers are asked for by their row. */
  get virtual(): boolean {
    return this.isVirtual;
  }

  set virtual(value: boolean) {
    this.isVirtual = value;
    this.invalidateLayout();
  }

  get selectedIndex(): number {
    return this.chosen;
  }

  set selectedIndex(index: number) {
    this.chosen = index;
    for (const [at, renderer] of this.live) renderer.selected = at === index;
  }

  /** The renderer of a row, if the row is in sight. */
  getRenderer(index: number): ItemRenderer<T> | undefined {
    return this.live.get(index);
  }

  get renderers(): ItemRenderer<T>[] {
    return [...this.live.keys()].sort((a, b) => a - b).map((index) => this.live.get(index)!);
  }

  private get count(): number {
    return this.records?.length ?? 0;
  }

  // ---- Changes

  private collectionChanged({ kind, index }: CollectionEvent): void {
    if (kind === 'refresh') {
      for (const [at, renderer] of [...this.live]) this.give(renderer, at);
      return;
    }
    if (kind === 'replace') {
      const renderer = this.live.get(index);
      if (renderer) this.give(renderer, index);
      if ((this.records!.getItemAt(index) as unknown) === RELEASE) this.releaseSpare();
      return;
    }
    if (kind === 'reset') {
      this.reset();
      return;
    }
    const step = kind === 'add' ? 1 : -1;
    if (kind === 'remove') this.retire(index);
    const moved = [...this.live].filter(([at]) => at >= index);
    for (const [at] of moved) this.live.delete(at);
    for (const [at, renderer] of moved) {
      renderer.itemIndex = at + step;
      this.live.set(at + step, renderer);
    }
    this.lengths.splice(index, kind === 'add' ? 0 : 1, ...(kind === 'add' ? [undefined] : []));
    this.starts.length = Math.min(this.starts.length, index + 1);
    this.invalidateSize();
    this.invalidateLayout();
  }

  private reset(): void {
    // The last one retired is the first one used again: every row keeps its renderer.
    for (const index of [...this.live.keys()].sort((a, b) => b - a)) this.retire(index);
    this.lengths = [];
    this.starts = [0];
    this.invalidateSize();
    this.invalidateLayout();
  }

  private retire(index: number): void {
    const renderer = this.live.get(index);
    if (!renderer) return;
    this.live.delete(index);
    renderer.visible = false;
    renderer.itemIndex = -1;
    this.spare.push(renderer);
  }

  /** Renderers that wait for use still hold what they showed last. */
  private releaseSpare(): void {
    for (const renderer of this.spare) {
      if (renderer.data === undefined || (renderer.data as unknown) === RELEASE) continue;
      contained('a list row', () => (renderer.data = RELEASE as unknown as T));
    }
  }

  private give(renderer: ItemRenderer<T>, index: number): void {
    renderer.itemIndex = index;
    contained('a list row', () => {
      renderer.selected = index === this.chosen;
      renderer.data = this.records!.getItemAt(index);
    });
  }

  private rendererFor(index: number): ItemRenderer<T> {
    const item = this.records!.getItemAt(index)!;
    const type = this.choose?.(item) ?? this.rendererClass;
    if (!type) throw new Error(`${this.describe()} has no item renderer`);
    const at = this.spare.findLastIndex((candidate) => candidate.constructor === type);
    const renderer = at < 0 ? new type() : this.spare.splice(at, 1)[0];
    this.live.set(index, renderer);
    if (at < 0) {
      renderer.includeInLayout = false;
      renderer.addEventListener(RESIZE, this.rowResized, this);
      this.addChild(renderer);
    }
    renderer.visible = true;
    this.give(renderer, index);
    return renderer;
  }

  private rowResized(event: BaseEvent): void {
    const renderer = event.currentTarget as ItemRenderer<T>;
    if (this.rule.unequal && renderer.itemIndex >= 0) this.noteLength(renderer);
  }

  /** Rows of their own height push those behind them. */
  private noteLength(renderer: ItemRenderer<T>): void {
    const { itemIndex } = renderer;
    const length = this.isDown ? renderer.height : renderer.width;
    if (this.lengths[itemIndex] === length) return;
    this.noteGrowth(itemIndex, length);
    this.lengths[itemIndex] = length;
    this.starts.length = Math.min(this.starts.length, itemIndex + 1);
    this.invalidateSize();
    this.invalidateLayout();
  }

  /** What a row before the part in sight has grown pushes all that is read. */
  private noteGrowth(index: number, length: number): void {
    const known = this.lengths[index];
    const start = this.startOf(index);
    if (!this.sight || start >= this.sight.from || start + (known ?? 0) > this.sight.from) return;
    this.grownAbove += length - (known ?? (this.isDown ? this.typical.height : this.typical.width));
  }

  // ---- Places

  private get isDown(): boolean {
    return this.rule.direction !== 'across';
  }

  /** The size of all rows, or of a row not seen yet: that of the first one built. */
  private get typical(): { width: number; height: number } {
    if (!this.cell && this.count) {
      const first = this.live.values().next().value ?? this.rendererFor(0);
      first.validateNow();
      this.cell = { width: first.width, height: first.height };
    }
    return this.cell ?? { width: 0, height: 0 };
  }

  private startOf(index: number): number {
    const { gap = 0, padding = 0, abreast = 1, unequal } = this.rule;
    const { width, height } = this.typical;
    const length = this.isDown ? height : width;
    if (!unequal) return padding + Math.floor(index / abreast) * (length + gap);
    this.starts[0] = padding;
    for (let i = this.starts.length; i <= index; i++) this.starts[i] = this.starts[i - 1] + (this.lengths[i - 1] ?? length) + gap;
    return this.starts[index];
  }

  /** The last row that begins at or before a place. */
  private rowAt(place: number): number {
    let [from, to] = [0, this.count - 1];
    while (from < to) {
      const middle = Math.ceil((from + to) / 2);
      if (this.startOf(middle) <= place) from = middle;
      else to = middle - 1;
    }
    return from;
  }

  protected override measure() {
    const { gap = 0, gapAbreast = gap, padding = 0, abreast = 1, unequal } = this.rule;
    const { count } = this;
    // Off the stage no row is built: rows wire their parts when they first come onto it.
    if (!count || !this.stage) return { width: 0, height: 0 };
    const { width, height } = this.typical;
    const lines = Math.ceil(count / abreast);
    const along = (unequal ? this.startOf(count) : padding + lines * ((this.isDown ? height : width) + gap)) - gap + padding;
    const beside = Math.min(abreast, count);
    const across = padding * 2 + beside * (this.isDown ? width : height) + (beside - 1) * gapAbreast;
    return this.isDown ? { width: across, height: along } : { width: along, height: across };
  }

  protected override addedToStage(): void {
    this.invalidateSize();
    this.invalidateLayout();
  }

  /** @internal The scroller tells what can be seen. */
  setSight(x: number, y: number, width: number, height: number): void {
    const from = this.isDown ? y : x;
    const length = this.isDown ? height : width;
    if (this.sight?.from === from && this.sight.length === length) return;
    this.sight = { from, length };
    if (this.isVirtual && this.stage && this.rangeChanged()) this.showRows();
  }

  /** @internal */
  takeGrowth(): number {
    const { grownAbove } = this;
    this.grownAbove = 0;
    return grownAbove;
  }

  /** The rows in sight, both ends included. */
  private range(): [number, number] {
    const { count, sight } = this;
    if (!count) return [0, -1];
    if (!this.isVirtual || !sight) return [0, count - 1];
    const { abreast = 1, gap = 0, padding = 0, unequal } = this.rule;
    const end = sight.from + sight.length;
    if (unequal) {
      return [Math.max(this.rowAt(sight.from) - SPARE_LINES, 0), Math.min(this.rowAt(end) + SPARE_LINES, count - 1)];
    }
    const { width, height } = this.typical;
    const step = (this.isDown ? height : width) + gap;
    if (step <= 0) return [0, count - 1];
    const first = Math.floor((sight.from - padding) / step) - SPARE_LINES;
    const last = Math.floor((end - padding) / step) + SPARE_LINES;
    return [Math.max(Math.min(first * abreast, count - 1), 0), Math.min(Math.max((last + 1) * abreast - 1, 0), count - 1)];
  }

  private rangeChanged(): boolean {
    const [first, last] = this.range();
    return first !== this.shownRange[0] || last !== this.shownRange[1];
  }

  protected override arrange(): void {
    this.showRows();
  }

  private showRows(): void {
    const { count } = this;
    const [first, last] = (this.shownRange = this.range());
    for (const index of [...this.live.keys()]) if (index < first || index > last || index >= count) this.retire(index);
    const { gap = 0, gapAbreast = gap, padding = 0, abreast = 1 } = this.rule;
    const { width, height } = this.typical;
    for (let index = first; index <= last; index++) {
      const renderer = this.live.get(index) ?? this.rendererFor(index);
      renderer.layoutSize(undefined, undefined);
      if (this.rule.unequal) {
        renderer.validateNow();
        this.noteLength(renderer);
      }
      const along = this.startOf(index);
      const across = padding + (index % abreast) * ((this.isDown ? width : height) + gapAbreast);
      renderer.x = (this.isDown ? across : along) + renderer.anchorOffsetX;
      renderer.y = (this.isDown ? along : across) + renderer.anchorOffsetY;
    }
  }

  private tapped(event: TouchEvent): void {
    for (const [index, renderer] of this.live) {
      if (!renderer.contains(event.target)) continue;
      this.selectedIndex = index;
      this.dispatchEvent(new ItemTapEvent(this.records!.getItemAt(index)!, index, renderer));
      return;
    }
  }

  override destroy(): void {
    this.records?.removeEventListener(CollectionEvent.TYPE, this.collectionChanged, this);
    this.records = undefined;
    super.destroy();
  }
}
