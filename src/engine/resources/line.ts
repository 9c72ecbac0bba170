/** So many that nobody waits for come at a time. */
const MOST_AHEAD = 2;
/** Who has got one file often asks for the next one a moment later. Milliseconds. */
const BREATH = 100;

interface Waiting {
  name: string;
  begin: (isHurried: boolean) => void;
}

/** What comes ahead of its use and hasn't begun. */
const waiting = new Set<Waiting>();
let inFront = 0;
let ahead = 0;

/** Loads what somebody waits for: everything else gives way to it. */
export async function loadNow<T>(load: () => Promise<T>): Promise<T> {
  inFront++;
  try {
    return await load();
  } finally {
    setTimeout(() => {
      inFront--;
      letNext();
    }, BREATH);
  }
}

/** Loads what will be needed: while nobody waits for anything else, or once somebody hurries it. */
export async function loadAhead<T>(name: string, load: () => Promise<T>): Promise<T> {
  const isHurried = await new Promise<boolean>((begin) => {
    waiting.add({ name, begin });
    letNext();
  });
  if (isHurried) return loadNow(load);
  try {
    return await load();
  } finally {
    ahead--;
    letNext();
  }
}

function letNext(): void {
  for (const one of waiting) {
    if (inFront || ahead === MOST_AHEAD) return;
    waiting.delete(one);
    ahead++;
    one.begin(false);
  }
}

/** Somebody waits for it now. */
export function hurry(name: string): void {
  for (const one of waiting) {
    if (one.name !== name) continue;
    waiting.delete(one);
    one.begin(true);
  }
}
