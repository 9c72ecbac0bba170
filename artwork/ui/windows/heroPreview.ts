/*
 * Draws the card a hero steps out of, in two ranks, and the night scene behind it. The card
 * carries a grid beside its drawing, which tells what may stretch: the corners hold the scrolls
 * and the ribbon, and a narrow middle gives way. The scene is composed at full size around one
 * point of light and then shrunk.
 */
import { letter } from '../../icons/strokes';
import { mountains } from '../../scene/mountains';
import { path } from '../../scene/path';
import { cloud } from '../../scene/sky';
import { COLOUR, type Dye, fixed, linear, notched, pattern, type Picture, piece, place, QUALITY, radial } from '../drawing';

/**
 * Side and end are the parts kept at their size. They leave a middle of 176 - 168 = 8 by 240 - 232
 * = 8 to stretch.
 */
const CARD = { width: 176, height: 240, side: 84, end: 116 };

/** A scroll of gold in the upper left corner. */
const SCROLL = 'M22,66C20,44 24,30 36,24C48,18 62,20 66,22M34,58C30,42 36,36 44,38C51,40 48,49 42,47M58,34C42,30 36,36 38,44';

/** The card that a hero steps out of: silk, framed in the colour of its rank; the corners keep their size. */
function card(name: string, { light, base, deep }: Dye, rank: string): Picture {
  const { width, height, side, end } = CARD;
  // A larger inset gives a smaller notch, so that the nested lines follow each other: at 10 the
  // outline is 156 by 216 with a corner of about 12.7. The extra 4 off the height keeps the frame
  // clear of the card's lower edge.
  const frame = (inset: number, look: string) =>
    `<path d="${notched(width - inset * 2, height - inset * 2 - 4, 16 - inset / 3, inset, inset)}" fill="none" ${look}/>`;
  const scroll = `<path d="${SCROLL}" fill="none" stroke="${COLOUR.goldDeep}" stroke-width="2.4" stroke-linecap="round"/>`;
  // One scroll is mirrored into the two lower corners. The upper right one stays empty for the
  // ribbon.
  const corners =
    place(0, 0, scroll) +
    place(0, height - 4, scroll, { scale: 1, scaleY: -1 }) +
    place(width, height - 4, scroll, { scale: -1, scaleY: -1 });
  const middle = width - 52;
  // The ribbon spans 99 to 149 across and ends at 110, inside the fixed corner that begins at 92
  // and reaches down to 116; a longer one would be stretched with the card. Letters sit at 43 and
  // 78, so there is room for two: a third at 113 would fall off the end.
  const ribbon =
    piece(`M${middle - 25},12H${middle + 25}V110L${middle},98L${middle - 25},110Z`, {
      fill: linear([light, base, deep]),
      inline: COLOUR.goldLight,
      inlineWidth: 1.6,
      rim: 2.6,
    }) + [...rank].map((word, i) => letter(middle, 43 + i * 35, word, 35, '#fff3cf', COLOUR.ink)).join('');
  // The frames follow the ribbon, so its top edge at 12 disappears under the broad one.
  return {
    ...fixed(
      name,
      width,
      height,
      piece(notched(width - 8, height - 12, 14, 4, 4), {
        fill: linear(['#fff6dc', '#f6e3b4@.6', '#e3bd7c']),
        inlineWidth: 0,
        rim: 4,
      }) +
        corners +
        ribbon +
        frame(10, `stroke="${linear([light, base, deep, base])}" stroke-width="9"`) +
        frame(5.6, `stroke="${COLOUR.goldLight}" stroke-width="1.8"`) +
        frame(15.4, `stroke="${COLOUR.gold}" stroke-width="2.2"`) +
        frame(17.4, `stroke="${COLOUR.ink}" stroke-width="1.4"`),
    ),
    grid: [side, end, width - side * 2, height - end * 2],
  };
}

export const sheet: Picture[] = [card('js_pic_a1', QUALITY.purple, '良将'), card('js_pic_a2', QUALITY.orange, '神将')];

/** Night, and light that breaks out from behind the card. The window shows it at 1.25 of its size. */
const SCENE = { width: 720, height: 1280 };
const SHRUNK = 0.8;
/**
 * Beams and glow both start here; the glow needs it as a share of the height, 470 / 1280 or about
 * .37.
 */
const LIGHT = { x: 360, y: 470 };

function scene(): string {
  const whole = (fill: string) => `<rect width="${SCENE.width}" height="${SCENE.height}" fill="${fill}"/>`;
  const count = 18;
  // Each of the 18 beams is a wedge from the origin, 20 degrees after the last. Turns of -0.2 and
  // 0.2 make it 8 degrees wide, with 12 dark between neighbours. The length of 1100 carries it
  // past the farthest corner, about 886 from the light.
  const beams = Array.from({ length: count }, (_, i) => {
    const corner = (turn: number) => {
      const angle = ((i + turn) / count) * Math.PI * 2;
      return path`${Math.cos(angle) * 1100},${Math.sin(angle) * 1100}`;
    };
    return `M0,0L${corner(-0.2)}L${corner(0.2)}Z`;
  }).join('');
  // The last layer darkens the scene from 820 down to the bottom, over hills and clouds alike, so
  // it has to stay last.
  return (
    whole(linear(['#3a1012', '#6a2018@.36', '#3c130f@.66', '#160806'])) +
    whole(pattern('cloud', { colour: '#ffb46a', width: 1.3, opacity: 0.06, scale: 1.7 })) +
    place(LIGHT.x, LIGHT.y, `<path d="${beams}" fill="#ffc25a" opacity=".16"/>`) +
    whole(radial(['#ffd27a@0@.75', '#ff9a3a@.5@.25', '#ff9a3a@1@0'], 0.5, LIGHT.y / SCENE.height, 0.62)) +
    `<g opacity=".5">${mountains(360, 1010, 980, 230, 12, { colours: ['#6a2a1c', '#7a3a20'], mist: '#2a0e0a' })}</g>` +
    `<g opacity=".55">${cloud(90, 880, { scale: 1.5, colour: '#a8552a' })}${cloud(650, 850, { scale: 1.5, colour: '#a8552a', mirrored: true })}</g>` +
    `<rect y="820" width="${SCENE.width}" height="460" fill="${linear(['#160806@0@0', '#160806@.4@.75', '#160806'])}"/>`
  );
}

export const singles: Picture[] = [
  fixed('hero/js_pic_5x.jpg', SCENE.width * SHRUNK, SCENE.height * SHRUNK, place(0, 0, scene(), { scale: SHRUNK })),
];
