import type { Jobs } from '../job';
import { MOTIFS } from '../icons/motifs';
import { COLOUR } from '../kit/colours';
import { type Picture, sheet } from '../kit/sheet';
import { linear, piece, place, radial, text } from '../kit/svg';
import { LOGO, logo } from '../scene/logo';
import { centred, fixed, lifted, stretching, UI_RESOLUTION, widening } from './picture';
import { barTrack, notched } from './shapes';

/** A server's state as a small lamp. */
const lamp = (name: string, light: string, base: string, deep: string) =>
  centred(
    name,
    26,
    26,
    `<circle r="9.4" fill="${radial([light, base, deep], 0.42, 0.36, 0.66)}" stroke="#160906" stroke-width="2.4"/>` +
      '<circle cx="-3" cy="-3.4" r="2.4" fill="#fff" opacity=".75"/>',
  );

const medal = (name: string, caption: string, icon: string) =>
  fixed(
    name,
    84,
    100,
    place(
      42,
      40,
      lifted(
        `<circle r="32" fill="${linear(['#4a2119', '#1c0c09'])}" stroke="#1a0b08" stroke-width="7"/><circle r="32" fill="none" ` +
          `stroke="${COLOUR.gold}" stroke-width="2.8"/>`,
      ) +
        place(0, -1, icon, { scale: 0.46 }) +
        text(0, 50, caption, { size: 20, anchor: 'middle', colour: '#fff3d4', outline: '#3a140c', outlineWidth: 5 }),
    ),
  );

/** The long bar of the loading screen: a scroll of lacquer between two gold caps. */
const loadingTrack = widening(
  'login_bar_track',
  96,
  44,
  34,
  lifted(
    `<g transform="translate(12,8)">${barTrack(0, 0, 72, 26)}</g>` +
      [
        [4, 0],
        [74, 0],
      ]
        .map(([x]) =>
          piece(notched(18, 36, 4, x, 3), {
            fill: linear(['#fff4c4', '#f2bd55@.45', '#a9661c']),
            inline: '#fff3c8',
            inlineWidth: 1.2,
            rim: 2.6,
          }),
        )
        .join(''),
  ),
);

const serverTab = (name: string, fill: string, line: string) =>
  stretching(name, 64, 72, 22, lifted(piece(notched(56, 64, 8, 4, 2), { fill, inline: line, inlineWidth: 1.8, rim: 2.8 })));

const chevron = ['#3a140c', '#ffd98a']
  .map(
    (colour, i) =>
      `<path d="M-4,-9L5,0L-4,9" fill="none" stroke="${colour}" stroke-width="${i ? 3.6 : 7}" stroke-linecap="round" ` +
      `stroke-linejoin="round"/>`,
  )
  .join('');

const pictures = async (): Promise<Picture[]> => [
  lamp('login_icon_huidian', '#f0ece2', '#a8a196', '#5f594f'),
  lamp('login_icon_lvdian', '#d8ffc0', '#4fc04a', '#1f6a22'),
  lamp('login_icon_hongdian', '#ffc0a8', '#e5322b', '#8a0f0c'),
  fixed('login_logo', LOGO.width, LOGO.height, await logo()),
  medal('login_btn_notice', '公告', MOTIFS.scroll()),
  medal('login_btn_service', '客服', MOTIFS.letter()),
  medal('login_btn_account', '账号', MOTIFS.token()),
  centred('login_arrow', 20, 28, chevron),
  loadingTrack,
  widening(
    'login_bar_fill',
    32,
    16,
    10,
    `<path d="M0,0H32V16H0Z" fill="${linear(['#ffe58e', '#f2b04a@.5', '#e07f1e'])}"/>` +
      `<path d="M0,2H32V6H0Z" fill="#fff" opacity=".45"/>`,
  ),
  serverTab('login_tab_on', linear(['#e0503a', '#a8281c@.5', '#6e1510']), COLOUR.goldLight),
  serverTab('login_tab_off', linear(['#fff4d8', '#e2c68e']), '#fffdf2'),
];

/** What only the screens before the game show. */
export const jobs: Jobs = () => [
  {
    name: 'ui login/login',
    make: async () => sheet('assets/ui/login/login', await pictures(), { resolution: UI_RESOLUTION, format: 'soft' }),
  },
];
