import type { Payload, RecvSchemas } from '../../../src/net/schema';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { treasureData, type TreasureTable } from '../../../src/features/shops/treasure/treasureTables';
import { contentOf } from '../../world/tables';
import { GROUPS, PRECIOUS, PRIZE_BLOCKS, type Prize } from '../../world/treasure';
import { answerTo, type Refusal } from '../answers';
import { dayOf } from '../Clock';
import { drawByOdds, gold, rewardsOf } from '../goodsRules';
import { nameOf } from '../people';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import type { World } from '../World';

const { 2: CHESTS } = contentOf(treasureData) as TreasureTable;

const KINDS = [1, 2];
const TERMS: Record<number, { ticket: number; prices: Record<number, { tickets: number; draws: number }>; explore: number }> = {
  1: { ticket: 1_000_100, prices: { 1: { tickets: 1, draws: 1 }, 2: { tickets: 12, draws: 15 } }, explore: 10 },
  2: { ticket: 1_000_090, prices: { 1: { tickets: 1, draws: 1 }, 2: { tickets: 10, draws: 10 } }, explore: 30 },
};
const LUCK_A_DRAW = 10;
const FULL_LUCK = 1000;
const REFRESH = { price: gold(30), every: 6 * 3600 };
/** The client's wheel stands again, and somebody else wins something. Seconds. */
const TURN = 6;
const BETWEEN_WINNERS = 240;
const RECORDS = 30;
/** The groups of the slots in their order: what is precious lies apart. */
const SLOT_GROUPS = [0, 2, 3, 4, 1, 5, 6, 7];

const blockFor = (kind: number, level: number) =>
  PRIZE_BLOCKS.find((block) => block.kind === kind && block.levels[0] <= level && level <= block.levels[1])!;

interface Slot {
  prize: Prize;
  isGone: boolean;
}

/** The goods that lie on a player's wheel. */
export class Wheel {
  readonly slots: Slot[] = [];
  /** When other goods cost nothing again. */
  freeAt = 0;

  constructor(
    readonly prizes: readonly Prize[],
    private readonly chance: () => number,
  ) {
    this.fill();
  }

  private goodsFor(group: number): Slot {
    const prizes = this.prizes.filter((prize) => prize.group === group);
    return { prize: drawByOdds(prizes, this.chance()), isGone: false };
  }

  fill(): void {
    this.slots.splice(0, GROUPS, ...SLOT_GROUPS.map((group) => this.goodsFor(group)));
  }

  /** Other goods take the places of those that were won. */
  replaceGone(): void {
    this.slots.forEach(({ prize, isGone }, i) => {
      if (isGone) this.slots[i] = this.goodsFor(prize.group);
    });
  }

  /** Stops at a slot by the odds of its whole group. What is precious can be won once. */
  turn(): Slot {
    this.replaceGone();
    const oddsOf = (group: number) => this.prizes.reduce((sum, prize) => sum + (prize.group === group ? prize.odds : 0), 0);
    let left = this.chance() * SLOT_GROUPS.reduce((sum, group) => sum + oddsOf(group), 0);
    const slot = this.slots.find(({ prize }) => (left -= oddsOf(prize.group)) < 0) ?? this.slots.at(-1)!;
    slot.isGone = PRECIOUS.includes(slot.prize.group);
    return slot;
  }
}

const newWheel = (player: Player, kind: number) =>
  new Wheel(blockFor(kind, player.role.lev).prizes, () => player.chance('treasures'));

const wheels = partOf((player) => new Map(KINDS.map((kind) => [kind, newWheel(player, kind)])), dayOf);

/** By kind, and the chests that were claimed with it. */
const luck = partOf(({ isNewcomer }) => ({
  values: new Map([
    [1, isNewcomer ? 0 : 290],
    [2, 0],
  ]),
  claimed: new Set(isNewcomer ? [] : [1]),
}));

interface Winner {
  type: number;
  name: string;
  base_id: number;
}

const winnersOf = new WeakMap<World, Winner[]>();

function addWinner(world: World, winner: Winner): void {
  const winners = winnersOf.get(world) ?? [];
  winnersOf.set(world, [...winners, winner].slice(-RECORDS));
}

const claimedChests = (player: Player) => [...luck(player).claimed].map((luck_id) => ({ luck_id }));

function tell(player: Player): void {
  const own = [...wheels(player)];
  const now = player.world.now();
  const [left_luck_time, left_advance_time] = own.map(([, { freeAt }]) => (freeAt > now ? freeAt : 0));
  player.send(30601, {
    luck_val: luck(player).values.get(1)!,
    advance_luck_val: luck(player).values.get(2)!,
    luck_list: claimedChests(player),
    treasure_list: own.map(([type, { slots }]) => ({
      type,
      item_list: slots.map(({ prize, isGone }, i) => ({
        base_id: prize.base_id,
        num: prize.num,
        box_index: i + 1,
        is_reward: isGone ? 0 : 1,
      })),
    })),
    record_list: winnersOf.get(player.world) ?? [],
    left_luck_time,
    left_advance_time,
  });
}

/** Another wheel, or other goods on it, after `seconds`. */
function later(player: Player, seconds: number, change: () => void = () => {}): void {
  player.world.clock.at(player.world.now() + seconds, () => {
    change();
    tell(player);
  });
}

/** Turns a wheel once or many times, and says where it stops and what has gone from it. */
function draw(player: Player, type: number, numType: number): Payload<RecvSchemas[30602]> {
  const terms = TERMS[type];
  const price = terms?.prices[numType];
  const refusal = price ? charge(player, [{ base_id: terms.ticket, num: price.tickets }]) : '参数错误';
  const answer = { ...answerTo(refusal), type, item_list: [], record_list: [], luck: 0, stop_base_id: 0 };
  if (refusal) return answer;

  const wheel = wheels(player).get(type)!;
  const won = Array.from({ length: price.draws }, () => {
    const slot = wheel.turn();
    return { prize: slot.prize, box_index: wheel.slots.indexOf(slot) + 1, isPrecious: slot.isGone };
  });
  const points = { base_id: PropsConst.BASE_ID_EXPLORE, num: terms.explore * price.draws };
  give(player, [...won.map(({ prize }) => prize), points], ERewardKind.treasure);
  const value = luck(player).values.get(type)! + LUCK_A_DRAW * price.draws;
  luck(player).values.set(type, value);
  player.did(EAchieveType.treasure, price.draws);

  const precious = won.filter(({ isPrecious }) => isPrecious);
  const record_list = precious.map(({ prize }) => ({ type, name: player.role.name, base_id: prize.base_id }));
  for (const winner of record_list) addWinner(player.world, winner);
  if (precious.length) later(player, TURN, () => wheel.replaceGone());
  const [best] = won.toSorted((a, b) => a.prize.odds - b.prize.odds);
  const item_list = precious.map(({ box_index }) => ({ box_index }));
  return { ...answer, item_list, record_list, luck: value, stop_base_id: best.box_index };
}

function claim(player: Player, id: number): Refusal {
  const chest = CHESTS[id];
  const { values, claimed } = luck(player);
  if (!chest) return '奖励不存在';
  if (claimed.has(id)) return '奖励已经领取';
  const value = values.get(chest.type)!;
  if (value < chest.luck_value) return '尚未达成领取条件';
  claimed.add(id);
  give(player, rewardsOf(chest.award), ENoticeKind.popup);
  const all = Object.values(CHESTS).filter(({ type }) => type === chest.type);
  if (all.some((one) => !claimed.has(one.id))) return undefined;
  // They can be filled anew.
  for (const one of all) claimed.delete(one.id);
  values.set(chest.type, value - FULL_LUCK);
  return undefined;
}

/** Other goods on a wheel. */
function refresh(player: Player, type: number): Refusal {
  const wheel = wheels(player).get(type);
  if (!wheel) return '参数错误';
  const isFree = wheel.freeAt <= player.world.now();
  const refusal = isFree ? undefined : charge(player, REFRESH.price);
  if (refusal) return refusal;
  if (isFree) {
    wheel.freeAt = player.world.now() + REFRESH.every;
    later(player, REFRESH.every);
  }
  wheel.fill();
  return undefined;
}

/** The wheels of treasures: their goods change each day, luck stays. */
export const feature: ServerFeature = {
  replies: {
    30601: tell,
    30602: (player, { type, num_type }) => player.send(30602, draw(player, type, num_type)),

    30603(player, { luck_id }) {
      const refusal = claim(player, luck_id);
      const value = luck(player).values.get(CHESTS[luck_id]?.type) ?? 0;
      player.send(30603, { ...answerTo(refusal), luck_id, luck: value, luck_list: claimedChests(player) });
    },

    30604(player, { type }) {
      const answer = answerTo(refresh(player, type));
      const { slots, freeAt } = wheels(player).get(type) ?? { slots: [], freeAt: 0 };
      const item_list = slots.map(({ prize: { base_id, num } }, i) => ({ base_id, num, box_index: i + 1 }));
      player.send(30604, { ...answer, type, item_list, next_time: freeAt });
    },
  },
  dayBegins: tell,
  /** A new level may bring other odds. */
  deed(player, kind) {
    if (kind !== EAchieveType.level) return;
    const outgrown = [...wheels(player)].filter(([type, { prizes }]) => prizes !== blockFor(type, player.role.lev).prizes);
    for (const [type] of outgrown) wheels(player).set(type, newWheel(player, type));
    if (outgrown.length) tell(player);
  },
  start(world) {
    let turn = 0;
    const somebodyWins = () => {
      const block = PRIZE_BLOCKS[turn % PRIZE_BLOCKS.length];
      const precious = block.prizes.filter(({ group }) => PRECIOUS.includes(group));
      addWinner(world, { type: block.kind, name: nameOf(turn * 7 + 3), base_id: precious[turn % precious.length].base_id });
      turn++;
    };
    for (let i = 0; i < RECORDS / 2; i++) somebodyWins();
    world.clock.repeat((now) => now + BETWEEN_WINNERS, somebodyWins);
  },
};
