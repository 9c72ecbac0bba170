import { TaxesLevyCtrl } from '../activities/taxes/TaxesLevyCtrl';
import { BackpackCtrl } from '../player/bag/BackpackCtrl';
import { PropsConst } from '../player/items/PropsConst';
import { PropsCtrl } from '../player/items/PropsCtrl';
import { openDoor } from './city/townDoors';

/** What the "+" beside a currency opens. Recharging adds its own. */
const moneySources: Readonly<Record<number, (() => void) | undefined>> = {
  [PropsConst.BASE_ID_ICON]: () => TaxesLevyCtrl.getInstance().openTaxesLevyView(),
  [PropsConst.BASE_ID_GOLD]: undefined,
  [PropsConst.BASE_ID_HERO_EXP]: () =>
    BackpackCtrl.getInstance().showItemTips([], PropsCtrl.getInstance().getItemDataConfigByBaseId(PropsConst.BASE_ID_HERO_EXP), true),
};

export function openMoneySource(baseId: number | undefined): void {
  if (baseId !== undefined && baseId in moneySources) openDoor(moneySources[baseId]);
}
