import {
  EBoxType,
  EGuildWarTeamType,
  EGuildWarType,
  LEAST_LEVEL,
  LONGEST_DECLARATION,
  ROADS,
} from '../../../src/features/guildWar/GuildWarConst';
import { Positions } from '../../../src/features/guild/GuildConst';
import type { FieldedTeam, WarFighter } from '../../../src/features/guildWar/guildWarMessages';
import { int64 } from '../../../src/net/int64';
import type { Payload, SendSchemas } from '../../../src/net/schema';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { GUILD_DECLARATIONS } from '../../world/guild';
import { answerTo, type Refusal } from '../answers';
import { nextHour } from '../Clock';
import { sendMail } from '../mail';
import type { Profile } from '../people';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { partOfWorld, type World } from '../World';
import { speakerOf } from './chat/speakers';
import { recordOf } from './fights/records';
import { storedFights } from './fights/stored';
import { type Guild, guildOf } from './guild/guilds';
import { playersIn, strengthOf } from './guild/members';
import { inOrder, type Road } from './guildWar/battle';
import { Boxes } from './guildWar/Boxes';
import { crown, tellPeak, tellWorship, worship } from './guildWar/peak';
import { type Side, type Team, teamOf, type War } from './guildWar/War';
import { DAWN, isFinalDay, isWarDay, knownWars, lastDawn, MARCH, BATTLE, TIMES, warsOf } from './guildWar/Wars';
import { type Hero, rosterOf, setLineUp } from './heroes/roster';

const { biandui, xingjun, zhandou, jiesu, noopen } = EGuildWarType;
const { duiwu1, duiwu2 } = EGuildWarTeamType;
const TYPES: readonly number[] = [duiwu1, duiwu2];
const PLACES = [1, 2, 3, 4, 5, 6];
const NOT_NOW = '当前阶段无法操作';

/** In contribution; in the peak war all of it comes once more. */
const MERIT = { victory: 600, defeat: 300, fight: 100 };

/** What guilds call to their rivals. */
const declarations = partOfWorld(() => new Map<Guild, string>());
const declarationOf = (guild: Guild, world: World): string =>
  declarations(world).get(guild) ??
  (world.findById(guild.leader) ? '' : GUILD_DECLARATIONS[guild.id % GUILD_DECLARATIONS.length]);

/** The roads of the player's last teams. */
const choiceOf = partOf(() => new Map<number, number>());

interface Place {
  guild?: Guild;
  war?: War;
  side?: Side;
  /** His guild has fought today, before he came. */
  isLate?: boolean;
}

/** The player's guild and its war; where he has come too late to see it fought there is none. */
function placeOf({ id, world }: Player): Place {
  const guild = guildOf(id, world);
  // Whoever is in no guild asks nobody to think of wars.
  if (!guild) return {};
  const war = warsOf(world).warOf(guild);
  const isSeen = war && (war.end === Infinity || war.roads.length > 0 || war.sides.length === 1);
  const side = isSeen ? war.sideOf(guild) : undefined;
  if (war?.end === Infinity && world.now() < warsOf(world).dawn + TIMES.march) side?.gather();
  return { guild, war: side && war, side, isLate: war && !side };
}

// ---- Phases

function phaseOf(player: Player): { status: EGuildWarType; start_time: number; end_time: number } {
  const { war, isLate } = placeOf(player);
  const now = player.world.now();
  const dawn = lastDawn(now);
  const begin = dawn + TIMES.battle;
  const end = Number.isFinite(war?.end) ? war!.end : begin;
  const [march, midnight] = [dawn + TIMES.march, dawn + TIMES.midnight];
  const phases = [
    { status: biandui, start_time: dawn, end_time: march },
    { status: xingjun, start_time: march, end_time: begin },
    { status: zhandou, start_time: begin, end_time: end },
    { status: jiesu, start_time: end, end_time: midnight },
  ];
  // The next war is his first; that nobody met his guild would be untrue.
  return (
    (!isLate && phases.find(({ end_time }) => now < end_time)) || { status: noopen, start_time: midnight, end_time: midnight }
  );
}

function tellPhase(player: Player): void {
  const { war } = placeOf(player);
  const phase = phaseOf(player);
  const isOpen = phase.status !== noopen;
  player.send(18101, {
    ...phase,
    is_cls: isOpen && war?.isCls ? 1 : 0,
    stage: isOpen ? (war?.stage ?? 0) : 0,
    is_join: isOpen && war ? 1 : 0,
  });
}

// ---- Guilds and their teams

function tellGuilds(player: Player): void {
  const { world } = player;
  const { guild, war } = placeOf(player);
  const guilds = war ? war.sides.map((side) => side.guild) : guild ? [guild] : [];
  player.send(18102, {
    list: guilds
      .filter(({ members }) => members.size)
      .map((one) => ({
        board: declarationOf(one, world),
        guild_id: int64.from(one.id),
        guild_lev: one.lev,
        guild_name: one.name,
        mem_num: one.members.size,
        guild_fc: strengthOf(one, world),
        leader_name: speakerOf(one.leader, world).name,
      })),
  });
}

function declare(player: Player, board: string): Refusal {
  const guild = guildOf(player.id, player.world);
  if (guild?.members.get(player.id) !== Positions.Leader) return '权限不足';
  if ([...board].length > LONGEST_DECLARATION) return '内容过长';
  declarations(player.world).set(guild, board);
  return undefined;
}

/** Cards show neither attributes nor gear. */
const inCards = (heroes: Profile['hero_list']) =>
  heroes.map((hero) => ({ ...hero, attr_list: [], eqm_list: [], weapon_list: [], jinnang_list: [], seal_list: [] }));

const shown = ({ rid: role_id, zone_id, name, lev, fc, looks, hero_list, pos_list }: Profile) => ({
  ...{ role_id, zone_id, name, lev, fc, looks, pos_list },
  hero_list: inCards(hero_list),
});

const fielded = (team: Team, world: World): FieldedTeam => ({ type: team.type, ...shown(teamOf(team, world)) });

function tellTeams(player: Player): void {
  const { side } = placeOf(player);
  player.send(18103, {
    line_list: ROADS.map((road) => ({
      line_id: road,
      field_list: inOrder((side?.placed(road) ?? []).map((team) => fielded(team, player.world))),
    })),
  });
}

function tellOwn(player: Player): void {
  const { lineUps } = rosterOf(player);
  const roads = choiceOf(player);
  player.send(18110, {
    list: TYPES.flatMap((type) => {
      const places = lineUps.get(type);
      return places ? [{ type, line_id: roads.get(type) ?? 0, pos_list: [...places] }] : [];
    }),
  });
}

type Teams = Payload<SendSchemas[18111]>['list'];

function teamRefusal(player: Player, teams: Teams): Refusal {
  if (phaseOf(player).status !== biandui) return NOT_NOW;
  const isOnce = (list: readonly unknown[]) => new Set(list).size === list.length;
  const filled = teams.filter(({ pos_list }) => pos_list.length);
  const places = teams.flatMap(({ pos_list }) => pos_list);
  const heroOf = ({ id }: { id: number }): Hero | undefined => rosterOf(player).find(id);
  if (!teams.every(({ type }) => TYPES.includes(type)) || !isOnce(teams.map(({ type }) => type))) return '队伍不存在';
  if (!filled.length) return '至少上阵一名武将';
  if (!filled.every(({ line_id }) => (ROADS as readonly number[]).includes(line_id))) return '线路有误';
  if (!filled.every(({ pos_list }) => isOnce(pos_list.map(({ pos }) => pos)))) return '站位有误';
  if (!places.every(({ pos }) => PLACES.includes(pos))) return '站位有误';
  if (!places.every((place) => heroOf(place))) return '武将不存在';
  if (!places.every((place) => heroOf(place)!.lev >= LEAST_LEVEL)) return `武将达到${LEAST_LEVEL}级才能出战`;
  if (!isOnce(places.map(({ id }) => id))) return '武将已在其他队伍中';
  const hasDoubles = filled.some(({ pos_list }) => !isOnce(pos_list.map((place) => heroOf(place)!.base_id)));
  return hasDoubles ? '不能上阵2个同样的武将' : undefined;
}

/** The second team counts only where guilds of all servers meet. */
function placeTeams(player: Player, sent: Teams): Refusal {
  const { war, side } = placeOf(player);
  if (!war || !side) return '本军团未参与本次军团战';
  const teams = sent.filter(({ type }) => war.isCls || type !== duiwu2);
  const refusal = teamRefusal(player, teams);
  if (refusal) return refusal;
  const now = player.world.now();
  for (const { type, line_id: road, pos_list } of teams) {
    side.teams = side.teams.filter((team) => team.owner !== player.id || team.type !== type);
    // An empty second team was never thought of.
    if (!pos_list.length && !rosterOf(player).lineUps.has(type)) continue;
    setLineUp(player, type, pos_list);
    choiceOf(player).set(type, road);
    if (pos_list.length) side.teams.push({ owner: player.id, type, road, from: now });
  }
  return undefined;
}

function moveTeam(player: Player, { role_id, type, old_line_id, new_line_id }: Payload<SendSchemas[18112]>): Refusal {
  const { guild, side } = placeOf(player);
  const { status } = phaseOf(player);
  const owner = role_id.dataNum;
  if (!guild || !side || ![biandui, xingjun].includes(status)) return NOT_NOW;
  if (status === biandui && owner !== player.id) return '只能调整自己的队伍';
  if (status === xingjun && guild.leader !== player.id) return '当前阶段只有团长可以更换线路';
  const team = side.placed(old_line_id).find((one) => one.owner === owner && one.type === type);
  if (!team || !(ROADS as readonly number[]).includes(new_line_id)) return '队伍已变动，请重新操作';
  team.road = new_line_id;
  if (owner === player.id) choiceOf(player).set(type, new_line_id);
  return undefined;
}

// ---- The battle

/** How the sides of a war stand on its roads, the given one first. */
function frontsOf({ war, side }: Place, now: number) {
  if (!war || !side) return [];
  const sides = [side, war.rivalOf(side)].flatMap((one) => one ?? []);
  return sides.map((one) => {
    const own = war.opponents.indexOf(one);
    const roads = ROADS.map((line_id, i) => {
      const road = war.roads[i];
      const state = road?.at(now);
      const loser = state?.loser;
      const total = road ? road.total[own] : one.placed(line_id).length;
      const result = loser === undefined ? 0 : loser === own ? -1 : 1;
      return { line_id, total_num: total, left_num: state ? state.left[own] : total, result };
    });
    return { side: one, roads };
  });
}

function tellFronts(player: Player): void {
  player.send(18105, {
    list: frontsOf(placeOf(player), player.world.now()).map(({ side, roads }) => ({
      guild_id: int64.from(side.guild.id),
      win_line_num: roads.filter(({ result }) => result === 1).length,
      line_list: roads,
    })),
  });
}

function tellFights(player: Player, line: number): void {
  const place = placeOf(player);
  const { war } = place;
  const now = player.world.now();
  const state = war?.roads[line - 1]?.at(now);
  const fighter = (team: Profile, index: number, result = 0): WarFighter => ({
    ...shown(team),
    result,
    guild_id: int64.from(war!.opponents[index].guild.id),
  });
  const [ours, theirs] = state?.waiting ?? [[], []];
  player.send(18104, {
    line_id: line,
    guild_list: frontsOf(place, now).map(({ side: { guild }, roads }) => {
      const { left_num, total_num, result } = roads.find(({ line_id }) => line_id === line) ?? roads[0];
      return { guild_id: int64.from(guild.id), guild_name: guild.name, left_num, total_num, result };
    }),
    fight_list: state?.running
      ? [{ record_id: int64.from(state.running.record), role_list: state.running.pair.map((team, i) => fighter(team, i)) }]
      : [],
    wait_list: Array.from({ length: Math.max(ours.length, theirs.length) }, (_, i) => ({
      role_list: [ours[i], theirs[i]].flatMap((team, index) => (team ? [fighter(team, index)] : [])),
    })),
    his_list: (state?.fought ?? []).map(({ record, pair, winner }) => ({
      record_id: int64.from(record),
      role_list: pair.map((team, i) => fighter(team, i, i === winner ? 1 : -1)),
    })),
  });
}

/** Fights that have begun can be watched. */
function watch(player: Player, id: number): Refusal {
  const now = player.world.now();
  const hasBegun = (road: Road) => {
    const { fought, running } = road.at(now);
    return [...fought, ...(running ? [running] : [])].some(({ record }) => record === id);
  };
  const start = placeOf(player).war?.roads.some(hasBegun) ? storedFights(player.world).find(id) : undefined;
  if (!start) return '战斗录像不存在';
  player.send(18118, answerTo());
  player.send(14002, recordOf(start, 1));
  return undefined;
}

// ---- The end of a war

const ownVictories = (player: Player, { roads }: War): number =>
  roads.flatMap(({ bouts }) => bouts).filter(({ pair, winner }) => pair[winner].rid.dataNum === player.id).length;

function settle(war: War, world: World): void {
  const victor = war.victorAt(world.now());
  const isPlayer = (id: number) => world.findById(id) !== undefined;
  for (const side of war.sides) {
    const members = [...new Set(side.teams.map(({ owner }) => owner))];
    const isWon = side === victor;
    if (members.length)
      warsOf(world).boxes.set(side, new Boxes(isWon ? EBoxType.gold : EBoxType.bronze, members, isPlayer, world.now()));
    for (const player of members.flatMap((id) => world.findById(id) ?? [])) {
      const fights = ownVictories(player, war);
      const merit = ((isWon ? MERIT.victory : MERIT.defeat) + fights * MERIT.fight) * (war.stage ? 2 : 1);
      const text = `本次军团战${isWon ? '大获全胜' : '惜败'}，${fights ? `主公的队伍取得${fights}场胜利，` : ''}特赠军团贡献，以彰战功。`;
      sendMail(player, '军团战奖励', text, [{ base_id: PropsConst.BASE_ID_CONTRIBUTION, num: merit }]);
    }
  }
  if (warsOf(world).isFinal(war) && victor) crown(victor.guild, world);
}

function boxesOf(player: Player): Boxes | undefined {
  const { side } = placeOf(player);
  const boxes = phaseOf(player).status === jiesu && side ? warsOf(player.world).boxes.get(side) : undefined;
  boxes?.letOpen(player.world.now());
  return boxes;
}

function tellBoxes(player: Player): void {
  const { world } = player;
  const boxes = boxesOf(player);
  player.send(18115, {
    type: boxes?.type ?? EBoxType.gold,
    is_reward: boxes?.waitsFor(player.id) ? 1 : 0,
    list: (boxes?.list ?? []).map(({ id, goods, owner }) => ({
      id,
      // Nobody sees into a closed box.
      item_id: owner ? goods.base_id : 0,
      item_num: owner ? goods.num : 0,
      role_id: int64.from(owner ?? 0),
      role_name: owner ? speakerOf(owner, world).name : '',
    })),
  });
}

function openBox(player: Player, id: number): void {
  const boxes = boxesOf(player);
  const box = boxes?.list.find((one) => one.id === id);
  const refusal = !box
    ? '宝箱不存在'
    : box.owner
      ? '宝箱已被开启'
      : boxes!.waitsFor(player.id)
        ? undefined
        : '只有参战成员可开启一个宝箱';
  const goods = refusal ? { base_id: 0, num: 0 } : box!.goods;
  if (!refusal) {
    box!.owner = player.id;
    give(player, [goods], ENoticeKind.popup);
    playersIn(guildOf(player.id, player.world)!, player.world).forEach(tellBoxes);
  }
  const { rid: role_id, name: role_name } = player.role;
  player.send(18116, { ...answerTo(refusal), id, item_id: goods.base_id, item_num: goods.num, role_id, role_name });
}

// ---- The day

/** Players hear of every fight, and when all is over. */
function tellBattle(war: War, world: World): void {
  const { clock } = world;
  const players = () => war.sides.flatMap(({ guild }) => playersIn(guild, world));
  for (const time of war.roads.flatMap(({ decisions }) => decisions))
    if (time < war.end) clock.at(time, () => players().forEach(tellFronts));
  clock.at(war.end, () => {
    settle(war, world);
    players().forEach(tellPhase);
  });
}

function strike(world: World): void {
  const now = world.now();
  // Everybody worships the champion of the final; of other wars guilds hear.
  const wars = isFinalDay(now) ? warsOf(world) : isWarDay(now) ? knownWars(world) : undefined;
  if (!wars) return;
  const hour = new Date(now * 1000).getHours();
  if (hour === DAWN) wars.begin(now);
  else if (hour === MARCH) wars.muster();
  else {
    for (const war of wars.list) {
      war.fight(now, world);
      tellBattle(war, world);
    }
  }
  for (const player of world.players) {
    tellPhase(player);
    tellWorship(player);
  }
}

/** Three days a week guilds meet on three roads. */
export const feature: ServerFeature = {
  replies: {
    18101: tellPhase,
    18102: tellGuilds,
    18103: tellTeams,
    18104: (player, { line_id }) => tellFights(player, line_id),
    18105: tellFronts,
    18106: tellPeak,
    18107(player) {
      const { side } = placeOf(player);
      const line_list = ROADS.map((line_id) => ({ line_id, total_num: side?.placed(line_id).length ?? 0 }));
      player.send(18107, { line_list });
    },
    18110: tellOwn,
    18111: (player, { list }) => player.send(18111, answerTo(placeTeams(player, list))),
    18112: (player, move) => player.send(18112, answerTo(moveTeam(player, move))),
    18115: tellBoxes,
    18116: (player, { id }) => openBox(player, id),
    18118(player, { id }) {
      const refusal = watch(player, id.dataNum);
      if (refusal) player.send(18118, answerTo(refusal));
    },
    18119: (player) => player.send(18119, answerTo(worship(player))),
    18120: tellWorship,
    18121: (player, { board }) => player.send(18121, answerTo(declare(player, board))),
  },
  start(world) {
    const { clock } = world;
    clock.repeat(
      (now) => nextHour(now, [DAWN, MARCH, BATTLE]),
      () => strike(world),
    );
  },
  dayBegins(player) {
    if (!knownWars(player.world)) return;
    tellPhase(player);
    tellWorship(player);
  },
};
