import { Container, ImageSource, NineSliceSprite, Sprite, Text, Texture as PixiTexture } from 'pixi.js';
import { Schedule } from '../../src/core/Schedule';
import { rendererOf, startEngine } from '../../src/engine/app';
import { SkeletonFactory } from '../../src/engine/clips/SkeletonFactory';
import { HeroTopView } from '../../src/battle/actor/HeroTopView';
import { FightFloatMgr } from '../../src/battle/floats/FightFloatMgr';
import { EAttrType } from '../../src/battle/floats/floatLooks';
import { PosData } from '../../src/core/utils/geometry';
import { Node } from '../../src/engine/display/Node';
import { Stage } from '../../src/engine/display/Stage';
import { BitmapFont } from '../../src/engine/text/BitmapFont';
import { setAssetAdapter } from '../../src/engine/ui/assets';
import { Texture } from '../../src/engine/display/Texture';
import type { BoneKey } from '../../src/engine/formats/skeleton';
import { ticker } from '../../src/engine/time/Ticker';
import { Collection } from '../../src/engine/ui/Collection';
import { Group } from '../../src/engine/ui/Group';
import { ItemRenderer } from '../../src/engine/ui/ItemRenderer';
import { Label } from '../../src/engine/ui/Label';
import { List } from '../../src/engine/ui/List';
import { Picture } from '../../src/engine/ui/Picture';
import { Scroller } from '../../src/engine/ui/Scroller';
import { type Ratio, ratio } from '../ratio';
import { drawNothing } from './drawNothing';

/** Runs in a page of its own: what the client adds to the renderer's library, frame by frame. */

const range = <T>(count: number, make: (i: number) => T): T[] => Array.from({ length: count }, (_, i) => make(i));

const render = (root: Container) => rendererOf()!.render(root);

function draw(stage: Stage): void {
  stage.validateNow();
  render(stage.view);
}

class Row extends ItemRenderer<{ n: number }> {
  private readonly label = this.addChild(new Label());

  constructor() {
    super();
    this.setSize(600, 80);
  }

  protected override dataChanged(): void {
    this.label.text = `${this.data!.n}`;
  }
}

/** One frame of a list that scrolls without end. The rows say the same, however many there are. */
function scrolling(rows: number): () => void {
  const stage = new Stage();
  const scroller = stage.addChild(new Scroller());
  scroller.setSize(600, 1000);
  const list = new List<{ n: number }>();
  list.itemRenderer = Row;
  list.dataProvider = new Collection(range(rows, (i) => ({ n: i % 100 })));
  scroller.viewport = list;
  draw(stage);
  return () => {
    scroller.scrollV = (scroller.scrollV + 37) % scroller.maxScrollV;
    draw(stage);
  };
}

const COMPONENTS = 300;
const GRID = { x: 20, y: 20, width: 24, height: 24 };
const placeOf = (i: number, frame: number) => [(i % 15) * 45 + (frame % 7), Math.floor(i / 15) * 60 + (frame % 5)];
const widthOf = (frame: number) => 40 + (frame % 9);

/** One frame of a window in which everything moves, frames grow and one number runs. */
function windowOf(texture: Texture): () => void {
  const stage = new Stage();
  const group = stage.addChild(new Group());
  group.setSize(720, 1280);
  const parts = range(COMPONENTS, (i) => {
    if (i % 3 === 2) return Object.assign(new Label(`${i}`), { size: 20 });
    return i % 3 ? Object.assign(new Picture(texture), { grid: GRID, height: 50 }) : new Picture(texture);
  });
  for (const part of parts) group.addChild(part);
  let frame = 0;
  return () => {
    frame++;
    parts.forEach((part, i) => {
      const [x, y] = placeOf(i, frame);
      part.moveTo(x, y);
      if (i % 3 === 1) part.width = widthOf(frame);
    });
    (parts[2] as Label).text = frame;
    draw(stage);
  };
}

function plainWindow({ pixi: texture }: Texture): () => void {
  const root = new Container();
  const group = root.addChild(new Container());
  const slices = { leftWidth: GRID.x, topHeight: GRID.y, rightWidth: GRID.x, bottomHeight: GRID.y };
  const parts = range(COMPONENTS, (i) => {
    if (i % 3 === 2) return new Text({ text: `${i}`, style: { fontSize: 20, fill: '#ffffff' } });
    return i % 3 ? new NineSliceSprite({ texture, ...slices, height: 50 }) : new Sprite(texture);
  });
  for (const part of parts) group.addChild(part);
  let frame = 0;
  return () => {
    frame++;
    parts.forEach((part, i) => {
      const [x, y] = placeOf(i, frame);
      part.position.set(x, y);
      if (i % 3 === 1) part.width = widthOf(frame);
    });
    (parts[2] as Text).text = frame;
    render(root);
  };
}

const FIGURES = 12;
const PARTS = 16;

/** One frame of twelve figures that walk. `besides` gives each of them something, and does more in every frame. */
function figures(texture: Texture, besides = (_stage: Stage, _figures: readonly Node[]) => () => {}): () => void {
  const factory = new SkeletonFactory();
  const names = range(PARTS, (i) => `part${i}`);
  const keys = (i: number): BoneKey[] =>
    range(5, (k) => ({ time: k * 200, rotation: Math.sin(k + i) * 20, x: 4 + k, y: i, ease: 'inOut' }));
  factory.parseSkeleton(
    {
      armatures: {
        a: {
          bones: names.map((name, i) => ({ name, x: 4, y: i, ...(i && { parent: names[i >> 1] }) })),
          slots: names.map((name) => ({ name, bone: name, picture: 'p', x: -8, y: -8 })),
          animations: {
            walk: { duration: 800, playTimes: 0, bones: Object.fromEntries(names.map((name, i) => [name, keys(i)])) },
          },
        },
      },
    },
    'a',
  );
  factory.parseAtlas({ file: '', frames: { p: { x: 0, y: 0, w: 16, h: 16 } } }, texture, 'a');
  const stage = new Stage();
  const walkers = range(FIGURES, (i) => {
    const figure = stage.addChild(factory.build('a', 'a')!);
    figure.moveTo(100 + (i % 4) * 150, 200 + (i >> 2) * 300);
    figure.play('walk', 0);
    return figure;
  });
  const more = besides(stage, walkers);
  return () => {
    more();
    ticker.tick(16);
    draw(stage);
  };
}

/** Each hero has a bar with its name and pips; of six of them numbers rise, again and again. */
function fight(stage: Stage, heroes: readonly Node[]): () => void {
  const tops = heroes.map((hero) => {
    const top = stage.addChild(new HeroTopView());
    top.moveTo(hero.x, hero.y - 180);
    top.showHero('', 60, 1, false);
    top.showRage(4);
    return top;
  });
  const layer = stage.addChild(new Node());
  const floats = new FightFloatMgr(layer, () => 360);
  const struck = heroes.slice(0, STRUCK).map(({ x, y }) => ({ floatPoint: new PosData(x, y) }));
  let frame = 0;
  return () => {
    frame++;
    tops.slice(0, STRUCK).forEach((top) => top.showLife(1 - (frame % 90) / 90, false));
    if (frame % BLOW === 0) for (const subject of struck) floats.show(subject, EAttrType.cutHp, -DAMAGE);
  };
}
const STRUCK = 6;
const BLOW = 45;
const DAMAGE = 12_345;
/** Bar, life twice, four pips, kingdom; and the letters of two numbers over each who is struck. */
const FIGHT_SPRITES = FIGURES * (PARTS + 8) + STRUCK * 2 * 6;

function plainSprites({ pixi }: Texture, count = FIGURES * PARTS): () => void {
  const root = new Container();
  const sprites = range(count, () => root.addChild(new Sprite(pixi)));
  let frame = 0;
  return () => {
    frame++;
    sprites.forEach((sprite, i) => {
      sprite.position.set((i % 16) * 40 + (frame % 7), (i >> 4) * 80 + (frame % 5));
      sprite.rotation = frame / 50;
    });
    render(root);
  };
}

/** Timers that have nothing to do yet. */
function idleTimers(count: number): () => void {
  for (let i = 0; i < count; i++) Schedule.getInstance().timesCall(3_600_000, 0, () => {});
  return () => ticker.tick(16);
}

async function compareFrames(): Promise<Ratio[]> {
  await startEngine(document.body);
  drawNothing();
  const canvas = new OffscreenCanvas(64, 64);
  canvas.getContext('2d')!.fillRect(0, 0, 64, 64);
  const source = new ImageSource({ resource: await createImageBitmap(canvas) });
  const texture = new Texture(new PixiTexture({ source }), 'square');
  const font = new BitmapFont(new Map([...'-0123456789'].map((letter) => [letter, texture])), 64, 0);
  setAssetAdapter({ getAsset: (source, found) => found(source.endsWith('_fnt') ? font : texture, source) });
  return [
    ratio('scroll a list of 10,000 rows, against one of 100', 1.2, scrolling(10_000), scrolling(100)),
    ratio(`update and draw ${COMPONENTS} components, against plain PixiJS`, 1.3, windowOf(texture), plainWindow(texture)),
    ratio('1,000 idle timers, as a share of such a frame', 0.02, idleTimers(1000), windowOf(texture)),
    ratio(
      `${FIGURES} playing skeletons of ${PARTS} parts, against as many sprites`,
      1.5,
      figures(texture),
      plainSprites(texture),
    ),
    ratio(
      'a fight of twelve heroes, six of them struck, against as many sprites',
      1.5,
      figures(texture, fight),
      plainSprites(texture, FIGHT_SPRITES),
    ),
  ];
}

declare global {
  interface Window {
    compareFrames: typeof compareFrames;
  }
}

window.compareFrames = compareFrames;
