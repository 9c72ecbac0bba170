import { expect, it } from 'vitest';
import type { HeroBaseRow } from '../../common/tables/heroTables';
import { HeroChoices } from './HeroChoices';
import type { HeroRecord } from './HeroRecord';
import { MaterialStock, starUpNodes } from './starUp';

const rows: Record<number, Partial<HeroBaseRow>> = {
  205040: { name: '关羽', realm: 2, star: 5, point_hero: 204030 },
  204030: { name: '关平', realm: 2, star: 4 },
};
const rowOf = (id: number) => (rows[id] as HeroBaseRow | undefined) ?? null;
const heroes = (...list: [id: number, base_id: number, star: number][]) =>
  list.map(([id, base_id, star]) => ({ id, base_id, star, realm: 2 }) as HeroRecord);

it('reads whom a star asks for, at most three kinds', () => {
  const nodes = starUpNodes('{self,1},{realm_point,4,2},{rand,4,1},{rand,1,1}', 205040, rowOf);
  expect(nodes).toEqual([
    { base_id: 205040, num: 1, star: 5, realm: 2, name: '关羽', listIndex: 0 },
    { base_id: 204030, num: 2, star: 4, realm: 2, name: '关平', listIndex: 1 },
    { base_id: 0, num: 1, star: 4, realm: 0, name: '4星随机卡', listIndex: 2 },
  ]);
  expect(starUpNodes('', 205040, rowOf)).toEqual([]);
});

it('nobody counts for two kinds, nor for itself', () => {
  const nodes = starUpNodes('{self,1},{realm_rand,5,1}', 205040, rowOf);
  const [raised, ...others] = heroes([1, 205040, 5], [2, 205040, 5], [3, 205030, 5]);
  expect(new MaterialStock([raised, ...others]).suffices(1, nodes)).toBe(true);
  expect(new MaterialStock([raised, others[0]]).suffices(1, nodes)).toBe(false);
});

it('only what was confirmed is given, nobody twice, and never who has left', () => {
  const told: number[][] = [];
  const choices = new HeroChoices((nodeIndex, num) => told.push([nodeIndex, num]));
  const roster = heroes([1, 205040, 5], [2, 205040, 5], [3, 205030, 5]);
  const [self, any] = starUpNodes('{self,1},{realm_rand,5,1}', 205040, rowOf);
  choices.open(self);
  choices.toggle(2);
  choices.open(self);
  expect([choices.isTicked(2), choices.lists]).toEqual([false, []]);
  choices.toggle(2);
  choices.confirm();
  choices.open(any);
  expect(choices.candidates(roster, 1).map(({ id }) => id)).toEqual([3]);
  choices.toggle(3);
  choices.confirm();
  choices.keep(heroes([1, 205040, 5], [3, 205030, 5]));
  expect([choices.lists, told]).toEqual([
    [[], [3]],
    [
      [0, 1],
      [1, 1],
      [0, 0],
    ],
  ]);
  choices.keep(heroes([1, 205040, 5], [3, 205030, 6]));
  expect(choices.lists, 'with another star he is no material').toEqual([[], []]);
});
