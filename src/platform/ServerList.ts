import { CommonUtils } from '../core/utils/CommonUtils';
import { isRecord } from '../core/utils/parseObject';
import { EServerType } from './LoginConst';

/** Where an account has a role on a server. */
export interface ServerRoleEntry {
  lv: number;
  login_time: number;
}

export interface ServerData {
  platform: string;
  zone_id: number;
  zone_name: string;
  /** Of the server's notices. */
  host: string;
  ip: string;
  port2: string;
  open_time?: number;
  is_maintain?: string;
  recomed?: number;
  isnew?: number;
  roles?: Record<string, ServerRoleEntry> | readonly unknown[];
}

export interface ServerListMessage {
  is_white?: unknown;
  default_zone?: Pick<ServerData, 'host'>;
  server_list?: ServerData[];
}

export interface ServerGroupTab {
  name: string;
  index: number;
  isSelect: boolean;
}

export interface ServerListItem {
  serverType: EServerType;
  index: number;
  isMaintain: boolean;
  isNew: boolean;
  isRecomed?: boolean;
  serverName: string;
  preServerName: string;
  roleLv?: number;
}

export interface GroupRules {
  /** Servers a group. */
  bigItemCount: number;
  /** Groups that share a name. */
  bigNameCount: number;
  names: readonly string[];
}

const RECOMMENDED_TAB = 0;
const ROLES_TAB = 1;
/** The groups' tabs follow the two fixed ones. */
const FIRST_GROUP_TAB = 2;

const rolesOf = ({ roles }: ServerData): ServerRoleEntry[] | undefined =>
  roles && !Array.isArray(roles) ? Object.values(roles as Record<string, ServerRoleEntry>).filter(isRecord) : undefined;

const NAME = /^[0-9a-z.-]+$/i;
const LAST_PORT = 65_535;

/** Addresses come from outside and become part of URLs. */
export const hasAddress = ({ ip, port2, platform, zone_id }: ServerData): boolean =>
  [ip, platform].every((text) => typeof text === 'string' && NAME.test(text)) &&
  /^\d+$/.test(String(zone_id)) &&
  /^\d+$/.test(port2) &&
  Number(port2) > 0 &&
  Number(port2) <= LAST_PORT;

/** The game servers of one reply: recommended ones, those where the account has a role, and all of them in groups. */
export class ServerList {
  readonly all: readonly ServerData[];
  readonly withRole: readonly ServerData[];
  readonly recommended: readonly ServerData[];
  readonly isWhiteAccount: boolean;
  readonly noticeHost: string;

  constructor(
    { server_list = [], is_white, default_zone }: ServerListMessage,
    private readonly rules: GroupRules,
  ) {
    this.all = server_list.filter(isRecord);
    this.withRole = this.all.filter(rolesOf);
    this.recommended = this.all.filter(({ recomed }) => recomed === 1);
    this.isWhiteAccount = Boolean(is_white);
    this.noticeHost = default_zone?.host ?? '';
  }

  get isNewPlayer(): boolean {
    return this.withRole.length === 0;
  }

  private get groupCount(): number {
    return Math.ceil(this.all.length / this.rules.bigItemCount);
  }

  /** The same server in this list: by platform and zone, or by zone alone when the platform has gone. */
  find(server: ServerData): ServerData | undefined {
    const sameZone = this.all.filter(({ zone_id }) => zone_id === server.zone_id);
    return sameZone.find(({ platform }) => platform === server.platform) ?? sameZone[0];
  }

  /** Where the player was last, else a recommended server, else the first. */
  defaultServer(picksAtRandom: (first: ServerData) => boolean): ServerData | undefined {
    let latest = 0;
    let choice: ServerData | undefined;
    for (const server of this.withRole) {
      const visit = Math.max(...rolesOf(server)!.map(({ login_time }) => login_time));
      if (!(visit > latest)) continue;
      latest = visit;
      choice = server;
    }
    if (choice) return choice;
    const { recommended, all } = this;
    if (!recommended.length) return all[0];
    return recommended[picksAtRandom(all[0]) ? CommonUtils.randomArrayIndex(recommended.length) : 0];
  }

  /** The newest group comes first; names count from the oldest. */
  get tabs(): ServerGroupTab[] {
    const { bigNameCount, names } = this.rules;
    const groups = Array.from({ length: this.groupCount }, (_, i) => {
      const group = this.groupCount - 1 - i;
      return names[Math.floor(group / bigNameCount)] ?? names[0] ?? '';
    });
    return ['推荐服务器', '已有角色', ...groups].map((name, index) => ({ name, index, isSelect: false }));
  }

  get defaultTab(): number {
    return this.withRole.length ? ROLES_TAB : this.recommended.length ? RECOMMENDED_TAB : FIRST_GROUP_TAB;
  }

  /** Nothing when there are no servers at all. */
  rowsOf(tab: number): ServerListItem[] | undefined {
    const { all, recommended, withRole } = this;
    if (!all.length) return undefined;
    const row = (server: ServerData, serverType: EServerType, index: number): ServerListItem => ({
      serverType,
      index,
      isMaintain: server.is_maintain !== '0',
      isNew: server.isnew === 1,
      serverName: '',
      preServerName: server.zone_name,
    });
    if (tab === RECOMMENDED_TAB) {
      return recommended.map((server, i) => ({ ...row(server, EServerType.recomed, i), isRecomed: true }));
    }
    if (tab === ROLES_TAB) {
      return withRole.map((server, i) => ({
        ...row(server, EServerType.self, i),
        roleLv: Math.max(0, ...rolesOf(server)!.map(({ lv }) => lv)),
      }));
    }
    const { bigItemCount } = this.rules;
    // Only the newest group, at the front of the list, may be incomplete.
    const front = all.length - bigItemCount * (this.groupCount - 1);
    const group = tab - FIRST_GROUP_TAB;
    const from = group === 0 ? 0 : front + (group - 1) * bigItemCount;
    return all.slice(from, group === 0 ? front : from + bigItemCount).map((server, i) => row(server, EServerType.all, from + i));
  }

  serverAt(type: EServerType, index: number): ServerData | undefined {
    const lists = { [EServerType.recomed]: this.recommended, [EServerType.self]: this.withRole, [EServerType.all]: this.all };
    return lists[type][index];
  }
}
