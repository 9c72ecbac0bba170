import { EJoinType, GuildConst, Positions } from '../../../src/features/guild/GuildConst';
import { LONGEST } from '../../../src/features/guild/guildLimits';
import {
  EManage,
  isOfficer,
  mayEditNotice,
  operationsOn,
  POST_AFTER,
  resetPrice,
  sumOf,
} from '../../../src/features/guild/guildRules';
import { AttrNameConst } from '../../../src/common/global/AttrNameConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { ChatChannel } from '../../../src/player/chat/MsgEumn';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { EDeed } from '../../world/deeds';
import { HIGHEST_ACTIVITY } from '../../world/guild';
import { ITEMS } from '../../world/items';
import { answerTo, type Refusal } from '../answers';
import { gold, rewardsOf } from '../goodsRules';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give, showRewards } from '../wealth';
import { say } from './chat/rooms';
import {
  ACTIVITY,
  aid,
  ask,
  countDeed,
  EActive,
  FETE,
  HELP_GOODS,
  LAST_BOX,
  numberOf,
  offer,
  openRequests,
  tellActivity,
  tellFete,
  tellHelp,
} from './guild/deeds';
import { type Guild, guildOf, guildsOf } from './guild/guilds';
import { awaitComers, awaitHelp, decide, decideAbout, enter } from './guild/life';
import {
  apply,
  joinRefusal,
  leave,
  playersIn,
  rename,
  setPost,
  tellApplicants,
  tellGuild,
  tellList,
  tellMembers,
} from './guild/members';
import { nextRow, skillBonus, SKILLS, skillsOf } from './guild/skills';
import { standingOf } from './guild/standing';
import { bonusWith, countPower } from './heroes/roster';

const NO_GUILD = '尚未加入军团';
const NO_RIGHT = '权限不足';
const NOBODY = '对方不在军团中';
const NAME = /^[\p{L}\p{N}]{2,6}$/u;
const LEVELS = { least: 1, most: 60 };
const FLAGS = 4;

type InGuild = (guild: Guild, post: Positions) => Refusal;

/** Does it in the player's guild, if he is in one. */
function inGuild(player: Player, act: InGuild): Refusal {
  const guild = guildOf(player.id, player.world);
  return guild ? act(guild, guild.members.get(player.id)!) : NO_GUILD;
}

const asOfficer = (player: Player, act: (guild: Guild) => Refusal): Refusal =>
  inGuild(player, (guild, post) => (isOfficer(post) ? act(guild) : NO_RIGHT));

/** Does to a member what the player's post allows. */
const toMember = (player: Player, id: number, isMeant: (operation: EManage) => boolean, act: (guild: Guild) => void): Refusal =>
  inGuild(player, (guild, post) => {
    const theirs = guild.members.get(id);
    if (theirs === undefined) return NOBODY;
    if (!operationsOn(post, theirs).some(isMeant)) return NO_RIGHT;
    act(guild);
    return undefined;
  });

// ---- Founding and joining

const nameRefusal = (player: Player, name: string): Refusal => {
  if (!NAME.test(name)) return '请输入2-6个汉字';
  return guildsOf(player.world)
    .on(player.role.zone_id)
    .some((guild) => guild.name === name)
    ? '军团名称已被使用'
    : undefined;
};

const mayJoinBy = (type: number, level: number) => type in EJoinType && level >= LEVELS.least && level <= LEVELS.most;

interface Founding {
  name: string;
  board: string;
  join_type: number;
  need_lev: number;
  flag_id: number;
  banner: string;
}

function found(player: Player, { name, board, join_type, need_lev, flag_id, banner }: Founding): Refusal {
  const { role, world } = player;
  if (guildOf(player.id, world)) return '已加入军团';
  if (role.lev < numberOf('foundingLevel')) return '等级不足';
  if (role.money < numberOf('foundingMoney')) return `充值${numberOf('foundingMoney')}元可创建军团`;
  const isSound = mayJoinBy(join_type, need_lev) && flag_id >= 1 && flag_id <= FLAGS && [...banner].length <= 2;
  if (!isSound || [...board].length > LONGEST.board) return '参数错误';
  const refusal = nameRefusal(player, name) ?? charge(player, gold(numberOf('foundingPrice')));
  if (refusal) return refusal;
  const guild = guildsOf(world).found(role.zone_id, name, banner || undefined);
  Object.assign(guild, { board, flag: flag_id, joinType: join_type, joinLevel: need_lev });
  enter(guild, player.id, world, Positions.Leader);
  return undefined;
}

function applyTo(player: Player, id: number): { refusal?: Refusal; done?: string } {
  const { world } = player;
  const guild = guildsOf(world).find(id);
  const refusal = joinRefusal(player.id, guild, world);
  if (refusal || !guild) return { refusal };
  if (guild.applicants.has(player.id)) return { refusal: '已申请' };
  if (guild.joinType === EJoinType.atOnce) {
    enter(guild, player.id, world);
    return { done: `欢迎加入${guild.name}` };
  }
  apply(guild, player.id, world);
  decideAbout(guild, player);
  return { done: '申请已提交，请耐心等待' };
}

function answerApplicant(player: Player, id: number, accepts: boolean): Refusal {
  return asOfficer(player, (guild) => {
    if (!guild.applicants.has(id)) return '申请不存在';
    const refusal = accepts ? joinRefusal(id, guild, player.world) : undefined;
    if (refusal) return refusal;
    decide(guild, id, accepts, player.world);
    return undefined;
  });
}

function recruit(player: Player): Refusal {
  return asOfficer(player, (guild) => {
    const { world } = player;
    const refusal = guild.recruits ? charge(player, gold(numberOf('recruitPrice'))) : undefined;
    if (refusal) return refusal;
    guild.recruits++;
    for (const one of playersIn(guild, world)) one.send(18022, { count: Math.min(guild.recruits, 255) });
    say(world, player.id, ChatChannel.World, `【${guild.name}】招兵买马，虚位以待！{handle_1,1,申请加入,#177a06,${guild.id}}`);
    awaitComers(guild, world);
    return undefined;
  });
}

// ---- What makes the player stronger

function tellSkills(player: Player): void {
  const { levels, resets } = skillsOf(player);
  player.send(18030, {
    list: [...levels].map(([career, list]) => ({
      career,
      pos_lev_list: list.flatMap((lev, i) => (lev ? [{ pos: i + 1, lev }] : [])),
    })),
    reset_count: resets,
  });
}

function raiseSkill(player: Player, career: number): Refusal {
  const levels = skillsOf(player).levels.get(career);
  if (!levels) return '参数错误';
  return inGuild(player, () => {
    const row = nextRow(levels);
    if (!row) return '该技能已满级';
    if (player.role.lev < row.need_lev) return `需要达到${row.need_lev}级`;
    const refusal = charge(player, rewardsOf(row.loss));
    if (refusal) return refusal;
    levels[row.pos - 1] = row.lev;
    countPower(player);
    countDeed(player.id, EActive.raisesSkill, player.world);
    return undefined;
  });
}

function resetSkills(player: Player, career: number): Refusal {
  const skills = skillsOf(player);
  const levels = skills.levels.get(career);
  const total = sumOf(levels ?? []);
  if (!levels || !total) return '没有可重置的技能';
  return inGuild(player, () => {
    const refusal = charge(player, gold(resetPrice(skills.resets, total)));
    if (refusal) return refusal;
    levels.fill(0);
    skills.resets++;
    give(player, rewardsOf(SKILLS['3'][total].return), ENoticeKind.drops);
    countPower(player);
    return undefined;
  });
}

function claimActivity(player: Player): Refusal {
  return inGuild(player, () => {
    const { activity } = standingOf(player.id, player.world);
    const { exp } = ACTIVITY['2'][activity.lev];
    if (activity.lev >= HIGHEST_ACTIVITY || activity.exp < exp) return '尚未达成领取条件';
    activity.exp -= exp;
    activity.lev++;
    give(player, rewardsOf(ACTIVITY['2'][activity.lev].award), ENoticeKind.popup);
    countPower(player);
    return undefined;
  });
}

// ---- The fete

function makeFete(player: Player, kind: number): Refusal {
  const row = FETE['1'][kind];
  if (!row) return '参数错误';
  return inGuild(player, (guild) => {
    if (standingOf(player.id, player.world).today.fete) return '今日已祭祀';
    const refusal = charge(player, rewardsOf(row.loss));
    if (refusal) return refusal;
    offer(guild, player.id, kind, player.world);
    showRewards(player, [{ base_id: PropsConst.BASE_ID_CONTRIBUTION, num: row.contribution }], ENoticeKind.popup);
    player.did(EAchieveType.guildFete);
    return undefined;
  });
}

function openBox(player: Player, count: number): Refusal {
  return inGuild(player, (guild) => {
    const { boxes } = standingOf(player.id, player.world).today;
    const box = Object.values(FETE['2']).find((one) => one.count === count);
    if (!box || guild.fete < count) return '尚未达成领取条件';
    if (boxes.includes(count)) return '奖励已经领取';
    boxes.push(count);
    give(player, rewardsOf(box.award), ENoticeKind.popup);
    return undefined;
  });
}

// ---- Help

function askForHelp(player: Player, pos: number, baseId: number): Refusal {
  return inGuild(player, (guild) => {
    const { requests } = standingOf(player.id, player.world).today;
    if (pos < 1 || pos > numberOf('helpPlaces') || !HELP_GOODS.includes(baseId)) return '参数错误';
    if (requests.some((request) => request.pos === pos || request.baseId === baseId)) return '今日已求援';
    ask(guild, player.id, pos, baseId, player.world);
    return undefined;
  });
}

/** The first aids of a day cost nothing. */
function giveHelp(player: Player, asker: number, pos: number): { refusal: Refusal; count: number } {
  const { world, id } = player;
  let count = 0;
  const refusal = inGuild(player, (guild) => {
    const open = openRequests(guild, world).find((one) => one.id === asker && one.request.pos === pos);
    if (!open || asker === id) return '该求援已完成';
    const { aids } = standingOf(id, world).today;
    const isFree = aids.free < numberOf('freeAids');
    if (!isFree && aids.paid >= numberOf('paidAids')) return '今日援助次数已用完';
    const shortage = isFree ? undefined : charge(player, gold(numberOf('aidPrice')));
    if (shortage) return shortage;
    aids[isFree ? 'free' : 'paid']++;
    player.did(EDeed.aids);
    aid(id, asker, open.request, world);
    count = open.request.aids;
    return undefined;
  });
  return { refusal, count };
}

function takeHelp(player: Player, pos: number): Refusal {
  return inGuild(player, () => {
    const request = standingOf(player.id, player.world).today.requests.find((one) => one.pos === pos);
    const num = request ? request.aids - request.taken : 0;
    if (!request || !num) return '暂无可领取的援助';
    request.taken = request.aids;
    give(player, [{ base_id: request.baseId, num }], ENoticeKind.drops);
    return undefined;
  });
}

function openLastBox(player: Player): Refusal {
  return inGuild(player, () => {
    const { today } = standingOf(player.id, player.world);
    const done = today.requests.filter(({ taken }) => taken >= numberOf('aidsEach'));
    if (done.length < numberOf('helpPlaces')) return '尚未达成领取条件';
    if (today.hasLastBox) return '奖励已经领取';
    today.hasLastBox = true;
    give(player, LAST_BOX, ENoticeKind.popup);
    return undefined;
  });
}

function callForHelp(player: Player): string {
  const refusal = inGuild(player, (guild) => {
    const { requests } = standingOf(player.id, player.world).today;
    const open = requests.filter(({ aids }) => aids < numberOf('aidsEach'));
    if (!open.length) return '您还未进行求援';
    const goods = open.map(({ baseId }) => ITEMS[baseId].name).join('、');
    say(player.world, player.id, ChatChannel.Guild, `急需${goods}，求各位援手！{open_1,7,前往援助,#177a06}`);
    awaitHelp(guild, player.world);
    return undefined;
  });
  return refusal ?? '求援信息已发布';
}

function tellAll(player: Player): void {
  if (!guildOf(player.id, player.world)) return;
  tellGuild(player);
  tellActivity(player);
  tellSkills(player);
  tellFete(player);
  tellHelp(player);
  if (isOfficer(guildOf(player.id, player.world)!.members.get(player.id)!)) tellApplicants(player);
}

/** Guilds: players found and join them, and live in them with people of the server. */
export const feature: ServerFeature = {
  replies: {
    18000: tellGuild,
    18001: tellMembers,
    18003: (player, founding) => player.send(18003, answerTo(found(player, founding), '创建成功')),
    18004(player, { id }) {
      const { refusal, done } = applyTo(player, id.dataNum);
      player.send(18004, answerTo(refusal, done));
    },
    18005(player) {
      const refusal = inGuild(player, (guild) => {
        leave(guild, player.id, player.world);
        return undefined;
      });
      player.send(18005, answerTo(refusal));
    },
    18006: tellList,
    18008(player, { role_id: { dataNum: id }, post }) {
      const isMeant = (operation: EManage) => POST_AFTER[operation] === post;
      const refusal = toMember(player, id, isMeant, (guild) => setPost(guild, id, post, player.world));
      player.send(18008, answerTo(refusal, '操作成功'));
    },
    18009(player, { role_id: { dataNum: id } }) {
      const isMeant = (operation: EManage) => operation === EManage.expel;
      const refusal = toMember(player, id, isMeant, (guild) => {
        leave(guild, id, player.world);
        player.world.findById(id)?.send(18099, { msg: '您已被请出军团' });
      });
      player.send(18009, answerTo(refusal, '操作成功'));
    },
    18012(player, { content }) {
      const refusal = inGuild(player, (guild, post) => {
        if (!mayEditNotice(post)) return NO_RIGHT;
        if ([...content].length > LONGEST.board) return '内容过长';
        guild.board = content;
        return undefined;
      });
      player.send(18012, { ...answerTo(refusal, '修改成功'), content });
    },
    18013(player, { type, lev }) {
      const refusal = asOfficer(player, (guild) => {
        if (!mayJoinBy(type, lev) && lev !== guild.joinLevel) return '参数错误';
        Object.assign(guild, { joinType: type, joinLevel: lev });
        return undefined;
      });
      player.send(18013, { res: refusal ? 0 : 1, type, lev });
      if (refusal) player.send(18099, { msg: refusal });
    },
    18014: tellApplicants,
    18015: (player, { role_id, type }) =>
      player.send(18015, answerTo(answerApplicant(player, role_id.dataNum, type === 1), type === 1 ? '已同意' : '已拒绝')),
    18019(player, { name }) {
      const refusal = inGuild(player, (guild, post) => {
        if (post !== Positions.Leader) return NO_RIGHT;
        const fault = nameRefusal(player, name) ?? charge(player, gold(numberOf('renamePrice')));
        if (!fault) rename(guild, name, player.world);
        return fault;
      });
      player.send(18019, answerTo(refusal, '修改成功'));
    },
    18020: (player) => player.send(18020, answerTo(recruit(player), '招募公告已发布')),
    18021(player, { role_id: { dataNum: id } }) {
      const isMeant = (operation: EManage) => operation === EManage.transfer;
      const refusal = toMember(player, id, isMeant, (guild) => setPost(guild, id, Positions.Leader, player.world));
      player.send(18021, answerTo(refusal, '团长已转让'));
    },
    18025: tellActivity,
    18026: (player) => player.send(18026, answerTo(claimActivity(player))),
    18030: tellSkills,
    18031: (player, { career }) => player.send(18031, answerTo(raiseSkill(player, career))),
    18032: (player, { career }) => player.send(18032, answerTo(resetSkills(player, career), '重置成功')),
    18035: tellFete,
    18036: (player, { type }) => player.send(18036, answerTo(makeFete(player, type))),
    18037: (player, { num }) => player.send(18037, answerTo(openBox(player, num))),
    18040: tellHelp,
    18041: (player, { pos, base_id }) => player.send(18041, { ...answerTo(askForHelp(player, pos, base_id)), pos, base_id }),
    18042(player, { id, pos }) {
      const { refusal, count } = giveHelp(player, id.dataNum, pos);
      player.send(18042, { ...answerTo(refusal), id, pos, be_count: count });
    },
    18043: (player, { pos }) => player.send(18043, { ...answerTo(takeHelp(player, pos)), pos }),
    18044: (player) => player.send(18044, answerTo(openLastBox(player))),
    18046: (player) => player.send(18046, { msg: callForHelp(player) }),
  },
  words: {
    /** Gives the player a post in his guild. */
    职位(player, post) {
      const refusal = inGuild(player, (guild, own) => {
        if (!(post in GuildConst.PositionName) || own === Positions.Leader) return NO_RIGHT;
        setPost(guild, player.id, post, player.world);
        return undefined;
      });
      return refusal ? undefined : GuildConst.PositionName[post];
    },
  },
  lineUpBonus(player) {
    const { lev } = standingOf(player.id, player.world).activity;
    return bonusWith(player, [...skillBonus(player), ...AttrNameConst.GETATTRLISTBYATTR(ACTIVITY['2'][lev].attr, true)]);
  },
  dayBegins: tellAll,
};
