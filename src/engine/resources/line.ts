/** Who waits for a file: somebody now, whoever looks there next, or nobody yet. */
export type Need = 'now' | 'soon' | 'later';

/** So many that nobody waits for come at a time. */
const MOST_AHEAD = 2;
/** Who has got one file often asks for the next one a moment later. Milliseconds. */
const BREATH = 100;

/** Those that come ahead of their use and haven't begun. */
const waiting = { soon: new Set<Turn>(), later: new Set<Turn>() };
let inFront = 0;
let ahead = 0;

function letNext(): void {
  for (const turns of [waiting.soon, waiting.later]) {
    for (const turn of turns) {
      if (inFront || ahead === MOST_AHEAD) return;
      ahead++;
      turn.begin(true);
    }
  }
}

/** A place in the line that all downloads share: what somebody waits for comes at once, everything else gives way to it. */
export class Turn {
  /** @internal */
  begin: (isAhead: boolean) => void = () => {};

  constructor(private need: Need = 'now') {}

  /** Somebody waits for it now. */
  hurry(): void {
    this.need = 'now';
    this.begin(false);
  }

  async take<T>(load: () => Promise<T>): Promise<T> {
    const isAhead = this.need !== 'now' && (await this.wait(waiting[this.need]));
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

  private wait(turns: Set<Turn>): Promise<boolean> {
    return new Promise((done) => {
      this.begin = (isAhead) => {
        turns.delete(this);
        done(isAhead);
      };
      turns.add(this);
      letNext();
    });
  }
}
