import { buyType, dailyDungeonType } from '../../../src/features/dungeons/DailyDungeonConst';
import { type DungeonBaseConfig, type FairylandTable, fairylandData } from '../../../src/features/dungeons/dungeonTables';
import { RankType } from '../../../src/features/rank/RankConst';
import { int64 } from '../../../src/net/int64';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { EDeed } from '../../world/deeds';
import { contentOf } from '../../world/tables';
import { answerTo, type Refusal } from '../answers';
import { gold, merged, type Reward, rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { profileOf } from '../people';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import { battle, lineUpFor, victory } from './dungeons/battles';
import { byAreas, byFloor, weakestOn } from './dungeons/others';
import {
  AREA_PRIVILEGE,
  clearsOf,
  isDaily,
  KINDS,
  levelOf,
  openStages,
  priceOf,
  purchasesOf,
  STAGES,
  TOWER,
  triesLeft,
  triesOf,
} from './dungeons/progress';
import { recordOf, seedFrom } from './fights/records';
import { storedFights } from './fights/stored';
import { rosterOf } from './heroes/roster';
import { hasPrivilege } from './privileges';
import { ranked } from './rankings';

const { runningMan, coin, exp, fairyland } = dailyDungeonType;
/** From this level on the client hears of the secret areas without asking. */
const TOLD_OF_AREAS = 95;
/** One win in so many brings one of the things that a stage only shows. */
const RARE = 5;
const MONDAY = 1;
const AWARDS_BY_PLACE = Object.values((contentOf(fairylandData) as FairylandTable).secretAreaRank);

const hasWon = (player: Player, { id, type }: DungeonBaseConfig): boolean => clearsOf(player, type).has(id);

function tell(player: Player, type: dailyDungeonType): void {
  const dungeon_list = type === fairyland ? openStages(player).map(({ id }) => ({ dungeon_id: id })) : [];
  const his_list = [...clearsOf(player, type)]
    .filter(([id]) => STAGES[id].type === type)
    .sort(([a], [b]) => a - b)
    .map(([id, { count, first, isClaimed }]) => {
      const isWaiting = STAGES[id].pass_award !== '' && !isClaimed;
      return { dungeon_id: id, count, first_time: first, is_pass_award: isWaiting ? 0 : 1 };
    });
  const { entered, bought } = triesOf(player, type);
  const counts = { enter_count: entered, buy_count: bought, total_buy_count: purchasesOf(player, type) };
  player.send(11004, { type, dungeon_list, his_list, ...counts }, type);
}

function tellAll(player: Player): void {
  for (const kind of KINDS) if (kind !== fairyland || player.role.lev >= TOLD_OF_AREAS) tell(player, kind);
}

// ---- What is allowed

function areaRefusal(player: Player, stage: DungeonBaseConfig): Refusal {
  if (!openStages(player).includes(stage)) return '该秘境今日未开放';
  const [, realm, count] = /(\d),(\d)/.exec((stage.enter_conds || {})['2'].target_value)!.map(Number);
  const roster = rosterOf(player);
  const heroes = roster.lineUp(lineUpFor(stage)).filter(({ id }) => roster.find(id)?.realm === realm);
  return heroes.length < count ? '上阵武将不符合秘境要求' : undefined;
}

/** But for the tries that are left. */
function fightRefusal(player: Player, stage: DungeonBaseConfig | undefined): Refusal {
  if (!stage) return '副本不存在';
  const before = STAGES[stage.pre_id];
  const level = levelOf(stage.enter_conds);
  if (before && !hasWon(player, before)) return '请先通关前置关卡';
  if (player.role.lev < level) return `等级达到${level}级开启`;
  if (!rosterOf(player).lineUp(lineUpFor(stage)).length) return '请先上阵武将';
  return stage.type === fairyland ? areaRefusal(player, stage) : undefined;
}

function sweepRefusal(player: Player, stage: DungeonBaseConfig | undefined): Refusal {
  if (!stage || !hasWon(player, stage)) return '尚未通关该关卡';
  return stage.type === fairyland && !openStages(player).includes(stage) ? '该秘境今日未开放' : undefined;
}

/** Nobody pays for a try that he couldn't use for what he wants. */
function purchaseRefusal(player: Player, stage: DungeonBaseConfig, type: buyType): Refusal {
  const refusal =
    type === buyType.tiaozhan ? fightRefusal(player, stage) : type === buyType.saodang ? sweepRefusal(player, stage) : undefined;
  if (refusal) return refusal;
  return triesOf(player, stage.type).bought < purchasesOf(player, stage.type) ? undefined : '今日购买次数已用完';
}

/** A floor that was never climbed takes no try. */
const takesTry = (player: Player, stage: DungeonBaseConfig): boolean => stage.type !== runningMan || hasWon(player, stage);
const noTryLeft = (player: Player, { type }: DungeonBaseConfig): Refusal =>
  triesLeft(player, type) > 0 ? undefined : '今日挑战次数已用完';

// ---- What it brings

function rewardsFor(player: Player, { award, first_award, show_award }: DungeonBaseConfig, isFirst: boolean): Reward[] {
  const rare = rewardsOf(show_award);
  const extra = rare.length && player.chance('dungeons') < 1 / RARE ? [player.pick('dungeons', rare)] : [];
  return merged([...rewardsOf(award), ...(isFirst ? rewardsOf(first_award) : []), ...extra]);
}

/** A try has brought something, by a fight or without one. */
function countRun(player: Player, { type }: DungeonBaseConfig): void {
  triesOf(player, type).entered++;
  if (isDaily(type)) player.did(EAchieveType.dailyTimes);
  if (type === coin) player.did(EDeed.coinDungeons);
  if (type === exp) player.did(EDeed.expDungeons);
}

function win(player: Player, stage: DungeonBaseConfig, start: ReturnType<typeof battle>): void {
  const clears = clearsOf(player, stage.type);
  const clear = clears.get(stage.id);
  give(player, rewardsFor(player, stage, !clear), ERewardKind.fight);
  if (takesTry(player, stage)) countRun(player, stage);
  if (clear) {
    clear.count++;
    return;
  }
  const isFloor = stage.type === runningMan;
  const record = isFloor ? storedFights(player.world).store(start, true) : 0;
  clears.set(stage.id, { first: start.startTime, count: 1, isClaimed: false, power: start.attacker.fc, record });
  if (isFloor) player.did(EAchieveType.trainFloor, stage.pass);
}

/** The week's ranking of the secret areas is over. */
function payRanking(player: Player): void {
  const lastMoment = player.world.now() - 1;
  const place = ranked(player, byAreas, lastMoment).findIndex(({ id }) => id === player.id) + 1;
  const row = AWARDS_BY_PLACE.find(({ min, max }) => place >= min && place <= max);
  if (row) sendMail(player, '九州秘境排行奖励', `主公上周在九州秘境排名第${place}，奖励请查收。`, rewardsOf(row.award));
}

const tellPrivilege = (player: Player) => player.send(11008, { is_active: hasPrivilege(player, AREA_PRIVILEGE) ? 1 : 0 });

/** The daily dungeons, the tower and the secret areas. */
export const feature: ServerFeature = {
  replies: {
    11001(player, { dungeon_id }) {
      const stage = STAGES[dungeon_id];
      const refusal = fightRefusal(player, stage) ?? (takesTry(player, stage) ? noTryLeft(player, stage) : undefined);
      player.send(11001, answerTo(refusal));
      if (refusal) return;
      const { world } = player;
      const attacker = profileOf(player.id, world, lineUpFor(stage))!;
      const start = battle(stage, attacker, seedFrom(player.chance('dungeons')), world.now());
      const record = recordOf(start);
      if (stage.type === runningMan) player.did(EDeed.floors);
      if (record.result === 1) win(player, stage, start);
      player.send(14002, record);
    },

    11004: (player, { type }) => KINDS.includes(type) && tell(player, type),

    11005(player, { dungeon_id }) {
      const stage = STAGES[dungeon_id];
      const refusal = sweepRefusal(player, stage) ?? noTryLeft(player, stage);
      if (!refusal) {
        countRun(player, stage);
        if (stage.type === runningMan) player.did(EDeed.floors);
        give(player, rewardsFor(player, stage, false), ENoticeKind.popup);
        tell(player, stage.type);
      }
      player.send(11005, answerTo(refusal));
    },

    11006(player, { dungeon_id }) {
      const clear = clearsOf(player, runningMan).get(dungeon_id);
      const award = rewardsOf(STAGES[dungeon_id]?.pass_award ?? '');
      const refusal = !clear || !award.length ? '尚未通关该关卡' : clear.isClaimed ? '奖励已领取' : undefined;
      if (clear && !refusal) {
        clear.isClaimed = true;
        give(player, award, ENoticeKind.popup);
      }
      player.send(11006, { ...answerTo(refusal), dungeon_id });
    },

    11007(player, { dungeon_id, dungeon_type, type }) {
      const stage = STAGES[dungeon_id];
      const refusal =
        stage?.type === dungeon_type
          ? (purchaseRefusal(player, stage, type) ?? charge(player, gold(priceOf(player, dungeon_type))))
          : '副本不存在';
      if (!refusal) triesOf(player, dungeon_type).bought++;
      player.send(11007, { ...answerTo(refusal), dungeon_id, dungeon_type, type });
    },

    11008: tellPrivilege,

    11015(player, { dungeon_id }) {
      const floor = STAGES[dungeon_id];
      if (floor?.type !== runningMan) return;
      const weakest = weakestOn(player, floor);
      const fights = storedFights(player.world);
      const start = weakest && !weakest.record ? victory(floor, weakest.profile, player.world.now()) : undefined;
      const record = weakest?.record || (start ? fights.store(start) : 0);
      player.send(11015, {
        dungeon_id,
        minfc_role_id: weakest?.profile.rid ?? new int64(),
        minfc_role_name: weakest?.profile.name ?? '',
        minfc_value: weakest?.power ?? 0,
        minfc_record_id: int64.from(record),
        minfc_looks: weakest?.profile.looks ?? [],
        lev: weakest?.profile.lev ?? 0,
        vip_lev: weakest?.profile.vip ?? 0,
        self_record_id: int64.from(clearsOf(player, runningMan).get(dungeon_id)?.record ?? 0),
      });
    },
  },
  dayBegins(player) {
    if (new Date(player.world.now() * 1000).getDay() === MONDAY) payRanking(player);
    tellAll(player);
    player.send(12031, {});
  },
  privilege(player, id) {
    if (id !== AREA_PRIVILEGE) return;
    tellPrivilege(player);
    tellAll(player);
  },
  rankings: { [RankType.runningMan]: byFloor, [RankType.fairyland]: byAreas },
  words: {
    /** All floors up to this one are passed, and no more. */
    过关(player, floors) {
      const clears = clearsOf(player, runningMan);
      for (const { id, pass } of TOWER) {
        if (pass > floors) clears.delete(id);
        else if (!clears.has(id)) clears.set(id, { first: player.world.now(), count: 1, isClaimed: false, power: 0, record: 0 });
      }
      tell(player, runningMan);
      return `过关斩将${floors}层`;
    },
  },
};
