import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { recharge } from './recharge';

const server = await useServer();
const DAY = 86_400;
const QUICK_FIGHTS = 72;
const TOKENS = 71;
const TOKEN = 1_000_120;

const pass = (days: number) => server.world.clock.moveTo(server.world.now() + days * DAY);

it('a privilege opens what it promises, and closes it when its time is over', () => {
  const client = new HeadlessClient(server, '主公', NEWCOMERS_ZONE);
  const told = () => {
    const { is_active, left_free_count, left_buy_count } = client.answer(14101, {});
    return [is_active, left_free_count, left_buy_count];
  };
  expect(told()).toEqual([1, 3, 8]);
  client.heard();
  pass(8);
  const ended = client.heard().map(({ id }) => id);
  expect([ended.includes(31001), ended.includes(14101), told()]).toEqual([true, true, [0, 1, 0]]);
  recharge(client.player, QUICK_FIGHTS);
  expect(told()).toEqual([1, 3, 8]);
  const [{ expire_date }] = client.answer(31001, {}).privilege_list;
  expect(Math.round((expire_date - server.world.now()) / DAY)).toBe(30);
});

it('tokens come by mail for a week; one for gold is there for good', () => {
  const client = new HeadlessClient(server);
  const tokens = () => lettersOf(client.player).filter(({ goods }) => goods.some(({ base_id }) => base_id === TOKEN)).length;
  recharge(client.player, TOKENS);
  for (let day = 0; day < 10; day++) pass(1);
  expect(tokens()).toBe(7);

  const { gold } = client.player.role;
  expect(client.answer(31002, { gift_id: 101 })).toMatchObject({ res: 1, expire_date: -1 });
  expect(client.answer(31002, { gift_id: 101 }).res).toBe(0);
  expect(client.answer(31002, { gift_id: QUICK_FIGHTS }).res).toBe(0);
  expect(gold - client.player.role.gold).toBe(980);
});
