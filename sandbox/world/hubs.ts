/** The daily modes behind the trials and the relics, and the levels that open them. */
import { lilianData, relicsAdvData } from '../../src/features/hubs/hubTables';
import { byKey } from './awards';
import { sample } from './sample';

const DAILY = '每日0点重置';
const TRIALS: [bgImg: string, lev: number][] = [
  ['ll_bg_rc', 15],
  ['ll_bg_gg', 16],
  ['ll_bg_sw', 25],
  ['ll_bg_hs', 30],
  ['ll_bg_jtb', 18],
];

export const tables = [
  sample(lilianData, () => ({
    lilian: Object.fromEntries(TRIALS.map(([bgImg, lev], i) => [i + 1, { bgImg, desc: DAILY, lev }])),
  })),
  sample(relicsAdvData, () => ({
    relicsAdv: byKey(
      [
        { type: 1, bgImg: 'ra_bg_dh', desc: '每2天重置', lev: 55 },
        { type: 2, bgImg: 'ra_bg_jz', desc: DAILY, lev: 75 },
      ],
      ({ type }) => type,
      (row) => row,
    ),
  })),
];
