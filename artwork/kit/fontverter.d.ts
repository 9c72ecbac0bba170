/**
 * Declares only `convert`, the one function that the font unpacking calls.
 */
declare module 'fontverter' {
  export function convert(font: Uint8Array, format: 'sfnt' | 'woff' | 'woff2'): Promise<Uint8Array>;
}
