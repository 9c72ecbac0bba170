/*
 * Draws the place where generals are called: a standard for each of four kingdoms, a pole, two
 * marks for an empty place, a courtyard and its tripod. The courtyard is one tall scene, cut into
 * a main picture and three strips that carry it on above and below. The main picture is shrunk,
 * while the strips are cut without that factor.
 */
import { COURTYARD, courtyard, greatTripod, TRIPOD } from '../../scene/courtyard';
import {
  centred,
  COLOUR,
  fixed,
  KINGDOM,
  type Kingdom,
  lighter,
  linear,
  type Picture,
  piece,
  stretching,
  text,
} from '../drawing';
import { cut, SHRUNK } from '../scenery';

/** What a kingdom's generals gather under: cloth on a crossbar, its sign large on it. */
function standard(name: string, kingdom: Kingdom): Picture {
  const { base, deep, light, sign } = KINGDOM[kingdom];
  const cloth = 'M-43,-82H43V62L21,84L0,66L-21,84L-43,62Z';
  // At 48 to either side the tassels hang clear of the cloth, which ends at 43. They start at -84,
  // behind the bar that is drawn after them, so their upper ends are hidden.
  const tassel = (x: number) =>
    `<path d="M${x},-84V-58" stroke="#7a1a10" stroke-width="5"/><path d="M${x - 5},-58H${x + 5}L${x + 3},-38H${x - 3}Z" fill="#d8402f" stroke="${COLOUR.ink}" stroke-width="1.6"/>`;
  // The sign is written in the kingdom's deep colour, the same that the cloth ends in, so it needs
  // the pale disc drawn before it to stand out.
  return centred(
    name,
    110,
    206,
    piece(cloth, {
      fill: linear([lighter(base, 0.2), base, deep]),
      pattern: 'cloud',
      patternColour: light,
      patternOpacity: 0.4,
      inline: COLOUR.goldLight,
      inlineWidth: 2.4,
      rim: 3.2,
    }) +
      `<circle cy="-10" r="33" fill="${linear(['#fff8e0', '#ecd29a'])}" stroke="${COLOUR.gold}" stroke-width="3.4"/>` +
      text(0, 9, sign, { face: 'brush', size: 54, anchor: 'middle', colour: deep }) +
      tassel(-48) +
      tassel(48) +
      piece('M-52,-92H52V-82H-52Z', { fill: linear(['#ffe6a6', '#b9772a']), inlineWidth: 0, rim: 2.8 }) +
      `<circle cy="-93" r="7" fill="${COLOUR.gold}" stroke="${COLOUR.ink}" stroke-width="2.4"/>`,
  );
}

/** A large mark that stands where somebody is missing. */
const mark = (name: string, sign: string) =>
  fixed(
    name,
    60,
    90,
    text(30, 76, sign, {
      size: 84,
      anchor: 'middle',
      colour: linear(['#fff6d0', '#f0b040']),
      outline: '#4a1208',
      outlineWidth: 9,
    }),
  );

export const sheet: Picture[] = [
  standard('jjf_icon_zywei', 'wei'),
  standard('jjf_icon_zyshu', 'shu'),
  standard('jjf_icon_zywu', 'wu'),
  standard('jjf_icon_zyqun', 'qun'),
  stretching(
    'jjf_pole',
    14,
    36,
    6,
    piece('M3,2H11V34H3Z', { fill: linear(['#c98a4a', '#6a3a1c'], 0, 0, 1, 0), inlineWidth: 0, rim: 2.4 }),
  ),
  mark('jjf_pic_gth', '!'),
  mark('jjf_pic_wh', '?'),
];

/** The courtyard is higher than any screen: the window moves it up for its second page. Strips go on above and below. */
const STRIP = 160;
const SCREEN = 1280;
/**
 * Built once and shared by the three strips; the main picture calls courtyard without the option.
 */
const ground = courtyard({ empty: true });

/**
 * The first strip below starts at 160 + 1280 = 1440, where a screen laid on the top of the main
 * picture ends. The second starts 160 above the courtyard's own end, for when the window has moved
 * to its second page.
 */
export const singles: Picture[] = [
  cut('generalOffice/jjf_bg_zhaohuan.jpg', courtyard(), STRIP, COURTYARD.height - STRIP * 2, SHRUNK),
  cut('generalOffice/jjf_bg_zhaohuan_shang.jpg', ground, 0, STRIP),
  cut('generalOffice/jjf_bg_zhaohuan_xia.jpg', ground, STRIP + SCREEN, STRIP),
  cut('generalOffice/jjf_bg_zhaohuan_xia2.jpg', ground, COURTYARD.height - STRIP, STRIP),
  fixed('generalOffice/jjf_ding.png', TRIPOD.width, TRIPOD.height, greatTripod()),
];
