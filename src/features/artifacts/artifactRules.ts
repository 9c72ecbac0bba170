import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { PropsConst } from '../../player/items/PropsConst';
import { type RewardVo, rewardsIn } from '../../player/items/RewardVo';
import type { GodAnimalTable } from './artifactTables';

/** What artifacts are worth. The server counts the same. */

/** How far an artifact has been raised. */
export interface ArtifactGrowth {
  base_id: number;
  color: number;
  lev: number;
  star: number;
}

type Tables = GodAnimalTable | undefined;

const SHARE = 10_000;
/** Six heroes share a fifth of what the artifacts have. */
const HEROES_PART = 30;

export const levelRow = (tables: Tables, color: number, lev: number) => tables?.['3'][color * 1000 + lev];
export const starRow = (tables: Tables, color: number, star: number) => tables?.['4'][color * 100 + star];

/** Attack, life and both defences; nothing for what the tables don't know. */
export function artifactAttrs(tables: Tables, { base_id, color, lev, star }: ArtifactGrowth): Required<AttrEntry>[] | undefined {
  const [base, stars] = [tables?.['1'][base_id], starRow(tables, color, star)];
  if (!base || !stars) return undefined;
  const gained = levelRow(tables, color, lev)?.attr || {};
  return AttrNameConst.GETATTRLISTBYATTR(base.base_attr).map(({ index = 0, key, value }) => {
    const grown = value + Math.trunc(Number(gained[key] ?? 0));
    return { index, key, value: Math.floor(grown + (grown * stars.attr_per) / SHARE) };
  });
}

/** What every hero gains from the artifacts in their places. */
export function heroesBonus(tables: Tables, placed: readonly ArtifactGrowth[]): Required<AttrEntry>[] {
  const attrs = placed.flatMap((artifact) => artifactAttrs(tables, artifact) ?? []);
  return AttrNameConst.ATTR_POS_INDEX.map((key, index) => {
    const total = attrs.reduce((sum, attr) => sum + (attr.key === key ? attr.value : 0), 0);
    return { index, key, value: Math.floor(total / HEROES_PART) };
  });
}

/** What a reset gives back: the fragments of all that went into it, then what its stars and its levels have cost. */
export function resetRefund(tables: Tables, { base_id, color, lev, star }: ArtifactGrowth): RewardVo[] {
  const [base, stars] = [tables?.['1'][base_id], starRow(tables, color, star)];
  if (!base) return [];
  const fragments = stars ? rewardsIn(base.return).map((one) => ({ ...one, quantity: one.quantity * stars.num })) : [];
  return [...fragments, ...rewardsIn(stars?.return), ...rewardsIn(levelRow(tables, color, lev)?.return)];
}

/** What is left of an artifact that is melted down: iron for all that went into it, and what it has cost. */
export function meltYield(tables: Tables, { base_id, color, lev, star }: ArtifactGrowth): RewardVo[] {
  const stars = starRow(tables, color, star);
  const all = [
    ...rewardsIn(tables?.['1'][base_id]?.soul_score),
    ...rewardsIn(levelRow(tables, color, lev)?.return),
    ...rewardsIn(stars?.return),
  ];
  const isIron = (one: RewardVo) => one.base_id === PropsConst.BASE_ID_ANCIENT_ICRON;
  return all.map((one) => (isIron(one) ? { ...one, quantity: one.quantity * (stars?.num || 1) } : one));
}

/** The copies of itself that an artifact's next star costs: "{self,2}". */
export function copiesFor(loss: string): number {
  return Number(/^{self,(\d+)}$/.exec(loss)?.[1] ?? 0);
}
