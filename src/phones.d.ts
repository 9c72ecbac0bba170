/** These came to phones a year before the other methods of their time, see tsconfig.phones.json. */
interface ReadonlyArray<T> {
  findLast<S extends T>(test: (value: T, index: number, all: readonly T[]) => value is S): S | undefined;
  findLast(test: (value: T, index: number, all: readonly T[]) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number, all: readonly T[]) => unknown): number;
}

interface Array<T> {
  findLast<S extends T>(test: (value: T, index: number, all: T[]) => value is S): S | undefined;
  findLast(test: (value: T, index: number, all: T[]) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number, all: T[]) => unknown): number;
}
