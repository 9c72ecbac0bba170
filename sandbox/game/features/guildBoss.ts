import { ERoundFightType } from '../../../src/battle/FightConst';
import { embattleType } from '../../../src/battle/formation/EmbattleConst';
import { int64 } from '../../../src/net/int64';
import { BOSS_DAY, bossTable, figureOfUnit, unitOfDay } from '../../world/guildFoes';
import { sceneFor } from '../../world/fightScenes';
import { answerTo, type Refusal } from '../answers';
import { dayOf, nextHour } from '../Clock';
import { rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { profileOf } from '../people';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { partOfWorld, type World } from '../World';
import { speakerOf } from './chat/speakers';
import { recordOf, seedFrom } from './fights/records';
import { strike } from './guild/boss';
import { type Guild, guildOf } from './guild/guilds';
import { calledIn, type Day, LEVEL, phasesOn, type Plunder, today, totalOf } from './guildBoss/Day';
import { rosterOf } from './heroes/roster';

/** Nobody takes it in one fight, and everybody sees it sink. */
const LIFE = 1_000_000_000;
/** Places that are told. */
const SHOWN = 50;
/** Targets above the player, and as many below. */
const AROUND = 5;
const REMEMBERED = 7;
/** So long after his last question a player still reads what crosses his screen. */
const READS = 600;
const EVENING = 20;

const BOSSES = bossTable();
const { boss_times, snatch_times, boss_cd, snatch_cd, open_day } = BOSS_DAY;

/** What somebody has done today, and when he can go on. */
const triesOf = partOf(() => ({ fights: 0, fightAt: 0, plunders: 0, plunderAt: 0 }), dayOf);
/** All plunders that the player was part of. */
const logOf = partOf(() => [] as Plunder[]);
const readerOf = partOf(() => ({ until: 0 }));
/** Servers on which somebody's next deed stands in the clock. */
const awaited = partOfWorld(() => new Set<number>());

const readers = (zone: number, world: World) =>
  world.players.filter((player) => player.role.zone_id === zone && readerOf(player).until >= world.now());

const plunderOf = ({ isWon, by, from, score }: Plunder, world: World) => ({
  result: isWon ? 1 : 0,
  name: calledIn(world, by),
  name2: calledIn(world, from),
  score: int64.from(score),
});

function dayFor({ role: { zone_id: zone }, world }: Pick<Player, 'role' | 'world'>): Day {
  return today(zone, world, (plunder) => {
    for (const id of [plunder.by, plunder.from]) {
      const player = world.findById(id);
      if (player) logOf(player).unshift(plunder);
    }
    for (const reader of readers(zone, world)) reader.send(31209, plunderOf(plunder, world));
  });
}

// ---- What players are told

function tellInfo(player: Player): void {
  const { world } = player;
  const { challenge, plunder } = phasesOn(world.now());
  const tries = triesOf(player);
  player.send(31201, {
    figure_id: figureOfUnit(unitOfDay(dayOf(world.now()))),
    challenge_stime: challenge[0],
    challenge_etime: challenge[1],
    snatch_stime: plunder[0],
    snatch_etime: plunder[1],
    boss_times: tries.fights,
    snatch_times: tries.plunders,
    next_boss_time: tries.fightAt,
    next_snatch_time: tries.plunderAt,
  });
}

/** Guilds by what their members have together. */
function guildRanking(day: Day, world: World): { guild: Guild; score: number }[] {
  const scores = new Map<Guild, number>();
  for (const { id, score } of day.ranking) {
    const guild = guildOf(id, world)!;
    scores.set(guild, (scores.get(guild) ?? 0) + score);
  }
  return [...scores].map(([guild, score]) => ({ guild, score })).sort((a, b) => b.score - a.score);
}

const placeIn = <One>(list: readonly One[], is: (one: One) => boolean): number => list.findIndex(is) + 1;

function tellGuilds(player: Player): void {
  const { world, id } = player;
  const own = guildOf(id, world);
  const list = guildRanking(dayFor(player), world);
  const place = placeIn(list, ({ guild }) => guild === own);
  player.send(31202, {
    rank_list: list.map(({ guild, score }, i) => ({
      name: guild.name,
      num: guild.members.size,
      nth: i + 1,
      score: int64.from(score),
    })),
    self_guild_nth: place,
    self_guild_score: int64.from(list[place - 1]?.score ?? 0),
    num: own?.members.size ?? 0,
    name: own?.name ?? '',
  });
}

const ownStanding = (player: Player, day: Day) => {
  const { boss, snatch } = day.pointsOf(player.id);
  return {
    self_nth: placeIn(day.ranking, ({ id }) => id === player.id),
    self_boss_score: int64.from(boss),
    self_snatch_score: int64.from(snatch),
  };
};

function tellPlayers(player: Player): void {
  const day = dayFor(player);
  const rank_list = day.ranking.slice(0, SHOWN).map(({ id }, i) => {
    const { name, vip_lev } = speakerOf(id, player.world);
    const { boss, snatch } = day.pointsOf(id);
    return { name, nth: i + 1, vip_lev, boss_score: int64.from(boss), snatch_score: int64.from(snatch) };
  });
  player.send(31203, { rank_list, ...ownStanding(player, day) });
}

function tellTargets(player: Player): void {
  const { world } = player;
  const day = dayFor(player);
  const own = guildOf(player.id, world);
  const ranking = day.ranking.map(({ id }, i) => ({ id, nth: i + 1 }));
  const place = placeIn(ranking, ({ id }) => id === player.id) || ranking.length + 1;
  const others = ranking.filter(({ id }) => guildOf(id, world) !== own);
  const above = others.filter(({ nth }) => nth < place);
  const below = others.filter(({ nth }) => nth > place);
  const chosen = [
    ...above.slice(-AROUND - Math.max(AROUND - below.length, 0)),
    ...below.slice(0, AROUND + Math.max(AROUND - above.length, 0)),
  ];
  player.send(31205, {
    snatch_list: chosen.map(({ id, nth }) => {
      const { rid, name, fc, guild_name, pos_list, hero_list } = profileOf(id, world)!;
      const { boss, snatch } = day.pointsOf(id);
      const score = { boss_score: int64.from(boss), snatch_score: int64.from(snatch) };
      return { id: rid, vip_lev: speakerOf(id, world).vip_lev, name, ...score, nth, fc, guild_name, pos_list, hero_list };
    }),
    ...ownStanding(player, day),
  });
}

function tellLog(player: Player): void {
  const { world } = player;
  const today = dayFor(player).number;
  const days = new Map<number, Plunder[]>();
  for (const plunder of logOf(player)) {
    const day = dayOf(plunder.time);
    if (day > today - REMEMBERED) days.set(day, [...(days.get(day) ?? []), plunder]);
  }
  player.send(31213, {
    log_list: [...days.values()].map((log) => {
      const date = new Date(log[0].time * 1000);
      return {
        month: date.getMonth() + 1,
        day: date.getDate(),
        day_log_list: log.map(({ by, from, isWon, score, time }) => {
          const isOwn = by === player.id;
          const { name, vip_lev: vip } = speakerOf(isOwn ? from : by, world);
          return { log_type: (isOwn ? 1 : 3) + (isWon ? 0 : 1), name, vip, score: int64.from(score), time };
        }),
      };
    }),
  });
}

/** While somebody reads, he hears at once what people do. */
function awaitNext(player: Player): void {
  const { world } = player;
  const { zone_id: zone } = player.role;
  const zones = awaited(world);
  const { next } = dayFor(player);
  if (next === undefined || zones.has(zone)) return;
  zones.add(zone);
  world.clock.at(next, () => {
    zones.delete(zone);
    const listening = readers(zone, world);
    const [reader] = listening;
    if (!reader) return;
    const day = dayFor(reader);
    const blow = day.blows.at(-1);
    if (blow && next < phasesOn(next).plunder[0]) {
      for (const one of listening) one.send(31212, { name: calledIn(world, blow.id), damage: int64.from(blow.damage) });
    }
    awaitNext(reader);
  });
}

function read(player: Player): Day {
  // What happened while nobody read stands in the list that he gets.
  const day = dayFor(player);
  readerOf(player).until = player.world.now() + READS;
  awaitNext(player);
  return day;
}

// ---- Fights

function refusalOf(player: Player, [from, to]: readonly [number, number], closed: string, used: boolean, next: number): Refusal {
  const now = player.world.now();
  if (!guildOf(player.id, player.world)) return '尚未加入军团';
  if (player.world.dayOn(player.role.zone_id) < open_day) return '开服第二天开启';
  if (now < from || now >= to) return closed;
  if (used) return '今日次数已用完';
  return now < next ? '冷却中，请稍后再试' : undefined;
}

const NOBODY = '至少上阵一名武将';
const hasTeam = (player: Player, type: embattleType) => rosterOf(player).lineUp(type).length > 0;

function challenge(player: Player): Refusal {
  const { world, id } = player;
  const tries = triesOf(player);
  const phase = phasesOn(world.now()).challenge;
  const refusal = refusalOf(player, phase, '不在挑战阶段', tries.fights >= boss_times, tries.fightAt);
  if (refusal) return refusal;
  if (!hasTeam(player, embattleType.guildBossJg)) return NOBODY;
  const day = dayFor(player);
  const boss = { unitId: day.unitId, lev: LEVEL, life: LIFE, left: LIFE };
  const team = profileOf(id, world, embattleType.guildBossJg)!;
  const seed = seedFrom(player.chance('guild boss'));
  const { start, hurt } = strike(boss, team, ERoundFightType.guildBoss, seed, world.now());
  Object.assign(tries, { fights: tries.fights + 1, fightAt: world.now() + boss_cd });
  const score = day.earn(id, hurt);
  for (const reader of readers(player.role.zone_id, world)) {
    reader.send(31212, { name: player.role.name, damage: int64.from(hurt) });
  }
  tellInfo(player);
  player.send(31204, { ...answerTo(), damage: int64.from(hurt), get_boss_score: int64.from(score) });
  player.send(14002, recordOf(start));
  return undefined;
}

function plunder(player: Player, target: number): Refusal {
  const { world, id } = player;
  const tries = triesOf(player);
  const phase = phasesOn(world.now()).plunder;
  const refusal = refusalOf(player, phase, '不在抢夺阶段', tries.plunders >= snatch_times, tries.plunderAt);
  if (refusal) return refusal;
  const day = dayFor(player);
  const guild = guildOf(target, world);
  if (!guild || !totalOf(day.pointsOf(target))) return '对方没有可抢夺的积分';
  if (guild === guildOf(id, world)) return '不能抢夺同军团的成员';
  if (!hasTeam(player, embattleType.guildBossQd)) return NOBODY;
  const start = {
    type: ERoundFightType.guildBossSnatch,
    scene: sceneFor(target),
    attacker: profileOf(id, world, embattleType.guildBossQd)!,
    defender: profileOf(target, world)!,
    seed: seedFrom(player.chance('guild boss')),
    startTime: world.now(),
  };
  const record = recordOf(start);
  Object.assign(tries, { plunders: tries.plunders + 1, plunderAt: world.now() + snatch_cd });
  const score = day.plunder(id, target, record.result === 1, world.now());
  tellInfo(player);
  player.send(31206, { ...answerTo(), get_snatch_score: int64.from(score) });
  player.send(14002, record);
  return undefined;
}

// ---- The evening

interface Band {
  lower: number;
  upper: number;
}
const isIn =
  (place: number) =>
  ({ lower, upper }: Band) =>
    place >= lower && place <= upper;

function pay(player: Player): void {
  const { world, id, role } = player;
  const guild = guildOf(id, world);
  if (!guild) return;
  const day = dayFor(player);
  const own = placeIn(day.ranking, (one) => one.id === id);
  const ownRow = Object.values(BOSSES['3']).find(isIn(own));
  const place = placeIn(guildRanking(day, world), (one) => one.guild === guild);
  const level = world.levelOf(role.zone_id);
  const isMeant = ({ unit_id, world_lev_lower, world_lev_upper }: (typeof BOSSES)['2'][string]) =>
    unit_id === day.unitId && level >= world_lev_lower && level <= world_lev_upper;
  const sharedRow = Object.values(BOSSES['2']).filter(isMeant).find(isIn(place));
  if (ownRow) {
    const text = `主公今日在军团BOSS中个人排名第${own}，奖励请查收。`;
    sendMail(player, '军团BOSS个人排名奖励', text, rewardsOf(ownRow.award));
  }
  if (sharedRow) {
    sendMail(player, '军团BOSS军团排名奖励', `主公的军团今日排名第${place}，奖励请查收。`, rewardsOf(sharedRow.award));
  }
}

/** The boss that comes every day, for the guilds of a server together. */
export const feature: ServerFeature = {
  replies: {
    31201: tellInfo,
    31202: tellGuilds,
    31203: tellPlayers,
    31204(player) {
      const refusal = challenge(player);
      if (refusal) player.send(31204, { ...answerTo(refusal), damage: new int64(), get_boss_score: new int64() });
    },
    31205: tellTargets,
    31206(player, { id }) {
      const refusal = plunder(player, id.dataNum);
      if (refusal) player.send(31206, { ...answerTo(refusal), get_snatch_score: new int64() });
    },
    31207(player) {
      const { world, id, role } = player;
      const day = dayFor(player);
      const own = guildOf(id, world);
      const self_guild_nth = placeIn(guildRanking(day, world), ({ guild }) => guild === own);
      player.send(31207, { world_lv: world.levelOf(role.zone_id), unit_id: day.unitId, self_guild_nth });
    },
    31208: (player) => player.send(31208, { self_nth: placeIn(dayFor(player).ranking, ({ id }) => id === player.id) }),
    31210(player) {
      const { world } = player;
      player.send(31210, { list: read(player).plunders.map((one) => plunderOf(one, world)) });
    },
    31211(player) {
      const { world } = player;
      const list = read(player).blows.map(({ id, damage }) => ({ name: calledIn(world, id), damage: int64.from(damage) }));
      player.send(31211, { list });
    },
    31213: tellLog,
  },
  dayBegins: tellInfo,
  start(world) {
    world.clock.repeat(
      (now) => nextHour(now, [8, 14, EVENING]),
      () => {
        const isEvening = new Date(world.now() * 1000).getHours() === EVENING;
        for (const player of world.players) {
          if (isEvening) pay(player);
          tellInfo(player);
        }
      },
    );
  },
};
