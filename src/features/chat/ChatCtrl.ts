import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { RoleField } from '../../common/global/RoleInfo';
import { FightCtrl } from '../../battle/FightCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { tokenOf } from '../../player/chat/MessageParser';
import { ChatChannel } from '../../player/chat/MsgEumn';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { doors, openDoor } from '../../player/main/doors';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { FriendCtrl } from '../friends/FriendCtrl';
import { GeneralOfficeCtrl } from '../office/GeneralOfficeCtrl';
import { CHANNELS, OPEN_LEVEL, WAIT } from './ChatConst';
import { ChatModel, type ChatPartner } from './ChatModel';

/** What hides the button for a while: it comes back when nothing does any more. */
type Hider = 'draw' | 'guide';

/** Speaks and hears on all channels, shows heroes and fights around, and keeps the button that lies over all windows. */
export class ChatCtrl extends CtrlBase<ChatModel> {
  protected override m_curModel = new ChatModel();
  /** When the player last spoke, by channel. */
  private readonly lastSent = new Map<number, number>();
  /** Shared, but not back from the server yet. */
  private readonly shared = new Set<string>();
  private readonly hiders = new Set<Hider>();

  override registerNetListener(): void {
    const model = this.m_curModel;
    this.onMessage(10400, this.scmd10400Handler);
    this.onMessage(10402, (line) => model.scmd10402Handler(line));
    this.onMessage(10410, (notice) => model.Dispatch(notice));
    this.onMessage(10411, this.scmd10411Handler);
    this.onMessage(10412, (player) => model.scmd10412Handler(player));
    this.onMessage(10413, (history) => model.scmd10413Handler(history));
    this.onMessage(10499, this.scmd10499Handler);
    this.onShown(12091, this.scmd12091Handler);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.roleChanged, this);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_data, this.roleCame, this);
  }

  private roleChanged(field: RoleField): void {
    if (field === 'guild_id') this.m_curModel.forgetGuild();
  }

  /** While the connection was lost the guild may have sent the player away. */
  private roleCame(): void {
    if (!this.m_curModel.hasGuild) this.m_curModel.forgetGuild();
  }

  override clearCtrlState(): void {
    this.closeChatUi();
    this.m_curModel.clear();
    this.shared.clear();
  }

  // ---- The window

  openChatMainUi(channel = ChatChannel.World): void {
    const tab = CHANNELS.indexOf(channel);
    if (tab >= 0) this.m_curModel.channelSelect = tab;
    ViewMgr.getInstance().showView(ViewConst.chatMainUi, ['chat.json']);
  }

  closeChatMainUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.chatMainUi);
  }

  /** Opens the talk with a friend. A chat that lies open below would forget him as it closes. */
  talkTo(friend: Omit<ChatPartner, 'isRed'>): void {
    this.closeChatMainUi();
    const model = this.m_curModel;
    model.curPrivatePerson = model.addPrivatePerson(friend);
    this.openChatMainUi(ChatChannel.Private);
  }

  // ---- The button

  /** Once the player is far enough. */
  showChatUi(): void {
    RoleCtrl.getInstance().onceLevel(OPEN_LEVEL, this.showButton);
  }

  private readonly showButton = (): void => {
    ViewMgr.getInstance().showTopView(ViewConst.chatUi);
    this.hideButton();
  };

  displayChatView(isShown: boolean, hider: Hider = 'draw'): void {
    if (isShown) this.hiders.delete(hider);
    else this.hiders.add(hider);
    this.hideButton();
  }

  private hideButton(): void {
    const button = ViewMgr.getInstance().openViews.get(ViewConst.chatUi);
    if (button) button.visible = !this.hiders.size;
  }

  closeChatUi(): void {
    this.hiders.clear();
    ViewMgr.getInstance().closeUpView(ViewConst.chatUi);
  }

  // ---- Lines

  Send10400(channel: number, msg: string): void {
    if (!msg) return;
    if (WAIT.channels.includes(channel)) this.lastSent.set(channel, NetMgr.getInstance().getTime());
    NetMgr.getInstance().sendMsg(NProtoNum.S10400, { channel, msg });
  }

  /** Seconds until the player may speak again; 0 where he may. */
  waitFor(channel: number): number {
    const sent = this.lastSent.get(channel);
    return sent === undefined ? 0 : Math.max(WAIT.seconds - (NetMgr.getInstance().getTime() - sent), 0);
  }

  Send10402({ id, platform, zone_id }: Omit<ChatPartner, 'isRed'>, msg: string): void {
    if (msg) NetMgr.getInstance().sendMsg(NProtoNum.S10402, { id, platform, zone_id, msg });
  }

  private scmd10400Handler(line: Received<10400>): void {
    this.m_curModel.scmd10400Handler(line);
    if (RoleCtrl.getInstance().getRoleInfo()?.rid?.isEqual(line.rid) && this.shared.delete(line.msg)) {
      ViewMgr.getInstance().showTips('分享成功');
    }
  }

  private scmd10499Handler({ code }: Received<10499>): void {
    this.shared.clear();
    GlobalCtrl.getInstance().showErrorMsg(code);
  }

  /** Asks for the lines that were said before the player came. */
  send10413(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S10413, {});
  }

  /** The server forgets what was said with somebody, too. */
  send10414(rid: int64, channel: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S10414, { rid, channel });
  }

  // ---- What is shown around

  /** Shows others something, and tells the player once they see it. */
  share(channel: number, token: string): void {
    this.shared.add(token);
    this.Send10400(channel, token);
  }

  /** The last spar, with the names of both sides. */
  shareSpar(channel: number, one: string, other: string): void {
    this.share(channel, tokenOf('qiecuo_share', FriendCtrl.getInstance().qieCuoRecordId.dataStr, one, other));
  }

  /** One of the player's heroes. */
  send10411(hero_id: number, sign: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S10411, { hero_id, sign });
  }

  private scmd10411Handler({ res, hero_id, id, sign }: Received<10411>): void {
    const hero = HeroCtrl.getInstance().getHeroDataByHeroId(hero_id);
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (res && hero && role) this.share(sign, tokenOf('hero_share', id, hero.name, role.reg_pf, role.zone_id));
  }

  /** Asks for a hero that somebody shows. */
  send12091(platform: string, zone_id: number, query_id: number): void {
    this.askToShow(NProtoNum.S12091, { platform, zone_id, query_id });
  }

  private scmd12091Handler({ res, msg, hero_list, guild_skill_list }: Received<12091>): void {
    if (!res) {
      GlobalCtrl.getInstance().showErrorMsg(msg);
      return;
    }
    const office = GeneralOfficeCtrl.getInstance();
    const hero = hero_list.at(0);
    if (!hero) return;
    const value = guild_skill_list.find(({ career }) => career === hero.career)?.lev ?? 0;
    const skills = { key: AttrNameConst.ADDITION_ATTR_LIST[hero.career - 1], value };
    office.openHeroInfoTipsUi(office.getIHeroTipsDataByScmdData(HeroCtrl.getInstance().get20001Data(hero, [skills])));
  }

  lookRecord(recordId: int64): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: '是否前往查看该录像?',
      backFun: () => {
        this.closeChatMainUi();
        FightCtrl.getInstance().send14009(recordId);
      },
    });
  }

  /** What the words in a line lead to, if anything. */
  openHandler(openId: number): void {
    const door = doors.links[openId];
    if (door) openDoor(door);
  }
}
