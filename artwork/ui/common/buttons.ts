/*
 * Draws the faces of buttons, the signs on them and the round grounds for icons. Faces that take
 * letters are made with widening and gathered in buttons; those with a sign of their own have one
 * size and go into signButtons. A face at rest is lifted, while a pressed one moves down by 3 and
 * is not, so that it looks pushed in. Both lists are built while the module loads.
 */
import { COLOUR } from '../../kit/colours';
import type { Picture } from '../../kit/sheet';
import { linear, piece, place, radial } from '../../kit/svg';
import { centred, EDGE, faceHeight, faceWidth, fixed, lifted, widening } from '../picture';
import { addButton, button, type ButtonKind, buttonFill, notched } from '../shapes';

/**
 * Where a face begins inside its picture. paperButton and lacquerButton write out their face sizes
 * as 8 less than the picture each way, such as 56 by 44 in 64 by 52, so these numbers have to
 * follow if EDGE changes.
 */
const { side: X, top: Y } = EDGE;

/** The sizes that buttons come in: name suffix, height, width as drawn, what of it doesn't stretch at each end. */
const SIZES = [
  ['', 72, 72, 30],
  ['_big', 92, 80, 34],
  ['_small', 52, 56, 20],
] as const;

/**
 * Makes the three sizes of one kind, each followed by its pressed picture: six for 'gold', with
 * names from btn_gold to btn_gold_small_down.
 */
function letterButtons(kind: ButtonKind): Picture[] {
  return SIZES.flatMap(([suffix, height, width, end]) => {
    // Both states share one picture size, so swapping them moves nothing around the button. Jewels
    // need a height above 60: the sizes of 72 and 92 have them, the one of 52 doesn't.
    const face = (pressed: boolean) =>
      button(X, Y + (pressed ? 3 : 0), faceWidth(width), faceHeight(height), kind, {
        shadow: false,
        pressed,
        jewels: height > 60,
      });
    const rest = widening(`btn_${kind}${suffix}`, width, height, end, lifted(face(false)));
    // A button that is off can't be pressed, so it has no picture ending in _down and gives three
    // in all.
    return kind === 'off' ? [rest] : [rest, widening(`btn_${kind}${suffix}_down`, width, height, end, face(true))];
  });
}

/** Quiet buttons on paper: sorting, filters. */
const paperButton = (pressed: boolean) =>
  widening(
    `btn_paper_small${pressed ? '_down' : ''}`,
    64,
    52,
    20,
    (pressed ? (drawing: string) => drawing : lifted)(
      piece(notched(56, 44, 8, X, Y + (pressed ? 3 : 0)), {
        fill: pressed ? linear(['#e6d2a4', '#d3b87e']) : linear(['#fff8e4', '#ead3a2']),
        inline: '#fffdf2',
        inlineWidth: 1.4,
        rim: 2.8,
      }),
    ),
  );

/** A sign in a button: a dark line with a light one on it. */
const sign = (lines: string, light: string, dark: string, width = 5) =>
  [
    [dark, width + 4.4],
    [light, width],
  ]
    .map(
      ([colour, stroke]) =>
        `<path d="${lines}" fill="none" stroke="${colour}" stroke-width="${stroke}" stroke-linecap="round" ` +
        `stroke-linejoin="round"/>`,
    )
    .join('');

function square(name: string, width: number, height: number, kind: ButtonKind, drawing: string): Picture {
  const face = piece(notched(faceWidth(width), faceHeight(height), 9, X, Y), {
    fill: buttonFill(kind),
    inline: kind === 'gold' ? '#fff6d6' : '#ffcaa0',
    inlineWidth: 1.8,
    rim: 3.2,
  });
  // The sign is drawn round its own origin and set at half the height of the face, not of the
  // picture, so it stays in the middle of what is seen as the button.
  return fixed(name, width, height, lifted(face) + place(width / 2, Y + faceHeight(height) / 2, drawing));
}

/**
 * Light before dark: it is spread into sign, which takes its colours in that order.
 */
const RED_SIGN = ['#fff1cf', '#4a0906'] as const;
const goldSign = (lines: string) => `<path d="${lines}" fill="none" stroke="#4a2408" stroke-width="6.4" stroke-linecap="round"/>`;

/** A chevron that leads to the next page or shows more. */
const chevron = (name: string, turn: number): Picture => {
  // Points right when not turned, with its tip at 13,0. Turns go clockwise, so 90 points down and
  // -90 up.
  const arrow = 'M-9,-22L13,0L-9,22L-15,15L-2,0L-15,-15Z';
  return centred(
    name,
    56,
    56,
    place(
      0,
      -2,
      lifted(piece(arrow, { fill: linear(['#fff4c4', '#f2bd55@.45', '#a9661c']), inline: '#fff3c8', inlineWidth: 1.4, rim: 3 })),
      { rotate: turn },
    ),
  );
};

/** The round lacquer ground under the icons along the town's edges. */
const medal = (name: string, width: number, fill: string, line: string = COLOUR.gold): Picture => {
  // The 6 leave room for half of the dark stroke of 7: at a width of 82 the radius is 35 and the
  // ring ends at 38.5 of 41. The coloured ring of 3 on top leaves 2 of dark on either side.
  const radius = width / 2 - 6;
  return centred(
    name,
    width,
    width + 2,
    place(
      0,
      -2,
      lifted(
        `<circle r="${radius}" fill="${fill}" stroke="#160906" stroke-width="7"/><circle r="${radius}" fill="none" ` +
          `stroke="${line}" ` +
          `stroke-width="3"/>`,
      ) + `<circle r="${radius - 5}" fill="none" stroke="${line}" stroke-width="1" opacity=".45"/>`,
    ),
  );
};

/** The faces that take letters, in every width. */
export const buttons: Picture[] = [
  ...(['gold', 'red', 'jade', 'off'] as const).flatMap(letterButtons),
  paperButton(false),
  paperButton(true),
  lacquerButton('btn_lacquer', linear(['#5c261a', '#2a110c']), COLOUR.gold),
  lacquerButton('btn_lacquer_on', linear(['#e0503a', '#a8281c@.5', '#6e1510']), COLOUR.goldLight),
];

/** Buttons with a sign of their own, and the round grounds that take an icon. */
export const signButtons: Picture[] = [
  square('btn_back', 80, 60, 'red', sign('M6,-12L-12,0L6,12M-10,0H16', ...RED_SIGN)),
  square('btn_close', 60, 60, 'red', sign('M-10,-10L10,10M10,-10L-10,10', ...RED_SIGN)),
  square('btn_plus', 72, 72, 'gold', goldSign('M-12,0H12M0,-12V12')),
  square('btn_minus', 72, 72, 'gold', goldSign('M-12,0H12')),
  centred('btn_add_small', 30, 30, addButton(0, 0, 1.05)),
  helpButton(),
  chevron('arrow_right', 0),
  chevron('arrow_left', 180),
  chevron('arrow_down', 90),
  chevron('arrow_up', -90),
  fixed('arrow_sort', 20, 14, '<path d="M2,2H18L10,12Z" fill="#a8281c"/>'),
  medal('medal', 82, radial(['#8a3524', '#3a160f', '#1c0b07'], 0.5, 0.4, 0.65)),
  medal('medal_jade', 100, linear(['#7cc4ac', '#2f8a76', '#175246'])),
  medal('medal_red', 100, linear(['#f0705a', '#c43023', '#7d1410'])),
];

/**
 * It has to stay a function declaration, because buttons calls it further up while the module
 * loads; a constant would have no value yet. The same goes for helpButton and signButtons.
 */
function lacquerButton(name: string, fill: string, line: string): Picture {
  return widening(name, 64, 60, 20, lifted(piece(notched(56, 52, 9, X, Y), { fill, inline: line, inlineWidth: 1.7, rim: 2.8 })));
}

function helpButton(): Picture {
  const ground = `<circle r="17" fill="${linear(['#fff4c4', '#e8a93f', '#a9651a'])}" stroke="${COLOUR.ink}" stroke-width="3"/>`;
  // The question mark is a line and a dot, not a letter, so it needs no font. Only the ground is
  // lifted; ring and mark are laid on it afterwards.
  return centred(
    'btn_help',
    44,
    46,
    place(
      0,
      -2,
      lifted(ground) +
        '<circle r="14.6" fill="none" stroke="#fff6d6" stroke-width="1.2"/>' +
        '<path d="M-5,-4.6C-5,-11.4 5.6,-11.4 5.6,-4.4C5.6,0 .2,0 .2,4" fill="none" stroke="#4a2408" stroke-width="3.6" ' +
        'stroke-linecap="round"/>' +
        '<circle cx=".2" cy="9.2" r="2.4" fill="#4a2408"/>',
    ),
  );
}
