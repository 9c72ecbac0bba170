import { beforeEach, vi } from 'vitest';
import { GameConfig } from '../src/core/GameConfig';
import { EStateGroup } from '../src/core/state/EStateGroup';
import { StateMgr } from '../src/core/state/StateMgr';
import { storage } from '../src/engine/io/storage';
import { Http } from '../src/net/Http';
import { nativeShell, type ShellMessage } from '../src/platform/nativeShell';
import { PlatformMgr } from '../src/platform/PlatformMgr';
import type { ServiceSettings } from '../src/platform/services';

const each = <T>(value: T) => Object.fromEntries(['quorvelmini', 'sdkout', 'vantor', 'vrtest'].map((id) => [id, value]));

export const services: ServiceSettings = {
  loginUrlGroup: each('https://account.test'),
  uploadUrlGroup: each('https://count.test/index.php'),
  patchUrlGroup: { inside: 'https://patch.test/test/', quorvelmini: 'https://patch.test/formal/' },
  checkAutorUrls: each(['https://check.test']),
  VR_DEFAULT_NOTICE_URL: 'https://notice.test/all',
  payDomain: 'pay.test',
  payScheme: 'http://',
  storePageUrl: 'https://store.test',
  GAME_KEY: 'K'.repeat(41),
  QV_MINI_GAME_KEY: 'Q'.repeat(41),
  VR_UPLOAD_KEY: 'U!'.repeat(20),
  logoName: 'logo',
  warningInfos: ['one', 'two'],
  serviceDataType: 'kf55',
  serviceMessenger: 'help',
  guidChannel: 'guided',
  operatorWord: 'word',
  ticketWords: ['验证', 'Expired'],
};

/** A request that the test answers. */
export interface Request {
  url: URL;
  body: string | undefined;
  answer(text?: string): void;
  fail(): void;
}

/** The app shell and the web around a client on its login screen: what it says to them is written down. Begins with `start`. */
export function usePlatform() {
  const rig = {
    said: [] as ShellMessage[],
    requests: [] as Request[],
    start(platformEx: string): PlatformMgr {
      Reflect.set(GameConfig.getInstance(), 'm_dynamicConfig', { platformEx, services });
      Reflect.set(PlatformMgr, 'gPlatformMgr', undefined);
      return PlatformMgr.getInstance();
    },
    /** The app shell says something. */
    tell: (evtName: string, members: object = {}) =>
      PlatformMgr.getInstance().platformJaveToTs(JSON.stringify({ evtName, ...members })),
    /** The last request to a path that begins like this. */
    requestTo: (path: string) => rig.requests.findLast(({ url }) => url.pathname.startsWith(path))!,
  };
  beforeEach(() => {
    rig.said.length = rig.requests.length = 0;
    Reflect.set(StateMgr.getInstance(), 'm_curState', EStateGroup.login);
    vi.spyOn(nativeShell, 'send').mockImplementation((message) => void rig.said.push(message));
    const request = (url: string, body?: string, success?: (text?: string) => void, fail?: () => void, target?: object) =>
      void rig.requests.push({
        url: new URL(url),
        body,
        answer: (text) => success?.call(target, text),
        fail: () => fail?.call(target),
      });
    vi.spyOn(Http.getInstance(), 'httpGet').mockImplementation((url, _times, ...rest) => request(url, undefined, ...rest));
    vi.spyOn(Http.getInstance(), 'httpPost').mockImplementation((url, _times, _type, body, ...rest) =>
      request(url, body, ...rest),
    );
    return () => {
      for (const key of storage.keys()) storage.removeItem(key);
      Reflect.set(GameConfig.getInstance(), 'm_dynamicConfig', undefined);
      Reflect.set(PlatformMgr, 'gPlatformMgr', undefined);
    };
  });
  return rig;
}
