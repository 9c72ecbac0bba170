import { Container, Sprite, Texture, TextureSource, type WebGLRenderer } from 'pixi.js';
import { beforeEach, expect, it, vi } from 'vitest';
import { collectErrors } from '../../../test/errors';
import { bringNetworkBack, loseNetwork } from '../../../test/network';
import { useTime } from '../../../test/time';
import { FileSource } from './FileSource';
import { Node } from './Node';
import { TextureMemory } from './TextureMemory';

const pass = useTime();
const errors = collectErrors();

/** What a graphics card holds. */
let held: TextureSource[];
const card = {
  uid: 1,
  gc: { now: 0 },
  canvas: { addEventListener() {} },
  texture: {
    get managedTextures() {
      return [...held];
    },
    initSource(source: FileSource) {
      source._gpuData[card.uid] = {} as never;
      source.pack();
    },
  },
};
let memory: TextureMemory;
/** Pictures of 8 MB that are being unpacked. */
let unpacking: { come(): void; fail(): void }[];

beforeEach(() => {
  held = [];
  unpacking = [];
  const unpack = () =>
    new Promise((done, failed) => {
      const pixels = { width: 2000, height: 1000, close() {} };
      unpacking.push({ come: () => done(pixels), fail: () => failed(new Error('no memory')) });
    });
  vi.stubGlobal('createImageBitmap', unpack);
  memory = new TextureMemory(card as never as WebGLRenderer, () => {});
  return () => vi.unstubAllGlobals();
});

function tidy(): void {
  card.gc.now += 1000;
  memory.tidy();
}

async function open(): Promise<FileSource> {
  const opening = FileSource.open(new Blob());
  unpacking.pop()!.come();
  return opening;
}

it.each([
  ['what isn’t drawn for 15 seconds', 16, [1, 4, 9]],
  ['beyond 64 MB the longest undrawn', 40, [1, 4]],
  ['nothing that is on the screen', 90, [1]],
])('frees %s', (_, megabytes, kept) => {
  for (const undrawn of [4, 1, 16, 9]) {
    const width = undrawn === 1 ? megabytes * 250 : 4000;
    const source = new TextureSource({ width, height: 1000, label: `${undrawn}`, autoGarbageCollect: true });
    source._gcLastUsed = card.gc.now + 1000 - undrawn * 1000;
    source.on('unload', () => held.splice(held.indexOf(source), 1));
    held.push(source);
  }
  tidy();
  expect(held.map(({ label }) => Number(label)).sort()).toEqual(kept);
});

it('keeps few pixels of what was loaded ahead, and not for long', async () => {
  const files = [await open(), await open(), await open()];
  const unpacked = () => files.filter(({ resource }) => resource);
  expect(unpacked()).toEqual(files.slice(1));
  pass(10_000);
  tidy();
  expect(unpacked()).toEqual([]);
});

it.each([
  ['come', (): unknown => unpacking[0].come(), []],
  ['can’t be unpacked', (): unknown => unpacking[0].fail(), ['unpacking a picture: no memory']],
  ['take too long', () => pass(2000), []],
])('holds a frame up until its pictures %s', async (_, end, complaints) => {
  const source = await open();
  source.pack();
  const stage = new Container();
  stage.enableRenderGroup();
  stage.addChild(new Sprite(new Texture({ source })));
  const isReady = () => memory.isReady(stage.renderGroup!);
  expect([isReady(), isReady(), unpacking.length]).toEqual([false, false, 1]);
  end();
  await vi.waitFor(() => expect(isReady()).toBe(true));
  expect(errors).toEqual(complaints);
});

it('draws on while a picture comes late where something else shows below it', async () => {
  const source = await open();
  source.pack();
  source.isAwaited = false;
  const stage = new Container();
  stage.enableRenderGroup();
  stage.addChild(new Sprite(new Texture({ source })));
  expect([memory.isReady(stage.renderGroup!), unpacking.length]).toEqual([true, 1]);
});

it('draws on while a picture is still on the line, and asks for a lost one again when files come through', async () => {
  const fetchFile = vi.fn().mockRejectedValueOnce(new Error('lost')).mockResolvedValue(new Blob());
  const source = FileSource.later([2000, 1000], fetchFile);
  const stage = new Container();
  stage.enableRenderGroup();
  stage.addChild(new Sprite(new Texture({ source })));
  const isReady = () => memory.isReady(stage.renderGroup!);
  await loseNetwork();
  expect(isReady()).toBe(true);
  await vi.waitFor(() => expect(errors).toEqual(['unpacking a picture: lost']));
  expect([isReady(), fetchFile.mock.calls.length]).toEqual([true, 1]);
  await bringNetworkBack();
  expect(isReady()).toBe(true);
  await vi.waitFor(() => expect([source.isLate, unpacking.length]).toEqual([false, 1]));
});

it('what another node takes the place of is drawn until the new one has its pictures', async () => {
  const withPicture = async () => {
    const source = await open();
    source.pack();
    const node = new Node();
    node.view.addChild(new Sprite(new Texture({ source })));
    return node;
  };
  const pages = [await withPicture(), await withPicture(), await withPicture()];
  pages[1].visible = pages[2].visible = false;
  const turn = (from: number, to: number) => {
    pages[from].visible = false;
    pages[to].visible = true;
    return memory.replace(pages[from], pages[to]);
  };
  const drawn = () => pages.map(({ view }) => view.visible);
  void turn(0, 1);
  expect(drawn()).toEqual([true, false, false]);
  const turned = turn(1, 2);
  expect(drawn()).toEqual([true, false, false]);
  for (const { come } of unpacking) come();
  await turned;
  expect(drawn()).toEqual([false, false, true]);
});
