import { CHANNEL_LEVELS, OPEN_LEVEL } from '../../../../src/features/chat/ChatConst';
import type { Payload, RecvSchemas } from '../../../../src/net/schema';
import { ChatChannel } from '../../../../src/player/chat/MsgEumn';
import { partOf, type Player } from '../../Player';
import { partOfWorld, type World } from '../../World';
import { circleOf } from '../friends/circle';
import { friendRelationType } from '../../../../src/features/friends/FriendConst';
import { guildOf } from '../guild/guilds';
import { holdShown } from './shown';
import { type Speaker, speakerOf } from './speakers';

const { World: WORLD, MixWorld, Province, Guild } = ChatChannel;

export const MOST_LINES = 20;

export type Line = Payload<RecvSchemas[10400]>;
interface Said {
  line: Line;
  time: number;
  /** It leaves the room, and names nothing any more. */
  forget(): void;
}

/** Where the same people hear each other. */
export class Room {
  readonly lines: Said[] = [];
  private count = 0;

  constructor(readonly channel: ChatChannel) {}

  /** Gives the line's number; numbers come back once the lines that had them are gone. */
  add(said: Said): number {
    this.lines.push(said);
    if (this.lines.length > MOST_LINES) this.lines.shift()!.forget();
    return this.count++ % MOST_LINES;
  }
}

const rooms = partOfWorld(() => new Map<string, Room>());

/** Whom a speaker reaches on a channel. */
const reach: Partial<Record<ChatChannel, (speaker: Speaker, world: World) => string | number | undefined>> = {
  [WORLD]: ({ zone_id }) => zone_id,
  [MixWorld]: () => 'all',
  [Province]: ({ province }) => province,
  [Guild]: ({ rid }, world) => guildOf(rid.dataNum, world)?.id,
};

export const CHANNELS = [WORLD, MixWorld, Province, Guild];

/** Nothing where nobody would hear him. */
export function roomOf(speaker: Speaker, channel: ChatChannel, world: World): Room | undefined {
  const place = reach[channel]?.(speaker, world);
  if (!place) return undefined;
  const key = `${channel} ${place}`;
  const known = rooms(world);
  if (!known.has(key)) known.set(key, new Room(channel));
  return known.get(key);
}

/** Who can't open the tab doesn't hear it: the button would count what he can never read. */
export const canHear = ({ role }: Player, channel: ChatChannel): boolean =>
  role.lev >= (CHANNEL_LEVELS[channel as keyof typeof CHANNEL_LEVELS] ?? OPEN_LEVEL);

/** All rooms in which the player listens. */
export const roomsOf = (player: Player): Room[] =>
  CHANNELS.flatMap((channel) =>
    canHear(player, channel) ? (roomOf(speakerOf(player.id, player.world), channel, player.world) ?? []) : [],
  );

export const isBlack = (player: Player, id: number): boolean => circleOf(player).is(id, friendRelationType.black);

/** Where a player listens, and what he has missed elsewhere: before he has asked for what was said, or while his line was cut. */
const earOf = partOf(() => ({ session: undefined as Player['session'], missed: new Map<string, () => void>() }));

/** Tells a player something that his client has to hear each time: `about` keeps it apart from others of its id. */
export function tell<Id extends 10400 | 10402>(player: Player, id: Id, data: Payload<RecvSchemas[Id]>, about: number): void {
  const { session, missed } = earOf(player);
  const send = () => player.send(id, data, about);
  const key = `${id} ${about}`;
  missed.delete(key);
  if (session && session === player.session) send();
  else missed.set(key, send);
}

/** From now on he hears everything. After a cut the rest follows; who comes anew is told all that was said by the history. */
export function listen(player: Player, isAnew = false): void {
  const ear = earOf(player);
  ear.session = player.session;
  if (!isAnew) for (const send of ear.missed.values()) send();
  ear.missed.clear();
}

/** Somebody says something, and everybody who can open that tab hears it. */
export function say(world: World, speakerId: number, channel: ChatChannel, msg: string): void {
  const { province: _, ...speaker } = speakerOf(speakerId, world);
  const room = roomOf(speakerOf(speakerId, world), channel, world);
  if (!room) return;
  const line = { ...speaker, channel, msg };
  const number = room.add({ line, time: world.now(), forget: holdShown(world, msg) });
  const about = channel * MOST_LINES + number;
  for (const player of world.players) {
    if (roomsOf(player).includes(room) && !isBlack(player, speakerId)) tell(player, 10400, line, about);
  }
}
