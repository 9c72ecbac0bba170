import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { privilege } from '../../../src/player/payments/WelfareConst';
import { privilegeTable } from '../../world/welfare';
import { answerTo } from '../answers';
import { rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';

const { '1': PRIVILEGES } = privilegeTable();
const DAY = 86_400;
const FOR_EVER = -1;

/** Brings a token by mail each day. */
const TOKENS = { id: privilege.tokens, token: 1_000_120 };
/** Everybody has this one at first, for so many days. */
const FIRST = { id: privilege.quickFight, newcomer: 7, veteran: 21 };

/** When each of a player's privileges ends. */
const privileges = partOf(
  ({ createdAt, isNewcomer }) =>
    new Map<number, number>([[FIRST.id, createdAt + (isNewcomer ? FIRST.newcomer : FIRST.veteran) * DAY]]),
);

/** What players pay for, once or by the month, by its number. */
export function hasPrivilege(player: Player, id: number): boolean {
  const end = privileges(player).get(id);
  return end === FOR_EVER || (end ?? 0) > player.world.now();
}

function tell(player: Player): void {
  const own = [...privileges(player)].filter(([id]) => hasPrivilege(player, id));
  player.send(31001, { privilege_list: own.map(([gift_id, expire_date]) => ({ gift_id, expire_date })) });
}

function changed(player: Player, id: number): void {
  for (const feature of player.world.features.list) feature.privilege?.(player, id);
}

function watchEnd(player: Player, id: number): void {
  const end = privileges(player).get(id)!;
  if (end === FOR_EVER) return;
  player.world.clock.at(end, () => {
    tell(player);
    changed(player, id);
  });
}

/** False for who has it already. */
function gain(player: Player, id: number): boolean {
  const row = PRIVILEGES[id];
  if (!row || hasPrivilege(player, id)) return false;
  const expire_date = row.day ? player.world.now() + row.day * DAY : FOR_EVER;
  privileges(player).set(id, expire_date);
  watchEnd(player, id);
  give(player, rewardsOf(row.award), ENoticeKind.popup);
  player.send(31002, { ...answerTo(), gift_id: id, expire_date }, id);
  changed(player, id);
  return true;
}

/** One list of privileges with their ends; the features that they open read it. */
export const feature: ServerFeature = {
  replies: {
    31001: tell,

    31002(player, { gift_id }) {
      const row = PRIVILEGES[gift_id];
      const isSold = row?.loss && !hasPrivilege(player, gift_id);
      const refusal = isSold ? charge(player, rewardsOf(row.loss)) : '该特权无法购买';
      if (refusal) player.send(31002, { ...answerTo(refusal), gift_id, expire_date: 0 });
      else gain(player, gift_id);
    },
  },
  sales: { 7: (player, { id }) => gain(player, id) },
  begins: (player) => watchEnd(player, FIRST.id),
  dayBegins(player) {
    if (!hasPrivilege(player, TOKENS.id)) return;
    sendMail(player, PRIVILEGES[TOKENS.id].name, '今日的招贤令已送达，请主公查收。', [{ base_id: TOKENS.token, num: 1 }]);
  },
  words: { 特权: (player, id) => (gain(player, id) ? `${PRIVILEGES[id].name}已激活` : undefined) },
};
