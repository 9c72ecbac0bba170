import { readFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { dirname, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import './messages';
import { GameServer } from './game/GameServer';
import { recharge } from './game/features/recharge';
import { findFeatures } from './game/ServerFeature';
import { ACCOUNT, pageScript, Platform } from './platform/Platform';
import { SERVER_LIST } from './world/servers';
import { inside, notFound, pathOf, ResourceFiles, sendFile } from './web';

export const ROOT = resolve(dirname(fileURLToPath(import.meta.url)), '..');

/** Only this machine can reach it: whoever does needs no password. */
const HOST = '127.0.0.1';
/** Every address of this machine. */
const ANY = '0.0.0.0';

const BUILT_IN_LIST = 'config/global/InsideListConfig.json';
const CONFIGURATION = 'config/global/DynamicConfig.json';
const CHANNEL_LOOK = 'channelres/channelinfo.json';

/**
 * This world's servers, all of them this process, and the roles that the account has there. A page whose address ends in
 * `?server=1` is shown that one alone.
 */
function ownServers({ world }: GameServer, { headers }: IncomingMessage): string {
  const { success, message } = SERVER_LIST;
  const zone = /[?&]server=(\d+)/.exec(headers.referer ?? '')?.[1];
  // Cookies are written much like a query, which never fails to be read.
  const account = new URLSearchParams(headers.cookie?.replaceAll('; ', '&')).get(ACCOUNT) ?? '';
  // A phone knows this machine by another address, and whoever forwards a port may give it another number.
  const [ip, port2 = '80'] = (headers.host ?? HOST).split(/:(?=\d+$)/);
  const server_list = message.server_list
    .filter(({ zone_id }) => !zone || String(zone_id) === zone)
    .map((server) => ({ ...server, ip, port2, roles: world.rolesOn(server.zone_id, account) }));
  return JSON.stringify({ success, message: { ...message, server_list } });
}

export interface Sandbox {
  url: string;
  game: GameServer;
  http: Server;
  /** Only where the client logs in through an SDK. */
  platform: Platform | undefined;
  close(): Promise<void>;
}

/** Answers what isn't a resource: the client itself. */
export type Page = (request: IncomingMessage, response: ServerResponse) => void;

export interface Options {
  port?: number;
  /** Everybody in the same network can reach it, such as a phone. */
  isOpen?: boolean;
  /** The platform that the client is built for; in-house by default. */
  platform?: string;
  /** The folder of a built client. */
  client?: string;
  /** Serves the client's sources instead. */
  page?: (http: Server) => Promise<Page>;
}

/** The outside world in small: resources, accounts and a game server behind one address. */
export async function startSandbox(options: Options = {}): Promise<Sandbox> {
  const { port = 0, isOpen = false, client = resolve(ROOT, 'dist'), page, platform: id } = options;
  const resources = new ResourceFiles(resolve(ROOT, 'resource'));
  const platform = id ? new Platform(id) : undefined;
  let showPage: Page = pagesIn(client, pageScript(id));
  const ownPort = () => (http.address() as AddressInfo).port;
  const http = createServer((request, response) => {
    const path = pathOf(request);
    if (path === undefined) {
      notFound(response);
      return;
    }
    if (platform?.takes(request, response)) return;
    if (!path.startsWith('resource/')) {
      showPage(request, response);
      return;
    }
    const stored = path.slice('resource/'.length);
    const file = resources.find(stored);
    const name = resources.logicalName(stored);
    if (name === BUILT_IN_LIST) response.end(ownServers(game, request));
    else if (platform && name === CONFIGURATION) response.end(JSON.stringify(platform.configuration(ownPort())));
    else if (platform && name === CHANNEL_LOOK) response.end(JSON.stringify(platform.look));
    else if (file) sendFile(request, response, file, name !== stored);
    else notFound(response);
  });
  const game = new GameServer(http, await findFeatures(), platform?.accounts);
  if (platform) {
    platform.shell.onPaid = (roleId, chargeId) => {
      const payer = game.world.findById(Number(roleId));
      if (payer) recharge(payer, chargeId);
    };
  }
  if (page) showPage = await page(http);
  await new Promise<void>((done, failed) => http.once('error', failed).listen(port, isOpen ? ANY : HOST, done));
  return {
    url: `http://${HOST}:${ownPort()}/`,
    game,
    http,
    platform,
    close: () =>
      new Promise((done) => {
        game.cutAll();
        http.closeAllConnections();
        http.close(() => done());
      }),
  };
}

const pagesIn =
  (folder: string, script: string): Page =>
  (request, response) => {
    const path = pathOf(request) || 'index.html';
    const file = inside(folder, path);
    if (file && path === 'index.html') {
      response.setHeader('Content-Type', 'text/html; charset=utf-8');
      response.end(readFileSync(file, 'utf8').replace('<head>', `<head><script>${script}</script>`));
    } else if (file) sendFile(request, response, file, path.startsWith('assets/'));
    else notFound(response);
  };
