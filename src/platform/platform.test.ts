/*
 * Plays the app shell and the web services against the platform code and checks what comes out:
 * requests, messages to the app, tips and stored marks. `start` sets up a platform by its id,
 * `tell` delivers a message of the app, `said` collects the messages to it, and a test answers or
 * fails the entries of `requests` itself. Device info, login, server list and role build on each
 * other, so the tests bring them in that order or leave one out on purpose.
 */
import { createHash } from 'node:crypto';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { messageWith, receive, useGame } from '../../test/game';
import { type Request, services, usePlatform } from '../../test/platform';
import { AccountService } from '../../sandbox/platform/AccountService';
import { Shell } from '../../sandbox/platform/Shell';
import { ResMgr } from '../core/resources/ResMgr';
import { EStateGroup } from '../core/state/EStateGroup';
import { StateMgr } from '../core/state/StateMgr';
import { storage } from '../engine/io/storage';
import { int64 } from '../net/int64';
import { RoleCtrl } from '../player/role/RoleCtrl';
import { gameSide } from './gameSide';
import { roleMessages } from '../player/role/roleMessages';
import { LoginCtrl } from './LoginCtrl';
import { loginMessages } from './loginMessages';
import { nativeShell } from './nativeShell';
import { ESubmitType, EVrNewStep } from './PlatformConst';
import type { PlatformMgr } from './PlatformMgr';
import { UpdateCtrl } from './update/UpdateCtrl';

const md5 = (text: string) => createHash('md5').update(text).digest('hex');

/**
 * Made from local time parts, where month 0 is January, so the date text expected in the reports
 * holds in every time zone. It falls on a whole second, which keeps `NOW / 1000` an integer.
 */
const NOW = new Date(2026, 0, 2, 3, 4, 5).getTime();
/**
 * The `&` in `deviceNum` would split a query string if it were not encoded.
 */
const DEVICE = {
  channelId: '7',
  deviceNum: 'd&1',
  deviceType: 'type',
  deviceOS: '14',
  telephoneNet: '',
  connectWay: 'wifi',
  stageSize: '1*2',
  ipAddress: '::1',
  packageName: 'p',
};
/**
 * The `+` and `=` of the token change when they are encoded for a URL, which shows where that
 * happens.
 */
const ACCOUNT = { isSuccess: true, uid: 'u1', token: 'a+b=', channelId: '0', timestamp: 5, sign: 's' };
const SERVER = {
  platform: 'release',
  zone_id: 3,
  zone_name: '三',
  host: 'h.test',
  ip: 'g.test',
  port2: '1',
  is_maintain: '0',
  roles: [],
};
const PRODUCT = { id: 6, price: 30, gift: 0, gold: 0, name: '礼包', type: 2, ios_id: 9 };

const login = LoginCtrl.getInstance();
// Looks the role up at each call, so one that is received later is found too.
gameSide.role = () => RoleCtrl.getInstance().getRoleInfo();
const log = useGame({ charge_data: { product: { 6: PRODUCT } } }, login, RoleCtrl.getInstance());

const rig = usePlatform();
/**
 * Taken once for all tests, so these arrays have to be emptied in place; a new array would not be
 * seen here.
 */
const { said, requests, tell, requestTo } = rig;
let platform: PlatformMgr;
const start = (id: string) => void (platform = rig.start(id));
/**
 * Writes the field directly, so that none of the steps of a real change of state run.
 */
const be = (state: EStateGroup) => void Reflect.set(StateMgr.getInstance(), 'm_curState', state);
const values = ({ url }: Request) => Object.fromEntries(url.searchParams);

beforeEach(() => {
  // Fakes the date alone; timers go on as usual. The returned function is run by vitest after each
  // test.
  vi.useFakeTimers({ toFake: ['Date'], now: NOW });
  return () => vi.useRealTimers();
});

describe('the login', () => {
  it.each([
    ['vantor', 'u1_qvsdk', '0'],
    ['vrtest', 'u1_73_0', '73_0'],
  ])("of the developer's SDK (%s) asks for servers at once, signed", (id, account, channelId) => {
    start(id);
    tell('login', ACCOUNT);
    // Signs `u1_qvsdk` in both cases, even where the account is sent as `u1_73_0`.
    const sign = md5(`${channelId}${NOW}u1_qvsdk${services.GAME_KEY}`);
    expect(values(requestTo('/index.php/server'))).toEqual({ account, channelId, date_time: String(NOW), sign });
    // The app's own signature `s` is not kept on this way, while the token stays unencoded.
    expect(platform.getPlatformLoginData()).toMatchObject({ token: 'a+b=', sign: '' });
    expect(log.opened).toContain('selectServerUi');
  });

  it('of a channel is checked by the account service before servers are asked for', () => {
    start('quorvelmini');
    tell('login', ACCOUNT);
    expect(requestTo('/api.php/pf').body).toBe('{"userToken":"a%2Bb%3D","cps":"qv200260102"}');
    // The check is still open, so servers must not have been asked for yet.
    expect(requests).toHaveLength(1);
    // The code is text here and a number in the cases below, and both count. The number 77 has to
    // come out as the text `77`, and the app's timestamp 5 gives way to 0.
    requestTo('/api.php/pf').answer('{"error":"666","msg":{"userId":77,"sign":"proof","sdkUserId":"sdk"}}');
    expect(platform.getPlatformLoginData()).toMatchObject({ uid: '77', sign: 'proof', sdkUid: 'sdk', timestamp: 0 });
    expect(values(requestTo('/index.php/server')).account).toBe('77_qvsdk');
  });

  it.each([
    [undefined, '用户信息缺失，请重新登录'],
    ['<html>', '解析用户信息失败，请重新登录'],
    ['{"error":666}', '解析用户信息失败，请重新登录'],
    ['{"error":666,"msg":{"sign":"x"}}', '解析用户信息失败，请重新登录'],
    ['{"error":1,"msg":{}}', '验证用户信息失败，请重新登录'],
    ['failure', '拉取用户信息失败，请重新登录'],
  ])('that the account service answers with %s says so, and can be tried again', (answer, tip) => {
    start('quorvelmini');
    platform.login();
    // Adds no message while the first login is open. A failed check ends that wait, so the third
    // call reaches the app and `said` grows to two.
    platform.login();
    expect(said).toEqual([{ evtName: 'login' }]);
    tell('login', ACCOUNT);
    if (answer === 'failure') requests[0].fail();
    else requests[0].answer(answer);
    expect(log.tips).toEqual([tip]);
    platform.login();
    expect(said).toHaveLength(2);
  });

  it('forgets an answer that comes after the player has logged out or in as somebody else', () => {
    start('quorvelmini');
    tell('login', ACCOUNT);
    const [late] = requests;
    tell('login', { ...ACCOUNT, uid: 'u2' });
    // A valid answer, but for `u1`, who is no longer the player: it neither replaces `u2` nor
    // leads to a request for servers, so the count stays at two.
    late.answer('{"error":666,"msg":{"userId":"first","sign":"x"}}');
    expect(platform.getPlatformLoginData()?.uid).toBe('u2');
    expect(requests).toHaveLength(2);
  });

  it('changes the account only when the switch has succeeded', () => {
    start('vantor');
    const leave = vi.spyOn(login, 'switchHCloseConnect').mockImplementation(() => {});
    tell('login', ACCOUNT);
    // A failed switch keeps the old account and its connection, and just shows a tip.
    tell('switchAccount', { isSuccess: false });
    expect(platform.getPlatformLoginData()?.uid).toBe('u1');
    expect(leave).not.toHaveBeenCalled();
    expect(log.tips).toEqual(['登录失败，请重新登录']);
    tell('switchAccount', { ...ACCOUNT, uid: 'u2' });
    expect(platform.getPlatformLoginData()?.uid).toBe('u2');
    tell('sendGuid', { guidId: 'friend' });
    tell('logout');
    expect([platform.getPlatformLoginData(), platform.channelGuidId]).toEqual([null, '']);
    // One call comes from the switch that succeeded, the other from the logout.
    expect(leave).toHaveBeenCalledTimes(2);
  });

  it('disturbs neither the game nor the update before it when the app speaks out of turn', () => {
    start('vantor');
    const leave = vi.spyOn(login, 'switchHCloseConnect').mockImplementation(() => {});
    // In the game a login opens no view and sends no request; during the update a logout closes no
    // connection.
    be(EStateGroup.main);
    tell('login', ACCOUNT);
    be(EStateGroup.update);
    tell('logout');
    expect([log.opened, requests]).toEqual([[], []]);
    expect(leave).not.toHaveBeenCalled();
  });
});

describe('the server list', () => {
  it.each([
    [undefined, ['获取服务器列表失败']],
    ['{', ['获取服务器列表失败']],
    ['{"success":true,"message":{"server_list":"none"}}', ['获取服务器列表失败']],
    ['{"success":"0","message":{}}', ['服务器列解析失败']],
    ['failure', ['获取服务器列表失败']],
    [JSON.stringify({ message: { server_list: [SERVER] } }), []],
  ])('can be asked for again after the answer %s', (answer, tips) => {
    start('vantor');
    tell('login', ACCOUNT);
    // The login has already asked for the list, so this call adds no request. Once an answer or a
    // failure is in, the next call asks again.
    platform.requestServerList();
    const lists = () => requests.filter(({ url }) => url.pathname === '/index.php/server/lists');
    expect(lists()).toHaveLength(1);
    if (answer === 'failure') lists()[0].fail();
    else lists()[0].answer(answer);
    expect(log.tips).toEqual(tips);
    platform.requestServerList();
    expect(lists()).toHaveLength(2);
  });

  it('is that of the player who is logged in now', () => {
    start('vantor');
    tell('login', ACCOUNT);
    const late = requestTo('/index.php/server');
    tell('login', { ...ACCOUNT, uid: 'u2' });
    const take = vi.spyOn(login, 'updateServerListData');
    // The list itself is good, so it is just the change of player that keeps it from being taken.
    late.answer(JSON.stringify({ message: { server_list: [SERVER] } }));
    expect(take).not.toHaveBeenCalled();
    expect(values(requestTo('/index.php/server')).account).toBe('u2_qvsdk');
  });
});

it('asks the notices of the chosen server for the own channel, and shows what has a text', () => {
  start('quorvelmini');
  platform.reqNoticeContent('h.test:81');
  // Without device info the address has no query yet. `pop` also removes the request, so the next
  // one is `requests[0]`.
  expect(requests.pop()!.url.href).toBe('https://h.test:81/api.php/local/local/notice/');
  tell('deviceInfo', DEVICE);
  platform.reqNoticeContent('h.test');
  expect(values(requests[0])).toEqual({ channel: 'qv7', time: String(NOW) });
  // A host can't contain a slash or a question mark, so the general notice address is asked
  // instead.
  platform.reqNoticeContent('evil.test/path?');
  expect(requests[1].url.href).toBe('https://notice.test/all');
  // The type may come as text. The entry without content and the bare 7 must not spoil the good
  // one.
  requests[0].answer('{"error":"success","data":[{"type":"2","content":"new"},{"type":1},7]}');
  expect(login.getNoticeContent(2)).toBe('new');
});

describe('reports', () => {
  const DATE = '2026-01-02 03:04:05';
  // The parameters in the order in which they must stand in the address; a report of a step adds
  // `step` at the end.
  const REPORT = [
    'device_id',
    'device_type',
    'os',
    'carrier',
    'network_type',
    'resolution',
    'product_name',
    'platform_name',
    'channel_name',
    'ip',
    'date_time',
    'sign',
  ];

  it.each([
    ['quorvelmini', 'qv7', 'release', 'qv7'],
    ['vantor', '7', 'rixtest', '7'],
    ['vrtest', '73_0', 'release', '73_0'],
  ])('of %s are signed and sent until they have arrived', (id, activationChannel, name, stepChannel) => {
    start(id);
    platform.uploadNewPlayerGuide(EVrNewStep.showServer);
    // A report needs the device's data, so nothing goes out before they are known.
    expect(requests).toEqual([]);
    tell('deviceInfo', DEVICE);
    // The first round is refused, so both reports have to be sent again in the second; in the
    // third they have already arrived.
    for (const success of [false, true, true]) {
      tell('activeDevice', DEVICE);
      platform.uploadNewPlayerGuide(EVrNewStep.showServer);
      for (const request of requests.splice(0, 2)) {
        const isStep = request.url.pathname.endsWith('/step');
        expect([...request.url.searchParams.keys()]).toEqual([...REPORT, ...(isStep ? ['step'] : [])]);
        expect(values(request)).toMatchObject({
          device_id: 'd&1',
          platform_name: name,
          channel_name: isStep ? stepChannel : activationChannel,
          date_time: DATE,
          sign: md5(`tpq7${DATE}${services.VR_UPLOAD_KEY}`),
        });
        request.answer(JSON.stringify({ success }));
      }
    }
    platform.activeDevice();
    expect(said).toEqual([]);
    // What has arrived is remembered in storage, the activation under `isActive` and the step
    // under `5`.
    expect([storage.getItem('isActive'), storage.getItem('5')]).toEqual(['true', 'true']);
  });
});

describe('with a role', () => {
  const enter = (id: string) => {
    start(id);
    tell('deviceInfo', DEVICE);
    tell('login', ACCOUNT);
    // Hands over a copy, so that a change to the server in one test can't reach the next.
    login.updateServerListData({ server_list: [{ ...SERVER }] });
    // The list of roles says level 40 and the role message below says 41, which shows the source
    // of a value: a purchase carries 41, the report at login 40.
    const role = { rid: int64.from(12), name: '子龙', career: 0, sex: 0, lev: 40, reg_time: 100 };
    receive(10000, { ...messageWith(loginMessages.recv[10000], { code: 1 }), roles: [role] });
    receive(12011, messageWith(roleMessages.recv[12011], { rid: int64.from(12), name: '子龙', lev: 41, vip_lev: 2, zone_id: 3 }));
    // Drops what the app was told on the way in, so `said[0]` is the first message of the test
    // itself.
    said.length = 0;
  };
  const goods = { productName: '礼包', productDesc: '礼包' };
  const buyer = { serverID: '3', serverName: '三', roleID: '12', roleName: '子龙', roleLevel: 41, vip: '2' };
  // The price is that of the product times 100, so 30 becomes 3000, and the time is in seconds.
  // The order counts, since the fields are joined by `$$` without names.
  const fields = ['12', 'release', 3, 'qv200260102', '0', 'qv200260102', 6, '礼包', 2, 3000, NOW / 1000];

  const extension = Buffer.from(fields.join('$$')).toString('base64');

  it.each([
    ['quorvelmini', { productId: '6', ...goods, price: 3000, ...buyer, extension }],
    ['vantor', { productId: '6', ...goods, price: 30, ...buyer, payUrl: 'http://s3-release.pay.test/api.php/pf/vr/pay/' }],
  ])('%s hands a purchase over, one at a time', (id, expected) => {
    enter(id);
    // No product has this id, so nothing is sent and the next purchase isn't held up.
    platform.pay(999);
    platform.pay(6);
    platform.pay(6);
    // Compares the JSON texts because `toEqual` would overlook the order of the members.
    expect(said.map((message) => JSON.stringify(message))).toEqual([JSON.stringify({ evtName: 'pay', ...expected })]);
    // The app's answer ends the purchase; until then the second call for product 6 is dropped.
    tell('pay');
    platform.pay(6);
    expect(said).toHaveLength(2);
  });

  it.each(['quorvelmini', 'sdkout', 'vantor', 'vrtest'])('%s pays in its app, again and again', (id) => {
    enter(id);
    const app = new Shell(id, new AccountService());
    const paid: unknown[] = [];
    app.onPaid = (...purchase) => void paid.push(purchase);
    app.connect((message) => platform.platformJaveToTs(message));
    // Replaces the way to the app only after `enter`. From here on the sandbox shell answers each
    // purchase itself, which is what lets the second one through.
    vi.spyOn(nativeShell, 'send').mockImplementation((message) => void app.receive(message));
    platform.pay(6);
    platform.pay(6);
    expect(paid).toEqual([
      ['12', 6],
      ['12', 6],
    ]);
  });

  it("pays by the store's ids where the channel wants it, and never for another server's role", () => {
    enter('quorvelmini');
    platform.isMapPay = true;
    platform.pay(6);
    expect(said[0].productId).toBe('9');
    // Ends the first purchase; otherwise the second could be held back for that reason and not for
    // its zone.
    tell('pay');
    // The chosen server has zone 3, so the role no longer belongs to it: a tip appears and `said`
    // stays at one.
    RoleCtrl.getInstance().getRoleInfo()!.zone_id = 4;
    platform.pay(6);
    expect(said).toHaveLength(1);
    expect(log.tips).toEqual(['区服支付失败，请稍后尝试或者重新登录']);
  });

  // The creation time 100 is told as the text of its milliseconds, as the text of its seconds, or
  // as a plain number.
  it.each([
    ['quorvelmini', 'enterGame', '100000'],
    ['sdkout', 'enterGame', '100'],
    ['vantor', 3, 100],
  ])('%s reports the role in its own words', (id, dataType, roleCTime) => {
    enter(id);
    platform.submitRoleInfo(ESubmitType.login, login.getSubmitRoleInfo());
    // The list of roles has no VIP level, so this report leaves it empty; the one at `homeBack`
    // has the 2 of the role message.
    const role = { serverID: '3', serverName: '三', roleID: '12', roleName: '子龙', roleLevel: '40', vipLevel: '' };
    expect(JSON.stringify(said[0])).toBe(JSON.stringify({ evtName: 'submitRoleInfo', dataType, ...role, roleCTime }));
    said.length = 0;
    tell('homeBack');
    // One platform goes straight to `quit`, the others report the role once more before it.
    const report = id === 'vantor' ? [] : [['submitRoleInfo', '2']];
    expect(said.map(({ evtName, vipLevel }) => [evtName, vipLevel])).toEqual([...report, ['quit', undefined]]);
  });
});

describe('the login screen of a channel', () => {
  // There is no second tip here, so the joined warning ends with a bare comma: `a,`.
  const OWN = {
    logoName: 'channelres/logo.png',
    logoX: 5,
    logoY: 6,
    isShowTips: true,
    firstTips: 'a',
    bgName: 'channelres/bg.jpg',
  };
  const BUILT_IN = ['logo', false, null, 'one,two'];
  /** What the patch server says, the device and then the channel's file arrive. */
  const arrive = (file: unknown, patches?: string) => {
    start('quorvelmini');
    UpdateCtrl.getInstance().checkUpdate();
    if (patches) requestTo('/formal/ver.php').answer(patches);
    // Calls back at once, so the file is already applied when `tell` returns.
    vi.spyOn(ResMgr.getInstance(), 'loadGameRemoteRes').mockImplementation((path, _channel, _type, _owner, callback, target) => {
      callback?.call(target, file, path);
    });
    // Has to come last: the device's data name the channel whose file is loaded, and the spy must
    // be in place by then.
    tell('deviceInfo', DEVICE);
  };
  const look = () => [platform.logoName, platform.isLogoAsync, platform.loginBgName, platform.getWarningInfo()?.join()];

  it.each([
    ['is its own', OWN, [OWN.logoName, true, OWN.bgName, 'a,']],
    ['is the built-in one without a file', undefined, BUILT_IN],
    ['shows no pictures from elsewhere', { logoName: '../logo.png', bgName: 'https://evil.test/bg.jpg' }, BUILT_IN],
  ])('%s', (_, file, expected) => {
    arrive(file);
    // Even without a file the login screen must not be kept waiting.
    expect([look(), platform.isForceWaitLoginInfo]).toEqual([expected, false]);
  });

  it('is the built-in one where the patch server wants it, though the channel speaks last', () => {
    // The list names `qv8`, while this channel is `qv7`, so its own pictures and tips are not
    // used.
    arrive(OWN, '{"res_version":"1.0","res_channelids":["qv8"]}');
    expect(look()).toEqual(BUILT_IN);
  });
});

it('ignores messages that no shell would send', () => {
  start('vantor');
  // Every plain object inherits `constructor`, so a careless lookup of a handler by name would
  // find something to call.
  for (const text of ['', 'null', '[]', '{"evtName":7}', '{"evtName":"constructor"}']) platform.platformJaveToTs(text);
  // The text `yes` is truthy but not `true`, so it doesn't count as a login.
  tell('login', { isSuccess: 'yes', uid: 'u1' });
  expect(platform.getPlatformLoginData()).toBeNull();
});
