import { ModelBase } from '../../core/ModelBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ResMgr } from '../../core/resources/ResMgr';
import type { Received } from '../../net/received';
import type { Payload } from '../../net/schema';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { GuildWarConst } from '../guildWar/GuildWarConst';
import { GuildConst, GuildRed } from './GuildConst';
import type { listedGuildSchema, memberSchema } from './guildMessages';
import { isOfficer } from './guildRules';
import { guildData } from './guildTables';

export type GuildMemberEntry = Payload<typeof memberSchema>;
export type GuildListEntry = Payload<typeof listedGuildSchema>;

enum EMemberNews {
  changed = 1,
  left = 2,
}

/** The player's guild and its members, and what waits for him in its camp. */
export class GuildModel extends ModelBase {
  guildInfo: Received<18000> | undefined;
  private members: readonly GuildMemberEntry[] | undefined;
  private readonly waiting = new Set<GuildRed>();
  /** Somebody wants to join. */
  private isApplied = false;

  clear(): void {
    this.guildInfo = this.members = undefined;
    this.isApplied = false;
    this.waiting.clear();
  }

  get hasGuild(): boolean {
    return Boolean(RoleCtrl.getInstance().getRoleInfo()?.guild_id?.dataNum);
  }

  // ---- Tables

  /** A number of the table `cfg`, by its row. */
  cfg(row: number): number {
    return Number(this.cfgText(row));
  }

  cfgText(row: number): string {
    return String(ResMgr.getInstance().getTable(guildData)?.cfg[row]?.val ?? '');
  }

  /** What the guild needs for its next level. */
  get expToNext(): number {
    return ResMgr.getInstance().getTable(guildData)?.['4'][this.guildInfo?.lev ?? 0]?.exp ?? 0;
  }

  // ---- The guild

  /** Keeps what has changed of the guild. */
  update(change: Partial<Received<18000>>): void {
    if (this.guildInfo) Object.assign(this.guildInfo, change);
    this.sendEvent(GuildConst.SCMD_18000);
  }

  scmd18000Handler(guild: Received<18000>): void {
    this.guildInfo = guild;
    this.showApplied();
    this.sendEvent(GuildConst.SCMD_18000);
  }

  scmd18001Handler(members: readonly GuildMemberEntry[]): void {
    this.members = members;
    this.sendEvent(GuildConst.SCMD_18001, members);
  }

  /** News of some members: they come, change or leave. */
  scmd18010Handler({ flag, members: news }: Received<18010>): void {
    if (!this.members) return;
    const members = [...this.members];
    for (const member of news) {
      const at = members.findIndex(({ role_id }) => role_id.isEqual(member.role_id));
      if (flag === EMemberNews.changed) members.splice(at < 0 ? members.length : at, 1, member);
      else if (flag === EMemberNews.left && at >= 0) members.splice(at, 1);
    }
    this.scmd18001Handler(members);
  }

  scmd18014Handler(applications: Received<18014>): void {
    this.isApplied = applications.list.length > 0;
    this.showApplied();
    this.sendEvent(GuildConst.SCMD_18014, applications);
  }

  /** Only officers see who waits; the player's post may have changed since the news came. */
  private showApplied(): void {
    if (this.guildInfo) this.setWaiting(GuildRed.hall, this.isApplied && isOfficer(this.guildInfo.post));
  }

  // ---- Red dots

  setWaiting(house: GuildRed, waits: boolean): void {
    if (waits) this.waiting.add(house);
    else this.waiting.delete(house);
    this.setGuildRed();
  }

  /** Nothing waits for who is in no guild, and no war calls him to its camp. */
  setGuildRed(): void {
    const { hasGuild, waiting } = this;
    const dots = RedCtrl.getInstance();
    for (const house of Object.values(GuildRed)) dots.setRed(house, hasGuild && waiting.has(house));
    dots.link(GuildWarConst.GUILD_WAR_RED_MAIN, MainConst.FUNC_RED_ + funcGroup.guild, hasGuild);
  }
}
