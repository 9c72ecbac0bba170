import { expect, it } from 'vitest';
import { rosterOf } from '../../sandbox/game/features/heroes/roster';
import { useGameClient } from './journey';

const ALTAR = 'resolveSystemUi';
const POPUP = 'backpackGetAwardTipsUi';

const game = useGameClient();

it('heroes are given up at the temple, and what was spent on them comes back', async () => {
  const { client, player } = game;
  const before = rosterOf(player).heroes.length;
  for (let i = 0; i < 6 && !(await client.part('cityMainUi', 'func4'))!.tappable; i++) {
    await client.drag('cityMainUi', 'funcScroll', -120, 0);
  }
  await client.tap('cityMainUi', 'func4');
  await client.tap(ALTAR, 'btn1');
  await client.waitFor(ALTAR, 'choiceNumLabel', ({ text }) => text.endsWith('8/8'));
  await client.tap(ALTAR, 'goodsList_0_item2');
  await client.waitFor(ALTAR, 'choiceNumLabel', ({ text }) => text.endsWith('7/8'));
  await client.tap(ALTAR, 'btn2');
  const promised = await client.text('heroResolveRewardUi', 'goodsList');
  await client.tap('heroResolveRewardUi', 'okBtn');
  await client.waitFor(POPUP, 'goodsGroup', ({ text }) => promised.split(' ').every((amount) => text.includes(amount)));
  expect(rosterOf(player).heroes.length).toBe(before - 7);
});
