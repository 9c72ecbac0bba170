/** A download of which nothing has come for this long has broken off. */
const PATIENCE = 20_000;
/** Phones lose the network for moments: after these pauses a broken download begins anew. Milliseconds. */
const PAUSES = [500, 2000];

class Refusal extends Error {}

/** The last download was lost for good: until one comes again, the others don't keep the player waiting either. */
let isNetworkDown = false;

/** A whole file. A network that breaks off is tried again; one that is only slow is waited for. */
export async function download(url: string): Promise<Blob> {
  for (let attempt = 0; ; attempt++) {
    try {
      const file = await receive(url);
      isNetworkDown = false;
      return file;
    } catch (error) {
      if (error instanceof Refusal) throw error;
      isNetworkDown ||= attempt === PAUSES.length;
      if (isNetworkDown) throw error;
      await new Promise((done) => setTimeout(done, PAUSES[attempt]));
    }
  }
}

async function receive(url: string): Promise<Blob> {
  const abort = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const waitOn = () => {
    clearTimeout(timer);
    timer = setTimeout(() => abort.abort(new Error('the network is silent')), PATIENCE);
  };
  waitOn();
  try {
    const answer = await fetch(url, { signal: abort.signal });
    if (!answer.ok) throw new Refusal(`the server answered ${answer.status}`);
    const parts: Uint8Array<ArrayBuffer>[] = [];
    const reader = answer.body?.getReader();
    for (let part = await reader?.read(); part && !part.done; part = await reader!.read()) {
      waitOn();
      parts.push(part.value);
    }
    return new Blob(parts, { type: answer.headers.get('content-type') ?? '' });
  } finally {
    clearTimeout(timer);
  }
}
