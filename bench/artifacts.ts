/*
 * Measures how much dearer a gained level is when six artifacts stand on the main screen than when
 * one does. Two real windows stand on a stage, and made-up server messages reach their controllers
 * through the net manager, so a step runs from the message to the finished layout. Tables, role
 * and visibility are stubbed for the run and put back at the end. The bag is filled before the
 * first step, which changes an artifact in it.
 */
import './texts';
import type { CtrlClass } from '../src/core/CtrlBase';
import { Stage } from '../src/engine/display/Stage';
import { loader } from '../src/engine/resources/Loader';
import type { RoleInfo } from '../src/common/global/RoleInfo';
import { ViewConst } from '../src/core/views/ViewConst';
import { ViewMgr } from '../src/core/views/ViewMgr';
import { EArtifactPage } from '../src/features/artifacts/GodAnimalConst';
import { GodAnimalCtrl } from '../src/features/artifacts/GodAnimalCtrl';
import { GodAnimalMainUi } from '../src/features/artifacts/GodAnimalMainUi';
import { GodAnimalUi } from '../src/features/artifacts/GodAnimalUi';
import { NetEvent } from '../src/net/NetEvent';
import { NetMgr } from '../src/net/NetMgr';
import type { Payload, RecvSchemas } from '../src/net/schema';
import { BackpackCtrl } from '../src/player/bag/BackpackCtrl';
import { RoleCtrl } from '../src/player/role/RoleCtrl';
import { ARTIFACTS } from '../sandbox/world/items/artifacts';
import { contentOf } from '../sandbox/world/tables';
import { ratio } from './ratio';

const TABLES = ['item_data', 'god_animal_data', 'comb_data', 'skill_data'];
const tables = new Map(TABLES.map((name) => [`${name}_json`, contentOf(name)]));
const PLACES = 6;

const tell = <Id extends keyof RecvSchemas>(id: Id, data: Payload<RecvSchemas[Id]>) =>
  NetMgr.getInstance().dispatchEvent(new NetEvent(id, data));

/**
 * Ids count from 1, so the entry of ARTIFACTS is id - 1. The level under test goes into attribute
 * 5, while lev stays 1: artifact(1, 37) has lev 1 and the value 37.
 */
const artifact = (id: number, lev: number) => ({
  id,
  old_id: 0,
  pos: id,
  base_id: ARTIFACTS[id - 1].id,
  bind: 1,
  quantity: 1,
  lev: 1,
  color: ARTIFACTS[id - 1].color,
  exattr: [
    [5, lev],
    [6, 0],
  ].map(([type, value]) => ({ type, target: 0, value, desc: '' })),
});

/** One more level in the window of an artifact, while so many stand on the main screen below. */
function levelUp(placed: number): () => void {
  let lev = 1;
  const list = Array.from({ length: placed }, (_, i) => ({ id: i + 1, pos: i + 1 }));
  return () => {
    // Both steps work on the same controller, so the list is sent again when the other step has
    // left a different number there.
    if (GodAnimalCtrl.getInstance().placed.length !== placed) tell(31301, { list });
    // Runs from 1 up to 150 and then back to 1 (150 % 150 + 1), so a step never repeats the level
    // that its closure sent last.
    lev = (lev % 150) + 1;
    tell(17001, { storagetype: 4, items: [artifact(1, lev)] });
    tell(31303, { res: 1, msg: '', id: 1 });
    stage.validateNow();
  };
}

/**
 * Declared below levelUp, but read when a step runs, and by then the module has loaded.
 */
const stage = new Stage();

export function artifactLevels() {
  const { getRes, getResByUrl } = loader;
  const views = ViewMgr.getInstance();
  const { viewIsVisible } = views;
  const role = RoleCtrl.getInstance();
  const { getRoleInfo } = role;
  loader.getRes = (name) => tables.get(name);
  loader.getResByUrl = () => {};
  views.viewIsVisible = (id) => id === ViewConst.godAnimalUi || id === ViewConst.godAnimalMainUi;
  role.getRoleInfo = () => ({ lev: 200, knife_stone: 1e9 }) as RoleInfo;
  try {
    // Listeners come first: a message sent before them would pass these controllers by.
    for (const ctrl of [GodAnimalCtrl, BackpackCtrl] as CtrlClass[]) ctrl.getInstance().registerNetListener();
    tell(17000, { storagetype: 4, items: Array.from({ length: PLACES }, (_, i) => artifact(i + 1, 1)) });
    GodAnimalCtrl.getInstance().shown.select(1, EArtifactPage.levels);
    for (const window of [new GodAnimalUi(), new GodAnimalMainUi()]) stage.addChild(window).resize(720, 1280);
    return [ratio(`a level gained with ${PLACES} artifacts on the main screen, against one`, 1.5, levelUp(PLACES), levelUp(1))];
  } finally {
    Object.assign(loader, { getRes, getResByUrl });
    views.viewIsVisible = viewIsVisible;
    role.getRoleInfo = getRoleInfo;
  }
}
