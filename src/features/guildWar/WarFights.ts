import { FightCtrl } from '../../battle/FightCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { EFightState, GuildWarConst, type WarFight } from './GuildWarConst';
import type { GuildWarCtrl } from './GuildWarCtrl';
import type { WarFighter } from './guildWarMessages';

/** The fights on a road: the one that goes on, those that wait, and those that can be watched again. */
export class WarFights {
  line = 0;
  /** The tab of the window: whoever has watched a fight finds the list in which it stood. */
  tab = 0;
  fightInfoData: Received<18104> | undefined;

  constructor(private readonly war: GuildWarCtrl) {}

  clear(): void {
    this.line = this.tab = 0;
    this.fightInfoData = undefined;
  }

  openFightInfoSysUi(line: number): void {
    if (this.line !== line) this.fightInfoData = undefined;
    this.line = line;
    this.tab = 0;
    this.show();
  }

  private show(): void {
    ViewMgr.getInstance().showView(ViewConst.guildWarFightInfoSysUi, ['guildWar.json'], () => this.send18104());
  }

  openLookRoleFightUi(fight: WarFight): void {
    this.war.openWith(ViewConst.guildWarLookRoleFightUi, GuildWarConst.SET_GUILD_WAR_ROLE_FIGHT_UI_DATA, fight);
  }

  /** A fight has been watched: the player finds the war where he left it. */
  lookFightEndHandler(): void {
    this.war.openFightSceneUi(() => this.line && this.show());
  }

  send18104(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18104, { line_id: this.line });
  }

  /** Watches a fight. */
  send18118(id: int64): void {
    if (FightCtrl.getInstance().isReadyOrSaysSo()) NetMgr.getInstance().sendOnce(NProtoNum.S18118, { id });
  }

  /** An answer about another road comes too late. */
  scmd18104Handler(info: Received<18104>): void {
    if (info.line_id !== this.line) return;
    this.fightInfoData = info;
    this.war.sendEvent(GuildWarConst.SET_FIGHT_INFO_SYS_DATA);
  }

  /** The player's guild and its rival. Who waits may have nobody to fight. */
  sidesOf({ role_list }: WarFight): { own: WarFighter | undefined; rival: WarFighter | undefined } {
    const own = role_list.find((one) => this.war.isOwnGuild(one));
    return { own, rival: role_list.find((one) => one !== own) };
  }

  get running(): WarFight | undefined {
    const fight = this.fightInfoData?.fight_list.at(-1);
    return fight && { type: EFightState.running, ...fight };
  }

  get waiting(): WarFight[] {
    return (this.fightInfoData?.wait_list ?? []).map((fight) => ({ type: EFightState.waiting, ...fight }));
  }

  get fought(): WarFight[] {
    return (this.fightInfoData?.his_list ?? []).map(({ record_id, role_list }) => ({
      type: EFightState.fought,
      record_id,
      role_list,
    }));
  }
}
