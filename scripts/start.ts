import { createServer as createVite } from 'vite';
import { type Page, startSandbox } from '../sandbox/server';
import { makeResources } from './resources';

/** `npm start`: the client from its sources and the world that it plays in, behind one address. */
const PORT = 8080;

await makeResources();

const startOn = (port: number) => startSandbox({
  port,
  page: async (http): Promise<Page> => {
    const vite = await createVite({ server: { middlewareMode: true, hmr: { server: http } }, appType: 'spa', logLevel: 'warn' });
    return (request, response) => vite.middlewares(request, response);
  },
});

const sandbox = await startOn(Number(process.env.PORT ?? PORT)).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE' || process.env.PORT) throw error;
  return startOn(0);
});
console.log(`\n  The game is running: open ${sandbox.url}\n  Log in with any name. Ctrl+C ends it.\n`);
