import { createServer as createVite, type Plugin } from 'vite';
import { SHELL_SCRIPT } from '../sandbox/platform/Platform';
import { type Page, startSandbox } from '../sandbox/server';
import { makeResources } from './resources';

/**
 * `npm start`: the client from its sources and the world that it plays in, behind one address. PORT chooses another
 * one, PLATFORM a client that logs in through an SDK (quorvelmini, sdkout, vantor, vrtest) with the app around it.
 */
const PORT = 8080;
const { PLATFORM } = process.env;

const shell: Plugin = {
  name: 'app-shell',
  transformIndexHtml: () => (PLATFORM ? [{ tag: 'script', children: SHELL_SCRIPT, injectTo: 'head-prepend' }] : []),
};

await makeResources();

const startOn = (port: number) =>
  startSandbox({
    port,
    platform: PLATFORM,
    page: async (http): Promise<Page> => {
      const vite = await createVite({
        plugins: [shell],
        server: { middlewareMode: true, hmr: { server: http } },
        appType: 'spa',
        logLevel: 'warn',
      });
      return (request, response) => vite.middlewares(request, response);
    },
  });

const sandbox = await startOn(Number(process.env.PORT ?? PORT)).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE' || process.env.PORT) throw error;
  return startOn(0);
});
console.log(`\n  The game is running: open ${sandbox.url}\n  Log in with any name. Ctrl+C ends it.\n`);
