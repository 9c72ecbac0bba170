import { beforeEach, describe, expect, it, vi } from 'vitest';
import { collectErrors } from '../../test/errors';
import { messageWith, receive } from '../../test/game';
import { formationMessages } from '../battle/formation/formationMessages';
import { ticker } from '../engine/time/Ticker';
import { NetMgr } from '../net/NetMgr';
import { type ClientTables, setClientTables } from './clientTables';
import { CtrlBase } from './CtrlBase';
import { fitScreen } from './fitScreen';
import { EGameFixType } from './GameConfig';
import { eventOf } from './event';
import { ModelBase } from './ModelBase';
import { RedCtrl } from './RedCtrl';
import { RedDot } from './RedDot';
import { Schedule } from './Schedule';
import { EStateGroup } from './state/EStateGroup';
import { StateMgr } from './state/StateMgr';
import { ViewMgr } from './views/ViewMgr';

const errors = collectErrors();

describe('fitScreen', () => {
  const { fixHeight, fixAll } = EGameFixType;
  it.each([
    [
      'a tall phone',
      fixHeight,
      [1080, 2340],
      { stageOrigX: 0, uiScale: 1.5, winWidth: 720, winHeight: 1560, reverseUiScale: 1.21875, openSceneScale: 1.828125 },
    ],
    [
      'a tablet',
      fixHeight,
      [1536, 2048],
      { stageOrigX: 192, fixStageWidth: 1152, uiScale: 1.6, winWidth: 720, winHeight: 1280, reverseUiScale: 1 },
    ],
    ['a wide window', fixHeight, [2048, 1536], { stageOrigX: 592, fixStageWidth: 864, uiScale: 1.2 }],
    ['the design itself', fixHeight, [720, 1280], { stageOrigX: 0, uiScale: 1, winHeight: 1280 }],
    ['a tall phone with bars', fixAll, [1080, 2340], { stageOrigY: 210, fixStageHeight: 1920, winWidth: 720, winHeight: 1280 }],
  ])('on %s', (_, mode, [width, height], expected) => {
    const fit = fitScreen(mode, width, height, { stageOrigX: 0, stageOrigY: 0 });
    for (const [key, value] of Object.entries(expected)) expect(fit[key as keyof typeof fit], key).toBeCloseTo(value, 6);
  });
});

describe('StateMgr', () => {
  it('enters what was asked for last in the next frame, and the same stage again when asked', () => {
    const { start, update, login, load } = EStateGroup;
    const mgr = Reflect.construct(StateMgr, []) as StateMgr;
    const log: string[] = [];
    const tell = (did: string, state: EStateGroup) => log.push(`${did} ${state}${mgr.isCurState(state) ? '' : ', not current'}`);
    const states = Object.fromEntries(
      Object.values(EStateGroup).map((state) => [
        state,
        {
          enter() {
            tell('enter', state);
            if (state === update) mgr.setState(login);
          },
          leave() {
            tell('leave', state);
            if (state === login) throw new Error('broken');
          },
        },
      ]),
    );
    setClientTables({ states } as unknown as ClientTables);
    const frame = (...asked: EStateGroup[]) => {
      log.length = 0;
      for (const state of asked) mgr.setState(state);
      ticker.tick(16);
      return [...log];
    };
    expect(frame(start)).toEqual(['enter startState']);
    expect(frame(login, update)).toEqual(['leave startState', 'enter updateState']);
    expect(frame()).toEqual(['leave updateState', 'enter loginState']);
    expect(frame(load)).toEqual(['leave loginState', 'enter loadState']);
    expect(frame(load)).toEqual(['leave loadState', 'enter loadState']);
    expect([frame(), errors]).toEqual([[], ['leaving loginState: broken']]);
  });
});

describe('Schedule', () => {
  let now = 0;
  beforeEach(() => {
    now = 0;
    vi.spyOn(performance, 'now').mockImplementation(() => now);
    return () => vi.restoreAllMocks();
  });
  const pass = (...frames: number[]) => {
    for (const elapsed of frames) {
      now += elapsed;
      ticker.tick(elapsed);
    }
  };
  const schedule = Schedule.getInstance();

  it('keeps repeating calls on their beat and catches up once a frame', () => {
    const fired: number[] = [];
    schedule.timesCall(1000, 4, () => fired.push(now));
    pass(600, 600, 2500, 16, 16, 300);
    expect(fired).toEqual([1200, 3700, 3716, 4032]);
    expect(schedule.size).toBe(0);
  });

  it('runs frame calls first, oldest first, then what is due, newest first; errors stop nobody', () => {
    const ran: string[] = [];
    const frame = (name: string) => () => ran.push(name);
    const [p, q, late] = ['P', 'Q', 'late'].map(frame);
    schedule.addFrameCall(p);
    schedule.addFrameCall(q);
    const old = schedule.onceCall(10, frame('old'));
    schedule.onceCall(10, () => {
      ran.push('new');
      schedule.removeTimesCall(old);
      schedule.addFrameCall(late);
      throw new Error('broken');
    });
    pass(16);
    expect(ran).toEqual(['P', 'Q', 'new']);
    expect(errors).toEqual(['a timed call: broken']);
    pass(16);
    expect(ran.slice(3)).toEqual(['P', 'Q', 'late']);
    for (const call of [p, q, late]) schedule.removeFrameCall(call);
  });

  it('lets what a frame call adds wait for the next frame', () => {
    let fired = 0;
    const add = () => {
      schedule.removeFrameCall(add);
      schedule.onceCall(0, () => fired++);
    };
    schedule.addFrameCall(add);
    pass(16);
    expect(fired).toBe(0);
    pass(16);
    expect(fired).toBe(1);
  });

  it('does not count the time that the app was paused', () => {
    let fired = false;
    schedule.onceCall(100, () => (fired = true));
    now += 5000;
    schedule.exeResume();
    pass(50);
    expect(fired).toBe(false);
    pass(50);
    expect(fired).toBe(true);
  });
});

describe('events of controllers and models', () => {
  class Ctrl extends CtrlBase {
    protected override m_curModel = new ModelBase();
  }
  const ctrl = new Ctrl();
  const model = ctrl.getCurlModel()!;

  it('hand the listeners exactly the values that were sent', () => {
    const told = eventOf<unknown[]>('T');
    const got: unknown[][] = [];
    const listen = (...values: unknown[]) => got.push(values);
    model.addEventListener(told, listen);
    ctrl.sendEvent(told, 1, null, [2, 3]);
    model.sendEvent(told, [1, [2]], undefined);
    ctrl.sendEvent(told);
    model.removeEventListener(told, listen);
    ctrl.sendEvent(told, 4);
    expect(got).toEqual([[1, null, [2, 3]], [[1, [2]], undefined], []]);
  });

  it('show a result plainly when its window has gone', () => {
    const made = eventOf('MADE');
    const seen: string[] = [];
    const watch = () => seen.push('window');
    model.addEventListener(made, watch);
    for (let i = 0; i < 2; i++) {
      ctrl.sendResult(made, () => seen.push('plain'));
      model.removeEventListener(made, watch);
    }
    expect(seen).toEqual(['window', 'plain']);
  });
});

it('an answer opens its window only while the player is where he asked; unasked it always does', () => {
  const opened: unknown[] = [];
  vi.spyOn(NetMgr.getInstance(), 'isConnecting').mockReturnValue(false);
  class Ctrl extends CtrlBase {
    override registerNetListener = () => this.onShown(14012, ({ type }) => opened.push(type));
  }
  const ctrl = new Ctrl();
  ctrl.registerNetListener();
  const answer = (type: number) => receive(14012, messageWith(formationMessages.recv[14012], { type }));
  let isThere = true;
  vi.spyOn(ViewMgr.getInstance(), 'fromHere').mockReturnValue((show) => {
    if (isThere) show();
    return isThere;
  });
  // Whoever taps twice may have left before the second answer comes.
  for (let tap = 0; tap < 2; tap++) ctrl.askToShow(14012, { type: 1, sign: 0 });
  answer(1);
  isThere = false;
  answer(2);
  answer(3);
  expect(opened).toEqual([1, 3]);
});

describe('red dots', () => {
  const red = RedCtrl.getInstance();
  beforeEach(() => red.clearCtrlState());

  it('show above what shows below', () => {
    red.setRedDotState('page', 'root');
    red.setRedDotState('item', 'page', true);
    expect(['root', 'page', 'item', 'other'].map((name) => red.getRedDotIsShow(name))).toEqual([true, true, true, false]);
    red.setRedDotState('item', 'page', false);
    expect(red.getRedDotIsShow('root')).toBe(false);
  });

  it('forget everything below what is destroyed, and can be linked anew', () => {
    red.setRedDotState('page', 'root', true);
    red.setRedDotState('item', 'page', true);
    red.destroyRedDot('page', 'root');
    expect([red.getRedDotIsShow('root'), red.getRedDotIsShow('item')]).toEqual([false, false]);
    red.setRedDotState('page', 'root', true);
    expect(red.getRedDotIsShow('root')).toBe(true);
  });

  it('that are linked for good show above whatever was destroyed, for the next player, too', () => {
    red.link('leaf', 'button');
    red.link('button', 'bar');
    const isBarRed = () => red.getRedDotIsShow('bar');
    for (const forget of [
      () => red.clearCtrlState(),
      () => red.destroyRedDot('leaf', 'button'),
      () => red.setRed('leaf', false),
    ]) {
      red.setRed('leaf', true);
      const lit = isBarRed();
      const { changes } = RedDot;
      forget();
      expect([lit, isBarRed(), RedDot.changes > changes]).toEqual([true, false, true]);
    }
    red.setRed('leaf', true);
    red.link('button', 'bar', false);
    expect(isBarRed()).toBe(false);
  });

  it('that were never there are no change when they are destroyed', () => {
    red.setRedDotState('page', 'root', true);
    const { changes } = RedDot;
    red.destroyRedDot('item', 'page');
    red.destroyRedDot('other');
    expect(RedDot.changes).toBe(changes);
  });
});
