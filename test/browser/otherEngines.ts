/*
 * Starts WebKit or Firefox on a virtual display and gives it the few Playwright methods that the
 * tests' client calls. `launchOther` starts the processes, tries to connect until one of the two
 * connect functions returns a `Send`, and opens the session before anything else is sent.
 * `OtherPage` turns each mouse, key and script call into one such command. Console messages have
 * no channel of their own: they come back with the answer to the next script. One page serves
 * every context, and the processes live as long as this one.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import type { Browser } from 'playwright-core';

/** Both engines know the same commands; only the way there differs. Connecting fails until the browser is there. */
type Send = (command: string, parameters?: object) => Promise<unknown>;
type Failure = { error?: string; message?: string } | null;

/**
 * Relative to the session's address. A new session is asked for at the bare address, hence the
 * empty path.
 */
const WEBKIT_PATHS: Record<string, string> = {
  NewSession: '',
  SetWindowRect: '/window/rect',
  Navigate: '/url',
  ExecuteAsyncScript: '/execute/async',
  PerformActions: '/actions',
  TakeScreenshot: '/screenshot',
};

async function connectWebKit(port: number): Promise<Send> {
  let session = `http://127.0.0.1:${port}/session`;
  // Only tests whether the driver listens: a refused connection rejects here, and `launchOther`
  // tries again.
  await fetch(session);
  return async (command, parameters) => {
    // Commands without parameters, such as the screenshot, go out as GET, the others as POST.
    const request = parameters && { method: 'POST', body: JSON.stringify(parameters) };
    const answer = await fetch(session + WEBKIT_PATHS[command], request);
    const { value } = (await answer.json()) as { value: Failure & { sessionId?: string } };
    if (value?.error) throw new Error(value.message);
    // From here on every path lies below the session's id, so this command must come first and
    // only once.
    if (command === 'NewSession') session += `/${value.sessionId}`;
    return value;
  };
}

/** Each message stands behind its length. Firefox greets first, then answers in turn. */
async function connectFirefox(port: number): Promise<Send> {
  const socket = connect(port, '127.0.0.1');
  await once(socket, 'connect');
  // Callers wait in the order of their requests. The first entry does nothing but take the
  // greeting; without it every answer would reach the wrong caller.
  const waiting: ((message: [number, number, Failure, { value: unknown }]) => void)[] = [() => {}];
  let heard: Buffer = Buffer.alloc(0);
  socket.on('data', (part: Buffer) => {
    heard = Buffer.concat([heard, part]);
    // A part may end inside a message or hold several. From `5:[1,2]3:` the bytes 2 to 7 are
    // taken, and `3:` stays until its three bytes have come.
    for (;;) {
      const start = heard.indexOf(':') + 1;
      const end = start + Number(heard.subarray(0, start - 1));
      if (!start || heard.length < end) return;
      waiting.shift()!(JSON.parse(heard.subarray(start, end).toString()));
      heard = heard.subarray(end);
    }
  });
  return (command, parameters = {}) =>
    new Promise((done, failed) => {
      waiting.push(([, , failure, answer]) => (failure ? failed(new Error(failure.message)) : done(answer.value)));
      const message = JSON.stringify([0, 0, `WebDriver:${command}`, parameters]);
      // The length counts bytes, not letters: "é" is one letter but two bytes.
      socket.write(`${Buffer.byteLength(message)}:${message}`);
    });
}

/** What the console was told waits in the page until the next question. */
const LISTEN = `
  window.complaints = [];
  console.error = console.warn = (...said) => complaints.push(said.map((one) => one?.message ?? one).join(' '));
  addEventListener('error', ({ message }) => console.error(message));
  addEventListener('unhandledrejection', ({ reason }) => console.error(reason));`;

const DOWN = { type: 'pointerDown', button: 0 };
const UP = { type: 'pointerUp', button: 0 };
const KEYS: Record<string, string> = { Enter: '\uE007', ControlOrMeta: '\uE009' };

/** As much of a page as `Client` plays with. */
class OtherPage {
  private listener: (message: object) => void = () => {};

  constructor(private readonly send: Send) {}

  /**
   * A move of one step takes no time, one of ten steps 9 * 16 = 144 ms. A click sends press, pause
   * and release in one command, so the browser keeps the delay itself.
   */
  readonly mouse = {
    /** Takes as long as its steps would. */
    move: (x: number, y: number, { steps = 1 } = {}) =>
      this.act('pointer', { type: 'pointerMove', x: Math.round(x), y: Math.round(y), duration: (steps - 1) * 16 }),
    down: () => this.act('pointer', DOWN),
    up: () => this.act('pointer', UP),
    click: async (x: number, y: number, { delay = 0 } = {}) => {
      await this.mouse.move(x, y);
      await this.act('pointer', DOWN, { type: 'pause', duration: delay }, UP);
    },
  };

  readonly keyboard = {
    type: async (text: string) => {
      for (const letter of text) await this.strike(letter);
    },
    // 'ControlOrMeta+A' becomes the control key and a small 'a', held down together.
    press: (keys: string) => this.strike(...keys.split('+').map((key) => KEYS[key] ?? key.toLowerCase())),
  };

  /** All at once. */
  private strike(...keys: string[]): Promise<unknown> {
    const all = (type: string) => keys.map((value) => ({ type, value }));
    return this.act('key', ...all('keyDown'), ...all('keyUp'));
  }

  /**
   * The id is the same for each type, so the browser goes on with the same pointer: a button
   * pressed by `down` is still pressed in the following `move`.
   */
  private act(type: string, ...actions: object[]): Promise<unknown> {
    return this.send('PerformActions', { actions: [{ type, id: type, actions }] });
  }

  readonly waitForTimeout = wait;
  readonly setDefaultTimeout = () => {};

  on(event: string, listener: (message: object) => void): void {
    if (event === 'console') this.listener = listener;
  }

  /**
   * Each document has its own window, so the listeners are put in after every navigation. What the
   * page complains about before that isn't heard.
   */
  async goto(url: string): Promise<void> {
    await this.send('Navigate', { url });
    await this.run(LISTEN);
  }

  /**
   * The question travels as source text. It can't use variables from around it, only `asked`,
   * which has to survive JSON.
   */
  evaluate(question: (asked: unknown) => unknown, asked?: unknown): Promise<unknown> {
    return this.run(`return (${question})(asked);`, asked);
  }

  /**
   * A failure is returned like an answer instead of being thrown in the page, so that the
   * complaints arrive with it. They are passed on first, and only then does the call fail.
   * `splice` empties the list, so nothing is told twice.
   */
  private async run(script: string, asked: unknown = null): Promise<unknown> {
    const { answer, failure, complaints } = (await this.send('ExecuteAsyncScript', {
      script: `
        const [asked, done] = arguments;
        const tell = (end) => done({ ...end, complaints: window.complaints?.splice(0) ?? [] });
        (async () => { ${script} })().then((answer) => tell({ answer }), (error) => tell({ failure: String(error) }));`,
      args: [asked],
    })) as { answer?: unknown; failure?: string; complaints: string[] };
    for (const text of complaints) this.listener({ type: () => 'error', text: () => text });
    if (failure) throw new Error(failure);
    return answer;
  }

  async waitForFunction(condition: (asked: unknown) => unknown, asked?: unknown): Promise<void> {
    // Has no time limit of its own, as `setDefaultTimeout` does nothing here.
    while (!(await this.evaluate(condition, asked))) await wait(50);
  }

  /** The browser's own bars take some of its window. Firefox makes none that is narrower than 500. */
  async setViewportSize({ width, height }: { width: number; height: number }): Promise<void> {
    await this.send('SetWindowRect', { width, height });
    await wait(500);
    const [innerWidth, innerHeight] = (await this.run('return [innerWidth, innerHeight];')) as [number, number];
    // Adds what the bars took: if a window of 720 leaves 700 inside, 720 * 2 - 700 = 740 is asked
    // for.
    await this.send('SetWindowRect', { width: width * 2 - innerWidth, height: height * 2 - innerHeight });
    await wait(500);
  }

  async screenshot({ path }: { path: string }): Promise<void> {
    writeFileSync(path, (await this.send('TakeScreenshot')) as string, 'base64');
  }
}

/** WebKit, which is Safari's engine, or Firefox, until this process ends. Without a display they have no WebGL. */
export async function launchOther(engine: 'webkit' | 'firefox'): Promise<Browser> {
  // The display picks a free number itself and writes it to its output, which is also the sign
  // that it is ready.
  const display = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', '1600x1600x24'], { stdio: ['ignore', 'pipe', 'ignore'] });
  const [number] = await once(display.stdout, 'data');
  // Derived from the process id, so that test processes side by side rarely meet: 12345 gives port
  // 22345.
  const port = 20_000 + (process.pid % 10_000);
  const folder = mkdtempSync(join(tmpdir(), 'browser-'));
  // Has to be there before Firefox starts, which reads its profile only then.
  writeFileSync(join(folder, 'user.js'), `user_pref("marionette.port", ${port});`);
  const env = { ...process.env, DISPLAY: `:${String(number).trim()}` };
  const browser =
    engine === 'webkit'
      ? spawn('WebKitWebDriver', [`--port=${port}`], { env, stdio: 'ignore' })
      : spawn('firefox', ['--marionette', '--no-remote', '--profile', folder], { env, stdio: 'ignore' });
  // Exit handlers can't wait for anything, so everything in here is synchronous.
  process.on('exit', () => {
    browser.kill('SIGKILL');
    display.kill();
    rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
  });
  // A signal alone would end the process without its exit handlers, and leave browser and display
  // running.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());

  // Rejects when the program isn't installed; otherwise the loop below would try for ever.
  await once(browser, 'spawn');
  let send: Send | undefined;
  while (!send) {
    await wait(200);
    send = await (engine === 'webkit' ? connectWebKit : connectFirefox)(port).catch(() => undefined);
  }
  await send('NewSession', { capabilities: {} });
  const page = new OtherPage(send);
  return {
    newContext: async ({ viewport }: { viewport: { width: number; height: number } }) => {
      await page.setViewportSize(viewport);
      // Nothing runs here before the page's own code.
      return { newPage: async () => page, addInitScript: async () => {} };
    },
    close: async () => {},
  } as unknown as Browser;
}
