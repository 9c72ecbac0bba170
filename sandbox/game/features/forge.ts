import type { CombRecipe } from '../../../src/common/tables/playerTables';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { COMPOSITIONS, ITEMS } from '../../world/items';
import { type Reward, rewardsOf } from '../goodsRules';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { amountOf, canPay, give, pay, takeItems } from '../wealth';

const { '1': RECIPES, '5': SILK_BAGS } = COMPOSITIONS;
const EQUIPMENT = 1;

/** Codes of the error texts. */
const ERROR = { material: 1001017, coin: 1001019, noTarget: 1001020 };

const times = (list: CombRecipe['loss'], count: number): Reward[] =>
  rewardsOf(list).map(({ base_id, num }) => ({ base_id, num: num * count }));

/** Forges a piece so many times; returns the code of what is missing. */
function forge(player: Player, recipe: CombRecipe | undefined, count: number): number {
  if (!recipe) return ERROR.noTarget;
  const [material, price] = [times(recipe.loss, count), times(recipe.currency_loss, count)];
  if (count < 1 || !canPay(player, material)) return ERROR.material;
  if (!pay(player, [...material, ...price])) return ERROR.coin;
  give(player, times(recipe.gain, count), ERewardKind.compose);
  return 0;
}

interface Run {
  coin: number;
  used: Reward[];
  made: Reward[];
}

/** All that can be forged of one kind of equipment, what comes of it included; the smith starts with the poorest. */
function forgeAll(player: Player, kind: number): Run {
  const owned = new Map<number, number>();
  const amount = (baseId: number) => owned.get(baseId) ?? amountOf(player, baseId);
  let left = player.role.coin;
  for (const recipe of Object.values(RECIPES)) {
    if (recipe.type1 !== kind || recipe.type2 !== EQUIPMENT) continue;
    const [material] = rewardsOf(recipe.loss);
    const [price] = rewardsOf(recipe.currency_loss);
    const [result] = rewardsOf(recipe.gain);
    const count = Math.min(Math.floor(amount(material.base_id) / material.num), Math.floor(left / price.num));
    if (!count) continue;
    left -= price.num * count;
    owned.set(material.base_id, amount(material.base_id) - material.num * count);
    owned.set(result.base_id, amount(result.base_id) + count);
  }
  const changes = [...owned].map(([base_id, num]) => ({ base_id, num: num - amountOf(player, base_id) }));
  return {
    coin: player.role.coin - left,
    used: changes.flatMap(({ base_id, num }) => (num < 0 ? [{ base_id, num: -num }] : [])),
    made: changes.filter(({ num }) => num > 0),
  };
}

/** Sews a silk bag of three others; returns what is wrong. */
function sew(player: Player, target: number, ids: readonly number[]): string {
  const recipe = SILK_BAGS[target];
  if (!recipe) return '合成目标不存在';
  const items = ids.flatMap((id) => player.storages.find(id) ?? []);
  const isSound =
    ids.length === recipe.num &&
    items.length === ids.length &&
    new Set(ids).size === ids.length &&
    items.every(({ base_id }) => ITEMS[base_id].group === recipe.group && ITEMS[base_id].type === recipe.type);
  if (!isSound) return '锦囊不足';
  if (!pay(player, rewardsOf(recipe.currency_loss))) return '铜钱不足';
  takeItems(
    player,
    items.map((item) => ({ item, quantity: 1 })),
  );
  give(player, [{ base_id: target, num: 1 }], ERewardKind.compose);
  return '';
}

/** The smith makes better pieces of several poorer ones. */
export const feature: ServerFeature = {
  replies: {
    17050(player, { id, num }) {
      const err_code = forge(player, RECIPES[id], num);
      player.send(17050, { res: err_code ? 0 : 1, err_code });
    },

    17052(player, { type }) {
      const { coin, made } = forgeAll(player, type);
      player.send(17052, { coin, type, list: made });
    },

    17053(player, { type }) {
      const { coin, used, made } = forgeAll(player, type);
      const isDone = made.length > 0 && pay(player, [...used, { base_id: PropsConst.BASE_ID_ICON, num: coin }]);
      if (isDone) give(player, made, ENoticeKind.drops);
      player.send(17053, { res: isDone ? 1 : 0, msg: isDone ? '' : '材料或铜钱不足' });
    },

    17054(player, { aim_bid, cost_items }) {
      const ids = cost_items.map(({ item_id }) => item_id);
      const msg = sew(player, aim_bid, ids);
      player.send(17054, { res: msg ? 0 : 1, msg });
    },
  },
};
