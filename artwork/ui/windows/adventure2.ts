/*
 * Draws what the tomb's games and riddles need: stakes, hands, prompts, marks and plates in one
 * sheet, and the large meeting pictures in files of their own. Stakes and hands are generated from
 * lists, and their place in the list becomes part of the picture's name. Reordering a list
 * therefore changes which drawing a name shows.
 */
import { hand, type Hand } from '../../icons/hands';
import { beggar, closedGate, darkWheel, MEETING, merchant, riddleKeeper, wanderer } from '../../scene/tombMeetings';
import { centred, COLOUR, fixed, linear, MOTIFS, notched, type Picture, piece, place, stretching, text } from '../drawing';

const SMALL = 44;
/** What can be staked, from little to much. */
const STAKES = [
  MOTIFS.coin(),
  place(-16, 14, MOTIFS.coin(), { scale: 0.7 }) +
    place(18, 16, MOTIFS.coin(), { scale: 0.7 }) +
    place(0, -14, MOTIFS.coin(), { scale: 0.7 }),
  MOTIFS.ingot(5),
  place(-20, 18, MOTIFS.ingot(5), { scale: 0.62 }) +
    place(22, 18, MOTIFS.ingot(5), { scale: 0.62 }) +
    place(0, -12, MOTIFS.ingot(5), { scale: 0.74 }),
];

/**
 * Each stake gives two pictures, the second one larger for the chosen state. The first stake
 * becomes `dh_icon_01` and `dh_icon_02`, the fourth `dh_icon_07` and `dh_icon_08`.
 */
const stakes = STAKES.flatMap((drawing, i) =>
  [0.35, 0.41].map((scale, chosen) => centred(`dh_icon_0${i * 2 + 1 + chosen}`, SMALL, SMALL, place(0, 0, drawing, { scale }))),
);

const HANDS: Hand[] = ['stone', 'scissors', 'cloth'];
/**
 * Two pictures for each hand: `cq01` is small and faint, `cq1` larger and at full strength. The 0
 * in the name is all that tells them apart.
 */
const hands = HANDS.flatMap((shape, i): Picture[] => [
  centred(`dh_icon_cq0${i + 1}`, 72, 58, `<g opacity=".7">${place(0, 0, hand(shape), { scale: 0.69 })}</g>`),
  centred(`dh_icon_cq${i + 1}`, 90, 72, place(1, 1, hand(shape), { scale: 0.86 })),
]);

/**
 * Three letters of 32 with their spacing take about 105 of the 116, so a longer prompt needs a
 * wider picture.
 */
const prompt = (name: string, words: string) =>
  fixed(
    name,
    116,
    38,
    text(58, 31, words, {
      face: 'brush',
      size: 32,
      anchor: 'middle',
      colour: '#b32a1e',
      outline: '#fff1cc',
      outlineWidth: 5,
      letterSpacing: 3,
    }),
  );

/**
 * `stroke` is path data around 0,0, the middle of the disc, and its round ends must stay inside
 * the ring of radius 16.
 */
const mark = (name: string, colours: [string, string], stroke: string) =>
  centred(
    name,
    40,
    40,
    `<circle r="19" fill="${linear(colours)}" stroke="${COLOUR.ink}" stroke-width="3"/><circle r="16" fill="none" stroke="#fff1cc" stroke-width="1.4" opacity=".8"/>` +
      `<path d="${stroke}" fill="none" stroke="#fff8e2" stroke-width="5.4" stroke-linecap="round" stroke-linejoin="round"/>`,
  );

/**
 * The notch ends 11 from the edge, within the margin of 18, so only the plain middle of 28
 * stretches and the corners keep their shape.
 */
const plate = (name: string, colours: string[], line: string) =>
  stretching(
    name,
    64,
    64,
    18,
    piece(notched(60, 60, 9, 2, 2), { fill: linear(colours), inline: line, inlineWidth: 2, rim: 3.2 }),
  );

/** Games of chance in the tomb, and the marks of its riddles. */
export const sheet: Picture[] = [
  ...stakes,
  ...hands,
  prompt('dh_art_qcz', '请下注'),
  prompt('dh_art_qcq', '请出拳'),
  mark('sys_icon_xzx', ['#e0503a', '#8a1a12'], 'M-7,-7L7,7M7,-7L-7,7'),
  mark('sys_icon_xztb', ['#6cc878', '#1f6a3a'], 'M-9,1L-2,8L10,-7'),
  plate('dh_bg_zpdj1', ['#ffcf6a', '#e07a22@.55', '#8a2a12'], '#fff0b4'),
  plate('dh_bg_zpdj2', ['#3a5450', '#22363a@.6', '#121e22'], '#6a8a82'),
];

/**
 * Sets both the picture's size and the wheel drawn in it, so that the two can't drift apart.
 */
const WHEEL = 720;

export const singles: Picture[] = [
  fixed('adventure/dh_bg_dt.png', MEETING.width, MEETING.height, riddleKeeper()),
  fixed('adventure/dh_bg_dh1.png', MEETING.width, MEETING.height, wanderer()),
  fixed('adventure/dh_bg_qg.png', MEETING.width, MEETING.height, beggar()),
  fixed('adventure/dh_bg_sm.png', MEETING.width, MEETING.height, closedGate()),
  fixed('adventure/dl_bg_1.png', 660, MEETING.height, merchant()),
  fixed('adventure/dh_bg_zp.png', WHEEL, WHEEL, darkWheel(WHEEL)),
];
