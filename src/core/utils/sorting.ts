/** Comes before (negative), after (positive) or level with (0). */
export type Comparison<T> = (a: T, b: T) => number;

type Numeric<K extends string> = { [P in K]: number };
type Sortable<K extends string> = { [P in K]?: unknown };

export const SortTools = {
  /** Smallest first. */
  KeyLowerSorter:
    <K extends string>(key: K): Comparison<Numeric<K>> =>
    (a, b) =>
      a[key] - b[key],
  /** Largest first. */
  KeyUpperSorter:
    <K extends string>(key: K): Comparison<Numeric<K>> =>
    (a, b) =>
      b[key] - a[key],
  /** Smallest first by the first key on which the two differ. */
  TableLowerSorter:
    <K extends string>(keys: readonly K[]): Comparison<{ [P in K]: number | string }> =>
    (a, b) => {
      for (const key of keys) {
        if (a[key] < b[key]) return -1;
        if (a[key] > b[key]) return 1;
      }
      return 0;
    },
};

export const compare = SortTools.KeyUpperSorter;
export const compareUp = SortTools.KeyLowerSorter;

/** Values of different kinds stand in this order; records without the value come last. */
const KINDS = ['boolean', 'number', 'object', 'string', 'undefined'];

/** Smallest first, numbers and texts alike; `tie` decides between equals. */
export const compareUpMore =
  <K extends string, T extends Sortable<K>>(key: K, tie?: Comparison<T>): Comparison<T> =>
  (a, b) => {
    const [x, y] = [a[key], b[key]] as [string, string];
    if (x === y) return tie ? tie(a, b) : 0;
    if (typeof x === typeof y) return x < y ? -1 : 1;
    return KINDS.indexOf(typeof x) < KINDS.indexOf(typeof y) ? -1 : 1;
  };

/** As `compareUpMore` with every order reversed; `tie` stays as it is. */
export const compareMore = <K extends string, T extends Sortable<K>>(key: K, tie?: Comparison<T>): Comparison<T> => {
  const upwards = compareUpMore<K, T>(key);
  return (a, b) => (a[key] === b[key] ? (tie ? tie(a, b) : 0) : -upwards(a, b));
};

const ascending =
  <K extends string>(key: K): Comparison<Numeric<K>> =>
  (a, b) =>
    Math.sign(a[key] - b[key]);

/** Price tiers of a shop's goods. */
export const compareFunction = ascending('min_count');
/** Goods of a refresh shop, by their place. */
export const compareFunction2 = ascending('pos');
/** Actors on a map: who stands lower is drawn in front. */
export const sortActorShield = ascending('y');
