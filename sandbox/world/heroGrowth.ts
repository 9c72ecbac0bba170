/**
 * How heroes grow: levels, stages and stars, what they cost and what they give. What that is worth beside their gear stands
 * in growth.test.ts.
 */
import type { HeroLevelRow, HeroTable } from '../../src/common/tables/heroTables';
import type { AttrMap } from '../../src/common/tables/playerTables';
import { attrs, awards, byKey, item, money, range, round2 } from './awards';
import { CAREERS, type HeroSheet, type Role } from './heroes';

const GROWTH_PILL = 1000050;
const STAGES = 6;
const STARS = 10;
/** How far a hero can rise, by the stars that it starts with. The lesser ones are given for others: no fusion makes four stars. */
export const MAX_STAR = [0, 1, 2, 3, 6, 10];
/** The highest level by star, once all of its stages are reached. */
const STAR_LEVELS = [0, 40, 60, 80, 100, 120, 140, 165, 190, 220, 255];
const LEVELS_PER_STAGE = 20;

/** A fresh hero of five stars by role, and what each level adds. */
const ROLE_ATTRS: Record<Role, { life: number; attack: number; physicalDefence: number; spellDefence: number }> = {
  damage: { life: 12_600, attack: 2250, physicalDefence: 610, spellDefence: 595 },
  control: { life: 13_100, attack: 2000, physicalDefence: 610, spellDefence: 730 },
  tank: { life: 18_000, attack: 1600, physicalDefence: 920, spellDefence: 835 },
  support: { life: 15_000, attack: 1770, physicalDefence: 680, spellDefence: 800 },
};
const GROWTH_PER_LEVEL = 0.085;
const STAR_SHARE = [0, 0.62, 0.7, 0.78, 0.88, 1];
/** Attack and life on top by star, in ten-thousandths. */
const STAR_BONUS = [0, 0, 800, 1600, 2600, 4000, 6000, 8500, 11500, 15000, 20000];

/**
 * The heroes and the pills that a star-up consumes, by the star that it leaves. A newcomer finds the first of them within
 * some days.
 */
const STAR_COSTS: Record<number, { heroes: string; pills: number }> = {
  4: { heroes: '{realm_rand,4,1},{realm_rand,3,1},{rand,3,2}', pills: 0 },
  5: { heroes: '{self,1},{realm_point,4,1},{realm_rand,5,1}', pills: 0 },
  6: { heroes: '{self,1},{realm_rand,5,2}', pills: 30 },
  7: { heroes: '{self,1},{realm_rand,6,1},{rand,5,2}', pills: 60 },
  8: { heroes: '{self,2},{realm_rand,6,1},{rand,6,1}', pills: 100 },
  9: { heroes: '{self,2},{realm_rand,6,2},{rand,6,2}', pills: 160 },
};

const scaled = (role: Role, factor: number): AttrMap => {
  const { life, attack, physicalDefence, spellDefence } = ROLE_ATTRS[role];
  return attrs({
    life: life * factor,
    attack: attack * factor,
    physicalDefence: physicalDefence * factor,
    spellDefence: spellDefence * factor,
  });
};

/** Heroes of one role and star differ a little, so that none is a copy. */
export function baseAttrs({ id, role, star, reach }: HeroSheet): AttrMap {
  const { life, attack, physicalDefence, spellDefence } = ROLE_ATTRS[role];
  const lean = (((Math.floor(id / 10) * 37) % 9) - 4) / 100;
  const share = STAR_SHARE[star];
  const [near, far] = reach === 'near' ? [1.05, 0.95] : [0.95, 1.05];
  return attrs({
    life: life * share * (1 - lean),
    attack: attack * share * (1 + lean),
    physicalDefence: physicalDefence * share * near,
    spellDefence: spellDefence * share * far,
  });
}

const levelCost = (level: number) => ({ heroExp: round2(40 * level ** 1.55 + 20), coin: round2(90 * level ** 1.6 + 60) });
const stageCost = (stage: number) => ({
  pills: [20, 60, 150, 320, 600, 1000][stage],
  coin: [5000, 20000, 60000, 150000, 350000, 800000][stage],
});

function levelRows(role: Role): [string, HeroLevelRow][] {
  const top = STAR_LEVELS[STARS];
  let spentExp = 0;
  let spentCoin = 0;
  return range(1, top).map((level) => {
    const { heroExp, coin } = levelCost(level);
    const row: HeroLevelRow = {
      loss: level < top ? awards(money('loss', 'hero_exp', heroExp), money('loss', 'coin', coin)) : '',
      attr: scaled(role, GROWTH_PER_LEVEL * (level - 1) * (1 + level / 300)),
      return: awards(money('gain', 'hero_exp', spentExp), money('gain', 'coin', spentCoin)),
    };
    spentExp += heroExp;
    spentCoin += coin;
    return [String(10000 * CAREERS[role] + level), row];
  });
}

function stageRows(role: Role): HeroTable['careerstage'][string][] {
  let spentPills = 0;
  let spentCoin = 0;
  return range(0, STAGES).map((stage) => {
    const row = {
      career: CAREERS[role],
      stage,
      loss:
        stage < STAGES
          ? awards(item('loss', GROWTH_PILL, stageCost(stage).pills), money('loss', 'coin', stageCost(stage).coin))
          : ('' as const),
      attr: scaled(role, 0.5 * stage),
      return: awards(item('gain', GROWTH_PILL, spentPills), money('gain', 'coin', spentCoin)),
    };
    if (stage < STAGES) {
      spentPills += stageCost(stage).pills;
      spentCoin += stageCost(stage).coin;
    }
    return row;
  });
}

export const topStage = (star: number) => Math.min(star, STAGES);
export const levelLimit = (star: number, stage: number) =>
  stage < topStage(star) ? LEVELS_PER_STAGE * (stage + 1) : STAR_LEVELS[star];

/** The first stage in which a hero of so many stars can have this level. */
export const stageFor = (star: number, lev: number): number =>
  range(0, topStage(star)).find((stage) => levelLimit(star, stage) >= lev) ?? topStage(star);

export function growthTables(): Pick<HeroTable, 'stage' | 'lev' | 'careerstage' | 'star' | 'careerstar' | 'lev_limit'> {
  const roles = Object.keys(CAREERS) as Role[];
  const careerStars = roles.flatMap((role) =>
    range(1, STARS).map((star) => ({
      career: CAREERS[role],
      star,
      attr: scaled(role, 0.3 * (star - 1)),
      dmg: STAR_BONUS[star],
      hp: STAR_BONUS[star],
      ratio: 10000 + STAR_BONUS[star],
    })),
  );
  const limits = range(1, STARS).flatMap((star) =>
    range(0, topStage(star)).map((stage) => ({ star, stage, lev_limit: levelLimit(star, stage) })),
  );
  return {
    stage: byKey(
      range(0, STAGES),
      (stage) => stage,
      (stage) => ({ need_lev: LEVELS_PER_STAGE * (stage + 1) }),
    ),
    lev: Object.fromEntries(roles.flatMap(levelRows)),
    careerstage: byKey(
      roles.flatMap(stageRows),
      ({ career, stage }) => career * 100 + stage,
      (row) => row,
    ),
    star: byKey(
      range(1, STARS),
      (star) => star,
      (star) => ({
        item_loss: awards(item('loss', GROWTH_PILL, STAR_COSTS[star]?.pills ?? 0)),
        loss: STAR_COSTS[star]?.heroes ?? '',
        lev_limit: STAR_LEVELS[star],
        decompose: awards(
          money('gain', 'hero_soul', [0, 5, 20, 80, 300, 1200, 2600, 5200, 9000, 16000, 28000][star]),
          item(
            'gain',
            GROWTH_PILL,
            range(1, star - 1).reduce((sum, paid) => sum + (STAR_COSTS[paid]?.pills ?? 0), 0),
          ),
        ),
      }),
    ),
    careerstar: byKey(
      careerStars,
      ({ career, star }) => career * 100 + star,
      (row) => row,
    ),
    lev_limit: byKey(
      limits,
      ({ star, stage }) => star * 10 + stage,
      (row) => row,
    ),
  };
}
