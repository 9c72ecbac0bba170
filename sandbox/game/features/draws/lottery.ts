import type {
  DrawTable,
  GoodsPrizeRow,
  HeroPrizeRow,
  LibraryRow,
} from '../../../../src/features/activities/festivals/draws/drawTables';
import { drawByOdds, type Reward } from '../../goodsRules';

/** What comes equally often or seldom. */
interface Library {
  odds: number;
  /** It or something better comes within so many draws; 0 where nothing is promised. */
  within: number;
  prizes: readonly (Reward & { odds: number })[];
}

/** How many draws a promise is old, by the number of draws within which it is kept. */
export type Waits = Map<number, number>;

/** Draws as the published rows say it, and keeps their promises. */
export class Lottery {
  /** The best first. */
  private readonly libraries: readonly Library[];
  readonly promises: readonly number[];
  /** What everybody wants. */
  readonly featured: readonly number[];

  constructor(table: DrawTable<HeroPrizeRow> | DrawTable<GoodsPrizeRow>, activity: number) {
    const { unique_id, normal_group } = Object.values(table['1']).find((row) => row.activity_id === activity)!;
    const rows = Object.values<HeroPrizeRow | GoodsPrizeRow>(table['5']).filter((row) => row.unique_id === unique_id);
    // Featured silk bags are listed among the other red ones.
    const isIn = (library: LibraryRow) => (row: HeroPrizeRow | GoodsPrizeRow) =>
      row.type === (library.type || 1) && row.is_up === library.is_up;
    this.libraries = Object.values(table['2'])
      .filter(({ group }) => group === normal_group)
      .map((library) => ({
        odds: library.weight,
        within: library.every_ensure,
        prizes: rows
          .filter(isIn(library))
          .map((row) => ({
            base_id: 'hero_id' in row ? row.hero_id : row.item_id,
            num: 'hero_id' in row ? 1 : row.number,
            odds: parseFloat(row.prob),
          })),
      }));
    this.featured = rows.filter(({ is_up }) => is_up).map((row) => ('hero_id' in row ? row.hero_id : row.item_id));
    this.promises = [...new Set(this.libraries.flatMap(({ within }) => within || []))];
  }

  /** Draws left in which a promise will have been kept. */
  left(waits: Waits, promise: number): number {
    return promise - (waits.get(promise) ?? 0);
  }

  /** What a promise speaks of, and all that is better. */
  private keeping(promise: number): readonly Library[] {
    return this.libraries.slice(0, this.libraries.findLastIndex(({ within }) => within === promise) + 1);
  }

  /** One prize; whatever is promised and due comes now, the best first. */
  draw(waits: Waits, chance: () => number): Reward {
    const due = this.promises.find((promise) => this.left(waits, promise) <= 1);
    const library = drawByOdds(due ? this.keeping(due) : this.libraries, chance());
    for (const promise of this.promises) {
      const isKept = this.keeping(promise).includes(library);
      waits.set(promise, isKept ? 0 : (waits.get(promise) ?? 0) + 1);
    }
    const { base_id, num } = drawByOdds(library.prizes, chance());
    return { base_id, num };
  }
}
