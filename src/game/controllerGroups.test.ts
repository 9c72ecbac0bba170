import { expect, it } from 'vitest';
import { CtrlBase } from '../core/CtrlBase';
import { controllers } from './controllerGroups';

const built = new Set(Object.values(controllers).flat());

it.each([
  ['register', 'registerNetListener'], ['requestData', 'reqDataBeforeEnter'], ['clearData', 'clearCtrlState'],
  ['startAutoConnect', 'startAutoConnect'], ['finishAutoConnect', 'finishAutoConnect'],
] as const)('%s calls everybody who has something to do then, once', (group, hook) => {
  const called = controllers[group];
  expect(called).toEqual([...new Set(called)]);
  const forgotten = [...built].filter((type) => type.getInstance()[hook] !== CtrlBase.prototype[hook] && !called.includes(type));
  expect(forgotten).toEqual([]);
});
