import { beforeEach, describe, expect, it, vi } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import { receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { RoleInfo } from '../../common/global/RoleInfo';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { NetMgr } from '../../net/NetMgr';
import { PlatformMgr } from '../../platform/PlatformMgr';
import { MainConst } from '../main/MainConst';
import { MainCtrl } from '../main/MainCtrl';
import { EActivityId } from '../main/NCityConst';
import { RoleCtrl } from '../role/RoleCtrl';
import { chargeType } from './RechargeConst';
import { LimitedTimeGiftCtrl } from './LimitedTimeGiftCtrl';
import { RechargeCtrl } from './RechargeCtrl';
import { WelfareCtrl } from './WelfareCtrl';

const recharge = RechargeCtrl.getInstance();
const welfare = WelfareCtrl.getInstance();
const TABLES = [
  'charge_data',
  'charge_first_acc_data',
  'welfare_data',
  'grow_gift_data',
  'privilege_data',
  'charge_time_limit_gift_data',
];
const log = useGame(
  Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])),
  recharge,
  welfare,
  LimitedTimeGiftCtrl.getInstance(),
);

const pass = useTime();

const setRole = (role: Partial<RoleInfo>) => (RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), role));
const at = (month: number, day: number) => new Date(2026, month - 1, day, 12).getTime() / 1000;
const timeIs = (time: number) => vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(time);

/** The town's icons as they were last told: shown, and with a red dot. */
function icons() {
  const told = new Map<EActivityId, [isShown: boolean, isRed: boolean]>();
  MainCtrl.getInstance().addEventListener(MainConst.SET_TOWN_ICON, (id, isRed, isShown) => told.set(id, [isShown, isRed]));
  return told;
}

describe('what thanks for payments', () => {
  const state = (claimed: number[], since: number, isDailyClaimed = 0) =>
    receive(12301, {
      reward_his: claimed.map((reward_id) => ({ reward_id })),
      is_reward_dfc: isDailyClaimed,
      six_time: since,
      hundred_time: since,
    });

  it.each([
    ['nothing paid', { money: 0 }, [], at(3, 5), [true, false]],
    ['6 yuan', { money: 6 }, [], at(3, 5), [true, true]],
    ['claimed today', { money: 6 }, [1], at(3, 5), [true, false]],
    ['claimed yesterday', { money: 6 }, [1], at(3, 4), [true, true]],
    ['claimed on the last day of a month', { money: 6 }, [1, 2], at(2, 28), [true, true]],
    ['everything claimed', { money: 150 }, [1, 2, 3, 4, 5, 6], at(3, 1), [false, false]],
  ])('%s', (_, role, claimed, since, icon) => {
    setRole(role);
    timeIs(at(3, 5));
    const told = icons();
    state(claimed, since);
    expect(told.get(EActivityId.firstCharge)).toEqual(icon);
  });

  it('a payment lights the dot of the day without a question', () => {
    setRole({ every_day_charge: 17 });
    timeIs(at(3, 5));
    const told = icons();
    state([], 0);
    expect(told.get(EActivityId.dailyRecharge)).toEqual([true, false]);
    RoleCtrl.getInstance().SetRoleAttribute('every_day_charge', 18);
    expect(told.get(EActivityId.dailyRecharge)).toEqual([true, true]);
    state([], 0, 1);
    expect([told.get(EActivityId.dailyRecharge), log.closed, log.sent]).toEqual([[false, false], ['dailyRechargeUi'], []]);
    recharge.send12302(chargeType.type3, 7);
    receive(12302, { res: 0, msg: 'refused', reward_id: 7 });
    receive(12302, { res: 1, msg: '', reward_id: 7 });
    expect([log.tips, log.sent.map(([id]) => id)]).toEqual([['refused'], [12302, 12301]]);
  });
});

it('only the last list promises more gold for a first purchase', () => {
  const list = (...ids: number[]) => receive(12406, { reward_list: ids.map((id) => ({ id })) });
  list(1, 3);
  list(1);
  expect([1, 3, 4].map((id) => recharge.isGiftOpen(id))).toEqual([true, false, false]);
});

it('the platform takes the payment, or operators simulate it, once at a time', () => {
  recharge.rechargeMoney(14);
  recharge.rechargeMoney(14);
  const pay = vi.spyOn(PlatformMgr.getInstance(), 'pay').mockImplementation(() => {});
  vi.spyOn(PlatformMgr.getInstance(), 'isOutside', 'get').mockReturnValue(true);
  recharge.rechargeMoney(3);
  expect([log.sent, pay.mock.calls]).toEqual([[[10110, { cmd: 'iccnih 14' }]], [[3]]]);
});

describe('the pack of a new star', () => {
  const gifts = LimitedTimeGiftCtrl.getInstance();
  const offer = (...ids: number[]) =>
    receive(12305, { gift_list: ids.map((gift_id) => ({ gift_id, left_num: 1, expire_time: 900 })) });
  /** What the player is asked once his success is seen, or a little later. */
  const question = (isSeenNow = true) => {
    const ask = vi
      .spyOn(AlertCtrl.getInstance(), 'showAlert')
      .mockClear()
      .mockImplementation(() => {});
    if (isSeenNow) gifts.showLimitedTimeGiftAlert();
    pass(1000);
    return ask.mock.lastCall?.[0];
  };
  beforeEach(() => {
    timeIs(800);
    receive(12306, { gift_id: 4 });
  });

  it('is offered once, as soon as it can be bought', () => {
    expect([question(), log.sent]).toEqual([undefined, [[12305, {}]]]);
    offer(4);
    const { backFun, str } = question(false)!;
    expect([str, question()]).toEqual(['恭喜你激活了8星武将养成礼，是否前往购买？', undefined]);
    backFun!();
    offer();
    backFun!();
    expect([log.opened, log.tips]).toEqual([['limitedTimeGiftUi'], ['活动已结束']]);
  });

  it('whose product is a quiet one is fetched without a word, and an earlier one keeps its question', () => {
    offer(4);
    log.sent.length = 0;
    receive(12306, { gift_id: 7 });
    expect([log.sent, question()?.str]).toEqual([[[12305, {}]], '恭喜你激活了8星武将养成礼，是否前往购买？']);
  });

  it.each([
    ['it has run out', () => void timeIs(900)],
    ['it was bought', () => receive(12307, { res: 1, msg: '', gift_id: 4, left_num: 0 })],
    [
      'somebody else plays',
      () => {
        gifts.clearCtrlState();
        offer(4);
      },
    ],
  ])('is not offered any more when %s', (_, happens) => {
    offer(4);
    happens();
    expect(question()).toBeUndefined();
  });
});

describe('welfare', () => {
  const signIn = { is_sign: 1, acc_days: 3, acc_cycle: 1, cont_days: 2, cont_cycle: 1, is_cont_award: 0, is_crg_award: 0 };

  it('signing in is worth a dot while something of today is left', () => {
    const isRed = (change: Partial<typeof signIn>, every_day_charge = 0) => {
      setRole({ every_day_charge });
      receive(30101, { ...signIn, ...change });
      return welfare.getCurlModel().signInRedFlag;
    };
    expect([isRed({ is_sign: 0 }), isRed({}), isRed({}, 6), isRed({ is_crg_award: 1 }, 6)]).toEqual([true, false, true, false]);
    expect([isRed({ cont_days: 3 }), isRed({ cont_days: 3, is_cont_award: 1 })]).toEqual([true, false]);
    isRed({ is_sign: 0 });
    receive(30102, { res: 1, msg: '' });
    expect(welfare.getCurlModel().scmd30101Data).toMatchObject({ is_sign: 1, acc_days: 4, cont_days: 3 });
  });

  it('growth gifts cost gold on all but the oldest servers', () => {
    const threshold = new Date(2019, 8, 3).getTime() / 1000;
    const asked = [threshold - 1, threshold].map((opened) => {
      log.sent.length = 0;
      vi.spyOn(NetMgr.getInstance(), 'getOpenServerTime').mockReturnValue(opened);
      welfare.finishAutoConnect();
      return log.sent.map(([id]) => id);
    });
    expect(asked).toEqual([
      [30101, 30105, 30108, 30112, 30116, 31001],
      [30101, 30105, 30108, 30112, 30118, 31001],
    ]);
  });

  it('a growth gift for gold has its dot until the player has looked, a free one until it is taken', () => {
    const model = welfare.getCurlModel();
    const isRed = [4000, 0].map((gold) => {
      setRole({ money: 100, gold });
      receive(30118, { gift_list: [] });
      model.setGrowUpGiftRed(false);
      return model.groupUpGiftFlag;
    });
    const [free] = model.getGrowGiftList();
    receive(30118, { gift_list: [{ id: free.gift_id, buy_times: 1 }] });
    expect([free.present_price, ...isRed, model.groupUpGiftFlag]).toEqual([0, true, true, false]);
  });

  it('with its last reward a grade of the fund gives way to the next', () => {
    const showAlert = vi.spyOn(AlertCtrl.getInstance(), 'showAlert').mockImplementation(() => {});
    const ids = welfare
      .getCurlModel()
      .getFundListByType(1)
      .map(({ id }) => id);
    receive(30112, { grade: 1, fund_list: ids.map((fund_id, i) => ({ fund_id, is_reward: i < 4 ? 1 : 0, is_reach: 1 })) });
    const claimed = (i: number, reward_all = 0) => receive(30114, { res: 1, msg: '', fund_id: ids[i], reward_all });
    claimed(4);
    expect([log.sent, welfare.getCurlModel().getFundListByType(1)[0].id]).toEqual([[], ids[5]]);
    claimed(5, 1);
    expect([log.sent.map(([id]) => id), showAlert.mock.calls.length]).toEqual([[30112], 1]);
  });

  it('privileges for gold have their dot when a player first hears of them, and again for the next player', () => {
    const model = welfare.getCurlModel();
    setRole({ lev: 80 });
    const isRed = () => {
      receive(31001, { privilege_list: [] });
      return model.privilegeShopFlag;
    };
    const first = isRed();
    model.setPrivilegerRes(false);
    const seen = isRed();
    welfare.clearCtrlState();
    expect([first, seen, isRed()]).toEqual([true, false, true]);
  });

  it('a privilege is there from the moment it was bought', () => {
    const has = () => welfare.getCurlModel().getPrivilegeGiftStatus(72);
    receive(31002, { res: 1, msg: '', gift_id: 72, expire_date: 5 });
    expect(has()).toBe(false);
    receive(31001, { privilege_list: [] });
    expect(has()).toBe(false);
    receive(31002, { res: 1, msg: '', gift_id: 72, expire_date: 5 });
    expect(has()).toBe(true);
  });
});
