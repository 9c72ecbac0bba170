import { expect, it } from 'vitest';
import { useServer } from '../../test/server';
import { PropsConst } from '../../src/player/items/PropsConst';
import { expTable } from '../world/roleLevels';
import { answerTo, codeOf } from './answers';
import { gold } from './goodsRules';
import { HeadlessClient } from './HeadlessClient';
import { amountOf, charge, give, setRole } from './wealth';

const server = await useServer();

const COIN = PropsConst.BASE_ID_ICON;
/** Has a code of its own; the other has none. */
const TOKEN = 1_000_070;
const JADE = 1_000_130;
const of = (base_id: number, num: number) => ({ base_id, num });

it.each([
  ['', 0, [of(COIN, 500), ...gold(20), of(TOKEN, 2), of(TOKEN, 1)]],
  ['铜钱不足', 1002002, [...gold(20), of(COIN, 501)]],
  ['元宝不足', 1002004, [of(COIN, 500), ...gold(21)]],
  ['招募令不足', 1002030, [...gold(20), of(TOKEN, 2), of(TOKEN, 2)]],
  ['置换玉不足', 1001017, [of(JADE, 4), of(COIN, 1)]],
])('a price is paid whole or not at all: "%s"', (msg, code, price) => {
  const { player } = new HeadlessClient(server);
  player.storages.bag.length = 0;
  setRole(player, { coin: 500, gold: 20 });
  give(player, [of(TOKEN, 3), of(JADE, 3)]);
  const refusal = charge(player, price);
  expect([answerTo(refusal), codeOf(refusal)]).toEqual([{ res: msg ? 0 : 1, msg }, code]);
  const left = [COIN, PropsConst.BASE_ID_GOLD, TOKEN, JADE].map((id) => amountOf(player, id));
  expect(left).toEqual(msg ? [500, 20, 3, 3] : [0, 0, 0, 3]);
});

it('experience leads up to the highest level, and no further', () => {
  const { player } = new HeadlessClient(server);
  const top = Math.max(...Object.keys(expTable()['1']).map(Number));
  for (const _ of [1, 2]) give(player, [of(PropsConst.BASE_ID_EXP, 1_000_000_000)]);
  const { lev, exp, exp_max } = player.role;
  expect([lev, exp.dataNum]).toEqual([top, exp_max.dataNum]);
});
