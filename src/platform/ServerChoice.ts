/*
 * Keeps the latest server list and the server chosen from it, and tells why that server can't be
 * entered. A list message enters through update, which settles the choice and then sends the
 * server, the tabs and the rows out as events of LoginCtrl. Tab and row numbers that come back are
 * looked up in the list held here, and LoginCtrl also does the connecting.
 */
import { GameConfig } from '../core/GameConfig';
import { CommonUtils } from '../core/utils/CommonUtils';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import type { LoginCtrl } from './LoginCtrl';
import { type EServerType, LoginConst } from './LoginConst';
import { PlatformMgr } from './PlatformMgr';
import { hasAddress, type ServerData, ServerList, type ServerListMessage } from './ServerList';
import { UpdateCtrl } from './update/UpdateCtrl';

const MAINTENANCE = new Map([
  ['1', '正在进行普通维护中'],
  ['2', '正在进行版本更新维护中'],
  ['3', '正在进行合服维护中'],
]);

/** The servers that the account may play on, and the one that is chosen. */
export class ServerChoice {
  server: ServerData | undefined;
  private servers: ServerList | undefined;
  /** Which tab of the open list the player has tapped: a new list leaves him there. */
  private tab: number | undefined;

  constructor(private readonly login: LoginCtrl) {}

  /** A new list has come. What was chosen stays so. */
  update(message: ServerListMessage): void {
    const config = GameConfig.getInstance();
    this.servers = new ServerList(message, {
      bigItemCount: config.getDynamicValue('bigItemCount') ?? 100,
      bigNameCount: config.getDynamicValue('bigNameCount') ?? 1,
      names: this.groupNames(),
    });
    const picksAtRandom = ({ platform, zone_id }: ServerData) => UpdateCtrl.getInstance().isRdServer(platform, zone_id);
    // The entry from the new list replaces the chosen one, so its address and maintenance state
    // are current. A server that the new list lacks stays chosen with its old data, and
    // defaultServer is asked only while nothing is chosen.
    this.server = this.server ? (this.servers.find(this.server) ?? this.server) : this.servers.defaultServer(picksAtRandom);
    this.updateSelectServer();
    this.updateServerList();
  }

  /** A channel may have names of its own. */
  private groupNames(): readonly string[] {
    const config = GameConfig.getInstance();
    const channel = PlatformMgr.getInstance().getPlatformLoginData()?.channelId;
    const own = channel ? config.getDynamicValue(channel) : undefined;
    // A value under the channel's id counts only if it is an array. With no shared names either,
    // the list is empty and the groups get empty names.
    return Array.isArray(own) ? own : (config.getDynamicValue('serverNameGroup') ?? []);
  }

  get noticeHost(): string {
    return this.server?.host || this.servers?.noticeHost || '';
  }

  /** Why the player can't enter the chosen server now. */
  get refusal(): string | undefined {
    const { server } = this;
    if (!server) return '正在加载服务器';
    if (!hasAddress(server)) return '服务器信息有误，请选择其他服务器';
    // Such an account passes the opening time and maintenance below, but not the checks above,
    // without which there is nothing to connect to.
    if (this.servers?.isWhiteAccount) return undefined;
    const { open_time, is_maintain } = server;
    // open_time is in seconds and Date.now() in milliseconds. With an open_time of 1000, 999999 ms
    // floors to 999 and is refused, while 1000000 ms is let in.
    if (open_time && Math.floor(Date.now() / 1000) < open_time) {
      return `服务器暂未开放，${CommonUtils.timeLayout(open_time)} 准时开服`;
    }
    // A missing value or '0' lets the player in, '2' gives the text for a version update, and a
    // value outside the map, such as '9', gives the general one.
    return is_maintain && String(is_maintain) !== '0' ? (MAINTENANCE.get(String(is_maintain)) ?? '维护中') : undefined;
  }

  updateSelectServer(): void {
    if (this.server) this.login.sendEvent(LoginConst.SELECT_BEGIN_SERVER_EVT, this.server);
  }

  showServerListView(): void {
    // Comes before the check below, so that a list is also requested when there is none yet; the
    // rest works with the one at hand.
    PlatformMgr.getInstance().requestServerList();
    const { servers } = this;
    if (!servers) {
      ViewMgr.getInstance().showTips('正在获取服务器中');
      return;
    }
    // An account without a role on any server skips the list and goes straight to the chosen one.
    if (servers.isNewPlayer && this.server) {
      this.login.connectServer();
      return;
    }
    ViewMgr.getInstance().closeView(ViewConst.selectServerUi);
    ViewMgr.getInstance().showView(ViewConst.serverListUi);
    this.tab = undefined;
    this.updateServerList();
  }

  private updateServerList(): void {
    if (!this.servers) return;
    this.login.sendEvent(LoginConst.UPDATE_BIG_SERVER_EVT, this.servers.tabs);
    this.showTab(this.tab ?? this.servers.defaultTab);
  }

  selectBigServer(tab: number): void {
    this.tab = tab;
    this.showTab(tab);
  }

  private showTab(tab: number): void {
    this.login.sendEvent(LoginConst.SELECT_BIG_SERVER_EVT, tab);
    // The rows are undefined when the list has no servers, so listeners have to expect that
    // besides an empty array.
    this.login.sendEvent(LoginConst.UPDATE_SMALL_SERVER_EVT, this.servers?.rowsOf(tab));
  }

  connectServerFormList(type: EServerType, index: number): void {
    const server = this.servers?.serverAt(type, index);
    // The index counts within the list that the type names. If the current list has no such row,
    // nothing happens.
    if (!server) return;
    // Whoever is on his way to a server plays there, whatever he taps meanwhile.
    if (!this.login.isUnderWay) this.server = server;
    this.login.connectServer();
  }

  closeServerList(): void {
    ViewMgr.getInstance().closeView(ViewConst.serverListUi);
    ViewMgr.getInstance().showView(ViewConst.selectServerUi);
    this.updateSelectServer();
  }
}
