import { SMITHY, smithy, smithyFloor, smithyRoof } from '../../scene/smithy';
import { fixed, type Picture, place, tabCaption } from '../drawing';

const KINGDOMS = [
  ['wei', '魏国'],
  ['shu', '蜀国'],
  ['wu', '吴国'],
  ['qun', '群雄'],
];

export const sheet: Picture[] = KINGDOMS.flatMap(([name, words]) => tabCaption(`tj_artf_${name}`, words));

/** The forge shows the middle at 1.25 of its size, and what goes on above and below it as it is. */
const SHRUNK = 0.8;
const cut = (name: string, drawing: string, from: number, height: number, scale = 1) =>
  fixed(`comb/${name}`, SMITHY.width * scale, height * scale, place(0, -from * scale, drawing, { scale }));

export const singles: Picture[] = [
  cut('tj_bg_1.jpg', smithy(), SMITHY.edge, SMITHY.height - SMITHY.edge * 2, SHRUNK),
  cut('tj_bg_1_shang.png', smithyRoof(), 0, SMITHY.edge),
  cut('tj_bg_1_xia.png', smithyFloor(), SMITHY.height - SMITHY.edge, SMITHY.edge),
];
