import { treasuryGround, valleyGround } from '../../scene/treasure';
import { centred, MOTIFS, type Picture, place } from '../drawing';
import { cut } from '../scenery';

/** The page is as high as the paper on a usual phone; tall ones see how it goes on. */
const PAGE = { from: 260, height: 856, more: 300 };

const grounds = (price: number, ground: string): Picture[] => [
  cut(`overFlowFunds/czj_bg_${price}.jpg`, ground, PAGE.from, PAGE.height, 0.8),
  cut(`overFlowFunds/czj_bg_${price}_xia.jpg`, ground, PAGE.from + PAGE.height, PAGE.more, 0.8),
];

export const sheet: Picture[] = [centred('czj_chest', 96, 96, place(0, 0, MOTIFS.chest(6, '#b32a1e'), { scale: 0.84 }))];

export const singles: Picture[] = [...grounds(128, treasuryGround()), ...grounds(328, valleyGround())];
