/*
 * Builds the small pictures that lie on or beside other things: stars, seals, labels, stamps,
 * medals, ribbons and grounds for titles. Tables of names, signs and colours run through short
 * drawing functions, and centred, fixed, widening or stretching turns each drawing into a named
 * Picture. The lists come together in badges and titles, while sash, stamp, roundStamp and
 * levelBadge are exported so that others can make more of the same under their own names. All
 * lists are built while the module loads, so a constant has to stand above the list that needs it.
 */
import { COLOUR, type Kingdom, mix, QUALITY, type Quality } from '../../kit/colours';
import type { Picture } from '../../kit/sheet';
import { linear, pattern, piece, place, text } from '../../kit/svg';
import { tabCaption } from '../lettering';
import { centred, fixed, lifted, stretching, widening } from '../picture';
import { FILL, kingdomSeal, notched, plaqueOutline, rounded, seal, star, starOutline } from '../shapes';

/**
 * The order counts: the place in this list plus one is the number in the picture names, so wei is
 * sys_icon_zhenying1 and qun is sys_icon_zhenying4. Reordering would put a kingdom's seal under
 * another one's name.
 */
const KINGDOMS: Kingdom[] = ['wei', 'shu', 'wu', 'qun'];

// ---- stars ----

/** The tenth star: a red star in a gold wreath, one for all that came before it. */
const greatStar =
  `<path d="${starOutline(0, 0, 19, 0.7)}" fill="${linear(['#fff6c0', '#e0902c'])}" stroke="#3a1206" ` +
  `stroke-width="2.4" stroke-linejoin="round" transform="rotate(36)"/>` +
  star(0, 0.6, 12.6, 'red');

/**
 * The great star is drawn at 19 where its neighbours have about 10.5, so its picture is 42 wide
 * and not 26. Whoever lays these stars in a row has to reckon with two sizes.
 */
const starPictures: Picture[] = [
  centred('sys_icon_star0', 26, 26, star(0, 1, 10.5, 'empty')),
  centred('sys_icon_star1', 26, 26, star(0, 1, 10.5, 'gold')),
  centred('sys_icon_star2', 26, 26, star(0, 1, 10.3, 'red')),
  centred('sys_icon_star3', 42, 42, greatStar),
  centred('star_gold', 40, 40, star(0, 1.5, 16, 'gold')),
  centred('star_red', 40, 40, star(0, 1.5, 15.6, 'red')),
  centred('star_empty', 40, 40, star(0, 1.5, 16, 'empty')),
];

// ---- kingdoms and roles ----

const ALL_KINGDOMS = linear(['#6a3022', '#341610']);

/**
 * Number 0 is the seal for all kingdoms together, which is why the others start at i + 1. Each
 * kingdom comes twice, as a seal of 56 in a picture of 64 and as one of 32 in a picture of 36.
 */
const seals: Picture[] = [
  centred('sys_icon_zhenying0', 64, 64, seal(0, 0, 56, '全', ALL_KINGDOMS)),
  ...KINGDOMS.map((kingdom, i) => centred(`sys_icon_zhenying${i + 1}`, 64, 64, kingdomSeal(0, 0, kingdom, 56))),
  ...KINGDOMS.map((kingdom, i) => centred(`sys_icon_zy${i + 1}`, 36, 36, kingdomSeal(0, 0, kingdom, 32))),
];

/** What a hero does in a fight, by career: output, control, shield, support. */
const CAREERS = [
  ['输', '#d8402c', 'wj_icon_sxsc', 'sys_art_1jtsc1'],
  ['控', '#7a4fc0', 'wj_icon_sxkz', 'sys_art_2jtkz2'],
  ['盾', '#2f6ab0', 'wj_icon_sxrd', 'sys_art_3jtrd3'],
  ['辅', '#2f8a5e', 'wj_icon_sxfz', 'sys_art_4jtfz4'],
] as const;

/**
 * Drawn once and scaled as a whole, so that strokes and sign grow along with the disc. The edge
 * lies at 17 plus half of 2.8, which is 18.4 and fits a picture of 40; at a scale of 1.5 it lies
 * at 27.6 and fits one of 60.
 */
const career = (sign: string, colour: string, scale: number) =>
  place(
    0,
    0,
    `<circle r="17" fill="${linear([mix(colour, '#ffffff', 0.25), colour, mix(colour, '#120a08', 0.5)])}" stroke="${COLOUR.ink}" ` +
      `stroke-width="2.8"/>` +
      `<circle r="14.4" fill="none" stroke="#fff1cc" stroke-width="1.3"/>` +
      text(0, 7, sign, { size: 19.5, anchor: 'middle', colour: '#fff6da' }),
    { scale },
  );

/**
 * One row gives two pictures that differ only in size, under names that have nothing in common, so
 * both names have to stay in the row.
 */
const careers: Picture[] = CAREERS.flatMap(([sign, colour, small, large]) => [
  centred(small, 40, 40, career(sign, colour, 1)),
  centred(large, 60, 60, career(sign, colour, 1.5)),
]);

/** Plain, anger and combined skills. */
const skillKinds: Picture[] = (
  [
    ['sys_art_pu', '普', '#8a6a3a'],
    ['sys_art_ji', '技', '#c23a28'],
    ['sys_art_he', '合', '#a24fe0'],
  ] as const
).map(([name, sign, colour]) =>
  centred(name, 36, 36, seal(0, 0, 31, sign, linear([mix(colour, '#ffffff', 0.2), colour, mix(colour, '#120a08', 0.45)]))),
);

// ---- small labels ----

const label = (name: string, words: string, colour: string) => {
  // Spreading the string counts whole characters, where length would count some rare ones twice.
  // Each gets 20 at a letter size of 18, and 16 are left for both ends: '新' makes 36, '使用中' makes
  // 76.
  const width = [...words].length * 20 + 16;
  // The plaque starts at 2,2 and the picture is 4 larger each way, which leaves room for the rim
  // all round. The middle of the text moves by the same 2: in a plaque of 36 it stands at 20.
  return fixed(
    name,
    width + 4,
    32,
    piece(rounded(width, 28, 6, 2, 2), { colour, inlineWidth: 1, rim: 2 }) +
      text(width / 2 + 2, 23, words, { size: 18, anchor: 'middle', colour: '#fff0cc' }),
  );
};

/** Runs across a corner of a card or an item. */
export const sash = (name: string, words: string, colour: string) =>
  fixed(
    name,
    64,
    64,
    `${piece('M1,34L34,1H60L1,60Z', { colour, inlineWidth: 1.2, rim: 2.2 })}` +
      place(25.5, 25.5, text(0, 6.4, words, { size: 17, anchor: 'middle', colour: '#fff3cf' }), { rotate: -45 }),
  );

/** A stamp pressed on what is done with: red, slightly askew. */
export const stamp = (name: string, words: string, colour = '#c23a28') =>
  centred(
    name,
    104,
    52,
    place(
      0,
      0,
      `<path d="${rounded(88, 34, 5, -44, -17)}" fill="#fff3d6" fill-opacity=".88" stroke="${colour}" stroke-width="3.4"/>` +
        `<path d="${rounded(80, 26, 3, -40, -13)}" fill="none" stroke="${colour}" stroke-width="1.1"/>` +
        text(0, 8, words, { size: 23, anchor: 'middle', colour, letterSpacing: 1 }),
      { rotate: -8 },
    ),
  );

/** The same on a small thing: a round seal. */
export const roundStamp = (name: string, words: string, colour = '#c23a28') =>
  centred(
    name,
    66,
    66,
    place(
      0,
      0,
      `<circle r="28" fill="#fff3d6" fill-opacity=".9" stroke="${colour}" stroke-width="3.4"/><circle r="23.4" fill="none" stroke="${colour}" stroke-width="1.1"/>` +
        text(0, 7.4, words, { size: 20, anchor: 'middle', colour }),
      { rotate: -10 },
    ),
  );

/** Hangs over goods that cost less than usual. */
const discount = fixed(
  'ribbon_discount',
  66,
  38,
  lifted(
    piece('M3,2H63L53,17L63,32H3Z', {
      fill: linear(['#ff7a4a', '#d8301f@.5', '#8a120e']),
      inline: COLOUR.goldLight,
      inlineWidth: 1.6,
      rim: 2.8,
    }),
  ),
);

/** A price on its two strings. */
const tag = fixed(
  'tag_price',
  160,
  64,
  '<path d="M34,0L30,18M126,0L130,18" stroke="#17100d" stroke-width="4.6"/><path d="M34,0L30,18M126,0L130,18" stroke="#c23a28" stroke-width="2.2"/>' +
    lifted(
      piece(notched(152, 46, 9, 4, 11), { fill: linear(['#fffaf0', '#f0dcae']), inline: '#c2924a', inlineWidth: 2, rim: 3 }) +
        '<path d="M30,17.5h.1M130,17.5h.1" stroke="#5a2408" stroke-width="6" stroke-linecap="round"/>',
    ),
);

/**
 * The cracks are a line laid over the finished piece. Their ends at -2,-12 and -3,12 sit one short
 * of the corners at -2,-13 and -3,13, so the long one seems to run right through; if the outline
 * changes, they have to move with it.
 */
const fragment =
  piece('M-11,-9L-2,-13L3,-8L11,-11L13,2L8,6L10,12L-3,13L-7,8L-13,9L-12,0Z', {
    fill: linear(['#fff4c4', '#f2bd55@.45', '#a9661c']),
    inline: '#fff3c8',
    inlineWidth: 1.2,
    rim: 2.4,
  }) + '<path d="M-2,-12L1,-2L-6,3L-3,12M1,-2L9,2" fill="none" stroke="#6e3a10" stroke-width="1.6"/>';

/**
 * The bow is drawn twice, dark at 9 and light at 4.4, which leaves a dark edge of 2.3 on either
 * side. It ends at -2 while the body begins at -4, so the body has to be drawn after it to cover
 * the open ends; the keyhole comes last.
 */
const lock =
  '<path d="M-8,-2V-9C-8,-20 8,-20 8,-9V-2" fill="none" stroke="#17100d" stroke-width="9"/>' +
  `<path d="M-8,-2V-9C-8,-20 8,-20 8,-9V-2" fill="none" stroke="#d8c190" stroke-width="4.4"/>` +
  piece('M-14,-4H14V15A4,4 0 0 1 10,19H-10A4,4 0 0 1 -14,15Z', {
    fill: linear(['#fff4c4', '#f2bd55@.45', '#a9661c']),
    inline: '#fff3c8',
    inlineWidth: 1.2,
    rim: 2.8,
  }) +
  '<circle cy="5" r="3.4" fill="#4a2408"/><path d="M-1.8,5H1.8L2.6,13H-2.6Z" fill="#4a2408"/>';

/**
 * The 12 at each end that don't stretch take in the margin of 2 and the corner of 8, so the
 * corners stay round at every width. It has no words of its own.
 */
export const levelBadge = (name: string) =>
  widening(
    name,
    44,
    30,
    12,
    piece(rounded(40, 26, 8, 2, 2), { fill: linear(['#c23a28', '#6e1510']), inlineWidth: 1.2, rim: 2.4 }),
  );

/**
 * A label takes its width from its words, so these can change without a new size. Sashes and
 * stamps have a fixed size: longer words would run over their edge. A stamp is red unless a colour
 * is given, as for stamp_done, stamp_dead and stamp_sold_out. badge_level, badge_vip and
 * badge_channel are bare grounds that widen.
 */
const marks: Picture[] = [
  label('badge_new', '新', '#2f8a76'),
  label('badge_hot', '火爆', '#d8502f'),
  label('badge_recommended', '推荐', '#c23a28'),
  label('badge_limited', '限时', '#a24fe0'),
  label('badge_lineup', '阵', '#c23a28'),
  label('badge_assist', '援', '#2f6ab0'),
  label('badge_away', '游历', '#2f8a76'),
  label('badge_used', '使用中', '#c23a28'),
  label('badge_usable', '可用', '#2f8a76'),
  sash('sash_double', '双倍', '#c23a28'),
  sash('sash_first', '首通', '#d8862a'),
  sash('sash_common', '通用', '#2f6ab0'),
  stamp('stamp_claimed', '已领取'),
  stamp('stamp_done', '已完成', '#2f7a5e'),
  stamp('stamp_dead', '已阵亡', '#5a4a44'),
  roundStamp('sys_icon_yzylq', '已领'),
  stamp('stamp_sold_out', '已售罄', '#5a4a44'),
  discount,
  tag,
  centred('mark_fragment', 34, 34, fragment),
  centred('lock', 44, 48, lock),
  levelBadge('badge_level'),
  widening(
    'badge_vip',
    44,
    32,
    14,
    piece(notched(40, 28, 6, 2, 2), {
      fill: linear(['#ffe9a8', '#e0a03c', '#a8651c']),
      inlineWidth: 1,
      inline: '#fff6d6',
      rim: 2.4,
    }),
  ),
  widening('badge_channel', 40, 32, 12, piece(rounded(36, 28, 6, 2, 2), { colour: '#2f8a76', inlineWidth: 1, rim: 2 })),
];

// ---- captions of tabs that are pictures ----

const TAB_CAPTIONS = [
  ['bb_art_1py', '培养'],
  ['bb_art_2zb', '装备'],
  ['bb_art_3sx', '升星'],
  ['bb_art_4jn', '锦囊'],
  ['bb_art_5wq', '武器'],
  ['bb_art_6yf', '上衣'],
  ['bb_art_7mz', '下装'],
  ['bb_art_8xz', '鞋子'],
] as const;

/**
 * However many pictures tabCaption makes of one caption, flatMap keeps this a flat list that
 * badges can spread.
 */
const captions: Picture[] = TAB_CAPTIONS.flatMap(([name, words]) => tabCaption(name, words));

// ---- power up and down ----

const arrow = (fill: string, line: string) =>
  lifted(piece('M0,-17L15,0H7V15H-7V0H-15Z', { fill, inline: line, inlineWidth: 1.4, rim: 2.8 }));

/**
 * The second arrow is the first turned by 180 degrees, and its colours turn along with it. They
 * are therefore listed from dark to light, so that after the turn the light end is on top again,
 * as in the green one.
 */
const changes: Picture[] = [
  centred('sys_icon_1shang', 40, 42, arrow(linear(['#d8ffb0', '#5cc04a', '#23762a']), '#efffd8')),
  centred('sys_icon_2shang', 40, 42, place(0, 0, arrow(linear(['#8a1710', '#e0402c', '#ffb09a']), '#ffd8c8'), { rotate: 180 })),
];

// ---- how fights between players have ended ----

const verdict = (name: string, sign: string, dyes: string[], line: string) =>
  centred(
    name,
    64,
    64,
    lifted(piece(notched(52, 52, 8, -26, -27), { fill: linear(dyes), inline: line, inlineWidth: 1.8, rim: 3 })) +
      text(0, 14, sign, { face: 'brush', size: 42, anchor: 'middle', colour: '#fff6da', outline: '#1a0805', outlineWidth: 4 }),
  );

/**
 * Two square signs in brush letters, then four labels in the order attack won, attack lost,
 * defence won, defence lost. Both defeats share one grey; only a success shows by its colour which
 * side it was on. With four characters each label is 96 wide in a picture of 100.
 */
const verdicts: Picture[] = [
  verdict('lt_icon_1sheng', '胜', ['#f0684a', '#c8321f', '#7a1812'], COLOUR.goldLight),
  verdict('lt_icon_2bai', '败', ['#8a94a0', '#5a6470', '#323a44'], '#c9d2da'),
  label('sys_art_arena1', '进攻成功', '#c23a28'),
  label('sys_art_arena2', '进攻失败', '#6a6260'),
  label('sys_art_arena3', '防守成功', '#2f8a76'),
  label('sys_art_arena4', '防守失败', '#6a6260'),
];

// ---- places in a ranking ----

const MEDALS = [
  ['#fff2b0', '#f0b53a', '#9a5a12'],
  ['#ffffff', '#c4ccd4', '#6c7884'],
  ['#ffd9b0', '#c9803f', '#6e3a14'],
] as const;

/**
 * The place in the list gives both the number in the name and the one on the disc, so MEDALS must
 * stay in the order of rank. The ribbon is drawn first and the disc covers its upper part. The
 * spread makes an ordinary array of the readonly row.
 */
const medals: Picture[] = MEDALS.map((dye, i) =>
  centred(
    `sys_icon_pm0${i + 1}`,
    64,
    72,
    place(
      0,
      -4,
      piece('M-18,8L-24,36L-13,30L-6,38L0,14L6,38L13,30L24,36L18,8Z', { colour: '#c23a28', inlineWidth: 1.2, rim: 2.6 }) +
        `<circle r="23" fill="${linear([...dye])}" stroke="${COLOUR.ink}" stroke-width="3.2"/>` +
        `<circle r="18.4" fill="none" stroke="#fff8e0" stroke-width="1.4" opacity=".9"/>` +
        text(0, 10, String(i + 1), {
          size: 28,
          anchor: 'middle',
          colour: '#fff8e2',
          outline: mix(dye[2], '#120a08', 0.4),
          outlineWidth: 5,
        }),
    ),
  ),
);

// ---- titles ----

const TITLE = { width: 200, height: 74 };

/**
 * One tail is drawn, measured from the middle of the ribbon, and a scale of -1 mirrors it to the
 * left. At a width of 544 the right one runs from 452 to 538 and the left one from 92 to 6. The
 * dark triangle is the fold behind the front.
 */
const ribbonTail = (side: 1 | -1, width: number) =>
  `<g transform="translate(${width / 2},0) scale(${side},1)">` +
  piece('M180,24H266L244,60L266,96H180Z', { fill: linear(['#9a2418', '#5e100d']), inline: '#d9a24a', inlineWidth: 2, rim: 3.4 }) +
  '<path d="M180,96L208,82H180Z" fill="#2a0705"/></g>';

/** The red ribbon above a reward. Its crown stretches: no clouds there. */
function ribbon(): Picture {
  // The front keeps 57 away from either side, so it runs from 57 to 487. The tails start at 452
  // and reach under it by 35, which hides their inner ends.
  const [width, height] = [544, 106];
  const [left, right] = [57, width - 57];
  // The strip that stretches lies exactly in the middle: 260 on the left, 24 for the crown and 260
  // on the right make 544. Its x is also what widening is told to leave alone at each end.
  const crown = { x: width / 2 - 12, width: 24 };
  const span = right - left;
  const clouds = pattern('cloud', { colour: '#ffc07a', opacity: 0.25, scale: 1.3 });
  // Both handles of an edge are at the same height, so the curve is level in the middle: the upper
  // one rises from 12 to 1.5 and sinks again. The crown lies on that level part and can be
  // stretched without a step at its ends. The two rectangles of clouds leave out 260 to 284 for
  // the same reason.
  const front = piece(
    `M${left},12C${left + span * 0.25},-2 ${right - span * 0.25},-2 ${right},12V84` +
      `C${right - span * 0.25},71 ${left + span * 0.25},71 ${left},84Z`,
    {
      fill: linear(['#ef6a50', '#c8321f@.42', '#8a1a12']),
      inline: COLOUR.goldLight,
      inlineWidth: 3,
      rim: 4,
      inside:
        `<path d="M0,0H${crown.x}V${height}H0ZM${crown.x + crown.width},0H${width}V${height}H${crown.x + crown.width}Z" ` +
        `fill="${clouds}"/>`,
    },
  );
  // The tails come first so that the front lies over them; only the front is lifted.
  return widening('ribbon_title', width, height, crown.x, ribbonTail(1, width) + ribbonTail(-1, width) + lifted(front));
}

/**
 * A plaque of 164 by 64 in a picture of 200 by 74, with 18 free at the sides, 3 above and 7 below.
 */
function titlePlaque(): Picture {
  const { width, height } = TITLE;
  const [x, y, w, h] = [18, 3, width - 36, height - 10];
  // One curl serves both ends: a flip of -1 mirrors it about its own cx, so the two face each
  // other.
  const curl = (cx: number, flip: number) =>
    `<path d="M0,8C-2,-2 12,-6 14,3C15,10 6,12 5,5M-8,14H24" fill="none" stroke="#ffb070" ` +
    `stroke-width="1.6" ` +
    `stroke-linecap="round" opacity=".5" transform="translate(${cx},${y + h / 2 - 6}) scale(${flip},1)"/>`;
  const face = plaqueFace(x, y, w, h);
  // The 64 kept at each end hold the curls whole: the left one starts from 30 and its line runs
  // from 22 to 54. Of the ornaments only the two level lines cross the 72 between, and those can
  // be drawn out without being bent.
  return widening(
    'plaque_title',
    width,
    height,
    64,
    lifted(face) +
      curl(x + 12, 1) +
      curl(x + w - 12, -1) +
      `<path d="M${x + 24},${y + 9}H${x + w - 24}M${x + 24},${y + h - 9}H${x + w - 24}" stroke="${COLOUR.goldLight}" ` +
      `stroke-width="1.2" opacity=".7"/>`,
  );
}

/**
 * Being a constant, it has no value until the module has run this far. titlePlaque above may use
 * it because it is first called for titles, at the very end. The place comes before the size here,
 * but after it in plaqueOutline.
 */
const plaqueFace = (x: number, y: number, width: number, height: number) =>
  piece(plaqueOutline(width, height, x, y), { fill: FILL.plaque, inline: COLOUR.gold, inlineWidth: 3, rim: 4 });

/** The coloured head of a tip, by the quality of what it tells about. */
const TIP_HEADS: [string, Quality][] = [
  ['bb_bg_tips1h', 'red'],
  ['bb_bg_tips2l', 'green'],
  ['bb_bg_tips3h', 'orange'],
  ['bb_bg_tips4z', 'purple'],
  ['bb_bg_tips5l', 'blue'],
];

/**
 * The head is rounded by 14 at the top and cut straight at the bottom, at 117 of 120. The
 * quality's light colour goes only into the inner line; the ground runs from nearly the base
 * colour to darker than the deep one.
 */
function tipHead([name, quality]: [string, Quality]): Picture {
  const { light, base, deep } = QUALITY[quality];
  const [width, height] = [96, 120];
  const outline = `M15,1H${width - 15}A14,14 0 0 0 ${width - 1},15V${height - 3}H1V15A14,14 0 0 0 15,1Z`;
  return stretching(
    name,
    width,
    height,
    24,
    piece(outline, {
      fill: linear([mix(base, deep, 0.15), `${mix(base, deep, 0.5)}@.6`, mix(deep, '#120a08', 0.25)]),
      inline: light,
      inlineWidth: 1.8,
      rim: 2.4,
    }),
  );
}

/** A robed figure without a face, for heroes that are still on their way. */
const figureWaits = fixed(
  'figure_waits',
  100,
  190,
  `<g fill="#2b1a10" opacity=".34"><path d="M41,13C41,4 59,4 59,13L62,20H38Z"/><ellipse cx="50" cy="34" rx="16" ry="19"/>` +
    `<path d="M40,50H60C74,53 81,64 83,82L88,120L78,124L75,104L86,180C70,188 30,188 14,180L25,104L22,124L12,120L17,82C19,64 26,53 40,50Z"/></g>`,
);

/**
 * A picture made above leaves the module only if it is listed here or in titles, or comes from an
 * exported function.
 */
export const badges: Picture[] = [
  figureWaits,
  ...starPictures,
  ...seals,
  ...careers,
  ...skillKinds,
  ...marks,
  ...captions,
  ...changes,
  ...medals,
  ...verdicts,
  ribbon(),
];

/** Grounds for titles, in every width. */
export const titles: Picture[] = [titlePlaque(), ...TIP_HEADS.map(tipHead)];
