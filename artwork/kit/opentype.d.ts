/**
 * Declares the little of opentype.js needed to parse a font and turn its letters into SVG path
 * data.
 */
declare module 'opentype.js' {
  interface Path {
    toPathData(decimals?: number): string;
  }
  interface Font {
    getPath(text: string, x: number, y: number, size: number): Path;
    /** 0 for a letter that it lacks. */
    charToGlyphIndex(letter: string): number;
  }
  const opentype: { parse(file: ArrayBuffer): Font };
  export default opentype;
}
