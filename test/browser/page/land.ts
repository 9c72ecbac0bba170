import { fitScreen } from '../../../src/core/fitScreen';
import { EGameFixType } from '../../../src/core/GameConfig';
import { ResMgr } from '../../../src/core/resources/ResMgr';
import { PosData, SizeData } from '../../../src/core/utils/geometry';
import { startEngine, textureBytes } from '../../../src/engine/app';
import { setErrorReporter } from '../../../src/engine/errors';
import { loader } from '../../../src/engine/resources/Loader';
import { OpenSceneNode } from '../../../src/world/OpenSceneNode';
import { SceneMgr } from '../../../src/world/SceneMgr';

/** Runs in a page of its own: the campaign's lands, without the game around them. */

const scene = new OpenSceneNode();

async function start(): Promise<void> {
  setErrorReporter((error, where) => console.error(where, error));
  await loader.loadConfig('resource/default.res.json', 'resource/');
  await loader.loadGroup('preload');
  ResMgr.getInstance().initMgr();
  const stage = await startEngine(document.body);
  const fit = fitScreen(EGameFixType.fixHeight, stage.width, stage.height, { stageOrigX: 0, stageOrigY: 0 });
  const { fixStageWidth, fixStageHeight, openSceneScale } = fit;
  scene.fit({ window: new SizeData(), stageArea: new SizeData(fixStageWidth, fixStageHeight), openSceneScale });
  scene.scale = openSceneScale;
  stage.addChild(scene);
}

/** Ends when the land is there. */
const enter = (map: number): Promise<void> =>
  new Promise((done) => {
    SceneMgr.getInstance().serve({ recvEnterSceneResult: () => done(), getMapEffect: () => undefined });
    SceneMgr.getInstance().enterOpenScene(map, map);
  });

const page = {
  start,
  enter,
  look: (x: number, y: number) => scene.updateCameraPos(x, y),
  pan: (x: number, y: number, time: number) =>
    new Promise<void>((done) => SceneMgr.getInstance().moveScenePos(new PosData(x, y), time, done)),
  isSharp: () => ResMgr.getInstance().isQuiet,
  textureBytes,
};

export type LandPage = typeof page;

Object.assign(window, { page });
