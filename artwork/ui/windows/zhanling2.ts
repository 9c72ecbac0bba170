import { centred, COLOUR, lifted, linear, notched, type Picture, piece, text } from '../drawing';

const LETTERS = [
  [-14, -2],
  [14, -2],
  [-14, 26],
  [14, 26],
];

/** The name of a pass, pressed in cinnabar. */
const seal = (name: string, words: string): Picture =>
  centred(
    name,
    72,
    72,
    lifted(
      piece(notched(66, 66, 6, -33, -33), {
        fill: linear(['#d8402c', '#9a2016']),
        inline: COLOUR.goldLight,
        inlineWidth: 1.6,
        rim: 3,
      }),
    ) +
      LETTERS.map(([x, y], i) => text(x, y, words[i], { face: 'brush', size: 30, anchor: 'middle', colour: '#fff1cc' })).join(''),
  );

/** The passes' seals, over their pages and in the corner of others. */
export const sheet: Picture[] = [seal('zl_title_h', '五虎战令'), seal('xr_title_h', '祥瑞战令'), seal('ql_title_h', '青龙战令')];
