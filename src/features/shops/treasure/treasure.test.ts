import { beforeEach, describe, expect, it, vi } from 'vitest';
import { contentOf } from '../../../../sandbox/world/tables';
import '../../../../test/doors';
import { receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { tap, useViews } from '../../../../test/views';
import { RoleInfo } from '../../../common/global/RoleInfo';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { NetMgr } from '../../../net/NetMgr';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { ERewardKind } from '../../../player/bag/HeldRewards';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { TreasureCtrl } from './TreasureCtrl';
import { TreasureUI } from './TreasureUI';
import { WheelLight } from './WheelLight';

const treasures = TreasureCtrl.getInstance();
const wheel = treasures.getCurlModel();
const TABLES = Object.fromEntries(['treasure_data', 'item_data'].map((name) => [name, contentOf(name)]));
const log = useGame(TABLES, treasures, BackpackCtrl.getInstance());
const views = useViews();
const pass = useTime();

const goods = (is_reward = 1) => Array.from({ length: 8 }, (_, i) => ({ base_id: 1000070, num: 1, box_index: i + 1, is_reward }));
const state = (values: object = {}) =>
  receive(30601, {
    luck_val: 290,
    advance_luck_val: 0,
    luck_list: [{ luck_id: 1 }],
    treasure_list: [1, 2].map((type) => ({ type, item_list: goods() })),
    record_list: [],
    left_luck_time: 0,
    left_advance_time: 0,
    ...values,
  });
/** The reward comes before the answer. */
const drawn = (stop: number, values: object = {}) => {
  receive(17021, { notice_type: ERewardKind.treasure, list: [{ base_id: 1000070, num: 1 }] });
  const answer = { res: 1, msg: '', type: 1, item_list: [], record_list: [], luck: 300, stop_base_id: stop };
  receive(30602, { ...answer, ...values });
};
const sent = (id: number) => log.sent.filter(([one]) => one === id).length;
const REWARD = ViewConst.backpackGetAwardTipsUi;

beforeEach(() => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 60, gold: 29 });
});

it.each([
  [2, 0],
  [8, 0],
  [2, 2],
  [1, 5],
])('the light runs four times past slot %i, slows down three before it, and stops there', (goal, start) => {
  const light = new WheelLight();
  while (light.slot !== start) light.pass(500);
  light.sendTo(goal);
  const way: number[] = [];
  while (!light.pass(50)) way.push(light.slot);
  expect(light.slot).toBe(goal);
  const running = way.slice(0, way.length - 29);
  expect(running.filter((slot) => slot === goal)).toHaveLength(4);
  expect((running.at(-1)! + 3 - goal) % 8).toBe(0);
  // Then it takes half a second for each slot.
  expect([10, 20, 29].map((steps) => way.at(-steps)! - way.at(-29)!).map((moved) => (moved + 8) % 8)).toEqual([2, 1, 0]);
});

it('a chest is red from the moment that luck has filled it until it is claimed', () => {
  const reds = () => [0, 1, 2].map((kind) => wheel.getRed(kind));
  const seen = [reds()];
  state();
  seen.push(reds());
  state({ luck_val: 300, advance_luck_val: 100 });
  seen.push(reds());
  receive(30603, { res: 1, msg: '', luck_id: 2, luck: 300, luck_list: [{ luck_id: 1 }, { luck_id: 2 }] });
  seen.push(reds());
  receive(30603, { res: 0, msg: 'refused', luck_id: 6, luck: 0, luck_list: [] });
  receive(30603, { res: 1, msg: '', luck_id: 6, luck: 100, luck_list: [{ luck_id: 1 }, { luck_id: 2 }, { luck_id: 6 }] });
  seen.push(reds());
  const [no, yes] = [false, true];
  expect(seen).toEqual([
    [no, no, no],
    [no, no, no],
    [yes, yes, yes],
    [yes, no, yes],
    [no, no, no],
  ]);
  expect(log.tips).toEqual(['refused']);
});

it('a draw takes from its own wheel what was won; a refresh brings other goods', () => {
  drawn(3);
  state();
  drawn(3, { item_list: [{ box_index: 3 }, { box_index: 5 }], record_list: [{ type: 1, name: '曹操', base_id: 1 }] });
  const left = () => [1, 2].map((kind) => wheel.goodsOf(kind).filter(({ is_reward }) => is_reward).length);
  const [before, records] = [left(), wheel.getRecordList(1).length];
  receive(30604, { res: 1, msg: '', type: 1, item_list: goods(), next_time: 9000 });
  expect([before, records, left(), wheel.nextRefreshOf(1)]).toEqual([[6, 8], 1, [8, 8], 9000]);
});

describe('the window', () => {
  const open = () => {
    state();
    vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(true);
    return views.show(TreasureUI, ViewConst.treasureUi);
  };

  it('was closed before the answer came: the reward is shown at once', () => {
    state();
    drawn(2);
    expect(log.opened).toEqual([REWARD]);
  });

  it('draws once for two taps, and again at once after a refusal', () => {
    const { oneBtn, manyBtn, advancedBtn } = open();
    log.sent.length = 0;
    for (const _ of [1, 2]) tap(oneBtn);
    receive(30602, { res: 0, msg: '寻宝令不足', type: 1, item_list: [], record_list: [], luck: 0, stop_base_id: 0 });
    tap(advancedBtn);
    tap(manyBtn);
    expect([log.sent, log.tips]).toEqual([
      [
        [30602, { type: 1, num_type: 1 }],
        [30602, { type: 2, num_type: 2 }],
      ],
      ['当前正在寻宝', '寻宝令不足'],
    ]);
  });

  it('shows the reward when the wheel stops, and until a second later nothing else can be done', () => {
    const { oneBtn, manyBtn, refreshBtn, advancedBtn, luckGroup, shopBtn } = open();
    drawn(2);
    for (const button of [oneBtn, manyBtn, refreshBtn, advancedBtn, luckGroup.children[1]]) tap(button);
    expect([log.tips, sent(30602) + sent(30603) + sent(30604), log.opened]).toEqual([Array(5).fill('当前正在寻宝'), 0, []]);
    tap(shopBtn);
    pass(...Array(20).fill(200));
    expect(log.opened).toEqual([ViewConst.shopUi, REWARD]);
    pass(...Array(5).fill(200));
    tap(luckGroup.children[1]);
    expect(sent(30603)).toBe(1);
  });

  it('shows the reward at once when it is closed in mid-turn', () => {
    const view = open();
    drawn(2);
    expect(log.opened).toEqual([]);
    view.onDestroy();
    expect(log.opened).toEqual([REWARD]);
  });

  it.each([
    ['the prize lies on no slot', () => drawn(9)],
    ['the answer was lost with the connection', () => NetMgr.getInstance().forgetRequests()],
  ])('shows the reward without a turn when %s', (_, act) => {
    tap(open().oneBtn);
    receive(17021, { notice_type: ERewardKind.treasure, list: [{ base_id: 1000070, num: 1 }] });
    pass(16);
    expect(log.opened).toEqual([]);
    act();
    pass(16);
    expect(log.opened).toEqual([REWARD]);
  });

  it('shuffles only what is free or can be paid, until the others are there', () => {
    const { refreshBtn, goodsGroup, oneBtn } = open();
    tap(refreshBtn);
    expect(goodsGroup.visible).toBe(false);
    pass(600, 600);
    tap(oneBtn);
    expect([goodsGroup.visible, log.tips]).toEqual([false, ['刷新中...']]);
    receive(30604, { res: 1, msg: '', type: 1, item_list: [], next_time: 9000 });
    pass(16);
    expect([goodsGroup.visible, refreshBtn.priceLabel.text]).toEqual([true, '30']);
    tap(refreshBtn);
    expect([goodsGroup.visible, sent(30604)]).toEqual([true, 2]);
  });
});

it('the popup lists the odds of the wheel at the level of the player', () => {
  const odds = (kind: number) => wheel.getProbabilityConfigByType(kind).map(({ id }) => id);
  expect([odds(1)[0], odds(2)[0], odds(2).length]).toEqual([47, 98, 28]);
  RoleCtrl.getInstance().roleData!.lev = 30;
  expect([odds(1)[0], odds(2)[0]]).toEqual([1, 70]);
});
