import { GameAssetAdapter, GameThemeAdapter } from './core/adapters';
import { setClientTables } from './core/clientTables';
import { GameWorld } from './core/GameWorld';
import { VersionController } from './core/resources/VersionController';
import { APP_PAUSE, APP_RESUME, isMobile, lifecycle, startEngine } from './engine/app';
import { setErrorReporter } from './engine/errors';
import { loader } from './engine/resources/Loader';
import { ticker } from './engine/time/Ticker';
import { setAssetAdapter } from './engine/ui/assets';
import { setThemeAdapter } from './engine/ui/theme';
import { messageSets } from './game/messages';
import { clientTables } from './game/tables';
import { assembleMessages } from './net/schema';
import { LoadCtrl } from './platform/LoadCtrl';
import { startPage } from './startPage';

const isDevelopment = import.meta.env.MODE !== 'production';

if (isDevelopment) {
  setErrorReporter((error, where) => console.error(`${where}:`, error));
  await import('./inspect');
}

assembleMessages(messageSets);
LoadCtrl.getInstance().startPage = startPage;
setClientTables(clientTables);
setAssetAdapter(new GameAssetAdapter());
setThemeAdapter(new GameThemeAdapter());
loader.registerVersionHook(new VersionController());

const stage = await startEngine(document.getElementById('game')!);

// Phones stop the game in the background; elsewhere it runs on.
if (isMobile()) {
  lifecycle.addEventListener(APP_PAUSE, () => {
    ticker.pause();
    GameWorld.instance.exePause();
  });
  lifecycle.addEventListener(APP_RESUME, () => {
    ticker.resume();
    GameWorld.instance.exeResume();
  });
}

stage.addChild(GameWorld.instance);
GameWorld.instance.initWorld(stage, stage.width, stage.height);
