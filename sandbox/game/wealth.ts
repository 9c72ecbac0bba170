import { AttrNameConst } from '../../src/common/global/AttrNameConst';
import type { RoleField } from '../../src/common/global/RoleInfo';
import { int64 } from '../../src/net/int64';
import { storageTypeGroup } from '../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { PropsConst, roleFieldOf } from '../../src/player/items/PropsConst';
import { EDeed } from '../world/deeds';
import { ITEMS } from '../world/items';
import { GROUP } from '../world/items/goods';
import type { Shortage } from './answers';
import { merged, type Reward } from './goodsRules';
import { type Change, ETold } from './Outbox';
import type { Player } from './Player';
import { expFor, goldFor, type RoleState } from './RoleState';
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

interface Attr<Value> {
  key: number;
  val: Value;
}

const ROLE: Change<string, number | string | int64> = {
  order: ETold.role,
  tell(fields, client) {
    const numbers: Attr<number>[] = [];
    const texts: Attr<string>[] = [];
    const longs: Attr<int64>[] = [];
    for (const [field, val] of fields) {
      const key = KEYS.get(field)!;
      if (typeof val === 'number') numbers.push({ key, val });
      else if (typeof val === 'string') texts.push({ key, val });
      else longs.push({ key, val });
    }
    if (numbers.length) client.send(12001, { attrs: numbers });
    if (texts.length) client.send(12002, { attrs: texts });
    if (longs.length) client.send(12003, { attrs: longs });
  },
};

/** Changes fields of the player's role. */
export function setRole(player: Player, values: Partial<Record<RoleField, number | string | int64>>): void {
  for (const [field, value] of Object.entries(values)) {
    if (player.role[stateField(field)] === value) continue;
    Object.assign(player.role, { [stateField(field)]: value });
    player.outbox.changed(ROLE).set(field, value);
  }
  if (values.lev) player.did(EAchieveType.level, Number(values.lev));
  if (values.fc) player.did(EAchieveType.fightValue, Number(values.fc));
}

/** What the player has of a currency or of goods. */
export function amountOf({ role, storages }: Player, baseId: number): number {
  const field = roleFieldOf(baseId);
  return field ? Number(role[stateField(field)]) : storages.count(baseId);
}

const LEVELS: Change<'old' | 'new', number> = {
  order: ETold.levels,
  tell: (levels, client) => client.send(12075, { old_lev: levels.get('old')!, new_lev: levels.get('new')! }),
};

function gainExp(player: Player, gained: number): void {
  const { role } = player;
  let exp = role.exp.dataNum + gained;
  let { lev } = role;
  while (expFor(lev + 1) && exp >= expFor(lev)) exp -= expFor(lev++);
  // The highest level stays full.
  exp = Math.min(exp, expFor(lev));
  if (lev > role.lev) {
    const levels = player.outbox.changed(LEVELS);
    if (!levels.has('old')) levels.set('old', role.lev);
    levels.set('new', lev);
    setRole(player, { lev, exp_max: int64.from(expFor(lev)), gold: role.gold + goldFor(role.lev, lev) });
  }
  setRole(player, { exp: int64.from(exp) });
}

/** Goods that goals count by their colour. */
const COUNTED: Readonly<Record<number, EDeed>> = { [GROUP.equipment]: EDeed.equipment, [GROUP.silkBag]: EDeed.silkBags };

/**
 * Gives goods, currencies and experience; `notice` says how the client shows them. Who is away finds all of it when he
 * comes back, and is shown it then.
 */
export function give(player: Player, rewards: readonly Reward[], notice = 0): void {
  const { storages } = player;
  for (const { base_id, num } of rewards) {
    const field = roleFieldOf(base_id);
    const keep = player.world.features.keepers.get(String(base_id));
    if (field) setRole(player, { [field]: amountOf(player, base_id) + num });
    else if (keep) keep(player, num);
    else if (base_id === PropsConst.BASE_ID_EXP) gainExp(player, num);
    else if (ITEMS[base_id].group === GROUP.artifact) {
      const made = Array.from({ length: num }, () => storages.addGodAnimal(base_id));
      itemsChanged(player, made, storageTypeGroup.godAnimal);
      for (const { gained } of player.world.features.list) gained?.(player, base_id);
    } else if (ITEMS[base_id].group !== GROUP.currency) {
      itemsChanged(player, storages.add(base_id, num));
      const { group, color } = ITEMS[base_id];
      if (COUNTED[group]) player.did(COUNTED[group] + color, num);
    }
  }
  if (notice) showRewards(player, rewards, notice);
}

const REWARDS: Change<number, Reward[]> = {
  order: ETold.notice,
  waits: true,
  tell(shown, client) {
    for (const [notice_type, list] of shown) client.send(17021, { notice_type, list });
  },
};

/** Shows rewards that the player has, or will have when he looks. */
export function showRewards(player: Player, rewards: readonly Reward[], notice: number): void {
  const shown = player.outbox.changed(REWARDS);
  shown.set(notice, merged([...(shown.get(notice) ?? []), ...rewards]));
}

const GOODS: Change<Item, storageTypeGroup> = {
  order: ETold.goods,
  tell(changed, client) {
    for (const storagetype of new Set(changed.values())) {
      const items = [...changed.keys()].filter((item) => changed.get(item) === storagetype);
      const left = items.filter(({ quantity }) => quantity > 0);
      const gone = items.filter(({ quantity }) => quantity === 0).map(({ id }) => ({ id }));
      if (left.length) client.send(17001, { storagetype, items: left });
      if (gone.length) client.send(17002, { storagetype, items: gone });
    }
  },
};

/** Pieces that came, changed or went (quantity 0). */
export function itemsChanged(player: Player, items: readonly Item[], storagetype = storageTypeGroup.backpack): void {
  for (const item of items) player.outbox.changed(GOODS).set(item, storagetype);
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
  for (const { base_id, num } of merged(costs)) take(player, base_id, num);
  return true;
}

/** The client knows these two shortages by their texts: a held button runs into them. */
const SPOKEN_OF: Readonly<Record<number, string>> = {
  [PropsConst.BASE_ID_ICON]: '铜钱',
  [PropsConst.BASE_ID_HERO_EXP]: '英雄经验',
};

/** Takes a price of any goods and currencies, or nothing and says what the player lacks: "元宝不足". */
export function charge(player: Player, costs: readonly Reward[]): Shortage | undefined {
  if (pay(player, costs)) return undefined;
  const { base_id } = merged(costs).find((cost) => !canPay(player, [cost]))!;
  return `${SPOKEN_OF[base_id] ?? ITEMS[base_id].name}不足`;
}

export const spend = (player: Player, baseId: number, num: number): boolean => pay(player, [{ base_id: baseId, num }]);

function take(player: Player, baseId: number, num: number): void {
  const field = roleFieldOf(baseId);
  if (field) {
    setRole(player, { [field]: amountOf(player, baseId) - num });
    return;
  }
  let left = num;
  takeItems(
    player,
    player.storages.plain(baseId).flatMap((item) => {
      const quantity = Math.min(left, item.quantity);
      left -= quantity;
      return quantity ? [{ item, quantity }] : [];
    }),
  );
}
