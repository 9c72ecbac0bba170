/*
 * Splits the text of a 10110 message into a command's name and numbers, runs the command and sends
 * its result back. An undefined result becomes the fixed refusal.
 */
import { ENoticeKind } from '../../src/player/bag/BackpackConst';
import { ITEMS } from '../world/items';
import { recharge } from './recharge';
import type { Replies, Session } from './Session';
import { give } from './wealth';

type Command = (session: Session, ...numbers: number[]) => string | undefined;

/** Everybody here may give commands: the sandbox has no other operators. */
const COMMANDS: Readonly<Record<string, Command>> = {
  模拟后台充值: recharge,
  iccnih: recharge,
  物品(session, id, num = 1) {
    // Written as a negation so that NaN, which Number makes of a word, is refused too.
    if (!ITEMS[id] || !(num > 0)) return undefined;
    give(session, [{ base_id: id, num }], ENoticeKind.popup);
    return ITEMS[id].name;
  },
};

export const gm: Replies = {
  10110(session, { cmd }) {
    const [name, ...numbers] = cmd.trim().split(/\s+/);
    // Without the own-key check, a typed "toString" would find an inherited function.
    const command = Object.hasOwn(COMMANDS, name) ? COMMANDS[name] : undefined;
    session.send(10110, { msg: (session.player && command?.(session, ...numbers.map(Number))) ?? '没有这个指令' });
  },
};
