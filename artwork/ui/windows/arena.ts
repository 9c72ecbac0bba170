import { arenaRing, arenaSky, arenaStage, STAGE } from '../../scene/arena';
import { centred, fixed, MOTIFS, type Picture, place } from '../drawing';
import { cut, SCENE, SHRUNK } from '../scenery';

/** Small, middle and large, in the lacquer of the richer ones that shine once they can be claimed. */
const CHESTS = [
  [0.66, '#2f6a8a'],
  [0.74, '#7a3ab0'],
  [0.82, '#b3261e'],
] as const;

export const sheet: Picture[] = [
  ...CHESTS.map(([scale, dye], i) => centred(`lt_chest${i + 1}`, 80, 76, place(0, 3, MOTIFS.chest(3, dye), { scale }))),
  centred('lt_ticket', 48, 48, place(0, 0, MOTIFS.scroll(3, undefined, '战'), { scale: 0.44 })),
];

/** Every phone shows this much of the scenery; what lies above it only tall ones. */
const MIDDLE = 1280;
const ABOVE = (SCENE.height - MIDDLE) / 2;

export const singles: Picture[] = [
  cut('arena/lt_bg_1.jpg', arenaRing(), ABOVE, MIDDLE, SHRUNK),
  cut('arena/lt_bg_1shang.jpg', arenaSky(), 0, ABOVE),
  fixed('arena/lt_bg_xx.png', STAGE.width, STAGE.height, arenaStage()),
];
