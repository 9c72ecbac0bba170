import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import type { GameFeature } from '../../../player/main/doors';
import { EFuncType } from '../../../player/main/NCityConst';
import { EWayType } from '../../../player/tips/TipsConst';

const open = () => HeroCtrl.getInstance().openHeroResolveUi();

export const feature: GameFeature = {
  doors: {
    funcs: { [EFuncType.heroresolve]: open },
    ways: { 36: open },
    goods: { [EWayType.resolve]: ({ id = 0 }) => HeroCtrl.getInstance().sealResolve.tap(id) },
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
