import { ViewConst } from '../../../core/views/ViewConst';
import type { GameFeature } from '../../../player/main/doors';
import { funcGroup, MainConst } from '../../../player/main/MainConst';
import { EActType, EFuncType, NCityConst } from '../../../player/main/NCityConst';
import { CityCtrl } from './CityCtrl';
import { CityMainUi } from './CityMainUi';
import { cityMessages } from './cityMessages';

const dots = (prefix: string, types: object) =>
  Object.values(types).flatMap((type) => (typeof type === 'number' ? [[prefix + type, NCityConst.CITY_SYSTEM_RED_MAIN]] : []));

export const feature: GameFeature = {
  controllers: { CityCtrl },
  messages: [cityMessages],
  views: { [ViewConst.cityMainUi]: CityMainUi },
  // The icons come and go: `CityCtrl` links those that are shown.
  redDots: {
    ...Object.fromEntries([
      ...dots(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_, EFuncType),
      ...dots(NCityConst.CITY_SYSTEM_RED_ACT_BTN_, EActType),
    ]),
    [NCityConst.CITY_SYSTEM_RED_MAIN]: MainConst.FUNC_RED_ + funcGroup.city,
  },
  doors: { mainFuncs: { [funcGroup.city]: { open: () => CityCtrl.getInstance().showCityView() } } },
};
