import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { GuildConst, GuildRed } from './GuildConst';
import type { GuildCtrl } from './GuildCtrl';
import { idsIn, rewardsIn } from './guildRules';
import { GUILD_CFG } from './guildTables';

type GuildHelpInfo = Received<18040>;
export type GuildHelpAskEntry = GuildHelpInfo['list'][number];
export type GuildMyHelpEntry = GuildHelpInfo['my_list'][number];

/** Members ask each other for fragments: each has two requests a day, and a box once both are full. */
export class GuildHelp {
  private scmd18040Data: GuildHelpInfo | undefined;
  /** The page that the window shows: the player's own requests, or those of others. */
  guild_help_index = 0;

  constructor(private readonly guild: GuildCtrl) {}

  get state(): Readonly<GuildHelpInfo> | undefined {
    return this.scmd18040Data;
  }

  // ---- Rules

  get places(): number {
    return this.guild.getCurlModel().cfg(GUILD_CFG.helpPlaces);
  }

  /** What can be asked for. */
  get goods(): number[] {
    return idsIn(this.guild.getCurlModel().cfgText(GUILD_CFG.helpGoods));
  }

  /** What lies in the last box. */
  get finalReward(): { base_id: number; num: number }[] {
    return rewardsIn(this.guild.getCurlModel().cfgText(GUILD_CFG.finalReward));
  }

  getMyHelpData(place: number): GuildMyHelpEntry | undefined {
    return this.scmd18040Data?.my_list.find(({ pos }) => pos === place);
  }

  /** These goods were asked for today. */
  getIsBeHelp(baseId: number): boolean {
    return this.scmd18040Data?.my_list.some(({ base_id }) => base_id === baseId) ?? false;
  }

  /** How many requests are full, and all of it collected. */
  get completed(): number {
    return this.scmd18040Data?.my_list.filter(({ reward_count, max_count }) => reward_count === max_count).length ?? 0;
  }

  get canOpenBox(): boolean {
    return this.completed === this.places && !this.scmd18040Data?.is_final_reward;
  }

  /** Others wait for help that costs nothing. */
  get canHelp(): boolean {
    const state = this.scmd18040Data;
    return state !== undefined && state.count < state.max_count && state.list.length > 0;
  }

  /** There is something to ask for, to collect or to open. */
  get hasNews(): boolean {
    const own = this.scmd18040Data?.my_list;
    if (!own) return false;
    return own.length < this.places || own.some(({ reward_count, be_count }) => reward_count < be_count) || this.canOpenBox;
  }

  // ---- Messages

  send18040Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18040, {});
  }

  /** Asks for goods in one of the places. */
  send18041Msg(pos: number, base_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18041, { pos, base_id });
  }

  /** Aids a member's request. While the last free aids are under way the next one waits until its price shows. */
  send18042Msg(id: int64, pos: number): void {
    const { count = 0, max_count = 0 } = this.scmd18040Data ?? {};
    const isLastFree = count < max_count && count + NetMgr.getInstance().awaited(NProtoNum.S18042) >= max_count;
    if (!isLastFree) NetMgr.getInstance().sendOnce(NProtoNum.S18042, { id, pos });
  }

  /** Collects what others have given. */
  send18043Msg(pos: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18043, { pos });
  }

  /** Opens the last box. */
  send18044Msg(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18044, {});
  }

  /** Calls everybody for help. */
  send18046(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18046, {});
  }

  /** Why nobody can be called. */
  get callRefusal(): string | undefined {
    const own = this.scmd18040Data?.my_list ?? [];
    const isFull = own.filter(({ be_count, max_count }) => be_count === max_count).length === this.places;
    if (!own.length) return '您还未进行求援';
    return isFull ? '您已完成所有求援' : undefined;
  }

  callForHelp(): void {
    const { callRefusal } = this;
    if (callRefusal) ViewMgr.getInstance().showTips(callRefusal);
    else this.send18046();
  }

  scmd18040Handler(state: GuildHelpInfo): void {
    this.scmd18040Data = state;
    this.guild.getCurlModel().setWaiting(GuildRed.help, this.hasNews || this.canHelp);
    this.guild.sendEvent(GuildConst.SCMD_18040);
  }

  private change(change: (state: GuildHelpInfo) => void): void {
    if (!this.scmd18040Data) return;
    change(this.scmd18040Data);
    this.scmd18040Handler(this.scmd18040Data);
  }

  scmd18041Handler({ pos, base_id }: Received<18041>): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.guildHelpSelect);
    const max_count = this.guild.getCurlModel().cfg(GUILD_CFG.aidsEach);
    this.change(({ my_list }) => my_list.push({ pos, base_id, be_count: 0, max_count, reward_count: 0 }));
  }

  scmd18042Handler({ res, msg, id, pos, be_count }: Received<18042>): void {
    if (res !== 1) {
      GlobalCtrl.getInstance().showErrorMsg(msg);
      this.send18040Msg();
      return;
    }
    this.change((state) => {
      const aided = state.list.find((one) => one.id.isEqual(id) && one.pos === pos);
      if (aided) aided.be_count = be_count;
      state.list = state.list.filter((one) => one !== aided || be_count < one.max_count);
      if (state.count < state.max_count) state.count++;
      else if (state.vip_count < state.max_vip_count) state.vip_count++;
    });
  }

  scmd18043Handler({ msg, pos }: Received<18043>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    this.change(() => {
      const own = this.getMyHelpData(pos);
      if (own) own.reward_count = own.be_count;
    });
  }

  scmd18044Handler({ msg }: Received<18044>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    this.change((state) => (state.is_final_reward = 1));
  }

  /** Somebody asks for help: whoever looks at the requests finds his among them. */
  scmd18045Handler(): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.guildHelpUi)) this.send18040Msg();
    const state = this.scmd18040Data;
    if (state && state.count < state.max_count) this.guild.getCurlModel().setWaiting(GuildRed.help, true);
  }
}
