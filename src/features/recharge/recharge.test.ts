import { expect, it, vi } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import { receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { NetMgr } from '../../net/NetMgr';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { chargeType, tabType } from '../../player/payments/RechargeConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { RechargeFirstUi } from './RechargeFirstUi';
import { RechargeHallUi } from './RechargeHallUi';
import { RechargeSuperUi } from './RechargeSuperUi';

const TABLES = ['charge_first_acc_data', 'charge_data', 'privilege_data', 'item_data', 'hero_data', 'effect_data'];
const log = useGame(
  Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])),
  RechargeCtrl.getInstance(),
  WelfareCtrl.getInstance(),
);
const views = useViews();

const DAY = 86_400;
const now = new Date(2026, 2, 5, 12).getTime() / 1000;
const told = (...claimed: number[]) =>
  receive(12301, { reward_his: claimed.map((reward_id) => ({ reward_id })), is_reward_dfc: 0, six_time: now, hundred_time: now });

it('the rewards of a new day choose the tab when they are told, and nothing after the player has', () => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { money: 6 });
  const time = vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(now);
  told(1);
  time.mockReturnValue(now + DAY);
  const { tabGroup, itemGroup2, moneyLab, goBtn } = views.show(RechargeSuperUi, ViewConst.rechargeSuperUi);
  expect([tabGroup.visible, moneyLab.text, goBtn.label]).toEqual([true, '已累充：6元', '前往充值']);
  told(1);
  expect(goBtn.label).toBe('领取奖励');
  tap(itemGroup2);
  told(1);
  expect(goBtn.label).toBe('前往充值');
});

it('each thanks for payments is claimed in its turn', () => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { money: 100, every_day_charge: 18 });
  vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(now + 2 * DAY);
  told(1);
  const ofToday = views.show(RechargeFirstUi, ViewConst.dailyRechargeUi);
  const ofAll = views.show(RechargeSuperUi, ViewConst.rechargeSuperUi);
  log.sent.length = 0;
  for (const claim of [[ofToday.getBtn], [ofAll.itemGroup1, ofAll.goBtn], [ofAll.itemGroup2, ofAll.goBtn]]) {
    for (const button of claim) tap(button);
    NetMgr.getInstance().forgetRequests();
  }
  expect(log.sent.map(([, data]) => data)).toEqual([
    { type: chargeType.type3, reward_id: 7 },
    { type: chargeType.type1, reward_id: 2 },
    { type: chargeType.type2, reward_id: 4 },
  ]);
});

it('the dot of the privileges goes out also for whoever is led to them', () => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 80 });
  const welfare = WelfareCtrl.getInstance().getCurlModel();
  receive(31001, { privilege_list: [] });
  const before = welfare.privilegeShopFlag;
  RechargeCtrl.getInstance().showRechargeView(tabType.privilegeShop);
  views.show(RechargeHallUi, ViewConst.rechargeHallUi);
  expect([before, welfare.privilegeShopFlag]).toEqual([true, false]);
});
