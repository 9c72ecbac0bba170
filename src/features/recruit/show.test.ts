import { beforeEach, expect, it, vi } from 'vitest';
import { receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import type { GuideStep } from '../../core/views/GuideStep';
import type { Node } from '../../engine/display/Node';
import { tweenCount } from '../../engine/time/Tween';
import type { Component } from '../../engine/ui/Component';
import { NetMgr } from '../../net/NetMgr';
import { makeShowLights } from '../../player/draws/drawShow';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ERecruitType, RecruitConst } from './RecruitConst';
import { RecruitCtrl } from './RecruitCtrl';
import { RecruitEffectUi } from './RecruitEffectUi';
import { RecruitUi } from './RecruitUi';

const recruiting = RecruitCtrl.getInstance();
const EFFECTS = [100_006_301, 100_006_302, 100_006_303, 1_000_064, 1_000_065, 1_000_066, 1_000_067, 1_000_175];
const aniData = Object.fromEntries(EFFECTS.map((id) => [id, { res_path: `recruit/${id}` }]));
const log = useGame({ effect_data: { aniData } }, recruiting);
const pass = useTime();
const views = useViews();

/** Sixty frames a second. */
const play = (time: number) => pass(...Array.from({ length: Math.round(time / 16) }, () => 16));
const TEN = [3, 5, 3, 4, 3, 5, 3, 3, 4, 3];

function begin(view: RecruitEffectUi, stars: readonly number[]): void {
  const count = stars.length;
  const again = { count, recruitType: ERecruitType.famous, isPoint: false, needCount: 10, haveCount: 3, iconPath: '' };
  recruiting.sendEvent(RecruitConst.UPDATE_AGAIN_VIEW_EVT, again);
  recruiting.sendEvent(RecruitConst.SET_TEN_EFFECT_EVT, ...makeShowLights());
  recruiting.sendEvent(
    RecruitConst.SHOW_TEN_EFFECT_EVT,
    stars.map((star, i) => ({ base_id: 100 + i, star })),
  );
  view.stage!.validateNow();
}

let previewed: number[][];
beforeEach(() => {
  previewed = [];
  vi.spyOn(HeroCtrl.getInstance(), 'showPreviewList').mockImplementation((ids) => void previewed.push(ids));
});

const open = () => views.show(RecruitEffectUi, ViewConst.recruitEffectUi);
const cardsOf = (view: RecruitEffectUi) => view.cardGroup.children as Component[];

it('a guide points at the draw that is there, free or not', () => {
  const view = views.show(RecruitUi, ViewConst.recruitUi);
  const pointed = () =>
    ['bgGroup_freeBtn1', 'bgGroup_freeBtn3'].map((targetPath) => view.guideTarget({ targetPath } as GuideStep));
  recruiting.sendEvent(RecruitConst.UPDATE_FREE_VIEW_EVT, true, false, false);
  expect(pointed()).toEqual([view.freeBtn1, view.onceBtn3]);
  recruiting.sendEvent(RecruitConst.UPDATE_FREE_VIEW_EVT, false, true, false);
  expect(pointed()).toEqual([view.onceBtn1, view.freeBtn3]);
});

it('every button of the tavern asks for its own draw', () => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { energy: 1000 });
  const tokens = { war_item_count: 10, famous_item_count: 10 };
  receive(30401, { ...tokens, free_war: 1, free_famous: 1, next_war_time: 0, next_famous_time: 0, flag: 1 });
  const view = views.show(RecruitUi, ViewConst.recruitUi);
  const { freeBtn1, onceBtn1, tenBtn1, onceBtn2, tenBtn2, freeBtn3, onceBtn3, tenBtn3 } = view;
  for (const button of [freeBtn1, onceBtn1, tenBtn1, onceBtn2, tenBtn2, freeBtn3, onceBtn3, tenBtn3]) {
    tap(button);
    NetMgr.getInstance().forgetRequests();
  }
  const { war, friend, famous } = ERecruitType;
  const draws = log.sent.flatMap(([id, data]) => (id === 30402 ? [Object.values(data as object)] : []));
  expect(draws).toEqual([
    [war, 1],
    [war, 1],
    [war, 10],
    [friend, 1],
    [friend, 10],
    [famous, 1],
    [famous, 1],
    [famous, 10],
  ]);
});

it('ten cards and both buttons have room of their own on the screen', () => {
  const view = open();
  begin(
    view,
    TEN.map(() => 3),
  );
  play(4200);
  expect(view.confirmBtn.visible).toBe(false);
  play(150);
  view.stage!.validateNow();
  const rects = [...cardsOf(view), view.confirmBtn, view.againBtn].map((part) => {
    const { x, y } = part.localToGlobal(0, 0);
    return { left: x, top: y, right: x + part.width, bottom: y + part.height };
  });
  expect(rects.length).toBe(12);
  const meets = (a: (typeof rects)[number], b: typeof a) =>
    a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;
  expect(rects.filter((one, i) => rects.some((other, j) => i < j && meets(one, other)))).toEqual([]);
  expect(rects.filter(({ left, top, right, bottom }) => left < 0 || top < 0 || right > 720 || bottom > 1280)).toEqual([]);
});

it('the best step forward before any card falls, and not after the show was closed', () => {
  const view = open();
  begin(view, TEN);
  play(1850);
  expect(previewed).toEqual([]);
  play(100);
  expect(previewed).toEqual([[101, 103, 105, 108]]);
  play(9000);
  expect(cardsOf(view).length).toBe(0);
  recruiting.previewEndHandler();
  play(100 + 167 + 900 + 933 + 80);
  expect([cardsOf(view).length, view.confirmBtn.visible]).toEqual([10, true]);
  begin(view, [5]);
  view.onDestroy();
  view.destroy();
  play(3000);
  expect(previewed.length).toBe(1);
});

it('leaves nothing behind, however often it was repeated', () => {
  const made = vi.spyOn(GlobalCtrl.getInstance(), 'getAnimation');
  const tweens = tweenCount();
  const view = open();
  const { stage } = view;
  for (let i = 0; i < 20; i++) {
    begin(view, TEN);
    play(1950);
    recruiting.previewEndHandler();
    play(i % 2 ? 2300 : 500);
  }
  view.onDestroy();
  view.destroy();
  const lights = made.mock.results.map(({ value }) => value as Node);
  expect(lights.length).toBeGreaterThan(20 * 38);
  expect([lights.filter(({ destroyed }) => !destroyed).length, stage!.children.length, tweenCount()]).toEqual([0, 0, tweens]);
});
