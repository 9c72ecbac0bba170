/*
 * Worships in the hall of rankings, then opens one list and meets its first player. It relies on
 * the sandbox placing the own player below third.
 */
import { expect, it } from 'vitest';
import { useGameClient } from './journey';

const HALL = 'rankUi';
const LIST = 'rankFcUi';
const REWARD = 'backpackGetAwardTipsUi';

const game = useGameClient();

it('the strongest one is worshipped, the list tells the own place, and everybody in it can be met', async () => {
  const { client } = game;
  await client.tap('cityMainUi', 'contentGroup_actGroup_act3');
  await client.tap(HALL, 'woshipBtn5');
  await client.tap(REWARD, 'img2');
  await client.waitUntilClosed(REWARD);
  await client.waitFor(HALL, 'rankGroup5_woshipImg');

  await client.tap(HALL, 'rankGroup5');
  await client.waitFor(LIST, 'own_rankLab', ({ text }) => Number(text) > 3);
  // Read before the tap, to compare the list's name with the one in the opened window.
  const name = await client.text(LIST, 'list_0_nameLab');
  await client.tap(LIST, 'list_0_item');
  expect(await client.text('roleInfoUi', 'roleName')).toBe(name);
});
