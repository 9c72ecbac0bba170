import type { GameFeature } from '../../player/main/doors';
import { EFuncType } from '../../player/main/NCityConst';
import { EWayType } from '../../player/tips/TipsConst';
import { CombCtrl } from './CombCtrl';
import { combMessages } from './combMessages';

const open = () => CombCtrl.getInstance().openCombUi();

export const feature: GameFeature = {
  controllers: { CombCtrl },
  messages: [combMessages],
  doors: {
    funcs: { [EFuncType.combEquip]: open },
    ways: { 45: open },
    goods: {
      [EWayType.comb]: ({ base_id }) => CombCtrl.getInstance().selectItem(base_id),
      [EWayType.combChoiceSilk]: ({ id = 0 }) => CombCtrl.getInstance().clickSilkItem({ id }),
    },
  },
};
