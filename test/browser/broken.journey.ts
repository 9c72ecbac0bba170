import { readFileSync } from 'node:fs';
import { afterEach, expect, it } from 'vitest';
import { useClients } from './journey';

const clients = useClients();

/** What the client says of a file that it can't read, and of whoever wanted it. */
const NAMES_THE_FILE = [/^resource "/, /there is no "/, /^reading /];
afterEach(() => clients.closeAll(NAMES_THE_FILE));

/** Sounds, effects, figures and icons, by the names under which the server stores them. */
const BREAKABLE = /^(audio|effect|model|icon)\//;
const stored = Object.entries(JSON.parse(readFileSync('resource/1_00.54_version.json', 'utf8')) as Record<string, string>)
  .filter(([name]) => BREAKABLE.test(name))
  .map(([, digest]) => digest);

it('files that are cut off in the middle never stop the player', async () => {
  const client = await clients.open();
  await client.page.route('**/resource/assets/**', async (route) => {
    if (!stored.some((digest) => route.request().url().includes(digest))) return route.continue();
    const response = await route.fetch();
    const body = await response.body();
    return route.fulfill({ response, body: body.subarray(0, body.length >> 1) });
  });
  await client.page.reload();
  await client.enterGame();
  await client.waitFor('cityMainUi');
  await expect.poll(() => new Set(client.complaints).size, { timeout: 20_000 }).toBeGreaterThan(20);
  await client.page.unrouteAll({ behavior: 'ignoreErrors' });
});
