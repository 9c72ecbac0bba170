import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { GuildWarConst, type WarTeam } from './GuildWarConst';
import type { GuildWarCtrl } from './GuildWarCtrl';

/** The teams of the player's guild on the three roads. */
export class WarLines {
  private teams: readonly WarTeam[] | undefined;

  constructor(private readonly war: GuildWarCtrl) {}

  clear(): void {
    this.teams = undefined;
  }

  on(road: number): WarTeam[] {
    return (this.teams ?? []).filter(({ line_id }) => line_id === road);
  }

  isOwn({ role_id, zone_id }: WarTeam): boolean {
    const role = RoleCtrl.getInstance().getRoleInfo();
    return role?.rid?.isEqual(role_id) === true && role.zone_id === zone_id;
  }

  /** Nothing is known before the first answer: then nobody is called to place a team. */
  get lacksOwn(): boolean {
    return this.teams !== undefined && !this.teams.some((team) => this.isOwn(team));
  }

  openRoleCircuitUi(): void {
    ViewMgr.getInstance().showView(ViewConst.guildWarRoleCircuitUi, ['guildWar.json'], () => this.send18103());
  }

  openLookRoleInfoUi(team: WarTeam): void {
    this.war.openWith(ViewConst.guildWarLookRoleInfoUi, GuildWarConst.SET_GUILD_WAR_LOOK_ROLE_INFO_DATA, team);
  }

  send18103(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18103, {});
  }

  /** Asks for another road for a team. */
  send18112({ role_id, type, line_id }: WarTeam, road: number): void {
    if (road === line_id) return;
    NetMgr.getInstance().sendOnce(NProtoNum.S18112, { role_id, type, old_line_id: line_id, new_line_id: road });
  }

  scmd18103Handler({ line_list }: Received<18103>): void {
    this.teams = line_list.flatMap(({ line_id, field_list }) =>
      field_list.map((team, i) => ({ ...team, line_id, index: i + 1 })),
    );
    this.war.sendEvent(GuildWarConst.SET_ROLE_CIRCUIT_UI_DATA);
    this.war.updateRed();
  }
}
