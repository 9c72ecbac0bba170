import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { refreshShopType } from '../../../src/features/shops/ShopConst';
import { shopData, type ShopTable } from '../../../src/features/shops/shopTables';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { weaponId } from '../../world/divineWeapons';
import { EDeed } from '../../world/deeds';
import { type Offer, OFFERS } from '../../world/offers';
import { contentOf } from '../../world/tables';
import { type CodedRefusal, codeOf } from '../answers';
import { dayOf } from '../Clock';
import { rewardsOf } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import { rosterOf } from './heroes/roster';

const { refresh_shop: COSTS } = contentOf(shopData) as ShopTable;
const { Hero, Treasure, Spirit, Weapon, Kit } = refreshShopType;

const PLACES = 9;
/** Other goods cost nothing once in so many seconds. */
const FREE_EVERY = 2 * 3600;
/** How often a day they can be paid for, and how many free times a player can save up. */
const TERMS: Record<refreshShopType, { paid: number; free: (player: Player) => number }> = {
  [Hero]: { paid: 20, free: () => 0 },
  [Treasure]: { paid: 20, free: () => 3 },
  [Spirit]: { paid: 50, free: ({ role }) => 2 + role.vip_lev },
  [Weapon]: { paid: 50, free: ({ role }) => 2 + role.vip_lev },
  [Kit]: { paid: 50, free: ({ role }) => 2 + role.vip_lev },
};

/** One good in four is cheaper, where the price can still be written shortly. */
const DISCOUNTED = 0.25;
const DISCOUNTS = [9, 8, 7, 6, 5];
const isShort = (price: number): boolean => Number.isInteger(price) && (price < 10_000 || price % 10_000 === 0);

/** The tutorial praises and buys the fourth thing in its hall: until a newcomer buys something, that is a bargain for him. */
const TAUGHT = { place: 3, base_id: 1_003_010, discount: 5 };

interface Slot extends Offer {
  discount: number;
  isBought: boolean;
}

/** What a shop has laid out for a player, and how often he has had it changed today. */
interface Stall {
  slots: Slot[];
  paid: number;
  /** Free times that haven't come back yet, and when the next one does. */
  used: number;
  backAt: number;
}

function drawOffer(player: Player, offers: readonly Offer[]): Offer {
  let left = player.chance('bazaar') * offers.reduce((sum, { weight }) => sum + weight, 0);
  return offers.find(({ weight }) => (left -= weight) < 0) ?? offers.at(-1)!;
}

/** Every other weapon is for a hero whom the player has. */
function drawWeapon(player: Player, offers: readonly Offer[]): Offer {
  const weapons = new Set(rosterOf(player).heroes.map(({ base_id }) => weaponId(base_id)));
  const own = offers.filter(({ base_id }) => weapons.has(base_id));
  return own.length && player.chance('bazaar') < 0.5 ? player.pick('bazaar', own) : drawOffer(player, offers);
}

/** In tenths; 0 for the full price. */
function drawDiscount(player: Player, { price }: Offer): number {
  const discounts = DISCOUNTS.filter((tenths) => isShort((price * tenths) / 10));
  return discounts.length > 0 && player.chance('bazaar') < DISCOUNTED ? player.pick('bazaar', discounts) : 0;
}

/** Nothing lies there twice. */
function layOut(player: Player, type: refreshShopType): Slot[] {
  const slots: Slot[] = [];
  const isTaught = type === Spirit && player.isNewcomer && !player.asked.has(12111);
  const draw = type === Weapon ? drawWeapon : drawOffer;
  while (slots.length < PLACES) {
    const isPraised = isTaught && slots.length === TAUGHT.place;
    const isForThisPlace = ({ base_id }: Offer) => !isTaught || (base_id === TAUGHT.base_id) === isPraised;
    const others = OFFERS[type].filter((offer) => !slots.some(({ base_id }) => base_id === offer.base_id));
    const offer = draw(player, others.filter(isForThisPlace));
    const discount = isPraised ? TAUGHT.discount : drawDiscount(player, offer);
    slots.push({ ...offer, discount, price: discount ? (offer.price * discount) / 10 : offer.price, isBought: false });
  }
  return slots;
}

const stalls = partOf(() => new Map<refreshShopType, Stall>(), dayOf);

function stallOf(player: Player, type: refreshShopType): Stall {
  const now = player.world.now();
  const stall = stalls(player).get(type) ?? { slots: layOut(player, type), paid: 0, used: 0, backAt: 0 };
  for (; stall.used && stall.backAt <= now; stall.backAt += FREE_EVERY) stall.used--;
  stalls(player).set(type, stall);
  return stall;
}

function tell(player: Player, type: refreshShopType): void {
  const { slots, paid, used, backAt } = stallOf(player, type);
  const free = TERMS[type].free(player);
  const list = slots.map(({ base_id, num, currency, price, discount, isBought }, i) => ({
    pos: i + 1,
    base_id,
    bind: 1,
    num,
    lable: currency,
    price,
    discount,
    is_buy: isBought ? 1 : 0,
  }));
  const refreshes = { refresh_count_left: TERMS[type].paid - paid, total_refresh: TERMS[type].paid };
  const freeOnes = { free__count_left: free - used, total_free_refresh: free };
  const free_refresh_time = used ? backAt - player.world.now() : 0;
  player.send(12110, { type, list, ...refreshes, ...freeOnes, free_refresh_time }, type);
}

function tellAll(player: Player): void {
  for (const type of [Hero, Treasure, Spirit, Weapon, Kit]) tell(player, type);
}

const isShop = (type: number): type is refreshShopType => type in TERMS;

function buy(player: Player, type: number, pos: number): CodedRefusal {
  const slot = isShop(type) ? stallOf(player, type).slots[pos - 1] : undefined;
  if (!slot) return '参数错误';
  if (slot.isBought) return '商品已售罄';
  const refusal = charge(player, [{ base_id: PropsConst.TO_ID[slot.currency], num: slot.price }]);
  if (refusal) return refusal;
  slot.isBought = true;
  player.did(EDeed.bargains);
  give(player, [slot], ENoticeKind.drops);
  return undefined;
}

/** Lays out other goods, for nothing as long as that is possible. */
function refresh(player: Player, type: number): CodedRefusal {
  if (!isShop(type)) return '参数错误';
  const stall = stallOf(player, type);
  if (stall.used < TERMS[type].free(player)) {
    if (!stall.used++) stall.backAt = player.world.now() + FREE_EVERY;
  } else {
    const refusal = stall.paid < TERMS[type].paid ? charge(player, rewardsOf(COSTS[type].refresh_loss_1)) : '今日次数已用完';
    if (refusal) return refusal;
    stall.paid++;
  }
  stall.slots = layOut(player, type);
  return undefined;
}

/** The shops that lay out goods for each player alone, each to be bought once; three of them are the bazaar. */
export const feature: ServerFeature = {
  replies: {
    12110(player, { type }) {
      if (!isShop(type)) return;
      const stall = stallOf(player, type);
      if (type === Hero && stall.slots.every(({ isBought }) => isBought)) stall.slots = layOut(player, type);
      tell(player, type);
    },

    12111(player, { type, pos }) {
      const refusal = buy(player, type, pos);
      player.send(12111, { res: refusal ? 0 : 1, code: codeOf(refusal), type, pos });
    },

    12112(player, { type }) {
      const refusal = refresh(player, type);
      player.send(12112, { res: refusal ? 0 : 1, code: codeOf(refusal) });
      if (!refusal && isShop(type)) tell(player, type);
    },
  },
  dayBegins: tellAll,
};
