import { lookType } from './SettingConst';

/** Looks as the records of players carry them. */
type Looks = readonly { key: lookType; val: number }[];

/** 0 without such a look. */
export const lookOf = (looks: Looks | undefined, type: lookType): number => looks?.findLast(({ key }) => key === type)?.val ?? 0;

/** Names have a style for every office level, from this one on: on paper, and on lacquer and pictures. */
const FIRST_NAME_STYLE = { onPaper: 147, onDark: 162 };
export const officeNameStyle = (office: number, ground: keyof typeof FIRST_NAME_STYLE = 'onDark'): string =>
  `newfontStyle${FIRST_NAME_STYLE[ground] + office}`;

/** The level of a player's office: whoever has several is all of them together. */
export const officeOf = (looks: Looks): number =>
  looks.reduce((sum, { key, val }) => (key === lookType.vip ? sum + val : sum), 0);
