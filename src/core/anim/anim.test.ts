import { beforeEach, describe, expect, it, vi } from 'vitest';
import { useDownloads } from '../../../test/downloads';
import { collectErrors } from '../../../test/errors';
import { bringNetworkBack, loseNetwork } from '../../../test/network';
import { texture } from '../../../test/texture';
import { useTime } from '../../../test/time';
import type { Clip } from '../../engine/clips/Clip';
import { Node } from '../../engine/display/Node';
import { Stage } from '../../engine/display/Stage';
import type { ClipFile } from '../../engine/formats/clip';
import type { SkeletonData } from '../../engine/formats/skeleton';
import { ticker } from '../../engine/time/Ticker';
import { tweenCount } from '../../engine/time/Tween';
import { RemoteIcon } from '../kit/RemoteIcon';
import { EResHttpItemType } from '../resources/NResMgrConst';
import type { RemoteFiles } from '../resources/RemoteFiles';
import { ResMgr } from '../resources/ResMgr';
import { PosData } from '../utils/geometry';
import { AnimationNode } from './AnimationNode';
import { BonesAni } from './BonesAni';
import { BonesMgr } from './BonesMgr';
import { McAni } from './McAni';
import { McMgr } from './McMgr';
import { SpriteNode } from './SpriteNode';

const { asked, arrive, fail } = useDownloads();
const errors = collectErrors();
const pass = useTime();

const frames = Array.from({ length: 4 }, (_, x) => ({ picture: 'p', x, y: 0 }));
const CLIPS: ClipFile = {
  pictures: { p: { x: 0, y: 0, w: 10, h: 10 } },
  clips: { action: { frameRate: 20, frames, labels: [{ name: 'run', first: 1, last: 4 }] } },
};
const animation = { duration: 100, playTimes: 0, bones: {} };
const SKELETON: SkeletonData = {
  armatures: { Armature: { bones: [{ name: 'hip', x: 0, y: 0 }], slots: [], animations: { stand: animation, free: animation } } },
};

const EFFECT = { 'a.json': CLIPS, 'a.png': texture };
const FIGURE = { 'a_ske.json': SKELETON, 'a_tex.json': { file: '', frames: {} }, 'a_tex.png': texture };

/** One file after the other; some downloads wait until a channel is free. */
function load(files: Record<string, unknown>): void {
  for (const [path, asset] of Object.entries(files)) {
    arrive(path, asset === texture ? texture() : asset);
    pass(16);
  }
}

let stage: Stage;
let callbacks: number;

beforeEach(() => {
  stage = new Stage();
  vi.spyOn(McMgr, 'getInstance').mockReturnValue(Reflect.construct(McMgr, []) as McMgr);
  vi.spyOn(BonesMgr, 'getInstance').mockReturnValue(Reflect.construct(BonesMgr, []) as BonesMgr);
  const resources = Reflect.construct(ResMgr, []) as ResMgr;
  vi.spyOn(ResMgr, 'getInstance').mockReturnValue(resources);
  resources.initMgr();
  // What the test before has left to be told.
  pass(100);
  callbacks = ticker.size;
  const { remote } = resources as unknown as { remote: RemoteFiles };
  return () => ticker.remove(remote['tick'], remote);
});

/** Who holds the files besides the cache. */
const holders = () => Object.values(ResMgr.getInstance().holds.remote).map((count) => count - 1);

describe.each([
  {
    kind: 'clips',
    files: EFFECT,
    create: () => stage.addChild(new McAni('a.json', 'a.png', 'action', EResHttpItemType.uiEft)),
    has: (node: Node) => (node as McAni).isMcExist,
    isCached: () => McMgr.getInstance().isMcInCache('a.json'),
  },
  {
    kind: 'skeletons',
    files: FIGURE,
    create: () => stage.addChild(new BonesAni('a_ske.json', 'a_tex.json', 'a_tex.png', 'Armature')),
    has: (node: Node) => (node as BonesAni).isFinishLoaded,
    isCached: () => BonesMgr.getInstance().bonesIsInCache('a_ske.json'),
  },
])('$kind of one file', ({ files, create, has, isCached }) => {
  const paths = Object.keys(files);

  it('share one download, until the last of them is gone', () => {
    const [first, second] = [create(), create()];
    load(files);
    expect([[first, second].map(has), asked, holders()]).toEqual([[true, true], paths, paths.map(() => 1)]);
    first.destroy();
    first.destroy();
    expect(isCached()).toBe(true);
    second.destroy();
    pass(100);
    expect([isCached(), holders(), stage.numChildren, ticker.size]).toEqual([false, paths.map(() => 0), 0, callbacks]);
    // The files stay a while: it is there again at once.
    expect([has(create()), asked.length]).toEqual([true, paths.length]);
  });

  it('come also when whoever asked first is gone, and leave nothing when all are', () => {
    const [first, second] = [create(), create()];
    first.destroy();
    load(files);
    expect([has(second), holders()]).toEqual([true, paths.map(() => 1)]);
    second.destroy();
    ResMgr.getInstance().clearUnuseRemoteRes();
    create().destroy();
    load(files);
    expect(holders()).toEqual(paths.map(() => 0));
  });

  it('leave nothing when a file is missing or is something else', () => {
    const node = create();
    arrive(paths[0], files[paths[0] as keyof typeof files]);
    fail(paths[1]);
    expect([has(node), holders(), errors]).toEqual([false, [0], []]);
    node.destroy();
    ResMgr.getInstance().clearUnuseRemoteRes();
    const other = create();
    load(Object.fromEntries(paths.map((path) => [path, path.endsWith('png') ? texture : {}])));
    expect([has(other), isCached(), holders(), errors.length]).toEqual([false, false, paths.map(() => 0), 1]);
    other.destroy();
  });
});

it('a file that is fetched ahead isn’t asked for again while it comes', () => {
  for (let frame = 0; frame < 5; frame++) {
    McMgr.getInstance().preLoadMcRes('a.json', 'a.png', EResHttpItemType.uiEft);
    pass(16);
  }
  expect(asked).toEqual(['a.json', 'a.png']);
});

it('what the line has lost comes when it is back, and what plays without end plays on', async () => {
  await loseNetwork();
  const effect = stage.addChild(new AnimationNode());
  effect.initAniByUrl('a.json', 'a.png', 'action');
  effect.playAni(-1);
  const figure = stage.addChild(new McAni('a.json', 'a.png', 'action', EResHttpItemType.uiEft));
  figure.playAct('run');
  const icon = stage.addChild(new RemoteIcon());
  icon.icon = 'a.png';
  for (const path of ['a.json', 'assets/icon/a.png']) fail(path);
  pass(16);
  await bringNetworkBack();
  load({ ...EFFECT, 'assets/icon/a.png': texture });
  pass(60);
  const clips = [effect.children[0] as Clip, figure];
  expect([clips.map(({ currentFrame, visible }) => currentFrame > 1 && visible), icon.texture?.width]).toEqual([
    [true, true],
    64,
  ]);
});

it('effects of a closed screen come behind those that are seen', () => {
  const effect = (name: string) => {
    const one = stage.addChild(new AnimationNode());
    one.initAniByUrl(`${name}.json`, `${name}.png`, 'run');
    return one;
  };
  const closed = Array.from({ length: 30 }, (_, i) => effect(`closed${i}`));
  effect('seen');
  for (const one of closed) stage.removeChild(one);
  const before = asked.length;
  for (const name of asked.slice(0, 2)) arrive(name);
  pass(16);
  expect(asked.slice(before)).toEqual(['seen.json', 'seen.png']);
});

describe('BonesAni', () => {
  it('asks again until it has its figure, then plays what was asked for last', () => {
    const ani = stage.addChild(new BonesAni('a_ske.json', 'a_tex.json', 'a_tex.png', 'Armature'));
    const told: string[] = [];
    ani.bonesLoadedCb = () => told.push('loaded');
    ani.bonesCompleteCb = ({ animation }) => told.push(animation);
    ani.bonesPlayScale = 2;
    ani.playAni('stand');
    ani.playAni('free', 1);
    fail('a_ske.json');
    pass(2900);
    expect(asked).toHaveLength(3);
    pass(200);
    load(FIGURE);
    expect([told, ani.isAniExist('free'), ani.isAniExist('dead')]).toEqual([['loaded'], true, false]);
    pass(20);
    expect(told).toEqual(['loaded']);
    pass(20);
    expect(told).toEqual(['loaded', 'free']);
    ani.destroy();
    expect(tweenCount()).toBe(0);
  });

  it('steps aside when what it holds would reach out of its room', () => {
    const holding = (width: number) => ({
      'a_ske.json': {
        armatures: {
          Armature: { ...SKELETON.armatures.Armature, slots: [{ name: 'hand', bone: 'hip', picture: 'spear', x: -10, y: 0 }] },
        },
      },
      'a_tex.json': { file: '', frames: { spear: { x: 0, y: 0, w: width, h: 4 } } },
      'a_tex.png': texture,
    });
    const places = [60, 30].map((width) => {
      const ani = stage.addChild(new BonesAni('a_ske.json', 'a_tex.json', 'a_tex.png', 'Armature'));
      ani.scale = 2;
      ani.room = { from: -80, to: 80 };
      load(holding(width));
      const { x } = ani;
      ani.destroy();
      pass(600_000);
      return x;
    });
    expect(places).toEqual([-20, 0]);
  });
});

describe('AnimationNode', () => {
  let ended: number;
  const effect = (autoVisible = true) => {
    const node = stage.addChild(new AnimationNode(autoVisible));
    node.initAniByUrl('a.json', 'a.png', 'action');
    node.setBackFun(() => ended++);
    return node;
  };
  const clipOf = (node: AnimationNode) => node.children[0] as Clip;

  beforeEach(() => {
    ended = 0;
  });

  it('shows, plays, hides on its last frame and tells of its end', () => {
    const node = effect();
    node.setOffset(10, 20);
    node.setMcScale(2, 3);
    node.aniPlayScale = 0.5;
    node.playAni(2, 500);
    load(EFFECT);
    const clip = clipOf(node);
    expect([clip.x, clip.y, clip.scaleX, clip.scaleY, node.getFrameRate(), clip.visible]).toEqual([10, 20, 2, 3, 10, false]);
    // 500 ms from its arrival, then twice four frames of 100 ms.
    pass(16, 510);
    expect(clip.visible).toBe(true);
    pass(...Array.from({ length: 7 }, () => 100));
    expect([ended, clip.visible]).toEqual([0, true]);
    pass(100, 100);
    expect([ended, clip.visible, clip.currentFrame]).toEqual([1, false, 4]);
  });

  it.each<[string, number, number]>([
    ['ends a counted play', 1, 1],
    ['lets an endless one wait', -1, 0],
  ])('%s that can’t be loaded', (_, count, ends) => {
    const node = effect();
    node.playAni(count);
    fail('a.json');
    pass(16, 16);
    expect(ended).toBe(ends);
    node.playAni(count);
    pass(16, 16);
    expect(ended).toBe(ends * 2);
  });

  it('aims at points of its parent', () => {
    const node = effect();
    expect(node.getRotateByPos(0, 0)).toBeUndefined();
    load(EFFECT);
    node.moveTo(100, 100);
    node.startMoveTween(new PosData(150, 70), 0, 100);
    pass(16, 100);
    expect([clipOf(node).x, clipOf(node).y]).toEqual([50, -30]);
    node.isUpChild = false;
    const parent = stage.addChild(new Node());
    parent.addChild(new Node());
    node.setParentEx(parent);
    expect(parent.getChildIndex(node)).toBe(0);
  });
});

describe('SpriteNode', () => {
  it('shows the last picture asked for, and none after its end', () => {
    const [first, second] = [texture(), texture()];
    const sprite = new SpriteNode();
    sprite.setAnthor(1.5, 0.5);
    sprite.updateTextureByUrl('first.png');
    sprite.updateTextureByUrl('second.png');
    arrive('second.png', second);
    arrive('first.png', first);
    expect([sprite.texture === second, sprite.anchorOffsetX, sprite.anchorOffsetY]).toEqual([true, 64, 32]);
    sprite.updateTextureByUrl('third.png');
    sprite.destory();
    arrive('third.png', first);
    expect(sprite.texture).toBe(second);
  });
});
