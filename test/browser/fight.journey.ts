/*
 * Takes a player through sparring fights: skipped, counted, replayed, fought again, and broken off
 * by a kick. Opponents are arranged on the server, and all else is tapped in the client. The test
 * opens its own client because it logs in twice, and afterEach closes it and checks its
 * complaints.
 */
import { afterEach, expect, it } from 'vitest';
import type { Player } from '../../sandbox/game/Player';
import { useClients } from './journey';

const clients = useClients();
afterEach(() => clients.closeAll());

const RESULT = 'exchangSuccessUi';
const BESIDE = { x: 4, y: 200 };

/** Somebody of whom this player wins. */
const WEAK = 38;
/**
 * The word is called outside a request of the client, so the outbox is flushed by hand.
 */
const meet = (player: Player, number: number) => {
  player.world.features.words.get('玩家')!(player, number);
  player.outbox.flush();
};

it('a spar is skipped, seen again and counted; who is thrown out of one fights on after the next login', async () => {
  const { game } = clients.sandbox;
  const client = await clients.open();
  await client.enterGame('zhaoyun');
  const [{ player }] = game.sessions;
  meet(player!, WEAK);
  await client.tap('roleInfoUi', 'qiecuoBtn');
  // Its heroes may still be on their way.
  await client.tap('roundFight', 'passBtn');
  await client.tap(RESULT, 'countBtn');
  await client.waitFor('fightCountUi', '', ({ text }) => text.includes('赵云'));
  await client.tap('fightCountUi', 'closeBtn');
  await client.tap(RESULT, 'replayBtn');
  await client.tap('roundFight', 'passBtn');
  await client.waitFor(RESULT);
  // One click may come too early to close the result, so clicks repeat, a frame apart, until the
  // view is gone.
  while ((await client.views()).includes(RESULT)) {
    await client.page.mouse.click(BESIDE.x, BESIDE.y, { delay: 40 });
    await client.nextFrame();
  }
  // Who was fought comes back, and once more.
  await client.tap('roleInfoUi', 'qiecuoBtn');
  // A tappable skip button shows that the fight is running, so the kick falls into the middle of
  // it.
  await client.waitFor('roundFight', 'passBtn', ({ tappable }) => tappable);

  for (const session of game.sessions) session.kick('再见');
  await client.tap('aletNormalUi', 'okBtn');
  await client.waitFor('loginUi', 'loginBtn');
  // The broken-off fight must not leave its button tappable over the login.
  expect(await client.part('roundFight', 'passBtn')).toMatchObject({ tappable: false });
  await client.enterGame('zhaoyun');
  // The sessions are read again, for the player taken before the kick belonged to the earlier
  // login.
  meet(game.sessions.values().next().value!.player!, WEAK);
  await client.tap('roleInfoUi', 'qiecuoBtn');
  await client.tap('roundFight', 'passBtn');
  await client.waitFor(RESULT);
});
