import { FriendConst, friendRelationType, friendType } from '../../../src/features/friends/FriendConst';
import { EFunOpenLevel } from '../../../src/common/global/GlobalConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { type CodedRefusal, codeOf } from '../answers';
import { isHere, nextSeen, profileOf } from '../people';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import type { World } from '../World';
import { give } from '../wealth';
import { ask, findByName, recommendedTo, refusalOf, somebodyApplies, whoIsFull } from './friends/applications';
import { befriend, circleOf, entryOf, forgetApplicant, part, recordOf, tellApplicants, todayOf } from './friends/circle';

const { friend } = friendRelationType;
const { GET_VIGOR_MAX_NUM } = FriendConst;

const MINUTE = 60;
/** Friendship points in one gift. */
const POINTS = 5;
/** Seconds after which a friend who is here gives back. */
const GIVES_BACK = { least: 5, most: 115 };
/** Minutes of play after which somebody else would like to be a friend. */
const APPLIES_EVERY = 30;

export const friendsOf = (player: Player): number[] => circleOf(player).friends;

const refuse = (player: Player, refusal: CodedRefusal) => player.send(11899, { code: codeOf(refusal) });

function tellFriends(player: Player): void {
  const { givenTo, takenFrom } = todayOf(player);
  const list = [...circleOf(player).relations].map(([id, relation]) => entryOf(player, id, relation));
  player.send(11801, { list, energy_give_count: givenTo.size, energy_accept_count: takenFrom.size });
}

// ---- Gifts

/** A friend's gift has come; he gives one a day. */
function receive(player: Player, giver: number): void {
  const relation = circleOf(player).relations.get(giver);
  if (relation?.type !== friend || relation.hasGift || todayOf(player).takenFrom.has(giver)) return;
  relation.hasGift = true;
  player.send(11814, { id: profileOf(giver, player.world)!.rid }, giver);
}

/** Takes a friend's gift, if one waits and the day allows it. */
function take(player: Player, giver: number): boolean {
  const relation = circleOf(player).relations.get(giver);
  const { takenFrom } = todayOf(player);
  if (!relation?.hasGift || takenFrom.size >= GET_VIGOR_MAX_NUM) return false;
  relation.hasGift = false;
  takenFrom.add(giver);
  return true;
}

/** Players give what they like; everybody else gives back, as soon as he is here. */
function giveTo(player: Player, id: number): void {
  const { world } = player;
  todayOf(player).givenTo.add(id);
  player.did(EAchieveType.friendGift);
  const other = world.findById(id);
  if (other) receive(other, player.id);
  else {
    const delay = GIVES_BACK.least + Math.floor(player.chance('gifts') * (GIVES_BACK.most - GIVES_BACK.least));
    world.clock.at(nextSeen(id, world) + delay, () => receive(player, id));
  }
}

// ---- What happens by itself

/** Friends come and go. */
function tellWhoCame(player: Player): void {
  for (const [id, relation] of circleOf(player).relations) {
    if (isHere(id, player.world) === relation.isHere) continue;
    // Not in place of the news that he is a friend.
    player.send(11802, { type: friendType.update, attrs: [entryOf(player, id, relation)] }, -id);
  }
}

function eachMinute({ clock, players }: World): void {
  for (const player of players) {
    if (!player.session) continue;
    if (!clock.isBehind) tellWhoCame(player);
    if (player.role.lev < EFunOpenLevel.friend) continue;
    if (++circleOf(player).minutesPlayed % APPLIES_EVERY === 0) somebodyApplies(player);
  }
}

/** Friends, the blacklist, and what friends give each other. Most of them are people of the server, who act by themselves. */
export const feature: ServerFeature = {
  replies: {
    11801: tellFriends,
    11811: tellApplicants,

    11804(player, { id }) {
      const refusal = refusalOf(player, id.dataNum);
      player.send(11804, { res: refusal ? 0 : 1, code: codeOf(refusal), id });
      if (!refusal) ask(player, id.dataNum);
    },

    11805(player, { flag, id: { dataNum: id } }) {
      const refusal = circleOf(player).applicants.includes(id) ? flag === 1 && whoIsFull(player, id) : '申请不存在';
      if (refusal) refuse(player, refusal);
      else {
        forgetApplicant(player, id);
        if (flag === 1) befriend(player, id);
        else todayOf(player).refused.add(id);
      }
      player.send(11805, {});
    },

    11806(player, { id: { dataNum: id } }) {
      if (id === player.id || !profileOf(id, player.world)) {
        refuse(player, '角色不存在');
        return;
      }
      part(player, id, friendRelationType.black);
      forgetApplicant(player, id);
      player.send(11806, { flag: 1 });
    },

    11807(player, { id: { dataNum: id } }) {
      if (!circleOf(player).relations.has(id)) {
        refuse(player, '对方不在好友列表中');
        return;
      }
      part(player, id);
      player.send(11807, { flag: 1, msg: '' });
    },

    11808(player, { name }) {
      const id = findByName(player, name);
      if (id === undefined) refuse(player, '没有找到该玩家');
      else player.send(11808, recordOf(id, player.world));
    },

    11810: (player, { type }) =>
      player.send(11810, { type, attrs: recommendedTo(player).map((id) => recordOf(id, player.world)) }),

    11812(player, { ids }) {
      const { givenTo } = todayOf(player);
      const given = ids.filter(({ id }) => {
        const isDue = circleOf(player).is(id.dataNum, friend) && !givenTo.has(id.dataNum);
        if (isDue) giveTo(player, id.dataNum);
        return isDue;
      });
      const refusal = given.length ? undefined : '今日已赠送过友情点';
      player.send(11812, { res: refusal ? 0 : 1, code: codeOf(refusal), ids: given, energy_give_count: givenTo.size });
    },

    11813(player, { ids }) {
      const { takenFrom } = todayOf(player);
      const isFull = takenFrom.size >= GET_VIGOR_MAX_NUM;
      const taken = ids.filter(({ id }) => take(player, id.dataNum));
      const refusal = taken.length ? undefined : isFull ? '今日领取次数已达上限' : '没有可领取的友情点';
      if (!refusal) give(player, [{ base_id: PropsConst.BASE_ID_ENERGY, num: taken.length * POINTS }], ENoticeKind.drops);
      player.send(11813, { res: refusal ? 0 : 1, code: codeOf(refusal), ids: taken, energy_accept_count: takenFrom.size });
    },
  },
  start(world) {
    world.clock.repeat(
      (now) => now + MINUTE,
      () => eachMinute(world),
    );
  },
  dayBegins(player) {
    tellFriends(player);
    tellApplicants(player);
  },
  deed(player, kind) {
    const circle = circleOf(player);
    if (kind !== EAchieveType.level || circle.isNoticed || player.role.lev < EFunOpenLevel.friend) return;
    circle.isNoticed = true;
    somebodyApplies(player);
  },
};
