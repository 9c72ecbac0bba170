/*
 * Starts the client: sets the login tables and the adapters, begins to load the base resources,
 * starts the engine and puts the world on its stage. Tables, adapters and version hook come before
 * the first loading, which may already need them. The world comes last, since it takes its size
 * from the finished stage.
 */
import { setClientTables } from './core/clientTables';
import { GameWorld } from './core/GameWorld';
import { pauseInBackground } from './core/pauseInBackground';
import { GameAssetAdapter } from './core/resources/GameAssetAdapter';
import { GameThemeAdapter } from './core/resources/GameThemeAdapter';
import { VersionController } from './core/resources/VersionController';
import { startEngine } from './engine/app';
import { loader } from './engine/resources/Loader';
import { setAssetAdapter } from './engine/ui/assets';
import { setThemeAdapter } from './engine/ui/theme';
import { loginTables } from './game/login';
import { loadGame } from './loadGame';
import { LoadCtrl } from './platform/LoadCtrl';
import { startPage } from './startPage';

// Awaited, because the module sets pictures.rest, which should hold before the engine starts.
if (import.meta.env.MODE !== 'production') await import('./inspect');

setClientTables(loginTables);
setAssetAdapter(new GameAssetAdapter());
setThemeAdapter(new GameThemeAdapter());
loader.registerVersionHook(new VersionController());
const load = LoadCtrl.getInstance();
load.startPage = startPage;
load.loadGame = loadGame;
// Whoever needs the files asks again and hears of a failure.
load.loadBaseRes().catch(() => {});

const stage = await startEngine(document.getElementById('game')!);
pauseInBackground();
stage.addChild(GameWorld.instance);
GameWorld.instance.initWorld(stage, stage.width, stage.height);
