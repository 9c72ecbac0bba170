import { beforeEach, vi } from 'vitest';
import { PLAIN_ROW } from '../sandbox/world/items/goods';
import { CtrlBase } from '../src/core/CtrlBase';
import type { EventName } from '../src/core/event';
import { ViewMgr } from '../src/core/views/ViewMgr';
import { loader } from '../src/engine/resources/Loader';
import { int64 } from '../src/net/int64';
import { NetEvent } from '../src/net/NetEvent';
import { NetMgr } from '../src/net/NetMgr';
import type { Payload, RecvSchemas, Schema } from '../src/net/schema';
import type { ItemDataConfig } from '../src/common/tables/playerTables';

/** What the client said and showed since the test began. */
export interface GameLog {
  sent: [id: number, data: unknown][];
  tips: unknown[];
  opened: string[];
  closed: string[];
}

/** Controllers without a connection or a screen: they read these tables, and what they send and show is written down. */
export function useGame(tables: Record<string, unknown>, ...controllers: CtrlBase[]): GameLog {
  const log: GameLog = { sent: [], tips: [], opened: [], closed: [] };
  beforeEach(() => {
    for (const list of Object.values(log)) list.length = 0;
    vi.spyOn(loader, 'getRes').mockImplementation((key) => tables[key.replace(/_json$/, '')]);
    for (const download of ['getResByUrl', 'getResAsync'] as const) vi.spyOn(loader, download).mockImplementation(() => {});
    vi.spyOn(NetMgr.getInstance(), 'sendMsg').mockImplementation((id, data) => void log.sent.push([id, data]));
    const views = ViewMgr.getInstance();
    vi.spyOn(views, 'showTips').mockImplementation((tip) => void log.tips.push(tip));
    vi.spyOn(views, 'showView').mockImplementation((id, _sheets, fill) => {
      log.opened.push(id);
      fill?.();
      return undefined;
    });
    vi.spyOn(views, 'showUpView').mockImplementation((id) => void log.opened.push(id));
    vi.spyOn(views, 'closeView').mockImplementation((id) => void log.closed.push(id));
    for (const ctrl of controllers) ctrl.registerNetListener();
    return () => {
      for (const ctrl of controllers) ctrl.clearCtrlState();
      NetMgr.getInstance().forgetRequests();
      views.turns.clear();
      vi.restoreAllMocks();
    };
  });
  return log;
}

/** The server says something. */
export const receive = <Id extends keyof RecvSchemas>(id: Id, data?: Payload<RecvSchemas[Id]>): void =>
  void NetMgr.getInstance().dispatchEvent(new NetEvent(id, data));

/** A message in which only these fields say something. */
export function messageWith<S extends Schema>(schema: S, values: Partial<Payload<S>>): Payload<S> {
  const nothing = (type: unknown) => (type === 'string' ? '' : type === 'int64' ? new int64() : Array.isArray(type) ? [] : 0);
  return { ...Object.fromEntries(Object.entries(schema).map(([name, type]) => [name, nothing(type)])), ...values } as Payload<S>;
}

/** Every event of these types that the controller sends, with its values; keeps listening. */
export function heard(ctrl: CtrlBase, ...types: EventName[]): unknown[][] {
  const events: unknown[][] = [];
  for (const type of types) ctrl.addEventListener(type, (...values) => events.push([type, ...values]));
  return events;
}

/** A catalogue of goods that say only what the test is about. */
export const catalogue = (rows: Record<number, Partial<ItemDataConfig>>) => ({
  get_data: Object.fromEntries(
    Object.entries(rows).map(([id, row]) => [id, { ...PLAIN_ROW, overlap: 1, name: `goods ${id}`, ...row }]),
  ),
});

type Item = Payload<RecvSchemas[17001]>['items'][number];

/** Goods as the server describes them. */
export const goods = (id: number, base_id: number, quantity = 1, columns: Partial<Item> = {}): Item => ({
  id,
  old_id: 0,
  pos: 1,
  base_id,
  bind: 1,
  quantity,
  lev: 1,
  color: 0,
  exattr: [],
  ...columns,
});
