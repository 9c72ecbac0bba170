import { expect, it, vi } from 'vitest';
import { useDownloads } from '../../../test/downloads';
import { texture } from '../../../test/texture';
import { ResMgr } from '../resources/ResMgr';
import { RemoteIcon } from './RemoteIcon';

const { arrive, fail } = useDownloads();

it('gives back only what has come, and asks again for what has not', () => {
  const resources = Reflect.construct(ResMgr, []) as ResMgr;
  vi.spyOn(ResMgr, 'getInstance').mockReturnValue(resources);
  const [first, second] = [new RemoteIcon(), new RemoteIcon()];
  first.icon = 'a.png';
  fail('assets/icon/a.png');
  second.icon = 'a.png';
  const picture = texture();
  arrive('assets/icon/a.png', picture);
  const users = () => resources.holds.remote['assets/icon/a.png'] - 1;
  first.icon = '';
  expect(users()).toBe(1);
  second.icon = 'b.png';
  fail('assets/icon/b.png');
  second.icon = 'b.png';
  arrive('assets/icon/b.png', picture);
  expect([users(), second.source]).toEqual([0, picture]);
  second.destroy();
  expect(resources.holds.remote).toEqual({ 'assets/icon/a.png': 1, 'assets/icon/b.png': 1 });
});
