import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { group, image, label } from '../../core/kit/elements';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import type { Group } from '../../engine/ui/Group';

interface Place {
  x: number;
  y: number;
}

/** The word of victory comes in parts, each after so many milliseconds; the last one stays. */
const WORD = { x: 358, y: 422 };
const WORD_PARTS = [
  [100003901, 0],
  [100003902, 333],
  [100003903, 466],
  [100003904, 666],
  [100003905, 933],
];
const RAYS = { id: 1000046, x: 357, y: 260 };
const GLINTS = { id: 1000042, x: 356, y: 320 };
const FLAGS = { id: 1000041, left: { x: 338, y: 300 }, right: { x: 374, y: 300 } };
const FIREWORK = 1000045;
const FIREWORKS = [
  { x: 140, y: 150, delay: 0 },
  { x: 328, y: 90, delay: 66 },
  { x: 358, y: 245, delay: 99 },
  { x: 606, y: 120, delay: 200 },
];

/** Stands where the word's show has not been loaded: to be put into the window's `bgGroup`. */
export const victoryWord = group({ id: 'winBg', horizontalCenter: 0, y: 240, width: 480, height: 110, visible: false }, [
  image({ source: 'ribbon_title', left: 0, right: 0, y: 0 }),
  label({ styleName: 'title', size: 64, text: '胜利', horizontalCenter: 0, y: 2 }),
]);

export function preloadVictory(): void {
  for (const [id] of WORD_PARTS) GlobalCtrl.getInstance().preLoadAniRes(id, EResHttpItemType.uiEft, false);
}

function play(ground: Group, id: number, { x, y }: Place, count = -1, delay = 0): AnimationNode | undefined {
  const effect = GlobalCtrl.getInstance().getAnimation(id, EResHttpItemType.uiEft);
  if (!effect) return undefined;
  effect.moveTo(x, y);
  ground.addChild(effect).playAni(count, delay);
  return effect;
}

/** Celebrates a victory in a window's `bgGroup`, with which all of it goes. */
export function showVictory(bgGroup: Group, winBg: Group): void {
  const isLoaded = WORD_PARTS.every(([id]) => GlobalCtrl.getInstance().isAniExist(id));
  winBg.visible = !isLoaded;
  if (isLoaded) {
    const parts = WORD_PARTS.map(([id, delay]) => play(bgGroup, id, WORD, 1, delay));
    const last = parts.at(-1);
    last?.setBackFun(() => {
      last.setMovieVisible(true);
      stand(bgGroup);
    });
  } else stand(bgGroup);
  for (const { delay, ...place } of FIREWORKS) play(bgGroup, FIREWORK, place, 1, delay);
}

function stand(bgGroup: Group): void {
  const behind = [play(bgGroup, RAYS.id, RAYS), play(bgGroup, FLAGS.id, FLAGS.left), play(bgGroup, FLAGS.id, FLAGS.right)];
  for (const effect of behind) if (effect) bgGroup.addChildAt(effect, 0);
  behind[2]?.setMcScale(-1, 1);
  play(bgGroup, GLINTS.id, GLINTS);
}
