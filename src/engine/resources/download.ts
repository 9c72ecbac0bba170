/** A server that says nothing for this long won't. Milliseconds, as is the next. */
const PATIENCE = 15_000;
/** Phones lose the network for moments: after these pauses a broken download begins anew. */
const PAUSES = [500, 2000];
/** A file may take longer by its size: a slow network is not a dead one. Bytes a millisecond. */
const SLOWEST = 4;

/** While nothing comes through, whoever lost something asks again after this long. */
const PROBE = 5000;

class Refusal extends Error {}

/** The server is being restarted, or has too much to do: that passes, as a lost network does. */
const isBusy = ({ status }: Response): boolean => status === 429 || status >= 500;

/** The last download was lost for good: until one comes again, the others don't keep the player waiting either. */
let isNetworkDown = false;
let probe: ReturnType<typeof setTimeout> | undefined;

/** Asks for what was lost and may still be needed. */
const lost = new Set<() => void>();

/** Called once files come through again, where the last one was lost and not refused. */
export function whenBack(ask: () => void): void {
  if (isNetworkDown) lost.add(ask);
}

function askAgain(): void {
  clearTimeout(probe);
  probe = undefined;
  const all = [...lost];
  lost.clear();
  for (const ask of all) ask();
}

/** A whole file, as `read` takes it. What breaks off is tried again. */
export async function download<T>(
  url: string,
  read: (answer: Response) => Promise<T>,
  cache: RequestCache = 'default',
): Promise<T> {
  for (let attempt = 0; ; attempt++) {
    try {
      const file = await receive(url, read, cache);
      if (isNetworkDown) {
        isNetworkDown = false;
        askAgain();
      }
      return file;
    } catch (error) {
      if (error instanceof Refusal) throw error;
      isNetworkDown ||= attempt === PAUSES.length;
      if (isNetworkDown) {
        probe ??= setTimeout(askAgain, PROBE);
        throw error;
      }
      await new Promise((done) => setTimeout(done, PAUSES[attempt]));
    }
  }
}

async function receive<T>(url: string, read: (answer: Response) => Promise<T>, cache: RequestCache): Promise<T> {
  const abort = new AbortController();
  const giveUp = () => abort.abort(new Error('the network is silent'));
  let timer = setTimeout(giveUp, PATIENCE);
  try {
    const answer = await fetch(url, { signal: abort.signal, cache });
    if (!answer.ok) {
      const why = `the server answered ${answer.status}`;
      throw isBusy(answer) ? new Error(why) : new Refusal(why);
    }
    clearTimeout(timer);
    timer = setTimeout(giveUp, PATIENCE + Number(answer.headers.get('content-length')) / SLOWEST);
    return await read(answer);
  } finally {
    clearTimeout(timer);
  }
}
