/*
 * Works out which guild is the week's champion, tells players of it and of the bracket, and
 * rewards those who worship it. What is told and what is allowed both go through one check for a
 * champion, so status, count and refusals agree. The wars supply the bracket and the victor; a
 * mark kept for the player says whether the worship is done. Crowning gives the titles first and
 * then sends everybody in the world their status.
 */
import { EWorship } from '../../../../src/features/guildWar/GuildWarConst';
import { int64 } from '../../../../src/net/int64';
import { ENoticeKind } from '../../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../../src/player/items/PropsConst';
import type { Refusal } from '../../answers';
import { dayOf } from '../../Clock';
import { partOf, type Player } from '../../Player';
import { give } from '../../wealth';
import type { World } from '../../World';
import { speakerOf } from '../chat/speakers';
import type { Guild } from '../guild/guilds';
import { playersIn } from '../guild/members';
import { gainTitle } from '../looks';
import { isAfterFinal, TIMES, warsOf } from './Wars';

/** What the champion's members and its leader are called from then on. */
const TITLE = { member: 3000009, leader: 3000010 };
const WORSHIP = [{ base_id: PropsConst.BASE_ID_ICON, num: 20_000 }];
/** Every so many seconds somebody else worships the champion. */
const WORSHIPPER = 300;

const worshipOf = partOf(() => ({ isDone: false }), dayOf);

/**
 * The champion is that of the player's own zone, and there is one only from the final's battle
 * until Monday's dawn.
 */
const championOf = ({ world, role }: Player): Guild | undefined => {
  if (!isAfterFinal(world.now())) return undefined;
  const champion = warsOf(world).champion(role.zone_id);
  // A guild that everybody has left is no champion any more.
  return champion?.members.size ? champion : undefined;
};

/** So many have worshipped the champion, this player among them. */
function worships(player: Player): number {
  const { world } = player;
  // With a champion the last dawn is Friday's, so this is the hour of the final's battle. An hour
  // later 3600 / 300 gives 12 worshippers, or 13 with this player.
  const crowned = warsOf(world).dawn + TIMES.battle;
  return championOf(player) ? Math.floor((world.now() - crowned) / WORSHIPPER) + Number(worshipOf(player).isDone) : 0;
}

export function tellWorship(player: Player): void {
  const worship_status = championOf(player) ? (worshipOf(player).isDone ? EWorship.done : EWorship.waits) : EWorship.none;
  player.send(18120, { worship_status, worship_times: worships(player) });
}

/** How the strongest guilds of all servers have fought, and who is the champion. */
export function tellPeak(player: Player): void {
  const { world, role } = player;
  const champion = championOf(player);
  const leader = champion && speakerOf(champion.leader, world);
  // In the message `zone` is the quarter of the bracket, while `zone_id` is the guild's own zone.
  // Without a champion its fields go out as zeros and empty values.
  player.send(18106, {
    list: warsOf(world)
      .bracket(role.zone_id)
      .map(({ guild, quarter: zone, ...entry }) => ({
        ...entry,
        zone,
        guild_id: int64.from(guild.id),
        guild_name: guild.name,
        zone_id: guild.zone,
      })),
    champion_zone_id: champion?.zone ?? 0,
    champion_guild_id: int64.from(champion?.id ?? 0),
    champion_guild_name: champion?.name ?? '',
    champion_leader_name: leader?.name ?? '',
    champion_leader_looks: leader?.looks ?? [],
    worship_times: worships(player),
  });
}

export function worship(player: Player): Refusal {
  const today = worshipOf(player);
  if (!championOf(player)) return '暂无冠军军团';
  if (today.isDone) return '今天已经膜拜过了';
  // Both refusals come before this mark, so a refused request changes nothing, and a repeated one
  // finds the mark and gets no second reward.
  today.isDone = true;
  give(player, WORSHIP, ENoticeKind.drops);
  return undefined;
}

export function crown(guild: Guild, world: World): void {
  for (const player of playersIn(guild, world)) {
    gainTitle(player, TITLE.member);
    // The leader gets this title on top of the member's.
    if (guild.leader === player.id) gainTitle(player, TITLE.leader);
  }
  for (const player of world.players) tellWorship(player);
}
