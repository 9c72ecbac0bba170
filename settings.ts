import type { ClientSettings } from './src/platform/services';

/**
 * Where a client built from here finds its outside world. Fill this in, run `npm run build`, and put `dist/` on any web
 * server. An empty address switches off what it is for. Hosts are written with their scheme and without a slash at the
 * end, for example `https://account.example.com`; only addresses of this machine may do without encryption.
 *
 * The keys come from the environment of the build, so that they stand in no repository: GAME_KEY, QV_MINI_GAME_KEY and
 * VR_UPLOAD_KEY.
 */
export const settings: ClientSettings = {
  /**
   * Who logs the player in:
   * `inside` a typed account name, over `ws://`; `outside` the same over `wss://`, which a page on `https://` needs. Both are
   * for the house: the town has a watchtower that takes operators' commands;
   * `quorvelmini` the channel's SDK in the app shell, `sdkout` the same for tests with the server list below,
   * `vantor` the developer's own SDK, `vrtest` its test setup.
   */
  platformEx: 'inside',

  /**
   * The game servers of `inside`, `outside` and `sdkout`, which ask nobody for a list: the newest first, under the numbers
   * by which they know themselves. Their notices stand in `own/config/global/notice.json`; `sdkout` shows none.
   */
  gameServers: [{ zone_id: 1, zone_name: '桃园结义', ip: '127.0.0.1', port2: '9100' }],

  services: {
    /** Lists the game servers of an account. */
    loginUrlGroup: { vantor: '', vrtest: '', quorvelmini: '' },
    /** Counts devices and the first steps of new players; ends in `/index.php`. */
    uploadUrlGroup: { vantor: '', quorvelmini: '' },
    /** Folders with the patches that the app shell downloads; end in `/`. Without one the client never updates itself. */
    patchUrlGroup: { inside: '', outside: '', quorvelmini: '', sdkout: '' },
    /** Turn the login of the channel's SDK into a game account. One of the list is asked at random. */
    checkAutorUrls: { quorvelmini: [], sdkout: [] },
    /** Notices for players who have no server yet: a whole address, ends in `/api.php/local/local/notice/`. */
    VR_DEFAULT_NOTICE_URL: '',
    /** The pay host of a server is "s", its number, "-", its platform, "." and this domain. */
    payDomain: '',
    payScheme: 'http://',
    /** The store's page that asks for a rating. */
    storePageUrl: '',

    /** Mixed into the signatures of requests: 41 letters and digits. */
    GAME_KEY: process.env.GAME_KEY ?? '',
    QV_MINI_GAME_KEY: process.env.QV_MINI_GAME_KEY ?? '',
    /** Mixed into the signatures of reports: 39 printable characters. */
    VR_UPLOAD_KEY: process.env.VR_UPLOAD_KEY ?? '',

    /** Name of the logo's picture. */
    logoName: 'login_logo',
    /** Stand at the foot of the login screen. */
    warningInfos: [
      '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。',
      '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
    ],
    /** What the channels whose number ends in 55 call a visit to the customer service. */
    serviceDataType: 'kf',
    /** The messenger id under which players reach the customer service of channels that name none. */
    serviceMessenger: 'sanguo_kefu',
    /** The channel whose players are told who invited them in place of that id. */
    guidChannel: '',
    /** Typed into the chat, this opens the window for operator commands. The server decides who may give them. */
    operatorWord: 'opengm',
    /**
     * When a game server refuses a login (10000) with one of these in its text, or without any, the player's ticket is no
     * longer good: the client gets a new one from the SDK. Capital letters don't matter.
     */
    ticketWords: ['重新登录', '验证', '账号', '过期', '失效', 'expired'],
  },
};
