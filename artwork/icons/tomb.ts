/*
 * Lists the tomb's icons as pairs of a path and a function that draws it, so a drawing is made
 * only when its function is called. Most come from the shared motifs; the speech bubble and the
 * gate are drawn here. The buff icons take their paths from their position in BUFFS, starting at
 * 30: attribute 22 gets '30' and 27 gets '35', so reordering that list moves pictures to other
 * paths.
 */
import { attributeMotif } from '../ui/attributes';
import { linear, piece } from '../kit/svg';
import { hand } from './hands';
import { MOTIFS } from './motifs';

/**
 * The dots sit at y -6, midway between the bubble's top at -34 and bottom at 22, leaving out the
 * tail.
 */
const speech = () =>
  piece(
    'M-40,-34H40C46,-34 46,-30 46,-24V12C46,20 44,22 38,22H-4L-24,42L-22,22H-38C-44,22 -46,18 -46,12V-24C-46,-32 -44,-34 -40,-34Z',
    { fill: linear(['#fff8e4', '#e8d3a4']), inline: '#c2924a', inlineWidth: 2, rim: 3 },
  ) + [-22, 0, 22].map((x) => `<circle cx="${x}" cy="-6" r="6" fill="#8a3a20"/>`).join('');

/**
 * The dark line parts the two door leaves; it starts at -38 because the arch peaks at -39.
 */
const gate = () =>
  piece('M-40,44V-24C-40,-44 40,-44 40,-24V44Z', {
    fill: linear(['#8aa096', '#3a4a48']),
    inline: '#dfe8d0',
    inlineWidth: 2,
    rim: 3.4,
  }) +
  `<path d="M0,-38V44" stroke="#17100d" stroke-width="4"/>` +
  [-14, 14].map((x) => `<circle cx="${x}" cy="8" r="8" fill="none" stroke="#e3b15a" stroke-width="4"/>`).join('');

/** The attributes that the tomb's buffs raise, in their order. */
const BUFFS = [22, 53, 79, 77, 23, 27];

/** What lies in the tomb, and what the player takes along. */
export const tombIcons: { path: string; drawing: () => string }[] = [
  { path: '1', drawing: () => MOTIFS.coin() },
  { path: '2', drawing: () => MOTIFS.soul(4) },
  { path: '9', drawing: () => MOTIFS.slips(4, '#b98a4a', '问') },
  { path: '14', drawing: speech },
  { path: '15', drawing: () => MOTIFS.bambooStaff(2) },
  { path: '16', drawing: gate },
  { path: '17', drawing: () => MOTIFS.chest(4) },
  { path: '19', drawing: () => MOTIFS.vial(2) },
  { path: '20', drawing: () => MOTIFS.vial(5, '#7a3ab0') },
  { path: '21', drawing: () => MOTIFS.token(4, '#2f6a8a') },
  { path: '22', drawing: () => MOTIFS.bag(5) },
  { path: '23', drawing: () => MOTIFS.cauldron(4) },
  { path: '24', drawing: () => MOTIFS.lantern() },
  { path: '25', drawing: () => MOTIFS.compass(5) },
  { path: '26', drawing: () => hand('scissors') },
  { path: '27', drawing: () => MOTIFS.umbrella(5, '#8a3a8a') },
  ...BUFFS.map((attribute, i) => ({ path: `${30 + i}`, drawing: () => attributeMotif(attribute) })),
];
