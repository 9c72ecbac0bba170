import { beforeEach, describe, expect, it, vi } from 'vitest';
import { messageWith, receive, useGame } from '../../test/game';
import { usePlatform } from '../../test/platform';
import { useSockets } from '../../test/sockets';
import { useTime } from '../../test/time';
import { tap, useViews } from '../../test/views';
import { type ClientTables, setClientTables } from '../core/clientTables';
import { CtrlBase } from '../core/CtrlBase';
import { EStateGroup } from '../core/state/EStateGroup';
import { StateMgr } from '../core/state/StateMgr';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { storage } from '../engine/io/storage';
import { int64 } from '../net/int64';
import { NetMgr } from '../net/NetMgr';
import type { NormalAlertData } from '../common/alert/AlertConst';
import { AlertCtrl } from '../common/alert/AlertCtrl';
import { EServerType, LoginConst } from './LoginConst';
import { LoginCtrl } from './LoginCtrl';
import { loginMessages } from './loginMessages';
import { LoginUi } from './LoginUi';
import type { PlatformMgr } from './PlatformMgr';
import type { ServerData } from './ServerList';
import { ServerListUi } from './ServerListUi';

const FRAME = 16;
const NAMES = { surname: '洛阳', male: '子龙', woman: '貂蝉' };
const SERVER: ServerData = {
  platform: 'release',
  zone_id: 2,
  zone_name: '赤壁',
  host: '',
  ip: 'game.test',
  port2: '9001',
  is_maintain: '0',
};
const VISIT = { lv: 9, login_time: 5 };

const net = NetMgr.getInstance();
const login = LoginCtrl.getInstance();
const log = useGame({ rand_name_data: { 1: { 1: NAMES } } }, login);
const rig = usePlatform();
const sockets = useSockets();
const time = useTime();
const views = useViews();

/** What a feature is told about the connection. */
const told: string[] = [];
class Feature extends CtrlBase {
  override reqDataBeforeEnter = () => void told.push('asks');
  override startAutoConnect = () => void told.push('lost');
  override finishAutoConnect = () => void told.push('back');
}

let platform: PlatformMgr;
let alerts: NormalAlertData[];
/** What lies over everything. */
let covers: Set<string>;
let canOpenDialogs: boolean;

const state = () => Object.values(EStateGroup).find((one) => StateMgr.getInstance().isCurState(one));
const socket = () => sockets.at(-1)!;
const sent = (id: number) => log.sent.filter(([one]) => one === id).length;
const { 10000: loggedIn, 10004: created, 10006: entered } = loginMessages.recv;
const accept = (values = {}) => receive(10000, messageWith(loggedIn, { code: 1, ...values }));
const question = { id: 14012, data: { type: 1, sign: 0 }, at: 0, isRepeat: false };
const role = { rid: int64.from(7), name: '赵云', career: 0, sex: 1, lev: 9, reg_time: 5 };
const answerEnter = (id: 10006 | 10007, code = 1, msg = '') => receive(id, messageWith(entered, { code, msg, timestamp: 1000 }));

beforeEach(() => {
  [told.length, alerts, covers, canOpenDialogs] = [0, [], new Set(), true];
  const states = Object.fromEntries(Object.values(EStateGroup).map((one) => [one, { enter() {}, leave() {} }]));
  const group = [Feature];
  setClientTables({
    states,
    controllers: { register: [], requestData: group, clearData: [], startAutoConnect: group, finishAutoConnect: group },
  } as unknown as ClientTables);
  const views = ViewMgr.getInstance();
  vi.spyOn(views, 'showUpView').mockImplementation((id) => void covers.add(id));
  vi.spyOn(views, 'closeUpView').mockImplementation((id) => void covers.delete(id));
  vi.spyOn(views, 'isUpViewVisible').mockImplementation((id) => covers.has(id));
  vi.spyOn(views, 'viewIsVisible').mockImplementation((id) => id !== ViewConst.aletNormalUi || canOpenDialogs);
  vi.spyOn(AlertCtrl.getInstance(), 'showAlert').mockImplementation((request) => void alerts.push(request));
  platform = rig.start('inside');
  vi.spyOn(platform, 'requestServerList').mockImplementation(() => {});
  vi.spyOn(platform, 'reqNoticeContent').mockImplementation(() => {});
  login.choice.server = undefined;
  login.backToLogin();
  choose();
  time(FRAME);
  return () => login.backToLogin();
});

/** The account service lists this server, and nothing else. */
const choose = (server: Partial<ServerData> = {}, is_white = 0) =>
  login.updateServerListData({ server_list: [{ ...SERVER, ...server }], is_white });

/** Up to the load screen. */
function logIn(roles = [role]): void {
  login.connectServer();
  socket().open();
  accept({ roles });
  time(FRAME);
}

function play(): void {
  logIn();
  login.checkIsCreateRole();
  answerEnter(10006);
  time(FRAME, 60_000);
}

it('the login asks for an account, and has the last one ready', () => {
  const starts = vi.spyOn(login, 'startLogin').mockImplementation(() => {});
  const open = () => {
    const window = views.show(LoginUi, ViewConst.loginUi);
    login.sendEvent(LoginConst.UPDATE_LOGIN_EVT, false);
    return window;
  };
  const first = open();
  tap(first.loginBtn);
  expect([log.tips, starts.mock.calls]).toEqual([['请输入账号'], []]);
  first.input.text = ' 云长 ';
  tap(first.loginBtn);
  expect([starts.mock.lastCall, open().input.text]).toEqual([['云长'], '云长']);
  storage.removeItem('account');
});

describe('the way into the game', () => {
  const later = { open_time: new Date(2096, 9, 2, 7, 6, 40).getTime() / 1000 };
  it.each<[Partial<ServerData>, number, string | undefined]>([
    [later, 0, '服务器暂未开放，2096-10-02 07:06:40 准时开服'],
    [{ is_maintain: '1' }, 0, '正在进行普通维护中'],
    [{ is_maintain: '2' }, 0, '正在进行版本更新维护中'],
    [{ is_maintain: '3' }, 0, '正在进行合服维护中'],
    [{ is_maintain: '4' }, 0, '维护中'],
    [{ is_maintain: 'toString' }, 0, '维护中'],
    [{ is_maintain: undefined }, 0, undefined],
    [{ ...later, is_maintain: '1' }, 1, undefined],
    [{ ip: 'a.test/x' }, 0, '服务器信息有误，请选择其他服务器'],
    [{ port2: '70000' }, 1, '服务器信息有误，请选择其他服务器'],
  ])('to the server %o (white account: %i) is closed by: %s', (server, isWhite, refusal) => {
    choose(server, isWhite);
    login.connectServer();
    expect([log.tips, sockets.length]).toEqual(refusal ? [[refusal], 0] : [[], 1]);
    expect(platform.requestServerList, 'it may be open by the next tap').toHaveBeenCalledTimes(refusal ? 1 : 0);
  });

  it('asks for the servers again when none has come, and enters once there is one', () => {
    login.choice.server = undefined;
    login.connectServer();
    expect([log.tips, sockets.length]).toEqual([['正在加载服务器'], 0]);
    expect(platform.requestServerList).toHaveBeenCalledOnce();
    for (let i = 0; i < 2; i++) choose();
    expect([log.tips, sockets.length]).toEqual([['正在加载服务器'], 1]);
  });

  it('leads to the server that was chosen first, whatever is tapped meanwhile', () => {
    login.updateServerListData({ server_list: [SERVER, { ...SERVER, zone_id: 3 }] });
    for (const row of [0, 1]) login.choice.connectServerFormList(EServerType.all, row);
    socket().open();
    expect([log.tips, log.sent[0][1], login.curSelectServerData]).toMatchObject([
      ['正在登录服务器'],
      { zoneid: 2 },
      { zone_id: 2 },
    ]);
  });

  it('leads over a list that stays where the player reads, though a newer one comes', () => {
    const server_list = Array.from({ length: 150 }, (_, i) => ({ ...SERVER, zone_id: 150 - i, roles: i ? [] : { 7: VISIT } }));
    login.updateServerListData({ server_list });
    const list = views.show(ServerListUi, ViewConst.serverListUi);
    login.showServerListView();
    login.choice.selectBigServer(3);
    list.validateNow();
    list.smallScroll.scrollV = 900;
    login.updateServerListData({ server_list });
    expect([list.smallScroll.scrollV, list.smallList.shown.length]).toEqual([900, 100]);
    login.choice.selectBigServer(2);
    expect([list.smallScroll.scrollV, list.smallList.shown.length]).toEqual([0, 50]);
  });

  it('leads over the account, the files and a new role', () => {
    login.startLogin('云长');
    login.connectServer();
    login.connectServer();
    expect([log.tips, sockets.length]).toEqual([['正在登录服务器'], 1]);
    socket().open();
    expect(log.sent.map(([id]) => id)).toEqual([10000, 10012]);
    expect(log.sent[0][1]).toMatchObject({
      account: '云长',
      pf: 'release',
      zoneid: 2,
      channel_reg: '73_0',
      ticket: '',
      sign: '',
    });
    accept();
    time(FRAME);
    expect(state()).toBe(EStateGroup.load);
    login.checkIsCreateRole();
    const newRole = { realm: 0, career: 0, sex: 0, name: '洛阳子龙', reg_pf: 'release', zone_id: 2, sdkuid: '' };
    expect(log.sent.at(-1)).toEqual([10004, newRole]);
    receive(10004, messageWith(created, { code: 1, id: role.rid }));
    expect(log.sent.at(-1)).toMatchObject([10006, { rid: role.rid, currentpf: 'release' }]);
    answerEnter(10006);
    time(FRAME);
    expect(state()).toBe(EStateGroup.main);
  });

  it.each<[string, () => void, string]>([
    ['can not be reached', () => socket().fail(), '登录服务器失败'],
    [
      'hangs up',
      () => {
        socket().open();
        socket().cut();
      },
      '登录服务器失败',
    ],
    [
      'never answers',
      () => {
        socket().open();
        time(15_100);
      },
      '登录服务器失败',
    ],
    [
      'refuses',
      () => {
        socket().open();
        receive(10000, messageWith(loggedIn, { msg: '服务器爆满' }));
      },
      '服务器爆满',
    ],
    [
      'answers without a word',
      () => {
        socket().open();
        receive(10000);
      },
      '登录服务器失败',
    ],
  ])('starts anew when the server %s', (_, fail, tip) => {
    login.connectServer();
    fail();
    expect(log.tips.at(-1)).toBe(tip);
    const [late] = sockets;
    login.connectServer();
    late.onclose?.();
    expect(sockets.length).toBe(2);
    time(FRAME);
    expect([state(), log.tips.at(-1)]).toEqual([EStateGroup.login, tip]);
  });

  it.each(['账号验证失败，请重新登录', 'token expired'])(
    'asks the SDK for a new ticket when the server refuses the old one: %s',
    (msg) => {
      rig.start('vantor');
      rig.tell('login', { isSuccess: true, uid: 'u', token: 'old', channelId: '1' });
      login.connectServer();
      socket().open();
      expect(log.sent[0][1]).toMatchObject({ account: 'u', ticket: 'old', channel_reg: '1' });
      receive(10000, messageWith(loggedIn, { msg }));
      expect([log.tips, rig.said]).toEqual([[msg], [{ evtName: 'login' }]]);
      login.connectServer();
      socket().open();
      receive(10000, messageWith(loggedIn, { msg: '服务器爆满' }));
      expect([log.tips.at(-1), rig.said]).toEqual(['服务器爆满', [{ evtName: 'login' }]]);
    },
  );

  it.each([
    ['1.00.39', 1],
    ['1.00.100', 0],
    ['', 0],
  ])('needs a newer client for version "%s": %i', (version, times) => {
    login.connectServer();
    socket().open();
    accept({ version });
    expect(alerts).toHaveLength(times);
    time(FRAME);
    expect([net.isConnecting(), state()]).toEqual(times ? [false, EStateGroup.login] : [true, EStateGroup.load]);
  });

  it('ends in words when the server wants no role, or not this one', () => {
    logIn([]);
    login.checkIsCreateRole();
    for (let i = 0; i < 3; i++) receive(10004, messageWith(created, { msg: '角色名已被使用' }));
    expect([sent(10004), alerts[0].str]).toEqual([3, '角色名已被使用']);
    alerts[0].backFun!();
    time(FRAME);
    expect(state()).toBe(EStateGroup.login);
    logIn();
    login.checkIsCreateRole();
    answerEnter(10006, 0, '角色已被封禁');
    expect(alerts[1].str).toBe('角色已被封禁');
  });

  it('is gone once, however often the button is tapped', () => {
    login.connectServer();
    socket().open();
    accept({ roles: [role] });
    login.connectServer();
    time(FRAME);
    login.checkIsCreateRole();
    answerEnter(10006);
    time(FRAME, 20_000);
    expect([sockets.length, net.isConnecting(), alerts.length]).toEqual([1, true, 0]);
  });

  it('ends in words when the server falls silent', () => {
    logIn();
    login.checkIsCreateRole();
    time(14_000);
    expect(alerts).toEqual([]);
    time(1100);
    expect([alerts.length, alerts[0].str, net.isConnecting()]).toEqual([1, '进入游戏失败，请重新登录', false]);
  });
});

describe('a lost connection', () => {
  it('is made again at once, as often as it breaks, and the player comes back into the same game', () => {
    play();
    for (let i = 0; i < 3; i++) {
      socket().cut();
      time(500);
      expect([sockets.length, ...covers]).toEqual([i + 2, ViewConst.reconnectUi]);
    }
    socket().open();
    accept({ roles: [role] });
    expect(log.sent.at(-1)).toMatchObject([10007, { rid: role.rid }]);
    answerEnter(10007);
    expect([told, covers.size, state()]).toEqual([['lost', 'back'], 0, EStateGroup.main]);
    time(20_000);
    expect(covers.size).toBe(0);
  });

  it('has every feature ask again in its turn, and what was asked last is asked once more', () => {
    play();
    vi.spyOn(net, 'takeLostQuestions').mockReturnValue([question]);
    socket().cut();
    time(FRAME);
    socket().open();
    accept({ roles: [role] });
    answerEnter(10007);
    expect([[...told], sent(question.id)]).toEqual([['lost', 'back'], 1]);
    time(FRAME);
    socket().cut();
    time(500);
    expect(told, 'nobody asks a line that is broken').toEqual(['lost', 'back', 'lost']);
    socket().open();
    accept({ roles: [role] });
    answerEnter(10007);
    time(100, 100, 100);
    expect(told.slice(3)).toEqual(['back', 'asks']);
  });

  it('on the way into the game begins the load anew, also when it broke together with the answer', () => {
    login.connectServer();
    socket().open();
    accept({ roles: [role] });
    socket().cut();
    time(FRAME);
    expect([state(), login.reconnect.isOutage, ...covers]).toEqual([EStateGroup.load, true, ViewConst.reconnectUi]);
    socket().open();
    accept({ roles: [role] });
    time(FRAME);
    expect([state(), login.reconnect.isOutage, covers.size, told.length]).toEqual([EStateGroup.load, false, 0, 0]);
    login.checkIsCreateRole();
    expect([sent(10006), sent(10007)]).toEqual([1, 0]);
  });

  it.each<[string, () => void]>([
    ['an attempt hangs', () => time(10_100)],
    [
      'all attempts fail',
      () => {
        for (let i = 0; i < 8; i++) {
          time(1000);
          socket().fail();
        }
      },
    ],
    [
      'the server refuses three times',
      () => {
        for (let i = 0; i < 3; i++) {
          socket().open();
          accept({ roles: [role] });
          answerEnter(10007, 0, '角色不在线');
          socket().cut();
          time(FRAME);
        }
      },
    ],
  ])('leaves the choice to the player when %s', async (_, fail) => {
    play();
    socket().cut();
    fail();
    await Promise.resolve();
    expect([...covers]).toEqual([ViewConst.disconnectUi]);

    const attempts = sockets.length;
    login.reconnect.reconnectServer(true);
    expect([sockets.length, ...covers]).toEqual([attempts + 1, ViewConst.reconnectUi]);
    time(10_100);
    const pending = socket();
    login.reconnect.closeDisconnectUi();
    time(FRAME);
    expect([state(), covers.size, pending.onopen]).toEqual([EStateGroup.login, 0, null]);
  });

  it.each([
    ['服务器繁忙，请稍后再试', [ViewConst.disconnectUi], []],
    ['账号验证失败，请重新登录', [], ['账号验证失败，请重新登录']],
  ])('offers the way back to the login at once when the server says: %s', (msg, cover, explained) => {
    play();
    socket().cut();
    time(500);
    socket().open();
    receive(10000, messageWith(loggedIn, { msg }));
    expect([[...covers], alerts.map(({ str }) => str)]).toEqual([cover, explained]);
    if (alerts.length) alerts[0].backFun!();
    else login.reconnect.closeDisconnectUi();
    time(FRAME);
    expect([state(), covers.size]).toEqual([EStateGroup.login, 0]);
  });

  it('is left alone after a kick, which may come while it is mended', () => {
    play();
    socket().cut();
    receive(12021, undefined);
    expect(covers.size).toBe(0);
    expect(alerts[0]).toMatchObject({ str: expect.stringContaining('其他设备') as string, isSingle: true, isEmptyClose: true });
    const attempts = sockets.length;
    socket().cut();
    time(20_000);
    expect([sockets.length, covers.size, state()]).toEqual([attempts, 0, EStateGroup.main]);
    alerts[0].backFun!();
    time(FRAME);
    expect(state()).toBe(EStateGroup.login);
  });

  it('while the files load brings the player into the game once, and not at all after a kick', () => {
    logIn();
    socket().cut();
    socket().open();
    accept({ roles: [role] });
    login.checkIsCreateRole();
    time(FRAME);
    login.checkIsCreateRole();
    expect(sent(10006)).toBe(1);
    receive(12021, undefined);
    answerEnter(10006);
    time(FRAME);
    expect(state()).toBe(EStateGroup.load);
  });

  it('has its consequence at once where no dialog can open', () => {
    const quit = vi.spyOn(platform, 'shutDownGame');
    play();
    canOpenDialogs = false;
    receive(12021, { type: 0, code: '停服' });
    expect(quit).toHaveBeenCalledOnce();
    receive(12021, { type: 1, code: '' });
    time(FRAME);
    expect(state()).toBe(EStateGroup.login);
  });

  it('means nothing when the account was changed', () => {
    play();
    const [old] = sockets;
    login.switchHCloseConnect();
    time(FRAME);
    expect([state(), old.onclose, covers.size]).toEqual([EStateGroup.login, null, 0]);
  });
});
