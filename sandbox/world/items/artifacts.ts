import type { Motif } from '../../../artwork/icons/motifs';
import { attrs } from '../awards';
import { COLOUR, from, GROUP, type Goods } from './goods';

/** The defence that an artifact adds before it is levelled. */
export const GROUND: Record<number, number> = { [COLOUR.blue]: 800, [COLOUR.purple]: 1300, [COLOUR.orange]: 2000 };

/** The four attributes: the same in every column but the size. */
export const fourAttrs = (defence: number) =>
  attrs({ life: defence * 20, attack: defence * 3, physicalDefence: defence, spellDefence: defence });

const artifact = (id: number, name: string, color: number, motif: Motif, desc: string): Goods => ({
  id,
  name,
  group: GROUP.artifact,
  color,
  desc,
  look: { motif, tier: color + 1 },
  ...from(670),
  attr: fourAttrs(GROUND[color]),
});

/** The one among the best that a festival's draws bring. */
export const FEATURED_ARTIFACT = 13040040;

export const ARTIFACTS: Goods[] = [
  artifact(13020010, '青竹杖', COLOUR.blue, 'bambooStaff', '仙人踏雪时拄过的竹杖，入土即生新叶。'),
  artifact(13020020, '碧玉伞', COLOUR.blue, 'umbrella', '伞下自有晴天。借出去的，没有一把还回来。'),
  artifact(13030010, '紫金葫芦', COLOUR.purple, 'purpleGourd', '叫一声名字，应了就进去。切莫随便答话。'),
  artifact(13030020, '昆仑镜', COLOUR.purple, 'skyMirror', '照见过去，照见将来，就是照不清现在。'),
  artifact(13040030, '轩辕剑', COLOUR.orange, 'emperorSword', '一面刻日月星辰，一面刻山川草木。'),
  artifact(13040040, '伏羲琴', COLOUR.orange, 'zither', '一弦定人心，二弦定天下。其余的弦，留着解闷。'),
  artifact(13040050, '神农鼎', COLOUR.orange, 'cauldron', '尝过百草的鼎，什么苦没吃过。'),
  artifact(13040060, '女娲石', COLOUR.orange, 'skyStone', '天补好了，它是剩下的那一块。'),
];
