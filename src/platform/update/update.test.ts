/*
 * Drives the real update controller from both of its ends: requestTo answers as the patch server
 * and tell speaks as the app shell. What the client sends to the shell collects in said, while
 * replaced methods catch alerts and changes of state. Nearly everything begins with check, which
 * leaves the client where the first reply has been handled; answerChain and report then take it
 * through the download.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { heard, useGame } from '../../../test/game';
import { usePlatform } from '../../../test/platform';
import { useTime } from '../../../test/time';
import { ResMgr } from '../../core/resources/ResMgr';
import { EStateGroup } from '../../core/state/EStateGroup';
import { StateMgr } from '../../core/state/StateMgr';
import { storage } from '../../engine/io/storage';
import type { NormalAlertData } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { LoadCtrl } from '../LoadCtrl';
import { PlatformMgr } from '../PlatformMgr';
import { ESwitchType, EUpdateCode, UpdateConst } from './UpdateConst';
import { UpdateCtrl } from './UpdateCtrl';

const update = UpdateCtrl.getInstance();
useGame({});
const { said, requests, requestTo, start, tell } = usePlatform();
const time = useTime();

/**
 * One folder is a number and the other a text, as nameOf takes both; 20 shows up as '/20/' in the
 * address.
 */
const REMOTE = { res_version: '1.3', res_time: 20, taste_res_version: '2.0', taste_res_time: '21', parent_version: '1.0' };
const INSTALLED = { version: '1.0', tasteVersion: '1.0', baseVersion: '1.0' };
/**
 * The size is unknown in type so that a test can pass a bad one. Two files per patch make six for
 * the whole chain.
 */
const patch = (prevVerCode: string, patchSize: unknown = 1000) => ({ patchSize, patchTime: 't', fileCount: 2, prevVerCode });
/**
 * Leads from 1.3 back to 1.0 in three steps, with 502,000 bytes together.
 */
const CHAIN = { '1.3': patch('1.2'), '1.2': patch('1.1', 500_000), '1.1': patch('1.0') };

let alert: NormalAlertData | undefined;
let states: EStateGroup[];
let manifest: object | undefined;

beforeEach(() => {
  alert = undefined;
  states = [];
  manifest = INSTALLED;
  vi.spyOn(AlertCtrl.getInstance(), 'showAlert').mockImplementation((request) => void (alert = request));
  vi.spyOn(StateMgr.getInstance(), 'setState').mockImplementation((state) => void states.push(state));
  // Calls back at once, so a check runs on to its next request without waiting.
  vi.spyOn(ResMgr.getInstance(), 'loadUrlRes').mockImplementation((_path, _type, callback) =>
    callback(manifest && JSON.stringify(manifest), ''),
  );
});

/** What the patch server tells a client that has run before; nothing when it doesn't answer. */
function check(remote: object | null = REMOTE): void {
  start('quorvelmini');
  // Equals the baseVersion of INSTALLED, so the client passes as consistent. Without it and
  // without curVersion the folder would be cleared first.
  storage.setItem('parentVer', '1.0');
  update.checkUpdate();
  if (remote) requestTo('/').answer(JSON.stringify(remote));
  else requestTo('/').fail();
}
const answerChain = (chain: object = CHAIN) => requestTo('/formal/1.3').answer(JSON.stringify(chain));
const report = (code: EUpdateCode, params?: string) => tell('updateZip', { code, params });

describe('the check', () => {
  it('asks the patches of the newest version, and has the app fetch what is missing, oldest first', () => {
    // Takes 1.1 out of the chain, which leaves 1.2 and 1.3 to fetch.
    storage.setItem('normal1.1', 'true');
    check();
    expect(requestTo('/formal/1.3').url.href).toBe('https://patch.test/formal/1.3/20/patch-version.manifest');
    answerChain();
    expect(said.map(({ evtName }) => evtName)).toEqual(['otherInfo', 'updateZip']);
    expect(said[1]).toEqual({
      evtName: 'updateZip',
      patchUrl: 'https://patch.test/formal/',
      updateInfo: [
        { version: '1.2', size: 500_000, time: 't' },
        { version: '1.3', size: 1000, time: 't' },
      ],
    });
  });

  // The two halves of one condition: 1.0 isn't older than 1.0, and a banned channel leaves
  // although 1.3 would be newer.
  it.each([
    ['nothing newer', { ...REMOTE, res_version: '1.0' }],
    ['a channel that never updates', { ...REMOTE, ban_channelids: [''] }],
  ])('goes on to the login with %s', (_, remote) => {
    check(remote);
    expect(states).toEqual([EStateGroup.login]);
  });

  it('takes the customer service from the channels that have none', () => {
    const platform = () => [PlatformMgr.getInstance().isShowKf, PlatformMgr.getInstance().isAllKf];
    check({ ...REMOTE, kfb_channelids: [''], akfb_channelids: ['other'] });
    expect(platform()).toEqual([false, true]);
    // An empty list still counts as an answer, so the first flag goes back to true.
    check({ ...REMOTE, kfb_channelids: [], akfb_channelids: [''] });
    expect(platform()).toEqual([true, false]);
  });

  it('goes on to the login when every patch is unpacked, or where there is no patch server', () => {
    for (const version of Object.keys(CHAIN)) storage.setItem(`normal${version}`, 'true');
    check();
    answerChain();
    // This platform has no address for patches, so the second login comes without any request.
    start('vantor');
    update.checkUpdate();
    expect(states).toEqual([EStateGroup.login, EStateGroup.login]);
  });

  // The last column is the list of patches, given only where the first reply is good enough to ask
  // for it. The circle goes from 1.3 to 1.2 and back to 1.3, which chainOf has already seen.
  it.each([
    ['no answer', '获取更新版本信息失败!', () => check(null), undefined],
    ['no version', '版本信息解析失败!', () => check({}), undefined],
    ['a version that leads elsewhere', '版本信息解析失败!', () => check({ ...REMOTE, res_version: '../1.3' }), undefined],
    ['a chain with a gap', '更新包前置搜索信息缺失!', check, { '1.3': patch('1.2') }],
    ['a chain without an end', '更新包后置搜索信息缺失!', check, { '1.3': patch('') }],
    ['a chain that turns in a circle', '更新包信息解析失败!', check, { '1.3': patch('1.2'), '1.2': patch('1.3') }],
    ['a patch of negative size', '更新包信息解析失败!', check, { '1.3': patch('1.0', -1) }],
  ])('tries again after %s', (_, why, begin, chain) => {
    begin();
    if (chain) answerChain(chain);
    expect(alert).toMatchObject({ str: `${why}\n请检查网络，确定重新尝试更新`, isSingle: true, isEmptyClose: true });
    // Watched only from here on, so the check that began the test isn't counted.
    const again = vi.spyOn(update, 'checkUpdate');
    alert!.backFun!();
    expect(again).toHaveBeenCalledOnce();
  });

  it('sends away an app that is too old', () => {
    // Patches for 1.1 can't build on the installed 1.0.
    check({ ...REMOTE, parent_version: '1.1' });
    expect(alert!.str).toBe('游戏版本内容过低，需要重新下载新的安装包');
    alert!.backFun!();
    expect(said.at(-1)).toEqual({ evtName: 'gameQuit' });
  });

  it('has patches of another app cleared away, and forgets that they were unpacked', () => {
    for (const key of ['normal1.1', 'taste2.0']) storage.setItem(key, 'true');
    // The device remembers parent 1.0, so this manifest belongs to another app.
    manifest = { ...INSTALLED, baseVersion: '1.1' };
    check();
    expect(said).toEqual([{ evtName: 'clearDir' }]);
    // Two ways to fail: the shell says so, or it is silent for longer than the 30,000 ms that the
    // controller waits. Each retry begins a new check and with it a new clearing.
    for (const fail of [() => tell('clearDir', { isSuccess: false }), () => time(30_100)]) {
      fail();
      expect(alert!.str).toBe('整理版本资源失败，请确定再次尝试');
      alert!.backFun!();
      alert = undefined;
      requestTo('/').answer(JSON.stringify(REMOTE));
    }
    tell('clearDir', { isSuccess: true });
    const stored = Object.fromEntries(storage.keys().map((key) => [key, storage.getItem(key)]));
    // Both marks are gone, and the parent is now the one from the manifest.
    expect(stored).toEqual({ curVersion: '1.0', curTasteVersion: '1.0', parentVer: '1.1' });
    answerChain();
    // All three again, including 1.1, whose mark was dropped.
    expect(said.at(-1)!.updateInfo).toHaveLength(3);
    const before = requests.length;
    // No clearing is under way any more, so this answer must not lead to another request.
    tell('clearDir', { isSuccess: true });
    expect(requests).toHaveLength(before);
  });
});

it('tells how far the download is, tries it again from the start, and reloads the finished client', () => {
  check();
  const shown = heard(update, UpdateConst.UPDATE_PROGRESS_EVT, UpdateConst.UPDATE_CONTENT_EVT);
  // Empties the record as it reads, so each expectation covers only what came since the last one.
  const texts = () => shown.splice(0).map(([, ...values]) => values.join(' '));
  answerChain();
  // 502,000 bytes divided by 1024 are 490.234, shown rounded up.
  expect(texts()).toEqual(['开始更新版本', '当前更新包下载进度：0K/490.24K 0']);
  report(EUpdateCode.patchDownSize, '250000');
  // A code told as text must not pass for 0, which would report a lost connection.
  tell('updateZip', { code: '0' });
  expect(alert).toBeUndefined();
  report(EUpdateCode.netDisconnect);
  // 250,000 of 502,000 bytes are 49.8 per cent, shown as 50.
  expect(texts()).toEqual(['当前更新包下载进度：244.15K/490.24K 50']);
  expect(alert!.str).toBe('下载更新包失败，检查网络\n确定重新尝试更新');
  alert!.backFun!();
  // The retry sends the same patches again without asking the patch server.
  expect(said.filter(({ evtName }) => evtName === 'updateZip')).toHaveLength(2);
  report(EUpdateCode.startCompess);
  report(EUpdateCode.compessFile);
  // The count starts from 0 again after the retry. One of six files is 16.7 per cent, shown as 17.
  expect(texts()).toEqual(['当前更新包下载进度：0K/490.24K 0', '正在解压更新包资源:进度0% 0', '正在解压更新包资源:进度17% 17']);
  report(EUpdateCode.compessSuccess, '1.1');
  const reload = vi.spyOn(GlobalCtrl.getInstance(), 'flushGame').mockImplementation(() => {});
  report(EUpdateCode.updateSucess);
  expect([storage.getItem('normal1.1'), storage.getItem('curVersion')]).toEqual(['true', '1.3']);
  expect(reload).not.toHaveBeenCalled();
  // The reload is planned 100 ms after the last report, so this is just past it.
  time(101);
  expect(reload).toHaveBeenCalledOnce();
});

it('knows which client a server needs, and where new players are spread', () => {
  // With nothing newer to fetch the check ends at the login, and the server's lists stay for the
  // questions below.
  check({ ...REMOTE, res_version: '1.0', taste_group: ['release-3-4'], rd_channelids: { release: 5 } });
  const needed = () => [3, 5].map((zone) => update.getSwitchType('release', zone));
  // Zone 3 is a pioneer and 2.0 is above 1.0; zone 5 isn't in the group.
  expect(needed()).toEqual([ESwitchType.taste, ESwitchType.none]);
  vi.spyOn(LoadCtrl.getInstance(), 'finishLoadGameRes').mockImplementation(() => {});
  // Turns the running client into the newer one, which reverses both answers.
  tell('hairSize', { isNormal: false });
  expect(needed()).toEqual([ESwitchType.none, ESwitchType.normal]);
  const isSpread = (platform: string, zone: number) => update.isRdServer(platform, zone);
  expect([isSpread('release', 5), isSpread('release', 6), isSpread('toString', 0)]).toEqual([true, false, false]);
});
