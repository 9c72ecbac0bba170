import { ERoundFightType } from '../../../src/battle/FightConst';
import { activityIds } from '../../../src/features/activities/DesenoActivityConst';
import { mainGuardData, type GuardTable } from '../../../src/features/idle/hangupTables';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { privilege } from '../../../src/player/payments/WelfareConst';
import { chapterOf, LAST_STAGE } from '../../world/campaign';
import { sceneFor } from '../../world/fightScenes';
import { hasteOfCity } from '../../world/strengths';
import { contentOf } from '../../world/tables';
import { answerTo, type Refusal } from '../answers';
import { dayOf } from '../Clock';
import { gold, merged, type Reward, rewardsOf } from '../goodsRules';
import { profileOf } from '../people';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { amountOf, charge, give } from '../wealth';
import { isRunning } from './activities/calendar';
import { findTokens } from './activities/markets';
import { cityProfile } from './campaign/cities';
import { recordOf, seedFrom } from './fights/records';
import { strengthenedTeam } from './fights/teams';
import { MAIN_LINE_UP, rosterOf } from './heroes/roster';
import { hasPrivilege } from './privileges';

const { stageData, bossAwardData } = contentOf(mainGuardData) as GuardTable;
const AWARDS = Object.values(bossAwardData);

const MINUTE = 60;
/** Minutes that the chest holds, and as many more for each VIP level. */
const CHEST = { minutes: 480, forVip: 60 };
const FIRST_HOURS = 3;
const QUICK_MINUTES = 120;
/** What the client is told that its income comes from. */
const QUICK_FIGHT = 2;
/** With the privilege there are more free fights, and some can be bought. */
const QUICK = { usual: { free: 1, paid: 0 }, privileged: { free: 3, paid: 8 }, price: 20 };
const MOST_TRAVEL = 22_000;
/** What a stage shows comes every so many minutes: the second kind after twice as long, and so on. In less it comes by chance. */
const GOODS_EVERY = 90;
const VIP_SHARE = { from: 3, each: 0.05 };
const FIRST_STAGE = 58;

/** How far a player has come, and since when the chest fills. */
class Campaign {
  stage = FIRST_STAGE;
  /** The last city of a chapter has fallen: the next one waits to be opened. */
  waiting = 0;
  hasAll = false;
  readonly claimed = new Set<number>();
  filledSince: number;

  constructor({ world, isNewcomer }: Player) {
    if (isNewcomer) {
      this.stage = 1;
      this.filledSince = world.now();
      return;
    }
    this.filledSince = world.now() - FIRST_HOURS * 60 * MINUTE;
    for (const { stage_id } of AWARDS) if (stage_id < FIRST_STAGE - 10) this.claimed.add(stage_id);
  }

  hasBeaten(stage: number): boolean {
    return stage < this.stage || (stage === this.stage && (this.waiting > 0 || this.hasAll));
  }
}

export const campaignOf = partOf((player) => new Campaign(player));

/** Today's quick fights. */
const quickFights = partOf(() => ({ free: 0, paid: 0 }), dayOf);

export function quickFightsLeft(player: Player) {
  const { free, paid } = quickFights(player);
  const most = hasPrivilege(player, privilege.quickFight) ? QUICK.privileged : QUICK.usual;
  return {
    left_free_count: Math.max(most.free - free, 0),
    left_buy_count: Math.max(most.paid - paid, 0),
    next_cost: QUICK.price * (paid + 1),
  };
}

const mostMinutes = ({ role }: Player): number => CHEST.minutes + CHEST.forVip * role.vip_lev;

function tellCampaign(player: Player): void {
  const campaign = campaignOf(player);
  const { stage, waiting, claimed, filledSince, hasAll } = campaign;
  player.send(14101, {
    cur_id: stage,
    reward_ids: [...claimed].map((id) => ({ id })),
    last_time: filledSince,
    max_minute: mostMinutes(player),
    ...quickFightsLeft(player),
    is_active: hasPrivilege(player, privilege.quickFight) ? 1 : 0,
    chapter_ids: Array.from({ length: chapterOf(stage) }, (_, i) => ({ chapter_id: i + 1 })),
    need_to_active: waiting,
    pass_all: hasAll ? 1 : 0,
    is_activity_open: isDoubled(player) ? 1 : 0,
  });
}

/** Quick fights bring twice as much while they are a race. */
const isDoubled = (player: Player): boolean => isRunning(player, activityIds.activity_id1301);

/** What the stage yields in so many minutes. */
function incomeOf(player: Player, minutes: number): Reward[] {
  const { stage } = campaignOf(player);
  const row = stageData[stage];
  const share = 1 + Math.max(0, player.role.vip_lev - VIP_SHARE.from) * VIP_SHARE.each;
  const room = Math.max(0, MOST_TRAVEL - amountOf(player, PropsConst.BASE_ID_TRAVEL));
  const goods = rewardsOf(row.show_reward).map(({ base_id, num }, i) => ({
    base_id,
    num: num * Math.floor(minutes / (GOODS_EVERY * (i + 1)) + player.chance('chest')),
  }));
  return [
    { base_id: PropsConst.BASE_ID_EXP, num: Math.floor(row.pm_role_exp * minutes * share) },
    { base_id: PropsConst.BASE_ID_HERO_EXP, num: row.pm_hero_exp * minutes },
    { base_id: PropsConst.BASE_ID_ICON, num: Math.floor(row.pm_coin * minutes * share) },
    { base_id: PropsConst.BASE_ID_TRAVEL, num: Math.min(row.pm_info * minutes, room) },
    ...goods,
  ].filter(({ num }) => num > 0);
}

/** Pays for so many minutes, and shows it after the answer. */
function payIncome(player: Player, minutes: number, type: number, answer: () => void): void {
  const share = type === QUICK_FIGHT && isDoubled(player) ? 2 : 1;
  const rewards = merged(incomeOf(player, minutes * share));
  give(player, rewards);
  answer();
  const list = [...rewards, ...findTokens(player, minutes)].map(({ base_id, num }) => ({ base_id, bind: 1, num }));
  player.send(14106, { list, res: minutes * MINUTE, type });
}

function refusalOf(player: Player): Refusal {
  const { stage, waiting, hasAll } = campaignOf(player);
  if (hasAll) return '全部关卡已挑战成功';
  if (waiting) return '请先开启下一章';
  if (player.role.lev < stageData[stage].lev_limit) return '等级不足，请提升等级！';
  if (!rosterOf(player).lineUp(MAIN_LINE_UP).length) return '请先上阵武将';
  return undefined;
}

/** The city has fallen. */
function advance(player: Player): void {
  const campaign = campaignOf(player);
  const { stage } = campaign;
  if (stage === LAST_STAGE) campaign.hasAll = true;
  else if (chapterOf(stage + 1) > chapterOf(stage)) campaign.waiting = chapterOf(stage) + 1;
  else campaign.stage++;
  player.did(EAchieveType.level1, stage);
}

export const feature: ServerFeature = {
  replies: {
    14101: tellCampaign,

    14102(player) {
      const campaign = campaignOf(player);
      const { stage } = campaign;
      const refusal = refusalOf(player);
      if (refusal) {
        player.send(14102, { res: 2, msg: refusal, next_id: stage, pass_all: campaign.hasAll ? 1 : 0 });
        return;
      }
      const times = { attack: hasteOfCity(stage) };
      const record = recordOf({
        type: ERoundFightType.hangup,
        scene: sceneFor(chapterOf(stage)),
        attacker: strengthenedTeam(profileOf(player.id, player.world)!, { times }),
        defender: strengthenedTeam(cityProfile(stage), { times }),
        seed: seedFrom(player.chance('cities')),
        startTime: player.world.now(),
      });
      const hasWon = record.result === 1;
      if (hasWon) {
        advance(player);
        give(player, rewardsOf(stageData[stage].reward), ERewardKind.fight);
      }
      player.send(14102, { res: hasWon ? 1 : 0, msg: '', next_id: campaign.stage, pass_all: campaign.hasAll ? 1 : 0 });
      if (hasWon && AWARDS.some(({ stage_id }) => stage_id === stage)) player.send(14107, { guard_ids: [{ id: stage }] });
      player.send(14002, record);
    },

    14103(player) {
      const campaign = campaignOf(player);
      const now = player.world.now();
      const minutes = Math.min(Math.floor((now - campaign.filledSince) / MINUTE), mostMinutes(player));
      if (minutes < 1) {
        player.send(14103, { ...answerTo('挂机时间不足1分钟'), last_time: campaign.filledSince });
        return;
      }
      payIncome(player, minutes, 1, () => {
        campaign.filledSince = now;
        player.send(14103, { ...answerTo(), last_time: now });
      });
    },

    14104(player, { id }) {
      const campaign = campaignOf(player);
      const row = AWARDS.find(({ stage_id }) => stage_id === id);
      const refusal = !row || !campaign.hasBeaten(id) ? '尚未通关该关卡' : campaign.claimed.has(id) ? '奖励已领取' : undefined;
      if (row && !refusal) {
        campaign.claimed.add(id);
        give(player, rewardsOf(row.reward), ENoticeKind.popup);
      }
      player.send(14104, { ...answerTo(refusal), id });
    },

    14105(player) {
      const today = quickFights(player);
      const { left_free_count, left_buy_count, next_cost } = quickFightsLeft(player);
      const answer = (refusal?: Refusal) => player.send(14105, { ...answerTo(refusal), ...quickFightsLeft(player) });
      const refusal = left_free_count ? undefined : left_buy_count ? charge(player, gold(next_cost)) : '次数已满！';
      if (refusal) return answer(refusal);
      if (left_free_count) today.free++;
      else today.paid++;
      player.did(EAchieveType.quicklyFight);
      payIncome(player, QUICK_MINUTES, QUICK_FIGHT, answer);
    },

    14108(player, { chapter_id }) {
      const campaign = campaignOf(player);
      const isWaiting = campaign.waiting > 0 && campaign.waiting === chapter_id;
      if (isWaiting) {
        campaign.waiting = 0;
        campaign.stage++;
      }
      player.send(14108, { ...answerTo(isWaiting ? undefined : '该章节尚未开启'), chapter_id, next_id: campaign.stage });
    },
  },
  dayBegins: tellCampaign,
  activity(player, id) {
    if (id === activityIds.activity_id1301) tellCampaign(player);
  },
  privilege(player, id) {
    if (id === privilege.quickFight) tellCampaign(player);
  },
  words: {
    关卡(player, stage) {
      if (!stageData[stage]) return undefined;
      Object.assign(campaignOf(player), { stage, waiting: 0, hasAll: false });
      tellCampaign(player);
      return stageData[stage].name;
    },
  },
};
