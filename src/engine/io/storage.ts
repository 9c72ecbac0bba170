/** Texts that stay on the device. Where the browser refuses storage they last as long as the page. */
const fallback = new Map<string, string>();

function device(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}

export const storage = {
  getItem(key: string): string | undefined {
    try {
      return device()?.getItem(key) ?? fallback.get(key);
    } catch {
      return fallback.get(key);
    }
  },
  setItem(key: string, value: string): void {
    fallback.set(key, value);
    try {
      device()?.setItem(key, value);
    } catch {
      // Full or refused: the page's own copy serves.
    }
  },
  removeItem(key: string): void {
    fallback.delete(key);
    try {
      device()?.removeItem(key);
    } catch {
      // Nothing was kept there.
    }
  },
  keys(): string[] {
    const own = device();
    const stored = own ? Array.from({ length: own.length }, (_, i) => own.key(i)!) : [];
    return [...new Set([...stored, ...fallback.keys()])];
  },
};
