import { int64 } from '../../src/net/int64';
import { storageTypeGroup } from '../../src/player/bag/BackpackConst';
import { CURRENCIES, PropsConst } from '../../src/player/items/PropsConst';
import { AttrNameConst } from '../../src/common/global/AttrNameConst';
import type { RoleField } from '../../src/common/global/RoleInfo';
import { ITEMS } from '../world/items';
import { GROUP } from '../world/items/goods';
import type { Reward } from './goodsRules';
import { expFor, type RoleState } from './RoleState';
import type { Session } from './Session';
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

/** Changes fields of the player's role and tells the client. */
export function setRole(session: Session, values: Partial<Record<RoleField, number | string | int64>>): void {
  const { role } = session.player!;
  const entries = Object.entries(values).map(([field, val]) => ({
    key: KEYS.get(field)!,
    val,
    field: FIELDS[field as RoleField] ?? field,
  }));
  Object.assign(role, Object.fromEntries(entries.map(({ field, val }) => [field, val])));
  const ofType = <T>(is: (val: unknown) => val is T) => entries.flatMap(({ key, val }) => (is(val) ? [{ key, val }] : []));
  const numbers = ofType((val) => typeof val === 'number');
  const texts = ofType((val) => typeof val === 'string');
  const longs = ofType((val) => val instanceof int64);
  if (numbers.length) session.send(12001, { attrs: numbers });
  if (texts.length) session.send(12002, { attrs: texts });
  if (longs.length) session.send(12003, { attrs: longs });
}

/** What the player has of a currency or of goods. */
export function amountOf(session: Session, baseId: number): number {
  const { role, storages } = session.player!;
  const field = CURRENCIES.find((currency) => currency.baseId === baseId)?.field;
  return field ? Number(role[FIELDS[field] ?? (field as keyof RoleState)]) : storages.count(baseId);
}

function gainExp(session: Session, gained: number): void {
  const { role } = session.player!;
  let exp = role.exp.dataNum + gained;
  let { lev } = role;
  while (expFor(lev) && exp >= expFor(lev)) exp -= expFor(lev++);
  const levels = lev > role.lev ? { lev, exp_max: int64.from(expFor(lev)) } : {};
  setRole(session, { ...levels, exp: int64.from(exp) });
}

/** Gives goods, currencies and experience; `notice` says how the client shows them. */
export function give(session: Session, rewards: readonly Reward[], notice = 0): void {
  const { storages } = session.player!;
  const changed = new Set<Item>();
  const amounts: Partial<Record<RoleField, number>> = {};
  for (const { base_id, num } of rewards) {
    const field = CURRENCIES.find((currency) => currency.baseId === base_id)?.field;
    if (field) amounts[field] = (amounts[field] ?? amountOf(session, base_id)) + num;
    else if (base_id === PropsConst.BASE_ID_EXP) gainExp(session, num);
    else if (ITEMS[base_id].group === GROUP.artifact) {
      const made = Array.from({ length: num }, () => storages.addGodAnimal(base_id));
      pushChanged(session, made, storageTypeGroup.godAnimal);
    } else if (ITEMS[base_id].group !== GROUP.currency) changed.add(storages.add(base_id, num));
  }
  pushChanged(session, [...changed]);
  if (Object.keys(amounts).length) setRole(session, amounts);
  if (notice) session.send(17021, { notice_type: notice, list: [...rewards] });
}

function pushChanged(session: Session, items: Item[], storagetype = storageTypeGroup.backpack): void {
  if (items.length) session.send(17001, { storagetype, items });
}

/** Takes these pieces out of the bag; the caller has made sure that they are there. */
export function takeItems(session: Session, taken: readonly { item: Item; quantity: number }[]): void {
  for (const { item, quantity } of taken) session.player!.storages.take(item, quantity);
  const items = taken.map(({ item }) => item);
  pushChanged(
    session,
    items.filter(({ quantity }) => quantity > 0),
  );
  const gone = items.filter(({ quantity }) => quantity === 0).map(({ id }) => ({ id }));
  if (gone.length) session.send(17002, { storagetype: storageTypeGroup.backpack, items: gone });
}

/** Takes goods or a currency if the player has enough. */
export function spend(session: Session, baseId: number, num: number): boolean {
  const held = amountOf(session, baseId);
  if (held < num) return false;
  const field = CURRENCIES.find((currency) => currency.baseId === baseId)?.field;
  if (field) {
    setRole(session, { [field]: held - num });
    return true;
  }
  let left = num;
  takeItems(
    session,
    session
      .player!.storages.bag.filter((item) => item.base_id === baseId)
      .flatMap((item) => {
        const quantity = Math.min(left, item.quantity);
        left -= quantity;
        return quantity ? [{ item, quantity }] : [];
      }),
  );
  return true;
}
