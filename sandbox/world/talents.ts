/** The talents of heroes, unlocked by stages and by stars above five. Those of up to three stars have none. */
import { heroTalentData, type TalentRow, type TalentTable } from '../../src/common/tables/heroTables';
import type { AttrMap } from '../../src/common/tables/playerTables';
import { ATTR, byKey, range, type AttrName } from './awards';
import { HEROES, type HeroSheet, type Role, type SkillEffect } from './heroes';
import { sample } from './sample';

/** Talents up to this one come with the stages, the others with the stars above five. */
const STAGE_TALENTS = 5;
const TALENTS_BY_STAR = [0, 0, 0, 0, 6, 10];
const SPECIAL_LEVELS = [6, 9, 10];

/** Both defences rise alike and are named once. */
const NAMES: Partial<Record<AttrName, string>> = {
  lifePercent: '生命',
  attackPercent: '攻击',
  physicalPercent: '双防',
  critDamage: '暴伤加成',
  damageUp: '伤害加成',
  damageDown: '伤害减免',
  crit: '暴击几率',
  evasion: '闪避几率',
  cure: '治疗几率',
};

/** The client shows one value for both. */
const defence = (value: number) => ({ physicalPercent: value, spellPercent: value });

/** What each ordinary talent adds, in ten-thousandths; levels 6, 9 and 10 change how the hero fights. */
const GAINS: Record<Role, Partial<Record<AttrName, number>>[]> = {
  damage: [
    { attackPercent: 600 },
    { crit: 500 },
    { lifePercent: 600 },
    { attackPercent: 800, damageUp: 300 },
    { critDamage: 1200 },
    { attackPercent: 1000 },
    { damageUp: 600 },
    { crit: 800, lifePercent: 800 },
    { attackPercent: 1200 },
    { damageUp: 1000, lifePercent: 1200 },
  ],
  control: [
    { lifePercent: 600 },
    { attackPercent: 500 },
    defence(800),
    { evasion: 400, lifePercent: 600 },
    { damageUp: 500 },
    { lifePercent: 1000 },
    { attackPercent: 900 },
    { evasion: 600, ...defence(900) },
    { lifePercent: 1200 },
    { damageDown: 800, attackPercent: 1200 },
  ],
  tank: [
    { lifePercent: 800 },
    defence(500),
    defence(600),
    { lifePercent: 1000, damageDown: 300 },
    { damageDown: 500 },
    { lifePercent: 1200 },
    defence(800),
    { damageDown: 700, ...defence(1000) },
    { lifePercent: 1500 },
    { damageDown: 1000, lifePercent: 1500 },
  ],
  support: [
    { lifePercent: 700 },
    { cure: 500 },
    { attackPercent: 500 },
    { cure: 600, ...defence(600) },
    { lifePercent: 800 },
    { attackPercent: 900 },
    { cure: 800 },
    { damageDown: 500, lifePercent: 900 },
    { lifePercent: 1200 },
    { cure: 1200, attackPercent: 1200 },
  ],
};

/** How the anger skill grows by its effect, once at the sixth and once at the ninth talent. */
const SKILL_GROWTH: Record<SkillEffect | 'plain', [sixth: string, ninth: string]> = {
  plain: ['伤害提高15%', '击败敌人时返还2点怒气'],
  stun: ['眩晕几率提高15%', '对已眩晕的敌人伤害提高30%'],
  silence: ['沉默几率提高15%', '沉默期间敌人受到的伤害提高15%'],
  palsy: ['麻痹几率提高15%', '对麻痹的敌人伤害提高30%'],
  taunt: ['嘲讽期间反弹20%的伤害', '释放后恢复自身15%的生命'],
  burn: ['灼烧伤害提高30%', '灼烧延长1回合'],
  poison: ['中毒伤害提高30%', '中毒的敌人攻击降低15%'],
  bleed: ['流血伤害提高30%', '对流血的敌人必定暴击'],
  weaken: ['攻击降幅提高至30%', '效果延长1回合'],
  sunder: ['防御降幅提高至35%', '效果延长1回合'],
  calm: ['额外减少1点怒气', '自身获得减少怒气的一半'],
  drain: ['转化比例提高至45%', '生命低于三成时伤害提高30%'],
  heal: ['治疗量提高15%', '额外解除一个不利状态'],
  shield: ['护盾提高20%', '护盾存在期间免疫眩晕'],
  inspire: ['攻击增幅提高至28%', '同时提高15%的暴击几率'],
  guard: ['减伤幅度提高至28%', '效果延长1回合'],
  rouse: ['额外获得1点怒气', '同时恢复攻击60%的生命'],
};
const LAST_STAND: Record<Role, string> = {
  damage: '首次攻击必定暴击，并无视目标30%的防御',
  control: '登场时随机沉默两名敌人1回合',
  tank: '首次受到致命伤害时保留1点生命，并恢复20%的生命',
  support: '每三回合为生命最低的友军恢复攻击120%的生命',
};

function text({ role, skills: { anger } }: HeroSheet, level: number): string {
  const [sixth, ninth] = SKILL_GROWTH[anger.effect ?? 'plain'];
  if (level === 6) return `【${anger.name}】${sixth}`;
  if (level === 9) return `【${anger.name}】${ninth}`;
  if (level === 10) return LAST_STAND[role];
  return Object.entries(GAINS[role][level - 1])
    .flatMap(([name, value]) => (name in NAMES ? [`${NAMES[name as AttrName]}+${value / 100}%`] : []))
    .join('，');
}

function talentRows(hero: HeroSheet): TalentRow[] {
  const sum: AttrMap = {};
  return range(1, TALENTS_BY_STAR[hero.star]).map((level) => {
    for (const [name, value] of Object.entries(GAINS[hero.role][level - 1])) {
      const key = ATTR[name as AttrName];
      sum[key] = String(Number(sum[key] ?? 0) + value);
    }
    const performance = SPECIAL_LEVELS.includes(level) ? 1 : 0;
    return { base_id: hero.id, level, performance, attr: { ...sum }, dec: text(hero, level) };
  });
}

/** Stage 6 has a row without a talent: its level is none that a hero has. */
const stageSteps = range(1, 6).map((stage) => ({ key: 10 + stage, level: stage <= STAGE_TALENTS ? stage : 0, stage }));
const starSteps = range(6, 10).flatMap((star) => range(0, 6).map((stage) => ({ key: 10 * star + stage, level: star, stage })));

/** The highest talent that is awake; its row holds what the lower ones give, too. */
export const awakeTalent = (star: number, stage: number): number =>
  star > STAGE_TALENTS ? star : Math.min(stage, STAGE_TALENTS);

export const talentTable = (): TalentTable => ({
  talent: byKey(
    HEROES.flatMap(talentRows),
    ({ base_id, level }) => base_id * 100 + level,
    (row) => row,
  ),
  talent_level: byKey(
    [...stageSteps, ...starSteps],
    ({ key }) => key,
    ({ level, stage }) => ({ level, stage }),
  ),
});

export const tables = [sample(heroTalentData, talentTable)];
