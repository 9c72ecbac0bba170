/*
 * Draws what a puppet holds as SVG strings: two tables of functions, one for arms and one for
 * tools, and an arrow apart from them. Each function joins its strokes from back to front, so
 * moving a line changes what covers what. The origin is the point that sits in the hand and
 * negative y is up, so a shape shifted away from 0,0 leaves the fist. Colours that do not come
 * from the accent are fixed, and the drawing is the same for each kingdom.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { linear, piece, place } from '../../kit/svg';
import { area, cord, dot, gilt, JADE, line, pole, RED, ring, steel, STEEL_SHADE, tassel } from './strokes';

/** What fits one hand: the grip at 0,0, the blade upwards. */

const guard = () => gilt('M-15,-16C-8,-20 8,-20 15,-16L12,-7L-12,-7Z', { inlineWidth: 0.6 });
/**
 * The end says how far the grip reaches below the hand, and what hangs there must follow: the
 * cleaver's 30 meets the top of its ring, centred at 36 with radius 6.
 */
const grip = (colour: string, end = 18) => piece(`M-4,-8L4,-8L4,${end}L-4,${end}Z`, { colour, inlineWidth: 0 });
const paperFill = linear(['#fffaf0', '#e8d3a4']);

/**
 * The parts overlap so that no gap shows: the steel ends at -14 under the guard, which reaches
 * down to -7, and the grip starts at -8.
 */
const blade = (accent: string) =>
  steel('M0,-112C6,-104 6,-98 6,-92L5,-14L-5,-14L-6,-92C-6,-98 -6,-104 0,-112Z') +
  line('M0,-102L0,-18', STEEL_SHADE, 1.4) +
  guard() +
  grip('#6e1510') +
  dot(0, 20, 5, COLOUR.gold) +
  tassel(0, 22, accent, 26);

/**
 * Functions, since the accent differs from look to look. An entry without a parameter can still be
 * called with an accent, as JavaScript ignores the extra argument.
 */
export const SIDEARMS = {
  sword: blade,
  // The blade bellies towards +x, the way the puppet's toes point. The accent cloth comes last and
  // so lies over the cap of the grip.
  sabre: (accent: string) =>
    steel('M-4,-12C-8,-50 -6,-90 16,-120C26,-104 24,-60 10,-12Z') +
    line('M2,-18C0,-54 4,-84 16,-106', STEEL_SHADE, 1.5) +
    gilt('M-14,-16L18,-16L14,-7L-10,-7Z', { inlineWidth: 0.6 }) +
    grip('#3a2a4a', 20) +
    gilt('M-7,18L8,18L8,26L-7,26Z', { inlineWidth: 0 }) +
    piece('M4,22C18,24 26,36 24,50C16,44 8,36 0,26Z', { colour: accent, inlineWidth: 0 }),
  // The four small rings follow the steel so that they lie on it. The tassel starts at 42, the
  // lowest point of the big ring: 36 + 6.
  cleaver: (accent: string) =>
    steel('M-8,-12L-12,-104C-4,-118 12,-132 30,-138C28,-124 30,-110 32,-96C30,-62 22,-34 12,-12Z') +
    line('M-2,-22L-4,-98C4,-108 12,-116 22,-122', STEEL_SHADE, 1.8) +
    [-36, -54, -72, -90].map((y) => ring(2, y, 3.4, COLOUR.gold, 1.8)).join('') +
    gilt('M-16,-17L20,-17L16,-7L-12,-7Z', { inlineWidth: 0.6 }) +
    grip('#3a2620', 30) +
    ring(0, 36, 6, COLOUR.gold, 2.8) +
    tassel(4, 42, accent, 24, -12),
  // The grip is shortened to 14 to suit the short blade, and the tassel moves up with it to 16.
  dagger: (accent: string) =>
    steel('M0,-66C8,-52 8,-34 5,-14L-5,-14C-8,-34 -8,-52 0,-66Z') +
    line('M0,-58L0,-18', STEEL_SHADE, 1.3) +
    guard() +
    grip('#6e1510', 14) +
    tassel(0, 16, accent, 30),
  // The gilt socket comes after both steel parts: from -108 to -62 it covers their roots and the
  // pole's end at -92.
  hatchet: (accent: string) =>
    pole(46, -92, '#4a2a18') +
    steel('M4,-104C20,-98 34,-108 42,-118C50,-96 48,-68 36,-48' + 'C30,-60 18,-68 4,-66Z') +
    steel('M-4,-98L-18,-106L-16,-68L-4,-74Z') +
    gilt('M-8,-108L8,-108L8,-62L-8,-62Z', { inlineWidth: 0.8 }) +
    tassel(0, 46, accent, 20),
  // The collar hides the root of the side blade. The tassel hangs just under it at -72, above the
  // hand, and not from the foot of the pole.
  crescent: (accent: string) =>
    pole(54, -74, '#3a2a4a') +
    steel('M0,-118C8,-102 7,-88 4,-74L-4,-74C-7,-88 -8,-102 0,-118Z') +
    steel('M6,-92L16,-96C16,-108 22,-116 32,-120C28,-104 28,-84 33,-70C22,-74 16,-80 16,-88L6,-84Z') +
    gilt('M-8,-94L8,-94L7,-76L-7,-76Z', { inlineWidth: 0.6 }) +
    tassel(0, -72, accent, 20),
  // The pole ends at -78, inside the head that is painted over it and reaches down to -72.
  club: () =>
    pole(44, -78, '#4a2a18') +
    gilt('M0,-126C22,-126 30,-110 30,-98C30,-84 20,-72 0,-72C-20,-72 -30,-84 -30,-98C-30,-110 -22,-126 0,-126Z') +
    line('M0,-124L0,-74M-18,-120C-8,-106 -8,-90 -18,-76M18,-120C8,-106 8,-90 18,-76', COLOUR.goldDeep, 2.2),
  // Each band is centred on its number and 6 high, so -100 covers -103 to -97; steps of 14 leave 8
  // of the rod bare between them.
  baton: (accent: string) =>
    piece('M-5,-12L-6,-110L0,-122L6,-110L5,-12Z', { colour: '#59636e', inline: '#c4d2dc', inlineWidth: 1 }) +
    [-100, -86, -72, -58, -44, -30].map((y) => gilt(`M-9,${y - 3}H9V${y + 3}H-9Z`, { inlineWidth: 0, rim: 1.8 })).join('') +
    guard() +
    grip('#3a2620') +
    dot(0, 22, 6, COLOUR.gold) +
    tassel(0, 26, accent, 22),
  // The links lead from the pole's end at -40 to the ball around 58,-52. Eight spikes turn about
  // that centre in steps of 45 degrees. Their feet at 16 lie inside the ball's radius of 22, so
  // the ball has to be painted after them; the tips at 32 stand out by 10.
  flail: (accent: string) =>
    pole(30, -40, '#6e1510') +
    [
      [0, -48],
      [6, -58],
      [16, -66],
      [27, -70],
      [38, -68],
    ]
      .map(([x, y]) => ring(x, y, 5, '#b8c6d2'))
      .join('') +
    Array.from({ length: 8 }, (_, i) =>
      place(58, -52, steel('M-5,-16L0,-32L5,-16Z', { inlineWidth: 0, rim: 1.8 }), { rotate: i * 45 }),
    ).join('') +
    piece('M58,-74A22,22 0 0 1 58,-30A22,22 0 0 1 58,-74Z', { colour: '#4d5560', inline: '#a9bccb', inlineWidth: 1.4 }) +
    tassel(0, 30, accent, 20),
  // The rows hold x, y, length and turn. The first rod starts at 40 but its length counts from the
  // hand, so 40 is taken off: -62 - 40 = -102, which ends it at -62. The second keeps its -58 and
  // hangs by its turn of 34 from -66. The dot at -63 covers the joint.
  rods: (accent: string) =>
    [
      [0, 40, -62, 0],
      [0, -66, -58, 34],
    ]
      .map(([x, y, length, turn]) => place(x, y, pole(0, length - (y === 40 ? 40 : 0), '#8d1d16', 9), { rotate: turn }))
      .join('') +
    dot(0, -63, 5, '#b8c6d2') +
    tassel(0, 42, accent, 20),
  // Reaches as far below the hand as above it, 96 each way, so an arrow at the hand's height
  // leaves through the middle. The string comes first, under the tips of the wood.
  bow: () =>
    line('M-6,-92L-6,92', '#fff6dc', 1.8) +
    piece(
      'M-8,-96C6,-92 10,-70 18,-44C24,-26 16,-10 14,0C16,10 24,26 18,44C10,70 6,92 -8,96C0,84 4,64 8,44C12,26 4,12 4,0' +
        'C4,-12 12,-26 8,-44' +
        'C4,-64 0,-84 -8,-96Z',
      { colour: '#8a2a1c' },
    ) +
    gilt('M2,-12L18,-12L18,12L2,12Z', { inlineWidth: 0.6 }),
  // The string bends through -2,0 and is not straight. The grip keeps the bow's span of -12 to 12,
  // so hand and arrow meet it at the same height.
  hornbow: () =>
    line('M-10,-78L-2,0L-10,78', '#fff6dc', 1.8) +
    piece(
      'M-14,-84C-4,-92 10,-84 18,-62C26,-38 14,-12 14,0C14,12 26,38 18,62C10,84 -4,92 -14,84C-2,80 4,66 6,48' +
        'C8,28 2,12 2,0C2,-12 8,-28 6,-48' +
        'C4,-66 -2,-80 -14,-84Z',
      { colour: '#3a2620', pattern: 'shan', patternOpacity: 0.6 },
    ) +
    gilt('M0,-12L17,-12L17,12L0,12Z', { inlineWidth: 0.6 }),
  // Points up along the stock, which is why partsOf turns the arrow for it. The string lies over
  // the stock and is pulled back towards the hand, from -40 at the tips to -22 in the middle.
  crossbow: (accent: string) =>
    piece('M-6,30L-8,-70L8,-70L6,30C14,36 14,48 6,52L-4,46Z', { colour: '#7a4a24', inlineWidth: 1.4 }) +
    line('M-48,-40L0,-22L48,-40', '#fff6dc', 1.8) +
    piece('M-50,-42C-34,-66 -16,-72 0,-72C16,-72 34,-66 50,-42' + 'C34,-54 16,-60 0,-60C-16,-60 -34,-54 -50,-42Z', {
      colour: '#3a2620',
      inlineWidth: 1,
    }) +
    gilt('M-10,-12H10V0H-10Z', { inlineWidth: 0.6 }) +
    dot(0, 12, 3, accent),
  // The accent colours the whole board here and not just a trimming. The hand holds it at its
  // centre, so it reaches about as far down as up.
  shield: (accent: string) =>
    piece('M0,-62C26,-58 40,-46 42,-30C44,10 30,44 0,64C-30,44 -44,10 -42,-30C-40,-46 -26,-58 0,-62Z', {
      colour: accent,
      pattern: 'coin',
      patternOpacity: 0.5,
      inlineWidth: 3,
    }) +
    gilt('M0,-30C18,-30 26,-16 24,0C22,16 10,26 0,32C-10,26 -22,16 -24,0C-26,-16 -18,-30 0,-30Z') +
    dot(-9, -8, 4, RED) +
    dot(9, -8, 4, RED) +
    line('M-16,-18L-4,-13M16,-18L4,-13', COLOUR.goldDeep, 2.6) +
    area('M-11,6L11,6L8,17L4,11L0,18L-4,11L-8,17Z', '#5a1712'),
};

/** An arrow on the string, flying to the right. */
export const arrow = (accent: string) =>
  cord('M-46,0L52,0', '#d9b07a', 2.4, 2.6) +
  steel('M48,-6L68,0L48,6Z', { inlineWidth: 0, rim: 2 }) +
  piece('M-50,-1L-60,-9L-40,-9L-30,-1L-40,8L-60,8Z', { colour: accent, inlineWidth: 0, rim: 1.8 });

/** Tools of those who fight by wit, charm or art. */
export const TOOLS = {
  // Seven feathers turn about the hand, each overlapping the one to its left. Their tips are
  // darkened by 0.1 and 0.3 in turn, so neighbours of the same accent stay apart. The gilt piece
  // follows them because it covers the crowded roots.
  fan: (accent: string) =>
    [-58, -38, -19, 0, 19, 38, 58]
      .map((turn, i) =>
        place(
          0,
          0,
          piece('M-3,-18C-14,-46 -14,-74 0,-92C14,-74 14,-46 3,-18Z', {
            fill: linear(['#ffffff', '#efe4cc']),
            inlineWidth: 0,
            rim: 2,
          }) +
            line('M0,-22L0,-80', '#b9a98a', 1.3) +
            area('M0,-92C6,-86 9,-78 9,-72C3,-76 -3,-76 -9,-72C-9,-78 -6,-86 0,-92Z', darker(accent, i % 2 ? 0.3 : 0.1)),
          { rotate: turn },
        ),
      )
      .join('') +
    gilt('M-16,-22C-8,-34 8,-34 16,-22L5,-4L-5,-4Z') +
    pole(24, -4, '#6e1510', 6),
  // Six feathers at steps of 16 degrees leave none upright: -8 and 8 flank the middle. The accent
  // shows only in the quills.
  crane: (accent: string) =>
    [-40, -24, -8, 8, 24, 40]
      .map((turn) =>
        place(
          0,
          0,
          piece('M-3,-14C-12,-50 -10,-90 0,-110C10,-90 12,-50 3,-14Z', {
            fill: linear(['#3a2a26', '#6a4a3a']),
            inlineWidth: 0,
            rim: 2,
          }) +
            area('M0,-110C5,-102 8,-92 8,-84C3,-88 -3,-88 -8,-84C-8,-92 -5,-102 0,-110Z', '#f4ead2') +
            line('M0,-20L0,-82', accent, 1.6),
          { rotate: turn },
        ),
      )
      .join('') +
    gilt('M-13,-20C-6,-32 6,-32 13,-20L5,-4L-5,-4Z') +
    pole(24, -4, '#2b2b33', 6),
  // The accent is used three ways: pale in the silk, full in its inner line and again in the
  // tassel. Pole and disc meet at -20, so they have to move together.
  silkfan: (accent: string) =>
    pole(34, -20, '#7a4a24', 6) +
    piece('M0,-92C22,-92 38,-76 38,-56C38,-36 22,-20 0,-20C-22,-20 -38,-36 -38,-56C-38,-76 -22,-92 0,-92Z', {
      fill: linear(['#fffaf0', lighter(accent, 0.7)]),
      inline: accent,
      inlineWidth: 2.4,
    }) +
    line('M-16,-34C-6,-52 6,-58 22,-74', '#6b4326', 2.2) +
    [
      [-8, -52],
      [6, -62],
      [18, -70],
      [2, -46],
    ]
      .map(([x, y]) => dot(x, y, 4.4, '#e8607a', 1))
      .join('') +
    tassel(0, 34, accent, 30),
  // Pole and tassel are tilted as one, so the tassel stays at the flute's end.
  flute: (accent: string) => place(0, 0, pole(46, -70, '#3f8f63', 8) + tassel(0, 44, accent, 28), { rotate: 8 }),
  // Drawn upright and then laid nearly flat. The inner shift of 10 happens before the turn of 80
  // degrees, so it ends up mostly sideways: about -9.8 in x and 1.7 in y.
  zither: () =>
    place(
      0,
      0,
      place(
        0,
        10,
        piece('M-14,-80C0,-86 10,-84 14,-78L16,70C10,78 -8,78 -16,72Z', { colour: '#5a2a1a', inlineWidth: 1.6 }) +
          [-8, -4, 0, 4, 8].map((x) => line(`M${x},-74L${x},66`, '#ffe6a6', 1)).join(''),
      ),
      { rotate: 80 },
    ),
  // The strings spread downwards because x doubles: one that starts at -3 ends at -6. The gilt
  // head follows them and covers their upper ends.
  lute: (accent: string) =>
    piece('M-5,-20L-4,-92L4,-92L5,-20C26,-8 32,18 24,38C12,56 -12,56 -24,38C-32,18 -26,-8 -5,-20Z', {
      colour: '#a8602a',
      inlineWidth: 1.6,
    }) +
    [-3, -1, 1, 3].map((x) => line(`M${x},-88L${x * 2},34`, '#fff0c8', 1)).join('') +
    gilt('M-8,-104L8,-104L5,-88L-5,-88Z', { inlineWidth: 0.6 }) +
    dot(-12, 10, 4, '#3a1a14', 1) +
    dot(12, 10, 4, '#3a1a14', 1) +
    tassel(0, -104, accent, 24, 30),
  // Everything that hangs shares the axis x = 34, where the hook ends, so a shift must move body,
  // ribs, caps and tassel together. The caps lie over the body's upper and lower edges.
  lantern: (accent: string) =>
    cord('M0,30L0,-70C2,-88 22,-92 34,-84', '#6b4326', 4) +
    line('M34,-84L34,-68', COLOUR.ink, 2) +
    piece('M34,-68C54,-66 60,-48 56,-32C52,-20 44,-16 34,-16C24,-16 16,-20 12,-32C8,-48 14,-66 34,-68Z', {
      fill: linear(['#ffe9a0', '#f2703a', '#c23a28']),
      inline: '#fff3c8',
      inlineWidth: 1.4,
    }) +
    line('M34,-66L34,-18M22,-62C16,-48 16,-34 22,-22M46,-62C52,-48 52,-34 46,-22', '#8d1d16', 1.6) +
    gilt('M24,-72H44V-65H24Z', { inlineWidth: 0, rim: 2 }) +
    gilt('M25,-19H43V-13H25Z', { inlineWidth: 0, rim: 2 }) +
    tassel(34, -12, accent, 26),
  // The pole ends at -50 inside the basket, and the flame's foot at -60 overlaps the basket's rim
  // at -62, so no gap opens between them.
  torch: () =>
    pole(56, -50, '#6b4326') +
    gilt('M-12,-62L12,-62L8,-42L-8,-42Z') +
    piece(
      'M0,-128C10,-112 26,-100 22,-80C20,-66 10,-60 0,-60C-10,-60 -20,-66 -22,-80C-24,-94 -12,-98 -12,-112' +
        'C-4,-108 0,-116 0,-128Z',
      { fill: linear(['#ffd34a', '#f0701e', '#c23a28']), inline: '#fff3b0', inlineWidth: 1 },
    ) +
    area('M2,-98C8,-88 12,-82 8,-72C4,-66 -6,-66 -8,-74C-8,-84 0,-86 2,-98Z', '#fff3b0'),
  // The rollers overlap the paper by 2 at both ends, hiding its bare edges: the paper stops at 44,
  // the lower roller starts at 42.
  scroll: (accent: string) =>
    piece('M-12,-54L12,-54L12,44L-12,44Z', { fill: paperFill, inlineWidth: 0 }) +
    line('M-6,-44V10M0,-44V30M6,-44V-6', '#8a6a3a', 2) +
    gilt('M-17,-62H17V-52H-17Z', { inlineWidth: 0.6 }) +
    gilt('M-17,42H17V52H-17Z', { inlineWidth: 0.6 }) +
    tassel(10, 50, accent, 22),
  tablet: () =>
    piece('M-9,-74C-4,-80 4,-80 9,-74L11,28L-11,28Z', {
      fill: linear(['#fffdf5', '#e2d3b0']),
      inline: '#ffffff',
      inlineWidth: 1.4,
    }) + line('M0,-66V10', '#c9b58a', 1.6),
  // The hair is painted after the gilt collar and springs from over it, falling towards +x.
  whisk: () =>
    pole(30, -30, '#6b4326', 6) +
    gilt('M-7,-40L7,-40L6,-26L-6,-26Z', { inlineWidth: 0.6 }) +
    piece(
      'M-5,-38C-8,-72 8,-92 34,-84C58,-76 62,-44 56,-10C48,-22 46,-34 42,-44C42,-28 38,-14 32,-4C30,-24 30,-44 22,-54' +
        'C14,-60 8,-52 6,-38Z',
      { fill: linear(['#ffffff', '#ded4c0']), inlineWidth: 0 },
    ) +
    line('M2,-46C6,-72 24,-78 38,-66C48,-56 52,-40 52,-24M10,-56C20,-68 34,-58 34,-18', '#a89a80', 1.4),
  // The accent band lies over the waist, where the outline is narrowest at -14.
  gourd: (accent: string) =>
    piece(
      'M-5,-44C-5,-52 6,-56 10,-54L8,-42C18,-36 20,-22 12,-14C30,-6 34,18 20,30' +
        'C8,38 -10,38 -22,30C-34,18 -30,-6 -12,-14C-20,-22 -18,-38 -5,-44Z',
      { colour: '#d8762a' },
    ) +
    piece('M-15,-18C-6,-11 6,-11 15,-18L18,-10C8,-2 -8,-2 -18,-10Z', { colour: accent, inlineWidth: 1, rim: 2 }) +
    line('M-20,6C-20,18 -14,24 -8,26', '#ffe6b8', 4),
  // The accent fills a strip just inside the rim, as the drink. It needs the gilt bowl beneath it,
  // so it comes second.
  cup: (accent: string) =>
    gilt('M-18,-34L18,-34C20,-14 12,-4 5,0L6,14L14,20L-14,20L-6,14L-5,0C-12,-4 -20,-14 -18,-34Z') +
    area('M-15,-32H15L14,-25H-14Z', accent) +
    gilt('M-20,-36L-20,-48M20,-36L20,-48', { inlineWidth: 0 }) +
    line('M-10,-20C-4,-14 4,-14 10,-20', COLOUR.goldDeep, 2),
  // The red strip comes last and is flush with the block's lower edge at 16, so a change of the
  // block's height must move it too.
  seal: () =>
    piece('M-20,-28H20V16H-20Z', { fill: linear(['#eafff2', '#7fd1b0', '#2f8a76']), inline: '#ffffff', inlineWidth: 1.6 }) +
    gilt('M-14,-28C-20,-46 -8,-58 2,-50C14,-58 20,-42 14,-28Z') +
    dot(-3, -42, 2.6, RED, 1) +
    area('M-20,8H20V16H-20Z', RED),
  // Only the paper and its writing are turned, and together, so the signs stay on the sheet while
  // the stick remains upright.
  charm: () =>
    piece('M-4,8L4,8L6,26L-6,26Z', { colour: '#6b4326', inlineWidth: 0 }) +
    place(
      0,
      0,
      piece('M-14,-80L14,-80L14,4L-14,4Z', { fill: linear(['#ffe27a', '#e8b02c']), inlineWidth: 0 }) +
        line('M-7,-70H7M0,-70V-50M-8,-58C-2,-52 2,-52 8,-58M-8,-40H8M-8,-30C0,-22 6,-30 0,-36M0,-22V-4M-7,-12H7', '#b3261e', 2.6),
      { rotate: 6 },
    ),
  // One closed path that runs out and comes back to its start. The band's width is the gap between
  // the two runs, so moving a point on one side alone makes it thicker or thinner.
  ribbon: (accent: string) =>
    piece(
      'M-4,4C-22,-30 10,-54 34,-48C62,-40 60,-4 34,-6C18,-8 20,-28 36,-26C30,-40 4,-32 10,0' +
        'C20,34 70,30 78,-18C92,-70 48,-112 4,-104' +
        'C44,-94 72,-68 62,-24C54,10 24,14 18,-6L4,4Z',
      { colour: accent, inlineWidth: 1.4, pattern: 'wave', patternOpacity: 0.5 },
    ),
  // The inner circle runs against the outer one, and that leaves the hole open under SVG's default
  // fill rule. Raised by 14, the ring's lower part lies in the hand, since 14 falls between the
  // radii 10 and 30.
  jade: () =>
    place(
      0,
      -14,
      piece('M0,-30A30,30 0 0 1 0,30A30,30 0 0 1 0,-30ZM0,-10A10,10 0 0 0 0,10A10,10 0 0 0 0,-10Z', {
        fill: linear(['#eafff2', JADE, '#2f8a76']),
        inline: '#ffffff',
        inlineWidth: 1.4,
      }) + tassel(0, 30, RED, 30),
    ),
};
