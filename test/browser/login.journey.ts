import { afterEach, describe, expect, it } from 'vitest';
import { useClients } from './journey';

describe('from the first screen into the game', () => {
  const clients = useClients();
  afterEach(() => clients.closeAll());

  it.each([['a phone', { width: 360, height: 780 }], ['a desktop window', { width: 1280, height: 900 }]])('a new player on %s', async (_, size) => {
    const client = await clients.open(size);
    await client.enterGame();
    expect(clients.sandbox.game.sessions.size).toBe(1);
  });
});
