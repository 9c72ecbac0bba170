import { alertType, type NormalAlertData } from '../../common/alert/AlertConst';
import { StringUtil } from '../../core/utils/StringUtil';
import { TravelConst } from '../travel/TravelConst';

/** Asks whether what goes beyond the limit may be lost. `again` is what has led to the question. */
export const travelQuestion = (travel: number, rest: string, again: () => void, backFun: () => void): NormalAlertData => ({
  type: alertType.normal,
  title: '提示',
  str: StringUtil.format(`当前已有<font color=#448822>[0]/[1]</font>游历值，${rest}`, travel, TravelConst.MAX_TRAVEL_VALUE),
  again,
  backFun,
});
