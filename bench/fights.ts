import './texts';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { EntityMgr } from '../src/battle/EntityMgr';
import { ERoundFightType } from '../src/battle/FightConst';
import { FightCtrl } from '../src/battle/FightCtrl';
import { loader } from '../src/engine/resources/Loader';
import { ticker } from '../src/engine/time/Ticker';
import { NetEvent } from '../src/net/NetEvent';
import { NetMgr } from '../src/net/NetMgr';
import { recordOf } from '../sandbox/game/features/fights/records';
import { closedServer } from '../sandbox/game/HeadlessClient';
import { peopleOn, profileOf } from '../sandbox/game/people';
import { contentOf } from '../sandbox/world/tables';
import type { Ratio } from './ratio';

const TABLES = ['hero_data', 'skill_data', 'skill_buff_data', 'effect_data', 'fight_scene_data', 'god_animal_data'];
const FRAME = 50;

setFlagsFromString('--expose-gc');
const collect = runInNewContext('gc') as () => void;

/** What fights leave behind in memory. */
export async function fightsLeaveNothing(): Promise<Ratio[]> {
  const { world } = await closedServer();
  const [attacker, defender] = peopleOn(1).map((id) => profileOf(id, world)!);
  const tables = new Map(TABLES.map((name) => [`${name}_json`, contentOf(name)]));
  const { getRes, getResByUrl } = loader;
  loader.getRes = (name) => tables.get(name);
  loader.getResByUrl = (url, _type, callback) => callback(undefined, url);
  FightCtrl.getInstance().registerNetListener();

  const play = (fights: number) => {
    for (let seed = 1; seed <= fights; seed++) {
      const start = { type: ERoundFightType.test, scene: 101, attacker, defender, seed, startTime: 0 };
      NetMgr.getInstance().dispatchEvent(new NetEvent(14002, recordOf(start)));
      while (EntityMgr.getInstance().getIsFighting()) ticker.tick(FRAME);
    }
    collect();
    return process.memoryUsage().heapUsed;
  };
  const [few, many] = [play(2), play(18)];
  Object.assign(loader, { getRes, getResByUrl });
  return [{ name: 'memory after 20 fights, against that after 2', value: many / few, limit: 1.05 }];
}
