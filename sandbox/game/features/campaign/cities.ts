import { type GuardTable, mainGuardData } from '../../../../src/features/idle/hangupTables';
import { enemyAt } from '../../../world/campaign';
import { levelLimit, MAX_STAR, stageFor, topStage } from '../../../world/heroGrowth';
import { powerOfCity } from '../../../world/strengths';
import { contentOf } from '../../../world/tables';
import type { Profile } from '../../people';
import { teamProfile } from '../fights/teams';
import { SHEETS } from '../heroes/worth';

const { stageData } = contentOf(mainGuardData) as GuardTable;

/** Who defends a stage's city, like a player whom one could meet. Each city is somewhat stronger than the one before. */
export function cityProfile(stage: number, power = powerOfCity(stage)): Profile {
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
