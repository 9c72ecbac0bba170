/*
 * Checks the main screen's bars and the switching between its functions. Windows aren't really
 * opened: `ViewMgr` is mocked, and `loading` notes which of them are on their way, so a test
 * decides whether a window arrives, is left or fails. Messages from the server come through
 * `receive`, and `pass` moves the clock.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import '../../../test/doors';
import { heard, messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { FightCtrl } from '../../battle/FightCtrl';
import { type ClientTables, setClientTables } from '../../core/clientTables';
import { Schedule } from '../../core/Schedule';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { Stage } from '../../engine/display/Stage';
import { Touch, TouchEvent } from '../../engine/events/TouchEvent';
import { int64 } from '../../net/int64';
import { CURRENCIES } from '../../player/items/PropsConst';
import { roleMessages } from '../../player/role/roleMessages';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ChatCtrl } from '../chat/ChatCtrl';
import { HangupCtrl } from '../idle/HangupCtrl';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import type { MainNoticeUi } from './MainNoticeUi';
import { MainUpUi } from './MainUpUi';

const { city, bag, lilian, guild, fight } = funcGroup;
const main = MainCtrl.getInstance();
const pass = useTime();
const log = useGame({}, RoleCtrl.getInstance(), ChatCtrl.getInstance());

/** Windows whose pictures are on their way. */
const loading = new Set<string>();
let isGuiding = false;
beforeEach(() => {
  loading.clear();
  isGuiding = false;
  setClientTables({ isGuiding: () => isGuiding } as ClientTables);
  const views = ViewMgr.getInstance();
  // Only windows opened with pictures count as loading, and closing is logged only for those that
  // still were. The town is selected after the mocks are in place, so that every test starts there
  // and no real window opens.
  vi.spyOn(views, 'showView').mockImplementation((id, pictures) => void (pictures && loading.add(id)));
  vi.spyOn(views, 'closeView').mockImplementation((id) => void (loading.delete(id) && log.closed.push(id)));
  vi.spyOn(views, 'viewIsLoading').mockImplementation((id) => loading.has(id));
  main.selectMainFunc(city);
});

const role = (values: Parameters<typeof messageWith<(typeof roleMessages.recv)[12011]>>[1]) =>
  receive(12011, messageWith(roleMessages.recv[12011], values));

describe('switching between functions', () => {
  const shown = heard(main, MainConst.updateFuncSelectEvent);
  // The outer `beforeEach` has just selected the town, which may have left an event here. The
  // array is emptied, not replaced, because the listener goes on filling this same one.
  beforeEach(() => void (shown.length = 0));

  it('drops the window of a function that the player has left before it came', () => {
    main.selectMainFunc(bag);
    // The index changes at once, but the event waits for the window. Going back to the town closes
    // the window on its way, and the late confirmation for the bag is ignored: the town's event
    // remains the only one.
    expect([main.getSelectFuncIndex(), shown.length]).toEqual([bag, 0]);
    main.selectMainFunc(city);
    expect(log.closed).toEqual([ViewConst.backpackSystemUi]);
    main.confirmSelectMainFunc(bag);
    expect(shown).toEqual([[MainConst.updateFuncSelectEvent, city]]);
  });

  it('has the idle campaign on the fight tab again after a fight that no feature ends in its own way', () => {
    main.selectMainFunc(fight);
    loading.clear();
    FightCtrl.getInstance().executeFinishFight();
    expect([...loading, main.isCurFunc(fight)]).toEqual([ViewConst.hangupUi, true]);
  });

  it('comes back to the function that is shown when a window fails', () => {
    main.selectMainFunc(bag);
    // A window that is no longer loading and was never confirmed counts as failed, so the function
    // shown before is the current one again.
    loading.clear();
    expect([main.isCurFunc(bag), main.isCurFunc(city)]).toEqual([false, true]);
  });
});

// Stage 0 means that the stage hasn't been told yet, so the tab isn't closed then. Stages 1 and 2
// close it, and 3 opens it.
it.each([
  [0, false],
  [2, true],
  [3, false],
])('at stage %i the VIP tab is closed: %s', (stage, isClosed) => {
  vi.spyOn(HangupCtrl.getInstance(), 'getCurStage').mockReturnValue(stage);
  const bar = new Stage().addChild(new MainUpUi());
  const { mainDownGroup } = bar;
  role({ lev: 30 });
  mainDownGroup.buttonOf(funcGroup.vip).dispatchEvent(new TouchEvent(Touch.tap, 0, 0));
  expect([log.tips.includes('主线3关后解锁'), mainDownGroup.openLevLab6.visible]).toEqual([isClosed, isClosed]);
  bar.onDestroy();
  bar.destroy();
});

describe('the bars', () => {
  let bar: MainUpUi;
  beforeEach(() => {
    bar = new Stage().addChild(new MainUpUi());
    // Vitest runs the returned function after each test, so every test has a bar of its own.
    return () => {
      bar.onDestroy();
      bar.destroy();
    };
  });
  const tap = (func: funcGroup) => bar.mainDownGroup.buttonOf(func).dispatchEvent(new TouchEvent(Touch.tap, 0, 0));
  const counts = () => bar.mainUpGroup.slots.map(({ countLabel }) => countLabel.text);

  it('let nobody in below the level, and say which it takes', () => {
    const select = vi.spyOn(main, 'selectMainFunc').mockImplementation(() => {});
    // This tap comes before the role is known, and leads to neither a tip nor a selection. At
    // level 14 both functions give their tips, 15 and 18, and only the fight is selected. Level 15
    // then opens the first and takes its label away, while the second stays closed.
    tap(lilian);
    role({ lev: 14 });
    tap(lilian);
    tap(guild);
    tap(fight);
    expect([log.tips, select.mock.calls]).toEqual([['15级解锁', '18级解锁'], [[fight]]]);
    expect([bar.mainDownGroup.openLevLab4.visible, bar.mainDownGroup.openLevLab5.visible]).toEqual([true, true]);
    RoleCtrl.getInstance().SetRoleAttribute('lev', 15);
    tap(lilian);
    const { openLevLab4, openLevLab5 } = bar.mainDownGroup;
    expect([select.mock.calls.length, openLevLab4.visible, openLevLab5.visible]).toEqual([2, false, true]);
  });

  it('show experience only as far as there is any to gain', () => {
    const width = (exp: number, most: number) => {
      role({ exp: int64.from(exp), exp_max: int64.from(most) });
      return bar.mainUpGroup.expImg.width;
    };
    // The full bar is 623 wide, so 50 of 100 gives 311.5. More than the maximum is cut to the full
    // width, and a maximum of 0 gives 0 and no division by zero.
    expect([width(50, 100), width(100, 100), width(300, 100), width(0, 0), width(5, 0)]).toEqual([311.5, 623, 623, 0, 0]);
  });

  // Numbers are written out below 100 000, then in units of 10 000, and from 100 000 000 on in
  // units of that size. They are cut, not rounded: 99 999 999 becomes 9999.
  it.each([
    [99_999, '99999'],
    [100_000, '10万'],
    [99_999_999, '9999万'],
    [100_000_000, '1亿'],
  ])('write %d as %s', (coin, text) => {
    role({ coin });
    expect(counts()).toEqual([text, '0']);
  });

  it('give a screen its own currencies back', () => {
    role({ coin: 1, gold: 2, hero_exp: 3 });
    // Currency 4 shows the coins and 2 the gold, so the second slot turns to 2; restoring brings
    // back the 3 of `hero_exp`.
    main.sendEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, 4, 13);
    main.sendEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, 4, 2);
    expect(counts()).toEqual(['1', '2']);
    main.sendEvent(MainConst.RESTORE_MAIN_UP_MONEY_TYPE);
    expect(counts()).toEqual(['1', '3']);
  });

  it('keep up with every currency that they show', () => {
    role({});
    const held = CURRENCIES.filter(({ field }) => field);
    const seen = held.map(({ baseId, field }) => {
      main.sendEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, 4, baseId);
      // Each currency gets its own id as its amount, so a slot that read another field would show
      // a different number.
      RoleCtrl.getInstance().SetRoleAttribute(field!, baseId);
      return counts()[1];
    });
    expect(seen).toEqual(held.map(({ baseId }) => String(baseId)));
  });

  it('tell players of level 5 in the town where to go on', () => {
    const seen = [4, 5, 6].map((lev) => {
      role({ lev });
      return bar.txtGroup.visible;
    });
    role({ lev: 5 });
    main.selectMainFunc(bag);
    expect([...seen, bar.txtGroup.visible]).toEqual([false, true, false, false]);
  });

  it('say nothing of it over a window, nor while a guide leads him', () => {
    role({ lev: 5 });
    const isCovered = vi.spyOn(ViewMgr.getInstance(), 'isCovered');
    // Each pair says whether a window covers the screen and whether a guide is running. The hint
    // needs neither, and it is looked at again with the next frame.
    const seen = [
      [true, false],
      [false, true],
      [false, false],
    ].map(([covered, guiding]) => {
      isCovered.mockReturnValue(covered);
      isGuiding = guiding;
      pass(16);
      return bar.txtGroup.visible;
    });
    expect(seen).toEqual([false, false, true]);
  });

  it('run notices one after another, and stop when they close', () => {
    const { noticeGroup: strip } = bar;
    const text = () => (strip.lines.children as MainNoticeUi[]).map(({ noticeLabel }) => noticeLabel.text);
    const waiting = Schedule.getInstance().size;
    const notices = [
      [11, 'one'],
      [3, 'silent'],
      [5, '{str_1,two,#ff0000}'],
      [11, 'three'],
    ] as const;
    for (const [type, msg] of notices) receive(10410, { type, msg, limit: [] });
    expect([strip.visible, text()]).toEqual([true, ['one']]);
    // A notice runs for about 6 seconds: at 5900 ms the first is still there, at 6100 the second
    // has followed. The one of type 3 never shows, and of the marked-up text only the word itself
    // is seen.
    pass(5900);
    expect(text()).toEqual(['one']);
    pass(200);
    expect(text()).toEqual(['two']);
    pass(6000);
    expect([text(), strip.visible]).toEqual([['three'], true]);
    pass(6000);
    expect([text(), strip.visible]).toEqual([[], false]);
    receive(10410, { type: 11, msg: 'late', limit: [] });
    // The last notice is still running here, and destroying the bar must take its timers out of
    // the schedule. The clean-up after the test destroys the bar once more, so it has to bear that
    // twice.
    bar.destroy();
    expect(Schedule.getInstance().size).toBe(waiting);
  });
});
