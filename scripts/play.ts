import { type Options, startSandbox } from '../sandbox/server';
import { EPlatformId } from '../src/platform/PlatformConst';

/**
 * PORT chooses another address, PLATFORM a client that logs in through an SDK (quorvelmini, sdkout, vantor, vrtest) with
 * the app around it. Some makers of PCs have set PLATFORM to something else.
 */
const PORT = 8080;
export const PLATFORM = Object.values<string>(EPlatformId).find((id) => id === process.env.PLATFORM);

/** The client and the world that it plays in, behind one address. */
export async function play(client: Pick<Options, 'client' | 'page'>): Promise<void> {
  const startOn = (port: number) => startSandbox({ port, platform: PLATFORM, ...client });
  const sandbox = await startOn(Number(process.env.PORT ?? PORT)).catch((error: NodeJS.ErrnoException) => {
    // Windows keeps some ports for itself.
    if (!['EADDRINUSE', 'EACCES'].includes(error.code!) || process.env.PORT) throw error;
    return startOn(0);
  });
  console.log(`\n  The game is running: open ${sandbox.url}\n  Log in with any name. Ctrl+C ends it.\n`);
}
