import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EFuncType } from '../../player/main/NCityConst';
import { EWayType } from '../../player/tips/TipsConst';
import { CombAutoEquipUi } from './CombAutoEquipUi';
import { CombCtrl } from './CombCtrl';
import { combMessages } from './combMessages';
import { CombSilkChoiceUi } from './CombSilkChoiceUi';
import { CombSystemUi } from './CombSystemUi';

const open = () => CombCtrl.getInstance().openCombUi();

export const feature: GameFeature = {
  controllers: { CombCtrl },
  messages: [combMessages],
  views: {
    [ViewConst.combSystemUi]: CombSystemUi,
    [ViewConst.combEquipAutoUi]: CombAutoEquipUi,
    [ViewConst.combSilkChoiceUi]: CombSilkChoiceUi,
  },
  doors: {
    funcs: { [EFuncType.combEquip]: open },
    ways: { 45: open },
    goods: {
      [EWayType.comb]: ({ base_id }) => CombCtrl.getInstance().selectItem(base_id),
      [EWayType.combChoiceSilk]: ({ id = 0 }) => CombCtrl.getInstance().clickSilkItem({ id }),
    },
  },
};
