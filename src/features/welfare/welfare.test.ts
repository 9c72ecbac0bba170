import { expect, it, vi } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import { receive, useGame } from '../../../test/game';
import { tap, useViews, within } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { NetMgr } from '../../net/NetMgr';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { MonthCardUi } from './MonthCardUi';
import { SignInItemUi } from './SignInListItemUi';
import { SignInUi } from './SignInUi';

const TABLES = ['welfare_data', 'item_data'];
const log = useGame(Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])), WelfareCtrl.getInstance());
const views = useViews();

it('a day brings its reward, the box that it reaches, and its reward once more for a payment', () => {
  const role = (RoleCtrl.getInstance().roleData = new RoleInfo());
  const state = { is_sign: 0, acc_days: 2, acc_cycle: 1, cont_days: 2, cont_cycle: 1, is_cont_award: 0, is_crg_award: 0 };
  receive(30101, state);
  const page = views.show(SignInUi, 'page');
  /** Whatever can be tapped is. */
  const claimed = () => {
    log.sent.length = 0;
    page.stage!.validateNow();
    for (const one of [page.boxBtn1, page.boxBtn2, ...within(page).filter((part) => part instanceof SignInItemUi)]) tap(one);
    for (const [id] of log.sent) receive(id as 30102, { res: 1, msg: '' });
    return log.sent.map(([id]) => id);
  };
  const days = [claimed(), claimed(), claimed()];
  role.every_day_charge = 6;
  expect([...days, claimed(), claimed()]).toEqual([[30102], [30103], [], [30104], []]);
});

it('each month card brings its own gold', () => {
  vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(800);
  const cards = WelfareCtrl.getInstance().getCurlModel().getMonthCardList();
  receive(30105, {
    card_list: cards.map(({ month_id }) => ({ card_id: month_id, expire: 900, is_award: 0, buy_times: 1, charge: 0 })),
  });
  const { card1, card2 } = views.show(MonthCardUi, 'page');
  log.sent.length = 0;
  for (const card of [card1, card2]) {
    tap(card.getBtn);
    receive(30107, { res: 1, msg: '', card_id: 0 });
  }
  expect(log.sent).toEqual(cards.map(({ month_id }) => [30107, { card_id: month_id }]));
});
