/*
 * Picks a platform variant by the id in the start-up configuration and passes the client's calls
 * on to it; without a variant those calls do nothing and the getters give empty values. Messages
 * from the app shell come back through receive(), which sorts them by name and hands them to the
 * variant or to the login, load and update controllers. A login that the variant accepts leads to
 * the request for the server list, whose answer goes to LoginCtrl. The id also decides whether
 * server list and notices come from a file or over HTTP.
 */
import { GameConfig } from '../core/GameConfig';
import { readText } from '../core/resources/readText';
import { EStateGroup } from '../core/state/EStateGroup';
import { StateMgr } from '../core/state/StateMgr';
import type { PosData } from '../core/utils/geometry';
import { isRecord, parseObject } from '../core/utils/parseObject';
import { ViewMgr } from '../core/views/ViewMgr';
import { reportError } from '../engine/errors';
import { storage } from '../engine/io/storage';
import { Http } from '../net/Http';
import { GlobalCtrl } from '../common/global/GlobalCtrl';
import type { BasePlatform } from './variants/BasePlatform';
import { InsidePlatform } from './variants/InsidePlatform';
import { LoadCtrl } from './LoadCtrl';
import { LoginCtrl } from './LoginCtrl';
import { NativeMsg } from './NativeMsg';
import { nativeShell } from './nativeShell';
import {
  EPlatformId,
  type ESubmitType,
  EVrNewStep,
  type LoginMsgData,
  PlatformConst,
  type RoleReportInfo,
} from './PlatformConst';
import { QuorvelMiniPlatform } from './variants/QuorvelMiniPlatform';
import { ACTIVE_KEY } from './variants/SdkPlatform';
import { SdkOutPlatform } from './variants/SdkOutPlatform';
import type { ServerListMessage } from './ServerList';
import { isHost, isSafeUrl, ofPlatform, query, services, webAddress } from './services';
import type { PatchInfo } from './update/UpdateConst';
import { UpdateCtrl } from './update/UpdateCtrl';
import { VantorPlatform } from './variants/VantorPlatform';
import { VrTestPlatform } from './variants/VrTestPlatform';

const IN_HOUSE: string[] = [EPlatformId.NONE_PF, EPlatformId.INSIDE_PF, EPlatformId.OUTSIDE_PF];
const PLAIN_SOCKET: string[] = [EPlatformId.NONE_PF, EPlatformId.INSIDE_PF];
/**
 * The three lists cut differently: SDK_OUT_PF counts as outside and uses wss, yet takes its server
 * list from the local file.
 */
const LOCAL_SERVERS: string[] = [EPlatformId.INSIDE_PF, EPlatformId.OUTSIDE_PF, EPlatformId.SDK_OUT_PF];

/**
 * NONE_PF has no entry. An id that is missing here leaves m_curPlatform undefined, so the calls
 * below fall through their optional chaining.
 */
const VARIANTS = new Map<string, new () => BasePlatform>([
  [EPlatformId.INSIDE_PF, InsidePlatform],
  [EPlatformId.OUTSIDE_PF, InsidePlatform],
  [EPlatformId.SDK_OUT_PF, SdkOutPlatform],
  [EPlatformId.VANTOR_PF, VantorPlatform],
  [EPlatformId.VR_TEST_PF, VrTestPlatform],
  [EPlatformId.QUORVEL_MINI_PF, QuorvelMiniPlatform],
]);

const TRIES = 3;
/** The ways in which account services say no. */
const REFUSED: unknown[] = [false, 0, '0', ''];
const SERVER_FILE = 'config/global/InsideListConfig.json';
const NOTICE_FILE = 'config/global/notice.json';
const NOTICE_PATH = '/api.php/local/local/notice/';
/** Before the client has come to the login. */
const EARLY_STATES = [EStateGroup.start, EStateGroup.update];
/** The one channel of an app store. */
const WQS_CHANNEL = 'qv200260011';

/** The one entrance to everything that differs between the builds of the client. */
export class PlatformMgr {
  private static gPlatformMgr: PlatformMgr | undefined;

  /** First asked for once the start-up configuration is there. */
  static getInstance(): PlatformMgr {
    if (!this.gPlatformMgr) {
      // Stored before initPlatform runs: a variant whose constructor asks for the manager gets
      // this one instead of starting a second initialisation.
      this.gPlatformMgr = new PlatformMgr();
      this.gPlatformMgr.initPlatform();
    }
    return this.gPlatformMgr;
  }

  private m_curPlatformName: string = EPlatformId.NONE_PF;
  private m_curPlatform: BasePlatform | undefined;
  /** Whose servers are being asked for. */
  private m_reqServerAccount: LoginMsgData | null | undefined;
  /**
   * Holds until the shell's HAIR_SIZE_TYPE message says otherwise.
   */
  private m_isNormalVersion = true;
  /** The channel's own service can be called, and the ways to reach it are told: the patch server may say no. */
  isShowKf = true;
  isAllKf = true;

  private initPlatform(): void {
    const id = GameConfig.getInstance().getDynamicValue('platformEx');
    // Without an id the name stays NONE_PF, and the shell isn't listened to either.
    if (!id) return;
    this.m_curPlatformName = id;
    const type = VARIANTS.get(id);
    this.m_curPlatform = type && new type();
    // isOutside reads m_curPlatformName, so the name must be set by now.
    GlobalCtrl.getInstance().isInHouse = !this.isOutside;
    // Comes last because platformJaveToTs drops messages as long as there is no variant.
    nativeShell.listen((text) => this.platformJaveToTs(text));
  }

  /** The platform logs in by itself, without a typed account. */
  get isOutside(): boolean {
    // An id that no list knows counts as outside.
    return !IN_HOUSE.includes(this.m_curPlatformName);
  }

  get isNeedWss(): boolean {
    return !PLAIN_SOCKET.includes(this.m_curPlatformName);
  }

  /** Not the branch of the pioneer servers. */
  get isNormalVersion(): boolean {
    return this.m_isNormalVersion;
  }

  // ---- What the client asks of the platform

  login(): void {
    this.m_curPlatform?.login();
  }

  switchAccount(): void {
    this.m_curPlatform?.switchAccount();
  }

  quit(): void {
    this.m_curPlatform?.quit();
  }

  pay(productId: number): void {
    // A second payment is dropped while the variant still reports one under way.
    if (this.m_curPlatform && !this.m_curPlatform.isPaying()) this.m_curPlatform.pay(productId);
  }

  submitRoleInfo(kind: ESubmitType, report: RoleReportInfo): void {
    this.m_curPlatform?.submitRoleInfo(kind, report);
  }

  /** Opens a page ("openUrl"), copies a text ("clipText"), or tells which version runs ("verToBugly"). */
  submitOtherInfo(itemName: string, content?: string): void {
    this.m_curPlatform?.submitOtherInfo(itemName, content);
  }

  activeDevice(): void {
    // Once the storage holds something under ACTIVE_KEY, the variant isn't asked again.
    if (!storage.getItem(ACTIVE_KEY)) this.m_curPlatform?.activeDevice();
  }

  uploadNewPlayerGuide(step: EVrNewStep): void {
    this.m_curPlatform?.uploadNewPlayerGuide(step);
  }

  reqDeviceInfo(): void {
    this.m_curPlatform?.reqDeviceInfo();
  }

  adjustHairSize(): void {
    this.m_curPlatform?.adjustHairSize();
  }

  updatePatch(patches: readonly PatchInfo[]): void {
    this.m_curPlatform?.updatePatch(patches, this.getPatchUrl());
  }

  switchClientVer(isNormal: boolean): void {
    this.m_curPlatform?.switchClientVer(isNormal);
  }

  clearDownDir(): void {
    this.m_curPlatform?.clearDownDir();
  }

  shutDownGame(): void {
    this.m_curPlatform?.gameToQuit();
  }

  resetLoginRes(): void {
    this.m_curPlatform?.resetLoginRes();
  }

  /** Opens the store's page, on the channel that has one. */
  openWQSUrl(): void {
    if (this.isWQSChannel) this.submitOtherInfo('openUrl', services().storePageUrl);
  }

  // ---- What the platform knows

  getPlatformLoginData(): LoginMsgData | null {
    // Gives null, never undefined, for a missing account: requestServerList relies on it, as
    // undefined there means that no request is under way.
    return this.m_curPlatform?.getLoginMsgData() ?? null;
  }

  get deviceId(): string {
    return this.m_curPlatform?.getDeviceId() ?? '';
  }
  get channelId(): string {
    return this.m_curPlatform?.getChannelId() ?? '';
  }
  get channelGuidId(): string {
    return this.m_curPlatform?.guidId ?? '';
  }
  get isWQSChannel(): boolean {
    return this.channelId === WQS_CHANNEL;
  }
  get logoName(): string {
    return this.m_curPlatform?.getLogoName() ?? '';
  }
  get isLogoAsync(): boolean {
    return this.m_curPlatform?.getIsLogoAsync() ?? false;
  }
  get logoPos(): PosData | null {
    return this.m_curPlatform?.getLogoPos() ?? null;
  }
  get loginBgName(): string | null {
    return this.m_curPlatform?.getLoginBgName() ?? null;
  }
  /**
   * While this holds and the platform logs in by itself, showLoginBgUi in LoginCtrl leaves out
   * warning, logo and background.
   */
  get isForceWaitLoginInfo(): boolean {
    return this.m_curPlatform?.getIsForceWaitLoginInfo() ?? false;
  }
  getWarningInfo(): readonly [string, string] | null {
    return this.m_curPlatform?.getWarningInfo() ?? null;
  }
  getAddContent(): string {
    return this.m_curPlatform?.getAddContent() ?? '';
  }

  set isMapPay(value: boolean) {
    if (this.m_curPlatform) this.m_curPlatform.isMapPay = value;
  }

  // ---- Patches

  /** Patches are code: they come over an encrypted connection or not at all. */
  getPatchUrl(): string {
    // No variant or no address for this id both end as an empty string, which is returned without
    // a report. An address that isSafeUrl refuses is reported, and callers get the empty string
    // too.
    const url = (this.m_curPlatform && ofPlatform(services().patchUrlGroup, this.m_curPlatformName)) ?? '';
    if (!url || isSafeUrl(url)) return url;
    reportError(new Error('patches need an address with https'), url);
    return '';
  }

  getPatchInfoUrl(): string {
    const base = this.getPatchUrl();
    // The empty string passes through, so callers can test the result. The time makes the address
    // differ from call to call, which keeps a cached answer from hiding a new version.
    return base && `${base}ver.php?${Date.now()}`;
  }

  getPatchVerInfoUrl(version: string, time: string): string {
    const base = this.getPatchUrl();
    // The base must end in a slash, since the version follows directly: version "1.2" and time "5"
    // give the base plus "1.2/5/patch-version.manifest".
    return base && `${base}${version}/${time}/patch-version.manifest`;
  }

  // ---- Servers

  reqGameServer(): void {
    // An SDK may answer late or twice: the choice of a server never lies over the game.
    if (!StateMgr.getInstance().isCurState(EStateGroup.login)) return;
    this.requestServerList();
    // The view doesn't wait for the list. If the player taps to enter before it is there,
    // LoginCtrl remembers that and connects when updateServerListData brings a server.
    LoginCtrl.getInstance().showSelectUi();
    this.uploadNewPlayerGuide(EVrNewStep.showServer);
  }

  requestServerList(): void {
    const { m_curPlatform: platform, m_curPlatformName: name } = this;
    const account = this.getPlatformLoginData();
    // A second request for the same account is dropped while the first runs; connectServer in
    // LoginCtrl may ask again with each refused tap. Accounts are compared by identity, and null
    // stands for a request without an account.
    if (!platform || account === this.m_reqServerAccount) return;
    this.m_reqServerAccount = account;
    const answer = (text?: string) => {
      // Clears the mark only if it is still this request's. Say A's request runs when B logs in
      // and asks: the mark is now B's, A's late answer leaves it alone and is dropped below, and
      // B's answer clears it.
      if (account === this.m_reqServerAccount) this.m_reqServerAccount = undefined;
      // Somebody else may have logged in meanwhile, whose servers are asked for on their own.
      if (account === this.getPlatformLoginData()) this.recvServerList(text);
    };
    const base = ofPlatform(services().loginUrlGroup, name);
    const url = base && `${base}/index.php/server/lists?${platform.getLoginParams()}`;
    // The file wins even where an address is configured. With neither, answer() is called all the
    // same, because otherwise the mark would stay and block further requests for this account.
    if (LOCAL_SERVERS.includes(name)) readText(SERVER_FILE, answer);
    else if (url) Http.getInstance().httpGet(url, TRIES, answer, answer);
    else answer();
  }

  private recvServerList(text?: string): void {
    const reply = parseObject(text);
    const message = reply?.message;
    // The order decides which tip appears. A reply with success 0 gets the tip about parsing,
    // whatever its message holds; one with success 1 but no server_list array gets the tip about
    // fetching. A reply without a success member isn't refused, and its message alone counts.
    if (!reply) this.failGetServerList();
    else if (REFUSED.includes(reply.success)) ViewMgr.getInstance().showTips('服务器列解析失败');
    else if (!isRecord(message) || !Array.isArray(message.server_list)) this.failGetServerList();
    else LoginCtrl.getInstance().updateServerListData(message as ServerListMessage);
  }

  private failGetServerList(): void {
    ViewMgr.getInstance().showTips('获取服务器列表失败');
  }

  // ---- Notices

  reqNoticeContent(host: string): void {
    // This build asks for no notices at all, although it counts as outside.
    if (this.m_curPlatformName === EPlatformId.SDK_OUT_PF) return;
    // The method is handed over unbound, so the last argument has to supply its this.
    if (this.isOutside) Http.getInstance().httpGet(this.noticeUrl(host), TRIES, this.recvNoticeContent, undefined, this);
    else readText(NOTICE_FILE, (text) => this.recvNoticeContent(text));
  }

  private noticeUrl(host: string): string {
    // Before a usable host is known, the default address serves.
    if (!isHost(host)) return services().VR_DEFAULT_NOTICE_URL;
    const url = webAddress(host) + NOTICE_PATH;
    // With a channel, the time is sent along and changes the address from call to call; without
    // one, the bare path is asked for.
    return this.channelId ? `${url}?${query({ channel: this.channelId, time: Date.now() })}` : url;
  }

  private recvNoticeContent(text?: string): void {
    const reply = parseObject(text);
    if (reply?.error !== 'success' || !Array.isArray(reply.data)) return;
    // Entries that aren't objects or whose content isn't a string are left out; the others still
    // count.
    const notices = reply.data.filter(isRecord).filter(({ content }) => typeof content === 'string');
    if (!notices.length) return;
    const login = LoginCtrl.getInstance();
    // The map compares keys without conversion, so a type sent as "5" must become 5 to be found
    // under ENoticeType.version. If a type comes twice, the later entry wins; types that this
    // reply doesn't name keep their earlier content.
    for (const { type, content } of notices) login.setNoticeContent(Number(type), content as string);
    // Sent once, after all entries are stored, so that listeners see the whole set.
    login.sendNoticeUpdateEvt();
  }

  // ---- The app shell

  /** A message from the app shell. */
  platformJaveToTs(text: string): void {
    const { m_curPlatform: platform } = this;
    const msg = NativeMsg.parse(text);
    if (platform && msg) this.receive(platform, msg);
  }

  private receive(platform: BasePlatform, msg: NativeMsg): void {
    switch (msg.evtName) {
      case PlatformConst.LOGIN_TYPE:
        // The variant judges the login data; the server list is asked for only if it accepts them.
        if (platform.executePfLogin(msg.loginData)) this.reqGameServer();
        break;
      case PlatformConst.SWITCH_TYPE:
        if (platform.executePfSwitch(msg.loginData)) this.leaveAccount();
        break;
      case PlatformConst.QUIT_TYPE:
        platform.executePfQuit();
        break;
      case PlatformConst.PAY_TYPE:
        platform.executePfPay();
        break;
      case PlatformConst.ACTIVE_DEVICE_TYPE:
        platform.executeActiveDevice(msg.deviceInfo);
        break;
      case PlatformConst.DEVICE_INFO_TYPE:
        platform.executeDeviceInfo(msg.deviceInfo);
        break;
      case PlatformConst.OUT_SWITCH_TYPE:
      case PlatformConst.LOGOUT_TYPE:
        // Clears the account even when leaveAccount then does nothing because the client is still
        // starting or updating. It also comes before the way back to the login screen, so the old
        // account isn't found there.
        platform.resetLoginMsgData();
        this.leaveAccount();
        break;
      case PlatformConst.UPDATE_PACKAGE_TYPE:
        platform.executeUpdateBack(msg);
        break;
      case PlatformConst.HOME_BACK_TYPE:
        // Takes the same way as a quit from within the client: the variant's quit(), not
        // executePfQuit().
        this.quit();
        break;
      case PlatformConst.HAIR_SIZE_TYPE:
        // Set before the load goes on, so that whatever follows reads the right branch. A message
        // without isNormal counts as the pioneer branch.
        this.m_isNormalVersion = msg.flag('isNormal');
        // A missing height arrives as 0.
        LoadCtrl.getInstance().finishLoadGameRes(msg.number('height'));
        break;
      case PlatformConst.SWITCH_CLIENT_TYPE:
        GlobalCtrl.getInstance().flushGame();
        break;
      case PlatformConst.CLEAR_DIR_TYPE:
        UpdateCtrl.getInstance().recvClearResult(msg.flag('isSuccess'), msg.flag('isReload'));
        break;
      case PlatformConst.SEND_GUID_TYPE:
        platform.guidId = msg.text('guidId');
        break;
    }
  }

  /** A client that is still on its way to the login has nothing to leave, and must not miss its update. */
  private leaveAccount(): void {
    // In the other states switchHCloseConnect ends the game, resets the socket and sets the login
    // state.
    if (!EARLY_STATES.some((state) => StateMgr.getInstance().isCurState(state))) LoginCtrl.getInstance().switchHCloseConnect();
  }
}
