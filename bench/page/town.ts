import { Container, NineSliceSprite, Sprite, type Texture } from 'pixi.js';
import { GameWorld } from '../../src/core/GameWorld';
import { ResMgr } from '../../src/core/resources/ResMgr';
import { rendererOf } from '../../src/engine/app';
import { Armature } from '../../src/engine/clips/Armature';
import { Clip } from '../../src/engine/clips/Clip';
import type { Node } from '../../src/engine/display/Node';
import { ticker } from '../../src/engine/time/Ticker';
import { HangupCtrl } from '../../src/features/idle/HangupCtrl';
import { CityCtrl } from '../../src/features/mainscreen/city/CityCtrl';
import { LoadConst } from '../../src/platform/LoadConst';
import { GlobalCtrl } from '../../src/common/global/GlobalCtrl';
import { SceneMgr } from '../../src/world/SceneMgr';
import { type Ratio, ratio } from '../ratio';
import { drawNothing } from './drawNothing';

/** Runs in the client's page: the town as it lives, and the same sprites by hand. */

const FRAME = 16;
/** So many frames of smoke, flags and people are known beforehand by whoever draws them by hand. */
const KNOWN = 600;
const ENEMY = 403010;

interface MovingSprite {
  sprite: Sprite;
  copy: Sprite;
  frames: { texture: Texture; x: number; y: number }[];
}

/** A limb of a jointed figure. */
interface Limb {
  sprite: Container;
  copy: Container;
  places: Container[];
}

interface Moving {
  clips: MovingSprite[];
  limbs: Limb[];
}

function byHand(node: Node, moving: Moving): Container {
  const { view } = node;
  const copy = copyOf(view);
  copy.position.copyFrom(view.position);
  copy.scale.copyFrom(view.scale);
  copy.pivot.copyFrom(view.pivot);
  if (node instanceof Clip) moving.clips.push({ sprite: view as Sprite, copy: copy as Sprite, frames: [] });
  if (node instanceof Armature) {
    for (const sprite of view.children) {
      if (sprite.visible) moving.limbs.push({ sprite, copy: copy.addChild(copyOf(sprite)), places: [] });
    }
  }
  for (const child of node.children) if (child.view.visible) copy.addChild(byHand(child, moving));
  return copy;
}

function copyOf(view: Container): Container {
  if (view instanceof NineSliceSprite) {
    const { texture, leftWidth, rightWidth, topHeight, bottomHeight, width, height } = view;
    return new NineSliceSprite({ texture, leftWidth, rightWidth, topHeight, bottomHeight, width, height });
  }
  return view instanceof Sprite ? new Sprite(view.texture) : new Container();
}

function drawScreen(): void {
  const stage = GameWorld.worldStage!;
  ticker.tick(FRAME);
  stage.validateNow();
  rendererOf()!.render(stage.view);
}

function plainScreen(): () => void {
  const moving: Moving = { clips: [], limbs: [] };
  const root = byHand(GameWorld.worldStage!, moving);
  for (let i = 0; i < KNOWN; i++) {
    ticker.tick(FRAME);
    for (const { sprite, frames } of moving.clips) frames.push({ texture: sprite.texture, x: sprite.pivot.x, y: sprite.pivot.y });
    for (const { sprite, places } of moving.limbs) {
      const place = new Container();
      place.setFromMatrix(sprite.localTransform);
      places.push(place);
    }
  }
  let frame = 0;
  return () => {
    frame = (frame + 1) % KNOWN;
    for (const { copy, frames } of moving.clips) {
      const { texture, x, y } = frames[frame];
      copy.texture = texture;
      copy.pivot.set(x, y);
    }
    for (const { copy, places } of moving.limbs) {
      const { position, scale, rotation } = places[frame];
      copy.position.copyFrom(position);
      copy.scale.copyFrom(scale);
      copy.rotation = rotation;
    }
    rendererOf()!.render(root);
  };
}

/** Waits until a frame is really on the canvas. */
function finished(draw: () => void): () => void {
  const context = (rendererOf()!.canvas as HTMLCanvasElement).getContext('webgl2')!;
  const pixel = new Uint8Array(4);
  return () => {
    draw();
    context.readPixels(0, 0, 1, 1, context.RGBA, context.UNSIGNED_BYTE, pixel);
  };
}

const town = {
  /** Everything moves, and nothing is loaded behind the player's back any more. */
  isComplete: (): boolean =>
    ResMgr.getInstance().isQuiet &&
    CityCtrl.getInstance()
      .getCityEffects()!
      .every((effect) => effect.isLoadFinish()) &&
    LoadConst.PRE_LOAD_ANI_ID_GROUP.every((id) => GlobalCtrl.getInstance().isAniExist(id)),

  /** The squad of the campaign lives on behind the town; here it rests. */
  stopSquad(): void {
    HangupCtrl.getInstance().roaming.clear();
    HangupCtrl.getInstance().squads.clearHgMajorSurplusPlayer([1, 2, 3, 4, 5, 6]);
  },

  /** The frame in which six enemies come with their soldiers, against the one before it. */
  enemies(): Ratio {
    const { squads } = HangupCtrl.getInstance();
    squads.finishHangupFight();
    SceneMgr.getInstance().setOpenSceneVisible(true);
    const timeOf = (draw: () => void) => {
      const begin = performance.now();
      draw();
      return performance.now() - begin;
    };
    const draw = finished(drawScreen);
    const shares: number[] = [];
    for (let i = 0; i < KNOWN / 10; i++) {
      draw();
      const before = timeOf(draw);
      const bringing = timeOf(() => {
        for (let slot = 0; slot < 6; slot++) squads.addHangupMonster(slot, ENEMY, 100);
        draw();
      });
      // The first ones load what all others share.
      if (i >= KNOWN / 20) shares.push(bringing / before);
      squads.clearHangupEnemy();
    }
    SceneMgr.getInstance().setOpenSceneVisible(false);
    shares.sort((a, b) => a - b);
    return { name: 'the frame that brings 42 enemies, against the one before', value: shares[shares.length >> 1]!, limit: 3 };
  },

  /** Lets time pass without drawing: what is left of it in memory is the client's own. */
  rest(frames: number): void {
    for (let i = 0; i < frames; i++) {
      ticker.tick(FRAME);
      GameWorld.worldStage!.validateNow();
    }
  },

  compare(): Ratio[] {
    const plain = plainScreen();
    const drawn = ratio('draw the town, against the same sprites in plain PixiJS', 1.3, finished(drawScreen), finished(plain));
    drawNothing();
    return [drawn, ratio('the same without the graphics card’s part', 1.5, drawScreen, plain)];
  },

  /** What the player has opened since. */
  compareAgain: (place: string): Ratio =>
    ratio(`draw ${place}, against the same sprites in plain PixiJS`, 1.3, drawScreen, plainScreen()),
};

declare global {
  interface Window {
    town: typeof town;
  }
}

window.town = town;
