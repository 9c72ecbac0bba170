import type { BoxAwardItem } from '../../common/global/GlobalCtrl';
import type { LookEntry } from '../../common/global/RoleInfo';
import { type Figure, figureOf } from '../../player/looks/figures';
import { lookType } from '../../player/looks/SettingConst';
import { boxGoods } from '../../player/rewards/boxGoods';
import { places } from '../../player/widgets/RankReward';
import type { ArenaAwardBand, ArenaEnemyViewData } from './ArenaConst';
import type { ArenaEnemyEntry } from './arenaMessages';
import type { PlaceRewardRow } from './arenaTables';

/** Stands for whoever has chosen no figure. */
const PLAIN_FIGURE = 10_501_001;

export const levelText = (lev: number): string => `${lev}级`;

export const rivalFigure = (looks: readonly LookEntry[]): Figure => figureOf(looks, PLAIN_FIGURE);

export function rivalTile({ name, point, fc, lev, looks }: ArenaEnemyEntry): ArenaEnemyViewData {
  const vip = looks.find(({ key }) => key === lookType.vip);
  return { name, point, fight: fc, lvContent: levelText(lev), ...(vip && { vip: vip.val }), ...rivalFigure(looks) };
}

export const rewardText = (goods: readonly BoxAwardItem[]): string =>
  goods.map(({ data, count }) => `${data?.name}<font color='#448822' bold=true>+${count}</font>   `).join('');

export function awardBand({ low, up, award }: PlaceRewardRow): ArenaAwardBand {
  const place = places(low, up);
  return { ...(typeof place === 'number' ? { queueIndex: place } : { title: place }), itemDataGroup: boxGoods(award) };
}
