import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { heroJinnangData, heroSealData, heroWeaponData } from '../../../src/common/tables/heroTables';
import type { SealTable, SilkBagTable, WeaponTable } from '../../../src/common/tables/heroTables';
import { IEquipAttrType } from '../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { randomFrom } from '../../../artwork/kit/random';
import { weaponId } from '../../world/divineWeapons';
import { sealId } from '../../world/seals';
import { contentOf } from '../../world/tables';
import { rewardsOf } from '../goodsRules';
import { HeadlessClient } from '../HeadlessClient';
import type { Player } from '../Player';
import { amountOf, give, setRole } from '../wealth';
import { type Gear, levelOf } from './heroes/gearWorth';
import { rosterOf } from './heroes/roster';

const server = await useServer();

const LISTS = ['eqm_list', 'weapon_list', 'seal_list', 'jinnang_list'] as const satisfies (keyof Gear)[];
const { strengthen } = contentOf(heroWeaponData) as WeaponTable;
const seals = contentOf(heroSealData) as SealTable;
const { infoBase } = contentOf(heroJinnangData) as SilkBagTable;
/** 刘备 of ten stars, dressed from the start; 吕布 of six, who wears nothing. */
const DRESSED = 1;
const BARE = 3;
const ANY_WEAPON = 1000150;

/** Every piece of gear that there is, with its levels, wherever it lies. */
function pieces(player: Player): string[] {
  const name = (base_id: number, exattr: { type: number; value: number }[]) =>
    [base_id, ...exattr.map(({ type, value }) => `${type}+${value}`).sort()].join(' ');
  const worn = rosterOf(player).heroes.flatMap((hero) => LISTS.flatMap((list) => hero[list]));
  const stored = player.storages.bag.flatMap(({ base_id, exattr, quantity }) =>
    Array<string>(base_id === ANY_WEAPON ? 0 : quantity < 1000 ? quantity : 0).fill(name(base_id, exattr)),
  );
  return [...worn.map(({ base_id, exattr }) => name(base_id, exattr)), ...stored].sort();
}

it('dressing and undressing, sound or not, never loses or doubles a piece', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  setRole(player, { lev: 200 });
  const before = pieces(player);
  const roll = randomFrom(7);
  const any = <T>(list: readonly T[]) => list[Math.floor(roll() * list.length)];
  const { heroes } = rosterOf(player);
  for (let i = 0; i < 3000; i++) {
    const hero_id = any(heroes).id;
    const item_id = any(player.storages.bag).id;
    const pos = Math.floor(roll() * 4);
    const tar_hero_id = any(heroes).id;
    const tar_pos = Math.floor(roll() * 12);
    const request = any<() => unknown>([
      () => client.ask(20010, { hero_id, item_id }),
      () => client.ask(20011, { hero_id, eqm_id: any(heroes.flatMap(({ eqm_list }) => eqm_list))?.id ?? 0 }),
      () => client.ask(20020, { hero_id, item_id }),
      () => client.ask(20021, { hero_id, pos }),
      () => client.ask(20030, { hero_id, pos: tar_pos, item_id }),
      () => client.ask(20031, { hero_id, pos }),
      () => client.ask(20032, { src_hero_id: hero_id, src_pos: pos, tar_hero_id, tar_pos }),
      () => client.ask(20040, { hero_id, item_id }),
      () => client.ask(20041, { hero_id, pos }),
    ]);
    request();
  }
  expect(pieces(player)).toEqual(before);
  const ids = heroes.flatMap((hero) => LISTS.flatMap((list) => hero[list])).map(({ id }) => id);
  expect(ids.length).toBeGreaterThan(8);
  expect(new Set([...ids, ...player.storages.bag.map(({ id }) => id)]).size).toBe(ids.length + player.storages.bag.length);
});

it('a weapon costs what its rows say, universal ones for missing copies, and recycling returns it', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const own = weaponId(rosterOf(player).find(BARE)!.base_id);
  give(player, [{ base_id: own, num: 2 }]);
  setRole(player, { coin: 1e9 });
  const idOf = (level: number) =>
    player.storages.bag.find((item) => item.base_id === own && levelOf(item, IEquipAttrType.ex_hero_weapon_stren) === level)!.id;
  const copies = amountOf(player, own);
  client.ask(20020, { hero_id: BARE, item_id: idOf(0) });
  const before = { coin: player.role.coin, any: amountOf(player, ANY_WEAPON) };
  for (let i = 0; i < 12; i++) client.ask(20022, { hero_id: BARE, pos: 1 });
  const rows = Array.from({ length: 12 }, (_, level) => strengthen[level]);
  const [spent] = rows.reduce(([num, coin], row) => [num + row.num, coin + rewardsOf(row.loss)[0].num], [0, 0]);
  expect(amountOf(player, own)).toBe(0);
  expect(before.any - amountOf(player, ANY_WEAPON)).toBe(spent - (copies - 1));
  expect(before.coin - player.role.coin).toBe(rows.reduce((sum, { loss }) => sum + rewardsOf(loss)[0].num, 0));

  client.ask(20021, { hero_id: BARE, pos: 1 });
  const means = [PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_GOLD, ANY_WEAPON];
  const owned = means.map((id) => amountOf(player, id));
  client.ask(20023, { list: [{ id: idOf(12), num: 1 }] });
  const back = (baseId: number) => rewardsOf(strengthen[12].back).find(({ base_id }) => base_id === baseId)?.num ?? 0;
  expect(means.map((id, i) => amountOf(player, id) - owned[i])).toEqual([back(4), -500, back(ANY_WEAPON)]);
});

it('gear and its levels raise the hero, and the power of the player', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  setRole(player, { lev: 75, coin: 1e9 });
  const hero = rosterOf(player).find(DRESSED)!;
  const powers = [player.role.fc];
  const wear = (baseId: number) => {
    const item_id = player.storages.bag.findLast(({ base_id }) => base_id === baseId)!.id;
    client.ask(20040, { hero_id: DRESSED, item_id });
    powers.push(player.role.fc);
  };
  wear(sealId(4, 3));
  wear(sealId(4, 4));
  const life = () => hero.attr_list.find(({ key }) => key === 51)?.value ?? 0;
  const percent = life();
  client.ask(20042, { hero_id: DRESSED, pos: 2 });
  powers.push(player.role.fc);
  // Both seals have reached level 5: the hero is a master of them.
  expect(life() - percent).toBe(Number(seals['5'][1].attr[51]));
  client.ask(20043, { hero_id: DRESSED, pos: 1 });
  powers.push(player.role.fc);
  expect(powers).toEqual([...powers].sort((a, b) => a - b));
  expect(new Set(powers).size).toBe(powers.length);
});

it('a silk bag goes to one hero at a time, to those who may wear it, and counts for what it says', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const { heroes } = rosterOf(player);
  const [first, second] = heroes;
  const bare = rosterOf(player).find(BARE)!;
  const young = heroes.find(({ star }) => star < 6)!;
  const idOf = (baseId: number) => player.storages.bag.find(({ base_id }) => base_id === baseId)!.id;
  const worn = ({ jinnang_list }: typeof first) => jinnang_list.map(({ pos, base_id }) => [pos, base_id]);
  const put = (hero_id: number, pos: number, baseId: number) => client.answer(20030, { hero_id, pos, item_id: idOf(baseId) }).res;
  setRole(player, { lev: 68 });
  const power = bare.fc;
  expect([put(BARE, 1, 9060030), bare.fc - power]).toEqual([1, infoBase[9060030].fc]);
  // Twice the same, a place that the role's level hasn't opened, a hero of few stars.
  expect([put(BARE, 2, 9060030), put(BARE, 3, 9030020), put(young.id, 1, 9030020)]).toEqual([0, 0, 0]);

  const [[, taken], [, kept]] = worn(first);
  const [[, replaced]] = worn(second);
  const bag = amountOf(player, replaced);
  client.ask(20032, { src_hero_id: first.id, src_pos: 1, tar_hero_id: second.id, tar_pos: 1 });
  expect([worn(first), Object.fromEntries(worn(second))[1], amountOf(player, replaced)]).toEqual([[[2, kept]], taken, bag + 1]);
  const { list } = client.ask(20033, { hero_id: second.id })[0].data as { list: { hero_id: number }[] };
  expect(list.map(({ hero_id }) => hero_id)).toEqual([first.id, BARE]);

  // Heroes show one value for both defences.
  give(player, [{ base_id: 9030070, num: 1 }]);
  put(BARE, 2, 9030070);
  expect([27, 28].map((share) => bare.attr_list.find(({ key }) => key === share)?.value)).toEqual([400, 400]);
});

it('a resolved seal gives back all that was spent on it, and souls for itself', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  setRole(player, { lev: 75, coin: 1e9, ware_soul: 1e6 });
  const RED = sealId(5, 3);
  const owned = () => {
    const kinds = new Set(player.storages.bag.map(({ base_id }) => base_id));
    return Object.fromEntries([4, 20, ...kinds].map((id) => [id, amountOf(player, id)]));
  };
  const idOf = (levelled: boolean) =>
    player.storages.bag.find(({ base_id, exattr }) => base_id === RED && exattr.length > 0 === levelled)!.id;
  const before = owned();
  client.ask(20040, { hero_id: DRESSED, item_id: idOf(false) });
  for (let i = 0; i < 4; i++) client.ask(20042, { hero_id: DRESSED, pos: 1 });
  for (let i = 0; i < 2; i++) client.ask(20043, { hero_id: DRESSED, pos: 1 });
  client.ask(20041, { hero_id: DRESSED, pos: 1 });
  expect(owned()[RED]).toBeLessThan(before[RED]);
  const refused = [[], [0], [idOf(true), idOf(true)]].map((ids) =>
    client.ask(20044, { list: ids.map((id) => ({ id, num: 1 })) }),
  );
  expect(refused.map((said) => said.map(({ id, data }) => [id, data.res]))).toEqual([[[20044, 0]], [[20044, 0]], [[20044, 0]]]);
  client.ask(20044, { list: [{ id: idOf(true), num: 1 }] });
  expect(owned()).toEqual({ ...before, 20: before[20] + seals['1'][RED].resolve_soul, [RED]: before[RED] - 1 });
});
