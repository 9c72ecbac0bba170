import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { AttrNameConst } from '../../../src/common/global/AttrNameConst';
import { EJoinType, Positions } from '../../../src/features/guild/GuildConst';
import { int64 } from '../../../src/net/int64';
import type { Received } from '../../../src/net/received';
import { CAREERS } from '../../../src/features/guild/guildRules';
import { HeadlessClient } from '../HeadlessClient';
import { give } from '../wealth';
import { type Guild, guildOf, guildsOf } from './guild/guilds';
import { enter } from './guild/life';
import { strengthened } from './heroes/bonuses';
import { profileOf } from '../people';

const { Member, Elder, ScoutLeader, Leader } = Positions;
const MINUTE = 60;
const DAY = 86_400;

const server = await useServer();
const { world } = server;
const { clock } = world;
const pass = (seconds: number) => clock.moveTo(clock.now() + seconds);

let count = 0;
const founding = (name = `军团${'甲乙丙丁戊己庚辛'[count++]}`) => ({
  name,
  board: '',
  join_type: EJoinType.byApproval,
  need_lev: 1,
  flag_id: 1,
  banner: '',
});

/** A player in one of the server's guilds that admit at once. */
function newMember(): { client: HeadlessClient; guild: Guild } {
  const client = new HeadlessClient(server);
  const guild = guildsOf(world).list.find(
    (one) => one.zone === client.player.role.zone_id && one.joinType === EJoinType.atOnce && !one.isFull && one.members.size > 10,
  )!;
  expect(client.answer(18004, { id: int64.from(guild.id) })).toMatchObject({ res: 1 });
  return { client, guild };
}

it('after days of coming, leaving and appointing each guild has one leader and no more members than places', () => {
  const clients = [new HeadlessClient(server), new HeadlessClient(server), new HeadlessClient(server)];
  const ids = (client: HeadlessClient) => [...(guildOf(client.player.id, world)?.members.keys() ?? [])].map(int64.from);
  for (let turn = 0; turn < 400; turn++) {
    const client = clients[turn % clients.length];
    const roll = (purpose: string, most: number) => Math.floor(client.player.chance(purpose) * most);
    const role_id = client.player.pick('whom', [...ids(client), new int64()]);
    const deeds = [
      () => client.ask(18004, { id: int64.from(client.player.pick('where', guildsOf(world).list).id) }),
      () => client.ask(18003, founding(`${roll('name', 900) + 100}`)),
      () => client.ask(18008, { role_id, post: client.player.pick('post', [Member, Elder, ScoutLeader, Leader]) }),
      () => client.ask(18009, { role_id }),
      () => client.ask(18021, { role_id }),
      () => client.ask(18020, {}),
      () =>
        client.ask(18015, { role_id: int64.from([...(guildOf(client.player.id, world)?.applicants ?? [0])][0] ?? 0), type: 1 }),
      () => roll('leaves', 4) === 0 && client.ask(18005, {}),
    ];
    deeds[roll('deed', deeds.length)]();
    give(client.player, [{ base_id: 2, num: 100 }]);
    pass(roll('pause', 3600));
  }
  const { list } = guildsOf(world);
  const members = list.flatMap((guild) => [...guild.members.keys()]);
  expect(new Set(members).size).toBe(members.length);
  for (const { name, members: posts, places } of list) {
    expect([name, [...posts.values()].filter((post) => post === Leader).length]).toEqual([name, 1]);
    expect(posts.size).toBeLessThanOrEqual(places);
  }
  for (const { player } of clients) {
    const guild = guildOf(player.id, world);
    expect([player.role.guild_id.dataNum, player.role.guild_name, player.role.guild_job]).toEqual([
      guild?.id ?? 0,
      guild?.name ?? '',
      guild?.members.get(player.id) ?? 0,
    ]);
  }
});

it('a post decides what somebody may do', () => {
  const { client, guild } = newMember();
  const somebody = (post: Positions) =>
    int64.from([...guild.members].find(([id, one]) => one === post && id !== client.player.id)![0]);
  const may = () => [
    client.answer(18012, { content: '开饭' }).res,
    client.answer(18019, { name: '' }).msg === '请输入2-6个汉字',
    client.answer(18013, { type: 1, lev: 10 }).res,
    client.answer(18008, { role_id: somebody(Elder), post: Member }).res,
    client.answer(18009, { role_id: somebody(Member) }).res,
    client.answer(18021, { role_id: somebody(Member) }).res,
  ];
  expect(may()).toEqual([0, false, 0, 0, 0, 0]);
  client.ask(10110, { cmd: `职位 ${Elder}` });
  expect(may()).toEqual([0, false, 1, 0, 1, 0]);
  client.ask(10110, { cmd: `职位 ${Leader}` });
  expect(may()).toEqual([1, true, 1, 1, 1, 1]);
  expect(guild.members.get(client.player.id)).toBe(Member);
});

it('officers see at once whom another one has admitted or sent away', () => {
  const { client: leader, guild } = newMember();
  const elder = new HeadlessClient(server);
  enter(guild, elder.player.id, world, Elder);
  leader.ask(10110, { cmd: `职位 ${Leader}` });
  guild.joinType = EJoinType.byApproval;
  expect(elder.answer(18014, {}).list).toEqual([]);
  const applicants = [new HeadlessClient(server), new HeadlessClient(server)];
  for (const one of applicants) one.ask(18004, { id: int64.from(guild.id) });
  const waiting = () => (elder.heard().findLast(({ id }) => id === 18014)?.data as Received<18014> | undefined)?.list.length;
  expect(waiting()).toBe(2);
  for (const [type, { player }] of applicants.entries()) {
    expect(leader.answer(18015, { role_id: int64.from(player.id), type })).toMatchObject({ res: 1 });
    expect(waiting()).toBe(1 - type);
  }
});

it('who founds a guild pays for it and is joined by others after a notice; the guild ends with its leader', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const { gold } = player.role;
  const taken = guildsOf(world).on(player.role.zone_id)[0].name;
  expect([client.answer(18003, founding(taken)).res, client.answer(18003, founding('一')).res]).toEqual([0, 0]);
  expect(client.answer(18003, founding())).toMatchObject({ res: 1 });
  expect(player.role.gold).toBe(gold - 100);
  client.ask(18020, {});
  // Midnight may come while it waits.
  expect(client.answer(18000, {}).recruit_count).toBe(1);
  pass(20);
  const applicants = () => client.answer(18014, {}).list;
  expect(applicants()).toHaveLength(1);
  pass(10 * MINUTE);
  expect(applicants()).toHaveLength(8);
  const [{ role_id }] = applicants();
  expect(client.answer(18015, { role_id, type: 1 })).toMatchObject({ res: 1 });
  expect(client.answer(18000, {})).toMatchObject({ post: Leader, mem_num: 2 });
  new HeadlessClient(server).ask(18004, { id: int64.from(guildOf(player.id, world)!.id) });
  client.ask(18005, {});
  expect([player.role.guild_name, guildOf(role_id.dataNum, world)]).toEqual(['', undefined]);
  // Somebody would have decided about the last applicant by then.
  pass(MINUTE);
});

it('one fete a day, also in the next guild; boxes open as the fetes of all add up', () => {
  const { client, guild } = newMember();
  const { coin, contribution } = client.player.role;
  expect([client.answer(18036, { type: 1 }).res, client.answer(18036, { type: 1 }).res]).toEqual([1, 0]);
  expect([client.player.role.coin, client.player.role.contribution]).toEqual([coin - 20_000, contribution + 100]);
  guild.fete = 2500;
  const open = (num: number) => client.answer(18037, { num }).res;
  expect([open(1000), open(1000), open(2000), open(3000), open(7)]).toEqual([1, 0, 1, 0, 0]);
  client.ask(18005, {});
  expect(client.answer(18003, founding()).res).toBe(1);
  expect([client.answer(18036, { type: 2 }).res, client.answer(18035, {}).fate_type]).toEqual([0, 1]);
  pass(DAY);
  expect(client.answer(18035, {})).toMatchObject({ fate_type: 0, fate_num: 0, raward_list: [] });
});

it('a call for help is heard: fragments come, what is left at midnight goes into the bag, and the last box opens', () => {
  const { client } = newMember();
  const { player } = client;
  const owned = (baseId: number) => player.storages.count(baseId);
  const before = [owned(100030), owned(100040)];
  const ask = (pos: number, base_id: number) => client.answer(18041, { pos, base_id }).res;
  expect([ask(1, 100030), ask(1, 100040), ask(2, 100030), ask(2, 100040), ask(3, 100050)]).toEqual([1, 0, 0, 1, 0]);
  client.ask(18046, {});
  pass(30);
  expect(client.answer(18040, {}).my_list.reduce((sum, { be_count }) => sum + be_count, 0)).toBe(1);
  pass(4 * MINUTE);
  expect(client.answer(18040, {}).my_list).toMatchObject([{ be_count: 5 }, { be_count: 5 }]);
  expect([client.answer(18044, {}).res, client.answer(18043, { pos: 1 }).res, client.answer(18043, { pos: 1 }).res]).toEqual([
    0, 1, 0,
  ]);
  expect(client.answer(18044, {}).res).toBe(0);
  pass(DAY);
  expect([owned(100030), owned(100040)]).toEqual(before.map((count) => count + 5));
  expect(client.answer(18040, {})).toMatchObject({ my_list: [], is_final_reward: 0 });
});

it('skills rise in turn, strengthen the heroes of their career only, and come back in coins and contribution', () => {
  const { client } = newMember();
  const { player } = client;
  const { fc, coin, contribution, gold } = player.role;
  const levels = () =>
    client
      .answer(18030, {})
      .list.find(({ career }) => career === 1)!
      .pos_lev_list.map(({ lev }) => lev);
  for (let i = 0; i < 7; i++) expect(client.answer(18031, { career: 1 }).res).toBe(1);
  expect(levels()).toEqual([2, 1, 1, 1, 1, 1]);
  expect(player.role.fc).toBeGreaterThan(fc);
  const { hero_list, bonus = [] } = profileOf(player.id, world)!;
  const gains = (career: number) => {
    const hero = hero_list.find((one) => one.career === career);
    const own = (attrs: readonly { key: number; value: number }[]) =>
      attrs.find(({ key }) => key === AttrNameConst.Player_crit_pro_per)?.value ?? 0;
    return hero && own(strengthened(hero, bonus)) - own(hero.attr_list);
  };
  const raised = CAREERS.map(gains).filter((gain) => gain !== undefined);
  expect(gains(1)).toBe(Math.max(...raised));
  expect(Math.max(...raised) - Math.min(...raised)).toBe(50);
  expect(client.answer(18032, { career: 1 }).res).toBe(1);
  expect([levels(), player.role.fc, player.role.contribution, player.role.gold]).toEqual([[], fc, contribution, gold - 300]);
  expect(player.role.coin).toBeLessThan(coin);
});
