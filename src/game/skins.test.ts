import { expect, it } from 'vitest';
import { pictureNames } from '../../test/pictures';
import { textStyles } from '../core/kit/textStyles';
import type { ButtonLook } from '../engine/ui/Button';
import { collectSkins } from '../engine/ui/skin';

const PICTURES = ['source', 'track', 'fill', 'thumb', 'font'];
const STYLES = ['styleName', 'textStyle', 'promptStyle'];

it('skins name pictures and text styles that exist', async () => {
  const skins = collectSkins();
  const modules = import.meta.glob(['../**/*.ts', '!../**/*.test.ts', '!../*.ts']);
  // In the client's own order first: some modules need others before them.
  await import('./game');
  await Promise.all(Object.values(modules).map((load) => load()));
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
