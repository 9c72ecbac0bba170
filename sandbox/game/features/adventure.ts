/*
 * Runs a player's stay in the tomb: choosing a team, uncovering slabs, duels, potions, kill chests
 * and the ranking. State lives in the player's Tomb with its current Round and Layer; the replies
 * check a request against it, change it and send the result, where a refusal is a text and
 * undefined means success. Full snapshots go out through tell, while finds pass through take and
 * showFinds into the player's goods. A team must be chosen before slabs can be opened, and after a
 * duel the next one has to wait until tell has run.
 */
import { AdventureConst } from '../../../src/features/adventure/AdventureConst';
import { RankType } from '../../../src/features/rank/RankConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { TOMB_GOODS } from '../../world/items/materials';
import { deepestLayerOf } from '../../world/tomb';
import { EDeed } from '../../world/deeds';
import { answerTo, type Refusal } from '../answers';
import { dayOf, midnight } from '../Clock';
import { merged, type Reward, rewardsOf } from '../goodsRules';
import { type Profile, profileOf } from '../people';
import type { Player } from '../Player';
import type { Ranking, ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import type { World } from '../World';
import { openChest } from './adventure/chest';
import type { Slab } from './adventure/Layer';
import { alone, CHESTS, fullLifeOf, type Round } from './adventure/Round';
import { finish, STEPS_BACK, supply, suppliesOf, tombOf } from './adventure/Tomb';
import { recordOf } from './fights/records';
import { rosterOf } from './heroes/roster';
import { inBrief, type SeenHero } from './trial/lending';

const OPEN_LEVEL = 55;
/**
 * Rounds begin on days whose number divides by this. On an even day endOfRound looks two midnights
 * ahead, on an odd day one, which has to match the test in dayBegins.
 */
const DAYS = 2;
const TEAM = 5;
/** Slabs have broken by then. */
const BREAKS = 1;
const { EVENT_TYPE_17, EVENT_TYPE_23, NEXT_TIER, NOT_FIGHT_HERO_LIST: HEALERS } = AdventureConst;

const NO_TEAM = '请先选择探索皇陵武将';
/** Clients ask for everything that lies open, some of it twice: nobody must read this. */
const EXPLORED = '该区域已探索';

/** Midnight of the day on which the next round begins. */
const endOfRound = (now: number): number => midnight(now, DAYS - (dayOf(now) % DAYS));

// ---- What the client is told

const teamOf = (player: Player, hero: SeenHero): Profile => alone(profileOf(player.id, player.world)!, hero);

function teamList(player: Player) {
  const { chosen, round } = tombOf(player);
  return chosen.map((hero) => {
    // Heroes are looked up afresh, so growth since the choice counts. One who has left the roster
    // is shown from the copy in chosen, with no life.
    const own = rosterOf(player).find(hero.id);
    const hp_max = fullLifeOf(teamOf(player, own ?? hero));
    // Rounding up keeps a living hero above zero: a share of 0.0001 of 5000 life is 0.5 and shows
    // as 1.
    return { ...inBrief(own ?? hero), hp: own ? Math.ceil(hp_max * round.lives.get(hero.id)!) : 0, hp_max };
  });
}

/**
 * statusOf can be taken out of the round because it is an arrow function held in a field; an
 * ordinary method would lose its `this` here.
 */
const chestsOf = ({ statusOf }: Round) => CHESTS.map(({ num }) => ({ num, status: statusOf(num) }));
const buffsOf = ({ buffs }: Round) => [...buffs].map(([buff_id, num]) => ({ buff_id, num }));

/** Without a team there is only the question who shall go. */
function tell(player: Player, sign: number): void {
  const tomb = tombOf(player);
  const { round, chosen } = tomb;
  // 11066 refuses another duel until this is reset, so any snapshot, even one after a potion, ends
  // the wait.
  round.isWatching = false;
  // This comes before the snapshot is built, since setLife may pass the fighter's place to another
  // hero who still has life.
  for (const { id } of chosen) if (!rosterOf(player).find(id)) round.setLife(id, 0);
  player.send(
    11060,
    {
      sign,
      end_time: endOfRound(player.world.now()),
      cur_layer: round.layer.depth,
      grid_list: round.layer.slabs.map((slab) => round.layer.tell(slab)),
      kill_num: round.kills,
      kill_process_list: chestsOf(round),
      ...suppliesOf(tomb),
      buff_list: buffsOf(round),
      hero_list: teamList(player),
      select_hero_id: chosen.length ? round.fighter : 0,
      is_skip: Number(tomb.isSkipping),
      status: 0,
    },
    sign,
  );
  // With loose finds still waiting, the goods in carried are held back and handed over together
  // with them by take.
  if (!round.layer.waiting.length) showFinds(player, []);
}

function showFinds(player: Player, finds: readonly Reward[]): void {
  const { round } = tombOf(player);
  const list = merged([...round.carried, ...finds]);
  // Emptied before anything else happens, so that the next call can't hand over the same goods
  // again.
  round.carried = [];
  if (!list.length) return;
  give(player, list);
  player.send(11081, { list });
}

// ---- Slabs

function take(player: Player, slabs: readonly Slab[]): void {
  const { round } = tombOf(player);
  // Stacks add up per buff: a second 21201 makes the count 2, and Round then sets the attack
  // factor to 1 + 2 * 0.005 = 1.01.
  for (const { find } of slabs) if (find?.buff) round.buffs.set(find.buff, (round.buffs.get(find.buff) ?? 0) + 1);
  // Marking the slabs done drops them from the layer's waiting list, so they are not taken twice.
  finish(player, ...slabs);
  if (slabs.some(({ find }) => find?.buff)) player.send(11087, { buff_list: buffsOf(round) });
  showFinds(
    player,
    slabs.flatMap(({ find }) => find?.goods ?? []),
  );
}

/** What lies there, and what fallen guards carried, goes along. */
function takeLeave(player: Player): void {
  const { waiting } = tombOf(player).round.layer;
  if (waiting.length) take(player, waiting);
  else showFinds(player, []);
}

/** All that lies open is picked up at once, when the slabs have broken. */
function pickUp(player: Player): void {
  const { round } = tombOf(player);
  const { layer } = round;
  // Several requests during one wait share a single timer, which reads the waiting list only when
  // it fires and so includes slabs opened meanwhile.
  if (round.isPicking) return;
  round.isPicking = true;
  player.world.clock.at(player.world.now() + BREAKS, () => {
    round.isPicking = false;
    // If the player has gone to another layer or round meanwhile, the old board's slabs must not
    // be reported against the new one.
    if (tombOf(player).round === round && round.layer === layer) take(player, layer.waiting);
  });
}

function openSlab(player: Player, id: number): Refusal {
  const tomb = tombOf(player);
  const { round, chosen } = tomb;
  const slab = round.layer.find(id);
  if (!chosen.length) return NO_TEAM;
  // This also covers numbers outside the board, for which find returns undefined.
  if (!slab?.isOpen) return '击败附近守卫后可探索该区域';
  const { etype, auto_open } = round.layer.tell(slab);
  // The fallen leader's slab is done, yet tell reports it as the way down. It must therefore be
  // tested before isDone, or nobody could descend.
  if (etype === NEXT_TIER) {
    // goTo replaces the layer, so what still lies on the old one has to be collected first.
    takeLeave(player);
    round.goTo(round.layer.depth + 1);
    // A round starts seven layers above the deepest, so the first steps usually don't raise it:
    // from 25 it starts at 18, and reaching 19 leaves 25.
    tomb.deepest = Math.max(tomb.deepest, round.layer.depth);
    player.did(EDeed.layers);
    tell(player, 2);
  } else if (slab.isDone) return EXPLORED;
  else if (auto_open) pickUp(player);
  else if (etype === EVENT_TYPE_23) take(player, [slab]);
  else return etype === EVENT_TYPE_17 ? openChest(player, slab) : EXPLORED;
  return undefined;
}

// ---- The team

function choose(player: Player, ids: readonly number[]): Refusal {
  const tomb = tombOf(player);
  const { heroes } = rosterOf(player);
  if (player.role.lev < OPEN_LEVEL) return `角色${OPEN_LEVEL}级开启`;
  if (tomb.chosen.length) return '本轮探索武将已选定';
  // Unknown ids drop out here, and the comparison of lengths below then refuses the whole list.
  const team = ids.flatMap((id) => rosterOf(player).find(id) ?? []);
  if (!team.length || team.length !== ids.length) return NO_TEAM;
  if (team.some(({ base_id }) => HEALERS.includes(base_id))) return '不能上阵治疗武将';
  // The same id sent twice is caught here too, as both entries share a base_id.
  if (new Set(team.map(({ base_id }) => base_id)).size < team.length) return '不能同时上阵2个相同武将';
  // Counts the different heroes who could go. A player with only three such heroes must send all
  // three, since the minimum is then min(5, 3).
  const fitting = new Set(heroes.flatMap(({ base_id }) => (HEALERS.includes(base_id) ? [] : base_id)));
  if (team.length > TEAM || team.length < Math.min(TEAM, fitting.size)) return '请选满五名武将';
  // Shallow copies are enough to show a hero who leaves later; duels take theirs from the roster.
  tomb.chosen = team.map((hero) => ({ ...hero }));
  tomb.round.begin(ids);
  return undefined;
}

/** Why this hero can do nothing now. */
function heroRefusal(player: Player, id: number): Refusal {
  // No entry means that the hero was not chosen, while 0 means that he has fallen; the two get
  // different answers.
  const life = tombOf(player).round.lives.get(id);
  if (life === undefined) return '该武将未进入皇陵';
  return life && rosterOf(player).find(id) ? undefined : '死亡武将无法选择';
}

function newRound(player: Player, depth?: number): void {
  // begin throws away the old round together with its layer and carried goods, so they are handed
  // over before it.
  takeLeave(player);
  tombOf(player).begin(depth);
  tell(player, 2);
}

// ---- Its ranking

const others = new Map<number, number>();
function depthOfPerson(id: number, world: World): number {
  let depth = others.get(id);
  // Compared with undefined because 0 is a valid stored answer. A depth is worked out once per id,
  // and later changes of lev or fc don't alter it.
  if (depth === undefined) {
    const { lev, fc } = profileOf(id, world)!;
    others.set(id, (depth = lev < OPEN_LEVEL ? 0 : deepestLayerOf(fc)));
  }
  return depth;
}

/** Slabs that somebody uncovers on a layer, all in all. */
const SLABS = 20;
/**
 * People who aren't players get an invented but steady score: depth 25 and id 47 give 7 * 20 + 7 =
 * 147 slabs. Players rank by their present layer, and only once they have uncovered something.
 */
const byDepth: Ranking = (id, world) => {
  const player = world.findById(id);
  if (!player) {
    const val1 = depthOfPerson(id, world);
    return val1 ? { val1, val2: Math.min(val1, STEPS_BACK) * SLABS + (id % SLABS) } : undefined;
  }
  const { round } = tombOf(player);
  return round.uncovered ? { val1: round.layer.depth, val2: round.uncovered } : undefined;
};

/** The tomb: a board to uncover with five heroes who don't heal. */
export const feature: ServerFeature = {
  replies: {
    11060: (player, { sign }) => tell(player, sign),

    11063(player, { grid_id }) {
      const refusal = openSlab(player, grid_id);
      player.send(11063, { ...answerTo(refusal), grid_id }, grid_id);
      if (refusal && refusal !== EXPLORED) player.send(11088, { msg: refusal });
    },

    11065(player, { list }) {
      player.send(
        11065,
        answerTo(
          choose(
            player,
            list.map(({ id }) => id),
          ),
        ),
      );
    },

    11066(player, { grid_id, hero_id, is_skip }) {
      const { round } = tombOf(player);
      const slab = round.layer.find(grid_id);
      // The order matters: later steps rely on the guard standing on an open slab and on the hero
      // being alive and in the roster.
      const refusal = !round.layer.enemyOn(grid_id)
        ? '该守卫无法挑战'
        : (heroRefusal(player, hero_id) ?? (round.isWatching ? '当前有一场战斗正在进行中' : undefined));
      player.send(11066, { ...answerTo(refusal), grid_id });
      if (refusal) return;
      round.isWatching = true;
      // The duel settles wounds, kills and broken slabs at once. The client gets only the record
      // here and learns the new board from the next snapshot.
      const start = round.duel(slab!, teamOf(player, rosterOf(player).find(hero_id)!), player.world.now());
      player.send(14002, { ...recordOf(start), is_skip });
    },

    11075(player, { hero_id }) {
      const refusal = heroRefusal(player, hero_id);
      if (!refusal) tombOf(player).round.fighter = hero_id;
      player.send(11075, { ...answerTo(refusal), hero_id });
    },

    11077(player, { grid_id }) {
      const guard = tombOf(player).round.layer.enemyOn(grid_id);
      if (!guard) {
        player.send(11088, { msg: '该守卫无法挑战' });
        return;
      }
      const [hero] = guard.team.hero_list;
      const hp_max = fullLifeOf(guard.team);
      // A guard's lives are empty until his first duel, which counts as full life.
      const hp = Math.ceil(hp_max * (guard.lives.get(hero.id) ?? 1));
      player.send(11077, { grid_id, hero_list: [{ ...inBrief(hero), hp, hp_max }] });
    },

    11078(player, { hero_id }) {
      const { potions, round } = tombOf(player);
      // Fallen heroes can't be healed. The test for exactly 1 works because heal caps the share:
      // 0.7 + 0.5 becomes 1.
      const refusal = !potions.life
        ? '金疮药不足'
        : !round.usesLeft.life
          ? '本轮使用次数已用完'
          : (heroRefusal(player, hero_id) ?? (round.lives.get(hero_id) === 1 ? '该武将生命已满' : undefined));
      if (!refusal) {
        potions.life--;
        round.usesLeft.life--;
        round.heal(hero_id);
        tell(player, 2);
      }
      player.send(11078, { ...answerTo(refusal, '使用成功'), hero_id });
    },

    11079(player, { grid_id }) {
      const { potions, round, chosen } = tombOf(player);
      const guard = round.layer.enemyOn(grid_id);
      const refusal = !chosen.length
        ? NO_TEAM
        : !potions.soul
          ? '追魂散不足'
          : !round.usesLeft.soul
            ? '本轮使用次数已用完'
            : guard
              ? undefined
              : '请选择击杀目标';
      if (!refusal) {
        potions.soul--;
        round.usesLeft.soul--;
        // Takes the same path as a won duel, so the kill counts, neighbouring slabs break and the
        // guard's goods are carried.
        round.fell(grid_id, guard!);
        tell(player, 2);
      }
      player.send(11079, { ...answerTo(refusal, '使用成功'), grid_id });
    },

    11084(player, { num }) {
      const { round } = tombOf(player);
      const chest = CHESTS.find((one) => one.num === num);
      // The status is the index: 0 too few kills, 1 no refusal, 2 already claimed. An unknown num
      // counts as 0, so chest is defined further down.
      const refusal = ['击杀数量不足', undefined, '奖励已领取'][chest ? round.statusOf(num) : 0];
      if (!refusal) {
        // Claimed first, so that the list sent below already shows status 2.
        round.claimed.add(num);
        give(player, rewardsOf(chest!.award), ENoticeKind.popup);
        player.send(11085, { kill_process_list: chestsOf(round), kill_num: round.kills });
      }
      player.send(11084, answerTo(refusal));
    },

    11089(player, { is_skip }) {
      tombOf(player).isSkipping = is_skip === 1;
      player.send(11089, answerTo());
    },
  },
  dayBegins(player) {
    if (dayOf(player.world.now()) % DAYS === 0) newRound(player);
  },
  keeps: {
    // These goods are counted in the Tomb itself, and supply reports the new totals with 11086.
    [TOMB_GOODS.life]: (player, num) => supply(player, ({ potions }) => (potions.life += num)),
    [TOMB_GOODS.soul]: (player, num) => supply(player, ({ potions }) => (potions.soul += num)),
    [TOMB_GOODS.tokens]: (player, num) => supply(player, (tomb) => (tomb.tokens += num)),
  },
  rankings: { [RankType.adventure]: byDepth },
  words: {
    /** 0 begins a new round; another number goes to that layer. */
    皇陵(player, depth = 0) {
      if (!depth) {
        newRound(player);
        return '皇陵已重置';
      }
      if (!Number.isInteger(depth) || depth < 1 || depth > 200) return undefined;
      // Unlike the way down in openSlab, this leaves deepest untouched.
      tombOf(player).round.goTo(depth);
      tell(player, 2);
      return `皇陵${depth}层`;
    },
  },
};
