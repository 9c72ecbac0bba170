import { spawn } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { build } from 'vite';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { launchBrowser } from '../test/browser/Client';
import { median, type Ratio } from './ratio';

/** So many more features must cost the login screen nothing. */
const MORE = 230;
const LOADS = 7;
const STARTS = 3;

/** This checkout as it is now, with so many more features as large as the tax levy. */
function checkoutWith(more: number): string {
  const checkout = mkdtempSync(join(tmpdir(), 'client-'));
  const left = new Set(['.git', 'out', 'dist', 'node_modules']);
  cpSync('.', checkout, { recursive: true, filter: (path) => !left.has(path) });
  symlinkSync(resolve('node_modules'), join(checkout, 'node_modules'), 'junction');
  const levy = join(checkout, 'src/features/taxes');
  const files = readdirSync(levy).map((file) => ({ file, text: readFileSync(join(levy, file), 'utf8') }));
  for (let i = 0; i < more; i++) {
    const folder = `${levy}${i}`;
    mkdirSync(folder);
    // No two features share the ids of their messages.
    for (const { file, text } of files) writeFileSync(join(folder, file), text.replaceAll('307', `${1000 + i}`));
  }
  return checkout;
}

/** The page's first words have gone once the login screen is there. */
async function openLogin(page: Page, url: string): Promise<void> {
  await page.goto(url);
  await page.waitForFunction(() => !document.querySelector('#start:not(.gone)'));
}

/** What it takes until the login screen is there: bytes of code, and the processor's time. */
interface LoginLoad {
  code: number;
  time: number;
}

async function loadLogin(browser: Browser, url: string): Promise<LoginLoad> {
  const context = await browser.newContext();
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  // The game's own code comes behind the login screen.
  await tools.send('Network.enable');
  await tools.send('Network.setBlockedURLs', { urls: ['*/game-*.js'] });
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  await openLogin(page, url);
  const { metrics } = await tools.send('Performance.getMetrics');
  const code = await page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name }) => name.endsWith('.js'))
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  );
  await context.close();
  return { code, time: metrics.find(({ name }) => name === 'TaskDuration')!.value };
}

/** From the command to the login screen. */
async function timeOfStart(browser: Browser, checkout: string): Promise<number> {
  const started = performance.now();
  const env = { ...process.env, PORT: '0' };
  const command = ['--import', 'tsx', 'scripts/start.ts'];
  const game = spawn(process.execPath, command, { cwd: checkout, env, stdio: ['ignore', 'pipe', 'inherit'] });
  try {
    const url = await new Promise<string>((found, failed) => {
      let said = '';
      game.stdout.on('data', (text) => {
        said += text;
        const address = /http:\S+/.exec(said);
        if (address) found(address[0]);
      });
      game.once('exit', () => failed(new Error(`The start has ended: ${said}`)));
    });
    const page = await browser.newPage();
    await openLogin(page, url);
    await page.close();
    return performance.now() - started;
  } finally {
    game.kill();
  }
}

/** The login screen doesn't notice how many features there are. Both clients run side by side: others slow both alike. */
export async function loginScreen(): Promise<Ratio[]> {
  const checkouts = [checkoutWith(MORE), checkoutWith(0)];
  const sandboxes: Sandbox[] = [];
  const browser = await launchBrowser();
  try {
    for (const root of checkouts) {
      await build({ root, logLevel: 'error' });
      sandboxes.push(await startSandbox({ client: join(root, 'dist') }));
    }
    const loads: LoginLoad[][] = [];
    for (let i = 0; i < LOADS; i++) loads.push(await Promise.all(sandboxes.map(({ url }) => loadLogin(browser, url))));
    const starts: number[][] = [];
    for (let i = 0; i < STARTS; i++) starts.push(await Promise.all(checkouts.map((checkout) => timeOfStart(browser, checkout))));
    const [size, running, starting] = [
      loads[0][0].code / 1000,
      median(loads.map(([many, few]) => many.time / few.time)),
      median(starts.map(([many, few]) => many / few)),
    ];
    return [
      { name: `kB of code that the login screen loads, with ${MORE} features more`, value: size, limit: 895 },
      { name: 'run it, against the same without them', value: running, limit: 1.15 },
      { name: 'from `npm start` to the login screen, against the same without them', value: starting, limit: 1.2 },
    ];
  } finally {
    await browser.close();
    for (const sandbox of sandboxes) await sandbox.close();
    for (const checkout of checkouts) rmSync(checkout, { recursive: true, force: true });
  }
}
