import type { Picture } from '../kit/sheet';
import { piece, text } from '../kit/svg';
import { fixed, lifted } from './picture';
import { FILL, notched } from './shapes';

/** Large golden brush letters without a ground: what has just been reached. */
export function title(name: string, words: string): Picture {
  const width = [...words].length * 66 + 40;
  return fixed(
    name,
    width,
    90,
    text(width / 2 + 3, 66, words, {
      face: 'brush',
      size: 62,
      anchor: 'middle',
      colour: FILL.goldLetters,
      outline: '#5a1208',
      outlineWidth: 9,
      letterSpacing: 6,
    }),
  );
}

/** A small plate with words on it. */
export function lettered(name: string, words: string, fill: string, line: string): Picture {
  const width = [...words].length * 24 + 52;
  return fixed(
    name,
    width,
    52,
    lifted(piece(notched(width - 8, 44, 8, 4, 2), { fill, inline: line, inlineWidth: 1.6, rim: 2.8 })) +
      text(width / 2, 32, words, { size: 22, anchor: 'middle', colour: '#fff3cf', outline: '#1a0805', outlineWidth: 4 }),
  );
}

/** The caption of a tab that is a picture: on lacquer, and on the chosen tab's paper. */
export const tabCaption = (name: string, words: string): Picture[] =>
  [
    [name, '#f6e2b8'],
    [`${name}2`, '#3b2417'],
  ].map(([picture, colour]) =>
    fixed(picture, 76, 40, text(39, 30, words, { size: 28, anchor: 'middle', colour, letterSpacing: 3 })),
  );
