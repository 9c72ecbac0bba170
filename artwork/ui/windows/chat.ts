import { centred, COLOUR, fixed, lifted, linear, notched, type Picture, piece, radial, rounded, text } from '../drawing';

const smile = centred(
  'chat_face',
  56,
  56,
  lifted(
    `<circle r="22" fill="${radial(['#fff6c8', '#ffcf5a@.6', '#d88a24'], 0.42, 0.36, 0.7)}" stroke="${COLOUR.ink}" ` +
      'stroke-width="3.2"/>',
  ) +
    '<path d="M-13,-5C-11,-9 -6,-9 -4,-5M4,-5C6,-9 11,-9 13,-5M-12,4C-7,14 7,14 12,4" fill="none" stroke="#4a1f0a" ' +
    'stroke-width="3" stroke-linecap="round"/>',
);

/** The ground of a channel's name. */
const tag = (name: string, colour: string, words = '') =>
  fixed(
    name,
    60,
    32,
    piece(rounded(56, 28, 6, 2, 2), { colour, inlineWidth: 1, rim: 2 }) +
      (words && text(30, 23, words, { size: 19, anchor: 'middle', colour: '#fff6dc' })),
  );

/** What the server says lies on lacquer, as it does where it runs over the screen: its colours are made for that. */
const notice: Picture = {
  name: 'chat_notice',
  width: 48,
  height: 48,
  grid: [16, 16, 16, 16],
  body: piece(notched(46, 46, 8, 1, 1), { fill: linear(['#4a2119', '#2f140f']), inline: '#a8752f', inlineWidth: 1.2, rim: 2 }),
};

export const sheet: Picture[] = [
  smile,
  notice,
  tag('lt_bg_xitong', '#c23a28', '系统'),
  tag('lt_bg_juntuan', '#2f8a4e', '军团'),
  tag('shijie', '#2f8a76'),
  tag('juntuan', '#2f8a4e'),
  tag('siliao', '#a24fe0'),
  tag('duiwu', '#2f62a8'),
  tag('cuangwen', '#c23a28'),
];
