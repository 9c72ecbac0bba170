import { BackpackCtrl } from '../bag/BackpackCtrl';
import { rewardsIn } from '../items/RewardVo';
import type { ShenBingTipsData } from '../tips/tipRecords';
import { EShenBingWayType } from '../tips/TipsConst';
import { TipsCtrl } from '../tips/TipsCtrl';
import type { HeroGearEntry, HeroRecord } from './HeroRecord';
import type { HeroTables } from './HeroTables';

/** One kind of goods that come back for sacrificed heroes. */
export interface ResolveRewardEntry {
  base_id: number;
  /** Of divine weapons the sum of their levels. */
  quantity: number;
  /** Of the first weapon, or of the first seal, of its kind. */
  sbTipsData?: ShenBingTipsData;
  sealData?: HeroGearEntry;
}

const piece = ({ base_id }: HeroGearEntry): ResolveRewardEntry => ({ base_id, quantity: 1 });

function weaponEntry(weapon: HeroGearEntry): ResolveRewardEntry {
  const { base_id, hero_id } = weapon;
  const backpack = BackpackCtrl.getInstance();
  const item = backpack.getItemShowData(weapon);
  return {
    base_id,
    quantity: backpack.getShenBingStrengLev(item),
    sbTipsData: TipsCtrl.getInstance().getShenBingTipsData(base_id, hero_id, EShenBingWayType.normal, item),
  };
}

/** What a hero wears, then what its star, its stage and its level give back. */
export function getRewardByHeroData(tables: HeroTables, hero: HeroRecord): ResolveRewardEntry[] {
  const { star, career, stage, lev } = hero;
  const lists = [
    tables.getStarConfigByStar(star)?.decompose,
    tables.getHeroStageAttrByCareerAndStage(career, stage)?.return,
    tables.getHeroLevDataByCareerAndLev(career, lev)?.return,
  ];
  return [
    ...hero.eqm_list.map(piece),
    ...hero.weapon_list.map(weaponEntry),
    ...hero.jinnang_list.map(piece),
    ...hero.seal_list.map((seal) => ({ ...piece(seal), sealData: seal })),
    ...lists.flatMap((list) => rewardsIn(list)),
  ];
}

/** One entry for each kind of goods, by their ids. */
export function mergedRewards(rewards: readonly ResolveRewardEntry[]): ResolveRewardEntry[] {
  const merged = new Map<number, ResolveRewardEntry>();
  for (const { base_id, quantity, sbTipsData, sealData } of rewards) {
    const known = merged.get(base_id);
    if (known) known.quantity += quantity;
    else if (quantity > 0) merged.set(base_id, { base_id, quantity, sbTipsData, sealData });
  }
  return [...merged.values()].sort((a, b) => a.base_id - b.base_id);
}
