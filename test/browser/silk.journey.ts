/*
 * Takes a hero's first silk bag off, puts on one from the bag, and then swaps it for one that
 * another hero wears. The window's labels show when a step is done; the final check reads both
 * heroes in the sandbox, because the bag must have moved rather than been copied.
 */
import { expect, it } from 'vitest';
import { rosterOf } from '../../sandbox/game/features/heroes/roster';
import { useGameClient } from './journey';

const HERO = 'heroMainUi';
const CHOICE = 'heroChoiceSilkUi';
const FIRST = 'ringGroup_item1';

const game = useGameClient();

it('a hero gets a silk bag from the bag, and another one from its wearer', async () => {
  const { client, player } = game;
  const [hero, other] = rosterOf(player).heroes;
  const wornFirst = () => hero.jinnang_list.find(({ pos }) => pos === 1)?.base_id;
  await client.tap('mainUpUi', 'funcBtn2');
  await client.tap('heroSystemUi', 'goodsList_0_item1');
  await client.tap(HERO, 'tabList_2_tabBtn');
  await client.tap(HERO, `${FIRST}_putDownBtn`);
  await client.waitFor(HERO, `${FIRST}_addImg`);

  await client.tap(HERO, `${FIRST}_upGroup`);
  const best = await client.text(CHOICE, 'itemList_0_nameLabel');
  await client.tap(CHOICE, 'itemList_0_btn');
  await client.waitFor(HERO, `${FIRST}_nameLabel`, ({ text }) => text === best);

  // Noted before the swap, since afterwards the other hero no longer has it.
  const taken = other.jinnang_list[0].base_id;
  await client.tap(HERO, `${FIRST}_upGroup`);
  await client.tap('silkTips', 'changeBtn');
  await client.tap(CHOICE, 'tabs_tabList_1_tabBtn');
  // The wearer's name shows that the second tab's list is there; a tap sent earlier could hit a
  // row of the first.
  await client.waitFor(CHOICE, 'itemList_0_heroLabel', ({ text }) => text === other.name);
  await client.tap(CHOICE, 'itemList_0_btn');
  await client.waitFor(HERO, `${FIRST}_nameLabel`, ({ text }) => text !== best);
  expect([wornFirst(), other.jinnang_list.some(({ base_id }) => base_id === taken)]).toEqual([taken, false]);
});
