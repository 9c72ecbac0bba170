/*
 * Registers the screen with the bars and adds two doors for other features: way 16 switches to the
 * fight function, and hero experience as a currency opens the window with the ways to get it.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { GetWayCtrl } from '../../player/getway/GetWayCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { MainUpUi } from './MainUpUi';

export const feature: GameFeature = {
  views: { [ViewConst.mainUpUi]: MainUpUi },
  doors: {
    ways: { 16: () => MainCtrl.getInstance().selectMainFunc(funcGroup.fight) },
    money: { [PropsConst.BASE_ID_HERO_EXP]: () => GetWayCtrl.getInstance().showGetWayUi(PropsConst.BASE_ID_HERO_EXP) },
  },
};
