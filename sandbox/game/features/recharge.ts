import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { chargeTable } from '../../world/charges';
import type { ServerFeature } from '../ServerFeature';
import type { Session } from '../Session';
import { give, setRole } from '../wealth';

const PRODUCTS = chargeTable().product;

/** Books a purchase that is paid; the product's name, or nothing when there is no such product. */
export function recharge(session: Session, id: number): string | undefined {
  const product = PRODUCTS[id];
  if (!product || !session.player) return undefined;
  const { money, every_day_charge } = session.player.role;
  setRole(session, { money: money + product.price, every_day_charge: every_day_charge + product.price });
  if (product.gold) give(session, [{ base_id: PropsConst.BASE_ID_GOLD, num: product.gold + product.gift }], ENoticeKind.popup);
  return product.name;
}

export const feature: ServerFeature = { words: { 模拟后台充值: recharge, iccnih: recharge } };
