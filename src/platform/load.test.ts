import { beforeEach, describe, expect, it, vi } from 'vitest';
import { heard, useGame } from '../../test/game';
import { usePlatform } from '../../test/platform';
import { useTime } from '../../test/time';
import { GameWorld } from '../core/GameWorld';
import { ResMgr } from '../core/resources/ResMgr';
import { EStateGroup } from '../core/state/EStateGroup';
import { SoundMgr } from '../core/SoundMgr';
import { StateMgr } from '../core/state/StateMgr';
import { GroupEvent, loader } from '../engine/resources/Loader';
import { GlobalCtrl } from '../common/global/GlobalCtrl';
import { LoadConst } from './LoadConst';
import { LoadCtrl } from './LoadCtrl';
import { LoginCtrl } from './LoginCtrl';

const load = LoadCtrl.getInstance();
const login = LoginCtrl.getInstance();
const events = heard(load, LoadConst.UPDATE_PROGRESS_EVENT, LoadConst.LOAD_FAILED_EVENT);
const log = useGame({});
const { said, start, tell } = usePlatform();
const time = useTime();

let state: EStateGroup;
let entered: EStateGroup[];
const tellGroup = (type: string, group: string, loaded = 1, total = 1) =>
  loader.dispatchEvent(new GroupEvent(type, group, loaded, total));

beforeEach(() => {
  events.length = 0;
  entered = [];
  state = EStateGroup.load;
  vi.spyOn(StateMgr.getInstance(), 'isCurState').mockImplementation((one) => one === state);
  vi.spyOn(StateMgr.getInstance(), 'setState').mockImplementation((one) => void entered.push(one));
  vi.spyOn(loader, 'loadGroup').mockResolvedValue();
  vi.spyOn(login, 'checkIsCreateRole').mockImplementation(() => {});
  vi.spyOn(GlobalCtrl.getInstance(), 'preLoadAniRes').mockImplementation(() => {});
});

it('lays out the world once the app tells of its notch, which it is asked for again when it is silent', () => {
  const initMgr = vi.spyOn(ResMgr.getInstance(), 'initMgr').mockImplementation(() => {});
  const layOut = vi.fn();
  vi.spyOn(GameWorld, 'instance', 'get').mockReturnValue({ startEnterWorld: layOut, fixStageBg() {} } as unknown as GameWorld);
  load.startPage = { fail: vi.fn(), close: vi.fn() };
  start('quorvelmini');
  tellGroup(GroupEvent.COMPLETE, 'gameStartRes');
  time(10_100);
  const asked = () => said.filter(({ evtName }) => evtName === 'hairSize').length;
  expect(asked()).toBe(1);
  vi.mocked(load.startPage.fail).mock.lastCall![0]();
  expect(asked()).toBe(2);
  for (let i = 0; i < 2; i++) {
    tellGroup(GroupEvent.COMPLETE, 'gameStartRes');
    tell('hairSize', { isNormal: true, height: 40 });
  }
  time(10_100);
  expect(load.startPage.fail).toHaveBeenCalledOnce();
  expect([initMgr.mock.calls.length, layOut.mock.calls, entered]).toEqual([1, [[40]], [EStateGroup.login]]);
});

describe("the game's files", () => {
  it('are fetched once at a time, tell how far they are, and are fetched again after a failure', () => {
    load.loadGameRes();
    load.loadGameRes();
    tellGroup(GroupEvent.PROGRESS, 'gameStartRes', 5, 6);
    tellGroup(GroupEvent.PROGRESS, 'firstLoadRes', 2, 3);
    tellGroup(GroupEvent.ERROR, 'firstLoadRes');
    load.loadGameRes();
    const { UPDATE_PROGRESS_EVENT: progress, LOAD_FAILED_EVENT: failed } = LoadConst;
    expect(events).toEqual([[progress, 0], [progress, 66], [failed], [progress, 0]]);
    expect([log.opened, vi.mocked(loader.loadGroup).mock.calls.length]).toEqual([['loadUi', 'loadUi', 'loadUi'], 2]);
    tellGroup(GroupEvent.COMPLETE, 'firstLoadRes');
    expect(login.checkIsCreateRole).toHaveBeenCalledOnce();
  });

  it('are followed by the sounds and effects of the first minutes while the role still enters', () => {
    const loadSound = vi.spyOn(SoundMgr.getInstance(), 'loadSound').mockImplementation(() => {});
    tellGroup(GroupEvent.COMPLETE, 'firstLoadRes');
    expect(loadSound.mock.calls.map(([name]) => name)).toEqual(LoadConst.PRE_LOAD_SOUND_GROUP);
    expect(GlobalCtrl.getInstance().preLoadAniRes).toHaveBeenCalledTimes(LoadConst.PRE_LOAD_ANI_ID_GROUP.length);
  });

  it.each([
    ['after the player has gone back to the login screen', EStateGroup.login, false],
    ['while the connection is lost', EStateGroup.load, true],
  ])('lead nowhere when they come %s', (_, current, isOutage) => {
    state = current;
    vi.spyOn(login.reconnect, 'isOutage', 'get').mockReturnValue(isOutage);
    tellGroup(GroupEvent.COMPLETE, 'firstLoadRes');
    expect(login.checkIsCreateRole).not.toHaveBeenCalled();
  });
});
