/*
 * Draws heroes and silk bags at a festival, one of the draws with its answer lost on the way. The
 * lost answer is staged by swapping the sandbox's reply for a single call; the client then has to
 * recover the result by itself. Heroes and tokens are compared with the sandbox player, which
 * shows that the free draw was counted once and cost nothing.
 */
import { expect, it } from 'vitest';
import type { Player } from '../../sandbox/game/Player';
import { amountOf } from '../../sandbox/game/wealth';
import { rosterOf } from '../../sandbox/game/features/heroes/roster';
import { DRAW_TOKENS } from '../../sandbox/world/festivalDraws';
import type { Client } from './Client';
import { useGameClient } from './journey';

const FESTIVAL = 'swingGiftMainUi';
const SHOW = 'swingGiftEffectNewUi';
const REWARD = 'backpackGetAwardTipsUi';

const DRAW = 19079;

const game = useGameClient();

async function openPage(client: Client, page: number, button: string): Promise<void> {
  await client.tap('cityMainUi', 'singDrinking');
  // Pages count from 1 and tabs from 0, so page 2 is tabList_1.
  await client.tap(FESTIVAL, `tabList_${page - 1}_tabBtn`);
  await client.waitFor(FESTIVAL, button);
}

/** Looks at whoever steps forward, until the cards have turned. */
async function watch(client: Client): Promise<void> {
  while (!(await client.part(SHOW, 'confirmBtn'))?.visible) {
    if (await client.part('heroPreviewUi', 'okBtn')) await client.tap('heroPreviewUi', 'okBtn');
    else await client.nextFrame();
  }
}

it('a festival’s first draw is free, and after a lost answer the button knows what the next one costs', async () => {
  const { client, player, sandbox } = game;
  sandbox.game.features.words.get('节日')!(player, 1);
  const state = () => [rosterOf(player).heroes.length, amountOf(player, DRAW_TOKENS.newHero)];
  const [heroes, tokens] = state();
  await openPage(client, 2, 'freeBtn1');

  const replies = sandbox.game.features.replies as Record<number, (asker: Player, request: unknown) => void>;
  const draw = replies[DRAW];
  // Puts the real reply back first, so that only this one draw is disturbed. Sending is muted
  // before the draw runs: the player gets his hero, but the answer is flushed into nothing, and
  // then the connection is cut.
  replies[DRAW] = (asker, request) => {
    replies[DRAW] = draw;
    const { session } = asker;
    session!.send = () => {};
    draw(asker, request);
    asker.outbox.flush();
    session!.cut();
  };
  await client.tap(FESTIVAL, 'freeBtn1');
  // Whom the player got he sees all the same.
  await client.tap(REWARD, 'img2');
  await client.waitUntilClosed(REWARD);
  // The paid button in place of the free one shows that the client has learned that the free draw
  // is spent.
  await client.waitFor(FESTIVAL, 'onceBtn1');
  expect(state()).toEqual([heroes + 1, tokens]);

  await client.tap(FESTIVAL, 'onceBtn1');
  await watch(client);
  expect(state()).toEqual([heroes + 2, tokens - 1]);
  await client.tap(SHOW, 'confirmBtn');
  await client.waitUntilClosed(SHOW);
});

it('ten silk bags come out of their chest', async () => {
  const { client, player } = game;
  const before = amountOf(player, DRAW_TOKENS.kits);
  await openPage(client, 3, 'onceBtn2');
  await client.tap(FESTIVAL, 'onceBtn2');
  await client.waitFor(REWARD);
  // Checks only that tokens were spent, not how many.
  expect(amountOf(player, DRAW_TOKENS.kits)).toBeLessThan(before);
  await client.tap(REWARD, 'img2');
  await client.waitUntilClosed(REWARD);
});
