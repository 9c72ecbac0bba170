/*
 * Keeps each player's sign-in calendar, month cards, limited gifts and growth fund, and gives out
 * what the welfare tables promise for them. State lives in parts made by partOf; those given
 * dayOf, weekOf or monthOf belong to that period, the others last. Most actions return a Refusal,
 * a text when they fail and undefined when they succeed, and answerTo turns it into the reply.
 * Purchases come in through sales, whose handlers return whether anything was sold, while paid
 * credits each payment to the cards. Functions named tell send the present state, so they run
 * after the changes.
 */
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { giftType, signType } from '../../../src/player/payments/WelfareConst';
import { growGiftData, type GrowGiftConfig, type WelfareGiftConfig } from '../../../src/player/payments/welfareTables';
import { contentOf } from '../../world/tables';
import { welfareTable } from '../../world/welfare';
import { answerTo, type Refusal } from '../answers';
import { dayOf, monthOf, nextMonth, nextWeek, weekOf } from '../Clock';
import { gold, type Reward, rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { partOf, type Player } from '../Player';
import type { Sale, ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';

const TABLE = welfareTable();
const SIGN_INS = Object.values(TABLE['1']);
const CARDS = Object.values(TABLE['2']);
const GIFTS = Object.values(TABLE['3']);
const FUND = Object.values(TABLE['5']);
/**
 * The highest grade in the table; claimFund doesn't advance beyond it.
 */
const LAST_GRADE = Math.max(...FUND.map(({ type }) => type));
const GROWTH = Object.values((contentOf(growGiftData) as { '1': Record<string, GrowGiftConfig> })['1']);

const DAY = 86_400;
const CARD_DAYS = 30;
const CALENDAR_DAYS = 30;
const LAST_BOX = 7;
/** Of the day, for nothing. */
const FREE_GIFT: readonly Reward[] = [...gold(10), { base_id: 1_000_160, num: 1 }, { base_id: 4, num: 20_000 }];

const popup = (player: Player, award: WelfareGiftConfig['award']) => give(player, rewardsOf(award), ENoticeKind.popup);
/**
 * Both ends belong to the range: a row from 1 to 3 fits cycle 3, but not 4.
 */
const isIn = (cycle: number, row: { cycle_start: number; cycle_end: number }) =>
  row.cycle_start <= cycle && cycle <= row.cycle_end;

// ---- Signing in

/** The sample player has signed on each day since his server opened. */
const SIGNED = 6;

/** Days of the calendar and of the boxes, each with its round. */
class Calendar {
  /**
   * Signings in the present round, from 1 to 30 once signed. The boxes count to 7 apart from it,
   * so the two kinds of round drift apart.
   */
  days = 0;
  round = 1;
  boxDays = 0;
  boxRound = 1;
  /**
   * Whether the box of the present boxDays was opened; each signing clears it for the next.
   */
  hasBox = false;
  /**
   * The day number of the last signing, 0 before the first one.
   */
  signedOn = 0;
  /** The day of the last login that was counted. */
  cameOn = 0;

  constructor({ isNewcomer }: Player) {
    if (!isNewcomer) this.days = this.boxDays = SIGNED;
  }

  /**
   * The row for exactly this boxDays and boxRound, or undefined on a day without a box. It follows
   * the counters, so whoever wants the old box must read it before they change.
   */
  get box() {
    return SIGN_INS.find((row) => row.sign_type === signType.box && isIn(this.boxRound, row) && row.day === this.boxDays);
  }
}

export const calendars = partOf((player) => new Calendar(player));
const extra = partOf(() => ({ isTaken: false }), dayOf);

const isSigned = (player: Player) => calendars(player).signedOn === dayOf(player.world.now());

function tellCalendar(player: Player): void {
  const calendar = calendars(player);
  // Nobody could sign on the 31st day of a calendar.
  if (!isSigned(player) && calendar.days === CALENDAR_DAYS) {
    // Only the calendar moves on here. boxDays stays at 7 until the next signing, so a box that is
    // still closed can be opened until then.
    calendar.days = 0;
    calendar.round++;
  }
  player.send(30101, {
    is_sign: isSigned(player) ? 1 : 0,
    acc_days: calendar.days,
    acc_cycle: calendar.round,
    cont_days: calendar.boxDays,
    cont_cycle: calendar.boxRound,
    is_cont_award: calendar.hasBox ? 1 : 0,
    is_crg_award: extra(player).isTaken ? 1 : 0,
  });
}

/**
 * Relies on a signing today: sign has just raised days, and takeExtra checks isSigned first. The
 * row is taken for granted, so the table needs one for each day of each round.
 */
const rewardOfDay = (player: Player) => {
  const { days, round } = calendars(player);
  return SIGN_INS.find((row) => row.sign_type === signType.day && isIn(round, row) && row.day === days)!.award;
};

/**
 * The order matters: first the old box is mailed, then full rounds restart, then both counters
 * rise. With boxDays at 7 in round 1, the closed box goes out by letter and the player stands at
 * day 1 of round 2.
 */
function sign(player: Player): Refusal {
  if (isSigned(player)) return '今日已签到';
  const calendar = calendars(player);
  if (calendar.box && !calendar.hasBox) {
    sendMail(player, '累计签到宝箱', '主公上次签到的宝箱忘了打开，现为您送来。', rewardsOf(calendar.box.award));
  }
  if (calendar.boxDays === LAST_BOX) {
    calendar.boxDays = 0;
    calendar.boxRound++;
  }
  // Repeated from tellCalendar, because a signing can arrive before the calendar was told on the
  // new day. If it was told, days is already 0 and this does nothing.
  if (calendar.days === CALENDAR_DAYS) {
    calendar.days = 0;
    calendar.round++;
  }
  calendar.days++;
  calendar.boxDays++;
  calendar.hasBox = false;
  calendar.signedOn = dayOf(player.world.now());
  popup(player, rewardOfDay(player));
  return undefined;
}

/**
 * Doesn't ask for a signing today: the box of the last signing stays open to him until the next
 * one, which mails it instead.
 */
function openBox(player: Player): Refusal {
  const calendar = calendars(player);
  if (!calendar.box) return '未达到签到天数';
  if (calendar.hasBox) return '该奖励已领取';
  calendar.hasBox = true;
  popup(player, calendar.box.award);
  return undefined;
}

/** For a payment the day gives its reward once more. */
function takeExtra(player: Player): Refusal {
  if (!isSigned(player)) return '请先签到';
  if (!player.role.every_day_charge) return '今日尚未充值';
  if (extra(player).isTaken) return '该奖励已领取';
  extra(player).isTaken = true;
  popup(player, rewardOfDay(player));
  return undefined;
}

/** A day on which the player has come. */
function noteLogin(player: Player): void {
  const calendar = calendars(player);
  const day = dayOf(player.world.now());
  // Both the calendar request and the start of a day come here, and the achievement must count
  // only once a day.
  if (calendar.cameOn === day) return;
  calendar.cameOn = day;
  player.did(EAchieveType.login);
}

// ---- Month cards

/** The sample player's small card has run for three weeks. */
const FIRST_CARD = { id: 103_001, daysLeft: 9 };

/**
 * One entry for each card of the table. expire is a moment, 0 for a card that never ran; charge is
 * what was paid towards the next month; claimedOn is the day number of the last daily reward.
 */
const cards = partOf(({ isNewcomer, world }) => {
  const runs = (id: number) => !isNewcomer && id === FIRST_CARD.id;
  return CARDS.map(({ month_id: id }) => ({
    id,
    expire: runs(id) ? world.now() + FIRST_CARD.daysLeft * DAY : 0,
    bought: runs(id) ? 1 : 0,
    charge: 0,
    claimedOn: 0,
  }));
});

export const runningCards = (player: Player): number[] =>
  cards(player).flatMap(({ id, expire }) => (expire > player.world.now() ? [id] : []));

function tellCards(player: Player): void {
  const day = dayOf(player.world.now());
  const card_list = cards(player).map(({ id, expire, bought, charge: paid, claimedOn }) => ({
    card_id: id,
    expire,
    is_award: claimedOn === day ? 1 : 0,
    buy_times: bought,
    charge: paid,
  }));
  player.send(30105, { card_list });
}

/** Each payment fills both cards; a full one runs a month more. */
function fillCards(player: Player, yuan: number): void {
  for (const card of cards(player)) {
    const { price, immediately_award } = CARDS.find(({ month_id }) => month_id === card.id)!;
    card.charge += yuan;
    // Not full yet: the amount is kept, and later payments add to it.
    if (card.charge < price) continue;
    // What exceeds the price is dropped, and one payment fills a card at most once, however large
    // it is.
    card.charge = 0;
    card.bought++;
    // A running card is extended from its end, an expired one from now: 9 days left become 39,
    // while a card that ran out last week gets 30.
    card.expire = Math.max(card.expire, player.world.now()) + CARD_DAYS * DAY;
    // By itself: a purchase shows what was bought.
    const text = `主公的${price}元月卡已激活，即刻赠送的元宝请查收；此后三十日，每日还可领取。`;
    sendMail(player, '月卡激活', text, rewardsOf(immediately_award));
    player.did(EAchieveType.activeMonthCard);
    player.send(30106, answerTo(), card.id);
  }
}

function claimCard(player: Player, cardId: number): Refusal {
  const card = cards(player).find(({ id }) => id === cardId);
  const now = player.world.now();
  // A card that was never bought has expire 0, so this refuses it as well.
  if (!card || card.expire < now) return '月卡尚未激活';
  if (card.claimedOn === dayOf(now)) return '今日奖励已领取';
  card.claimedOn = dayOf(now);
  popup(player, CARDS.find(({ month_id }) => month_id === cardId)!.days_award);
  return undefined;
}

// ---- Gifts

/** How often each was bought, by its product. */
type Purchases = Map<number, number>;
const ofToday = partOf(() => ({ bought: new Map() as Purchases, isFreeTaken: false }), dayOf);
const ofWeek = partOf((): Purchases => new Map(), weekOf);
const ofMonth = partOf((): Purchases => new Map(), monthOf);
/**
 * Without a period, so a growth gift once bought stays counted.
 */
const growth = partOf((): Purchases => new Map());

const purchasesOf = (player: Player, type: giftType): Purchases => {
  // Today's purchases sit beside the flag of the free gift; the other parts are plain maps, picked
  // by type and then read for this player.
  if (type === giftType.day) return ofToday(player).bought;
  return { [giftType.week]: ofWeek, [giftType.month]: ofMonth, [giftType.growUp]: growth }[type](player);
};

/** Days, weeks and months of the server; growth gifts have but one cycle. */
const cycleOf = ({ world, role }: Player, type: giftType): number => {
  // Counted from 1: if the server opened on day 100, day 106 is cycle 7. For growth gifts both
  // terms are 0, which leaves cycle 1.
  const unit = { [giftType.day]: dayOf, [giftType.week]: weekOf, [giftType.month]: monthOf, [giftType.growUp]: () => 0 }[type];
  return unit(world.now()) - unit(world.openedAt(role.zone_id)) + 1;
};

const listOf = (purchases: Purchases) => [...purchases].map(([id, buy_times]) => ({ id, buy_times }));

function tellGifts(player: Player): void {
  const now = player.world.now();
  player.send(30108, {
    is_reward: ofToday(player).isFreeTaken ? 1 : 0,
    day_cycle: cycleOf(player, giftType.day),
    week_cycle: cycleOf(player, giftType.week),
    month_cycle: cycleOf(player, giftType.month),
    week_rtime: nextWeek(now),
    month_rtime: nextMonth(now),
    gift_list: [ofToday(player).bought, ofWeek(player), ofMonth(player)].flatMap(listOf),
  });
}

/** Gives a gift as often as its cycle allows. */
function takeGift(player: Player, type: giftType, giftId: number): number | undefined {
  const cycle = cycleOf(player, type);
  const row = GIFTS.find((gift) => gift.gift_type === type && gift.gift_id === giftId && isIn(cycle, gift));
  const purchases = purchasesOf(player, type);
  // This purchase is included. With a purchase_time of 2, a third attempt gives 3 and is turned
  // down before anything is recorded or given.
  const times = (purchases.get(giftId) ?? 0) + 1;
  if (!row || times > row.purchase_time) return undefined;
  purchases.set(giftId, times);
  popup(player, row.award);
  return times;
}

/**
 * Makes the handler for one type of gift. A count that isn't undefined is at least 1, so the
 * client hears of a purchase exactly when true is returned.
 */
const sellGift =
  (type: giftType): Sale =>
  (player, { id }) => {
    const buy_times = takeGift(player, type, id);
    if (buy_times) player.send(type === giftType.growUp ? 30117 : 30109, { ...answerTo(), gift_id: id, buy_times }, id);
    return buy_times !== undefined;
  };

/** Growth gifts for gold, once each, for those who have paid enough in all. */
function buyGrowth(player: Player, giftId: number): Refusal {
  const row = GROWTH.find(({ gift_id }) => gift_id === giftId);
  if (!row) return '礼包不存在';
  const purchases = growth(player);
  if ((purchases.get(giftId) ?? 0) >= row.purchase_time) return '礼包已售完';
  // Two different prices: row.price is a threshold for role.money and isn't deducted, while
  // present_price is the gold that is charged.
  if (player.role.money < row.price) return `累计充值${row.price}元可购买`;
  // Charged after all other checks and before the purchase is recorded, so a refused charge uses
  // up nothing.
  const refusal = charge(player, gold(row.present_price));
  if (refusal) return refusal;
  purchases.set(giftId, (purchases.get(giftId) ?? 0) + 1);
  popup(player, row.award);
  return undefined;
}

// ---- Growth fund

/** The sample player has the second grade, and half of what it gives. */
const fund = partOf(({ isNewcomer }) => {
  const grade = isNewcomer ? 0 : 1;
  const first = FUND.filter(({ type }) => type === grade).slice(0, 3);
  return { grade, isBought: !isNewcomer, claimed: new Set(isNewcomer ? [] : first.map(({ id }) => id)) };
});

const rewardsOfGrade = (grade: number) => FUND.filter(({ type }) => type === grade);

function tellFund(player: Player): void {
  const { grade, isBought, claimed } = fund(player);
  // is_reach compares with the level at the moment of sending, so the list must be sent again when
  // the level rises.
  const fund_list = rewardsOfGrade(grade).map(({ id, level }) => ({
    fund_id: id,
    is_reward: claimed.has(id) ? 1 : 0,
    is_reach: player.role.lev >= level ? 1 : 0,
  }));
  player.send(30112, { grade, fund_list: isBought ? fund_list : [] });
}

function claimFund(player: Player, id: number): { refusal: Refusal; isLast?: boolean } {
  const own = fund(player);
  const rows = rewardsOfGrade(own.grade);
  const row = rows.find((one) => one.id === id);
  // Looks only among the rows of the present grade, so rewards of earlier or later grades get this
  // refusal too.
  if (!row || !own.isBought) return { refusal: '请先购买成长基金' };
  if (own.claimed.has(id)) return { refusal: '该奖励已领取' };
  if (player.role.lev < row.level) return { refusal: `达到${row.level}级可领取` };
  own.claimed.add(id);
  popup(player, row.award);
  // Tested after the new claim is added, so the last open reward of a grade completes it. In the
  // highest grade this stays false and the fund remains as it is.
  const isLast = rows.every((one) => own.claimed.has(one.id)) && own.grade < LAST_GRADE;
  if (isLast) {
    // The next grade starts unbought, so its rewards wait for another purchase; claimed keeps the
    // old ids.
    own.grade++;
    own.isBought = false;
  }
  return { refusal: undefined, isLast };
}

/** What players get for coming each day, and what they find beside plain gold. */
export const feature: ServerFeature = {
  replies: {
    30101(player) {
      noteLogin(player);
      tellCalendar(player);
    },
    30102(player) {
      // The calendar follows even a refusal, so the client sees the true state either way.
      player.send(30102, answerTo(sign(player)));
      tellCalendar(player);
    },
    30103: (player) => player.send(30103, answerTo(openBox(player))),
    30104: (player) => player.send(30104, answerTo(takeExtra(player))),
    30105: tellCards,
    30107: (player, { card_id }) => player.send(30107, { ...answerTo(claimCard(player, card_id)), card_id }),
    30108: tellGifts,
    30112: tellFund,
    30114(player, { fund_id }) {
      const { refusal, isLast } = claimFund(player, fund_id);
      player.send(30114, { ...answerTo(refusal), fund_id, reward_all: isLast ? 1 : 0 });
    },
    30115(player) {
      const day = ofToday(player);
      // Must be read before the flag is set below, or the first request would be refused as well.
      const refusal = day.isFreeTaken ? '今日礼包已领取' : undefined;
      day.isFreeTaken = true;
      if (!refusal) give(player, FREE_GIFT, ENoticeKind.popup);
      player.send(30115, answerTo(refusal));
    },
    30116: (player) =>
      player.send(30116, { end_time: nextMonth(player.world.now()), is_test: 0, gift_list: listOf(growth(player)) }),
    30117(player, { gift_id }) {
      // All others cost money.
      const buy_times = gift_id ? undefined : takeGift(player, giftType.growUp, gift_id);
      // Gifts with another id and a free gift already used up both leave buy_times undefined,
      // which becomes a refusal with a count of 0.
      player.send(30117, { ...answerTo(buy_times ? undefined : '礼包已售完'), gift_id, buy_times: buy_times ?? 0 });
    },
    30118: (player) => player.send(30118, { gift_list: listOf(growth(player)) }),
    30119(player, { gift_id }) {
      const refusal = buyGrowth(player, gift_id);
      // The count is read after the attempt: it includes a purchase that succeeded and stays the
      // same after a refusal.
      player.send(30119, { ...answerTo(refusal), gift_id, buy_times: growth(player).get(gift_id) ?? 0 });
    },
  },
  sales: {
    1: sellGift(giftType.day),
    2: sellGift(giftType.week),
    3: sellGift(giftType.month),
    9: sellGift(giftType.growUp),
    5(player, { id }) {
      const own = fund(player);
      // The product must belong to the grade the player has reached, and only while that grade is
      // unbought. An unknown product has no row and is not sold.
      const isOffered = !own.isBought && TABLE['6'][id]?.type === own.grade;
      if (isOffered) {
        own.isBought = true;
        player.send(30113, answerTo());
      }
      return isOffered;
    },
  },
  paid(player, yuan) {
    // Comes first, so that the cards told below already show this payment.
    fillCards(player, yuan);
    tellCalendar(player);
    tellCards(player);
  },
  deed(player, kind) {
    // A new level can bring rewards within reach. Without a bought fund the list would be empty,
    // so nothing is sent.
    if (kind === EAchieveType.level && fund(player).isBought) tellFund(player);
  },
  dayBegins(player) {
    // Without a session the new day isn't a login yet; it is counted when the player asks for the
    // calendar.
    if (player.session) noteLogin(player);
    tellCalendar(player);
    tellCards(player);
    tellGifts(player);
  },
};
