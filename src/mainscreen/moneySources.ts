import { TaxesLevyCtrl } from '../activities/taxes/TaxesLevyCtrl';
import { GetWayCtrl } from '../player/getway/GetWayCtrl';
import { PropsConst } from '../player/items/PropsConst';
import { openDoor } from './city/townDoors';

/** What the "+" beside a currency opens. Recharging adds its own. */
const moneySources: Readonly<Record<number, (() => void) | undefined>> = {
  [PropsConst.BASE_ID_ICON]: () => TaxesLevyCtrl.getInstance().openTaxesLevyView(),
  [PropsConst.BASE_ID_GOLD]: undefined,
  [PropsConst.BASE_ID_HERO_EXP]: () => GetWayCtrl.getInstance().showGetWayUi(PropsConst.BASE_ID_HERO_EXP),
};

export function openMoneySource(baseId: number | undefined): void {
  if (baseId !== undefined && baseId in moneySources) openDoor(moneySources[baseId]);
}
