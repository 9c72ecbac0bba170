import { expect, it, vi } from 'vitest';
import { useDownloads } from '../../../test/downloads';
import { IconsAhead } from './IconsAhead';
import { ResMgr } from './ResMgr';

const { asked, arrive, fail } = useDownloads();

it('icons come a few at a time, and stay for lists to come until they are given up', () => {
  const resources = Reflect.construct(ResMgr, []) as ResMgr;
  vi.spyOn(ResMgr, 'getInstance').mockReturnValue(resources);
  const ahead = new IconsAhead();
  const paths = Array.from({ length: 10 }, (_, i) => `assets/icon/${i}.png`);
  for (let i = 0; i < paths.length; i++) ahead.add(`${i}.png`);
  const [missing, ...others] = paths;
  expect(asked.length).toBeLessThan(paths.length);
  fail(missing);
  for (const path of others) arrive(path);
  ahead.add('1.png');
  resources.clearUnuseRemoteRes();
  expect([asked, Object.keys(resources.holds.remote)]).toEqual([paths, others]);

  // Somebody shows one of them, and one more is still on its way.
  resources.loadRemoteIcon('1.png', () => {}, {});
  ahead.add('late.png');
  ahead.clear();
  arrive('assets/icon/late.png');
  resources.clearUnuseRemoteRes();
  expect(resources.holds.remote).toEqual({ [paths[1]]: 2 });
});
