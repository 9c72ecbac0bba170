/*
 * Plays two festivals in the client, as one test whose steps each build on the state the last one
 * left. Taps and texts go through the client, while the wine is counted on the server's player.
 * Each gain or purchase is followed by take, which closes the reward window and waits until it is
 * gone.
 */
import { expect, it } from 'vitest';
import { amountOf } from '../../sandbox/game/wealth';
import { useGameClient } from './journey';

const TOWN = 'cityMainUi';
const SPRING = 'swingGiftMainUi';
const MOON = 'midAutumnActivityUi';
const REWARDS = 'backpackGetAwardTipsUi';
const WINE = 1000290;

const game = useGameClient();

it('wine waits for who signs a day late; a festival ends while its window is open, and the next one has come to town', async () => {
  const { client, player } = game;
  const take = async () => {
    await client.tap(REWARDS, 'img2');
    await client.waitUntilClosed(REWARDS);
  };
  await client.tap(TOWN, 'singDrinking');
  await client.tap(SPRING, 'list_0_gainBtn');
  await take();
  // Counted after the first gift is taken, so the 2 expected below come from the second day's gift
  // alone.
  const wine = amountOf(player, WINE);
  for (let i = 0; i < 2; i++) await client.drag(SPRING, 'tabScroll', -150, 0);
  await client.tap(SPRING, 'tabList_6_tabBtn');
  await client.tap(SPRING, 'day2');
  await take();
  expect(amountOf(player, WINE) - wine).toBe(2);

  for (let i = 0; i < 2; i++) await client.drag(SPRING, 'tabScroll', 150, 0);
  await client.tap(SPRING, 'tabList_3_tabBtn');
  await client.tap(SPRING, 'buyBtn');
  await take();
  await client.waitFor(SPRING, 'limitLab', ({ text }) => text === '限购 : 1/2');
  // Run on the server while the window stays open, so the client must show the end without opening
  // it anew.
  player.world.features.words.get('节日')!(player, 2);
  await client.waitFor(SPRING, 'timeLab', ({ text }) => text.endsWith('活动已结束'));
  await client.tap(SPRING, 'buyBtn');
  await client.waitForTip('活动已结束');
  await client.goToTown();
  await client.tap(TOWN, 'zhongqiuActivity');
  await client.tap(MOON, 'list_0_gainBtn');
  await take();
});
