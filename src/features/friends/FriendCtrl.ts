import { ERoundFightType, FightConst } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import type { FightRecord } from '../../battle/fightMessages';
import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { escapeMarkup } from '../../engine/text/markup';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { MainCtrl } from '../../player/main/MainCtrl';
import { funcGroup } from '../../player/main/MainConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ChatCtrl } from '../chat/ChatCtrl';
import { GeneralOfficeCtrl } from '../office/GeneralOfficeCtrl';
import { FriendConst, friendRelationType, friendType } from './FriendConst';
import { type Applicant, type FriendEntry, FriendModel } from './FriendModel';
import { roleProfile } from './profile/RoleInfoHeadData';

const { FRIEND_RED_GIFTS, FRIEND_RED_APPLY } = FriendConst;

/** The kind of players that the window asks for. */
const RECOMMENDED = 2;
const MINUTE = 60;
const HOUR = 3600;
const DAY = 86_400;

const idsOf = (friends: readonly FriendEntry[]) => ({ ids: friends.map(({ id }) => ({ id })) });

/** Knows who is a friend and who is blacklisted, asks the server to change it, and sends gifts between friends. */
export class FriendCtrl extends CtrlBase<FriendModel> {
  protected override m_curModel = new FriendModel();
  /** The player is about to delete friends. */
  scStatus = false;
  /** The list has come since the player did. */
  private hasFriends = false;
  private sparringPartner: int64 | undefined;
  private m_qie_cuo_record_id = new int64();

  override registerNetListener(): void {
    const model = this.m_curModel;
    this.onMessage(11801, (relations) => {
      model.setRelations(relations);
      this.checkGifts();
      // Private talks are with friends.
      if (!this.hasFriends) ChatCtrl.getInstance().send10413();
      this.hasFriends = true;
    });
    this.onMessage(11802, this.scmd11802Handler);
    this.onReply(11804, this.scmd11804Handler);
    this.onMessage(11805, () => this.send11811Msg());
    this.onMessage(11808, (player) => model.found(player));
    this.onMessage(11809, (applicant) => model.setApplicants([applicant, ...model.applicants]));
    // Since when a stranger is away isn't told.
    this.onMessage(11810, ({ attrs }) => model.offer(attrs.map((player) => ({ ...player, online_time: undefined }))));
    this.onMessage(11811, ({ friend_request }) => {
      // Whoever is being answered would come back for a moment: another list follows.
      if (!NetMgr.getInstance().isAwaited(NProtoNum.S11805)) model.setApplicants(friend_request);
    });
    this.onReply(11812, this.scmd11812Handler);
    this.onReply(11813, (gifts) => {
      model.taken(gifts);
      this.checkGifts();
    });
    this.onMessage(11814, (gift) => {
      model.received(gift);
      this.checkGifts();
    });
    this.onMessage(11899, ({ code }) => GlobalCtrl.getInstance().showErrorMsg(code));
    this.onReply(14030, this.scmd14030Handler);
    this.onShown(12064, this.scmd12064Handler);
    // It is midnight: each friend can be given something again.
    this.onMessage(12031, () => this.send11801Msg());
    FightCtrl.getInstance().addEventListener(FightConst.FIGHT_LEFT_EVT, this.fightLeft, this);
    this.addEventListener(FriendConst.UPDATE_APPLY_LIST_DATA, this.checkApplicants, this);
  }

  override reqDataBeforeEnter(): void {
    this.send11801Msg();
    this.send11811Msg();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
    this.hasFriends = false;
    this.sparringPartner = undefined;
    this.m_qie_cuo_record_id = new int64();
  }

  // ---- The window

  openFriendFunc(): void {
    ViewMgr.getInstance().showView(ViewConst.friendSystemUi, ['friend.json']);
  }

  private checkGifts(): void {
    RedCtrl.getInstance().setRed(FRIEND_RED_GIFTS, this.m_curModel.givers.length > 0);
  }

  private checkApplicants(): void {
    RedCtrl.getInstance().setRed(FRIEND_RED_APPLY, this.m_curModel.applicants.length > 0);
  }

  // ---- Relations

  send11801Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11801, {});
  }

  private scmd11802Handler(change: Received<11802>): void {
    if (change.type === friendType.add) ViewMgr.getInstance().showTips('添加成功');
    this.m_curModel.changeRelations(change);
  }

  getFriendDataByRoleId(roleId: int64): FriendEntry | null {
    return this.m_curModel.relationTo(roleId) ?? null;
  }

  getFriendType(roleId: int64): friendRelationType {
    return this.m_curModel.relationTo(roleId)?.type ?? friendRelationType.stranger;
  }

  /** When somebody was last seen, by the server's clock. */
  getFriendLeaveTime(online_time: number): string {
    const away = Math.max(NetMgr.getInstance().getTime() - online_time, 0);
    if (away >= DAY) return `离线${Math.floor(away / DAY)}天`;
    return away > HOUR ? `离线${Math.floor(away / HOUR)}小时` : `离线${Math.ceil(away / MINUTE)}分钟`;
  }

  /** Puts somebody on the blacklist. */
  send11806Msg(id: int64, platform: string, zone_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11806, { id, platform, zone_id });
  }

  /** Ends a friendship, or takes somebody off the blacklist. */
  send11807Msg(id: int64, platform: string, zone_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11807, { id, platform, zone_id });
  }

  askToPart({ id, platform, zone_id, name }: Pick<FriendEntry, 'id' | 'platform' | 'zone_id' | 'name'>): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '删除好友',
      str: `是否与${escapeMarkup(name)}断交，你们的友谊是否真的走到了尽头？`,
      backFun: () => this.send11807Msg(id, platform, zone_id),
    });
  }

  // ---- Applications

  send11811Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11811, {});
  }

  /** Accepts somebody, or doesn't; either way he waits no more. */
  send11805Msg(accepts: boolean, { name, id, platform, zone_id }: Applicant): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11805, { flag: accepts ? 1 : 0, name, id, platform, zone_id });
    this.m_curModel.setApplicants(this.m_curModel.applicants.filter((applicant) => !applicant.id.isEqual(id)));
  }

  /** Looks for somebody by his whole name. */
  send11808Msg(name: string): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11808, { name });
  }

  /** Asks who could become a friend. */
  send11810Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11810, { type: RECOMMENDED });
  }

  /** Asks for friendship. */
  send11804Msg(id: int64, platform: string, zone_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11804, { id, platform, zone_id });
  }

  private scmd11804Handler({ id }: Received<11804>): void {
    ViewMgr.getInstance().showTips('请求已发送，请耐心等待');
    this.m_curModel.asked(id);
  }

  // ---- Gifts

  send11812Msg(friends: readonly FriendEntry[]): void {
    if (friends.length) NetMgr.getInstance().sendOnce(NProtoNum.S11812, idsOf(friends));
  }

  send11813Msg(friends: readonly FriendEntry[]): void {
    if (friends.length) NetMgr.getInstance().sendOnce(NProtoNum.S11813, idsOf(friends));
  }

  /** Gives something to everybody, and takes what may still be taken today. */
  getAndSendLove(): void {
    const { giftless, givers } = this.m_curModel;
    this.send11812Msg(giftless);
    this.send11813Msg(givers);
  }

  private scmd11812Handler(gifts: Received<11812>): void {
    ViewMgr.getInstance().showTips('赠送成功');
    this.m_curModel.given(gifts);
  }

  // ---- Spars

  /** Asks for a friendly spar. */
  send14030Msg(id: int64): void {
    if (!FightCtrl.getInstance().isReadyOrSaysSo()) return;
    this.sparringPartner = id;
    NetMgr.getInstance().sendOnce(NProtoNum.S14030, { id });
  }

  private scmd14030Handler({ record_id }: Received<14030>): void {
    this.m_qie_cuo_record_id = record_id;
    MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
  }

  /** The last spar, which can be shared. */
  get qieCuoRecordId(): int64 {
    return this.m_qie_cuo_record_id;
  }

  /** The result of a spar has been seen: its partner's profile comes back, once, unless the player goes elsewhere. */
  private fightLeft({ type }: FightRecord, staysThere: boolean): void {
    if (type !== ERoundFightType.chanllage) return;
    if (!staysThere) this.sparringPartner = undefined;
    this.qieCuoEndHandler();
  }

  qieCuoEndHandler(): void {
    const partner = this.sparringPartner;
    this.sparringPartner = undefined;
    if (partner) RoleCtrl.getInstance().Send12064(partner);
  }

  // ---- Profiles

  /** A profile that the player has asked for. */
  private scmd12064Handler(data: Received<12064>): void {
    const role = RoleCtrl.getInstance();
    const player = roleProfile(data, role.getRoleInfo()?.rid);
    ViewMgr.getInstance().showView(ViewConst.roleInfoUi, [], () => role.sendEvent(FriendConst.SET_ROLE_INFO_HEAD_DATA, player));
  }

  closeRoleInfoUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.roleInfoUi);
  }

  /** Tells more of another player's hero. */
  clickHeroItem(hero: HeroRecord | undefined): void {
    const office = GeneralOfficeCtrl.getInstance();
    office.openHeroInfoTipsUi(office.getIHeroTipsDataByScmdData(hero));
  }
}
