import { expect, it, vi } from 'vitest';
import { catalogue, messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { ViewUiBase } from '../../core/views/ViewUiBase';
import { int64 } from '../../net/int64';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { ERewardKind } from '../../player/bag/HeldRewards';
import { BackpackGetAwardTipsUi } from '../../player/rewards/BackpackGetAwardTipsUi';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { FightConst } from '../FightConst';
import { FightCtrl } from '../FightCtrl';
import { type FightArtifactStat, fightMessages, type FightHeroStat, type FightRecord } from '../fightMessages';
import { FightCountUi } from './FightCountUi';
import { fightCounts } from './fightCounts';
import { FightExchangSuccessUi } from './FightExchangSuccessUi';
import { FightFailUi } from './FightFailUi';
import { FightSuccessUi } from './FightSuccessUi';

const log = useGame({ item_data: catalogue({ 1: {} }) }, BackpackCtrl.getInstance());
const views = useViews();
const pass = useTime();
const FRAME = 10;
const wait = (time: number) => pass(...Array<number>(time / FRAME).fill(FRAME));

const recordSchema = fightMessages.recv[14002];
const hero = (group: number, values: Partial<FightHeroStat> = {}): FightHeroStat =>
  messageWith(recordSchema.hero_stat[0], { group, base_id: 100, name: '关羽', lev: 30, star: 5, ...values });
const artifact = (group: number, values: Partial<FightArtifactStat> = {}): FightArtifactStat =>
  messageWith(recordSchema.ga_stat[0], { group, base_id: 200, color: 4, ...values });
const record = (hero_stat: FightHeroStat[], ga_stat: FightArtifactStat[] = []): FightRecord =>
  messageWith(recordSchema, {
    hero_stat,
    ga_stat,
    role_list: [messageWith(recordSchema.role_list[0], { group: 2, name: '敌' })],
  });

it('counts what each side has done', () => {
  const all = { add_anger: 25, dec_anger: 50, palsy_count: 1, stun_count: 2, silence_count: 3 };
  const { left, right } = fightCounts(
    record(
      [hero(1, { total_heal: 5000 }), hero(2, { total_dmg: 6000, total_heal: 4000, is_die: 1, ...all }), hero(1)],
      [artifact(2, { add_anger: 25, dec_anger: 50 }), artifact(1, { dec_anger: 50 }), artifact(1)],
    ),
  );
  const red = (value: number) => `<font color='#ce4848' size=20>${value}</font>`;
  expect([left.name, right.name]).toEqual(['', '敌']);
  expect([...left.hurts, ...right.hurts].map((row) => [row.hurtValue, row.hurtPrecent, row.isDead])).toEqual([
    [5000, 0.5, false],
    [0, 0, false],
    [10_000, 1, true],
  ]);
  expect(right.effects[0].contentGroup).toEqual([
    `加怒${red(25)}点`,
    `减怒${red(50)}点`,
    `麻痹${red(1)}次`,
    `眩晕${red(2)}次`,
    `沉默${red(3)}次`,
  ]);
  expect([...left.artifacts, ...right.artifacts].map(({ contentGroup }) => contentGroup)).toEqual([
    ["减怒<font color='#448822' size=20>50</font>点"],
    [],
    [`加怒${red(25)}点`],
  ]);
  expect(fightCounts(record([hero(1)])).left.hurts[0].hurtPrecent).toBe(0);
});

it('the statistics have a page more with artifacts', () => {
  const window = views.show(FightCountUi, ViewConst.fightCountUi);
  const { tabBtn1, tabBtn2, tabBtn3, hurtPage, effectPage, artifactPage } = window;
  const shown = () => [hurtPage, effectPage, artifactPage].map(({ visible }) => visible);
  const open = (fight: FightRecord) => {
    window.sendViewEvent(FightConst.INIT_COUNT_UI_EVT, fight);
    FightCtrl.getInstance().selectCountStatus(1);
  };
  open(record([hero(1), ...Array.from({ length: 7 }, () => hero(2))]));
  expect([hurtPage.numChildren, tabBtn3.visible, shown()]).toEqual([7, false, [true, false, false]]);
  tap(tabBtn2);
  expect([shown(), tabBtn1.enabled, tabBtn2.enabled]).toEqual([[false, true, false], true, false]);
  open(record([hero(1)], [artifact(2)]));
  expect([tabBtn2.label, tabBtn3.visible]).toEqual(['神器效果', true]);
  tap(tabBtn2);
  expect(shown()).toEqual([false, false, true]);
  tap(tabBtn3);
  expect(shown()).toEqual([false, true, false]);
});

it.each([
  [ViewConst.fightSuccessUi, FightSuccessUi],
  [ViewConst.fightFailUi, FightFailUi],
  [ViewConst.exchangSuccessUi, FightExchangSuccessUi],
  [ViewConst.backpackGetAwardTipsUi, BackpackGetAwardTipsUi],
])('whoever taps twice to skip a fight still sees %s', (id, type) => {
  const mask = views.show<ViewUiBase>(type, id).getChildByName('mask')!;
  const isOpenAfter = (time: number) => {
    wait(time);
    tap(mask);
    return !log.closed.includes(id);
  };
  expect([isOpenAfter(500), isOpenAfter(200)]).toEqual([true, false]);
});

it.each([
  [29, 0, false],
  [30, 0, true],
  [1, 6, true],
])('at level %i and after payments of %i yuan a fight can be skipped: %s', (lev, money, can) => {
  vi.spyOn(RoleCtrl.getInstance(), 'getRoleInfo').mockReturnValue(Object.assign(new RoleInfo(), { lev, money }));
  expect([FightCtrl.getInstance().getIsJump(), log.tips.length]).toEqual([can, can ? 0 : 1]);
});

it('what a fight has brought is shown once', () => {
  receive(17021, { notice_type: ERewardKind.fight, list: [{ base_id: 1, num: 3 }] });
  for (let fights = 0; fights < 2; fights++) FightCtrl.getInstance().showExpeditionFightSuccess();
  expect(log.opened).toEqual([ViewConst.fightSuccessUi]);
});

it('a victory shows its rewards row by row', () => {
  const window = views.show(FightSuccessUi, ViewConst.fightSuccessUi);
  const awardsInfo = Array.from({ length: 9 }, () => ({ itemId: 1, data: undefined, count: 3, name: '' }));
  window.sendViewEvent(FightConst.UPDATE_EXPEDITION_SUCCESS_RESULT_EVT, { awardsInfo });
  const appeared = () => window.awardGroup.children.filter(({ visible }) => visible).length;
  const steps = [380, 1000, 800].map((time) => {
    wait(time);
    return [appeared(), window.awardScroll.scrollV];
  });
  expect(steps).toEqual([
    [0, 0],
    [5, 0],
    [9, 160],
  ]);
});

it('a new level fills the bar and begins the next', () => {
  const window = views.show(FightSuccessUi, ViewConst.fightSuccessUi);
  const grow = (lastCurExp: number, lastMaxExp: number) => {
    const info = { lv: 9, curExp: int64.from(50), maxExp: int64.from(200), lastCurExp, lastMaxExp };
    window.sendViewEvent(FightConst.UPDATE_SUCCESS_RESULT_EVT, info);
    return [0, 320, 300, 60, 300].map((time) => {
      wait(time);
      return Math.round(window.lvProgress.value);
    });
  };
  expect(window.lvProgress.value).toBe(0);
  expect(grow(20, 0).at(-1)).toBe(50);
  const [first, , full, again, last] = grow(50, 100);
  expect([first, full, last]).toEqual([100, 200, 50]);
  expect(again).toBeLessThan(50);
});

it('a run that brings no experience leaves the bar where it stands', () => {
  const role = Object.assign(new RoleInfo(), { exp: int64.from(50), exp_max: int64.from(200) });
  vi.spyOn(RoleCtrl.getInstance(), 'getRoleInfo').mockReturnValue(role);
  const { lvProgress } = views.show(FightSuccessUi, ViewConst.fightSuccessUi);
  FightCtrl.getInstance().showFightSuccess(undefined, []);
  const seen = [0, 400, 400].map((time) => {
    wait(time);
    return lvProgress.value;
  });
  expect(seen).toEqual([50, 50, 50]);
});

it('the window of a lost boss fight closes after ten seconds, but not over whoever reads its statistics', () => {
  const window = views.show(FightFailUi, ViewConst.fightFailUi);
  window.sendViewEvent(FightConst.FIGHT_FAIL_START_TIME_EVT);
  expect(window.remainLabel.text).toBe('10秒后关闭');
  wait(9020);
  expect([window.remainLabel.text, log.closed]).toEqual(['1秒后关闭', []]);
  const isReading = vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(true);
  wait(1000);
  expect([window.remainLabel.text, log.closed]).toEqual(['10秒后关闭', []]);
  isReading.mockReturnValue(false);
  wait(10_020);
  expect(log.closed).toContain(ViewConst.fightFailUi);
});
