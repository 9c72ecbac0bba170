import { EPlayerType } from '../../world/EntityConst';
import type { FightArtifactStat, FightHeroStat, FightRecord } from '../fightMessages';
import type { HeroHeadData } from './HeroHeadSlot';

/** A hero or an artifact, as the statistics show it. */
export interface FightRowData {
  isLeft: boolean;
  heroHeadData: HeroHeadData;
  heroName: string;
  starCount: number;
  isDead: boolean;
}

/** What a hero has dealt and healed, also as a share of what the best one has. */
export interface FightCountItemData extends FightRowData {
  hurtValue: number;
  hurtPrecent: number;
}

/** What else it has done, as marked-up lines. */
export interface FightEffectItemData extends FightRowData {
  contentGroup: string[];
}

export interface SideCounts {
  name: string;
  hurts: FightCountItemData[];
  effects: FightEffectItemData[];
  artifacts: FightEffectItemData[];
}

type Stat = FightHeroStat | FightArtifactStat;
type Deed = 'add_anger' | 'dec_anger' | 'palsy_count' | 'stun_count' | 'silence_count';

const ANGER: readonly [Deed, string, string][] = [
  ['add_anger', '加怒', '点'],
  ['dec_anger', '减怒', '点'],
];
const DEEDS: typeof ANGER = [
  ...ANGER,
  ['palsy_count', '麻痹', '次'],
  ['stun_count', '眩晕', '次'],
  ['silence_count', '沉默', '次'],
];

const COLOURS = { left: '#448822', right: '#ce4848' };

const hurtOf = ({ total_dmg, total_heal }: FightHeroStat) => total_dmg + total_heal;

/** Lists what everybody has done in a fight, side by side. */
export function fightCounts({ hero_stat, ga_stat, role_list }: FightRecord): { left: SideCounts; right: SideCounts } {
  const most = Math.max(...hero_stat.map(hurtOf), 0);

  const sideOf = (isLeft: boolean): SideCounts => {
    const isHere = ({ group }: { group: number }) => (group === EPlayerType.attack) === isLeft;
    const linesOf = (stat: Stat, deeds: typeof DEEDS) =>
      deeds
        .filter(([deed]) => stat[deed] > 0)
        .map(
          ([deed, word, unit]) =>
            `${word}<font color='${COLOURS[isLeft ? 'left' : 'right']}' size=20>${stat[deed]}</font>${unit}`,
        );
    const rowOf = ({ base_id, name, lev, star }: Stat, quality: number, isDead: boolean): FightRowData => ({
      isLeft,
      heroHeadData: { iconId: base_id, quality, level: lev },
      heroName: name,
      starCount: star,
      isDead,
    });
    const heroes = hero_stat.filter(isHere).map((stat) => ({ stat, row: rowOf(stat, stat.star, stat.is_die === 1) }));
    return {
      name: role_list.find(isHere)?.name ?? '',
      hurts: heroes.map(({ stat, row }) => ({ ...row, hurtValue: hurtOf(stat), hurtPrecent: most && hurtOf(stat) / most })),
      effects: heroes.map(({ stat, row }) => ({ ...row, contentGroup: linesOf(stat, DEEDS) })),
      // An artifact tells the rage that it has given, and only without any what it has taken.
      artifacts: ga_stat
        .filter(isHere)
        .map((stat) => ({ ...rowOf(stat, stat.color + 1, false), contentGroup: linesOf(stat, ANGER).slice(0, 1) })),
    };
  };
  return { left: sideOf(true), right: sideOf(false) };
}
