import { lookType } from './SettingConst';

/** Looks as the records of players carry them. */
type Looks = readonly { key: lookType; val: number }[];

/** 0 without such a look. */
export const lookOf = (looks: Looks | undefined, type: lookType): number => looks?.findLast(({ key }) => key === type)?.val ?? 0;

/** Names on lacquer and on pictures have a style for every office level, from this one on. */
const FIRST_NAME_STYLE = 162;
export const officeNameStyle = (office: number): string => `newfontStyle${FIRST_NAME_STYLE + office}`;

/** The level of a player's office: whoever has several is all of them together. */
export const officeOf = (looks: Looks): number =>
  looks.reduce((sum, { key, val }) => (key === lookType.vip ? sum + val : sum), 0);
