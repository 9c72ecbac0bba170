import { closeButton, panel, plaque, type Title } from './elements';

/** The frame of a dialog, to be spread in front of a group's other children: paper, a title on its plaque, a way out. */
export const dialogFrame = <const Id extends string = never>(title: string | Title<Id>) =>
  [
    panel({ left: 0, right: 0, top: 24, bottom: 0 }),
    ...plaque<Id>(typeof title === 'string' ? { text: title } : title),
    closeButton({ id: 'closeBtn', right: 6, top: 16 }),
  ] as const;
