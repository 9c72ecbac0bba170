import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { contentOf, TABLE_NAMES } from '../../sandbox/world/tables';
import { defineTextStyles, pictureNames } from '../../test/pictures';
import { texture } from '../../test/texture';
import { useTime } from '../../test/time';
import { alertType } from '../common/alert/AlertConst';
import { AlertCtrl } from '../common/alert/AlertCtrl';
import type { ComNormalAlertUi } from '../common/alert/ComNormalAlertUi';
import { setClientTables } from '../core/clientTables';
import { GameWorld } from '../core/GameWorld';
import { ModelBase } from '../core/ModelBase';
import { ResMgr } from '../core/resources/ResMgr';
import { Schedule } from '../core/Schedule';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { ViewNode } from '../core/views/ViewNode';
import { Stage } from '../engine/display/Stage';
import { loader } from '../engine/resources/Loader';
import { ticker } from '../engine/time/Ticker';
import { tweenCount } from '../engine/time/Tween';
import { NetMgr } from '../net/NetMgr';
import { setAssetAdapter } from '../engine/ui/assets';
import { gameTables } from './game';

const pass = useTime();
const stage = new Stage();
const models = new Set<ModelBase>();

const tables: Record<string, unknown> = Object.fromEntries(TABLE_NAMES.map((name) => [`${name}_json`, contentOf(name)]));

/** What has come, by its address. */
const files = new Map<string, unknown>();
const armatures = new Proxy({}, { get: () => ({ bones: [], slots: [], animations: {} }) });
/** Clips, skeletons and their sheets in one, without anything to see. */
const ANIMATION = { clips: {}, pictures: {}, frames: {}, armatures };

beforeAll(() => {
  defineTextStyles();
  const known = pictureNames();
  // What a path names comes with the table that names it.
  setAssetAdapter({
    getAsset: (source, answer) => answer(known.has(source) || source.includes('/') ? texture() : undefined, source),
  });
  setClientTables(gameTables);
  Object.assign(GameWorld, { winWidth: 720, winHeight: 1280 });
  stage.addChild(new ViewNode()).initView();
  const listen = ModelBase.prototype.addEventListener;
  ModelBase.prototype.addEventListener = function (...args) {
    models.add(this);
    listen.apply(this, args);
  };
  return () => (ModelBase.prototype.addEventListener = listen);
});

/** What a closed window must not leave behind. */
const left = () => ({
  tweens: tweenCount(),
  frameCalls: ticker.size,
  timers: Schedule.getInstance().size,
  windows: ViewMgr.getInstance().openViews.size,
  holds: ResMgr.getInstance().holds,
  listeners: [...models].reduce((sum, model) => sum + model.listenerCount, 0),
});

/** Ends the download of a sheet that a window waits for. */
let arrive: () => void;

beforeEach(() => {
  vi.spyOn(loader, 'getRes').mockImplementation((key) => tables[key] ?? files.get(key));
  vi.spyOn(loader, 'getResAsync').mockImplementation((key, answer) => {
    if (key.startsWith('late')) arrive = () => answer({}, key);
  });
  vi.spyOn(loader, 'getResByUrl').mockImplementation((url, type, answer) => {
    if (!files.has(url) && type !== 'sound') files.set(url, type === 'image' ? texture() : ANIMATION);
    answer(files.get(url), url);
  });
  vi.spyOn(NetMgr.getInstance(), 'sendMsg').mockImplementation(() => {});
});

it.each([...gameTables.views.keys()])('%s opens without data and leaves nothing when it closes', (id) => {
  const views = ViewMgr.getInstance();
  const openAndClose = () => {
    views.showView(id);
    stage.validateNow();
    pass(600, 600);
    views.closeView(id);
    pass(600, 600, 3000);
    return left();
  };
  expect(openAndClose()).toEqual(openAndClose());
});

it('a question can be answered whatever window loads, and whatever comes late', () => {
  const views = ViewMgr.getInstance();
  const lost: string[] = [];
  for (const id of gameTables.views.keys()) {
    if (id === ViewConst.aletNormalUi) continue;
    for (const comes of [false, true]) {
      views.showView(id, [`late ${id} ${comes}.json`]);
      let isAnswered = false;
      AlertCtrl.getInstance().showAlert({ type: alertType.normal, str: '?', backFun: () => (isAnswered = true) });
      const { okBtn } = views.getViewByName(ViewConst.aletNormalUi) as ComNormalAlertUi;
      if (comes) arrive();
      pass(600, 600);
      stage.validateNow();
      if (!okBtn.destroyed) {
        const { x, y } = okBtn.localToGlobal(okBtn.width / 2, okBtn.height / 2);
        stage.touch.begin(1, x, y);
        stage.touch.end(1, x, y);
      }
      if (!isAnswered) lost.push(`${id} ${comes ? 'came' : 'loads'}`);
      views.closeView(id);
      pass(600, 600, 3000);
    }
  }
  expect(lost).toEqual([]);
});
