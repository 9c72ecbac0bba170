/*
 * Lays out a square cell for a hero's portrait with its frame, realm, level, stars and a status
 * band, and adds no behaviour of its own. Several parts start hidden, so whoever fills the cell
 * has to show them.
 */
import { group, image, label, remoteIcon } from '../../core/kit/elements';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { Cell } from './Cell';

const full = { width: 114, height: 114 };

/**
 * Later parts lie over earlier ones. The portrait leaves an even rim for the frame: 10 + 94 + 10 =
 * 114. `starGroup`, `starBg` and `tenStar` carry the names that `showHeroStars` asks for, which
 * shows either the row or the emblem.
 */
const HeroHeadCellSkin = group(full, [
  group({ id: 'headGroup', ...full, centred: true, touchEnabled: true }, [
    image({ id: 'borderImg', source: 'sys_icon_djbg7' }),
    remoteIcon({ id: 'iconImg', x: 10, y: 10, width: 94, height: 94 }),
    image({ id: 'realm', x: 3, y: 3, width: 32, height: 32 }),
    label({
      id: 'levTxt',
      styleName: 'count',
      size: 20,
      align: 'right',
      wraps: false,
      fits: true,
      x: 48,
      y: 6,
      width: 59,
      height: 26,
      visible: false,
    }),
    group({ id: 'starGroup', x: 7, y: 86, width: 100, height: 22, layout: row({ gap: -7, justify: 'middle' }) }),
    image({ id: 'starBg', source: 'shade_round', x: 25, y: 86, visible: false }),
    image({ id: 'tenStar', source: 'sys_icon_star3', x: 36, y: 72, visible: false }),
    image({ id: 'gouGroup', source: 'gou', x: 21, y: 21, visible: false }),
    group({ id: 'statusGroup', x: 7, y: 40, width: 100, height: 34, visible: false }, [
      image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
      label({
        id: 'statusLabel',
        styleName: 'smallOnDark',
        text: '已出战',
        wraps: false,
        horizontalCenter: 0,
        verticalCenter: 0,
      }),
    ]),
  ]),
]);

/** The place for a hero's head. A `ComHeroHeadSlot` fills it. */
export class HeroHeadCell extends skinned(Cell, HeroHeadCellSkin) {}

export const heroHeadCell = element(HeroHeadCell);
