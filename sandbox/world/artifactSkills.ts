/** What the artifacts do in a fight: each has one skill, which goes by the artifact's own id and grows with its stars. */
import type { SkillRow } from '../../src/common/tables/battleTables';
import { range } from './awards';
import { ARTIFACTS } from './items/artifacts';
import { COLOUR } from './items/goods';

/** What an orange artifact does beside its blow. */
export type ArtifactGift = 'spur' | 'calm' | 'kindle' | 'guard';

export const HIGHEST_STAR = 5;

/** Percent of the attack of the strongest hero beside it, without a star. */
const POWER: Record<number, number> = { [COLOUR.blue]: 12, [COLOUR.purple]: 15, [COLOUR.orange]: 17 };
/** What a star adds to that. */
const STAR_SHARE = 0.1;

const GIFTS: Readonly<Record<number, ArtifactGift>> = {
  13040030: 'spur',
  13040040: 'calm',
  13040050: 'kindle',
  13040060: 'guard',
};
const WORDS: Record<ArtifactGift, { part: string; desc: string }> = {
  spur: { part: '增伤回怒', desc: '我方伤害提高10%，持续2回合，随机一名友军获得1点怒气' },
  calm: { part: '减怒', desc: '随机两名敌人失去1点怒气' },
  kindle: { part: '灼烧增伤', desc: '随机两名敌人灼烧2回合' },
  guard: { part: '减伤回血', desc: '我方受到的伤害降低10%，持续2回合，并恢复少量生命' },
};

export const FIGHT_PARTS: Readonly<Record<number, string>> = Object.fromEntries(
  Object.entries(GIFTS).map(([id, gift]) => [id, WORDS[gift].part]),
);

export interface ArtifactDeed {
  /** Percent of the attack of the strongest hero beside it, against all enemies. */
  power: number;
  gift: ArtifactGift | undefined;
}

const COLOURS = new Map(ARTIFACTS.map(({ id, color }) => [id, color]));

export const artifactDeed = (id: number, star: number): ArtifactDeed | undefined => {
  const color = COLOURS.get(id);
  return color === undefined ? undefined : { power: POWER[color] * (1 + star * STAR_SHARE), gift: GIFTS[id] };
};

/** The skill of an artifact at a star, as windows name it. */
export const artifactSkillKey = (id: number, star: number): number => id * 100 + star;

function describe(id: number, star: number): string {
  const { power, gift } = artifactDeed(id, star)!;
  return `对全体敌人造成最强武将攻击${Math.round(power * 10) / 10}%的伤害${gift ? `，${WORDS[gift].desc}` : ''}。`;
}

export const STAR_SKILLS = ARTIFACTS.flatMap(({ id, name }) =>
  range(0, HIGHEST_STAR).map((star) => ({ id, name, star, desc: describe(id, star) })),
);

const TYPE = 4;
const MIDDLE = 2;

const row = (id: number, name: string, desc: string): SkillRow => ({
  name,
  type: TYPE,
  act_type: MIDDLE,
  act_offset: 0,
  atk_eft_group: '2000004',
  hit_eft_group: '2000011',
  skill_act: 'attack1',
  voice_time: 0,
  frame_count: 1,
  frame_type: 1,
  frame_param: '',
  icon: id,
  desc,
});

/** Fights know an artifact's skill by the artifact, windows by its star, too. */
export const ARTIFACT_SKILLS: Record<string, SkillRow> = Object.fromEntries([
  ...ARTIFACTS.map(({ id, name }) => [id, row(id, name, describe(id, 0))]),
  ...STAR_SKILLS.map(({ id, name, star, desc }) => [artifactSkillKey(id, star), row(id, name, desc)]),
]);
