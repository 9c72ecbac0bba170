import { startAfresh } from '../core/startAfresh';
import type { ViewClass } from '../core/views/ViewUiBase';
import { reportError } from '../engine/errors';
import { Turn } from '../engine/resources/line';
import { loader } from '../engine/resources/Loader';

type Part = () => Promise<{ found: Record<string, Record<string, ViewClass>> }>;

const PARTS: readonly Part[] = [() => import('./mainWindows'), () => import('./otherWindows')];
/** What the first of them share. */
const MAIN_SHEETS = ['main_json', 'signs_json', 'frames_json', 'cards_json'];

/** Brings most windows after the town, for which nobody shall wait because of them. */
export class LaterWindows {
  /** How many parts are there. */
  private arrived = 0;
  private coming: Promise<void> | undefined;

  /** They are added to those that are there from the beginning. */
  constructor(private readonly views: Map<string, ViewClass>) {}

  /** Ends when a window is there, and with the last part in any case; nothing where nobody has to wait. */
  find(id: string): Promise<void> | undefined {
    return this.views.has(id) || this.arrived === PARTS.length ? undefined : this.loadUntil(() => this.views.has(id));
  }

  /** The first part at once, the others while nobody waits for anything else. */
  async all(): Promise<void> {
    for (const key of MAIN_SHEETS) loader.fetchLatePicture(key);
    await this.next();
    while (this.arrived < PARTS.length) await new Turn('soon').take(() => this.next());
  }

  private async loadUntil(isFound: () => boolean): Promise<void> {
    while (!isFound() && this.arrived < PARTS.length) await this.next();
  }

  /** A part that was lost on its way is asked for again. */
  private async next(): Promise<void> {
    if (this.arrived < PARTS.length) await (this.coming ??= this.load().finally(() => (this.coming = undefined)));
  }

  private async load(): Promise<void> {
    const { found } = await new Turn().take(PARTS[this.arrived]).catch(replaceCode);
    for (const [id, type] of Object.values(found).flatMap((windows) => Object.entries(windows))) {
      if (this.views.has(id)) throw new Error(`two features bring "${id}"`);
      this.views.set(id, type);
    }
    this.arrived++;
  }
}

/** Code that the network has lost is asked for again. What was cut off can't run, and stays where it is until a new start. */
async function replaceCode(error: unknown): Promise<never> {
  reportError(error, "the windows' code");
  if (error instanceof SyntaxError) await startAfresh();
  throw error;
}
