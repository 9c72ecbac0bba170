/*
 * Turns a channel's login into a game account: login asks the shell, executePfLogin stores what
 * comes back, checkAuthorInfo posts the token to an account service, and its reply supplies the
 * uid with which the servers are asked for. m_isLogining bars a second login until endLogin runs,
 * on an outcome or when the pause is over. Besides that it loads the channel's own look once the
 * device is known, and packs the data that goes with a payment.
 */
import { EResHttpItemType, EResHttpType } from '../../core/resources/NResMgrConst';
import { ResMgr } from '../../core/resources/ResMgr';
import { Schedule } from '../../core/Schedule';
import { EStateGroup } from '../../core/state/EStateGroup';
import { StateMgr } from '../../core/state/StateMgr';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { isRecord, parseObject } from '../../core/utils/parseObject';
import { toBase64 } from '../../engine/io/encode';
import { Http, HttpConst } from '../../net/Http';
import type { ProductInfo } from '../../common/global/GlobalCtrl';
import { gameSide } from '../gameSide';
import { LoginCtrl } from '../LoginCtrl';
import {
  type DeviceInfo,
  EPlatformId,
  ESubmitType,
  EVrNewStep,
  type LoginMsgData,
  type PayRoleInfo,
  PlatformConst,
} from '../PlatformConst';
import { PlatformMgr } from '../PlatformMgr';
import { SdkPlatform } from './SdkPlatform';
import { ofPlatform, services } from '../services';
import type { PatchInfo } from '../update/UpdateConst';
import { UpdateCtrl } from '../update/UpdateCtrl';

const TRIES = 3;
/**
 * A reply counts as agreed when its error member, read as text, is exactly this.
 */
const CHECKED = '666';
const PREFIX = 'qv';
/** The SDK's channel 0 is this one. */
const CHANNEL_ZERO = 'qv200260102';
/** Sub-channels whose number ends like this have rules of their own. */
const MAPPED_CHANNEL = '55';
/** Whoever logs in here leaves the game of the account before. */
const GAME_STATES = [EStateGroup.load, EStateGroup.main];
/** Prices are told in hundredths. */
const CENTS = 100;
const LOOK_FILE = 'channelres/channelinfo.json';

/**
 * A full Record, so a new kind of report doesn't compile until it has an entry here.
 */
const DATA_TYPES: Readonly<Record<ESubmitType, string>> = {
  [ESubmitType.selectServer]: '',
  [ESubmitType.createRole]: 'createRole',
  [ESubmitType.login]: 'enterGame',
  [ESubmitType.upgrade]: 'upgrade',
  [ESubmitType.exit]: 'exitGame',
  [ESubmitType.service]: 'kf',
};

/** A picture of the channel's: a path below the resources, nothing else. */
const isPath = (value: unknown): value is string =>
  typeof value === 'string' && value !== '' && !value.startsWith('/') && !/[:\\]/.test(value) && !value.split('/').includes('..');

/**
 * Anything but a text or a number becomes '', so null or an object can't end up as 'null' or
 * '[object Object]' in an account.
 */
const textOf = (value: unknown): string => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/** Logs in through a publishing channel's SDK, whose token an account service turns into a game account. */
export abstract class ChannelPlatform extends SdkPlatform {
  protected abstract readonly id: EPlatformId;
  /** A second login within this time is ignored. */
  protected abstract readonly loginPause: number;
  protected override readonly reportName = PlatformConst.GL_DEFAULT_PF;
  protected override readonly reportAddress = EPlatformId.QUORVEL_MINI_PF;
  protected override m_gameKey = services().QV_MINI_GAME_KEY;
  protected override m_logoName = services().logoName;
  protected override m_warningInfos = services().warningInfos;
  /**
   * Starts true because the channel's look is still to come; recvChannelResInfo ends the wait.
   */
  protected override m_isForceWaitLoginInfo = true;
  private m_isLogining = false;
  private pauseTimer = 0;

  protected override channelNameOf({ channelId }: DeviceInfo): string {
    return PREFIX + channelId;
  }

  protected get isMappedChannel(): boolean {
    // Looks at the full name with its prefix, so 'qv1255' fits and 'qv1256' doesn't.
    return this.getChannelId().endsWith(MAPPED_CHANNEL);
  }

  // ---- Login

  override login(): void {
    if (this.m_isLogining) return;
    this.sendMsgToNative(PlatformConst.LOGIN_TYPE);
    this.m_isLogining = true;
    this.uploadNewPlayerGuide(EVrNewStep.sdkLogin);
    // Frees the login again even if the shell never answers.
    this.pauseTimer = Schedule.getInstance().onceCall(this.loginPause, this.endLogin, this);
  }

  private endLogin(): void {
    this.m_isLogining = false;
    // A timer left over from this login would unlock the next one too early.
    Schedule.getInstance().removeTimesCall(this.pauseTimer);
  }

  override executePfLogin(account: LoginMsgData): boolean {
    const { channelId, token } = account;
    // The base class gets a changed copy, and the shell's own object stays as it was. Channel '12'
    // becomes 'qv12', while '0' has a name of its own.
    const isAccepted = super.executePfLogin({
      ...account,
      timestamp: 0,
      token: encodeURIComponent(token),
      channelId: channelId === '0' ? CHANNEL_ZERO : PREFIX + channelId,
    });
    if (!isAccepted) this.endLogin();
    else if (GAME_STATES.some((state) => StateMgr.getInstance().isCurState(state))) {
      LoginCtrl.getInstance().switchHCloseConnect();
      // The game needs time to get back to the login, so each frame looks whether it has arrived
      // before the account service is asked.
      Schedule.getInstance().addFrameCall(this.checkInLoginState, this);
    } else this.checkAuthorInfo();
    // The servers are asked for once the account service has agreed.
    return false;
  }

  private checkInLoginState(): void {
    if (!StateMgr.getInstance().isCurState(EStateGroup.login)) return;
    // Removed before the check, or the next frame would ask the account service again.
    Schedule.getInstance().removeFrameCall(this.checkInLoginState, this);
    this.checkAuthorInfo();
  }

  checkAuthorInfo(): void {
    const { m_loginMsgData: account } = this;
    // The account may have been reset while the frames were waiting for the login state.
    if (!account) {
      this.endLogin();
      this.refuse('登录信息缺失，请重新登录');
      return;
    }
    const hosts = ofPlatform(services().checkAutorUrls, this.id) ?? [];
    // No host ends like a failed request, so the player gets the same message and can log in
    // again.
    if (!hosts.length) {
      this.checkAuthorFail();
      return;
    }
    // Picks a host at random for each login; the repeated tries of this request stay with it.
    const url = `${hosts[CommonUtils.randomArrayIndex(hosts.length)]}/api.php/pf/quorvel/login`;
    const body = JSON.stringify({ userToken: account.token, cps: account.channelId });
    // Holds on to the account that was asked about, so the reply can be compared with the one
    // present by then.
    const success = (text?: string) => this.checkAuthorSuccess(account, text);
    Http.getInstance().httpPost(url, TRIES, HttpConst.EHPostType.text, body, success, this.checkAuthorFail, this);
  }

  private checkAuthorSuccess(account: LoginMsgData, text?: string): void {
    // Comes before the tests, so the player can log in again whichever of them fails.
    this.endLogin();
    if (!text) {
      this.refuse('用户信息缺失，请重新登录');
      return;
    }
    const reply = parseObject(text);
    // The conversion accepts the code as a number and as a text.
    const isChecked = String(reply?.error) === CHECKED;
    // A reply without a proper msg yields an empty object, and so an empty uid.
    const { userId, sign, sdkUserId } = isRecord(reply?.msg) ? reply.msg : {};
    const uid = textOf(userId);
    // An agreed reply without a uid is useless and counts as unreadable. A refused one needs no
    // uid and goes on to the next test.
    if (!reply || (isChecked && !uid)) {
      this.refuse('解析用户信息失败，请重新登录');
      return;
    }
    if (!isChecked) {
      this.refuse('验证用户信息失败，请重新登录');
      return;
    }
    // Meanwhile the player may have logged out, or in as somebody else.
    if (account !== this.m_loginMsgData) return;
    // Fills the stored object itself, and does so before the servers are asked for, since
    // signature and login parameters are built from the uid.
    Object.assign(account, { uid, sign: textOf(sign), sdkUid: textOf(sdkUserId) });
    PlatformMgr.getInstance().reqGameServer();
  }

  private checkAuthorFail(): void {
    this.endLogin();
    this.refuse('拉取用户信息失败，请重新登录');
  }

  override switchAccount(): void {
    this.sendMsgToNative(PlatformConst.LOGOUT_TYPE);
  }

  override quit(): void {
    const report = LoginCtrl.getInstance().getSubmitRoleInfo();
    const role = gameSide.role();
    // Level and VIP level come from the running role where there is one, as the login's report may
    // be older. It is sent before the base class quits.
    this.submitRoleInfo(ESubmitType.exit, role ? { ...report, roleVip: String(role.vip_lev), roleLv: String(role.lev) } : report);
    super.quit();
  }

  // ---- The app

  override adjustHairSize(): void {
    this.sendMsgToNative(PlatformConst.HAIR_SIZE_TYPE);
  }

  override updatePatch(updateInfo: readonly PatchInfo[], patchUrl: string): void {
    this.sendMsgToNative(PlatformConst.UPDATE_PACKAGE_TYPE, { updateInfo, patchUrl });
  }

  override switchClientVer(isNormalVer: boolean): void {
    this.sendMsgToNative(PlatformConst.SWITCH_CLIENT_TYPE, { isNormalVer });
  }

  override clearDownDir(): void {
    this.sendMsgToNative(PlatformConst.CLEAR_DIR_TYPE);
  }

  // ---- The channel's own look

  override executeDeviceInfo(device: DeviceInfo): void {
    // Stored with the prefix, so getChannelId returns the full name: '12' is 'qv12' from here on.
    super.executeDeviceInfo({ ...device, channelId: PREFIX + device.channelId });
    ResMgr.getInstance().loadGameRemoteRes(
      LOOK_FILE,
      EResHttpType.icon,
      EResHttpItemType.icon,
      this,
      this.recvChannelResInfo,
      this,
    );
  }

  private recvChannelResInfo(file: unknown): void {
    // Anything but an object leaves the look as it is, yet the steps after this block still run,
    // or the login screen would wait for good.
    if (isRecord(file)) {
      ResMgr.getInstance().removeGameRemoteRes(LOOK_FILE, this);
      const { logoName, logoX, logoY, isShowTips, firstTips, secTips, bgName } = file;
      if (isPath(logoName)) {
        this.setLogoName(logoName);
        // Goes together with the name: the flag tells that the logo is no longer the one that the
        // client brings.
        this.setIsLogoAsync(true);
      }
      // Both or neither, since setLogoPos would put 0 for a missing one.
      if (typeof logoX === 'number' && typeof logoY === 'number') this.setLogoPos(logoX, logoY);
      if (isShowTips === true) this.setWarningInfo([textOf(firstTips), textOf(secTips)]);
      if (isPath(bgName)) this.setLoginBgName(bgName);
    }
    this.setIsForceWaitLoginInfo(false);
    // The patch server may have answered before this file came, and couldn't judge a look that
    // wasn't there yet. It goes before the update of the view, so the screen gets the final look.
    UpdateCtrl.getInstance().checkResetLoginRes();
    this.updateLoginBgView();
  }

  // ---- Payment and reports

  protected override payFor(product: ProductInfo, role: PayRoleInfo, productId = product.id): void {
    // Rounded because of binary fractions: 0.29 times 100 is 28.999999999999996 and has to become
    // 29.
    const price = Math.round(CENTS * product.price);
    this.sendPay(product, role, productId, price, { extension: this.extensionOf(product, price) });
  }

  /** What the account service needs to book the payment, whichever way it learns of it. */
  private extensionOf({ id, name, rechargeType }: ProductInfo, price: number): string {
    const { loginRoleData: role, curSelectServerData: server } = LoginCtrl.getInstance();
    const channel = this.m_loginMsgData?.channelId ?? '';
    // Eleven members told apart by their place alone, so a missing role or server is replaced by
    // '0', '' or 0 and never left out. The last one is the time in whole seconds.
    return toBase64(
      [
        role?.id.dataStr ?? '0',
        server?.platform ?? '',
        server?.zone_id ?? 0,
        channel,
        '0',
        channel,
        id,
        name,
        rechargeType,
        price,
        Math.floor(Date.now() / 1000),
      ].join('$$'),
    );
  }

  protected override dataTypeOf(kind: ESubmitType): string {
    return DATA_TYPES[kind];
  }
}
