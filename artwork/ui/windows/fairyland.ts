/*
 * Draws the map of the lands and what lies on it: name plates, mist, a glow and a tag for chance.
 * Sea and lands are separate pictures, so that the lands can be shown over the water, and each
 * land also has a view of its own. The order of LANDS ties them together, as it numbers the plates
 * and the views alike.
 */
import { area, LANDS, lands, MAP, sea, VIEW } from '../../scene/areas';
import { cloud } from '../../scene/sky';
import { centred, fixed, KINGDOM, linear, type Picture, piece, plaqueOutline, radial, text } from '../drawing';
import { sash } from '../common/badges';
import { cut, SHRUNK } from '../scenery';

/**
 * Matched with LANDS by position alone: the first name gets the colours of the first land's
 * kingdom. A name with no land at its place would fail on loading.
 */
const NAMES = ['大魏秘境', '蜀汉秘境', '东吴秘境', '群雄秘境'];

/** An area's name below its land. */
const sign = (name: string, i: number) => {
  const { base, deep } = KINGDOM[LANDS[i].kingdom];
  return fixed(
    `jz_name${i + 1}`,
    176,
    50,
    piece(plaqueOutline(168, 42, 4, 3), { fill: linear([base, deep]), inline: '#ffe6a6', inlineWidth: 2, rim: 3 }) +
      text(88, 34, name, {
        face: 'brush',
        size: 28,
        anchor: 'middle',
        colour: '#fff6d8',
        outline: '#1a0805',
        outlineWidth: 4,
        letterSpacing: 2,
      }),
  );
};

/** What hides a closed land. */
const mist = centred(
  'jz_mist',
  200,
  128,
  `<ellipse rx="98" ry="58" fill="${radial(['#eef2ea@0@.92', '#e2ece6@.6@.8', '#e2ece6@1@0'])}"/>` +
    cloud(-32, -16, { scale: 0.52, colour: '#f6f4e6' }) +
    cloud(35, 2, { scale: 0.54, colour: '#f6f4e6', mirrored: true }) +
    cloud(-20, 26, { scale: 0.56, colour: '#f6f4e6' }),
);

const glow = centred(
  'jz_glow',
  80,
  50,
  `<ellipse rx="39" ry="24" fill="${radial(['#fff6c0@0@.95', '#ffe08a@.5@.5', '#ffe08a@1@0'])}"/>`,
);

export const sheet: Picture[] = [...NAMES.map(sign), mist, glow, sash('jz_tag_chance', '概率', '#7a3ab0')];

/**
 * Both take the same range and scale, which keeps the lands in place over the sea.
 */
export const singles: Picture[] = [
  cut('fairyland/jz_bg_jzmjdi.jpg', sea(), 0, MAP.height, SHRUNK),
  cut('fairyland/jz_bg_jzmjdi2.png', lands(), 0, MAP.height, SHRUNK),
  ...LANDS.map((_, i): Picture => ({ name: `fairyland/jz_bg_mj${i + 1}.jpg`, ...VIEW, body: area(i) })),
];
