/** What the artifacts do in a fight: each has one skill, which goes by the artifact's own id. */
import type { SkillRow } from '../../src/common/tables/battleTables';
import type { Aim } from './heroes';
import { ARTIFACTS } from './items/artifacts';

export interface ArtifactDeed {
  aim: Aim;
  /** Percent of the attack of the strongest hero beside it: damage, or healing of the own side. */
  power: number;
  /** What it gives the own side, or takes from the others. */
  rage?: number;
}

const BY_COLOUR: Record<number, number> = { 3: 12, 4: 16, 5: 22 };

/** The first of each quality heal, the others strike; the rarest stir rage. */
export const ARTIFACT_DEEDS: Readonly<Record<number, ArtifactDeed>> = Object.fromEntries(
  ARTIFACTS.map(({ id, color }, i) => {
    const power = BY_COLOUR[color] ?? 12;
    const heals = i % 3 === 0;
    const isRare = i >= ARTIFACTS.length - 2;
    return [id, { aim: heals ? 'allies' : 'all', power, ...(isRare && { rage: 1 }) } satisfies ArtifactDeed];
  }),
);

const TYPE = 4;
const MIDDLE = 2;

export const ARTIFACT_SKILLS: Record<string, SkillRow> = Object.fromEntries(
  ARTIFACTS.map(({ id, name }): [string, SkillRow] => {
    const { aim, power, rage } = ARTIFACT_DEEDS[id];
    const heals = aim === 'allies';
    const deed = heals ? `为全体友军恢复相当于最强武将攻击${power}%的生命` : `对全体敌人造成最强武将攻击${power}%的伤害`;
    const stirs = heals ? '并获得25点怒气' : '并减少其25点怒气';
    return [
      String(id),
      {
        name,
        type: TYPE,
        act_type: MIDDLE,
        act_offset: 0,
        atk_eft_group: heals ? '' : '2000004',
        hit_eft_group: heals ? '2000021' : '2000011',
        skill_act: 'attack1',
        voice_time: 0,
        frame_count: 1,
        frame_type: 1,
        frame_param: '',
        icon: id,
        desc: `${deed}${rage ? `，${stirs}` : ''}。`,
      },
    ];
  }),
);
