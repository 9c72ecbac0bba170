import { beforeEach, describe, expect, it, vi } from 'vitest';
import { heard, receive, useGame } from '../../../test/game';
import '../../../test/doors';
import { useTime } from '../../../test/time';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { HeroBaseRow } from '../../common/tables/heroTables';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { EShowType } from '../../player/main/goldDraws';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EFuncType, NCityConst } from '../../player/main/NCityConst';
import { doors } from '../../player/main/doors';
import { ChatCtrl } from '../chat/ChatCtrl';
import { ERecruitType, type RecruitAgainInfo, RecruitConst } from './RecruitConst';
import { RecruitCtrl } from './RecruitCtrl';
import { RecruitEffectUi } from './RecruitEffectUi';

const { war, friend, famous, point } = ERecruitType;
const recruiting = RecruitCtrl.getInstance();
const log = useGame({}, recruiting);
const pass = useTime();

const INFO = {
  war_item_count: 12,
  famous_item_count: 9,
  free_war: 0,
  free_famous: 0,
  next_war_time: 0,
  next_famous_time: 0,
  flag: 1,
};
const info = (values: Partial<typeof INFO> = {}) => receive(30401, { ...INFO, ...values });
const drawn = (type: number, count: number, values = {}) =>
  receive(30402, {
    type,
    res: count ? 1 : 0,
    msg: count ? '' : 'refused',
    change_list: Array.from({ length: count }, () => ({ base_id: 1 })),
    next_war_time: 0,
    next_famous_time: 0,
    flag: 1,
    ...values,
  });
const asked = () => log.sent.flatMap(([id, data]) => (id === 30402 ? [Object.values(data as object)] : []));

let again: RecruitAgainInfo[] = [];
recruiting.addEventListener(RecruitConst.UPDATE_AGAIN_VIEW_EVT, (one) => again.push(one));
/** The show begins, and ends. */
const show = (): Partial<RecruitAgainInfo> => {
  pass(16, 400);
  recruiting.resetRecruitStatus();
  return again.at(-1)!;
};

let isInTavern: boolean;
beforeEach(() => {
  again = [];
  isInTavern = true;
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => isInTavern && id === ViewConst.recruitUi);
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { gold: 1500, energy: 999, call_score: 1000, money: 100 });
});

it('asks only for what the player can pay, and before it takes gold', () => {
  recruiting.onceRecruit(war);
  info({ war_item_count: 9 });
  for (const kind of [war, friend, famous]) recruiting.tenRecruit(kind);
  expect([asked(), log.tips, log.opened]).toEqual([[], ['招募令不够', '友情点不够'], ['recruitTipsUi']]);
  recruiting.confirmGoldRecruit();
  recruiting.onceRecruit(war);
  recruiting.freeRecruit(war);
  recruiting.reqRecruitHero(famous);
  expect([asked(), log.tips.at(-1)]).toEqual([[[famous, 10]], '招募正在进行中']);
  drawn(famous, 0);
  recruiting.onceRecruit(friend);
  expect([asked().at(-1), log.tips.at(-1)]).toEqual([[friend, 1], 'refused']);
});

it('a draw that the server never answers is over at last', () => {
  info();
  recruiting.onceRecruit(war);
  recruiting.onceRecruit(war);
  expect(asked()).toHaveLength(1);
  for (let i = 0; i < 9; i++) receive(10010, { now: 1 });
  recruiting.onceRecruit(war);
  expect(asked()).toHaveLength(2);
});

it('who steps forward first is fetched with the answer', () => {
  const heroes = HeroCtrl.getInstance();
  vi.spyOn(heroes, 'getHeroBaseByBaseId').mockImplementation((id) => ({ star: id }) as HeroBaseRow);
  const fetched = vi.spyOn(heroes.previews, 'prepare').mockImplementation(() => {});
  info();
  recruiting.onceRecruit(war);
  drawn(war, 3, { change_list: [3, 5, 4].map((base_id) => ({ base_id })) });
  expect(fetched.mock.calls).toEqual([[5]]);
});

it('who has left the tavern sees plainly what he has drawn, and may draw again', () => {
  info();
  recruiting.onceRecruit(war);
  drawn(war, 1);
  isInTavern = false;
  pass(16, 400);
  expect(log.opened).toEqual([ViewConst.backpackGetAwardTipsUi]);
  recruiting.onceRecruit(war);
  expect(asked().length).toBe(2);
});

it('says what the same costs again, and what is left', () => {
  info({ famous_item_count: 11, free_war: 1 });
  const prices = heard(recruiting, RecruitConst.UPDATE_FREE_VIEW_EVT, RecruitConst.UPDATE_TEN_RECRUIT_EVT);
  const draw = (kind: number, count: number) => {
    recruiting.reqRecruitHero(kind, count);
    drawn(kind, count);
    const { needCount, haveCount, iconPath } = show();
    return [needCount, haveCount, iconPath];
  };
  expect(draw(famous, 10)).toEqual([2000, 1500, 'tubiao_2']);
  expect(prices).toEqual([
    ['UPDATE_FREE_VIEW_EVT', true, false, false],
    ['UPDATE_TEN_RECRUIT_EVT', true],
  ]);
  // Gold pays for the next ten, and the last token for one: the price is told in gold from now on.
  draw(famous, 10);
  prices.length = 0;
  expect(draw(famous, 1)).toEqual([220, 1500, 'tubiao_2']);
  expect(prices[0]).toEqual(['UPDATE_FREE_VIEW_EVT', true, false, true]);
  expect(draw(friend, 10)).toEqual([1000, 999, 'tubiao_10']);
  // Only a single draw can be free.
  expect(draw(war, 10)).toEqual([10, 2, 'tubiao_19']);
  recruiting.pointRecruit();
  drawn(point, 1);
  expect([show().isPoint, log.closed]).toEqual([true, ['recruitPointUi']]);
});

describe('free draws', () => {
  it('take no token, and count down to the next', () => {
    const views = heard(recruiting, RecruitConst.UPDATE_FREE_VIEW_EVT, RecruitConst.UPDATE_TIME_VIEW_EVT);
    info({ free_war: 1, next_famous_time: 60 });
    recruiting.freeRecruit(war);
    views.length = 0;
    drawn(war, 1, { next_war_time: 2 });
    expect(show()).toMatchObject({ haveCount: 12, needCount: 1 });
    expect(views.at(-1)).toEqual(['UPDATE_TIME_VIEW_EVT', 2, 60]);
    pass(1600, 600);
    expect(views.slice(-2)).toEqual([
      ['UPDATE_FREE_VIEW_EVT', true, false, false],
      ['UPDATE_TIME_VIEW_EVT', 0, expect.closeTo(58, 0)],
    ]);
    const dot = () => RedCtrl.getInstance().getRedDotIsShow(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.recruit);
    const seen = [dot()];
    MainCtrl.getInstance().sendEvent(MainConst.updateFuncSelectEvent, funcGroup.city);
    expect([...seen, dot()], 'the town shows it when the player comes there').toEqual([false, true]);
    // The button of the show asks again: this one is free, too.
    recruiting.againRecruit(war, 1);
    drawn(war, 1, { next_war_time: 2 });
    expect(show().haveCount).toBe(12);
  });

  it('that are refused leave the next draw its price', () => {
    info({ free_famous: 1 });
    recruiting.freeRecruit(famous);
    drawn(famous, 0);
    info();
    recruiting.onceRecruit(famous);
    drawn(famous, 1);
    expect(show().haveCount).toBe(8);
  });
});

it('a draw whose answer was lost ends with the reconnect', () => {
  info();
  const mayLeave = heard(recruiting, RecruitConst.IS_RECRUIT_RET_EVT);
  recruiting.onceRecruit(war);
  recruiting.finishAutoConnect();
  expect([mayLeave.map(([, may]) => may), log.sent.at(-1)]).toEqual([
    [false, true],
    [30401, {}],
  ]);
  drawn(war, 1);
  pass(16, 400);
  expect(log.opened).toEqual([]);
  recruiting.onceRecruit(war);
  expect(asked()).toEqual([
    [war, 1],
    [war, 1],
  ]);
});

it('gold buys draws of any feature, at the price of the day', () => {
  const draw = vi.fn();
  const [words] = [heard(recruiting, RecruitConst.UPDATE_TIPS_VIEW_EVT)];
  doors.goldDraws[EShowType.godAnimal] = { goods: '锻器石', gift: '次抽奖次数', discount: () => 0.8, draw };
  recruiting.showTips(1);
  recruiting.showTips(10, EShowType.godAnimal);
  recruiting.confirmGoldRecruit();
  delete doors.goldDraws[EShowType.godAnimal];
  expect(words.map((line) => line.map((part) => String(part).replace(/<.*?>/g, '')))).toEqual([
    ['UPDATE_TIPS_VIEW_EVT', '220（拥有：1500）', '购买5000武将经验（同时附赠1次招募）', '0', 'false'],
    ['UPDATE_TIPS_VIEW_EVT', '1600（拥有：1500）', '购买50000锻器石（同时附赠10次抽奖次数）', '3', 'true'],
  ]);
  expect([draw.mock.calls, asked()]).toEqual([[[10]], []]);
});

it('whoever agrees to a price that has changed meanwhile is asked anew', () => {
  const draw = vi.fn();
  let share = 0.8;
  doors.goldDraws[EShowType.godAnimal] = { goods: '锻器石', gift: '次抽奖次数', discount: () => share, draw };
  recruiting.showTips(10, EShowType.godAnimal);
  share = 1;
  recruiting.confirmGoldRecruit();
  expect([draw.mock.calls, log.opened]).toEqual([[], ['recruitTipsUi', 'recruitTipsUi']]);
  recruiting.confirmGoldRecruit();
  delete doors.goldDraws[EShowType.godAnimal];
  expect(draw.mock.calls).toEqual([[10]]);
});

it('an open tavern follows the bag and payments, and counts what a draw takes by itself', () => {
  const bagChanges = () => {
    log.sent.length = 0;
    BackpackCtrl.getInstance().sendEvent(BackpackConst.BACKPACK_CHANGED);
    return log.sent.map(([id]) => id);
  };
  info();
  const asked = [bagChanges()];
  recruiting.onceRecruit(war);
  asked.push(bagChanges());
  drawn(war, 1);
  isInTavern = false;
  asked.push(bagChanges());
  expect(asked).toEqual([[30401], [], []]);

  const role = RoleCtrl.getInstance();
  role.SetRoleAttribute('money', 99);
  const [points, gold] = [RecruitConst.UPDATE_ITEM_VIEW_EVT, RecruitConst.UPDATE_TIPS_VIEW_EVT].map((one) =>
    heard(recruiting, one),
  );
  recruiting.showPointView();
  recruiting.showTips(10);
  role.SetRoleAttribute('money', 100);
  role.SetRoleAttribute('gold', 2000);
  expect([points.map((values) => values[2]), gold.map((values) => values[4])]).toEqual([
    [false, true],
    [true, false],
  ]);

  // Friends have given something while the tavern lies open below their window.
  const stock = heard(recruiting, RecruitConst.UPDATE_CURRENY_VIEW_EVT);
  role.SetRoleAttribute('energy', 1029);
  expect(stock.map((values) => values[2])).toEqual([1029]);
});

it("the chat's button is there again when something else closes the show", () => {
  const display = vi.spyOn(ChatCtrl.getInstance(), 'displayChatView');
  info();
  recruiting.onceRecruit(war);
  drawn(war, 1);
  pass(16, 400);
  expect(display.mock.lastCall).toEqual([false]);
  new RecruitEffectUi().onDestroy();
  expect(display.mock.lastCall).toEqual([true]);
});
