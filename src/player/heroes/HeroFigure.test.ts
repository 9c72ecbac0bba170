/*
 * Drives hero and player figures through loading with faked downloads and faked time, so a test
 * decides when a file arrives or fails. Before each test a fresh resource manager is put in place
 * and fed two small tables that lead from hero 1 to its model and its greeting effect. The tests
 * then call show, let the model's files arrive, and check which paths were asked for, how often
 * the voice was played and what is left on display.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { useDownloads } from '../../../test/downloads';
import { texture } from '../../../test/texture';
import { useTime } from '../../../test/time';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ResMgr } from '../../core/resources/ResMgr';
import { SoundMgr } from '../../core/SoundMgr';
import { loader } from '../../engine/resources/Loader';
import { HeroFigure } from './HeroFigure';
import { PlayerFigure } from './PlayerFigure';

const { asked, arrive, fail } = useDownloads();
const pass = useTime();

const TABLES = {
  hero_data_json: { heroQuality: { 101: { modelId: 1 } }, model: { 1: { filePath: 'hero', free_effects: '5' } } },
  effect_data_json: { skillEffectData: { 5: { ani_id: 6 } }, aniData: { 6: { res_path: 'greeting' } } },
};
const animation = { duration: 100, playTimes: 0, bones: {} };
const FIGURE = {
  _ske: {
    armatures: { 1: { bones: [{ name: 'hip', x: 0, y: 0 }], slots: [], animations: { stand: animation, free: animation } } },
  },
  _tex: { file: '', frames: {} },
};

beforeEach(() => {
  // Reflect.construct gets a new manager past the singleton, so resources loaded in one test can't
  // count as present in the next.
  const resources = Reflect.construct(ResMgr, []) as ResMgr;
  vi.spyOn(ResMgr, 'getInstance').mockReturnValue(resources);
  resources.initMgr();
  for (const [key, table] of Object.entries(TABLES)) {
    // The request has to come first: arrive answers a download that is already waiting.
    loader.getResAsync(key, () => {});
    arrive(key, table);
  }
});

function figureArrives(): void {
  // The skeleton comes first, then the atlas, then the picture, with 16 ms after each JSON file
  // for the loading to move on.
  for (const [part, file] of Object.entries(FIGURE)) {
    arrive(`assets/model/hero${part}.json`, file);
    pass(16);
  }
  arrive('assets/model/hero_tex.png', texture());
}

it('a hero asks once for the effects of its greeting, also when they can’t be had', () => {
  const figure = new HeroFigure({});
  figure.show(1);
  figureArrives();
  const effect = ['assets/effect/greeting.json', 'assets/effect/greeting.png'];
  for (const path of effect) {
    // Several frames pass before each failure and after the last, so a poll that asked again would
    // leave a second entry in the list compared below.
    pass(16, 16, 16);
    fail(path);
  }
  pass(16, 16, 16);
  expect(asked.filter((path) => effect.includes(path))).toEqual(effect);
  figure.destroy();
});

it('each hero that is shown speaks, also the second of two that look alike', () => {
  const speak = vi.spyOn(SoundMgr.getInstance(), 'playHeroFreeSound').mockImplementation(() => {});
  const figure = new HeroFigure({});
  // The second call names the same hero while its files are still under way, so it neither loads
  // again nor speaks.
  for (let i = 0; i < 2; i++) figure.show(1);
  expect(speak).not.toHaveBeenCalled();
  figureArrives();
  figure.show(1);
  // One line comes from the load that ends, though show was called twice before it, and one from
  // the later show of a figure already loaded: 1 + 1 = 2.
  expect(speak).toHaveBeenCalledTimes(2);
  figure.destroy();
});

it('whoever has chosen no figure doesn’t stand there as the player before him', () => {
  const figure = new PlayerFigure();
  const chosen = { modelInfo: GlobalCtrl.getInstance().getModelResPathGroup(1), baseId: 1 };
  figure.show(chosen);
  figureArrives();
  // Read before the next show, because the same getter is expected to turn from true to false.
  const seen = [figure.isFinishLoaded];
  figure.show({ modelInfo: undefined, baseId: undefined });
  expect([...seen, figure.isFinishLoaded, figure.numChildren]).toEqual([true, false, 0]);
  figure.destroy();
});
