import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { ERecruitType } from '../../../src/features/recruit/RecruitConst';
import { GUIDE_CHAIN } from '../../world/guides';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { HeadlessClient, type Message } from '../HeadlessClient';
import { give, setRole } from '../wealth';
import { recordOf } from './fights/records';
import { campaignOf } from './campaign';
import { TOWER } from './dungeons/progress';
import { cityProfile } from './campaign/cities';
import { profileOf } from '../people';

const EXP = 1;
const GUAN_YU = 205040;
const QUICK_FIGHTS = 100080;
const SEEDS = 150;

const server = await useServer();

const guides = (messages: Message[]) => messages.flatMap(({ id, data }) => (id === 11201 ? [(data as { id: number }).id] : []));

it('a newcomer has a name first, and may send it twice', () => {
  const client = new HeadlessClient(server, '新人', NEWCOMERS_ZONE);
  const { player } = client;
  const naming = ['无', player.role.name, player.role.name].map((name) => client.ask(12071, { name, sex: 1 }));
  expect(naming.map((said) => said.filter(({ id }) => id < 12100).map(({ id }) => id))).toEqual([
    [12071],
    [12001, 12071],
    [12071],
  ]);
  expect(naming.map((said) => said.at(-1)!.data)).toMatchObject([{ res: 0 }, { res: 1 }, { res: 1 }]);
  expect(guides(new HeadlessClient(server).ask(11201, {}))).toEqual([0]);

  const { gold } = player.role;
  give(player, [{ base_id: EXP, num: player.role.exp_max.dataNum }]);
  // The guide would end with the new level if it came before it.
  expect(client.heard().slice(-2)).toEqual([
    { id: 12075, data: { old_lev: 1, new_lev: 2 } },
    { id: 11201, data: { id: 100010 } },
  ]);
  expect(player.role.gold - gold).toBe(10);
});

it('each guide comes once the one before is done, by deeds rather than by words; after the first fights the player is left alone between two', () => {
  const client = new HeadlessClient(server, '主公', NEWCOMERS_ZONE);
  const { player } = client;
  client.ask(12071, { name: player.role.name, sex: 0 });
  const takeCity = () => {
    const stage = ++campaignOf(player).stage;
    setRole(player, { lev: Math.floor(3.9 + stage * 0.6) });
  };
  const draw = (type: ERecruitType) => () => client.ask(30402, { type, times: 1 });
  const deeds: Record<number, () => unknown> = {
    100010: draw(ERecruitType.war),
    100020: takeCity,
    100240: () => client.ask(14104, { id: 1 }),
    100030: () => client.ask(17051, { id: GUAN_YU, num: 1 }),
    100050: takeCity,
    100070: draw(ERecruitType.famous),
    100100: takeCity,
    100120: () => {
      takeCity();
      alone++;
    },
    // What he finds by himself is no guide's matter any more.
    100130: () => client.ask(14105, {}),
  };
  let alone = 0;
  const road: number[] = [];
  const citiesAlone: number[] = [];
  while (road.length < GUIDE_CHAIN.length && alone < 9) {
    const [id] = guides(client.ask(11201, {}));
    if (!id) {
      takeCity();
      alone++;
      continue;
    }
    road.push(id);
    citiesAlone.push(alone);
    alone = 0;
    if ([100020, 100240].includes(id)) {
      client.ask(11202, { id });
      expect(guides(client.ask(11201, {}))).toEqual([id]);
    }
    deeds[id]?.();
    client.ask(11202, { id });
  }
  expect(road).toEqual(GUIDE_CHAIN.map((guide) => guide.id).filter((id) => id !== QUICK_FIGHTS));
  expect(citiesAlone.lastIndexOf(0), 'the last guide that comes right behind another').toBe(5);
});

it('whoever skips a guide has done it: the next one comes that has something to show, and it stays so', () => {
  const client = new HeadlessClient(server, '急先锋', NEWCOMERS_ZONE);
  const { player } = client;
  client.ask(12071, { name: player.role.name, sex: 0 });
  setRole(player, { lev: 4 });
  campaignOf(player).stage = 3;
  const skipped: number[] = [];
  for (let [id] = guides(client.ask(11201, {})); id; [id] = guides(client.ask(11202, { id }))) skipped.push(id);
  expect(skipped).toEqual([100010, 100240, 100040]);
  server.world.moveTo(server.world.now() + 3600);
  expect(guides(client.ask(11201, {}))).toEqual([0]);
  // The chest that he has left alone holds what the next one is about.
  client.ask(14104, { id: 1 });
  expect(guides(client.ask(11201, {}))).toEqual([100030]);
});

it('nobody is led to the first floor of a tower in which he has won', () => {
  const client = new HeadlessClient(server, '登楼客', NEWCOMERS_ZONE);
  const { player } = client;
  client.ask(12071, { name: player.role.name, sex: 0 });
  const last = GUIDE_CHAIN.at(-1)!;
  setRole(player, { lev: last.lev });
  campaignOf(player).stage = 20;
  for (const { id } of GUIDE_CHAIN.slice(0, -1)) client.ask(11202, { id });
  server.world.moveTo(server.world.now() + 3600);
  expect(guides(client.ask(11201, {}))).toEqual([last.id]);
  client.ask(11001, { dungeon_id: TOWER[0].id });
  expect(guides(client.ask(11201, {}))).toEqual([0]);
});

it('even the first hero alone takes the first five cities', () => {
  const { player, world } = { player: new HeadlessClient(server, '独将', NEWCOMERS_ZONE).player, world: server.world };
  const attacker = profileOf(player.id, world)!;
  const lost = [1, 2, 3, 4, 5].map((stage) => {
    const defender = cityProfile(stage);
    const fights = Array.from({ length: SEEDS }, (_, seed) =>
      recordOf({ type: 1, scene: 1, attacker, defender, seed: seed * 6661, startTime: 0 }),
    );
    return fights.filter(({ result }) => result !== 1).length;
  });
  expect(lost).toEqual([0, 0, 0, 0, 0]);
});
