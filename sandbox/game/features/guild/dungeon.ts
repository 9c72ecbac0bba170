import { randomFrom } from '../../../../artwork/kit/random';
import { ERoundFightType } from '../../../../src/battle/FightConst';
import { embattleType } from '../../../../src/battle/formation/EmbattleConst';
import { int64 } from '../../../../src/net/int64';
import { EAchieveType } from '../../../../src/player/goals/EAchieveType';
import { CHAPTERS, dungeonTable, unitOfChapter } from '../../../world/guildFoes';
import { dayOf } from '../../Clock';
import { rewardsOf } from '../../goodsRules';
import { sendMail } from '../../mail';
import { isHere, profileOf } from '../../people';
import { partOf, type Player } from '../../Player';
import { partOfWorld, type World } from '../../World';
import { speakerOf } from '../chat/speakers';
import { usualHurt } from './boss';
import type { Guild } from './guilds';
import { playersIn } from './members';
import { standingOf } from './standing';

/** The guild's dungeon: one life for each boss, and everybody's hand in it. */

export const DUNGEON = dungeonTable();
export const FREE_ATTEMPTS = 2;
/** Fights of each member that a boss has life for, and of the first player who comes to an old guild. */
const FIGHTS = { each: 3, first: 6 };
/** How much stronger or weaker a member's later blows are. */
const SPREAD = 0.1;
/** Seconds between the blows of members: the first one after a player has come to look, and the others. */
const PAUSE = { first: 12, next: 60 };
/** So long after his last question a player still looks on. */
const LOOKS_ON = 300;

interface Pool {
  max: number;
  hp: number;
  /** What each has taken from it. */
  hurts: Map<number, number>;
}

class Dungeon {
  readonly pools = new Map<number, Pool>();
  cheers = { level: 0, end: 0 };
  rallyAt = 0;
  /** Somebody's next blow while players look on. */
  isStirred = false;
}

const dungeons = partOfWorld(() => new Map<Guild, Dungeon>());
const luck = partOfWorld((world) => randomFrom(world.startedAt + 2));

export function dungeonOf(guild: Guild, world: World): Dungeon {
  const known = dungeons(world);
  if (!known.has(guild)) known.set(guild, new Dungeon());
  return known.get(guild)!;
}

/** What a player still has of today, what his last fight took, and the chapter that he looks at. */
export const attemptsOf = partOf(() => ({ fights: 0, bought: 0 }), dayOf);
export const watchOf = partOf(() => ({ hurt: 0, chapter: 0, until: 0 }));

// ---- The bosses

export const levelOfBoss = (chapter: number): number => 40 + 2 * chapter;

/** People stay as strong as they are: each fights once against a boss. */
const usual = new Map<string, number>();

export function hurtOf(id: number, chapter: number, world: World): number {
  const fight = () => {
    const team = profileOf(id, world, embattleType.guildDungeon)!;
    return usualHurt(unitOfChapter(chapter), levelOfBoss(chapter), team, ERoundFightType.guild);
  };
  if (world.findById(id)) return fight();
  const key = `${id} ${chapter}`;
  if (!usual.has(key)) usual.set(key, fight());
  return usual.get(key)!;
}

/** Shares what is gone among those who must have taken it. */
function sharesOf(lost: number, hands: readonly (readonly [id: number, hurt: number])[]): Map<number, number> {
  if (!lost) return new Map();
  const all = hands.reduce((sum, [, hurt]) => sum + hurt, 0);
  const shares = new Map(hands.flatMap(([id, hurt]) => (hurt ? [[id, Math.floor((lost * hurt) / all)]] : [])));
  const [first] = shares.keys();
  const rest = lost - [...shares.values()].reduce((sum, share) => sum + share, 0);
  if (first !== undefined) shares.set(first, shares.get(first)! + rest);
  return shares;
}

/** Those of chapters that were passed before any player came have fallen to the members. */
export function poolOf(guild: Guild, chapter: number, world: World): Pool {
  const { pools } = dungeonOf(guild, world);
  let pool = pools.get(chapter);
  if (pool) return pool;
  const hands = [...guild.members.keys()].map((id) => [id, hurtOf(id, chapter, world)] as const);
  const max = Math.max(FIGHTS.each * hands.reduce((sum, [, hurt]) => sum + hurt, 0), 1);
  const isFirst = guild.isOld && !pools.size && chapter === guild.chapter;
  const [player] = playersIn(guild, world);
  const left = isFirst && player ? FIGHTS.first * hurtOf(player.id, chapter, world) : max;
  const hp = chapter < guild.chapter ? 0 : Math.min(Math.max(left, 1), max);
  const people = hands.filter(([id]) => !world.findById(id));
  pools.set(chapter, (pool = { max, hp, hurts: sharesOf(max - hp, people) }));
  return pool;
}

// ---- What players are told

export function tellChapters(player: Player, guild: Guild): void {
  const { world } = player;
  const list = Array.from({ length: guild.chapter }, (_, i) => i + 1).map((id) => ({
    id,
    is_fin: id < guild.chapter || !poolOf(guild, id, world).hp ? 1 : 0,
  }));
  player.send(18050, { cur_id: guild.chapter, list });
}

export function tellBoss(player: Player, guild: Guild): void {
  const { world } = player;
  const { chapter } = watchOf(player);
  if (!chapter) return;
  const { hp, max, hurts } = poolOf(guild, chapter, world);
  player.send(18051, {
    id: chapter,
    is_fin: hp ? 0 : 1,
    hp: int64.from(hp),
    hp_max: int64.from(max),
    rank_list: rankingOf(hurts).map(([id, hurt]) => {
      const { rid: role_id, name: role_name, lev: role_lev, vip_lev: role_vip, looks: role_looks } = speakerOf(id, world);
      return { role_id, role_name, role_lev, role_vip, role_looks, total_hurt: int64.from(hurt) };
    }),
  });
}

export function tellCounters(player: Player, guild: Guild | undefined): void {
  const { fights, bought } = attemptsOf(player);
  const dungeon = guild && dungeonOf(guild, player.world);
  player.send(18052, {
    max_count: guild ? FREE_ATTEMPTS + bought : 0,
    fight_count: guild ? fights : 0,
    buy_count: bought,
    max_hurt: int64.from(watchOf(player).hurt),
    gw_count: dungeon?.cheers.level ?? 0,
    gw_end_time: dungeon?.cheers.end ?? 0,
    next_mass_time: dungeon?.rallyAt ?? 0,
  });
}

const rankingOf = (hurts: Pool['hurts']) => [...hurts].sort(([, a], [, b]) => b - a);

// ---- Blows

/** Takes life from the current boss, as far as it has any; whether it has fallen. */
export function wound(guild: Guild, id: number, hurt: number, world: World): boolean {
  const { chapter } = guild;
  const pool = poolOf(guild, chapter, world);
  const lost = Math.min(hurt, pool.hp);
  if (!lost) return false;
  pool.hp -= lost;
  pool.hurts.set(id, (pool.hurts.get(id) ?? 0) + lost);
  if (!pool.hp) fall(guild, id, pool, world);
  for (const player of playersIn(guild, world)) {
    if (watchOf(player).chapter === chapter) tellBoss(player, guild);
    if (!pool.hp) tellChapters(player, guild);
  }
  return !pool.hp;
}

function fall(guild: Guild, striker: number, { hurts }: Pool, world: World): void {
  const { name, kill_guild_exp } = DUNGEON['1'][guild.chapter];
  guild.gainExp(kill_guild_exp);
  world.findById(striker)?.did(EAchieveType.killGuildBoss);
  const bands = Object.values(DUNGEON['2']).filter(({ dungeon_id }) => dungeon_id === guild.chapter);
  rankingOf(hurts).forEach(([id], i) => {
    const player = world.findById(id);
    const band = bands.find(({ min, max }) => i + 1 >= min && i + 1 <= max);
    if (!player || !band) return;
    const text = `军团已击败${name}的首领，主公的总伤害排名第${i + 1}，奖励请查收。`;
    sendMail(player, '军团副本结算奖励', text, rewardsOf(band.award));
  });
  if (guild.chapter < CHAPTERS) guild.chapter++;
  for (const player of playersIn(guild, world)) player.send(18027, { lev: guild.lev, exp: guild.exp });
}

const hasAttempts = (id: number, world: World) => standingOf(id, world).today.strikes < FREE_ATTEMPTS;

/** A member who isn't a player uses one of his attempts, if he has any left. */
export function strikeOnce(guild: Guild, id: number, world: World): boolean {
  if (world.findById(id) || !hasAttempts(id, world)) return false;
  standingOf(id, world).today.strikes++;
  const share = 1 - SPREAD + 2 * SPREAD * luck(world)();
  wound(guild, id, Math.round(hurtOf(id, guild.chapter, world) * share), world);
  return true;
}

/** Of those who still can, somebody who is here; nobody when all have struck. */
export function somebodyStrikes(guild: Guild, world: World, mustBeHere = false): boolean {
  const able = [...guild.members.keys()].filter((id) => !world.findById(id) && hasAttempts(id, world));
  const present = able.filter((id) => isHere(id, world));
  const list = present.length || mustBeHere ? present : able;
  return list.length > 0 && strikeOnce(guild, list[Math.floor(luck(world)() * list.length)], world);
}

/** While a player looks on, one after the other strikes. */
export function stir(guild: Guild, world: World, pause = PAUSE.first): void {
  const dungeon = dungeonOf(guild, world);
  if (dungeon.isStirred) return;
  dungeon.isStirred = true;
  world.clock.at(world.now() + pause, () => {
    dungeon.isStirred = false;
    const isWatched = playersIn(guild, world).some((player) => watchOf(player).until >= world.now());
    if (isWatched && somebodyStrikes(guild, world)) stir(guild, world, PAUSE.next);
  });
}

export function lookOn(player: Player, guild: Guild, chapter: number): void {
  Object.assign(watchOf(player), { chapter, until: player.world.now() + LOOKS_ON });
  stir(guild, player.world);
}
