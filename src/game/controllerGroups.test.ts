import { expect, it } from 'vitest';
import { CtrlBase, type CtrlClass } from '../core/CtrlBase';
import type { Feature } from '../core/features';
import { NetMgr } from '../net/NetMgr';
import { type ControllerGroup, FIRST, GROUP_HOOKS } from './controllerGroups';
import { gameTables } from './game';

const isController = (value: unknown): value is CtrlClass =>
  typeof value === 'function' && value.prototype instanceof CtrlBase && 'getInstance' in value;

const modules = import.meta.glob<Record<string, unknown>>('../**/*Ctrl.ts', { eager: true });
const classes = Object.values(modules).flatMap((module) => Object.values(module).filter(isController));
const bases = new Set<unknown>(classes.map((type) => Object.getPrototypeOf(type)));
const built = classes.filter((type) => !bases.has(type));

const groups = Object.entries(GROUP_HOOKS) as [ControllerGroup, (typeof GROUP_HOOKS)[ControllerGroup]][];

it.each(groups)('%s calls everybody who has something to do then, and first those whose order matters', (group, hook) => {
  const called = gameTables.controllers[group].map(({ name }) => name);
  const busy = built.filter((type) => type.getInstance()[hook] !== CtrlBase.prototype[hook]);
  expect([...called].sort()).toEqual(busy.map(({ name }) => name).sort());
  const first = FIRST[group] ?? [];
  expect(called.slice(0, first.length)).toEqual(first);
});

it('whoever logs in again hears nothing twice', () => {
  const logIn = () => {
    for (const type of gameTables.controllers.register) type.getInstance().registerNetListener();
    const models = new Set(built.map((type) => type.getInstance().getCurlModel()));
    return [...models].reduce((sum, model) => sum + (model?.listenerCount ?? 0), NetMgr.getInstance().listenerCount);
  };
  const once = logIn();
  expect(once).toBeGreaterThan(100);
  expect(logIn()).toBe(once);
});

it('the features bring all messages along', () => {
  const files = import.meta.glob<Record<string, unknown>>('../**/*Messages.ts', { eager: true });
  const features = import.meta.glob<Feature>('../**/feature.ts', { eager: true, import: 'feature' });
  const brought = new Set<unknown>(Object.values(features).flatMap(({ messages = [] }) => messages));
  expect(brought.size).toBeGreaterThan(20);
  const forgotten = Object.entries(files).filter(([, sets]) => !Object.values(sets).some((set) => brought.has(set)));
  expect(forgotten.map(([file]) => file)).toEqual([]);
});
