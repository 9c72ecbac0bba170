import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { REFRESH_HOURS, taxTable, TIERS } from '../../world/taxes';
import { nextHour } from '../Clock';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give, spend } from '../wealth';

const REWARDS = Object.values(taxTable()['2']);

const allLevies = () => new Map(TIERS.map(({ type, times }) => [type, times]));

/** How often a player may still levy, by tier. */
const levies = partOf(() => ({ left: allLevies() }));

function tell(player: Player): void {
  const tax_list = TIERS.map(({ type }) => ({ type, left_times: levies(player).left.get(type)! }));
  player.send(30701, { left_refresh_time: nextHour(player.world.now(), REFRESH_HOURS), tax_list });
}

/** Levies, renewed at their hours for everybody at once. */
export const feature: ServerFeature = {
  replies: {
    30701: tell,

    30702(player, { type }) {
      const { left } = levies(player);
      const times = left.get(type) ?? 0;
      const refuse = (msg: string) => player.send(30702, { res: 0, msg, type, left_times: times });
      if (!times) return refuse('本轮征收次数已用完');
      const price = TIERS[type - 1].price;
      if (price && !spend(player, PropsConst.BASE_ID_GOLD, price)) return refuse('元宝不足');
      const { lev } = player.role;
      const reward = REWARDS.find((row) => row.type === type && lev >= row.level_lower && lev <= row.level_upper);
      give(player, [{ base_id: PropsConst.BASE_ID_ICON, num: reward?.award['0'].num ?? 0 }], ENoticeKind.drops);
      left.set(type, times - 1);
      player.did(EAchieveType.taxesLevy);
      player.send(30702, { res: 1, msg: '', type, left_times: times - 1 });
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
