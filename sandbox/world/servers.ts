/** What the client reads before anybody has logged in: its start-up configuration, servers and notices. */
import { settings } from '../../settings';
import { VERSION } from '../../src/core/resources/version';
import type { DynamicConfig } from '../../src/platform/platformTables';

export const DYNAMIC_CONFIG: DynamicConfig = {
  resPath: 'resource/',
  platformEx: settings.platformEx,
  bigItemCount: 100,
  bigNameCount: 1,
  serverNameGroup: [
    '天下归心',
    '桃园结义',
    '乱世英雄',
    '逐鹿天下',
    '火烧赤壁',
    '一战成名',
    '君临天下',
    '草船借箭',
    '神兵出鞘',
    '叱咤风云',
    '霸王别姬',
    '木牛流马',
    '羽扇纶巾',
    '三顾茅庐',
  ],
  scale1: 1.5,
  scale5: 1.8,
  guide: 1,
  services: settings.services,
};

/** The client as the app brings it; patches build on it. */
export const INSTALLED = { version: VERSION, tasteVersion: VERSION, baseVersion: VERSION };

const OPEN_ZONE = { platform: 'release', open_time: 0, is_maintain: '0', roles: [] };

const serverList = <Server extends object>(host: string, server_list: Server[]) => ({
  success: true,
  message: { is_white: 0, default_zone: { host }, server_list },
});

/** The list that a client without an account service brings along. */
export const BUILT_IN_LIST = serverList(
  '',
  settings.gameServers.map((server, i) => ({ ...server, host: '', recomed: i ? 0 : 1, isnew: 0, ...OPEN_ZONE })),
);

/** Everybody begins here with almost nothing; on the other server with all that some weeks of play bring. */
export const NEWCOMERS_ZONE = 2;
export const VETERANS_ZONE = 1;
/** Known here by the best of their people alone. */
export const OTHER_ZONES = [3, 4, 5, 6, 7, 8, 9];

/** This world's own servers; whoever answers with them adds their address. */
export const SERVER_LIST = serverList('127.0.0.1', [
  { zone_id: NEWCOMERS_ZONE, zone_name: '赤壁东风', recomed: 1, isnew: 1, ...OPEN_ZONE },
  { zone_id: VETERANS_ZONE, zone_name: '桃园结义', recomed: 0, isnew: 0, ...OPEN_ZONE },
]);

/** Notices by type: 1 of an update, 2 of a new server, 5 after the login. */
export const NOTICES = {
  error: 'success',
  data: [
    {
      type: 1,
      content: [
        "<font color='#ce4848' size='26'>【赤壁东风】版本更新</font>",
        '',
        "<font color='#da720d'>一、新增内容</font>",
        '百位名将齐聚四国，魏蜀吴群任君招揽。',
        '主城焕然一新：将军府、铁匠铺、铜雀台次第开放。',
        '',
        "<font color='#da720d'>二、优化调整</font>",
        '背包新增分类标签，批量出售更省心。',
        '征战时可在主城随意走动，战斗自会继续。',
        '',
        '愿主公麾下兵强马壮，早定天下！',
      ].join('\n'),
    },
    {
      type: 2,
      content: "<font color='#ce4848'>新服“赤壁东风”</font>火热开启！\n创建角色即可领取元宝与四星武将，与各路英雄同日起兵。",
    },
    {
      type: 5,
      content: [
        "<font color='#ce4848' size='26'>主公，桃园故人恭候多时！</font>",
        '',
        "<font color='#da720d'>初来乍到，不妨先做三件事</font>",
        '一、到酒肆招募武将，凑齐六人上阵。',
        '二、每天来领七日登录的好礼，貂蝉与大乔都在路上。',
        '三、挂机时弟兄们也在征战，记得打开宝箱收取战利品。',
        '',
        '如遇问题，请在设置中联系我们。',
      ].join('\n'),
    },
  ],
};
