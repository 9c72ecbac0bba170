import { EMovieClipDir } from '../../../src/world/EntityConst';
import { McAni } from '../../../src/core/anim/McAni';
import { fitScreen } from '../../../src/core/fitScreen';
import { EGameFixType } from '../../../src/core/GameConfig';
import { EResHttpItemType } from '../../../src/core/resources/NResMgrConst';
import { ResMgr } from '../../../src/core/resources/ResMgr';
import { PosData, SizeData } from '../../../src/core/utils/geometry';
import { startEngine, textureBytes } from '../../../src/engine/app';
import { loader } from '../../../src/engine/resources/Loader';
import { ticker } from '../../../src/engine/time/Ticker';
import { soldierPlaces } from '../../../src/features/idle/squad/formation';
import { NAttrName } from '../../../src/world/actors/MoveActor';
import { PlayerActor } from '../../../src/world/actors/PlayerActor';
import { OpenSceneNode } from '../../../src/world/OpenSceneNode';
import { SceneMgr } from '../../../src/world/SceneMgr';

/** Runs in a page of its own: the campaign's lands, and a squad that walks over them with the camera behind it. */

/** No land has this colour: where it shows there is a gap. */
const GAP_COLOUR = '#ff00ff';
const HEROES = [101010, 102010, 103010, 104010, 105010, 102020];
const SOLDIERS = [800010, 800020, 800030];
/** Their places around the middle of the squad. */
const PLACES = [-1, 1].flatMap((row) => [-1, 0, 1].map((column) => new PosData(column * 110 + row * 20, row * 55 + column * 15)));

const scene = new OpenSceneNode();
/** Everybody, and where they stand in the squad. */
let squad: { figure: PlayerActor; place: PosData }[] = [];

async function start(): Promise<void> {
  await loader.loadConfig('resource/default.res.json', 'resource/');
  await loader.loadGroup('preload');
  ResMgr.getInstance().initMgr();
  const stage = await startEngine(document.body, GAP_COLOUR);
  const fit = fitScreen(EGameFixType.fixHeight, stage.width, stage.height, { stageOrigX: 0, stageOrigY: 0 });
  const { fixStageWidth, fixStageHeight, openSceneScale } = fit;
  scene.fit({ window: new SizeData(), stageArea: new SizeData(fixStageWidth, fixStageHeight), openSceneScale });
  scene.scale = openSceneScale;
  stage.addChild(scene);
}

function follow(): void {
  const [{ figure, place }] = squad;
  scene.updateCameraPos(figure.x - place.x, figure.y - place.y);
}

/** Ends when the land is there. */
const enter = (map: number): Promise<void> =>
  new Promise((done) => {
    SceneMgr.getInstance().serve({ recvEnterSceneResult: () => done(), getMapEffect: () => undefined });
    SceneMgr.getInstance().enterOpenScene(map, map);
  });

function addFigure(model: number, place: PosData): void {
  const figure = new PlayerActor();
  figure.setShadowSprite(scene.newShadowItem(SOLDIERS.includes(model)));
  for (const facing of [EMovieClipDir.up, EMovieClipDir.down]) {
    const path = `assets/model/hangup/${facing === EMovieClipDir.up ? 'back' : 'front'}/${model}`;
    const clip = (name: string) => new McAni(`${path}.json`, `${path}.png`, name, EResHttpItemType.mc);
    figure.setIdleBody(clip('stand'), facing);
    figure.setRunBody(clip('move'), facing);
  }
  scene.addEntityChild(figure);
  squad.push({ figure, place });
}

/** Six heroes with six soldiers each. */
function muster(x: number, y: number): void {
  for (const { figure } of squad) {
    scene.removeEntityChild(figure);
    figure.destroy();
  }
  squad = [];
  PLACES.forEach((place, i) => {
    addFigure(HEROES[i], place);
    for (const { x: dx, y: dy } of soldierPlaces(EMovieClipDir.down, true)) {
      addFigure(SOLDIERS[i % SOLDIERS.length], new PosData(place.x + dx, place.y + dy));
    }
  });
  for (const { figure, place } of squad) {
    figure.moveTo(x + place.x, y + place.y);
    figure.setMovieClipDir(EMovieClipDir.down);
    figure.playIdle();
  }
  follow();
  [...squad].sort((one, other) => one.place.y - other.place.y).forEach(({ figure }, i) => scene.setEntityZorder(figure, i));
}

/** The whole squad goes to a place; ends when it is there. */
async function walk(x: number, y: number, speed = 300): Promise<void> {
  const arrivals = squad.map(
    ({ figure, place }) =>
      new Promise<void>((done) => {
        figure.updateAttr(NAttrName.speed, speed);
        figure.moveToPos(new PosData(x + place.x, y + place.y), () => {
          figure.playIdle();
          done();
        });
      }),
  );
  // After everybody's step, so that the camera isn't a frame behind.
  ticker.remove(follow);
  ticker.add(follow);
  await Promise.all(arrivals);
  ticker.remove(follow);
}

const page = {
  start,
  enter,
  muster,
  walk,
  /** Everything that the camera sees has come. */
  isSharp: () => ResMgr.getInstance().isQuiet,
  /** Where the squad's middle is seen. */
  get middle(): PosData | undefined {
    const [{ figure, place }] = squad;
    return scene.convertMapLayerToWorld(new PosData(figure.x - place.x, figure.y - place.y));
  },
  /** Only the sharp pictures are shown, nothing below them, in another size. */
  showTilesOnly(scale: number): void {
    scene.children[0].children[0].visible = false;
    scene.scale = scale;
  },
  textureBytes,
};

export type LandPage = typeof page;

Object.assign(window, { page });
