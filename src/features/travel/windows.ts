import { ViewConst } from '../../core/views/ViewConst';
import { TravelDispatchUi } from './TravelDispatchUi';
import { TravelPrivilegeUi } from './TravelPrivilegeUi';
import { TravelUi } from './TravelUi';

export const windows = {
  [ViewConst.travelUi]: TravelUi,
  [ViewConst.travelDispatchUi]: TravelDispatchUi,
  [ViewConst.travelPrivilegeUi]: TravelPrivilegeUi,
};
