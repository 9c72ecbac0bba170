/** A whole number: differences between whole times stay exact. */
const origin = Math.floor(performance.now());

/** Milliseconds since the engine started. Runs on while the app is paused or the page is hidden. */
export function clock(): number {
  return performance.now() - origin;
}

/** When something happened on the page: a busy one hears of it later. */
export const timeOf = ({ timeStamp }: Event): number => timeStamp - origin;
