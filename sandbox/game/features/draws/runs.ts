import { activityIds } from '../../../../src/features/activities/DesenoActivityConst';
import {
  artifactDrawData,
  type DrawRow,
  type DrawTable,
  eastHanData,
  famousCallData,
  type GoodsPrizeRow,
  type HeroPrizeRow,
  newHeroCallData,
} from '../../../../src/features/activities/festivals/draws/drawTables';
import { ETaskState } from '../../../../src/player/goals/Goal';
import { int64 } from '../../../../src/net/int64';
import { DRAW_STAGES, DRAW_TOKENS, STAGE_COUNTS } from '../../../world/festivalDraws';
import { EDeed } from '../../../world/deeds';
import { contentOf } from '../../../world/tables';
import type { Refusal } from '../../answers';
import { dayOf, nextHour } from '../../Clock';
import { merged, type Reward, rewardsOf } from '../../goodsRules';
import { sendMail } from '../../mail';
import { partOf, type Player } from '../../Player';
import { charge, canPay } from '../../wealth';
import { isRunning, roundOf } from '../activities/calendar';
import { LIKENESS } from '../fights/stored';
import { Lottery, type Waits } from './lottery';

const { activity_id1102, activity_id2001, activity_id2002, activity_id2501, activity_id2801 } = activityIds;
const TEN = 10;
/** The player's countdown may be ahead by so many seconds. */
const EARLY = 2;

/** A draw that festivals bring. */
export interface FestivalDraw {
  id: activityIds;
  row: DrawRow;
  lottery: Lottery;
  token: number;
  /** The deed that tasks count. */
  counts: EDeed;
  /** The fight that shows what the featured one can do. */
  record: number;
}

type Table = DrawTable<HeroPrizeRow> | DrawTable<GoodsPrizeRow>;

const drawOf = (name: string, id: activityIds, token: number, counts: EDeed, record: number): FestivalDraw => {
  const table = contentOf(name) as Table;
  const row = Object.values(table['1']).find(({ activity_id }) => activity_id === id)!;
  return { id, row, lottery: new Lottery(table, id), token, counts, record };
};

export const DRAWS: readonly FestivalDraw[] = [
  drawOf(newHeroCallData, activity_id2801, DRAW_TOKENS.newHero, EDeed.festivalHeroes, LIKENESS.newHero),
  drawOf(famousCallData, activity_id1102, DRAW_TOKENS.famous, EDeed.festivalHeroes, LIKENESS.famous),
  drawOf(eastHanData, activity_id2001, DRAW_TOKENS.kits, EDeed.festivalKits, LIKENESS.kits),
  drawOf(eastHanData, activity_id2002, DRAW_TOKENS.kits, EDeed.festivalKits, LIKENESS.kits),
  drawOf(artifactDrawData, activity_id2501, DRAW_TOKENS.artifact, EDeed.festivalArtifacts, LIKENESS.artifact),
];

/** How far a player is with a draw in one round of its activity. */
interface Run {
  start: number;
  drawn: number;
  readonly claimed: Set<number>;
  /** The last day whose free draw is gone. */
  freeDay: number;
}

const runs = partOf(() => new Map<number, Run>());

/** Who has played for some days has drawn already, and the new hero is near. */
const BEGUN = { drawn: 26, claimed: [STAGE_COUNTS[0]], waits: [[100, 88]] as const };
const NEW = { drawn: 0, claimed: [], waits: [] };
const beginningOf = (player: Player, id: activityIds) => (id === activity_id2801 && !player.isNewcomer ? BEGUN : NEW);

/** By the token that pays: promises outlast a festival, and the next edition keeps them. */
const promised = partOf(
  (player) => new Map<number, Waits>(DRAWS.map(({ id, token }) => [token, new Map(beginningOf(player, id).waits)])),
);
const waitsOf = (player: Player, { token }: FestivalDraw): Waits => promised(player).get(token)!;

function runOf(player: Player, { id }: FestivalDraw): Run {
  const start = roundOf(player, id)?.start ?? 0;
  let run = runs(player).get(id);
  if (!run || run.start !== start) {
    const { drawn, claimed } = run ? NEW : beginningOf(player, id);
    run = { start, drawn, claimed: new Set(claimed), freeDay: 0 };
    runs(player).set(id, run);
  }
  return run;
}

// ---- What is told

export function freeOf(player: Player, draw: FestivalDraw) {
  const now = player.world.now();
  const { freeDay } = runOf(player, draw);
  const isFree = isRunning(player, draw.id) && freeDay < dayOf(now);
  return { left_free_times: Number(isFree), next_free_time: nextHour(freeDay > dayOf(now) ? now + EARLY : now, [0]) };
}

export const leftOf = (player: Player, draw: FestivalDraw): number[] =>
  draw.lottery.promises.map((promise) => draw.lottery.left(waitsOf(player, draw), promise));

const rewardAt = ({ id }: FestivalDraw, stage: number) => DRAW_STAGES[id]?.[STAGE_COUNTS.indexOf(stage as 10)];

export function stagesOf(player: Player, draw: FestivalDraw) {
  const { drawn, claimed } = runOf(player, draw);
  const stage_list = (DRAW_STAGES[draw.id] ?? []).map(([base_id, quantity], i) => {
    const stage = STAGE_COUNTS[i];
    const status = claimed.has(stage) ? ETaskState.gain : drawn >= stage ? ETaskState.finish : ETaskState.doing;
    return { stage, status, items: [{ base_id, quantity }] };
  });
  return { cur_stage: drawn, stage_list };
}

export function stateOf(player: Player, draw: FestivalDraw) {
  const round = roundOf(player, draw.id);
  return {
    activity_id: draw.id,
    unique_id: draw.row.unique_id,
    status: Number(isRunning(player, draw.id)),
    start_time: round?.start ?? 0,
    end_time: round?.end ?? 0,
    record_id: int64.from(draw.record),
    ...freeOf(player, draw),
    ...stagesOf(player, draw),
  };
}

// ---- What the player does

export interface Drawn {
  refusal?: Refusal;
  prizes: readonly Reward[];
  /** What gold has bought beside them. */
  extra: readonly Reward[];
}

const refused = (refusal: NonNullable<Refusal>): Drawn => ({ refusal, prizes: [], extra: [] });

/** Takes what is there first: a free draw, tokens, gold. */
export function take(player: Player, draw: FestivalDraw | undefined, times: number): Drawn {
  if (!draw) return refused('活动已结束');
  if (times !== 1 && times !== TEN) return refused('参数错误');
  const run = runOf(player, draw);
  const isSingle = times === 1;
  const today = dayOf(player.world.now() + EARLY);
  let extra: Reward[] = [];
  if (isSingle && run.freeDay < today) run.freeDay = today;
  else {
    const tokens = rewardsOf(isSingle ? draw.row.single_item_loss : draw.row.multi_item_loss);
    const hasTokens = canPay(player, tokens);
    const refusal = charge(
      player,
      hasTokens ? tokens : rewardsOf(isSingle ? draw.row.single_gold_loss : draw.row.multi_gold_loss),
    );
    if (refusal) return refused(refusal);
    if (!hasTokens) extra = rewardsOf(isSingle ? draw.row.single_award : draw.row.multi_award);
  }
  run.drawn += times;
  const chance = () => player.chance(`draw ${draw.id}`);
  return { prizes: Array.from({ length: times }, () => draw.lottery.draw(waitsOf(player, draw), chance)), extra };
}

/** Returns what the stage gives, or why it gives nothing. */
export function claimStage(player: Player, draw: FestivalDraw | undefined, stage: number): Reward[] | NonNullable<Refusal> {
  if (!draw) return '活动已结束';
  const reward = rewardAt(draw, stage);
  const { drawn, claimed } = runOf(player, draw);
  if (!reward || drawn < stage) return '目标尚未达成';
  if (claimed.has(stage)) return '该奖励已领取';
  claimed.add(stage);
  return [{ base_id: reward[0], num: reward[1] }];
}

/** A round is over: what was reached and not claimed comes by mail. */
export function endRun(player: Player, draw: FestivalDraw, start: number): void {
  const run = runs(player).get(draw.id);
  if (!run || run.start !== start) return;
  const due = STAGE_COUNTS.filter((stage) => rewardAt(draw, stage) && run.drawn >= stage && !run.claimed.has(stage));
  if (!due.length) return;
  for (const stage of due) run.claimed.add(stage);
  const goods = merged(due.map((stage) => ({ base_id: rewardAt(draw, stage)![0], num: rewardAt(draw, stage)![1] })));
  sendMail(player, `${draw.row.activity_name}奖励`, '活动已经结束，主公尚未领取的阶段奖励请查收。', goods);
}
