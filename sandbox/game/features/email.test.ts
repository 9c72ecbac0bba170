import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { int64 } from '../../../src/net/int64';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { HeadlessClient } from '../HeadlessClient';
import { sendMail } from '../mail';

const GOLD = PropsConst.BASE_ID_GOLD;
const DAY = 86_400;

const server = await useServer();
const { clock } = server.world;

const lettersOf = (client: HeadlessClient) => client.answer(16000, {}).mails;
const subjects = (client: HeadlessClient) => lettersOf(client).map(({ subject }) => subject);
const find = (client: HeadlessClient, subject: string) => lettersOf(client).find((letter) => letter.subject === subject)!;

it('everybody finds a welcome, and letters end after 15 days', () => {
  const client = new HeadlessClient(server);
  expect([lettersOf(client).length, subjects(new HeadlessClient(server, '新人', NEWCOMERS_ZONE))]).toEqual([6, ['欢迎主公']]);
  clock.moveTo(clock.now() + DAY);
  expect(subjects(client)).not.toContain('粮草先行');
});

it('what lies in a letter is taken once; a full one is not deleted', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  lettersOf(client);
  sendMail(player, '赏', '', [{ base_id: GOLD, num: 7 }]);
  expect(client.heard().find(({ id }) => id === 16000)?.data).toMatchObject({ sign: 1, mails: [{ subject: '赏' }] });
  const { id } = find(client, '赏');
  const { gold } = player.role;
  const deleted = () => client.ask(16001, { ids: [{ id }] }).some((message) => message.id === 16003);
  expect(deleted()).toBe(false);
  expect(client.ask(16004, { id }).map((message) => message.id)).toEqual([12001, 17021, 16005, 16004]);
  client.ask(16004, { id });
  expect([player.role.gold, deleted(), client.answer(16004, { id: new int64() }).code]).toEqual([gold + 7, true, 1003001]);
});

it('all letters are emptied in one go', () => {
  const client = new HeadlessClient(server);
  const take = () => client.ask(16007, {});
  const first = take();
  expect(first.filter(({ id }) => id === 17021)).toHaveLength(1);
  expect([first.at(-1)?.data, take().at(-1)?.data]).toEqual([{ error_code: 1 }, { error_code: 1003016 }]);
  expect(lettersOf(client).every(({ assets, items, attach_status }) => attach_status || !(assets.length + items.length))).toBe(
    true,
  );
});
