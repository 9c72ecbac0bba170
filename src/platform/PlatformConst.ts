/** The builds of the client by their id in the start-up configuration. */
export enum EPlatformId {
  NONE_PF = 'none',
  INSIDE_PF = 'inside',
  OUTSIDE_PF = 'outside',
  SDK_OUT_PF = 'sdkout',
  VANTOR_PF = 'vantor',
  VR_TEST_PF = 'vrtest',
  QUORVEL_MINI_PF = 'quorvelmini',
}

/** Steps of a new player that are reported once. */
export enum EVrNewStep {
  preLoad = 3,
  sdkLogin = 4,
  showServer = 5,
  selectSercer = 6,
  createRole = 7,
  enterGame = 8,
}

export enum ESubmitType {
  selectServer = 1,
  createRole = 2,
  login = 3,
  upgrade = 4,
  exit = 5,
  service = 6,
}

/** What the platform knows of the account after its login. Lives in memory only. */
export interface LoginMsgData {
  evtName: string;
  isSuccess: boolean;
  uid: string;
  token: string;
  channelId: string;
  timestamp: number;
  sign: string;
  sdkUid?: string;
}

/** The player's role as the platform's reports carry it. */
export interface RoleReportInfo {
  serverId: string;
  serverName: string;
  roleId: string;
  roleName: string;
  roleLv: string;
  roleVip: string;
  roleCreateTime: number;
}
