/**
 * A sprite sheet: one picture file and where its pictures lie in it. Bitmap fonts are sheets too: their
 * frames are named by the characters they show.
 */
export interface SheetData {
  /** The picture file, beside the document. */
  file: string;
  /** Picture pixels per design unit; 1 when absent. */
  resolution?: number;
  frames: Record<string, SheetFrame>;
  /** Bitmap fonts only: design units from one line, and one character, to the next. */
  lineHeight?: number;
  letterSpacing?: number;
}

/** All numbers in picture pixels. */
export interface SheetFrame {
  x: number;
  y: number;
  w: number;
  h: number;
  /** Where the cut-out lies in the uncut picture, and that picture's size: only where transparent edges were cut. */
  offX?: number;
  offY?: number;
  sourceW?: number;
  sourceH?: number;
  /** The stretching middle of a nine-slice picture: x, y, width, height. */
  grid?: [number, number, number, number];
}
