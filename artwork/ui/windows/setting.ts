/*
 * Draws the pictures for the settings: a plate for a missing title and a pen button go on the
 * sheet, and three larger scenes become files of their own. Each scene has a constant for its size
 * and a function that builds its body in layers, from back to front; the list at the end brings
 * the two together. The card and the stage close with the same frame, while the post has neither
 * frame nor ground.
 */
import { mountains } from '../../scene/mountains';
import { pine, plum } from '../../scene/plants';
import { cloud, sun } from '../../scene/sky';
import { centred, COLOUR, darker, fixed, lifted, linear, MOTIFS, type Picture, piece, place, radial, text } from '../drawing';

/** Where a title would hang. */
const noTitle = fixed(
  'sz_bg_zanwu',
  176,
  52,
  piece('M28,8C60,3 116,3 148,8C154,18 154,32 148,42C116,47 60,47 28,42C22,32 22,18 28,8Z', {
    fill: linear(['#cbb283', '#a58a5e']),
    inline: '#e8d3a4',
    inlineWidth: 1.6,
    rim: 2.6,
  }) + text(88, 33, '暂无称号', { size: 22, anchor: 'middle', colour: '#5a4226' }),
);

/** A brush on a small round of paper: what is written here can be changed. */
const pen = centred(
  'sz_btn_gaiming',
  52,
  52,
  lifted(`<circle r="21" fill="${radial(['#fffaf0', '#ecd6a4'])}" stroke="${COLOUR.ink}" stroke-width="3"/>`) +
    `<circle r="18" fill="none" stroke="${COLOUR.gold}" stroke-width="1.6"/>` +
    place(
      1,
      -1,
      piece('M-3,-19H3V3H-3Z', { colour: '#a8622c', inlineWidth: 0, rim: 2 }) +
        piece('M-4,3H4C6,9 3,13 0,19C-3,13 -6,9 -4,3Z', { fill: linear(['#f6e2b8', '#2a1a12@.5']), inlineWidth: 0, rim: 2 }),
      { rotate: 40 },
    ),
);

export const sheet: Picture[] = [noTitle, pen];

/**
 * The ink line is centred on the picture's edge, so only 4 of its 8 are seen. The gold one covers
 * 3.5 to 6.5 and laps over the ink by half a unit, which leaves no gap between them. It belongs at
 * the end of a scene, or the scene would cover it.
 */
const frame = (width: number, height: number) =>
  `<path d="M0,0H${width}V${height}H0Z" fill="none" stroke="${COLOUR.ink}" stroke-width="8"/>` +
  `<path d="M5,5H${width - 5}V${height - 5}H5Z" fill="none" stroke="${COLOUR.gold}" stroke-width="3"/>`;

/** Behind the player's own head: the sun over the mountains stands around it. */
const CARD = { width: 620, height: 372 };
function card(): string {
  const { width, height } = CARD;
  const middle = width / 2;
  // The sun comes before the mountains so that they stand in front of it. The dark band comes
  // after the trees: it starts at 372 - 110 = 262, clear at first, and grows to 0.72 at the
  // bottom, so the feet of pine and plum sink into it. Their places are plain numbers and do not
  // follow CARD.
  return (
    `<rect width="${width}" height="${height}" fill="${linear(['#f3d08a', '#f7e3ae@.5', '#e6c07a'])}"/>` +
    sun(middle, 158, 122, '#e2603c') +
    mountains(middle, 330, 760, 210, 12, { count: 9, mist: '#f0d79a' }) +
    cloud(96, 96, { scale: 0.8 }) +
    cloud(540, 70, { scale: 0.7, mirrored: true }) +
    pine(52, 336, 4, { scale: 1.7 }) +
    plum(572, 340, 7, { scale: 1.6 }) +
    `<rect y="${height - 110}" width="${width}" height="110" fill="${linear(['#2a120e@0@0', '#2a120e@1@.72'])}"/>` +
    frame(width, height)
  );
}

/** The screen of the shadow theatre, lit from behind: whoever stands before it has all the light. */
const STAGE = { width: 672, height: 412 };
function stage(): string {
  const { width, height } = STAGE;
  // The line where the screen meets the boards, at 412 - 62 = 350. Light, mountains, seams and
  // curtain hems are measured from it, so they move together when it changes.
  const floor = height - 62;
  // Eleven seams, 56 apart at the back and 112 apart at the front, which makes the floor run
  // towards the viewer. The middle one, i = 5, is upright at 336; the first goes from 336 - 280 =
  // 56 to 336 - 560 = -224, out past the left edge.
  const boards = Array.from(
    { length: 11 },
    (_, i) => `M${width / 2 + (i - 5) * 56},${floor}L${width / 2 + (i - 5) * 112},${height}`,
  ).join('');
  // One drawing serves both sides: side -1 hangs from the left edge with a scale of 1, side 1 from
  // the right edge with a scale of -1, which mirrors it back into the picture. scaleY stays at 1,
  // or the right curtain would also stand on its head. The folds are reversed before they are
  // joined, so the outermost is drawn last and lies on top; it also hangs lowest, with hems at
  // 358, 353 and 348.
  const curtain = (side: number) =>
    place(
      side < 0 ? 0 : width,
      0,
      [0, 1, 2]
        .map((i) =>
          piece(
            `M${i * 26},-4H${i * 26 + 30}C${i * 26 + 26},140 ${i * 26 + 22},250 ${i * 22 + 16},${floor + 8 - i * 5}H${i * 22 - 6}C${i * 26 - 4},200 ${i * 26 + 2},90 ${i * 26},-4Z`,
            { fill: linear(['#c8402e', '#8d1d16@.6', '#5e100d']), inline: '#ffb070', inlineWidth: 0.8, rim: 2 },
          ),
        )
        .reverse()
        .join(''),
      { scale: -side, scaleY: 1 },
    );
  // The beam widens from 120 at the top to 380 at the floor. The curtains have to follow the
  // boards, because the outer hems hang below the floor line and cover the seams there.
  return (
    `<rect width="${width}" height="${height}" fill="${linear(['#5a2a18', '#32140d'])}"/>` +
    `<rect y="0" width="${width}" height="${floor}" fill="${radial(['#fff6d6', '#ffe2a0@.35', '#e8a85a@.7', '#8a4a26'], 0.5, 0.6, 0.62)}"/>` +
    `<g opacity=".32">${mountains(width / 2, floor, 620, 210, 9, { colours: ['#c98a4a', '#d8a05a'], mist: '#ffe2a0' })}</g>` +
    `<path d="M${width / 2 - 60},0H${width / 2 + 60}L${width / 2 + 190},${floor}H${width / 2 - 190}Z" fill="${linear(['#fffbe8@0@.75', '#fffbe8@1@.06'])}"/>` +
    `<rect y="${floor}" width="${width}" height="${height - floor}" fill="${linear(['#b4763a', '#5a2c18'])}"/>` +
    `<path d="${boards}" stroke="${darker('#7a4420')}" stroke-width="2" fill="none" opacity=".6"/>` +
    `<ellipse cx="${width / 2}" cy="${floor + 22}" rx="170" ry="20" fill="${radial(['#ffe9b0@0@.8', '#ffe9b0@1@0'])}"/>` +
    curtain(-1) +
    curtain(1) +
    frame(width, height)
  );
}

/** Gifts for those who know the word. */
const POST = { width: 560, height: 260 };
function post(): string {
  const { width, height } = POST;
  // Nothing fills the ground, so the space between the shapes stays clear. The chest follows the
  // sun and two clouds and so stands before them; the last cloud is laid over its foot.
  return (
    sun(width / 2, 118, 84, '#e8714a') +
    cloud(110, 176, { scale: 0.9 }) +
    cloud(450, 170, { scale: 0.95, mirrored: true }) +
    place(width / 2, 128, MOTIFS.chest(5), { scale: 2.1 }) +
    place(140, 138, MOTIFS.scroll(5, '#b3261e'), { rotate: -14, scale: 1.25 }) +
    place(424, 140, MOTIFS.gift(5), { scale: 1.15 }) +
    cloud(width / 2, height - 38, { scale: 1.15 })
  );
}

/**
 * The post has to remain a PNG, since a JPEG cannot hold its clear ground. Card and stage are
 * covered from edge to edge and lose nothing as JPEGs.
 */
export const singles: Picture[] = [
  fixed('setting/sz_bg_ka.jpg', CARD.width, CARD.height, card()),
  fixed('setting/sz_bg_guang.jpg', STAGE.width, STAGE.height, stage()),
  fixed('setting/sz_bg_kf.png', POST.width, POST.height, post()),
];
