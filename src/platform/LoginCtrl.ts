import { CtrlBase } from '../core/CtrlBase';
import { eachController } from '../core/eachController';
import { GameConfig } from '../core/GameConfig';
import { Schedule } from '../core/Schedule';
import { EStateGroup } from '../core/state/EStateGroup';
import { StateMgr } from '../core/state/StateMgr';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { escapeMarkup } from '../engine/text/markup';
import { int64 } from '../net/int64';
import type { NetEvent } from '../net/NetEvent';
import { NetMgr } from '../net/NetMgr';
import { errorCode, NNetConst } from '../net/NNetConst';
import { NProtoNum } from '../net/NProtoNum';
import { alertType } from '../common/alert/AlertConst';
import { AlertCtrl } from '../common/alert/AlertCtrl';
import { GlobalCtrl } from '../common/global/GlobalCtrl';
import { gameSide } from './gameSide';
import { ENoticeType, LoginConst } from './LoginConst';
import { LoginModel } from './LoginModel';
import { ESubmitType, EVrNewStep, type PayRoleInfo, type RoleReportInfo } from './PlatformConst';
import { PlatformMgr } from './PlatformMgr';
import { Reconnect } from './Reconnect';
import { ServerChoice } from './ServerChoice';
import type { ServerData, ServerListMessage } from './ServerList';
import { isLoopback, services } from './services';
import { ESwitchType } from './update/UpdateConst';
import { UpdateCtrl } from './update/UpdateCtrl';

/** The account's role on the chosen server. */
export interface LoginRoleData {
  id: int64;
  name: string;
  career?: number;
  sex: number;
  level: number;
  /** When it was created, in Unix seconds. */
  time: number;
}

const LOGIN_FAILED = '登录服务器失败';
const ENTRY_FAILED = '进入游戏失败，请重新登录';
const LOGGING_IN = '正在登录服务器';
const KICKED = '您的账号已在其他设备登录，请检查账号安全性！';
/** After this long the player is told that the login still goes on; an answer that takes the longer time won't come. */
const LOGIN_PATIENCE = 1500;
const LOGIN_TIME_OUT = 15_000;
/** So often the server may refuse a new role's name. */
const NAME_TRIES = 3;
/** What in-house builds say for their channel. */
const INSIDE_CHANNEL = '73_0';

/** How far the player is on his way into the game. */
enum EStage {
  out,
  /** He has tapped to enter before there was a server. */
  awaitsServers,
  /** A connection is on its way, and the server hasn't answered yet. */
  connecting,
  /** The server has let him in and not ended the game since: a lost connection is repaired. */
  admitted,
  /** His role enters, which is asked for once, however often the files report that they are there; or it is in the game. */
  entering,
}

/** Leads from the login screen into the game: account, server, connection, role; and back out of it. */
export class LoginCtrl extends CtrlBase {
  protected override m_curModel = new LoginModel();
  readonly reconnect = new Reconnect(() => this.backToLogin());
  readonly choice = new ServerChoice(this);
  private m_account = '';
  private m_roleData: LoginRoleData | undefined;
  private stage = EStage.out;
  private readonly loginTimers: number[] = [];
  private nameTries = 0;
  private readonly m_noticeContentGroup = new Map<ENoticeType, string>();

  private constructor() {
    super();
    this.initNetMgr();
  }

  get curSelectServerData(): ServerData | undefined {
    return this.choice.server;
  }

  get loginRoleData(): LoginRoleData | undefined {
    return this.m_roleData;
  }

  // ---- Screens

  showLoginBgUi(): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.loginBgUi)) return;
    ViewMgr.getInstance().showView(ViewConst.loginBgUi);
    const platform = PlatformMgr.getInstance();
    if (platform.isOutside && (platform.isForceWaitLoginInfo || !platform.channelId)) return;
    const warning = platform.getWarningInfo();
    if (warning) this.sendEvent(LoginConst.UPDATE_LOGIN_WARING_EVT, warning);
    this.sendEvent(LoginConst.UPDATE_LOGO_EVT, platform.logoName, platform.isLogoAsync, platform.logoPos);
    this.sendEvent(LoginConst.UPDATE_LOGIN_BG_EVT, platform.loginBgName);
  }

  showLoginUi(): void {
    this.showLoginBgUi();
    ViewMgr.getInstance().showView(ViewConst.loginUi);
    this.sendEvent(LoginConst.UPDATE_LOGIN_EVT, PlatformMgr.getInstance().isOutside);
  }

  startLogin(account: string): void {
    this.m_account = account;
    PlatformMgr.getInstance().login();
  }

  showSelectUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.loginUi);
    ViewMgr.getInstance().closeView(ViewConst.serverListUi);
    ViewMgr.getInstance().showView(ViewConst.selectServerUi);
    this.choice.updateSelectServer();
  }

  // ---- Servers

  updateServerListData(message: ServerListMessage | undefined): void {
    if (!message) return;
    this.choice.update(message);
    this.requestNotice();
    if (this.stopsAwaiting() && this.curSelectServerData && ViewMgr.getInstance().viewIsVisible(ViewConst.selectServerUi)) {
      this.connectServer();
    }
  }

  /** Who looks at the list wants to choose first. */
  showServerListView(): void {
    this.stopsAwaiting();
    this.choice.showServerListView();
  }

  /** Tells whether he did. */
  private stopsAwaiting(): boolean {
    if (this.stage !== EStage.awaitsServers) return false;
    this.stage = EStage.out;
    return true;
  }

  // ---- Login

  get isUnderWay(): boolean {
    return this.stage >= EStage.connecting;
  }

  connectServer(): void {
    const { refusal, server } = this.choice;
    const why = refusal ?? (this.isUnderWay ? LOGGING_IN : undefined);
    if (why) ViewMgr.getInstance().showTips(why);
    if (!server) this.stage = EStage.awaitsServers;
    // The last list may not have come, or the server may be open by now.
    if (refusal) PlatformMgr.getInstance().requestServerList();
    if (why || !server) return;
    const { ip, port2, platform, zone_id } = server;
    const otherClient = UpdateCtrl.getInstance().getSwitchType(platform, zone_id);
    if (otherClient !== ESwitchType.none) {
      this.checkSwitchClient(otherClient === ESwitchType.normal);
      return;
    }
    const net = NetMgr.getInstance();
    // A refused login or a kick may have left a connection open: nothing of it counts for this one.
    net.resetSocket();
    net.setServerIpAndPort(ip, parseInt(port2, 10));
    net.setIsWss(PlatformMgr.getInstance().isNeedWss && !isLoopback(ip));
    net.connectServer();
    this.stage = EStage.connecting;
    this.unlessAnswered(LOGIN_PATIENCE, () => ViewMgr.getInstance().showTips(LOGGING_IN));
    this.unlessAnswered(LOGIN_TIME_OUT, () => this.failLogin());
    PlatformMgr.getInstance().uploadNewPlayerGuide(EVrNewStep.selectSercer);
  }

  /** Pioneer servers and the others run different clients; the app shell starts the one that fits. */
  private checkSwitchClient(toNormal: boolean): void {
    const name = escapeMarkup(this.curSelectServerData?.zone_name ?? '');
    const why = toNormal ? '从先锋服切换回正式服' : `[${name}]为先锋服，与其他服务器相互切换`;
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      str: `${why}需要重启加载资源,重启时间大概5秒钟，可自行手动重启`,
      leftName: '取消',
      rightName: '确定',
      isEmptyClose: true,
      backFun: () => PlatformMgr.getInstance().switchClientVer(toNormal),
    });
  }

  private initNetMgr(): void {
    const net = NetMgr.getInstance();
    net.addEventListener(NNetConst.socketConnectedEvent, this.recvServerConnect, this);
    net.addEventListener(NNetConst.socketErrorEvent, this.recvSocketError, this);
    net.addEventListener(NNetConst.socketClosedEvent, this.recvSocketClosed, this);
  }

  override registerNetListener(): void {
    const net = NetMgr.getInstance();
    net.addNetEventListener(NProtoNum.R10000, this.recvLoginServer, this);
    net.addNetEventListener(NProtoNum.R10004, this.recvCreateRole, this);
    net.addNetEventListener(NProtoNum.R10006, this.recvEnterGame, this);
    net.addNetEventListener(NProtoNum.R10007, this.reconnect.recvReEnterGame, this.reconnect);
    net.addNetEventListener(NProtoNum.R12021, this.recvLogout, this);
  }

  private recvServerConnect(): void {
    const server = this.curSelectServerData;
    if (!server) return;
    const platform = PlatformMgr.getInstance();
    const account = platform.isOutside ? platform.getPlatformLoginData() : undefined;
    NetMgr.getInstance().sendMsg(NProtoNum.S10000, {
      account: account?.uid ?? this.m_account,
      tstamp: account?.timestamp ?? Date.now(),
      ticket: account?.token ?? '',
      pf: server.platform,
      zoneid: server.zone_id,
      channel_reg: account?.channelId ?? INSIDE_CHANNEL,
      dispense: '',
      device_id: platform.deviceId,
      device_type: 1,
      sign: account?.sign ?? '',
      cli_ver: GlobalCtrl.getInstance().baseClientVer,
    });
    if (!this.reconnect.isReconnecting) this.registerAllNetLinstener();
  }

  private registerAllNetLinstener(): void {
    eachController('register', (ctrl) => ctrl.registerNetListener());
  }

  private recvLoginServer({ netData }: NetEvent<10000>): void {
    this.stopTimers();
    if (netData?.code !== errorCode.success) {
      this.refused(netData?.msg ?? '');
      return;
    }
    const { version, roles } = netData;
    if (version && version > GameConfig.forceVer) {
      this.requireUpdate();
      return;
    }
    this.stage = EStage.admitted;
    const [role] = roles;
    this.m_roleData = role && {
      id: role.rid,
      name: role.name,
      career: role.career,
      sex: role.sex,
      level: role.lev,
      time: role.reg_time,
    };
    const states = StateMgr.getInstance();
    if (!this.reconnect.isReconnecting) states.setState(EStateGroup.load);
    else if (states.isCurState(EStateGroup.load)) {
      this.reconnect.endOutage();
      states.setState(EStateGroup.load);
    } else this.checkIsCreateRole();
    PlatformMgr.getInstance().submitRoleInfo(ESubmitType.login, this.getSubmitRoleInfo());
  }

  /** Whoever was in the game would be refused again and again with the same ticket: only the platform has another one. */
  private refused(why: string): void {
    const text = why.toLowerCase();
    const needsTicket = !text || services().ticketWords.some((word) => text.includes(word.toLowerCase()));
    if (this.reconnect.isReconnecting && needsTicket) {
      this.explainAndLeave(why || LOGIN_FAILED);
      return;
    }
    ViewMgr.getInstance().showTips(why || LOGIN_FAILED);
    if (this.reconnect.isReconnecting) {
      this.reconnect.giveUp();
      return;
    }
    if (this.stage === EStage.connecting) this.stage = EStage.out;
    if (needsTicket && PlatformMgr.getInstance().isOutside) PlatformMgr.getInstance().login();
  }

  private requireUpdate(): void {
    this.endGame();
    this.insist('有新版本需要更新，请您退出游戏，重新打开!', () => this.shutDown());
    NetMgr.getInstance().closeSocket();
  }

  /** The server has the last word: closes mean nothing any more, and no reconnect view lies over what it says. */
  private endGame(): void {
    this.stage = EStage.out;
    this.stopTimers();
    this.reconnect.endOutage();
  }

  /** A message that ends the game. Where no dialog can open, its consequence comes at once. */
  private insist(str: string, backFun: () => void): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      str,
      isSingle: true,
      rightName: '确定',
      isEmptyClose: true,
      backFun,
    });
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.aletNormalUi)) backFun();
  }

  // ---- Role

  checkIsCreateRole(): void {
    if (this.stage !== EStage.admitted) return;
    this.stage = EStage.entering;
    const isNew = StateMgr.getInstance().isCurState(EStateGroup.load);
    if (isNew) this.unlessAnswered(LOGIN_TIME_OUT, () => this.explainAndLeave(ENTRY_FAILED));
    if (this.m_roleData) this.reqEnterGame();
    else this.autoCreateRole();
  }

  private autoCreateRole(): void {
    this.nameTries = 1;
    this.createRole(this.getRandomName(1));
    PlatformMgr.getInstance().uploadNewPlayerGuide(EVrNewStep.createRole);
  }

  createRole(name: string): void {
    const server = this.curSelectServerData;
    if (!server) return;
    NetMgr.getInstance().sendMsg(NProtoNum.S10004, {
      realm: 0,
      career: 0,
      sex: 0,
      name,
      reg_pf: server.platform,
      zone_id: server.zone_id,
      sdkuid: PlatformMgr.getInstance().getPlatformLoginData()?.sdkUid ?? '',
    });
  }

  private recvCreateRole({ netData }: NetEvent<10004>): void {
    if (!netData) return;
    const { code, msg, id, name, sex, lev, time } = netData;
    if (code !== errorCode.success) {
      if (this.nameTries++ < NAME_TRIES) this.createRole(this.getRandomName(1));
      else this.explainAndLeave(msg || ENTRY_FAILED);
      return;
    }
    this.m_roleData = { id, name, sex, level: lev, time };
    this.reqEnterGame();
    PlatformMgr.getInstance().submitRoleInfo(ESubmitType.createRole, { ...this.getSubmitRoleInfo(), roleCreateTime: time });
  }

  getRandomName(sex: number): string {
    return this.m_curModel.getRandomNamedNodeMap(sex);
  }

  private reqEnterGame(): void {
    const { m_roleData: role, curSelectServerData: server } = this;
    if (!role || !server) return;
    const platform = PlatformMgr.getInstance();
    const account = platform.isOutside ? platform.getPlatformLoginData() : undefined;
    const comesBack = this.reconnect.isReconnecting && StateMgr.getInstance().isCurState(EStateGroup.main);
    NetMgr.getInstance().sendMsg(comesBack ? NProtoNum.S10007 : NProtoNum.S10006, {
      rid: role.id,
      time: account?.timestamp ?? Date.now(),
      ticket: account?.token ?? '',
      currentpf: server.platform,
    });
  }

  private recvEnterGame({ netData }: NetEvent<10006>): void {
    if (this.stage < EStage.admitted) return;
    if (netData?.code !== errorCode.success) {
      this.explainAndLeave(netData?.msg || ENTRY_FAILED);
      return;
    }
    this.stopTimers();
    NetMgr.getInstance().setTime(netData.timestamp);
    // Nothing that was asked before concerns this role.
    NetMgr.getInstance().forgetRequests();
    StateMgr.getInstance().setState(EStateGroup.main);
    gameSide.announce();
    this.requestNotice();
  }

  /** The way into the game ends here: says why, and leads back to the login screen. */
  private explainAndLeave(why: string): void {
    this.endGame();
    NetMgr.getInstance().resetSocket();
    this.insist(why, () => this.backToLogin());
  }

  // ---- Leaving

  private stopTimers(): void {
    for (const timer of this.loginTimers.splice(0)) Schedule.getInstance().removeTimesCall(timer);
  }

  private unlessAnswered(delay: number, callback: () => void): void {
    this.loginTimers.push(Schedule.getInstance().onceCall(delay, callback));
  }

  /** The server can't be reached, doesn't answer or has hung up. */
  private failLogin(): void {
    this.stage = EStage.out;
    this.stopTimers();
    NetMgr.getInstance().resetSocket();
    ViewMgr.getInstance().showTips(LOGIN_FAILED);
  }

  private recvSocketError(): void {
    if (this.stage === EStage.connecting) this.failLogin();
  }

  private recvSocketClosed(): void {
    if (this.stage === EStage.connecting) this.failLogin();
    else if (this.stage >= EStage.admitted) {
      this.stopTimers();
      this.reconnect.recvSocketClosed();
    }
  }

  private recvLogout({ netData }: NetEvent<12021>): void {
    const { code: text, type } = netData ?? { code: KICKED, type: 1 };
    this.endGame();
    this.insist(text, () => (type === 0 ? this.shutDown() : this.backToLogin()));
  }

  /** Whatever the connection was doing or still brings belongs to the player who left. */
  backToLogin(): void {
    this.endGame();
    NetMgr.getInstance().resetSocket();
    StateMgr.getInstance().setState(EStateGroup.login);
  }

  /** The platform changed the account, or logged it out. */
  switchHCloseConnect(): void {
    this.backToLogin();
  }

  shutDown(): void {
    PlatformMgr.getInstance().shutDownGame();
  }

  getSubmitRoleInfo(): RoleReportInfo {
    const { curSelectServerData: server, m_roleData: role } = this;
    if (!server || !role) {
      return { serverId: '', serverName: '', roleId: '', roleName: '', roleLv: '', roleVip: '', roleCreateTime: 0 };
    }
    return {
      serverId: String(server.zone_id),
      serverName: server.zone_name,
      roleId: role.id.dataStr,
      roleName: role.name,
      roleLv: String(role.level),
      roleVip: '',
      roleCreateTime: role.time,
    };
  }

  /** Nothing until a server and a role on it are known. */
  getPayRoleInfo(): PayRoleInfo | undefined {
    const { curSelectServerData: server, m_roleData: role } = this;
    if (!server || !role) return undefined;
    const { zone_id, zone_name, platform } = server;
    const player = gameSide.role();
    return {
      serverId: String(zone_id),
      serverName: zone_name,
      roleId: role.id.dataStr,
      payUrl: `s${zone_id}-${platform}.${services().payDomain}`,
      ...(player && { roleName: player.name, roleLv: player.lev, roleVip: String(player.vip_lev) }),
    };
  }

  // ---- Notices

  requestNotice(): void {
    PlatformMgr.getInstance().reqNoticeContent(this.choice.noticeHost);
  }

  setNoticeContent(type: ENoticeType, content: string): void {
    this.m_noticeContentGroup.set(type, content);
  }

  getNoticeContent(type: ENoticeType): string | undefined {
    return this.m_noticeContentGroup.get(type);
  }

  sendNoticeUpdateEvt(): void {
    this.sendEvent(LoginConst.UPDATE_NOTICE_VIEW_EVT);
    this.checkNeedShowNotice();
  }

  /** In the game, the town has an icon for the version's notice. */
  checkNeedShowNotice(): void {
    if (this.m_roleData) gameSide.showNoticeIcon(Boolean(this.getNoticeContent(ENoticeType.version)));
  }

  showNoticeView(): void {
    ViewMgr.getInstance().showView(ViewConst.noticeSystemUi);
  }

  closeNoticeView(): void {
    ViewMgr.getInstance().closeView(ViewConst.noticeSystemUi);
  }
}
