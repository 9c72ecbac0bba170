import { ViewConst } from '../../core/views/ViewConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { CityCtrl } from '../../mainscreen/city/CityCtrl';
import { funcGroup } from './MainConst';

interface MainFunc {
  /**
   * The windows that are the function's screen, where they load first: once one is open its controller closes the
   * others and confirms the switch. Functions without them are there at once.
   */
  windows?: readonly string[];
  open(): void;
}

/** What the bottom bar opens. Every function adds its own lines. */
export const mainFuncs: Readonly<Partial<Record<funcGroup, MainFunc>>> = {
  [funcGroup.city]: { open: () => CityCtrl.getInstance().showCityView() },
  [funcGroup.bag]: { windows: [ViewConst.backpackSystemUi], open: () => BackpackCtrl.getInstance().openBackpackFunc() },
};
