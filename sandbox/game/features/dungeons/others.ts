import { dailyDungeonType } from '../../../../src/features/dungeons/DailyDungeonConst';
import { AREA_LEVEL } from '../../../world/dungeons';
import { peopleOn, type Profile, profileOf } from '../../people';
import type { Player } from '../../Player';
import type { Ranking } from '../../ServerFeature';
import { clearsOf, stagesOf, TOWER } from './progress';

const { runningMan, fairyland } = dailyDungeonType;

/** Other people have passed whatever this share of their power passes. */
const PASSES = 0.8;
const DAY = 86_400;
/** Stages that somebody wins on a day. */
const WINS_A_DAY = 3;

const passed = (stages: readonly { fc: number }[], { fc }: Profile): number =>
  stages.filter((stage) => stage.fc <= fc * PASSES).length;

export const byFloor: Ranking = (id, world) => {
  const player = world.findById(id);
  const val1 = player
    ? TOWER.filter((floor) => clearsOf(player, runningMan).has(floor.id)).length
    : passed(TOWER, profileOf(id, world)!);
  return val1 ? { val1 } : undefined;
};

const AREAS = 4;
const STAGES_OF_AN_AREA = stagesOf(fairyland).slice(0, 10);

/** Stages of the secret areas that were won in the week of this time. */
export const byAreas: Ranking = (id, world, time) => {
  const player = world.findById(id);
  if (player) {
    const val1 = clearsOf(player, fairyland, time).size;
    return val1 ? { val1 } : undefined;
  }
  const person = profileOf(id, world)!;
  if (person.lev < AREA_LEVEL) return undefined;
  const monday = new Date(time * 1000);
  monday.setDate(monday.getDate() - ((monday.getDay() + 6) % 7));
  const days = (time - monday.setHours(0, 0, 0, 0) / 1000) / DAY;
  const open = Math.min(Math.ceil(days), AREAS);
  const val1 = Math.min(passed(STAGES_OF_AN_AREA, person) * open, Math.floor(days * WINS_A_DAY));
  return val1 ? { val1 } : undefined;
};

/** Of those on the player's server who have passed a floor, the one with the least power. */
export function weakestOn(
  player: Player,
  floor: { id: number; fc: number },
): { profile: Profile; power: number; record: number } | undefined {
  const { world, role } = player;
  const others = peopleOn(role.zone_id)
    .map((id) => profileOf(id, world)!)
    .filter((profile) => passed([floor], profile))
    .map((profile) => ({ profile, power: profile.fc, record: 0 }));
  const players = world.players.flatMap((one) => {
    const clear = one.role.zone_id === role.zone_id ? clearsOf(one, runningMan).get(floor.id) : undefined;
    return clear?.record ? [{ profile: profileOf(one.id, world)!, power: clear.power, record: clear.record }] : [];
  });
  return [...others, ...players].sort((a, b) => a.power - b.power)[0];
}
