import { createServer, type Plugin } from 'vite';
import { pageScript } from '../sandbox/platform/Platform';
import { PLATFORM, play } from './play';
import { makeResources } from './resources';

/** `npm run dev`: plays the client from its sources, for whoever changes them. */
const aroundIt: Plugin = {
  name: 'around-the-client',
  transformIndexHtml: () => [{ tag: 'script', children: pageScript(PLATFORM), injectTo: 'head-prepend' }],
};

await makeResources();
await play({
  page: async (http) => {
    const vite = await createServer({
      plugins: [aroundIt],
      server: { middlewareMode: true, hmr: { server: http } },
      appType: 'spa',
      logLevel: 'warn',
    });
    return (request, response) => vite.middlewares(request, response);
  },
});
