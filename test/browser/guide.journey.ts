/*
 * Plays a newcomer's guide from the choice of a name to the first chest, while the connection is
 * cut again and again. The test repeats goOn, which looks at the open views and taps at most once,
 * and reads progress from the campaign on the server. It knows no order of steps, so the guide
 * itself has to lead on.
 */
import { afterEach, expect, it } from 'vitest';
import { campaignOf } from '../../sandbox/game/features/campaign';
import { rosterOf } from '../../sandbox/game/features/heroes/roster';
import { NEWCOMERS_ZONE } from '../../sandbox/world/servers';
import type { Client } from './Client';
import { useClients } from './journey';

/** Where a newcomer's finger goes: to a story, to the pointer, or beside a result that he has seen. */
const WAYS_ON = [
  ['guideStoryUi', 'guideGroup'],
  ['guideUi', 'maskImg'],
] as const;
const RESULTS = ['fightSuccessUi', 'guideRoleLevUi'];
const BESIDE = { x: 8, y: 400 };
const CUTS = 5;
const FIRST_CHEST = 1;

const clients = useClients();
afterEach(() => clients.closeAll());

/** Taps what there is to tap, if there is anything. */
async function goOn(client: Client): Promise<boolean> {
  const views = await client.views();
  // The order of WAYS_ON decides: when both are open, the story is tapped before the pointer.
  const way = WAYS_ON.find(([view]) => views.includes(view));
  const place = way && (await client.part(way[0], way[1]))?.rect;
  // A view may be open before its part can be found; then nothing is tapped, unless a result is
  // open too.
  if (!place && !RESULTS.some((view) => views.includes(view))) return false;
  const { x, y } = place ? { x: place.x + place.width / 2, y: place.y + place.height / 2 } : BESIDE;
  await client.page.mouse.click(x, y, { delay: 40 });
  return true;
}

it('a newcomer chooses a name, and taps alone lead to the first chest, whatever the connection does', async () => {
  const { game } = clients.sandbox;
  const client = await clients.open();
  await client.enterGame('newcomer', NEWCOMERS_ZONE);
  await client.tap('guideNameUi', 'girl');
  const name = await client.text('guideNameUi', 'nameLabel');
  await client.tap('guideNameUi', 'okBtn');
  await client.waitUntilClosed('guideNameUi');
  const [player] = game.world.players;
  expect(player.role).toMatchObject({ name, sex: 0, rename_cnt: 1, lev: 1 });

  // Ends before the test's own limit of 240 seconds, so that a guide that is stuck fails at the
  // expectations below.
  const end = Date.now() + 180_000;
  for (let taps = 0; !campaignOf(player).claimed.has(FIRST_CHEST) && Date.now() < end;) {
    // Only real taps count, since && skips the increment when goOn finds nothing. The connections
    // are cut after taps 5, 10, 15, 20 and 25, and then no more.
    if ((await goOn(client)) && ++taps % 5 === 0 && taps <= CUTS * 5) game.cutAll();
    // What a person sees before the next tap.
    await client.page.waitForTimeout(300);
  }
  expect([...campaignOf(player).claimed]).toEqual([FIRST_CHEST]);
  expect([player.role.lev, rosterOf(player).heroes.length]).toEqual([2, 2]);
}, 240_000);
