import { ENoticeKind } from '../../src/player/bag/BackpackConst';
import type { Reward } from './goodsRules';
import type { Player } from './Player';
import { give } from './wealth';

/** Sends goods by mail. Until there is a mailbox they come as a popup of rewards, at once or at the next login. */
export function sendMail(player: Player, _subject: string, _text: string, goods: readonly Reward[]): void {
  give(player, goods, ENoticeKind.popup);
}
