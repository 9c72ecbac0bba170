/*
 * Draws the guild war: cities of two sides, standing and in ruins, captioned buttons, the player's
 * flag, a stamp and the battlefield. A city is laid out at full size and shrunk together with its
 * box.
 */
import { MEDAL, medal } from '../../scene/medals';
import { warCastle, warField, warGround, warRuin, type WarSide } from '../../scene/warField';
import { stamp } from '../common/badges';
import { centred, COLOUR, fixed, MOTIFS, type Picture, piece, place, text } from '../drawing';
import { cuts } from '../scenery';

/** The battlefield shows its cities half as large again. */
const SHRUNK = 2 / 3;
/**
 * Measured before shrinking; the picture itself is 104 by about 85.3.
 */
const CITY = { width: 156, height: 128 };

/**
 * The drawing's origin lands at 52 across and about 77.3 down: the middle of the box, 12 above its
 * lower edge before shrinking. A drawing has to stand on its origin to sit right.
 */
const city = (name: string, drawing: string): Picture =>
  fixed(
    name,
    CITY.width * SHRUNK,
    CITY.height * SHRUNK,
    place((CITY.width / 2) * SHRUNK, (CITY.height - 12) * SHRUNK, drawing, { scale: SHRUNK }),
  );
/**
 * The ruin takes the castle's name with a p added, as in jt_pic_lan and jt_pic_lanp.
 */
const cities = (side: WarSide): Picture[] => [city(`jt_pic_${side}`, warCastle(side)), city(`jt_pic_${side}p`, warRuin(side))];

const button = (name: string, caption: string, emblem: string): Picture => ({ name, ...MEDAL, body: medal(emblem, caption) });

/** It stands beside the city where the player's own team fights. */
const ownFlag = centred(
  'jt_pic_own',
  40,
  52,
  `<path d="M-12,-22V24" stroke="${COLOUR.ink}" stroke-width="5"/><path d="M-12,-22V24" stroke="#ffe6a6" stroke-width="2.4"/>` +
    piece('M-10,-22H16L9,-9L16,4H-10Z', { colour: '#f0b040', inlineWidth: 1, rim: 2.4 }) +
    text(1, -3, '我', { size: 16, anchor: 'middle', colour: '#5a1208' }),
);

export const sheet: Picture[] = [
  ...cities('lan'),
  ...cities('hong'),
  button('jt_btn_boxes', '宝箱', MOTIFS.chest(3)),
  button('jt_btn_peak', '巅峰战', MOTIFS.crown(3)),
  button('jt_btn_call', '宣言', MOTIFS.scroll(3)),
  ownFlag,
  stamp('jt_pic_placed', '已编队'),
];

export const singles: Picture[] = [
  ...cuts(['guildWar/jt_bg_jtz.jpg', 'guildWar/jt_bg_jtz_shang.jpg', 'guildWar/jt_bg_jtz_xia.jpg'], warField(), warGround()),
];
