import { COLOUR, linear, type Picture, piece, widening } from '../drawing';

/** The front edge of a shelf, without an end of its own. */
export const shelfBoard = (name: string, colours: string[], line: string = COLOUR.gold): Picture =>
  widening(
    name,
    64,
    42,
    16,
    piece('M-20,2H84V38H-20Z', { fill: linear(colours), inline: line, inlineWidth: 1.8, rim: 3.4 }) +
      `<path d="M-20,9H84" stroke="#fff" stroke-width="1.4" stroke-opacity=".22"/>`,
  );

export const sheet: Picture[] = [shelfBoard('shop_board', ['#8a5230', '#5c2f1a@.4', '#34180f'])];
