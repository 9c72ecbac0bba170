/*
 * Keeps what guild members do in a day: deeds that count for activity, the fete, and requests for
 * fragments. A member is an id, and changes go to the standing of that id, be it a player or not;
 * world.findById then decides whether there is a player to receive goods and messages. Offering at
 * the fete and aiding a request both pay contribution, and offering also counts as a deed. The
 * functions that tell a player something read the standing afresh, so they must run after the
 * change.
 */
import { GUILD_CFG } from '../../../../src/features/guild/guildTables';
import { idsIn, rewardsIn } from '../../../../src/features/guild/guildRules';
import { int64 } from '../../../../src/net/int64';
import { PropsConst } from '../../../../src/player/items/PropsConst';
import { activityTable, feteTable, guildTable } from '../../../world/guild';
import type { Player } from '../../Player';
import { give } from '../../wealth';
import { nameOf } from '../../people';
import type { World } from '../../World';
import { type Guild, guildOf } from './guilds';
import { playersIn } from './members';
import { type Request, standingOf } from './standing';

/** What members do for their guild and for each other: the same whether they are players or people of the server. */

const { cfg } = guildTable();
/**
 * Text that is no number becomes NaN here, and a limit of NaN would close every request, since no
 * comparison with it holds.
 */
export const numberOf = (row: keyof typeof GUILD_CFG): number => Number(cfg[GUILD_CFG[row]].val);
export const HELP_GOODS = idsIn(cfg[GUILD_CFG.helpGoods].val);
export const LAST_BOX = rewardsIn(String(cfg[GUILD_CFG.finalReward].val));
export const FETE = feteTable();
export const ACTIVITY = activityTable();

/** Kinds of deeds that count for the activity. */
export enum EActive {
  cheers = 1,
  raisesSkill = 2,
  strikesBoss = 3,
  buys = 4,
  /** The humblest fete; the others follow. */
  fete = 5,
}

/**
 * The standing keeps a lasting sum and one for today, for whoever the id is; a player also gets
 * the same amount as goods.
 */
function contribute(id: number, amount: number, world: World): void {
  const standing = standingOf(id, world);
  standing.value += amount;
  standing.today.value += amount;
  const player = world.findById(id);
  if (player) give(player, [{ base_id: PropsConst.BASE_ID_CONTRIBUTION, num: amount }]);
}

// ---- Activity

export function tellActivity(player: Player): void {
  const { activity, today } = standingOf(player.id, player.world);
  // A standing can be read without a guild, so membership decides whether its numbers are shown or
  // replaced by zeros.
  const isIn = guildOf(player.id, player.world) !== undefined;
  player.send(18025, {
    lev: isIn ? activity.lev : 0,
    exp: isIn ? activity.exp : 0,
    daily_exp: isIn ? today.activity : 0,
    week_exp: isIn ? activity.weekly : 0,
    events: isIn ? [...today.deeds].map(([type, count]) => ({ type, count })) : [],
  });
}

/** Each kind counts a few times a day; who is in no guild does nothing for one. */
export function countDeed(id: number, kind: EActive, world: World): void {
  // The kind must have a row in the table, even for somebody in no guild, because the row is read
  // before that check.
  const { value, limit } = ACTIVITY['1'][kind];
  const { activity, today } = standingOf(id, world);
  const count = today.deeds.get(kind) ?? 0;
  // Nothing has changed up to here. With a limit of 3, counts 0, 1 and 2 pass, and the fourth deed
  // finds 3 and adds nothing.
  if (!guildOf(id, world) || count >= limit) return;
  today.deeds.set(kind, count + 1);
  today.activity += value;
  activity.exp += value;
  activity.weekly += value;
  const player = world.findById(id);
  if (!player) return;
  player.send(18024, { add_exp: value });
  tellActivity(player);
}

// ---- The fete

export function tellFete(player: Player): void {
  const { today } = standingOf(player.id, player.world);
  const guild = guildOf(player.id, player.world);
  player.send(18035, {
    fate_type: guild ? today.fete : 0,
    fate_num: guild?.fete ?? 0,
    raward_list: guild ? today.boxes.map((num) => ({ num })) : [],
  });
}

/** The caller has taken the price, and made sure that it is the first of the day. */
export function offer(guild: Guild, id: number, kind: number, world: World): void {
  const { contribution, guild_exp } = FETE['1'][kind];
  standingOf(id, world).today.fete = kind;
  guild.fete += guild_exp;
  // Must come before the messages below, which carry the guild's new level and experience.
  guild.gainExp(guild_exp);
  contribute(id, contribution, world);
  // Fete kinds start at 1: kind 1 gives 5, the value of EActive.fete, and kind 3 gives 7.
  countDeed(id, EActive.fete + kind - 1, world);
  for (const player of playersIn(guild, world)) player.send(18027, { lev: guild.lev, exp: guild.exp });
}

// ---- Help

const isOpen = ({ aids }: Request) => aids < numberOf('aidsEach');

/** All that others may still give to; whose it is and what. */
export const openRequests = (guild: Guild, world: World): { id: number; request: Request }[] =>
  [...guild.members.keys()].flatMap((id) =>
    standingOf(id, world)
      .today.requests.filter(isOpen)
      .map((request) => ({ id, request })),
  );

/**
 * Requests of others are listed only while open, but the player's own stay in my_list when full,
 * with what has been taken.
 */
export function tellHelp(player: Player): void {
  const { world, id: own } = player;
  const guild = guildOf(own, world);
  const { today } = standingOf(own, world);
  const max_count = numberOf('aidsEach');
  player.send(18040, {
    count: today.aids.free,
    max_count: numberOf('freeAids'),
    vip_count: today.aids.paid,
    max_vip_count: numberOf('paidAids'),
    list: (guild ? openRequests(guild, world) : [])
      .filter(({ id }) => id !== own)
      .map(({ id, request: { pos, baseId, aids } }) => ({
        id: int64.from(id),
        pos,
        base_id: baseId,
        name: world.findById(id)?.role.name ?? nameOf(id),
        be_count: aids,
        max_count,
      })),
    my_list: (guild ? today.requests : []).map(({ pos, baseId, aids, taken }) => ({
      pos,
      base_id: baseId,
      be_count: aids,
      max_count,
      reward_count: taken,
    })),
    is_final_reward: today.hasLastBox ? 1 : 0,
  });
}

export function ask(guild: Guild, id: number, pos: number, baseId: number, world: World): void {
  standingOf(id, world).today.requests.push({ pos, baseId, aids: 0, taken: 0 });
  // The asker is left out: only the other players of the guild hear of the new request.
  for (const player of playersIn(guild, world)) if (player.id !== id) player.send(18045, {});
}

/** Somebody gives a fragment to a request; the asker hears of it. */
export function aid(helper: number, asker: number, request: Request, world: World): void {
  // The request is the very object in the asker's standing, so this count alone closes it: with a
  // limit of 5, the step from 4 to 5 removes it from openRequests.
  request.aids++;
  contribute(helper, numberOf('aidReward'), world);
  const player = world.findById(asker);
  if (player) tellHelp(player);
}
