import type { SealRefineRow, SealTable, WeaponTable } from '../../../src/common/tables/heroTables';
import { heroSealData, heroWeaponData } from '../../../src/common/tables/heroTables';
import { ENoticeKind, IEquipAttrType } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { HeroConst } from '../../../src/player/heroes/HeroConst';
import { sealNeeds } from '../../../src/player/gear/sealNeeds';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { ITEMS } from '../../world/items';
import { GROUP } from '../../world/items/goods';
import { contentOf } from '../../world/tables';
import { answerTo, type Refusal } from '../answers';
import { gold, merged, type Reward, rewardsOf, times } from '../goodsRules';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { amountOf, charge, give, takeItems } from '../wealth';
import { change, remove } from './heroes/dressing';
import { type Gear, levelOf, sealKey, type Worn } from './heroes/gearWorth';
import { type Hero, rosterOf } from './heroes/roster';
import { putOn } from './heroes/wardrobe';

const { base_info: WEAPONS, strengthen: WEAPON_LEVELS } = contentOf(heroWeaponData) as WeaponTable;
const SEALS = contentOf(heroSealData) as SealTable;

const ANY_WEAPON = HeroConst.HERO_SHEN_BING_OMNIPOTENT;
/** Recycling costs gold for each level. */
const RECYCLING = { level: 50, most: 500 };

const REFUSAL = {
  noEquipment: '装备不存在',
  noWeapon: '神兵不存在',
  foreignWeapon: '此神兵不属于该武将',
  topWeapon: '神兵已达最高等级',
  noSeal: '宝器不存在',
  foreignSeal: '该宝器不属于此阵营',
  topSeal: '宝器已达最高等级',
};

function setLevel(hero: Hero, list: keyof Gear, piece: Worn, type: IEquipAttrType, value: number): void {
  const exattr = [...piece.exattr.filter((extra) => extra.type !== type), { type, target: 0, value, desc: '' }];
  hero[list] = hero[list].map((one) => (one === piece ? { ...one, exattr } : one));
}

/** Copies of the weapon, and weapons of any hero for those that are missing. */
function weaponCosts(player: Player, baseId: number, level: number): Reward[] {
  const { num, loss } = WEAPON_LEVELS[level];
  const copies = Math.min(num, amountOf(player, baseId));
  return merged([...rewardsOf(loss), { base_id: baseId, num: copies }, { base_id: ANY_WEAPON, num: num - copies }]);
}

function strengthenWeapon(player: Player, hero: Hero, pos: number): Refusal {
  const weapon = hero.weapon_list.find((worn) => worn.pos === pos);
  if (!weapon) return REFUSAL.noWeapon;
  const level = levelOf(weapon, IEquipAttrType.ex_hero_weapon_stren);
  if (level >= HeroConst.HERO_SHEN_BING_MAX_LEV) return REFUSAL.topWeapon;
  const refusal = charge(player, weaponCosts(player, weapon.base_id, level));
  if (refusal) return refusal;
  setLevel(hero, 'weapon_list', weapon, IEquipAttrType.ex_hero_weapon_stren, level + 1);
  player.did(EAchieveType.weapone, level + 1);
  return undefined;
}

/** What the request names, if all of it is of this group. */
function piecesOf(player: Player, list: readonly { id: number; num: number }[], group: number) {
  const pieces = player.storages.named(list.map(({ id, num }) => ({ id, quantity: num })));
  return pieces?.every(({ item }) => ITEMS[item.base_id].group === group) ? pieces : undefined;
}

function recycleWeapons(player: Player, list: readonly { id: number; num: number }[]): Refusal {
  const pieces = piecesOf(player, list, GROUP.weapon);
  if (!pieces) return REFUSAL.noWeapon;
  const levelled = pieces.map((piece) => ({ ...piece, level: levelOf(piece.item, IEquipAttrType.ex_hero_weapon_stren) }));
  const price = levelled.reduce(
    (sum, { level, quantity }) => sum + Math.min(level * RECYCLING.level, RECYCLING.most) * quantity,
    0,
  );
  const refusal = charge(player, gold(price));
  if (refusal) return refusal;
  takeItems(player, pieces);
  const returned = levelled.flatMap(({ level, quantity }) => times(rewardsOf(WEAPON_LEVELS[level].back), quantity));
  give(player, merged(returned), ENoticeKind.popup);
  return undefined;
}

/** Seals of the same line, as refining asks for them. */
const plainSeals = (baseId: number, needs: SealRefineRow['num']): Reward[] =>
  sealNeeds(needs).map(({ color, num }) => ({ base_id: SEALS['6'][baseId * 10 + color].to_bid, num }));

/** Souls for each seal, and all that its levels have cost. */
function resolveSeals(player: Player, list: readonly { id: number; num: number }[]): Refusal {
  const seals = piecesOf(player, list, GROUP.seal);
  const count = list.reduce((sum, { num }) => sum + num, 0);
  if (!seals || count > HeroConst.SET_HERO_RESOLVE_MAX_NUM) return REFUSAL.noSeal;
  const returned = seals.flatMap(({ item: seal, quantity }) => {
    const { base_id } = seal;
    const strengthened = SEALS['2'][sealKey(base_id, levelOf(seal, IEquipAttrType.ex_hero_seal_stren))];
    const refined = SEALS['3'][sealKey(base_id, levelOf(seal, IEquipAttrType.ex_hero_seal_refine))];
    const worth = [
      { base_id: PropsConst.BASE_ID_WARE_SOUL, num: SEALS['1'][base_id].resolve_soul },
      ...rewardsOf(strengthened.back),
      ...rewardsOf(refined.back),
      ...plainSeals(base_id, refined.return_num),
    ];
    return times(worth, quantity);
  });
  takeItems(player, seals);
  give(player, merged(returned), ERewardKind.resolve);
  return undefined;
}

/** How a seal gets better: by souls and coins, or by pearls and plain seals. */
const SEAL_STEPS = {
  strengthen: { type: IEquipAttrType.ex_hero_seal_stren, rows: SEALS['2'], most: 'max_lev' },
  refine: { type: IEquipAttrType.ex_hero_seal_refine, rows: SEALS['3'], most: 'max_refine_lev' },
} as const;

function raiseSeal(player: Player, hero: Hero, pos: number, step: keyof typeof SEAL_STEPS): Refusal {
  const { type, rows, most } = SEAL_STEPS[step];
  const seal = hero.seal_list.find((worn) => worn.pos === pos);
  if (!seal) return REFUSAL.noSeal;
  const level = levelOf(seal, type);
  if (level >= SEALS['1'][seal.base_id][most]) return REFUSAL.topSeal;
  const row = rows[sealKey(seal.base_id, level)];
  const plain = 'num' in row ? plainSeals(seal.base_id, row.num) : [];
  const refusal = charge(player, [...rewardsOf(row.loss), ...plain]);
  if (!refusal) setLevel(hero, 'seal_list', seal, type, level + 1);
  return refusal;
}

/** What heroes wear: each piece is in the bag or on one hero, and whatever it has become stays with it. */
export const feature: ServerFeature = {
  replies: {
    20010(player, { hero_id, item_id }) {
      const put = (hero: Hero) => {
        const item = player.storages.find(item_id);
        const row = item && ITEMS[item.base_id];
        if (!item || row?.group !== GROUP.equipment) return REFUSAL.noEquipment;
        putOn(player, hero, 'eqm_list', row.type, item);
        return undefined;
      };
      player.send(20010, change(player, hero_id, put));
    },

    20011(player, { hero_id, eqm_id }) {
      const pos = rosterOf(player)
        .find(hero_id)
        ?.eqm_list.find(({ id }) => id === eqm_id)?.pos;
      player.send(20011, remove(player, hero_id, 'eqm_list', pos ?? 0));
    },

    20020(player, { hero_id, item_id }) {
      const put = (hero: Hero) => {
        const item = player.storages.find(item_id);
        if (!item || ITEMS[item.base_id].group !== GROUP.weapon) return REFUSAL.noWeapon;
        const own = WEAPONS[hero.base_id];
        if (own?.weapon_id !== item.base_id) return REFUSAL.foreignWeapon;
        if (hero.star < own.need_star) return `武将${own.need_star}星解锁`;
        putOn(player, hero, 'weapon_list', 1, item);
        return undefined;
      };
      player.send(20020, change(player, hero_id, put));
    },

    20021: (player, { hero_id, pos }) => player.send(20021, remove(player, hero_id, 'weapon_list', pos)),

    20022(player, { hero_id, pos }) {
      player.send(20022, { ...change(player, hero_id, (hero) => strengthenWeapon(player, hero, pos)), hero_id });
    },

    20023: (player, { list }) => player.send(20023, answerTo(recycleWeapons(player, list))),

    20040(player, { hero_id, item_id }) {
      const put = (hero: Hero) => {
        const item = player.storages.find(item_id);
        const row = item && ITEMS[item.base_id];
        if (!item || row?.group !== GROUP.seal) return REFUSAL.noSeal;
        if (player.role.lev < HeroConst.HERO_SEAL_OPEN_LEV) return `${HeroConst.HERO_SEAL_OPEN_LEV}级解锁`;
        if (row.realm !== hero.realm) return REFUSAL.foreignSeal;
        putOn(player, hero, 'seal_list', row.type, item);
        return undefined;
      };
      player.send(20040, change(player, hero_id, put));
    },

    20041: (player, { hero_id, pos }) => player.send(20041, remove(player, hero_id, 'seal_list', pos)),

    20042(player, { hero_id, pos }) {
      player.send(20042, { ...change(player, hero_id, (hero) => raiseSeal(player, hero, pos, 'strengthen')), hero_id });
    },

    20043(player, { hero_id, pos }) {
      player.send(20043, { ...change(player, hero_id, (hero) => raiseSeal(player, hero, pos, 'refine')), hero_id });
    },

    20044: (player, { list }) => player.send(20044, answerTo(resolveSeals(player, list))),
  },
};
