/*
 * Answers what a player asks about his artifacts: to strengthen, star, melt, reset, place and take
 * them off, to activate pairs and to search. Requests that name one artifact go through
 * withArtifact, which finds the item and hands it to an action; the action returns undefined when
 * it is done and a text when it is refused. Actions check first, then charge, then change, so a
 * failed check costs nothing. Places, growth and pairs live in the modules under artifacts/, and
 * lineUpBonus reads them anew for what they add to the line-up.
 */
import { mapFighting } from '../../../src/common/global/combatPower';
import { AttrNameConst } from '../../../src/common/global/AttrNameConst';
import { copiesFor, heroesBonus, levelRow, meltYield, resetRefund, starRow } from '../../../src/features/artifacts/artifactRules';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import type { RewardVo } from '../../../src/player/items/RewardVo';
import { privilege } from '../../../src/player/payments/WelfareConst';
import { ITEMS } from '../../world/items';
import { GROUP } from '../../world/items/goods';
import { answerTo, type Refusal } from '../answers';
import { gold, merged, type Reward, rewardsOf } from '../goodsRules';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import type { Item } from '../Storages';
import { charge, give } from '../wealth';
import {
  artifactsOf,
  findArtifact,
  growthOf,
  isPlaced,
  loseArtifacts,
  placedArtifacts,
  placesAt,
  placesOf,
  raise,
  TABLES,
} from './artifacts/owned';
import { activate, activePairs, remember, tellPairs } from './artifacts/pairs';
import { promise, search, tellSearches } from './artifacts/search';
import { countPower } from './heroes/roster';

const UNKNOWN = '神器不存在';
const PLACED = '已上阵的神器无法分解或重生';
const MOST_AT_ONCE = 8;
/**
 * starUp stops here, so it looks up star rows for 0 to 4 only.
 */
const HIGHEST_STAR = 5;
const RESET_PRICE = gold(500);
/** Six heroes gain what the bonus says. */
const HEROES = 6;

const COMPASS = 1_000_240;
const SOUL = 1_000_260;
const FRAGMENT = 14_040_030;

/**
 * The tables say quantity where give wants num. Amounts of zero are dropped last, after merging.
 */
const rewardsFrom = (list: readonly RewardVo[]): Reward[] =>
  merged(list.map(({ base_id, quantity }) => ({ base_id, num: quantity }))).filter(({ num }) => num > 0);

function tellPlaces(player: Player): void {
  player.send(31301, { list: [...placesOf(player)].map(([pos, id]) => ({ id, pos })) });
}

/** Nobody needs to be told why a held button has stopped. */
function levelUp(player: Player, artifact: Item): Refusal {
  const { color, lev } = growthOf(artifact);
  // Without a row or a cost for this level there is nothing further to reach, and the request ends
  // like an unpaid one.
  const cost = levelRow(TABLES, color, lev)?.item_cost;
  // The empty text still counts as a refusal: callers must compare with undefined, not test for
  // truth.
  if (!cost || charge(player, rewardsOf(cost))) return '';
  raise(player, artifact, 'lev');
  // Counted after the raise, so that the growth read for it has the new level.
  countPower(player);
  return undefined;
}

/** Nothing was spent on it, and it can be spared. */
const isPlain = (player: Player, artifact: Item): boolean => {
  const { lev, star } = growthOf(artifact);
  return lev === 1 && star === 0 && !isPlaced(player, artifact.id);
};

function starUp(player: Player, artifact: Item): Refusal {
  const { color, star } = growthOf(artifact);
  if (star >= HIGHEST_STAR) return '神器已达最高星级';
  const { loss, item_loss } = starRow(TABLES, color, star)!;
  const needed = copiesFor(loss);
  // Copies are other artifacts of the same base_id that are at level 1, without stars and not
  // placed. With needed = 2 and three such copies, the first two in the storage's order are used
  // up.
  const copies = artifactsOf(player)
    .filter((one) => one !== artifact && one.base_id === artifact.base_id && isPlain(player, one))
    .slice(0, needed);
  if (copies.length < needed) return `${ITEMS[artifact.base_id].name}不足`;
  // Paid only once the copies are known to suffice, and before they are lost, so either refusal
  // leaves them in the storage.
  const refusal = charge(player, rewardsOf(item_loss));
  if (refusal) return refusal;
  loseArtifacts(player, copies);
  raise(player, artifact, 'star');
  countPower(player);
  return undefined;
}

function melt(player: Player, ids: readonly { id: number }[]): Refusal {
  // Unknown ids fall out and repeated ones collapse in the set. For ids 5, 5 its size is 1 against
  // a length of 2, so the whole request is refused and nothing is melted twice.
  const artifacts = new Set(ids.flatMap(({ id }) => findArtifact(player, id) ?? []));
  if (!ids.length || ids.length > MOST_AT_ONCE || artifacts.size < ids.length) return UNKNOWN;
  if (ids.some(({ id }) => isPlaced(player, id))) return PLACED;
  // Worked out before the artifacts go. The color is taken from the item table here and replaces
  // the one that growthOf reads from the item.
  const gained = [...artifacts].flatMap((one) => meltYield(TABLES, { ...growthOf(one), color: ITEMS[one.base_id].color }));
  loseArtifacts(player, [...artifacts]);
  give(player, rewardsFrom(gained), ERewardKind.resolve);
  return undefined;
}

function reset(player: Player, artifact: Item): Refusal {
  // Checked before charging, and needed because loseArtifacts doesn't clear places: a placed
  // artifact would leave its id behind.
  if (isPlaced(player, artifact.id)) return PLACED;
  const refusal = charge(player, RESET_PRICE);
  if (refusal) return refusal;
  // The refund depends on level and stars, so it is read while the artifact is still owned. The
  // artifact itself is given up too.
  const refund = resetRefund(TABLES, growthOf(artifact));
  loseArtifacts(player, [artifact]);
  give(player, rewardsFrom(refund), ENoticeKind.drops);
  return undefined;
}

function place(player: Player, artifact: Item, pos: number): Refusal {
  // Places count from 1. With three open places, 1 to 3 are accepted, while 0 and 4 are refused.
  if (pos < 1 || pos > placesAt(player.role.lev)) return '该位置尚未开启';
  const places = placesOf(player);
  const isTwin = (id: number) => id === artifact.id || findArtifact(player, id)?.base_id === artifact.base_id;
  // The target place is left out of the comparison, so an artifact may replace its twin there. One
  // that stands elsewhere has to be taken off before it can move.
  if ([...places].some(([at, id]) => at !== pos && isTwin(id))) return '同名神器只能上阵一个';
  // Overwrites whoever stood at this place; that artifact stays in the storage.
  places.set(pos, artifact.id);
  countPower(player);
  return undefined;
}

function takeOff(player: Player, { id }: Item): Refusal {
  // The map leads from place to id, so the entry is searched by its value and at[0] is the place
  // to clear.
  const at = [...placesOf(player)].find(([, one]) => one === id);
  if (!at) return '神器尚未上阵';
  placesOf(player).delete(at[0]);
  countPower(player);
  return undefined;
}

/** Does it with the artifact of this id, if there is one. */
const withArtifact = (player: Player, id: number, act: (artifact: Item) => Refusal): Refusal => {
  const artifact = findArtifact(player, id);
  return artifact ? act(artifact) : UNKNOWN;
};

/** Artifacts: they fight beside the heroes and strengthen them, grow, are melted down and searched for. */
export const feature: ServerFeature = {
  replies: {
    31301: tellPlaces,
    31302: tellPairs,

    31303(player, { id }) {
      const refusal = withArtifact(player, id, (artifact) => levelUp(player, artifact));
      // An empty refusal gives res 0 with an empty msg, which is how a held button stops silently.
      player.send(31303, { res: refusal === undefined ? 1 : 0, msg: refusal ?? '', id });
    },

    31304(player, { id }) {
      const refusal = withArtifact(player, id, (artifact) => starUp(player, artifact));
      // Looked up again after the attempt, so the answer carries the new star on success and the
      // old one on refusal. The field lev holds the star here, and 0 if there is no such artifact.
      const artifact = findArtifact(player, id);
      player.send(31304, { ...answerTo(refusal), id, lev: artifact ? growthOf(artifact).star : 0 });
    },

    31305: (player, { list }) => player.send(31305, answerTo(melt(player, list))),
    31306: (player, { id }) => player.send(31306, answerTo(withArtifact(player, id, (artifact) => reset(player, artifact)))),
    31307: (player, { id, pos }) =>
      player.send(31307, answerTo(withArtifact(player, id, (artifact) => place(player, artifact, pos)))),

    31308(player, { id }) {
      const isDone = activate(player, id);
      // Power changes only with a pair that has just become active.
      if (isDone) countPower(player);
      player.send(31308, answerTo(isDone ? undefined : '尚未集齐这一组神器'));
    },

    31309: (player, { id }) => player.send(31309, answerTo(withArtifact(player, id, (artifact) => takeOff(player, artifact)))),
    31401: tellSearches,
    31402: (player, { type, times }) => search(player, type, times),
  },

  lineUpBonus(player) {
    const placed = heroesBonus(TABLES, placedArtifacts(player));
    const pairs = activePairs(player);
    // Object.fromEntries keeps the last value of a repeated key, so this relies on heroesBonus
    // naming each key once. The pairs bring a power of their own, added below before multiplying
    // by HEROES.
    const power = mapFighting(Object.fromEntries(placed.map(({ key, value }) => [key, value])));
    return {
      attrs: [...placed, ...pairs.flatMap(({ attr }) => AttrNameConst.GETATTRLISTBYATTR(attr, true))],
      power: HEROES * (power + pairs.reduce((sum, pair) => sum + pair.power, 0)),
    };
  },

  privilege(player, id) {
    // The search state tells whether this privilege is active, so the client hears it again.
    if (id === privilege.artifactSearch) tellSearches(player);
  },

  gained(player, baseId) {
    // Remembers the kind and not the item, so melting it later doesn't undo a pair's progress.
    if (ITEMS[baseId].group === GROUP.artifact) remember(player, baseId);
  },

  begins(player) {
    if (player.isNewcomer) return;
    // Repeats are intended as separate copies: five of 13020010 and four of 13020020, which starUp
    // can use up as long as they stay plain.
    const spare = [13020010, 13020010, 13020010, 13020010, 13020010, 13020020, 13020020, 13020020, 13020020, 13030010, 13030020];
    give(player, [
      { base_id: 63, num: 300_000 },
      { base_id: 62, num: 3000 },
      { base_id: COMPASS, num: 25 },
      { base_id: SOUL, num: 60 },
      { base_id: FRAGMENT, num: 96 },
      ...spare.map((base_id) => ({ base_id, num: 1 })),
    ]);
  },

  dayBegins: tellSearches,

  words: {
    /** The next search brings it. */
    神器: (player, kind) => (promise(player, kind) ? ITEMS[kind].name : undefined),
  },
};
