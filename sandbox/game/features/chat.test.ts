import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { int64 } from '../../../src/net/int64';
import { ChatChannel } from '../../../src/player/chat/MsgEumn';
import { ERoundFightType } from '../../../src/battle/FightConst';
import { FIGHT_SCENES } from '../../world/fightScenes';
import { HeadlessClient, loginOf } from '../HeadlessClient';
import { isHere, peopleOn, profileOf } from '../people';
import { setRole } from '../wealth';
import { say } from './chat';
import { harmless } from './chat/shown';
import { storedFights } from './fights/stored';
import { befriend } from './friends/circle';
import { guildsOf } from './guild/guilds';
import { rosterOf } from './heroes/roster';

const { World, MixWorld, Province, Guild } = ChatChannel;

const server = await useServer();
const { world } = server;
const { clock } = world;

const enter = () => {
  const client = new HeadlessClient(server);
  client.ask(10413, {});
  client.heard();
  return client;
};
type Client = ReturnType<typeof enter>;
const linesOf = (client: Client) =>
  client
    .heard()
    .flatMap(({ id, data }) => (id === 10400 || id === 10402 ? [data as { channel?: number; rid: int64; msg: string }] : []));
const pass = (seconds: number) => clock.moveTo(clock.now() + seconds);
const speak = (client: Client, channel: number, msg: string) => client.ask(10400, { channel, msg });
const refusal = (client: Client, channel: number) =>
  speak(client, channel, 'a').find(({ id }) => id === 10499)?.data?.code as number | undefined;

it('a question is answered by somebody else within ten seconds, by its words', () => {
  const client = enter();
  speak(client, World, '新手阵容怎么搭？');
  pass(11);
  const answers = linesOf(client).filter(({ rid, channel }) => channel === World && !rid.isEqual(client.player.role.rid));
  expect(answers.some(({ msg }) => /光环|同国|前排/.test(msg))).toBe(true);
});

it('who can open a tab hears it, unless he has blacklisted the speaker', () => {
  const [client, newcomer] = [enter(), enter()];
  setRole(newcomer.player, { lev: 34 });
  const speaker = peopleOn(1)[4];
  for (const channel of [World, MixWorld, Province]) say(world, speaker, channel, '听得到吗');
  const heardBy = (one: Client) => linesOf(one).flatMap(({ msg, channel }) => (msg === '听得到吗' ? channel : []));
  expect(heardBy(client)).toEqual(expect.arrayContaining([World, MixWorld]));
  expect(heardBy(newcomer)).toEqual([World]);
  client.ask(11806, { id: int64.from(speaker), platform: '', zone_id: 1 });
  say(world, speaker, World, '听得到吗');
  expect(heardBy(client)).toEqual([]);
});

it('each channel has its terms', () => {
  const client = enter();
  expect([refusal(client, World), refusal(client, World), refusal(client, Guild)]).toEqual([undefined, 1008001, 1008003]);
  pass(9);
  expect(refusal(client, World)).toBeUndefined();
  setRole(client.player, { lev: 19 });
  expect([refusal(client, World), refusal(client, Province)]).toEqual([1008002, 1008002]);
});

it('people talk while somebody hears them; nobody gets a week of it', () => {
  const client = enter();
  for (let minute = 0; minute < 10; minute++) pass(60);
  const said = linesOf(client).filter(({ channel }) => channel === World);
  expect(said.length).toBeGreaterThan(8);
  pass(7 * 86_400);
  expect(linesOf(client).length).toBeLessThan(30);
});

it('what came during a cut follows, once; whoever comes anew asks for it', () => {
  const client = enter();
  const { account, rid } = client.player.role;
  const entry = { rid, time: 0, ticket: '', currentpf: 'release' };
  client.player.session!.leave();
  for (const msg of ['一', '二']) say(world, peopleOn(1)[4], World, msg);
  client.ask(10000, loginOf(account, 1));
  const back = client.ask(10007, entry);
  expect(back.flatMap(({ id, data }) => (id === 10400 ? (data!.msg as string) : []))).toEqual(['一', '二']);
  const { arr1 } = client.answer(10413, {});
  expect(
    arr1
      .filter(({ channel }) => channel === World)
      .map(({ msg }) => msg)
      .slice(-2),
  ).toEqual(['一', '二']);
});

it('friends answer in private, and what was said stays until it is deleted', () => {
  const client = enter();
  const friend = peopleOn(1).find((id) => isHere(id, world))!;
  const to = { id: int64.from(friend), platform: '', zone_id: 1 };
  const stranger = { ...to, id: int64.from(peopleOn(1)[200]) };
  befriend(client.player, friend);
  expect(client.ask(10402, { ...stranger, msg: 'a' }).map(({ id }) => id)).toContain(10499);
  client.ask(10402, { ...to, msg: '在吗' });
  pass(11);
  const talk = () => client.answer(10413, {}).arr2.map(({ rid }) => rid.dataNum);
  expect(talk()).toEqual([client.player.id, friend]);
  client.ask(10414, { rid: to.id, channel: ChatChannel.Private });
  expect(talk()).toEqual([]);
});

it('players write no tokens but those of their clients', () => {
  const hero = '{hero_share,1,云,p,1}';
  expect(harmless(`{handle_1,1,领元宝,#ff0000,9}${hero}{`)).toBe(`｛handle_1,1,领元宝,#ff0000,9｝${hero}｛`);
});

it('a hero is seen as he was shown; a fight stays as long as a line names it', () => {
  const client = enter();
  const hero = rosterOf(client.player).heroes[0];
  const { lev } = hero;
  const { id, sign } = client.answer(10411, { hero_id: hero.id, sign: World });
  hero.lev++;
  expect([sign, client.answer(12091, { platform: '', zone_id: 1, query_id: id }).hero_list[0].lev]).toEqual([World, lev]);

  const fights = storedFights(world);
  const [attacker, defender] = peopleOn(1).map((one) => profileOf(one, world)!);
  const start = { type: ERoundFightType.chanllage, scene: FIGHT_SCENES[0], attacker, defender, seed: 1, startTime: 0 };
  const fight = fights.store(start);
  say(world, peopleOn(1)[4], World, `{qiecuo_share,${fight},一,二}`);
  for (let i = 0; i < 200; i++) fights.store(start);
  expect(fights.find(fight)).toBeDefined();
  for (let i = 0; i < 20; i++) say(world, peopleOn(1)[4], World, `${i}`);
  expect(fights.find(fight)).toBeUndefined();
});

it('whoever is the only one to speak in his guild finds somebody to spar with all the same', () => {
  const client = enter();
  const guilds = guildsOf(world);
  const last = peopleOn(client.player.role.zone_id).at(-1)!;
  const home = guilds.homeOf(last);
  if (home) guilds.leave(home, last);
  const guild = guilds.found(client.player.role.zone_id, '二人转');
  for (const id of [last, client.player.id]) guilds.join(guild, id);
  const lines: string[] = [];
  const hasSparred = () => lines.some((msg) => msg.includes('qiecuo_share'));
  for (let i = 0; i < 2000 && !hasSparred(); i++) {
    pass(60);
    lines.push(...linesOf(client).flatMap(({ channel, msg }) => (channel === Guild ? msg : [])));
  }
  expect(hasSparred()).toBe(true);
});
