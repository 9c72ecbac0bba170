import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { useTime } from '../../test/time';
import { useWholeClient } from '../../test/wholeClient';
import { alertType } from '../common/alert/AlertConst';
import { AlertCtrl } from '../common/alert/AlertCtrl';
import type { ComNormalAlertUi } from '../common/alert/ComNormalAlertUi';
import { ModelBase } from '../core/ModelBase';
import { ResMgr } from '../core/resources/ResMgr';
import { Schedule } from '../core/Schedule';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { loader } from '../engine/resources/Loader';
import { ticker } from '../engine/time/Ticker';
import { tweenCount } from '../engine/time/Tween';
import { gameTables } from './game';

const pass = useTime();
const stage = useWholeClient();
const models = new Set<ModelBase>();

beforeAll(() => {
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
  vi.spyOn(loader, 'getResAsync').mockImplementation((key, answer) => {
    if (key.startsWith('late')) arrive = () => answer({}, key);
  });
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
