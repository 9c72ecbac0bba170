import { describe, expect, it, vi } from 'vitest';
import { useDownloads } from '../../../test/downloads';
import { ticker } from '../../engine/time/Ticker';
import { Http } from '../../net/Http';
import { EResHttpItemType as Item, EResHttpType as Channel } from './NResMgrConst';
import { RemoteFiles } from './RemoteFiles';
import { ResMgr } from './ResMgr';
import { VersionController } from './VersionController';

const { asked, released, arrive, fail } = useDownloads();

const fresh = () => Reflect.construct(ResMgr, []) as ResMgr;

describe('remote resources', () => {
  it('count one hold a delivery and free what nobody holds', () => {
    const res = fresh();
    const got: unknown[] = [];
    const [a, b] = [{}, {}];
    res.loadRemoteIcon('x.png', (asset) => got.push(asset), a);
    res.loadRemoteIcon('x.png', () => got.push('never'), a);
    arrive('assets/icon/x.png');
    res.loadRemoteIcon('x.png', (asset) => got.push(asset), b);
    expect([got, res.holds.remote]).toEqual([['assets/icon/x.png', 'assets/icon/x.png'], { 'assets/icon/x.png': 3 }]);
    res.removeIcon('x.png', a);
    res.clearUnuseRemoteRes();
    expect(released).toEqual([]);
    for (const owner of [b, b, b]) res.removeIcon('x.png', owner);
    res.clearUnuseRemoteRes();
    expect([released, res.holds.remote]).toEqual([['assets/icon/x.png'], {}]);
  });

  it('take back requests that wait or download', () => {
    const res = fresh();
    const owner = {};
    const heard = vi.fn();
    // More than come at a time.
    const names = Array.from({ length: 20 }, (_, i) => `${i}.png`);
    for (const name of names) res.loadRemoteIcon(name, heard, owner);
    for (const name of names) res.removeIcon(name, owner);
    const downloaded = [...asked];
    expect(downloaded.length).toBeLessThan(names.length);
    for (const path of downloaded) arrive(path);
    ticker.tick(16);
    expect([heard.mock.calls.length, asked]).toEqual([0, downloaded]);
  });

  it('that come ahead of their use take no place from what somebody waits for', () => {
    const files = new RemoteFiles((path) => path);
    // More than all channels carry.
    for (let i = 0; i < 50; i++) files.load(`${i}.m4a`, Channel.icon, Item.sound, {}, () => {}, undefined, 'soon');
    expect(files.isQuiet).toBe(true);
    files.load('icon.png', Channel.icon, Item.icon, {}, () => {});
    expect(asked.at(-1)).toBe('icon.png');
  });

  it('wait by kind: first of all fight effects, then those of windows; idle channels help out', () => {
    const files = new RemoteFiles((path) => path);
    files.start();
    const ask = (name: string, kind: Item) => files.load(`${name}.json`, Channel.effect, kind, { name }, () => {});
    // The channel is full, and those that could help out carry something: the rest queues.
    let busy = 0;
    while (asked.length === busy) ask(`busy${++busy}`, Item.mapEft);
    ask('ui1', Item.uiEft);
    ask('fight1', Item.roundFightEft);
    ask('ui2', Item.uiEft);
    ask('fight2', Item.roundFightEft);
    const before = asked.length;
    // Each that arrives makes room for one.
    for (const path of asked.slice(0, 5)) {
      arrive(path);
      ticker.tick(16);
    }
    expect(asked.slice(before)).toEqual(['fight1', 'fight2', 'ui1', 'ui2', `busy${busy}`].map((name) => `${name}.json`));
  });

  it('answer a failed download with nothing and load it again when asked', () => {
    const res = fresh();
    const got: unknown[] = [];
    const owner = {};
    for (let i = 0; i < 2; i++) {
      res.loadRemoteIcon('x.png', (asset) => got.push(asset), owner);
      fail('assets/icon/x.png');
    }
    expect([got, res.holds.remote]).toEqual([[undefined, undefined], {}]);
  });
});

describe('pictures of windows', () => {
  const LIST = ['hero.json', 'hero/a.jpg'];

  it('load once, are counted by window, and are taken back when it opens again', () => {
    const res = fresh();
    const done = vi.fn();
    const list = [...LIST];
    res.loadUiUrlRes('a', list, done);
    res.loadUiUrlRes('b', list, done);
    arrive('hero_json');
    arrive('assets/ui/hero/a.jpg');
    expect([done.mock.calls, list]).toEqual([
      [
        [true, 'a'],
        [true, 'b'],
      ],
      LIST,
    ]);
    expect(res.holds.ui).toEqual({ 'hero.json': 2, 'hero/a.jpg': 2 });
    res.destroyUiViewRes('a', 180_000);
    res.loadUiUrlRes('a', LIST, done);
    expect(res.holds.ui).toEqual({ 'hero.json': 2, 'hero/a.jpg': 2 });
    res.destroyUiViewRes('a');
    res.destroyUiViewRes('b');
    expect([released.sort(), res.holds.ui]).toEqual([['assets/ui/hero/a.jpg', 'hero_json'], {}]);
  });

  it('stay when the game loaded them before any window did', () => {
    const res = fresh();
    const done = vi.fn();
    res.loadResAsync('hero_json', () => {});
    arrive('hero_json');
    res.loadUiUrlRes('a', LIST, done);
    arrive('assets/ui/hero/a.jpg');
    res.destroyUiViewRes('a');
    expect([done.mock.calls, released]).toEqual([[[true, 'a']], ['assets/ui/hero/a.jpg']]);
  });

  it('are given back when one of them fails, or when the window is given up while they load', () => {
    const res = fresh();
    const done = vi.fn();
    res.loadUiUrlRes('a', LIST, done);
    arrive('hero_json');
    fail('assets/ui/hero/a.jpg');
    expect([done.mock.calls, res.holds.ui, released]).toEqual([[[false, 'a']], {}, ['hero_json']]);
    res.loadUiUrlRes('b', LIST, done);
    res.cancelUiLoad('b');
    arrive('hero_json');
    arrive('assets/ui/hero/a.jpg');
    expect([done.mock.calls.length, res.holds.ui, released.length]).toEqual([1, {}, 3]);
  });

  it.each(['the first', 'the second'])('stay when %s of two windows is given up while both wait for them', (givenUp) => {
    const res = fresh();
    const done = vi.fn();
    for (const id of ['the first', 'the second']) res.loadUiUrlRes(id, ['hero.json'], done);
    res.cancelUiLoad(givenUp);
    arrive('hero_json');
    expect([done.mock.calls.length, res.holds.ui, released]).toEqual([1, { 'hero.json': 1 }, []]);
  });
});

describe('the version table', () => {
  const table = { 'map/101.jmap': 'ab12', 'game/hero_data.json': 'cd34', 'default.res.json': 'ef56', 'ui/empty.png': '' };
  const load = (answer: string | undefined) => {
    vi.spyOn(Http.prototype, 'httpGet').mockImplementation((_url, _times, success) => success?.(answer));
    const versions = new VersionController();
    return {
      versions,
      loaded: versions.init().then(
        () => true,
        () => false,
      ),
    };
  };

  it('turns paths into stored names', async () => {
    const { versions, loaded } = load(JSON.stringify(table));
    expect(await loaded).toBe(true);
    for (const [url, stored] of [
      ['resource/assets/map/101.jmap?v=3', 'resource/assets/ab12.jmap'],
      ['resource/config/game/hero_data.json', 'resource/config/cd34.json'],
      ['resource/default.res.json', 'resource/ef56.json'],
      ['resource/assets/ui/empty.png?v=1', 'resource/assets/ui/empty.png'],
      ['resource/config/global/notice.json', 'resource/config/global/notice.json'],
      ['https://a.b/resource/c.png', 'https://a.b/resource/c.png'],
    ])
      expect(versions.getVirtualUrl(url)).toBe(stored);
  });

  it.each([undefined, 'not a table', 'null'])('fails on %s', async (answer) => expect(await load(answer).loaded).toBe(false));
});
