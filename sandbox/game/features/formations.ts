import { int64 } from '../../../src/net/int64';
import { embattleType } from '../../../src/battle/formation/EmbattleConst';
import { answerTo, type Refusal } from '../answers';
import type { ServerFeature } from '../ServerFeature';
import { woundsOf } from './expedition/Day';
import { type LineUp, MAIN_LINE_UP, rosterOf, setLineUp } from './heroes/roster';
import type { Player } from '../Player';

const PLACES = [1, 2, 3, 4, 5, 6];
/** Without a hero of the player's own these can't fight. */
const NEVER_EMPTY: readonly number[] = [
  MAIN_LINE_UP,
  embattleType.arena,
  embattleType.trial,
  embattleType.expedition,
  embattleType.warlords,
];

/** Why these heroes can't stand so. */
function refusalOf(player: Player, type: number, places: LineUp): Refusal {
  const heroes = places.map(({ id }) => rosterOf(player).find(id));
  const isOnce = (list: readonly unknown[]) => new Set(list).size === list.length;
  if (embattleType[type] === undefined) return '阵容不存在';
  if (!places.every(({ pos }) => PLACES.includes(pos)) || !isOnce(places.map(({ pos }) => pos))) return '站位有误';
  if (heroes.includes(undefined)) return '武将不存在';
  if (!isOnce(heroes.map((hero) => hero?.base_id))) return '不能上阵2个同样的武将';
  return NEVER_EMPTY.includes(type) && !places.length ? '至少上阵一名武将' : undefined;
}

/** The player's teams. */
export const feature: ServerFeature = {
  replies: {
    14010(player, { type, sign, list }) {
      const refusal = refusalOf(player, type, list);
      if (!refusal) setLineUp(player, type, list);
      player.send(14010, { ...answerTo(refusal), sign });
    },

    14012(player, { type, sign }) {
      const rid = int64.from(player.id);
      const pos_list = [...rosterOf(player).lineUp(type)];
      const hp_list = type === embattleType.expedition ? woundsOf(player) : pos_list.map(({ id }) => ({ rid, id, hp: 10_000 }));
      player.send(14012, { type, sign, pos_list, assist_list: [], hp_list });
    },
  },
};
