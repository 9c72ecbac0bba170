/** Times of two ways to do one thing, taken in turns in one run, so that only their ratio counts. */
export interface Ratio {
  name: string;
  value: number;
  limit: number;
}

const ROUNDS = 150;
const ROUND_TIME = 4;

/** The first run isn't counted: it puts in place what the other way has moved. */
function timeOf(action: () => unknown): number {
  action();
  const end = performance.now() + ROUND_TIME;
  const started = performance.now();
  let runs = 0;
  while (performance.now() < end) {
    action();
    runs++;
  }
  return (performance.now() - started) / runs;
}

export const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1];

/** Others on the machine only make a round slower: the quick ones say what it costs. */
const quick = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 10)];

export function ratio(name: string, limit: number, action: () => unknown, yardstick: () => unknown): Ratio {
  timeOf(action);
  timeOf(yardstick);
  const times: [number, number][] = [];
  for (let i = 0; i < ROUNDS; i++) times.push([timeOf(action), timeOf(yardstick)]);
  return { name, value: quick(times.map(([ours]) => ours)) / quick(times.map(([, theirs]) => theirs)), limit };
}
