import { centred, COLOUR, fixed, lifted, linear, type Picture, piece, radial, rounded, text } from '../drawing';

const BUBBLE_WIDTH = 84;

/** A speech bubble whose point keeps its shape; `side` is where the speaker is. */
function speech(name: string, side: 'left' | 'right', fill: string, line: string): Picture {
  const bubble = piece('M22,3H70A9,9 0 0 1 79,12V52A9,9 0 0 1 70,61H22A9,9 0 0 1 13,52V34L3,24L13,20V12A9,9 0 0 1 22,3Z', {
    fill, inline: line, inlineWidth: 1.6, rim: 2.6,
  });
  return {
    name, width: BUBBLE_WIDTH, height: 68, grid: side === 'left' ? [30, 40, 34, 8] : [20, 40, 34, 8],
    body: lifted(side === 'left' ? bubble : `<g transform="translate(${BUBBLE_WIDTH},0) scale(-1,1)">${bubble}</g>`),
  };
}

const smile = centred('chat_face', 56, 56,
  lifted(`<circle r="22" fill="${radial(['#fff6c8', '#ffcf5a@.6', '#d88a24'], 0.42, 0.36, 0.7)}" stroke="${COLOUR.ink}" `
    + 'stroke-width="3.2"/>')
  + '<path d="M-13,-5C-11,-9 -6,-9 -4,-5M4,-5C6,-9 11,-9 13,-5M-12,4C-7,14 7,14 12,4" fill="none" stroke="#4a1f0a" '
  + 'stroke-width="3" stroke-linecap="round"/>');

const channel = (name: string, words: string, colour: string) => fixed(name, 60, 32,
  piece(rounded(56, 28, 6, 2, 2), { colour, inlineWidth: 1, rim: 2 })
  + text(30, 23, words, { size: 19, anchor: 'middle', colour: '#fff6dc' }));

export const sheet: Picture[] = [
  speech('chat_bubble', 'left', linear(['#fffaf0', '#f1dfb6']), '#fffdf6'),
  speech('chat_bubble_own', 'right', linear(['#dff2e0', '#a9d3b8']), '#f2fff4'),
  smile,
  channel('lt_bg_xitong', '系统', '#c23a28'),
  channel('lt_bg_juntuan', '军团', '#2f8a4e'),
  channel('chat_world', '世界', '#2f8a76'),
  channel('chat_province', '同省', '#2f62a8'),
  channel('chat_private', '私聊', '#a24fe0'),
];
