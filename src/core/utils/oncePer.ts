/** Works something out once for each object, and forgets it with the object. */
export function oncePer<Source extends object, Result>(workOut: (source: Source) => Result): (source: Source) => Result {
  const results = new WeakMap<Source, Result>();
  return (source) => {
    if (!results.has(source)) results.set(source, workOut(source));
    return results.get(source)!;
  };
}
