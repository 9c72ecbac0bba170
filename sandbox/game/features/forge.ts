import type { CombRecipe } from '../../../src/common/tables/playerTables';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { COMPOSITIONS, ITEMS } from '../../world/items';
import { answerTo, type CodedRefusal, codeOf, type Refusal } from '../answers';
import { type Reward, rewardsOf, times } from '../goodsRules';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import type { Item } from '../Storages';
import { amountOf, canPay, charge, give, pay, takeItems } from '../wealth';

const { '1': RECIPES, '5': SILK_BAGS } = COMPOSITIONS;
const EQUIPMENT = 1;

/** Forges a piece so many times. */
function forge(player: Player, recipe: CombRecipe | undefined, count: number): CodedRefusal {
  if (!recipe) return '合成目标不存在';
  const [material, price] = [recipe.loss, recipe.currency_loss].map((list) => times(rewardsOf(list), count));
  if (count < 1 || !canPay(player, material)) return '材料不足';
  if (!pay(player, [...material, ...price])) return '铜币不足，无法合成';
  give(player, times(rewardsOf(recipe.gain), count), ERewardKind.compose);
  return undefined;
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

/** Sews a silk bag of three others. */
function sew(player: Player, target: number, ids: readonly number[]): Refusal {
  const recipe = SILK_BAGS[target];
  if (!recipe) return '合成目标不存在';
  const bags = player.storages.named(ids.map((id) => ({ id, quantity: 1 })));
  const fits = ({ item: { base_id } }: { item: Item }) =>
    ITEMS[base_id].group === recipe.group && ITEMS[base_id].type === recipe.type;
  if (bags?.length !== recipe.num || !bags.every(fits)) return '锦囊不足';
  const refusal = charge(player, rewardsOf(recipe.currency_loss));
  if (refusal) return refusal;
  takeItems(player, bags);
  give(player, [{ base_id: target, num: 1 }], ERewardKind.compose);
  return undefined;
}

/** The smith makes better pieces of several poorer ones. */
export const feature: ServerFeature = {
  replies: {
    17050(player, { id, num }) {
      const refusal = forge(player, RECIPES[id], num);
      player.send(17050, { ...answerTo(refusal), err_code: codeOf(refusal) });
    },

    17052(player, { type }) {
      const { coin, made } = forgeAll(player, type);
      player.send(17052, { coin, type, list: made });
    },

    17053(player, { type }) {
      const { coin, used, made } = forgeAll(player, type);
      const isDone = made.length > 0 && pay(player, [...used, { base_id: PropsConst.BASE_ID_ICON, num: coin }]);
      if (isDone) give(player, made, ENoticeKind.drops);
      player.send(17053, answerTo(isDone ? undefined : '材料或铜钱不足'));
    },

    17054(player, { aim_bid, cost_items }) {
      const ids = cost_items.map(({ item_id }) => item_id);
      player.send(17054, answerTo(sew(player, aim_bid, ids)));
    },
  },
};
