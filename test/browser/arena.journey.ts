import { expect, it } from 'vitest';
import { rosterOf } from '../../sandbox/game/features/heroes/roster';
import { embattleType } from '../../src/battle/formation/EmbattleConst';
import { useGameClient } from './journey';

const ARENA = 'arenaUi';
const RECORDS = 'arenaRecordUi';
const WON = 'arenaFightSuccessUi';

const game = useGameClient();

it('a rival is beaten, a chest opened, the fight seen again, and a team set up for defence', async () => {
  const { client, player } = game;
  await client.tapHouse('func10');
  const { text: place } = await client.waitFor(ARENA, 'curQueue', ({ text }) => text !== '');

  await client.tap(ARENA, 'infoGroup_chanllageBtn0');
  await client.tap('roundFight', 'passBtn');
  await client.waitFor(WON, 'selfChange', ({ text }) => text.startsWith('+'));
  await client.tap(WON, 'backBtn');
  await client.waitUntilClosed(WON);
  expect(Number(await client.text(ARENA, 'curQueue'))).toBeLessThan(Number(place));

  await client.tap(ARENA, 'infoGroup_boxGroup0');
  await client.tap('backpackGetAwardTipsUi', 'img2');
  await client.waitUntilClosed('backpackGetAwardTipsUi');

  await client.tap(ARENA, 'recordBtn');
  await client.tap(RECORDS, 'listGroup_0_replayBtn');
  await client.tap('roundFight', 'passBtn');
  await client.tap(RECORDS, 'closeBtn');

  await client.tap(ARENA, 'defendBtn');
  await client.tap('embattleUi', 'saveBtn');
  await expect.poll(() => rosterOf(player).lineUps.has(embattleType.arena)).toBe(true);
});
