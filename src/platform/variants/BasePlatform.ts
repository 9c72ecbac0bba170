/*
 * Keeps the account, the device and the look of the login screen, and passes messages between
 * client and app shell. The execute methods take in what the shell tells, and requests go out
 * through sendMsgToNative. Several requests are empty here and have an effect only where a variant
 * overrides them. The setters of the look merely store it; an open login screen learns of it when
 * updateLoginBgView is called.
 */
import { PosData } from '../../core/utils/geometry';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { digest } from '../../engine/io/encode';
import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { LoginConst } from '../LoginConst';
import { LoginCtrl } from '../LoginCtrl';
import type { NativeMsg } from '../NativeMsg';
import { nativeShell, type ShellMessage } from '../nativeShell';
import {
  type DeviceInfo,
  type ESubmitType,
  type EVrNewStep,
  type LoginMsgData,
  PlatformConst,
  type RoleReportInfo,
} from '../PlatformConst';
import { query } from '../services';
import type { PatchInfo } from '../update/UpdateConst';
import { UpdateCtrl } from '../update/UpdateCtrl';

/** What every build of the client does the same way. Variants replace what differs: login, payment, reports, patches. */
export class BasePlatform {
  /**
   * Null before a login and after resetLoginMsgData. Signature and login parameters are empty
   * texts then.
   */
  protected m_loginMsgData: LoginMsgData | null = null;
  protected m_deviceInfo: DeviceInfo | undefined;
  /**
   * True from pay until executePfPay, unless setIsPaying changes it in between.
   */
  protected m_isPaying = false;
  protected m_gameKey = '';
  protected m_isForceWaitLoginInfo = false;
  protected m_logoName = '';
  protected m_isLogoAsync = false;
  protected m_warningInfos: readonly [string, string] | null = null;
  protected m_loginBgName: string | null = null;
  protected m_logoPos: PosData | null = null;
  /** Who invited the player. */
  guidId = '';
  /** Products are paid by the store's own ids. */
  isMapPay = false;

  // ---- The account

  /** Proves that the request comes from this client. */
  getSign(time: number): string {
    const { m_loginMsgData: account, m_gameKey } = this;
    // The order of the parts and the fixed text belong to the signature; changing either gives
    // another digest.
    return account ? digest(`${account.channelId}${time}${account.uid}_qvsdk${m_gameKey}`) : '';
  }

  getLoginParams(): string {
    const { m_loginMsgData: account } = this;
    if (!account) return '';
    // Taken once, because date_time and the signature must hold the same moment for the two to fit
    // together.
    const time = Date.now();
    return query({ account: this.accountOf(account), channelId: account.channelId, date_time: time, sign: this.getSign(time) });
  }

  /**
   * Adds the ending to the bare uid: '7' becomes '7_qvsdk'. A variant with other account names
   * overrides this and leaves the rest of the query alone.
   */
  protected accountOf({ uid }: LoginMsgData): string {
    return `${uid}_qvsdk`;
  }

  getLoginMsgData(): LoginMsgData | null {
    return this.m_loginMsgData;
  }

  resetLoginMsgData(): void {
    this.m_loginMsgData = null;
    // The inviter belongs to the account that is leaving and must not pass to the next one.
    this.guidId = '';
  }

  getChannelId(): string {
    // Empty until the shell has told of the device, so the result shouldn't be kept from an early
    // call.
    return this.m_deviceInfo?.channelId ?? '';
  }

  getDeviceId(): string {
    return this.m_deviceInfo?.deviceNum ?? '';
  }

  // ---- The look of the login screen

  getLogoName(): string {
    return this.m_logoName;
  }

  setLogoName(name: string): void {
    this.m_logoName = name;
  }

  getIsLogoAsync(): boolean {
    return this.m_isLogoAsync;
  }

  setIsLogoAsync(isAsync: boolean): void {
    this.m_isLogoAsync = isAsync;
  }

  getLogoPos(): PosData | null {
    return this.m_logoPos;
  }

  setLogoPos(x = 0, y = 0): void {
    this.m_logoPos = new PosData(x, y);
  }

  getWarningInfo(): readonly [string, string] | null {
    return this.m_warningInfos;
  }

  setWarningInfo(lines: readonly [string, string]): void {
    this.m_warningInfos = lines;
  }

  getIsForceWaitLoginInfo(): boolean {
    return this.m_isForceWaitLoginInfo;
  }

  setIsForceWaitLoginInfo(isWaiting: boolean): void {
    this.m_isForceWaitLoginInfo = isWaiting;
  }

  getLoginBgName(): string | null {
    return this.m_loginBgName;
  }

  setLoginBgName(name: string | null): void {
    this.m_loginBgName = name;
  }

  updateLoginBgView(): void {
    // Nothing is lost by leaving here: the look stays in the fields.
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.loginBgUi)) return;
    const login = LoginCtrl.getInstance();
    login.sendEvent(LoginConst.UPDATE_LOGO_EVT, this.m_logoName, this.m_isLogoAsync, this.m_logoPos);
    // Without lines the screen keeps the warning it has. Logo and background are sent even when
    // they are null.
    if (this.m_warningInfos) login.sendEvent(LoginConst.UPDATE_LOGIN_WARING_EVT, this.m_warningInfos);
    login.sendEvent(LoginConst.UPDATE_LOGIN_BG_EVT, this.m_loginBgName);
  }

  /** Back to the look that the client brings itself. */
  resetLoginRes(): void {}

  // ---- What the app shell tells

  /** True when the login holds and the servers can be asked for. */
  executePfLogin(account: LoginMsgData): boolean {
    this.m_loginMsgData = account;
    return true;
  }

  /** False when the player stays who they are. */
  executePfSwitch(account: LoginMsgData): boolean {
    // A failed switch leaves the present account in place, so the player can go on as before.
    if (!account.isSuccess) {
      this.refuse('登录失败，请重新登录');
      return false;
    }
    this.m_loginMsgData = account;
    return true;
  }

  executePfQuit(): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      str: '确认退出当前游戏！',
      leftName: '取 消',
      rightName: '退 出',
      // The arrow function keeps this, and calls the gameToQuit of the variant if it has its own.
      backFun: () => this.gameToQuit(),
    });
  }

  executePfPay(): void {
    // The flag falls whatever became of the payment, so a cancelled one doesn't block the next.
    this.m_isPaying = false;
  }

  executeActiveDevice(_device: DeviceInfo): void {}

  executeDeviceInfo(device: DeviceInfo): void {
    this.m_deviceInfo = device;
  }

  executeUpdateBack(msg: NativeMsg): void {
    // 0 is a report of its own.
    UpdateCtrl.getInstance().exeUpdateEvent(msg.number('code', -1), msg.text('params'));
  }

  // ---- What the client wants

  protected sendMsgToNative(evtName: string, members: Omit<ShellMessage, 'evtName'> = {}): void {
    nativeShell.send({ evtName, ...members });
  }

  protected refuse(why: string): void {
    ViewMgr.getInstance().showTips(why);
  }

  isPaying(): boolean {
    return this.m_isPaying;
  }

  setIsPaying(isPaying: boolean): void {
    this.m_isPaying = isPaying;
  }

  pay(_productId: number): void {
    // Only raises the flag; nothing is sent to the shell from here.
    this.m_isPaying = true;
  }

  login(): void {}
  switchAccount(): void {}
  quit(): void {}
  submitRoleInfo(_kind: ESubmitType, _report: RoleReportInfo): void {}
  activeDevice(): void {}
  uploadNewPlayerGuide(_step: EVrNewStep): void {}
  adjustHairSize(): void {}
  updatePatch(_patches: readonly PatchInfo[], _patchUrl: string): void {}
  switchClientVer(_isNormal: boolean): void {}
  /**
   * UpdateCtrl waits for an answer that this empty method doesn't bring about, so there the
   * clearing ends as failed once its timer runs out.
   */
  clearDownDir(): void {}

  reqDeviceInfo(): void {
    this.sendMsgToNative(PlatformConst.DEVICE_INFO_TYPE);
  }

  gameToQuit(): void {
    this.sendMsgToNative(PlatformConst.GAME_QUIT_TYPE);
  }

  submitOtherInfo(itemName: string, content?: string): void {
    // A report without a name isn't sent. Empty content is left out of the message altogether
    // instead of going along as an empty member.
    if (itemName) this.sendMsgToNative(PlatformConst.OTHER_INFO_TYPE, { itemName, ...(content && { content }) });
  }

  /** What a report of the player's says of the client that sent it. */
  getAddContent(): string {
    return '';
  }
}
