import { expect, it, onTestFinished, vi } from 'vitest';
import { closedServer, HeadlessClient } from '../../sandbox/game/HeadlessClient';
import { ENTRANCES, FRAME } from '../../test/entrances';
import { collectErrors } from '../../test/errors';
import { receive } from '../../test/game';
import { useTime } from '../../test/time';
import { tap } from '../../test/views';
import { useWholeClient } from '../../test/wholeClient';
import { eachController } from '../core/eachController';
import { EStateGroup } from '../core/state/EStateGroup';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { Node } from '../engine/display/Node';
import { Touch } from '../engine/events/TouchEvent';
import { Component } from '../engine/ui/Component';
import { Label } from '../engine/ui/Label';
import { int64 } from '../net/int64';
import { NetMgr } from '../net/NetMgr';
import { GProtoRecvMsg, isRefusal, type ProtoField, questions, type RecvSchemas } from '../net/schema';
import { gameTables } from './game';

const stage = useWholeClient();
const pass = useTime();
const errors = collectErrors();
const views = ViewMgr.getInstance();

type Data = Record<string, unknown>;

/** The same chances in every run. */
function dice(seed: number): () => number {
  let state = seed;
  return () => (state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0) / 2 ** 32;
}

const nothing = ({ type }: ProtoField): unknown =>
  type === 'string' ? '' : type === 'int64' ? new int64() : type === 'array' ? [] : type === 'byte' ? undefined : 0;

const WAY_OUT = /back|close|mask|ok|cancel|funcBtn1|emptyBtn1/i;
/** Settings are kept whether the server has taken them or not. */
const SILENT = new Set([11102]);
/** Most buttons of a window, and all of its tabs. */
const TAPS = 40;

function textOf(node: Node): string {
  if (!node.visible) return '';
  return node instanceof Label ? node.text : node.children.map(textOf).filter(Boolean).join(' ');
}

const buttonsIn = (node: Node): Component[] => {
  if (!node.visible) return [];
  const below = node.children.flatMap(buttonsIn);
  return node instanceof Component && node.hasEventListener(Touch.tap) ? [node, ...below] : below;
};

/** Where a finger would really meet it: in its middle, or beside the window that lies over it. */
const reachable = (node: Component): { x: number; y: number } | undefined =>
  [
    [0.5, 0.5],
    [0.01, 0.3],
  ]
    .map(([x, y]) => node.localToGlobal(node.width * x, node.height * y))
    .find(({ x, y }) => {
      const touched = stage.findTouched(x, y);
      return touched instanceof Node && node.contains(touched);
    });

it.each([
  ['fills every field', 1, 0],
  ['leaves some fields empty', 2, 0.1],
  ['leaves most fields empty', 3, 0.6],
])('a server that says 2 for no, tells the role late, answers in any order and %s breaks nothing', async (_, seed, emptiness) => {
  const chance = dice(seed);
  vi.spyOn(Math, 'random').mockImplementation(chance);
  const game = await closedServer();
  game.world.clock.hold();
  onTestFinished(() => game.world.clock.stop());
  const server = new HeadlessClient(game);
  const faults: string[] = [];
  let where = 'the login';
  const complain = (what: string) => void faults.push(`${where}: ${what}`);
  const listenToErrors = () => {
    // Goods without a number have no picture: the console says so.
    for (const error of errors.splice(0)) if (!error.includes('there is no "')) complain(error);
  };

  const thin = (fields: readonly ProtoField[], data: Data): Data =>
    Object.fromEntries(
      fields.map((field) => {
        if (chance() < emptiness) return [field.name, nothing(field)];
        const value = data[field.name];
        return [field.name, field.fields ? (value as Data[]).map((one) => thin(field.fields!, one)) : value];
      }),
    );

  // ---- What is on its way

  const line: { id: number; data: Data | undefined; isRefusal?: boolean }[] = [];
  const tips: unknown[] = [];
  const showTips = views.showTips.bind(views);
  vi.spyOn(views, 'showTips').mockImplementation((tip) => {
    tips.push(tip);
    showTips(tip);
  });
  vi.spyOn(NetMgr.getInstance(), 'sendMsg').mockImplementation((id, question) => {
    const answer = GProtoRecvMsg.get(id) ?? [];
    if (questions.has(id) || !answer.some(({ name }) => name === 'res')) {
      for (const { id: told, data } of server.ask(id, question)) {
        line.push({ id: told, data: data && thin(GProtoRecvMsg.get(told)!, data) });
      }
      return;
    }
    // Some servers repeat what was asked, others say nothing but no.
    const echo = chance() < 0.5 ? (question as Data) : {};
    const data = Object.fromEntries(answer.map((field) => [field.name, echo[field.name] ?? nothing(field)]));
    line.push({ id, data: { ...data, res: isRefusal(id, 2) ? 2 : 0, msg: `no ${id}` }, isRefusal: true });
  });

  /** What the player sees of windows. The chat's button hides while heroes are drawn. */
  const seen = () => {
    stage.validateNow();
    return [...views.openViews].map(([id, view]) => (id === ViewConst.chatUi ? '' : `${id}: ${textOf(view)}`)).join('\n');
  };

  const refuse = (id: number, data: Data | undefined) => {
    const before = seen();
    tips.length = 0;
    receive(id as keyof RecvSchemas, data as never);
    if (seen() !== before) complain(`${id} was refused and changed something`);
    const hasText = GProtoRecvMsg.get(id)!.some(({ name }) => name === 'msg');
    if (hasText && !SILENT.has(id) && !tips.includes(`no ${id}`)) complain(`nobody heard why ${id} was refused`);
  };

  const settle = () => {
    while (line.length) {
      const [message] = line.splice(Math.floor(chance() * line.length), 1);
      if (message.isRefusal) refuse(message.id, message.data);
      else receive(message.id as keyof RecvSchemas, message.data as never);
      pass(16);
    }
    pass(600, 600);
    stage.validateNow();
    listenToErrors();
  };

  // ---- The player

  const openWindows = () => {
    const place = ({ parent }: Node, view: Node) => parent?.children.indexOf(view) ?? -1;
    return [...views.openViews]
      .filter(([id, view]) => !FRAME.has(id) && view.visible && !view.isClosing)
      .sort(([, a], [, b]) => place(a, a) - place(b, b));
  };

  const leaveAll = () => {
    for (let top = openWindows().at(-1); top; top = openWindows().at(-1)) {
      const [id, view] = top;
      const buttons = [...buttonsIn(view), ...buttonsIn(views.getViewByName(ViewConst.mainUpUi)!)];
      for (const button of buttons.filter(({ name }) => WAY_OUT.test(name))) {
        const at = !button.destroyed && views.getViewByName(id) === view && reachable(button);
        if (!at) continue;
        stage.touch.begin(1, at.x, at.y);
        stage.touch.end(1, at.x, at.y);
        settle();
      }
      if (views.getViewByName(id) !== view) continue;
      complain(`there is no way out of ${id}`);
      views.closeView(id);
    }
  };

  /** Every button that can be seen, once. */
  const tapAll = (id: string, enter: () => void) => {
    const tapped = new Set<string>();
    while (tapped.size < TAPS) {
      if (!views.getViewByName(id)) enter();
      settle();
      for (const [other] of openWindows()) if (other !== id) views.closeView(other);
      const view = views.getViewByName(id);
      const button = view && buttonsIn(view).find((one) => !tapped.has(one.describe()));
      if (!button) return;
      tapped.add(button.describe());
      where = `a tap on ${button.describe()}`;
      tap(button);
    }
  };

  eachController('register', (ctrl) => ctrl.registerNetListener());
  const { enter: enterTown, leave: leaveTown } = gameTables.states[EStateGroup.main]!;
  enterTown();
  settle();
  where = 'the role';
  receive(12011, server.player.role);
  settle();
  leaveAll();
  for (const [name, enter] of ENTRANCES) {
    where = name;
    enter();
    settle();
    const id = openWindows().at(-1)?.[0];
    leaveAll();
    if (id) tapAll(id, enter);
    settle();
    views.closeExceptMainView();
  }
  leaveTown();
  expect(faults).toEqual([]);
});
