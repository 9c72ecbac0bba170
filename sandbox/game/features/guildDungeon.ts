import { ERoundFightType } from '../../../src/battle/FightConst';
import { embattleType } from '../../../src/battle/formation/EmbattleConst';
import { CHEER } from '../../../src/features/guild/dungeon/guildDungeonTables';
import { Positions } from '../../../src/features/guild/GuildConst';
import { int64 } from '../../../src/net/int64';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { ChatChannel } from '../../../src/player/chat/MsgEumn';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { unitOfChapter } from '../../world/guildFoes';
import { answerTo, type Refusal } from '../answers';
import { gold, merged, rewardsOf } from '../goodsRules';
import { profileOf } from '../people';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import type { World } from '../World';
import { say } from './chat/rooms';
import { recordOf, seedFrom } from './fights/records';
import { strike } from './guild/boss';
import { countDeed, EActive } from './guild/deeds';
import {
  attemptsOf,
  DUNGEON,
  dungeonOf,
  FREE_ATTEMPTS,
  levelOfBoss,
  lookOn,
  poolOf,
  somebodyStrikes,
  tellBoss,
  tellChapters,
  tellCounters,
  watchOf,
  wound,
} from './guild/dungeon';
import { type Guild, guildOf } from './guild/guilds';
import { playersIn } from './guild/members';
import { rosterOf } from './heroes/roster';

const NO_GUILD = '尚未加入军团';
/** Seconds that everybody strikes harder after the last purchase, that a call is heard, and until the next one. */
const LASTS = { cheers: 7200, call: 600, rest: 3600 };
/** Between the blows of those who have heard it. */
const CALLED = 5;

const inGuild = (player: Player, act: (guild: Guild) => Refusal): Refusal => {
  const guild = guildOf(player.id, player.world);
  return guild ? act(guild) : NO_GUILD;
};

const attemptsLeft = (player: Player): number => {
  const { fights, bought } = attemptsOf(player);
  return FREE_ATTEMPTS + bought - fights;
};

function refusalOf(player: Player, guild: Guild, chapter: number): Refusal {
  if (chapter !== guild.chapter || !poolOf(guild, chapter, player.world).hp) return '该章首领已被击败';
  return attemptsLeft(player) > 0 ? undefined : '挑战次数不足';
}

/** What a blow brings, and more if it was the last one. */
function strikeFor(player: Player, guild: Guild, hurt: number, notice: number): void {
  const { hurt_award, kill_award } = DUNGEON['1'][guild.chapter];
  attemptsOf(player).fights++;
  const isLast = wound(guild, player.id, hurt, player.world);
  give(player, merged([...rewardsOf(hurt_award), ...(isLast ? rewardsOf(kill_award) : [])]), notice);
  player.did(EAchieveType.guildBoss);
  countDeed(player.id, EActive.strikesBoss, player.world);
  tellCounters(player, guild);
}

function fight(player: Player, guild: Guild, chapter: number): Refusal {
  const { world } = player;
  const refusal = refusalOf(player, guild, chapter);
  if (refusal) return refusal;
  if (!rosterOf(player).lineUp(embattleType.guildDungeon).length) return '至少上阵一名武将';
  const { max: life, hp: left } = poolOf(guild, chapter, world);
  const boss = { unitId: unitOfChapter(chapter), lev: levelOfBoss(chapter), life, left };
  const team = profileOf(player.id, world, embattleType.guildDungeon)!;
  const attack = 1 + (dungeonOf(guild, world).cheers.level * CHEER.percent) / 100;
  const seed = seedFrom(player.chance('dungeon'));
  const { start, hurt } = strike(boss, team, ERoundFightType.guild, seed, world.now(), attack);
  const watch = watchOf(player);
  // A last blow that had little left to take is no measure.
  watch.hurt = hurt < left ? hurt : Math.max(hurt, watch.hurt);
  strikeFor(player, guild, hurt, ERewardKind.fight);
  player.send(18053, { res: 1, hurt: int64.from(hurt) });
  player.send(14002, recordOf(start));
  return undefined;
}

function sweep(player: Player, guild: Guild, chapter: number): Refusal {
  const { hurt } = watchOf(player);
  const refusal = refusalOf(player, guild, chapter) ?? (hurt ? undefined : '尚未挑战过首领');
  if (!refusal) strikeFor(player, guild, hurt, ENoticeKind.popup);
  return refusal;
}

function buy(player: Player): Refusal {
  return inGuild(player, () => {
    const attempts = attemptsOf(player);
    const price = DUNGEON['3'][attempts.bought + 1];
    if (!price) return '当前购买次数已达本日上限';
    const refusal = charge(player, gold(price.gold));
    if (!refusal) attempts.bought++;
    return refusal;
  });
}

function tellAll(guild: Guild, world: World, tell: (player: Player) => void): void {
  for (const player of playersIn(guild, world)) tell(player);
}

function cheer(player: Player): Refusal {
  const { world } = player;
  return inGuild(player, (guild) => {
    const { cheers } = dungeonOf(guild, world);
    if (cheers.level >= CHEER.most) return '当前已达到鼓舞上限';
    const refusal = charge(player, gold(CHEER.price));
    if (refusal) return refusal;
    const end = world.now() + LASTS.cheers;
    Object.assign(cheers, { level: cheers.level + 1, end });
    world.clock.at(end, () => {
      if (cheers.end !== end) return;
      Object.assign(cheers, { level: 0, end: 0 });
      tellAll(guild, world, (one) => tellCounters(one, guild));
    });
    tellAll(guild, world, (one) => one.send(18058, { gw_end_time: end, gw_count: cheers.level }));
    countDeed(player.id, EActive.cheers, world);
    return undefined;
  });
}

/** Who is here uses his attempts at once. */
function answerCall(guild: Guild, world: World, end: number): void {
  world.clock.at(world.now() + CALLED, () => {
    if (world.now() <= end && playersIn(guild, world).length && somebodyStrikes(guild, world, true))
      answerCall(guild, world, end);
  });
}

function rally(player: Player): Refusal {
  const { world } = player;
  return inGuild(player, (guild) => {
    const dungeon = dungeonOf(guild, world);
    if (guild.members.get(player.id)! < Positions.ScoutLeader) return '只有团长和副团长才可发起集结';
    if (dungeon.rallyAt > world.now()) return '冷却中，请耐心等待时间结束';
    dungeon.rallyAt = world.now() + LASTS.rest;
    tellAll(guild, world, (one) => one.send(18059, { next_mass_time: dungeon.rallyAt }));
    const { name } = DUNGEON['1'][guild.chapter];
    say(world, player.id, ChatChannel.Guild, `集结！全力进攻${name}的首领！{open_1,1,前往副本,#177a06}`);
    answerCall(guild, world, world.now() + LASTS.call);
    return undefined;
  });
}

const tellToday = (player: Player): void => tellCounters(player, guildOf(player.id, player.world));

/** The guild's dungeon, where players and people of the server strike the same bosses. */
export const feature: ServerFeature = {
  replies: {
    18050(player) {
      const guild = guildOf(player.id, player.world);
      if (guild) tellChapters(player, guild);
    },

    18051(player, { id }) {
      const guild = guildOf(player.id, player.world);
      if (!guild || id < 1 || id > guild.chapter) return;
      lookOn(player, guild, id);
      tellBoss(player, guild);
    },

    18052: tellToday,

    18053(player, { id }) {
      const refusal = inGuild(player, (guild) => fight(player, guild, id));
      if (!refusal) return;
      player.send(18053, { res: 0, hurt: new int64() });
      player.send(18099, { msg: refusal });
    },

    18054(player, { id }) {
      const refusal = inGuild(player, (guild) => sweep(player, guild, id));
      if (!refusal) return;
      player.send(18099, { msg: refusal });
      tellToday(player);
    },

    18055: (player) => player.send(18055, answerTo(cheer(player), '鼓舞成功')),
    18056: (player) => player.send(18056, answerTo(rally(player), '集结令已发出')),
    18057: (player, { type }) => player.send(18057, { ...answerTo(buy(player), '购买成功'), type }),
  },
  dayBegins: tellToday,
};
