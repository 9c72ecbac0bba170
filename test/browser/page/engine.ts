import { ImageSource } from 'pixi.js';
import { rendererOf, snapshot, startEngine } from '../../../src/engine/app';
import { ClipFactory } from '../../../src/engine/clips/ClipFactory';
import { SkeletonFactory } from '../../../src/engine/clips/SkeletonFactory';
import { grey, type Node } from '../../../src/engine/display/Node';
import type { Stage } from '../../../src/engine/display/Stage';
import type { Texture } from '../../../src/engine/display/Texture';
import { Touch } from '../../../src/engine/events/TouchEvent';
import { loader, Sheet } from '../../../src/engine/resources/Loader';
import { DrawnText } from '../../../src/engine/text/drawText';
import { Group } from '../../../src/engine/ui/Group';
import { Label } from '../../../src/engine/ui/Label';
import { Picture } from '../../../src/engine/ui/Picture';
import { Shape } from '../../../src/engine/ui/Shape';
import { TextInput } from '../../../src/engine/ui/TextInput';
import { CHANGE } from '../../../src/engine/ui/Toggle';

/** Runs in a page of its own: everything that the engine can draw, side by side. */

const SIDE = 64;
/** Graphics cards draw from 16 or 32 pictures at a time. */
const MANY = 32;

async function image(): Promise<ImageBitmap> {
  const canvas = new OffscreenCanvas(SIDE, SIDE);
  const context = canvas.getContext('2d')!;
  for (const [i, colour] of ['#c0392b', '#f1c40f', '#27ae60', '#2980b9'].entries()) {
    context.fillStyle = colour;
    context.fillRect((i % 2) * 32, (i >> 1) * 32, 32, 32);
  }
  return createImageBitmap(canvas, { premultiplyAlpha: 'premultiply' });
}

/** As a file, so that the loader brings it. */
async function imageFile(): Promise<string> {
  const canvas = new OffscreenCanvas(SIDE, SIDE);
  const context = canvas.getContext('2d')!;
  context.drawImage(await image(), 0, 0);
  return URL.createObjectURL(await canvas.convertToBlob());
}

const load = async (): Promise<Texture> => {
  const url = await imageFile();
  return new Promise((done) => loader.getResByUrl(url, 'image', (texture) => done(texture as Texture)));
};

let sources: Texture[];
/** Whether touches meet the dark area, and its hole. */
let hole: boolean[];
let stage: Stage;
const written: string[] = [];
/** What the stage has heard of fingers. */
const touched: string[] = [];

async function drawAll(): Promise<void> {
  stage = await startEngine(document.body);
  sources = await Promise.all(Array.from({ length: 7 + MANY }, load));
  const [plain, sliced, repeated, masked, greyed, clips, bones, ...small] = sources;
  const source = new ImageSource({ resource: await image(), alphaMode: 'premultiplied-alpha' });
  const sheet = new Sheet({ file: '', frames: { corner: { x: 32, y: 0, w: 32, h: 64 } } }, source);
  const mask = new Shape();

  const factory = new ClipFactory(
    {
      pictures: { p: { x: 0, y: 0, w: 48, h: 64 } },
      clips: { action: { frameRate: 10, frames: [{ picture: 'p', x: 0, y: 0 }], labels: [{ name: 'run', first: 1, last: 1 }] } },
    },
    clips,
  );
  const skeletons = new SkeletonFactory();
  skeletons.parseSkeleton(
    {
      armatures: {
        a: {
          bones: [{ name: 'b', x: 32, y: 32, rotation: 20 }],
          slots: [{ name: 's', bone: 'b', picture: 'p', x: -20, y: -20 }],
          animations: { stand: { duration: 100, playTimes: 0, bones: {} } },
        },
      },
    },
    'a',
  );
  skeletons.parseAtlas({ file: '', frames: { p: { x: 0, y: 0, w: 64, h: 40 } } }, bones, 'a');

  const things: Node[] = [
    new Picture(plain),
    Object.assign(new Picture(sliced), { grid: { x: 20, y: 20, width: 20, height: 20 }, width: 120, height: 100 }),
    Object.assign(new Picture(repeated), { fillMode: 'repeat', width: 120, height: 100 }),
    // Mask and filter are there before the picture.
    Object.assign(new Picture(), { mask, texture: masked }),
    Object.assign(new Picture(), { filters: [grey()], texture: greyed }),
    factory.create('action'),
    skeletons.build('a', 'a')!,
    new Picture(sheet.pictures.get('corner')),
    Object.assign(new Label('Text 123'), { size: 30, outlineWidth: 2 }),
    Object.assign(new Group(), { clipRect: { x: 0, y: 0, width: 30, height: 30 } }),
  ];
  Object.assign(mask, { width: 64, height: 64, sector: { from: 0, to: 200 } });
  things.at(-1)!.addChild(new Picture(plain));
  things.forEach((thing, i) => {
    thing.moveTo(20 + (i % 4) * 150, 20 + Math.floor(i / 4) * 150);
    stage.addChild(thing);
  });
  small.forEach((texture, i) =>
    stage.addChild(Object.assign(new Picture(texture), { x: i * 20, y: 480, width: 16, height: 16 })),
  );
  mask.moveTo(things[3].x, things[3].y);
  stage.addChild(mask);
  const copy = stage.addChild(Object.assign(new Picture(await withHole(plain)), { touchEnabled: true, touchDrawnOnly: true }));
  copy.moveTo(320, 320);
  stage.validateNow();
  hole = [
    [330, 330],
    [400, 400],
  ].map(([x, y]) => stage.findTouched(x, y) === copy);
}

function watchTouches(): void {
  for (const type of [Touch.begin, Touch.cancel, Touch.tap]) stage.addEventListener(type, () => touched.push(type));
}

/** A field in the lower left corner; gives what each of its changes left in it. */
function addInput(): void {
  const input = Object.assign(new TextInput(), { x: 20, y: 500, width: 300, height: 50, maxChars: 4 });
  input.addEventListener(CHANGE, () => written.push(input.text));
  stage.addChild(input);
}

/** A dark area with a picture cut out of it. */
async function withHole(texture: Texture): Promise<Texture> {
  const group = new Group();
  group.addChild(Object.assign(new Shape(), { width: 120, height: 120, alpha: 0.7, colour: 0x8899aa }));
  group.addChild(Object.assign(new Picture(texture), { x: 50, y: 50, blendMode: 'erase' }));
  return (await snapshot(group))!;
}

const frames = async (count: number) => {
  for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame);
};

/** The browser takes the graphics context away and gives it back, as a phone does with apps in the background. */
async function loseContext(): Promise<void> {
  const canvas = rendererOf()!.canvas as HTMLCanvasElement;
  const context = canvas.getContext('webgl2')!;
  const extension = context.getExtension('WEBGL_lose_context')!;
  const told = (type: string) => new Promise((done) => canvas.addEventListener(type, done, { once: true }));
  const lost = told('webglcontextlost');
  extension.loseContext();
  await lost;
  await frames(3);
  const restored = told('webglcontextrestored');
  extension.restoreContext();
  await restored;
  await frames(3);
}

/** How often a method was called while frames passed. */
async function callsWhile(count: number, target: object, ...names: string[]): Promise<number> {
  let calls = 0;
  const methods = target as Record<string, (...args: unknown[]) => unknown>;
  for (const name of names) {
    const original = methods[name];
    methods[name] = function (...args) {
      calls++;
      return original.apply(this, args);
    };
  }
  await frames(count);
  return calls;
}

const page = {
  drawAll,
  frames,
  loseContext,
  addInput,
  written,
  watchTouches,
  touched,
  /** Texts drawn, data handed to the graphics card and pictures drawn in 60 frames in which nothing changes. */
  async idleWork(): Promise<number[]> {
    return Promise.all([
      callsWhile(60, CanvasRenderingContext2D.prototype, 'fillText', 'measureText'),
      callsWhile(60, WebGL2RenderingContext.prototype, 'texImage2D', 'texSubImage2D', 'bufferData', 'bufferSubData'),
      callsWhile(60, WebGL2RenderingContext.prototype, 'drawElements'),
    ]);
  },
  /** A label says what another one says already, and nobody needs its old words any more. */
  async repeatWords(): Promise<void> {
    const [first, second] = ['old', 'new'].map((text, i) =>
      stage.addChild(Object.assign(new Label(text), { x: 20, y: 560 + i * 30 })),
    );
    await frames(3);
    first.text = second.text;
    await frames(3);
    DrawnText.forgetAll();
    first.x++;
    await frames(3);
  },
  /** Frees pictures that are still shown. */
  releaseAll(): void {
    for (const texture of sources) texture.release(true);
  },
  get hole(): boolean[] {
    return hole;
  },
};

export type EnginePage = typeof page;

Object.assign(window, { page });
