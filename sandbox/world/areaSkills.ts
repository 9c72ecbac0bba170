/** Whom a secret area favours, told as a skill: nobody ever uses it. */
import type { SkillRow } from '../../src/common/tables/battleTables';

export const AREAS: readonly { name: string; skill: string; favoured: number; realm: string }[] = [
  { name: '大魏秘境', skill: '蜀道天险', favoured: 2, realm: '蜀国' },
  { name: '蜀汉秘境', skill: '江东水军', favoured: 3, realm: '吴国' },
  { name: '东吴秘境', skill: '群雄并起', favoured: 4, realm: '群雄' },
  { name: '群雄秘境', skill: '虎豹铁骑', favoured: 1, realm: '魏国' },
];
export const AREA_DAMAGE = 5000;
export const bonusText = (area: number): string => `${AREAS[area - 1].realm}武将造成额外${AREA_DAMAGE / 100}%伤害`;
export const areaSkillId = (area: number): number => 1_070_001 + area * 1000;

export const AREA_SKILLS: Record<string, SkillRow> = Object.fromEntries(
  AREAS.map(({ name, skill }, i): [number, SkillRow] => {
    const id = areaSkillId(i + 1);
    return [
      id,
      {
        name: skill,
        type: 4,
        act_type: 1,
        act_offset: 0,
        atk_eft_group: '',
        hit_eft_group: '',
        skill_act: '',
        voice_time: 0,
        frame_count: 1,
        frame_type: 1,
        frame_param: '',
        icon: id,
        desc: `在${name}中，${bonusText(i + 1)}。`,
      },
    ];
  }),
);
