import { BackpackCtrl } from '../bag/BackpackCtrl';
import { GlobalCtrl } from '../global/GlobalCtrl';

/** Where the places of the table lead, by their `value`. A feature adds its own when it is built. */
const JUMPS: Readonly<Record<number, () => void>> = {
  34: () => BackpackCtrl.getInstance().openBackpackFunc(),
};

export function jumpTo(value: number): void {
  const jump = JUMPS[value];
  if (jump) jump();
  else GlobalCtrl.getInstance().showErrorMsg('暂未开放');
}
