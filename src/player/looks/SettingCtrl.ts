import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { SoundMgr } from '../../core/SoundMgr';
import { parseObject } from '../../core/utils/parseObject';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { LoginCtrl } from '../../platform/LoginCtrl';
import { ESubmitType } from '../../platform/PlatformConst';
import { PlatformMgr } from '../../platform/PlatformMgr';
import { RoleCtrl } from '../role/RoleCtrl';
import { lookType, SettingConst } from './SettingConst';
import { SettingModel } from './SettingModel';

const { SET_RFSCALE, SET_MUSIC, SET_SOUND, UPDATE_SETTING_MUSIC, UPDATE_SETTING_SOUND } = SettingConst;
const { CARD_PICTURE, STAGE_PICTURE, SERVICE_PICTURE } = SettingConst;

const SHEET = ['setting.json'];

/** What is asked of each kind: what the player may wear, and to wear it. */
const REQUESTS = {
  [lookType.head]: { list: 12231, wear: 12232 },
  [lookType.headBorder]: { list: 12221, wear: 12223 },
  [lookType.figure]: { list: 12241, wear: 12242 },
  [lookType.title]: { list: 12211, wear: 12213 },
  [lookType.bubble]: { list: 12251, wear: 12253 },
} as const;

/** Owned for a time or for ever. */
const TIMED = [
  { kind: lookType.title, list: 12211, takenOff: 12212, worn: 12213, gained: 12214 },
  { kind: lookType.headBorder, list: 12221, takenOff: 12222, worn: 12223, gained: 12224 },
] as const;
/** Owned once the conditions are met. */
const EARNED = [
  { kind: lookType.head, list: 12231, worn: 12232 },
  { kind: lookType.figure, list: 12241, worn: 12242 },
] as const;

/** What the player can change of his own appearance. */
export type ChosenLook = keyof typeof REQUESTS;

const wornIs = <Look extends { id: number }>(wornId: number, looks: readonly Look[]) =>
  looks.map((look) => ({ ...look, isWorn: look.id === wornId }));

/** The player's own settings, which the server keeps, and his looks; opens the windows in which he changes them. */
export class SettingCtrl extends CtrlBase<SettingModel> {
  protected override m_curModel = new SettingModel();
  /** As one text on the server; nothing is stored before it has come. */
  private m_settingInfo: Record<string, unknown> | undefined;

  override registerNetListener(): void {
    this.onMessage(11101, this.recvGetSysSetInfo);
    GlobalCtrl.getInstance().addEventListener(GlobalConst.SAVE_FIGHT_SPEED_EVT, this.saveFightSpeed, this);
    for (const id of [11130, 11131] as const) this.onMessage(id, ({ msg }) => GlobalCtrl.getInstance().showErrorMsg(msg));
    this.onReply(12076, () => this.sendEvent(SettingConst.SCMD_12076));
    for (const id of [12201, 12202] as const) this.onMessage(id, (looks) => RoleCtrl.getInstance().updateLookInfo(looks));
    this.hearOfLooks();
  }

  override reqDataBeforeEnter(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11101, {});
  }

  override clearCtrlState(): void {
    this.m_settingInfo = undefined;
    this.m_curModel.clear();
    // Nothing is heard before the next player's settings have come.
    this.hearMusic(false);
    this.hearSound(false);
  }

  // ---- Settings

  getSysSetValue(key: string): unknown {
    return this.m_settingInfo ? this.m_settingInfo[key] : null;
  }

  setSysSetValue(key: string, value: unknown): void {
    if (value === undefined || value === null || !this.m_settingInfo) return;
    this.m_settingInfo[key] = value;
    NetMgr.getInstance().sendMsg(NProtoNum.S11102, { content: JSON.stringify(this.m_settingInfo) });
  }

  /** Whoever has chosen nothing yet hears everything. */
  private recvGetSysSetInfo({ content }: Received<11101>): void {
    this.m_settingInfo = parseObject(content || '{}');
    const { [SET_RFSCALE]: speed, [SET_MUSIC]: music, [SET_SOUND]: sound } = this.m_settingInfo ?? {};
    if (speed) GlobalCtrl.getInstance().curSpeedIndex = Number(speed);
    if (music === undefined) this.changeMusic(true);
    else {
      this.sendEvent(UPDATE_SETTING_MUSIC);
      this.hearMusic(music === true);
    }
    if (sound === undefined) this.changeSound(true);
    else {
      this.sendEvent(UPDATE_SETTING_SOUND);
      this.hearSound(sound === true);
    }
  }

  private hearMusic(on: boolean): void {
    if (on) SoundMgr.getInstance().resumeMusic();
    else SoundMgr.getInstance().quietMusic();
  }

  private hearSound(on: boolean): void {
    if (on) SoundMgr.getInstance().resumeSound();
    else SoundMgr.getInstance().quietSound();
  }

  changeMusic(on: boolean): void {
    this.hearMusic(on);
    this.setSysSetValue(SET_MUSIC, on);
  }

  changeSound(on: boolean): void {
    this.hearSound(on);
    this.setSysSetValue(SET_SOUND, on);
  }

  private saveFightSpeed(step: number): void {
    this.setSysSetValue(SET_RFSCALE, step);
  }

  // ---- Looks

  private hearOfLooks(): void {
    const model = this.m_curModel;
    const say = (msg: string) => GlobalCtrl.getInstance().showErrorMsg(msg);
    for (const { kind, list, takenOff, worn, gained } of TIMED) {
      this.onMessage(list, ({ arr }) =>
        model.setLooks(
          kind,
          arr.map(({ id, time, state }) => ({ id, time, isWorn: state === 1 })),
        ),
      );
      this.onReply(takenOff, ({ id }) => model.takeOff(kind, id));
      this.onReply(worn, ({ msg, id }) => {
        if (kind === lookType.title) say(msg);
        model.wear(kind, id);
      });
      this.onMessage(gained, (look) => model.gain(kind, look));
    }
    for (const { kind, list, worn } of EARNED) {
      this.onMessage(list, ({ cur_id, arr }) => model.setLooks(kind, wornIs(cur_id, arr)));
      this.onReply(worn, ({ id }) => model.wear(kind, id));
    }
    this.onMessage(12251, ({ wear_id, arr }) => model.setLooks(lookType.bubble, wornIs(wear_id, arr)));
    this.onMessage(12252, (look) => model.gain(lookType.bubble, look));
    this.onMessage(12253, ({ res, msg, id }) => (res === 1 ? model.wear(lookType.bubble, id) : say(msg)));
  }

  requestLooks(kind: ChosenLook): void {
    NetMgr.getInstance().sendMsg(REQUESTS[kind].list, {});
  }

  /** The last choice counts, however fast the player changes his mind. */
  wear(kind: ChosenLook, id: number): void {
    NetMgr.getInstance().sendMsg(REQUESTS[kind].wear, { id });
  }

  /** The hero whose body the figure has. */
  getSkinBaseId(figureId: number): number | undefined {
    return this.m_curModel.getFigureConfigById(figureId)?.base_id;
  }

  // ---- Windows

  openSettingUi(): void {
    ViewMgr.getInstance().showView(ViewConst.settingUi, [...SHEET, CARD_PICTURE]);
  }

  /** On the page of this kind; chat bubbles have the last. */
  showChangeLookView(page = 0): void {
    this.m_curModel.m_select_index = page;
    ViewMgr.getInstance().showView(ViewConst.changeLookUi, [...SHEET, STAGE_PICTURE]);
  }

  closeChangeNameView(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.changNameUi);
  }

  openCommitBugUi(): void {
    ViewMgr.getInstance().showView(ViewConst.commitBugUi, SHEET);
  }

  openServiceUi(): void {
    ViewMgr.getInstance().showView(ViewConst.serviceSettingUi, [...SHEET, SERVICE_PICTURE]);
  }

  // ---- The platform and its service

  /** The platform's own service can be called; in-house builds have none. */
  get isShowKf(): boolean {
    const { isOutside, isShowKf } = PlatformMgr.getInstance();
    return isOutside && isShowKf;
  }

  /** The ways to reach the channel's service are told. */
  get isAllKf(): boolean {
    return PlatformMgr.getInstance().isAllKf;
  }

  switchGame(): void {
    PlatformMgr.getInstance().switchAccount();
  }

  exitGame(): void {
    PlatformMgr.getInstance().quit();
  }

  contactService(): void {
    const report = LoginCtrl.getInstance().getSubmitRoleInfo();
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (role) Object.assign(report, { roleVip: String(role.vip_lev), roleLv: String(role.lev) });
    PlatformMgr.getInstance().submitRoleInfo(ESubmitType.service, report);
  }

  /** Reports a fault or an idea, by its kind. */
  send11130(type: number, title: string, content: string): void {
    const device = PlatformMgr.getInstance().getAddContent();
    NetMgr.getInstance().sendOnce(NProtoNum.S11130, { type, title, content: content + device });
  }

  /** Exchanges a gift code. */
  send11131(code: string): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11131, { no: code });
  }

  /** Tells where the player lives. */
  send12076(city: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12076, { cid: city });
  }
}
