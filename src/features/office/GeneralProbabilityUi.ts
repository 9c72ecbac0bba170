import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, list, scroller } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { GeneraloConst } from './GeneraloConst';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import { BLOCK_WIDTH, GeneralProbabilityItem } from './GeneralProbabilityItem';
import type { ProbabilityGroup } from './officeRecords';

const GeneralProbabilityUiSkin = group({}, [
  group({ id: 'group', width: BLOCK_WIDTH + 56, height: 900, horizontalCenter: 0, verticalCenter: 10 }, [
    ...dialogFrame('召唤概率'),
    scroller({ id: 'itemScroll', horizontalCenter: 0, width: BLOCK_WIDTH, top: 92, bottom: 28 }, [
      list({ id: 'itemList', itemRenderer: GeneralProbabilityItem, virtual: false, layout: { unequal: true, gap: 16 } }),
    ]),
  ]),
]);

/** What summoning the heroes of a kingdom may bring, and how often. */
export class GeneralProbabilityUi extends skinned(DialogUi, GeneralProbabilityUiSkin) {
  constructor() {
    super(GeneralOfficeCtrl.getInstance());
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GeneraloConst.SET_GENERAL_PROBABILITY_DATA, this.show, this);
  }

  private show(groups: readonly ProbabilityGroup[]): void {
    this.itemList.show(groups);
    this.itemScroll.scrollToTop();
  }
}
