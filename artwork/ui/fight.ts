import { ARTIFACTS } from '../../sandbox/world/items/artifacts';
import type { MotifLook } from '../icons/look';
import { MOTIFS } from '../icons/motifs';
import type { Jobs } from '../job';
import { COLOUR } from '../kit/colours';
import { type Picture, sheet } from '../kit/sheet';
import { linear, piece, place, softShadow, text } from '../kit/svg';
import { centred, fixed, lifted, UI_RESOLUTION, widening } from './picture';
import { FILL, notched, rounded, screenBar } from './shapes';

// ---- words that fly up beside the numbers ----

type Tone = 'blow' | 'gain' | 'ban' | 'poison' | 'fire' | 'calm';

const TONE: Record<Tone, { fill: string; outline: string }> = {
  blow: { fill: linear(['#fffbe6', '#ffe6a6']), outline: '#a81c10' },
  gain: { fill: linear(['#fbffe6', '#c6f58a']), outline: '#1d5a20' },
  ban: { fill: linear(['#ffffff', '#d8c8ff']), outline: '#4b1a80' },
  poison: { fill: linear(['#f4ffd6', '#a8e05a']), outline: '#2a4a10' },
  fire: { fill: linear(['#fff6c8', '#ffb04a']), outline: '#8a1c08' },
  calm: { fill: linear(['#ffffff', '#b8e0ff']), outline: '#143f86' },
};

const WORDS: [name: string, word: string, tone: Tone][] = [
  ['txt_baoji1', '暴击', 'blow'],
  ['txt_baoji2', '暴击', 'gain'],
  ['txt_mabi', '麻痹', 'ban'],
  ['txt_xuanyun', '眩晕', 'ban'],
  ['sys_art_zhandou19', '沉默', 'ban'],
  ['sys_art_zhandou17', '禁疗', 'ban'],
  ['txt_zhongdu', '中毒', 'poison'],
  ['txt_zhuoshao', '灼烧', 'fire'],
  ['sys_art_zhandou7', '引火', 'fire'],
  ['txt_qingchu', '破除', 'calm'],
  ['txt_shabi', '闪避', 'calm'],
  ['sys_art_zhandou13', '免疫', 'calm'],
  ['sys_art_zhandou21', '减伤', 'calm'],
  ['nuqilan', '怒气', 'calm'],
  ['nuqi', '怒气', 'fire'],
  ['txt_wudi', '无敌', 'gain'],
  ['sys_art_zhandou8', '复活', 'gain'],
  ['sys_art_zhandou2', '救主', 'gain'],
  ['sys_art_zhandou3', '仁德', 'gain'],
  ['sys_art_zhandou4', '追击', 'blow'],
  ['sys_art_zhandou10', '追猎', 'blow'],
  ['sys_art_zhandou16', '易伤', 'blow'],
  ['sys_art_zhandou15', '破无敌', 'blow'],
  ['sys_art_zhandou18', '桃园', 'blow'],
  ['sys_art_zhandou1', '魅惑', 'ban'],
];

function word(name: string, letters: string, tone: Tone, size = 36): Picture {
  const { fill, outline } = TONE[tone];
  const width = [...letters].length * (size + 2) + 14,
    height = size + 14;
  return fixed(
    name,
    width + (width % 2),
    height,
    text(width / 2 + 1, height / 2 + size * 0.34, letters, {
      face: 'brush',
      size,
      anchor: 'middle',
      colour: fill,
      outline,
      outlineWidth: size * 0.2,
      letterSpacing: 2,
    }),
  );
}

// ---- over a hero's head: level, health, anger ----

/** The health bar's hollow lies 32 right of the left end, where the client puts 79 x 8 of fill, and the anger below it. */
const nameBar = fixed(
  'zz_name_bg',
  114,
  22,
  `<path d="${rounded(82, 18, 4, 30.5, 1)}" fill="#1a0c08" stroke="#e3c48a" stroke-width="1"/>` +
    `<path d="${rounded(79, 4.6, 1, 32, 11.2)}" fill="#4a2c20"/>` +
    `<path d="${notched(31, 17, 4, 1, 0.8)}" fill="${linear(['#c23a28', '#6e1510'])}" stroke="${COLOUR.ink}" ` +
    `stroke-width="1.6"/>` +
    `<path d="${notched(28, 14, 3.4, 2.5, 2.3)}" fill="none" stroke="${COLOUR.gold}" stroke-width="1"/>`,
);

const fill = (name: string, colours: [string, string, string]): Picture => ({
  name,
  width: 12,
  height: 8,
  grid: [2, 0, 8, 8],
  body: `<path d="${rounded(12, 8, 2)}" fill="${linear(colours)}"/><path d="M2,1.4H10V3H2Z" fill="#fff" opacity=".45"/>`,
});

const angerPip: Picture = {
  name: 'zz_name_nl',
  width: 12,
  height: 5,
  grid: [2, 1, 8, 3],
  body: `<path d="M0,0H12V5H0Z" fill="${linear(['#fff2a0', '#ffc04a@.4', '#f0801a'])}"/>`,
};

const flame = centred(
  'huihe',
  26,
  30,
  piece('M0,-12C4,-6 10,-3 9,5C8,11 4,13 0,13C-5,13 -9,10 -9,5C-9,1 -6,-1 -5,-5C-2,-4 -1,-8 0,-12Z', {
    fill: linear(['#fff2a0', '#ff9a2a@.5', '#d8301a']),
    inline: '#fff6c8',
    inlineWidth: 1,
    rim: 2,
  }),
);

// ---- the upper bar with both sides' names, and the buttons ----

const seat = (cx: number) =>
  `<circle cx="${cx}" cy="56" r="46" fill="${linear(['#4a2119', '#1c0c09'])}" stroke="${COLOUR.ink}" ` +
  `stroke-width="5"/>` +
  `<circle cx="${cx}" cy="56" r="45" fill="none" stroke="${COLOUR.gold}" stroke-width="2.8"/>`;

const banner = fixed(
  'fightbg1',
  720,
  142,
  screenBar('M-10,-10H730V104H640C620,104 612,122 590,122H130C108,122 100,104 80,104H-10Z', { inlineWidth: 2.6 }) +
    `<g filter="${softShadow()}">${seat(56) + seat(664)}</g>` +
    `<g filter="${softShadow()}">${piece('M360,6L414,30V96L360,130L306,96V30Z', {
      fill: linear(['#e0503a', '#a8281c@.45', '#5e100d']),
      inline: COLOUR.goldLight,
      inlineWidth: 2.6,
      rim: 4,
    })}</g>` +
    text(360, 84, '战', {
      face: 'brush',
      size: 62,
      anchor: 'middle',
      colour: FILL.goldLetters,
      outline: '#3a0a07',
      outlineWidth: 6,
    }),
);

const roundPlate: Picture = {
  name: 'fightroundbg',
  width: 48,
  height: 34,
  grid: [20, 0, 8, 34],
  body: piece(notched(46, 31, 8, 1, 1), { fill: FILL.lacquer, inline: COLOUR.gold, inlineWidth: 1.6, rim: 2.4 }),
};

/** The place of a formation's sign while there is none. */
const noFormation = centred(
  'nonematrix',
  90,
  90,
  `<circle r="40" fill="${linear(['#2a120e', '#4a2119'])}"/>` +
    [
      [-16, -14],
      [-16, 14],
      [8, -20],
      [8, 0],
      [8, 20],
    ]
      .map(
        ([x, y]) =>
          `<circle cx="${x}" cy="${y}" r="6.4" fill="none" ` + `stroke="${COLOUR.gold}" stroke-width="2" opacity=".45"/>`,
      )
      .join(''),
);

function roundButton(name: string, caption: string, sign: string): Picture {
  return fixed(
    name,
    76,
    72,
    place(
      38,
      33,
      lifted(
        `<circle r="29" fill="${linear(['#f0705a', '#c43023', '#7d1410'])}" stroke="#160906" stroke-width="6"/><circle ` +
          `r="29" fill="none" ` +
          `stroke="${COLOUR.gold}" stroke-width="2.8"/>`,
      ) +
        '<circle r="23.6" fill="none" stroke="#fff0c8" stroke-width="1" opacity=".5"/>' +
        place(0, -5, sign) +
        text(0, 32, caption, { size: 19, anchor: 'middle', colour: '#fff6d6', outline: '#3a0a07', outlineWidth: 5 }),
    ),
  );
}

const light = (path: string) =>
  `<path d="${path}" fill="#4a0906" stroke="#4a0906" stroke-width="4" stroke-linejoin="round"/>` +
  `<path d="${path}" fill="#fff6d6"/>`;

const speedGround = fixed(
  'zz_icon_sudubg',
  120,
  42,
  lifted(
    `<path d="${rounded(112, 35, 17, 4, 2)}" ` +
      `fill="${linear(['#7cc4ac', '#2f8a76', '#175246'])}" stroke="#160906" stroke-width="4.4"/>` +
      `<path d="${rounded(110, 33, 16, 5, 3)}" fill="none" stroke="${COLOUR.gold}" stroke-width="2.2"/>`,
  ) + text(38, 26.5, '加速', { size: 20, anchor: 'middle', colour: '#fff6d6', outline: '#0b2f28', outlineWidth: 4 }),
);

const speedStep = (step: number) =>
  fixed(
    `zz_icon_sudu${step}`,
    34,
    44,
    text(17, 29.5, `x${step}`, {
      face: 'sans',
      weight: 900,
      size: 25,
      anchor: 'middle',
      colour: linear(['#fffbe2', '#ffd76a']),
      outline: '#0b2f28',
      outlineWidth: 5,
    }),
  );

const pictures: Picture[] = [
  ...WORDS.map(([name, letters, tone]) => word(name, letters, tone)),
  word('txt_zongshanghai', '总伤害', 'blow', 46),
  word('txt_zongzhiliao', '总治疗', 'gain', 46),
  nameBar,
  fill('zz_name_xue1', ['#d6ff9a', '#5cc04a', '#2a7a2c']),
  fill('zz_name_xue1_foe', ['#ffc09a', '#e0502a', '#96150f']),
  fill('zz_name_xue2', ['#fff0b8', '#ffb04a', '#d8601a']),
  angerPip,
  fixed('zz_name_nlg', 2, 6, '<path d="M0,0H2V6H0Z" fill="#1a0c08"/>'),
  flame,
  banner,
  roundPlate,
  noFormation,
  roundButton('y_yh_tb2', '跳过', light('M-16,-10L-3,0L-16,10ZM-2,-10L11,0L-2,10ZM12,-10H16V10H12Z')),
  roundButton('zz_icon_tuichu', '离开', light('M-14,-11H2V-7H-10V7H2V11H-14ZM4,-9L16,0L4,9V3H-5V-3H4Z')),
  speedGround,
  speedStep(1),
  speedStep(2),
  speedStep(3),
  widening('fight_hp_track', 48, 24, 20, '<path d="M1,1H47L36,23H1Z" fill="#140806" stroke="#d9a54c" stroke-width="1.8"/>'),
  widening('fight_hp_fill', 40, 20, 16, `<path d="M0,0H40L30,20H0Z" fill="${linear(['#c6f58a', '#4fae45', '#1f6a22'])}"/>`),
  widening('fight_hp_fill_foe', 40, 20, 16, `<path d="M0,0H40L30,20H0Z" fill="${linear(['#ffb27a', '#e0502a', '#a81c14'])}"/>`),
];

/** The artifacts of a side, in a row below its name. */
const artifacts = ARTIFACTS.map(({ id, look }) => {
  const { motif, tier, dye } = look as MotifLook;
  return centred(
    `ft${id}`,
    40,
    40,
    `<circle r="18" fill="${linear(['#5a2a1c', '#2a110c'])}" stroke="${COLOUR.gold}" stroke-width="2"/>` +
      place(0, 0, MOTIFS[motif](tier ?? 2, dye), { scale: 0.3 }),
  );
});

/** What stands over and around the battle. */
export const jobs: Jobs = () => [
  {
    name: 'ui fight/fightui',
    make: () => sheet('assets/ui/fight/fightui', [...pictures, ...artifacts], { resolution: UI_RESOLUTION, format: 'soft' }),
  },
];
