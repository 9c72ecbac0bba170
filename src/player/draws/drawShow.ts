import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import type { CtrlBase } from '../../core/CtrlBase';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { HeroCtrl } from '../heroes/HeroCtrl';
import { DrawShowConst, PREVIEW_STAR, type ShowLights } from './DrawShowConst';

const STREAK = 1_000_067;
const TURN = 1_000_064;
const SPECIAL_TURN = 1_000_175;
const BURST = [100_006_301, 100_006_302, 100_006_303, TURN, STREAK, STREAK, STREAK, STREAK];
const CARDS = 10;

const made = (ids: readonly number[]): AnimationNode[] =>
  ids.flatMap((id) => GlobalCtrl.getInstance().getAnimation(id, EResHttpItemType.uiEft) ?? []);
const forEachCard = (id: number) => made(Array.from({ length: CARDS }, () => id));

/** Every show has lights of its own. */
export const makeShowLights = (): ShowLights => [made(BURST), forEachCard(STREAK), forEachCard(TURN), forEachCard(SPECIAL_TURN)];

/** Whoever steps forward first is on his way while the lights fly. */
export function preparePreview(drawn: readonly { base_id: number }[]): void {
  const heroes = HeroCtrl.getInstance();
  const best = drawn.find(({ base_id }) => (heroes.getHeroBaseByBaseId(base_id)?.star ?? 0) >= PREVIEW_STAR);
  if (best) heroes.previews.prepare(best.base_id);
}

/** Begins the show of these heroes in the window that hears this controller's model. */
export function playDrawShow(shows: CtrlBase, drawn: readonly { base_id: number }[]): void {
  shows.sendEvent(DrawShowConst.SET_TEN_EFFECT_EVT, ...makeShowLights());
  const heroes = drawn.map(({ base_id }) => HeroCtrl.getInstance().getHeroInfoDataByParam(base_id));
  shows.sendEvent(DrawShowConst.SHOW_TEN_EFFECT_EVT, heroes);
}
