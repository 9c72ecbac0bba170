import { AttrNameConst } from '../../src/common/global/AttrNameConst';
import type { RoleField } from '../../src/common/global/RoleInfo';
import { int64 } from '../../src/net/int64';
import { storageTypeGroup } from '../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { CURRENCIES, PropsConst } from '../../src/player/items/PropsConst';
import { ITEMS } from '../world/items';
import { GROUP } from '../world/items/goods';
import { merged, type Reward } from './goodsRules';
import { ETold } from './Outbox';
import { partOf, type Player } from './Player';
import { expFor, type RoleState } from './RoleState';
import type { Item } from './Storages';

const KEYS = new Map<string, number>(Object.entries(AttrNameConst.roleConst).map(([key, field]) => [field, Number(key)]));

/** The whole role calls these fields otherwise than their changes do. */
const FIELDS: Partial<Record<RoleField, keyof RoleState>> = {
  attr_role_province: 'province',
  attr_role_city: 'city',
  attr_assets_secret: 'secret',
  attr_assets_devote_score: 'devote_score',
  attr_assets_zl_score: 'zl_score',
  attr_assets_ancient_iron: 'ancient_iron',
};
const stateField = (field: string) => FIELDS[field as RoleField] ?? (field as keyof RoleState);

/** What has changed since the client was last told. */
const changedFields = partOf(() => new Set<string>());
const changedItems = partOf(() => new Map<Item, storageTypeGroup>());
const shownRewards = partOf(() => new Map<number, Reward[]>());

/** Changes fields of the player's role. */
export function setRole(player: Player, values: Partial<Record<RoleField, number | string | int64>>): void {
  for (const [field, value] of Object.entries(values)) {
    Object.assign(player.role, { [stateField(field)]: value });
    changedFields(player).add(field);
  }
  player.outbox.changed(ETold.role, 'role', () => tellRole(player));
  if (values.lev) player.did(EAchieveType.level, Number(values.lev));
  if (values.fc) player.did(EAchieveType.fightValue, Number(values.fc));
}

function tellRole(player: Player): void {
  const attrs = [...changedFields(player)].map((field) => ({ key: KEYS.get(field)!, val: player.role[stateField(field)] }));
  changedFields(player).clear();
  const ofType = <T>(is: (val: unknown) => val is T) => attrs.flatMap(({ key, val }) => (is(val) ? [{ key, val }] : []));
  const numbers = ofType((val) => typeof val === 'number');
  const texts = ofType((val) => typeof val === 'string');
  const longs = ofType((val) => val instanceof int64);
  if (numbers.length) player.session!.send(12001, { attrs: numbers });
  if (texts.length) player.session!.send(12002, { attrs: texts });
  if (longs.length) player.session!.send(12003, { attrs: longs });
}

/** What the player has of a currency or of goods. */
export function amountOf({ role, storages }: Player, baseId: number): number {
  const field = CURRENCIES.find((currency) => currency.baseId === baseId)?.field;
  return field ? Number(role[stateField(field)]) : storages.count(baseId);
}

function gainExp(player: Player, gained: number): void {
  const { role } = player;
  let exp = role.exp.dataNum + gained;
  let { lev } = role;
  while (expFor(lev) && exp >= expFor(lev)) exp -= expFor(lev++);
  const levels = lev > role.lev ? { lev, exp_max: int64.from(expFor(lev)) } : {};
  setRole(player, { ...levels, exp: int64.from(exp) });
}

/**
 * Gives goods, currencies and experience; `notice` says how the client shows them. Who is away finds all of it when he
 * comes back, and is shown it then.
 */
export function give(player: Player, rewards: readonly Reward[], notice = 0): void {
  const { storages } = player;
  for (const { base_id, num } of rewards) {
    const field = CURRENCIES.find((currency) => currency.baseId === base_id)?.field;
    if (field) setRole(player, { [field]: amountOf(player, base_id) + num });
    else if (base_id === PropsConst.BASE_ID_EXP) gainExp(player, num);
    else if (ITEMS[base_id].group === GROUP.artifact) {
      const made = Array.from({ length: num }, () => storages.addGodAnimal(base_id));
      itemsChanged(player, made, storageTypeGroup.godAnimal);
    } else if (ITEMS[base_id].group !== GROUP.currency) itemsChanged(player, [storages.add(base_id, num)]);
  }
  if (notice) showRewards(player, rewards, notice);
}

/** Shows rewards that the player has, or will have when he looks. */
export function showRewards(player: Player, rewards: readonly Reward[], notice: number): void {
  const shown = shownRewards(player);
  shown.set(notice, merged([...(shown.get(notice) ?? []), ...rewards]));
  const tell = () => {
    for (const [notice_type, list] of shown) player.session!.send(17021, { notice_type, list });
    shown.clear();
  };
  player.outbox.changed(ETold.notice, 'notice', tell, true);
}

/** Pieces that came, changed or went (quantity 0). */
export function itemsChanged(player: Player, items: readonly Item[], storagetype = storageTypeGroup.backpack): void {
  if (!items.length) return;
  for (const item of items) changedItems(player).set(item, storagetype);
  player.outbox.changed(ETold.goods, 'goods', () => tellItems(player));
}

function tellItems(player: Player): void {
  const changes = [...changedItems(player)];
  changedItems(player).clear();
  for (const storagetype of new Set(changes.map(([, type]) => type))) {
    const items = changes.flatMap(([item, type]) => (type === storagetype ? [item] : []));
    const left = items.filter(({ quantity }) => quantity > 0);
    const gone = items.filter(({ quantity }) => quantity === 0).map(({ id }) => ({ id }));
    if (left.length) player.session!.send(17001, { storagetype, items: left });
    if (gone.length) player.session!.send(17002, { storagetype, items: gone });
  }
}

/** Takes these pieces out of the bag; the caller has made sure that they are there. */
export function takeItems(player: Player, taken: readonly { item: Item; quantity: number }[]): void {
  for (const { item, quantity } of taken) player.storages.take(item, quantity);
  itemsChanged(
    player,
    taken.map(({ item }) => item),
  );
}

/** The player has all of this at once. */
export const canPay = (player: Player, costs: readonly Reward[]): boolean =>
  merged(costs).every(({ base_id, num }) => num >= 0 && amountOf(player, base_id) >= num);

/** Takes goods and currencies if the player has all of them. */
export function pay(player: Player, costs: readonly Reward[]): boolean {
  if (!canPay(player, costs)) return false;
  for (const { base_id, num } of costs) take(player, base_id, num);
  return true;
}

export const spend = (player: Player, baseId: number, num: number): boolean => pay(player, [{ base_id: baseId, num }]);

function take(player: Player, baseId: number, num: number): void {
  const field = CURRENCIES.find((currency) => currency.baseId === baseId)?.field;
  if (field) {
    setRole(player, { [field]: amountOf(player, baseId) - num });
    return;
  }
  let left = num;
  const stacks = player.storages.bag.filter((item) => item.base_id === baseId);
  takeItems(
    player,
    stacks.flatMap((item) => {
      const quantity = Math.min(left, item.quantity);
      left -= quantity;
      return quantity ? [{ item, quantity }] : [];
    }),
  );
}
