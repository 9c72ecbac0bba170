import { expect, it } from 'vitest';
import type { Feature } from '../core/features';
import { RedCtrl } from '../core/RedCtrl';
import { funcGroup, MainConst } from '../player/main/MainConst';
import './game';

const features = Object.values(import.meta.glob<Feature>('../**/feature.ts', { eager: true, import: 'feature' }));
const links = features.flatMap(({ redDots = {} }) => Object.entries(redDots));

it('every red dot has a way to the bottom bar', () => {
  const dots = RedCtrl.getInstance();
  const isBarRed = () => Object.values(funcGroup).some((func) => dots.getRedDotIsShow(MainConst.FUNC_RED_ + func));
  const parents = new Set(links.flatMap(([, above]) => above));
  const leaves = links.map(([dot]) => dot).filter((dot) => !parents.has(dot));
  expect(leaves.length).toBeGreaterThan(50);
  const lost = leaves.filter((leaf) => {
    dots.setRed(leaf, true);
    const isSeen = isBarRed();
    dots.setRed(leaf, false);
    return !isSeen || isBarRed();
  });
  expect(lost).toEqual([]);
});

it('whoever lights a red dot says where it belongs', () => {
  const sources = import.meta.glob<string>(['/src/**/*.ts', '!/src/**/*.test.ts'], {
    eager: true,
    query: '?raw',
    import: 'default',
  });
  const modules = import.meta.glob<Record<string, Record<string, string>>>('../**/*Const.ts', { eager: true });
  const constants = Object.assign({}, ...Object.values(modules)) as Record<string, Record<string, string>>;
  const lit = Object.values(sources).flatMap((text) =>
    [...text.matchAll(/\.setRed\(\s*(\w+Const)\.(\w+)/g)].map(([, owner, name]) => constants[owner][name]),
  );
  expect(lit.length).toBeGreaterThan(20);
  const isLinked = (name: string) => links.some(([dot]) => (name.endsWith('_') ? dot.startsWith(name) : dot === name));
  // These are seen in the bars themselves.
  const inBars: string[] = [MainConst.FUNC_RED_, MainConst.MONEY_RED_];
  expect(lit.filter((name) => !isLinked(name) && !inBars.includes(name))).toEqual([]);
});
