/** Times of two ways to do one thing, taken in turns in one run, so that only their ratio counts. */
export interface Ratio {
  name: string;
  value: number;
  limit: number;
}

const ROUNDS = 15;
const ROUND_TIME = 40;

function timeOf(action: () => unknown): number {
  const end = performance.now() + ROUND_TIME;
  const started = performance.now();
  let runs = 0;
  while (performance.now() < end) {
    action();
    runs++;
  }
  return (performance.now() - started) / runs;
}

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1];

export function ratio(name: string, limit: number, action: () => unknown, yardstick: () => unknown): Ratio {
  timeOf(action);
  timeOf(yardstick);
  const values: number[] = [];
  for (let i = 0; i < ROUNDS; i++) values.push(timeOf(action) / timeOf(yardstick));
  return { name, value: median(values), limit };
}
