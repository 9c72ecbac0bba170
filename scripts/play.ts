import { networkInterfaces } from 'node:os';
import { type Options, startSandbox } from '../sandbox/server';
import { VETERANS_ZONE } from '../sandbox/world/servers';
import { EPlatformId } from '../src/platform/PlatformConst';

/**
 * PORT chooses another address, PLATFORM a client that logs in through an SDK (quorvelmini, sdkout, vantor, vrtest) with
 * the app around it. Some makers of PCs have set PLATFORM to something else.
 */
const PORT = 8080;
export const PLATFORM = Object.values<string>(EPlatformId).find((id) => id === process.env.PLATFORM);

/** `npm start -- --host` lets phones in the same network play. Clients with an SDK only trust services on this machine. */
const isOpen = process.argv.includes('--host') && !PLATFORM;

/** Where phones find this machine. */
function addressesFor(port: string): string[] {
  const own = Object.values(networkInterfaces()).flatMap((addresses) => addresses ?? []);
  return own.filter(({ family, internal }) => family === 'IPv4' && !internal).map(({ address }) => `http://${address}:${port}/`);
}

/** The client and the world that it plays in, behind one address. */
export async function play(client: Pick<Options, 'client' | 'page'>): Promise<void> {
  const startOn = (port: number) => startSandbox({ port, isOpen, platform: PLATFORM, ...client });
  const sandbox = await startOn(Number(process.env.PORT ?? PORT)).catch((error: NodeJS.ErrnoException) => {
    // Windows keeps some ports for itself.
    if (!['EADDRINUSE', 'EACCES'].includes(error.code!) || process.env.PORT) throw error;
    return startOn(0);
  });
  const { url } = sandbox;
  // Clients with an SDK log in by themselves, and have their own list of servers.
  if (PLATFORM) console.log(`\n  The game is running: open ${url}`);
  else {
    console.log('\n  The game is running. Open one of these, and log in with any name:');
    for (const address of [url, ...(isOpen ? addressesFor(new URL(url).port) : [])])
      console.log(`\n    as a newcomer        ${address}\n    after weeks of play  ${address}?server=${VETERANS_ZONE}`);
  }
  console.log('\n  Ctrl+C ends it, and with it all that was played.\n');
}
