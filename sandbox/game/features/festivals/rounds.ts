import type { activityIds } from '../../../../src/features/activities/DesenoActivityConst';
import { ETaskState } from '../../../../src/player/goals/Goal';
import type { Goods } from '../../../world/awards';
import { merged, type Reward } from '../../goodsRules';
import { sendMail } from '../../mail';
import { partOf, type Player } from '../../Player';
import { isRunning, roundOf } from '../activities/calendar';

export const startOf = (player: Player, id: number): number => roundOf(player, id)?.start ?? 0;

/** What a player has done in an activity begins anew with each round; a round is known by its start. */
export function partOfRound<Part>(create: (player: Player, start: number) => Part) {
  const parts = partOf(() => new Map<string, Part>());
  return (player: Player, id: number, start = startOf(player, id)): Part => {
    const key = `${id} ${start}`;
    if (!parts(player).has(key)) parts(player).set(key, create(player, start));
    return parts(player).get(key)!;
  };
}

/** The sample player has been in the game for longer than he has been here: a round that ran then knows him. */
export const hasPast = (player: Player, start: number): boolean => !player.isNewcomer && player.createdAt > start && start > 0;

/** How the state of an activity begins: nothing is open in one that is over. */
export const opening = (player: Player, id: activityIds) => ({
  activity_id: id,
  status: isRunning(player, id) ? 1 : 0,
  end_time: roundOf(player, id)?.end ?? 0,
});

/** Several activities share a state: the one that runs, else the last one. */
export const latest = (player: Player, ids: readonly activityIds[]): activityIds =>
  ids.find((id) => isRunning(player, id)) ?? ids.reduce((last, id) => (startOf(player, id) > startOf(player, last) ? id : last));

export const stateOf = (isClaimed: boolean, isReached: boolean): ETaskState =>
  isClaimed ? ETaskState.gain : isReached ? ETaskState.finish : ETaskState.doing;

export const itemsOf = (goods: Goods) => goods.map(([base_id, quantity]) => ({ base_id, quantity }));
export const rewardsIn = (goods: Goods): Reward[] => goods.map(([base_id, num]) => ({ base_id, num }));

/** What was reached and not taken comes by mail. */
export function payOut(player: Player, name: string, due: readonly Goods[]): void {
  const goods = merged(due.flatMap(rewardsIn));
  if (goods.length) sendMail(player, name, '节日活动已经结束，主公尚未领取的奖励请查收。', goods);
}
