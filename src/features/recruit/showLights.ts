import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import type { ShowLights } from './RecruitConst';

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
