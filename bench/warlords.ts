import './texts';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { EntityMgr } from '../src/battle/EntityMgr';
import { ERoundFightType } from '../src/battle/FightConst';
import { FightCtrl } from '../src/battle/FightCtrl';
import { Stage } from '../src/engine/display/Stage';
import { loader } from '../src/engine/resources/Loader';
import { ticker } from '../src/engine/time/Ticker';
import { tabType } from '../src/features/warlords/WarlordsConst';
import { WarlordsCtrl } from '../src/features/warlords/WarlordsCtrl';
import { WarlordsMainUi } from '../src/features/warlords/WarlordsMainUi';
import { int64 } from '../src/net/int64';
import { NetEvent } from '../src/net/NetEvent';
import { NetMgr } from '../src/net/NetMgr';
import { recordOf } from '../sandbox/game/features/fights/records';
import { closedServer } from '../sandbox/game/HeadlessClient';
import { peopleOn, profileOf } from '../sandbox/game/people';
import { contentOf } from '../sandbox/world/tables';
import type { Ratio } from './ratio';

const FRAME = 50;

setFlagsFromString('--expose-gc');
const collect = runInNewContext('gc') as () => void;

/** What an evening leaves behind in memory: each game begins by itself, and afterwards the window is there again. */
export async function eveningsLeaveNothing(): Promise<Ratio[]> {
  const { world } = await closedServer();
  const [attacker, defender] = peopleOn(1).map((id) => profileOf(id, world)!);
  const net = NetMgr.getInstance();
  const fights = FightCtrl.getInstance();
  const tournament = WarlordsCtrl.getInstance();
  const { getRes, getResByUrl, getResAsync } = loader;
  const { lookRecord } = fights;
  loader.getRes = (name) => (name.endsWith('_json') ? contentOf(name.slice(0, -5)) : undefined);
  loader.getResByUrl = (url, _type, callback) => callback(undefined, url);
  loader.getResAsync = () => {};
  fights.registerNetListener();
  tournament.registerNetListener();
  let games = 0;
  fights.lookRecord = ({ dataNum: seed }) => {
    const start = { type: ERoundFightType.warlords, scene: 101, attacker, defender, seed, startTime: 0 };
    games++;
    net.dispatchEvent(new NetEvent(14002, recordOf(start)));
  };

  const side = { result: 0, win: 0 };
  const list = [attacker, defender].map(({ rid: role_id, ...team }) => ({ ...team, ...side, role_id }));
  const says = (record: number) => net.dispatchEvent(new NetEvent(14242, { record_id: int64.from(record), is_join: 1, list }));
  const phase = { stage: 1, trial_loop: 1, battle_status: 1, battle_loop: 1, battle_status_end_time: 0 };
  const stage = new Stage();
  const play = (count: number): number => {
    for (let record = 1; record <= count; record++) {
      net.dispatchEvent(new NetEvent(14241, { status: 1, end_time: 0, ...phase }));
      tournament.getCurlModel().select_tab_index = tabType.tabIndex_2;
      const window = stage.addChild(new WarlordsMainUi());
      stage.validateNow();
      says(0);
      stage.validateNow();
      says(record);
      window.onDestroy();
      window.destroy();
      while (EntityMgr.getInstance().getIsFighting()) ticker.tick(FRAME);
    }
    collect();
    return process.memoryUsage().heapUsed;
  };
  const [few, many] = [play(2), play(18)];
  if (games !== 20) throw new Error(`${games} of 20 games began by themselves`);
  Object.assign(loader, { getRes, getResByUrl, getResAsync });
  fights.lookRecord = lookRecord;
  return [{ name: 'memory after 20 games of a tournament, against that after 2', value: many / few, limit: 1.05 }];
}
