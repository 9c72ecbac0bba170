/**
 * Lets TypeScript check code that parses font bytes and turns text into path data.
 */
declare module 'opentype.js' {
  interface Path {
    toPathData(decimals?: number): string;
  }
  interface Font {
    getPath(text: string, x: number, y: number, size: number): Path;
  }
  const opentype: { parse(file: ArrayBuffer): Font };
  export default opentype;
}
