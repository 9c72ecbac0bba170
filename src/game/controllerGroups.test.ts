import { expect, it } from 'vitest';
import { messageSets } from '../../sandbox/messages';
import { CtrlBase, type CtrlClass } from '../core/CtrlBase';
import { NetMgr } from '../net/NetMgr';
import { NProtoNum } from '../net/NProtoNum';
import { GProtoRecvMsg, GProtoSendMsg, type MessageSet } from '../net/schema';
import { type ControllerGroup, controllerGroups, GROUP_HOOKS } from './controllerGroups';
import { gameTables } from './game';

const isController = (value: unknown): value is CtrlClass =>
  typeof value === 'function' && value.prototype instanceof CtrlBase && 'getInstance' in value;

const modules = import.meta.glob<Record<string, unknown>>('../**/*Ctrl.ts', { eager: true });
const classes = Object.values(modules).flatMap((module) => Object.values(module).filter(isController));
const bases = new Set<unknown>(classes.map((type) => Object.getPrototypeOf(type)));
const built = classes.filter((type) => !bases.has(type));

it.each(Object.entries(GROUP_HOOKS) as [ControllerGroup, (typeof GROUP_HOOKS)[ControllerGroup]][])(
  '%s calls everybody who has something to do then, once and in the given order',
  (group, hook) => {
    const called = gameTables.controllers[group];
    const order = controllerGroups[group];
    expect(order).toEqual([...new Set(order)]);
    const busy = built.filter((type) => type.getInstance()[hook] !== CtrlBase.prototype[hook]);
    expect(busy.filter((type) => !called.includes(type)).map(({ name }) => name)).toEqual([]);
    expect(called.map(({ name }) => name)).toEqual(order.filter((name) => called.some((type) => type.name === name)));
  },
);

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

it('the messages of every feature can be sent and read, under ids that are known', () => {
  const ids = (kind: keyof MessageSet) => messageSets.flatMap((set) => Object.keys(set[kind] ?? {}).map(Number));
  const sent = [...ids('ask'), ...ids('do')];
  expect(sent.length).toBeGreaterThan(20);
  expect(sent.filter((id) => !GProtoSendMsg.has(id) || !(`S${id}` in NProtoNum))).toEqual([]);
  expect(ids('recv').filter((id) => !GProtoRecvMsg.has(id) || !(`R${id}` in NProtoNum))).toEqual([]);
});
