import { friendGift, friendRelationType, friendType } from '../../../../src/features/friends/FriendConst';
import type { applicantSchema, friendSchema } from '../../../../src/features/friends/friendMessages';
import type { Payload } from '../../../../src/net/schema';
import { EAchieveType } from '../../../../src/player/goals/EAchieveType';
import { dayOf } from '../../Clock';
import { isHere, lastSeen, levelOf, peopleOn, type Profile, profileOf } from '../../people';
import { partOf, type Player } from '../../Player';
import type { World } from '../../World';

const { friend, black } = friendRelationType;

export const MOST_FRIENDS = 100;
/** Those with numbers side by side have like names. */
const SCATTER = 37;
/** From this level on somebody's heroes are stronger than the sample player's. */
const STRONG = 80;

interface Relation {
  type: friendRelationType;
  /** His gift waits to be taken. */
  hasGift: boolean;
  /** As the player was last told. */
  isHere: boolean;
}

/** Who is something to a player, or would like to be. */
class Circle {
  readonly relations = new Map<number, Relation>();
  /** Who waits for the player's answer, the newest first. */
  applicants: number[] = [];
  minutesPlayed = 0;
  /** Somebody would like to be a newcomer's friend as soon as he can have any. */
  isNoticed: boolean;

  constructor({ isNewcomer, role, world }: Player) {
    this.isNoticed = !isNewcomer;
    if (!isNewcomer) this.meet(peopleOn(role.zone_id), world);
  }

  /** The sample player has friends already: weaker and stronger ones, a third of them here. */
  private meet(neighbours: readonly number[], world: World): void {
    const people = neighbours.map((_, i) => neighbours[(i * SCATTER) % neighbours.length]);
    const known = (isThere: boolean, isStrong: boolean, count: number) =>
      people.filter((id) => isHere(id, world) === isThere && levelOf(id) >= STRONG === isStrong).slice(0, count);
    const friends = [...known(true, true, 2), ...known(true, false, 4), ...known(false, true, 4), ...known(false, false, 8)];
    friends.forEach((id, i) => this.relations.set(id, { type: friend, hasGift: i % 3 === 0, isHere: false }));
    const strangers = people.filter((id) => !this.relations.has(id));
    for (const id of strangers.splice(0, 2)) this.relations.set(id, { type: black, hasGift: false, isHere: false });
    this.applicants = strangers.slice(0, 3);
  }

  is(id: number, type: friendRelationType): boolean {
    return this.relations.get(id)?.type === type;
  }

  get friends(): number[] {
    return [...this.relations.keys()].filter((id) => this.is(id, friend));
  }
}

export const circleOf = partOf((player) => new Circle(player));

/** Whom the player has asked and refused today, to whom he has given, and from whom he has taken. */
export const todayOf = partOf(
  () => ({ asked: new Set<number>(), refused: new Set<number>(), givenTo: new Set<number>(), takenFrom: new Set<number>() }),
  dayOf,
);

/** What the client's records of players have in common. */
export function recordOf(id: number, world: World) {
  const { rid, platform, zone_id, name, sex, classes, lev, fc, guild_name, looks } = profileOf(id, world) as Profile;
  const online_time = lastSeen(id, world);
  const online = online_time === world.now() ? 1 : 0;
  const unused = { total_fc: fc, face: 0, tx_figure: 0, glamor: 0, signature: '', city: '', offline_push: 0 };
  return { id: rid, platform, zone_id, name, sex, classes, lev, fc, guild: guild_name, looks, online, online_time, ...unused };
}

export const applicant = (id: number, world: World): Payload<typeof applicantSchema> => recordOf(id, world);

/** Somebody as the player's client keeps him. */
export function entryOf(player: Player, id: number, relation: Relation): Payload<typeof friendSchema> {
  const record = recordOf(id, player.world);
  relation.isHere = record.online === 1;
  const { givenTo, takenFrom } = todayOf(player);
  const { none, taken, waiting } = friendGift;
  return {
    ...record,
    type: relation.type,
    intimacy: 0,
    energy_give_status: givenTo.has(id) ? 1 : 0,
    energy_accept_status: relation.hasGift ? waiting : takenFrom.has(id) ? taken : none,
  };
}

/** What somebody is to the player from now on; nothing for a stranger. */
function relate(player: Player, id: number, type?: friendRelationType): void {
  const { relations, friends } = circleOf(player);
  const before = relations.get(id);
  if (type === before?.type) return;
  const relation = { type: type ?? before!.type, hasGift: false, isHere: false };
  if (type === undefined) relations.delete(id);
  else relations.set(id, relation);
  const change = type === undefined ? friendType.delete : before ? friendType.update : friendType.add;
  player.send(11802, { type: change, attrs: [entryOf(player, id, relation)] }, id);
  if (type === friend) player.did(EAchieveType.haveFriend, friends.length + 1);
}

/** Friendship ends for both. */
export function part(player: Player, id: number, type?: friendRelationType): void {
  relate(player, id, type);
  const other = player.world.findById(id);
  if (other && circleOf(other).is(player.id, friend)) relate(other, player.id);
}

export function tellApplicants(player: Player): void {
  player.send(11811, { friend_request: circleOf(player).applicants.map((id) => applicant(id, player.world)) });
}

/** Somebody waits for the player's answer no more. */
export function forgetApplicant(player: Player, id: number): void {
  const circle = circleOf(player);
  if (!circle.applicants.includes(id)) return;
  circle.applicants = circle.applicants.filter((one) => one !== id);
  tellApplicants(player);
}

/** Friendship begins for both. */
export function befriend(player: Player, id: number): void {
  const other = player.world.findById(id);
  relate(player, id, friend);
  forgetApplicant(player, id);
  if (!other) return;
  relate(other, player.id, friend);
  forgetApplicant(other, player.id);
}
