/*
 * Draws the pictures for recruiting heroes: emblems, price strips, sashes and the points button go
 * on the sheet, while the tavern and its hostess become files of their own. Small helpers fix the
 * size and finish of each family, so that the lists only choose names, words and motifs. The
 * tavern is written in three bands, whose heights all come from TAVERN.
 */
import { HOSTESS, hostess, TAVERN, tavern, tavernFloor, tavernRoof } from '../../scene/tavern';
import { COLOUR, fixed, linear, MOTIFS, notched, type Picture, piece, place, radial, rounded, text } from '../drawing';

/** What a kind of draw is about. */
const emblem = (kind: string, drawing: string) => fixed(`js_pic_${kind}`, 160, 112, drawing);

const cup = (x: number, y: number, scale: number, dye?: string) => place(x, y, MOTIFS.wineCup(3, dye), { scale });

/** The ground of a price, and the light of a draw that has none. */
const strip = (name: string, fill: string, line: string) =>
  fixed(name, 168, 38, piece(rounded(164, 34, 17, 2, 2), { fill, inline: line, inlineWidth: 1, rim: 2 }));

/**
 * The words stand on a baseline 0.37 of their size below the middle, which brings the letters
 * themselves to the middle: size 17 gives 20 + 6.29 = 26.29. The plate leaves 3 free on every
 * side, so the width may be chosen to suit the words.
 */
const sash = (name: string, width: number, words: string, size: number) =>
  fixed(
    name,
    width,
    40,
    piece(notched(width - 6, 34, 8, 3, 3), {
      fill: linear(['#ff7a4a', '#c8281c@.5', '#8a120e']),
      inline: COLOUR.goldLight,
      inlineWidth: 1.6,
      rim: 2.8,
    }) +
      text(width / 2, 20 + size * 0.37, words, {
        size,
        anchor: 'middle',
        colour: '#fff6d8',
        outline: '#4a0906',
        outlineWidth: 4,
      }),
  );

/**
 * pointsButton is declared further down and can still be called here, because function
 * declarations are hoisted. As a const arrow function it would throw while the module loads.
 */
export const sheet: Picture[] = [
  emblem('war', cup(62, 60, 0.9) + place(114, 56, MOTIFS.tablet(3, '#2f6a8a', '募'), { scale: 0.66 })),
  emblem(
    'friend',
    place(80, 46, MOTIFS.knot(3, '#d8402f'), { scale: 0.7 }) + cup(42, 70, 0.6, '#c8862a') + cup(120, 70, 0.6, '#c8862a'),
  ),
  emblem('famous', place(80, 60, MOTIFS.token(5, '#8d1d16', '将'), { scale: 1 })),
  strip('js_bg_price', linear(['#1c0c09', '#32140e']), '#8d5b1f'),
  strip('js_bg_free', linear(['#3f9a4e', '#1f5f2c']), '#b5f09a'),
  sash('js_art_sheng', 68, '省200', 17),
  sash('js_art_bide', 180, '首次十连必得五星', 18),
  fixed('js_btn_jifen', 112, 112, pointsButton()),
];

/** A sealed jar that many draws have filled. */
export function pointsButton(): string {
  // The gold ring has the radius of the ink ring and is narrower, 3 against 7, so 2 of ink show on
  // both sides of it. The words come last: they stand on 104, below the disc's edge at 96, and
  // their dark outline parts them from the rings they cross.
  return (
    `<circle cx="56" cy="50" r="46" fill="${radial(['#8a3524', '#3a160f', '#1c0b07'], 0.5, 0.4, 0.65)}" stroke="${COLOUR.ink}" stroke-width="7"/>` +
    `<circle cx="56" cy="50" r="46" fill="none" stroke="${COLOUR.gold}" stroke-width="3"/>` +
    place(56, 46, MOTIFS.wineJar(5, '#c8861e', '宝'), { scale: 0.78 }) +
    text(56, 104, '积分招募', { size: 23, anchor: 'middle', colour: '#fff3d0', outline: '#2a0f08', outlineWidth: 6 })
  );
}

/** Callers show the middle at 1.25 of its size, and what goes on above and below it as it is. */
const SHRUNK = 0.8;
/**
 * Moves the drawing up until the wanted band starts at the top of the picture. The shift is in the
 * picture's units and so needs the scale too: from 100 at a scale of 0.8 moves it by 80.
 */
const cut = (name: string, drawing: string, from: number, height: number, scale = 1) =>
  fixed(`recruit/${name}.jpg`, TAVERN.width * scale, height * scale, place(0, -from * scale, drawing, { scale }));

/**
 * The roof takes the first TAVERN.edge of the height, the hall the middle, and the floor the last
 * TAVERN.edge. Only the hall is shrunk, so the bands meet again once it is enlarged.
 */
export const singles: Picture[] = [
  cut('js_pic_bg1', tavern(), TAVERN.edge, TAVERN.height - TAVERN.edge * 2, SHRUNK),
  cut('js_pic_bg1_shang', tavernRoof(), 0, TAVERN.edge),
  cut('js_pic_bg1_xia', tavernFloor(), TAVERN.height - TAVERN.edge, TAVERN.edge),
  fixed('recruit/js_pic_bg2.png', HOSTESS.width, HOSTESS.height, hostess()),
];
