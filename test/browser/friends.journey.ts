/*
 * Two journeys of one logged-in player: through the friends window, and through his own card.
 * Values that should change are read before the tap, from the server's player or from the client's
 * label, and compared afterwards. Nothing is reset between the tests beyond the return to town.
 */
import { expect, it } from 'vitest';
import { friendsOf } from '../../sandbox/game/features/friends';
import { lookOf } from '../../src/player/looks/playerLooks';
import { lookType } from '../../src/player/looks/SettingConst';
import { useGameClient } from './journey';

const FRIENDS = 'friendSystemUi';
const PROFILE = 'roleInfoUi';
const CARD = 'settingUi';
const LOOKS = 'changeLookUi';

const game = useGameClient();

it('friends give each other points; who asks becomes one, and a stranger is asked', async () => {
  const { client, player } = game;
  // Destructuring copies the number, so it keeps the value from before the gifts while the role's
  // own goes up.
  const { energy } = player.role;
  await client.tap('cityMainUi', 'act1');
  await client.tap(FRIENDS, 'FriendUi_getAndSendBtn');
  await client.waitFor(FRIENDS, 'FriendUi_jingliLabel', ({ text }) => Number(text) > energy);

  // Taken before the request is accepted: with 5 friends, the label must then contain 6/.
  const friends = friendsOf(player).length;
  await client.tap(FRIENDS, 'tabList_1');
  await client.tap(FRIENDS, 'FriendApplyUi_friendsList_0_rightBtn');
  await client.waitFor(FRIENDS, 'FriendApplyUi_numLabel', ({ text }) => text.includes(`${friends + 1}/`));

  await client.tap(FRIENDS, 'tabList_2');
  await client.tap(FRIENDS, 'FriendAddFriendUi_friendsList_0_headItem_headGroup');
  await client.tap(PROFILE, 'jiahaoyouBtn');
  await client.waitUntilClosed(PROFILE);
  await client.waitFor(FRIENDS, 'FriendAddFriendUi_friendsList_0_rightBtn', ({ text }) => text === '已申请');
});

it('the player changes his name, his city and his head, and looks at a hero of his card', async () => {
  const { client, player } = game;
  await client.tap('mainUpUi', 'head_headGroup');
  await client.tap(CARD, 'changeNameBtn');
  await client.type('changNameUi', 'textDisplay', '常山赵子龙');
  await client.tap('changNameUi', 'okBtn');
  await client.waitFor(CARD, 'nameLab', ({ text }) => text === '常山赵子龙');
  await client.tap(CARD, 'selectAreaBtn');
  // The name is read from the list before the choice, so the test depends on no particular city.
  const city = await client.text(CARD, 'arenaGroup_placeList_1_nameLab');
  await client.tap(CARD, 'arenaGroup_placeList_1');
  await client.waitFor(CARD, 'selectAreaBtn', ({ text }) => text === city);

  const head = lookOf(player.role.looks, lookType.head);
  await client.tap(CARD, 'changeHeadBtn');
  await client.tap(LOOKS, 'HeadPage_lookList_1');
  await client.tap(LOOKS, 'HeadPage_useBtn');
  // A tap does not wait for the server to handle the choice, so the role is polled until its head
  // differs.
  await expect.poll(() => lookOf(player.role.looks, lookType.head)).not.toBe(head);

  await client.tap(LOOKS, 'backBtn');
  await client.tap(CARD, 'item1');
  await client.waitUntilClosed(CARD);
  await client.waitFor('heroMainUi');
});
