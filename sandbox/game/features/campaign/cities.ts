import { type GuardTable, mainGuardData } from '../../../../src/features/idle/hangupTables';
import { enemyAt } from '../../../world/campaign';
import { levelLimit, MAX_STAR, stageFor, topStage } from '../../../world/heroGrowth';
import { contentOf } from '../../../world/tables';
import type { Profile } from '../../people';
import { teamProfile } from '../fights/teams';
import { SHEETS } from '../heroes/worth';

const { stageData } = contentOf(mainGuardData) as GuardTable;

/**
 * The power of a city's defenders together. The first cities welcome a newcomer, from the ninth on each asks him for a little
 * more than he has, and later on they grow as heroes do.
 */
const powerOf = (stage: number): number => Math.max(3600 * stage, 19_800 * (stage - 4), 600 + 58 * stage ** 2.5);

/** Who defends a stage's city, like a player whom one could meet. Each city is somewhat stronger than the one before. */
export function cityProfile(stage: number, power = powerOf(stage)): Profile {
  const { city_mon } = stageData[stage];
  const places = city_mon.split(';').map((entry) => entry.split('#').map(Number));
  const team = places.map(([pos, base_id]) => {
    const { star: first } = SHEETS.get(base_id)!;
    const star = Math.min(first + Math.floor(stage / 40), MAX_STAR[first]);
    const lev = Math.min(Math.ceil(stage * 1.6), levelLimit(star, topStage(star)));
    return { pos, base_id, star, lev, stage: stageFor(star, lev) };
  });
  return teamProfile(enemyAt(stage), stage, power, team);
}
