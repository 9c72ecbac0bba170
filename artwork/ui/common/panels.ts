/*
 * Draws the grounds that windows are built on: panels, rows, edge bars, repeating tiles and thin
 * dividing lines. Sizes and margins are set at the top, builders put a face into them, and
 * `panels` collects the results when the module loads. `bar` and `seamlessFibres` can stand below
 * the list because they are function declarations, but the constants they read must stay above it.
 * What crosses the middle of a picture gets stretched, so corners and ornaments have to keep
 * within the margins.
 */
import { COLOUR } from '../../kit/colours';
import type { Picture } from '../../kit/sheet';
import { linear, pattern, piece } from '../../kit/svg';
import { EDGE, faceHeight, faceWidth, lifted, stretching, widening } from '../picture';
import { fibres, FILL, lacquer, notched, paper } from '../shapes';

/**
 * Leaves a middle of 24 by 120 in a panel of 80 by 176.
 */
const MARGIN = 28;
const WIDTH = 80;
/** Tall, so that the fill keeps enough steps when it is stretched over a whole screen. */
const HEIGHT = 176;

const FIBRES = 200;

const { side: X, top: Y } = EDGE;
const [W, H] = [faceWidth(WIDTH), faceHeight(HEIGHT)];

/** Flat under stretching: neither grain nor soft shadow. */
const PLAIN = { shadow: false, grain: false };

const panel = (name: string, body: string) => stretching(name, WIDTH, HEIGHT, MARGIN, body);

/**
 * Follows the face at an even distance: the inset is taken from both sides of the size and added
 * once to the start. It is stroked without a fill, so it can be laid over a finished panel.
 */
const hairline = (colour: string, inset: number, radius: number, height = H) =>
  `<path d="${notched(W - inset * 2, height - inset * 2, radius, X + inset, Y + inset)}" fill="none" stroke="${colour}" ` +
  `stroke-width="1.2" opacity=".55"/>`;

function row(name: string, fill: string, line: string, extra = ''): Picture {
  // With margins of 24 the middle 48 of the height is stretched. The red band passed as `extra`
  // crosses that part, and so grows longer with the row.
  const height = 96;
  const face = piece(notched(W, faceHeight(height), 11, X, Y), { fill, inline: line, inlineWidth: 2, rim: 3.2, inside: extra });
  return stretching(name, WIDTH, height, 24, lifted(face));
}

/** The red band that marks a row the player should look at. */
const band = `<path d="M${X + 6},${Y + 12}H${X + 15}V${Y + 76}H${X + 6}Z" fill="${COLOUR.cinnabar}"/>`;

export const panels: Picture[] = [
  panel('panel_paper', lifted(paper(X, Y, W, H, PLAIN))),
  panel('panel_lacquer', lifted(lacquer(X, Y, W, H, PLAIN))),
  panel(
    'panel_tip',
    lifted(`<g opacity=".94">${lacquer(X, Y, W, H, { ...PLAIN, hairline: false })}</g>`) + hairline(COLOUR.gold, 8, 11),
  ),
  stretching(
    'panel_inset',
    64,
    96,
    20,
    piece(notched(62, 94, 10, 1, 1), {
      fill: linear(['#e3cd99', '#ecdbb0']),
      inline: '#cfae70',
      inlineWidth: 1.4,
      rim: 1.4,
      rimColour: '#a8803f',
    }),
  ),
  stretching(
    'panel_dark',
    64,
    96,
    20,
    piece(notched(62, 94, 10, 1, 1), {
      fill: linear(['#150a07', '#2a130d']),
      inline: '#7a5224',
      inlineWidth: 1.4,
      rim: 2,
      rimColour: COLOUR.ink,
    }),
  ),
  row('row_paper', linear(['#fffaf0', '#f3e2bc']), '#c2924a'),
  row('row_paper_on', linear(['#fff3c8', '#f6d78c']), '#e08a2e', band),
  row('row_paper_off', linear(['#dfd4bd', '#c9bb9c']), '#a8987a'),
  row('row_lacquer', FILL.lacquer, '#a8752f'),

  bar('header_bar', 84, 'lower'),
  bar('footer_bar', 118, 'upper'),
  // Layers of their own over lacquer and paper, repeated: their lines must not stretch.
  stretching(
    'tile_cloud',
    48,
    36,
    4,
    `<path d="M0,0H48V36H0Z" ` + `fill="${pattern('cloud', { colour: '#d88a4a', width: 1.4, opacity: 0.13, scale: 1.5 })}"/>`,
  ),
  stretching(
    'tile_fibres',
    FIBRES,
    FIBRES,
    4,
    `<path d="${seamlessFibres()}" fill="none" stroke="#a8803f" stroke-width="1" ` + `opacity=".24"/>`,
  ),
  widening('line_gold', 96, 6, 40, `<path d="M0,3L40,1.6H56L96,3L56,4.4H40Z" fill="${COLOUR.gold}"/>`),
  widening('line_paper', 96, 6, 40, `<path d="M0,3L40,2H56L96,3L56,4H40Z" fill="#b98a4a" opacity=".8"/>`),
  {
    name: 'line_upright',
    width: 4,
    height: 48,
    grid: [0, 20, 4, 8],
    body: `<path d="M2,0L3,20V28L2,48L1,28V20Z" fill="${COLOUR.gold}" opacity=".7"/>`,
  },
];

/** Fibres of paper that run on from one tile into the next. */
function seamlessFibres(): string {
  // The split looks ahead to each M without consuming it, so a strand keeps its own starting
  // command.
  const strands = fibres(0, 0, FIBRES, FIBRES).split(/(?=M)/);
  // Draws the strands nine times, in place and shifted by one tile to each side and corner. A
  // strand starting at 190,50 that runs out on the right is drawn again from -10,50, and its end
  // comes in on the left, just where the next tile needs it. Only the starting point is rewritten,
  // so the commands after it must be relative for the whole strand to move.
  return [-FIBRES, 0, FIBRES]
    .flatMap((dx) =>
      [-FIBRES, 0, FIBRES].map((dy) =>
        strands
          .map((strand) => strand.replace(/^M([\d.-]+),([\d.-]+)/, (_, x, y) => `M${Number(x) + dx},${Number(y) + dy}`))
          .join(''),
      ),
    )
    .join('');
}

/** A bar along a whole screen edge: lacquer with a gold line where the screen goes on. */
function bar(name: string, height: number, edge: 'lower' | 'upper'): Picture {
  const face = height - 10;
  const fill = edge === 'lower' ? linear(['#5a2418', '#2b110c@.6', '#1c0c08']) : linear(['#552318', '#2b110c@.35', '#170906']);
  // For the header of 84 the gold line lies at 72, for the footer of 118 at 12: in both cases 12
  // from the edge that faces the screen. The ink under it is 8 wide and leaves 8 beyond it for the
  // shadow.
  const line = edge === 'lower' ? face - 2 : height - face + 2;
  const inner = edge === 'lower' ? line - 9 : line + 9;
  // The ground runs 20 past the picture on the three sides without a line, so its own edges stay
  // out of sight and bars continue without a seam.
  const ground = edge === 'lower' ? `M-20,-20H68V${line}H-20Z` : `M-20,${line}H68V${height + 20}H-20Z`;
  return widening(
    name,
    48,
    height,
    16,
    `${lifted(`<path d="${ground}" fill="${fill}"/>`)}` +
      `<path d="M-9,${line}H57" stroke="${COLOUR.ink}" stroke-width="8"/><path d="M-9,${line}H57" stroke="${COLOUR.gold}" ` +
      `stroke-width="3.6"/>` +
      `<path d="M-9,${line - 0.8}H57" stroke="#fff2c4" stroke-width="1.1"/>` +
      `<path d="M-9,${inner}H57" stroke="${COLOUR.gold}" stroke-width="1.2" opacity=".5"/>`,
  );
}
