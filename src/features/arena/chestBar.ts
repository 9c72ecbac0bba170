/** Where each chest stands on the bar, by the challenges that open it. */
const CHESTS: readonly [challenges: number, place: number][] = [
  [0, 0],
  [10, 30],
  [20, 116],
  [35, 211],
  [50, 301],
  [70, 391],
  [90, 481],
  [120, 584],
];

export const BAR_WIDTH = 584;

/** How much of the bar so many challenges fill. */
export function filledBy(challenges: number): number {
  const next = CHESTS.findIndex(([count]) => count > challenges);
  if (next < 0) return BAR_WIDTH;
  const [[from, start], [to, end]] = [CHESTS[next - 1], CHESTS[next]];
  return start + Math.floor(((challenges - from) / (to - from)) * (end - start));
}

export const CHEST_PLACES = CHESTS.slice(1);
