import { expect, it } from 'vitest';
import { NProtoNum } from '../net/NProtoNum';
import type { MessageSet } from '../net/schema';
import { messageSets } from './messages';

const modules = import.meta.glob<Record<string, MessageSet>>('../**/*Messages.ts', { eager: true });

it('lists the messages of every feature', () => {
  const sets = Object.entries(modules).flatMap(([file, module]) =>
    Object.entries(module)
      .filter(([, value]) => 'send' in value && 'recv' in value)
      .map(([name, set]) => ({ file, name, set })),
  );
  expect(sets.length).toBeGreaterThan(5);
  expect(sets.filter(({ set }) => !messageSets.includes(set)).map(({ file, name }) => `${name} of ${file}`)).toEqual([]);
});

it('knows every message that a feature describes, once', () => {
  const described = messageSets.flatMap(({ send, recv }) => [
    ...Object.keys(send).map((id) => `S${id}`),
    ...Object.keys(recv).map((id) => `R${id}`),
  ]);
  expect(described.filter((name) => !(name in NProtoNum))).toEqual([]);
  expect(new Set(described).size).toBe(described.length);
});
