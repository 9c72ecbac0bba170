import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import type { GameFeature } from '../../../player/main/doors';
import { EFuncType } from '../../../player/main/NCityConst';
import { EWayType } from '../../../player/tips/TipsConst';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { GodAnimalCtrl } from '../../artifacts/GodAnimalCtrl';

const open = () => HeroCtrl.getInstance().openHeroResolveUi();

export const feature: GameFeature = {
  doors: {
    funcs: { [EFuncType.heroresolve]: open },
    ways: { 36: open },
    goods: {
      [EWayType.resolve](goods) {
        const { group = 0 } = PropsCtrl.getInstance().getItemDataConfigByBaseId(goods.base_id) ?? {};
        const isOfArtifacts = group === PropsConst.ITEM_GROUP_13 || group === PropsConst.ITEM_GROUP_14;
        if (isOfArtifacts) GodAnimalCtrl.getInstance().resolveGodClickItem(goods);
        else HeroCtrl.getInstance().sealResolve.tap(goods.id ?? 0);
      },
    },
    cards: {
      [EWayType.resolve]: {
        isRefusedWhenLocked: true,
        open({ id = 0 }) {
          const hero = HeroCtrl.getInstance().getHeroDataByHeroId(id);
          if (hero) HeroCtrl.getInstance().resolve.resolveClickItem(hero);
        },
      },
    },
  },
};
