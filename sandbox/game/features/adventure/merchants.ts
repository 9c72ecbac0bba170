/*
 * Draws merchants' offers and sells them. Both functions work on the wares of the current round,
 * so offers vanish when a new one begins.
 */
import type { Payload, RecvSchemas } from '../../../../src/net/schema';
import { ENoticeKind } from '../../../../src/player/bag/BackpackConst';
import { DISCOUNTS, WARES } from '../../../world/tombEvents';
import type { Refusal } from '../../answers';
import type { Player } from '../../Player';
import { charge, give } from '../../wealth';
import { tombOf } from './Tomb';

export type Ware = Payload<RecvSchemas[11061]>['list'][number];

/** Another merchant shows so many goods. From now on they are in the treasury, too. */
export function layOut(player: Player, count: number): Ware[] {
  const { wares } = tombOf(player).round;
  const draw = (below: number) => Math.floor(player.chance('tomb merchants') * below);
  // Drawing from a copy keeps one merchant from showing the same entry twice.
  const left = [...WARES];
  const shown = Array.from({ length: count }, (_, i): Ware => {
    const [{ goods, currency, price }] = left.splice(draw(left.length), 1);
    const discount = DISCOUNTS.least + draw(DISCOUNTS.most - DISCOUNTS.least + 1);
    // Numbers run on from earlier merchants: after four wares the next is 5, so aid stays unique
    // within the round. The discount counts tenths, and a price of 200 at 7 costs 140.
    return {
      aid: wares.length + i + 1,
      is_sell: 0,
      loss_item: currency,
      loss_num: Math.round((price * discount) / 10),
      gain_item: goods[0],
      gain_num: goods[1],
      discount,
      ori_price: price,
    };
  });
  wares.push(...shown);
  return shown;
}

export function buy(player: Player, aid: number): Refusal {
  const ware = tombOf(player).round.wares.find((one) => one.aid === aid);
  if (!ware) return '商品不存在';
  if (ware.is_sell) return '商品已出售';
  // Payment comes before the mark, so a player who can't pay leaves the ware on sale.
  const shortage = charge(player, [{ base_id: ware.loss_item, num: ware.loss_num }]);
  if (shortage) return shortage;
  ware.is_sell = 1;
  give(player, [{ base_id: ware.gain_item, num: ware.gain_num }], ENoticeKind.drops);
  return undefined;
}
