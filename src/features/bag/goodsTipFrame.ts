import { group, jadeButton, label, list, panel, scroller } from '../../core/kit/elements';
import { goodsHead, TIP_PADDING, TIP_ROOM, TIP_WIDTH, tipButtons, tipClose, tipSheet } from '../../player/tips/tipFrame';

export const tipSize = { width: TIP_WIDTH, height: 400 };

/** Above the middle: the list of places opens below. */
export const tipPlace = { ...tipSize, horizontalCenter: 0, verticalCenter: -80 };

/** Where the list of places stands when it is open below the tip, and when it is closed behind it. */
export const GET_WAY_Y = { open: tipSize.height + 20, closed: tipSize.height - 180 };

/** What both tips show, to be followed by their buttons. */
export const tipContent = [
  tipSheet,
  goodsHead(
    [
      group({ height: 32 }, [
        label({ styleName: 'newfontStyle2', text: '拥有', y: 3 }),
        label({ id: 'numLabel', styleName: 'nameOnDark', x: 48, wraps: false, fits: true, width: 176, height: 32 }),
      ]),
    ],
    { plate: 260, x: 9, y: 9 },
  ),
  label({ id: 'descLabel', styleName: 'bodyOnDark', x: TIP_PADDING, y: 186, width: TIP_ROOM, height: 100, fits: true }),
  jadeButton({ id: 'getWayBtn', label: '获取', width: 136, x: 426, y: 40 }),
  label({
    id: 'getWayTips',
    styleName: 'nameOnPicture',
    size: 20,
    text: '看看哪里能得到',
    align: 'center',
    x: 414,
    y: 118,
    width: 160,
  }),
  tipClose,
] as const;

export const buttonsPlace = { ...tipButtons, x: TIP_PADDING, y: 298 };

/** The list of places; the tip lies over it. */
export const getWayGroup = group({ id: 'getWayGroup', width: TIP_WIDTH, height: 168, y: GET_WAY_Y.closed, visible: false }, [
  panel({ source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 }),
  scroller({ id: 'itemScroll', left: 22, right: 22, top: 20, height: 126, horizontal: true, vertical: false }, [
    list({ id: 'itemList', layout: { direction: 'across', gap: 4 } }),
  ]),
]);
