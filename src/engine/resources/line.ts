/** So many that nobody waits for come at a time. */
const MOST_AHEAD = 2;
/** Who has got one file often asks for the next one a moment later. Milliseconds. */
const BREATH = 100;

/** Those that come ahead of their use and haven't begun. */
const waiting = new Set<Turn>();
let inFront = 0;
let ahead = 0;

function letNext(): void {
  for (const turn of waiting) {
    if (inFront || ahead === MOST_AHEAD) return;
    ahead++;
    turn.begin(true);
  }
}

/** A place in the line that all downloads share: what somebody waits for comes at once, everything else gives way to it. */
export class Turn {
  /** @internal */
  begin: (isAhead: boolean) => void = () => {};

  constructor(private isAhead = false) {}

  /** Somebody waits for it now. */
  hurry(): void {
    this.isAhead = false;
    this.begin(false);
  }

  async take<T>(load: () => Promise<T>): Promise<T> {
    const isAhead = this.isAhead && (await this.wait());
    if (isAhead) {
      try {
        return await load();
      } finally {
        ahead--;
        letNext();
      }
    }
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

  private wait(): Promise<boolean> {
    return new Promise((done) => {
      this.begin = (isAhead) => {
        waiting.delete(this);
        done(isAhead);
      };
      waiting.add(this);
      letNext();
    });
  }
}
