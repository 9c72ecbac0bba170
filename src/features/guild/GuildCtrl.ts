import { EntityMgr } from '../../battle/EntityMgr';
import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { EFunOpenLevel, GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { RoleField, RoleValue } from '../../common/global/RoleInfo';
import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Payload, SendSchemas } from '../../net/schema';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { GuildWarCtrl } from '../guildWar/GuildWarCtrl';
import { GuildDungeon } from './dungeon/GuildDungeon';
import { GuildActivity } from './GuildActivity';
import { GuildConst } from './GuildConst';
import { GuildFete } from './GuildFete';
import { GuildHelp } from './GuildHelp';
import { type GuildMemberEntry, GuildModel } from './GuildModel';
import { isOfficer } from './guildRules';
import { GuildSkills } from './GuildSkills';

const SHEETS = ['guild.json', 'guild2.json', 'guild3.json', 'guild4.json'];
export const CAMP = {
  middle: 'guild/guild_main_bg.jpg',
  above: 'guild/jt_bg_changjing2_shang.jpg',
  below: 'guild/jt_bg_changjing2_xia.jpg',
};
const SCENE = [...SHEETS, ...Object.values(CAMP)];
/** The boxes of the fete look as those for signing in. */
const FETE = [...SHEETS, 'welfare.json'];
export const BOSS_GROUND = 'guild/fb_bg_boss.jpg';
const DUNGEON = ['guildFoes.json', BOSS_GROUND];

/** The guild: who is in it and who decides, and the ways into its camp. */
export class GuildCtrl extends CtrlBase<GuildModel> {
  protected override m_curModel = new GuildModel();
  readonly fete = new GuildFete(this);
  readonly skills = new GuildSkills(this);
  readonly activity = new GuildActivity(this);
  readonly help = new GuildHelp(this);
  readonly dungeon = new GuildDungeon(this);
  /** Applications are asked for once a run, whoever plays, and by each new officer; then they come by themselves. */
  private knowsApplications = false;
  /** What opens over the camp once that stands. */
  private next: (() => void) | undefined;

  override registerNetListener(): void {
    const { m_curModel: model, fete, skills, activity, help, dungeon } = this;
    const float = ({ msg }: { msg: string }) => GlobalCtrl.getInstance().showErrorMsg(msg);
    this.onMessage(18000, (guild) => {
      const { guildInfo: before } = model;
      model.scmd18000Handler(guild);
      const isPromoted = before !== undefined && isOfficer(guild.post) && !isOfficer(before.post);
      if (!this.knowsApplications || isPromoted) this.send18014Msg();
      this.knowsApplications = true;
    });
    this.onMessage(18001, ({ members }) => model.scmd18001Handler(members));
    // The role's guild changes with it, and that opens the camp.
    this.onReply(18003, float);
    this.onMessage(18004, (reply) => {
      float(reply);
      this.askForList();
    });
    this.onReply(18005, (reply) => {
      float(reply);
      ViewMgr.getInstance().closeView(ViewConst.guildInfoUi);
      // The role may still have its guild for a moment.
      this.openGuildList();
    });
    this.onMessage(18006, ({ guild_list }) => this.sendEvent(GuildConst.SCMD_18006, guild_list));
    for (const id of [18008, 18009, 18021] as const) {
      this.onReply(id, (reply) => {
        float(reply);
        this.askForMembers();
        ViewMgr.getInstance().closeAnswered(ViewConst.guildManagerSettingUi);
      });
    }
    this.onMessage(18010, (news) => model.scmd18010Handler(news));
    this.onReply(18012, (reply) => {
      float(reply);
      ViewMgr.getInstance().closeAnswered(ViewConst.guildChangeNoticeUi);
      model.update({ board: reply.content });
    });
    this.onReply(18013, ({ type, lev }) => {
      ViewMgr.getInstance().closeAnswered(ViewConst.guildJoinSettingUi);
      model.update({ join_type: type, join_lev: lev });
    });
    this.onMessage(18014, (applications) => model.scmd18014Handler(applications));
    this.onReply(18015, (reply) => {
      float(reply);
      this.send18014Msg();
    });
    this.onReply(18019, (reply) => {
      float(reply);
      ViewMgr.getInstance().closeAnswered(ViewConst.guildChangeNameUi);
      this.askForMembers();
    });
    this.onReply(18020, float);
    this.onMessage(18022, ({ count }) => model.update({ recruit_count: count }));
    this.onMessage(18024, ({ add_exp }) => ViewMgr.getInstance().showTips(`军团活跃度+${add_exp}`));
    this.onMessage(18025, (state) => activity.scmd18025Handler(state));
    this.onReply(18026, () => activity.send18025Msg());
    this.onMessage(18027, ({ lev, exp }) => model.update({ lev, exp }));
    this.onMessage(18030, (state) => skills.scmd18030Handler(state));
    this.onReply(18031, () => skills.send18030Msg());
    this.onReply(18032, (reply) => skills.scmd18032Handler(reply));
    this.onMessage(18035, (state) => fete.scmd18035Handler(state));
    this.onReply(18036, () => fete.send18035Msg());
    this.onReply(18037, (reply) => fete.scmd18037Handler(reply));
    this.onMessage(18040, (state) => help.scmd18040Handler(state));
    this.onReply(18041, (reply) => help.scmd18041Handler(reply));
    this.onMessage(18042, (reply) => help.scmd18042Handler(reply));
    this.onReply(18043, (reply) => help.scmd18043Handler(reply));
    this.onReply(18044, (reply) => help.scmd18044Handler(reply));
    this.onMessage(18045, () => help.scmd18045Handler());
    this.onMessage(18046, float);
    this.onMessage(18050, (progress) => dungeon.scmd18050Handler(progress));
    this.onMessage(18051, (boss) => dungeon.scmd18051Handler(boss));
    this.onMessage(18052, (counters) => dungeon.scmd18052Handler(counters));
    this.onMessage(18053, (reply) => dungeon.scmd18053Handler(reply));
    this.onReply(18055, (reply) => dungeon.scmd18055Handler(reply));
    this.onReply(18056, float);
    this.onReply(18057, (reply) => dungeon.scmd18057Handler(reply));
    this.onMessage(18058, (cheers) => dungeon.scmd18058Handler(cheers));
    this.onMessage(18059, (rally) => dungeon.scmd18059Handler(rally));
    this.onMessage(18099, (news) => {
      float(news);
      this.askForList();
    });
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_data, this.roleCame, this);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.updateAttr, this);
  }

  override reqDataBeforeEnter(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18000, {});
    this.activity.send18025Msg();
    this.skills.send18030Msg();
    this.fete.send18035Msg();
    this.help.send18040Msg();
    // The dungeon's dot needs both; who is in no guild gets no answer to the first.
    if (this.m_curModel.hasGuild) this.dungeon.send18050Msg();
    this.dungeon.send18052Msg();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
    this.skills.clear();
    this.dungeon.clear();
    this.next = undefined;
  }

  /** The guild may have been founded, joined or left with an answer that a lost connection took along. */
  private roleCame(): void {
    const { hasGuild } = this.m_curModel;
    this.m_curModel.setGuildRed();
    const isBehind = ViewMgr.getInstance().viewIsVisible(hasGuild ? ViewConst.guildUi : ViewConst.guildMainUi);
    if (isBehind && !EntityMgr.getInstance().getIsFighting()) MainCtrl.getInstance().selectMainFunc(funcGroup.guild);
  }

  private updateAttr(field: RoleField, value: RoleValue, before: RoleValue | undefined): void {
    if (field === 'contribution' && Number(value) > Number(before ?? 0)) this.skills.forgetSeen();
    if (field !== 'guild_id') return;
    this.dungeon.clear();
    this.m_curModel.setGuildRed();
    GuildWarCtrl.getInstance().send18101();
    if (!(value as int64).dataNum) return;
    this.reqDataBeforeEnter();
    // Whoever watches a fight finds the camp when he looks for it.
    if (!EntityMgr.getInstance().getIsFighting()) MainCtrl.getInstance().selectMainFunc(funcGroup.guild);
  }

  // ---- Windows

  private get isOpen(): boolean {
    return RoleCtrl.getInstance().level >= EFunOpenLevel.guild;
  }

  /** The camp, or all guilds for who is in none. */
  openGuildMainFunc(): void {
    const { next } = this;
    this.next = undefined;
    if (!this.isOpen) return;
    if (this.m_curModel.hasGuild) ViewMgr.getInstance().showView(ViewConst.guildMainUi, SCENE, next);
    else this.openGuildList();
  }

  private openGuildList(): void {
    ViewMgr.getInstance().showView(ViewConst.guildUi, SCENE);
  }

  exeAfterGuildMain(viewId: string): void {
    ViewMgr.getInstance().closeExceptPointView({ [viewId]: true });
    MainCtrl.getInstance().confirmSelectMainFunc(funcGroup.guild);
  }

  private openOverCamp(open: () => void): void {
    if (!this.isOpen) {
      ViewMgr.getInstance().showTips(`${EFunOpenLevel.guild}级解锁`);
      return;
    }
    this.next = open;
    MainCtrl.getInstance().selectMainFunc(funcGroup.guild);
  }

  /** Where the player is; who has no guild is led to the list. */
  private openHere(open: () => void): void {
    if (this.isOpen && this.m_curModel.hasGuild) open();
    else this.openOverCamp(open);
  }

  openGuildFeteUi(): void {
    this.openOverCamp(() => this.showGuildFeteUi());
  }

  /** Over whatever is open. */
  showGuildFeteUi(): void {
    ViewMgr.getInstance().showView(ViewConst.guildFeteUi, FETE);
  }

  openGuildHelpUi(tab = 0): void {
    this.openOverCamp(() => {
      this.help.guild_help_index = tab;
      ViewMgr.getInstance().showView(ViewConst.guildHelpUi, SHEETS);
    });
  }

  openGuildDungeonUi(): void {
    this.openOverCamp(() => ViewMgr.getInstance().showView(ViewConst.guildDungeonUi, DUNGEON));
  }

  openGuildActiveUi(): void {
    this.openHere(() => ViewMgr.getInstance().showView(ViewConst.guildActiveUi, SHEETS));
  }

  openGuildSkillUi(): void {
    this.openHere(() => ViewMgr.getInstance().showView(ViewConst.guildSkillUi, SHEETS));
  }

  /** Members and posts. */
  openGuildInfoUi(): void {
    this.openForMembers(ViewConst.guildInfoUi);
  }

  /** A window that needs nothing but a guild. The player may have been sent away while he looked at the one before it. */
  openForMembers(viewId: string): void {
    this.openHere(() => ViewMgr.getInstance().showView(viewId));
  }

  openGuildManagerSettingUi(member: GuildMemberEntry): void {
    this.openHere(() => this.openWith(ViewConst.guildManagerSettingUi, GuildConst.INITIATE_MANAGER, member));
  }

  // ---- Members and posts

  private askForMembers(): void {
    this.send18000Msg();
    this.send18001Msg();
  }

  /** What stands in an open list may be over. */
  private askForList(): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.guildUi)) this.send18006Msg();
  }

  send18000Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18000, {});
  }

  send18001Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18001, {});
  }

  /** Founds a guild. */
  send18003Msg(guild: Payload<SendSchemas[18003]>): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18003, guild);
  }

  /** Applies to a guild. */
  send18004Msg(id: int64): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18004, { id });
  }

  /** Leaves the guild; its leader takes it with him. */
  askToLeave(): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: '确定要和军团内的伙伴们分道扬镳？',
      backFun: () => NetMgr.getInstance().sendOnce(NProtoNum.S18005, {}),
    });
  }

  send18006Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18006, {});
  }

  /** Gives a member a post. */
  send18008Msg(role_id: int64, post: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18008, { role_id, post });
  }

  /** Sends a member away. */
  send18009Msg(role_id: int64): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18009, { role_id });
  }

  /** Hands the leadership over. */
  send18021Msg(role_id: int64): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18021, { role_id });
  }

  // ---- Administration

  send18012Msg(content: string): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18012, { content });
  }

  send18013Msg(type: number, lev: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18013, { type, lev });
  }

  send18014Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18014, {});
  }

  /** Accepts somebody, or doesn't. */
  send18015Msg(role_id: int64, accepts: boolean): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18015, { role_id, type: accepts ? 1 : 0 }, role_id);
  }

  send18019Msg(name: string): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18019, { name });
  }

  /** Tells everybody that the guild looks for members. Tells whether the request went out. */
  send18020Msg(): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S18020, {});
  }
}
