/** A whole number: differences between whole times stay exact. */
const origin = Math.floor(performance.now());

/** Milliseconds since the engine started. Runs on while the app is paused or the page is hidden. */
export function clock(): number {
  return performance.now() - origin;
}
