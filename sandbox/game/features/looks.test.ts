import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { lookType } from '../../../src/player/looks/SettingConst';
import { HeadlessClient, type Message } from '../HeadlessClient';
import { recharge } from './recharge';

const LASTING_TITLE = 3000007;
const CARD = 3000015;
const TIMED_TITLE = 3000025;
const HOUR = 3600;

const server = await useServer();
const { clock } = server.world;

const find = (messages: Message[], id: number) => messages.find((message) => message.id === id)?.data;
const shown = (messages: Message[]) => (find(messages, 12201)?.list as { key: number; val: number }[] | undefined)?.[0].val;
const titlesOf = (client: HeadlessClient) => client.answer(12211, {}).arr.map(({ id }) => id);

it('a title is worn until its time is over, and strengthens so long', () => {
  const client = new HeadlessClient(server);
  const { role } = client.player;
  const before = role.fc;
  expect(titlesOf(client)).toContain(TIMED_TITLE);
  expect(shown(client.ask(12213, { id: TIMED_TITLE }))).toBe(TIMED_TITLE);
  expect(role.fc).toBeGreaterThan(before);
  clock.moveTo(clock.now() + HOUR);
  expect(role.fc).toBeLessThan(before);
  expect([shown(client.heard()), titlesOf(client).includes(TIMED_TITLE)]).toEqual([0, false]);
  expect(client.answer(12213, { id: TIMED_TITLE })).toMatchObject({ res: 0, msg: '称号已过期' });
});

it('a card gives its title, and a second one is kept', () => {
  const client = new HeadlessClient(server);
  const { storages } = client.player;
  const use = () => client.ask(17008, { id: storages.plain(CARD)[0].id, quantity: 1 });
  expect(find(use(), 12214)).toEqual({ id: CARD, time: 0 });
  storages.add(CARD, 1);
  expect([find(use(), 17099), storages.count(CARD)]).toEqual([{ code: 1023011 }, 1]);
});

it('nobody wears what he has not earned; a recharge brings the next border', () => {
  const client = new HeadlessClient(server);
  const border = client.player.role.looks.find(({ key }) => key === lookType.headBorder)!.val;
  for (const [id, look] of [
    [12232, 1],
    [12242, 1],
    [12223, border + 1],
    [12213, LASTING_TITLE + 1],
    [12253, 1],
  ] as const) {
    const answers = client.ask(id, { id: look });
    expect([shown(answers), find(answers, id)]).toMatchObject([undefined, { res: 0 }]);
  }
  while (client.player.role.money < 500) recharge(client.player, 1);
  expect(find(client.heard(), 12224)).toEqual({ id: border + 1, time: 0 });
  expect(shown(client.ask(12223, { id: border + 1 }))).toBe(border + 1);
});
