import { group, image, label, redDot, remoteIcon } from '../../core/kit/elements';

const WIDTH = 92;

/** A day of the first week on its own ground: what it brings, and whether all of that has been had. */
export const daySkin = (ground: string, height: number, icon: number) =>
  group({ width: WIDTH, height }, [
    group({ id: 'gp', width: WIDTH, height }, [
      image({ source: ground, width: WIDTH, height }),
      remoteIcon({ id: 'iconImg', x: (WIDTH - icon) / 2, y: 9, width: icon, height: icon }),
      label({ id: 'dayLabel', styleName: 'nameOnPicture', size: 19, align: 'center', y: height - 35, width: WIDTH }),
      image({ id: 'selectImg', source: 'frame_select', left: -4, right: -4, top: -4, bottom: -4, visible: false }),
      redDot({ id: 'red', x: 70, y: -6 }),
    ]),
    image({ id: 'doneImg', source: 'gou', x: 10, y: 10, visible: false }),
  ]);
