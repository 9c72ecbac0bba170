import { startAfresh } from '../core/startAfresh';
import type { ViewClass } from '../core/views/ViewUiBase';
import { Turn } from '../engine/resources/line';
import { loader } from '../engine/resources/Loader';

/** Windows, and the sheets that all of them share. */
interface Part {
  code(): Promise<{ found: Record<string, Record<string, ViewClass>> }>;
  sheets: readonly string[];
}

const PARTS: readonly Part[] = [
  { code: () => import('./mainWindows'), sheets: ['main_json', 'signs_json', 'frames_json', 'cards_json'] },
  { code: () => import('./otherWindows'), sheets: ['common_json', 'common1_json', 'common2_json'] },
];

/** Brings most windows after the town, for which nobody shall wait because of them. */
export class LaterWindows {
  /** How many parts are there. */
  private arrived = 0;
  private coming: Promise<void> | undefined;

  /** They are added to those that are there from the beginning. */
  constructor(private readonly views: Map<string, ViewClass>) {}

  /** The next part; nothing once all are there. One that was lost on its way is asked for again. */
  next(): Promise<void> | undefined {
    if (this.arrived === PARTS.length) return undefined;
    return (this.coming ??= this.load(PARTS[this.arrived]).finally(() => (this.coming = undefined)));
  }

  /** The first part at once, the others while nobody waits for anything else. */
  async all(): Promise<void> {
    await this.next();
    while (this.arrived < PARTS.length) await new Turn(true).take(async () => this.next());
  }

  private async load({ code, sheets }: Part): Promise<void> {
    const pictures = sheets.map((key) => loader.latePicture(key)?.fetch());
    const [{ found }] = await Promise.all([new Turn().take(code).catch(replaceCode), ...pictures]);
    for (const [id, type] of Object.values(found).flatMap((windows) => Object.entries(windows))) {
      if (this.views.has(id)) throw new Error(`two features bring "${id}"`);
      this.views.set(id, type);
    }
    this.arrived++;
  }
}

/** Code that the network has lost is asked for again. What was cut off can't run, and stays where it is until a new start. */
async function replaceCode(error: unknown): Promise<never> {
  if (error instanceof SyntaxError) await startAfresh();
  throw error;
}
