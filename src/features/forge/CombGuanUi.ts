import { CombBarPage } from './CombBarPage';
import { combBarType, CombConst } from './CombConst';

/** The page that makes better seals. */
export class CombGuanUi extends CombBarPage {
  override name = 'CombGuanUi';
  protected readonly bars = {
    type: combBarType.seal,
    names: ['tj_artf_wei', 'tj_artf_shu', 'tj_artf_wu', 'tj_artf_qun'],
    ask: CombConst.GET_COMB_GUAN_LIST,
    targets: CombConst.SET_COMB_GUAN_LIST,
    details: CombConst.SET_COMB_SELECT_GUAN,
  };

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.autoBtn.visible = false;
  }
}
