import { ViewConst } from '../../core/views/ViewConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { GameFeature } from '../../player/main/doors';
import { EFuncType } from '../../player/main/NCityConst';
import { EWayType } from '../../player/tips/TipsConst';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import { officeMessages } from './officeMessages';

const office = () => GeneralOfficeCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { GeneralOfficeCtrl },
  messages: [officeMessages],
  afterOpen: {
    [ViewConst.generalOfficeSystemUi]: () => office().exeAfterOfficeUi(),
    [ViewConst.heroInfoTipsUi]: () => office().exeAfterHeroInfoTipsUi(),
  },
  doors: {
    funcs: { [EFuncType.generalOffice]: () => office().openGeneralOfficeSystemUi() },
    ways: { 21: () => office().openGeneralOfficeSystemUi(), 41: () => office().openGeneralOfficeSystemUi(1) },
    cards: {
      [EWayType.generalOfficeUi]: {
        isRefusedWhenLocked: true,
        open({ id = 0 }) {
          const hero = HeroCtrl.getInstance().getHeroDataByHeroId(id);
          if (hero) office().clickHeroItem(hero);
        },
      },
    },
    heroPopup: (hero) => office().openHeroInfoTipsUi(office().getIHeroTipsData(hero, false)),
    summonAgain: () => office().clickAgain(),
  },
};
