import { expect, it } from 'vitest';
import { GUIDE_CHAIN, PLAYABLE_GUIDES } from '../../world/guides';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { closedServer, HeadlessClient, type Message } from '../HeadlessClient';
import { give, setRole } from '../wealth';

const EXP = 1;
const GUAN_YU = 205040;
const guides = (messages: Message[]) => messages.flatMap(({ id, data }) => (id === 11201 ? [(data as { id: number }).id] : []));

it('leads newcomers from guide to guide, as their levels and deeds allow', async () => {
  const server = await closedServer();
  const veteran = new HeadlessClient(server);
  expect(guides(veteran.ask(11201, {}))).toEqual([0]);

  const client = new HeadlessClient(server, '新人', NEWCOMERS_ZONE);
  const { player } = client;
  const naming = ['无', player.role.name, player.role.name].map((name) => client.ask(12071, { name, sex: 1 }));
  expect(naming.map((said) => said.map(({ id }) => id))).toEqual([[12071], [12001, 12071], [12071]]);
  expect(naming.map((said) => said.at(-1)!.data)).toMatchObject([{ res: 0 }, { res: 1 }, { res: 1 }]);
  expect(guides(client.ask(11201, {}))).toEqual([0]);

  const { gold } = player.role;
  give(player, [{ base_id: EXP, num: player.role.exp_max.dataNum }]);
  const risen = client.heard();
  expect(risen.slice(-2)).toEqual([
    { id: 12075, data: { old_lev: 1, new_lev: 2 } },
    { id: 11201, data: { id: 100030 } },
  ]);
  expect(player.role.gold - gold).toBe(10);

  // The client's word doesn't count where the server knows better.
  expect(guides(client.ask(11202, { id: 100030 }))).toEqual([]);
  give(player, [{ base_id: GUAN_YU, num: 50 }]);
  expect(guides([...client.ask(17051, { id: GUAN_YU, num: 1 }), ...client.ask(11201, {})])).toContain(100040);
  setRole(player, { lev: 20 });
  const rest: number[] = [];
  for (let [id] = guides(client.ask(11201, {})); id; [id] = guides(client.ask(11202, { id }))) rest.push(id);
  const playable = GUIDE_CHAIN.map(({ id }) => id).filter((id) => PLAYABLE_GUIDES.includes(id));
  expect(rest).toEqual(playable.slice(playable.indexOf(100030) + 1));
});
