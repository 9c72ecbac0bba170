/*
 * Compares hearing from the server of 600 passed tower floors with hearing of 60. The messages are
 * built beforehand, so a step is one dispatch through the net manager to the dungeon controller,
 * which has to be registered before the first step.
 */
import './navigator';
import { loader } from '../src/engine/resources/Loader';
import { dailyDungeonType } from '../src/features/dungeons/DailyDungeonConst';
import { DailyDungeonCtrl } from '../src/features/dungeons/DailyDungeonCtrl';
import { NetEvent } from '../src/net/NetEvent';
import { NetMgr } from '../src/net/NetMgr';
import { contentOf } from '../sandbox/world/tables';
import { ratio } from './ratio';

const FIRST_FLOOR = 1_010_001;
const COUNTS = { enter_count: 1, buy_count: 0, total_buy_count: 3 };

/** The server tells of the tower, as it does after every try. */
function told(floors: number): () => void {
  // Floors get consecutive ids, so 600 of them run from 1,010,001 to 1,010,600.
  const his_list = Array.from({ length: floors }, (_, i) => ({
    dungeon_id: FIRST_FLOOR + i,
    count: 1,
    first_time: 0,
    is_pass_award: 1,
  }));
  const message = { type: dailyDungeonType.runningMan, dungeon_list: [], his_list, ...COUNTS };
  return () => void NetMgr.getInstance().dispatchEvent(new NetEvent(11004, message));
}

export function stateOfTheTower() {
  const tables: Record<string, unknown> = Object.fromEntries(
    ['dungeon_data', 'lilian_data'].map((name) => [`${name}_json`, contentOf(name)]),
  );
  const { getRes } = loader;
  // Serves the two tables, and undefined for other names, until the ratio is taken.
  loader.getRes = (name) => tables[name];
  DailyDungeonCtrl.getInstance().registerNetListener();
  const result = ratio('hear of 600 passed floors, against 60', 2, told(600), told(60));
  loader.getRes = getRes;
  return [result];
}
