/*
 * Draws three warships of growing size, the river they sail on and the plate under a ship's
 * number. A tier from 0 to 2 runs through ship, which works out the hull's length and the number
 * of sails, storeys and shields from it. The sheet then shrinks each ship into a frame chosen for
 * its tier.
 */
import { river } from '../../scene/river';
import { centred, COLOUR, darker, fixed, linear, type Picture, piece, place, text } from '../drawing';
import { cut, SCENE } from '../scenery';

const SAIL_LINES = 'M-34,-84H34M-38,-66H38M-40,-48H40M-38,-30H38';

/** A mat sail on its mast, with the enemy's sign on the largest. */
const sail = (x: number, height: number, scale: number, sign = '') =>
  `<path d="M${x},-6V${-height}" stroke="${COLOUR.ink}" stroke-width="8"/><path d="M${x},-6V${-height}" stroke="#8a5a30" stroke-width="4"/>` +
  place(
    x,
    -height + 100 * scale,
    piece('M-30,-98H30C42,-66 42,-40 34,-14H-34C-42,-40 -42,-66 -30,-98Z', {
      fill: linear(['#f0dcaa', '#c89a5a']),
      inlineWidth: 1.4,
      rim: 3,
    }) +
      `<path d="${SAIL_LINES}" stroke="#9a6a34" stroke-width="2"/>` +
      (sign &&
        `<circle cy="-56" r="22" fill="#8a1a12"/>${text(0, -45, sign, { face: 'brush', size: 34, anchor: 'middle', colour: '#ffe8b8' })}`),
    { scale },
  );

const pennant = (x: number, y: number) =>
  piece(`M${x},${y}L${x + 40},${y + 8}L${x},${y + 18}Z`, { colour: '#2f62a8', inlineWidth: 1, rim: 2 });

/**
 * One shield every 22 units, both ends counted. On the smallest ship they run from -46 to 26: 72 /
 * 22 gives 3, plus 1 makes four, at -46, -24, -2 and 20.
 */
const shields = (from: number, to: number) =>
  Array.from(
    { length: Math.floor((to - from) / 22) + 1 },
    (_, i) =>
      `<circle cx="${from + i * 22}" cy="-4" r="9" fill="#2f62a8" stroke="${COLOUR.ink}" stroke-width="2.4"/><circle cx="${from + i * 22}" cy="-4" r="3" fill="#ffe6a6"/>`,
  ).join('');

const castle = (x: number, storeys: number) =>
  Array.from({ length: storeys }, (_, i) => {
    // Each storey is 7 narrower on either side and 34 higher than the one below. A roof's ridge
    // lies 40 above its storey's foot, so the next storey, drawn later, hides the top 6 units of
    // it.
    const [half, y] = [34 - i * 7, -12 - i * 34];
    return (
      piece(`M${x - half},${y}V${y - 26}H${x + half}V${y}Z`, { colour: '#8a3a20', inlineWidth: 1, rim: 2.4 }) +
      `<path d="M${x - half + 8},${y - 8}v-10h10v10ZM${x + half - 18},${y - 8}v-10h10v10Z" fill="#ffd97a"/>` +
      piece(
        `M${x - half - 12},${y - 24}Q${x - half},${y - 30} ${x - half + 6},${y - 40}H${x + half - 6}Q${x + half},${y - 30} ${x + half + 12},${y - 24}Z`,
        { fill: linear(['#3a5a7a', '#1c2c44']), inlineWidth: 1, rim: 2.4 },
      )
    );
  }).join('');

/** The waterline is at 0,30. Later ships are larger and carry more. */
function ship(tier: number): string {
  // Half the hull's length: 88, 104 and 120. Castle, shields and foam are placed from it and move
  // along when it changes.
  const half = 88 + tier * 16;
  const hull =
    `M${-half},-18C${-half + 14},2 ${-half + 26},6 ${-half + 40},6H${half - 44}C${half - 20},6 ${half - 8},-10 ${half},-30` +
    `C${half - 6},12 ${half - 26},36 ${half - 54},40H${-half + 48}C${-half + 20},36 ${-half + 2},10 ${-half},-18Z`;
  // Painted from back to front: the smaller sails, the castle, the main sail, the hull, and last
  // the shields and the foam along its foot. Main mast and pennant both rise by 14 with each tier,
  // which keeps the flag at the masthead.
  return (
    (tier > 0 ? sail(-half * 0.5, 128 + tier * 8, 0.82) : '') +
    (tier > 1 ? sail(half * 0.42, 132, 0.8) : '') +
    castle(half - 46, tier + 1) +
    sail(tier > 1 ? -8 : -14, 158 + tier * 14, 1.08 + tier * 0.06, '曹') +
    pennant(tier > 1 ? -8 : -14, -172 - tier * 14) +
    piece(hull, { fill: linear(['#a8522c', darker('#8a3a20', 0.35)]), inlineWidth: 1.8, rim: 3.4 }) +
    `<path d="M${-half + 30},20H${half - 30}M${-half + 44},30H${half - 44}" stroke="#3a160c" stroke-width="2" opacity=".6"/>` +
    shields(-half + 42, half - 62) +
    `<path d="M${-half - 6},42C${-half + 24},34 ${-half + 44},46 -34,40C-10,36 12,46 40,40C62,36 ${half - 30},46 ${half + 8},38" fill="none" ` +
    'stroke="#e6f0f0" stroke-width="4" stroke-linecap="round" opacity=".75"/>'
  );
}

/**
 * Width and height of each frame before shrinking. The hulls are 176, 208 and 240 long, so a
 * change to the sizes in ship needs one here as well.
 */
const SHIPS = [
  [212, 250],
  [248, 262],
  [284, 276],
];

/** The windows show them larger than they are drawn here. */
const SCALE = 0.64;

/**
 * A ship's origin goes to the middle of its frame, 52 units above the lower edge, which leaves
 * room for a hull that reaches 40 down. Frame, offset and drawing have to share one scale.
 */
export const sheet: Picture[] = SHIPS.map(([width, height], tier) =>
  fixed(
    `hscb_icon_tb${tier + 1}`,
    width * SCALE,
    height * SCALE,
    place((width / 2) * SCALE, (height - 52) * SCALE, ship(tier), { scale: SCALE }),
  ),
);

export const singles: Picture[] = [cut('expedition/hscb_bg_bj1.jpg', river(), 0, SCENE.height, 0.8)];

/** Under a ship's number. */
export const plate = centred(
  'hscb_plate',
  132,
  46,
  piece('M-58,0L-46,-18H46L58,0L46,18H-46Z', {
    fill: linear(['#5a241a', '#2a0e0a']),
    inline: COLOUR.gold,
    inlineWidth: 2,
    rim: 3,
  }),
);
