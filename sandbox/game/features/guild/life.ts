import { randomFrom } from '../../../../artwork/kit/random';
import { EJoinType, Positions } from '../../../../src/features/guild/GuildConst';
import { ChatChannel } from '../../../../src/player/chat/MsgEumn';
import { dayOf } from '../../Clock';
import { isHere, levelOf } from '../../people';
import type { Player } from '../../Player';
import { partOfWorld, type World } from '../../World';
import { say } from '../chat/rooms';
import { aid, ask, FETE, HELP_GOODS, numberOf, offer, openRequests } from './deeds';
import { strikeOnce } from './dungeon';
import { type Guild, guildOf, strangersOn } from './guilds';
import { apply, join, joinRefusal, playersIn, tellOfficers } from './members';
import { standingOf } from './standing';

/** What people do by themselves in guilds where players are. All others stay as they are. */

/** Seconds between two deeds, between two aids, and until somebody comes who has read a notice. */
const PAUSE = { deed: 240, aid: 300, calledAid: 20, firstComer: 15, comer: 60 };
const COMERS = 8;
/** Until a guild has decided about an applicant, and until somebody greets a new member. */
const ANSWER = { least: 8, most: 28 };
const GREETING = 6;
const GREETINGS = ['欢迎欢迎！祭祀别忘了点[#1]', '新人来了，大家多关照[#17]', '欢迎入团！缺碎片就喊一声[#19]'];
/** How likely a member has done his part of a day that is under way, and which fete people choose. */
const DONE_TODAY = { fete: 0.6, request: 0.25 };
const FETE_KINDS = [0.7, 0.92];
/** More than so many open requests nobody reads. */
const MOST_REQUESTS = 6;
const CALL = '{open_1,7,前往援助,#177a06}';

interface Life {
  deedAt: number;
  aidAt: number;
  comerAt: number;
  /** So many still come because of a notice. */
  comers: number;
  isCalled: boolean;
  /** When it is looked at next: its one entry in the clock; others that are still there are old. */
  next: number;
}

const lives = partOfWorld((world) => ({ known: new Map<Guild, Life>(), chance: randomFrom(world.startedAt + 1) }));

const chance = (world: World) => lives(world).chance();
const pick = <T>(world: World, list: readonly T[]): T | undefined => list[Math.floor(chance(world) * list.length)];

function lifeOf(guild: Guild, world: World): Life {
  const { known } = lives(world);
  if (!known.has(guild)) known.set(guild, { deedAt: 0, aidAt: 0, comerAt: 0, comers: 0, isCalled: false, next: 0 });
  return known.get(guild)!;
}

/** A member who isn't a player and could do something; anybody, when nobody is here. */
function somebodyIn(guild: Guild, world: World, except = 0): number | undefined {
  const people = [...guild.members.keys()].filter((id) => id !== except && !world.findById(id));
  const present = people.filter((id) => isHere(id, world));
  return pick(world, present.length ? present : people);
}

function chat(world: World, id: number, text: string): void {
  if (!world.clock.isBehind) say(world, id, ChatChannel.Guild, text);
}

// ---- What members do

function offerSomething(guild: Guild, id: number, world: World): void {
  const luck = chance(world);
  const kind = 1 + FETE_KINDS.filter((share) => luck >= share).length;
  offer(guild, id, Math.min(kind, Object.keys(FETE['1']).length), world);
}

/** For a kind that he hasn't asked for today, while a place is free. */
function askForSomething(guild: Guild, id: number, world: World): boolean {
  const { requests } = standingOf(id, world).today;
  const goods = pick(
    world,
    HELP_GOODS.filter((one) => !requests.some(({ baseId }) => baseId === one)),
  );
  if (requests.length >= numberOf('helpPlaces') || goods === undefined) return false;
  ask(guild, id, requests.length + 1, goods, world);
  return true;
}

function doSomething(guild: Guild, world: World): void {
  const id = somebodyIn(guild, world);
  if (id === undefined) return;
  answerSomebody(guild, world);
  strikeOnce(guild, id, world);
  const others = openRequests(guild, world).filter((one) => one.id !== id && !world.findById(one.id));
  if (!standingOf(id, world).today.fete) offerSomething(guild, id, world);
  else if (others.length < MOST_REQUESTS && askForSomething(guild, id, world)) chat(world, id, `求碎片支援，谢谢各位！${CALL}`);
  else {
    const other = pick(world, others);
    if (other) aid(id, other.id, other.request, world);
  }
}

/** Players are helped in turn; whoever has called for it sooner. */
function helpPlayers(guild: Guild, world: World): void {
  const life = lifeOf(guild, world);
  const other = pick(
    world,
    openRequests(guild, world).filter(({ id }) => world.findById(id)),
  );
  const helper = somebodyIn(guild, world);
  if (other && helper !== undefined) aid(helper, other.id, other.request, world);
  else life.isCalled = false;
}

// ---- Who comes

const isLedByPeople = (guild: Guild, world: World) => !world.findById(guild.leader);

/** An applicant is admitted or sent away. */
export function decide(guild: Guild, id: number, accepts: boolean, world: World): void {
  if (accepts) {
    enter(guild, id, world);
    return;
  }
  guild.applicants.delete(id);
  tellOfficers(guild, world);
  world.findById(id)?.send(18099, { msg: `【${guild.name}】婉拒了您的申请` });
}

const answer = (guild: Guild, id: number, world: World) =>
  decide(guild, id, !guild.isClosed && !joinRefusal(id, guild, world), world);

/** Players decide themselves about those who want to join them. */
function answerSomebody(guild: Guild, world: World): void {
  const [applicant] = guild.applicants;
  if (applicant !== undefined && isLedByPeople(guild, world)) answer(guild, applicant, world);
}

/** Soon somebody of the guild decides about the player. */
export function decideAbout(guild: Guild, player: Player): void {
  const { world } = player;
  const delay = ANSWER.least + Math.floor(chance(world) * (ANSWER.most - ANSWER.least));
  world.clock.at(world.now() + delay, () => {
    if (guild.applicants.has(player.id) && isLedByPeople(guild, world)) answer(guild, player.id, world);
  });
}

/** Whoever reads the notice is here. */
function somebodyComes(guild: Guild, world: World): void {
  const fits = (id: number) => levelOf(id) >= guild.joinLevel && !guild.applicants.has(id);
  const strangers = strangersOn(guild.zone, world).filter(fits);
  const present = strangers.filter((one) => isHere(one, world));
  const id = pick(world, present.length ? present : strangers);
  if (id === undefined || joinRefusal(id, guild, world)) return;
  if (guild.joinType === EJoinType.atOnce) enter(guild, id, world);
  else apply(guild, id, world);
}

/** Everybody has read that the guild looks for members. */
export function awaitComers(guild: Guild, world: World): void {
  Object.assign(lifeOf(guild, world), { comers: COMERS, comerAt: world.now() + PAUSE.firstComer });
  schedule(guild, world);
}

export function awaitHelp(guild: Guild, world: World): void {
  Object.assign(lifeOf(guild, world), { isCalled: true, aidAt: world.now() + PAUSE.calledAid });
  schedule(guild, world);
}

/** Somebody joins; he is greeted. Where the first player comes the day is under way already. */
export function enter(guild: Guild, id: number, world: World, post = Positions.Member): void {
  const isAsleep = world.findById(id) && guild.day === undefined;
  if (isAsleep) wake(guild, world);
  join(guild, id, world, post);
  if (isAsleep) schedule(guild, world);
  const greeter = somebodyIn(guild, world, id);
  if (greeter === undefined) return;
  world.clock.at(world.now() + GREETING, () => {
    if (guildOf(greeter, world) === guild) chat(world, greeter, pick(world, GREETINGS)!);
  });
}

function wake(guild: Guild, world: World): void {
  const now = world.now();
  Object.assign(guild, { day: dayOf(now), fete: 0, recruits: 0 });
  Object.assign(lifeOf(guild, world), { deedAt: now + PAUSE.deed, aidAt: now + PAUSE.aid });
  for (const id of guild.members.keys()) {
    if (!standingOf(id, world).today.fete && chance(world) < DONE_TODAY.fete) offerSomething(guild, id, world);
    if (chance(world) < DONE_TODAY.request && openRequests(guild, world).length < MOST_REQUESTS)
      askForSomething(guild, id, world);
  }
}

function schedule(guild: Guild, world: World): void {
  const life = lifeOf(guild, world);
  const next = Math.min(life.deedAt, life.aidAt, life.comers ? life.comerAt : Infinity);
  life.next = next;
  world.clock.at(next, () => {
    if (lives(world).known.get(guild)?.next === next) liveOn(guild, world);
  });
}

/** Does what is due, as long as a player is there. */
function liveOn(guild: Guild, world: World): void {
  const now = world.now();
  const life = lifeOf(guild, world);
  if (!playersIn(guild, world).length) {
    guild.day = undefined;
    lives(world).known.delete(guild);
    return;
  }
  if (now >= life.deedAt) {
    life.deedAt = now + PAUSE.deed;
    doSomething(guild, world);
  }
  if (now >= life.aidAt) {
    helpPlayers(guild, world);
    life.aidAt = now + (life.isCalled ? PAUSE.calledAid : PAUSE.aid);
  }
  if (life.comers && now >= life.comerAt) {
    life.comers--;
    life.comerAt = now + PAUSE.comer;
    somebodyComes(guild, world);
  }
  schedule(guild, world);
}
