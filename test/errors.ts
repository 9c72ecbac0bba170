import { afterEach, beforeEach } from 'vitest';
import { setErrorReporter } from '../src/engine/errors';

/** For tests of errors that the client contains: collects them instead of failing. */
export function collectErrors(): string[] {
  const errors: string[] = [];
  beforeEach(() => {
    errors.length = 0;
    setErrorReporter((error, where) => errors.push(`${where}: ${error instanceof Error ? error.message : String(error)}`));
  });
  afterEach(() => setErrorReporter(failOnError));
  return errors;
}

/** Everywhere else a contained error fails the test that caused it. */
export function failOnError(error: unknown, where: string): void {
  throw new Error(`${where}: ${error instanceof Error ? error.stack : String(error)}`);
}
