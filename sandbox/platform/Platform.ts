import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { parseObject } from '../../src/core/utils/parseObject';
import { EPlatformId } from '../../src/platform/PlatformConst';
import type { ServiceSettings } from '../../src/platform/services';
import { DYNAMIC_CONFIG } from '../world/servers';
import { AccountService } from './AccountService';
import { PATCH_PATH, PatchServer } from './PatchServer';
import { Shell, type ShellMessage } from './Shell';

export interface Call {
  path: string;
  values: Record<string, string>;
  body: string;
  /** Where this process listens. */
  host: string;
}

/** An object, the bytes of a file, or nothing when it isn't this service's call. */
export type Answer = object | Uint8Array | undefined;

const SHELL_PATH = '/shell';
/** The developer's own clients come with every update anew. */
const PATCHED: string[] = [EPlatformId.QUORVEL_MINI_PF, EPlatformId.SDK_OUT_PF];

/** Connects a page with the shell: what an app does for the pages that it shows. */
const SHELL_SCRIPT = `
  let sent = Promise.resolve();
  window.callNative = (body) => { sent = sent.then(() => fetch('${SHELL_PATH}', { method: 'POST', body })); };
  new EventSource('${SHELL_PATH}').onmessage = ({ data }) => window.callTs(JSON.parse(data));`;

/** The cookie with the account of a client that asks for its servers without saying for whom. */
export const ACCOUNT = 'account';
/** Sets it as soon as the player's name is kept. */
const ACCOUNT_SCRIPT = `
  const { setItem } = Storage.prototype;
  Storage.prototype.setItem = function (key, value) {
    setItem.call(this, key, value);
    if (key === '${ACCOUNT}') document.cookie = key + '=' + encodeURIComponent(value);
  };`;

/** What goes before the client's own code. */
export const pageScript = (platform: string | undefined): string => (platform ? SHELL_SCRIPT : ACCOUNT_SCRIPT);

/** The world around a client that logs in through an SDK: account service, patches and the app that it runs in. */
export class Platform {
  readonly accounts = new AccountService();
  readonly patches = new PatchServer();
  readonly shell: Shell;
  /** How the channel wants its login screen. */
  look: Record<string, unknown> = {};

  constructor(private readonly id: string) {
    this.shell = new Shell(id, this.accounts);
  }

  /** The start-up configuration of a client that plays here. Services have an origin of their own, as they have in life. */
  configuration(port: number): object {
    const origin = `http://localhost:${port}`;
    const own = <T>(value: T) => ({ [this.id]: value });
    const services: ServiceSettings = {
      ...DYNAMIC_CONFIG.services,
      loginUrlGroup: own(origin),
      checkAutorUrls: own([origin]),
      patchUrlGroup: PATCHED.includes(this.id) ? own(origin + PATCH_PATH) : {},
      uploadUrlGroup: { [EPlatformId.QUORVEL_MINI_PF]: `${origin}/index.php`, [EPlatformId.VANTOR_PF]: `${origin}/index.php` },
      VR_DEFAULT_NOTICE_URL: `${origin}/api.php/local/local/notice/`,
      payDomain: 'pay.localhost',
      GAME_KEY: this.accounts.gameKey,
      QV_MINI_GAME_KEY: this.accounts.gameKey,
      VR_UPLOAD_KEY: this.accounts.uploadKey,
    };
    return { ...DYNAMIC_CONFIG, platformEx: this.id, services };
  }

  /** Answers what belongs to the platform; false for everything else. */
  takes(request: IncomingMessage, response: ServerResponse): boolean {
    const { pathname: path, searchParams } = new URL(request.url ?? '/', 'http://localhost');
    if (path === SHELL_PATH) {
      if (request.method === 'GET') this.openChannel(response);
      else this.hear(request, response).catch(() => response.end());
      return true;
    }
    if (!/^\/(index\.php|api\.php|tpq7)\//.test(path)) return false;
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Allow-Headers', 'Cache-Control, Content-Type');
    if (request.method === 'OPTIONS') response.end();
    // Whatever somebody sends, the others play on.
    else {
      this.answer(request, response, { path, values: Object.fromEntries(searchParams) }).catch(() =>
        response.writeHead(400).end(),
      );
    }
    return true;
  }

  private openChannel(response: ServerResponse): void {
    response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' }).flushHeaders();
    this.shell.connect((message) => response.write(`data: ${JSON.stringify(message)}\n\n`));
  }

  /** The page doesn't wait until the shell has done what it says. */
  private async hear(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const message = parseObject(await text(request));
    response.writeHead(message ? 204 : 400).end();
    if (message) await this.shell.receive(message as ShellMessage);
  }

  private async answer(request: IncomingMessage, response: ServerResponse, call: Pick<Call, 'path' | 'values'>): Promise<void> {
    const host = `127.0.0.1:${request.socket.localPort}`;
    const whole = { ...call, body: await text(request), host };
    const answer = this.accounts.answer(whole) ?? this.patches.answer(whole);
    response.statusCode = answer ? 200 : 404;
    response.end(answer instanceof Uint8Array ? answer : JSON.stringify(answer ?? {}));
  }
}
