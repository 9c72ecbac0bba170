import { CtrlBase } from '../../core/CtrlBase';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { TipsCtrl } from '../tips/TipsCtrl';
import type { ItemShowData } from '../bag/ItemShowData';
import { PropsCtrl } from '../items/PropsCtrl';
import type { GetWayEntry } from '../../common/tables/playerTables';
import { doors, openDoor } from '../main/doors';
import { GetWayModel } from './GetWayModel';

/** Leads the player to the places where goods are obtained. */
export class GetWayCtrl extends CtrlBase {
  protected override m_curModel = new GetWayModel();

  /** Opens the tip of something that the player lacks, with the list of places unfolded. */
  showGetWayUi(goods: number | ItemShowData | undefined): void {
    if (!goods) return;
    const baseId = typeof goods === 'number' ? goods : goods.base_id;
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId);
    BackpackCtrl.getInstance().showItemTips(typeof goods === 'number' ? [] : goods, row, true);
  }

  /** Tables hold the keys as numbers and, in lists, as text. */
  getGetWayDataByKey(key: number | string): GetWayEntry | undefined {
    return this.m_curModel.getGetWayData()?.['1'][Number(key)];
  }

  getWayHandler(entry: GetWayEntry | undefined): void {
    TipsCtrl.getInstance().closeAllTips();
    if (entry) openDoor(doors.ways[entry.value]);
  }
}
