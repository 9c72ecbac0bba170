/*
 * Draws ten heroes twice through the recruiting windows, by a first purchase and then by the
 * repeat button. Taps and waits go through the client, while the numbers expected are read from
 * the sandbox player, so the windows and the game's state must agree.
 */
import { expect, it } from 'vitest';
import { rosterOf } from '../../sandbox/game/features/heroes/roster';
import { useGameClient } from './journey';

const game = useGameClient();

it('gold draws ten heroes, the best step forward, and the same can be had again', async () => {
  const { client, player } = game;
  const show = 'recruitEffectUi';
  /** Looks at every hero that steps forward, until the cards have turned. */
  const watch = async () => {
    let seen = 0;
    while (!(await client.part(show, 'confirmBtn'))?.visible) {
      if (await client.part('heroPreviewUi', 'okBtn')) {
        await client.tap('heroPreviewUi', 'okBtn');
        seen++;
      } else await client.nextFrame();
    }
    return seen;
  };
  const state = () => [rosterOf(player).heroes.length, player.role.gold];
  const [heroes, gold] = state();
  await client.tap('cityMainUi', 'func2');
  await client.tap('recruitUi', 'tenBtn3');
  await client.tap('recruitTipsUi', 'confirmBtn');
  // Runs after watch() has finished, as arguments are evaluated in order. New heroes must be
  // appended to the roster, since the slice starts at its old length.
  const best = () =>
    rosterOf(player)
      .heroes.slice(heroes, heroes + 10)
      .filter(({ star }) => star >= 4).length;
  expect(await watch()).toBe(best());
  expect(state()).toEqual([heroes + 10, gold - 2000]);

  await client.tap(show, 'againBtn');
  await client.tap('recruitTipsUi', 'confirmBtn');
  // The button still shows from the first draw; without this wait watch() would return at once.
  await client.waitFor(show, 'confirmBtn', ({ visible }) => !visible);
  await watch();
  expect(state()).toEqual([heroes + 20, gold - 4000]);
  await client.tap(show, 'confirmBtn');
  await client.waitFor('recruitUi', 'pointEffectGroup');
});
