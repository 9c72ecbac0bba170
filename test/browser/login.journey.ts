/*
 * Goes from the login into the game: as a new player on two screen sizes, and as a returning one
 * whose loading fails once. Each test opens its own client, for the login itself is what is tried.
 * The sandbox is shared, so the counts of sessions also rely on earlier clients being closed.
 */
import { readFileSync } from 'node:fs';
import { afterEach, describe, expect, it } from 'vitest';
import { VERSION_TABLE } from '../../src/core/resources/version';
import { useClients } from './journey';

describe('from the first screen into the game', () => {
  const clients = useClients();
  afterEach(() => clients.closeAll());

  it.each([
    ['a phone', { width: 360, height: 780 }],
    ['a desktop window', { width: 1280, height: 900 }],
  ])('a new player on %s', async (_, size) => {
    const client = await clients.open(size);
    await client.enterGame();
    expect(clients.sandbox.game.sessions.size).toBe(1);
  });

  it('a player who comes back chooses the server, and loads again what did not come', async () => {
    const client = await clients.open();
    await client.enterGame('liubei');
    // The table leads from a file's path to the digest under which it is served, so the address to
    // block has to be looked up.
    const { 'game/item_data.json': digest } = JSON.parse(readFileSync(`resource/${VERSION_TABLE}`, 'utf8'));
    const table = `**/resource/config/${digest}.json`;
    await client.page.route(table, (request) => request.abort());
    await client.page.reload();
    // The account stands in the field.
    await client.tap('loginUi', 'loginBtn');
    // Before the servers are known there is nothing to choose.
    await client.waitFor('selectServerUi', 'serverName', ({ text }) => text === '桃园结义');
    await client.tap('selectServerUi', 'serverGroup');
    await client.tap('serverListUi', 'bigList_2_bgImg');
    await client.tap('serverListUi', 'smallList_1_bgImg');
    await client.waitFor('loadUi', 'retryBtn');
    // The block is lifted before the retry, which would otherwise fail in the same way.
    await client.page.unroute(table);
    await client.tap('loadUi', 'retryBtn');
    await client.waitFor('mainUpUi');
    // Exactly one session may remain: the one from before the reload must be gone.
    expect([...clients.sandbox.game.sessions].map(({ player }) => player?.account)).toEqual(['liubei']);
    // Closes here to allow for the failed fetch that the test caused. The list of clients is then
    // empty, so the stricter closeAll in afterEach finds no complaint.
    await clients.closeAll([/Failed to fetch/]);
  }, 120_000);
});
