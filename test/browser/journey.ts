import { chromium } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect, inject } from 'vitest';
import type { Player } from '../../sandbox/game/Player';
import { setRole } from '../../sandbox/game/wealth';
import { type Options, type Sandbox, startSandbox } from '../../sandbox/server';
import { Client } from './Client';

/** All clients share one drawing process, and software draws: a quarter of the pixels takes a quarter of the time. */
const SMALL = { width: 360, height: 640 };

/**
 * For journeys that need a fresh browser or a login of their own; all others take `useGameClient`. Gives a test file its
 * own sandbox and opens clients against it. A client that complained, of a missing picture for
 * example, fails the test; `expected` names complaints that belong to the test.
 */
export function useClients(options: Pick<Options, 'platform'> = {}) {
  let sandbox: Sandbox;
  let browser: Awaited<ReturnType<typeof chromium.connect>>;
  const open: Client[] = [];

  beforeAll(async () => {
    [browser, sandbox] = await Promise.all([
      chromium.connect(inject('browser')),
      startSandbox({ client: inject('client'), ...options }),
    ]);
  });
  afterAll(async () => {
    await browser?.close();
    await sandbox?.close();
  });

  return {
    get sandbox() {
      return sandbox;
    },
    async open(size = SMALL): Promise<Client> {
      const client = await Client.open(browser, sandbox.url, size);
      open.push(client);
      return client;
    },
    async closeAll(expected: RegExp[] = []): Promise<void> {
      const complaints = open.flatMap((client) => client.complaints).filter((text) => !expected.some((one) => one.test(text)));
      await Promise.all(open.splice(0).map((client) => client.close()));
      expect(complaints).toEqual([]);
    },
  };
}

/**
 * A client that logs in once for all tests of a file, for a login takes longer than most journeys. Each test begins in the
 * town, and fails when the client complained.
 */
export function useGameClient(size = SMALL) {
  const clients = useClients();
  let client: Client;

  beforeAll(async () => {
    client = await clients.open(size);
    await client.enterGame();
  });
  beforeEach(() => client.goToTown());
  afterEach(() => expect(client.complaints.splice(0)).toEqual([]));

  return {
    get client(): Client {
      return client;
    },
    get sandbox(): Sandbox {
      return clients.sandbox;
    },
    /** Who plays there, as the server knows them. */
    get player(): Player {
      return clients.sandbox.game.world.players[0];
    },
    /** Windows look at the level when they open: it has arrived first. */
    async setLevel(lev: number): Promise<void> {
      setRole(this.player, { lev });
      await client.waitFor('mainUpUi', 'mainUpGroup_levLabel', ({ text }) => text === String(lev));
    },
  };
}
