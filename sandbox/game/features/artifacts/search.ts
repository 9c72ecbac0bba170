/*
 * Runs the search for artifacts: pay settles the cost and find draws the prizes, after which
 * search gives them and answers. Free and gold searches are counted per day, and one promised
 * prize can replace a draw. The modules around it use tellSearches to report the state and promise
 * to set the next prize.
 */
import { searchArtifactData, type SearchTable } from '../../../../src/features/artifacts/artifactTables';
import { ERewardKind } from '../../../../src/player/bag/HeldRewards';
import { contentOf } from '../../../world/tables';
import { answerTo, type Refusal } from '../../answers';
import { dayOf, nextHour } from '../../Clock';
import { drawByOdds, type Reward, rewardsOf } from '../../goodsRules';
import { partOf, type Player } from '../../Player';
import { canPay, charge, give } from '../../wealth';
import { hasPrivilege } from '../privileges';
import { placesAt } from './owned';

const { 1: TARGETS, 4: ODDS } = contentOf(searchArtifactData) as SearchTable;
const TEN = 10;
/** Makes gold searches cheaper. */
const PRIVILEGE = 74;
const PRIVILEGED_SHARE = 0.8;

/**
 * The odds are text in the table and have to be numbers for drawing.
 */
const PRIZES = Object.values(ODDS).map(({ type, item_id, number, prob }) => ({
  type,
  base_id: item_id,
  num: number,
  odds: parseFloat(prob),
}));

/**
 * One count for all types, filled from the first target and begun anew with each day.
 */
const searches = partOf(() => ({ free: TARGETS[1].free_times, gold: TARGETS[1].gold_times }), dayOf);
/** What an operator has promised to the next search. */
const promised = partOf(() => ({ kind: 0 }));

const stateOf = (player: Player) => ({
  left_free_times: searches(player).free,
  next_free_time: nextHour(player.world.now(), [0]),
  left_buy_times: searches(player).gold,
});

export const tellSearches = (player: Player): void =>
  player.send(31401, { ...stateOf(player), active: hasPrivilege(player, PRIVILEGE) ? 1 : 0 });

export function promise(player: Player, kind: number): boolean {
  const isPrize = PRIZES.some(({ base_id }) => base_id === kind);
  // A later promise replaces one not yet redeemed.
  if (isPrize) promised(player).kind = kind;
  return isPrize;
}

/** Takes what is there first: a free search, compasses, gold. */
function pay(player: Player, type: number, times: number): Refusal {
  const target = TARGETS[type];
  const left = searches(player);
  // Refused before any counter is touched. A type without a target ends here, so search can rely
  // on TARGETS[type] after payment.
  if (!target || (times !== 1 && times !== TEN)) return '参数错误';
  if (!placesAt(player.role.lev)) return '等级不足';
  // Only a single search can be free; ten at once go straight to compasses or gold.
  if (times === 1 && left.free) {
    left.free--;
    return undefined;
  }
  const isSingle = times === 1;
  const compasses = rewardsOf(isSingle ? target.single_item_loss : target.multi_item_loss);
  // Ten for gold are a whole day's.
  const isForSale = isSingle ? left.gold > 0 : left.gold === target.gold_times;
  // Without compasses and with gold searches used up, this charge is bound to fail, and its
  // refusal becomes the answer.
  if (canPay(player, compasses) || !isForSale) return charge(player, compasses);
  const share = hasPrivilege(player, PRIVILEGE) ? PRIVILEGED_SHARE : 1;
  const gold = rewardsOf(isSingle ? target.single_gold_loss : target.multi_gold_loss);
  const refusal = charge(
    player,
    gold.map((cost) => ({ ...cost, num: Math.round(cost.num * share) })),
  );
  // Counted only when the gold was paid: one for a single search, ten for ten.
  if (!refusal) left.gold -= times;
  return refusal;
}

function find(player: Player, type: number): Reward {
  const own = promised(player);
  const { kind } = own;
  // Cleared before it is used, so of ten searches only the first brings the promised prize.
  own.kind = 0;
  if (kind) return { base_id: kind, num: 1 };
  const { base_id, num } = drawByOdds(
    PRIZES.filter((prize) => prize.type === type),
    player.chance('artifacts'),
  );
  return { base_id, num };
}

export function search(player: Player, type: number, times: number): void {
  const refusal = pay(player, type, times);
  // Nothing is drawn after a refusal, so a promise survives it.
  const item_list = refusal ? [] : Array.from({ length: times }, () => find(player, type));
  if (!refusal) {
    const { single_award, multi_award } = TARGETS[type];
    // The target's own award comes on top of what was found, but only the finds are listed in the
    // answer.
    give(player, [...item_list, ...rewardsOf(times === 1 ? single_award : multi_award)], ERewardKind.festival);
  }
  player.send(31402, { ...answerTo(refusal), ...stateOf(player), item_list });
}
