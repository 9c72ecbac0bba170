import { ResMgr } from '../../core/resources/ResMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { GuildConst, GuildRed } from './GuildConst';
import type { GuildCtrl } from './GuildCtrl';
import { type GuildActiveRow, guildActiveData } from './guildTables';

/** A kind of deed that counts for the player's activity. */
export interface GuildActiveEventEntry extends GuildActiveRow {
  type: number;
  /** How often it has counted today. */
  count: number;
}

/** What a member does for the guild raises his activity level, which strengthens all of his heroes. */
export class GuildActivity {
  constructor(private readonly guild: GuildCtrl) {}

  private get table() {
    return ResMgr.getInstance().getTable(guildActiveData);
  }

  levelRow(level: number) {
    return this.table?.['2'][level];
  }

  /** The rewards of all levels. */
  get awards() {
    return Object.entries(this.table?.['2'] ?? {}).flatMap(([lev, { award }]) => (award ? [{ lev: Number(lev), award }] : []));
  }

  eventsOf({ events }: Received<18025>): GuildActiveEventEntry[] {
    return Object.entries(this.table?.['1'] ?? {}).map(([key, row]) => {
      const type = Number(key);
      return { ...row, type, count: events.find((event) => event.type === type)?.count ?? 0 };
    });
  }

  /** The next level can be claimed. */
  isReached({ lev, exp }: Received<18025>): boolean {
    const needed = this.levelRow(lev)?.exp ?? Infinity;
    return exp >= needed && this.levelRow(lev + 1) !== undefined;
  }

  send18025Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18025, {});
  }

  /** Claims the next level and its reward. */
  send18026Msg(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18026, {});
  }

  scmd18025Handler(activity: Received<18025>): void {
    this.guild.getCurlModel().setWaiting(GuildRed.activity, this.isReached(activity));
    this.guild.sendEvent(GuildConst.SCMD_18025, activity);
  }
}
