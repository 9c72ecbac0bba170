import { ERoundFightType } from '../../../../src/battle/FightConst';
import type { FightRecord } from '../../../../src/battle/fightMessages';
import { embattleType } from '../../../../src/battle/formation/EmbattleConst';
import { EFightResultType } from '../../../../src/features/arena/ArenaConst';
import type { ArenaLogEntry } from '../../../../src/features/arena/arenaMessages';
import { int64 } from '../../../../src/net/int64';
import { sceneFor } from '../../../world/fightScenes';
import { type Profile, profileOf } from '../../people';
import { partOf, type Player } from '../../Player';
import type { World } from '../../World';
import { recordOf, seedFrom } from '../fights/records';
import { storedFights } from '../fights/stored';
import { changePoints, LEAST, pointsOf } from './ladder';

/** Points for a victory over an equal; so many points of difference are worth one more or less. */
const GAIN = { usual: 15, difference: 10, least: 5, most: 40 };
const MOST_RECORDS = 20;

const { atkSuccess, atkFail, defSuccess, defFail } = EFightResultType;

/** The player's last fights, the newest first, and whether he has seen them all. */
export const recordsOf = partOf(() => ({ list: [] as ArenaLogEntry[], areSeen: true }));

/** Everybody is met with the team that defends him. */
export const defenderOf = (id: number, world: World): Profile => profileOf(id, world, embattleType.arena)!;

export type Meeting = Omit<ArenaLogEntry, 'result'>;

function note(player: Player, record: ArenaLogEntry): void {
  const records = recordsOf(player);
  records.list.unshift(record);
  for (const old of records.list.splice(MOST_RECORDS)) storedFights(player.world).drop(old.record_id.dataNum);
}

/** Two meet: it is fought, the points change hands, and players among them have it in their lists. */
export function meet(
  attackerId: number,
  defenderId: number,
  world: World,
  chance: number,
): { record: FightRecord; meeting: Meeting } {
  const [attacker, defender] = [profileOf(attackerId, world)!, defenderOf(defenderId, world)];
  const seed = seedFrom(chance);
  const scene = sceneFor(seed);
  const start = { type: ERoundFightType.arena, scene, attacker, defender, seed, startTime: world.now() };
  const record = recordOf(start);
  const isWon = record.result === 1;

  const { usual, difference, least, most } = GAIN;
  const ahead = pointsOf(defenderId, world) - pointsOf(attackerId, world);
  const gain = isWon ? Math.min(Math.max(usual + Math.round(ahead / difference), least), most) : 0;
  const loss = Math.min(gain, pointsOf(defenderId, world) - LEAST);
  changePoints(attackerId, gain, world);
  changePoints(defenderId, -loss, world);

  const stored = storedFights(world).store(start, true);
  const meeting = {
    s_role_id: attacker.rid,
    s_name: attacker.name,
    s_image: 0,
    s_lev: String(attacker.lev),
    s_point: pointsOf(attackerId, world),
    s_point_change: gain,
    s_looks: attacker.looks,
    t_is_robot: 0,
    t_role_id: defender.rid,
    t_name: defender.name,
    t_image: 0,
    t_lev: defender.lev,
    t_point: pointsOf(defenderId, world),
    t_point_change: -loss,
    t_looks: defender.looks,
    record_id: int64.from(stored),
    time: world.now(),
  };
  const [one, other] = [world.findById(attackerId), world.findById(defenderId)];
  if (one && other) storedFights(world).hold(stored);
  if (one) note(one, { ...meeting, result: isWon ? atkSuccess : atkFail });
  if (other) note(other, { ...meeting, result: isWon ? defFail : defSuccess });
  return { record, meeting };
}
