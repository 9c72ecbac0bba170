import { digits, group, image, label, remoteIcon } from '../../core/kit/elements';
import { element, skinned } from '../../engine/ui/skin';
import { Cell } from './Cell';

const full = { width: 100, height: 100 };
/** Below the face, beside the level. */
const VIP = { font: 'vipnum3_fnt', y: 73, scale: 0.72, visible: false };

const HeadCellSkin = group(full, [
  group({ id: 'headGroup', ...full, centred: true, touchEnabled: true }, [
    image({ source: 'main_head_ground' }),
    remoteIcon({ id: 'iconImg', x: 6, y: 6, width: 88, height: 88 }),
    image({ source: 'frame_head' }),
    group({ id: 'borderGroup', x: 50, y: 50 }),
    label({
      id: 'levTxt',
      styleName: 'count',
      size: 20,
      align: 'right',
      wraps: false,
      fits: true,
      x: 38,
      y: 68,
      width: 54,
      height: 26,
    }),
    digits({ id: 'vipFontBmp', text: 'VIP', x: 7, ...VIP }),
    digits({ id: 'vipLevBmp', x: 39, ...VIP }),
    image({ id: 'usingGroup', source: 'badge_used', x: 10, y: 70, visible: false }),
    image({ id: 'usingGroup2', source: 'gou', x: 54, y: 50, width: 48, height: 48, visible: false }),
    image({ id: 'selectGroup', source: 'frame_select', x: -3, y: -3, width: 106, height: 106, visible: false }),
  ]),
]);

/** The place for a player's head. A `HeadSlot` fills it. */
export class HeadCell extends skinned(Cell, HeadCellSkin) {}

export const headCell = element(HeadCell);
