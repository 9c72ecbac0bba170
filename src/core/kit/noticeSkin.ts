import { dialogFrame } from './dialogFrame';
import { goldButton, group, input } from './elements';

/** A dialog in which one writes some lines for others; `id` is the field's. */
export const noticeSkin = <Id extends string>(id: Id, title: string, prompt: string, maxChars: number) =>
  group({}, [
    group({ id: 'group', width: 560, height: 440, horizontalCenter: 0, verticalCenter: 0 }, [
      ...dialogFrame(title),
      input({
        id,
        prompt,
        maxChars,
        multiline: true,
        source: 'panel_inset',
        padding: 28,
        x: 44,
        y: 112,
        width: 472,
        height: 190,
      }),
      goldButton({ id: 'okBtn', label: '确定', horizontalCenter: 0, bottom: 36 }),
    ]),
  ]);
