import { readdirSync, readFileSync } from 'node:fs';
import type { RequestListener, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { afterEach, beforeAll, expect, inject, it } from 'vitest';
import { VERSION_TABLE } from '../../src/core/resources/version';
import { useClients } from './journey';

const clients = useClients();

/** What the client says of a file that it can't read, and of whoever wanted it. */
const NAMES_THE_FILE = [/^resource "/, /there is no "/, /^reading /, /^the \w+'s? code: /];
afterEach(() => {
  sendCode = undefined;
  return clients.closeAll(NAMES_THE_FILE);
});

/** Sounds, effects, figures and icons, by the names under which the server stores them. */
const BREAKABLE = /^(audio|effect|model|icon)\//;
const stored = Object.entries(JSON.parse(readFileSync(`resource/${VERSION_TABLE}`, 'utf8')) as Record<string, string>)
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

it('what a busy server says in place of the version table is not taken for one', async () => {
  const client = await clients.open();
  let refusals = 2;
  await client.page.route(`**/${VERSION_TABLE}`, (route) =>
    refusals-- > 0 ? route.fulfill({ status: 503, body: '{"message":"busy"}' }) : route.continue(),
  );
  await client.page.reload();
  await client.waitFor('loginUi', 'loginBtn');
  expect(refusals).toBeLessThan(0);
});

it('a page that still loads tells of faults in the game’s own code, and not in somebody else’s', async () => {
  const { page } = await clients.open();
  const failure = page.locator('#start.failed');
  await page.route('**/assets/*.js', (route) => route.abort());
  await page.reload();
  await failure.waitFor();
  await page.unrouteAll();
  await page.route('**/assets/*.js', () => {});
  await page.reload({ waitUntil: 'commit' });
  await page.evaluate(() => void dispatchEvent(new ErrorEvent('error', { filename: 'extension://content.js' })));
  expect([await page.locator('#start').count(), await failure.count()]).toEqual([1, 0]);
});

/** The game's own code, which comes while the player logs in. */
const path = join(inject('client'), 'assets');
const [code] = readdirSync(path).filter((file) => file.startsWith('game-'));
/** Answers for the server whoever asks for that code. */
let sendCode: ((response: ServerResponse) => void) | undefined;

beforeAll(() => {
  const { http } = clients.sandbox;
  const [serve] = http.listeners('request') as RequestListener[];
  http.off('request', serve).on('request', (request, response) => {
    if (sendCode && request.url?.endsWith(code)) sendCode(response);
    else serve(request, response);
  });
});

/** The browser keeps it, as it keeps all code. */
function sendHalf(response: ServerResponse): void {
  const whole = readFileSync(join(path, code));
  response.setHeader('Content-Type', 'text/javascript').setHeader('Cache-Control', 'max-age=31536000, immutable');
  response.end(whole.subarray(0, whole.length >> 1));
}

it.each([
  ['does not come', (response: ServerResponse) => void response.destroy(), false],
  ['is cut off in the middle', sendHalf, true],
])('a retry brings the game whose code %s', async (_, fail, startsAnew) => {
  sendCode = fail;
  const client = await clients.open();
  await client.type('loginUi', 'input', `broken${startsAnew}`);
  await client.tap('loginUi', 'loginBtn');
  await client.tap('selectServerUi', 'startBtn');
  await client.waitFor('loadUi', 'retryBtn');
  sendCode = undefined;
  await Promise.all([startsAnew && client.page.waitForEvent('load'), client.tap('loadUi', 'retryBtn')]);
  if (startsAnew) await client.enterGame();
  await client.waitFor('mainUpUi');
});
