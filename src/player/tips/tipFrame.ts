import { image, label, panel } from '../../core/kit/elements';

/** All tips are sheets of lacquer: the marked colours in their texts are bright ones. */
export const TIP_WIDTH = 600;

/** The sheet behind a tip's content, as large as that. */
export const tipSheet = () => panel({ id: 'groupChange', source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 });

export const tipLine = () => image({ source: 'line_gold', width: TIP_WIDTH - 72, height: 6 });

export const tipText = <const Id extends string>(id: Id, width = TIP_WIDTH - 72) => label({ id, styleName: 'bodyOnDark', width });
