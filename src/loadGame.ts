import { restart } from './engine/app';

/** The browser keeps code that was cut off on its way until the page is loaded anew. */
let isBroken = false;

/** Brings all of the game but the login screen, which is there already. After a failure it can be asked again. */
export async function loadGame(): Promise<void> {
  if (isBroken) {
    const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
    await Promise.all(scripts.map(({ name }) => fetch(name, { cache: 'reload' })));
    restart();
  }
  try {
    const { joinGame } = await import('./game/game');
    joinGame();
  } catch (error) {
    isBroken = error instanceof SyntaxError;
    throw error;
  }
}
