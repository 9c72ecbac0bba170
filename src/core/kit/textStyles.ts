import type { TextStyle } from '../../engine/text/TextStyle';

/** The typefaces: a few large words in brush, names and buttons in serif, everything that is read in sans. */
const BRUSH = { face: 'Brush', weight: 400 };
const SERIF = { face: 'Serif', weight: 900 };
const SANS = { face: 'Sans', weight: 500 };
const BOLD = { face: 'Sans', weight: 700 };
/** Counts on pictures. */
const HEAVY = { face: 'Sans', weight: 900 };

const INK = '#3b2417';
const CREAM = '#fff1cc';

export const plainStyle: TextStyle = {
  ...SANS,
  size: 22,
  colour: INK,
  outline: '#1a0805',
  outlineWidth: 0,
  letterSpacing: 0,
  lineSpacing: 6,
};

type Style = Partial<TextStyle>;

/** The six colour codes of goods and heroes: on dark ground, and on paper. */
const BRIGHT = ['#8bff70', '#67b6ff', '#dd53ff', '#ffba00', '#ff3a3a', '#fff331'];
const DARK = ['#448822', '#1c76c8', '#ac60c0', '#da720d', '#ce4848', '#fff331'];

/** Names by office level. */
export const OFFICE_COLOURS = [
  '#b78a5d',
  '#86c327',
  '#64c15d',
  '#41b992',
  '#2db2cb',
  '#389ee2',
  '#528be0',
  '#8f67e1',
  '#cd5de9',
  '#e768dd',
  '#eba029',
  '#f47c1c',
  '#ea4d23',
  '#db0000',
];
/** Deep enough to be read on rows of paper. */
const OFFICE_ON_PAPER = [
  '#926e49',
  '#578116',
  '#42833d',
  '#2c8367',
  '#1e8092',
  '#2a7bb1',
  '#4475be',
  '#845fd1',
  '#ab4cc2',
  '#b14ea9',
  '#9e6a18',
  '#b75b12',
  '#d1441e',
  '#db0000',
];
/** For pictures, each with its outline. */
const OFFICE_OUTLINED = [
  ['#ffffff', '#83523c'],
  ['#86c327', '#495815'],
  ['#77e472', '#115821'],
  ['#48e8b5', '#15674f'],
  ['#2cdaff', '#153358'],
  ['#6ec3ff', '#2b4e7d'],
  ['#90aaff', '#3c4883'],
  ['#b99dff', '#431558'],
  ['#de78ff', '#511567'],
  ['#ff8ee6', '#7d2b65'],
  ['#ffd632', '#67590e'],
  ['#ffb034', '#6b3910'],
  ['#ff5c5c', '#672315'],
  ['#ea4d23', '#52160c'],
];

const numbered = (styles: Record<number, Style>) =>
  Object.fromEntries(Object.entries(styles).map(([n, style]) => [`newfontStyle${n}`, { ...BOLD, ...style }]));

/** One style for each colour code: `first` is code 1, the following count down; code 6 stands apart. */
const byCode = (first: number, last: number, colours: string[], size: number, outline?: Style): Record<number, Style> =>
  Object.fromEntries(colours.map((colour, i) => [i < 5 ? first - i : last, { colour, size, ...(i === 5 && outline) }]));

const YELLOW_OUTLINE = { outline: '#bb5a0b', outlineWidth: 2 };
const BLACK_OUTLINE = { outline: '#000000', outlineWidth: 2 };

const row = (first: number, styles: Style[]): Record<number, Style> =>
  Object.fromEntries(styles.map((style, i) => [first + i, style]));
const officeNames = (colours: string[]) => colours.map((colour) => ({ colour, size: 22 }));

/** Styles by the numbers that tables and rules use. */
const NUMBERED = numbered({
  ...byCode(28, 183, BRIGHT, 20),
  ...byCode(61, 186, BRIGHT, 24),
  ...byCode(76, 187, BRIGHT, 18),
  ...byCode(34, 184, DARK, 24, YELLOW_OUTLINE),
  ...byCode(45, 185, DARK, 20, YELLOW_OUTLINE),
  ...row(119, officeNames(OFFICE_COLOURS)),
  ...row(133, officeNames(OFFICE_ON_PAPER)),
  ...row(147, officeNames(OFFICE_ON_PAPER)),
  ...row(
    162,
    OFFICE_OUTLINED.map(([colour, outline]) => ({ colour, outline, outlineWidth: 2, size: 20 })),
  ),
  // Captions of choices and tabs, chosen and not.
  7: { ...SERIF, colour: CREAM, size: 24 },
  8: { ...SERIF, colour: '#6b4a30', size: 24 },
  2: { colour: CREAM, size: 20 },
  111: { colour: '#8a6a48', size: 20 },
  // Offline, inactive.
  55: { colour: '#8a8378', size: 20 },
  84: { colour: '#9a8b74', size: 20 },
  4: { colour: '#ffffff', size: 20, ...BLACK_OUTLINE },
  81: { colour: '#8bff70', size: 18, ...BLACK_OUTLINE },
  19: { colour: '#448822', size: 20 },
  // White goods, on paper and on dark ground.
  23: { colour: '#fffdf6', size: 20, outline: '#5a4636', outlineWidth: 4 },
  // Names and numbers over pictures.
  1: { ...SERIF, colour: CREAM, size: 22, ...BLACK_OUTLINE },
  9: { colour: '#8bff70', size: 26, ...BLACK_OUTLINE },
  29: { colour: '#b8ffb0', size: 19, outline: '#12240f', outlineWidth: 2 },
  52: { colour: CREAM, size: 20, ...BLACK_OUTLINE },
  87: { ...HEAVY, colour: '#fff8e2', size: 16, ...BLACK_OUTLINE },
  178: { ...HEAVY, colour: '#fff8e2', size: 15, ...BLACK_OUTLINE },
  179: { ...SERIF, colour: CREAM, size: 18, ...BLACK_OUTLINE },
  180: { ...HEAVY, colour: '#fff8e2', size: 14, ...BLACK_OUTLINE },
  // Quiet lines on paper and on lacquer.
  14: { colour: '#6f462c', size: 20 },
  17: { colour: '#857660', size: 20 },
  35: { colour: INK, size: 22 },
  36: { colour: CREAM, size: 22 },
  37: { colour: '#b32a1e', size: 22 },
  54: { colour: CREAM, size: 20 },
  64: { colour: INK, size: 18 },
  79: { colour: CREAM, size: 18 },
  80: { colour: INK, size: 18 },
  93: { colour: '#b32a1e', size: 20 },
  108: { colour: '#6f462c', size: 18 },
  118: { colour: CREAM, size: 24 },
});

/** Styles by what they are for. */
export const textStyles = {
  ...NUMBERED,
  title: { ...BRUSH, size: 44, colour: '#ffe08e', outline: '#3a0a07', outlineWidth: 3, letterSpacing: 6 },
  heading: { ...SERIF, size: 28, colour: INK },
  name: { ...SERIF, size: 24, colour: INK },
  nameOnDark: { ...SERIF, size: 24, colour: CREAM },
  nameOnPicture: { ...SERIF, size: 24, colour: CREAM, outline: '#1a0805', outlineWidth: 2.5 },
  body: { ...SANS, size: 22, colour: INK },
  bodySmall: { ...SANS, size: 19, colour: '#6b4a30' },
  bodyOnDark: { ...SANS, size: 22, colour: '#f7ead0' },
  smallOnDark: { ...SANS, size: 19, colour: '#e0c99a' },
  warning: { ...BOLD, size: 22, colour: '#b32a1e' },
  count: { ...HEAVY, size: 22, colour: '#fff8e2', outline: '#160a06', outlineWidth: 2.2 },
  number: { ...SERIF, size: 24, colour: CREAM },
  // Values that float over whatever lies below: what has grown, and what has shrunk.
  floatingGain: { ...BOLD, size: 26, colour: '#9dff83', outline: '#10240c', outlineWidth: 4.5 },
  floatingLoss: { ...BOLD, size: 26, colour: '#ff8a76', outline: '#2c0a06', outlineWidth: 4.5 },
  numberOnPaper: { ...SERIF, size: 26, colour: INK },
  // Buttons: gold ones carry brown letters with a pale outline, coloured ones cream letters with a dark one.
  buttonGold: { ...SERIF, size: 27, colour: '#4a1f0a', outline: '#ffe9ad', outlineWidth: 1.5, letterSpacing: 3 },
  buttonGoldBig: { ...SERIF, size: 36, colour: '#4a1f0a', outline: '#ffe9ad', outlineWidth: 2, letterSpacing: 6 },
  buttonRed: { ...SERIF, size: 27, colour: '#fff1cf', outline: '#4a0906', outlineWidth: 2, letterSpacing: 3 },
  buttonJade: { ...SERIF, size: 27, colour: '#fff4d8', outline: '#0b2f28', outlineWidth: 2, letterSpacing: 3 },
  buttonOff: { ...SERIF, size: 27, colour: '#e9e4d8', outline: '#3c3830', outlineWidth: 2, letterSpacing: 3 },
  tabOn: { ...SERIF, size: 25, colour: '#fff1cf', outline: '#4a0906', outlineWidth: 2 },
  tabOff: { ...SERIF, size: 25, colour: '#6b4a30' },
  tabGold: { ...SERIF, size: 25, colour: '#7a2c12' },
} satisfies Record<string, Style>;
