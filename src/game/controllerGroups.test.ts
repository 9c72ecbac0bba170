import { expect, it } from 'vitest';
import { CtrlBase, type CtrlClass } from '../core/CtrlBase';
import { controllers } from './controllerGroups';

const modules = import.meta.glob<Record<string, unknown>>('../**/*Ctrl.ts', { eager: true });

const isController = (value: unknown): value is CtrlClass =>
  typeof value === 'function' && value.prototype instanceof CtrlBase && 'getInstance' in value;

const built = Object.values(modules)
  .flatMap((module) => Object.values(module))
  .filter(isController);

it.each([
  ['register', 'registerNetListener'],
  ['requestData', 'reqDataBeforeEnter'],
  ['clearData', 'clearCtrlState'],
  ['startAutoConnect', 'startAutoConnect'],
  ['finishAutoConnect', 'finishAutoConnect'],
] as const)('%s calls everybody who has something to do then, once', (group, hook) => {
  const called = controllers[group];
  expect(called).toEqual([...new Set(called)]);
  const forgotten = built.filter((type) => type.getInstance()[hook] !== CtrlBase.prototype[hook] && !called.includes(type));
  expect(forgotten).toEqual([]);
});
