import { ViewConst } from '../../core/views/ViewConst';
import { CombAutoEquipUi } from './CombAutoEquipUi';
import { CombSilkChoiceUi } from './CombSilkChoiceUi';
import { CombSystemUi } from './CombSystemUi';

export const windows = {
  [ViewConst.combSystemUi]: CombSystemUi,
  [ViewConst.combEquipAutoUi]: CombAutoEquipUi,
  [ViewConst.combSilkChoiceUi]: CombSilkChoiceUi,
};
