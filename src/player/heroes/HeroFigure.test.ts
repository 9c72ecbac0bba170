import { expect, it, vi } from 'vitest';
import { useDownloads } from '../../../test/downloads';
import { texture } from '../../../test/texture';
import { useTime } from '../../../test/time';
import { ResMgr } from '../../core/resources/ResMgr';
import { loader } from '../../engine/resources/Loader';
import { HeroFigure } from './HeroFigure';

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

it('a hero asks once for the effects of its greeting, also when they can’t be had', () => {
  const resources = Reflect.construct(ResMgr, []) as ResMgr;
  vi.spyOn(ResMgr, 'getInstance').mockReturnValue(resources);
  resources.initMgr();
  for (const [key, table] of Object.entries(TABLES)) {
    loader.getResAsync(key, () => {});
    arrive(key, table);
  }
  const figure = new HeroFigure({});
  figure.show(1);
  for (const [part, file] of Object.entries(FIGURE)) {
    arrive(`assets/model/hero${part}.json`, file);
    pass(16);
  }
  arrive('assets/model/hero_tex.png', texture());
  const effect = ['assets/effect/greeting.json', 'assets/effect/greeting.png'];
  for (const path of effect) {
    pass(16, 16, 16);
    fail(path);
  }
  pass(16, 16, 16);
  expect(asked.filter((path) => effect.includes(path))).toEqual(effect);
  figure.destroy();
});
