const MOST_PASSING = 200;

/** Keeps things by their ids: what somebody names stays until he drops it, all else makes room for later ones. */
export class Kept<Thing> {
  private readonly things = new Map<number, { thing: Thing; holders: number }>();
  private readonly passing: number[] = [];

  /** Ids up to `last` are somebody else's. */
  constructor(private last = 0) {}

  /** One that `stays` is there until it is dropped. */
  store(thing: Thing, stays = false): number {
    const id = ++this.last;
    this.things.set(id, { thing, holders: 1 });
    if (!stays && this.passing.push(id) > MOST_PASSING) this.drop(this.passing.shift()!);
    return id;
  }

  find(id: number): Thing | undefined {
    return this.things.get(id)?.thing;
  }

  /** One more names it. */
  hold(id: number): void {
    const kept = this.things.get(id);
    if (kept) kept.holders++;
  }

  drop(id: number): void {
    const kept = this.things.get(id);
    if (kept && !--kept.holders) this.things.delete(id);
  }
}
