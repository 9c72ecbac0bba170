import { CtrlBase } from '../../core/CtrlBase';
import { ModelBase } from '../../core/ModelBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { MainCtrl } from '../../player/main/MainCtrl';
import { funcGroup } from '../../player/main/MainConst';
import { int64 } from '../../net/int64';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { GeneralOfficeCtrl } from '../office/GeneralOfficeCtrl';
import type { Received } from '../../net/received';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Payload } from '../../net/schema';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { roleProfile } from './profile/RoleInfoHeadData';
import { FriendConst, friendRelationType, friendType } from './FriendConst';
import type { friendSchema } from './friendMessages';

export type FriendEntry = Payload<typeof friendSchema>;

/** Knows who is a friend and who is blacklisted, and asks the server to change it. */
export class FriendCtrl extends CtrlBase {
  private static gFriendCtrl: FriendCtrl | undefined;

  static getInstance(): FriendCtrl {
    return (this.gFriendCtrl ??= new FriendCtrl());
  }

  protected override m_curModel = new ModelBase();
  /** Friends and blacklisted players together. */
  private friend_list: FriendEntry[] = [];
  private sparringPartner: int64 | undefined;
  private m_qie_cuo_record_id = new int64();

  override registerNetListener(): void {
    this.onMessage(11801, this.scmd11801Handler);
    this.onMessage(11802, this.scmd11802Handler);
    this.onMessage(11804, this.scmd11804Handler);
    this.onMessage(11899, this.scmd11899Handler);
    this.onReply(14030, this.scmd14030Handler);
    this.onShown(12064, this.scmd12064Handler);
  }

  override reqDataBeforeEnter(): void {
    this.send11801Msg();
  }

  override clearCtrlState(): void {
    this.friend_list = [];
    this.sparringPartner = undefined;
    this.m_qie_cuo_record_id = new int64();
  }

  // ---- Relations

  send11801Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11801, {});
  }

  /** Those who are here come first, then those who left last. */
  private scmd11801Handler(data: Received<11801>): void {
    const here = data.list.filter(({ online }) => online === 1);
    const away = data.list.filter(({ online }) => online !== 1).sort((a, b) => b.online_time - a.online_time);
    this.friend_list = [...here, ...away];
  }

  private scmd11802Handler({ type, attrs }: Received<11802>): void {
    const changed = (entry: FriendEntry) => attrs.find(({ id }) => id.isEqual(entry.id));
    if (type === friendType.add) {
      ViewMgr.getInstance().showTips('添加成功');
      this.friend_list.push(...[...attrs].reverse());
    } else if (type === friendType.update) this.friend_list = this.friend_list.map((entry) => changed(entry) ?? entry);
    else this.friend_list = this.friend_list.filter((entry) => !changed(entry));
  }

  getFriendDataByRoleId(roleId: int64): FriendEntry | null {
    return this.friend_list.find(({ id }) => id.isEqual(roleId)) ?? null;
  }

  getFriendType(roleId: int64): friendRelationType {
    return this.getFriendDataByRoleId(roleId)?.type ?? friendRelationType.stranger;
  }

  // ---- What the player asks for

  /** Asks for friendship. */
  send11804Msg(id: int64, platform: string, zone_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11804, { id, platform, zone_id });
  }

  private scmd11804Handler(data: Received<11804>): void {
    GlobalCtrl.getInstance().showErrorMsg(data.res === 1 ? '请求已发送，请耐心等待' : data.code);
  }

  /** Puts somebody on the blacklist. */
  send11806Msg(id: int64, platform: string, zone_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11806, { id, platform, zone_id });
  }

  /** Ends a friendship, or takes somebody off the blacklist. */
  send11807Msg(id: int64, platform: string, zone_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11807, { id, platform, zone_id });
  }

  private scmd11899Handler(data: Received<11899>): void {
    GlobalCtrl.getInstance().showErrorMsg(data.code);
  }

  /** Asks for a friendly spar. */
  send14030Msg(id: int64): void {
    this.sparringPartner = id;
    NetMgr.getInstance().sendMsg(NProtoNum.S14030, { id });
  }

  private scmd14030Handler({ record_id }: Received<14030>): void {
    this.m_qie_cuo_record_id = record_id;
    MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
  }

  /** The last spar, which can be shared. */
  get qieCuoRecordId(): int64 {
    return this.m_qie_cuo_record_id;
  }

  /** A spar is over: its partner's profile comes back, once. */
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
