import { createHash, randomBytes, randomInt } from 'node:crypto';
import { PlatformConst } from '../../src/platform/PlatformConst';
import { NOTICES, SERVER_LIST } from '../world/servers';
import type { Answer, Call } from './Platform';

const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'];
const SIGNS = [...LETTERS, ...'!#$%&()*+,-./:;<=>?@[]^_{|}~'];

const randomKey = (length: number, from: readonly string[]) =>
  Array.from({ length }, () => from[randomInt(from.length)]).join('');
const md5 = (text: string) => createHash('md5').update(text).digest('hex');

/** What the game server is told of an account. */
export interface Credentials {
  account: string;
  ticket: string;
  sign: string;
}

/** Knows who logged in, lists the servers for them and takes the client's reports. Believes only what is signed. */
export class AccountService {
  readonly gameKey = randomKey(41, LETTERS);
  readonly uploadKey = `!${randomKey(38, SIGNS)}`;
  /** Devices and steps of new players that were reported. */
  readonly reports: { path: string; values: Record<string, string> }[] = [];
  /** Refuses every login. */
  isClosed = false;
  /** By the token that the SDK was given, as it is and as channels write it. */
  private readonly users = new Map<string, string>();
  private readonly signs = new Map<string, string>();

  /** Nothing of this may stay on a device. */
  get secrets(): string[] {
    return [...this.users.keys(), ...this.signs.values()];
  }

  /** The SDK logs somebody in. */
  issueToken(user: string): string {
    const token = randomBytes(18).toString('base64');
    for (const form of [token, encodeURIComponent(token)]) this.users.set(form, user);
    return token;
  }

  /** The game server asks whether a login is real. */
  admits({ account, ticket, sign }: Credentials): boolean {
    const user = this.users.get(ticket);
    return user !== undefined && (sign ? account === `${user}_game` && this.signs.get(account) === sign : account === user);
  }

  answer({ path, values, body, host }: Call): Answer {
    switch (path) {
      case '/index.php/server/lists':
        return this.serverList(values, host);
      case '/api.php/pf/quorvel/login':
        return this.checkToken(JSON.parse(body) as { userToken: string });
      case '/api.php/local/local/notice/':
        return NOTICES;
      case '/index.php/device/activation':
      case '/index.php/entry/step':
        return this.takeReport(path, values);
      default:
        return undefined;
    }
  }

  private serverList({ account, channelId, date_time, sign }: Record<string, string>, host: string): Answer {
    const uid = account.replace(/_(qvsdk|73_0)$/, '');
    if (sign !== md5(`${channelId}${date_time}${uid}_qvsdk${this.gameKey}`)) return { success: false };
    const [ip, port2] = host.split(':');
    const { message } = SERVER_LIST;
    const server_list = message.server_list.map((server) => ({ ...server, host, ip, port2 }));
    return { success: true, message: { ...message, server_list } };
  }

  private checkToken({ userToken }: { userToken: string }): Answer {
    const user = this.users.get(userToken);
    if (!user || this.isClosed) return { error: 1 };
    const userId = `${user}_game`;
    const sign = randomBytes(16).toString('hex');
    this.signs.set(userId, sign);
    return { error: 666, msg: { userId, sign, sdkUserId: user } };
  }

  private takeReport(path: string, values: Record<string, string>): Answer {
    const success = values.sign === md5(PlatformConst.VR_GAME_NAME + values.date_time + this.uploadKey);
    if (success) this.reports.push({ path, values });
    return { success };
  }
}
