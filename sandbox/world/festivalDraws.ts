/** What festivals' draws cost, promise and bring, and what their points buy. */
import {
  artifactDrawData,
  type DrawRow,
  eastHanData,
  famousCallData,
  type GoodsPrizeRow,
  type HeroPrizeRow,
  type KitWareRow,
  type LibraryRow,
  newHeroCallData,
  type PrizeRow,
} from '../../src/features/activities/festivals/draws/drawTables';
import { activityIds } from '../../src/features/activities/DesenoActivityConst';
import { byKey, type Goods, item, money } from './awards';
import { HEROES } from './heroes';
import { ARTIFACTS, FEATURED_ARTIFACT } from './items/artifacts';
import { ABOVE_ARTIFACT } from './items/fragments';
import { COLOUR } from './items/goods';
import { SILK_BAGS } from './items/silkBags';
import { sample } from './sample';

const { activity_id1102, activity_id2001, activity_id2002, activity_id2501, activity_id2801 } = activityIds;

/** The tokens that pay, and the points that silk bags bring. */
export const DRAW_TOKENS = { newHero: 1000290, famous: 1000180, kits: 1000190, artifact: 1000270 };
export const KIT_POINTS = 55;

/** 关银屏, who joins in the first festival. */
export const NEW_HERO = 205120;
/** Who comes more easily while a festival lasts. */
export const FAMOUS_HEROES = [105010, 205020, 305020];

/** Of a hundred, in two figures: "0.083%". */
const percent = (share: number): string => `${Number(share.toPrecision(2))}%`;

type Prize = readonly [id: number, num: number, weight: number];

/** Prizes that come equally often or seldom. */
interface Library {
  /** As the odds are listed; a library of featured prizes may share it with the one behind it. */
  type: number;
  listed?: number;
  isUp?: boolean;
  /** Of a hundred draws. */
  share: number;
  /** It or something better comes within so many draws. */
  within?: number;
  prizes: readonly Prize[];
}

const each = (ids: readonly number[], num = 1): Prize[] => ids.map((id) => [id, num, 1]);

const libraryRows = (group: number, libraries: readonly Library[]): LibraryRow[] =>
  libraries.map(({ type, share, within = 0, isUp = false }, i) => ({
    id: group * 10 + i + 1,
    group,
    type,
    weight: Math.round(share * 100),
    every_ensure: within,
    is_up: Number(isUp),
    prob: percent(share),
  }));

function prizeRows<Row extends PrizeRow>(
  unique_id: number,
  libraries: readonly Library[],
  what: (prize: Prize) => Omit<Row, keyof PrizeRow>,
): Row[] {
  const rows = libraries.flatMap(({ type, listed = type, share, isUp = false, prizes }) => {
    const all = prizes.reduce((sum, [, , weight]) => sum + weight, 0);
    return prizes.map((prize) => ({
      unique_id,
      type: listed,
      is_up: Number(isUp),
      prob: percent((share * prize[2]) / all),
      ...what(prize),
    }));
  });
  return rows.map((row, i) => ({ id: unique_id * 100 + i + 1, ...row }) as unknown as Row);
}

const asHero = ([hero_id]: Prize) => ({ hero_id });
const asGoods = ([item_id, number]: Prize) => ({ item_id, number });

// ---- What a draw costs

const list = (entry: ReturnType<typeof item>) => ({ 0: entry });

/** One draw for 220 gold, ten for 2,000; gold buys some goods, and the draws come with them. */
const costs = (token: number, goods: 'hero_exp' | 'knife_stone') => ({
  single_gold_loss: list(money('loss', 'gold', 220)),
  multi_gold_loss: list(money('loss', 'gold', 2000)),
  single_item_loss: list(item('loss', token, 1)),
  multi_item_loss: list(item('loss', token, 10)),
  single_award: list(money('gain', goods, 5000)),
  multi_award: list(money('gain', goods, 50_000)),
});

const green = (text: string | number) => `<font color='#448822'>${text}</font>`;
const orange = (text: string) => `<font color='#c8641e'>${text}</font>`;
const nameOf = (id: number) => [...HEROES, ...ARTIFACTS].find((one) => one.id === id)!.name;
const numbered = (lines: readonly string[]) => lines.map((line, i) => `${i + 1}.${line}`).join('\n');

// ---- Heroes

const ofStars = (star: number, fromEach: number) =>
  [1, 2, 3, 4]
    .flatMap((realm) => HEROES.filter((hero) => hero.star === star && hero.realm === realm).slice(0, fromEach))
    .map(({ id }) => id);

/** Whoever draws so often at once gets more than three stars. */
const TEN = 10;

/** Featured heroes, others of five stars, four and three. */
function heroLibraries(
  featured: readonly number[],
  shares: readonly number[],
  within: number,
  left: readonly number[] = [],
): Library[] {
  const others = ofStars(5, Infinity).filter((id) => !featured.includes(id) && !left.includes(id));
  return [featured, others, ofStars(4, 4), ofStars(3, 2)].map((heroes, i) => ({
    type: i + 1,
    share: shares[i],
    ...(i ? { within: i < 3 ? TEN : 0 } : { within, isUp: true }),
    prizes: each(heroes),
  }));
}

const heroRules = (token: string, featured: readonly number[], within: number) =>
  numbered([
    `活动期间，消耗${orange(`【${token}】`)}或元宝招募武将，每日0点赠送1次免费招募`,
    `UP武将${orange(featured.map(nameOf).join('、'))}出现概率提升，每${green(`${within}次`)}招募内必得一名；招得UP武将后，次数重新计算`,
    `每${green(`${TEN}次`)}招募必得4星以上武将；公示概率不含保底`,
    '累计招募达到指定次数，可领取阶段奖励；未领取的奖励在活动结束后由邮件发放',
    `使用元宝招募时，购买的是武将经验，并附赠招募次数`,
  ]);

interface Draw {
  activity: number;
  unique: number;
  group: number;
  name: string;
  libraries: readonly Library[];
  token: number;
  rules: string;
  shown?: readonly number[];
}

const drawRow = ({ activity, unique, group, name, token, rules, shown = [] }: Draw, id: number): DrawRow => ({
  id,
  activity_id: activity,
  unique_id: unique,
  activity_name: name,
  normal_group: group,
  ...costs(token, token === DRAW_TOKENS.artifact ? 'knife_stone' : 'hero_exp'),
  desc: rules,
  show_item: shown.join(','),
});

/** The sections that all draws have. */
const sections = <Row extends PrizeRow>(draws: readonly Draw[], what: (prize: Prize) => Omit<Row, keyof PrizeRow>) => ({
  '1': byKey(
    draws,
    (draw) => draws.indexOf(draw) + 1,
    (draw) => drawRow(draw, draws.indexOf(draw) + 1),
  ),
  '2': byKey(
    draws.flatMap(({ group, libraries }) => libraryRows(group, libraries)),
    ({ id }) => id,
    (row) => row,
  ),
  '5': byKey(
    draws.flatMap(({ unique, libraries }) => prizeRows<Row>(unique, libraries, what)),
    ({ id }) => id,
    (row) => row,
  ),
});

const newHero: Draw = {
  activity: activity_id2801,
  unique: 1010002,
  group: 101001,
  name: '新将来投',
  token: DRAW_TOKENS.newHero,
  libraries: heroLibraries([NEW_HERO], [1, 4, 15, 80], 100),
  rules: heroRules('青梅煮酒', [NEW_HERO], 100),
};
const famous: Draw = {
  activity: activity_id1102,
  unique: 1009002,
  group: 100901,
  name: '名将招募',
  token: DRAW_TOKENS.famous,
  libraries: heroLibraries(FAMOUS_HEROES, [2.5, 2.5, 15, 80], 50, [NEW_HERO]),
  rules: heroRules('名将帖', FAMOUS_HEROES, 50),
};

// ---- Silk bags

const bagsOf = (color: number) => SILK_BAGS.filter((bag) => bag.color === color).map(({ id }) => id);
/** What is no silk bag. */
const FILLERS: readonly Prize[] = [
  [4, 100_000, 1],
  [13, 50_000, 1],
  [17, 100, 1],
  [1000050, 30, 1],
  [1000070, 1, 1],
  [1000100, 1, 1],
  [1000110, 2, 1],
  [1000160, 2, 1],
  [1003020, 1, 1],
  [1003010, 3, 1],
];

function kitDraw(
  activity: number,
  unique: number,
  group: number,
  featured: readonly number[],
  alsoShown: readonly number[],
): Draw {
  const names = featured.map((id) => SILK_BAGS.find((bag) => bag.id === id)!.name);
  return {
    activity,
    unique,
    group,
    name: '东汉秘宝',
    token: DRAW_TOKENS.kits,
    shown: [...featured, ...alsoShown],
    libraries: [
      { type: 0, listed: 1, share: 0.5, within: 80, isUp: true, prizes: each(featured) },
      { type: 1, share: 0.5, within: 80, prizes: each(bagsOf(COLOUR.red).filter((id) => !featured.includes(id))) },
      { type: 2, share: 4, within: 20, prizes: each(bagsOf(COLOUR.orange)) },
      { type: 3, share: 15, prizes: each(bagsOf(COLOUR.purple)) },
      { type: 4, share: 80, prizes: FILLERS },
    ],
    rules: numbered([
      `活动期间，消耗${orange('【东汉秘宝】')}或元宝开启宝匣，每日0点赠送1次免费开启`,
      `每${green('80次')}开启内必得红色锦囊，每${green('20次')}开启内必得橙色或更好的锦囊`,
      `红色锦囊同时兑现橙色锦囊的保底，两项次数都重新计算；公示概率不含保底`,
      `${orange(names.join('、'))}出现概率提升`,
      `每次开启另得${green('10点')}秘宝积分，可在秘宝商店兑换；积分不会过期`,
    ]),
  };
}

const kits = [
  kitDraw(activity_id2001, 1008001, 200101, [9050010, 9050080, 9050150], [9040160, 9040030]),
  kitDraw(activity_id2002, 1009001, 200201, [9050020, 9050070, 9050050], [9040020, 9040150]),
];

/** What points buy: goods, their number, price, limit and level. */
const KIT_WARES: readonly (readonly [id: number, num: number, price: number, most: number, lev?: number])[] = [
  [9050130, 1, 600, 1],
  [9050060, 1, 600, 1, 100],
  [9040070, 1, 200, 2],
  [1000120, 1, 150, 3],
  [1000150, 1, 100, 5],
  [1000240, 1, 100, 5],
  [DRAW_TOKENS.kits, 1, 80, 10],
  [1000080, 1, 60, 10],
  [1000090, 1, 50, 10],
  [17, 300, 50, 0],
  [1000050, 100, 50, 0],
  [13, 200_000, 50, 0],
];
const BARGAINS = 3;
const kitWares: KitWareRow[] = kits.flatMap(({ activity, unique }, edition) =>
  KIT_WARES.map(([id, num, price, purchase_times, level = 1], i) => ({
    id: (edition + 1) * 100 + i + 1,
    unique_id: unique,
    activity_id: activity,
    purchase_times,
    level,
    value: Number(i < BARGAINS),
    award: list(item('gain', id, num)),
    price: list(item('loss', KIT_POINTS, price)),
  })),
);

// ---- An artifact

const artifacts = (color: number) => ARTIFACTS.filter((one) => one.color === color).map(({ id }) => id);
/** Prizes that together come so often, by their own weights. */
const sharing = (share: number, prizes: readonly Prize[]): Prize[] => {
  const all = prizes.reduce((sum, [, , weight]) => sum + weight, 0);
  return prizes.map(([id, num, weight]) => [id, num, (weight * share) / all]);
};
const fragmentsOf = (color: number, many: number, few: number): Prize[] =>
  artifacts(color).flatMap((id): Prize[] => [
    [id + ABOVE_ARTIFACT, 10, many],
    [id + ABOVE_ARTIFACT, 3, few],
  ]);
const fragment = FEATURED_ARTIFACT + ABOVE_ARTIFACT;

const artifact: Draw = {
  activity: activity_id2501,
  unique: 1009004,
  group: 25011,
  name: '神器现世',
  token: DRAW_TOKENS.artifact,
  shown: [FEATURED_ARTIFACT],
  libraries: [
    { type: 1, share: 1, within: 100, isUp: true, prizes: each([FEATURED_ARTIFACT]) },
    { type: 2, share: 1, prizes: each(artifacts(COLOUR.purple)) },
    { type: 3, share: 3, prizes: each(artifacts(COLOUR.blue)) },
    // Fragments are no artifacts: whoever reads how often those come means whole ones.
    {
      type: 4,
      share: 95,
      prizes: [
        ...sharing(18, [
          [fragment, 20, 1],
          [fragment, 10, 4],
          [fragment, 5, 13],
        ]),
        ...sharing(9, fragmentsOf(COLOUR.purple, 3, 6)),
        ...sharing(7, fragmentsOf(COLOUR.blue, 3, 4)),
        ...sharing(61, [
          [1000260, 3, 5],
          [1000260, 1, 15],
          [62, 200, 10],
          [63, 20_000, 6],
          [63, 5000, 25],
        ]),
      ],
    },
  ],
  rules: numbered([
    `活动期间，消耗${orange('【神器宝钥】')}或元宝开启宝阁，每日0点赠送1次免费开启`,
    `每${green('100次')}开启内必得神器${orange(nameOf(FEATURED_ARTIFACT))}；得到后，次数重新计算；公示概率不含保底`,
    '每次开启增加1点宝阁值，达到指定数值可领取奖励；未领取的奖励在活动结束后由邮件发放',
    '使用元宝开启时，购买的是锻器石，并附赠开启次数',
  ]),
};

// ---- Rewards for those who draw on

export const STAGE_COUNTS = [10, 30, 60, 100, 150] as const;

/** Tokens first; the fragments together make the whole. */
const stages = (token: number, featured: number, fragments: readonly [number, number, number]): Goods => [
  [token, 1],
  [token, 3],
  ...fragments.map((num) => [featured, num] as const),
];

/** By activity, in the order of `STAGE_COUNTS`. */
export const DRAW_STAGES: Readonly<Partial<Record<number, Goods>>> = {
  [activity_id2801]: stages(DRAW_TOKENS.newHero, NEW_HERO, [10, 15, 25]),
  [activity_id1102]: stages(DRAW_TOKENS.famous, FAMOUS_HEROES[0], [10, 15, 25]),
  [activity_id2501]: stages(DRAW_TOKENS.artifact, fragment, [15, 25, 40]),
};

export const tables = [
  sample(newHeroCallData, () => sections<HeroPrizeRow>([newHero], asHero)),
  sample(famousCallData, () => sections<HeroPrizeRow>([famous], asHero)),
  sample(eastHanData, () => ({
    ...sections<GoodsPrizeRow>(kits, asGoods),
    '6': byKey(
      kitWares,
      ({ id }) => id,
      (row) => row,
    ),
  })),
  sample(artifactDrawData, () => sections<GoodsPrizeRow>([artifact], asGoods)),
];
