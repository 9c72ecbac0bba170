import { friendRelationType } from '../../../../src/features/friends/FriendConst';
import type { CodedRefusal } from '../../answers';
import { isHere, levelOf, nameOf, peopleOn, profileOf } from '../../people';
import type { Player } from '../../Player';
import { applicant, befriend, circleOf, MOST_FRIENDS, todayOf } from './circle';

const { friend, black } = friendRelationType;

/** Seconds that people take to answer. */
const ANSWERS = { least: 5, most: 60 };
/** Of so many who are asked one never answers. */
const SHY = 6;
const MOST_APPLICANTS = 10;
/** So many of those who are nearest in level. */
const RECOMMENDED = { shown: 8, of: 40 };

/** Why the player can't ask somebody. */
export function refusalOf(player: Player, id: number): CodedRefusal {
  if (id === player.id) return '不能添加自己';
  if (!profileOf(id, player.world)) return '角色不存在';
  if (circleOf(player).is(id, friend)) return '对方已是您的好友';
  if (todayOf(player).asked.has(id)) return '申请已发送';
  const other = player.world.findById(id);
  return other && circleOf(other).is(player.id, black) ? '对方拒绝添加好友' : whoIsFull(player, id);
}

/** Why there is no room for one more friend. */
export function whoIsFull(player: Player, id: number): CodedRefusal {
  const other = player.world.findById(id);
  if (circleOf(player).friends.length >= MOST_FRIENDS) return '好友已满';
  return other && circleOf(other).friends.length >= MOST_FRIENDS ? '对方好友已满' : undefined;
}

/** Somebody would like to be the player's friend. */
function apply(player: Player, id: number): void {
  const circle = circleOf(player);
  if (circle.applicants.includes(id) || todayOf(player).refused.has(id)) return;
  circle.applicants.unshift(id);
  player.send(11809, applicant(id, player.world), id);
}

/** Players answer when they like; of all others most agree after a while. */
export function ask(player: Player, id: number): void {
  todayOf(player).asked.add(id);
  const other = player.world.findById(id);
  if (other) apply(other, player.id);
  else waitForAnswer(player, id);
}

function waitForAnswer(player: Player, id: number): void {
  const { clock } = player.world;
  const delay = ANSWERS.least + Math.floor(player.chance('friends') * (ANSWERS.most - ANSWERS.least + 1));
  if (player.chance('friends') < 1 / SHY) return;
  clock.at(clock.now() + delay, () => {
    if (!circleOf(player).relations.has(id) && !whoIsFull(player, id)) befriend(player, id);
  });
}

/** One whom the player doesn't know. */
function stranger(player: Player): number | undefined {
  const { relations, applicants } = circleOf(player);
  const { refused } = todayOf(player);
  const people = peopleOn(player.role.zone_id);
  return player.pick(
    'strangers',
    people.filter((id) => !relations.has(id) && !applicants.includes(id) && !refused.has(id)),
  );
}

export function somebodyApplies(player: Player): void {
  const id = circleOf(player).applicants.length < MOST_APPLICANTS ? stranger(player) : undefined;
  if (id !== undefined) apply(player, id);
}

/** Players of about the same level, those who are here first. */
export function recommendedTo(player: Player): number[] {
  const { id: own, role, world } = player;
  const { relations } = circleOf(player);
  const { asked } = todayOf(player);
  const players = world.players.filter((other) => other.role.zone_id === role.zone_id && other.id !== own);
  const levels = new Map([
    ...peopleOn(role.zone_id).map((id) => [id, levelOf(id)] as const),
    ...players.map((other) => [other.id, other.role.lev] as const),
  ]);
  const distance = (id: number) => Math.abs(levels.get(id)! - role.lev);
  const near = [...levels.keys()]
    .filter((id) => !relations.has(id) && !asked.has(id))
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, RECOMMENDED.of);
  const shuffled = near.map((id) => ({ id, isThere: isHere(id, world), order: player.chance('recommended') }));
  shuffled.sort((a, b) => Number(b.isThere) - Number(a.isThere) || a.order - b.order);
  return shuffled.slice(0, RECOMMENDED.shown).map(({ id }) => id);
}

/** Real players count as well. */
export const findByName = ({ role, world }: Player, name: string): number | undefined =>
  world.players.find((player) => player.role.name === name && player.role.zone_id === role.zone_id)?.id ??
  peopleOn(role.zone_id).find((id) => nameOf(id) === name);
