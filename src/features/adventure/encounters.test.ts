import { expect, it, vi } from 'vitest';
import { messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { Schedule } from '../../core/Schedule';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { woundedHeroSchema } from '../../net/sharedSchemas';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { ERewardKind } from '../../player/bag/HeldRewards';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { AdventureAnswerUi } from './AdventureAnswerUi';
import { AdventureBoxUi } from './AdventureBoxUi';
import { AdventureCtrl } from './AdventureCtrl';
import { AdventureConst } from './AdventureConst';
import { adventureMessages } from './adventureMessages';
import { AdventureMorraUi } from './AdventureMorraUi';
import { AdventureMyShopUi } from './AdventureMyShopUi';
import { AdventureShopBuyUi } from './AdventureShopBuyUi';
import { AdventureTalkUi } from './AdventureTalkUi';
import { encounterMessages } from './encounterMessages';
import { getAnswerRwardList } from './Encounters';
import { feature } from './feature';
import { Spin } from './wheel';

const tomb = AdventureCtrl.getInstance();
const log = useGame({}, BackpackCtrl.getInstance(), tomb);
const views = useViews();
const pass = useTime();

const RULE = '[{1,[{16,100},{4,5000}]},{2,[{16,200}]},{3,[{16,300}]}]';

it('reads what so many right answers bring', () => {
  expect(getAnswerRwardList(RULE, 1)).toEqual([
    { base_id: 16, quantity: 100 },
    { base_id: 4, quantity: 5000 },
  ]);
  expect(getAnswerRwardList(RULE, 3)).toEqual([{ base_id: 16, quantity: 300 }]);
  expect([getAnswerRwardList(RULE, 0), getAnswerRwardList('', 1)]).toEqual([[], []]);
});

it('each question takes one answer, marks it, and leads to the next', () => {
  const onceCall = vi.spyOn(Schedule.getInstance(), 'onceCall');
  const quiz = views.show(AdventureAnswerUi, ViewConst.adventureAnswerUi);
  const options = { option1: '1', option2: '2', option3: '3', option4: '4' };
  const ask = (index: number) => receive(11069, { grid_id: 8, eid: 9, index, correct: 0, desc: '谁？', ...options, rule: RULE });
  ask(1);
  expect(quiz.indexLabel.text).toBe('第1/3题');
  tap(quiz.item1.btn);
  tap(quiz.item2.btn);
  expect(log.sent).toEqual([[11070, { grid_id: 8, answer: 2 }]]);
  receive(11070, { res: 1, msg: '', answer: 2, real_answer: 4 });
  const marks = () => [quiz.item0, quiz.item1, quiz.item2, quiz.item3].map(({ statusImg }) => statusImg.visible);
  expect(marks()).toEqual([false, true, false, true]);
  ask(2);
  expect(marks()).toEqual([false, false, false, false]);
  ask(3);
  receive(11070, { res: 1, msg: '', answer: 1, real_answer: 1 });
  expect(onceCall.mock.calls.map(([pause]) => pause)).toEqual([1500, 1000]);
});

it('a riddle that the tomb refuses leaves no empty window, and other refusals leave the riddle', () => {
  const quiz = views.show(AdventureAnswerUi, ViewConst.adventureAnswerUi);
  const refuse = () => receive(11088, { msg: '事件已结束' });
  quiz.onShow();
  receive(11069, messageWith(encounterMessages.recv[11069], { grid_id: 8, index: 1 }));
  refuse();
  expect(log.closed).toEqual([]);
  quiz.onShow();
  refuse();
  expect([log.closed, log.tips]).toEqual([[ViewConst.adventureAnswerUi], ['事件已结束', '事件已结束']]);
});

it.each([
  [AdventureConst.EVENT_TYPE_14, 3],
  [AdventureConst.EVENT_TYPE_15, 2],
])('of what can be answered on a slab of kind %i only %i replies have a place', (etype, places) => {
  const slab = messageWith(adventureMessages.recv[11060].grid_list[0], { id: 8, etype });
  const hero_list = [messageWith(woundedHeroSchema, { id: 1, hp: 1 })];
  receive(11060, messageWith(adventureMessages.recv[11060], { sign: 2, grid_list: [slab], hero_list }));
  const window = views.show(AdventureTalkUi, ViewConst.adventureTalkUi);
  receive(11072, { grid_id: 8, list: [0, 1, 2, 3, 4].map((index) => ({ index, desc: 'who?', talk: `${index}`, loss: 0 })) });
  const replies = [window.talkGroup0, window.talkGroup1, window.talkGroup2];
  expect(replies.filter(({ visible }) => visible)).toHaveLength(places);
  tap(replies[1]);
  expect(log.sent.at(-1)).toEqual([11073, { grid_id: 8, index: 2 }]);
});

it('a hand is thrown once, for the stake that was chosen last', () => {
  const game = views.show(AdventureMorraUi, ViewConst.adventureMorraUi);
  tomb.sendEvent(AdventureConst.SET_ADVENTURE_MORRA_UI_DATA, { id: 5, money1: 1, money2: 2, money3: 3, money4: 4 });
  for (const part of [game.btn1, game.moneyGroup3, game.moneyGroup1, game.btn2, game.btn3, game.moneyGroup4]) tap(part);
  expect(log.sent).toEqual([[11074, { grid_id: 5, bet: 1, guess: 2 }]]);
  expect(log.tips).toEqual(['请选下注', '划拳中']);
});

it('what was bought while the line broke is sold when the player is back', () => {
  const goods = { loss_item: 4, loss_num: 1, gain_item: 16, gain_num: 1, discount: 5, ori_price: 2 };
  const ware = (aid: number, is_sell: number) => ({ ...goods, aid, is_sell });
  const board = messageWith(adventureMessages.recv[11060], {
    sign: 2,
    hero_list: [messageWith(woundedHeroSchema, { id: 1, hp: 1 })],
  });
  receive(11060, board);
  const shop = views.show(AdventureMyShopUi, ViewConst.adventureMyShopUi);
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => id === ViewConst.adventureMyShopUi);
  receive(11067, { grid_id: 8, list: [ware(1, 0), ware(2, 0)] });
  log.sent.length = 0;
  receive(11060, board);
  expect(log.sent).toContainEqual([11061, {}]);
  receive(11061, { list: [ware(1, 1), ware(2, 0)] });
  expect([shop.item0, shop.item1].map(({ stampImg }) => stampImg.visible)).toEqual([true, false]);
  // He has closed it before the answer.
  log.opened.length = 0;
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(false);
  vi.spyOn(NetMgr.getInstance(), 'isRepeating', 'get').mockReturnValue(true);
  receive(11061, { list: [ware(1, 1), ware(2, 0)] });
  expect(log.opened).toEqual([]);
});

it('the prize is told when the wheel is gone, whoever closed it, and whichever came first', () => {
  const visible = vi
    .spyOn(ViewMgr.getInstance(), 'viewIsVisible')
    .mockImplementation((id) => id === ViewConst.adventureLotteryUi);
  const win = () => receive(17021, { notice_type: ERewardKind.adventure, list: [{ base_id: 4, num: 1 }] });
  win();
  expect(log.opened).toEqual([]);
  visible.mockReturnValue(false);
  feature.afterClose![ViewConst.adventureLotteryUi]();
  expect(log.opened).toEqual([ViewConst.backpackGetAwardTipsUi]);
  win();
  expect(log.opened).toHaveLength(2);
});

it('only who has waited long for a riddle leaves it by a tap beside it', () => {
  const quiz = views.show(AdventureAnswerUi, ViewConst.adventureAnswerUi);
  const [mask] = quiz.children;
  tap(mask);
  expect(log.closed).toEqual([]);
  pass(10_000);
  tap(mask);
  expect(log.closed).toEqual([ViewConst.adventureAnswerUi]);
});

it('a merchant sells at his price, and a purchase is confirmed once: the next tap meets no other price', () => {
  const shop = views.show(AdventureMyShopUi, ViewConst.adventureMyShopUi);
  const dialog = views.show(AdventureShopBuyUi, ViewConst.adventureShopBuyUi);
  const goods = { is_sell: 0, loss_item: 4, loss_num: 900, gain_item: 16, gain_num: 3, discount: 5, ori_price: 1800 };
  receive(11067, { grid_id: 8, list: [1, 2].map((aid) => ({ ...goods, aid })) });
  tap(shop.item1.buyGroup);
  tap(dialog.okBtn);
  expect([shop.item1.priceLabel.text, dialog.okBtn.priceLabel.text]).toEqual(['900', '900']);
  expect([log.sent, log.closed]).toEqual([[[11068, { id: 2, grid_id: 8 }]], []]);
});

it('a single key opens a chest', () => {
  const keys = vi.spyOn(PropsCtrl.getInstance(), 'ownedNum').mockReturnValue(0);
  const { openBtn } = views.show(AdventureBoxUi, ViewConst.adventureBoxUi);
  tomb.sendEvent(AdventureConst.SET_ADVENTURE_BOX_DATA, 8);
  tap(openBtn);
  keys.mockReturnValue(1);
  tap(openBtn);
  expect([log.tips, log.sent]).toEqual([['钥匙数量不足！'], [[11063, { grid_id: 8 }]]]);
});

it.each([
  [9, 93],
  [8, 104],
])('the light that goes for place %i stops after %i steps', (goal, wanted) => {
  const spin = new Spin(goal, 0);
  const places: number[] = [];
  const times: number[] = [];
  for (let now = 0; !spin.hasStopped; now += 10) {
    const place = spin.turn(now);
    if (place) {
      places.push(place);
      times.push(now);
    }
  }
  expect(places).toHaveLength(wanted);
  expect(places.at(-1)).toBe(goal);
  expect([times[0], times[1] - times[0], times.at(-1)! - times.at(-2)!]).toEqual([200, 190, goal === 9 ? 190 : 200]);
});
