import { Container, Graphics, NineSliceSprite, Sprite, Text, TilingSprite } from 'pixi.js';
import { GameWorld } from '../../src/core/GameWorld';
import { ViewConst } from '../../src/core/views/ViewConst';
import { ViewMgr } from '../../src/core/views/ViewMgr';
import { rendererOf } from '../../src/engine/app';
import type { Node } from '../../src/engine/display/Node';
import { ticker } from '../../src/engine/time/Ticker';
import { Label } from '../../src/engine/ui/Label';
import { median } from '../ratio';

/** Runs in the client's page: opens the bag by taps, and builds the same display objects by hand. */

const ROUNDS = 21;
/** The first rounds compile and fill caches. */
const WARM_UP = 5;

/** Makes an object and what lies in it, with nothing to find out any more. */
type Maker = () => Container;

/** How somebody who knows the result would write the objects that stand for a node. */
function byHand(node: Node): Maker {
  const { view } = node;
  const children = node.children.map(byHand);
  const make = node instanceof Label ? textMaker(node) : pictureMaker(view);
  const { x, y, scale, pivot, alpha, visible, mask } = view;
  const [scaleX, scaleY, pivotX, pivotY] = [scale.x, scale.y, pivot.x, pivot.y];
  const area = mask ? node.clipRect : undefined;
  return () => {
    const object = make();
    object.position.set(x, y);
    object.scale.set(scaleX, scaleY);
    object.pivot.set(pivotX, pivotY);
    object.alpha = alpha;
    object.visible = visible;
    for (const child of children) object.addChild(child());
    if (area) object.addChild((object.mask = new Graphics().rect(area.x, area.y, area.width, area.height).fill(0xffffff)));
    return object;
  };
}

function pictureMaker(view: Container): Maker {
  if (view instanceof NineSliceSprite) {
    const { texture, leftWidth, rightWidth, topHeight, bottomHeight, width, height } = view;
    return () => new NineSliceSprite({ texture, leftWidth, rightWidth, topHeight, bottomHeight, width, height });
  }
  if (view instanceof TilingSprite) {
    const { texture, width, height } = view;
    return () => new TilingSprite({ texture, width, height });
  }
  if (view instanceof Sprite) {
    const { texture } = view;
    return () => new Sprite(texture);
  }
  return () => new Container();
}

function textMaker(label: Label): Maker {
  const { text, face, weight, size, colour, outline, outlineWidth } = label;
  if (!text) return () => new Container();
  const style = {
    fontFamily: face,
    fontWeight: String(weight) as '900',
    fontSize: size,
    fill: colour,
    ...(outlineWidth && { stroke: { color: outline, width: outlineWidth } }),
  };
  return () => new Text({ text, style });
}

const draw = () => ticker.afterFrame!();

function tap(viewId: string, part: string): void {
  const { rect } = window.client!.part(viewId, part)!;
  const { touch } = GameWorld.worldStage!;
  const at: [number, number, number] = [1, rect.x + rect.width / 2, rect.y + rect.height / 2];
  touch.begin(...at);
  touch.end(...at);
}

const timeOf = (action: () => void): number => {
  const from = performance.now();
  action();
  return performance.now() - from;
};

function openTheBag(): void {
  tap(ViewConst.mainUpUi, 'funcBtn3');
  draw();
}

function backToTown(): void {
  tap(ViewConst.mainUpUi, 'funcBtn1');
  draw();
}

/** How many times as long it takes to open the bag as to build its objects by hand, both up to the first drawn frame. */
export function compareOpening(): number {
  const stage = GameWorld.worldStage!;
  const ratios: number[] = [];
  for (let round = 0; round < WARM_UP + ROUNDS; round++) {
    const opening = timeOf(openTheBag);
    const make = byHand(ViewMgr.getInstance().openViews.get(ViewConst.backpackSystemUi)!);
    backToTown();
    let made: Container | undefined;
    const building = timeOf(() => {
      made = make();
      stage.view.addChild(made);
      rendererOf()!.render(stage.view);
    });
    made!.destroy({ children: true });
    draw();
    if (round >= WARM_UP) ratios.push(opening / building);
  }
  return median(ratios);
}

declare global {
  interface Window {
    compareOpening: typeof compareOpening;
  }
}
window.compareOpening = compareOpening;
