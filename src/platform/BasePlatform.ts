import { PosData } from '../core/utils/geometry';
import type { ESubmitType, EVrNewStep, LoginMsgData, RoleReportInfo } from './PlatformConst';

/** What every build of the client does the same way. Variants replace what differs: login, payment, reports, patches. */
export class BasePlatform {
  protected m_loginMsgData: LoginMsgData | null = null;
  protected m_isPaying = false;
  protected m_isForceWaitLoginInfo = false;
  protected m_logoName = '';
  protected m_isLogoAsync = false;
  protected m_warningInfos: readonly [string, string] | null = null;
  protected m_loginBgName: string | null = null;
  protected m_logoPos: PosData | null = null;

  getChannelId(): string {
    return '';
  }

  getDeviceId(): string {
    return '';
  }

  getLogoName(): string {
    return this.m_logoName;
  }

  getIsLogoAsync(): boolean {
    return this.m_isLogoAsync;
  }

  getLogoPos(): PosData | null {
    return this.m_logoPos;
  }

  getWarningInfo(): readonly [string, string] | null {
    return this.m_warningInfos;
  }

  getIsForceWaitLoginInfo(): boolean {
    return this.m_isForceWaitLoginInfo;
  }

  getLoginBgName(): string | null {
    return this.m_loginBgName;
  }

  getLoginMsgData(): LoginMsgData | null {
    return this.m_loginMsgData;
  }

  resetLoginMsgData(): void {
    this.m_loginMsgData = null;
  }

  /** True when the login holds and the servers can be asked for. */
  executePfLogin(msg: LoginMsgData): boolean {
    this.m_loginMsgData = msg;
    return true;
  }

  login(): void {}
  switchAccount(): void {}
  quit(): void {}
  submitRoleInfo(_kind: ESubmitType, _report: RoleReportInfo): void {}
  activeDevice(): void {}
  uploadNewPlayerGuide(_step: EVrNewStep): void {}
  reqDeviceInfo(): void {}
  adjustHairSize(): void {}
  gameToQuit(): void {}
}
