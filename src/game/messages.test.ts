import { expect, it } from 'vitest';
import { NProtoNum } from '../net/NProtoNum';
import { messageSets } from './messages';

it('knows every message that a feature describes, once', () => {
  const described = messageSets.flatMap(({ send, recv }) =>
    [...Object.keys(send).map((id) => `S${id}`), ...Object.keys(recv).map((id) => `R${id}`)]);
  expect(described.filter((name) => !(name in NProtoNum))).toEqual([]);
  expect(new Set(described).size).toBe(described.length);
});
