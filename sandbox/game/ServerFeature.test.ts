import { expect, it } from 'vitest';
import { featuresOf, type ServerFeature } from './ServerFeature';

const answers: ServerFeature = { replies: { 30701() {} }, wayIn: {} };
const wayIn: ServerFeature = { wayIn: { 30701() {} } };

it.each<[string, Parameters<typeof featuresOf>[0], error: string]>([
  ['a feature that nobody exports', [['taxes.ts', {}]], 'taxes.ts exports no feature'],
  [
    'two answers to one message',
    [
      ['taxes.ts', { feature: answers }],
      ['vip.ts', { feature: wayIn }],
    ],
    'The answer to 30701 comes from both taxes.ts and vip.ts',
  ],
  [
    'two meanings of one word',
    ['bag.ts', 'gm.ts'].map((file) => [file, { feature: { words: { 物品: () => '' } } }]),
    'The word 物品 comes from both bag.ts and gm.ts',
  ],
])('%s stops the server at its start', (_, modules, error) => {
  expect(() => featuresOf(modules)).toThrow(error);
});
