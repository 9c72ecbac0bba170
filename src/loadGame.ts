import { startAfresh } from './core/startAfresh';

/** Running the code takes a moment, in which nothing is drawn. */
const screenIsDrawn = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));

/** Brings all of the game but the login screen, which is there already. Where a retry fails, too, the client starts anew. */
export async function loadGame(isRetry: boolean): Promise<void> {
  await screenIsDrawn();
  try {
    const { joinGame } = await import('./game/game');
    joinGame();
  } catch (error) {
    if (!isRetry) throw error;
    await startAfresh();
  }
}
