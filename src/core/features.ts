import type { MessageSet } from '../net/schema';
import type { CtrlClass } from './CtrlBase';
import type { ViewClass } from './views/ViewUiBase';

/** All that the rest of the client must know of a feature: what its `feature.ts` exports. */
export interface Feature {
  /** By their names. Each takes part in what it has a hook for; `src/game/controllerGroups.ts` says who comes first. */
  controllers?: Readonly<Record<string, CtrlClass>>;
  messages?: readonly MessageSet[];
  /** By their ids in `ViewConst`. */
  views?: Readonly<Record<string, ViewClass>>;
  /** Runs once a view has opened: fills it with what its controller knows, or asks for it. */
  afterOpen?: Readonly<Record<string, () => void>>;
  /** Runs once a view is gone, whoever closed it, and the tap that did it has done all that it does. */
  afterClose?: Readonly<Record<string, () => void>>;
  /** Each of its red dots with those that show while it does, up to the town's or the bottom bar's. */
  redDots?: Readonly<Record<string, string | readonly string[]>>;
}

/** For `redDots`: those of all members of an enum, below the same one. */
export const dotsOfAll = (prefix: string, members: object, above: string): Record<string, string> =>
  Object.fromEntries(Object.values(members).flatMap((one) => (typeof one === 'number' ? [[prefix + one, above]] : [])));

/** Two features under one name would silently replace each other. */
export function addOnce<Value>(table: Record<string, Value>, added: Readonly<Record<string, Value>> = {}): void {
  for (const [key, value] of Object.entries(added)) {
    if (key in table) throw new Error(`two features bring "${key}"`);
    table[key] = value;
  }
}
