import { RankType } from '../../../src/features/rank/RankConst';
import { EAwardStatus, ERecordStatus, TICKET } from '../../../src/features/arena/ArenaConst';
import type { ArenaEnemyEntry } from '../../../src/features/arena/arenaMessages';
import { arenaData, type ArenaTable, type PlaceRewardRow } from '../../../src/features/arena/arenaTables';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { EDeed } from '../../world/deeds';
import { contentOf } from '../../world/tables';
import { answerTo, type Refusal } from '../answers';
import { dayOf, nextHour, nextWeekday } from '../Clock';
import { type Reward, rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { nameOf } from '../people';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import type { World } from '../World';
import { defenderOf, meet, recordsOf } from './arena/fights';
import { byPoints, isInArena, letPointsFall, pointsOf, setStanding } from './arena/ladder';
import { MAIN_LINE_UP, rosterOf } from './heroes/roster';
import { ranked } from './rankings';

const { rankreward: DAILY, seasonreward: SEASONAL, targetreward: CHESTS } = contentOf(arenaData) as ArenaTable;
const CHEST_COUNTS = Object.keys(CHESTS).map(Number);

const RECRUIT_TOKEN = 1000070;
const FREE_A_DAY = 3;
/** The sample player's challenges in this season: the first chest waits for him. */
const SAMPLE_CHALLENGES = 12;

const PRESTIGE = { victory: 20, defeat: 10 };
/** Every so many victories bring one of these, too. */
const LUCKY = 4;
const EXTRAS: readonly Reward[] = [
  { base_id: PropsConst.BASE_ID_ICON, num: 20_000 },
  { base_id: RECRUIT_TOKEN, num: 1 },
];

/** Every so many beaten rivals one strikes back, within so many seconds. */
const PROUD = 3;
const STRIKES_WITHIN = 600;
/** In the hours after these somebody comes by himself. */
const VISITS = [9, 14, 19];
const HOUR = 3600;

const SUNDAY = 0;
/** When rewards are paid, and on Sundays a season ends. */
const EVENING = 21;
const LATE = { hour: 23, minute: 59 };

/** A player's season, and whom he is offered. */
const arenaOf = partOf(({ isNewcomer }) => ({
  challenges: isNewcomer ? 0 : SAMPLE_CHALLENGES,
  claimed: new Set<number>(),
  rivals: [] as number[],
  victories: 0,
  /** He has been told of the arena. */
  isKnown: false,
}));
const todayOf = partOf(() => ({ challenges: 0 }), dayOf);

const freeLeft = (player: Player): number => Math.max(FREE_A_DAY - todayOf(player).challenges, 0);

const placeOf = (player: Player): number => ranked(player, byPoints).findIndex(({ id }) => id === player.id) + 1;

/** The name of who leads the player's server. */
export function leaderFor(player: Player): string {
  const [{ id }] = ranked(player, byPoints);
  return player.world.findById(id)?.role.name ?? nameOf(id);
}

// ---- Rivals

/** One a little below the player, one just above him, one 5 to 15 % above; never those whom he sees already. */
function chooseRivals(player: Player): void {
  const arena = arenaOf(player);
  const ids = ranked(player, byPoints).map(({ id }) => id);
  const own = ids.indexOf(player.id);
  const roll = (count: number) => Math.floor(player.chance('rivals') * count);
  const far = Math.round((own + 1) * (0.05 + player.chance('rivals') * 0.1));
  const taken = new Set([player.id, ...arena.rivals]);
  const chosen = [own + 1 + roll(4), own - 1 - roll(3), own - Math.max(far, 4)].map((place) => {
    const distance = (id: number) => Math.abs(ids.indexOf(id) - place);
    const nearest = ids.filter((id) => !taken.has(id)).sort((a, b) => distance(a) - distance(b))[0];
    taken.add(nearest);
    return nearest;
  });
  const power = (id: number) => defenderOf(id, player.world).fc;
  arena.rivals = chosen.sort((a, b) => power(a) - power(b));
}

/** Counted from 1, the easiest first. */
function rivalsOf(player: Player): ArenaEnemyEntry[] {
  const arena = arenaOf(player);
  if (!arena.rivals.length) chooseRivals(player);
  return arena.rivals.map((id, i) => {
    const { rid, name, lev, fc, looks } = defenderOf(id, player.world);
    return { order: i + 1, id: rid, is_robot: 0, name, image: 0, lev, point: pointsOf(id, player.world), fc, looks };
  });
}

function statusOf(player: Player, chest: number): EAwardStatus {
  const { challenges, claimed } = arenaOf(player);
  if (claimed.has(chest)) return EAwardStatus.have;
  return challenges >= chest ? EAwardStatus.canGain : EAwardStatus.doing;
}

/** The best place is the lowest, and of deeds the highest value counts. */
function reportStanding(player: Player): void {
  player.did(EAchieveType.arenaPoint, pointsOf(player.id, player.world));
  player.did(EAchieveType.arenaQueue, 1000 - placeOf(player));
}

function tell(player: Player): void {
  if (!isInArena(player)) return;
  const arena = arenaOf(player);
  if (!arena.isKnown) {
    arena.isKnown = true;
    reportStanding(player);
    // Somebody has tried the sample player while he was away.
    if (!player.isNewcomer) attack(player, rivalsOf(player)[0].id.dataNum);
  }
  const { list, areSeen } = recordsOf(player);
  player.send(14201, {
    point: pointsOf(player.id, player.world),
    pos: placeOf(player),
    enemy_list: rivalsOf(player),
    log_list: list,
    total_count: arena.challenges,
    end_time: nextWeekday(player.world.now(), SUNDAY, EVENING),
    target_awards: CHEST_COUNTS.map((num) => ({ num, status: statusOf(player, num) })),
    free_count: freeLeft(player),
    log_read_st: areSeen ? ERecordStatus.see : ERecordStatus.wait,
  });
}

// ---- Fights

function attack(player: Player, attacker: number): void {
  meet(attacker, player.id, player.world, player.chance('arena'));
  recordsOf(player).areSeen = false;
  player.send(14207, {});
}

function visit(player: Player, attacker: number): void {
  attack(player, attacker);
  tell(player);
}

/** Somebody near the player's place would like to have it. */
function somebodyComes(player: Player): void {
  const ids = ranked(player, byPoints).map(({ id }) => id);
  // Real players come when they like.
  const people = ids.filter((id) => id === player.id || !player.world.findById(id));
  const own = people.indexOf(player.id);
  const near = people.slice(Math.max(own - 10, 0), own + 11).filter((id) => id !== player.id);
  visit(player, player.pick('visits', near));
}

function refusalOf(player: Player, order: number, id: number): Refusal {
  if (!isInArena(player)) return '擂台尚未开放';
  if (arenaOf(player).rivals[order - 1] !== id) return '对手已更换，请重新选择';
  if (!rosterOf(player).lineUp(MAIN_LINE_UP).length) return '至少上阵一名武将';
  return freeLeft(player) ? undefined : charge(player, [{ base_id: TICKET, num: 1 }]);
}

function challenge(player: Player, rival: number): void {
  const { world } = player;
  const arena = arenaOf(player);
  const { record, meeting } = meet(player.id, rival, world, player.chance('arena'));
  const isWon = record.result === 1;
  arena.challenges++;
  todayOf(player).challenges++;
  if (isWon) arena.victories++;
  const extras = isWon && arena.victories % LUCKY === 0 ? [player.pick('arena', EXTRAS)] : [];
  const award = [{ base_id: PropsConst.BASE_ID_PRESTIGE, num: isWon ? PRESTIGE.victory : PRESTIGE.defeat }, ...extras];
  give(player, award);
  player.did(EAchieveType.arenaQueue1);
  if (isWon) player.did(EDeed.arenaWins);

  const { s_role_id, s_name, s_lev, s_point, s_point_change, s_looks } = meeting;
  const { t_role_id, t_name, t_lev, t_point, t_point_change, t_looks } = meeting;
  const own = { s_role_id, s_name, s_lev, s_point, s_point_change, s_looks };
  player.send(14206, { award, ...own, t_role_id, t_name, t_lev, t_point, t_point_change, t_looks });
  player.send(14002, record);

  const other = world.findById(rival);
  if (other) {
    recordsOf(other).areSeen = false;
    other.send(14207, {});
    tell(other);
  }
  if (!isWon) return;
  chooseRivals(player);
  reportStanding(player);
  if (!other && arena.victories % PROUD === 0) {
    world.clock.at(world.now() + Math.floor(player.chance('arena') * STRIKES_WITHIN), () => visit(player, rival));
  }
}

// ---- Evenings and seasons

const rewardAt = (bands: Record<string, PlaceRewardRow>, place: number): Reward[] =>
  rewardsOf(Object.values(bands).find(({ low, up }) => place >= low && place <= up)?.award ?? '');

function payEvening({ players, clock }: World): void {
  const endsSeason = new Date(clock.now() * 1000).getDay() === SUNDAY;
  for (const player of players.filter(isInArena)) {
    const place = placeOf(player);
    sendMail(player, '擂台每日奖励', `主公今日在擂台排名第${place}，奖励请查收。`, rewardAt(DAILY, place));
    if (!endsSeason) continue;
    sendMail(player, '擂台赛季奖励', `本赛季已结束，主公排名第${place}，奖励请查收。`, rewardAt(SEASONAL, place));
    arenaOf(player).challenges = 0;
    arenaOf(player).claimed.clear();
    tell(player);
  }
}

/** The ladder on which everybody of a server stands. */
export const feature: ServerFeature = {
  replies: {
    14201: tell,

    14202(player, { order, id: { dataNum: rival } }) {
      const refusal = refusalOf(player, order, rival);
      if (refusal) player.send(14202, answerTo(refusal));
      else challenge(player, rival);
    },

    14203(player) {
      chooseRivals(player);
      player.send(14204, { enemy_list: rivalsOf(player) });
    },

    14205(player, { num }) {
      const status = CHEST_COUNTS.includes(num) ? statusOf(player, num) : EAwardStatus.doing;
      const refusal = status === EAwardStatus.doing ? '挑战次数不足' : status === EAwardStatus.have ? '奖励已领取' : undefined;
      if (!refusal) {
        arenaOf(player).claimed.add(num);
        give(player, rewardsOf(CHESTS[num].award), ENoticeKind.popup);
      }
      player.send(14205, { ...answerTo(refusal), num, status: refusal ? status : EAwardStatus.have });
    },

    14208(player) {
      recordsOf(player).areSeen = true;
    },

    12090(player, { order }) {
      const id = arenaOf(player).rivals[order - 1];
      if (id === undefined) return;
      player.send(12090, { ...defenderOf(id, player.world), image: 0, point: pointsOf(id, player.world) });
    },
  },
  start(world) {
    const { clock } = world;
    clock.repeat(
      (now) => nextHour(now, [EVENING]),
      () => payEvening(world),
    );
    clock.repeat(
      (now) => nextWeekday(now, SUNDAY, LATE.hour, LATE.minute),
      () => {
        letPointsFall(world);
        for (const player of world.players) tell(player);
      },
    );
    clock.repeat(
      (now) => nextHour(now, VISITS),
      () => {
        for (const player of world.players.filter(isInArena)) {
          clock.at(clock.now() + Math.floor(player.chance('visits') * HOUR), () => somebodyComes(player));
        }
      },
    );
  },
  dayBegins: tell,
  /** The arena opens to him. */
  deed(player, kind) {
    if (kind === EAchieveType.level && !arenaOf(player).isKnown) tell(player);
  },
  rankings: { [RankType.arena]: byPoints },
  words: {
    /** Puts the player at a place of the ladder. */
    竞技(player, place) {
      const others = ranked(player, byPoints).filter(({ id }) => id !== player.id);
      if (!isInArena(player) || place < 1 || place > others.length + 1) return undefined;
      const next = others[place - 1];
      setStanding(player, next?.val1 ?? 1000, next?.val2 ?? 0);
      chooseRivals(player);
      tell(player);
      return `擂台第${place}名`;
    },
  },
};
