/*
 * Follows a guild from its founding to its end in one test: a member is accepted, help is asked
 * and given, and the fete is held on two days. Taps drive the client, while pass moves the
 * server's clock for whatever needs time. Each window is closed, and its closing awaited, before
 * the camp behind it is tapped. Later steps need the earlier ones, so their order is fixed.
 */
import { expect, it } from 'vitest';
import { guildOf } from '../../sandbox/game/features/guild/guilds';
import { useGameClient } from './journey';

const LIST = 'guildUi';
const CAMP = 'guildMainUi';
const HALL = 'guildInfoUi';
const FETE = 'guildFeteUi';
const HELP = 'guildHelpUi';

const game = useGameClient();

it('a guild is founded, somebody is accepted and helps; midnight begins the fete anew, and the guild ends', async () => {
  const { client, player } = game;
  const { world } = player;
  // Moves the clock relative to its present time, so calls add up.
  const pass = (seconds: number) => world.clock.moveTo(world.clock.now() + seconds);
  await client.tap('mainUpUi', 'funcBtn5');
  await client.tap(LIST, 'tabList_1');
  await client.type(LIST, 'GuildCreateUi_nameInput', '青梅煮酒');
  await client.tap(LIST, 'GuildCreateUi_rules_typeRightBtn');
  await client.tap(LIST, 'GuildCreateUi_createBtn');

  await client.tap(CAMP, 'hall');
  await client.tap(HALL, 'recruitBtn');
  await client.tap('guildRecruitUi', 'okBtn');
  await client.waitUntilClosed('guildRecruitUi');
  // Time has to go by before somebody applies; without it the list to approve from would be empty.
  pass(20);
  await client.tap(HALL, 'approveBtn');
  await client.tap('guildApproveListUi', 'approveList_0_okBtn');
  await client.tap('guildApproveListUi', 'closeBtn');
  await client.waitFor(HALL, 'numLab', ({ text }) => text === '成员：2/20');
  await client.tap(HALL, 'closeBtn');
  await client.waitUntilClosed(HALL);

  await client.tap(CAMP, 'help');
  await client.tap(HELP, 'place1_headGroup');
  await client.tap('guildHelpSelect', 'itemGroup1');
  await client.tap('guildHelpSelect', 'okBtn');
  await client.waitUntilClosed('guildHelpSelect');
  pass(20);
  await client.tap(HELP, 'place1_helpBtn');
  await client.waitFor(HELP, 'place1_statusLab', ({ text }) => text === '等待援助');
  await client.tap(HELP, 'closeBtn');
  await client.waitUntilClosed(HELP);

  await client.tap(CAMP, 'fete');
  await client.tap(FETE, 'feteGroup1_expend');
  await client.tap('backpackGetAwardTipsUi', 'img2');
  // One offering closes the other groups for the day, which is what midnight has to undo.
  await client.waitFor(FETE, 'feteGroup2_expend', ({ text }) => text === '不可祭祀');
  // A whole day crosses a midnight, whatever the hour at which the test runs.
  pass(86_400);
  // A day's income waits, too.
  await client.tap('aletNormalUi', 'noBtn');
  await client.waitFor(FETE, 'feteGroup2_expend', ({ text }) => text === '');
  await client.tap(FETE, 'closeBtn');
  await client.waitUntilClosed(FETE);

  await client.tap(CAMP, 'hall');
  await client.tap(HALL, 'exitBtn');
  await client.tap('aletNormalUi', 'okBtn');
  await client.waitFor(LIST, 'GuildListUi_guildList_0');
  // The window alone would show only the client's view; the server must have dropped the
  // membership as well.
  expect(guildOf(player.id, world)).toBeUndefined();
});
