import { EFunOpenLevel } from '../../../../src/common/global/GlobalConst';
import { Positions } from '../../../../src/features/guild/GuildConst';
import type { applicantSchema, memberSchema } from '../../../../src/features/guild/guildMessages';
import { isOfficer } from '../../../../src/features/guild/guildRules';
import { int64 } from '../../../../src/net/int64';
import type { Payload, RecvSchemas } from '../../../../src/net/schema';
import { EAchieveType } from '../../../../src/player/goals/EAchieveType';
import type { Refusal } from '../../answers';
import { isHere, lastSeen, powerOf } from '../../people';
import type { Player } from '../../Player';
import { setRole } from '../../wealth';
import type { World } from '../../World';
import { speakerOf } from '../chat/speakers';
import { type Guild, guildOf, guildsOf } from './guilds';
import { standingOf } from './standing';

const { Member, Leader } = Positions;

enum ENews {
  changed = 1,
  left = 2,
}

export const playersIn = (guild: Guild, world: World): Player[] =>
  [...guild.members.keys()].flatMap((id) => world.findById(id) ?? []);

// ---- What the client is told

export const strengthOf = (guild: Guild, world: World) =>
  [...guild.members.keys()].reduce((sum, id) => sum + powerOf(id, world), 0);

function personOf(id: number, world: World): Payload<typeof applicantSchema> {
  const { rid: role_id, name, lev, vip_lev: vip, looks } = speakerOf(id, world);
  return { role_id, name, lev, vip, looks, status: isHere(id, world) ? 1 : 0 };
}

function memberOf(id: number, post: Positions, world: World): Payload<typeof memberSchema> {
  const { value, activity, today } = standingOf(id, world);
  return {
    ...personOf(id, world),
    post,
    value,
    daily_value: today.value,
    active_lev: activity.lev,
    last_login: lastSeen(id, world),
  };
}

const NO_GUILD: Payload<RecvSchemas[18000]> = {
  post: 0,
  name: '',
  leader_name: '',
  lev: 0,
  exp: 0,
  mem_num: 0,
  max_mem_num: 0,
  board: '',
  flag_id: 0,
  fc: 0,
  join_type: 0,
  join_lev: 0,
  recruit_count: 0,
};

export function tellGuild(player: Player): void {
  const { world } = player;
  const guild = guildOf(player.id, world);
  if (!guild) {
    player.send(18000, NO_GUILD);
    return;
  }
  player.send(18000, {
    post: guild.members.get(player.id)!,
    name: guild.name,
    leader_name: speakerOf(guild.leader, world).name,
    lev: guild.lev,
    exp: guild.exp,
    mem_num: guild.members.size,
    max_mem_num: guild.places,
    board: guild.board,
    flag_id: guild.flag,
    fc: strengthOf(guild, world),
    join_type: guild.joinType,
    join_lev: guild.joinLevel,
    recruit_count: guild.recruits,
  });
}

/** Leaders come first, then those who are here. */
export function tellMembers(player: Player): void {
  const { world } = player;
  const members = [...(guildOf(player.id, world)?.members ?? [])].map(([id, post]) => memberOf(id, post, world));
  player.send(18001, { members: members.sort((a, b) => b.post - a.post || b.status - a.status || b.lev - a.lev) });
}

export function tellApplicants(player: Player): void {
  const { world } = player;
  const guild = guildOf(player.id, world);
  const applicants = guild && isOfficer(guild.members.get(player.id)!) ? [...guild.applicants] : [];
  player.send(18014, { list: applicants.map((id) => personOf(id, world)) });
}

/** Somebody has applied, or waits no longer. */
export function tellOfficers(guild: Guild, world: World): void {
  for (const player of playersIn(guild, world)) if (isOfficer(guild.members.get(player.id)!)) tellApplicants(player);
}

/** What stands on a list changes slowly: members only hear of it. */
export function tellList(player: Player): void {
  const { world } = player;
  const guilds = guildsOf(world)
    .on(player.role.zone_id)
    .sort((a, b) => Number(a.isFull) - Number(b.isFull) || b.lev - a.lev);
  player.send(18006, {
    guild_list: guilds.map((guild) => {
      const leader = speakerOf(guild.leader, world);
      return {
        guild_id: int64.from(guild.id),
        name: guild.name,
        lev: guild.lev,
        board: guild.board,
        leader_name: leader.name,
        leader_id: leader.rid,
        leader_lev: leader.lev,
        mem_num: guild.members.size,
        max_mem_num: guild.places,
        in_apply: guild.applicants.has(player.id) ? 1 : 0,
        fc: strengthOf(guild, world),
        join_lev: guild.joinLevel,
        join_type: guild.joinType,
        flag_id: guild.flag,
        banner: guild.banner,
      };
    }),
  });
}

/** Somebody has come or has another post. */
function tellChanged(guild: Guild, id: number, world: World): void {
  const members = [memberOf(id, guild.members.get(id)!, world)];
  for (const player of playersIn(guild, world)) {
    player.send(18010, { flag: ENews.changed, members }, id);
    tellGuild(player);
  }
}

// ---- Coming and going

const roleIn = (guild: Guild | undefined, post = 0) => ({
  guild_id: int64.from(guild?.id ?? 0),
  guild_name: guild?.name ?? '',
  guild_job: post,
});

/** Why somebody can't be in that guild. */
export function joinRefusal(id: number, guild: Guild | undefined, world: World): Refusal {
  const { lev, zone_id } = speakerOf(id, world);
  if (!guild || guild.zone !== zone_id) return '军团不存在';
  if (guildOf(id, world)) return '已加入军团';
  if (lev < Math.max(EFunOpenLevel.guild, guild.joinLevel)) return '等级不足';
  return guild.isFull ? '军团已满员' : undefined;
}

export function join(guild: Guild, id: number, world: World, post = Member): void {
  const asked = guildsOf(world).list.filter((one) => one.applicants.has(id));
  guildsOf(world).join(guild, id, post);
  for (const one of asked) tellOfficers(one, world);
  const player = world.findById(id);
  if (player) {
    setRole(player, roleIn(guild, post));
    player.did(EAchieveType.joinGuild);
  }
  tellChanged(guild, id, world);
}

/** The guild goes on without him, unless he has led it: then it ends. */
export function leave(guild: Guild, id: number, world: World): void {
  const isEnd = guild.members.get(id) === Leader;
  const leaving = isEnd ? [...guild.members.keys()] : [id];
  const members = isEnd ? [] : [memberOf(id, guild.members.get(id)!, world)];
  for (const one of leaving) {
    guildsOf(world).leave(guild, one);
    const player = world.findById(one);
    if (!player) continue;
    setRole(player, roleIn(undefined));
    if (one !== id) player.send(18099, { msg: '军团已解散' });
  }
  for (const player of playersIn(guild, world)) {
    player.send(18010, { flag: ENews.left, members }, id);
    tellGuild(player);
  }
}

/** A guild has one leader: whoever was it before becomes a member. */
export function setPost(guild: Guild, id: number, post: Positions, world: World): void {
  const changes: [number, Positions][] =
    post === Leader
      ? [
          [guild.leader, Member],
          [id, post],
        ]
      : [[id, post]];
  for (const [who, to] of changes) guild.members.set(who, to);
  for (const [who, to] of changes) {
    const player = world.findById(who);
    if (player) setRole(player, { guild_job: to });
    tellChanged(guild, who, world);
  }
}

export function rename(guild: Guild, name: string, world: World): void {
  Object.assign(guild, { name, banner: name.slice(0, 2) });
  for (const player of playersIn(guild, world)) {
    setRole(player, { guild_name: name });
    tellGuild(player);
  }
}

/** Somebody would like to join. */
export function apply(guild: Guild, id: number, world: World): void {
  guild.applicants.add(id);
  tellOfficers(guild, world);
}
