import { Container, ImageSource, Sprite, Texture as PixiTexture } from 'pixi.js';
import { mapFile, MOVEABLE } from '../../artwork/map/file';
import { EMovieClipDir } from '../../src/world/EntityConst';
import { McAni } from '../../src/core/anim/McAni';
import { EResHttpItemType } from '../../src/core/resources/NResMgrConst';
import { PosData, SizeData } from '../../src/core/utils/geometry';
import { rendererOf, startEngine } from '../../src/engine/app';
import { Stage } from '../../src/engine/display/Stage';
import { Texture } from '../../src/engine/display/Texture';
import { loader } from '../../src/engine/resources/Loader';
import { ticker } from '../../src/engine/time/Ticker';
import { PlayerActor } from '../../src/world/actors/PlayerActor';
import { OpenSceneNode } from '../../src/world/OpenSceneNode';
import { type Ratio, ratio } from '../ratio';
import { drawNothing } from './drawNothing';

/** Runs in a page of its own: what a land costs in a frame, with a squad that walks over it and the camera behind it. */

const HEROES = 12;
const SOLDIERS = 72;
const FIGURES = HEROES + SOLDIERS;
const CAMERA = { width: 720, height: 1280 };
const MAP = { width: 1920, height: 2304 };
const TILE = 128;
const FRAME = 1000 / 60;
const CLIP_FRAMES = 8;
/** They walk up and down between these heights, in rows behind their leader. */
const WAY = { top: 700, bottom: 1600 };

const range = <T>(count: number, make: (i: number) => T): T[] => Array.from({ length: count }, (_, i) => make(i));
const placeOf = (i: number) => ({ x: 760 + (i % 12) * 30, y: (i / 12) * 24 });

async function pictures(count: number, size: number): Promise<Texture[]> {
  const canvas = new OffscreenCanvas(size, size);
  canvas.getContext('2d')!.fillRect(0, 0, size, size);
  const bitmap = await createImageBitmap(canvas);
  return range(count, (i) => new Texture(new PixiTexture({ source: new ImageSource({ resource: bitmap }) }), `${i}`));
}

const walkers = {
  pictures: Object.fromEntries(range(CLIP_FRAMES, (i) => [`p${i}`, { x: i * 32, y: 0, w: 32, h: 64 }])),
  clips: {
    move: {
      frameRate: 12,
      frames: range(CLIP_FRAMES, (i) => ({ picture: `p${i}`, x: -16, y: -64 })),
      labels: [{ name: 'action', first: 1, last: CLIP_FRAMES }],
    },
  },
};

/** Everything that the land asks for is there at once. */
function serve(tiles: Texture[], figure: Texture): void {
  const columns = MAP.width / TILE;
  const map = mapFile(MAP.width / 32, MAP.height / 32, (x, y) => ({
    tile: (y >> 2) * columns + (x >> 2),
    folder: 1,
    flag: MOVEABLE,
  }));
  loader.getResByUrl = (url, type, callback) => {
    const tile = /Objects\/001\/(\d+)/.exec(url);
    callback(type === 'bin' ? map.buffer : type === 'json' ? walkers : tile ? tiles[Number(tile[1])] : figure, url);
  };
  loader.getRes = (url) => tiles[Number(/Objects\/001\/(\d+)/.exec(url)?.[1])] ?? figure;
}

/** One frame of a campaign: all walk, and the camera follows the first. */
function campaign(): () => void {
  const stage = new Stage();
  const scene = stage.addChild(new OpenSceneNode());
  scene.fit({ window: new SizeData(), stageArea: new SizeData(CAMERA.width, CAMERA.height), openSceneScale: 1 });
  scene.updateMapLayerSync('1.jmap', 'assets/map/Objects/', 'mini.jpg', () => {});
  const figures = range(FIGURES, (i) => {
    const figure = new PlayerActor();
    figure.setShadowSprite(scene.newShadowItem(i >= HEROES));
    for (const facing of [EMovieClipDir.up, EMovieClipDir.down]) {
      figure.setRunBody(new McAni('walk.json', 'walk.png', 'move', EResHttpItemType.mc), facing);
    }
    const { x, y } = placeOf(i);
    figure.moveTo(x, WAY.top + y);
    scene.addEntityChild(figure);
    const walkTo = (goal: number) =>
      figure.moveToPos(new PosData(x, goal + y), () => walkTo(goal === WAY.top ? WAY.bottom : WAY.top));
    walkTo(WAY.bottom);
    return figure;
  });
  return () => {
    ticker.tick(FRAME);
    scene.updateCameraPos(figures[0].x, figures[0].y);
    stage.validateNow();
    rendererOf()!.render(stage.view);
  };
}

/**
 * The same picture without anything of ours: sprites for the land, whose rows come back at the other end with the next
 * pictures, for shadows, and for bodies that change their pictures as often.
 */
function sprites(tiles: Texture[], figure: Texture): () => void {
  const root = new Container();
  const land = root.addChild(new Container());
  const columns = Math.ceil(CAMERA.width / TILE) + 1;
  const rows = range(CAMERA.height / TILE + 1, () => ({
    place: -1,
    tiles: range(columns, (x) => land.addChild(Object.assign(new Sprite(), { x: x * TILE }))),
  }));
  const shadows = range(FIGURES, () => land.addChild(new Sprite(figure.pixi)));
  const bodies = range(FIGURES, () => land.addChild(new Sprite(figure.pixi)));
  const length = WAY.bottom - WAY.top;
  let frame = 0;
  return () => {
    const way = Math.abs(((frame++ * 5) % (length * 2)) - length);
    const top = Math.floor(way / TILE);
    for (let place = top; place < top + rows.length; place++) {
      const row = rows[place % rows.length];
      if (row.place === place) continue;
      row.place = place;
      row.tiles.forEach((tile, x) => {
        tile.y = place * TILE;
        tile.texture = tiles[place * columns + x].pixi;
      });
    }
    bodies.forEach((body, i) => {
      const { x, y } = placeOf(i);
      shadows[i].position.set(x, way + y);
      body.position.set(x, way + y);
      if (frame % 5 === 0) body.texture = frame % 10 ? figure.pixi : tiles[0].pixi;
    });
    land.position.set(0, -way);
    rendererOf()!.render(root);
  };
}

async function compareWalkers(): Promise<Ratio[]> {
  await startEngine(document.body);
  drawNothing();
  const tiles = await pictures((MAP.width / TILE) * (MAP.height / TILE), TILE);
  const [figure] = await pictures(1, 256);
  serve(tiles, figure);
  return [
    ratio(
      `${HEROES} heroes and ${SOLDIERS} soldiers who walk over a land, against their sprites`,
      1.5,
      campaign(),
      sprites(tiles, figure),
    ),
  ];
}

declare global {
  interface Window {
    compareWalkers: typeof compareWalkers;
  }
}

window.compareWalkers = compareWalkers;
