import { GameConfig } from '../core/GameConfig';
import type { ServerData } from './ServerList';

type ByPlatform<T> = Readonly<Record<string, T>>;

/** The outside world as the client is told of it. `settings.ts` explains every entry. */
export interface ServiceSettings {
  loginUrlGroup: ByPlatform<string>;
  uploadUrlGroup: ByPlatform<string>;
  patchUrlGroup: ByPlatform<string>;
  checkAutorUrls: ByPlatform<readonly string[]>;
  VR_DEFAULT_NOTICE_URL: string;
  payDomain: string;
  payScheme: string;
  storePageUrl: string;
  GAME_KEY: string;
  QV_MINI_GAME_KEY: string;
  VR_UPLOAD_KEY: string;
  logoName: string;
  warningInfos: readonly [string, string];
  serviceDataType: string;
  serviceMessenger: string;
  guidChannel: string;
  operatorWord: string;
  ticketWords: readonly string[];
}

export interface ClientSettings {
  platformEx: string;
  gameServers: readonly Pick<ServerData, 'zone_id' | 'zone_name' | 'ip' | 'port2'>[];
  services: ServiceSettings;
}

const NONE: ServiceSettings = {
  loginUrlGroup: {},
  uploadUrlGroup: {},
  patchUrlGroup: {},
  checkAutorUrls: {},
  VR_DEFAULT_NOTICE_URL: '',
  payDomain: '',
  payScheme: '',
  storePageUrl: '',
  GAME_KEY: '',
  QV_MINI_GAME_KEY: '',
  VR_UPLOAD_KEY: '',
  logoName: '',
  warningInfos: ['', ''],
  serviceDataType: '',
  serviceMessenger: '',
  guidChannel: '',
  operatorWord: '',
  ticketWords: [],
};

/** Part of the start-up configuration. */
export const services = (): ServiceSettings =>
  (GameConfig.getInstance().getDynamicValue('services') as ServiceSettings | undefined) ?? NONE;

/** Looks up what belongs to one platform; names of platforms come from outside. */
export const ofPlatform = <T>(group: ByPlatform<T>, id: string): T | undefined =>
  Object.hasOwn(group, id) ? group[id] : undefined;

/** This very machine, which nobody can listen between: the one place where connections need no encryption. */
export const isLoopback = (host: string): boolean => /^(localhost|127(\.\d{1,3}){3})(:\d+)?$/.test(host);

/** A host name or address as it may stand in a URL, with a port if need be. */
export const isHost = (text: string): boolean => /^[0-9a-z.-]+(:\d{1,5})?$/i.test(text);

export const webAddress = (host: string): string => `${isLoopback(host) ? 'http' : 'https'}://${host}`;

/** Whether what comes from the address can have been changed on its way. */
export const isSafeUrl = (url: string): boolean =>
  url.startsWith('https://') || (URL.canParse(url) && isLoopback(new URL(url).host));

/** The values are written as URLs need them; ordinary ids stay as they are. */
export const query = (values: Readonly<Record<string, string | number>>): string =>
  Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
