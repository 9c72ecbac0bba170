/*
 * Lets heroes put on silk bags from the player's storage, take them off and pass them to one
 * another. Both ways of putting one on go through refusalOf, inside a callback that is handed to
 * change with the receiving hero's id; a text returned from it is the refusal, undefined means
 * done. The last reply lists what the other heroes wear, so that the client can offer it.
 */
import { heroJinnangData, type SilkBagTable } from '../../../src/common/tables/heroTables';
import { HeroConst } from '../../../src/player/heroes/HeroConst';
import { ITEMS } from '../../world/items';
import { GROUP } from '../../world/items/goods';
import { contentOf } from '../../world/tables';
import type { Refusal } from '../answers';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { change, remove } from './heroes/dressing';
import { heroesChanged, type Hero, rosterOf } from './heroes/roster';
import { putOn, wear } from './heroes/wardrobe';

const { infoBase, pos: PLACES } = contentOf(heroJinnangData) as SilkBagTable;

const NO_SILK = '锦囊不存在';

/** Why the hero can't wear this silk bag in this place. */
function refusalOf({ role }: Player, { base_id, star, jinnang_list }: Hero, pos: number, silkId: number): Refusal {
  // A place that isn't in the table needs an infinite level, so it is refused as locked.
  const level = PLACES[pos]?.need_role_lev ?? Infinity;
  if (star < HeroConst.HERO_SILK_NEED_STAR) return `武将${HeroConst.HERO_SILK_NEED_STAR}星可穿戴锦囊`;
  if (role.lev < level) return '该锦囊位尚未解锁';
  if (jinnang_list.some((worn) => worn.base_id === silkId)) return '该武将已穿戴相同的锦囊';
  // An empty list lets anyone wear it. The list holds ids as text, hence the conversion.
  const wearers = Object.values(infoBase[silkId].limit);
  return wearers.length && !wearers.includes(String(base_id)) ? '该武将无法穿戴此锦囊' : undefined;
}

/** Silk bags, which heroes get from the bag or from each other. */
export const feature: ServerFeature = {
  replies: {
    20030(player, { hero_id, pos, item_id }) {
      const put = (hero: Hero) => {
        const item = player.storages.find(item_id);
        if (!item || ITEMS[item.base_id].group !== GROUP.silkBag) return NO_SILK;
        const refusal = refusalOf(player, hero, pos, item.base_id);
        if (!refusal) putOn(player, hero, 'jinnang_list', pos, item);
        return refusal;
      };
      player.send(20030, change(player, hero_id, put));
    },

    20031: (player, { hero_id, pos }) => player.send(20031, remove(player, hero_id, 'jinnang_list', pos)),

    20032(player, { src_hero_id, src_pos, tar_hero_id, tar_pos }) {
      const move = (hero: Hero) => {
        const wearer = rosterOf(player).find(src_hero_id);
        const silk = wearer?.jinnang_list.find(({ pos }) => pos === src_pos);
        if (!wearer || !silk) return NO_SILK;
        // If source and target are one hero, the silk is found in his own list and refused as a
        // duplicate, so below this point the wearer is somebody else.
        const refusal = refusalOf(player, hero, tar_pos, silk.base_id);
        if (refusal) return refusal;
        // Filtering by identity takes off just this silk, and the list is replaced, not changed in
        // place.
        wearer.jinnang_list = wearer.jinnang_list.filter((worn) => worn !== silk);
        wear(player, hero, 'jinnang_list', { ...silk, pos: tar_pos });
        // The change was opened for the receiving hero, so the one who gave the silk away is
        // reported separately.
        heroesChanged(player, [wearer]);
        return undefined;
      };
      player.send(20032, change(player, tar_hero_id, move));
    },

    20033(player, { hero_id }) {
      const others = rosterOf(player).heroes.filter(({ id }) => id !== hero_id);
      const list = others.flatMap(({ id, name, jinnang_list }) =>
        jinnang_list.map(({ pos, base_id }) => ({ pos, base_id, hero_id: id, hero_name: name })),
      );
      player.send(20033, { list });
    },
  },
};
