import { friendGift, friendRelationType, friendType } from '../../../../src/features/friends/FriendConst';
import type { applicantSchema, friendSchema } from '../../../../src/features/friends/friendMessages';
import type { Payload } from '../../../../src/net/schema';
import { EAchieveType } from '../../../../src/player/goals/EAchieveType';
import { isHere, isMaster, lastSeen, peopleOn, type Profile, profileOf } from '../../people';
import { partOf, type Player } from '../../Player';
import type { World } from '../../World';

const { friend, black } = friendRelationType;

/** Codes of the error texts. */
export const ERROR = {
  nobody: 18,
  full: 1013001,
  otherIsFull: 1013002,
  isFriend: 1013003,
  isAsked: 1013004,
  hasNotAsked: 1013005,
  self: 1013006,
  unrelated: 1013007,
  isGiven: 1013009,
  noGift: 1013010,
  enoughGifts: 1013018,
  refuses: 1013019,
  unknownName: 1013020,
};
export const MOST_FRIENDS = 100;

const SCATTER = 37;

interface Relation {
  type: friendRelationType;
  /** The player has given him something today. */
  isGiven: boolean;
  /** What he has given the player. */
  gift: friendGift;
  /** As the player was last told. */
  isHere: boolean;
}

/** Who is something to a player, and what they have done today. */
class Circle {
  readonly relations = new Map<number, Relation>();
  /** Who waits for the player's answer, the newest first. */
  applicants: number[] = [];
  given = 0;
  taken = 0;
  /** Whom the player has asked and whom he has refused today. */
  readonly asked = new Set<number>();
  readonly refused = new Set<number>();
  minutesPlayed = 0;
  /** Somebody would like to be a newcomer's friend as soon as he can have any. */
  isNoticed: boolean;

  constructor({ isNewcomer, role, world }: Player) {
    this.isNoticed = !isNewcomer;
    if (!isNewcomer) this.meet(peopleOn(role.zone_id), world);
  }

  /** The sample player has friends already: weaker and stronger ones, a third of them here. */
  private meet(neighbours: readonly number[], world: World): void {
    // Those with numbers side by side have like names.
    const people = neighbours.map((_, i) => neighbours[(i * SCATTER) % neighbours.length]);
    const known = (isThere: boolean, isStrong: boolean, count: number) =>
      people.filter((id) => isHere(id, world) === isThere && isMaster(id) === isStrong).slice(0, count);
    const friends = [...known(true, true, 2), ...known(true, false, 4), ...known(false, true, 4), ...known(false, false, 8)];
    friends.forEach((id, i) => this.relate(id, friend, i % 3 ? friendGift.none : friendGift.waiting));
    const [one, other, ...strangers] = people.filter((id) => !this.relations.has(id));
    for (const id of [one, other]) this.relate(id, black);
    this.applicants = strangers.slice(0, 3);
  }

  relate(id: number, type: friendRelationType, gift = friendGift.none): void {
    this.relations.set(id, { type, isGiven: false, gift, isHere: false });
  }

  is(id: number, type: friendRelationType): boolean {
    return this.relations.get(id)?.type === type;
  }

  get friends(): number[] {
    return [...this.relations.keys()].filter((id) => this.is(id, friend));
  }

  startDay(): void {
    this.given = this.taken = 0;
    this.asked.clear();
    this.refused.clear();
    for (const relation of this.relations.values()) {
      relation.isGiven = false;
      if (relation.gift === friendGift.taken) relation.gift = friendGift.none;
    }
  }
}

export const circleOf = partOf((player) => new Circle(player));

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
export function entryOf({ world }: Player, id: number, relation: Relation): Payload<typeof friendSchema> {
  const record = recordOf(id, world);
  relation.isHere = record.online === 1;
  const { type, isGiven, gift } = relation;
  return { ...record, type, intimacy: 0, energy_give_status: isGiven ? 1 : 0, energy_accept_status: gift };
}

/** What somebody is to the player from now on; nothing for a stranger. */
export function relate(player: Player, id: number, type?: friendRelationType): void {
  const circle = circleOf(player);
  const before = circle.relations.get(id);
  if (type === before?.type) return;
  if (type === undefined) circle.relations.delete(id);
  else circle.relate(id, type);
  const change = type === undefined ? friendType.delete : before ? friendType.update : friendType.add;
  player.send(11802, { type: change, attrs: [entryOf(player, id, circle.relations.get(id) ?? before!)] }, id);
  if (type === friend) player.did(EAchieveType.haveFriend, circle.friends.length);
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
