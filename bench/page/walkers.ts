import { Container, ImageSource, Sprite, Texture as PixiTexture } from 'pixi.js';
import { EMovieClipDir } from '../../src/battle/EntityConst';
import { McAni } from '../../src/core/anim/McAni';
import { McMgr } from '../../src/core/anim/McMgr';
import { SpriteNode } from '../../src/core/anim/SpriteNode';
import { EResHttpItemType } from '../../src/core/resources/NResMgrConst';
import { PosData } from '../../src/core/utils/geometry';
import { rendererOf, startEngine } from '../../src/engine/app';
import { Node } from '../../src/engine/display/Node';
import { Stage } from '../../src/engine/display/Stage';
import { Texture } from '../../src/engine/display/Texture';
import { ticker } from '../../src/engine/time/Ticker';
import { PlayerActor } from '../../src/world/actors/PlayerActor';
import { type Ratio, ratio } from '../ratio';
import { drawNothing } from './drawNothing';

/** Runs in a page of its own. */

const WALKERS = 84;
const WAY = 600;
const CLIPS = 'walker.json';
const PICTURE = 'walker.png';

const places = Array.from({ length: WALKERS }, (_, i) => ({ x: 40 + (i % 12) * 55, y: 100 + Math.floor(i / 12) * 150 }));
const walk = {
  frameRate: 12,
  frames: Array.from({ length: 6 }, (_, x) => ({ picture: 'p', x, y: -60 })),
  labels: [{ name: 'action', first: 1, last: 6 }],
};

/** One frame of figures that walk, each with its shadow; who has arrived begins anew. */
function figures(texture: Texture): () => void {
  const file = { pictures: { p: { x: 0, y: 0, w: 40, h: 60 } }, clips: { walk } };
  McMgr.getInstance()['addToMcFactoryCache']({ dataUrl: CLIPS, texUrl: PICTURE }, file, texture);
  const stage = new Stage();
  const shadows = stage.addChild(new Node());
  const ground = stage.addChild(new Node());
  for (const { x, y } of places) {
    const actor = ground.addChild(new PlayerActor());
    actor.setShadowSprite(shadows.addChild(new SpriteNode(texture)));
    actor.setRunBody(new McAni(CLIPS, PICTURE, 'walk', EResHttpItemType.mc), EMovieClipDir.down);
    const start = () => {
      actor.moveTo(x, y);
      actor.moveToPos(new PosData(x + WAY, y + WAY), start);
    };
    start();
  }
  return () => {
    ticker.tick(16);
    stage.validateNow();
    rendererOf()!.render(stage.view);
  };
}

/** The same pictures, moved without anything of ours. */
function sprites({ pixi }: Texture): () => void {
  const root = new Container();
  const layers = [root.addChild(new Container()), root.addChild(new Container())];
  const pairs = places.map(({ x, y }) => ({ x, y, pictures: layers.map((layer) => layer.addChild(new Sprite(pixi))) }));
  let way = 0;
  return () => {
    way = (way + 3) % WAY;
    for (const { x, y, pictures } of pairs) for (const picture of pictures) picture.position.set(x + way, y + way);
    rendererOf()!.render(root);
  };
}

async function compareWalkers(): Promise<Ratio[]> {
  await startEngine(document.body);
  drawNothing();
  const source = new ImageSource({ resource: await createImageBitmap(new ImageData(64, 64)) });
  const texture = new Texture(new PixiTexture({ source }), 'square');
  return [ratio(`${WALKERS} figures that walk the idle map, against their sprites`, 1.5, figures(texture), sprites(texture))];
}

declare global {
  interface Window {
    compareWalkers: typeof compareWalkers;
  }
}

window.compareWalkers = compareWalkers;
