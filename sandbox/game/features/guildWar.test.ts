import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { ERoundFightType } from '../../../src/battle/FightConst';
import { EJoinType, Positions } from '../../../src/features/guild/GuildConst';
import { EBoxType, EGuildWarTeamType, EGuildWarType, EWorship, LEAST_LEVEL } from '../../../src/features/guildWar/GuildWarConst';
import { int64 } from '../../../src/net/int64';
import type { Received } from '../../../src/net/received';
import { nextWeekday } from '../Clock';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { type Guild, guildsOf } from './guild/guilds';
import { enter } from './guild/life';
import { setPost } from './guild/members';
import { type Side, teamOf } from './guildWar/War';
import { warsOf } from './guildWar/Wars';
import { loseHeroes, rosterOf } from './heroes/roster';

const { biandui, xingjun, zhandou, jiesu, noopen } = EGuildWarType;
const { duiwu1, duiwu2 } = EGuildWarTeamType;
const [MONDAY, WEDNESDAY, THURSDAY, FRIDAY] = [1, 3, 4, 5];

const server = await useServer();
const { world } = server;
const { clock } = world;
const goTo = (day: number, hour: number, minute = 0) => clock.moveTo(nextWeekday(clock.now(), day, hour, minute));

/** In a guild that doesn't fight in the peak war. */
function newMember(): { client: HeadlessClient; guild: Guild } {
  const client = new HeadlessClient(server);
  const guild = guildsOf(world).list.find(
    (one) =>
      one.zone === client.player.role.zone_id &&
      one.joinType === EJoinType.atOnce &&
      !one.isFull &&
      warsOf(world).warOf(one)?.stage === 0,
  )!;
  expect(client.answer(18004, { id: int64.from(guild.id) })).toMatchObject({ res: 1 });
  return { client, guild };
}

const phase = (client: HeadlessClient) => client.answer(18101, {});
const heroesOf = ({ player }: HeadlessClient) => rosterOf(player).heroes.filter(({ lev }) => lev >= LEAST_LEVEL);
const team = (type: number, line_id: number, ids: readonly number[]) => ({
  type,
  line_id,
  pos_list: ids.map((id, i) => ({ pos: i + 1, id })),
});
const place = (client: HeadlessClient, ...list: ReturnType<typeof team>[]) => client.answer(18111, { list });
/** Where the player's teams stand. */
const roadsOf = (client: HeadlessClient) =>
  client
    .answer(18103, {})
    .line_list.flatMap(({ line_id, field_list }) =>
      field_list.flatMap(({ role_id, type }) => (role_id.dataNum === client.player.id ? [[type, line_id]] : [])),
    );

it('a war: teams are placed and moved, every fight can be watched as it went, and who took part opens one box', () => {
  goTo(MONDAY, 10);
  const { client, guild } = newMember();
  const { player } = client;
  const ids = heroesOf(client).map(({ id }) => id);
  const weak = rosterOf(player).heroes.find(({ lev }) => lev < LEAST_LEVEL)!.id;
  expect(phase(client)).toMatchObject({ status: biandui, is_join: 1, is_cls: 0, stage: 0 });
  const wrong = [
    team(duiwu1, 1, []),
    team(duiwu1, 4, ids),
    team(duiwu1, 1, [weak]),
    team(duiwu1, 1, [ids[0], ids[0]]),
    team(duiwu1, 1, [9999]),
    team(1, 1, ids),
  ];
  for (const one of wrong) expect(place(client, one)).toMatchObject({ res: 0 });
  expect(place(client, team(duiwu1, 2, ids), team(duiwu2, 0, []))).toMatchObject({ res: 1 });

  const move = (owner: number, from: number, to: number) =>
    client.answer(18112, { role_id: int64.from(owner), type: duiwu1, old_line_id: from, new_line_id: to }).res;
  const other = () => {
    const { line_id, field_list } = client.answer(18103, {}).line_list.find(({ field_list: teams }) => teams.length > 1)!;
    return [field_list.find(({ role_id }) => role_id.dataNum !== player.id)!.role_id.dataNum, line_id] as const;
  };
  expect([move(player.id, 1, 3), move(player.id, 2, 3), roadsOf(client)]).toEqual([0, 1, [[duiwu1, 3]]]);
  goTo(MONDAY, 18, 59);
  expect(move(...other(), 3)).toBe(0);
  goTo(MONDAY, 19);
  expect([phase(client).status, move(player.id, 3, 1), place(client, team(duiwu1, 1, ids)).res]).toEqual([xingjun, 0, 0]);
  setPost(guild, player.id, Positions.Leader, world);
  const [somebody, road] = other();
  expect(move(somebody, road, (road % 3) + 1)).toBe(1);
  const powers = client.answer(18103, {}).line_list.map(({ field_list }) => field_list.map(({ fc }) => fc));
  expect(powers, 'the strongest fight first').toEqual(powers.map((list) => list.toSorted((a, b) => b - a)));
  // He has set out already.
  loseHeroes(player, [rosterOf(player).find(ids[0])!]);

  goTo(MONDAY, 20);
  clock.moveTo(clock.now() + 12);
  const fronts = client.answer(18105, {}).list.flatMap(({ line_list }) => line_list);
  expect(
    fronts.some(({ left_num, total_num }) => left_num < total_num),
    'the columns are on the road',
  ).toBe(true);
  goTo(MONDAY, 20, 5);
  expect(phase(client).status).toBe(zhandou);
  goTo(MONDAY, 23);
  expect(phase(client).status).toBe(jiesu);
  const roads = [1, 2, 3].map((line_id) => client.answer(18104, { line_id }));
  const fights = roads.flatMap(({ his_list }) => his_list);
  const counts = new Map<number, number>();
  for (const { record_id: id, role_list } of fights) {
    const [own, rival] = role_list;
    expect([own.guild_id.dataNum, own.result + rival.result]).toEqual([guild.id, 0]);
    for (const { role_id } of role_list) counts.set(role_id.dataNum, (counts.get(role_id.dataNum) ?? 0) + 1);
    const record = client.ask(18118, { id }).find((message) => message.id === 14002)!.data;
    expect(record).toMatchObject({ type: ERoundFightType.guildWar, record_type: 1, result: own.result === 1 ? 1 : 0 });
  }
  const own = fights.flatMap(({ role_list }) => role_list).filter(({ role_id }) => role_id.dataNum === player.id);
  expect([own[0].hero_list.length, Math.max(...counts.values()) <= 2]).toEqual([ids.length, true]);
  expect(client.answer(18118, { id: int64.from(9999) })).toMatchObject({ res: 0 });

  const { win_line_num: won } = client.answer(18105, {}).list[0];
  const boxes = client.answer(18115, {});
  expect([boxes.type, boxes.is_reward]).toEqual([won > 1 ? EBoxType.gold : EBoxType.bronze, 1]);
  const onlooker = new HeadlessClient(server);
  enter(guild, onlooker.player.id, world);
  onlooker.ask(18115, {});
  // Others have opened theirs before.
  const opened = boxes.list.filter(({ id }) => client.answer(18116, { id }).res === 1);
  expect(opened).toHaveLength(1);
  const { data: seen } = onlooker.heard().findLast(({ id }) => id === 18115)!;
  expect((seen as Received<18115>).list.filter(({ role_id }) => role_id.dataNum === player.id)).toHaveLength(1);
  expect(lettersOf(player).map(({ subject }) => subject)).toContain('军团战奖励');
  goTo(MONDAY + 1, 0);
  expect([phase(client).status, client.answer(18115, {}).list]).toEqual([noopen, []]);
});

it('guilds that meet bring equally many teams of about equal power', () => {
  goTo(MONDAY, 4);
  const powerOf = ({ teams }: Side) => teams.reduce((sum, team) => sum + teamOf(team, world).fc, 0);
  const wars = warsOf(world).list.map(({ sides: [one, other] }) => [
    one.teams.length - other.teams.length,
    powerOf(one) / powerOf(other),
  ]);
  expect(wars.filter(([more, share]) => more || share < 0.75 || share > 1.33)).toEqual([]);
});

it('on Fridays guilds of all servers meet, with two teams of each player', () => {
  goTo(FRIDAY, 4);
  const { client } = newMember();
  const [first, second, third] = heroesOf(client).map(({ id }) => id);
  expect(phase(client)).toMatchObject({ status: biandui, is_cls: 1 });
  expect(place(client, team(duiwu1, 1, [first]), team(duiwu2, 3, [first, second])).res).toBe(0);
  expect(place(client, team(duiwu1, 1, [first]), team(duiwu2, 3, [second, third])).res).toBe(1);
  expect(roadsOf(client)).toEqual([
    [duiwu1, 1],
    [duiwu2, 3],
  ]);
  expect(client.answer(18102, {}).list).toHaveLength(2);
});

it('a guild with too few members has no war', () => {
  const client = new HeadlessClient(server);
  const founding = { name: '一人军团', board: '', join_type: EJoinType.byApproval, need_lev: 1, flag_id: 1, banner: '' };
  expect(client.answer(18003, founding)).toMatchObject({ res: 1 });
  goTo(MONDAY, 4);
  expect(phase(client)).toMatchObject({ status: biandui, is_join: 0 });
  expect(place(client, team(duiwu1, 1, [heroesOf(client)[0].id]))).toMatchObject({ res: 0 });
});

it('the week leads eight guilds to one champion, whom everybody worships once a day until the next begins', () => {
  const client = new HeadlessClient(server);
  const stages = () => {
    const { list } = client.answer(18106, {});
    return [1, 2, 3].map((stage) => list.filter((one) => one.stage === stage).length);
  };
  const worship = () => client.answer(18120, {}).worship_status;
  goTo(MONDAY, 19);
  expect(stages()).toEqual([8, 0, 0]);
  goTo(MONDAY, 22);
  expect(stages()).toEqual([8, 4, 0]);
  goTo(WEDNESDAY, 22);
  goTo(THURSDAY, 22);
  expect([stages(), worship(), client.answer(18119, {}).res]).toEqual([[8, 4, 2], EWorship.none, 0]);
  goTo(FRIDAY, 22);
  const { list, champion_guild_id: champion } = client.answer(18106, {});
  expect(list.filter(({ stage, result }) => stage === 3 && result === 1).map(({ guild_id }) => guild_id)).toEqual([champion]);
  expect([worship(), client.answer(18119, {}).res, client.answer(18119, {}).res, worship()]).toEqual([
    EWorship.waits,
    1,
    0,
    EWorship.done,
  ]);
  goTo(MONDAY, 2);
  expect(worship()).toBe(EWorship.waits);
  goTo(MONDAY, 3);
  expect([worship(), stages()]).toEqual([EWorship.none, [8, 0, 0]]);
});

it("whoever joins after the battle waits for the next war, and isn't told that nobody came", () => {
  goTo(MONDAY, 22);
  const late = new HeadlessClient(server);
  const guild = guildsOf(world).list.find(
    (one) => one.zone === late.player.role.zone_id && !one.isFull && ![...one.members.keys()].some((id) => world.findById(id)),
  )!;
  enter(guild, late.player.id, world);
  expect(phase(late)).toMatchObject({ status: noopen, is_join: 0 });
  goTo(WEDNESDAY, 4);
  expect(phase(late)).toMatchObject({ status: biandui, is_join: 1 });
});
