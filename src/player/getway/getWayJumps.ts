import { TaxesLevyCtrl } from '../../activities/taxes/TaxesLevyCtrl';
import { funcGroup } from '../main/MainConst';
import { MainCtrl } from '../main/MainCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';

/** Where the places of the table lead, by their `value`. A feature adds its own when it is built. */
const JUMPS: Readonly<Record<number, () => void>> = {
  16: () => MainCtrl.getInstance().selectMainFunc(funcGroup.fight),
  23: () => TaxesLevyCtrl.getInstance().openTaxesLevyView(),
  34: () => MainCtrl.getInstance().selectMainFunc(funcGroup.bag),
  39: () => MainCtrl.getInstance().selectMainFunc(funcGroup.hero),
};

export function jumpTo(value: number): void {
  const jump = JUMPS[value];
  if (jump) jump();
  else GlobalCtrl.getInstance().showErrorMsg('暂未开放');
}
