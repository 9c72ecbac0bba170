import type { Motif } from '../../../artwork/icons/motifs';
import { attrs } from '../awards';
import { COLOUR, from, GROUP, type Goods } from './goods';

/** The same in every column but the size: what an artifact adds before it is levelled. */
const GROUND: Record<number, number> = { [COLOUR.blue]: 800, [COLOUR.purple]: 1300, [COLOUR.orange]: 2000 };

const artifact = (id: number, name: string, color: number, motif: Motif, desc: string): Goods => {
  const defence = GROUND[color];
  return {
    id, name, group: GROUP.artifact, color, desc, look: { motif, tier: color + 1 }, ...from(670),
    attr: attrs({ life: defence * 20, attack: defence * 3, physicalDefence: defence, spellDefence: defence }),
  };
};

export const ARTIFACTS: Goods[] = [
  artifact(13020010, '青竹杖', COLOUR.blue, 'bambooStaff', '仙人踏雪时拄过的竹杖，入土即生新叶。'),
  artifact(13020020, '碧玉伞', COLOUR.blue, 'umbrella', '伞下自有晴天。借出去的，没有一把还回来。'),
  artifact(13030010, '紫金葫芦', COLOUR.purple, 'purpleGourd', '叫一声名字，应了就进去。切莫随便答话。'),
  artifact(13030020, '昆仑镜', COLOUR.purple, 'skyMirror', '照见过去，照见将来，就是照不清现在。'),
  artifact(13040030, '轩辕剑', COLOUR.orange, 'emperorSword', '一面刻日月星辰，一面刻山川草木。'),
  artifact(13040040, '崆峒印', COLOUR.orange, 'mountainSeal', '不死之印。盖章之前请三思。'),
  artifact(13040050, '神农鼎', COLOUR.orange, 'cauldron', '尝过百草的鼎，什么苦没吃过。'),
  artifact(13040060, '女娲石', COLOUR.orange, 'skyStone', '天补好了，它是剩下的那一块。'),
];
