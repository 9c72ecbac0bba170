/*
 * Registers the town with the game: its controller, messages, screen and red dots, and the door
 * that opens it from the bottom bar. The dots of buildings, side buttons and icons hang below the
 * town's own dot, and that one below its tab in the bar, so a single red icon is seen from there.
 */
import { dotsOfAll } from '../../../core/features';
import { ViewConst } from '../../../core/views/ViewConst';
import type { GameFeature } from '../../../player/main/doors';
import { funcGroup, MainConst } from '../../../player/main/MainConst';
import { EActivityId, EActType, EFuncType, NCityConst } from '../../../player/main/NCityConst';
import { CityCtrl } from './CityCtrl';
import { CityMainUi } from './CityMainUi';
import { cityMessages } from './cityMessages';

const { CITY_SYSTEM_RED_MAIN: town } = NCityConst;

export const feature: GameFeature = {
  controllers: { CityCtrl },
  messages: [cityMessages],
  views: { [ViewConst.cityMainUi]: CityMainUi },
  redDots: {
    ...dotsOfAll(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_, EFuncType, town),
    // As long as the button or the icon is there: `CityCtrl` sees to it.
    ...dotsOfAll(NCityConst.CITY_SYSTEM_RED_ACT_BTN_, EActType, town),
    ...dotsOfAll(NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_, EActivityId, town),
    [town]: MainConst.FUNC_RED_ + funcGroup.city,
  },
  doors: { mainFuncs: { [funcGroup.city]: { open: () => CityCtrl.getInstance().showCityView() } } },
};
