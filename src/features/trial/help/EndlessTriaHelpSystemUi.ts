import { embattleHelpType } from '../../../battle/formation/EmbattleConst';
import { SystemBaseWin } from '../../../core/views/SystemBaseWin';
import type { TabPage } from '../../../core/views/TabbedWin';
import { EndlessTrialConst } from '../EndlessTrialConst';
import { EndlessTrialCtrl } from '../EndlessTrialCtrl';
import { EndlessTriaHelpMyUi } from './EndlessTriaHelpMyUi';
import { EndlessTriaHelpOtherUi } from './EndlessTriaHelpOtherUi';

const TITLES = ['支援我的', '我支援的'] as const;
const TABS: readonly TabPage[] = [
  { name: TITLES[0], page: EndlessTriaHelpOtherUi },
  {
    name: TITLES[1],
    page: EndlessTriaHelpMyUi,
    red: EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_DISPATCH_ + embattleHelpType.emdless,
  },
];

/** Heroes that friends lend each other for the trial. */
export class EndlessTriaHelpSystemUi extends SystemBaseWin {
  constructor() {
    super();
    this.follow(EndlessTrialCtrl.getInstance());
    this.isMainDown = false;
    this.isTall = true;
    this.m_isCanSetName = true;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.openTabs(TABS);
  }
}
