import { COLOUR } from '../../kit/colours';
import type { Picture } from '../../kit/sheet';
import { linear, piece } from '../../kit/svg';
import { fixed } from '../picture';
import { rounded } from '../shapes';

/** Under their life: 50 x 10 when it is stretched. */
const track: Picture = {
  name: 'xuetiao_di',
  width: 9,
  height: 10,
  grid: [4, 4, 1, 2],
  body: `<path d="${rounded(9, 10, 2.4)}" fill="#e3c48a"/><path d="${rounded(7.4, 8.4, 1.8, 0.8, 0.8)}" fill="#1a0c08"/>`,
};

const lifeOf = (name: string, colours: string[]): Picture => ({
  name,
  width: 7,
  height: 8,
  grid: [3, 3, 1, 2],
  body: `<path d="${rounded(7, 6.4, 1.4, 0, 0.8)}" fill="${linear(colours)}"/><path d="M1.4,1.8H5.6V3H1.4Z" fill="#fff" opacity=".4"/>`,
});

/** What heroes say; the point under the bubble is the place that speaks. */
const bubble: Picture = {
  name: 'zz_bg_qipao',
  width: 60,
  height: 46,
  grid: [40, 20, 2, 2],
  body: piece('M9,2H51A7,7 0 0 1 58,9V29A7,7 0 0 1 51,36H29L20,44L17,36H9A7,7 0 0 1 2,29V9A7,7 0 0 1 9,2Z', {
    fill: linear(['#fffaf0', '#f4e6c6']),
    inline: COLOUR.gold,
    inlineWidth: 1.4,
    rim: 2.4,
  }),
};

/** What stands over the heads of those who walk on the land. */
export const overHeads: Picture[] = [
  bubble,
  track,
  lifeOf('hongse_xue', ['#8a3a2a', '#5e1610']),
  lifeOf('dixue', ['#ffb8a0', '#ee4630@.45', '#a01a12']),
  lifeOf('lvsexue', ['#c6f58a', '#5cc04a@.5', '#2a7a2c']),
  fixed('zc11', 1, 8, '<path d="M0,.8H1V7.2H0Z" fill="#1a0c08" opacity=".7"/>'),
];
