/** What the counts of artifacts of each star are worth in the one number that carries all of them, the best first. */
const PACKED = [
  ['五星', 1e14],
  ['四星', 1e12],
  ['三星', 1e9],
  ['二星', 1e6],
  ['一星', 1e3],
  ['零星', 1],
] as const;
const SHOWN = 3;

/** The best stars of which there are any, with their counts. */
export function formatStarCounts(packed: number): string {
  let rest = packed;
  const counts = PACKED.map(([name, worth]) => {
    const count = Math.floor(rest / worth);
    rest %= worth;
    return { name, count };
  });
  return counts
    .filter(({ count }) => count > 0)
    .slice(0, SHOWN)
    .map(({ name, count }) => `${name} : ${count}   `)
    .join('');
}
