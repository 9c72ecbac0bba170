import { HEROES } from '../../sandbox/world/heroes';
import { KINGDOM, type Kingdom } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { clip, linear, place, text } from '../kit/svg';
import { MOTIFS } from '../icons/motifs';
import { figure } from '../puppet/figure';
import { lookOf } from '../puppet/wardrobe';
import { notched } from '../ui/shapes';
import { archedGate, banner, flag, glow, hall, lantern, rampart, roof, stairs, TILES } from './architecture';
import { isle, mountains } from './mountains';
import { path } from './path';
import { bamboo } from './plants';
import { cloud, sun } from './sky';
import { boat, waves } from './water';

/** The wide pictures of the hubs' modes: each has a light of its own, so that they are told apart from afar. */

interface Mode {
  width: number;
  height: number;
  title: string;
  scene: () => string;
}

const LOW = { width: 688, height: 184 };
const HIGH = { width: 688, height: 430 };
const EDGE = { x: 4, top: 3, bottom: 7 };

const fill = (height: number, colours: string[]) => `<rect width="688" height="${height}" fill="${linear(colours)}"/>`;

export const hero = (name: string, x: number, y: number, scale: number, mirrored = false) =>
  place(x, y, figure(lookOf(HEROES.find((one) => one.name === name)!)), { scale: mirrored ? -scale : scale, scaleY: scale });

// ---- The trials

/** Five treasures in the light that they give. */
const treasury = () => {
  const goods = [
    MOTIFS.coin(),
    MOTIFS.book(4, '#245a8a', '经'),
    MOTIFS.helmet(4, '#b3261e'),
    MOTIFS.twinSwords(5),
    MOTIFS.silkBag(4),
  ];
  return (
    fill(LOW.height, ['#8a4a1c', '#c8862e@.6', '#e8b554']) +
    glow(482, 96, 260, 0.85, '#fff0b0') +
    hall(482, 150, 400, 130, { colour: '#8a2a18', bays: 5, door: false, light: '#ffdf8a' }) +
    fillShade(LOW.height, '#5a2a0c', 0.3) +
    goods.map((drawing, i) => place(334 + i * 74, 112, drawing, { scale: 0.74 })).join('')
  );
};

const fillShade = (height: number, colour: string, strength: number) =>
  `<rect width="688" height="${height}" fill="${linear([`${colour}@0@${strength}`, `${colour}@.5@${strength / 3}`, `${colour}@1@${strength}`])}"/>`;

export const stars = (height: number, seed: number) => {
  const random = randomFrom(seed);
  return Array.from(
    { length: 34 },
    () => path`<circle cx="${random() * 688}" cy="${random() * height * 0.7}" r="${0.7 + random() * 1.2}" fill="#fff4c8"/>`,
  ).join('');
};

/** So many lit storeys, the lowest on the ground line. */
export const towerOf = (cx: number, ground: number, storeys: number, width: number, colour = TILES.night) =>
  Array.from({ length: storeys }, (_, i) => {
    const size = 1 - i * 0.09;
    const y = ground - i * width * 0.36;
    return (
      hall(cx, y, width * 0.62 * size, width * 0.26, { bays: 3, door: i === 0 }) +
      roof(cx, y - width * 0.24, width * size, width * 0.17, colour)
    );
  }).join('');

const tower = () =>
  fill(LOW.height, ['#12203f', '#274a72@.6', '#5a7a92']) +
  stars(LOW.height, 5) +
  sun(300, 52, 24, '#ffe9a8') +
  mountains(420, 186, 700, 110, 9, { colours: ['#1f3a5a', '#2a4a68'], mist: '#5a7a92' }) +
  towerOf(540, 200, 5, 108) +
  cloud(400, 160, { scale: 0.8, colour: '#8aa8ba' }) +
  cloud(660, 168, { scale: 0.7, colour: '#8aa8ba', mirrored: true });

/** One against all who will ever come. */
const endless = () => {
  const random = randomFrom(8);
  const ranks = [0, 1, 2].map((rank) => {
    const y = 104 + rank * 26;
    const scale = 0.5 + rank * 0.22;
    return Array.from({ length: 12 - rank * 3 }, (_, i) =>
      banner(384 + i * (30 + rank * 14) + random() * 8, y + 30, 48, rank % 2 ? '#5a2a7a' : '#3a1a52', '', scale * 1.3),
    ).join('');
  });
  return (
    fill(LOW.height, ['#2a1240', '#6a2f72@.5', '#d87a6a']) +
    sun(560, 74, 34, '#e8503c') +
    mountains(480, 150, 640, 90, 15, { colours: ['#3a1a52', '#4a2260'], mist: '#a8567a' }) +
    ranks.join('') +
    hero('赵云', 336, 182, 0.42)
  );
};

export const flames = (x: number, y: number, scale: number) =>
  place(
    x,
    y,
    `<path d="M-16,0C-26,-18 -10,-24 -14,-44C0,-36 2,-24 4,-30C6,-38 2,-46 6,-56C20,-42 12,-28 18,-24C26,-18 26,-6 16,0Z" fill="${linear(['#ffe08a', '#f0842e@.5', '#c8301c'])}"/><path d="M-6,0C-10,-10 -2,-14 -2,-24C8,-18 10,-6 6,0Z" fill="#fff4c0"/>`,
    { scale },
  );

/** The fleet burns below the red cliffs. */
const redCliffs = () =>
  fill(LOW.height, ['#3a0f0c', '#a8301a@.5', '#f0903c']) +
  mountains(600, 150, 420, 130, 21, { colours: ['#7a2416', '#932f1c'], mist: '#e0702c', count: 5 }) +
  `<rect y="118" width="688" height="70" fill="${linear(['#c85a24', '#5a1c14@.5', '#2a0e0c'])}"/>` +
  waves(0, 112, 688, 76, 0.35) +
  glow(400, 120, 150, 0.7, '#ffb040') +
  glow(560, 126, 130, 0.6, '#ffb040') +
  [
    [318, 128, 0.72],
    [412, 140, 0.92],
    [520, 134, 0.8],
    [622, 146, 1],
  ]
    .map(
      ([x, y, scale], i) =>
        flames(x - 6, y - 34 * scale, scale * 1.1) +
        boat(x, y, { scale, mirrored: i % 2 > 0 }) +
        flames(x + 22 * scale, y - 8, scale * 0.7),
    )
    .join('');

/** The guild's drums call against a giant. */
const giant = () =>
  fill(LOW.height, ['#0f3a34', '#2f7a62@.6', '#a8c890']) +
  mountains(460, 170, 660, 120, 33, { colours: ['#1f5a4a', '#2a6a54'], mist: '#8ab48a' }) +
  bamboo(660, 190, 3, { scale: 1.2 }) +
  bamboo(268, 190, 6, { scale: 1.1 }) +
  glow(470, 70, 130, 0.55, '#ffe08a') +
  hero('孟获', 470, 332, 0.86) +
  place(350, 150, MOTIFS.drum(4, '#b3261e', '战'), { scale: 0.62 }) +
  place(594, 150, MOTIFS.drum(4, '#b3261e', '战'), { scale: 0.62 });

// ---- Behind the relics

/** Down to the emperors' rest, between warriors of clay. */
const tomb = () => {
  const guards = [0, 1, 2].flatMap((row) =>
    [-1, 1].map((side) => {
      const x = 430 + side * (96 + row * 48);
      return place(
        x,
        320 + row * 48,
        `<g style="filter:grayscale(1) sepia(.5) brightness(${0.62 + row * 0.1})">${figure(lookOf(HEROES.find(({ name }) => name === (side > 0 ? '严颜' : '周仓'))!))}</g>`,
        { scale: -side * (0.4 + row * 0.1), scaleY: 0.4 + row * 0.1 },
      );
    }),
  );
  return (
    fill(HIGH.height, ['#0c1416', '#1f3a38@.5', '#3a2a1c']) +
    rampart(430, 270, 620, 170) +
    archedGate(430, 270, 150, 150) +
    fillShade(HIGH.height, '#06100f', 0.55) +
    glow(430, 210, 170, 0.8, '#7affc8') +
    stairs(430, 262, 190, 180, '#6a7a6a') +
    guards.join('') +
    lantern(330, 96, 1.6) +
    lantern(530, 96, 1.6)
  );
};

const KINGDOMS: Kingdom[] = ['wei', 'shu', 'wu', 'qun'];

/** Four lands above the clouds, one for each kingdom. */
const islands = () => {
  const places = [
    [330, 190, 0.8],
    [500, 130, 0.72],
    [596, 262, 0.94],
    [410, 318, 1],
  ];
  const lands = KINGDOMS.map((kingdom, i) => {
    const [x, y, scale] = places[i];
    const { base, sign } = KINGDOM[kingdom];
    return place(
      x,
      y,
      isle(0, 0, 170, 96, 40 + i) +
        hall(0, 0, 66, 26, { bays: 3 }) +
        roof(0, -24, 96, 24, base) +
        place(40, 0, place(1, -62, flag(base, sign)) + `<path d="M0,0V-64" stroke="#5a3a20" stroke-width="3"/>`),
      { scale },
    );
  });
  return (
    fill(HIGH.height, ['#6ab0c0', '#bfe0cc@.45', '#fbe6b0']) +
    sun(628, 62, 32, '#f0805a') +
    mountains(420, 330, 760, 190, 51, { colours: ['#7ab0b8', '#8ac0b0'], mist: '#f6e8c0' }) +
    lands[1] +
    cloud(470, 190, { scale: 1.1 }) +
    lands[0] +
    cloud(300, 262, { scale: 1.2, mirrored: true }) +
    lands[2] +
    cloud(600, 348, { scale: 1.3 }) +
    lands[3] +
    cloud(380, 408, { scale: 1.6 }) +
    cloud(90, 330, { scale: 1.3, mirrored: true }) +
    cloud(640, 424, { scale: 1.4 })
  );
};

// ---- Where several servers meet

const RIDERS = [
  ['赵云', 176, '#f4efe2'],
  ['马超', 314, '#8a5a34'],
  ['关羽', 452, '#a8392a'],
] as const;

/** A white deer before the hunters of eight servers. */
const deerHunt = () => {
  const banners = Array.from({ length: 8 }, (_, i) =>
    banner(210 + i * 62, 238 + (i % 2) * 14, 92, KINGDOM[KINGDOMS[i % 4]].base, KINGDOM[KINGDOMS[i % 4]].sign, 1.3),
  );
  return (
    fill(HIGH.height, ['#27506a', '#e8a868@.44', '#f8dca0@.56', '#b98a4c']) +
    sun(520, 150, 46, '#f06a44') +
    mountains(420, 240, 820, 170, 61, { colours: ['#4a7a86', '#5f9a94'], mist: '#f0c890' }) +
    `<rect y="236" width="688" height="194" fill="${linear(['#d8b878', '#a8763e'])}"/>` +
    banners.join('') +
    RIDERS.map(([name, x, coat]) => hero(name, x - 18, 350, 0.42) + place(x, 400, runner(coat, false), { scale: 1.05 })).join(
      '',
    ) +
    place(600, 392, runner('#ffffff', true), { scale: 0.86 }) +
    cloud(120, 120, { scale: 1.2 }) +
    cloud(640, 96, { scale: 0.9, mirrored: true })
  );
};

const ANTLERS = 'M32,-152C26,-172 12,-176 8,-190M22,-170L34,-186M44,-152C48,-172 60,-176 62,-192M50,-170L38,-184';
const MANE =
  'M14,-96C10,-116 10,-140 26,-156L34,-150C26,-130 30,-112 26,-96ZM-60,-78C-84,-82 -92,-62 -98,-44C-84,-50 -72,-54 -60,-66Z';

/** Runs to the right: a deer, or a horse. */
const runner = (coat: string, isDeer: boolean) => {
  const line = `fill="none" stroke="#17100d" stroke-linecap="round"`;
  const leg = (d: string) =>
    `<path d="${d}" ${line} stroke-width="14"/><path d="${d}" fill="none" stroke="${coat}" stroke-width="8" stroke-linecap="round"/>`;
  const head = isDeer
    ? `<path d="${ANTLERS}" ${line} stroke-width="8"/><path d="${ANTLERS}" fill="none" stroke="#e3b15a" stroke-width="3.6" stroke-linecap="round"/>`
    : `<path d="${MANE}" fill="#2a160c" stroke="#17100d" stroke-width="3"/>`;
  return (
    leg('M-44,-52L-72,-22L-66,2') +
    leg('M-34,-50L-40,-18L-54,0') +
    leg('M26,-56L48,-28L36,-2') +
    leg('M34,-58L62,-38L74,-14') +
    `<path d="M-62,-78C-50,-100 -10,-96 16,-98C26,-112 28,-134 24,-148C34,-158 52,-152 56,-142L74,-132C74,-122 58,-122 50,-122C48,-100 46,-72 34,-56C10,-42 -34,-42 -52,-50C-64,-56 -66,-66 -62,-78Z" fill="${coat}" stroke="#17100d" stroke-width="4"/>` +
    head +
    `<circle cx="50" cy="-138" r="3.4" fill="#17100d"/>`
  );
};

const METALS = ['#a8744a', '#c9d2da', '#f0c04a', '#7fd4e0', '#f07a5a'];

/** A stair of medals that nobody has climbed yet. */
const medalStair = () =>
  fill(HIGH.height, ['#1f2a4a', '#5a6a92@.5', '#b8bcc8']) +
  stars(HIGH.height, 12) +
  mountains(420, 330, 800, 170, 73, { colours: ['#3a4a72', '#4a5a82'], mist: '#a8b0c4' }) +
  METALS.map((metal, i) => {
    const [x, y, size] = [190 + i * 100, 330 - i * 46, 30 + i * 4];
    return (
      glow(x, y - 44, 70, 0.4, metal) +
      `<path d="M${x - 48},${y}H${x + 48}V430H${x - 48}Z" fill="${linear(['#8a93ac', '#3f4a68'])}" stroke="#17100d" stroke-width="3.4"/>` +
      `<circle cx="${x}" cy="${y - 46}" r="${size}" fill="${metal}" stroke="#17100d" stroke-width="4"/><circle cx="${x}" cy="${y - 46}" r="${size - 8}" fill="none" stroke="#fff8e2" stroke-width="2.4" opacity=".8"/>` +
      text(x, y - 34, '一二三四五'[i], { size: size * 0.95, anchor: 'middle', colour: '#2a160c' })
    );
  }).join('') +
  cloud(210, 404, { scale: 1.7, colour: '#d4d8e2' }) +
  cloud(430, 380, { scale: 1.6, colour: '#d4d8e2', mirrored: true }) +
  cloud(620, 330, { scale: 1.5, colour: '#d4d8e2' });

export const MODES: Readonly<Record<string, Mode>> = {
  ll_bg_rc: { ...LOW, title: '日常副本', scene: treasury },
  ll_bg_gg: { ...LOW, title: '过关斩将', scene: tower },
  ll_bg_sw: { ...LOW, title: '守卫荆州', scene: endless },
  ll_bg_hs: { ...LOW, title: '火烧赤壁', scene: redCliffs },
  ll_bg_jtb: { ...LOW, title: '军团BOSS', scene: giant },
  ra_bg_dh: { ...HIGH, title: '大汉皇陵', scene: tomb },
  ra_bg_jz: { ...HIGH, title: '九州秘境', scene: islands },
  kf_bg_zl: { ...HIGH, title: '跨服逐鹿', scene: deerHunt },
  kf_bg_dw: { ...HIGH, title: '跨服段位', scene: medalStair },
};

export function modePicture(name: string): string {
  const { width, height, title, scene } = MODES[name];
  const outline = notched(width - EDGE.x * 2, height - EDGE.top - EDGE.bottom, 14, EDGE.x, EDGE.top);
  const isHigh = height > LOW.height;
  const shade = `<rect width="${width}" height="${height}" fill="${linear(['#140806@0@.7', '#140806@.36@.42', '#140806@.5@0'], 0, 0, 1, 0)}"/>`;
  const letters = text(40, isHigh ? 96 : 112, title, {
    face: 'brush',
    size: isHigh ? 62 : 58,
    colour: linear(['#fffbe6', '#ffd98a']),
    outline: '#1c0a06',
    outlineWidth: 9,
    letterSpacing: 2,
  });
  return (
    `<g clip-path="${clip(outline)}">${scene()}${isHigh ? '' : shade}</g>` +
    `<path d="${outline}" fill="none" stroke="#17100d" stroke-width="5"/><path d="${outline}" fill="none" stroke="#e3b15a" stroke-width="2.2"/>` +
    letters
  );
}
