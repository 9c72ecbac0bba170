import { ViewConst } from '../../src/core/views/ViewConst';
import { ViewMgr } from '../../src/core/views/ViewMgr';
import { textureBytes } from '../../src/engine/app';
import { ticker } from '../../src/engine/time/Ticker';

/** Runs in the client's page: what the page alone can tell of its memory, and when the town showed. */

const memory = { townShownAt: Infinity, textures: textureBytes };

const watch = () => {
  if (!ViewMgr.getInstance().openViews.has(ViewConst.cityMainUi)) return;
  memory.townShownAt = Date.now();
  ticker.remove(watch);
};
ticker.add(watch);

declare global {
  interface Window {
    memory: typeof memory;
  }
}
window.memory = memory;
