import type { ServiceSettings } from './services';

/** The files that the client reads before and while it logs in, as they are written. */

/** Names for new roles: comma-separated lists in the one row. */
export interface RandomNameTable {
  '1': { '1': { surname: string; male: string; woman: string } };
}

/** The start-up configuration; a channel may bring its own names of server groups under its id. */
export interface DynamicConfig {
  resPath: string;
  platformEx: string;
  bigItemCount: number;
  bigNameCount: number;
  serverNameGroup: string[];
  /** Fight speeds from VIP level 1 and 5 on. */
  scale1: number;
  scale5: number;
  guide: number;
  services: ServiceSettings;
  [channelId: string]: string | number | string[] | ServiceSettings;
}
