import { PropsConst } from '../../player/items/PropsConst';
import type { GameFeature } from '../../player/main/doors';
import { TaxesLevyCtrl } from './TaxesLevyCtrl';
import { taxesMessages } from './taxesMessages';

const open = () => TaxesLevyCtrl.getInstance().openTaxesLevyView();

export const feature: GameFeature = {
  controllers: { TaxesLevyCtrl },
  messages: [taxesMessages],
  doors: { ways: { 23: open }, money: { [PropsConst.BASE_ID_ICON]: open } },
};
