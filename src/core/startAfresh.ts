import { restart } from '../engine/app';

/**
 * The browser keeps code that was cut off on its way, in its store and in this page: all of it is fetched past the store, and
 * the client starts anew. Nobody goes on in a page that is about to go.
 */
export async function startAfresh(): Promise<never> {
  const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
  await Promise.all(scripts.map(async ({ name }) => (await fetch(name, { cache: 'reload' })).arrayBuffer()));
  restart();
  return new Promise(() => {});
}
