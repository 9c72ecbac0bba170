import { CombBarPage } from './CombBarPage';
import { combBarType, CombConst } from './CombConst';
import { CombCtrl } from './CombCtrl';

/** The page that makes better equipment, piece by piece or all at once. */
export class CombEquipUi extends CombBarPage {
  override name = 'CombEquipUi';
  protected readonly bars = {
    type: combBarType.equip,
    names: ['bb_art_5wq', 'bb_art_6yf', 'bb_art_7mz', 'bb_art_8xz'],
    ask: CombConst.GET_COMB_EQUIP_LIST,
    targets: CombConst.SET_COMB_EQUIP_LIST,
    details: CombConst.SET_COMB_SELECT_EQUIP,
  };

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.autoBtn, () => CombCtrl.getInstance().send17052(this.cur_select_index + 1));
  }
}
