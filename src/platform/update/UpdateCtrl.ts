/*
 * Takes a client inside the app through a chain of asynchronous steps: the patch server's word,
 * the app's own manifest, the comparison of versions, the list of patches and the download by the
 * app shell. checkUpdate has to begin it, and each step starts the next from its callback. A
 * failed step opens an alert that leads back to checkUpdate, or to goOnDownPatch once the download
 * has begun. Versions and marks of unpacked patches lie in the device's storage and so outlive a
 * reload. What the login asks is answered from the same storage and the server's last word.
 */
import { CtrlBase } from '../../core/CtrlBase';
import { ModelBase } from '../../core/ModelBase';
import { readText } from '../../core/resources/readText';
import { Schedule } from '../../core/Schedule';
import { EStateGroup } from '../../core/state/EStateGroup';
import { StateMgr } from '../../core/state/StateMgr';
import { parseObject } from '../../core/utils/parseObject';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { storage } from '../../engine/io/storage';
import { Http } from '../../net/Http';
import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PlatformMgr } from '../PlatformMgr';
import { Download } from './Download';
import { chainOf, nameOf } from './patches';
import { ESwitchType, EUpdateCode, UpdateConst } from './UpdateConst';

type RemoteInfo = Readonly<Record<string, unknown>>;

/** Versions are texts and compared as such. */
interface Versions {
  normal: string;
  taste: string;
  /** Of the app that the patches build on. */
  parent: string;
}

/** Where the device remembers them. */
const KEYS: Versions = { normal: 'curVersion', taste: 'curTasteVersion', parent: 'parentVer' };
/**
 * These begin the keys of the marks, such as 'normal1.1'. The keys for versions begin with 'cur'
 * or 'parent', so the two kinds don't mix.
 */
const BRANCHES = ['normal', 'taste'] as const;
const UNPACKED = 'true';
const MANIFEST = 'version.manifest';
const TRIES = 3;
/** An app shell that hasn't cleared its folder after this long won't do it. */
const CLEAR_PATIENCE = 30_000;

/**
 * A code without a text here isn't an error; exeUpdateEvent goes on to read it as progress.
 */
const DOWNLOAD_ERRORS: Partial<Record<EUpdateCode, string>> = {
  [EUpdateCode.netDisconnect]: '下载更新包失败，检查网络',
  [EUpdateCode.patchSizeErr]: '更新包错误',
  [EUpdateCode.patchCountErr]: '更新包数量错误',
  [EUpdateCode.patchMiss]: '本地缺失更新包',
  [EUpdateCode.patchException]: '更新流程出错',
};

/** Keeps the client inside the app up to date: finds the missing patches and has the app shell fetch and unpack them. */
export class UpdateCtrl extends CtrlBase {
  protected override m_curModel = new ModelBase();
  /** What the patch server last told; the login asks for it, too. */
  private m_remoteInfo: RemoteInfo | undefined;
  /** Zones by their platform's name. */
  private readonly m_tasteServers = new Map<string, number[]>();
  /**
   * Set once there is a chain with patches to fetch. It stays after an error, so that another try
   * can use the same chain.
   */
  private download: Download | undefined;
  /** Runs while the app shell clears its folder of patches. */
  private clearTimer = 0;

  // ---- Checking

  checkUpdate(): void {
    const url = PlatformMgr.getInstance().getPatchInfoUrl();
    if (!url) {
      this.enterLogin();
      return;
    }
    // Without the old word isChannelIn knows nothing, so a failed check can't leave decisions
    // behind that rest on an earlier reply.
    this.m_remoteInfo = undefined;
    this.m_tasteServers.clear();
    // One handler serves both outcomes: a failure that comes without text ends in its first
    // branch.
    Http.getInstance().httpGet(url, TRIES, this.recvPathInfo, this.recvPathInfo, this);
    ViewMgr.getInstance().showView(ViewConst.updateUi);
    this.sendEvent(UpdateConst.UPDATE_PROGRESS_EVT, '检查版本信息', 0);
  }

  private enterLogin(): void {
    StateMgr.getInstance().setState(EStateGroup.login);
  }

  private recvPathInfo(text?: string): void {
    if (!text) {
      this.errorUpdateAgain('获取更新版本信息失败!');
      return;
    }
    const info = parseObject(text);
    if (!nameOf(info?.res_version)) {
      this.errorUpdateAgain('版本信息解析失败!');
      return;
    }
    this.m_remoteInfo = info;
    // Reads its list through m_remoteInfo, which therefore has to be set before.
    this.analyseTasteServers();
    this.checkResetLoginRes();
    // A missing list leaves the flag as it was, while an empty one is an answer: the channel isn't
    // in it, so isScsmChannel becomes true.
    const isListed = this.isChannelIn('scsm_channelids');
    if (isListed !== undefined) GlobalCtrl.getInstance().isScsmChannel = !isListed;
    const hasNoService = this.isChannelIn('kfb_channelids');
    if (hasNoService !== undefined) PlatformMgr.getInstance().isShowKf = !hasNoService;
    const hasNoContacts = this.isChannelIn('akfb_channelids');
    if (hasNoContacts !== undefined) PlatformMgr.getInstance().isAllKf = !hasNoContacts;
    // This list names the channels that have the feature, where the three above name those without
    // it, so the result isn't turned round.
    const isMapped = this.isChannelIn('mpay_channelids');
    if (isMapped !== undefined) PlatformMgr.getInstance().isMapPay = isMapped;
    this.loadLocalVersionFile((installed) => this.checkEarlierPatches(installed));
  }

  private listOf(field: string): unknown[] | undefined {
    const list = this.m_remoteInfo?.[field];
    return Array.isArray(list) ? list : undefined;
  }

  /** Whether the patch server lists this channel; nothing when it has no such list. */
  private isChannelIn(field: string): boolean | undefined {
    return this.listOf(field)?.includes(PlatformMgr.getInstance().channelId);
  }

  /**
   * 'release-3-4' becomes the platform 'release' with the zones 3 and 4. A later entry for the
   * same platform replaces the earlier one.
   */
  private analyseTasteServers(): void {
    for (const entry of this.listOf('taste_group') ?? []) {
      const [platform, ...zones] = String(entry).split('-');
      this.m_tasteServers.set(
        platform,
        zones.map((zone) => parseInt(zone, 10)),
      );
    }
  }

  /** Only some channels may show a login screen of their own; it may come before or after the patch server's word. */
  checkResetLoginRes(): void {
    const platform = PlatformMgr.getInstance();
    // Compared with false, as undefined means that the patch server hasn't spoken or has no such
    // list. A plain negation would drop the channel's look before the answer is there.
    if ((platform.isLogoAsync || platform.loginBgName) && this.isChannelIn('res_channelids') === false) platform.resetLoginRes();
  }

  /** What the app brought along. */
  private loadLocalVersionFile(next: (installed: Versions) => void): void {
    readText(MANIFEST, (text) => {
      if (!text) {
        this.errorUpdateAgain('获取本地版本信息失败!');
        return;
      }
      const file = parseObject(text);
      // nameOf makes '' of a missing or unusable value, so the test for empty texts below covers
      // both. One bad field is enough to fail the file.
      const installed = { normal: nameOf(file?.version), taste: nameOf(file?.tasteVersion), parent: nameOf(file?.baseVersion) };
      if (installed.normal && installed.taste && installed.parent) next(installed);
      else this.errorUpdateAgain('本地版本信息解析失败!');
    });
  }

  /** Patches of another app can't serve this one. */
  private checkEarlierPatches(installed: Versions): void {
    const parent = storage.getItem(KEYS.parent);
    const current = storage.getItem(KEYS.normal);
    // A remembered parent must equal the app's. Without one, a remembered version at least as high
    // as the parent will do: '1.2' passes with parent '1.0'. A device that remembers neither goes
    // through the clearing.
    const isConsistent = parent ? parent === installed.parent : current !== undefined && installed.parent <= current;
    if (!isConsistent) {
      this.sendEvent(UpdateConst.UPDATE_CONTENT_EVT, '正在整理版本资源');
      // Set before the request goes out, since recvClearResult drops an answer that comes while
      // the timer is 0. Silence ends like a failed clearing.
      this.clearTimer = Schedule.getInstance().onceCall(CLEAR_PATIENCE, () => this.recvClearResult(false, false));
      PlatformMgr.getInstance().clearDownDir();
      return;
    }
    // A remembered version wins, since patches may have raised it: '1.3' counts although the app
    // brought '1.0'. A missing or empty one is filled from the manifest.
    const known = (branch: keyof Versions) => storage.getItem(KEYS[branch]) || installed[branch];
    const versions = { normal: known('normal'), taste: known('taste'), parent: known('parent') };
    // Stores the filled gaps as well, so the next check finds a parent and getSwitchType finds
    // both versions.
    this.remember(versions);
    this.compareVersion(versions);
  }

  private remember(versions: Versions): void {
    for (const branch of ['normal', 'taste', 'parent'] as const) storage.setItem(KEYS[branch], versions[branch]);
  }

  /** The app shell has emptied its folder of patches, and perhaps goes back to what the app brought along. */
  recvClearResult(isSuccess: boolean, isReload: boolean): void {
    // A second answer must not begin a second download.
    if (!this.clearTimer) return;
    // The guard above only tells that some clearing is under way. An old timer left running could
    // end a later clearing as failed.
    Schedule.getInstance().removeTimesCall(this.clearTimer);
    this.clearTimer = 0;
    if (!isSuccess) {
      this.insist('整理版本资源失败，请确定再次尝试', () => this.checkUpdate());
      return;
    }
    // Has to come before the comparison: chainOf leaves out marked patches, but their files are
    // gone from the folder.
    this.forgetUnpacked();
    this.loadLocalVersionFile((installed) => {
      // Overwrites what patches had raised, and takes over the app's parent, so that the next
      // check finds the two consistent.
      this.remember(installed);
      if (isReload) this.reload(50);
      else this.compareVersion(installed);
    });
  }

  private forgetUnpacked(): void {
    // Both the beginning and the value must fit. 'normal1.1' with 'true' goes; 'curVersion' stays.
    const isMark = (key: string) => BRANCHES.some((branch) => key.startsWith(branch)) && storage.getItem(key) === UNPACKED;
    for (const key of storage.keys().filter(isMark)) storage.removeItem(key);
  }

  private compareVersion({ normal, taste, parent }: Versions): void {
    const platform = PlatformMgr.getInstance();
    platform.submitOtherInfo('verToBugly', `c${normal}&t${taste}&p${parent}`);
    const info = this.m_remoteInfo;
    // checkUpdate empties the field, and it may have run again while the folder was cleared or the
    // manifest was read.
    if (!info) {
      this.errorUpdateAgain('缺失更新版本信息，请点击重新获取!');
      return;
    }
    // Patches don't raise the parent, so only a new app helps: '1.1' asked against '1.0' ends the
    // game. A missing parent_version gives '', which is never greater.
    if (nameOf(info.parent_version) > parent) {
      this.insist('游戏版本内容过低，需要重新下载新的安装包', () => platform.shutDownGame());
      return;
    }
    // Only the branch that is running now is brought up to date; the other keeps its version.
    const [installed, target, folder] = platform.isNormalVersion
      ? [normal, nameOf(info.res_version), nameOf(info.res_time)]
      : [taste, nameOf(info.taste_res_version), nameOf(info.taste_res_time)];
    // Texts compare character by character: '1.3' is above '1.2', yet '1.10' is below '1.9'. An
    // unusable target is '' and below any version, so it leads to the login.
    if (this.isChannelIn('ban_channelids') || installed >= target) {
      this.enterLogin();
      return;
    }
    this.sendEvent(UpdateConst.UPDATE_CONTENT_EVT, '正在准备更新版本');
    // Holds on to the two versions that the request was made for, so the reply is judged by them.
    const answer = (text?: string) => this.recvVerInfo(target, installed, text);
    Http.getInstance().httpGet(platform.getPatchVerInfoUrl(target, folder), TRIES, answer, answer);
  }

  // ---- Patches

  private recvVerInfo(target: string, installed: string, text?: string): void {
    if (!text) {
      this.errorUpdateAgain('获取更新包信息失败!');
      return;
    }
    const file = parseObject(text);
    const isUnpacked = (version: string) => storage.getItem(this.markOf(version)) === UNPACKED;
    // A text instead of a chain is the reason for the failure and goes into the alert as it is. An
    // empty chain means that all patches on the way are unpacked.
    const chain = file ? chainOf(file, target, installed, isUnpacked) : '更新包信息解析失败!';
    if (typeof chain === 'string') this.errorUpdateAgain(chain);
    else if (!chain.patches.length) this.enterLogin();
    else {
      this.sendEvent(UpdateConst.UPDATE_CONTENT_EVT, '开始更新版本');
      // goOnDownPatch does nothing without it. The target is kept along with the chain because it
      // becomes the stored version at the end.
      this.download = new Download(chain, target);
      this.goOnDownPatch();
    }
  }

  private get branch(): (typeof BRANCHES)[number] {
    return PlatformMgr.getInstance().isNormalVersion ? 'normal' : 'taste';
  }

  /** Where the device remembers that the version's patch is unpacked. */
  private markOf(version: string): string {
    // For example 'normal' and '1.1' give 'normal1.1'. The branch keeps equal version numbers of
    // the two clients apart.
    return this.branch + version;
  }

  private goOnDownPatch(): void {
    const { download } = this;
    if (!download) return;
    // Takes the counters back to the start, as the bytes of a broken attempt would otherwise be
    // added to those of the next.
    download.restart();
    this.sendEvent(UpdateConst.UPDATE_PROGRESS_EVT, ...download.downloaded);
    PlatformMgr.getInstance().updatePatch(download.patches);
  }

  /** The app shell reports on the patches that it fetches. */
  exeUpdateEvent(code: EUpdateCode, params: string): void {
    const { download } = this;
    if (!download) return;
    // The text decides, not the code: netDisconnect is 0 and would fail a truth test.
    const error = DOWNLOAD_ERRORS[code];
    if (error) this.errorDownAgain(error);
    else if (code === EUpdateCode.patchDownSize) {
      // Reports are added up, so each tells the bytes since the last one. An unreadable number
      // counts as 0, because NaN would spoil the sum for good.
      download.addBytes(parseInt(params, 10) || 0);
      this.sendEvent(UpdateConst.UPDATE_PROGRESS_EVT, ...download.downloaded);
    } else if (code === EUpdateCode.startCompess || code === EUpdateCode.compessFile) {
      // The start of unpacking only shows the present state; a finished file raises the count
      // first.
      if (code === EUpdateCode.compessFile) download.addFile();
      this.sendEvent(UpdateConst.UPDATE_PROGRESS_EVT, ...download.unpacked);
    } else if (code === EUpdateCode.compessSuccess) {
      // Here params is the version of a patch. Its mark lets a later check leave the patch out
      // even if the update breaks off before the end.
      if (nameOf(params)) storage.setItem(this.markOf(params), UNPACKED);
    } else if (code === EUpdateCode.updateSucess) {
      this.sendEvent(UpdateConst.UPDATE_CONTENT_EVT, '更新完成');
      // Raised only when the whole chain is done. Until then the old version stands, and the marks
      // tell how far it got.
      storage.setItem(KEYS[this.branch], download.version);
      this.reload(100);
    }
  }

  private reload(delay: number): void {
    Schedule.getInstance().onceCall(delay, () => GlobalCtrl.getInstance().flushGame());
  }

  // ---- What went wrong

  private errorUpdateAgain(why: string): void {
    // Starts over from the patch server's word, where errorDownAgain keeps the chain and only
    // repeats the download.
    this.insist(`${why}\n请检查网络，确定重新尝试更新`, () => this.checkUpdate());
  }

  private errorDownAgain(why: string): void {
    this.insist(`${why}\n确定重新尝试更新`, () => this.goOnDownPatch());
  }

  private insist(str: string, backFun: () => void): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      str,
      isSingle: true,
      rightName: '确定',
      isEmptyClose: true,
      backFun,
    });
  }

  // ---- What the login asks

  /** Pioneer servers run the newer client. */
  getSwitchType(platform: string, zoneId: number): ESwitchType {
    const { isOutside, isNormalVersion } = PlatformMgr.getInstance();
    if (!isOutside) return ESwitchType.none;
    // An unknown platform, or a server list that hasn't come yet, counts as no pioneer.
    const isPioneer = this.m_tasteServers.get(platform)?.includes(zoneId) ?? false;
    // The newer client stays on pioneer servers and has to go back to the normal one elsewhere.
    if (!isNormalVersion) return isPioneer ? ESwitchType.none : ESwitchType.normal;
    const normal = storage.getItem(KEYS.normal);
    const taste = storage.getItem(KEYS.taste);
    if (!isPioneer || !normal || !taste) return ESwitchType.none;
    // Switching pays only if the newer client is really ahead, on the device or at the patch
    // server: '2.0' against '1.0' gives taste, equal versions give none.
    return taste > normal || nameOf(this.m_remoteInfo?.taste_res_version) > normal ? ESwitchType.taste : ESwitchType.none;
  }

  /** New players are spread over the platform's recommended servers. */
  isRdServer(platform: string, zoneId: number): boolean {
    const zones = this.m_remoteInfo?.rd_channelids as Record<string, unknown> | undefined;
    // Only the object's own entries count; a platform called 'toString' would otherwise find an
    // inherited function.
    const highest = zones && Object.hasOwn(zones, platform) ? Number(zones[platform]) : 0;
    // With { release: 5 } zone 5 is recommended and zone 6 isn't. The first test keeps zone 0 from
    // matching a missing entry, and NaN fails both.
    return highest > 0 && highest >= zoneId;
  }
}
