import { ERoundFightType } from '../../../../src/battle/FightConst';
import { randomFrom } from '../../../../artwork/kit/random';
import type { ChatChannel } from '../../../../src/player/chat/MsgEumn';
import { FIGHT_SCENES } from '../../../world/fightScenes';
import { HEROES } from '../../../world/heroes';
import { ITEMS } from '../../../world/items';
import { EQUIPMENT } from '../../../world/items/equipment';
import { GROUP } from '../../../world/items/goods';
import { peopleOn, profileOf } from '../../people';
import type { Player } from '../../Player';
import { partOfWorld, type World } from '../../World';
import { isRunning } from '../activities/calendar';
import { storedFights } from '../fights/stored';
import { seedFrom } from '../fights/records';
import { isBlack, type Room, roomsOf, say } from './rooms';
import { ADVICE, CHAT_BACK, CONGRATULATIONS, FESTIVAL_TALK, FRIENDLY, JOKES, TOPICS } from './sentences';
import { shownHeroes } from './shown';
import { somebodyOn, speakerOf } from './speakers';

/** Seconds from one line to the next in a room, and from a question to its answer. */
const PAUSE = { least: 20, most: 60 };
const ANSWER = { least: 3, most: 10 };
/** Nobody says again what was said among the last so many lines. */
const REMEMBERED = 30;
/** Of ten lines so many ask something, and so many show something. */
const SHARE = { questions: 0.35, shown: 0.2 };
const BEST = 5;
/** So many are asked until one may speak. */
const TRIES = 5;

const QUESTION = /[？?]|吗|呢|怎么|如何|谁|哪|什么|多少|为何|求/;

/** Something worth looking at. */
const TREASURES = Object.entries(ITEMS).filter(([, { group, color }]) => group === GROUP.gift && color >= 4);
const PIECES = EQUIPMENT.filter(({ color }) => color >= 4);

/** What people have said in a room, and when somebody will speak again. */
interface Memory {
  next: number;
  said: string[];
}

const minds = partOfWorld((world) => ({ rooms: new Map<Room, Memory>(), chance: randomFrom(world.startedAt) }));

const memoryOf = (world: World, room: Room): Memory => {
  const { rooms } = minds(world);
  if (!rooms.has(room)) rooms.set(room, { next: 0, said: [] });
  return rooms.get(room)!;
};

const pick = <T>(world: World, list: readonly T[]): T => list[Math.floor(minds(world).chance() * list.length)];
const between = (world: World, { least, most }: typeof PAUSE) => least + Math.floor(minds(world).chance() * (most - least + 1));

/** One that hasn't been heard for a while, if there is any. */
function fresh(world: World, room: Room, list: readonly string[]): string {
  const { said } = memoryOf(world, room);
  const others = list.filter((one) => !said.includes(one));
  const chosen = pick(world, others.length ? others : list);
  said.push(chosen);
  if (said.length > REMEMBERED) said.shift();
  return chosen;
}

const topicOf = (text: string) => TOPICS.find(({ words }) => words.test(text));

// ---- What somebody shows

const shows: readonly ((world: World, speaker: number, channel: ChatChannel) => string)[] = [
  (world) => `刚开出来的，都来看看{item_show,0,${pick(world, TREASURES)[0]}}`,
  (world) => `铁匠铺的手艺真不赖{equip_show,0,${pick(world, PIECES).id}}`,
  (world, speaker) => {
    const { hero_list, platform, zone_id } = profileOf(speaker, world)!;
    const hero = hero_list[0];
    return `{hero_share,${shownHeroes(world).store({ ...hero })},${hero.name},${platform},${zone_id}}`;
  },
  (world, speaker, channel) => {
    const listener = speakerOf(speaker, world);
    const met = somebodyOn(channel, listener, world, minds(world).chance);
    // Sometimes nobody else is there.
    const other = met && met !== speaker ? met : peopleOn(listener.zone_id).find((id) => id !== speaker)!;
    const [attacker, defender] = [speaker, other].map((id) => profileOf(id, world)!);
    const seed = seedFrom(minds(world).chance());
    const scene = pick(world, FIGHT_SCENES);
    const start = { type: ERoundFightType.chanllage, scene, attacker, defender, seed, startTime: world.now() };
    return `{qiecuo_share,${storedFights(world).store(start)},${attacker.name},${defender.name}}`;
  },
];

/** Festivals are everybody's talk. */
const festivalTalk = (listener: Player): string[] =>
  Object.entries(FESTIVAL_TALK).flatMap(([activity, lines]) => (isRunning(listener, Number(activity)) ? lines : []));

// ---- Who speaks

/** Somebody else whom the listener wants to hear. */
function somebody({ channel }: Room, listener: Player, other?: number): number | undefined {
  const { id, world } = listener;
  const tries = Array.from({ length: TRIES }, () => somebodyOn(channel, speakerOf(id, world), world, minds(world).chance));
  return tries.find((one) => one !== undefined && one !== other && !isBlack(listener, one));
}

/** Somebody in the room says something; whoever asks is answered by somebody else. */
function speak(room: Room, listener: Player): void {
  const { world } = listener;
  const { chance } = minds(world);
  const speaker = somebody(room, listener);
  if (speaker === undefined) return;
  const kind = chance();
  if (kind < SHARE.shown) say(world, speaker, room.channel, pick(world, shows)(world, speaker, room.channel));
  else if (kind < SHARE.shown + SHARE.questions) {
    const question = fresh(
      world,
      room,
      TOPICS.flatMap(({ questions }) => questions),
    );
    say(world, speaker, room.channel, question);
    answer(room, listener, question, speaker);
  } else say(world, speaker, room.channel, fresh(world, room, [...ADVICE, ...JOKES, ...festivalTalk(listener)]));
}

/** Somebody who hears the question answers it. */
function answer(room: Room, listener: Player, question: string, asker: number): void {
  const { world } = listener;
  world.clock.at(world.now() + between(world, ANSWER), () => {
    const speaker = somebody(room, listener, asker);
    const answers = topicOf(question)?.answers ?? FRIENDLY;
    if (speaker !== undefined) say(world, speaker, room.channel, fresh(world, room, answers));
  });
}

/** Lets people talk wherever a player listens. */
export function keepTalking(world: World): void {
  if (world.clock.isBehind) return;
  const listeners = new Map(
    world.players.flatMap((player) => (player.session?.isInGame ? roomsOf(player).map((room) => [room, player] as const) : [])),
  );
  for (const [room, listener] of listeners) {
    const memory = memoryOf(world, room);
    if (world.now() < memory.next) continue;
    memory.next = world.now() + between(world, PAUSE);
    speak(room, listener);
  }
}

/** A player has said something in a room. */
export function listenTo(player: Player, room: Room, text: string): void {
  if (QUESTION.test(text)) answer(room, player, text, player.id);
}

/** What a friend says to a player's line, and after how many seconds. */
export function friendsAnswer(world: World, text: string): { after: number; text: string } {
  const answers = QUESTION.test(text) ? (topicOf(text)?.answers ?? FRIENDLY) : CHAT_BACK;
  return { after: between(world, ANSWER), text: pick(world, answers) };
}

/** A hero of five stars has come to a player: everybody who can hears of it. */
export function congratulate(player: Player, heroes: readonly number[]): void {
  const { world } = player;
  const best = HEROES.find(({ id, star }) => star === BEST && heroes.includes(id));
  const room = roomsOf(player)[0];
  if (!best || !room) return;
  const speaker = somebody(room, player);
  const words = pick(world, CONGRATULATIONS)(player.role.name, best.name);
  // Once he has seen the hero himself.
  world.clock.at(world.now() + between(world, ANSWER), () => speaker !== undefined && say(world, speaker, room.channel, words));
}
