/*
 * Checks that played fights leave nothing in memory, by comparing the heap after a few with the
 * heap after many, for single fights and for a run of stages. Recorded fights are dispatched as
 * server messages and played to their end by ticking in steps of 50 ms, without waiting in real
 * time.
 */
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
import { doors } from '../src/player/main/doors';
import { recordOf } from '../sandbox/game/features/fights/records';
import { closedServer } from '../sandbox/game/HeadlessClient';
import { peopleOn, profileOf } from '../sandbox/game/people';
import { contentOf } from '../sandbox/world/tables';
import type { Ratio } from './ratio';

const TABLES = ['hero_data', 'skill_data', 'skill_buff_data', 'effect_data', 'fight_scene_data', 'god_animal_data'];
const FRAME = 50;

setFlagsFromString('--expose-gc');
/**
 * gc exists in contexts made after the flag is set, so a fresh one has to supply it.
 */
const collect = runInNewContext('gc') as () => void;

/** What fights leave behind in memory. */
export async function fightsLeaveNothing(): Promise<Ratio[]> {
  const { world } = await closedServer();
  const [attacker, defender] = peopleOn(1).map((id) => profileOf(id, world)!);
  const tables = new Map(TABLES.map((name) => [`${name}_json`, contentOf(name)]));
  const { getRes, getResByUrl } = loader;
  loader.getRes = (name) => tables.get(name);
  // Answers at once with no resource, so that these callbacks wait for no file.
  loader.getResByUrl = (url, _type, callback) => callback(undefined, url);
  FightCtrl.getInstance().registerNetListener();

  const play = (fights: number, type = ERoundFightType.test) => {
    for (let seed = 1; seed <= fights; seed++) {
      const start = { type, scene: 101, attacker, defender, seed, startTime: 0 };
      NetMgr.getInstance().dispatchEvent(new NetEvent(14002, recordOf(start)));
      while (EntityMgr.getInstance().getIsFighting()) ticker.tick(FRAME);
    }
    // Without a collection the heap would still hold garbage, and the ratio would say little about
    // what is kept.
    collect();
    return process.memoryUsage().heapUsed;
  };
  // Evaluated in order, and fights add up: 2, then 18 more, make the 20 of the result. The same
  // holds for 5 and 35 below.
  const [few, many] = [play(2), play(18)];
  // In a run the team stays where it stands, and the next enemies come.
  const run = ERoundFightType.endlessTrial;
  doors.fightsGoOn[run] = () => true;
  const [begun, gone] = [play(5, run), play(35, run)];
  Object.assign(loader, { getRes, getResByUrl });
  return [
    { name: 'memory after 20 fights, against that after 2', value: many / few, limit: 1.05 },
    { name: 'memory after 40 stages of a run, against that after 5', value: gone / begun, limit: 1.05 },
  ];
}
