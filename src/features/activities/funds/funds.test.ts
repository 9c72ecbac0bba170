import { expect, it, vi } from 'vitest';
import { receive, useGame } from '../../../../test/game';
import { tap, useViews } from '../../../../test/views';
import { NetMgr } from '../../../net/NetMgr';
import { EActivityId } from '../../../player/main/NCityConst';
import { CityCtrl } from '../../mainscreen/city/CityCtrl';
import { OverFlowFundsCtrl } from './OverFlowFundsCtrl';
import { OverFlowFundsUi, OverFlowFundsUi2 } from './OverFlowFundsMainView';

const day = (id: number) => ({ id, fund_id: 81, day: id, award: '', preview_award: '' });
const log = useGame(
  { charge_fund_data: { 1: { 82: { fund_id: 82, month_id: 5 } }, 2: { 1: day(1), 2: day(2) } } },
  OverFlowFundsCtrl.getInstance(),
);
const views = useViews();

it('a fund that was just bought ends the countdown of the sale, and says that no day counts yet', () => {
  const city = CityCtrl.getInstance();
  const now = NetMgr.getInstance().getTime();
  const captions: unknown[] = [];
  vi.spyOn(city, 'addAcivityBtn').mockImplementation(() => {});
  vi.spyOn(city, 'setAcivityBtnTime').mockImplementation((id, time) => void captions.push([id, time]));
  vi.spyOn(city, 'setActivyBtnDesc').mockImplementation((id, text) => void captions.push([id, text]));
  const page = views.show(OverFlowFundsUi, 'page');
  const sale = { card_list: [], buy_start_time: now - 10, buy_end_time: now + 10 };
  receive(12303, { fund_list: [], ...sale });
  const fund = { id: 81, day: 0, reward_his: [], active_time: now, expire_time: now };
  receive(12303, { fund_list: [fund], ...sale });
  expect(captions).toEqual([
    [EActivityId.premiumFund, now + 10],
    [EActivityId.premiumFund, ''],
  ]);
  expect([page.dayLab.text, page.getBtn.label, page.getBtn.enabled]).toEqual(['当前累计：0天', '已领取', false]);
});

it('today’s reward is claimed first, and then what was missed', () => {
  vi.spyOn(CityCtrl.getInstance(), 'addAcivityBtn').mockImplementation(() => {});
  const { getBtn } = views.show(OverFlowFundsUi, 'page');
  const fund = { id: 81, day: 2, reward_his: [], active_time: 0, expire_time: 0 };
  receive(12303, { fund_list: [fund], card_list: [], buy_start_time: 0, buy_end_time: 0 });
  for (const reward_id of [2, 1, 0]) {
    tap(getBtn);
    if (reward_id) receive(12304, { res: 1, msg: '', reward_id });
  }
  expect(log.sent).toEqual([2, 1].map((reward_id) => [12304, { reward_id }]));
});

it.each([
  ['buys the other while it is sold', 10, [{ id: 5 }], [[10110, { cmd: 'iccnih 82' }]], []],
  ['buys it where nobody knows until when', undefined, [{ id: 5 }], [[10110, { cmd: 'iccnih 82' }]], []],
  ['needs a month card for the other', 10, [], [], ['请先激活至尊月卡']],
  ['hears that the sale is over', 0, [{ id: 5 }], [], ['活动已结束']],
])('who has one fund %s', (_, left, card_list, paid, tips) => {
  vi.spyOn(CityCtrl.getInstance(), 'addAcivityBtn').mockImplementation(() => {});
  const now = 1_000_000;
  vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(now);
  const fund = { id: 81, day: 0, reward_his: [], active_time: now, expire_time: now };
  receive(12303, { fund_list: [fund], card_list, buy_start_time: 1, buy_end_time: left === undefined ? 0 : now + left });
  const { buyBtn } = views.show(OverFlowFundsUi2, 'page');
  tap(buyBtn);
  expect([log.sent, log.tips, buyBtn.refusedWhen!()]).toEqual([paid, tips, tips.length > 0]);
});
