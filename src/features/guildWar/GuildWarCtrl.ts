import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { EActivityId } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { GuildConst } from '../guild/GuildConst';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { EGuildWarType, EWorship, GuildWarConst } from './GuildWarConst';
import { GuildWarModel } from './GuildWarModel';
import { PeakWar } from './PeakWar';
import { WarFights } from './WarFights';
import { WarLines } from './WarLines';
import { WarTeams } from './WarTeams';

const { biandui, xingjun, zhandou, jiesu } = EGuildWarType;

export const FIELD = {
  middle: 'guildWar/jt_bg_jtz.jpg',
  above: 'guildWar/jt_bg_jtz_shang.jpg',
  below: 'guildWar/jt_bg_jtz_xia.jpg',
};
const SCENE = ['guildWar.json', 'guildWar2.json', ...Object.values(FIELD)];
const NO_WAR: Received<18101> = { status: 0, start_time: 0, end_time: 0, is_cls: 0, stage: 0, is_join: 0 };

/** The guild war: two guilds meet on three roads. The server decides it all and tells how far it is. */
export class GuildWarCtrl extends CtrlBase {
  protected override m_curModel = new GuildWarModel();
  readonly lines = new WarLines(this);
  readonly teams = new WarTeams(this);
  readonly fights = new WarFights(this);
  readonly peak = new PeakWar(this);

  private phase = NO_WAR;
  /** The two guilds; the player's alone has nobody to fight. */
  guilds: Received<18102>['list'] = [];
  /** How many teams of the player's guild stand on the roads before the battle, and how both sides stand in it. */
  counts: Received<18107>['line_list'] = [];
  fronts: Received<18105>['list'] = [];
  private boxes: Received<18115> | undefined;

  override registerNetListener(): void {
    const { lines, teams, fights, peak } = this;
    this.onMessage(18101, this.scmd18101Handler);
    this.onMessage(18102, this.scmd18102Handler);
    this.onMessage(18103, (reply) => lines.scmd18103Handler(reply));
    this.onMessage(18104, (reply) => fights.scmd18104Handler(reply));
    this.onMessage(18105, ({ list }) => {
      this.fronts = list;
      this.sendEvent(GuildWarConst.SET_GUILD_WAR_SCENE_DATA);
    });
    this.onShown(18106, (reply) => peak.scmd18106Handler(reply));
    this.onMessage(18107, ({ line_list }) => {
      this.counts = line_list;
      this.sendEvent(GuildWarConst.SET_GUILD_WAR_SCENE_DATA);
    });
    this.onMessage(18110, (reply) => teams.scmd18110Handler(reply));
    this.onReply(18111, () => teams.scmd18111Handler());
    this.onReply(18112, () => {
      lines.send18103();
      this.send18107();
    });
    this.onMessage(18115, this.scmd18115Handler);
    this.onReply(18116, this.scmd18116Handler);
    // The fight itself comes as every other, and may be the whole answer.
    this.onReply(18118);
    this.onMessage(14002, () => NetMgr.getInstance().forgetRequest(NProtoNum.S18118));
    this.onReply(18119, () => peak.send18120());
    this.onMessage(18120, (reply) => peak.scmd18120Handler(reply));
    this.onReply(18121, () => GlobalCtrl.getInstance().showErrorMsg('修改军团战宣言成功'));
    HeroCtrl.getInstance().addEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.updateRed, this);
  }

  override reqDataBeforeEnter(): void {
    this.send18101();
    this.lines.send18103();
    this.peak.send18120();
    this.send18115();
  }

  override finishAutoConnect(): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.guildWarSceneUi)) this.askForScene();
    this.reqDataBeforeEnter();
  }

  override clearCtrlState(): void {
    this.phase = NO_WAR;
    this.guilds = [];
    this.counts = [];
    this.fronts = [];
    this.boxes = undefined;
    for (const part of [this.lines, this.teams, this.fights, this.peak]) part.clear();
  }

  // ---- How far the war is

  get guideWarStats(): EGuildWarType {
    return this.phase.status;
  }

  /** When the phase has begun, in server seconds. */
  get starTime(): number {
    return this.phase.start_time;
  }

  get isJoin(): boolean {
    return this.phase.is_join === 1;
  }

  /** Guilds of all servers meet. */
  get isCls(): boolean {
    return this.phase.is_cls === 1;
  }

  /** The round of the peak war, 0 for every other war. */
  get jiQiang(): number {
    return this.phase.stage;
  }

  /** Nobody came to meet the guild: it goes on without a fight. */
  get isLunKong(): boolean {
    return this.isJoin && this.guilds.length === 1;
  }

  private scmd18101Handler(phase: Received<18101>): void {
    const isNew = phase.status !== this.phase.status || phase.is_join !== this.phase.is_join;
    this.phase = phase;
    this.showIcon();
    if (this.isJoin && phase.status === biandui) this.lines.send18103();
    // Those that nobody has opened are gone at midnight, also before the player's eyes.
    const areBoxesSeen = ViewMgr.getInstance().viewIsVisible(ViewConst.guildWarRewardBoxUi);
    if (areBoxesSeen || (this.isJoin && phase.status === jiesu)) this.send18115();
    if (this.isJoin && phase.status >= zhandou) this.send18105();
    this.sendEvent(GuildWarConst.CHANGE_GUILD_WAR_STATUS);
    this.updateRed();
    if (!isNew || !ViewMgr.getInstance().viewIsVisible(ViewConst.guildWarSceneUi)) return;
    this.send18102();
    if (phase.status < zhandou) this.send18107();
    this.askForTeams();
  }

  private showIcon(): void {
    const city = CityCtrl.getInstance();
    const { status, end_time } = this.phase;
    const icon = EActivityId.guideWar;
    if (!this.isJoin || status < biandui) {
      city.delAcivityBtn(icon);
      return;
    }
    city.addAcivityBtn(icon);
    if (status === biandui) city.setAcivityBtnTime(icon, end_time, 'guildWarbdjd');
    else if (status === xingjun) city.setAcivityBtnTime(icon, end_time, 'guildWarxjjd');
    else if (status === zhandou) city.setActivyBtnDesc(icon, '战斗中', 'guildWarzdz');
    else city.setActivyBtnDesc(icon, '战斗结束', 'guildWarzdjs');
  }

  send18101(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18101, {});
  }

  // ---- The battlefield

  /** `next` opens what lies over it. */
  openFightSceneUi(next?: () => void): void {
    ViewMgr.getInstance().showView(ViewConst.guildWarSceneUi, SCENE, () => {
      this.askForScene();
      this.send18101();
      next?.();
    });
  }

  private askForScene(): void {
    this.send18102();
    if (this.guideWarStats < zhandou) this.send18107();
    else this.send18105();
    this.askForTeams();
  }

  /** In the march the leader moves them. While they are placed every phase that is told asks for them. */
  private askForTeams(): void {
    if (this.isJoin && this.guideWarStats > biandui) this.lines.send18103();
  }

  send18102(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18102, {});
  }

  send18105(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18105, {});
  }

  send18107(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18107, {});
  }

  private scmd18102Handler({ list }: Received<18102>): void {
    this.guilds = list;
    this.sendEvent(GuildWarConst.SET_ENEMY_GUILD_INFO);
    const own = list.find((guild) => this.isOwnGuild(guild));
    this.sendEvent(GuildWarConst.SET_GUILD_WAR_BOARD_DATA, own?.board ?? '');
  }

  isOwnGuild({ guild_id }: Pick<Received<18102>['list'][number], 'guild_id'>): boolean {
    return RoleCtrl.getInstance().getRoleInfo()?.guild_id?.isEqual(guild_id) ?? false;
  }

  /** The player leads his guild. */
  get isLeader(): boolean {
    return RoleCtrl.getInstance().getRoleInfo()?.guild_job === GuildConst.Positions.Leader;
  }

  // ---- What the leader calls to the rivals

  /** The window is filled once the guilds have come. */
  openGuildWarNoticeUi(): void {
    ViewMgr.getInstance().showView(ViewConst.guildWarNoticeUi, [], () => this.send18102());
  }

  send18121(board: string): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18121, { board });
  }

  // ---- Boxes

  openRewardBoxUi(): void {
    ViewMgr.getInstance().showView(ViewConst.guildWarRewardBoxUi, ['guildWar2.json'], () => this.send18115());
  }

  send18115(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18115, {});
  }

  /** Opens a box. */
  send18116(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18116, { id });
  }

  private scmd18115Handler(boxes: Received<18115>): void {
    this.boxes = boxes;
    this.sendEvent(GuildWarConst.SET_REWARD_BOX_UI_DATA, boxes);
    this.updateRed();
  }

  private scmd18116Handler({ id, item_id, item_num, role_id, role_name }: Received<18116>): void {
    if (!this.boxes) return;
    const opened = { id, item_id, item_num, role_id, role_name };
    const list = this.boxes.list.map((box) => (box.id === id ? opened : box));
    this.scmd18115Handler({ ...this.boxes, is_reward: 0, list });
  }

  // ---- Red dots

  updateRed(): void {
    const callsForTeam = this.isJoin && this.guideWarStats === biandui && this.lines.lacksOwn && this.teams.hasHeroes;
    // At midnight closed boxes are gone.
    const holdsBox = this.isJoin && this.guideWarStats === jiesu && this.boxes?.is_reward === 1;
    const dots = RedCtrl.getInstance();
    dots.setRed(GuildWarConst.GUILD_WAR_RED_BIAN_DUI, callsForTeam);
    dots.setRed(GuildWarConst.GUILD_WAR_RED_REWARD_BOX, holdsBox);
    dots.setRed(GuildWarConst.GUILD_WAR_RED_MO_BAI, this.peak.worship === EWorship.waits);
  }
}
