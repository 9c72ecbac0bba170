import { tableOf } from '../core/table';

import type { DynamicConfig as CoreConfig } from '../core/GameConfig';
import type { ServiceSettings } from './services';

/** The files that the client reads before and while it logs in, as they are written. */

/** Names for new roles: comma-separated lists in the one row. */
export interface RandomNameTable {
  '1': { '1': { surname: string; male: string; woman: string } };
}

/** The start-up configuration; a channel may bring its own names of server groups under its id. */
export interface DynamicConfig extends CoreConfig {
  services: ServiceSettings;
  [channelId: string]: string | number | string[] | ServiceSettings;
}

export const randNameData = tableOf<RandomNameTable>('rand_name_data');
