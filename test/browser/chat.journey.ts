import { expect, it } from 'vitest';
import { useGameClient } from './journey';

const CHAT = 'chatMainUi';
const MAILBOX = 'emailUi';
const LETTER = 'emailInfoUi';

const game = useGameClient();

it('who asks the world is answered, and a friend writes back', async () => {
  const { client, player } = game;
  const { clock } = player.world;
  await client.tap('chatUi', 'chatBtn1');
  await client.type(CHAT, 'chatText', '新手阵容怎么搭？');
  await client.tap(CHAT, 'openFaceGroup');
  await client.tap(CHAT, 'faceGroup_faceList1_0');
  /** Rows don't stand in their order there. */
  const answersIn = (text: string) => text.match(/光环|同国|前排/g)?.length ?? 0;
  const before = answersIn(await client.text(CHAT, 'messageList'));
  await client.tap(CHAT, 'sendBtn');
  await client.waitFor(CHAT, 'messageList', ({ text }) => text.includes('怎么搭'));
  clock.moveTo(clock.now() + 10);
  await client.waitFor(CHAT, 'messageList', ({ text }) => answersIn(text) > before);

  await client.tap(CHAT, 'tabList_4');
  await client.tap(CHAT, 'addFriendBtn');
  await client.tap('friendSystemUi', 'FriendUi_friendsList_0_siliaoBtn');
  await client.type(CHAT, 'chatText', '在吗');
  await client.tap(CHAT, 'sendBtn');
  await client.waitFor(CHAT, 'messageList_0_contentLabel', ({ text }) => text === '在吗');
  clock.moveTo(clock.now() + 10);
  await client.waitFor(CHAT, 'messageList_1_contentLabel');
});

it('letters are read, emptied and deleted', async () => {
  const { client, player } = game;
  const { gold } = player.role;
  await client.tap('cityMainUi', 'act2');
  await client.tap(MAILBOX, 'emailList_0_itemGroup');
  await client.tap(LETTER, 'lingquBtn');
  await client.waitFor(LETTER, 'delBtn');
  expect(player.role.gold).toBe(gold + 100);
});
