import { beforeEach, expect, it, vi } from 'vitest';
import { useDownloads } from '../../test/downloads';
import { Node } from '../engine/display/Node';
import { Stage } from '../engine/display/Stage';
import type { Picture } from '../engine/ui/Picture';
import { type ClientTables, setClientTables } from './clientTables';
import { GameWorld } from './GameWorld';
import { StateMgr } from './state/StateMgr';
import { PosData } from './utils/geometry';
import { ViewMgr } from './views/ViewMgr';
import { ViewUiBase } from './views/ViewUiBase';

useDownloads();

let stage: Stage;
let world: GameWorld;

/** The first resources have come. */
function layOut(): void {
  world.startEnterWorld();
  world.fixStageBg();
}

beforeEach(() => {
  setClientTables({ views: new Map([['win', ViewUiBase]]), afterOpen: {}, releaseDelays: {} } as unknown as ClientTables);
  vi.spyOn(ViewMgr, 'getInstance').mockReturnValue(Reflect.construct(ViewMgr, []) as ViewMgr);
  vi.spyOn(StateMgr.prototype, 'setState').mockReturnValue();
  stage = new Stage();
  stage.resize(720, 1280);
  world = stage.addChild(new GameWorld());
  world.initWorld(stage, stage.width, stage.height);
});

/** From where to where the bars reach, and their height. */
const bars = () =>
  (world.children.slice(-2) as Picture[]).map((bar) => {
    const ends = [bar.localToGlobal(0, 0).x, bar.localToGlobal(bar.width, 0).x];
    return [Math.min(...ends), Math.max(...ends), bar.height];
  });

it.each([
  [
    'a phone of the design’s shape',
    [1080, 1920],
    [0, 0],
    1.5,
    1280,
    [
      [-220, 0, 1920],
      [1080, 1300, 1920],
    ],
  ],
  [
    'a tall phone',
    [1080, 2340],
    [0, 0],
    1.5,
    1560,
    [
      [-220, 0, 2340],
      [1080, 1300, 2340],
    ],
  ],
  [
    'a tablet',
    [1536, 2048],
    [192, 0],
    1.6,
    1280,
    [
      [-28, 192, 2048],
      [1344, 1564, 2048],
    ],
  ],
  [
    'a desktop window',
    [2048, 1536],
    [592, 0],
    1.2,
    1280,
    [
      [0, 592, 1536],
      [1456, 2048, 1536],
    ],
  ],
])('fits an open window and the bars beside it to %s', (_, [width, height], corner, scale, winHeight, covered) => {
  layOut();
  const view = ViewMgr.getInstance().showView('win')!;
  // A hidden page has no size.
  for (const [w, h] of [
    [300, 200],
    [0, 0],
    [width, height],
  ])
    stage.resize(w, h);
  const [from, to] = [view.localToGlobal(0, 0), view.localToGlobal(view.width, view.height)];
  expect([from, to]).toEqual([
    { x: corner[0], y: corner[1] },
    { x: corner[0] + 720 * scale, y: winHeight * scale },
  ]);
  expect(bars()).toEqual(covered);
  expect(GameWorld.convertWorldToViewPos(new PosData(to.x, to.y))).toEqual(new PosData(720, winHeight));
});

it('lays the lands below the fights and the windows, and finds their points on the stage', () => {
  const land = Object.assign(new Node(), {
    name: 'land',
    fit: () => {},
    convertMapLayerToWorld: ({ x, y }: PosData) => new PosData(x * 2, y * 2),
  });
  const fight = Object.assign(new Node(), { name: 'fight', fit: () => {} });
  const tables = { openScene: () => land, rollScene: () => Object.assign(new Node(), { name: 'roll' }), roundFight: () => fight };
  setClientTables(tables as unknown as ClientTables);
  stage.resize(1536, 2048);
  vi.spyOn(GameWorld, 'instance', 'get').mockReturnValue(world);
  expect(GameWorld.convertOpenToWorldPos(new PosData(1, 1))).toBeUndefined();
  layOut();
  world.addGameLayers();
  expect(world.children.slice(0, 3).map(({ name }) => name)).toEqual(['land', 'roll', 'fight']);
  expect(GameWorld.convertOpenToWorldPos(new PosData(100, 50))).toEqual(new PosData(392, 100));
});

it.each([
  ['turned', [780, 360], [720, 1280]],
  ['hidden', [0, 0], [720, 1280]],
  ['grown', [360, 780], [720, 1560]],
])('knows the size of a window that was %s while it loaded', (_, [width, height], size) => {
  world.initWorld(stage, 0, 0);
  stage.resize(width, height);
  layOut();
  expect([GameWorld.winWidth, GameWorld.winHeight]).toEqual(size);
});
