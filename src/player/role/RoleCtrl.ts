import { CtrlBase } from '../../core/CtrlBase';
import { contained } from '../../engine/errors';
import { int64 } from '../../net/int64';
import type { NetDataOf } from '../../net/NetEvent';
import { NetMgr } from '../../net/NetMgr';
import type { Received } from '../../net/received';
import { NProtoNum } from '../../net/NProtoNum';
import { LoginCtrl } from '../../platform/LoginCtrl';
import { ESubmitType } from '../../platform/PlatformConst';
import { PlatformMgr } from '../../platform/PlatformMgr';
import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { type LookEntry, type RoleField, RoleInfo, type RoleValue } from '../../common/global/RoleInfo';
import { SettingConst } from '../looks/SettingConst';
import { SettingCtrl } from '../looks/SettingCtrl';
import { RoleModel } from './RoleModel';

/** The message of the whole role calls these fields otherwise. */
const MESSAGE_NAMES: Readonly<Record<string, string>> = {
  attr_role_province: 'province',
  attr_role_city: 'city',
  attr_assets_secret: 'secret',
  attr_assets_devote_score: 'devote_score',
  attr_assets_zl_score: 'zl_score',
  attr_assets_ancient_iron: 'ancient_iron',
} satisfies Partial<Record<RoleField, keyof NonNullable<NetDataOf<12011>>>>;

/** Keeps the player's own role as the server tells it, and fetches other players' profiles. */
export class RoleCtrl extends CtrlBase<RoleModel> {
  protected override m_curModel = new RoleModel();
  roleData: RoleInfo | undefined;
  /** What is asked when the role has reached a level. */
  private readonly waiting = new Map<() => void, number>();

  /** Nothing until the player has entered the game. */
  getRoleInfo(): RoleInfo | undefined {
    return this.roleData;
  }

  /** 0 until the player has entered the game. */
  get level(): number {
    return this.getRoleInfo()?.lev ?? 0;
  }

  override registerNetListener(): void {
    for (const id of [12001, 12002, 12003] as const) this.onMessage(id, this.scmdAttrsHandler);
    this.onMessage(12011, this.scmd12011Handler);
    this.onMessage(12067, this.scmd12067Handler);
    this.onMessage(12072, this.scmd12072Handler);
    this.onMessage(12096, this.scmd12096Handler);
  }

  override reqDataBeforeEnter(): void {
    this.send12066();
  }

  override clearCtrlState(): void {
    this.roleData = undefined;
    this.waiting.clear();
  }

  // ---- What waits for a level

  /**
   * Asks now, or once the role has reached the level; at level 0 as soon as the role is known. Who leaves before that asks
   * nothing any more. The same function waits once: don't make it on the spot.
   */
  onceLevel(level: number, ask: () => void): void {
    this.waiting.set(ask, level);
    this.askWhatIsReached();
  }

  private askWhatIsReached(): void {
    if (!this.getRoleInfo()) return;
    for (const [ask, level] of this.waiting) {
      if (this.level < level) continue;
      this.waiting.delete(ask);
      contained('what waited for a level', ask);
    }
  }

  // ---- The player's role

  private scmd12011Handler(data: Received<12011>): void {
    const role = (this.roleData ??= new RoleInfo());
    const message: Record<string, unknown> = { ...data };
    Object.assign(role, Object.fromEntries(Object.keys(role).map((field) => [field, message[MESSAGE_NAMES[field] ?? field]])));
    this.m_curModel.sendEvent(GlobalConst.update_role_data);
    this.askWhatIsReached();
    this.allowFightSpeeds(role.vip_lev);
  }

  private scmdAttrsHandler({ attrs }: Received<12001 | 12002 | 12003>): void {
    for (const { key, val } of attrs) {
      const field = AttrNameConst.roleConst[key];
      if (!this.roleData || !field) continue;
      this.SetRoleAttribute(field, val);
      if (key === AttrNameConst.Player_Level) this.reportLevel(Number(val));
      else if (key === AttrNameConst.Player_VipLv) this.allowFightSpeeds(Number(val));
    }
  }

  private allowFightSpeeds(vipLevel: number): void {
    const wanted = SettingCtrl.getInstance().getSysSetValue(SettingConst.SET_RFSCALE);
    GlobalCtrl.getInstance().initSpeedStatus(vipLevel, Number(wanted) || undefined);
  }

  /** Tells the listeners, unless the value is the one that the role already has. */
  SetRoleAttribute(field: RoleField, value: RoleValue): void {
    const role = this.roleData as Record<RoleField, RoleValue | undefined> | undefined;
    if (!role) return;
    const before = role[field];
    const isSame = value instanceof int64 ? before instanceof int64 && before.isEqual(value) : before === value;
    if (isSame) return;
    role[field] = value;
    this.m_curModel.sendEvent(GlobalConst.update_role_attribute, field, value, before);
    if (field === 'lev') this.askWhatIsReached();
  }

  private reportLevel(level: number): void {
    const { name, vip_lev } = this.roleData!;
    PlatformMgr.getInstance().submitRoleInfo(ESubmitType.upgrade, {
      ...LoginCtrl.getInstance().getSubmitRoleInfo(),
      roleName: name,
      roleVip: String(vip_lev),
      roleLv: String(level),
    });
  }

  getLookInfoByType(key: number): LookEntry | undefined {
    return this.roleData && this.m_curModel.getLookInfoByType(this.roleData.looks, key);
  }

  /** The server's changes to looks that the role has. */
  updateLookInfo({ list }: { list: readonly LookEntry[] }): void {
    for (const look of this.roleData?.looks ?? []) {
      const changed = list.findLast(({ key }) => key === look.key);
      if (!changed) continue;
      look.val = changed.val;
      look.str = changed.str;
      this.m_curModel.sendEvent(GlobalConst.UPDATE_ROLE_LOOK, look.key);
    }
  }

  // ---- Other players

  /** Asks for another player's profile; it opens when it arrives. */
  Send12064(roleId: int64): void {
    if (this.roleData?.rid?.isEqual(roleId)) return;
    this.askToShow(NProtoNum.S12064, { role_id: roleId });
  }

  // ---- World and name

  send12066(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12066, {});
  }

  private scmd12067Handler(data: Received<12067>): void {
    const world = GlobalCtrl.getInstance();
    world.worldLev = data.world_lv;
    world.crossWarlords = data.kfwarlords_status;
    world.crossRanks = data.kfrank_status;
  }

  send12072(name: string): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S12072, { name });
  }

  private scmd12072Handler({ res, msg }: Received<12072>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    if (res === 1) SettingCtrl.getInstance().closeChangeNameView();
  }

  private scmd12096Handler(data: Received<12096>): void {
    GlobalCtrl.getInstance().showErrorMsg(data.msg);
  }
}
