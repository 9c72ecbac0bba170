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

export const PlatformConst = {
  EPlatformId,
  EVrNewStep,
  ESubmitType,
  // What the client and the app shell tell each other.
  LOGIN_TYPE: 'login',
  PAY_TYPE: 'pay',
  LOGOUT_TYPE: 'logout',
  SWITCH_TYPE: 'switchAccount',
  OUT_SWITCH_TYPE: 'outSwitch',
  CREATE_TYPE: 'createRole',
  QUIT_TYPE: 'quit',
  SUBMIT_TYPE: 'submitRoleInfo',
  GAME_QUIT_TYPE: 'gameQuit',
  ACTIVE_DEVICE_TYPE: 'activeDevice',
  DEVICE_INFO_TYPE: 'deviceInfo',
  UPDATE_PACKAGE_TYPE: 'updateZip',
  HOME_BACK_TYPE: 'homeBack',
  HAIR_SIZE_TYPE: 'hairSize',
  SWITCH_CLIENT_TYPE: 'switchClient',
  CLEAR_DIR_TYPE: 'clearDir',
  OTHER_INFO_TYPE: 'otherInfo',
  SEND_GUID_TYPE: 'sendGuid',
  // How reports name the game and its platforms.
  VR_GAME_NAME: 'tpq7',
  GL_DEFAULT_PF: 'release',
  VR_DEFAULT_PF: 'rixtest',
  VR_TEST_DEFAULT_PF: 'release',
  VR_TEST_CHANNEL_ID: '73_0',
} as const;

/** What the platform knows of the account after its login. Lives in memory only. */
export interface LoginMsgData {
  isSuccess: boolean;
  uid: string;
  token: string;
  channelId: string;
  timestamp: number;
  sign: string;
  sdkUid?: string;
}

/** The device as the app shell describes it. */
export interface DeviceInfo {
  channelId: string;
  deviceNum: string;
  deviceType: string;
  deviceOS: string;
  telephoneNet: string;
  connectWay: string;
  stageSize: string;
  ipAddress: string;
  packageName: string;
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

/** Who pays, and where. What the role itself tells is missing until the player is in the game. */
export interface PayRoleInfo {
  serverId: string;
  serverName: string;
  roleId: string;
  /** The pay host of the server. */
  payUrl: string;
  roleName?: string;
  roleLv?: number;
  roleVip?: string;
}
