/*
 * Lets players levy coins a limited number of times per tier and round. A levy checks what is
 * left, takes the price, pays coins by the player's level and counts the deed. A repeating clock
 * event gives every player in the world full counts again and tells him so.
 */
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { REFRESH_HOURS, taxTable, TIERS } from '../../world/taxes';
import { levyShare } from '../../world/vip';
import { answerTo, type Refusal } from '../answers';
import { nextHour } from '../Clock';
import { gold } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';

const REWARDS = Object.values(taxTable()['2']);

/**
 * Builds a new map per call, since levy changes it and players must not share one.
 */
const allLevies = () => new Map(TIERS.map(({ type, times }) => [type, times]));

/** How often a player may still levy, by tier. */
const levies = partOf(() => ({ left: allLevies() }));

function tell(player: Player): void {
  const tax_list = TIERS.map(({ type }) => ({ type, left_times: levies(player).left.get(type)! }));
  player.send(30701, { left_refresh_time: nextHour(player.world.now(), REFRESH_HOURS), tax_list });
}

function levy(player: Player, type: number): Refusal {
  const { left } = levies(player);
  const times = left.get(type) ?? 0;
  if (!times) return '本轮征收次数已用完';
  // Types count from 1 in the order of TIERS. An unknown type has no times left and was refused
  // above, before this lookup.
  const refusal = charge(player, gold(TIERS[type - 1].price));
  if (refusal) return refusal;
  const { lev } = player.role;
  const reward = REWARDS.find((row) => row.type === type && lev >= row.level_lower && lev <= row.level_upper);
  // The share is a percentage on top: 1000 coins with a share of 20 make 1200, and fractions are
  // dropped.
  const coins = Math.floor(((reward?.award['0'].num ?? 0) * (100 + levyShare(player.role.vip_lev))) / 100);
  give(player, [{ base_id: PropsConst.BASE_ID_ICON, num: coins }], ENoticeKind.drops);
  // Counted after payment, so that a refused charge costs no turn.
  left.set(type, times - 1);
  player.did(EAchieveType.taxesLevy);
  return undefined;
}

/** Levies, renewed at their hours for everybody at once. */
export const feature: ServerFeature = {
  replies: {
    30701: tell,

    30702(player, { type }) {
      const refusal = levy(player, type);
      player.send(30702, { ...answerTo(refusal), type, left_times: levies(player).left.get(type) ?? 0 });
    },
  },
  start(world) {
    world.clock.repeat(
      (now) => nextHour(now, REFRESH_HOURS),
      () => {
        for (const player of world.players) {
          levies(player).left = allLevies();
          tell(player);
        }
      },
    );
  },
};
