/** The hero catalogue: who they are, how they look, whom they stand well beside. */
import { standingRect } from '../../artwork/puppet/figure';
import { lookOf } from '../../artwork/puppet/wardrobe';
import {
  type HeroBaseRow,
  heroData,
  type HeroStrategyRow,
  type HeroTable,
  type RecommendedLineupRow,
} from '../../src/common/tables/heroTables';
import { byKey } from './awards';
import { IDLE_ARROW } from './effects';
import { HEROES, REALMS, type HeroSheet, type Role } from './heroes';
import { baseAttrs, growthTables, MAX_STAR } from './heroGrowth';
import { HALOS, haloRow } from './halos';
import { fromFrontToBack } from './lineUps';
import { sample } from './sample';
import { comboSkillId, skillId } from './skills';

const SKIN_STEPS = [1, 2, 3];
const THROWN = { fly_params: '80;433', air_params: '110;500', die_params: '90;433' };
/** How heroes strike on the idle map, by their reach; what flies is an animation. */
const IDLE_SKILLS: Record<HeroSheet['reach'], { id: number; distance: number; fly_effect: string; use_type: number }> = {
  near: { id: 1, distance: 70, fly_effect: '', use_type: 0 },
  far: { id: 2, distance: 260, fly_effect: String(IDLE_ARROW), use_type: 1 },
};
/** Who follows a hero there, by kingdom. */
const SOLDIER_MODELS = Object.values(REALMS).map((realm) => 800000 + realm * 10);
const IDLE_ATTACKS: Record<HeroSheet['reach'], number> = { near: 1, far: 2 };

const POSITIONS: Record<Role, { name: string; near: string; far: string }> = {
  damage: { name: '输出', near: '近身猛攻，逐一击破', far: '远程狙杀，后排收割' },
  control: { name: '控制', near: '扰乱敌阵，挫敌锐气', far: '运筹布阵，封锁敌军' },
  tank: { name: '肉盾', near: '坚守前排，护卫同袍', far: '坚守前排，护卫同袍' },
  support: { name: '辅助', near: '振奋士气，并肩作战', far: '扶助友军，保全众人' },
};

/** The hero that the step to six stars asks for: another one of four stars from the same kingdom. */
function companion(hero: HeroSheet): number | '' {
  if (hero.star < 4) return '';
  const candidates = HEROES.filter(({ id, kingdom, star }) => kingdom === hero.kingdom && star === 4 && id !== hero.id);
  return candidates[Math.floor(hero.id / 10) % candidates.length].id;
}

function baseRow(hero: HeroSheet): HeroBaseRow {
  const position = POSITIONS[hero.role];
  const { anger, combo } = hero.skills;
  return {
    name: hero.name,
    realm: hero.realm,
    career: hero.career,
    position: position.name,
    position2: position[hero.reach],
    position3:
      hero.star === 5
        ? `<font color='#da720d'>6星</font>：可佩戴神兵与锦囊，【${anger.name}】得到强化\n<font color='#ce4848'>10星</font>：领悟全部天赋，攻击与生命大增`
        : '',
    star: hero.star,
    max_star: MAX_STAR[hero.star],
    point_hero: companion(hero),
    manual: 1,
    normal_skill: skillId(hero.id, 'normal'),
    anger_skill: skillId(hero.id, 'anger'),
    combo_skill: comboSkillId(hero) ?? '',
    combination: combo?.partner ?? '',
    attr: baseAttrs(hero),
    hangup_skill: IDLE_SKILLS[hero.reach].id,
    hangup_modelId: hero.id,
    hangup_atk: IDLE_ATTACKS[hero.reach],
  };
}

const best = (kingdom: HeroSheet['kingdom'], role: Role, count: number, without: number[] = []): HeroSheet[] =>
  HEROES.filter((hero) => hero.kingdom === kingdom && hero.role === role && !without.includes(hero.id)).slice(0, count);

/** Six heroes of one kingdom that cover every role, around the given ones. */
function lineup(kingdom: HeroSheet['kingdom'], core: HeroSheet[] = []): HeroSheet[] {
  const wanted: Role[] = ['tank', 'support', 'control', 'damage', 'damage', 'tank'];
  const team = [...core];
  for (const role of wanted) {
    if (team.length === 6) break;
    const filled = team.filter((hero) => hero.role === role).length >= wanted.filter((one) => one === role).length;
    if (!filled)
      team.push(
        ...best(
          kingdom,
          role,
          1,
          team.map(({ id }) => id),
        ),
      );
  }
  return team;
}

const named = (team: HeroSheet[]): string => team.map(({ id, name }) => `${id},${name}`).join('|');

function strategyRow(hero: HeroSheet): HeroStrategyRow {
  const partner = HEROES.find(({ id }) => id === hero.skills.combo?.partner);
  const position = POSITIONS[hero.role];
  const rows: HeroStrategyRow = {
    hero_loc: `定位：${position.name}`,
    hero_fea: `${hero.intro}\n<font color='#da720d'>${position[hero.reach]}</font>，以【${hero.skills.anger.name}】扭转战局。`,
    bat_1: `同国之义;${named(lineup(hero.kingdom, [hero]))};六名同国武将激活最强光环，攻守兼备，适合推进征战关卡。`,
  };
  if (partner) {
    rows.bat_2 = `${hero.skills.combo!.name};${named([hero, partner])};两人同时上阵即可发动合击技，开战便占先机。`;
  }
  return rows;
}

const recommended: RecommendedLineupRow[] = Object.entries(REALMS).map(([kingdom, realm]) => ({
  id: realm,
  array_id: 6,
  name: '一统三国',
  array: fromFrontToBack(lineup(kingdom as HeroSheet['kingdom']))
    .map(({ id }) => id)
    .join(','),
}));

const heroTable = (): HeroTable => ({
  heroBase: byKey(HEROES, ({ id }) => id, baseRow),
  heroQuality: Object.fromEntries(
    HEROES.flatMap(({ id }) => SKIN_STEPS.map((step) => [id * 100 + step, { modelId: id, icon: id, ...THROWN }])),
  ),
  model: byKey(
    HEROES,
    ({ id }) => id,
    (hero) => ({ filePath: `hero/${hero.id}`, rect: standingRect(lookOf(hero)), free_effects: '' }),
  ),
  hangupModel: byKey(
    [...HEROES.map(({ id }) => id), ...SOLDIER_MODELS],
    (id) => id,
    (id) => ({ front_path: `hangup/front/${id}`, back_path: `hangup/back/${id}`, scale: 1 }),
  ),
  hangupSkill: byKey(
    Object.values(IDLE_SKILLS),
    ({ id }) => id,
    ({ id: _id, ...skill }) => ({ ...skill, down_fix_pos: '', front_effect: '', back_effect: '' }),
  ),
  heroStrategy: byKey(
    HEROES.filter(({ star }) => star === 5),
    ({ id }) => id,
    strategyRow,
  ),
  '13': byKey(
    recommended,
    ({ id }) => id,
    (row) => row,
  ),
  halo: byKey(HALOS, ({ id }) => id, haloRow),
  ...growthTables(),
});

export const tables = [sample(heroData, heroTable)];
