import { CAREERS, nextSkill, skillRow, SKILLS_EACH, sumOf } from '../../../../src/features/guild/guildRules';
import { skillTable } from '../../../world/guild';
import { partOf, type Player } from '../../Player';
import type { Bonus } from '../heroes/bonuses';

export const SKILLS = skillTable();

/** A player's own skills, whichever guild he is in: the levels of a career's positions. */
export const skillsOf = partOf(() => ({
  levels: new Map(CAREERS.map((career) => [career as number, Array.from({ length: SKILLS_EACH }, () => 0)])),
  resets: 0,
}));

export const skillTotals = (player: Player) =>
  [...skillsOf(player).levels].map(([career, levels]) => ({ career, lev: sumOf(levels) }));

/** The row of what the career's next level costs; nothing when all are as high as they go. */
export function nextRow(levels: readonly number[]) {
  const position = nextSkill(levels);
  const row = SKILLS['2'][skillRow(position, levels[position - 1] + 1)];
  return row?.pos === position ? row : undefined;
}

export const skillBonus = (player: Player): Bonus[] =>
  [...skillsOf(player).levels].flatMap(([career, levels]) =>
    levels.flatMap((level, i) =>
      Object.entries(SKILLS['1'][(career - 1) * SKILLS_EACH + i + 1].base_attr).map(([key, value]) => ({
        key: Number(key),
        value: Number(value) * level,
        career,
      })),
    ),
  );
