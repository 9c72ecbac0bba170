import { PropsConst } from '../../src/player/items/PropsConst';
import { chargeTable } from '../world/charges';
import { ITEMS } from '../world/items';
import type { Replies, Session } from './Session';
import { give, setRole } from './wealth';

type Command = (session: Session, ...numbers: number[]) => string;

const PRODUCTS = chargeTable().product;
/** How the client shows what arrives. */
const POPUP = 1;

/** A purchase without money. */
const recharge: Command = (session, id) => {
  const product = PRODUCTS[id];
  if (!product) return `没有商品${id}`;
  const { money, every_day_charge } = session.player!.role;
  setRole(session, { money: money + product.price, every_day_charge: every_day_charge + product.price });
  if (product.gold) give(session, [{ base_id: PropsConst.BASE_ID_GOLD, num: product.gold + product.gift }], POPUP);
  return product.name;
};

/** Everybody here may give commands: the sandbox has no other operators. */
const COMMANDS: Readonly<Record<string, Command>> = {
  '模拟后台充值': recharge,
  iccnih: recharge,
  物品(session, id, num = 1) {
    if (!ITEMS[id]) return `没有物品${id}`;
    give(session, [{ base_id: id, num }], POPUP);
    return ITEMS[id].name;
  },
};

export const gm: Replies = {
  10110(session, { cmd }) {
    const [name, ...numbers] = cmd.trim().split(/\s+/);
    const command = Object.hasOwn(COMMANDS, name) ? COMMANDS[name] : undefined;
    const msg = command && session.player ? command(session, ...numbers.map(Number)) : '没有这个指令';
    session.send(10110, { msg });
  },
};
