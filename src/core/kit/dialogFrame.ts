import { closeButton, image, label, panel } from './elements';

/** The frame of a dialog, to be spread in front of a group's other children: paper, a title on its plaque, a way out. */
export const dialogFrame = (title: string, { plaqueWidth = 300 } = {}) =>
  [
    panel({ left: 0, right: 0, top: 24, bottom: 0 }),
    image({ source: 'plaque_title', horizontalCenter: 0, top: 0, width: plaqueWidth }),
    label({ styleName: 'title', size: 36, letterSpacing: 2, text: title, horizontalCenter: 0, top: 12 }),
    closeButton({ id: 'closeBtn', right: 6, top: 16 }),
  ] as const;
