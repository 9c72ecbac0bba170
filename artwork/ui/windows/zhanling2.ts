import { fixed, linear, type Picture, text } from '../drawing';

/** Golden brush letters, small enough to stand over a list. */
const heading = (name: string, words: string): Picture =>
  fixed(
    name,
    212,
    60,
    text(108, 45, words, {
      face: 'brush',
      size: 46,
      anchor: 'middle',
      colour: linear(['#fffbe6', '#ffd98a']),
      outline: '#3a0a07',
      outlineWidth: 7,
      letterSpacing: 3,
    }),
  );

/** The names of the passes, over their pages. */
export const sheet: Picture[] = [
  heading('zl_title_h', '五虎战令'),
  heading('xr_title_h', '祥瑞战令'),
  heading('ql_title_h', '青龙战令'),
];
