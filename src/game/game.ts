import { EntityMgr } from '../battle/EntityMgr';
import { EAddSpeedType } from '../common/global/GlobalConst';
import { GlobalCtrl } from '../common/global/GlobalCtrl';
import { type ClientTables, setClientTables } from '../core/clientTables';
import { eachController } from '../core/eachController';
import { GameWorld } from '../core/GameWorld';
import { RedCtrl } from '../core/RedCtrl';
import { SoundMgr } from '../core/SoundMgr';
import { EStateGroup } from '../core/state/EStateGroup';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { contained } from '../engine/errors';
import { keepWhole } from '../engine/text/words';
import { ChatCtrl } from '../features/chat/ChatCtrl';
import { GuideCtrl } from '../features/guide/GuideCtrl';
import { ScsmCtrl } from '../features/mainscreen/announcement/ScsmCtrl';
import { CityCtrl } from '../features/mainscreen/city/CityCtrl';
import { gameSide } from '../platform/gameSide';
import { addDoors, type GameFeature } from '../player/main/doors';
import { funcGroup } from '../player/main/MainConst';
import { MainCtrl } from '../player/main/MainCtrl';
import { RoleCtrl } from '../player/role/RoleCtrl';
import { OpenSceneNode } from '../world/OpenSceneNode';
import { SceneNode } from '../world/roll/SceneNode';
import { gameWords } from './gameWords';
import { LaterWindows } from './laterWindows';
import { firstStates } from './login';
import { tablesOf } from './tables';

/** Every feature that there is. */
const features = Object.values(import.meta.glob<GameFeature>('../**/feature.ts', { eager: true, import: 'feature' }));

/** One that fails doesn't keep the others from running. */
const inTurn = (...steps: (() => void)[]) => {
  for (const step of steps) contained('entering or leaving the game', step);
};

const askFirst = () => {
  eachController('requestData', (ctrl) => ctrl.reqDataBeforeEnter());
  CityCtrl.getInstance().gatherIcons();
};

const main: ClientTables['states'][EStateGroup.main] = {
  enter: () =>
    inTurn(
      () => keepWhole(gameWords()),
      () => ViewMgr.getInstance().showView(ViewConst.mainUpUi),
      () => MainCtrl.getInstance().initFightIconEffect(),
      () => MainCtrl.getInstance().selectMainFunc(funcGroup.city),
      () => ChatCtrl.getInstance().showChatUi(),
      () => GlobalCtrl.getInstance().setAddSpeed(EAddSpeedType.normal),
      // The server may tell the role after it has let the player in.
      () => RoleCtrl.getInstance().onceLevel(0, askFirst),
      // Whoever opens one that was lost on its way asks again.
      () => void laterWindows.all().catch(() => {}),
    ),
  leave: () =>
    inTurn(
      () => eachController('clearData', (ctrl) => ctrl.clearCtrlState()),
      () => ViewMgr.getInstance().closeAllView(),
      () => SoundMgr.getInstance().stopMusic(),
    ),
};

const tables = tablesOf(features, { ...firstStates, [EStateGroup.main]: main });
export const laterWindows = new LaterWindows(tables.views);

export const gameTables: ClientTables = {
  ...tables,
  findView: (id) => laterWindows.find(id),
  openScene: () => new OpenSceneNode(),
  rollScene: () => new SceneNode(),
  roundFight: () => EntityMgr.getInstance().stage,
  isGuiding: () => GuideCtrl.getInstance().isGuideIng,
};

for (const { doors, redDots = {} } of features) {
  if (doors) addDoors(doors);
  for (const [dot, above] of Object.entries(redDots)) for (const one of [above].flat()) RedCtrl.getInstance().link(dot, one);
}
gameSide.role = () => RoleCtrl.getInstance().getRoleInfo();
gameSide.showNoticeIcon = (isShown) => CityCtrl.getInstance().setNoticeIconVisible(isShown);
gameSide.announce = (title, text) => ScsmCtrl.getInstance().backScsmData(title, text);

/** From now on the game can be entered. The connection may stand already: everybody begins to listen. */
export function joinGame(): void {
  setClientTables(gameTables);
  GameWorld.instance.addGameLayers();
  eachController('register', (ctrl) => ctrl.registerNetListener());
}
