import { beforeEach, describe, expect, it } from 'vitest';
import { catalogue, goods, heard, messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { ViewConst } from '../../core/views/ViewConst';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import { RoleCtrl } from '../role/RoleCtrl';
import { BackpackConst } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { attrResultUiType, HeroConst } from './HeroConst';
import { HeroCtrl } from './HeroCtrl';
import { ownHeroSchema } from './heroMessages';

const PILL = 1000050;
const cost = (...amounts: [label: string, num: number, base_id?: number][]) =>
  Object.fromEntries(amounts.map(([label, num, base_id]) => [label + num, { type: 'loss', label, num, base_id }]));
const level = (hero_exp: number, coin: number) => ({ loss: cost(['hero_exp', hero_exp], ['coin', coin]), attr: { 13: '40' } });

const heroes = HeroCtrl.getInstance();
const log = useGame(
  {
    item_data: catalogue({ [PILL]: {} }),
    hero_data: {
      heroBase: {
        205040: {
          name: '关羽',
          realm: 2,
          career: 1,
          star: 5,
          max_star: 10,
          manual: 1,
          attr: { 11: '50', 13: '160', 29: '7', 22: '3' },
        },
      },
      heroStrategy: { 205040: { hero_loc: '输出' } },
      lev: { 10001: level(10, 100), 10002: level(50, 100), 10003: level(15, 100), 10004: level(1, 900), 10019: level(1, 1) },
      stage: { 0: { need_lev: 20 }, 1: { need_lev: 40 } },
      careerstage: {
        0: { career: 1, stage: 0, loss: cost(['item', 5, PILL], ['coin', 100]) },
        1: { career: 1, stage: 1, loss: '', attr: { 13: '10' } },
      },
      careerstar: { 5: { career: 1, star: 5, attr: { 13: '5' }, dmg: 2000, hp: 1000 } },
      lev_limit: { 1: { star: 5, stage: 0, lev_limit: 20 }, 2: { star: 5, stage: 1, lev_limit: 40 } },
    },
    hero_talent_data: {
      talent: { 20504001: { base_id: 205040, level: 1, attr: { 13: '5', 53: '500' }, dec: '攻击+5%' } },
      talent_level: { 11: { level: 1, stage: 1 }, 60: { level: 1, stage: 0 } },
    },
  },
  heroes,
  BackpackCtrl.getInstance(),
  RoleCtrl.getInstance(),
);

const pass = useTime();

const hero = (id: number, values: object = {}) =>
  messageWith(ownHeroSchema, { id, base_id: 205040, realm: 2, career: 1, lev: 1, star: 5, ...values });
const roster = (...list: ReturnType<typeof hero>[]) => receive(20000, { list, max_num: 100, buy_count: 0 });
const rich = (values: Partial<RoleInfo>) => (RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), values));
const ids = () => heroes.getHeroData()!.map(({ id }) => id);

beforeEach(() => void rich({ hero_exp: 40, coin: 1000 }));

describe('the roster', () => {
  it('stands by stars, power and number, and follows what the server says', () => {
    const shown = heard(heroes, HeroConst.SET_HERO_BAG_UI_DATA);
    roster(
      hero(1, { star: 4, fc: 900 }),
      hero(2, { fc: 10 }),
      hero(3, { fc: 20 }),
      hero(4, { fc: 20, base_id: 305010 }),
      hero(5, { star: 0 }),
      hero(7, { star: 11 }),
    );
    expect(ids()).toEqual([4, 3, 2, 1]);
    receive(20002, { flag: 1, list: [hero(2, { fc: 99, lev: 7 }), hero(77)] });
    expect([ids(), heroes.getHeroDataByHeroId(2)?.lev, heroes.getMaxHeroFc()]).toEqual([[4, 3, 2, 1], 7, 900]);
    receive(20002, { flag: 0, list: [hero(6, { realm: 3 })] });
    receive(20003, { ids: [{ id: 3 }, { id: 88 }] });
    expect(ids()).toEqual([4, 2, 1, 6]);
    heroes.sendEvent(HeroConst.GET_HERO_BAG_UI_DATA_BY_CAMP, 3);
    expect((shown.at(-1)![1] as { id: number }[]).map(({ id }) => id)).toEqual([6]);
  });

  it('leaves the choice of heroes for a new star as it is when it changes, but for who is gone', () => {
    roster(hero(1), hero(2));
    const { choices } = heroes.stars;
    choices.open({ base_id: 205040, num: 1, star: 5, realm: 2, name: '', listIndex: 0 });
    choices.toggle(2);
    choices.confirm();
    expect(choices.numOf(0)).toBe(1);
    receive(20002, { flag: 0, list: [hero(3)] });
    receive(20002, { flag: 1, list: [hero(1, { lock_status: 1 })] });
    expect(choices.numOf(0)).toBe(1);
    receive(20003, { ids: [{ id: 2 }] });
    expect(choices.numOf(0)).toBe(0);
  });

  it('comes again when answers were lost: the page keeps its kingdom, and whoever came with them is presented', () => {
    const shown = heard(heroes, HeroConst.SET_HERO_BAG_UI_DATA);
    const presented = heard(BackpackCtrl.getInstance(), BackpackConst.SHOW_ARWARD_GOODS_UI);
    roster(hero(1), hero(2, { realm: 1 }));
    heroes.sendEvent(HeroConst.GET_HERO_BAG_UI_DATA_BY_CAMP, 1);
    roster(hero(1), hero(2, { realm: 1 }), hero(3, { base_id: 305010 }));
    expect((shown.at(-1)![1] as { id: number }[]).map(({ id }) => id)).toEqual([2]);
    expect(presented).toMatchObject([[BackpackConst.SHOW_ARWARD_GOODS_UI, { goodsList: [{ base_id: 305010, is_hero: true }] }]]);
  });

  it('is paged through in its order, and never beyond its ends', () => {
    const ends = heard(heroes, HeroConst.CLICK_HERO_MAIN_LEFT_BTN_BACK, HeroConst.CLICK_HERO_MAIN_RIGHT_BTN_BACK);
    roster(hero(1, { fc: 3 }), hero(2, { fc: 2 }), hero(3, { fc: 1 }));
    log.sent.length = 0;
    receive(20001, hero(1));
    heroes.sendEvent(HeroConst.CLICK_HERO_MAIN_LEFT_BTN);
    heroes.sendEvent(HeroConst.CLICK_HERO_MAIN_RIGHT_BTN);
    expect(log.sent).toEqual([[20001, { id: 2 }]]);
    expect(ends.map(([, isEnd]) => isEnd)).toEqual([true, false]);
    receive(20003, { ids: [{ id: 2 }, { id: 3 }] });
    expect(ends.slice(2).map(([, isEnd]) => isEnd)).toEqual([true, true]);
  });
});

describe('red dots', () => {
  const dots = () => [
    RedCtrl.getInstance().getRedDotIsShow(HeroConst.HERO_SYSTEM_RED_HERO_PAGE),
    RedCtrl.getInstance().getRedDotIsShow('FUNC_RED_1'),
  ];

  it('show what can be raised; the function only for the main line-up', () => {
    roster(hero(1));
    expect(dots()).toEqual([true, false]);
    receive(20002, { flag: 1, list: [hero(1, { field_list: [{ type: 1 }] })] });
    expect(dots()).toEqual([true, true]);
    receive(20002, { flag: 1, list: [hero(1, { lev: 20, field_list: [{ type: 1 }] })] });
    expect(dots()).toEqual([false, false]);
    receive(17000, { storagetype: 2, items: [] });
    const gain = () => receive(17001, { storagetype: 2, items: [goods(9, PILL, 5)] });
    const lose = () => receive(17002, { storagetype: 2, items: [{ id: 9 }] });
    const seen = [gain, lose, gain].map((change) => {
      change();
      pass(16);
      return dots();
    });
    expect(seen).toEqual([
      [true, true],
      [false, false],
      [true, true],
    ]);
    receive(20003, { ids: [{ id: 1 }] });
    expect(dots()).toEqual([false, false]);
  });

  it('are looked for once a frame, however much an answer changes', () => {
    rich({ hero_exp: 0, coin: 0 });
    roster(hero(1, { field_list: [{ type: 1 }] }));
    const looks = heard(heroes, HeroConst.HERO_RED_CHANGE_EVENT);
    const { Player_Coin, Player_Hero_Exp, Player_Explore } = AttrNameConst;
    const gain = (val: number) =>
      receive(12001, { attrs: [Player_Coin, Player_Hero_Exp, Player_Explore].map((key) => ({ key, val })) });
    gain(100);
    pass(16, 16);
    expect([looks.length, dots()]).toEqual([1, [true, true]]);
    gain(0);
    receive(20002, { flag: 1, list: [hero(1, { lev: 2 })] });
    expect(dots()).toEqual([false, false]);
    pass(16);
    expect(looks).toHaveLength(2);
  });
});

describe('levels and stages', () => {
  it.each([
    ['those that can be paid, a cheap one after a dear one too', 1, 5, { hero_exp: 25, coin: 200, num: 2 }],
    ['all of them when none can', 2, 3, { hero_exp: 50, coin: 100, num: 1 }],
  ])('several levels cost: %s', (_, from, to, sum) => {
    expect(heroes.growth.getMoreLevUpData(1, from, to)).toEqual(sum);
  });

  it('a refusal is told, but not the three that a held button expects', () => {
    for (const msg of ['铜钱不足', '武将不存在']) receive(20004, { res: 0, msg, id: 1, lev: 0 });
    expect(log.tips).toEqual(['武将不存在']);
  });

  it('the next stage is told of the hero who is in sight', () => {
    roster(hero(1), hero(2));
    receive(20001, hero(2));
    log.opened.length = 0;
    for (const id of [1, 2]) receive(20008, { id, attr_list: [] });
    expect(log.opened).toEqual([ViewConst.heroPromotionUi]);
  });

  it.each([
    ['was taken before its answer got lost is told, once', 1, 1],
    ['got lost itself is told of by nobody', 0, 0],
  ])('a step that %s', (_, stage, told) => {
    const results = heard(heroes, HeroConst.SET_HERO_ATTR_RESULT_UI_DATA);
    roster(hero(1, { lev: 20 }));
    heroes.growth.send20005(1);
    for (let i = 0; i < 2; i++) roster(hero(1, { lev: 20, stage }));
    expect([results.length, log.closed.includes(ViewConst.heroPromotionUi)]).toEqual([told, told > 0]);
  });

  it('a new star is told as one, also by a server that describes the hero only afterwards', () => {
    const results = heard(heroes, HeroConst.SET_HERO_ATTR_RESULT_UI_DATA);
    roster(hero(1, { stage: 3 }));
    heroes.stars.send20006(1);
    receive(20006, { res: 1, msg: '', id: 1, star: 6 });
    expect(results.map(([, result]) => result)).toMatchObject([
      { uitype: attrResultUiType.shengxing, lastHeroData: { star: 5 }, curHeroData: { star: 6 }, tianfuLabel: '攻击+5%' },
    ]);
  });

  it('a new stage is compared with the hero before it', () => {
    const results = heard(heroes, HeroConst.SET_HERO_ATTR_RESULT_UI_DATA);
    roster(hero(1, { lev: 20, fc: 10, attr_list: [{ key: 13, value: 1 }] }));
    heroes.growth.send20005(1);
    receive(20002, {
      flag: 1,
      list: [
        hero(1, {
          lev: 20,
          stage: 1,
          fc: 30,
          attr_list: [
            { key: 11, value: 8 },
            { key: 13, value: 4 },
          ],
        }),
      ],
    });
    receive(20005, { res: 1, msg: '', id: 1 });
    expect(results[0][1]).toMatchObject({
      tianfuLabel: '攻击+5%',
      list: [
        { key: 999, index: 3, last_value: 10, cur_value: 30 },
        { key: 888, index: 4, last_value: 20, cur_value: 40 },
        { key: 13, index: 5, last_value: 1, cur_value: 4 },
        { key: 11, index: 6, last_value: 0, cur_value: 8 },
      ],
    });
  });
});

it('a hero that nobody owns is worth what its tables add up to', () => {
  const attrs = heroes.getHeroStarAndStageAndLevAttrSum(5, 0, 0, 1, 205040);
  // (160 + 40 + 10 + 5 + 5) * (1 + 5 % + 20 %), and so on; what isn't scaled keeps its sum.
  expect(attrs.map(({ key, value }) => [key, value])).toEqual([
    [22, 3],
    [13, 275],
    // 50 * 1.1 is a trifle more than 55.
    [11, 56],
    [29, 7],
  ]);
});

it('the handbook shows heroes at each milestone, and pages between them', () => {
  const shown: unknown[][] = [];
  heroes.addEventListener(HeroConst.SET_HERO_HAND_BOOK_UI_DATA, (entries) =>
    shown.push(entries.map(({ star, isActivate }) => [star, isActivate])),
  );
  const opened: number[] = [];
  heroes.addEventListener(HeroConst.SET_HERO_HAND_BOOK_DATA_INFO, ({ star }) => opened.push(star));
  heroes.sendEvent(HeroConst.GET_HERO_HAND_BOOK_UI_DATA_BY_CAMP, 2);
  expect([log.sent, shown]).toEqual([[[20013, {}]], []]);

  const had = [5, 6].map((star) => ({ base_id: 205040, star }));
  receive(20013, { ids: had });
  heroes.sendEvent(HeroConst.GET_HERO_HAND_BOOK_UI_DATA_BY_CAMP, 1);
  const all = [5, 6, 10].map((star) => [star, star < 10]);
  expect([log.sent.length, shown]).toEqual([1, [all, []]]);

  heroes.sendEvent(HeroConst.GET_HERO_HAND_BOOK_UI_DATA_BY_CAMP, 2);
  heroes.openHeroHandBookMainUi({ base_id: 205040, star: 6 });
  const { CLICK_HERO_HAND_BOOK_MAIN_LEFT_BTN: left, CLICK_HERO_HAND_BOOK_MAIN_RIGHT_BTN: right } = HeroConst;
  for (const button of [left, left, right, right, right, left]) heroes.sendEvent(button);
  expect(opened).toEqual([6, 5, 6, 10, 6]);
});
