/*
 * Pays for randomly chosen products on a moving clock and compares the player's state before and
 * after each payment, then checks the claiming of rewards for payments. Both tests ask through a
 * client as the game would, but book payments by calling recharge directly. The first gathers
 * faults in a list and judges them at the end; the second walks through claims in a fixed order,
 * where each result depends on the claims before it. They use one server, whose clock they only
 * move forward.
 */
import { expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { useServer } from '../../../test/server';
import { CURRENCIES } from '../../../src/player/items/PropsConst';
import { chargeTable } from '../../world/charges';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import type { Player } from '../Player';
import { amountOf } from '../wealth';
import { recharge } from './recharge';

const server = await useServer();

const DAY = 86_400;
const PAYMENTS = 400;
const PRODUCTS = Object.values(chargeTable().product);
/** Gold that comes with a month card, the dearer one first. */
const CARD_GOLD = [980, 300];
const PLAIN = 0;

/** Gold that month cards have sent. */
const sentGold = (player: Player): number =>
  lettersOf(player).reduce((sum, { subject, goods }) => sum + (subject === '月卡激活' ? goods[0].num : 0), 0);

/**
 * Amounts by currency field and by bag item id in one record, so two snapshots can be compared
 * entry by entry. Currencies without a field are left out.
 */
const wealthOf = (player: Player): Record<string, number> => ({
  ...Object.fromEntries(CURRENCIES.flatMap(({ baseId, field }) => (field ? [[field, amountOf(player, baseId)]] : []))),
  ...Object.fromEntries(player.storages.bag.map(({ id, quantity }) => [id, quantity])),
});

it('sixty days of payments: each is booked once and gives something, and no bonus comes twice', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const { clock } = server.world;
  const random = randomFrom(52);
  const known = () => {
    // Sorted by falling card_id, so that the counts stand in the same order as CARD_GOLD.
    const cards = client.answer(30105, {}).card_list.sort((a, b) => b.card_id - a.card_id);
    return {
      cards: cards.map(({ buy_times }) => buy_times),
      fund: client.answer(30112, {}).fund_list.length,
      open: client.answer(12406, {}).reward_list.map(({ id }) => id),
    };
  };
  const faults: string[] = [];
  for (let turn = 0; turn < PAYMENTS; turn++) {
    // A step is at most 2 * 60 * 86,400 / 400 = 25,920 seconds and on average half of that, so 400
    // steps make about sixty days.
    clock.moveTo(clock.now() + Math.floor((random() * 2 * 60 * DAY) / PAYMENTS));
    const product = PRODUCTS[Math.floor(random() * PRODUCTS.length)];
    // All of this has to be read before recharge, because the checks below work on differences.
    const [before, told, { money }, sent] = [wealthOf(player), known(), { ...player.role }, sentGold(player)];
    // The payment is made outside of the game.
    const { session } = player;
    // About four in ten payments are booked while the player has no session. It is put back before
    // known() asks through the client again.
    if (random() < 0.4) player.session = undefined;
    recharge(player, product.id);
    player.session = session;
    const [after, now] = [wealthOf(player), known()];
    // When the first card's count goes from 0 to 1 and the other stays, this is 980; a product
    // that is no card leaves 0.
    const fromCards = CARD_GOLD.reduce((sum, gold, i) => sum + gold * (now.cards[i] - told.cards[i]), 0);
    // The gift counts only if the product was still on the open list before this payment.
    const bonus = told.open.includes(product.id) ? product.gift : 0;
    const hasGained = Object.entries(after).some(([what, amount]) => amount > (before[what] ?? 0));
    const wrong = {
      'not booked once': player.role.money !== money + product.price,
      'gives nothing': !hasGained && !(now.fund > told.fund),
      'takes something': Object.entries(before).some(([what, amount]) => (after[what] ?? 0) < amount),
      'the wrong gold': product.type === PLAIN && after.gold - before.gold !== product.gold + bonus,
      "lacks the cards' gold": sentGold(player) - sent !== fromCards,
      'promises its bonus again': now.open.includes(product.id),
    };
    // An entry that is true is a fault, and one payment can add several.
    for (const [what, is] of Object.entries(wrong)) if (is) faults.push(`${product.name} ${what}`);
  }
  expect(faults).toEqual([]);
  // Holds only if every product with a gift came up at least once in the 400 payments.
  expect(known().open).toEqual([]);
});

it('payments are thanked for one day after the other', () => {
  const client = new HeadlessClient(server);
  const { clock } = server.world;
  const claim = (type: number, reward_id: number) => client.answer(12302, { type, reward_id }).res;
  // The sample player has paid three days ago, and has claimed twice.
  expect([claim(1, 1), claim(1, 3), claim(2, 5), claim(2, 4), claim(2, 5), claim(3, 7)]).toEqual([0, 1, 0, 1, 1, 0]);
  recharge(client.player, 2);
  // The payment makes the daily reward claimable once; the second claim is refused because today's
  // is taken.
  expect([claim(3, 7), claim(3, 7)]).toEqual([1, 0]);
  clock.moveTo(clock.now() + DAY);
  expect(client.answer(12301, {})).toMatchObject({ is_reward_dfc: 0 });
  // On the new day the claim fails for lack of payment, not because it was claimed: the day's sum
  // is back at 0.
  expect([claim(3, 7), client.player.role.every_day_charge]).toEqual([0, 0]);
});
