import { afterAll } from 'vitest';
import type { GameServer } from '../sandbox/game/GameServer';
import { closedServer } from '../sandbox/game/HeadlessClient';

/** One game server for all tests of a file; `new HeadlessClient(server)` plays on it. */
export async function useServer(): Promise<GameServer> {
  const server = await closedServer();
  afterAll(() => server.world.clock.stop());
  return server;
}
