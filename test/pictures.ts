import { readFileSync } from 'node:fs';
import { textStyles } from '../src/core/kit/textStyles';
import type { ResourceConfig } from '../src/engine/formats/resources';
import type { SheetData } from '../src/engine/formats/sheet';
import { defineTextStyle } from '../src/engine/text/TextStyle';

const readJson = <T>(path: string): T => JSON.parse(readFileSync(`resource/${path}`, 'utf8')) as T;

/** Every name under which a skin finds a picture or a font: keys of resources, and what their sheets hold. */
export function pictureNames(): Set<string> {
  const { resources } = readJson<ResourceConfig>('default.res.json');
  const inSheets = Object.values(resources).flatMap(({ type, url }) =>
    type === 'sheet' ? Object.keys(readJson<SheetData>(url).frames) : [],
  );
  return new Set([...Object.keys(resources), ...inSheets]);
}

/** From now on the client complains about a text style that nobody has defined. */
export function defineTextStyles(): void {
  for (const [name, style] of Object.entries(textStyles)) defineTextStyle(name, style);
}
