import { expect, it, vi } from 'vitest';
import { contentOf, TABLE_NAMES } from '../../sandbox/world/tables';
import { pictureNames } from '../../test/pictures';
import { textStyles } from '../core/kit/textStyles';
import { loader } from '../engine/resources/Loader';
import { layoutText } from '../engine/text/layoutText';
import { parseMarkup } from '../engine/text/markup';
import { resolveTextStyle } from '../engine/text/TextStyle';
import { keepWhole } from '../engine/text/words';
import type { ButtonLook } from '../engine/ui/Button';
import { collectSkins } from '../engine/ui/skin';

const PICTURES = ['source', 'track', 'fill', 'thumb', 'font'];
const STYLES = ['styleName', 'textStyle', 'promptStyle'];

const skins = collectSkins();
const modules = import.meta.glob(['../**/*.ts', '!../**/*.test.ts', '!../*.ts']);
// In the client's own order first: some modules need others before them.
await import('./game');
await Promise.all(Object.values(modules).map((load) => load()));

it('skins name pictures and text styles that exist', () => {
  const known = pictureNames();
  const settings = skins.flatMap((skin) => skin.settings);
  const valuesOf = (names: readonly string[]) => settings.filter(({ name }) => names.includes(name)).map(({ value }) => value);
  const looks = settings.flatMap(({ name, value }) => (name === 'look' ? [value as ButtonLook] : []));
  const pictures = [
    ...valuesOf(PICTURES),
    ...looks.flatMap(({ up, down, disabled, selected }) => [up, down, disabled, selected]),
  ];
  const styles = [
    ...valuesOf(STYLES),
    ...looks.flatMap(({ labelStyle, disabledLabelStyle }) => [labelStyle, disabledLabelStyle]),
  ];
  const names = (values: unknown[]) => new Set(values.filter((value) => typeof value === 'string' && value !== ''));
  expect(names(pictures).size).toBeGreaterThan(100);
  expect([...names(pictures)].filter((name) => !known.has(name as string))).toEqual([]);
  expect([...names(styles)].filter((name) => !((name as string) in textStyles))).toEqual([]);
});

/** Some tables join several with ";" and "|". */
const textsIn = (value: unknown): string[] =>
  typeof value === 'string'
    ? value.split(/[;|]/)
    : value && typeof value === 'object'
      ? Object.values(value).flatMap(textsIn)
      : [];

it('no text breaks within a word of the game, however wide its label is', async () => {
  vi.spyOn(loader, 'getRes').mockImplementation((key) => contentOf(key.replace('_json', '')));
  const words = new Set((await import('./gameWords')).gameWords());
  keepWhole(words);
  const [longest] = [...words].map(({ length }) => length).sort((a, b) => b - a);
  const isTorn = (before: string, after: string) => {
    for (let i = 1; i < longest; i++) {
      for (let k = 1; i + k <= longest; k++) if (words.has(before.slice(-i) + after.slice(0, k))) return true;
    }
    return false;
  };
  const style = resolveTextStyle(undefined, undefined);
  const lay = (text: string, width: number) => layoutText(parseMarkup(text), style, width, 'left');
  const letter = lay('一', Infinity).width;
  const linesOf = (text: string, letters: number) =>
    lay(text, letters * letter).lines.map(({ fragments }) => fragments.map((one) => one.text).join(''));
  const labels = skins.map(({ settings }) => Object.fromEntries(settings.map(({ name, value }) => [name, value])));
  const widths = labels.map(({ width, maxWidth = width, size = style.size }) => Math.floor(Number(maxWidth) / Number(size)));
  // The longest word fits into all of these, whatever clings to it.
  const wide = new Set(widths.filter((letters) => letters >= longest * 2 && letters < 32));
  expect(wide.size).toBeGreaterThan(10);
  const inTables = TABLE_NAMES.flatMap((name) => textsIn(contentOf(name)));
  const inSkins = labels.flatMap(({ text }) => textsIn(text));
  const texts = new Set([...inTables, ...inSkins].filter((text) => /[\u4e00-\u9fff]/.test(text)));
  const torn = [...wide].flatMap((letters) =>
    [...texts].flatMap((text) => {
      const lines = text.length > letters ? linesOf(text, letters) : [];
      return lines.some((line, i) => i > 0 && isTorn(lines[i - 1], line)) ? [lines.join('/')] : [];
    }),
  );
  expect(torn).toEqual([]);
});
