import { OddsDialog } from '../../player/widgets/OddsDialog';
import { GeneraloConst } from './GeneraloConst';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import type { ProbabilityGroup } from './officeRecords';

const FIVE_STARS = 5;

/** What summoning the heroes of a kingdom may bring, and how often. */
export class GeneralProbabilityUi extends OddsDialog {
  constructor() {
    super(GeneralOfficeCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GeneraloConst.SET_GENERAL_PROBABILITY_DATA, this.show, this);
  }

  private show(groups: readonly ProbabilityGroup[]): void {
    const sections = groups.map(({ star, itemList }) => ({
      title: star === FIVE_STARS ? '5星武将（武将掉落概率10%，碎片掉落概率20%）' : '4星武将（武将掉落概率70%）',
      odds: itemList.map(({ base_id, num, probability }) => ({ base_id, num, share: `${probability / 100}%` })),
    }));
    this.showOdds('召唤概率', sections);
  }
}
