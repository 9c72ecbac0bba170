import { afterEach, expect, it } from 'vitest';
import { give, setRole } from '../../sandbox/game/wealth';
import { rosterOf } from '../../sandbox/game/features/heroes/roster';
import { NEWCOMERS_ZONE } from '../../sandbox/world/servers';
import { useClients } from './journey';

const GUAN_YU = 205040;
const NEEDED = 50;
const STORY = 'guideStoryUi';
const POINTER = 'guideUi';

const clients = useClients();
afterEach(() => clients.closeAll());

it('a newcomer chooses a name, and taps alone lead him on, whatever the connection does', async () => {
  const { game } = clients.sandbox;
  const client = await clients.open();
  await client.enterGame('newcomer', NEWCOMERS_ZONE);
  await client.tap('guideNameUi', 'girl');
  const name = await client.text('guideNameUi', 'nameLabel');
  await client.tap('guideNameUi', 'okBtn');
  await client.waitUntilClosed('guideNameUi');
  const [player] = game.world.players;
  expect(player.role).toMatchObject({ name, sex: 0, rename_cnt: 1, lev: 1 });

  give(player, [{ base_id: GUAN_YU, num: NEEDED }]);
  setRole(player, { lev: 2 });
  const [madai] = rosterOf(player).heroes;
  let taps = 0;
  while (!madai.eqm_list.length) {
    const views = await client.views();
    const isStory = views.includes(STORY);
    const place = await client.part(isStory ? STORY : POINTER, isStory ? 'guideGroup' : 'maskImg');
    if (!place) {
      await client.nextFrame();
      continue;
    }
    const { x, y, width, height } = place.rect;
    await client.page.mouse.click(x + width / 2, y + height / 2, { delay: 40 });
    // What a person sees before the next tap.
    await client.page.waitForTimeout(300);
    if (++taps % 4 === 0 && taps <= 40) game.cutAll();
  }
  expect(rosterOf(player).heroes.map(({ base_id }) => base_id)).toContain(GUAN_YU);
  expect(madai.lev).toBeGreaterThan(5);
}, 120_000);
