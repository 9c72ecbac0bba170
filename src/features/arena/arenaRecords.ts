import { type BoxAwardItem, GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { LookEntry } from '../../common/global/RoleInfo';
import { CommonUtils } from '../../core/utils/CommonUtils';
import type { Received } from '../../net/received';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { lookOf } from '../../player/looks/playerLooks';
import { lookType } from '../../player/looks/SettingConst';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { boxGoods } from '../../player/rewards/boxGoods';
import { places } from '../../player/widgets/RankReward';
import {
  type ArenaAwardBand,
  type ArenaEnemyViewData,
  type ArenaFightSide,
  type ArenaRecordRow,
  type ArenaResultAwardItem,
  EFightResultType,
} from './ArenaConst';
import type { ArenaEnemyEntry, ArenaLogEntry } from './arenaMessages';
import type { PlaceRewardRow } from './arenaTables';

/** Stands for whoever has chosen no figure. */
const PLAIN_FIGURE = 10_501_001;

export const levelText = (lev: number): string => `${lev}级`;

export function figureOf(looks: readonly LookEntry[]): Pick<ArenaEnemyViewData, 'modelInfo' | 'baseId'> {
  const figure = lookOf(looks, lookType.figure) || PLAIN_FIGURE;
  return {
    modelInfo: GlobalCtrl.getInstance().getModelResByHeroSkinId(figure),
    baseId: SettingCtrl.getInstance().getSkinBaseId(figure),
  };
}

export function rivalTile({ name, point, fc, lev, looks }: ArenaEnemyEntry): ArenaEnemyViewData {
  const vip = looks.find(({ key }) => key === lookType.vip);
  return { name, point, fight: fc, lvContent: levelText(lev), ...(vip && { vip: vip.val }), ...figureOf(looks) };
}

export const rewardText = (goods: readonly BoxAwardItem[]): string =>
  goods.map(({ data, count }) => `${data?.name}<font color='#448822' bold=true>+${count}</font>   `).join('');

export function awardBand({ low, up, award }: PlaceRewardRow): ArenaAwardBand {
  const place = places(low, up);
  return { ...(typeof place === 'number' ? { queueIndex: place } : { title: place }), itemDataGroup: boxGoods(award) };
}

/** The fight as the player sees it: he stands on the left, whoever has attacked. */
export function recordRow(fight: ArenaLogEntry): ArenaRecordRow {
  const { result: type, record_id: recordId, s_point_change, t_point_change } = fight;
  const row = { recordId, time: CommonUtils.timeLayout(fight.time), type };
  const attacker = { name: fight.s_name, id: fight.s_role_id, lev: Number(fight.s_lev), looks: fight.s_looks };
  const defender = { name: fight.t_name, id: fight.t_role_id, lev: fight.t_lev, looks: fight.t_looks };
  const { atkSuccess, atkFail, defSuccess, defFail } = EFightResultType;
  if (![atkSuccess, atkFail, defSuccess, defFail].includes(type)) return row;
  const hasAttacked = type === atkSuccess || type === atkFail;
  const [own, enemy] = hasAttacked ? [attacker, defender] : [defender, attacker];
  // Only victories of attackers move points.
  const isChange = type === atkSuccess || type === defFail;
  const differPoint = hasAttacked ? s_point_change : t_point_change;
  return {
    ...row,
    selfName: own.name,
    selfId: own.id,
    selfLev: own.lev,
    selfLooks: own.looks,
    enemyName: enemy.name,
    enemyId: enemy.id,
    enemyLev: enemy.lev,
    enemyLooks: enemy.looks,
    isWin: type === atkSuccess || type === defSuccess,
    isChange,
    ...(isChange && { differPoint, isUp: differPoint > 0 }),
  };
}

/** Both sides of a challenge; only a victory has changed their points. */
export function fightSides(fight: Received<14206>, isWon: boolean): [own: ArenaFightSide, rival: ArenaFightSide] {
  const change = (differPoint: number) => isWon && { differPoint, isUp: differPoint > 0 };
  const { s_name, s_point, s_role_id, s_lev, s_looks, t_name, t_point, t_role_id, t_lev, t_looks } = fight;
  return [
    { name: s_name, point: s_point, id: s_role_id, lev: Number(s_lev), looks: s_looks, ...change(fight.s_point_change) },
    { name: t_name, point: t_point, id: t_role_id, lev: t_lev, looks: t_looks, ...change(fight.t_point_change) },
  ];
}

export const wonGoods = (award: Received<14206>['award']): ArenaResultAwardItem[] | null =>
  award.length
    ? award.map(({ base_id: itemId, num }) => {
        const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(itemId);
        return { itemId, data: row && { ...row, num }, name: row?.name };
      })
    : null;
