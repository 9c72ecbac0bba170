import type { LookEntry } from '../../common/global/RoleInfo';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { compare, compareUp } from '../../core/utils/sorting';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import type { Received } from '../../net/received';
import type { ChatData } from '../../player/chat/ChatData';
import { MessageParser } from '../../player/chat/MessageParser';
import { ChatChannel, ChatShowType, MsgEumn, NoticeType } from '../../player/chat/MsgEumn';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { FriendCtrl } from '../friends/FriendCtrl';
import { faceData, type FaceRow, noticeData } from './chatTables';

/** A friend as the chat knows him. */
interface Friend {
  id: int64;
  platform: string;
  zone_id: number;
  name: string;
  lev: number;
  looks: LookEntry[];
}

/** Somebody whom the player writes to, or who writes to him. */
export interface ChatPartner extends Friend {
  /** He has said something that the player hasn't seen. */
  isRed: boolean;
}

/** Lines that a channel keeps. */
const MOST_LINES = 20;
const DROPPED = [ChatChannel.Private, ChatChannel.Danmaku, ChatChannel.TeamStatic];
const SILENT = [NoticeType.Float, NoticeType.Confirm, NoticeType.Danmaku];
const SCROLLING = [NoticeType.RollNotice, NoticeType.ChuanwenII];

const byTime = compareUp('timeInfo');
const bySendTime = compareUp('sendtime');
const byId = compareUp('id');

/** What has been said since the player came, whom he talks to, and what he hasn't read. */
export class ChatModel extends ModelBase {
  private isOpen = false;
  /** Lines that nobody has read, by channel. */
  readonly chat_num_dic = new Map<number, number>();
  private readonly historyTab = new Map<number, ChatData[]>();
  /** That of the tab that is open, or was last. */
  curChannel: number = ChatChannel.Mix;
  /** The tab on which the window opens. */
  channelSelect = 0;
  /** The number of the last goods that were put into a line. */
  goods_index = 0;
  /** Whose talk is shown. */
  curPrivatePerson: ChatPartner | undefined;
  private privateChatList: ChatPartner[] = [];
  /** By the partner's id. */
  private readonly privateChatContentList = new Map<string, ChatData[]>();

  clear(): void {
    for (const known of [this.chat_num_dic, this.historyTab, this.privateChatContentList]) known.clear();
    this.privateChatList = [];
    this.curPrivatePerson = undefined;
  }

  get viewIsOpen(): boolean {
    return this.isOpen;
  }

  set viewIsOpen(isOpen: boolean) {
    this.isOpen = isOpen;
    this.sendEvent(MsgEumn.CHAT_VIEW_OPEN, isOpen);
  }

  private get ownId(): int64 {
    return RoleCtrl.getInstance().getRoleInfo()?.rid ?? new int64();
  }

  private isOwn = ({ rid }: Pick<ChatData, 'rid'>): boolean => rid !== undefined && rid.isEqual(this.ownId);

  // ---- Lines on channels

  scmd10400Handler(said: Received<10400>): void {
    if (!RoleCtrl.getInstance().getRoleInfo()) return;
    const channel = said.channel === ChatChannel.Bubble ? ChatChannel.Scene : said.channel;
    this.ShowMsg(this.playersLine(said, channel));
  }

  private playersLine(
    said: Received<10400> | Received<10402>,
    channel: number,
    timeInfo = NetMgr.getInstance().getTime(),
  ): ChatData {
    const msgData = MessageParser.GetMsgData(said.msg);
    return { ...said, channel, prefix: channel, showType: ChatShowType.Normal, showString: '', msgData, timeInfo };
  }

  ShowMsg(line: ChatData): void {
    const { channel, rid } = line;
    if (DROPPED.includes(channel)) return;
    if (rid ? !this.isOwn(line) : channel === ChatChannel.Guild) this.countUnread(channel);
    this.AppendHistoryMsg(line);
    this.sendEvent(MsgEumn.SHOW_MESSAGE, line);
  }

  private countUnread(channel: number): void {
    const isRead = this.viewIsOpen && this.curChannel === channel;
    if (!isRead) this.setChatNum((this.chat_num_dic.get(channel) ?? 0) + 1, channel);
  }

  private AppendHistoryMsg(line: ChatData): void {
    const lines = this.GetHistoryMsg(line.channel);
    this.historyTab.set(line.channel, [...lines, line].slice(-MOST_LINES));
  }

  GetHistoryMsg(channel: number): readonly ChatData[] {
    return this.historyTab.get(channel) ?? [];
  }

  get hasGuild(): boolean {
    return !RoleCtrl.getInstance().getRoleInfo()?.guild_id?.isEqualNum(0);
  }

  /** Nobody hears a guild that he isn't in. */
  setChatNum(count: number, channel: number): void {
    const shown = channel === ChatChannel.Guild && !this.hasGuild ? 0 : count;
    if (shown === (this.chat_num_dic.get(channel) ?? 0)) return;
    this.chat_num_dic.set(channel, shown);
    this.sendEvent(MsgEumn.UPDATE_CHAT_INF0_NUM);
  }

  /** Nobody reads on in another guild, or in none, what the last one said. */
  forgetGuild(): void {
    this.historyTab.delete(ChatChannel.Guild);
    this.setChatNum(0, ChatChannel.Guild);
  }

  /** Somebody's lines are taken away. */
  scmd10412Handler({ rid }: Received<10412>): void {
    if (!this.historyTab.size) return;
    for (const [channel, lines] of this.historyTab) {
      const isHis = (line: ChatData) => channel !== ChatChannel.System && line.rid?.isEqual(rid);
      this.historyTab.set(
        channel,
        lines.filter((line) => !isHis(line)),
      );
    }
    if (this.getPrivateChatPerson(rid)) this.deletePrivatePerson(rid);
  }

  /** What was said before the player came. The newest are told first: of more than a channel keeps the oldest stay. */
  scmd10413Handler({ arr1, arr2 }: Received<10413>): void {
    for (const said of [...arr1].sort(compare('sendtime'))) this.ShowMsg(this.playersLine(said, said.channel, said.sendtime));
    for (const lines of this.historyTab.values()) lines.sort(byTime);
    for (const said of [...arr2].sort(bySendTime)) {
      const friends = FriendCtrl.getInstance();
      const friend = friends.getFriendDataByRoleId(said.rid) ?? friends.getFriendDataByRoleId(said.t_id);
      if (friend) this.addPrivatePerson(friend);
      this.AppendPrivateMsg(this.playersLine(said, ChatChannel.Private, said.sendtime));
    }
  }

  // ---- Private talks

  scmd10402Handler(said: Received<10402>): void {
    const line = this.playersLine(said, ChatChannel.Private);
    const friend = FriendCtrl.getInstance().getFriendDataByRoleId(said.rid);
    if (friend) this.addPrivatePerson(friend);
    this.AppendPrivateMsg(line);
    if (!this.isOwn(line)) this.countUnread(ChatChannel.Private);
    this.sendEvent(MsgEumn.SHOW_MESSAGE, line);
  }

  private AppendPrivateMsg(line: ChatData): void {
    const partner = this.partnerOf(line).dataStr;
    const talk = this.privateChatContentList.get(partner);
    if (talk) talk.push(line);
    else this.privateChatContentList.set(partner, [line]);
  }

  /** With whom a private line is spoken. */
  partnerOf(line: ChatData): int64 {
    return (this.isOwn(line) ? line.t_id : line.rid) ?? new int64();
  }

  /** Who is there already has said something. The newest partner stands first. */
  addPrivatePerson({ id, platform, zone_id, name, lev, looks }: Friend): ChatPartner {
    let partner = this.getPrivateChatPerson(id);
    if (!partner) this.privateChatList.unshift((partner = { id, platform, zone_id, name, lev, looks, isRed: true }));
    else if (partner === this.curPrivatePerson) {
      partner.isRed = false;
      return partner;
    }
    partner.isRed = true;
    this.sendEvent(MsgEumn.CHAT_PRIVATE_RED_UPDATE);
    return partner;
  }

  /** Takes somebody and all that was said with him off the list. */
  deletePrivatePerson(roleId: int64): void {
    this.privateChatList = this.privateChatList.filter(({ id }) => !id.isEqual(roleId));
    if (this.curPrivatePerson?.id.isEqual(roleId)) this.curPrivatePerson = undefined;
    this.privateChatContentList.delete(roleId.dataStr);
    this.sendEvent(MsgEumn.REFRESH_PRIVATE_PERSON_LIST);
  }

  getPrivateChatPerson(roleId: int64): ChatPartner | undefined {
    return this.privateChatList.find(({ id }) => id.isEqual(roleId));
  }

  /** Talks to the first where he talks to nobody. */
  getPrivateChatList(): readonly ChatPartner[] {
    this.curPrivatePerson ??= this.privateChatList.at(0);
    return [...this.privateChatList];
  }

  /** The player reads what was said with somebody. */
  GetPrivateMsgList(roleId: int64): readonly ChatData[] {
    const partner = this.getPrivateChatPerson(roleId);
    if (partner) partner.isRed = false;
    this.sendEvent(MsgEumn.CHAT_PRIVATE_RED_UPDATE);
    return this.privateChatContentList.get(roleId.dataStr) ?? [];
  }

  // ---- What the server says

  Dispatch({ type, msg }: Received<10410>): void {
    const table = ResMgr.getInstance().getTable(noticeData);
    if (SILENT.includes(type)) return;
    if (SCROLLING.includes(type)) {
      const line = this.noticeLine(msg, ChatChannel.System, ChatChannel.System);
      this.ShowMsg(line);
      MainCtrl.getInstance().getCurlModel().showNotice(line);
      return;
    }
    const styleId = table?.get_notice_type_data[type]?.notcie_style_id;
    const style = styleId && table?.get_notice_style_data[styleId];
    if (!style || (type === NoticeType.FloatAndSystem && style.notice)) return;
    this.ShowMsg(this.noticeLine(msg, Number(style.notice.replace('[', '').replace(']', '')), style.prefix));
  }

  private noticeLine(msg: string, channel: number, prefix: number): ChatData {
    const msgData = MessageParser.GetMsgData(msg);
    const timeInfo = NetMgr.getInstance().getTime();
    return { channel, prefix, showType: ChatShowType.System, showString: msg, msgData, timeInfo };
  }

  // ---- Faces

  getFaceDataById(id: number | string): FaceRow | undefined {
    return ResMgr.getInstance().getTable(faceData)?.['1'][id];
  }

  getFaceList(): FaceRow[] {
    return Object.values(ResMgr.getInstance().getTable(faceData)?.['1'] ?? {}).sort(byId);
  }
}
