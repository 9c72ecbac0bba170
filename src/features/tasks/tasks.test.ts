import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ETaskState, inPlace } from '../../player/goals/Goal';
import '../../../test/doors';
import { catalogue, heard, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { EntityMgr } from '../../battle/EntityMgr';
import { FightCtrl } from '../../battle/FightCtrl';
import { AlertConst, type NormalAlertData } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import type { GuideStep } from '../../core/views/GuideStep';
import { NetMgr } from '../../net/NetMgr';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { AchieveActUi } from './AchieveActUi';
import { AchieveConst } from './AchieveConst';
import { AchieveCtrl } from './AchieveCtrl';
import { ZhanLingBuyLevUi } from './pass/ZhanLingBuyLevUi';
import { ZhanLingRewardRenderer } from './pass/ZhanLingRewardRenderer';
import { ZhanLingShiLianUi } from './pass/ZhanLingShiLianUi';

const DAY = 86_400;
const NOW = 1_000_000;
const { doing, finish, gain } = ETaskState;

const item = (base_id: number, num: number) => ({ type: 'gain', label: 'item', base_id, num });
const level = (lev: number, award: unknown, award2: unknown) => ({ id: 1, lev, exp: 1000, all_exp: lev * 1000, award, award2 });
const trial = (task_id: number) => ({ id: 1, task_id, title: 'trial', desc: String(task_id), award: 500, link: 400 });

const ctrl = AchieveCtrl.getInstance();
const log = useGame(
  {
    item_data: catalogue({ 7: {}, 8: {}, 57: {} }),
    achieve_data: {
      achieve: {
        101: { id: 101, type: 1, name: 'ten', client_value: 10 },
        102: { id: 102, type: 1, name: 'twenty', client_value: 20 },
      },
    },
    daily_task_data: {
      task_preview: {},
      daily_task: {
        1: { task_id: 1, name: 'one', value: 1 },
        2: { task_id: 2, name: 'two', value: 2 },
        3: { task_id: 3, name: 'three', value: 3 },
      },
    },
    war_order_data: {
      2: { 1: { id: 1, lev_price: 600, charge_id: 1301, max_lev: 4, exp_item_id: 57 } },
      3: {
        1: level(1, { 0: item(7, 2) }, { 0: item(8, 1) }),
        2: level(2, { 0: item(7, 3) }, { 0: item(7, 5), 1: item(8, 1) }),
        3: level(3, '', { 0: item(8, 4) }),
        4: level(4, '', { 0: item(8, 4) }),
      },
      4: { 1: trial(1001), 2: trial(1002), 3: trial(1003) },
      5: {},
      6: {},
    },
  },
  ctrl,
);

const views = useViews();
const pass = useTime();

const isRed = (name: string) => RedCtrl.getInstance().getRedDotIsShow(name);
const { TASK_RED, ACHIEVE_RED, ACHIEVE_ACT_RED, ZHAN_LING_RED_MAIN, ZHAN_LING_RED_LEV_REWARD_PAGE } = AchieveConst;
const stand = (lev: number) => (RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev }));

beforeEach(() => {
  RedCtrl.getInstance().clearCtrlState();
  stand(30);
});

it('the server is asked once, when the role has reached the level', () => {
  stand(5);
  ctrl.reqDataBeforeEnter();
  RoleCtrl.getInstance().SetRoleAttribute('lev', 6);
  RoleCtrl.getInstance().SetRoleAttribute('lev', 7);
  expect(log.sent.map(([id]) => id)).toEqual([12501, 30501, 19121, 19122]);
});

const task = (task_id: number, status: number) => ({ task_id, progress: 0, status });
const points = { max_active: 100, active: 30, active_list: [finish, doing, doing, doing].map((status) => ({ status })) };

describe('tasks', () => {
  it('that can be claimed stand on top, and keep their places in an open page', () => {
    receive(30501, { task_list: [task(1, gain), task(2, doing), task(3, finish)], ...points });
    const shown = ctrl.tasks.goals;
    expect(shown.map(({ id }) => id)).toEqual([3, 2, 1]);
    shown[0].claim();
    expect(log.sent).toEqual([[30503, { task_id: 3 }]]);
    receive(30503, { res: 1, msg: '', task_id: 3 });
    receive(30502, { task_id: 2, progress: 2 });
    expect(inPlace(shown, ctrl.tasks.goals).map(({ id, state }) => [id, state])).toEqual([
      [3, gain],
      [2, finish],
      [1, gain],
    ]);
  });

  it('and chests light the dot until all is claimed; a chest that is not full shows what it holds', () => {
    receive(30501, { task_list: [task(1, finish)], ...points });
    receive(30503, { res: 1, msg: '', task_id: 1 });
    ctrl.tasks.taskBoxClick(0);
    ctrl.tasks.taskBoxClick(1);
    expect([log.sent, log.opened, isRed(TASK_RED)]).toEqual([[[30504, { index: 1 }]], ['comAwardPreUi'], true]);
    receive(30504, { res: 1, msg: '', index: 1 });
    expect([isRed(TASK_RED), isRed(ACHIEVE_ACT_RED)]).toEqual([false, false]);
  });
});

it('news of a task wait for the end of a fight, and are none once it has been claimed', () => {
  FightCtrl.getInstance();
  vi.spyOn(MainCtrl.getInstance(), 'isCurFunc').mockReturnValue(true);
  const isFighting = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting');
  const told = (isClaimed: boolean) => {
    receive(30501, { task_list: [task(1, doing)], ...points, active_list: [] });
    isFighting.mockReturnValue(true);
    receive(30502, { task_id: 1, progress: 1 });
    pass(1000, 1000);
    expect(log.opened).toEqual([]);
    if (isClaimed) receive(30503, { res: 1, msg: '', task_id: 1 });
    isFighting.mockReturnValue(false);
    pass(500, 500, 500);
    return log.opened.splice(0);
  };
  expect([told(false), told(true)]).toEqual([['achieveActTipsUi'], []]);
});

it('of a series the next achievement follows the claimed one, and comes on top when it is reached', () => {
  receive(12501, {
    achieve_list: [
      { id: 101, progress: 10, status: finish },
      { id: 7, progress: 0, status: doing },
    ],
  });
  expect(isRed(ACHIEVE_RED)).toBe(true);
  ctrl.achievements.goals[0].claim();
  expect(log.sent).toEqual([[12503, { id: 101 }]]);
  receive(12502, { id: 102, progress: 20 });
  receive(12503, { res: 1, msg: '', id: 101 });
  expect(ctrl.achievements.goals.map(({ id, state }) => [id, state])).toEqual([[102, finish]]);
  receive(12503, { res: 1, msg: '', id: 102 });
  expect(isRed(ACHIEVE_RED)).toBe(false);
});

it('the next achievement comes also to a list in which nothing is left, and to none before it is known', () => {
  receive(12502, { id: 102, progress: 1 });
  expect(ctrl.achievements.goals).toEqual([]);
  receive(12501, { achieve_list: [{ id: 101, progress: 10, status: finish }] });
  receive(12503, { res: 1, msg: '', id: 101 });
  receive(12502, { id: 102, progress: 1 });
  expect(ctrl.achievements.goals.map(({ id }) => id)).toEqual([102]);
});

it('the tutorial finds the first reward, and whatever else is in the window', () => {
  receive(30501, { task_list: [task(1, finish)], ...points });
  ctrl.openAchieveActUi();
  const window = views.show(AchieveActUi, 'achieveActUi');
  const find = (targetPath: string) => window.guideTarget({ targetPath } as GuideStep);
  expect([find('TaskPage_gainBtn')?.name, find('resizeGroup_backBtn')]).toEqual(['gainBtn', window.backBtn]);
});

describe('the battle pass', () => {
  const season = {
    id: 1,
    is_adv: 0,
    start_time: 0,
    end_time: NOW + 10 * DAY,
    is_reward_week: 0,
    lev: 2,
    exp: 200,
    status: 1,
    week_end_time: 0,
  };
  const had = (lev: number, is_reward: number, is_adv_reward: number) => ({ lev, is_reward, is_adv_reward });
  const begin = (changes: Partial<typeof season> = {}, lev_award = [had(1, 1, 0), had(2, 1, 0), had(3, 1, 0), had(4, 1, 0)]) => {
    const now = { ...season, ...changes };
    receive(19121, now);
    receive(19122, { ...now, lev_award, week_tasks: [], month_tasks: [] });
  };
  beforeEach(() => void vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(NOW));

  it.each([
    ['everything free was had', {}, undefined, false, 3],
    ['the advanced pass makes them due again', { is_adv: 1 }, undefined, true, 1],
    ['a level of which nothing is known', {}, [had(1, 1, 0)], true, 2],
    ['the season is over', { status: 2 }, [], false, 1],
  ])('%s', (_, changes, awards, red, next) => {
    begin(changes, awards);
    expect([isRed(ZHAN_LING_RED_LEV_REWARD_PAGE), ctrl.pass.nextLevel]).toEqual([red, next]);
  });

  it('a level is claimed by a tap on what glows there', () => {
    begin({}, []);
    const row = new ZhanLingRewardRenderer();
    row.data = ctrl.pass.levels[1];
    tap(row.normalItem);
    expect(log.sent).toEqual([[19129, { lev: 2 }]]);
  });

  it('bought levels bring their rewards by sorts of goods, the advanced ones only to buyers', () => {
    const upTo = (levels: number) => ctrl.pass.rewardsUpTo(levels).map(({ base_id, quantity }) => [base_id, quantity]);
    begin({ lev: 0 });
    expect(upTo(2)).toEqual([[7, 5]]);
    begin({ lev: 0, is_adv: 1 });
    expect([upTo(2), upTo(3)]).toEqual([
      [
        [7, 10],
        [8, 2],
      ],
      [
        [7, 10],
        [8, 6],
      ],
    ]);
  });

  it('levels are bought for what they cost together', () => {
    begin({ lev: 0 });
    const dialog = views.show(ZhanLingBuyLevUi, 'levels');
    dialog.numberBar.setCurNum(3);
    tap(dialog.okBtn);
    expect([dialog.costLabel.text, log.sent]).toEqual(['1800', [[19126, { num: 3 }]]]);
  });

  it('the bar counts from the first level, and is full at the top', () => {
    begin();
    expect(ctrl.pass.experience).toEqual({ value: 2200, maximum: 3000 });
    begin({ lev: 4, exp: 0 });
    expect([ctrl.pass.experience, ctrl.pass.isFull]).toEqual([{ value: 4000, maximum: 4000 }, true]);
  });

  it('one of a kind without a name here is left out, and the tasks stay', () => {
    begin();
    begin({ id: 9 });
    ctrl.openAchieveActUi();
    const window = views.show(AchieveActUi, 'achieveActUi');
    expect([ctrl.shownKind, isRed(ZHAN_LING_RED_MAIN), window.tabList.shown.length]).toEqual([0, false, 2]);
  });

  it('another season opens the window anew, on the page that was open, and closes what the last one sold', () => {
    begin();
    ctrl.openAchieveActUi();
    views.show(AchieveActUi, 'achieveActUi').selectTab(3);
    const reopen = vi.spyOn(ctrl, 'openAchieveActUi');
    begin({ lev: 3 });
    expect(reopen).not.toHaveBeenCalled();
    begin({ id: 2 });
    expect(reopen).toHaveBeenLastCalledWith(3);
    expect([...new Set(log.closed)]).toEqual(['zhanLingBuyLevUi', 'zhanLingAdvanceUi', 'achieveActUi']);
  });

  it('trials are told one by one, and light their dot', () => {
    begin();
    const one = (id: number, status: number) => ({ id, value: 1, target_value: 2, status });
    receive(19124, { week_tasks: [one(1002, doing), one(1001, gain), one(9, finish), one(1003, finish)] });
    const trials = ctrl.pass.trials('week_tasks');
    expect([trials.map(({ id }) => id), isRed(ZHAN_LING_RED_MAIN)]).toEqual([[1003, 1002, 1001], true]);
    receive(19125, { month_tasks: [one(1002, finish)] });
    for (const { claim } of [trials[0], ...ctrl.pass.trials('month_tasks')]) claim();
    expect(log.sent).toEqual([
      [19130, { id: 1003 }],
      [19131, { id: 1002 }],
    ]);
    receive(19125, { month_tasks: [one(1002, gain)] });
    receive(19124, { week_tasks: [one(1003, gain), one(9, gain)] });
    expect(isRed(ZHAN_LING_RED_MAIN)).toBe(false);
  });

  it.each([
    ['lacks the advanced pass is offered it', {}, true, '', '请先购买进阶战令'],
    ['has it learns that the gift waits', { is_adv: 1 }, false, '点击领取', 19128],
    [
      'has taken the gift learns when the next one comes',
      { is_adv: 1, is_reward_week: 1 },
      false,
      '24:00:00后可领',
      '本周已领取',
    ],
  ])('among the trials whoever %s', (_, changes, isOffered, hint, answer) => {
    begin({ week_end_time: NOW + DAY, ...changes });
    const { jiesuoBtn, lockImg, giftTimeLabel, giftBtn } = views.show(ZhanLingShiLianUi, 'trials');
    tap(giftBtn);
    expect([...log.tips, ...log.sent.map(([id]) => id)]).toEqual([answer]);
    expect([jiesuoBtn.visible, lockImg.visible, giftTimeLabel.visible ? giftTimeLabel.text : '']).toEqual([
      isOffered,
      isOffered,
      hint,
    ]);
  });

  it.each([
    [7, 'pays at once', ['iccnih 1301'], []],
    [6, 'asks first', [], ['aletNormalUi']],
    [0, 'asks first', [], ['aletNormalUi']],
    [-1, 'is over', [], []],
  ])('with %i days left a purchase %s', (days, _, paid, asked) => {
    begin({ end_time: NOW + days * DAY + 60 });
    ctrl.pass.buyZhanLingAdvanceHandler();
    expect([log.sent.map(([, data]) => (data as { cmd: string }).cmd), log.opened]).toEqual([paid, asked]);
  });

  it.each([
    ['the season is over', () => void vi.spyOn(NetMgr.getInstance(), 'getTime').mockReturnValue(NOW + 60), ['活动已结束']],
    ['the last purchase has come', () => begin({ end_time: NOW + 60, is_adv: 1 }), []],
  ])('who agrees when %s pays nothing', (_, happens, tips) => {
    const questions = heard(AlertCtrl.getInstance(), AlertConst.SET_NORMAL_ALERT_DATA);
    begin({ end_time: NOW + 60 });
    ctrl.pass.buyZhanLingAdvanceHandler();
    happens();
    AlertCtrl.getInstance().agree(questions[0][1] as NormalAlertData);
    expect([log.sent, log.tips]).toEqual([[], tips]);
  });
});
