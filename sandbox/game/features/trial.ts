import { embattleHelpType, embattleType } from '../../../src/battle/formation/EmbattleConst';
import { RankType } from '../../../src/features/rank/RankConst';
import { EndlessTrialConst, statusType } from '../../../src/features/trial/EndlessTrialConst';
import { type TrialTable, trialData } from '../../../src/features/trial/trialTables';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { EDeed } from '../../world/deeds';
import { contentOf } from '../../world/tables';
import { bestStageOf } from '../../world/trial';
import { answerTo, type Refusal } from '../answers';
import { merged, type Reward, rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { profileOf } from '../people';
import { partOf, type Player } from '../Player';
import type { Ranking, ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import type { World } from '../World';
import { recordOf } from './fights/records';
import { ranked } from './rankings';
import { choose, giveUp, inBrief, lend, noteUse, teamWith, tellLendings, thank } from './trial/lending';
import { Run } from './trial/Run';

const { ENDLESS_TRIAL_OPEN_LEV: OPEN_LEVEL } = EndlessTrialConst;
const { '2': STAGES, '3': FIRST_CLEARS, '4': AWARDS_BY_PLACE } = contentOf(trialData) as TrialTable;
/** The next day begins so many stages below the best one. */
const STEPS_BACK = 10;
/** So many stages a day pay what their rows say. */
const FULL_PAY = 5;
const FURTHER_PAY: readonly Reward[] = [
  { base_id: PropsConst.BASE_ID_ICON, num: 2000 },
  { base_id: PropsConst.BASE_ID_HERO_EXP, num: 2500 },
];
/** First victories whose rewards the sample player hasn't claimed yet. */
const WAITING = 2;

/** How far a player has ever come, and today. */
class Trial {
  best = 0;
  readonly claimed = new Set<number>();
  run: Run | undefined;
  /** Today's: where runs begin, and the stages that were won and paid. */
  start = 1;
  readonly passed = new Set<number>();
  /** A run has begun today. */
  hasFought = false;

  constructor({ isNewcomer, role }: Player) {
    if (isNewcomer) return;
    this.best = bestStageOf(role.fc);
    const earned = Object.keys(FIRST_CLEARS)
      .map(Number)
      .filter((stage) => stage <= this.best);
    for (const stage of earned.slice(0, -WAITING)) this.claimed.add(stage);
    this.beginDay();
  }

  beginDay(): void {
    this.start = Math.max(this.best - STEPS_BACK, 1);
    this.passed.clear();
    this.hasFought = false;
  }

  get status(): statusType {
    if (!this.hasFought || !this.run) return statusType.prepare;
    return this.run.isOver ? statusType.end : statusType.fighting;
  }
}

const trialOf = partOf((player) => new Trial(player));

function tell(player: Player, sign: number): void {
  const { best, start, status, passed, claimed } = trialOf(player);
  const ids = (stages: Iterable<number>) => [...stages].map((id) => ({ id }));
  const today = { start_id: start, status, today_max_count: passed.size, today_pass_ids: ids(passed) };
  player.send(11030, { sign, max_id: best, first_award_ids: ids(claimed), ...today }, sign);
}

// ---- Runs

function begin(player: Player, owner: number, place: number): Refusal {
  if (player.role.lev < OPEN_LEVEL) return `角色${OPEN_LEVEL}级开启`;
  const team = teamWith(player, embattleType.trial, embattleHelpType.emdless, owner, place);
  if (typeof team !== 'object') return team;
  const trial = trialOf(player);
  const heroes = team.hero_list.map((hero) => ({ ...hero }));
  trial.run = new Run({ ...team, hero_list: heroes }, trial.start, () => player.chance('trial'));
  trial.hasFought = true;
  player.did(EDeed.trials);
  if (owner) noteUse(owner, player);
  tell(player, 1);
  return undefined;
}

/** Each stage pays once a day. */
function payFor(player: Player, stages: readonly number[]): void {
  const { passed } = trialOf(player);
  const rewards = stages.flatMap((stage) => {
    if (passed.has(stage)) return [];
    passed.add(stage);
    return passed.size <= FULL_PAY ? rewardsOf(STAGES[stage]?.award ?? '') : FURTHER_PAY;
  });
  if (rewards.length) give(player, merged(rewards), ERewardKind.endless);
}

function fight(player: Player, run: Run, buffId: number): { ids: number[]; isWon: boolean } {
  const ids = run.fight(
    run.offers.find(({ id }) => id === buffId)!,
    player.world.now(),
  );
  const trial = trialOf(player);
  const won = run.isOver ? ids.slice(0, -1) : ids;
  payFor(player, won);
  trial.best = Math.max(trial.best, won.at(-1) ?? 0);
  if (won.length) player.did(EAchieveType.heroFar, trial.best);
  return { ids, isWon: !run.isOver };
}

function tellTeam(player: Player, run: Run | undefined): void {
  const hero_list = (run?.team.pos_list ?? []).map(({ id: heroId }) => {
    const hero = run!.team.hero_list.find((one) => one.id === heroId)!;
    const hp_max = run!.fullLifeOf(heroId);
    const hp = Math.round(hp_max * run!.lifeOf(heroId));
    return { ...inBrief(hero), hp, hp_max };
  });
  player.send(11033, { enter_id: run?.stage ?? 0, buff_list: (run?.offers ?? []).map(({ id }) => ({ id })), hero_list });
}

// ---- Its ranking

/** Other people are as far as their power takes them. */
const others = new Map<number, number>();
function bestOfPerson(id: number, world: World): number {
  let best = others.get(id);
  if (best === undefined) {
    const { lev, fc } = profileOf(id, world)!;
    others.set(id, (best = lev < OPEN_LEVEL ? 0 : bestStageOf(fc)));
  }
  return best;
}

/** The best stage ever. */
const byStage: Ranking = (id, world) => {
  const player = world.findById(id);
  const val1 = player ? trialOf(player).best : bestOfPerson(id, world);
  return val1 ? { val1 } : undefined;
};

/** Who has waited for too long has buffs chosen by lot. */
function finishRun(player: Player): void {
  const { run, status } = trialOf(player);
  while (status === statusType.fighting && run && !run.isOver) fight(player, run, player.pick('trial', run.offers).id);
}

function payRanking(player: Player): void {
  const place = ranked(player, byStage).findIndex(({ id }) => id === player.id) + 1;
  const row = Object.values(AWARDS_BY_PLACE).find(({ min, max }) => place >= min && place <= max);
  if (row) sendMail(player, '守卫荆州排行奖励', `主公昨日在守卫荆州中排名第${place}，奖励请查收。`, rewardsOf(row.award));
}

/** The endless trial, and heroes lent to friends for it and for the expedition. */
export const feature: ServerFeature = {
  replies: {
    11030: (player, { sign }) => tell(player, sign),

    11031(player, { buff_id }) {
      const { run, status } = trialOf(player);
      const isWaiting = status === statusType.fighting && run?.offers.some(({ id }) => id === buff_id);
      if (!run || !isWaiting) {
        player.send(11031, { ...answerTo('本次挑战已结束'), is_win: 0, buff_id, ids: [] });
        return;
      }
      const { ids, isWon } = fight(player, run, buff_id);
      player.send(11031, { ...answerTo(), is_win: isWon ? 1 : 0, buff_id, ids: ids.map((id) => ({ id })) });
    },

    11032(player, { id }) {
      const { best, claimed } = trialOf(player);
      const row = FIRST_CLEARS[id];
      const refusal = !row || id > best ? '尚未通关该关卡' : claimed.has(id) ? '奖励已领取' : undefined;
      if (!refusal) {
        claimed.add(id);
        give(player, rewardsOf(row.award), ENoticeKind.popup);
      }
      player.send(11032, { ...answerTo(refusal), id });
    },

    11033(player, { assist_role_id, assist_pos }) {
      const trial = trialOf(player);
      const refusal = trial.status === statusType.fighting ? undefined : begin(player, assist_role_id.dataNum, assist_pos);
      if (refusal) player.send(11099, answerTo(refusal));
      tellTeam(player, refusal ? undefined : trial.run);
    },

    11034(player, { id }) {
      const start = trialOf(player).run?.fights.get(id);
      player.send(11034, { ...answerTo(start ? undefined : '战斗录像已过期'), id });
      if (start) player.send(14002, recordOf(start));
    },

    // Whoever still watches a run that is over may leave it, too.
    11035(player) {
      const { run } = trialOf(player);
      if (run) run.isOver = true;
      player.send(11035, answerTo(run ? undefined : '当前没有进行中的挑战'));
    },

    14020: (player, { type }) => tellLendings(player, type),

    14021(player, { type, hero_id }) {
      player.send(14021, { ...answerTo(lend(player, type, hero_id)), type, hero_id });
    },

    14022(player, { type, role_id }) {
      player.send(14022, { ...answerTo(choose(player, type, role_id.dataNum)), type, role_id });
    },

    14023(player, { type, role_id }) {
      player.send(14023, { ...answerTo(giveUp(player, type, role_id.dataNum)), type, role_id });
    },
  },
  dayBegins(player) {
    finishRun(player);
    payRanking(player);
    thank(player);
    trialOf(player).beginDay();
    tell(player, 1);
  },
  rankings: { [RankType.endlessTrial]: byStage },
  words: {
    /** This stage is the best one, and today begins below it. */
    试炼(player, stage) {
      if (!STAGES[stage]) return undefined;
      const trial = trialOf(player);
      trial.best = stage;
      trial.beginDay();
      tell(player, 1);
      return `守卫荆州${STAGES[stage].name}`;
    },
  },
};
