import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { int64 } from '../../../src/net/int64';
import type { Received } from '../../../src/net/received';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { levelOf } from '../people';
import { give } from '../wealth';
import { attemptsOf, DUNGEON, hurtOf, poolOf } from './guild/dungeon';
import { type Guild, guildOf, guildsOf } from './guild/guilds';
import { enter } from './guild/life';

const server = await useServer();
const { world } = server;
const pass = (seconds: number) => world.clock.moveTo(world.now() + seconds);
const HOUR = 3600;

/** In one of the server's old guilds, with enough gold for a day. */
function newMember(index = 0): { client: HeadlessClient; guild: Guild } {
  const client = new HeadlessClient(server);
  const guild = guildsOf(world)
    .on(client.player.role.zone_id)
    .filter(({ isOld, isFull }) => isOld && !isFull)[index];
  enter(guild, client.player.id, world);
  give(client.player, [{ base_id: 2, num: 10_000 }]);
  return { client, guild };
}

const sum = (numbers: Iterable<number>) => [...numbers].reduce((all, one) => all + one, 0);

it('a day of fights in the dungeon: life never rises, and the ranking adds up to what the boss has lost', () => {
  const { client, guild } = newMember();
  const { player } = client;
  const first = guild.chapter;
  const told: Received<18051>[] = [];
  client.answer(18051, { id: first });
  for (let hour = 0; hour < 24; hour++) {
    const id = guild.chapter;
    client.ask(18051, { id });
    const { hp: before } = poolOf(guild, id, world);
    if (hour % 4 === 0) {
      if (attemptsOf(player).fights > 1) client.ask(18057, { type: 0 });
      const heard = client.ask(18053, { id });
      const { res, hurt } = heard.findLast((one) => one.id === 18053)!.data as Received<18053>;
      // The boss has lost what the fight shows, to the last point.
      if (res) expect(before - poolOf(guild, id, world).hp).toBe(hurt.dataNum);
    } else if (hour % 4 === 1) client.ask(18054, { id });
    pass(HOUR);
    for (const { id: message, data } of client.heard()) if (message === 18051) told.push(data as Received<18051>);
  }
  expect(guild.chapter).toBeGreaterThan(first);
  expect(lettersOf(player).filter(({ subject }) => subject === '军团副本结算奖励')).toHaveLength(guild.chapter - first);
  for (let chapter = first; chapter <= guild.chapter; chapter++) {
    const { hp, max, hurts } = poolOf(guild, chapter, world);
    expect(sum(hurts.values())).toBe(max - hp);
    const lives = told.filter(({ id }) => id === chapter).map((one) => one.hp.dataNum);
    expect(lives).toEqual([...lives].sort((a, b) => b - a));
  }
});

it('also the weakest member wounds every boss', () => {
  const members = guildsOf(world).list.flatMap((guild) => [...guild.members.keys()]);
  const weakest = members.reduce((one, other) => (levelOf(other) < levelOf(one) ? other : one));
  expect(Object.keys(DUNGEON['1']).filter((chapter) => !hurtOf(weakest, Number(chapter), world))).toEqual([]);
});

it('who may not strike is told why, and pays nothing', () => {
  const { client, guild } = newMember(1);
  const { player } = client;
  const gold = player.role.gold;
  const reasonOf = (id: number) => {
    const heard = client.ask(18053, { id });
    expect(heard.findLast((one) => one.id === 18053)!.data).toMatchObject({ res: 0 });
    return (heard.findLast((one) => one.id === 18099)!.data as Received<18099>).msg;
  };
  expect(reasonOf(guild.chapter - 1)).toBe('该章首领已被击败');
  client.ask(18053, { id: guild.chapter });
  client.ask(18053, { id: guild.chapter });
  expect(reasonOf(guild.chapter)).toBe('挑战次数不足');
  expect(client.answer(18056, {})).toMatchObject({ res: 0 });
  expect(player.role.gold).toBe(gold);
  for (let level = 1; level <= 10; level++) expect(client.answer(18055, {})).toMatchObject({ res: 1 });
  expect(client.answer(18055, {})).toMatchObject({ res: 0 });
  pass(2 * HOUR + 1);
  expect(client.answer(18052, {})).toMatchObject({ gw_count: 0 });
});

it('a day with the daily boss: points are earned, change hands, and are paid for in the evening', () => {
  const { client } = newMember(2);
  const { player } = client;
  const say = (time: number) => world.features.words.get('时刻')!(player, 5, time);
  const players = () => client.answer(31203, {});
  const scores = () => players().rank_list.map(({ boss_score, snatch_score }) => boss_score.dataNum + snatch_score.dataNum);
  say(759);
  expect([scores(), client.answer(31204, {}).res]).toEqual([[], 0]);
  say(1000);
  const { damage, get_boss_score } = client.answer(31204, {});
  expect(get_boss_score.dataNum).toBe(Math.floor(damage.dataNum / 100));
  expect(client.answer(31204, {})).toMatchObject({ res: 0, msg: '冷却中，请稍后再试' });
  say(1359);
  const guilds = () => sum(client.answer(31202, {}).rank_list.map(({ score }) => score.dataNum));
  pass(60);
  const earned = guilds();
  const { snatch_list } = client.answer(31205, {});
  expect(snatch_list).toHaveLength(10);
  expect(snatch_list.every(({ guild_name, hero_list }) => guild_name !== player.role.guild_name && hero_list.length)).toBe(true);
  const weakest = snatch_list.reduce((one, other) => (one.fc < other.fc ? one : other));
  const share = Math.floor((weakest.boss_score.dataNum + weakest.snatch_score.dataNum) / 4);
  const { client: onlooker } = newMember(3);
  onlooker.ask(31210, {});
  expect(client.answer(31206, { id: weakest.id })).toMatchObject({ res: 1, get_snatch_score: int64.from(share) });
  const { data: news } = onlooker.heard().find(({ id }) => id === 31209)!;
  expect(news).toMatchObject({ name: player.role.name, score: int64.from(share) });
  const told = [JSON.stringify(news)];
  for (let i = 0; i < 600; i++) {
    pass(10);
    for (const { id, data } of onlooker.ask(31210, {})) if (id === 31209) told.push(JSON.stringify(data));
  }
  expect(new Set(told).size, 'nobody hears of a plunder twice').toBe(told.length);
  expect(client.answer(31206, { id: int64.from(player.id) })).toMatchObject({ res: 0 });
  say(1959);
  // Plunders have moved points, and made none.
  expect(guilds()).toBe(earned);
  expect(Math.min(...scores())).toBeGreaterThanOrEqual(0);
  const log = client.answer(31213, {}).log_list.flatMap(({ day_log_list }) => day_log_list);
  expect(log.at(-1)).toMatchObject({ log_type: 1, score: int64.from(share) });
  expect(log.length).toBeGreaterThan(1);
  pass(60);
  const letters = lettersOf(player).map(({ subject }) => subject);
  expect(letters).toEqual(expect.arrayContaining(['军团BOSS个人排名奖励', '军团BOSS军团排名奖励']));
});

it('whoever is in no guild fights no daily boss', () => {
  const client = new HeadlessClient(server);
  expect(guildOf(client.player.id, world)).toBeUndefined();
  expect(client.answer(31204, {})).toMatchObject({ res: 0, msg: '尚未加入军团' });
});
