import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { type Browser, type BrowserServer, chromium, type LaunchOptions, type Page } from 'playwright-core';
import { build, type Plugin } from 'vite';
import { VETERANS_ZONE } from '../../sandbox/world/servers';
import type { PartInfo } from '../../src/inspect';

const FLAGS = [
  '--disable-quic',
  '--no-first-run',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  // Machines without a graphics card draw in software.
  '--use-gl=angle',
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--autoplay-policy=no-user-gesture-required',
];

/** Looked for in this order: without windows and menus a browser draws with half the work. */
const BROWSERS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];

/** What Windows brings along, and what a Mac has: neither can be asked for by a command's name. */
const CHANNELS: Partial<Record<NodeJS.Platform, string>> = { win32: 'msedge', darwin: 'chrome' };

function options(): LaunchOptions {
  const channel = CHANNELS[process.platform];
  if (process.env.CHROMIUM) return { executablePath: process.env.CHROMIUM, args: FLAGS };
  if (channel) return { channel, args: FLAGS };
  const found = execFileSync('sh', ['-c', `command -v ${BROWSERS.join(' || command -v ')}`]);
  return { executablePath: found.toString().trim(), args: FLAGS };
}

export const launchBrowser = (): Promise<Browser> => chromium.launch(options());

/** A browser that several processes share. */
export const serveBrowser = (): Promise<BrowserServer> => chromium.launchServer(options());

const scriptBeside = (src: string): Plugin => ({
  name: 'script-beside-the-client',
  transformIndexHtml: { order: 'pre', handler: () => [{ tag: 'script', attrs: { type: 'module', src }, injectTo: 'body' }] },
});

/** A development build, which can be looked into. A script beside it shares the client's modules. */
export async function buildClient(outDir: string, script?: string, minify = false): Promise<void> {
  const plugins = script ? [scriptBeside(script)] : [];
  await build({ mode: 'development', logLevel: 'error', plugins, build: { outDir, emptyOutDir: true, minify } });
}

/** Drawing in software takes most of the time, and a walk needs few pictures: screenshots are of the moment. */
const PICTURE_REST = 2000;
const PATIENCE = 45_000;
/** Nobody taps faster than this who has seen what the last tap did. */
const TAP_PAUSE = 500;
/** What stays in its place this long has stopped moving. */
const REST = 120;
const TOWN = 'cityMainUi';

/** A running client, played as a person plays it: by taps on what can be seen. */
export class Client {
  /** What the client's console complained about: a missing picture, a broken file, an error. */
  readonly complaints: string[] = [];
  private lastTap = 0;

  private constructor(readonly page: Page) {
    page.setDefaultTimeout(PATIENCE);
    page.on('console', (message) => {
      const text = message.text().split('\n    at ')[0];
      // The browser says so of every failed download; the client says which and why.
      const repeats = text.startsWith('Failed to load resource') || text.startsWith('WebSocket connection');
      if (['error', 'warning'].includes(message.type()) && !repeats) this.complaints.push(text);
    });
    page.on('pageerror', (error) => this.complaints.push(error.stack ?? error.message));
  }

  static async open(browser: Browser, url: string, { width = 720, height = 1280 } = {}): Promise<Client> {
    const context = await browser.newContext({ viewport: { width, height }, hasTouch: false });
    await context.addInitScript((rest) => (window.pictureRest = rest), PICTURE_REST);
    const client = new Client(await context.newPage());
    await client.page.goto(url);
    return client;
  }

  part(view: string, path = ''): Promise<PartInfo | undefined> {
    return this.page.evaluate(([id, names]) => window.client?.part(id, names), [view, path] as const);
  }

  async text(view: string, path = ''): Promise<string> {
    return (await this.waitFor(view, path)).text;
  }

  views(): Promise<string[]> {
    return this.page.evaluate(() => window.client?.views ?? []);
  }

  /** Nothing changes between two frames, however long they take. Whoever looked at each would keep the machine busy. */
  async nextFrame(): Promise<void> {
    await this.page.evaluate(() => new Promise((done) => setTimeout(() => requestAnimationFrame(done), 40)));
  }

  /** Another window, or a phone turned round; the client hears of it some frames later. */
  async resize(width: number, height: number): Promise<void> {
    await this.page.setViewportSize({ width, height });
    const hasFollowed = ([w, h]: number[]) => {
      const canvas = document.querySelector('canvas')!;
      return canvas.clientWidth === w && canvas.clientHeight === h;
    };
    await this.page.waitForFunction(hasFollowed, [width, height]);
  }

  /** Waits until a text floats over the game. */
  async waitForTip(text: string): Promise<void> {
    await this.page.waitForFunction((wanted) => window.client?.floating.includes(wanted), text);
  }

  /** Waits until the part is there and fulfils the condition; says what was seen instead when it doesn't. */
  async waitFor(view: string, path = '', condition: (part: PartInfo) => boolean = ({ visible }) => visible): Promise<PartInfo> {
    const end = Date.now() + PATIENCE;
    for (;;) {
      const part = await this.part(view, path);
      if (part && condition(part)) return part;
      if (Date.now() > end) {
        await this.screenshot(`failed-${view}`);
        const complaints = [...new Set(this.complaints)].slice(0, 5).join('; ');
        const asked = path ? `${view} ${path}` : view;
        const seen = part ? `stays ${JSON.stringify(part)}` : 'is not there';
        throw new Error(`${asked} ${seen}. Open: ${(await this.views()).join(' ')}. Complaints: ${complaints || 'none'}`);
      }
      await this.nextFrame();
    }
  }

  async waitUntilClosed(view: string): Promise<void> {
    const end = Date.now() + PATIENCE;
    while ((await this.views()).includes(view)) {
      if (Date.now() > end) throw new Error(`${view} stays open`);
      await this.nextFrame();
    }
  }

  /**
   * Taps a part once it can be tapped and has stopped moving. A list that still glides takes a tap as a wish to stop it, and
   * on a busy machine it may look the same in two pictures.
   */
  async tap(view: string, path: string): Promise<void> {
    await this.page.waitForTimeout(Math.max(this.lastTap + TAP_PAUSE - Date.now(), 0));
    let place = { x: Infinity, y: Infinity, width: Infinity };
    let restsSince = 0;
    const { rect } = await this.waitFor(view, path, (part) => {
      const { x, y, width } = part.rect;
      if (Math.abs(x - place.x) + Math.abs(y - place.y) + Math.abs(width - place.width) >= 0.5) {
        place = part.rect;
        restsSince = Date.now();
      }
      return part.tappable && Date.now() - restsSince >= REST;
    });
    await this.page.mouse.click(rect.x + rect.width / 2, rect.y + rect.height / 2, { delay: 40 });
    this.lastTap = Date.now();
  }

  /** Writes into a text field, as the phone's keyboard does, in place of what it holds. */
  async type(view: string, path: string, text: string): Promise<void> {
    await this.tap(view, path);
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.type(text);
    await this.page.keyboard.press('Enter');
  }

  /** Drags from the middle of a part, once a finger can meet it. One that rests before it lets go throws nothing. */
  async drag(view: string, path: string, dx: number, dy: number, rests = false): Promise<void> {
    const { rect } = await this.waitFor(view, path, ({ tappable }) => tappable);
    const [x, y] = [rect.x + rect.width / 2, rect.y + rect.height / 2];
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.mouse.move(x + dx, y + dy, { steps: 12 });
    if (rests) {
      await this.nextFrame();
      await this.page.waitForTimeout(REST);
    }
    await this.page.mouse.up();
  }

  /** Taps a house of the town, wherever the land has been drawn to. */
  async tapHouse(house: string): Promise<void> {
    await this.findHouse(house);
    await this.tap(TOWN, house);
  }

  async findHouse(house: string): Promise<void> {
    const { width } = this.page.viewportSize()!;
    const reach = width * 0.4;
    for (let drags = 0; drags < 20; drags++) {
      const { rect, tappable } = await this.waitFor(TOWN, house);
      if (tappable) return;
      const way = width / 2 - (rect.x + rect.width / 2);
      await this.drag(TOWN, 'funcScroll', Math.min(Math.max(way, -reach), reach), 0, true);
    }
  }

  async screenshot(name: string): Promise<string> {
    mkdirSync('out/screens', { recursive: true });
    const path = `out/screens/${name}.png`;
    await this.page.evaluate(() => window.client?.drawn());
    await this.page.screenshot({ path });
    return path;
  }

  /** From an empty browser into the town: as a newcomer when that server is named, else with all that play has brought. */
  async enterGame(account = `player${Date.now() % 1_000_000}`, zone = VETERANS_ZONE): Promise<void> {
    await this.readdress(`?server=${zone}`);
    await this.type('loginUi', 'input', account);
    await this.tap('loginUi', 'loginBtn');
    await this.tap('selectServerUi', 'startBtn');
    await this.waitFor('mainUpUi');
    await this.readdress('/');
  }

  /** The page stays, under another address. */
  private async readdress(address: string): Promise<void> {
    await this.page.evaluate((to) => history.replaceState(null, '', to), address);
  }

  /** Into the town with nothing before it, wherever in the game the player is. */
  async goToTown(): Promise<void> {
    await this.page.evaluate((town) => window.client!.closeOthers(town), TOWN);
    if (!(await this.part(TOWN))) await this.tap('mainUpUi', 'funcBtn1');
    await this.waitFor(TOWN);
  }

  async close(): Promise<void> {
    await this.page.context().close();
  }
}
