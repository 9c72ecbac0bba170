import { createServer, type Plugin } from 'vite';
import { SHELL_SCRIPT } from '../sandbox/platform/Platform';
import { PLATFORM, play } from './play';
import { makeResources } from './resources';

/** `npm run dev`: plays the client from its sources, for whoever changes them. */
const shell: Plugin = {
  name: 'app-shell',
  transformIndexHtml: () => (PLATFORM ? [{ tag: 'script', children: SHELL_SCRIPT, injectTo: 'head-prepend' }] : []),
};

await makeResources();
await play({
  page: async (http) => {
    const vite = await createServer({
      plugins: [shell],
      server: { middlewareMode: true, hmr: { server: http } },
      appType: 'spa',
      logLevel: 'warn',
    });
    return (request, response) => vite.middlewares(request, response);
  },
});
