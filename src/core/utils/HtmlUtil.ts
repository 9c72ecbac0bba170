import { parseMarkup, type TextRun } from '../../engine/text/markup';

/** The one entrance of marked-up text: what labels take as their runs. */
export const HtmlUtil = { parser: (text: string): TextRun[] => parseMarkup(text) };
