/** Strengthening of the weapons that heroes of five stars own. */
import { heroWeaponData, type WeaponTable } from '../../src/common/tables/heroTables';
import { AttrNameConst } from '../../src/common/global/AttrNameConst';
import type { AttrMap } from '../../src/common/tables/playerTables';
import { attrs, awards, byKey, item, money, range } from './awards';
import { HEROES, type SkillEffect } from './heroes';
import { sample } from './sample';

const TOP_LEVEL = 75;
const ANY_WEAPON = 1000150;
const COIN = 4;
const SOUL_OF_A_WEAPON = 4500;
const NEED_STAR = 6;
const OWN_TALENT_LEVEL = 25;

export const WEAPON_HEROES = HEROES.filter(({ star }) => star === 5);
export const weaponId = (heroId: number): number => Number(`11${heroId}`);

/** Coin by level; between the marks it rises evenly. */
const COIN_MARKS: [level: number, coin: number][] = [
  [0, 4000],
  [4, 12000],
  [5, 28000],
  [9, 60000],
  [10, 84000],
  [14, 156000],
  [15, 192000],
  [19, 312000],
  [20, 360000],
  [24, 396000],
  [25, 612000],
  [30, 780000],
  [74, 2100000],
];

function coinOf(level: number): number {
  const next = COIN_MARKS.findIndex(([mark]) => mark >= level);
  const [to, high] = COIN_MARKS[next];
  if (to === level) return high;
  const [from, low] = COIN_MARKS[next - 1];
  return Math.round((low + ((high - low) * (level - from)) / (to - from)) / 1000) * 1000;
}

/** Copies of the weapon that leave with the step from this level to the next. */
const copiesOf = (level: number): number =>
  level >= TOP_LEVEL || level < 5 ? 0 : level < 10 ? 1 : level < 20 ? 2 : Math.floor(level / 5) - 1;

function bonus(level: number) {
  const defence = Math.round(13.717 * level + 0.27799 * level ** 2 + 0.0050312 * level ** 3);
  return attrs({ life: defence * 20, attack: defence * 3, physicalDefence: defence, spellDefence: defence });
}

/** What the levels of every weapon wake besides; the weapon's own talent is a skill, and so is the last. */
export const SHARED_TALENTS: Readonly<Record<number, AttrMap>> = {
  5: attrs({ attack: 600 }),
  10: attrs({ life: 12_000 }),
  15: attrs({ physicalDefence: 600, spellDefence: 600 }),
  20: attrs({ crit: 500 }),
  30: attrs({ attack: 2400 }),
  35: attrs({ life: 36_000 }),
  40: attrs({ damageUp: 500 }),
  45: attrs({ physicalDefence: 1800, spellDefence: 1800 }),
  50: attrs({ damageDown: 500 }),
  55: attrs({ attack: 6000 }),
  60: attrs({ life: 90_000 }),
  65: attrs({ critDamage: 1500 }),
  70: attrs({ damageUp: 500, damageDown: 500 }),
};
const LAST_TALENT = '初始怒气+1';

/** "物防、法防各+600": attributes of one talent rise alike. */
function talentText(level: number): string {
  if (level === OWN_TALENT_LEVEL) return '';
  const gains = Object.entries(SHARED_TALENTS[level] ?? {});
  const names = gains.map(([key]) => AttrNameConst.GETATTRNAME(Number(key))).join('、');
  const value = gains.length ? AttrNameConst.getAttrValueText(Number(gains[0][0]), Number(gains[0][1])) : '';
  return `【+${level}激活】${gains.length ? `${names}${gains.length > 1 ? '各' : ''}+${value}` : LAST_TALENT}`;
}

const OWN_TALENTS: Record<SkillEffect | 'plain', string> = {
  plain: '伤害提高25%',
  stun: '使被眩晕的敌人防御降低20%',
  silence: '同时减少敌人1点怒气',
  palsy: '同时减少敌人1点怒气',
  taunt: '使自身获得相当于最大生命15%的护盾',
  burn: '使灼烧蔓延至相邻敌人',
  poison: '使中毒的敌人无法增加怒气',
  bleed: '使流血的敌人受到的伤害提高15%',
  weaken: '窃取所降低攻击的一半',
  sunder: '无视敌人20%的防御',
  calm: '有50%几率使敌人沉默1回合',
  drain: '溢出的生命化为护盾',
  heal: '同时为目标施加攻击60%的护盾',
  shield: '的护盾破裂时对攻击者造成等量伤害',
  inspire: '同时使伤害加成提高10%',
  guard: '使受守护者每回合恢复5%的生命',
  rouse: '使目标下一次怒气技伤害提高20%',
};

function weaponTable(): WeaponTable {
  let copies = 0;
  let coin = 0;
  const strengthen = byKey(
    range(0, TOP_LEVEL),
    (level) => level,
    (level) => {
      const back = awards(
        money('gain', 'artifact_soul', SOUL_OF_A_WEAPON),
        item('gain', ANY_WEAPON, copies),
        money('gain', 'coin', coin),
      );
      if (level === TOP_LEVEL) return { num: 0, loss: '' as const, attr: bonus(level), back: back || {} };
      const cost = coinOf(level);
      copies += copiesOf(level);
      coin += cost;
      const attr = level ? bonus(level) : ('' as const);
      return { num: copiesOf(level), loss: awards(item('loss', COIN, cost)), attr, back: back || {} };
    },
  );
  return {
    base_info: byKey(
      WEAPON_HEROES,
      ({ id }) => id,
      ({ id }) => ({ weapon_id: weaponId(id), need_star: NEED_STAR }),
    ),
    strengthen,
    strengthen_talent: byKey(
      WEAPON_HEROES,
      ({ id }) => weaponId(id),
      ({ skills: { anger } }) => ({
        lev: OWN_TALENT_LEVEL,
        desc: `【+${OWN_TALENT_LEVEL}激活】“${anger.name}”${OWN_TALENTS[anger.effect ?? 'plain']}`,
      }),
    ),
    talent_info: byKey(
      range(1, TOP_LEVEL / 5).map((fifth) => fifth * 5),
      (level) => level,
      (level) => ({ desc: talentText(level) }),
    ),
  };
}

export const tables = [sample(heroWeaponData, weaponTable)];
