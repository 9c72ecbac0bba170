import type { GameFeature } from '../../../player/main/doors';
import { EFuncType, NCityConst } from '../../../player/main/NCityConst';
import { EWayType } from '../../../player/tips/TipsConst';
import { HeroFuseConst } from './HeroFuseConst';
import { HeroFuseCtrl } from './HeroFuseCtrl';

const open = () => HeroFuseCtrl.getInstance().openHeroFuseUi();

export const feature: GameFeature = {
  controllers: { HeroFuseCtrl },
  redDots: { [HeroFuseConst.HERO_FUSE_RED_ALL_REALM]: NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.heroFuse },
  doors: {
    funcs: { [EFuncType.heroFuse]: open },
    ways: { 44: open },
    cards: {
      [EWayType.herofuse]: {
        open: ({ base_id, star = 0, realm = 0 }) => HeroFuseCtrl.getInstance().clickHeroItem({ base_id, star, realm }),
      },
    },
  },
};
