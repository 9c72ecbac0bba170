/*
 * Drives the map, the scene and the rolling strip with simulated downloads and time, so each test
 * decides when a file comes and how many milliseconds pass. Most tests go through `enter`, which
 * asks for a map, delivers its file and small picture and lets a frame pass; then they read the
 * children of the scene to see what is shown. Requests stay in `downloads.asked` after they are
 * answered, which is why the tests can count them.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type MapCell, mapFile } from '../../artwork/map/file';
import { useDownloads } from '../../test/downloads';
import { collectErrors } from '../../test/errors';
import { texture } from '../../test/texture';
import { useTime } from '../../test/time';
import { AnimationNode } from '../core/anim/AnimationNode';
import type { SpriteNode } from '../core/anim/SpriteNode';
import { ResMgr } from '../core/resources/ResMgr';
import { PosData, SizeData } from '../core/utils/geometry';
import { OpenMapInfo } from './OpenMapInfo';
import { OpenSceneNode } from './OpenSceneNode';
import { ERollDir, RollMapLayer } from './roll/RollMapLayer';
import { SceneMgr } from './SceneMgr';

const errors = collectErrors();
const downloads = useDownloads();
const pass = useTime();

/** Every picture has the number of its column and row, and a folder for each map. */
const cell =
  (folder: number, more: Partial<MapCell> = {}) =>
  (x: number, y: number) => ({ tile: (y >> 2) * 100 + (x >> 2), folder, flag: 0x8000, ...more });
/**
 * One picture covers 4 by 4 cells: cell (5, 9) has tile 2 * 100 + 1 = 201. A map of 40 by 40 cells
 * thus has columns and rows 0 to 9 of pictures.
 */
const file = (width: number, height: number, folder = 1) => mapFile(width, height, cell(folder)).buffer;

describe('a map file', () => {
  it('tells where to stand and which pictures to show, and nothing beyond its edge', () => {
    const info = new OpenMapInfo();
    // Bit 0x8000 comes back as `canMove`, 0x4000 as `isShield`, and 0xc000 as both. Folder -1
    // gives an empty name instead of a path.
    const cells = [
      { tile: 42, folder: 7, flag: 0x8000 },
      { tile: 12345, folder: 120, flag: 0x4000 },
      { tile: 1, folder: -1, flag: 0xc000 },
    ];
    expect(info.loadFromByte(mapFile(3, 1, (x) => cells[x]).buffer)).toBe(true);
    // Columns -1 and 3 lie just outside the three cells and must give the empty answers.
    const at = [-1, 0, 1, 2, 3].map((x) => [info.getTileName(x, 0), info.canMove(x, 0), info.isShield(x, 0)]);
    expect(at).toEqual([
      ['', false, false],
      ['007/00042.jpg', true, false],
      ['120/12345.jpg', false, true],
      ['', true, true],
      ['', false, false],
    ]);
  });

  it('that can’t be read leaves the old map as it was', () => {
    const info = new OpenMapInfo();
    info.loadFromByte(file(4, 4));
    const whole = new Uint8Array(file(2, 2));
    const tooLarge = whole.slice();
    tooLarge[4] = 200;
    for (const broken of [whole.slice(0, 20), whole.slice(0, 80), tooLarge]) expect(info.loadFromByte(broken.buffer)).toBe(false);
    expect(errors).toHaveLength(3);
    // Only the first map can give this: in one of 2 by 2 cells, (3, 3) would lie beyond the edge.
    expect([info.getWidth(), info.getTileName(3, 3)]).toEqual([4, '001/00000.jpg']);
  });
});

describe('the land', () => {
  let scene: OpenSceneNode;
  let manager: SceneMgr;
  /** Stages whose land has come. */
  let entered: number[];
  const effects = new Map<number, AnimationNode[]>();

  const fit = (width: number, height: number, openSceneScale = 1) =>
    scene.fit({ window: new SizeData(), stageArea: new SizeData(width, height), openSceneScale });
  const miniOf = (map: number) => `assets/unpack/hgminimap/minimap${map}.jpg`;
  // The stage is ten times the map, so `entered` holds 10 for map 1. Both the file and the small
  // picture have to come before the land changes, and the frame after them lets it happen.
  const enter = (map: number, width = 40, height = 40) => {
    manager.enterOpenScene(map, map * 10);
    downloads.arrive(`assets/map/${map}.jmap`, file(width, height, map));
    downloads.arrive(miniOf(map), texture());
    pass(16);
  };
  /** The pictures that are on their way come; more are asked for in the next frame. */
  const bringTiles = () => {
    // `filter` makes its own list first, so requests that an arrival sets off are not answered in
    // the same loop.
    for (const path of downloads.asked.filter((one) => one.includes('Objects'))) downloads.arrive(path, texture());
  };
  const tiles = () => scene.children[0].children.slice(1) as SpriteNode[];
  /** From which column and row to which. */
  const area = () => {
    const [columns, rows] = [tiles().map(({ x }) => x / 128), tiles().map(({ y }) => y / 128)];
    // A missing or extra picture changes the count: columns 0 to 2 and rows 0 to 1 must give
    // exactly 3 * 2 = 6.
    expect(tiles()).toHaveLength((Math.max(...columns) - Math.min(...columns) + 1) * (Math.max(...rows) - Math.min(...rows) + 1));
    return [Math.min(...columns), Math.min(...rows), Math.max(...columns), Math.max(...rows)];
  };

  // The singletons are replaced by fresh ones, so no map or download is carried into the next
  // test. `effects` is one map for all tests and has to be emptied.
  beforeEach(() => {
    const resources = new ResMgr();
    vi.spyOn(ResMgr, 'getInstance').mockReturnValue(resources);
    resources.initMgr();
    manager = new SceneMgr();
    vi.spyOn(SceneMgr, 'getInstance').mockReturnValue(manager);
    entered = [];
    effects.clear();
    manager.serve({ recvEnterSceneResult: (stage) => entered.push(stage), getMapEffect: (stage) => effects.get(stage) });
    scene = new OpenSceneNode();
    fit(300, 200);
  });

  it('stays until the next one has come with its small picture; only the last that was asked for comes', () => {
    enter(1);
    const old = tiles();
    manager.enterOpenScene(2, 20);
    manager.enterOpenScene(3, 30);
    downloads.arrive('assets/map/2.jmap', file(20, 20, 2));
    downloads.arrive('assets/map/3.jmap', file(20, 20, 3));
    pass(16);
    // Both files are there, but without the small picture of map 3 the old land and its very
    // sprites must stay.
    expect([entered, manager.isCurMap(1), tiles()]).toEqual([[10], true, old]);
    // The small picture goes before the land's other pictures.
    bringTiles();
    pass(16);
    downloads.arrive(miniOf(3), texture());
    pass(16);
    expect([entered, manager.isCurMap(3)]).toEqual([[10, 30], true]);
    expect(tiles().every(({ preTextureName }) => preTextureName.startsWith('assets/map/Objects/003/'))).toBe(true);
  });

  it('is asked for again until it comes or nobody wants it any more', () => {
    const path = 'assets/map/1.jmap';
    const times = () => downloads.asked.filter((one) => one === path).length;
    manager.enterOpenScene(1, 10);
    downloads.fail(path);
    // One millisecond before the pause of 3000 is over there is still a single request; the next
    // millisecond brings the second.
    pass(2999);
    expect(times()).toBe(1);
    pass(1);
    // This time it comes, but broken.
    downloads.arrive(path, new ArrayBuffer(8));
    pass(3000);
    // Three requests: the first, one after the failed download and one after the broken file. Only
    // the broken file is reported as an error.
    expect([times(), errors.length]).toEqual([3, 1]);
    downloads.fail(path);
    // The reset comes while another attempt is due, so the count must stay at 3 after the pause.
    manager.resetOpenMapStatus();
    pass(3000);
    expect([times(), entered]).toEqual([3, []]);
  });

  // The view is 300 by 200 and a picture 128 wide. With the camera at (360, 260) it spans x 210 to
  // 510 and y 160 to 360, which is columns 1 to 3 and rows 1 to 2; moving right and down adds
  // column 4 and row 3. At (9999, 9999) the view stops at the map's edge, 1280, so it begins in
  // column 7 and row 8.
  it.each([
    ['its corner', [[0, 0]], [0, 0, 2, 1]],
    ['one row and column more on the way there', [[360, 260]], [1, 1, 4, 3]],
    [
      'one more on the way back',
      [
        [500, 500],
        [490, 500],
      ],
      [1, 3, 4, 4],
    ],
    [
      'no more than it sees where it rests',
      [
        [500, 500],
        [500, 500],
      ],
      [2, 3, 5, 4],
    ],
    [
      'its end',
      [
        [9999, 9999],
        [9999, 9999],
      ],
      [7, 8, 9, 9],
    ],
  ])('is sharp where the camera looks: %s', (_, steps, expected) => {
    enter(1);
    for (const [x, y] of steps) {
      scene.updateCameraPos(x, y);
      pass(16);
    }
    expect(area()).toEqual(expected);
    const asked = downloads.asked.length;
    pass(16, 16);
    // Two more frames with a resting camera and no arrivals must not ask for anything new.
    expect(downloads.asked).toHaveLength(asked);
  });

  it('comes from the top left, has a gap where a picture can’t be had, and gives back what is out of sight', () => {
    enter(1);
    // The order is row by row: 00100 is the first picture of the second row.
    const paths = ['00000', '00001', '00002', '00100', '00101', '00102'].map((name) => `assets/map/Objects/001/${name}.jpg`);
    for (const path of paths) {
      expect(downloads.asked).toContain(path);
      if (path === paths[1]) downloads.fail(path);
      else downloads.arrive(path, texture());
      pass(16);
    }
    const shown = () => tiles().map(({ texture: picture }) => picture !== undefined);
    expect(downloads.asked.filter((path) => path.includes('Objects'))).toEqual(paths);
    // The failed picture keeps its sprite without a texture and doesn't hold up those after it.
    expect(shown().filter((isShown) => !isShown)).toHaveLength(1);
    scene.updateCameraPos(1280, 1280);
    pass(16);
    expect(shown()).not.toContain(true);
    // Once out of sight, the land's pictures fall to a count of at most 1, so only the small
    // picture, with 2, is left in this list.
    expect(Object.entries(ResMgr.getInstance().holds.remote).filter(([, count]) => count > 1)).toEqual([[miniOf(1), 2]]);
  });

  it('and everybody on it stay in the middle of any window', () => {
    enter(1);
    scene.scale = 2;
    const shadow = scene.newShadowItem(false);
    const centre = () => scene.convertMapLayerToWorld(new PosData(600, 600));
    scene.updateCameraPos(600, 600);
    // The middle of the 300 by 200 view is (150, 100), doubled by the scale of the scene.
    expect(centre()).toEqual(new PosData(300, 200));
    // The new view is 400 / 2 by 800 / 2, with its middle at (100, 200). The camera stays on (600,
    // 600) without being set again, so the layers move to 100 - 600 = -500 and 200 - 600 = -400.
    fit(400, 800, 2);
    expect(centre()).toEqual(new PosData(200, 400));
    expect(scene.convertWorldToMapLayer(new PosData(200, 400))).toEqual(new PosData(600, 600));
    expect(scene.children.map(({ x, y }) => [x, y])).toEqual(Array(3).fill([-500, -400]));
    expect(shadow.parent).toBe(scene.children[1]);
  });

  it('passes by while the camera goes elsewhere, one way at a time', () => {
    enter(1);
    const calls: string[] = [];
    manager.moveScenePos(new PosData(1000, 0), 200, () => calls.push('first'));
    // Asked for while the first way is still going on, this one is dropped: the land doesn't turn
    // back and its callback isn't called.
    manager.moveScenePos(new PosData(0, 0), 10, () => calls.push('second'));
    // After 50, 100 and 200 of the 200 milliseconds the land has gone a quarter, half and all of
    // 850; 212.5 is rounded to 213.
    const xs = [50, 50, 100].map((time) => {
      pass(time);
      return -scene.children[0].x;
    });
    // Half a window lies left of the camera.
    expect([xs, calls]).toEqual([[213, 425, 850], ['first']]);
  });

  it('has its own effects', () => {
    const [first, second] = [new AnimationNode(), new AnimationNode()];
    effects.set(10, [first]).set(20, [second]);
    enter(1);
    expect(first.parent).toBe(scene.children[0]);
    // Pictures of map 1 that are still on their way come first, so that the small picture of map 2
    // can be asked for when `enter` delivers it.
    bringTiles();
    enter(2);
    // Changing the land destroys the effects of the old stage; the reset below does the same
    // without a new land.
    expect([first.destroyed, second.parent]).toEqual([true, scene.children[0]]);
    manager.resetOpenMapStatus();
    expect([second.destroyed, manager.isCurMap(2)]).toEqual([true, false]);
  });
});

it.each([
  [ERollDir.verticalUp, [0, 256, 512, 768, 1024, 1280], [-200, 56, 312, 568, 824, 1080]],
  [ERollDir.verticalDown, [1280, 1024, 768, 512, 256, 0], [1480, 1224, 968, 712, 456, 200]],
])('a strip of pictures rolls by without end (%s)', (direction, before, after) => {
  const strip = new RollMapLayer(new SizeData(720, 1280), direction);
  const places = () => strip.children.map(({ y }) => y);
  strip.initMapInfo('strip/', 4, new SizeData(576, 256));
  pass(16);
  // Five pictures of 256 fill the 1280 of the view. The sixth waits just outside and covers the
  // gap that opens as the strip rolls.
  expect(places()).toEqual(before);
  strip.startRoll(200);
  // Within a frame the strip is placed before it rolls on. The first frame only adds 200 to the
  // distance, and the second shows it and adds 200 more.
  pass(16, 16);
  expect(places()).toEqual(after);
  // As far as the strip is long.
  strip.startRoll(1024);
  // Four pictures of 256 make a cycle of 1024, so a step of that size brings the distance back to
  // 400 and nothing seems to move.
  pass(16);
  const there = places();
  pass(16);
  expect(places()).toEqual(there);
});
