/** What every hero's skills do, and how the tables tell it. */
import { skillData, type SkillRow, type SkillTable } from '../../src/common/tables/battleTables';
import { byKey } from './awards';
import { CONSEQUENCES, PLAIN_HIT, STRIKES } from './effects';
import { HEROES, type Aim, type HeroSheet, type SkillEffect } from './heroes';
import { AREA_SKILLS } from './areaSkills';
import { ARTIFACT_SKILLS } from './artifactSkills';
import { sample } from './sample';

export type SkillKind = 'normal' | 'anger' | 'combo';

export interface SkillSheet {
  id: number;
  name: string;
  kind: SkillKind;
  hero: HeroSheet;
  aim: Aim;
  effect?: SkillEffect;
  /** Percent of the hero's attack. */
  power: number;
  desc: string;
}

const KIND_CODES: Record<SkillKind, number> = { normal: 1, anger: 2, combo: 3 };
export const skillId = (heroId: number, kind: SkillKind): number => heroId * 10 + KIND_CODES[kind];
/** Both partners name the same skill: that of the one with the lower id. */
export const comboSkillId = ({ id, skills: { combo } }: HeroSheet): number | undefined =>
  combo && skillId(Math.min(id, combo.partner), 'combo');

/** Whom it reaches, the power of an anger skill, and where the hero strikes from (`act_type` of the table). */
const AIMS: Record<Aim, { text: string; power: number; stand: number }> = {
  one: { text: '当前敌人', power: 330, stand: 3 },
  strongest: { text: '攻击最高的敌人', power: 300, stand: 3 },
  weakest: { text: '生命最低的敌人', power: 290, stand: 3 },
  column: { text: '一列敌人', power: 240, stand: 5 },
  front: { text: '前排敌人', power: 200, stand: 4 },
  back: { text: '后排敌人', power: 190, stand: 4 },
  three: { text: '随机三名敌人', power: 185, stand: 2 },
  all: { text: '全体敌人', power: 150, stand: 2 },
  self: { text: '自身', power: 0, stand: 1 },
  weakAlly: { text: '生命最低的友军', power: 260, stand: 1 },
  frontAllies: { text: '前排友军', power: 140, stand: 1 },
  allies: { text: '全体友军', power: 110, stand: 1 },
};
const OWN_SIDE: readonly Aim[] = ['self', 'weakAlly', 'frontAllies', 'allies'];
const ROLE_POWER: Record<HeroSheet['role'], number> = { damage: 1.15, control: 0.95, tank: 0.8, support: 0.9 };

/** What an effect does to those who are struck, or to the striker where it helps. */
const ON_ENEMIES: Partial<Record<SkillEffect, string>> = {
  stun: '并有40%几率使其眩晕1回合',
  silence: '并有45%几率使其沉默1回合，无法释放怒气技',
  palsy: '并有50%几率使其麻痹1回合，期间无法获得怒气',
  taunt: '并嘲讽其1回合，将其普通攻击引向自己',
  burn: '并使其灼烧2回合，每回合损失攻击60%的生命',
  poison: '并使其中毒3回合，每回合损失攻击45%的生命，期间无法被治疗',
  bleed: '并使其流血2回合，每回合损失攻击50%的生命',
  weaken: '并使其攻击降低20%，持续2回合',
  sunder: '并使其防御降低25%，持续2回合',
  calm: '并减少其2点怒气',
  drain: '并将造成伤害的30%转化为自身生命',
  guard: '并使自身受到的伤害降低20%，持续2回合',
};
const ON_ALLIES: Partial<Record<SkillEffect, (aim: string, power: number) => string>> = {
  heal: (aim, power) => `为${aim}恢复相当于攻击${power}%的生命，并解除一个不利状态`,
  shield: (aim, power) => `为${aim}施加护盾，抵挡攻击，承受相当于攻击${power}%的伤害后破裂，持续2回合`,
  inspire: (aim) => `鼓舞${aim}，攻击提高20%，持续2回合`,
  guard: (aim) => `守护${aim}，受到的伤害降低20%，持续2回合`,
  rouse: (aim) => `激励${aim}，立即获得2点怒气，攻击提高10%，持续1回合`,
  taunt: (aim) => `嘲讽全体敌人1回合，将其普通攻击引向${aim}，期间受到的伤害降低35%`,
};

function describe(name: string, aim: Aim, power: number, effect?: SkillEffect): string {
  const { text } = AIMS[aim];
  if (OWN_SIDE.includes(aim)) {
    const help = effect && ON_ALLIES[effect];
    if (!help) throw new Error(`${name}: ${effect ?? 'nothing'} does nothing for the own side`);
    return `${help(text, power)}。`;
  }
  if (effect && !ON_ENEMIES[effect]) throw new Error(`${name}: ${effect} does nothing against enemies`);
  return `对${text}造成攻击${power}%的伤害${effect ? `，${ON_ENEMIES[effect]}` : ''}。`;
}

function skillsOf(hero: HeroSheet): SkillSheet[] {
  const { normal, anger, combo } = hero.skills;
  const heals = hero.role === 'support' && anger.effect === 'heal';
  const normalPower = Math.round(100 * ROLE_POWER[hero.role]);
  const angerPower = Math.round((AIMS[anger.aim].power * ROLE_POWER[hero.role] * (0.75 + hero.star * 0.05)) / 5) * 5;
  const sheets: SkillSheet[] = [
    {
      id: skillId(hero.id, 'normal'),
      name: normal,
      kind: 'normal',
      hero,
      aim: 'one',
      power: normalPower,
      desc: heals
        ? `对当前敌人造成攻击${normalPower}%的伤害，并为生命最低的友军恢复攻击40%的生命。`
        : `对当前敌人造成攻击${normalPower}%的伤害，并获得1点怒气。`,
    },
    {
      id: skillId(hero.id, 'anger'),
      name: anger.name,
      kind: 'anger',
      hero,
      aim: anger.aim,
      effect: anger.effect,
      power: angerPower,
      desc: describe(anger.name, anger.aim, angerPower, anger.effect),
    },
  ];
  if (combo && hero.id < combo.partner) {
    const partner = HEROES.find(({ id }) => id === combo.partner);
    if (!partner) throw new Error(`${combo.name}: no hero ${combo.partner}`);
    sheets.push({
      id: skillId(hero.id, 'combo'),
      name: combo.name,
      kind: 'combo',
      hero,
      aim: 'all',
      power: 180,
      desc: `${hero.name}与${partner.name}同时上阵时，开战后合力出击，对全体敌人造成两人攻击之和90%的伤害，两人攻击提高10%。`,
    });
  }
  return sheets;
}

export const SKILLS: SkillSheet[] = HEROES.flatMap(skillsOf);

/** What the striker shows: the weapon that a skill is named after thrusts or cuts; charms work from afar, unseen. */
function strikeOf({ name, kind, hero, aim }: SkillSheet): number | '' {
  if (OWN_SIDE.includes(aim)) return '';
  if (kind === 'combo' || aim === 'all') return STRIKES.shockwave;
  if (hero.reach === 'far') return hero.role === 'damage' ? STRIKES.arrow : '';
  return /[枪矛戟剑]/.test(name + hero.skills.normal) ? STRIKES.thrust : STRIKES.slash;
}

function hitsOf({ aim, effect }: SkillSheet): string {
  const hits = OWN_SIDE.includes(aim) ? [] : [PLAIN_HIT];
  return [...hits, ...(effect ? [CONSEQUENCES[effect]] : [])].join(';');
}

/** Help has a motion of its own: in one that also strikes, the blows would come with it. */
function motionOf({ kind, aim }: SkillSheet): string {
  if (kind === 'normal') return 'attack1';
  return OWN_SIDE.includes(aim) ? 'attack3' : 'attack2';
}

function row(skill: SkillSheet): SkillRow {
  const { id, name, kind, hero, aim, desc } = skill;
  const ranged = hero.reach === 'far';
  const frames = kind === 'normal' ? 1 : 3;
  return {
    name,
    type: KIND_CODES[kind],
    act_type: ranged ? AIMS.self.stand : AIMS[aim].stand,
    act_offset: ranged || AIMS[aim].stand === AIMS.self.stand ? 0 : 110,
    atk_eft_group: String(strikeOf(skill)),
    hit_eft_group: hitsOf(skill),
    skill_act: motionOf(skill),
    voice_time: 0,
    frame_count: frames,
    frame_type: frames > 1 ? 2 : 1,
    frame_param: frames > 1 ? 60 : '',
    icon: id,
    desc,
  };
}

export const skillTable = (): SkillTable => ({
  skillData: { ...byKey(SKILLS, ({ id }) => id, row), ...ARTIFACT_SKILLS, ...AREA_SKILLS },
});

export const tables = [sample(skillData, skillTable)];
