import { FriendConst, friendGift, friendRelationType, friendType } from '../../../src/features/friends/FriendConst';
import { EFunOpenLevel } from '../../../src/common/global/GlobalConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { isHere, nextSeen, profileOf } from '../people';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import type { World } from '../World';
import { give } from '../wealth';
import { ask, findByName, recommendedTo, refusalOf, somebodyApplies } from './friends/applications';
import {
  befriend,
  circleOf,
  entryOf,
  ERROR,
  forgetApplicant,
  MOST_FRIENDS,
  part,
  recordOf,
  tellApplicants,
} from './friends/circle';

const { friend, black } = friendRelationType;

const YES = 1;
const NO = 0;

const MINUTE = 60;
/** Friendship points in one gift. */
const POINTS = 5;
/** Seconds after which a friend who is here gives back. */
const GIVES_BACK = { least: 5, most: 115 };
/** Minutes of play after which somebody else would like to be a friend. */
const APPLIES_EVERY = 30;

export const friendsOf = (player: Player): number[] => circleOf(player).friends;

const say = (player: Player, code: number) => player.send(11899, { code });

function tellFriends(player: Player): void {
  const { relations, given, taken } = circleOf(player);
  const list = [...relations].map(([id, relation]) => entryOf(player, id, relation));
  player.send(11801, { list, energy_give_count: given, energy_accept_count: taken });
}

// ---- Gifts

/** A friend's gift has come; he gives one a day. */
function receive(player: Player, giver: number): void {
  const relation = circleOf(player).relations.get(giver);
  if (relation?.type !== friend || relation.gift !== friendGift.none) return;
  relation.gift = friendGift.waiting;
  player.send(11814, { id: profileOf(giver, player.world)!.rid }, giver);
}

/** Players give what they like; everybody else gives back, as soon as he is here. */
function giveTo(player: Player, id: number): void {
  const { world } = player;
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

function eachMinute({ players }: World): void {
  for (const player of players) {
    if (!player.session) continue;
    tellWhoCame(player);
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
      player.send(11804, { res: refusal ? NO : YES, code: refusal ?? 0, id });
      if (!refusal) ask(player, id.dataNum);
    },

    11805(player, { flag, id: { dataNum: id } }) {
      const circle = circleOf(player);
      const other = player.world.findById(id);
      const isFull = circle.friends.length >= MOST_FRIENDS;
      const isOtherFull = other !== undefined && circleOf(other).friends.length >= MOST_FRIENDS;
      if (!circle.applicants.includes(id)) say(player, ERROR.hasNotAsked);
      else if (flag && (isFull || isOtherFull)) say(player, isFull ? ERROR.full : ERROR.otherIsFull);
      else {
        forgetApplicant(player, id);
        if (flag) befriend(player, id);
        else circle.refused.add(id);
      }
      player.send(11805, {});
    },

    11806(player, { id: { dataNum: id } }) {
      if (id === player.id || !profileOf(id, player.world)) {
        say(player, ERROR.nobody);
        return;
      }
      part(player, id, black);
      forgetApplicant(player, id);
      player.send(11806, { flag: YES });
    },

    11807(player, { id: { dataNum: id } }) {
      if (!circleOf(player).relations.has(id)) {
        say(player, ERROR.unrelated);
        return;
      }
      part(player, id);
      player.send(11807, { flag: YES, msg: '' });
    },

    11808(player, { name }) {
      const id = findByName(player, name);
      if (id === undefined) say(player, ERROR.unknownName);
      else player.send(11808, recordOf(id, player.world));
    },

    11810(player, { type }) {
      player.send(11810, { type, attrs: recommendedTo(player).map((id) => recordOf(id, player.world)) });
    },

    11812(player, { ids }) {
      const circle = circleOf(player);
      const given = new Set(
        ids.map(({ id }) => id.dataNum).filter((id) => circle.is(id, friend) && !circle.relations.get(id)!.isGiven),
      );
      for (const id of given) {
        circle.relations.get(id)!.isGiven = true;
        circle.given++;
        player.did(EAchieveType.friendGift);
        giveTo(player, id);
      }
      const told = ids.filter(({ id }) => given.has(id.dataNum));
      const code = given.size ? 0 : ERROR.isGiven;
      player.send(11812, { res: given.size ? YES : NO, code, ids: told, energy_give_count: circle.given });
    },

    11813(player, { ids }) {
      const circle = circleOf(player);
      const left = FriendConst.GET_VIGOR_MAX_NUM - circle.taken;
      const waiting = new Set(
        ids.map(({ id }) => id.dataNum).filter((id) => circle.relations.get(id)?.gift === friendGift.waiting),
      );
      const taken = [...waiting].slice(0, left);
      for (const id of taken) circle.relations.get(id)!.gift = friendGift.taken;
      circle.taken += taken.length;
      if (taken.length) give(player, [{ base_id: PropsConst.BASE_ID_ENERGY, num: taken.length * POINTS }], ENoticeKind.drops);
      player.send(11813, {
        res: taken.length ? YES : NO,
        code: taken.length ? 0 : left ? ERROR.noGift : ERROR.enoughGifts,
        ids: ids.filter(({ id }) => taken.includes(id.dataNum)),
        energy_accept_count: circle.taken,
      });
    },
  },
  start(world) {
    world.clock.repeat(
      (now) => now + MINUTE,
      () => eachMinute(world),
    );
  },
  dayBegins(player) {
    circleOf(player).startDay();
    tellFriends(player);
    tellApplicants(player);
  },
  // After a lost connection the client doesn't ask again.
  welcome(player) {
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
