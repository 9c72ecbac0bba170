/** The lucky beast: what its bags hold, what its points buy, and what guilds feed it for. */
import { luckBeastData } from '../../src/features/activities/festivals/draws/drawTables';
import { activityIds } from '../../src/features/activities/DesenoActivityConst';
import { awards, byKey, given, item, money, range } from './awards';
import { DRAW_TOKENS } from './festivalDraws';
import { sample } from './sample';

export const BEAST = { event: 1005006, shop: 1005007 };
const BEAST_POINTS = 56;
const GOLD = 2;

/** Points, a token, and how often of a hundred. */
const BAGS: readonly (readonly [weight: number, points: number, token: number])[] = [
  [35, 100, 1000070],
  [30, 200, DRAW_TOKENS.kits],
  [20, 300, DRAW_TOKENS.famous],
  [15, 400, DRAW_TOKENS.famous],
];

const WARES: readonly (readonly [id: number, num: number, price: number, most: number])[] = [
  [9050040, 1, 3000, 1],
  [9040080, 1, 1000, 1],
  [1000240, 5, 500, 2],
  [1000120, 1, 250, 2],
  [1000150, 1, 125, 5],
  [DRAW_TOKENS.famous, 1, 100, 5],
  [14040050, 20, 1500, 1],
  [1000070, 1, 20, 99],
  [1000100, 1, 10, 25],
  [17, 50, 20, 99],
  [4, 50_000, 20, 99],
];

const CONTRIBUTIONS = [8000, 8000, 10_000, 12_000, 15_000, 18_000, 20_000, 0];
const PLACES = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 30],
] as const;

const RULES = [
  '1.活动期间，主公等级达到50级即可向本军团的瑞兽捐献铜爵、银爵和金爵，获得祥瑞积分',
  '2.每名主公最多捐献200个铜爵和200个银爵，金爵不限',
  '3.瑞兽每提升一级，军团成员均可领取一份等级奖励；活动结束时瑞兽达到1级以上，按个人积分发放排行奖励',
  '4.每日12点和20点瑞兽送出福袋，各开放两小时',
  '5.活动结束后，祥瑞商城额外开启两日；积分不会过期',
].join('\n');

export const tables = [
  sample(luckBeastData, () => ({
    '1': {
      [activityIds.activity_id2201]: {
        activity_id: activityIds.activity_id2201 as number,
        unique_id: BEAST.event,
        name: '祥瑞幸临',
        sliver_upper: 200,
        copper_upper: 200,
        desc: RULES,
      },
    },
    '2': byKey(
      range(0, 7),
      (lev) => lev + 1,
      (lev) => ({
        unique_id: BEAST.event,
        lev,
        contribution: CONTRIBUTIONS[lev],
        award: awards(money('gain', 'gold', lev * 50), ...(lev ? [item('gain', 1000070, lev)] : [])),
      }),
    ),
    '4': byKey(
      BAGS,
      (bag) => BAGS.indexOf(bag) + 1,
      ([weight, points, token]) => ({
        weight,
        award: given([
          [BEAST_POINTS, points],
          [token, 1],
        ]),
      }),
    ),
    '5': byKey(
      PLACES,
      (place) => PLACES.indexOf(place) + 1,
      ([lower, upper]) => {
        const rank = PLACES.findIndex((place) => place[0] === lower);
        return {
          unique_id: BEAST.event,
          lower,
          upper,
          award: given([
            [GOLD, 1000 - rank * 150],
            [DRAW_TOKENS.famous, 8 - rank],
          ]),
        };
      },
    ),
    '6': byKey(
      WARES,
      (ware) => WARES.indexOf(ware) + 1,
      ([id, num, price, limit_num]) => ({
        unique_id: BEAST.shop,
        shop_id: WARES.findIndex((ware) => ware[0] === id) + 1,
        limit_num,
        cost_score: { 0: item('loss', BEAST_POINTS, price) },
        award: given([[id, num]]),
      }),
    ),
  })),
];
