import { beforeAll, beforeEach, vi } from 'vitest';
import { contentOf, TABLE_NAMES } from '../sandbox/world/tables';
import { setClientTables } from '../src/core/clientTables';
import { GameWorld } from '../src/core/GameWorld';
import { ViewNode } from '../src/core/views/ViewNode';
import { Stage } from '../src/engine/display/Stage';
import { loader } from '../src/engine/resources/Loader';
import { setAssetAdapter } from '../src/engine/ui/assets';
import { gameTables, laterWindows } from '../src/game/game';
import { NetMgr } from '../src/net/NetMgr';
import { defineTextStyles, pictureNames } from './pictures';
import { texture } from './texture';

// Tests of windows go through their list.
await laterWindows.all();

const armatures = new Proxy({}, { get: () => ({ bones: [], slots: [], animations: {} }) });
/** Clips, skeletons and their sheets in one, without anything to see. */
const ANIMATION = { clips: {}, pictures: {}, frames: {}, armatures };

/** All of the game's windows with the sample world's tables; nothing is drawn, and everything that is downloaded comes at once. */
export function useWholeClient(): Stage {
  const stage = new Stage();
  const tables: Record<string, unknown> = Object.fromEntries(TABLE_NAMES.map((name) => [`${name}_json`, contentOf(name)]));
  /** What has come, by its address. */
  const files = new Map<string, unknown>();
  beforeAll(() => {
    defineTextStyles();
    const known = pictureNames();
    const picture = texture();
    // What a path names comes with the table that names it.
    setAssetAdapter({
      getAsset: (source, answer) => answer(known.has(source) || source.includes('/') ? picture : undefined, source),
    });
    setClientTables(gameTables);
    Object.assign(GameWorld, { winWidth: 720, winHeight: 1280 });
    stage.addChild(new ViewNode()).initView();
  });
  beforeEach(() => {
    vi.spyOn(loader, 'getRes').mockImplementation((key) => tables[key] ?? files.get(key));
    vi.spyOn(loader, 'getResAsync').mockImplementation((key, answer) => answer({}, key));
    vi.spyOn(loader, 'getResByUrl').mockImplementation((url, type, answer) => {
      if (!files.has(url) && type !== 'sound') files.set(url, type === 'image' ? texture() : ANIMATION);
      answer(files.get(url), url);
    });
    vi.spyOn(NetMgr.getInstance(), 'sendMsg').mockImplementation(() => {});
  });
  return stage;
}
