import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { chargeTable } from '../../world/charges';
import { gold } from '../goodsRules';
import type { ServerFeature } from '../ServerFeature';
import type { Player } from '../Player';
import { give, setRole } from '../wealth';
import { gainBorders } from './looks';

const PRODUCTS = chargeTable().product;

/** Books a purchase that is paid; the product's name, or nothing when there is no such product. */
export function recharge(player: Player, id: number): string | undefined {
  const product = PRODUCTS[id];
  if (!product) return undefined;
  const { money, every_day_charge } = player.role;
  setRole(player, { money: money + product.price, every_day_charge: every_day_charge + product.price });
  gainBorders(player, money);
  player.did(EAchieveType.totalCharge, product.price);
  if (product.gold) give(player, gold(product.gold + product.gift), ENoticeKind.popup);
  return product.name;
}

export const feature: ServerFeature = {
  dayBegins: (player) => setRole(player, { every_day_charge: 0 }),
  words: { 模拟后台充值: recharge, iccnih: recharge },
};
