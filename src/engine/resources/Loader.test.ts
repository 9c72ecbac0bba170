import { beforeEach, describe, expect, it, vi } from 'vitest';
import { collectErrors } from '../../../test/errors';
import { FileSource } from '../display/FileSource';
import type { Texture } from '../display/Texture';
import { Picture } from '../ui/Picture';
import { GroupEvent, Loader } from './Loader';

const errors = collectErrors();

/** The server's files; what isn't here is answered with 404. */
const FILES: Record<string, string> = {
  'resource/default.res.json': JSON.stringify({
    groups: { first: ['a_json', 'sheet_json'], second: ['b_json', 'broken_json', 'nowhere_json'] },
    resources: {
      a_json: { type: 'json', url: 'a.json' },
      b_json: { type: 'json', url: 'b.json' },
      broken_json: { type: 'json', url: 'broken.json' },
      nowhere_json: { type: 'json', url: 'nowhere.json' },
      sheet_json: { type: 'sheet', url: 'ui/sheet.json' },
      late_json: { type: 'sheet', url: 'ui/late.json', later: [64, 64] },
    },
  }),
  'resource/a.json': '{"a":1}',
  'resource/b.json': '{"b":2}',
  'resource/broken.json': '{"a":',
  'resource/ui/sheet.json': '{"file":"sheet.png","resolution":2,"frames":{"gem":{"x":0,"y":0,"w":20,"h":10,"grid":[4,2,8,4]}}}',
  'resource/ui/late.json': '{"file":"sheet.png","resolution":2,"frames":{"late gem":{"x":0,"y":0,"w":20,"h":10}}}',
  'resource/ui/sheet.png': 'picture',
  'resource/cut.png': 'cut off',
};

let asked: string[];
/** How the browser's store was used for the last file. */
let cache: RequestCache | undefined;
let closed: number;
let loader: Loader;

beforeEach(async () => {
  asked = [];
  closed = 0;
  vi.stubGlobal('fetch', (url: string, options: RequestInit) => {
    asked.push(url);
    cache = options.cache;
    return Promise.resolve(url in FILES ? new Response(FILES[url]) : new Response('', { status: 404 }));
  });
  vi.stubGlobal('createImageBitmap', async (blob: Blob) => {
    if ((await blob.text()) !== 'picture') throw new Error('no picture');
    return { width: 64, height: 64, close: () => closed++ };
  });
  loader = new Loader();
  await loader.loadConfig('resource/default.res.json', 'resource/');
  asked = [];
  return () => vi.unstubAllGlobals();
});

const byUrl = (url: string, type: 'image' | 'json') => new Promise((done) => loader.getResByUrl(url, type, done));
const byKey = (key: string) => new Promise((done) => loader.getResAsync(key, done));

describe('Loader', () => {
  it('loads groups with progress, says when one lacks files, and goes on', async () => {
    const told: unknown[] = [];
    for (const type of [GroupEvent.PROGRESS, GroupEvent.COMPLETE, GroupEvent.ERROR]) {
      loader.addEventListener(type, ({ itemsLoaded, itemsTotal }: GroupEvent) => told.push([type, itemsLoaded, itemsTotal]));
    }
    loader.createGroup('both', ['first', 'second']);
    await loader.loadGroup('first');
    expect(told).toEqual([
      [GroupEvent.PROGRESS, 1, 2],
      [GroupEvent.PROGRESS, 2, 2],
      [GroupEvent.COMPLETE, 2, 2],
    ]);
    await loader.loadGroup('both');
    expect([told.at(-1), errors.map((error) => error.split(':')[0]).sort()]).toEqual([
      [GroupEvent.ERROR, 3, 5],
      ['resource "resource/broken.json"', 'resource "resource/nowhere.json"'],
    ]);
    expect(loader.getRes('b_json')).toEqual({ b: 2 });
  });

  it('downloads once for all who ask, and again after a failure', async () => {
    expect(await Promise.all([byKey('a_json'), byKey('a_json')])).toEqual([{ a: 1 }, { a: 1 }]);
    const cut = () => byUrl('resource/cut.png', 'image');
    for (const answer of [cut, cut, () => byKey('unknown')]) {
      expect(await answer()).toBeUndefined();
    }
    expect([asked, errors.length]).toEqual([['resource/a.json', 'resource/cut.png', 'resource/cut.png'], 3]);
  });

  it('empties what still shows a sheet’s picture when the sheet goes, and frees its memory', async () => {
    await byKey('sheet_json');
    const gem = loader.getRes('gem') as Texture;
    const picture = new Picture(gem);
    expect([picture.width, picture.height, gem.grid]).toEqual([10, 5, { x: 2, y: 1, width: 4, height: 2 }]);
    expect(loader.destroyRes('sheet_json')).toBe(true);
    expect([loader.getRes('gem'), picture.texture, closed, loader.heldNames]).toEqual([undefined, undefined, 1, []]);
  });

  it.each([
    ['follows the sheet, which has its sizes at once', 1, []],
    ['comes with the sheet where there is no graphics card to wait for', Infinity, ['resource/ui/sheet.png']],
  ])('a picture that may come later %s', async (_, mostWaiting, withSheet) => {
    const { mostWaiting: before } = FileSource;
    FileSource.mostWaiting = mostWaiting;
    await byKey('late_json');
    FileSource.mostWaiting = before;
    expect([asked.slice(1), new Picture(loader.getRes('late gem') as Texture).width]).toEqual([withSheet, 10]);
    for (let i = 0; i < 2; i++) await loader.loadLatePictures();
    expect(asked.slice(1)).toEqual(['resource/ui/sheet.png']);
  });

  it('asks for stored names, once the table of them is there', async () => {
    let tries = 0;
    loader = new Loader();
    loader.registerVersionHook({
      init: async () => {
        if (!tries++) throw new Error('no table');
      },
      getVirtualUrl: (url) => url.replace('b.json', 'a.json'),
    });
    expect([await byUrl('resource/b.json', 'json'), asked.length]).toEqual([undefined, 0]);
    expect([await byUrl('resource/b.json', 'json'), asked, cache]).toEqual([{ a: 1 }, ['resource/a.json'], 'default']);
    // What has no stored name may be another file by now.
    await byUrl('resource/broken.json', 'json');
    expect(cache).toBe('no-cache');
  });
});
