type Callback = (...args: unknown[]) => unknown;

const given = (value: unknown) => value !== undefined && value !== null;

/**
 * A callback that calls the function with the bound values first and all arguments of the call as one list last.
 * Nothing when no value is bound.
 */
export function bind(callback: Callback, a?: unknown, b?: unknown, c?: unknown): Callback | undefined {
  if (given(a) && given(b) && given(c)) return (...args) => callback(a, b, c, args);
  if (given(a) && given(b)) return (...args) => callback(a, b, args);
  if (given(a)) return (...args) => callback(a, args);
  return undefined;
}
