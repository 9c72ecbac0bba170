import { restart } from './engine/app';

/** Running the code takes a moment, in which nothing is drawn. */
const screenIsDrawn = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));

/**
 * Brings all of the game but the login screen, which is there already. The browser keeps code that was cut off on its way,
 * in its store and in this page: where a retry fails, too, the code is fetched past the store and the client starts anew.
 */
export async function loadGame(isRetry: boolean): Promise<void> {
  await screenIsDrawn();
  try {
    const { joinGame } = await import('./game/game');
    joinGame();
  } catch (error) {
    if (!isRetry) throw error;
    const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
    await Promise.all(scripts.map(async ({ name }) => (await fetch(name, { cache: 'reload' })).arrayBuffer()));
    restart();
    // Nobody goes on in a page that is about to go.
    await new Promise(() => {});
  }
}
