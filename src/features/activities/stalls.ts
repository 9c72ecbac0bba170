import { ViewConst } from '../../core/views/ViewConst';
import { EAchieveType } from '../../player/goals/EAchieveType';
import { achieveGoFunc } from '../../player/goals/goalWays';
import { doors, openDoor } from '../../player/main/doors';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { lines, lit } from '../../player/tips/rules';
import { RankType } from '../rank/RankConst';
import { activityIds, CHARGE_DAYS } from './DesenoActivityConst';

/** A market lane under lanterns: behind everything that has no land of its own. */
const LANE = 'desenoActivity/xh_pic_qthf.jpg';

/** How an activity's page presents itself. */
export interface Stall {
  title: string;
  banner: string;
  /** Stands on the lane where the banner shows nothing of the activity. */
  emblem?: string;
}

/** A race's ranking, and the window that says what its places bring. */
interface Ranked {
  type: RankType;
  awards: string;
}

/** An activity in which something is counted. */
export interface Contest extends Stall {
  /** What the player has done, and what a target asks for. */
  counted(count: number): string;
  asks(times: number): string;
  /** Leads to where it is done. */
  go(): void;
  rank?: Ranked;
  rules?: string;
}

const pay = () => RechargeCtrl.getInstance().showRechargeView();
const goFor = (kind: EAchieveType) => () => achieveGoFunc(kind);
/** The door to the tomb. */
const TOMB = 48;

const EXPEDITION_RULES = lines(
  '赤壁排行榜活动根据火烧赤壁通关积分进行排名，积分越高排名越高',
  '积分相同时，根据达成分数的时间先后进行排序，达成的越早，排名越高',
  '通关不同难度的火烧赤壁可获得的积分不同，其中普通：1分/关，困难：2分/关，地狱：3分/关',
  '赤壁次数任务以每通关一关任务次数+1进行计算',
);

const TOMB_RULES = lines(
  '活动期间，以皇陵的通关层数最大值计算皇陵排行榜的排名。',
  '击败该层首领并进入下一层，计算为通关1层。',
  '当有多名玩家层数相同时，以探索度进行排名。',
  '当通关层数与探索度均相同时，根据达成的时间进行排名，达成的越早，排名越高',
);

const PAYMENT_RULES = [
  '1、每日第1次单笔充值6元以上累计1天，次日0点后充值计新的1天',
  '2、中途中断充值，后续充值继续根据已充值天数往后累计',
  '3、所有奖励领完后，次日0点刷新列表',
].join('\n');

export const CONTESTS: Readonly<Record<number, Contest>> = {
  [activityIds.activity_id3]: {
    title: '税金征收',
    banner: LANE,
    emblem: 'xh_levy',
    counted: (count) => `征收次数：${count}`,
    asks: (times) => `税金征收${times}次`,
    go: goFor(EAchieveType.taxesLevy),
    rank: { type: RankType.taxes, awards: ViewConst.taxesActivityRankAwardUi },
  },
  [activityIds.activity_id1301]: {
    title: '兵贵神速',
    banner: 'desenoActivity/xh_bg_szkr.png',
    counted: (count) => `速战次数：${count}`,
    asks: (times) => `快速作战${times}次`,
    go: goFor(EAchieveType.quicklyFight),
    rank: { type: RankType.quick, awards: ViewConst.quickActivityRankAwardUi },
  },
  [activityIds.activity_id1401]: {
    title: '游历天下',
    banner: 'desenoActivity/xh_bg_yltx.png',
    counted: (count) => `游历次数：${count}`,
    asks: (times) => `游历接取${times}次`,
    go: goFor(EAchieveType.traveList2),
    rank: { type: RankType.travel, awards: ViewConst.travelActivityRankAwardUi },
  },
  [activityIds.activity_id1501]: {
    title: '赤壁之战',
    banner: 'desenoActivity/xh_bg_cbzz.png',
    counted: (count) => `胜利次数：${count}`,
    asks: (times) => `火烧赤壁胜利${times}次`,
    go: goFor(EAchieveType.fireAccess),
    rank: { type: RankType.expedition, awards: ViewConst.fireActivityRankAwardUi },
    rules: EXPEDITION_RULES,
  },
  [activityIds.activity_id2401]: {
    title: '皇陵探宝',
    banner: 'desenoActivity/dh_bg_gjtx.png',
    counted: (count) => `通关层数：${count}`,
    asks: (times) => `大汉皇陵累计通关${times}层`,
    go: () => openDoor(doors.ways[TOMB]),
    rank: { type: RankType.maoxian, awards: ViewConst.maoXianActivityRankAwardUi },
    rules: TOMB_RULES,
  },
  [activityIds.activity_id6]: {
    title: '累计充值',
    banner: LANE,
    emblem: 'xh_payment',
    counted: (count) => `已充值：${count}元`,
    asks: (yuan) => `累计充值${lit(yuan)}元可领取`,
    go: pay,
  },
  [CHARGE_DAYS]: {
    title: '累充天数',
    banner: LANE,
    emblem: 'xh_days',
    counted: (count) => `已充值：${count}天`,
    asks: (days) => `累计充值${lit(days)}天可领`,
    go: pay,
    rules: PAYMENT_RULES,
  },
};

export const LEVEL_GIFTS: Stall = { title: '冲级好礼', banner: LANE, emblem: 'xh_level' };
export const PACKS: Stall = { title: '礼包抢购', banner: LANE, emblem: 'xh_packs' };

/** A market's banner, and the picture of its token; those without one of their own have none. */
export const MARKETS: Readonly<Record<number, { banner: string; token: string }>> = {
  [activityIds.activity_id7]: { banner: LANE, token: 'tubiao_22' },
  [activityIds.activity_id103]: { banner: 'swingGift/xh_pic_mnlm.jpg', token: 'tubiao_27' },
  [activityIds.activity_id104]: { banner: 'swingGift/xh_pic_mnlm.jpg', token: 'tubiao_31' },
};

/** All that the window shows, loaded with it. */
export const BANNERS: readonly string[] = [
  ...new Set([...Object.values(CONTESTS), ...Object.values(MARKETS)].map(({ banner }) => banner)),
];
