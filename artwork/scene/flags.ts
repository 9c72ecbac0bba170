/** The town's flags: poles are drawn with their buildings, the cloths move in the wind. */

export const FLAGS = {
  wei: { colour: '#2f62a8', sign: '魏' },
  shu: { colour: '#2f8a4e', sign: '蜀' },
  wu: { colour: '#c23a2a', sign: '吴' },
  qun: { colour: '#a97a26', sign: '群' },
  wine: { colour: '#c23a28', sign: '酒' },
  market: { colour: '#a97a26', sign: '市' },
  war: { colour: '#c23a28', sign: '战' },
};

export type FlagName = keyof typeof FLAGS;

export interface TownFlag {
  /** The building that it belongs to, and the pole's foot from the middle of that building's ground line. */
  slot: number;
  x: number;
  y: number;
  height: number;
  flag: FlagName;
}

export const FLAG_SCALE = 1.1;

export const TOWN_FLAGS: TownFlag[] = [
  { slot: 2, x: -106, y: 8, height: 122, flag: 'wine' },
  { slot: 6, x: 116, y: 6, height: 104, flag: 'market' },
  { slot: 9, x: -112, y: 0, height: 118, flag: 'wei' },
  { slot: 9, x: -72, y: -15, height: 118, flag: 'shu' },
  { slot: 9, x: 58, y: -15, height: 118, flag: 'wu' },
  { slot: 9, x: 98, y: 0, height: 118, flag: 'qun' },
  { slot: 10, x: -104, y: -4, height: 92, flag: 'wei' },
  { slot: 10, x: 78, y: -4, height: 92, flag: 'wu' },
  { slot: 11, x: -96, y: -66, height: 88, flag: 'war' },
  { slot: 11, x: 70, y: -66, height: 88, flag: 'war' },
];

/** Where a cloth's upper left corner hangs, from the middle of the building's ground line. */
export const clothPlace = ({ x, y, height }: TownFlag) => ({ x: x + FLAG_SCALE, y: y + (4 - height) * FLAG_SCALE });
