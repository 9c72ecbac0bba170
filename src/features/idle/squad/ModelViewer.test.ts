/*
 * Checks the aim of the model viewer's effects without real effect files: effects count as loaded,
 * and a fixed, lopsided offset is set for where they begin.
 */
import { expect, it, vi } from 'vitest';
import { contentOf } from '../../../../sandbox/world/tables';
import { useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { useViews } from '../../../../test/views';
import { useClips } from '../../../../test/walkers';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { AnimationNode } from '../../../core/anim/AnimationNode';
import { PosData } from '../../../core/utils/geometry';
import { ViewConst } from '../../../core/views/ViewConst';
import { HangupConst } from '../HangupConst';
import { HangupCtrl } from '../HangupCtrl';
import { HgModelTest } from './ModelViewer';

useGame(Object.fromEntries(['hero_data', 'effect_data'].map((name) => [name, contentOf(name)])));
const pass = useTime();
useClips();
const { show } = useViews();

it('effects fly at the same angle wherever they begin', () => {
  const global = GlobalCtrl.getInstance();
  vi.spyOn(global, 'isEffectExist').mockReturnValue(true);
  vi.spyOn(global, 'getHgSkillDownDifferPos').mockReturnValue(new PosData(30, -50));
  const view = show(HgModelTest, ViewConst.hgModelTest);
  HangupCtrl.getInstance().sendEvent(HangupConst.SHOW_MODEL_EVT, '205010;1;2;2');
  // Called directly because it is private and otherwise waits for the figure's blow.
  Reflect.get(view, 'playSkillEffect').call(view);
  const effect = view.children.find((child) => child instanceof AnimationNode)!;
  const { x, y } = effect;
  pass(200);
  // The command makes the figure face right and down, so the flight is 200 by 200 and the ratio 1.
  // Aimed from the figure instead, an effect beginning at (30, -50) would go 170 by 250, about
  // 0.68.
  expect((effect.x - x) / (effect.y - y)).toBeCloseTo(1);
});
