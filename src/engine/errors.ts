/** Where contained errors go; the game itself goes on. */
let reporter = (error: unknown, where: string): void => console.error(`${where}:`, error);

export function setErrorReporter(report: (error: unknown, where: string) => void): void {
  reporter = report;
}

export function reportError(error: unknown, where: string): void {
  reporter(error, where);
}

/** Runs an action whose failure must not stop its caller; gives nothing then. */
export function contained<T>(where: string, action: () => T): T | undefined {
  try {
    return action();
  } catch (error) {
    reporter(error, where);
    return undefined;
  }
}
