import { readFileSync } from 'node:fs';
import opentype from 'opentype.js';
import { type Family, fontFiles } from './fonts';

/** A typeface's outlines. Rare letters are missing: `charToGlyphIndex` gives 0. */
export async function openFont(family: Family) {
  const file = (await fontFiles()).find((path) => path.endsWith(`${family.replace(' ', '-')}.ttf`))!;
  return opentype.parse(Uint8Array.from(readFileSync(file)).buffer);
}
