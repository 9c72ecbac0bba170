import { GameConfig } from '../core/GameConfig';
import { ResMgr } from '../core/resources/ResMgr';
import type { PosData } from '../core/utils/geometry';
import type { BasePlatform } from './BasePlatform';
import { InsidePlatform } from './InsidePlatform';
import { LoadCtrl } from './LoadCtrl';
import { LoginCtrl } from './LoginCtrl';
import { EPlatformId, type ESubmitType, EVrNewStep, type LoginMsgData, type RoleReportInfo } from './PlatformConst';
import type { ServerListMessage } from './ServerList';

const IN_HOUSE: string[] = [EPlatformId.NONE_PF, EPlatformId.INSIDE_PF, EPlatformId.OUTSIDE_PF];
const PLAIN_SOCKET: string[] = [EPlatformId.NONE_PF, EPlatformId.INSIDE_PF];

const VARIANTS: Partial<Record<string, new () => BasePlatform>> = {
  [EPlatformId.INSIDE_PF]: InsidePlatform,
  [EPlatformId.OUTSIDE_PF]: InsidePlatform,
};

/** The one entrance to everything that differs between the builds of the client. */
export class PlatformMgr {
  private static gPlatformMgr: PlatformMgr | undefined;

  static getInstance(): PlatformMgr {
    if (!this.gPlatformMgr) {
      this.gPlatformMgr = new PlatformMgr();
      this.gPlatformMgr.initPlatform();
    }
    return this.gPlatformMgr;
  }

  private m_curPlatformName: string = EPlatformId.NONE_PF;
  private m_curPlatform: BasePlatform | undefined;
  private m_isReqServerList = false;

  private initPlatform(): void {
    const id = GameConfig.getInstance().getDynamicValue('platformEx');
    if (!id) return;
    this.m_curPlatformName = id;
    const type = VARIANTS[id];
    this.m_curPlatform = type && new type();
  }

  /** The platform logs in by itself, without a typed account. */
  get isOutside(): boolean {
    return !IN_HOUSE.includes(this.m_curPlatformName);
  }

  get isNeedWss(): boolean {
    return !PLAIN_SOCKET.includes(this.m_curPlatformName);
  }

  login(): void {
    this.m_curPlatform?.login();
  }

  switchAccount(): void {
    this.m_curPlatform?.switchAccount();
  }

  reqDeviceInfo(): void {
    this.m_curPlatform?.reqDeviceInfo();
  }

  adjustHairSize(): void {
    this.m_curPlatform?.adjustHairSize();
  }

  activeDevice(): void {
    this.m_curPlatform?.activeDevice();
  }

  uploadNewPlayerGuide(step: EVrNewStep): void {
    this.m_curPlatform?.uploadNewPlayerGuide(step);
  }

  submitRoleInfo(kind: ESubmitType, report: RoleReportInfo): void {
    this.m_curPlatform?.submitRoleInfo(kind, report);
  }

  shutDownGame(): void {
    this.m_curPlatform?.gameToQuit();
  }

  getPlatformLoginData(): LoginMsgData | null {
    return this.m_curPlatform?.getLoginMsgData() ?? null;
  }

  get deviceId(): string { return this.m_curPlatform?.getDeviceId() ?? ''; }
  get channelId(): string { return this.m_curPlatform?.getChannelId() ?? ''; }
  get logoName(): string { return this.m_curPlatform?.getLogoName() ?? ''; }
  get isLogoAsync(): boolean { return this.m_curPlatform?.getIsLogoAsync() ?? false; }
  get logoPos(): PosData | null { return this.m_curPlatform?.getLogoPos() ?? null; }
  get loginBgName(): string | null { return this.m_curPlatform?.getLoginBgName() ?? null; }
  get isForceWaitLoginInfo(): boolean { return this.m_curPlatform?.getIsForceWaitLoginInfo() ?? false; }
  getWarningInfo(): readonly [string, string] | null { return this.m_curPlatform?.getWarningInfo() ?? null; }

  reqGameServer(): void {
    this.requestServerList();
    LoginCtrl.getInstance().showSelectUi();
    this.uploadNewPlayerGuide(EVrNewStep.showServer);
  }

  requestServerList(): void {
    if (this.m_isReqServerList) return;
    this.m_isReqServerList = true;
    ResMgr.getInstance().loadUrlRes('config/global/InsideListConfig.json', 'text', (text) => {
      this.m_isReqServerList = false;
      const reply = JSON.parse(String(text)) as { message: ServerListMessage };
      LoginCtrl.getInstance().updateServerListData(reply.message);
    });
  }

  reqNoticeContent(_host: string): void {}

  /** A message from the shell. */
  platformJaveToTs(text: string): void {
    if (!this.m_curPlatform) return;
    const msg = JSON.parse(text) as LoginMsgData & { height?: number };
    if (msg.evtName === 'login' && this.m_curPlatform.executePfLogin(msg)) this.reqGameServer();
    else if (msg.evtName === 'outSwitch') LoginCtrl.getInstance().switchHCloseConnect();
    else if (msg.evtName === 'hairSize') LoadCtrl.getInstance().finishLoadGameRes(msg.height ?? 0);
  }
}
