/*
 * Runs the client inside a simulated app for two platforms and checks both sides of the bridge
 * between them: `shell.send` plays the app's messages, `shell.said` lists what the client asked of
 * it. The first journey covers patches, reports and a change of account, the second a refused
 * login and cancelled dialogs. What the shell should do is set before `clients.open`, since the
 * client talks to it while starting.
 */
import { afterEach, describe, expect, it } from 'vitest';
import type { Client } from './Client';
import { useClients } from './journey';

/** What stays on the device. */
const stored = (client: Client) => client.page.evaluate(() => ({ ...localStorage }) as Record<string, string>);

describe("a channel's client in its app", () => {
  const clients = useClients({ platform: 'quorvelmini' });
  afterEach(() => clients.closeAll());

  it('updates itself over several patches, logs in, and changes the account in the middle of the game', async () => {
    const { shell, patches, accounts } = clients.sandbox.platform!;
    patches.release('1.00.55', { 'a.txt': 'old', 'b.txt': 'b' });
    patches.release('1.00.56', { 'a.txt': 'new' });
    shell.files.set('left.txt', 'of another app');
    shell.breaksOff = true;
    const client = await clients.open();
    // The navigation is awaited from before the tap, because it could otherwise be over before
    // anyone listens.
    await Promise.all([client.page.waitForEvent('framenavigated'), client.tap('aletNormalUi', 'okBtn')]);
    await client.waitFor('selectServerUi', 'startBtn');
    // Both patches are in: the second has replaced `a.txt`, `b.txt` is left from the first, and
    // the other app's file is gone.
    expect(Object.fromEntries(shell.files)).toEqual({ 'a.txt': 'new', 'b.txt': 'b' });
    expect(shell.said('updateZip')).toHaveLength(2);

    await client.tap('selectServerUi', 'startBtn');
    await client.waitFor('mainUpUi');
    expect(accounts.reports.map(({ values }) => values.step)).toEqual([undefined, '4', '5', '6', '7']);
    expect(shell.said('submitRoleInfo').map(({ dataType }) => dataType)).toEqual(['enterGame', 'createRole']);

    shell.user = 'sunquan';
    shell.send('logout');
    await client.waitUntilClosed('mainUpUi');
    await client.tap('selectServerUi', 'startBtn');
    await client.waitFor('mainUpUi');
    // Exactly one session, so the first account's has ended and isn't merely joined by a second.
    expect([...clients.sandbox.game.sessions].map(({ player }) => player?.account)).toEqual(['sunquan_game']);
    const texts = JSON.stringify(await stored(client));
    // Looks through everything stored on the device, after both accounts have logged in.
    for (const secret of accounts.secrets) expect(texts).not.toContain(secret);
  });
});

describe("the developer's client in its app", () => {
  const clients = useClients({ platform: 'vantor' });
  afterEach(() => clients.closeAll());

  it('lets the player try a refused login again, and stay when a switch is cancelled', async () => {
    const { shell } = clients.sandbox.platform!;
    shell.user = undefined;
    const client = await clients.open();
    await client.waitFor('loginUi', 'loginBtn');
    // The client has asked once by itself; only then does a user exist for the tap to succeed
    // with.
    await expect.poll(() => shell.said('login').length).toBe(1);
    shell.user = 'caocao';
    await client.tap('loginUi', 'loginBtn');
    await client.tap('selectServerUi', 'startBtn');
    await client.waitFor('mainUpUi');

    shell.send('switchAccount', { isSuccess: false });
    shell.send('quit');
    await client.tap('aletNormalUi', 'noBtn');
    // Neither the failed switch nor the declined quit has left the game; the second quit is
    // confirmed.
    expect(await client.views()).toContain('mainUpUi');
    shell.send('quit');
    await client.tap('aletNormalUi', 'okBtn');
    await expect.poll(() => shell.hasQuit).toBe(true);
  });
});
