import { ViewConst } from '../../../core/views/ViewConst';
import type { GameFeature } from '../../../player/main/doors';
import { funcGroup } from '../../../player/main/MainConst';
import { CityCtrl } from './CityCtrl';
import { CityMainUi } from './CityMainUi';
import { cityMessages } from './cityMessages';

export const feature: GameFeature = {
  controllers: { CityCtrl },
  messages: [cityMessages],
  views: { [ViewConst.cityMainUi]: CityMainUi },
  doors: { mainFuncs: { [funcGroup.city]: { open: () => CityCtrl.getInstance().showCityView() } } },
};
