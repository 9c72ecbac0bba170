import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { FUND_CARD, FUND_DAYS, FUND_ROWS } from '../../world/momentOffers';
import { answerTo, type Refusal } from '../answers';
import { dayOf, midnight } from '../Clock';
import { gold, merged, rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { runningCards } from './welfare';

/** Days of the server on which they are sold. */
const SOLD = { from: 5, to: 18 };
/** Days after the thirtieth: until then rewards can be claimed, and so long a fund is told of. */
const GRACE = 2;
const LISTED = 3;
/** The sample player has had one for three days, and what the first one brought. */
const PAST = { id: 81, days: 3, claimed: 1 };

interface Fund {
  /** The midnight before it was bought. */
  start: number;
  claimed: Set<number>;
}

const fundsOf = partOf(({ isNewcomer, world }) => {
  const own = new Map<number, Fund>();
  if (!isNewcomer) own.set(PAST.id, { start: midnight(world.now(), 1 - PAST.days), claimed: new Set([PAST.claimed]) });
  return own;
});

const daysOf = ({ world }: Player, { start }: Fund): number => Math.min(dayOf(world.now()) - dayOf(start) + 1, FUND_DAYS);
const expiry = ({ start }: Fund): number => midnight(start, FUND_DAYS + GRACE);

function salesOf({ world, role }: Player) {
  const opened = world.openedAt(role.zone_id);
  return { buy_start_time: midnight(opened, SOLD.from - 1), buy_end_time: midnight(opened, SOLD.to) };
}

function tell(player: Player): void {
  const fund_list = [...fundsOf(player)].map(([id, fund]) => ({
    id,
    day: daysOf(player, fund),
    reward_his: [...fund.claimed].map((reward_id) => ({ reward_id })),
    active_time: fund.start,
    // Still on the last day.
    expire_time: expiry(fund) - 1,
  }));
  player.send(12303, { fund_list, card_list: runningCards(player).map((id) => ({ id })), ...salesOf(player) });
}

function claim(player: Player, id: number): Refusal {
  const row = FUND_ROWS.find((one) => one.id === id);
  const fund = row && fundsOf(player).get(row.fund_id);
  if (!row || !fund) return '尚未购买基金';
  if (row.day > daysOf(player, fund)) return '未达到领取天数';
  if (fund.claimed.has(id)) return '该奖励已领取';
  fund.claimed.add(id);
  give(player, rewardsOf(row.award), ENoticeKind.popup);
  return undefined;
}

/** What was paid for is never lost. */
function close(player: Player, id: number, fund: Fund): void {
  const left = FUND_ROWS.filter((row) => row.fund_id === id && !fund.claimed.has(row.id));
  for (const row of left) fund.claimed.add(row.id);
  const goods = merged(left.flatMap(({ award }) => rewardsOf(award)));
  if (goods.length) sendMail(player, '超值基金', '基金已经到期，主公尚未领取的奖励请查收。', goods);
}

/** Funds that pay a reward for each of thirty days. */
export const feature: ServerFeature = {
  replies: {
    12303: tell,
    12304: (player, { reward_id }) => player.send(12304, { ...answerTo(claim(player, reward_id)), reward_id }, reward_id),
  },
  sales: {
    8(player, { id, gold: amount }) {
      const { buy_start_time, buy_end_time } = salesOf(player);
      const now = player.world.now();
      const isSold = buy_start_time <= now && now < buy_end_time && runningCards(player).includes(FUND_CARD);
      if (!isSold || fundsOf(player).has(id)) return false;
      fundsOf(player).set(id, { start: midnight(now), claimed: new Set() });
      give(player, gold(amount), ENoticeKind.popup);
      tell(player);
      return true;
    },
  },
  /** With a month card that runs they can be bought. */
  deed: (player, kind) => kind === EAchieveType.activeMonthCard && tell(player),
  dayBegins(player) {
    const now = player.world.now();
    for (const [id, fund] of fundsOf(player)) {
      if (now >= expiry(fund)) close(player, id, fund);
      if (now >= midnight(fund.start, FUND_DAYS + LISTED)) fundsOf(player).delete(id);
    }
    tell(player);
  },
};
